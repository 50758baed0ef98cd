/*
 * Checks which things fall asleep outside the view, which wake again, and who stays asleep after a
 * pause. The fixture sets the global view by hand over an empty world, and the tests move `view.x`
 * and step with `run_frame()`. Things made without a position lie at x = 0, far left of the
 * margin. As nothing falls asleep in the first frame, the tests run two before they expect sleep.
 * The tests of pauses need no culling system and go through `pause_and_go_on()` instead.
 */
#include "level/culling.h"

#include "enemies/framework/arena.h"
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/forknight.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/hidden_objects.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// The view begins far to the right of x = 0. Everything within its margin stays awake.
constexpr int view_x = 1000, margin_x = view_x - 200;
constexpr int width = 32;  // of the things in these tests

struct Culling : testing::Test {
  Culling() {
    empty_world();
    view = {view_x, 0, 960, 540};
  }
  ~Culling() override {
    empty_world();
    // The view outlives the test, so it is reset for those that follow.
    view = {};
  }
};

// Gives things of different kinds the same mask, so that `width` holds for them whatever their own
// pictures are.
template <class T>
T& boxed(double x = 0) {
  T& one = make<T>(x, 0);
  one.mask = spr_solid;
  return one;
}

// ---- Far from the view -------------------------------------------------------------------------

TEST_F(Culling, AToppingSleepsWhileItIsFarFromTheView) {
  constexpr int away = 50;
  // The margin begins at 1000 - 200 = 800. This topping covers 750 to 781 and misses it, while the
  // other covers 769 to 800 and touches it with its last pixel.
  auto& topping = boxed<obj_collect>(margin_x - away);
  auto& at_the_edge = boxed<obj_collect>(margin_x - width + 1);  // shares a pixel with the margin
  make<obj_cullingsystem>();
  run_frame();
  EXPECT_TRUE(topping.awake()) << "nothing should fall asleep in the first frame";
  run_frame();
  EXPECT_FALSE(topping.awake());
  EXPECT_TRUE(at_the_edge.awake());

  // Moves the margin to 750, exactly where the topping begins.
  view.x -= away;
  run_frame();
  EXPECT_TRUE(topping.awake());
  view.x += away;
  run_frame();
  EXPECT_FALSE(topping.awake());
}

TEST_F(Culling, ToppingsInIceAndThingsOfOtherKindsNeverSleep) {
  auto& in_ice = boxed<obj_collect>();
  in_ice.frame_speed = 0;  // a topping whose picture stands still counts as frozen in ice
  auto& unlisted = boxed<obj_hiddenobject>();
  make<obj_cullingsystem>();
  run_frame();
  run_frame();
  EXPECT_TRUE(in_ice.awake());
  EXPECT_TRUE(unlisted.awake());
}

// Makes an enemy that lies where it is, and its contact box.
obj_baddiecollisionbox& contact_box_of_lying_enemy() {
  auto& enemy = boxed<obj_baddie>();
  enemy.grounded = true;
  enemy.use_collision = false;  // there is no floor
  enemy.state = states::stun;
  enemy.stunned = 100;
  auto& contact_box = boxed<obj_baddiecollisionbox>();
  // The two refer to each other, and the tests reach the enemy through its box.
  contact_box.baddieID = enemy;
  enemy.boundbox = contact_box;
  return contact_box;
}

TEST_F(Culling, AnEnemySleepsAndWakesWithItsContactBox) {
  // The first row is the enemy that may sleep. Each other row changes one condition, which alone
  // must keep it awake.
  const struct {
    const char* what;
    bool important = false, thrown = false, grounded = true, sleeps = false;
  } cases[] = {{.what = "lies still", .sleeps = true},
               {.what = "is important", .important = true},
               {.what = "is thrown", .thrown = true},
               {.what = "is in the air", .grounded = false}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.what);
    empty_world();
    // The round before has left the view at 0, where the enemy would be seen.
    view.x = view_x;
    auto& contact_box = contact_box_of_lying_enemy();
    obj_baddie& enemy = *contact_box.baddieID;
    enemy.important = c.important;
    enemy.thrown = c.thrown;
    enemy.grounded = c.grounded;
    make<obj_cullingsystem>();
    run_frame();
    run_frame();
    EXPECT_EQ(enemy.awake(), !c.sleeps);
    EXPECT_EQ(contact_box.awake(), !c.sleeps);

    view.x = 0;
    run_frame();
    EXPECT_TRUE(enemy.awake());
    EXPECT_TRUE(contact_box.awake());
  }
}

TEST(Culled, AnEnemyThatWakesCanHurtAgain) {
  const std::string air(120, '.');
  Stage s({air, air, "P" + air.substr(1), std::string(120, '#')});
  make<obj_cullingsystem>();
  auto& knight = make<obj_forknight>(3000, 50);
  s.run(20);
  // Without this sleep the rest would prove nothing about waking.
  ASSERT_TRUE(knight.asleep());
  s.player().x = knight.x - 300;
  s.run(60);
  ASSERT_TRUE(knight.awake());
  // The hitbox is an object of its own, so an awake knight does not yet mean that it can hurt.
  EXPECT_TRUE(exists<obj_forkhitbox>());
}

// ---- After a pause -----------------------------------------------------------------------------

// Freezes the world and lets it go on, as a pause does.
void pause_and_go_on() {
  Frozen pause = freeze_all_but({});
  thaw(pause);
  // Comes after the thaw, because the enemies that have to stay hidden must be asleep when the
  // game goes on.
  scr_deactivate_escape();
}

TEST_F(Culling, APauseWakesNoHiddenEnemy) {
  auto &walker = make<obj_baddie>(), &hidden = make<obj_baddie>();
  // The enemy is only listed here and not put to sleep, so its sleep has to come from the list.
  make<obj_hiddenobject>().deactivatedlist = {hidden};
  pause_and_go_on();
  EXPECT_TRUE(walker.awake());
  EXPECT_FALSE(hidden.awake());
}

TEST_F(Culling, AHiddenEnemyHasAContactBoxAgainWhenItIsFoundAfterAPause) {
  obj_baddie& enemy = *contact_box_of_lying_enemy().baddieID;
  make<obj_hiddenobject>().deactivatedlist = {enemy};
  pause_and_go_on();
  run_frame();
  EXPECT_FALSE(exists<obj_baddiecollisionbox>());
  wake(enemy);
  run_frame();
  // Exactly one: the enemy needs a box again, but must not get a second.
  EXPECT_EQ(count<obj_baddiecollisionbox>(), 1);
}

TEST_F(Culling, APauseWakesOnlyTheWaveThatFightsInAnArena) {
  auto& arena = make<obj_arenaspawn>();
  arena.wave = 1;
  for (const auto state : {arena.wavefight, arena.wavestart, arena.waits}) {
    const bool fights = state != arena.waits;
    SCOPED_TRACE(fights ? "the arena fights" : "the arena waits");
    auto &earlier = make<obj_baddie>(), &present = make<obj_baddie>();
    // Belongs to the arena's present wave, 1, while the other enemy keeps the default. Both must
    // sleep while the arena waits, and only this one wakes when it fights.
    present.wave = 1;
    arena.baddielist = {earlier, present};
    arena.state = state;
    pause_and_go_on();
    EXPECT_FALSE(earlier.awake());
    EXPECT_EQ(present.awake(), fights);
  }
}

}  // namespace
