// Patrols, cameras, traps and pineapples, which raise the alarm for the monsters

#include "enemies/monsters/sentries.h"

#include "enemies/monsters/alert.h"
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

  Sentry& seen_by(Kind& kind) {
    auto& sentry = static_cast<Sentry&>(make(kind, player.x + 250, player.y));
    sentry.scale_x = -1;
    for (int i = 0; i < 60 && !sentry.patrolfound; ++i) s.run(1);
    return sentry;
  }
  int frames_to_alarm() {
    int frames = 0;
    for (; frames < 600 && !gate.active; ++frames) s.run(1);
    return frames;
  }
};

TEST_F(Sentries, KeepCountingWhileThePlayerIsFarAway) {
  make<obj_cullingsystem>();
  const double here = player.x;
  constexpr int count_of_four = 4 * 60;
  for (const auto& [kind, first_step] : {std::pair{&obj_patroller::kind, 60}, {&obj_camerapatrol::kind, 30}}) {
    SCOPED_TRACE(kind->name);
    player.x = here;
    view.x = here - 480;
    Sentry& sentry = seen_by(*kind);
    const double post = sentry.x;
    player.x = 140;
    view.x = -600;
    EXPECT_EQ(frames_to_alarm(), first_step + count_of_four);
    EXPECT_EQ(sentry.state, states::punch);
    EXPECT_EQ(sentry.x, post);
    remove(sentry);
    scr_monster_deactivate();
  }
}

TEST_F(Sentries, PauseTheirCountWhileStunnedAndAreBlindAfterTheAlarm) {
  Sentry& sentry = seen_by(obj_patroller::kind);
  s.run(130);  // two seconds of five are over, and the third begins anew
  sentry.state = states::stun;
  sentry.stunned = 400;
  for (int i = 0; i < 600 && sentry.state == states::stun; ++i) s.run(1);
  EXPECT_NEAR(frames_to_alarm(), 180, 1);
  for (int i = 0; i < 60 && sentry.state == states::punch; ++i) s.run(1);
  s.run(99);
  EXPECT_TRUE(sentry.coneID->collision) << "the player should stand in its light";
  EXPECT_FALSE(sentry.counts());
  s.run(1);
  EXPECT_TRUE(sentry.counts());
}

TEST_F(Sentries, RingAtOnceWhenThePlayerTauntsBehindThem) {
  make<obj_camerapatrol>(player.x + 100, player.y);
  s.run(30).tap(Key::taunt);
  EXPECT_LE(frames_to_alarm(), 3);
}

TEST_F(Sentries, ATrapThrowsThePlayerUpAndRings) {
  make<obj_soundtrap>(player.x + 100, player.y + 14);
  s.play("right?fireass");
  EXPECT_EQ(player.vsp, -21);
  EXPECT_TRUE(gate.active);
}

constexpr int pineapple_lasts = 45;  // frames until it screams and leaves what it has brought

TEST_F(Sentries, AZoneReleasesOnePineappleInPizzaTime) {
  auto& zone = make<obj_pineapplemonsterzone>(player.x, player.y);
  s.run(2);
  EXPECT_FALSE(zone.shot);
  global.panic = true;
  global.fill = 4000;
  zone.monster = false;
  s.run(pineapple_lasts + 3);
  EXPECT_EQ(count<obj_pineappleprojectilespawn>(), 1);
  EXPECT_FALSE(gate.active);
  remove(s.find<obj_pineappleprojectilespawn>());
  s.run(12);
  EXPECT_FALSE(exists<obj_pineapplemonster>());
}

TEST_F(Sentries, APineappleThatIsShotDoesNotScream) {
  make<obj_pineapplemonsterzone>(player.x, player.y).content = nullptr;
  global.panic = true;
  global.fill = 4000;
  auto& pineapple = s.run(7).find<obj_pineapplemonster>();
  make<obj_shotgunbullet>(pineapple.x - 25, pineapple.y - 20);
  s.run(60);
  EXPECT_FALSE(gate.active);
  EXPECT_EQ(global.combo, 1);

  scr_monster_deactivate();  // the zone sends another one
  EXPECT_NEAR(frames_to_alarm(), pineapple_lasts, 2);
  EXPECT_FALSE(exists<obj_pineappleprojectilespawn>());
}

}  // namespace
