// The moves with the hands: the grab dash, what follows with an enemy in them, and the uppercut.

#include <set>

#include "level/objects/blocks/blocks.h"
#include "player/moveset/throw.h"
#include "tests/player/moveset/carrying.h"

// The step begins at the eleventh column and is one cell, 32 pixels, high, which is the "32 up" of
// the dash that climbs it.
static const TerrainText ledge = {"...................", "...................", "...................",
                                  "...................", "..P.......#########", "###################"};
// The wall fills all five rows above the floor, 5 * 32 = 160 pixels, so the climb that is seen at
// 157 up has almost reached its top.
static const TerrainText low_wall = {"..........####", "..........####", "..........####", "..........####",
                                     "..P.......####", "##############"};

TEST(Fight, GrabDash) {
  // Each row gives the terrain, the keys and what is seen after their last frame; a height is
  // named only off the floor. A dash has speed 8 after one frame and 10 after five, half a pixel
  // more each frame, and still 10 after 25. A run that is already faster keeps its speed, here
  // 12.22.
  expect_all({
      {"a press", plain, "slap", "handstandjump, speed 8, pose suplexdash"},
      {"a dash gathers speed", plain, "slap*5", "handstandjump, speed 10, pose suplexdash"},
      {"a dash ends", plain, "slap*30", "normal, speed 0, pose idle"},
      {"a dash becomes a run", plain, "right+slap right+attack*30", "mach2, speed 10.40, pose mach"},
      {"a dash keeps the speed of a run", plain, "right+attack*70 right+slap*10",
       "handstandjump, speed 12.22, pose suplexdash"},
      {"a long jump out of a dash", plain, "slap*5 jump*5", "mach2, speed 10, pose longjump, 51 up"},
      {"a slip out of a dash", plain, "slap*5 down*5", "tumble, speed 12, pose crouchslip"},
      {"pushing back ends a dash", plain, "slap*5 left", "normal, speed 2, pose suplexdash"},
      {"pushing back while jumping out of a dash", plain, "slap*5 left+jump", "normal, speed 2, pose longjump, 11 up"},
      {"a dash in the air", plain, "jump*8 jump+slap", "handstandjump, speed 5, pose suplexdashjumpstart, 83 up"},
      {"a dash in the air goes on", plain, "jump*8 jump+slap jump*14",
       "handstandjump, speed 10, pose suplexdashjump, 132 up"},
      {"a dash in the air ends on the ground", plain, "jump*8 jump+slap*40", "normal, speed 0, pose idle"},
      {"pushing back in the air", plain, "right+jump*8 right+slap*4 left", "jump, speed 7, pose suplexcancel, 72 up"},
      {"a dash up a step", ledge, "right+slap*25", "handstandjump, speed 10, pose suplexdash, 32 up"},
      {"a dash into a wall", low_wall, "right*20 right+slap*18", "jump, speed 0, pose suplexbump, 14 up"},
      {"a dash in the air up a wall", low_wall, "right*20 right+jump*5 right+jump+slap*18",
       "climbwall, speed 10, pose machclimbwall, 157 up"},
  });
}

static void whirls_out_of_turned_run(obj_player& player) {
  whirls(player);
  // Looking one way and moving the other marks a run that has just turned. Two frames later the
  // whirl is down to 1.50, where an ordinary one would have 12 - 2 * 0.25 = 11.50.
  player.dir = -player.xscale;
}

TEST(Fight, Carrying) {
  // The function at the end of a row prepares the player. A whirl begins at 12 and loses 0.25 a
  // frame: 2.25 is left after 39 frames, and at 2, one frame later, it ends. A slap in the eighth
  // frame, at speed 10, is still ignored. Ducking shows that the state can change a frame before
  // the pose, which is still haulingstart.
  expect_all({
      {"lifting an enemy", plain, "none*5", "grab, speed 0, pose haulingstart", carries},
      {"standing with an enemy", plain, "none*20", "grab, speed 0, pose haulingidle", carries},
      {"walking with an enemy", plain, "right*20", "grab, speed 6.40, pose haulingwalk", carries},
      {"walking with a heavy one", plain, "right*20", "grab, speed 2, pose haulingwalk", carries_heavily},
      {"jumping with an enemy", plain, "jump*10", "grab, speed 0, pose haulingjump, 90 up", carries},
      {"jumping with a heavy one", plain, "jump*10", "grab, speed 0, pose haulingjump, 40 up", carries_heavily},
      {"ducking drops the enemy", plain, "down", "crouch, speed 0, pose haulingstart", carries},
      {"a finishing blow", plain, "right*10 up+right+slap",
       "finishingblow, speed 7.60, pose uppercutfinishingblow", carries},
      {"a whirl", plain, "none*39", "grab, speed 2.25, pose swingding", whirls},
      {"a whirl ends without speed", plain, "none*40", "grab, speed 2, pose haulingidle", whirls},
      {"a slap too early in a whirl", plain, "none*7 slap", "grab, speed 10, pose swingding", whirls},
      {"a slap ends a whirl", plain, "none*20 slap", "finishingblow, speed 0, pose swingdingend", whirls},
      {"a whirl out of a run that has turned", plain, "none*2", "grab, speed 1.50, pose swingding",
       whirls_out_of_turned_run},
      {"a wall ends a whirl", low_wall, "none*30", "finishingblow, speed -1.50, pose swingdingend, 17 up", whirls},
      {"a piledriver out of a jump", plain, "jump*15 down", "superslam, speed 0, pose piledriver, 121 up", carries},
  });
}

struct FinishingBlow : PlainHall {
  // The player walks to the left with an enemy, and strikes it.
  void strike_to_the_left() {
    // He turns to the left before he gets the enemy, so that the grab and the blow both begin with
    // him facing that way.
    s.play("left*3");
    carries(player);
    s.play("left*10 left+slap");
    ASSERT_EQ(player.state, states::finishingblow);
  }
  void run_until_enemy_flies_off() {
    // The moment is recognised by the picture of the blow, not by counting frames, so the tests do
    // not depend on how fast it is played.
    constexpr int flies_off = 4;  // the picture
    run_until(s, [&] { return player.picture() >= flies_off; });
  }
};

TEST_F(FinishingBlow, ReachesForwardsAndHopsAsTheEnemyFliesOff) {
  strike_to_the_left();
  const double x = player.x;
  // Two frames give the blow time to make its hitbox, which the next line looks up.
  s.run(2);
  EXPECT_LE(s.find<obj_swordhitbox>().box().right, player.x) << "the blow should reach to the left";
  run_until_enemy_flies_off();
  EXPECT_LT(player.x, x);
  EXPECT_LT(s.run(1).player().vsp, 0) << "the player should hop";
}

TEST_F(FinishingBlow, ThrowsThePlayerBack) {
  strike_to_the_left();
  run_until_enemy_flies_off();
  // The place is taken one frame after the enemy has left, when the step forwards is over;
  // measured earlier, that step would hide part of the slide back.
  const double x = s.run(1).player().x;
  run_until(s, [&] { return player.state != states::finishingblow; });
  // One frame beyond the blow shows that the slide outlasts it: hsp is still 3.5, to the right,
  // after a blow to the left, while the hitbox is already gone.
  s.run(1);
  constexpr double slides_back = 3.5;
  EXPECT_EQ(player.hsp, slides_back);
  EXPECT_GT(player.x, x);
  EXPECT_FALSE(exists<obj_swordhitbox>());
}

TEST_F(FinishingBlow, BreaksABlockAhead) {
  carries(player);
  // A Ref can still be asked whether its object exists after the blow has destroyed it, which a
  // plain reference could not.
  const Ref<obj_destroyable> block = make<obj_destroyable>(player.x + 40, player.y);
  s.play("none*5 slap none*4");
  EXPECT_FALSE(block.exists());
}

// With keys alone: what happens to a slime that stands so many pixels ahead, and how the player ends.
TEST(Fight, EachWayToMeetASlime) {
  const struct {
    const char* what;
    double ahead;  // pixels from the player to the slime
    const char *keys, *slime, *seen;
  } cases[] = {
      {.what = "a blow", .ahead = 150, .keys = "right+slap*25 none*10 slap none*60",
       .slime = "dead", .seen = "normal, speed 0, pose idle"},
      {.what = "a blow upwards", .ahead = 150, .keys = "right+slap*25 none*10 up+slap none*60",
       .slime = "dead", .seen = "normal, speed 0, pose idle"},
      {.what = "thrown out of a whirl", .ahead = 600, .keys = "right+attack*65 right+slap*30 slap*2 none*60",
       .slime = "dead", .seen = "normal, speed 0, pose idle"},
      {.what = "driven into the ground", .ahead = 150, .keys = "right+slap*25 jump*12 down*40 none*60",
       .slime = "dead", .seen = "normal, speed 0, pose idle"},
      {.what = "at once out of the dash", .ahead = 150, .keys = "right+slap*3 up+right*80 none*20",
       .slime = "dead", .seen = "normal, speed 0, pose land"},
      {.what = "dropped", .ahead = 150, .keys = "right+slap*25 none*10 down*5 none*5",
       .slime = "stun", .seen = "normal, speed 0, pose idle"},
      {.what = "an uppercut", .ahead = 20, .keys = "up+slap none*20",
       .slime = "dead", .seen = "punch, speed 0, pose breakdanceuppercut, 174 up"},
      {.what = "a run", .ahead = 150, .keys = "right+attack*50",
       .slime = "stun", .seen = "mach2, speed 10.80, pose mach"},
      {.what = "a fast run", .ahead = 700, .keys = "right+attack*90",
       .slime = "dead", .seen = "mach3, speed 12.57, pose mach4"},
      {.what = "a slam", .ahead = 0, .keys = "jump*12 down*45",
       .slime = "dead", .seen = "freefallland, speed 0, pose bodyslamland"},
      {.what = "a stomp", .ahead = 0, .keys = "jump*42",
       .slime = "stun", .seen = "jump, speed 0, pose stompprep, 56 up"},
  };
  for (const auto& row : cases) {
    Stage s(plain);
    // The floor is noted before the keys are played, since many of them end with the player in the
    // air and his height is counted from here.
    const double floor = s.run(3).player().y;
    const Ref<obj_cheeseslime> slime = make<obj_cheeseslime>(s.player().x + row.ahead, floor);
    // The slime must not walk, or the distance in the row would no longer be the one at which they
    // meet.
    slime->movespeed = 0;
    s.play(row.keys);
    // A slime that is gone has no state to read, so its existence is asked first and "dead" stands
    // for its absence.
    EXPECT_EQ(slime ? states::name(slime->state) : "dead", row.slime) << row.what;
    EXPECT_EQ(seen(s.player(), floor), row.seen) << row.what;
  }
}

TEST(Fight, CarryingEndsWhenTheEnemyIsGone) {
  Stage s(plain);
  auto& player = s.run(3).player();
  carries(player);
  s.play("right*5");
  // The enemy vanishes without the player's doing, so he still is in grab with his hands full. A
  // single frame has to be enough for him to notice.
  destroy(*player.baddiegrabbedID.get());
  s.play("right");
  EXPECT_EQ(player.state, states::normal);
}

// An uppercut can end in a grab, which takes over its negative speed.
TEST(Fight, AGrabDuringAnUppercutToTheLeftKeepsMovingLeft) {
  Stage s(plain);
  auto& player = s.play("left*16 left+up+slap left*3").player();
  // The test means something only if the uppercut has really left a negative speed, which the
  // change to grab below does not touch.
  ASSERT_LT(player.movespeed, 0);
  player.state = states::grab;
  player.show(player.spr_haulingstart);
  const double x = player.x;
  s.play("left*3");
  // A negative speed turned round once more because he faces left would carry him to the right.
  EXPECT_LT(player.x, x);
}

TEST(Fight, Uppercut) {
  // The rise is 14 pixels in the first frame and 210 after 29. In the row from a run, right is let
  // go for the last 16 frames, and the speed is down to 0 by then.
  expect_all({
      {"an uppercut from the ground", plain, "up+slap", "punch, speed 0, pose breakdanceuppercut, 14 up"},
      {"the top of an uppercut", plain, "up+slap up*28", "punch, speed 0, pose breakdanceuppercutend, 210 up"},
      {"an uppercut from a run", plain, "right*16 right+up+slap up*16",
       "punch, speed 0, pose breakdanceuppercut, 174 up"},
      {"steering back during an uppercut", plain, "right*16 right+up+slap left*60", "normal, speed 5.50, pose move"},
  });
}

TEST(Fight, EveryPunchIsShownOnceBeforeOneRepeats) {
  Stage s(plain);
  auto& player = s.player();
  const auto punches = {player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3, player.spr_punch};
  // Four independent draws out of four would all differ in only 24 of 256 rounds, so three such
  // rounds in a row can hardly be luck.
  for (int round = 0; round < 3; ++round) {
    std::set<Sprite> shown;
    for (std::size_t blow = 0; blow < punches.size(); ++blow) {
      player.randomize_animations(punches);
      shown.insert(player.sprite);
    }
    EXPECT_EQ(shown.size(), punches.size());
  }
}
