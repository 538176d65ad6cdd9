#pragma once

namespace server {

class ClubBook;
class World;

/** A dozen clubs of house players who have played together for some seasons. The same every time. */
void foundHouseClubs(World& world, ClubBook& book);

}  // namespace server
