/*
 * Runs the title's three televisions, its jump scare and its version text. A television takes its
 * set of pictures by `trigger`, then `step` moves it from `off` through `switching` to `on` and
 * back, following `selected`, which the menu sets. The jump scare grows first, and only then
 * counts its frames of static up to the restart. The version text borrows its opacity from the
 * menu.
 */
#include "menus/title_props.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "menus/options/options.h"
#include "menus/title.h"
#include "sprites.h"

DEFINE_KIND(obj_menutv)
DEFINE_KIND(obj_menutv2)
DEFINE_KIND(obj_menutv3)
DEFINE_KIND(obj_mainmenu_jumpscare)
DEFINE_KIND(obj_version)

// ---- The televisions ---------------------------------------------------------------------------

void obj_menutv::create() {
  // In the order of `trigger`, which must therefore be set before `create` runs; the derived
  // televisions do so in their constructors.
  static const TelevisionPictures pictures[] = {
      {spr_menutv_idle, spr_menutv_transition, spr_menutv_selected, spr_menutv_confirm},
      {spr_menutv2_idle, spr_menutv2_transition, spr_menutv2_selected, spr_menutv2_confirm},
      {spr_menutv3_idle, spr_menutv3_transition, spr_menutv3_selected, spr_menutv3_confirm},
  };
  static_cast<TelevisionPictures&>(*this) = pictures[trigger];
  sprite = idlespr;
  frame_speed = 0.35;
  depth = -1;
}

void obj_menutv::step() {
  constexpr int on_the_way_off = 2;  // switching off skips the transition's first two pictures
  // A change of `selected` during a transition waits for its last frame, where `finish_switching`
  // reads the newest value.
  if (state == off && selected) switch_over(0);
  else if (state == switching && at_last_frame()) finish_switching();
  else if (state == on && !selected) switch_over(on_the_way_off);
  else if (state == on && shows_static() && at_last_frame()) frame = first_static();
  staticsnd.sound_while(shows_static() && !exists<obj_option>());
}

void obj_menutv::switch_over(int first_frame) {
  state = switching;
  sprite = transspr;
  frame = first_frame;
}

void obj_menutv::finish_switching() {
  state = selected ? on : off;
  const bool slot_is_empty = !global.game_started[trigger];
  // For an empty slot `transspr` stays, so `shows_static` remains true and `step` repeats the last
  // three frames: of 10, these are 7 to 9.
  if (!selected) sprite = idlespr;
  else if (slot_is_empty) frame = first_static() + 1;  // the static goes on
  else sprite = selectedspr;
}

// No branch of `step` leaves `confirmed`, so later changes of `selected` no longer switch the
// television.
void obj_menutv::confirm() {
  state = confirmed;
  show(confirmspr);
}

// ---- The jump scare ----------------------------------------------------------------------------

void obj_mainmenu_jumpscare::create() {
  sprite = spr_mainmenu_jumpscare;
  depth = -800;
}

void obj_mainmenu_jumpscare::step() {
  constexpr double full_size = 5;
  constexpr int frames_of_static = 100;
  scale_x += 0.2;
  scale_y = scale_x;
  // Until then `counter` stays 0, which also keeps the static in `draw_screen` invisible.
  if (!reached(scale_x, full_size)) return;
  ++counter;
  if (counter == frames_of_static) restart_game();
  if (!sound_event_instance_is_playing("event:/sfx/ui/tvstatic"))
    sound_event_one_shot_3d("event:/sfx/ui/tvstatic", x, y);
}

void obj_mainmenu_jumpscare::draw_screen() {
  draw::sprite(sprite, 0, x - view.x, y - view.y, {scale_x, scale_y});
  const double alpha = 0.35 * counter;  // the static is opaque after three frames
  draw::sprite_tiled(spr_staticjumpscare, counter, 0, 0, draw::width(), draw::height(), {.alpha = alpha});
}

// ---- The version -------------------------------------------------------------------------------

void obj_version::draw_screen() {
  constexpr int margin = 8, line_height = 24;  // pixels
  // On a screen of 960 by 540, the lines end at x 952, with their bottoms at y 532 and 508.
  const int right = draw::width() - margin, bottom = draw::height() - margin;
  const auto* menu = first<obj_mainmenu>();
  // Without a menu the alpha is 0, and the text is not seen.
  draw::pen = {.alpha = menu ? menu->extrauialpha : 0, .font = lang_get_font("smallfont"),
               .align_x = draw::Align::right, .align_y = draw::Align::bottom};
  draw::text(right, bottom, lang_get_value("game_version"));
  draw::text(right, bottom - line_height, lang_get_value("menu_noupdates"));
}
