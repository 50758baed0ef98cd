// Patrols, cameras, traps and pineapples, which raise the alarm for the monsters

#include "enemies/monsters/sentries.h"

#include "enemies/monsters/alert.h"
#include "enemies/monsters/pineapple_monster.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "global.h"
#include "level/culling.h"
#include "level/objects/blows/bullet.h"
#include "tests/enemies/hall.h"

namespace {

struct Sentries : testing::Test {
  Stage s{hall};
  obj_player1& player = s.run(2).player();
  obj_monstergate& gate = make<obj_monstergate>(64, 32);

  // Makes a sentry in front of the player, which soon sees him.
  Sentry& sentry_that_sees(Kind& kind) {
    auto& sentry = static_cast<Sentry&>(make(kind, player.x + 250, player.y));
    sentry.scale_x = -1;
    for (int i = 0; i < 60 && !sentry.patrolfound; ++i) s.run(1);
    return sentry;
  }
  static void begin_pizza_time() {
    global.panic = true;
    global.fill = 4000;  // over five minutes are left
  }
  // The player goes away, and the view with him. What is far from the view falls asleep.
  void leave_light() {
    player.x = 140;
    view.x = -600;
  }
  void come_back_to(double place) {
    player.x = place;
    view.x = place - view.width / 2;
  }
  int frames_to_alarm() {
    int frames = 0;
    for (; frames < 600 && !gate.active; ++frames) s.run(1);
    return frames;
  }
};

constexpr int frames_a_step = 60;  // of a count. A patroller's whole count has five steps

TEST_F(Sentries, KeepCountingWhileThePlayerIsFarAway) {
  make<obj_cullingsystem>();
  const double in_light = player.x;
  struct Case {
    Kind& kind;
    int first_step;  // frames: a camera counts faster at first
  };
  for (const auto& [kind, first_step] : {Case{.kind = obj_patroller::kind, .first_step = 60},
                                         Case{.kind = obj_camerapatrol::kind, .first_step = 30}}) {
    SCOPED_TRACE(kind.name);
    come_back_to(in_light);
    Sentry& sentry = sentry_that_sees(kind);
    const double post = sentry.x;
    leave_light();
    EXPECT_EQ(frames_to_alarm(), first_step + 4 * frames_a_step);
    EXPECT_EQ(sentry.state, states::punch);
    EXPECT_EQ(sentry.x, post);
    remove(sentry);
    scr_monster_deactivate();
  }
}

TEST_F(Sentries, PauseTheirCountWhileStunned) {
  Sentry& sentry = sentry_that_sees(obj_patroller::kind);
  s.run(2 * frames_a_step + 10);  // the third step has begun, and begins anew after the stun
  sentry.state = states::stun;
  sentry.stunned = 400;
  for (int i = 0; i < 600 && sentry.state == states::stun; ++i) s.run(1);
  EXPECT_NEAR(frames_to_alarm(), 3 * frames_a_step, 1);
}

TEST_F(Sentries, AreBlindForAWhileAfterTheAlarm) {
  Sentry& sentry = sentry_that_sees(obj_patroller::kind);
  frames_to_alarm();
  for (int i = 0; i < 60 && sentry.state == states::punch; ++i) s.run(1);
  constexpr int blind = 100;  // frames
  s.run(blind - 1);
  EXPECT_TRUE(sentry.coneID->collision) << "the player should stand in its light";
  EXPECT_FALSE(sentry.counts_down());
  s.run(1);
  EXPECT_TRUE(sentry.counts_down());
}

TEST_F(Sentries, RingAtOnceWhenThePlayerTauntsBehindThem) {
  make<obj_camerapatrol>(player.x + 100, player.y);
  s.run(30).tap(Key::taunt);
  EXPECT_LE(frames_to_alarm(), 3);
}

TEST_F(Sentries, ATrapThrowsThePlayerUpAndRings) {
  make<obj_soundtrap>(player.x + 100, player.y + 14);
  s.play("right?fireass");
  constexpr double throw_of_trap = 21;  // pixels a frame
  EXPECT_EQ(player.vsp, -throw_of_trap);
  EXPECT_TRUE(gate.active);
}

// Frames from the player's step into a zone until its pineapple is there, and until that screams and leaves its content
constexpr int pineapple_comes_within = 7, pineapple_screams_after = 45, some_more = 5;

TEST_F(Sentries, AZoneReleasesOnePineappleInPizzaTime) {
  auto& zone = make<obj_pineapplemonsterzone>(player.x, player.y);
  s.run(2);
  EXPECT_FALSE(zone.shot);
  begin_pizza_time();
  zone.monster = false;  // its pineapple does not raise the alert
  s.run(pineapple_screams_after + some_more);
  EXPECT_EQ(count<obj_pineappleprojectilespawn>(), 1);
  EXPECT_FALSE(gate.active);
  remove(s.find<obj_pineappleprojectilespawn>());
  s.run(pineapple_comes_within + some_more);
  EXPECT_FALSE(exists<obj_pineapplemonster>());
}

TEST_F(Sentries, APineappleThatIsShotDoesNotScream) {
  make<obj_pineapplemonsterzone>(player.x, player.y).content = nullptr;
  begin_pizza_time();
  auto& pineapple = s.run(pineapple_comes_within).find<obj_pineapplemonster>();
  make<obj_shotgunbullet>(pineapple.x - 25, pineapple.y - 20);
  s.run(60);
  EXPECT_FALSE(gate.active);
  EXPECT_EQ(global.combo, 1);

  scr_monster_deactivate();  // the zone sends another one
  EXPECT_NEAR(frames_to_alarm(), pineapple_screams_after, 2);
  EXPECT_FALSE(exists<obj_pineappleprojectilespawn>());
}

}  // namespace
