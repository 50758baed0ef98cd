// The ending: the tower, which sinks, and the last picture. What lies between them, the credits, is in ending_cards.cpp
// and ending_walkers.cpp.

#include "story/films/ending.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "input/read.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "story/films/film.h"
#include "story/films/judgement.h"

DEFINE_KIND(obj_ending)

void start_Endingroom() {
  // The listener must hear this before the loading screen freezes it.
  if (savesystem().ini_str.text("Game", "finalrank", "none") == "none")
    notification_push(Notice::first_ending);
  obj_loadingscreen& screen = make<obj_loadingscreen>();  // it loads while the picture is white
  screen.group_arr = {"endinggroup", "baddiegroup", "bossgroup"};
  screen.offload_arr = {"hubgroup"};
  app::set_caption(lang_get_value("caption_ending"));
}
void start_Creditsroom() { app::set_caption(lang_get_value("caption_credits")); }

// The value at which a fade ends. From 1 on the picture is covered, so that it stays covered for a while.
static constexpr double covered_for_a_while = 2;

// ---- The tower sinks ---------------------------------------------------------------------------

void obj_ending::create() {
  park_players();
  draw::pen.font = lang_get_font("creditsfont");
  skiptext = scr_compile_icon_text(lang_get_value("menu_skip"));
  if (current_room() == "Creditsroom") state = shows_cards;
  else build_view();
}

void obj_ending::build_view() {
  make_introprop(spr_towerending_bg, {}, -3);
  towerID = make_introprop(spr_towerending_tower, {468, 188}, -5);
  make_introprop(spr_towerending, {}, -7);
  make_introprop(spr_towerending_bosses, {}, -8).spr_palette = spr_player_palette;
  make_introprop(spr_towerending_mrstick, {145, 345}, -8);
  make_introprop(spr_towerending_vavevar, {369, 409}, -8).spr_palette = spr_vavevar_palette;
  make_introprop(spr_towerending_vedir, {484, 386}, -8);
  make_introprop(in_his_looks(spr_towerending_vavazuz), {288, 408}, -9).spr_palette = chefs_palette();
}

void obj_ending::step() {
  scr_menu_getinput(*this);
  fade_sky();
  switch (state) {
    case sinks: return sink();
    case whitens: return whiten();
    case shows_cards: return show_cards();
    case waits: return wait_for_the_end();
    case darkens: return darken();
    case shows_end: return show_end();
    case darkens_again: return darken_again();
    case judges: return;  // obj_endingrank plays on
  }
}

void obj_ending::fade_sky() {
  if (auto* sky = layer_named("Backgrounds_sky2")) sky->alpha = std::min(bgalpha, 1.0);
  bgalpha = Approach(bgalpha, 0, 0.0003);
}

void obj_ending::sink() {
  if (!sound_event_instance_is_playing(snd.event)) sound_event_instance_play(snd.event);
  const double deepest = room_height() + 200;
  hitY = Approach(hitY, deepest, 1);
  const int up_and_down = chance_of_looks.whole(-1, 1), to_and_fro = chance_of_looks.whole(-1, 1);  // it trembles
  towerID->x = towerID->start_x + to_and_fro;
  towerID->y = std::max(hitY, towerID->start_y) + up_and_down;
  raise_dust();
  const bool has_arrived = hitY == deepest && up_and_down == 0;  // in the first frame in which it stands at that height
  if (has_arrived) state = whitens;
}

// A puff of the tower's dust
struct obj_endingeffect : Instance {
  KIND(obj_endingeffect, Instance)
  void animation_end() override { remove(*this); }
};
DEFINE_KIND(obj_endingeffect)

void obj_ending::raise_dust() {
  if (still_waits(puffbuffer) || hitY > room_height()) return;
  puffbuffer = 10 + chance_of_looks.whole(0, 15);
  auto& puff = make<obj_endingeffect>(towerID->x + chance_of_looks.whole(-48, 48), 259);
  puff.y += chance_of_looks.whole(-16, 16);
  puff.sprite = spr_towerending_puff;
  puff.frame_speed = 0.35;
  puff.depth = chance_of_looks.one_of({-4, -6});  // behind the tower, or in front of it
}

void obj_ending::whiten() {
  whitefade = Approach(whitefade, covered_for_a_while, 0.05);
  if (reached(whitefade, covered_for_a_while)) scr_room_goto(room_named("Johnresurrectionroom"));
}

// ---- The last picture --------------------------------------------------------------------------

void obj_ending::darken() {
  fade = Approach(fade, covered_for_a_while, 0.05);
  if (!reached(fade, covered_for_a_while)) return;
  state = shows_end;
  last_picture_stays = 100;
  make_introprop(in_his_looks(spr_theendshot), {}, -9);
  make_introprop(spr_theendshot_granny, {540, 340}, -9.5).frame_speed = 0.15;
}

void obj_ending::show_end() {
  fade = Approach(fade, 0, 0.05);
  if (last_picture_stays > 0) --last_picture_stays;
  const bool pressed = input::any_pressed() || scr_checkanygamepad(player_device()) != no_button;
  if (pressed && last_picture_stays == 0 && sunk_to(fade, 0)) state = darkens_again;
}

void obj_ending::darken_again() {
  fade = Approach(fade, covered_for_a_while, 0.05);
  if (!reached(fade, covered_for_a_while)) return;
  state = judges;
  make<obj_endingrank>(0, 0);
  for (auto& walker : all<obj_endingprop>()) remove(walker);
  for (auto& prop : all<obj_introprop>()) remove(prop);
}

// ---- Fades and the hint ------------------------------------------------------------------------

void obj_ending::draw() {
  draw::cover_view(white, whitefade);
  draw::cover_view(black, fade);
}

void obj_ending::draw_screen() {
  if (state != waits) return;
  draw::pen.font = lang_get_font("creditsfont");
  scr_draw_text_arr(16, draw::height() - 48, skiptext);
}
