#pragma once
// Deeds: the achievements that earn a medal. Those of a level stand in its own file in rooms/current/, the others in
// deeds.cpp.

#include <string>
#include <string_view>
#include <vector>

void add_all_achievements();  // deeds and outfits, in the order in which their pop-ups appear

void add_secrets_achievement(const std::string& suffix, std::vector<std::string> levels);  // for all secrets
bool ranks_at_least(const std::string& level, std::string_view rank);  // in the save that is played
