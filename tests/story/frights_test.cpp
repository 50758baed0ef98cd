// Frights in the practice room "frights"

#include "frame/holidays.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "story/frights.h"
#include "story/shower.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(Frights, TheShowerSceneIsPlayedOncePerSave) {
  Visit s("frights");
  const SoundEvent sound = s.find<obj_zerodizazshower>().snd;
  s.play("right?actor");
  const struct {
    int pause;  // frames before it
    const char* what;
  } beats[] = {{120, "looks up"}, {100, "washes on"}, {100, "looks again"}, {70, "flees"}};
  int heard = 0;  // the sound has a state for each
  for (const auto& beat : beats) {
    s.run(beat.pause);
    EXPECT_LE(sound_event_instance_get_parameter(sound, "state"), heard) << beat.what << " too early";
    s.run(1);
    ++heard;
    EXPECT_EQ(sound_event_instance_get_parameter(sound, "state"), heard) << beat.what;
  }
  s.play("none?normal none*30");
  EXPECT_TRUE(exists<obj_zerodizaz_showerprop>());
  EXPECT_FALSE(exists<obj_zerodizazshower>());
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "shower"));
  s.come_again();
  EXPECT_FALSE(exists<obj_zerodizazshower>());
}

struct Halloween : testing::Test {
  Visit s{"frights"};
  Halloween() {
    global.forcehalloween = true;
    global.holiday = holidays::halloween;
  }
  ~Halloween() override {
    global.forcehalloween = false;
    global.holiday = holidays::none;
  }
};

TEST_F(Halloween, APropShootsOutOfTheFloorBeforeThePlayer) {
  EXPECT_FALSE(exists<obj_halloweenjumpscare>()) << "the room was entered before the holiday";
  s.come_again();
  const auto& prop = s.find<obj_halloweenjumpscare>();
  s.run(60);
  EXPECT_EQ(prop.y, prop.start_y + prop.sprite->height);
  s.player().x = prop.x - 100;
  s.run(20);
  EXPECT_NEAR(prop.y, prop.start_y, 0.5);
}

TEST_F(Halloween, ThePigIsNotHiddenByTheSky) {
  s.come_again();
  const auto& pig = s.find<obj_pigdark>();
  EXPECT_TRUE(std::ranges::any_of(all_layers(), [&](const Layer& layer) { return layer.depth > pig.depth; }));
}

TEST_F(Halloween, APigGrowsBehindThePlayerUntilItGoes) {
  s.come_again();
  const auto& pig = s.find<obj_pigdark>();
  constexpr int grown = 5000;  // frames
  s.run(grown - 10);
  EXPECT_EQ(pig.sprite, bg_pigdark);
  s.run(20);
  EXPECT_EQ(pig.sprite, bg_pigdarkthumb);
  EXPECT_GT(pig.alpha, 0);
  s.run(120);
  EXPECT_EQ(pig.alpha, 0);
}

}  // namespace
