// The dresser in the tower, with which the player changes clothes.
#include "enemies/framework/remains.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/doors.h"
#include "menus/achievements/captioned.h"
#include "menus/achievements/outfits.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"

// room_start runs before the first step, so the caption already names the worn outfit when the
// player first reaches the dresser.
DEFINE_KIND(obj_palettedresser)

obj_palettedresser::obj_palettedresser() { sprite = spr_palettedresser; }

void obj_palettedresser::create() { scr_create_uparrowhitbox(*this); }

// While global.panic is set the dresser removes itself and sets no caption.
void obj_palettedresser::room_start() {
  if (global.panic) return destroy(*this);
  if (const auto* player = first<obj_player1>()) describe(outfit_of(player->paletteselect, global.palettetexture));
}

void obj_palettedresser::describe(const Outfit& outfit) {
  texttitle = lang_get_value(concat("dresser_", outfit.name, "title"));
  textdesc = lang_get_value_newline(concat("dresser_", outfit.name));
}

void obj_palettedresser::step() {
  auto* player = touching<obj_player>();
  // The caption gives way to an obj_transfotip, but up still changes the clothes while one exists.
  fade_caption(player && !exists<obj_transfotip>());
  if (player && player->key_up2) change_clothes(*player);
}

// The coat flies out of the view as a dead enemy does.
static void throw_off_coat(const obj_player& player) {
  auto& coat = make<obj_sausageman_dead>(player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/misc/clotheswitch", coat.x, coat.y);
  coat.hsp = chance_of_looks.whole(-5, 5);
  // Up is negative: the coat starts upwards at 6 to 11, and sideways at up to 5 either way.
  coat.vsp = -chance_of_looks.whole(6, 11);
  coat.sprite = in_his_looks(spr_palettedresserdebris);
  coat.spr_palette = chefs_palette();
  coat.paletteselect = player.paletteselect;
  coat.oldpalettetexture = global.palettetexture;
}

void obj_palettedresser::change_clothes(obj_player& player) {
  // The coat copies the column and pattern that are still worn, so it must be thrown before the
  // assignments below, or it would fly off in the new outfit's looks.
  throw_off_coat(player);
  // If nothing but "classic" is owned, this is "classic" again, and the press still throws a coat
  // and saves.
  const Outfit& next = next_owned(outfit_of(player.paletteselect, global.palettetexture));
  player.paletteselect = next.column;
  global.palettetexture = next.pattern();
  // Column and name are saved together, because the patterned outfits share one column and only
  // the name tells them apart.
  savesystem().ini_str.set("Game", "palette", next.column);
  savesystem().ini_str.set("Game", "palettetexture", next.name);
  gamesave_async_save();
  describe(next);
}

void obj_palettedresser::draw_screen() {
  if (global.option_hud) Captioned::draw_screen();
}
