#pragma once
#include "facades/Vocabulary.h"

class SidePage;
class UstPanelS;

/** The social pages of the side panel: our friends, friend requests from others, and the
 * players that we have blocked. */
enum class SocialPage { friends, requests, blockedPlayers };

Ref<SidePage> newSocialPage(UstPanelS& panel, SocialPage type);
