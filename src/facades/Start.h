#pragma once
#include <exception>
#include <memory>
#include <string>

#include "engine/tree/Owner.h"
#include "facades/Edition.h"

class LogicClass;
class MainClassS;

/**
 * The application: which edition runs, on what, and how the design area lies in the window. Everybody reads
 * it; its start-up steps stand in session/.
 */
class Start : public engine::Owner {
public:
    /** Starts the program of the edition that setGameCode() has set, in the running engine. */
    Start();
    ~Start() override;

    // Exactly one is true.
    static inline bool isPisti = false;
    static inline bool isOkey = false;
    static inline bool isRummy = false;
    static inline bool isGin = false;
    static inline bool is101 = false;
    /** The landscape screens, laid out on 1280 x 720: every edition but Pişti. */
    static inline bool isHorizontalNewUI = false;
    /** Sets the flags above and the edition's values in C. Comes before everything else. */
    static void setGameCode(Edition edition);
    static Edition edition();

    /** The empty bands left and right, and above and below, of the design area; whole screens add them. */
    static inline double paddingWidth = 0;
    static inline double paddingHeight = 0;
    static inline double backgroundScaleFactor = 0;
    /** Fits the design area into the window as it is now. */
    static void calculateScaleFactorNow();

    static bool isAndroid();
    static bool isIOS();
    static bool isMobile() { return isAndroid() || isIOS(); }
    /** "AND", "IOS" or "OTH". */
    static std::string getDeviceShortName();

    /** False while the app is in the background: nothing is drawn and no incoming packet is read. */
    static inline bool RENDO_ACTIVE_STATUS = true;

    static inline Start* starterClass = nullptr;
    /** The session; there is none before the main screens exist. */
    static inline LogicClass* logicClass = nullptr;
    /** Starts the session. Called by the screen manager once its main screens exist. */
    static void setMainClass(MainClassS* mainClass);

    /** Every screen lays itself out again, and takes its texts anew. */
    static void dispatchResizeEvent();

    /**
     * Reports an error, at most three in a run, and never fails itself. In a catch block pass
     * std::current_exception(); without an error the special message stands in its place.
     */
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
