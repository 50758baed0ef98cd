#include "menus/character_select.h"

#include "frame/loadingscreen.h"
#include "level/cycle/hub/gates.h"
#include "menus/achievements/outfits.h"
#include "player/core/who_is_played.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/log_book.h"
#include "tests/menus/sitting.h"
#include "tools/rooms/runs.h"

namespace {

struct CharacterSelect : Sitting {
  const int garish = outfit_named("garish").column;  // what the chef has worn in the first slot

  // Takes the first slot, which leads to the two figures.
  void open() const {
    put(1, "[Tutorial]\nfinished=1\n[Game]\npalette=" + std::to_string(garish) + "\n");
    start_program();
    global.characterselect = true;
    switch_on_the_lights();
    play("jump none@characterselect none*30");
  }
  static void choose_the_prankster() {
    press("right jump");
    play("none@tower_entrancehall none?normal");
  }
  static void enter_the_first_level() {
    play("right+attack@tower_johngutterhall none?normal");
    player().x = the<obj_startgate>().x + 50;  // within the gate
    play("none*60 up@entrance_1 none?normal");
  }
  static void expect_the_prankster() { EXPECT_EQ(player().spr_idle, spr_playerN_idle); }

  // Whether the game lets go of the prankster's pictures when a boss who looks like him is done with them.
  static bool flush_releases_his_pictures() {
    const LogBook log;
    flush_textures({"noisegroup"});
    return log.text().find("Flushing") != std::string::npos;
  }
};

TEST_F(CharacterSelect, ThePranksterIsChosenOnceAndWearsTheSlotsOutfit) {
  open();
  savesystem().ini_str.set("Game", "mark", 1);  // which another load of the slot would lose
  press("left start right right");
  EXPECT_FALSE(global.pause) << "the start key should not pause here";
  press("jump left jump");  // the choice is made by the first of these keys
  EXPECT_EQ(the<obj_noiseselect>().sprite, spr_noiseselected);
  EXPECT_EQ(the<obj_vavazuzselect>().sprite, spr_vavazuzselect);

  play("none@tower_entrancehall none?normal");
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "mark")) << "the slot should be loaded only once";
  expect_the_prankster();
  EXPECT_EQ(player().paletteselect, garish);
}

TEST_F(CharacterSelect, ThePranksterStaysUntilTheTitle) {
  open();
  choose_the_prankster();
  enter_the_first_level();
  EXPECT_FALSE(flush_releases_his_pictures());
  expect_the_prankster();

  leave_by_pause();
  play("none@tower_johngutterhall none?normal");
  leave_by_pause();
  wait_for_title();
  EXPECT_EQ(player().spr_idle, spr_player_idle);
  EXPECT_TRUE(flush_releases_his_pictures());
}

TEST_F(CharacterSelect, ThePranksterCanPlayTheFirstLevelToItsRankAndTheTelevisionShowsHim) {
  const PlayedRun fast = run_named("entrance", "fast");
  begin_run(fast);
  cast_chefs(/*chef_leads=*/false);
  for (const RunLine& line : fast.lines) {
    ASSERT_NO_THROW(play(line.keys)) << line.place;
    const std::string_view picture = the<obj_tv>().sprite->name;
    const bool shows_him = picture.ends_with("N");
    const bool shows_nobody = picture == "spr_tv_off" || picture == "spr_tv_open";
    EXPECT_TRUE(shows_him || shows_nobody) << line.place << ": " << picture;
  }
  EXPECT_TRUE(savesystem().ini_str.has("Ranks", "entrance"));
}

}  // namespace
