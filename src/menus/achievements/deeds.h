#pragma once
// Which achievements there are.

#include <span>
#include <string>

struct achievement_record;

void add_all_achievements();  // in the order in which their cards come

std::string store_achievement_name(const achievement_record& record);  // of a medal: "ACH_BEACH_1"

// From the first floor up. The last one's fight is judged in the room after it.
inline constexpr struct {
  const char* name;
  const char* beaten_in;
} floor_bosses[] = {{"dizirozad", "boss_dizirozad"}, {"vigilante", "boss_vigilante"}, {"noise", "boss_noise"},
                    {"fakepep", "boss_fakepep"},     {"zerodizaz", "boss_zerodizazhub"}};

std::span<const char* const> levels_of_floor(int floor);  // from 1
