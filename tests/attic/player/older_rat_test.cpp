#include "level/objects/hazards/junk.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

// The rat of earlier plans, which carries junk in its mouth
struct OlderRat : PlainHall {
  obj_player& rider = player;
};

TEST_F(OlderRat, TakesJunkIntoItsMouthAndSpitsItOut) {
  constexpr int mouth_is_open = 5;  // picture
  constexpr double speed_of_spit = 22;
  auto& junk = make<obj_junk>(rider.x, rider.y);
  rider.isvavevar = rider.vedir = true;  // the rider is played, and his rat is with him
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

TEST_F(OlderRat, IsThrownDownByARollingRiderAndComesBack) {
  scr_switchvavevar();  // the rider takes the chef's place
  rider.y -= 120;       // in the air, so that he has room for his rat
  rider.state = states::ratmounttumble;
  rider.movespeed = 8;
  s.play("attack+up+jump");  // with up, he jumps off his rat and throws it down
  EXPECT_EQ(count(*kind_named("obj_ratmountgroundpound")), 1);
  EXPECT_FALSE(rider.vedir);
  EXPECT_TRUE(s.run(150).player().vedir);
}
