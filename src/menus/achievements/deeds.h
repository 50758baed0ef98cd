#pragma once
// Deeds: the achievements that earn a medal. Those of a level stand in its own file in rooms/current/, the others in
// deeds.cpp.

#include <string>
#include <string_view>
#include <vector>

void add_all_achievements();  // deeds and outfits, in the order in which their pop-ups appear

// Adds an achievement for all secrets of these levels. The game has none of this sort yet.
void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels);
bool ranks_at_least(const std::string& level, std::string_view rank);  // in the save that is played
