#pragma once

/**
 * The interface to Sign in with Apple. Its functions are still empty, so players can sign in with Apple only
 * if the device has a saved Apple identity. An implementation must end each `login()` with exactly one call
 * of LogicClass::appleQivSuccess, appleQivError or appleQivRevoked.
 */
class AppleSigninQiv {
public:
    void init() {}
    void login() {}
    void logout() {}
};
