// The stories of the first hub.

#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "story/cutscene.h"
#include "story/dialog.h"
#include "tests/stage.h"

static void expect_free(const obj_player1& player) {
  EXPECT_EQ(player.state, states::normal);
  EXPECT_TRUE(player.visible);
  EXPECT_FALSE(exists<obj_cutscene_handler>());
}

constexpr int longest_scene = 4000, longest_without_scene = 30;  // frames

// Comes back from a level, and returns how many frames the scene of it takes.
static int frames_of_return(Stage& s, const char* left_level, Point start) {
  global.levelcomplete = true;
  global.levelcompletename = left_level;
  s.player().backtohubstartx = start.x;
  s.player().backtohubstarty = start.y;
  s.player().targetDoor = "A";
  restart_room();
  s.run(2);
  int frames = 2;  // those that have run
  for (; exists<obj_cutscene_handler>() && frames < longest_scene; ++frames) s.run(1);
  constexpr int until_he_stands = 30;
  s.run(until_he_stands);
  return frames;
}

static void expect_back(Stage& s, const char* room, const char* flag) {
  EXPECT_TRUE(was_told(flag));
  EXPECT_EQ(current_room(), room);
  EXPECT_FALSE(global.levelcomplete);
  expect_free(s.player());
}

TEST(FirstHub, EachLevelIsToldOnceAndThenOnlySaved) {
  const struct {
    const char *room, *flag;
    const char* left_level = "";  // only where a room has the scenes of several levels
  } returns[] = {{.room = "hub_entrancelobby", .flag = "entrance"},
                 {.room = "hub_medievallobby", .flag = "medieval"},
                 {.room = "hub_medievallobby", .flag = "chateau", .left_level = "CHATEAU"},
                 {.room = "hub_dungeonlobby", .flag = "dungeon"},
                 {.room = "hub_island", .flag = "beach"},
                 {.room = "hub_island", .flag = "forest", .left_level = "FOREST"},
                 {.room = "hub_ruinlobby", .flag = "ruin"},
                 {.room = "hub_wasteland", .flag = "desert"},
                 {.room = "hub_farmland", .flag = "farm"},
                 {.room = "hub_farmland", .flag = "space", .left_level = "SPACE"},
                 {.room = "hub_industrialhall", .flag = "factory"},
                 {.room = "hub_sewer", .flag = "sewer"},
                 {.room = "hub_pizzaboypizzpizza", .flag = "kidsparty"},
                 {.room = "hub_hole", .flag = "graveyard"},
                 {.room = "hub_plains", .flag = "mansion"},
                 {.room = "hub_radovevahall", .flag = "street"},
                 {.room = "hub_pub", .flag = "pinball"},
                 {.room = "hub_golf", .flag = "golf"},
                 {.room = "hub_freezerlobby", .flag = "freezer"},
                 {.room = "hub_warpath", .flag = "war"}};
  for (const auto& [room, flag, left_level] : returns) {
    SCOPED_TRACE(flag);
    Stage s(room_named(room));
    s.run(60);
    const Point start{s.player().x, s.player().y};
    EXPECT_LT(frames_of_return(s, left_level, start), longest_scene);
    expect_back(s, room, flag);
    EXPECT_LT(frames_of_return(s, left_level, start), longest_without_scene) << "the second time";
    expect_back(s, room, flag);
  }
}

TEST(FirstHub, ThePinballMachineEndsInThePub) {
  Stage s(room_named("hub_superpinball2"));
  for (int frames = 0; frames < 3000 && exists<obj_cutscene_handler>(); ++frames) s.run(1);
  s.run(60);
  EXPECT_EQ(current_room(), "hub_pub");
  EXPECT_TRUE(story_knows(global.pubcutscene, "pub"));
  expect_free(s.player());
}

static bool somebody_talks() {
  const auto* scene = first<obj_cutscene_handler>();
  return exists<obj_dialogcontroller>() || (scene && !scene->loop);
}

// Presses jump at each line, until nobody has talked for a second.
static void hear_out(Stage& s) {
  int quiet = 0;  // frames
  for (int frames = 0; frames < 3000 && quiet < 60; ++frames) {
    quiet = somebody_talks() ? 0 : quiet + 1;
    if (frames % 10 == 0) s.tap(Key::jump);
    s.run(1);
  }
  s.run(60);
}

// Talks to a person by pressing up, and hears everything he says.
static void talk_to(Stage& s, obj_dialognpc& person) {
  s.player().x = person.x;
  s.player().y = person.y;
  s.run(5).tap(Key::up).run(5);
  hear_out(s);
}

// A slug at the exit asks for a fee that nobody has. It takes beer, too, and lets the player through.
TEST(FirstHub, TheFeeIsRefusedUntilThereIsBeer) {
  Stage s(room_named("hub_pizzalandexit"));
  s.hold(Key::right).run(100);
  s.release();
  hear_out(s);
  constexpr double before_gate = 300, behind_gate = 800;
  EXPECT_LT(s.player().x, before_gate);
  for (bool has_beer : {false, true}) {
    global.beercutscene = has_beer;
    talk_to(s, s.find<obj_dialognpc>());
    EXPECT_EQ(story_knows(global.exitfeecutscene, "exitfee"), has_beer);
  }
  s.run(20).hold(Key::right).run(200);
  EXPECT_GT(s.player().x, behind_gate);
}

TEST(FirstHub, ATalkWithEachPersonIsRemembered) {
  Stage s(room_named("hub_medievallobby"));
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
    s.player().targetDoor = "A";
    go_to_room(room_named(room));
    s.run(60);
    talk_to(s, s.find<obj_dialognpc>());
    EXPECT_TRUE(was_told(tells));
    expect_free(s.player());
  }
}
