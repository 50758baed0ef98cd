// Forms and moves of earlier editions, which only the console reaches.
//
// The keys are held until something has happened: "none?normal" until the player's state is `normal`, "up^150" until
// his y is at most 150, "right>600" until his x is at least 600. devtools/key_script.h explains all signs.

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/bullet.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

// Puts the player straight into each state and plays keys that should lead him out of it. For
// `cheesepepstickup`, he holds left until he sticks to the side, climbs with up until his y is at
// most 150, and jumps off into `cheesepep`.
TEST(LeftoverForms, EachFormEndsInItsNextState) {
  const struct {
    int state;
    // Needed where the state's script goes by the picture, as setting the state alone doesn't
    // change it.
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
    // The first frames let the player settle on the ground before his state is forced.
    obj_player& player = s.run(3).player();
    player.state = one.state;
    if (one.pose) player.show(one.pose);
    // The waits in the keys are the real check, as `play` throws when one of them is not
    // fulfilled. The message then tells in which state and where he got stuck.
    EXPECT_NO_THROW(s.play(one.keys)) << states::name(one.state) << ": " << seen(player, player.y);
  }
}

TEST(LeftoverForms, ASlamOutOfMachOneFiresThreePelletsFromTheShotgun) {
  Stage s(plain);
  // Holding jump for 16 frames brings him into the air, where pressing down can start a slam.
  obj_player& player = s.play("none*3 jump*16").player();
  player.state = states::mach1;
  player.shotgunAnim = true;  // he holds the shotgun
  s.play("attack+down");
  // Counted right after the single frame of the keys, before the pellets can fly off or hit
  // something.
  EXPECT_EQ(count<obj_shotgunbullet>(), 3);
}

TEST(LeftoverForms, ADashWithTheChainsawEndsWithItsHit) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  // The slime stands 40 pixels ahead, in the way of the dash.
  make<obj_cheeseslime>(player.x + 40, player.y);
  player.state = states::chainsawbump;
  // The dash and its hit share the state `chainsawbump`, so only the picture tells them apart.
  player.show(spr_player_chainsawdash);
  player.movespeed = 12;
  // The state passes through `chainsaw` when the slime is struck and then returns to
  // `chainsawbump`, now with the picture of the hit. Waiting for `chainsawbump` alone would be
  // fulfilled at once.
  s.play("none?chainsaw none?chainsawbump");
  EXPECT_EQ(player.sprite, spr_player_chainsawhit);
  // Time for the picture of the hit to run out, which ends the move.
  s.play("none*8");
  EXPECT_EQ(player.state, states::normal);
}
