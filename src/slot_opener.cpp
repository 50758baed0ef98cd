#include "slot_opener.h"

#include "frame/loadingscreen.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/outfits.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"

static void show_players_in_doorway() {
  for (auto& player : all<obj_player>()) {
    player.state = states::comingoutdoor;
    player.show(player.spr_walkfront);
  }
}

static void load_hub(bool with_tutorial) {
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.dark = true;
  screen.group_arr = {"hubgroup"};
  if (with_tutorial) screen.group_arr.emplace_back("introgroup");
  if (prankster_is_played()) screen.group_arr.emplace_back("noisegroup");  // his pictures
  screen.offload_arr = {"menugroup"};
}

// Sends the players to the hub, or to the tutorial in a new game.
static void begin_saved_game(const Ini& game) {
  achievement_get_store_achievements();
  const bool tutorial = !game.flag("Tutorial", "finished");
  const Outfit& outfit = outfit_of(game);
  for (auto& player : all<obj_player>()) {
    player.paletteselect = outfit.column;
    // The state lasts one frame. `victory` is also that of a player who goes in by a gate.
    player.state = tutorial ? states::titlescreen : states::victory;
  }
  global.palettetexture = outfit.pattern();
  aim_players(room_named(tutorial ? "Finalintro" : "tower_entrancehall"), "A");
  auto& fade = make<obj_fadeout>();  // a second one: the fade that has led here may still brighten
  fade.gamestart = fade.restarttimer = true;
  savesystem().icon_alpha = 0;  // hides the icon of loading at once
  load_hub(tutorial);
}

struct SlotOpener : Instance {
  KIND(SlotOpener, Instance)
  bool game_has_begun = false;
  void step() override {
    const obj_savesystem& store = savesystem();
    if (store.state == obj_savesystem::loading) return;
    if (!store.slot) return scr_room_goto(room_named("Realtitlescreen"));  // the slot's file could not be read
    show_players_in_doorway();  // in every frame, until the fade has led out of this room
    if (game_has_begun) return;
    game_has_begun = true;
    begin_saved_game(store.ini_str);
  }
};
DEFINE_KIND(SlotOpener)

void start_hub_loadingscreen() { make<SlotOpener>(); }
