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
  Visit visit("frights");
  const SoundEvent sound = visit.find<obj_zerodizazshower>().snd;
  visit.play("right?actor");
  const struct {
    const char* what;
    int frames_before;
    int sound;  // "state" of the shower's sound from then on
  } beats[] = {
      {.what = "looks up", .frames_before = 120, .sound = 1},
      {.what = "washes on", .frames_before = 100, .sound = 2},
      {.what = "looks again", .frames_before = 100, .sound = 3},
      {.what = "flees", .frames_before = 70, .sound = 4},
  };
  for (const auto& beat : beats) {
    visit.run(beat.frames_before);
    EXPECT_LE(sound_event_instance_get_parameter(sound, "state"), beat.sound - 1) << beat.what << " too early";
    visit.run(1);
    EXPECT_EQ(sound_event_instance_get_parameter(sound, "state"), beat.sound) << beat.what;
  }
  visit.play("none?normal none*30");
  EXPECT_TRUE(exists<obj_zerodizaz_showerprop>());
  EXPECT_FALSE(exists<obj_zerodizazshower>());
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "shower"));
  visit.come_again();
  EXPECT_FALSE(exists<obj_zerodizazshower>());
}

struct Halloween : testing::Test {
  Visit visit{"frights"};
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
  visit.come_again();
  const auto& prop = visit.find<obj_halloweenjumpscare>();
  const double below_floor = prop.start_y + prop.sprite->height;
  visit.run(60);
  EXPECT_EQ(prop.y, below_floor) << "the player is still far away";
  visit.player().x = prop.x - 100;
  visit.run(20);
  EXPECT_NEAR(prop.y, prop.start_y, 0.5);
}

TEST_F(Halloween, ThePigIsNotHiddenByTheSky) {
  visit.come_again();
  const auto& pig = visit.find<obj_pigdark>();
  EXPECT_TRUE(std::ranges::any_of(all_layers(), [&](const Layer& layer) { return layer.depth > pig.depth; }));
}

TEST_F(Halloween, APigGrowsBehindThePlayerUntilItGoes) {
  visit.come_again();
  const auto& pig = visit.find<obj_pigdark>();
  constexpr int frames_to_grow = 5000, frames_to_stay = 120;
  visit.run(frames_to_grow - 10);
  EXPECT_EQ(pig.sprite, bg_pigdark);
  visit.run(20);
  EXPECT_EQ(pig.sprite, bg_pigdarkthumb);
  EXPECT_GT(pig.alpha, 0);
  visit.run(frames_to_stay);
  EXPECT_EQ(pig.alpha, 0);
}

}  // namespace
