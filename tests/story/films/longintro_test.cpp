// The intro film about an alarm clock that orders a pizza

#include "story/films/longintro.h"

#include <stdexcept>

#include "frame/utilities.h"
#include "sprites.h"
#include "tests/menus/sitting.h"

namespace {

struct IntroFilm : Sitting {
  void SetUp() override {
    input::reset();
    start_game();
    wait_until([] { return exists<obj_longintro>(); });
  }
  static obj_longintro& film() { return the<obj_longintro>(); }
  static void wait_for_scene(int scene) {  // one after the other, as the film is longer than one wait
    for (int next = film().scene + 1; next <= scene; ++next)
      wait_until([next] { return film().scene >= next; });
  }
  // The place of the first picture that shows this sprite
  static double x_of(Sprite sprite) {
    for (const auto& picture : all<obj_introprop>())
      if (picture.sprite == sprite) return picture.x;
    throw std::logic_error(std::string("the film does not show ") + sprite->name);
  }
};

TEST_F(IntroFilm, ChangesItsScenesInTime) {
  wait_for_scene(0);
  // Each scene lasts a frame more than its row says. In scene 4, the clock rises for 130 frames.
  constexpr int ten_scenes = 361 + 161 + 186 + 116 + 130 + 131 + 121 + 191 + 101 + 121;
  play(concat("none*", ten_scenes - 1));
  EXPECT_EQ(film().scene, 9);
  play("none");
  EXPECT_EQ(film().scene, 10);
}

TEST_F(IntroFilm, TheSlimesAppearFarAheadOfTheChef) {
  constexpr int scene_with_slimes = 14, distance_at_its_end = 40;  // pixels
  wait_for_scene(scene_with_slimes);
  EXPECT_LT(x_of(spr_player_mach4), x_of(spr_slimeidle) - distance_at_its_end);
}

TEST_F(IntroFilm, IsShownOnlyOnce) {
  wait_until([] { return exists<obj_mainmenu>(); }, "none*4");
  go_to_room(room_named("Realtitlescreen"));  // as after the ending
  play("none*3");
  EXPECT_EQ(current_room().name(), "Mainmenu");
}

TEST_F(IntroFilm, IsSkippedOnlyByASecondPress) {
  press("jump");  // shortens the first logo
  EXPECT_FALSE(film().showtext);
  wait_for_scene(0);
  press("jump");
  EXPECT_TRUE(film().showtext);
  play("none*120");
  EXPECT_FALSE(film().showtext);
  press("jump");
  EXPECT_EQ(current_room().name(), "Longintro") << "the first press should have been forgotten";
  press("jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  play("none*60");
  EXPECT_EQ(title().state, obj_mainmenu::in_the_dark);  // the lights are still off
}

}  // namespace
