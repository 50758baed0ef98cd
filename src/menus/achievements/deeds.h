#pragma once
// The list of all achievements, and the floors' bosses, for which several of them ask.

void add_all_achievements();  // in the order in which their pop-ups appear

// The bosses, from the first floor up, and the rooms in which they are beaten. The last one is beaten in the room after
// his fight.
inline constexpr struct {
  const char* name;
  const char* beaten_in;
} floor_bosses[] = {{"dizirozad", "boss_dizirozad"}, {"vigilante", "boss_vigilante"}, {"noise", "boss_noise"},
                    {"fakepep", "boss_fakepep"},     {"zerodizaz", "boss_zerodizazhub"}};
