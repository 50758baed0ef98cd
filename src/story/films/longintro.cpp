/*
 * Plays a film from a table of numbered scenes. create begins the first; a step then moves the
 * current scene, counts its time down and goes on to the next when it may, until the last one
 * leads to the menu behind a white light. From scene 0 on, a first press shows how to skip, and a
 * second one while that text stands goes straight to the menu.
 */
#include "story/films/longintro.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/read.h"
#include "input/touch.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "story/films/film.h"

DEFINE_KIND(obj_longintro)

// The start script of the film's room
void start_Longintro() { app::set_caption(lang_get_value("caption_longintro")); }

// The white light at the end of the film, which lasts into the title. It covers the whole screen.
struct LastLight : obj_genericfade {
  KIND(LastLight, obj_genericfade)
  LastLight() { depth = -10000; }
  // Keeps the inherited drawing out; the light is drawn over the whole screen instead.
  void draw() override {}
  void draw_screen() override { draw::cover_screen(color, fade); }
};
DEFINE_KIND(LastLight)

// Goes to the title in a white light.
static void end_film() {
  auto& light = make<LastLight>(0, 0);
  light.fade = light.maxfade = 2;
  light.color = white;
  // The light has to outlast the room that is left in the next line.
  light.persistent = true;
  go_to_room(room_named("Mainmenu"));
}

void obj_longintro::create() {
  for (auto& money : all<obj_pigtotal>()) remove(money);
  draw::pen.font = lang_get_font("creditsfont");
  text = scr_compile_icon_text(lang_get_value("menu_skip"));
  begin_scene(first_scene);
  park_players();
}

void obj_longintro::begin_scene(int number) {
  scene = number;
  scenebuffer = current_scene().lasts;
  current_scene().shows(*this);
}

void obj_longintro::step() {
  park_players();
  if (scene >= 0) {  // each logo before that is skipped by itself
    scr_menu_getinput(*this);
    const bool pressed = key_jump || key_start;
    // Tested before the offer, or a single press would both show the text and skip.
    if (pressed && showtext) return go_to_room(room_named("Mainmenu"));
    if (pressed) offer_to_skip();
  }
  play_scene();
}

void obj_longintro::play_scene() {
  // Taken before the countdown, so a scene that lasts 3 frames ends in its fourth step at the
  // earliest.
  const bool time_is_up = scenebuffer == 0;
  current_scene().moves(*this);
  if (!time_is_up) --scenebuffer;
  // Asked after moves, so it sees the pictures as they are now.
  const bool is_over = time_is_up && current_scene().may_end(*this);
  if (!is_over) return;
  if (scene == last_scene) end_film();
  else begin_scene(scene + 1);
}

void obj_longintro::offer_to_skip() {
  showtext = true;
  alarms[hides_text] = 120;
}

static void draw_tapping_finger() {
  constexpr double size = 1.2, height = 69;
  draw::sprite(spr_tap, frame_clock.ms() / 250, 0, draw::height() - height, {.scale_x = size, .scale_y = size});
}

void obj_longintro::draw_screen() {
  if (!showtext) return;
  draw::pen.font = lang_get_font("creditsfont");
  scr_draw_text_arr(16, draw::height() - 48, text);
  const auto* touch = first<obj_touch>();
  const bool uses_touch = touch && touch->visible && !touch->isoncontroller;
  if (uses_touch) draw_tapping_finger();
}
