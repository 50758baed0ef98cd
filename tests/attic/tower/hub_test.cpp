// The stories of the first hub.

#include "attic/story/dialog.h"
#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "global.h"
#include "story/cutscene.h"
#include "tests/stage.h"

namespace {

constexpr int a_second = 60;                                     // frames
constexpr int longest_scene = 4000, longest_without_scene = 30;  // frames

struct Hub : Stage {
  explicit Hub(const char* room) : Stage(room_named(room)) {}

  void expect_free() {
    EXPECT_EQ(player().state, states::normal);
    EXPECT_TRUE(player().visible);
    EXPECT_FALSE(exists<obj_cutscene_handler>());
  }

  // Waits for the end of the scene, and returns how many frames that took.
  int watch_scene() {
    return run_until(*this, [] { return !exists<obj_cutscene_handler>(); }, longest_scene);
  }

  // Comes back to this room from a level, and returns how many frames the scene of it takes.
  int come_back(const char* left_level, Point start) {
    global.levelcomplete = true;
    global.levelcompletename = left_level;
    player().backtohubstartx = start.x;
    player().backtohubstarty = start.y;
    player().targetDoor = "A";
    restart_room();
    constexpr int arrives = 2;  // frames
    run(arrives);
    const int frames = arrives + watch_scene();
    run(a_second / 2);  // until he stands
    return frames;
  }

  static bool somebody_talks() {
    const auto* scene = first<obj_cutscene_handler>();
    return exists<obj_dialogcontroller>() || (scene && !scene->loop);
  }

  // Presses jump at each line, until nobody has talked for a second.
  void hear_out() {
    int quiet = 0;  // frames
    for (int frames = 0; frames < longest_scene && quiet < a_second; ++frames) {
      quiet = somebody_talks() ? 0 : quiet + 1;
      if (frames % 10 == 0) tap(Key::jump);
      run(1);
    }
    run(a_second);
  }

  // Talks to the person of this room by pressing up, and hears everything he says.
  void talk() {
    const auto& person = find<obj_dialognpc>();
    player().x = person.x;
    player().y = person.y;
    run(5).tap(Key::up).run(5);
    hear_out();
  }
};

TEST(FirstHub, EachLevelIsToldOnceAndThenOnlySaved) {
  const struct {
    const char *room, *story;
    const char* left_level = "";  // only where a room has the scenes of several levels
  } returns[] = {{.room = "hub_entrancelobby", .story = "entrance"},
                 {.room = "hub_medievallobby", .story = "medieval"},
                 {.room = "hub_medievallobby", .story = "chateau", .left_level = "CHATEAU"},
                 {.room = "hub_dungeonlobby", .story = "dungeon"},
                 {.room = "hub_island", .story = "beach"},
                 {.room = "hub_island", .story = "forest", .left_level = "FOREST"},
                 {.room = "hub_ruinlobby", .story = "ruin"},
                 {.room = "hub_wasteland", .story = "desert"},
                 {.room = "hub_farmland", .story = "farm"},
                 {.room = "hub_farmland", .story = "space", .left_level = "SPACE"},
                 {.room = "hub_industrialhall", .story = "factory"},
                 {.room = "hub_sewer", .story = "sewer"},
                 {.room = "hub_pizzaboypizzpizza", .story = "kidsparty"},
                 {.room = "hub_hole", .story = "graveyard"},
                 {.room = "hub_plains", .story = "mansion"},
                 {.room = "hub_radovevahall", .story = "street"},
                 {.room = "hub_pub", .story = "pinball"},
                 {.room = "hub_golf", .story = "golf"},
                 {.room = "hub_freezerlobby", .story = "freezer"},
                 {.room = "hub_warpath", .story = "war"}};
  for (const auto& [room, story, left_level] : returns) {
    Hub hub(room);
    hub.run(a_second);
    const Point start{hub.player().x, hub.player().y};
    for (const bool is_first_time : {true, false}) {
      SCOPED_TRACE(std::string(story) + (is_first_time ? "" : ", the second time"));
      EXPECT_LT(hub.come_back(left_level, start), is_first_time ? longest_scene : longest_without_scene);
      EXPECT_TRUE(was_told(story));
      EXPECT_EQ(current_room(), room);
      EXPECT_FALSE(global.levelcomplete);
      hub.expect_free();
    }
  }
}

TEST(FirstHub, ThePinballMachineEndsInThePub) {
  Hub hub("hub_superpinball2");
  hub.watch_scene();
  hub.run(a_second);
  EXPECT_EQ(current_room(), "hub_pub");
  EXPECT_TRUE(was_told("pub"));
  hub.expect_free();
}

// A slug at the exit asks for a fee that nobody has. It takes beer, too, and lets the player through.
TEST(FirstHub, TheFeeIsRefusedUntilThereIsBeer) {
  constexpr double before_gate = 300, behind_gate = 800;
  Hub hub("hub_pizzalandexit");
  hub.hold(Key::right).run(100);
  hub.release();
  hub.hear_out();
  EXPECT_LT(hub.player().x, before_gate);
  for (const bool has_beer : {false, true}) {
    global.beercutscene = has_beer;
    hub.talk();
    EXPECT_EQ(was_told("exitfee"), has_beer);
  }
  hub.run(20).hold(Key::right).run(200);
  EXPECT_GT(hub.player().x, behind_gate);
}

TEST(FirstHub, ATalkWithEachPersonIsRemembered) {
  Hub hub("hub_medievallobby");
  const struct {
    const char *room, *needs, *tells;  // `needs` is the story before the talk, and `tells` the one that it notes
  } people[] = {{.room = "hub_medievallobby", .needs = "ruin", .tells = "ruin2"},
                {.room = "hub_superpinball", .needs = "farm", .tells = "superpinball"},
                {.room = "hub_vantrellcomplex", .needs = "mrstick1", .tells = "mrstick2"},
                {.room = "hub_pizzaland", .needs = "burger", .tells = "anarchist1"},
                {.room = "hub_industrialcomplex", .needs = "anarchist1", .tells = "anarchist2"},
                {.room = "hub_grandpizzardtowerinterior", .needs = nullptr, .tells = "chateauswap"}};
  for (const auto& [room, needs, tells] : people) {
    SCOPED_TRACE(room);
    if (needs) *story_flag(needs) = true;
    hub.player().targetDoor = "A";
    go_to_room(room_named(room));
    hub.run(a_second);
    hub.talk();
    EXPECT_TRUE(was_told(tells));
    hub.expect_free();
  }
}

}  // namespace
