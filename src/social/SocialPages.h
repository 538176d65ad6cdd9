#pragma once
#include "facades/Vocabulary.h"

class SidePage;
class UstPanelS;

/** The side panel's social pages: our friends, who wants to be one, and whom we have blocked. */
enum class SocialPage { friends, requests, blockedPlayers };

Ref<SidePage> newSocialPage(UstPanelS& panel, SocialPage type);
