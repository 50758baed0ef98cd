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
  int frame = 0, beat = 0;
  for (const int due : {121, 222, 323, 394}) {
    s.run(due - 1 - std::exchange(frame, due));
    EXPECT_LE(sound_event_instance_get_parameter(sound, "state"), beat);
    s.run(1);
    EXPECT_EQ(sound_event_instance_get_parameter(sound, "state"), ++beat);
  }
  s.play("none?normal none*30");
  EXPECT_TRUE(exists<obj_zerodizaz_showerprop>() && !exists<obj_zerodizazshower>());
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
  EXPECT_TRUE(prop.y == prop.start_y + 128 && pig.sprite == bg_pigdark);
  s.player().x = prop.x - 100;
  s.run(20);
  EXPECT_NEAR(prop.y, prop.start_y, 0.5);
  EXPECT_TRUE(pig.sprite == bg_pigdarkthumb && pig.alpha > 0);
  s.run(120);
  EXPECT_EQ(pig.alpha, 0);
  global.forcehalloween = global.holiday = 0;
}

}  // namespace
