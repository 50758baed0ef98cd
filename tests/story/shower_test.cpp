/*
 * Walks the player up to the shower, follows the scene by a parameter of its sound, and enters the
 * room again to see that the shower stays away once the flag is in the save.
 */
#include "story/shower.h"

#include "frame/savesystem.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(Shower, TheClockNoticesThePlayerAndFleesOncePerSave) {
  Visit visit("frights");
  const SoundEvent sound = visit.find<obj_zerodizazshower>().snd.event;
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
    // Each beat is due in the frame after its wait, and that frame counts too: the first comes in
    // frame 121, the second in 222, the third in 323.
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

}  // namespace
