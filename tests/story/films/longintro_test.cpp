// The intro film about an alarm clock that orders a pizza

#include "story/films/longintro.h"

#include "frame/utilities.h"
#include "tests/menus/sitting.h"

namespace {

struct OpeningFilm : Sitting {
  void SetUp() override {
    input::reset();
    start_game();
    wait_until([] { return exists<obj_longintro>(); });
  }
  static obj_longintro& film() { return the<obj_longintro>(); }
  static void wait_for_scene(int scene) {
    wait_until([scene] { return film().scene >= scene; });
  }
};

TEST_F(OpeningFilm, ChangesItsScenesInTime) {
  wait_for_scene(0);
  constexpr int ten_scenes = 1619;  // frames
  play(concat("none*", ten_scenes - 1));
  EXPECT_EQ(film().scene, 9);
  play("none");
  EXPECT_EQ(film().scene, 10);
  wait_for_scene(14);
  EXPECT_LT(film().vavazuz->x, film().slime1->x - 40) << "the slimes should appear far ahead of the chef";
}

TEST_F(OpeningFilm, IsShownOnlyOnce) {
  wait_until([] { return exists<obj_mainmenu>(); }, "none*4");
  go_to_room(room_named("Realtitlescreen"));  // as after the ending
  play("none*3");
  EXPECT_EQ(current_room().name(), "Mainmenu");
}

TEST_F(OpeningFilm, IsSkippedOnlyByASecondPress) {
  press("jump");  // shortens the first logo
  EXPECT_FALSE(film().showtext);
  wait_for_scene(0);
  press("jump");
  EXPECT_TRUE(film().showtext);
  play("none*120");
  EXPECT_FALSE(film().showtext);
  press("jump");
  EXPECT_EQ(current_room().name(), "Longintro");
  press("jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  play("none*60");
  EXPECT_EQ(title().state, obj_mainmenu::in_the_dark);  // the lights are still off
}

}  // namespace
