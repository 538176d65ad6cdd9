#pragma once
#include "engine/tree/Press.h"

namespace engine {

/** A switch between off and on. A tap anywhere on the switch moves its thumb to the other side. */
class Toggle : public Control {
public:
    bool isSelected() const { return selected; }
    /** Turns the switch on or off, as a tap does. Sends `change` if the value is different now. */
    void setSelected(bool value);

    void setThumb(const Ref<Node>& picture);
    /** Sets the pictures below the thumb. A single track is as long as the whole switch. If there is
     * another track for the off side, the two tracks meet at the thumb. */
    void setTracks(const Ref<Node>& on, const Ref<Node>& off = {});
    /** The space between the thumb and the ends of the switch. With negative values, the thumb moves
     * beyond the ends. */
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
