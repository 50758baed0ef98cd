/*
 * Checks in the practice room of Messes how haystacks catch fire, spread it, burn out and throw
 * the player up. The fire comes either from the prankster's match or from a direct call of
 * ignite(), and the tests read its progress from the sprites, which burning() counts.
 */
#include "level/objects/hazards/haystack.h"

#include "enemies/roster/set_pieces/howler.h"
#include "frame/savesystem.h"
#include "level/objects/hazards/pranks.h"
#include "sprites.h"
#include "tests/level/objects/hazards/messes_room.h"

namespace {

struct Haystacks : Messes {
  static constexpr double half_a_haystack = 32;
  static int burning() {
    int found = 0;
    for (auto& hay : all<obj_haystack>()) found += hay.sprite == spr_haystackburning;
    return found;
  }
};

TEST_F(Haystacks, AMatchLightsOneHaystackAndTheFireSpreads) {
  put_at(s.find<obj_noisehotair>(), -160);  // near enough for the prankster to throw his match
  run_until(s, [] { return burning() > 0; });
  EXPECT_EQ(burning(), 1);
  s.run(100);
  EXPECT_EQ(burning(), count<obj_haystack>());
  EXPECT_FALSE(exists<obj_noisehotair>());
}

TEST_F(Haystacks, BurningHayThrowsThePlayerUp) {
  auto& hay = s.find<obj_haystack>();
  hay.ignite();
  put(hay.x + half_a_haystack, 200);
  // The first word lasts until the player is in fireass; three more frames let the upward speed
  // show.
  s.play("none?fireass none*3");
  EXPECT_LT(player.vsp, -15);
}

TEST_F(Haystacks, WhatHasBurntBurnsAgainOnTheNextVisit) {
  for (auto& hay : all<obj_haystack>()) hay.ignite();
  run_until(s, [] { return burning() == count<obj_haystack>(); });
  s.run(1);
  restart_room();
  s.run(1);
  EXPECT_EQ(burning(), count<obj_haystack>());
}

TEST_F(Haystacks, AnAxeBringsTheHangingHaystackDownForGood) {
  // Taken before the axe strikes, this count is also the index of the new haystack: with 4 on the
  // ground, nth(4) is the fifth.
  const int on_the_ground = count<obj_haystack>();
  auto& rope = s.find<obj_haystackrope>();
  make<obj_arcprojectile>(rope.x, rope.y).mask = spr_player_mask;
  s.run(80);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "vigilante3"));
  ASSERT_EQ(count<obj_haystack>(), on_the_ground + 1);
  EXPECT_TRUE(nth<obj_haystack>(on_the_ground)->grounded);
}

TEST_F(Haystacks, ALoneHaystackGoesOut) {
  auto& hay = make<obj_haystack>(s.find<obj_haystackrope>().x, on_floor - 18);  // apart from the others
  s.run(30);
  hay.ignite();
  s.run(100);
  EXPECT_EQ(hay.sprite, spr_haystackburning);
  // With the 100 frames above, this makes 220 after ignition, so the hay goes out somewhere
  // between 100 and 220.
  s.run(120);
  EXPECT_EQ(hay.sprite, spr_haystack);
}

TEST_F(Haystacks, BurningHayDoesNotHurtAPlayerOfCheese) {
  auto& hay = s.find<obj_haystack>();
  hay.ignite();
  put(hay.x + half_a_haystack, hay.y - floor_below);
  player.state = states::cheesepep;
  EXPECT_EQ(s.run(100).player().state, states::cheesepep);
  // Had the hay gone out early, the check of the player's state would prove little.
  EXPECT_EQ(hay.sprite, spr_haystackburning);
}

TEST_F(Haystacks, AMatchThatMissesDisappears) {
  make<obj_noisematch>(100, 100);
  s.run(100);
  EXPECT_FALSE(exists<obj_noisematch>());
}

}  // namespace
