#include "menus/character_select.h"

#include "frame/loadingscreen.h"
#include "level/cycle/hub/gates.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/menus/sitting.h"
#include "tools/rooms/runs.h"

namespace {

struct CharacterSelect : Sitting {};

TEST_F(CharacterSelect, ThePranksterWearsTheSlotsOutfitUntilTheTitle) {
  put(1, "[Tutorial]\nfinished=1\n[Game]\npalette=11\n");
  start_program();
  global.characterselect = true;
  switch_on_the_lights();
  play("jump none@characterselect none*30");
  savesystem().ini_str.set("Game", "mark", 1);
  press("left start right right");
  EXPECT_FALSE(global.pause);
  press("jump left jump");
  EXPECT_EQ(the<obj_noiseselect>().sprite, spr_noiseselected);
  EXPECT_EQ(the<obj_vavazuzselect>().sprite, spr_vavazuzselect);

  play("none@tower_entrancehall none?normal");
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "mark")) << "the slot should be loaded only once";
  EXPECT_EQ(player().spr_idle, spr_playerN_idle);
  EXPECT_EQ(player().paletteselect, 11);

  const auto pictures_outlast_a_boss = [] {
    static bool flushed;
    flushed = false;
    set_log_listener([](std::string_view line) { flushed |= line.starts_with("Flushing"); });
    flush_textures({"noisegroup"});
    set_log_listener(nullptr);
    return !flushed;
  };
  play("right+attack@tower_johngutterhall none?normal");
  player().x = the<obj_startgate>().x + 50;
  play("none*60 up@entrance_1 none?normal");
  EXPECT_TRUE(pictures_outlast_a_boss());
  EXPECT_EQ(player().spr_idle, spr_playerN_idle);

  press("start up jump");
  play("none@tower_johngutterhall none?normal");
  press("start up jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  EXPECT_EQ(player().spr_idle, spr_player_idle);
  EXPECT_FALSE(pictures_outlast_a_boss());
}

TEST_F(CharacterSelect, ThePranksterCanPlayTheFirstLevelToItsRank) {
  const std::vector<PlayedRun> runs = runs_of("entrance");
  const PlayedRun& fast = *std::ranges::find(runs, "fast", &PlayedRun::name);
  begin_run(fast);
  cast_chefs(false);
  for (const RunLine& line : fast.lines) {
    ASSERT_NO_THROW(play(line.keys)) << line.place;
    const std::string_view face = the<obj_tv>().sprite->name;
    EXPECT_TRUE(face.ends_with("N") || face == "spr_tv_off" || face == "spr_tv_open") << line.place << ": " << face;
  }
  EXPECT_TRUE(savesystem().ini_str.has("Ranks", "entrance"));
}

}  // namespace
