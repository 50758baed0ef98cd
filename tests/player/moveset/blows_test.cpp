// Blows that the player strikes, which hold him in a hit-stop, and blows that he takes.

#include "level/objects/blows/spikes.h"
#include "level/objects/movers/water.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

// The player is put into each move by hand 100 pixels above the floor, so that a fall or a hop
// shows in his height. State alone does not settle how a move goes on: both grab dashes are
// handstandjump, yet suplexdash ends in normal and suplexdashjump in a jump at -11.
TEST(HitStop, HoldsThePlayerAndThenGoesOnWithHisMove) {
  struct {
    const char* move;
    int state;
    Sprite obj_player::*pose;
    int next;  // the state after the hit-stop
    double speed = 0;
    double vsp = 0.5;       // before the hit-stop; 0.5 is the gravity of one frame
    double next_vsp = 0.5;  // after it
    int frames = 5;         // of the hit-stop. With 0 it lasts for the present frame only
  } const cases[] = {
      {.move = "a run", .state = states::mach3, .pose = &obj_player::spr_mach4, .next = states::mach3, .speed = 16},
      {.move = "a bump in a run", .state = states::mach2, .pose = &obj_player::spr_mach, .next = states::mach2,
       .speed = 9, .frames = 0},
      {.move = "a slam", .state = states::freefall, .pose = &obj_player::spr_bodyslamfall, .next = states::freefall,
       .vsp = 17, .next_vsp = 17, .frames = 15},
      {.move = "a grab dash", .state = states::handstandjump, .pose = &obj_player::spr_suplexdash,
       .next = states::normal, .speed = 9},
      {.move = "a grab dash in the air", .state = states::handstandjump, .pose = &obj_player::spr_suplexdashjump,
       .next = states::jump, .speed = 9, .vsp = 4, .next_vsp = -11},
      {.move = "a piledriver", .state = states::superslam, .pose = &obj_player::spr_piledriverland,
       .next = states::jump, .next_vsp = -11},
      {.move = "a finishing blow", .state = states::finishingblow, .pose = &obj_player::spr_finishingblow1,
       .next = states::normal, .frames = 8}};
  for (const auto& row : cases) {
    SCOPED_TRACE(row.move);
    Stage s(plain);
    auto& player = s.run(3).player();
    player.y -= 100;
    player.state = row.state;
    player.sprite = player.*row.pose;
    player.movespeed = row.speed;
    player.vsp = row.vsp;
    const double x = player.x, y = player.y;

    player.hit_stop(row.frames);
    // The last frame of a stop already belongs to the next state, so 5 frames give 4 checks in
    // chainsaw. With 0 frames the count begins at -1, and the loop is skipped.
    for (int left = row.frames - 1; left > 0; --left) {
      s.run(1);
      EXPECT_EQ(player.state, states::chainsaw);  // the state of the hit-stop
      constexpr double trembles_by = 4;  // pixels
      EXPECT_LE(std::abs(player.x - x), trembles_by);
    }
    s.run(1);
    EXPECT_EQ(player.state, row.next);
    EXPECT_EQ(player.movespeed, row.speed);
    // Sideways the player is back exactly where the blow met him, even at speed 16: the trembling
    // leaves no offset, and the run has not yet moved him in this frame.
    EXPECT_EQ(player.x, x);
    // Every move ends on a whole pixel, which `landing` chooses in the direction of the speed.
    const double after_one_frame = landing(y + row.next_vsp, sign(row.next_vsp));
    // Upwards and downwards the move does go on in this frame, by one step of next_vsp. A slam
    // held for 15 frames is thus 17 pixels lower, not 15 times that, so no fall may build up
    // during the stop.
    EXPECT_EQ(player.y, after_one_frame);
  }
}

// Chance decides in which direction the hit-stop shakes the player.
TEST(HitStop, BesideAWallIsNoTrapWhenSpikesEndIt) {
  // Ten seeds give the shaking a chance to push him towards the wall as well as away from it.
  for (int seed = 1; seed <= 10; ++seed) {
    Stage s({"...............#", "...............#", "..............P#", "...............#", "################"});
    chance.seed(seed);
    obj_player& player = s.player();
    const double at_wall = player.x;
    player.hit_stop(10);
    s.run(1);
    // The spike is made only after one frame of shaking, at the place to which that has moved him,
    // so that it meets him while he is displaced.
    auto& spike = make<obj_spike>(player.x, player.y);
    s.play("none?bump");
    // Without the spike nothing can hurt him again, and the walk to the left tests only whether
    // the wall still holds him.
    destroy(spike);
    s.play("none*60 left*60");
    EXPECT_LT(player.x, at_wall - 100);
  }
}

struct DuringHitStop : PlainHall {};

// The second blow lands while the state is chainsaw. If that were remembered as the move to return
// to, he would never run again; mach3 and speed 16 have to survive. The new stop also counts its
// full 5 frames, which makes 7 in all.
TEST_F(DuringHitStop, ASecondOneKeepsTheMove) {
  player.state = states::mach3;
  player.movespeed = 16;
  const double x = player.x;
  player.hit_stop(5);
  s.run(2);
  player.hit_stop(5);
  s.run(5);
  EXPECT_EQ(player.x, x);
  EXPECT_EQ(player.state, states::mach3);
  EXPECT_EQ(player.movespeed, 16);
}

TEST_F(DuringHitStop, APressOfGrabIsIgnored) {
  player.hit_stop(5);
  // The press comes in the fourth of the 5 frames. It must neither act at once nor be kept until
  // the stop is over, when it would begin a grab dash.
  s.play("none*3 slap none*5");
  EXPECT_EQ(player.state, states::normal);
}

TEST_F(DuringHitStop, ASuperJumpLosesTheSpeedThatItHasGained) {
  player.y -= 100;
  player.state = states::Sjump;
  player.sprite = player.spr_superjump;
  constexpr double first_speed = -12;  // with which each super jump begins
  // At -14 he is 2 faster than at the beginning, so a speed that was merely kept can be told from
  // one that was set back to -12.
  player.sjumpvsp = first_speed - 2;
  player.hit_stop(5);
  s.run(5);
  ASSERT_EQ(player.state, states::Sjump);
  EXPECT_EQ(player.sjumpvsp, first_speed);
}

// Out of a grab dash, a tap of down is enough for a long slip.
TEST_F(DuringHitStop, ASlipEndsUnlessDownIsHeld) {
  player.state = states::handstandjump;
  player.show(player.spr_suplexdash);
  player.movespeed = 9;
  s.play("down none*2");
  ASSERT_EQ(player.state, states::tumble);
  player.hit_stop(5);
  s.run(5);
  EXPECT_EQ(player.state, states::tumble);
  // The stop gives the slip back as it was. Only the next frame, the first of the slip itself,
  // finds down released and turns it into machslide.
  s.run(1);
  EXPECT_EQ(player.state, states::machslide);
}

TEST_F(DuringHitStop, ThePictureStandsStillAndThenMovesOn) {
  s.hold(Key::attack);
  player.y -= 100;
  player.grounded = false;
  // Height and picture are not set back between the two rounds: the second goes on from where the
  // first has left them.
  for (const auto& [state, pose] : {std::pair{states::barrelclimbwall, player.spr_barrelroll},
                                    {states::rocketslide, spr_player_rocketslide}}) {
    SCOPED_TRACE(states::name(state));
    player.state = state;
    player.sprite = pose;
    player.movespeed = 12;
    player.vsp = -5;
    player.hit_stop(5);
    s.run(2);
    const double frame = player.frame;
    s.run(1);
    EXPECT_EQ(player.frame, frame);
    // These frames bring the count to 8, which is 3 beyond the stop, enough for the picture to
    // change.
    s.run(5);
    EXPECT_EQ(player.state, state);
    EXPECT_NE(player.frame, frame);
  }
}

// A boss's blow, which holds the player for 8 frames, and then throws him to the left.
static void take_boss_blow(obj_player& player, double speed) {
  player.state = states::hit;
  player.hitX = player.x;
  player.hitY = player.y;
  player.hitLag = 8;
  player.hitxscale = 1;
  player.hithsp = -speed;
  player.hitvsp = -8;
}

TEST(BossHit, ThrowsThePlayerOffTheWallAndLeavesHimSafeForAMoment) {
  Stage s({"#..............#", "#..............#", "#..............#", "#..............#", "#..............#",
           "#......P.......#", "################"});
  auto& player = s.run(2).player();
  constexpr double speed = 15;
  take_boss_blow(player, speed);
  // 8 frames of holding and one of flight, so he is exactly one step of 15 pixels from hitX.
  s.run(9);
  EXPECT_EQ(player.state, states::thrown);
  EXPECT_EQ(player.x, player.hitX - speed);
  run_until(s, [&] { return player.xscale == -1; });  // the wall turns him round
  EXPECT_EQ(player.movespeed, speed / 2);
  s.play("none?normal");
  EXPECT_TRUE(player.grounded);
  constexpr int safe_frames = 15;
  // The count begins when he is back in normal, not at the blow: he is still safe after 14 frames
  // and no longer after the 15th.
  EXPECT_TRUE(s.run(safe_frames - 1).player().inv_frames);
  EXPECT_FALSE(s.run(1).player().inv_frames);
}

struct Reeling : PlainHall {};

TEST_F(Reeling, ThrowsThePlayerBackAndLeavesHimSafeWhileHeBlinks) {
  auto& source = make<obj_water>(player.x + 20, player.y);  // any thing can be the source of a hit
  const double x = player.x;
  player.scr_hurtplayer(source);
  s.run(1);
  constexpr double thrown_back = 8;  // pixels a frame
  EXPECT_EQ(player.x, x - thrown_back);
  s.run(30).play("none?normal");
  EXPECT_TRUE(player.grounded);

  int unseen = 0;
  constexpr int safe_frames = 80;
  for (int frame = 1; frame < safe_frames; ++frame) {
    // He is struck anew before every one of these 79 frames, and no blow may take him out of
    // normal.
    player.scr_hurtplayer(source);
    s.run(1);
    if (player.alpha == 0) ++unseen;
    ASSERT_EQ(player.state, states::normal) << frame;
  }
  EXPECT_NEAR(unseen, safe_frames / 2, 3) << "a player who blinks is hidden half of the time";
  s.run(1);
  EXPECT_EQ(player.alpha, 1);
  // The eightieth frame has ended the blinking, so the same call now works at once, before another
  // frame is run.
  player.scr_hurtplayer(source);
  EXPECT_EQ(player.state, states::hurt);
}

TEST_F(Reeling, ASquashedPlayerStandsDizzyForAMoment) {
  player.state = states::stunned;
  player.sprite = player.spr_stunned;
  player.frame = 0;
  // Right stays held for all 40 frames, so hsp 0 shows that the keys are ignored, not that none is
  // pressed.
  s.hold(Key::right).run(20);
  EXPECT_EQ(player.state, states::stunned);
  EXPECT_EQ(player.hsp, 0);
  s.run(20);
  EXPECT_EQ(player.state, states::normal);
}
