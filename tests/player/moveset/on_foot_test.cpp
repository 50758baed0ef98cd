/*
 * Records the player's horizontal speed in every frame of a key sequence and compares the last
 * frames with a list. Unlike the tables of end states, this shows how a speed changes on the way.
 */
#include "tests/player/moveset/plays.h"

TEST(OnFoot, EachFrameHasItsSpeed) {
  using Speeds = std::vector<double>;
  const struct {
    const char* what;
    const char* keys;
    double first_speed = 0;
    Speeds last;  // speeds in the last frames
  } cases[] = {
      {.what = "a walk speeds up to 8, and falls back to 6 again and again",
       .keys = "right*24",
       .last = {0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5, 5.5, 6, 6.5, 7, 7.5, 8, 6, 6.5, 7, 7.5, 8, 6, 6.5}},
      {.what = "a turn", .keys = "right*14 left*3", .last = {-7, -2, -2.5}},
      {.what = "a stop", .keys = "right*14 none*2", .last = {0, 0}},
      {.what = "the speed of a run is lost slowly, and below 9 it becomes a walk",
       .keys = "right*33", .first_speed = 12, .last = {9, 8.9, 6}},
  };
  for (const auto& row : cases) {
    Stage s(plain);
    s.run(2).player().movespeed = row.first_speed;
    Speeds seen;
    s.play(row.keys, [&](auto& player) { seen.push_back(player.hsp); });
    // Lines the list up with the end: 33 frames and 3 values skip 30. A list must not be longer
    // than the frames played, because the unsigned difference would wrap round.
    const std::size_t skipped = seen.size() - row.last.size();
    for (std::size_t i = 0; i < row.last.size(); ++i)
      EXPECT_NEAR(seen[skipped + i], row.last[i], 1e-9) << row.what << ", frame " << i;
  }
}
