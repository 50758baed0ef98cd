// Plays the practice room of each form, from the giver to the end of the form. The keys wait for what has to happen,
// see devtools/key_script.h.

#include <algorithm>
#include <string>
#include <vector>

#include "frame/utilities.h"
#include "tests/rooms/keys_or_pad.h"
#include "tests/stage.h"

namespace {

using FormRooms = KeysOrPad;
INSTANTIATE_TEST_SUITE_P(By, FormRooms, testing::Bool(), KeysOrPad::name);

// How many there are of each kind, sleeping ones too
std::vector<std::ptrdiff_t> count_each(const std::vector<const char*>& kinds) {
  std::vector<std::ptrdiff_t> counts;
  for (const char* kind : kinds) counts.push_back(std::ranges::count_if(kind_named(kind)->members, &Instance::alive));
  return counts;
}

TEST_P(FormRooms, ArePlayedThroughUnhurt) {
  using Broken = std::vector<const char*>;  // kinds of which there must be fewer in the end
  const struct {
    const char *room, *keys;
    Broken broken = {};
  } plays[] = {
      {"knight",
       "right>660 right+slap?knightpep none*100 "                       // draws the sword
       "right>800 right+jump*22 right right+jump*25 "                   // jumps again in the air
       "right?knightpepslopes none?knightpepbump none?knightpep "       // slides down a slope into a wall
       "none*15 right+jump*22 right right+jump*22 right?ground "        // climbs on by more such jumps
       "right+jump*22 right right+jump*30 right?teleport "
       "right@box right>110 right+jump*20 right?normal",                // loses the form in the next room
       Broken{"obj_metalblock", "obj_hotmetalblock", "obj_cheeseslime"}},
      {"box",
       "right?boxxedpep none*60 right>1320 "
       "right+jump*40 right right+jump*30 right>2100 none?ground "      // flaps twice
       "none*20 right+slap none*40 right>2250 slap none*60 "            // spins through plain blocks, and a rat
       "right?teleport right@barrel right?normal",
       Broken{"obj_destroyable", "obj_ratblock"}},
      {"barrel",
       "right>650 right+jump*12 none?barrel right>1100 "
       "right+attack?barrelclimbwall attack*22 "                        // rolls up a wall
       "right>2750 right+attack@hen "                                   // and through blocks
       "right>110 right+jump*20 right?normal",
       Broken{"obj_barrelblock", "obj_destroyable"}},
      {"hen",
       "right>735 none?duva right>900 "
       "right+slap none*20 right+slap none*20 "                         // strikes ahead twice
       "right>1270 right+jump*22 right_450 right+down+slap "            // strikes down from a jump
       "right>1850 none?ground right>1960 right+jump>2050 "
       "right+slap right?morthook right>2530 right+slap right?morthook right?duva "  // flies from hook to hook
       "right>3120 right+jump*24 right?normal",
       Broken{"obj_mortblock", "obj_ratblock"}},
      {"rocket",
       "right?rocket right>1250 right+up*35 right>2000 right+down_433 "  // steers up, then down
       "left?rocketslide none?bump none?normal",                        // turns round into a wall
       Broken{"obj_metalblock", "obj_hotmetalblock", "obj_destroyable3"}},
      // Dustbin and grave roll on by themselves, into a wall of the next room.
      {"dustbin", "right?trashstart none?trashjump right?trashroll none?teleport none@grave none?bump none?normal",
       Broken{"obj_destroyable", "obj_rattumble"}},
      {"grave", "right?trashroll none?teleport none@bubble none?bump", Broken{"obj_destroyable", "obj_cheeseslime"}},
      // The bubble rises by itself. The balloon is steered to and fro on its way up.
      {"bubble", "right?antigrav none^200 right*60 right+jump right?teleport", Broken{"obj_destroyable"}},
      {"balloon", "right?balloon right>910 none^900 left<800 none^700 right>1040 jump right?teleport"},
      // Pepper and jetpack fly through ice.
      {"pepper", "right?jetpackjump right?teleport", Broken{"obj_iceblock_breakable"}},
      {"jetpack",
       "right?gottreasure none?normal right>900 right+jump*20 right right+jump*70 right+jump+down*90 right?teleport",
       Broken{"obj_iceblock_breakable"}},
      {"bombs",
       "right>660 right+slap?bombdelete right>800 right+slap none*120 "    // takes a bomb, and throws it
       "right>1230 right+slap?bombdelete right>1380 right+slap none*130",  // and another
       Broken{"obj_ratblock", "obj_bombblock"}},
      // Burns ice and TNT on the way.
      {"firemouth",
       "right>620 none?firemouth none*80 right>800 right+jump*30 right?ground right>1215 right+jump*50 right>2060 "
       "right+jump*30 right?teleport right@cheese none?firemouth",
       Broken{"obj_tntblock", "obj_iceblock_breakable"}},
      {"cheese",
       "right>830 none?cheeseball "                                     // rolls as a ball
       "none?cheesepepstick none*20 "                                   // sticks to a wall
       "jump*10 right+jump?cheesepepstick none jump*6 right+jump?cheesepep right@washingmachine",  // hops on
       Broken{"obj_cheeseballblock"}},
      // Hops along in the machine. The last step only shows that the player is free again.
      {"washingmachine", "right>650 right+jump*12 none?hookshot right?teleport right@knight jump?jump"},
  };
  for (const auto& play : plays) {
    SCOPED_TRACE(play.room);
    Stage s(room_named(play.room));
    const auto there_were = count_each(play.broken);
    auto there_are = there_were;
    std::string hurt_at;
    s.play(as_played(play.keys), [&](const obj_player& player) {
      if (player.state == states::hurt) hurt_at = concat(current_room().name(), ", x ", player.x);
      if (current_room() == play.room) there_are = count_each(play.broken);  // the next room has none of them
    });
    EXPECT_EQ(hurt_at, "");
    for (std::size_t i = 0; i < there_were.size(); ++i) EXPECT_LT(there_are[i], there_were[i]) << play.broken[i];
  }
}

TEST_P(FormRooms, TheGhostNeedsThreePeppersForItsWallAndIsMortalAgainAfterTheTombstone) {
  Stage s(room_named("ghost"));
  constexpr int wall = 1680;
  s.play(as_played(concat("right>830 none*5 jump*20 none?ghost right>", wall - 1, " right*30")));
  EXPECT_EQ(s.player().ghostpepper, 2);
  EXPECT_EQ(s.player().x, wall) << "two peppers should not break the wall";
  // Around the wall, for the third pepper
  s.play(as_played("left<1320 none*25 up^300 none*25 right>1450 right>1640 none*25 down_550"));
  s.play(as_played("right>2100 right?normal"));  // through the wall, to the tombstone
  EXPECT_FALSE(s.player().instakillmove);
  s.play(as_played("right?hurt"));
}

}  // namespace
