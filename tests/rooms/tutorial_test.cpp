// Checks of the tutorial that its played runs (rooms/tutorial/) do not make

#include <cstring>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/blocks/targets.h"
#include "level/objects/passages/doors.h"
#include "sprites.h"
#include "startup.h"
#include "story/tutorialbook.h"
#include "tests/rooms/run_stage.h"

namespace {

constexpr int last_room = 10;

struct Tutorial : testing::Test {
  Stage stage{room_named("Mainmenu")};

  // Runs past the granny with a lesson, and expects to get to read it.
  void run_past(int room, const std::string& lesson) {
    start_game_in(room_named(concat("tower_tutorial", room)), "A");
    stage.play("none?normal");
    const obj_tutorialbook* granny = nullptr;
    for (const auto& one : all<obj_tutorialbook>())
      if (one.text == lesson) granny = &one;
    ASSERT_TRUE(granny) << lesson;
    const bool leads_back = room == last_room;
    constexpr int run_up = 90;  // pixels
    stage.player().x = leads_back ? granny->x + run_up : granny->x - run_up;
    stage.player().y = granny->y - 2 * cell;  // above any slope, onto which the player falls
    stage.play("none*20").play(leads_back ? "left+attack*90" : "right+attack*90");
    EXPECT_EQ(granny->bubble.text_state, Bubble::shown) << lesson;
  }
};

// Expects tiles exactly where the room has solid ground: not where its planks were.
void expect_tiles_only_on_ground() {
  const TerrainText terrain = terrain_text(load_room(current_room())->terrain);
  for (int row = 0; row < std::ssize(terrain); ++row)
    for (int column = 0; column < std::ssize(terrain[row]); ++column) {
      const char letter = terrain[row][column];
      const bool is_ground = letter != '.' && letter != '=';
      const bool has_tile = layer("Tiles_1").tile(column, row) != 0;
      ASSERT_EQ(has_tile, is_ground) << column << ", " << row;
    }
}

TEST_F(Tutorial, ANewSaveLeadsFromTheOpeningFilmToTheTutorialsGate) {
  global.currentsavefile = 1;
  gamesave_async_load();
  for (int frame = 0; frame < 3; ++frame) {  // until the save is loaded
    files::finish();
    stage.run(1);
  }
  go_to_room(room_named("hub_loadingscreen"));
  stage.play("none@Finalintro none@tower_entrancehall none?normal right>760 none*10 up@tower_tutorial1 none?normal");
}

TEST_F(Tutorial, InAFirstRunOnlyTheChuteLeadsBack) {
  constexpr int visit = 2;  // the run comes to the last room twice, the second time on its way back
  play_up_to(run_named("tutorial", "first"), "tower_tutorial10", visit);
  EXPECT_FALSE(exists<obj_door>());
  EXPECT_EQ(global.fill, 4000) << "the clock should stand far from where the music hurries";
  stage.play("left+attack@tower_tutorial1 left+attack*120");
  EXPECT_TRUE(stage.player().touching<obj_exitgate>()) << "holding the keys should lead into the exit gate";
  stage.play("none?normal right>1060 right+jump*24 right*90");
  constexpr int wall = 1440;
  EXPECT_EQ(stage.player().box().right, wall - 1) << "there should be no way on behind the gate";
  EXPECT_FALSE(exists<obj_lapportal>());
}

TEST_F(Tutorial, EachRoomTeachesItsOwnLessons) {
  // The numbers of each room's lessons, in the order in which its map lists them
  const char* const lessons[] = {"1", "2 4 3", "5 6 7", "8 10 9", "11 12 13", "14 15", "16 17 18", "20", "21 22",
                                 "23 24 25"};
  for (int room = 0; room < last_room; ++room) {
    start_game_in(room_named(concat("tower_tutorial", room + 1)), "A");
    std::string heard;
    for (const auto& granny : all<obj_tutorialbook>())  // the granny reads the lesson out
      heard += (heard.empty() ? "" : " ") + granny.text.substr(strlen("tutorial"));
    EXPECT_EQ(heard, lessons[room]) << current_room().name();
  }
}

TEST_F(Tutorial, ARunnerGetsToReadTheLessonsThatHePasses) {
  const struct {
    int room;
    std::vector<int> lessons;
  } passed[] = {{1, {1}},          {4, {8, 10}}, {5, {11}},     {6, {14, 15}},
                {7, {16, 17, 18}}, {8, {20}},    {9, {21, 22}}, {10, {23, 24, 25}}};
  for (const auto& [room, lessons] : passed)
    for (const int lesson : lessons) run_past(room, concat("tutorial", lesson));
}

TEST_F(Tutorial, InPizzaTimePlanksAndTargetsAreGone) {
  global.panic = true;
  go_to_room(room_named("tower_tutorial8"));
  change_room_now();
  EXPECT_FALSE(exists<obj_platform>());
  expect_tiles_only_on_ground();

  go_to_room(room_named("tower_tutorial9"));
  change_room_now();
  EXPECT_FALSE(exists<obj_tutorialtarget>());
  EXPECT_FALSE(exists<obj_tutorialtargetblock>());
}

TEST_F(Tutorial, UnderTheExtendedRulesEveryRunIsLikeAFirstOne) {
  savesystem().ini_str.set("Tutorial", "finished", true);
  global.quorvex = 1;  // the extended rules
  global.panic = true;
  for (const char* room : {"tower_tutorial1", "tower_tutorial10"}) {
    go_to_room(room_named(room));
    change_room_now();
    EXPECT_FALSE(exists<obj_lapportal>()) << room;
    EXPECT_FALSE(exists<obj_door>()) << room;
  }
  EXPECT_EQ(stage.find<obj_doorblocked>().sprite, spr_doorblockedtutorial);
}

}  // namespace
