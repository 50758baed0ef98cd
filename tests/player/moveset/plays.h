#pragma once
// Moves as lines of a table: what the line shows, the stage, the keys, and what is seen in the end.
//
//   {"a dash in the air", plain, "jump*8 jump+slap", "handstandjump, speed 5, pose suplexdashjumpstart, 83 up"}
//
// says: after a jump key of 8 frames, and a frame with jump and slap, the player's state is `handstandjump` and his
// speed 5. He shows the pose "suplexdashjumpstart", 83 pixels above the place where he stood.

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

// The player stands in that hall. For tests that need more than a row.
struct PlainHall : testing::Test {
  Stage s{plain};
  obj_player1& player = s.run(3).player();
};

// The player's state, speed and pose, and how far he is above or below the floor: "jump, speed 6, pose jump, 30 up"
inline std::string seen(const obj_player& player, double floor) {
  const std::string picture(player.sprite->name);
  const std::string pose = picture.substr(picture.find('_', 4) + 1);  // spr_player_idle, spr_playerN_idle
  std::string height;
  if (player.y < floor) height = concat(", ", floor - player.y, " up");
  if (player.y > floor) height = concat(", ", player.y - floor, " down");
  return concat(states::name(player.state), ", speed ", player.movespeed, ", pose ", pose, height);
}

struct Play {
  const char* what;
  const TerrainText& where = plain;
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
    EXPECT_EQ(seen(s.player(), floor), row.seen)
        << row.what << ": " << row.keys << "\nIf the move is meant to do this now, change this row.";
  }
}
