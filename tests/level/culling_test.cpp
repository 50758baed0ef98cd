#include "level/culling.h"

#include "enemies/framework/arena.h"
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/forknight.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/secrets.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {
struct Culling : testing::Test {
  void SetUp() override { empty_world(), view = {1000, 0, 960, 540}; }
  void TearDown() override { empty_world(), view = {}; }
};

template <class T>
T& boxed(double x, double y) {
  T& one = make<T>(x, y);
  one.mask = spr_solid;
  return one;
}

TEST_F(Culling, ThingsFarFromTheViewSleepUntilItComesNear) {
  auto& coin = boxed<obj_collect>(1000 - 250, 0);
  auto& at_the_edge = boxed<obj_collect>(1000 - 200 - 31, 0);  // shares a pixel with the margin
  auto& other = boxed<obj_hiddenobject>(0, 0);
  auto& in_ice = boxed<obj_collect>(0, 0);
  in_ice.frame_speed = 0;
  make<obj_cullingsystem>();
  run_frame();
  EXPECT_TRUE(coin.awake());
  run_frame();
  EXPECT_FALSE(coin.awake());
  EXPECT_TRUE(at_the_edge.awake());
  EXPECT_TRUE(other.awake()) << "only the kinds of its list should sleep";
  EXPECT_TRUE(in_ice.awake());
  view.x -= 60;
  run_frame();
  EXPECT_TRUE(coin.awake());
  view.x += 60;
  run_frame();
  EXPECT_FALSE(coin.awake());
}

TEST_F(Culling, AnEnemySleepsAndWakesWithItsContactBox) {
  struct Case {
    bool important = false, thrown = false, grounded = true, sleeps = false;
  } const cases[] = {{.sleeps = true}, {.important = true}, {.thrown = true}, {.grounded = false}};
  for (auto [important, thrown, grounded, sleeps] : cases) {
    auto& enemy = boxed<obj_baddie>(0, 0);
    auto& contact_box = boxed<obj_baddiecollisionbox>(0, 0);
    contact_box.baddieID = enemy;
    enemy.important = important;
    enemy.thrown = thrown;
    enemy.grounded = grounded;
    enemy.state = states::stun;  // the enemy lies still
    enemy.stunned = 100;
    enemy.use_collision = false;
    enemy.boundbox = true;
    make<obj_cullingsystem>();
    run_frame();
    run_frame();
    EXPECT_EQ(enemy.awake(), !sleeps);
    EXPECT_EQ(contact_box.awake(), !sleeps);
    view.x = 0;
    run_frame();
    EXPECT_TRUE(enemy.awake() && contact_box.awake());
    empty_world();
    view.x = 1000;
  }
}

TEST_F(Culling, APauseWakesNoEnemyThatIsHeldBack) {
  auto &walker = make<obj_baddie>(), &hidden = make<obj_baddie>();
  auto &first_wave = make<obj_baddie>(), &second_wave = make<obj_baddie>();
  walker.boundbox = true;
  make<obj_hiddenobject>().deactivatedlist = {hidden};
  auto& arena = make<obj_arenaspawn>();
  arena.baddielist = {{0, first_wave}, {1, second_wave}};
  arena.wave = 1;

  struct Case {
    int state;
    bool second_wave_fights;
  };
  for (auto [state, second_wave_fights] :
       {Case{states::wavefight, true}, {states::wavestart, true}, {states::normal, false}}) {
    arena.state = state;
    for (auto* enemy : {&hidden, &first_wave, &second_wave}) {
      wake(*enemy);
      enemy->boundbox = true;
    }
    Frozen pause = freeze_all_but({});
    thaw(pause);
    scr_deactivate_escape();
    EXPECT_TRUE(walker.awake() && walker.boundbox);
    EXPECT_FALSE(hidden.awake() || hidden.boundbox || first_wave.awake());
    EXPECT_EQ(second_wave.awake(), second_wave_fights);
    EXPECT_EQ(second_wave.boundbox, second_wave_fights);
  }
}

TEST(Culled, AnEnemyThatWakesCanHurtAgain) {
  const std::string air(120, '.');
  Stage s({air, air, "P" + air.substr(1), std::string(120, '#')});
  make<obj_cullingsystem>();
  auto& knight = make<obj_forknight>(3000, 50);
  s.run(20);
  ASSERT_TRUE(knight.asleep());
  s.player().x = 2700;
  s.run(60);
  ASSERT_TRUE(knight.awake());
  EXPECT_TRUE(exists<obj_forkhitbox>());
}

}  // namespace
