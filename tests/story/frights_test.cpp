// Frights in the practice room "frights"

#include "frame/savesystem.h"
#include "sprites.h"
#include "story/frights.h"
#include "story/shower.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(Frights, TheShowerSceneIsPlayedOncePerSave) {
  Visit s("frights");
  const SoundEvent sound = s.find<obj_zerodizazshower>().snd;
  s.play("right?actor");
  int beat = 0;
  for (const int frames : {121, 101, 101, 71}) {  // until the clock looks up, washes on, looks again, and flees
    s.run(frames - 1);
    EXPECT_LE(sound_event_instance_get_parameter(sound, "state"), beat);
    s.run(1);
    EXPECT_EQ(sound_event_instance_get_parameter(sound, "state"), ++beat);
  }
  s.play("none?normal none*30");
  EXPECT_TRUE(exists<obj_zerodizaz_showerprop>());
  EXPECT_FALSE(exists<obj_zerodizazshower>());
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "shower"));
  s.come_again();
  EXPECT_FALSE(exists<obj_zerodizazshower>());
}

TEST(Frights, TheHolidayPropAppearsOnlyInItsSeasonAndThePigGrowsUntilItGoes) {
  Visit s("frights");
  EXPECT_FALSE(exists<obj_halloweenjumpscare>());
  global.forcehalloween = global.holiday = 1;
  s.come_again();
  auto& prop = s.find<obj_halloweenjumpscare>();
  auto& pig = s.find<obj_pigdark>();
  EXPECT_TRUE(std::ranges::any_of(all_layers(), [&](const Layer& layer) { return layer.depth > pig.depth; }))
      << "the pig should not be hidden by the sky";
  s.run(4990);
  EXPECT_EQ(prop.y, prop.start_y + 128);
  EXPECT_EQ(pig.sprite, bg_pigdark);
  s.player().x = prop.x - 100;
  s.run(20);
  EXPECT_NEAR(prop.y, prop.start_y, 0.5);
  EXPECT_EQ(pig.sprite, bg_pigdarkthumb);
  EXPECT_GT(pig.alpha, 0);
  s.run(120);
  EXPECT_EQ(pig.alpha, 0);
  global.forcehalloween = global.holiday = 0;
}

}  // namespace
