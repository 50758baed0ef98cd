#include "level/objects/passages/titlecard.h"

#include "frame/freeze.h"
#include "frame/loadingscreen.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_titlecard)

void obj_titlecard::create() { depth = -600; }

static std::string group_of_cards() { return in_his_looks(spr_titlecard)->group; }

static bool cards_are_loaded() {
  return std::ranges::all_of(draw::pages_of(group_of_cards()), draw::page_loaded);
}

// Loads the pictures of the cards behind a dark screen.
static void load_cards() {
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = {group_of_cards()};
  screen.dark = true;
}

// Frames for which the card shows: as long as its tune plays
static int length_of(const std::string& tune) { return tune == "event:/music/secretworldtitle" ? 240 : 180; }

void obj_titlecard::step() {
  if (phase == darkens) darken();
  else if (phase == clears) clear();
}

void obj_titlecard::darken() {
  fadealpha = Approach(fadealpha, 1, 0.1);
  if (!reached(fadealpha, 1)) return;
  if (!cards_are_loaded()) return load_cards();
  phase = clears;
  alarms[goes_on] = length_of(title_music);
}

// Brightens the card, and then plays its tune.
void obj_titlecard::clear() {
  fadealpha = Approach(fadealpha, 0, 0.1);
  if (!sunk_to(fadealpha, 0)) return;
  phase = plays;
  if (!title_music.empty()) sound_event_one_shot(title_music);
}

void obj_titlecard::end_step() {
  if (phase != darkens) draw::hide_world();
}

// Goes on to the level.
void obj_titlecard::alarm(int) {
  begin_fade({x, y}, {.restarttimer = true, .finalhallway = finalhallway});
  if (group_arr.empty()) return;
  still = scr_create_pause_image();
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = group_arr;
  screen.offload_arr = groups_of_other_levels(group_arr);
}

// Draws the picture of the card, in front of black, and the trembling name on it.
void obj_titlecard::draw_card() const {
  draw::cover_screen(black);
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  fit.draw_sprite_fit(in_his_looks(titlecard_sprite), titlecard_index, 0, 0);
  constexpr int name_begins = 32;  // pixels from the card's left edge
  const int lower = chance_of_looks.whole(-1, 1), further = chance_of_looks.whole(-1, 1);
  fit.draw_sprite_fit(title_sprite, title_index, name_begins + further, lower);
}

void obj_titlecard::draw_screen() {
  if (still.world) scr_draw_pause_image(still);
  else if (phase != darkens) draw_card();
  const auto* fade = first<obj_fadeout>();
  draw::cover_screen(black, fade ? fade->fadealpha : fadealpha);
}
