#pragma once
#include "engine/Tools.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"

/** Sample clubs that fill every part of the club windows. */
class SampleClub {
public:
    /** Our own club, with us as its leader. */
    static std::shared_ptr<ClubData> ours() {
        OurPlayer::us.clubID = 7;
        OurPlayer::us.facebookID = "p000001";
        OurPlayer::us.level = 40;
        const auto club = filled(7, "Boğaz Aslanları", 0);
        club->leader_fid = OurPlayer::us.facebookID;
        return club;
    }
    static std::shared_ptr<ClubData> ofOthers() { return filled(8, "Çınaraltı Okey Evi", 12); }

    static std::shared_ptr<Player> player(int number, const std::string& name, int level = 10) {
        const auto player = std::make_shared<Player>();
        player->facebookID = "p00000" + std::to_string(number);
        player->facebookName = name;
        player->prefersPicture = 0;
        player->pictureIndex = 1 + number;
        player->level = level;
        player->win = 1'000;  // only players with enough wins show their picture
        return player;
    }

private:
    static std::shared_ptr<ClubData> filled(double id, const std::string& name, int amblem) {
        const auto club = ClubDatabase::findOrCreateNewData(id);
        club->name = name;
        club->amblemIndex = amblem;
        club->motto =
            "Boğaz kıyısında her akşam okey. Saygı, muhabbet ve bol şans.\nEşli masalar saat dokuzda açılır.";
        club->isOpen = false;
        club->minimum_player_level = 10;
        club->membersSizeAsInfo = 5;
        club->player_capacity = 50;
        club->weekly_online = 28;
        club->season_point = 18'450;
        club->lastInfoArrivedAtTime = engine::Tools::getTimeInMillis();
        addMembers(*club);
        addChat(*club);
        addSeasons(*club);
        return club;
    }

    static void addMembers(ClubData& club) {
        std::vector<ClubMember> members;
        const char* names[] = {"Ayşe", "Muhammet Abdülkerim Işıkoğlu", "سلمى عبد الرحمن", "Çağrı", "Ömer"};
        int number = 0;
        for (const char* name : names) {
            ++number;
            members.push_back({player(number, name, 12 * number), 0, 250 * number});
            members.back().player->clubID = club.clubID;
        }
        club.takeMembers(std::move(members));
        const double now = engine::Tools::getTimeInMillis();
        ClubDatabase::memberOnlineStates = {{"p000001", ClubDatabase::onlineNow},
                                            {"p000002", ClubDatabase::onlineNow},
                                            {"p000003", now - 12 * 60'000},
                                            {"p000004", now - 3 * 3'600'000}};
    }

    static void addChat(ClubData& club) {
        const double now = engine::Tools::getTimeInMillis(), minute = 60'000;
        std::vector<ClubChatMessage> lines{
            {1, "screate", "Ayşe", now - 3'000 * minute, {}},
            {2, "p000004", "Dünkü final çok güzeldi, herkesin eline sağlık.", now - 120 * minute, {}},
            {3, "sjoin p000002", "Muhammet Abdülkerim Işıkoğlu", now - 60 * minute, {}},
            {4, "p000002", "Merhaba arkadaşlar, beni aldığınız için teşekkürler!", now - 48 * minute, {}},
            {5, "spointbuy p000004 2500", "Çağrı", now - 35 * minute, {}},
            {6, "p000001", "Harika! Akşam dokuzda eşli masa açıyorum.", now - 4 * minute, {}},
        };
        for (ClubChatMessage& line : lines)
            if (const auto* member = club.findMember(line.fid)) line.player = member->player;
        club.messages = std::make_shared<std::vector<ClubChatMessage>>(std::move(lines));
        club.applications = std::make_shared<std::vector<ClubApplication>>(std::vector<ClubApplication>{
            {player(6, "Selin"), 0, 1'000}, {player(7, "Muhammet Abdülkerim"), 1, 2'000}});
    }

    static void addSeasons(ClubData& club) {
        std::vector<ClubSeasonEndData> seasons;
        for (int month = 11; month > 0; --month) {
            ClubSeasonEndData season;
            season.season_name = "2026 " + std::to_string(month);
            season.rank = month % 5 == 0 ? 1'250 : month % 5;
            season.point = 24'100 - 700 * month;
            season.gameAmount = 1'512 - 30 * month;
            seasons.push_back(season);
        }
        club.seasons_data = std::make_shared<std::vector<ClubSeasonEndData>>(std::move(seasons));
        club.last_season_info_arrive_time = engine::Tools::getTimeInMillis();
    }
};
