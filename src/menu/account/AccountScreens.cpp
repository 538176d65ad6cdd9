// The functions of MainClassS for the dialogs of the account. Code in every folder may call them.
#include "facades/C.h"
#include "facades/MainClassS.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"

void MainClassS::nameChangePanelOpenAttempt() {
    const bool hasEmail = OurPlayer::email && !OurPlayer::email->empty();
    if (C::nameChangeRequiresEmailEntered && !hasEmail)
        uyariMesajiEkraninaYazVeOneGetir(Storage::getValue("EmailErr"));
    else
        makeNameChangePanelVisible();
}

void MainClassS::removeAccountPanels() {
    removeEmailChangePanel();
    removePasswordChangePanel();
    removeAvatarChangePanel();
    removeNameChangePanel();
}
