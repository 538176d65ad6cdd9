#pragma once
#include "engine/controls/Image.h"
#include "engine/tree/Control.h"

namespace engine {

/** A picture from a link, unsmoothed and at this control's size. Sends `complete`, `ioError` or
 * `securityError`. */
class RemoteImage : public Control {
public:
    /** Starts to load and drops a running load; an empty link clears; the link already shown or loading does
        nothing. */
    void setSource(const std::string& link);
    const std::string& source() const { return wanted; }
    bool hasPicture() const { return bool(picture); }

protected:
    void draw() override;
    void onDispose() override;

private:
    void arrived(const std::shared_ptr<const Bitmap>& bitmap, int failure);
    void cancel();

    std::string wanted;
    int loading = 0;
    Ref<Image> picture;
};

}  // namespace engine
