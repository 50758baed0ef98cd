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

// The player comes back from each level twice. Only the first time a scene is played.
TEST(FirstHub, EachLevelIsToldOnceAndThenOnlySaved) {
  struct { const char *room, *flag, *only_after = ""; } returns[] = {
      {"hub_entrancelobby", "entrance"},      {"hub_medievallobby", "medieval"},
      {"hub_medievallobby", "chateau", "CHATEAU"},
      {"hub_dungeonlobby", "dungeon"},        {"hub_island", "beach"},
      {"hub_island", "forest", "FOREST"},     {"hub_ruinlobby", "ruin"},
      {"hub_wasteland", "desert"},            {"hub_farmland", "farm"},
      {"hub_farmland", "space", "SPACE"},     {"hub_industrialhall", "factory"},
      {"hub_sewer", "sewer"},                 {"hub_pizzaboypizzpizza", "kidsparty"},
      {"hub_hole", "graveyard"},              {"hub_plains", "mansion"},
      {"hub_radovevahall", "street"},         {"hub_pub", "pinball"},
      {"hub_golf", "golf"},                   {"hub_freezerlobby", "freezer"},
      {"hub_warpath", "war"}};
  for (const auto& [room, flag, only_after] : returns) {
    SCOPED_TRACE(flag);
    Stage s(room_named(room));
    s.run(60);
    const double x = s.player().x, y = s.player().y;
    for (int time : {1, 2}) {
      SCOPED_TRACE(time);
      global.levelcomplete = true;
      global.levelcompletename = only_after;
      s.player().backtohubstartx = x;
      s.player().backtohubstarty = y;
      s.player().targetDoor = "A";
      restart_room();
      s.run(2);
      int frames = 2;
      while (exists<obj_cutscene_handler>() && frames < 4000) {
        s.run(1);
        ++frames;
      }
      s.run(30);
      EXPECT_LT(frames, time == 1 ? 4000 : 30);
      EXPECT_TRUE(was_told(flag));
      EXPECT_EQ(current_room(), room);
      EXPECT_FALSE(global.levelcomplete);
      expect_free(s.player());
    }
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

static void hear_out(Stage& s) {
  for (int quiet = 0, frames = 0; quiet < 60 && frames < 3000; ++frames) {
    const auto* scene = first<obj_cutscene_handler>();
    quiet = exists<obj_dialogcontroller>() || (scene && !scene->loop) ? 0 : quiet + 1;
    frames % 10 ? s.run(1) : s.tap(Key::jump).run(1);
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

TEST(FirstHub, TheFeeIsRefusedUntilThereIsBeer) {
  Stage s(room_named("hub_pizzalandexit"));
  s.hold(Key::right).run(100);
  s.release();
  hear_out(s);
  EXPECT_LT(s.player().x, 300);
  for (bool has_beer : {false, true}) {
    global.beercutscene = has_beer;
    talk_to(s, s.find<obj_dialognpc>());
    EXPECT_EQ(story_knows(global.exitfeecutscene, "exitfee"), has_beer);
  }
  s.run(20).hold(Key::right).run(200);
  EXPECT_GT(s.player().x, 800);
}

TEST(FirstHub, ATalkWithEachPersonIsRemembered) {
  Stage s(room_named("hub_medievallobby"));
  struct { const char *room, *needs, *tells; } people[] = {
      {"hub_medievallobby", "ruin", "ruin2"},       {"hub_superpinball", "farm", "superpinball"},
      {"hub_vantrellcomplex", "mrstick1", "mrstick2"}, {"hub_pizzaland", "burger", "anarchist1"},
      {"hub_industrialcomplex", "anarchist1", "anarchist2"}, {"hub_grandpizzardtowerinterior", nullptr, "chateauswap"}};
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
