// The achievements of the third floor. proofs.h explains how each is proved.
#include "enemies/roster/flyers/bombers.h"
#include "enemies/roster/throwers/arrow.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/tricksters/catchers.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/toys/asteroid.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "level/objects/toys/props.h"
#include "sprites.h"
#include "tests/menus/achievements/proofs.h"
#include "transformations/bubble.h"

namespace proofs {

// An enemy of this kind is struck by a shot that has been sent back.
template <class Shot>
static Act struck_by_returned(Kind& kind) {
  // The kind is held by reference, so it must outlive the act. The callers pass the kinds that
  // belong to the classes themselves.
  return [&kind](Stage& s) {
    const Instance& enemy = make(kind, 200, s.player().y);
    // The enemy may move in these two frames. The shot is placed from its position afterwards,
    // which the reference to the enemy still gives.
    s.run(2);
    // The side of the shot must be set before the next frame runs, or it would fly as an ordinary
    // shot. Twenty frames then let it strike.
    make<Shot>(enemy.x, enemy.y + 10).team = Shot::against_enemies;
    s.run(20);
  };
}

TEST(AchievementsNeedTheWholeDeed, OnTheBeach) {
  // The keys never steer towards the goblin, 60 pixels away. The player jumps for 12 frames, holds
  // down, and waits until he has landed.
  const Act digs_up_goblin = [](Stage& s) {
    auto& goblin = make<obj_treasureguy>(s.player().x + 60, s.player().y);
    goblin.state = states::underground;
    s.play("jump*12 down none?freefallland none*5");
    // The goblin goes and the player recovers, so each of the seven rounds begins with one new
    // goblin.
    remove(goblin);
    recovers(s);
  };
  prove({
      {.name = "plage1", .what = "a cannon goblin dies of its own bomb",
       .earns = struck_by_returned<obj_canongoblinbomb>(obj_canongoblin::kind),
       .misses = {struck_by_returned<obj_canongoblinbomb>(obj_cheeseslime::kind)}},
      counts("plage2", "7 treasure goblins are dug up", 7, digs_up_goblin),
      avoids("plage3", "no explosion hurts the player", meets(obj_canonexplosion::kind, {})),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheForest) {
  // The reach of the taunt lies between these two distances: a taunt at 200 pixels earns, and the
  // same taunt at 500 misses.
  const Distance beside_bee{.right = 200}, too_far_from_bee{.right = 500};
  // The two kinds are mixed to prove that both count: 182 small blocks and a big one make 183. In
  // the miss a block of another kind takes the place of the big one, so the count stays at 182.
  const Act small_block = destroyed(obj_smallforestblock::kind), big_block = destroyed(obj_bigforestblock::kind);
  const Act no_wooden_block = destroyed(obj_deadjohnparent::kind);
  prove({
      {.name = "forest1", .what = "a taunt beside a bee",
       .earns = meets(obj_beedeco::kind, beside_bee, "taunt none*10"),
       .misses = {meets(obj_beedeco::kind, beside_bee, "none*10"),
                  meets(obj_beedeco::kind, too_far_from_bee, "taunt none*10")}},
      {.name = "forest2", .what = "183 wooden blocks break",
       .earns = 182 * small_block + big_block, .misses = {182 * small_block + no_wooden_block}},
      {.name = "forest3", .what = "an archer dies of its own arrow",
       .earns = struck_by_returned<obj_noisegoblin_arrow>(obj_noisegoblin::kind),
       .misses = {struck_by_returned<obj_canongoblinbomb>(obj_noisegoblin::kind)}},
  });
}

// A bubble carries the player up a shaft.
const Act enters_shaft = [](Stage& s) {
  constexpr double bottom = 900;
  // The room must be known before the player is sent to it. Its terrain is the same row 40 times,
  // with a wall on either side and four open cells between.
  add_room(room_of_terrain(room_named("space_10"), TerrainText(40, "#....#")));
  // The door and the place of return are set before the room changes, so that they are in place on
  // arrival.
  s.player().targetDoor = "HUB";
  s.player().backtohubstartx = 96;
  s.player().backtohubstarty = bottom;
  go_to_room(room_named("space_10"));
  // The height is set once more after the first frame, so that the ascent starts at 900 whatever
  // the arrival did to the player.
  s.run(1).player().y = bottom;
};
// Belongs between the entry and the top: the player goes from 900 by way of 700 to 600.
const Act squashes_bubble = [](Stage& s) {
  constexpr double on_the_way = 700;
  s.player().y = on_the_way;
  auto& bubble = make<obj_antigravbubble>();
  bubble.sprite = spr_antigrav_bubblesquish;
  // The tracker is stepped by hand while the squashed bubble exists. No whole frame runs, so the
  // bubble cannot change its sprite before the tracker has seen it.
  s.find<obj_achievementtracker>().step();
  remove(bubble);
};
// Two frames at the top let the tracker notice the arrival. Without the entry from below this act
// earns nothing, as one of the misses shows.
const Act reaches_top = [](Stage& s) {
  constexpr double top = 600;
  s.player().y = top;
  s.run(2);
};

// The height leaves time for five saucers to break within a single fall. In the miss the player
// returns to normal after four and slams again for the fifth, so neither slam has five.
const Act slam = [](Stage& s) {
  constexpr double high_above_the_hall = -600;
  s.player().y = high_above_the_hall;
  s.play("none*2 down?freefall none");
};

TEST(AchievementsNeedTheWholeDeed, InSpace) {
  const Act saucer = destroyed(obj_miniufo::kind);
  prove({
      in_any_level({.name = "space1", .what = "the bubble rises without a bump",
                    .earns = enters_shaft + reaches_top,
                    .misses = {enters_shaft + squashes_bubble + reaches_top, enters_shaft, reaches_top}}),
      counts("space2", "18 asteroids break", 18, destroyed(obj_asteroid::kind)),
      {.name = "space3", .what = "one body slam breaks 5 saucers",
       .earns = slam + 5 * saucer,
       .misses = {slam + 4 * saucer + keys("none?normal") + slam + saucer, 5 * saucer}},
  });
}

// A golf ball, which was struck so often, flies at a thing.
static Act ball_flies_at(Kind& target, int strokes) {
  // The target is held by reference and must outlive the act, while the number of strokes is
  // copied.
  return [&target, strokes](Stage& s) {
    // Set before the ball flies, since the grade of a hole depends on the strokes so far.
    global.golfhit = strokes;
    // Kept as a checked reference because the ball may destroy what it meets. A slime can be gone
    // after the four frames, and only a thing that still exists is removed below.
    const AnyRef met = make(target, 200, 100);
    make<obj_pizzaball>(200, 110).scr_pizzaball_go_to_thrown(4, 0);
    s.run(4);
    // A ball left over would meet the target of the next round, and some proofs repeat this act up
    // to nine times.
    for (auto& ball : all<obj_pizzaball>()) remove(ball);
    if (met.exists()) remove(*met.get());
  };
}

TEST(AchievementsNeedTheWholeDeed, OnTheGolfCourse) {
  // Enough to spoil the grade. It must not spoil minigolf3, where only the last striker of the
  // ball matters.
  constexpr int far_too_many_strokes = 99;
  const Act stroke = meets(obj_pizzaball::kind, {.right = 60}, "right+attack*40") + recovers;
  const Act burger = told(ball_struck, {obj_golfburger::kind});  // a burger's blow is no stroke
  const Act holed = ball_flies_at(obj_ballgoal::kind, 1);
  const Act badly_holed = ball_flies_at(obj_ballgoal::kind, far_too_many_strokes);
  // In minigolf2 one stroke is followed by two kills, a burger's blow and a third kill, which
  // still makes three. In the miss the stroke comes after two kills, so only one kill belongs to
  // it.
  const Act hit = ball_flies_at(obj_cheeseslime::kind, 1);
  prove({
      in_any_level(counts("minigolf1", "9 holes with the best grade", 9, holed, /*not_counted=*/badly_holed)),
      in_any_level({.name = "minigolf2", .what = "one stroke kills 3 enemies",
                    .earns = stroke + 2 * hit + burger + hit, .misses = {2 * hit + stroke + hit}}),
      in_any_level({.name = "minigolf3", .what = "a burger strikes the ball into the hole",
                    .earns = burger + badly_holed, .misses = {burger + stroke + badly_holed}}),
  });
}

}  // namespace proofs
