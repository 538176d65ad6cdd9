#include "session/FacebookQiv.h"

#include "facades/C.h"
#include "facades/LogicClass.h"
#include "facades/Start.h"
#include "session/FacebookMagneto.h"
#include "settings/PersistentData.h"
#include "signin/BaglanmaEkraniS.h"
#include "texts/Storage.h"

namespace {

/** Ignores errors of the sign-in extension, so that the player can still sign in another way. */
template <class Call>
void swallowingFailures(Call call) {
    try {
        call();
    } catch (const std::exception&) {
    }
}

/** Sets `field` to the new value `now`, and saves this value on the device unless it is empty. If there is no
 * new value, `field` keeps its old value. If `field` has no value at all, it gets the one that was saved
 * earlier. */
void take(std::optional<std::string>& field, const std::optional<std::string>& now,
          void (*save)(const std::string&), std::optional<std::string> (*saved)()) {
    if (now) field = now;
    if (now && !now->empty()) save(*now);
    if (!field) field = saved();
}

}  // namespace

void FacebookQiv::init() {
    const auto extension = SocialExtension::installed;
    if (!Start::isMobile() || qivFacebookInitialized || !extension) return;
    qivFacebookInitialized = true;
    swallowingFailures([&] {
        for (const auto news :
             {SocialExtension::succeeded, SocialExtension::profileChanged, SocialExtension::tokenChanged})
            extension->on(news, this, [this] { successHandler(); });
        extension->on(SocialExtension::cancelled, this,
                      [] { BaglanmaEkraniS::addNewLine(Storage::getValue("Conn03")); });
        extension->on(SocialExtension::failed, this, &FacebookQiv::errorHandler);
        extension->start();
        qivFacebookInitializationCompleted = true;
    });
}

void FacebookQiv::requestProfileCallForFacebookQiv() {
    if (!requestProfileForQivEnabled || !qivFacebookInitializationCompleted) return;
    requestProfileForQivEnabled = false;
    successNeeded = true;
    swallowingFailures([this] {
        const bool isHandedOver = SocialExtension::installed->isSignedIn() && successHandler();
        if (!isHandedOver) login();
    });
}

void FacebookQiv::login() {
    SocialExtension::installed->signIn(C::usingGameServicesBackendFromFacebook
                                           ? std::vector<std::string>{"gaming_profile", "gaming_user_picture"}
                                           : std::vector<std::string>{"public_profile"});
}

bool FacebookQiv::successHandler() {
    const auto profile = SocialExtension::installed->profile();
    const auto id = profile ? std::optional(profile->id) : std::nullopt;
    const auto name = profile ? std::optional(profile->firstName) : std::nullopt;
    if (id && !id->empty() && PersistentData::getLastFacebookID().value_or(*id) != *id) forget();
    take(facebookQivUserId, id, PersistentData::saveLastFacebookID, PersistentData::getLastFacebookID);
    take(facebookQivAccessToken, SocialExtension::installed->token(),
         PersistentData::saveLastFacebookAccessToken, PersistentData::getLastFacebookAccessToken);
    take(facebookQivFirstName, name, PersistentData::saveLastFacebookFirstName,
         PersistentData::getLastFacebookFirstName);
    if (!successNeeded || !facebookQivUserId || !facebookQivAccessToken || !facebookQivFirstName)
        return false;
    successNeeded = false;
    BaglanmaEkraniS::addNewLine(Storage::getValue("Conn01"));
    LogicClass::facebookMagnetoo->oneApiConnected(*facebookQivUserId, *facebookQivAccessToken,
                                                  *facebookQivFirstName);
    return true;
}

void FacebookQiv::errorHandler(engine::Event& event) {
    const auto& failure = event.as<SocialExtension::Failure>();
    Start::logicClass->facebookQivGirisBasarisiz(failure.text + std::to_string(failure.code));
}

/** Deletes the whole identity, so that its parts are never mixed with those of another identity. */
void FacebookQiv::forget() {
    facebookQivUserId.reset();
    facebookQivAccessToken.reset();
    facebookQivFirstName.reset();
    PersistentData::removeLastFacebookIdentity();
}

void FacebookQiv::logout() {
    init();
    forget();
    requestProfileForQivEnabled = successNeeded = false;
    if (SocialExtension::installed && Start::isMobile())
        swallowingFailures([] { SocialExtension::installed->signOut(); });
}
