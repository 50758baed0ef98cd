// Patrols, cameras, traps and pineapples, which raise the alarm for the monsters

#include "enemies/monsters/sentries.h"

#include "enemies/monsters/alert.h"
#include "enemies/monsters/pineapple_monster.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "global.h"
#include "level/culling.h"
#include "level/objects/blows/bullet.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Sentries : testing::Test, Meeting {
  obj_monstergate& gate = make<obj_monstergate>(64, 32);
  Sentries() : Meeting(hall) { stage.run(1); }

  // Makes a sentry in front of the player, and waits until it sees him.
  Sentry& sentry_that_sees(Kind& kind) {
    auto& sentry = static_cast<Sentry&>(put(kind, 250));
    sentry.scale_x = -1;
    run_until([&] { return sentry.patrolfound; }, 60);
    return sentry;
  }
  int frames_to_alarm(const Here& here = Here::current()) {
    return run_until([&] { return gate.active; }, 600, here);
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
    player.x = in_light;
    view.x = in_light - view.width / 2;
    Sentry& sentry = sentry_that_sees(kind);
    const double post = sentry.x;
    player.x = 140;
    view.x = -600;  // far away from the sentry, which might fall asleep
    EXPECT_EQ(frames_to_alarm(), first_step + 4 * frames_a_step);
    EXPECT_EQ(sentry.state, states::punch) << "it should ring its bell";
    EXPECT_EQ(sentry.x, post);
    remove(sentry);
    scr_monster_deactivate();
  }
}

TEST_F(Sentries, BeginTheStepOfTheirCountAnewAfterAStun) {
  Sentry& sentry = sentry_that_sees(obj_patroller::kind);
  stage.run(2 * frames_a_step + 10);  // into the third step
  sentry.state = states::stun;
  sentry.stunned = 400;
  run_until([&] { return sentry.state != states::stun; });
  EXPECT_NEAR(frames_to_alarm(), 3 * frames_a_step, 1);
}

TEST_F(Sentries, AreBlindForAWhileAfterTheAlarm) {
  Sentry& sentry = sentry_that_sees(obj_patroller::kind);
  frames_to_alarm();
  run_until([&] { return sentry.state != states::punch; }, 60);
  constexpr int blind = 100;  // frames
  stage.run(blind - 1);
  EXPECT_TRUE(sentry.coneID->collision) << "the player should stand in its light";
  EXPECT_FALSE(sentry.counts_down());
  stage.run(1);
  EXPECT_TRUE(sentry.counts_down());
}

TEST_F(Sentries, RingAtOnceWhenThePlayerTauntsBehindThem) {
  put<obj_camerapatrol>(100);
  stage.run(30).tap(Key::taunt);
  EXPECT_LE(frames_to_alarm(), 3);
}

TEST_F(Sentries, ATrapThrowsThePlayerUpAndRings) {
  put<obj_soundtrap>(100, -14);
  stage.play("right?fireass");
  constexpr double throw_of_trap = 21;  // pixels a frame
  EXPECT_EQ(player.vsp, -throw_of_trap);
  EXPECT_TRUE(gate.active);
}

// Frames from the player's step into a zone until its pineapple is there, and until that screams and leaves its content
constexpr int pineapple_comes_within = 7, pineapple_screams_after = 45, some_more = 5;

TEST_F(Sentries, AZoneReleasesOnePineappleInPizzaTime) {
  auto& zone = put<obj_pineapplemonsterzone>(0);
  stage.run(2);
  EXPECT_FALSE(zone.shot);
  begin_pizza_time();
  zone.monster = false;  // its pineapple does not raise the alert
  stage.run(pineapple_screams_after + some_more);
  EXPECT_EQ(count<obj_pineappleprojectilespawn>(), 1);
  EXPECT_FALSE(gate.active);
  remove(stage.find<obj_pineappleprojectilespawn>());
  stage.run(pineapple_comes_within + some_more);
  EXPECT_FALSE(exists<obj_pineapplemonster>());
}

TEST_F(Sentries, APineappleThatIsShotDoesNotScream) {
  put<obj_pineapplemonsterzone>(0).content = nullptr;
  begin_pizza_time();
  auto& pineapple = stage.run(pineapple_comes_within).find<obj_pineapplemonster>();
  make<obj_shotgunbullet>(pineapple.x - 25, pineapple.y - 20);
  stage.run(60);
  EXPECT_FALSE(gate.active);
  EXPECT_EQ(global.combo, 1);

  scr_monster_deactivate();  // the zone sends another one
  EXPECT_NEAR(frames_to_alarm(), pineapple_screams_after, 2);
  EXPECT_FALSE(exists<obj_pineappleprojectilespawn>());
}

}  // namespace
