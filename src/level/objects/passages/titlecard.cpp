#include "level/objects/passages/titlecard.h"

#include "frame/freeze.h"
#include "frame/loadingscreen.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_titlecard)

void obj_titlecard::create() { depth = -600; }

// Loads the pictures of the cards behind a dark screen. True once they are there.
static bool load_cards() {
  const std::string& group = in_his_looks(spr_titlecard)->group;
  if (std::ranges::all_of(draw::pages_of(group), draw::page_loaded)) return true;
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = {group};
  screen.dark = true;
  return false;
}

// Darkens the screen, shows the card, and plays its tune once the card is bright.
void obj_titlecard::step() {
  fadealpha = Approach(fadealpha, fadein ? 0 : 1, 0.1);
  if (!fadein && reached(fadealpha, 1)) {
    if (!load_cards()) return;
    fadein = start = true;
    const bool long_tune = title_music == "event:/music/secretworldtitle";
    alarms[0] = long_tune ? 240 : 180;
  } else if (fadein && !music && sunk_to(fadealpha, 0)) {
    if (!title_music.empty()) sound_event_one_shot(title_music);
    music = true;
  }
}

void obj_titlecard::end_step() {
  if (start) draw::hide_world();
}

// Goes on to the level.
void obj_titlecard::alarm(int) {
  auto& fade = make<obj_fadeout>(x, y);
  fade.restarttimer = true;
  fade.finalhallway = current_room() == "tower_finalhallwaytitlecard";
  if (group_arr.empty()) return;
  still = scr_create_pause_image();
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = group_arr;
  screen.offload_arr = groups_of_other_levels(group_arr);
}

void obj_titlecard::draw_screen() {
  draw::pen.colour = black;
  if (still.world) {
    scr_draw_pause_image(still);
  } else if (start) {
    draw::rectangle(0, 0, draw::width(), draw::height());
    ScreenFit fit = calc_fit();
    fit.fit_integer();
    fit.draw_sprite_fit(in_his_looks(titlecard_sprite), titlecard_index, 0, 0);
    fit.draw_sprite_fit(title_sprite, title_index, 32 + chance_of_looks.whole(-1, 1), chance_of_looks.whole(-1, 1));
  }
  const auto* fade = first<obj_fadeout>();
  draw::pen.alpha = fade ? fade->fadealpha : fadealpha;
  draw::rectangle(0, 0, draw::width(), draw::height());
}
