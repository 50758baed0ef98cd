/*
 * Plays the player as a rider on a rat through scripts of keys and compares the outcome with an
 * expected state, speed and pose. A test builds a stage, mounts the player, places pieces of a
 * level around him and plays a script. In a script `right*30` holds a key for 30 frames,
 * `left+attack?bump` holds keys until that state comes, and `right+attack>1300` holds them until
 * he has passed that x. A rider's speed carries a sign, negative to the left, while other states
 * keep a bare speed beside `xscale`, so many tests check the sign after a change of state.
 */
#include "level/cycle/escape/chasers.h"
#include "level/objects/blocks/special_blocks.h"
#include "tests/transformations/rider/mounted.h"

namespace {

// The step is one row high, so a rider who has dashed onto it stands 32 up. The border on the left
// serves as the wall that throws him back.
const TerrainText step_and_wall = {"#..............................................#",
                                   "#..............................................#",
                                   "#..............................................#",
                                   "#......................P.................#######",
                                   "################################################"};

// The rider falls as after a hit: with his back to the way that he flies.
void throw_back(obj_player& rider, int way) {
  // y grows downwards, so this lifts him by 70, and the positive `vsp` makes him fall from there.
  rider.y -= 70;
  rider.grounded = false;
  rider.state = states::ratmounthurt;
  rider.xscale = -way;
  rider.movespeed = 1;
  rider.vsp = 5;
}

TEST(Rider, Moves) {
  // A row holds a title, the terrain, the keys, the expected outcome and the function that readies
  // the player. A full dash of 12 drops back to 8 when it is released on the ground, but stays at
  // 12 when it is released in the air.
  expect_all({
      {"trotting", plain, "right*30", "ratmount, speed 8, pose ratmountmove", mount},
      {"a dash gathers speed above 6", plain, "left+attack*38", "ratmount, speed -11.75, pose ratmountattack", mount},
      {"full dash", plain, "right+attack*45", "ratmount, speed 12, pose ratmountmach3", mount},
      {"releasing dash ends it", plain, "right+attack*45 right*8", "ratmount, speed 8, pose ratmountmove", mount},
      {"releasing dash in the air keeps it", plain, "right+attack*45 right+attack+jump right+jump*21",
       "ratmountjump, speed 12, pose ratmountdashjump, 132 up", mount},
      {"a taunt in a dash", plain, "right+attack*45 right+attack+taunt right+attack*22",
       "ratmount, speed 12, pose ratmountmach3", mount},
      {"skidding", plain, "right*30 left*2", "ratmountskid, speed 6.70, pose skid", mount},
      {"a kick out of a skid to the right", plain, "right*30 left up+slap",
       "ratmountgroundpound, speed 6.70, pose kick", mount},
      {"a kick out of a skid to the left", plain, "left*30 right up+slap",
       "ratmountgroundpound, speed -6.70, pose kick", mount},
      {"a punch turns first", plain, "left+slap", "ratmountpunch, speed -12, pose punch", mount},
      {"crouching", plain, "down+right*20", "ratmountcrouch, speed 4, pose crouchwalk", mount},
      {"no bounce without the rat", plain, "down*2 none jump*10 none jump",
       "ratmountjump, speed 0, pose ratmountgroundpound, 91 up", mount},
      {"a dash up a step", step_and_wall, "right+attack>1300",
       "ratmount, speed 0.50, pose ratmountattack, 32 up", mount},
      {"thrown back by a wall", step_and_wall, "left+attack?bump", "bump, speed 0, pose ratmountbump, 5 up", mount},
  });
}

TEST(Rider, MeetsThePiecesOfALevel) {
  // `from_him` is an offset from the rider, with negative y above him: the rail at -90 has to be
  // reached by a jump.
  const struct {
    const char* kind;
    Point from_him;
    const char *keys, *seen;
  } cases[] = {
      {.kind = "obj_ladder", .from_him = {-16, -10}, .keys = "up?ratmountladder up?ratmountjump",
       .seen = "ratmountjump, speed 0, pose ratmountgroundpoundfall, 60 up"},
      {.kind = "obj_grindrail", .from_him = {-16, -90}, .keys = "jump?ratmountgrind none down+jump",
       .seen = "ratmountjump, speed 0, pose ratmountgroundpoundfall, 85 up"},
      {.kind = "obj_mushroom", .from_him = {120, 0}, .keys = "right?ratmountjump",
       .seen = "ratmountjump, speed 8, pose ratmountmushroombounce"},
      {.kind = "obj_dashpad", .from_him = {60, 14}, .keys = "right*16 left+jump*10",
       .seen = "ratmount, speed 12, pose ratmountmach3"},
      {.kind = "obj_forknight", .from_him = {900, 0}, .keys = "right+attack?chainsaw right+attack*12",
       .seen = "ratmount, speed 12, pose ratmountmach3"},
      {.kind = "obj_spike", .from_him = {100, 14}, .keys = "right?ratmounthurt none?ratmount",
       .seen = "ratmount, speed 0, pose ratmounthurt"},
  };
  for (const auto& one : cases) {
    Stage s(plain);
    obj_player& rider = s.run(3).player();
    // Read before he moves, because the heights in the expected texts, such as `60 up`, are
    // counted from here.
    const double floor = rider.y;
    mount(rider);
    make_near(rider, one.kind, one.from_him);
    s.play(one.keys);
    EXPECT_EQ(seen(rider, floor), one.seen) << one.kind;
    // None would mean that the rat got lost on the way, and two that it was doubled.
    EXPECT_EQ(rats(rider), 1) << one.kind;
  }
}

TEST(Rider, IsDrivenIntoAWallByADashPadOnlyOnce) {
  // The nearer walls throw the rider back onto the pad.
  for (const int wall : {90, 130, 170, 230}) {
    Stage s(plain);
    obj_player& rider = mounted(s);
    make_near(rider, "obj_dashpad", {60, 14});
    // Starting 200 above him and stretched to ten times its height, it bars his way as a wall.
    make<obj_solid>(rider.x + wall, rider.y - 200).scale_y = 10;
    int bumps = 0, before = rider.state;
    s.play("right*20 none*200", [&](const obj_player& player) {
      // Counts entries into `bump`, not the frames spent in it: a long bump adds 1, on its first
      // frame. The 200 frames without keys leave time for a second one to show.
      bumps += player.state == states::bump && before != states::bump;
      before = player.state;
    });
    EXPECT_EQ(bumps, 1) << "with a wall " << wall << " pixels away";
  }
}

TEST(Rider, KeepsHisDirectionWhenThrownBackOntoARailOrAMushroom) {
  const std::pair<const char*, const char*> catchers[] = {{"obj_grindrail", "none?ratmountgrind"},
                                                          {"obj_mushroom", "none?ratmountjump"}};
  for (const auto& [kind, keys] : catchers)
    for (const int way : {1, -1}) {
      Stage s(plain);
      obj_player& rider = mounted(s);
      make_near(rider, kind, {-16, -30});
      throw_back(rider, way);
      // With a way of 1 he faces -1 while he is thrown, and has to come out at +1. A catcher that
      // took the direction from `xscale` would give -1.
      EXPECT_EQ(s.play(keys).player().movespeed, way) << kind;
    }
}

TEST(Rider, PoundsOntoASlopeAndRunsDownIt) {
  Stage s({"........", "........", "....P...", "........", "........", "...///##", "########"});
  mount(s.player());
  // The slope under him rises to the right, so downhill is to the left and the speed is negative,
  // although no direction key was held.
  EXPECT_EQ(s.play("none*2 down?ratmountgroundpound none?ratmount").player().movespeed, -8);
}

TEST(Rider, IsNotStuckAfterASlamOntoAOneWayBlock) {
  // Both scripts end by waiting without a key, so he has to come out of the move by himself.
  const std::pair<const char*, const char*> moves[] = {{"a slam", "none*2 down none?ratmount"},
                                                       {"a bounce", "none*2 jump none?ratmount"}};
  for (const auto& [what, keys] : moves) {
    Stage s(plain);
    obj_player& rider = mounted(s);
    make<obj_onewaybigblock>(rider.x, top_of_big_block(rider));
    rider.y -= 120;  // he falls onto the block
    s.run(9);
    EXPECT_NO_THROW(s.play(keys)) << what << ": the rider should ride again";  // `play` throws if he never does
  }
}

TEST(Rider, RollsOffARampAndRunsOnToTheLeft) {
  Stage s(plain);
  obj_player& rider = mounted(s);
  rider.x += 700;
  // He comes from the right, so the ramp is mirrored, and so is the slope that is found in the
  // room.
  make(*kind_named("obj_ramp"), rider.x - 100, top_of_big_block(rider)).scale_x = -1;
  s.find<obj_slope>().scale_x = -2;
  rider.state = states::tumble;
  rider.sprite = rider.spr_tumble;
  rider.xscale = -1;
  // The tumble has a bare speed of 12 beside an `xscale` of -1. Once he rides, the same direction
  // has to show as a negative speed.
  rider.movespeed = 12;
  constexpr double leftwards = -14;  // as fast as every ramp throws him
  EXPECT_EQ(s.play("none?ratmounttrickjump none?ratmount").player().movespeed, leftwards);
}

TEST(Rider, ReplacesStatesOfTheChefByHisOwn) {
  for (const int state : {states::normal, states::jump, states::mach2, states::mach3}) {
    Stage s(plain);
    obj_player& rider = mounted(s);
    rider.state = state;
    rider.xscale = -1;
    rider.movespeed = 8;
    const double floor = rider.y;
    // One frame has to be enough for the switch: the 8 with an `xscale` of -1 becomes the rider's
    // -8.
    s.play("left");
    EXPECT_EQ(seen(rider, floor), "ratmount, speed -8, pose ratmountmove") << states::name(state);
  }
}

TEST(Rider, RidesAgainAfterEveryFormThatHeCanTake) {
  const struct {
    const char *giver, *keys;
  } forms[] = {
      {.giver = "obj_antigrav", .keys = "none?antigrav none*20 jump"},
      {.giver = "obj_rocket", .keys = "none?rocket"},
      {.giver = "obj_trash", .keys = "none?trashjump"},
      {.giver = "obj_balloongrabbable", .keys = "none?ratmountballoon"},
      {.giver = "obj_duva", .keys = "none?duva"},
      {.giver = "obj_barrel", .keys = "jump*4 none?barrel"},
      {.giver = "obj_pizzapepper", .keys = "none?jetpackjump none*10 slap?handstandjump"},
  };
  for (const auto& [kind, keys] : forms) {
    Stage s(room_named("rider_heights"));
    obj_player& rider = mounted(s);
    // This kind of reference can be asked later whether its object still exists, which a plain one
    // could not answer once the giver is gone.
    const AnyRef giver = make_near(rider, kind, {0, 0});
    s.play(keys);
    if (giver.exists()) remove(*giver.get());  // or it might give the form again
    s.run(60);
    // A form that has not ended within the 60 frames needs a priest to end it.
    if (rider.is_transformed()) make_near(rider, "obj_priest", {0, 0});
    EXPECT_NO_THROW(s.play("none?ratmount")) << kind << ": " << seen(rider, 0);
    EXPECT_EQ(rats(rider), 1) << kind;
  }
}

TEST(Rider, DrivesOffTheChaserOfALapByASuperTaunt) {
  Stage s(plain);
  obj_player& rider = mounted(s);
  rider.supercharged = true;
  const auto& chaser = make<obj_skorvexe>(rider.x + 300, rider.y - 100);
  s.play("up+taunt");
  constexpr double above_the_room = -300;
  // The chaser starts just 100 above the rider, so such a height can only come from the taunt that
  // flung it away.
  EXPECT_LT(chaser.y, above_the_room);
}

TEST(Rider, LeavesABubbleInTheDirectionOfItsDrift) {
  Stage s(room_named("rider_heights"));
  obj_player& rider = mounted(s);
  make_near(rider, "obj_antigrav", {0, 0});
  constexpr double flies_on = -4;  // at least so fast to the left
  // Two frames after the jump he has to be moving left still: an `hsp` of -5 would pass, while a
  // standstill would fail.
  EXPECT_LT(s.play("none?antigrav left*15 left+jump left*2").player().hsp, flies_on);
}

}  // namespace
