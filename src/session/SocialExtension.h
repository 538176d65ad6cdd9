#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/tree/Emitter.h"

/**
 * The interface of the social network's sign-in extension on phones. `installed` is null if there
 * is no extension.
 */
class SocialExtension : public engine::Emitter {
public:
    static constexpr std::string_view succeeded = "socialSucceeded";
    static constexpr std::string_view cancelled = "socialCancelled";
    /** The data of this event is a `Failure`. */
    static constexpr std::string_view failed = "socialFailed";
    static constexpr std::string_view profileChanged = "socialProfileChanged";
    static constexpr std::string_view tokenChanged = "socialTokenChanged";

    struct Profile {
        std::string id, firstName;
    };
    struct Failure {
        std::string text;
        int code = 0;
    };

    virtual void start() = 0;
    virtual bool isSignedIn() const = 0;
    virtual void signIn(const std::vector<std::string>& permissions) = 0;
    virtual void signOut() = 0;
    virtual std::optional<std::string> token() const = 0;
    virtual std::optional<Profile> profile() const = 0;

    static inline std::shared_ptr<SocialExtension> installed;
};
