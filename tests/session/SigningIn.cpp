// Every way in, from the first start to the lobby.
#include <gmock/gmock.h>

#include "support/Client.h"

TEST(SigningIn, AGuestIsInTheLobbyAfterOneTap) {
    Client client{Edition::okey};
    client.signsInAsGuest();
    EXPECT_TRUE(client.sees("Misafir 1\n10.000")) << client.robot().dump();
}
