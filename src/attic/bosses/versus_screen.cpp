/*
 * Runs a title screen that stops the game, and two short flashes. The screen freezes other things
 * when it is created, slides its cards in a step at a time, and on its alarm thaws them, moves the
 * players back and removes itself. What is drawn depends on how far the player's card has come:
 * shadows and then faces, with a flash in between.
 */
#include "attic/bosses/versus_screen.h"

#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_vsscreen)
DEFINE_KIND(obj_bossdefeatflash)
DEFINE_KIND(obj_finishereffect)

void VersusCards::slide_in(double foe_stops_at) {
  constexpr int flash_lasts = 9;  // frames
  const bool were_in_place = in_place();
  // Counts down before a new flash can be set, so the flash shows for the full nine frames, the
  // one of arrival included.
  if (flash_left > 0) --flash_left;
  flames_y -= 4;
  title_y = Approach(title_y, 0, 5);
  player_x = Approach(player_x, 0, 5);
  foe_x = Approach(foe_x, foe_stops_at, 5);
  // True for one frame only, as `in_place` looks at the player's card alone: from -415 at 5 pixels
  // a frame, that is the 83rd call.
  if (in_place() && !were_in_place) flash_left = flash_lasts;
}

void VersusCards::draw_flames(double width, double height) const {
  const int tile = spr_vs_flames->height;
  // `flames_y` only falls, so the remainder lies between -tile and 0. The extra tile of height
  // covers the gap that this shift would leave at the bottom.
  draw::sprite_tiled(spr_vs_flames, 0, 0, std::fmod(flames_y, tile), width, height + tile);
}

// ---- A screen of its own -----------------------------------------------------------------------

void obj_vsscreen::create() {
  depth = -1000;
  // The screen exempts its own kind, or its steps and alarm would stop too. `stopped_` must be
  // kept until `alarm` thaws it.
  stopped_ = freeze_all_but({&obj_vsscreen::kind});
  cards_.foe_x = room_width();
  alarms[0] = 300;  // then it is over
}

void obj_vsscreen::step() {
  constexpr double foe_stops_at = 545;
  cards_.slide_in(foe_stops_at);
}

// Puts all players to the place where the first one has entered the room.
static void return_to_start() {
  const auto* first_player = first<obj_player1>();
  if (!first_player) return;
  for (auto& player : all<obj_player>()) {
    player.x = first_player->player_x;
    player.y = first_player->player_y;
  }
}

void obj_vsscreen::alarm(int) {
  thaw(stopped_);
  return_to_start();
  remove(*this);
}

void obj_vsscreen::draw() {
  constexpr double height_of_portrait = 357;
  const double tremor = chance_of_looks.whole(-1, 1);
  const double top = room_height() - height_of_portrait;
  cards_.draw_flames(room_width(), room_height());
  const draw::Look look{.effect = cards_.flashes() ? draw::flat(white) : draw::Effect{}};
  const bool shadows = !cards_.in_place();
  draw::sprite(shadows ? spr_vsvavazuzshadow : spr_vsvavazuz, 0, cards_.player_x, top, look);
  draw::sprite(shadows ? spr_vsnoiseshadow : spr_vsnoise, 0, cards_.foe_x, top, look);
  draw::sprite(spr_vstitle, 0, tremor, cards_.title_y + tremor, look);
}

// ---- Flashes -----------------------------------------------------------------------------------

void obj_bossdefeatflash::step() {
  // From 1 down to 0, this takes about 200 frames.
  fade -= 0.005;
  if (fade <= 0) remove(*this);
}
void obj_bossdefeatflash::draw() {
  draw::pen.alpha = fade;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

void obj_finishereffect::create() {
  sprite = spr_super_start_fx;
  frame_speed = 0.35;
  depth = -8;
}
void obj_finishereffect::end_step() {
  if (!playerid) return;
  x = playerid->x;
  y = playerid->y;
}
