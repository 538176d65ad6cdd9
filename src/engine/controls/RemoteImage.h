#pragma once
#include "engine/controls/Image.h"
#include "engine/tree/Control.h"

namespace engine {

/**
 * Shows a picture from the Internet at this control's size, without smoothing. Sends `complete`, `ioError` or
 * `securityError` after loading.
 */
class RemoteImage : public Control {
public:
    /** Starts to load the picture and cancels an earlier load. An empty link removes the picture. A link
     * that is already shown or loading is ignored. */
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
