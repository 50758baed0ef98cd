// Enemies that catch the golf ball, and those that hold the player

#include "enemies/roster/tricksters/catchers.h"
#include "enemies/roster/tricksters/hamkuff.h"
#include "frame/solids.h"
#include "frame/texts.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using BigCheese = Meetings;

// The player walks into the cheese, which has a wall 40 pixels behind it, and is held and thrown.
// The 300 frames at the end show that he is not seized a second time.
TEST_F(BigCheese, HurlsThePlayerOnceEvenBesideAWall) {
  auto& cheese = put<obj_bigcheese>(80);
  constexpr double behind_its_back = 40;  // pixels
  make<obj_solid>(cheese.x + behind_its_back, 0).scale_y = 15;
  stage.hold(Key::right);
  run_until([&] { return player.state == states::actor; });
  // Lets go while he is held, so that the speeds checked below come from the throw and not from
  // the keys.
  stage.release();
  run_until([&] { return player.state == states::tumble; });
  constexpr double across = 12, up = 14;  // pixels a frame
  EXPECT_EQ(player.movespeed, across);
  // y grows downwards, so 14 pixels a frame upwards are a `vsp` of -14.
  EXPECT_EQ(player.vsp, -up);
  for (int i = 0; i < 300; ++i) ASSERT_NE(stage.run(1).player().state, states::actor);
}

constexpr double stretched_chain = 450;  // pixels from which a ham hauls the player back

// Makes one of these enemies on the player, and waits until it holds him.
obj_baddie& be_seized_by(Kind& kind, Meeting& s) {
  obj_baddie& holder = s.put(kind, 0);
  s.stage.run(2);
  // A ham hauls the player only once its chain is stretched, so he is moved away from it. The
  // cheese seizes him where he stands.
  if (holder.is<obj_hamkuff>()) s.player.x += stretched_chain;
  s.run_until([&] { return s.player.state == states::actor; }, 5);
  return holder;
}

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
      // The player is seized first, and then the fate befalls his holder. Just one frame follows,
      // so a grip that ends any later fails the test.
      fate.befalls(be_seized_by(*kind, s));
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
    // At this distance a ham would haul him back, so the move tempts it to seize a player whose
    // state must no longer change.
    s.player.x += stretched_chain;
    // Looks after each of the 8 frames, because a grip that lasted for one frame would not show at
    // the end.
    for (int i = 0; i < 8; ++i) ASSERT_EQ(s.stage.run(1).player().state, states::ejected) << kind->name;
  }
}

// Throws the golf ball to this enemy, 70 pixels to the right, which catches it.
obj_pizzaball& throw_ball_to(const Catcher& catcher, Meeting& s) {
  auto& ball = make<obj_pizzaball>(catcher.x - 70, catcher.y);
  s.stage.run(2);
  ball.scr_pizzaball_go_to_thrown(8, 2, /*high=*/false);
  // The ball is caught once its `bigcheeseID` names this enemy. The field serves golf burgers as
  // well, in spite of its name.
  s.run_until([&] { return ball.bigcheeseID == catcher; }, 60);
  return ball;
}

TEST(Catchers, ThrowTheBallFurther) {
  for (Kind* kind : {&obj_golfburger::kind, &obj_bigcheese::kind}) {
    Meeting s;
    // `make` takes the kind at run time, so the cast relies on the list above: a kind added there
    // must be a `Catcher`.
    auto& catcher = static_cast<Catcher&>(make(*kind, s.player.x + 200, s.player.y));
    const auto& ball = throw_ball_to(catcher, s);
    s.run_until([&] { return catcher.shot; }, 60);
    s.stage.run(12);
    EXPECT_GT(ball.x, catcher.x + 100) << kind->name;
    EXPECT_TRUE(catcher.alive());
  }
}

TEST(Catchers, AGolfBurgerDropsItsBallWhenItIsStunnedAndTossesItUpWhenItDies) {
  for (const bool dies : {false, true}) {
    SCOPED_TRACE(dies ? "dies" : "is stunned");
    Meeting s;
    auto& burger = s.put<obj_golfburger>(200);
    const auto& ball = throw_ball_to(burger, s);
    s.stage.run(2);
    // The place of the ball in the burger's hold, against which its fall or rise is measured.
    const Point held{ball.x, ball.y};
    if (dies) destroy(burger);
    else burger.be_thrown_back(/*back=*/7, /*up=*/6);
    s.stage.run(5);
    EXPECT_NEAR(ball.x, held.x, 10);
    // Together the two checks leave a gap. A ball 10 pixels above its old place fails in both
    // rounds: it is too low for a toss and too high for a drop. A tossed ball must be more than 30
    // pixels up, a dropped one level with its old place or below it.
    EXPECT_EQ(ball.y < held.y - 30, dies);
    EXPECT_EQ(ball.y >= held.y, !dies);
  }
}

}  // namespace
