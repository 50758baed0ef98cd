// Ice cube, pickle, clone and pineapple, and enemies that catch and hold the player.

#include "enemies/roster/tricksters/catchers.h"
#include "enemies/roster/tricksters/clone.h"
#include "enemies/roster/tricksters/hamkuff.h"
#include "enemies/roster/tricksters/pickle.h"
#include "enemies/roster/tricksters/pineapple.h"
#include "enemies/roster/tricksters/pizzice.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(Pizzice, ThrowsThreeVolleysOnTheBeatAndIsThenDizzy) {
  Meeting s;
  auto& cube = s.put<obj_pizzice>(200);
  s.run_until([&] { return cube.state == states::throw_; });
  s.player.x -= 400;
  constexpr int spins_up = 88, beat = 36;  // frames
  for (int wait : {spins_up, beat, beat}) {
    const int left = cube.shot;
    EXPECT_EQ(s.run_until([&] { return cube.shot < left; }), wait);
  }
  EXPECT_EQ(cube.state, states::stun);
  s.run_until([&] { return cube.state == states::walk; });
  constexpr int rest = 180, counted_since_stun = 2;  // frames
  EXPECT_GE(cube.bombreset, rest - counted_since_stun) << "the cube should rest for three seconds";
  EXPECT_FALSE(exists<obj_pizzice_projectile>());
}

TEST(Pizzice, DiesOfItsOwnShard) {
  Meeting s;
  s.put<obj_pizzice>(100).bombreset = 1000;  // does not attack meanwhile
  auto& shard = make<obj_pizzice_projectile>(s.player.x + 70, s.player.y + 30);
  shard.scale_x = shard.scale_y = -1;  // flies up to the left, at the player
  s.parry(shard);
  s.player.parry_lethal = false;  // only the shard may kill the cube
  s.run_until([] { return !exists<obj_pizzice>(); }, 40);
}

TEST(Pickle, FadesAppearsBesideThePlayerAndStrikes) {
  Meeting s;
  auto& pickle = s.put<obj_pickle>(180);
  s.run_until([&] { return pickle.attacking && !pickle.fade; });
  EXPECT_TRUE(pickle.invincible);
  constexpr double beside_player = 16;  // pixels
  EXPECT_EQ(pickle.x, s.player.x + beside_player);
  s.run_until([&] { return s.player.state == states::hurt; }, 40);
  EXPECT_FALSE(pickle.invincible);
}

TEST(Pickle, AnEliteBringsOneAssistantHoweverOftenItStrikes) {
  Meeting s;
  s.put_elite<obj_pickle>(180);
  s.stage.run(800);
  EXPECT_EQ(count<obj_pickle>(), 2);
}

TEST(Pickle, StaysWhereItWasWhenThePlayerCrawlsUnderARoof) {
  Meeting s;
  auto& pickle = s.put<obj_pickle>(180);
  s.stage.hold(Key::down).run(3);
  constexpr double head_of_crawler = 18;  // pixels above the player's y
  auto& roof = make<obj_solid>(s.player.x - 2 * cell, s.player.y - head_of_crawler);
  roof.scale_x = 4;
  s.run_until([&] { return pickle.state == states::throw_; });
  EXPECT_GT(pickle.x, s.player.x + 150) << "the pickle should not have come to the player";
}

TEST(Clone, JumpsAWallAndPunches) {
  Meeting s;
  make<obj_solid>(s.player.x + 250, s.player.y + floor_below - cell);  // a step on the floor
  auto& clone = s.put<obj_vavazuzclone>(500);
  s.run_until([&] { return s.player.state == states::hurt; });
  EXPECT_GE(clone.picture(), clone.hits_from) << "its fist should have hurt the player";
}

TEST(Pineapple, HurtsNobodyWhileItPosesAndSendsBulletsBack) {
  Meeting s;
  auto& pineapple = s.put<obj_coolpineapple>(200);
  s.stage.run(5).tap(Key::taunt).run(5);
  ASSERT_EQ(pineapple.state, states::backbreaker);
  EXPECT_FALSE(exists<obj_forkhitbox>());
  auto& bullet = make<obj_shotgunbullet>(pineapple.x - 10, pineapple.y);
  pineapple.touch(bullet);
  EXPECT_LT(bullet.spd, 0);
  remove(bullet);
  EXPECT_EQ(pineapple.state, states::parry);
  s.run_until([&] { return s.player.state == states::hurt; });
}

// ---- Enemies that hold the player ----

TEST(BigCheese, HurlsThePlayerOnceEvenBesideAWall) {
  Meeting s;
  auto& cheese = s.put<obj_bigcheese>(80);
  constexpr double behind_its_back = 40;  // pixels
  make<obj_solid>(cheese.x + behind_its_back, 0).scale_y = 15;
  s.stage.hold(Key::right);
  s.run_until([&] { return s.player.state == states::actor; });
  s.stage.release();
  s.run_until([&] { return s.player.state == states::tumble; });
  constexpr double across = 12, up = 14;  // pixels a frame
  EXPECT_EQ(s.player.movespeed, across);
  EXPECT_EQ(s.player.vsp, -up);
  for (int i = 0; i < 300; ++i) ASSERT_NE(s.stage.run(1).player().state, states::actor);
}

constexpr double stretched_chain = 450;  // pixels from which a ham hauls the player back

TEST(Grip, EndsInTheFrameInWhichItsOwnerDiesSleepsOrIsHit) {
  struct Fate {
    const char* name;
    void (*befalls)(obj_baddie& owner);
  };
  const Fate fates[] = {{"dies", [](obj_baddie& owner) { destroy(owner); }},
                        {"sleeps", [](obj_baddie& owner) { put_to_sleep(owner); }},
                        {"is hit", [](obj_baddie& owner) { owner.be_struck(5, 1); }}};
  for (Kind* kind : {&obj_bigcheese::kind, &obj_hamkuff::kind})
    for (const Fate& fate : fates) {
      SCOPED_TRACE(concat(kind->name, " ", fate.name));
      Meeting s;
      auto& holder = static_cast<obj_baddie&>(make(*kind, s.player.x, s.player.y));
      s.stage.run(2);
      if (holder.is<obj_hamkuff>()) s.player.x += stretched_chain;
      s.run_until([&] { return s.player.state == states::actor; }, 5);
      fate.befalls(holder);
      EXPECT_NE(s.stage.run(1).player().state, states::actor);
      EXPECT_FALSE(s.player.hamkuffID);
    }
}

TEST(Grip, SparesAPlayerWhoseRunHasEnded) {
  for (Kind* kind : {&obj_bigcheese::kind, &obj_hamkuff::kind}) {
    Meeting s;
    make(*kind, s.player.x, s.player.y);
    constexpr int before_the_throw = 40;  // frames
    s.stage.run(before_the_throw);
    s.player.state = states::ejected;
    s.player.x += stretched_chain;
    for (int i = 0; i < 8; ++i) ASSERT_EQ(s.stage.run(1).player().state, states::ejected) << kind->name;
  }
}

TEST(Catchers, ThrowTheBallFurther) {
  for (Kind* kind : {&obj_golfburger::kind, &obj_bigcheese::kind}) {
    Meeting s;
    auto& catcher = static_cast<Catcher&>(make(*kind, s.player.x + 200, s.player.y));
    auto& ball = s.put<obj_pizzaball>(130);
    s.stage.run(2);
    ball.scr_pizzaball_go_to_thrown(8, 2, false);
    s.run_until([&] { return ball.bigcheeseID == catcher; }, 60);
    s.run_until([&] { return catcher.shot; }, 60);
    s.stage.run(12);
    EXPECT_GT(ball.x, catcher.x + 100) << kind->name;
    EXPECT_TRUE(catcher.alive());
  }
}

}  // namespace
