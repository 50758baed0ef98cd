#pragma once
// Moves as lines of a table: where the player stands, which keys are pressed, and what he does in the end.

#include "frame/utilities.h"
#include "tests/stage.h"

// A long hall with room on both sides of the player
inline const TerrainText plain = {"#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#..............P..............................................#",
                                  "###############################################################"};

// The player's state, speed, animation, and height above the floor: "jump 6 jump 30 up"
inline std::string seen(const obj_player& player, double floor) {
  const std::string picture(player.sprite->name);
  const std::string pose = picture.substr(picture.find('_', 4) + 1);  // spr_player_idle, spr_playerN_idle
  const std::string up = player.y == floor ? "" : concat(" ", floor - player.y, " up");
  return concat(states::name(player.state), " ", player.movespeed, " ", pose, up);
}

struct Play {
  const char* what;
  const TerrainText& where;
  const char* keys;
  const char* seen;
  void (*begin)(obj_player&) = nullptr;  // prepares the player before the keys are pressed
};

inline void expect_all(std::initializer_list<Play> plays) {
  for (const Play& row : plays) {
    Stage s(row.where);
    const double floor = s.run(3).player().y;
    if (row.begin) row.begin(s.player());
    s.play(row.keys);
    EXPECT_EQ(seen(s.player(), floor), row.seen) << row.what << ": " << row.keys;
  }
}
