/*
 * Puts the player by hand into states that are hard to come by in play, and lets a script of keys
 * lead him out of each. The check lies in the waits: `play` throws when a state after a `?` does
 * not come, so a broken chain fails at its first missing link.
 */
#include "sprites.h"
#include "tests/player/moveset/plays.h"

namespace {

TEST(Unreached, FormsLeadWhereTheyShould) {
  struct {
    int state;
    Sprite pose;
    const char* keys;
  } const cases[] = {
      {states::cheesepepfling, {}, "attack*30 none?cheesepeplaunch none?cheesepep"},
      {states::cheeseballclimbwall, {}, "none?cheeseball"},
      {states::cheesepepstickup, {}, "left?cheesepepstickside up^150 jump?cheesepep"},
      {states::pistolaim, {}, "up*10 none?normal"},
      {states::pistol, spr_player_pistol, "none?normal"},
      {states::chainsawpogo, {}, "down*5 none?chainsaw none?normal"},
      {states::chainsawbump, spr_player_chainsawrev, "none?normal"},
      {states::meteorpep, spr_meteorpep_impact, "none<60 none?normal"},
      {states::bombpep, spr_player_bombpepintro, "none>900 none?normal"},
      {states::shotgun, {}, "jump?shotgunjump down+slap?shotgunfreefall none?shotgun down?shotguncrouch "
                            "down+jump?shotguncrouchjump none?shotgun attack?shotgundash none?shotgun "
                            "slap?shotgunshoot none?normal"},
      {states::skateboard, {}, "jump?mach2"},
      {states::noisejetpack, {}, "jump^150 none?normal"},
      {states::ridecow, {}, "none?jump"},
      {states::ratmountattack, spr_player_ratmountattack, "none?ratmount"},
      {states::ratmountspit, spr_player_ratmountspit, "none?ratmount"},
      {states::ratmounttumble, {}, "none?ratmount"},
  };
  for (const auto& one : cases) {
    Stage s(plain);
    obj_player& player = s.run(3).player();
    player.state = one.state;
    // An empty pose counts as false and leaves him the sprite that he has.
    if (one.pose) player.show(one.pose);
    // The message is built only on a failure, and then names the starting form and where he got
    // stuck.
    EXPECT_NO_THROW(s.play(one.keys)) << states::name(one.state) << ": " << seen(player, player.y);
  }
}

}  // namespace
