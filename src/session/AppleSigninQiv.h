#pragma once

/**
 * Where a platform's Sign in with Apple is attached. There is none yet: a fresh sign-in never answers, the
 * automatic one with a saved identity needs no answer. An attached service ends each login() in exactly one
 * of LogicClass::appleQivSuccess, appleQivError and appleQivRevoked.
 */
class AppleSigninQiv {
public:
    void init() {}
    void login() {}
    void logout() {}
};
