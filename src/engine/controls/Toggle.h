#pragma once
#include "engine/tree/Press.h"

namespace engine {

/** A switch between off and on: a tap anywhere on it lets the thumb jump to the other side. */
class Toggle : public Control {
public:
    bool isSelected() const { return selected; }
    /** Sends `change` when it differs, like a tap does. */
    void setSelected(bool value);

    void setThumb(const Ref<Node>& picture);
    /** One track lies under the whole switch; with a second one for off, the two meet at the thumb. */
    void setTracks(const Ref<Node>& on, const Ref<Node>& off = {});
    /** Free room beside the thumb's way; negative lets it run past the ends of the track. */
    void setPaddings(double left, double right);

protected:
    void initialize() override;
    void draw() override;

private:
    void onTouch(Event& event);
    void cutTrack(const Ref<Container>& track, double from, double to);
    Ref<Container> wrapTrack(const Ref<Container>& before, const Ref<Node>& picture);

    Ref<Node> thumb;
    Ref<Container> onTrack, offTrack;
    Press press;
    double paddingLeft = 0, paddingRight = 0;
    bool selected = false;
};

}  // namespace engine
