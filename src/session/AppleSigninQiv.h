#pragma once

/**
 * The place where a platform's Sign in with Apple can be attached. There is none yet, so `login()` does
 * nothing; only a login with a saved Apple identity works. An attached service must end each `login()` with
 * exactly one call of LogicClass::appleQivSuccess, appleQivError or appleQivRevoked.
 */
class AppleSigninQiv {
public:
    void init() {}
    void login() {}
    void logout() {}
};
