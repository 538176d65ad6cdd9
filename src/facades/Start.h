#pragma once
#include <exception>
#include <memory>
#include <string>

#include "engine/tree/Owner.h"
#include "facades/Edition.h"

class LogicClass;
class MainClassS;

/**
 * The application: the running edition, the kind of device, and the position of the design area in
 * the window. All parts of the client read these values. The functions that start the program are
 * defined in session/.
 */
class Start : public engine::Owner {
public:
    /** Starts the client in the running engine. setGameCode() must be called before. */
    Start();
    ~Start() override;

    // Each edition has a flag. Only the flag of the running edition is true.
    static inline bool isPisti = false;
    static inline bool isOkey = false;
    static inline bool isRummy = false;
    static inline bool isGin = false;
    static inline bool is101 = false;
    /** True in all editions but Pişti. Their screens are landscape, with 1280 x 720 design units. */
    static inline bool isHorizontalNewUI = false;
    /** Sets the running edition, and all values in `Start` and `C` that depend on the edition. Must be called
     * before the client is started. */
    static void setGameCode(Edition edition);
    static Edition edition();

    /** The empty space around the design area, in design units. The spaces on the left and right are
     * each `paddingWidth` wide. The spaces above and below are each `paddingHeight` high. Screens that fill
     * the whole window need these values. */
    static inline double paddingWidth = 0;
    static inline double paddingHeight = 0;
    static inline double backgroundScaleFactor = 0;
    /** Fits the design area into the present size of the window. */
    static void calculateScaleFactorNow();

    static bool isAndroid();
    static bool isIOS();
    static bool isMobile() { return isAndroid() || isIOS(); }
    /** A short name of the platform: "AND" (Android), "IOS" or "OTH" (all others). */
    static std::string getDeviceShortName();

    /** False while the app is in the background. Then nothing is drawn, and packets wait until the app
     * is active again. */
    static inline bool RENDO_ACTIVE_STATUS = true;

    static inline Start* starterClass = nullptr;
    /** The session, or null before the main screens exist. */
    static inline LogicClass* logicClass = nullptr;
    /** Starts the session. The screen manager calls this function after it has made the main screens. */
    static void setMainClass(MainClassS* mainClass);

    /** Makes all screens lay themselves out again. After a change of the language they also
     * update their texts. */
    static void dispatchResizeEvent();

    /** Reports an error. There are at most three reports in a run. This function never throws. In a catch
     * block, pass std::current_exception(). Without an exception, pass null and a special message that
     * describes the error. */
    static void handleThisError(std::exception_ptr error, const std::string& additionalMessage = {},
                                const std::string& specialMessageInsteadOfError = {}) noexcept;

private:
    void added();
    void stageResized();
    void onStageActive();
    void onStageDeactivate();

    std::shared_ptr<LogicClass> session;
    std::shared_ptr<class ErrorReports> reports;
    bool isFirstRendoActivation = true;
    bool sentResizeErrorOnce = false;
};
