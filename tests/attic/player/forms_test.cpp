// Forms and moves of earlier editions, which only the console reaches. The keys also wait for the player:
//
//   none*30      for 30 frames
//   none?ghost   until he is a ghost
//   up^150       until he is so high
//   right>600    until he is so far to the right; "none<60" so far to the left
//
// A wait in vain throws an exception. The whole language stands in devtools/key_script.h.

#include "attic/player/older_companions.h"
#include "attic/player/shots.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/junk.h"
#include "player/core/looks.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "transformations/rider/brickball.h"

namespace {

TEST(LeftoverForms, EachFormEndsInItsNextState) {
  const struct {
    int state;
    Sprite pose = {};  // none: the one that he has
    const char* keys;  // until the next state
  } cases[] = {
      {.state = states::cheesepepfling, .keys = "attack*30 none?cheesepeplaunch none?cheesepep"},
      {.state = states::cheeseballclimbwall, .keys = "none?cheeseball"},
      {.state = states::cheesepepstickup, .keys = "left?cheesepepstickside up^150 jump?cheesepep"},
      {.state = states::pistolaim, .keys = "up*10 none?normal"},
      {.state = states::pistol, .pose = spr_player_pistol, .keys = "none?normal"},
      {.state = states::chainsawpogo, .keys = "down*5 none?chainsaw none?normal"},
      {.state = states::chainsawbump, .pose = spr_player_chainsawrev, .keys = "none?normal"},
      {.state = states::meteorpep, .pose = spr_meteorpep_impact, .keys = "none<60 none?normal"},
      {.state = states::bombpep, .pose = spr_player_bombpepintro, .keys = "none>900 none?normal"},
      {.state = states::shotgun,
       .keys = "jump?shotgunjump down+slap?shotgunfreefall none?shotgun down?shotguncrouch down+jump?shotguncrouchjump "
               "none?shotgun attack?shotgundash none?shotgun slap?shotgunshoot none?normal"},
      {.state = states::skateboard, .keys = "jump?mach2"},
      {.state = states::noisejetpack, .keys = "jump^150 none?normal"},
      {.state = states::knightpepattack, .keys = "none?knightpep"},
      {.state = states::ghostpossess, .keys = "none?ghost"},
      {.state = states::stringfling, .keys = "right>600"},
      {.state = states::ridecow, .keys = "none?jump"},
      {.state = states::ratmountattack, .pose = spr_player_ratmountattack, .keys = "none?ratmount"},
      {.state = states::ratmountspit, .pose = spr_player_ratmountspit, .keys = "none?ratmount"},
      {.state = states::ratmounttumble, .keys = "none?ratmount"},
      {.state = states::transitioncutscene, .pose = spr_player_levelcomplete, .keys = "none?normal"},
  };
  for (const auto& one : cases) {
    Stage s(plain);
    obj_player& player = s.run(3).player();
    player.state = one.state;
    if (one.pose) player.show(one.pose);
    EXPECT_NO_THROW(s.play(one.keys)) << states::name(one.state) << ": " << seen(player, player.y);
  }
}

TEST(LeftoverForms, TheRatTakesJunkIntoItsMouthAndSpitsItOut) {
  constexpr int mouth_is_open = 5;  // picture
  constexpr double speed_of_spit = 22;
  Stage s(plain);
  obj_player& rider = s.run(3).player();
  auto& junk = make<obj_junk>(rider.x, rider.y);
  rider.isvavevar = rider.vedir = true;
  rider.state = states::ratmountattack;
  s.run(2);
  EXPECT_EQ(rider.state, states::ratmount);
  EXPECT_FALSE(junk.visible);
  rider.state = states::ratmountspit;
  rider.show(spr_player_ratmountspit);
  rider.frame = mouth_is_open;
  s.run(1);
  EXPECT_TRUE(junk.visible);
  EXPECT_TRUE(junk.thrown);
  EXPECT_EQ(junk.hsp, speed_of_spit * rider.xscale);
}

TEST(LeftoverForms, ThingsOfTheseFormsDisappearByThemselves) {
  for (Kind* kind : {&obj_shotgunbullet857::kind, &obj_playernoisearrow::kind, &obj_playersmokehitbox::kind,
                     &obj_playerspikecheese::kind, &obj_firemouth_projectile::kind, &obj_mortflyaway::kind,
                     &obj_ratmountgroundpound::kind}) {
    Stage s(plain);
    const obj_player& player = s.run(3).player();
    const AnyRef thing = make(*kind, player.x, player.y - 80);
    s.run(2);
    EXPECT_TRUE(thing.exists()) << kind->name;
    s.run(200);
    EXPECT_FALSE(thing.exists()) << kind->name;
  }
}

TEST(LeftoverForms, FireSetsOffTntButNoRock) {
  for (const auto& [block_kind, breaks] : {std::pair{&obj_tntblock::kind, true}, {&obj_rockblock::kind, false}}) {
    Stage s(plain);
    const AnyRef block = make(*block_kind, 600, 0);
    make<obj_firemouth_projectile>(610, 10).mask = spr_player_mask;
    s.run(1);
    EXPECT_EQ(!block, breaks) << block_kind->name;
  }
}

TEST(LeftoverForms, ARollingRiderThrowsHisRatDownAndGetsItBack) {
  Stage s(plain);
  obj_player& rider = s.run(3).player();
  scr_switchvavevar();  // the rider takes the chef's place
  rider.y -= 120;       // in the air, so that he has room for his rat
  rider.state = states::ratmounttumble;
  rider.movespeed = 8;
  s.play("attack+up+jump");  // with up, he jumps off his rat and throws it down
  EXPECT_TRUE(exists<obj_ratmountgroundpound>());
  EXPECT_FALSE(rider.vedir);
  EXPECT_TRUE(s.run(150).player().vedir);
}

TEST(LeftoverForms, ASlamOutOfMachOneFiresThreePelletsFromTheShotgun) {
  Stage s(plain);
  obj_player& player = s.play("none*3 jump*16").player();
  player.state = states::mach1;
  player.shotgunAnim = true;  // he holds the shotgun
  s.play("attack+down");
  EXPECT_EQ(count<obj_shotgunbullet>(), 3);
}

}  // namespace
