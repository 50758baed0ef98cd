/*
 * Plays a row of keys on a plain stage and looks at two signs on the player: a lean towards a
 * direction he cannot steer in, and a shake when a press is refused. Rows in which the key does
 * something, or in which neither sign is due, expect 0 and false.
 */
#include "tests/player/moveset/plays.h"

// Puts him straight into the slide at a steady speed, without the way there. Rows with nullptr
// begin on foot.
static void slides_in_armour(obj_player& player) {
  player.state = states::knightpepslopes;
  player.movespeed = 8;
}

// A key that can do nothing is seen to have been heard; one that does something needs no sign.
TEST(Strain, HeLeansWhereHeCannotSteerAndShakesWhereHisHandsAreNotFree) {
  const struct {
    const char* keys;
    int leans;  // to the right: 1
    bool shakes;
    void (*begin)(obj_player&);
  } rows[] = {
      {"left*9", -1, false, slides_in_armour},
      {"right*9", 1, false, slides_in_armour},
      {"none*5 slap none*3", 0, true, slides_in_armour},
      {"none*5 attack none*3", 0, true, slides_in_armour},
      {"none*5 jump none*3", 0, false, slides_in_armour},
      {"right+attack*60 right+attack+jump*9 left+attack*9", -1, false, nullptr},
      {"right+attack*60 right+attack+jump*9", 0, false, nullptr},
      {"right+attack*60 right+attack+slap none*3", 0, false, nullptr},
      {"left*9", 0, false, nullptr},
      {"up*3 none*9", 0, true, nullptr},
      {"up*3 up+slap*3 none*9", 0, false, nullptr},
  };
  for (const auto& row : rows) {
    Stage stage(plain);
    // A new stage for each row, and a few frames to settle before the keys begin.
    obj_player1& player = stage.run(3).player();
    if (row.begin) row.begin(player);
    stage.play(row.keys);
    // `lean` has the opposite sign to the direction: a lean to the right is negative.
    EXPECT_EQ(sign(-player.lean), row.leans) << row.keys;
    // `refusal` stays above 0 for a while after the press, so the shake is still seen after the
    // three idle frames that end some rows.
    EXPECT_EQ(player.refusal > 0, row.shakes) << row.keys;
  }
}
