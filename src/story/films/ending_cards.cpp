// The credits of the ending: texts, and photographs of what became of everybody. Beside the photographs, the names of
// credits.txt run through the screen (obj_credits). A press of jump ends both, and the next text comes.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/films/credits.h"
#include "story/films/ending.h"

DEFINE_KIND(obj_endingcard)

// ---- The cards, in their order -----------------------------------------------------------------

struct Card {
  const char* text = nullptr;    // its key in the language file
  int picture = -1;              // frame of spr_endingcard
  int if_not_revived = picture;  // its frame if the pillar was not revived
};
static constexpr Card cards[] = {
    {.text = "credits_game"},
    {.text = "credits_music"},
    {.text = "credits_sfx"},
    {.text = "credits_duva"},
    {.text = "credits_playtester1"},
    {.text = "credits_playtester2"},
    {.text = "credits_playtester3"},
    {.text = "credits_playtester4"},
    {.picture = 0},
    {.picture = 1},
    {.picture = 2},
    {.picture = 3},
    {.picture = 4},
    {.picture = 5},
    {.picture = 6},
    {.picture = 7, .if_not_revived = 8},
    {.picture = 9},
    {.picture = 10},
    {.picture = 11},
    {.picture = 12},
    {.text = "credits_sound"},
};

// ---- The credits -------------------------------------------------------------------------------

void obj_ending::show_cards() {
  if (key_jump && !exists<obj_credits>()) skip_pictures();  // while the names run, the press is theirs
  if (!exists<obj_endingcard>()) begin_next_card();
  send_walkers();
}

static void show_text(const Card& next) {
  auto& card = make<obj_endingcard>(0, 0);
  card.text = lang_get_value_newline(next.text);
  std::ranges::replace(card.text, '%', '"');  // which would end the text in the language file
}

// Shows a photograph, and the names beside it.
static void show_picture(const Card& next) {
  auto& card = make<obj_endingcard>(0, 0);
  card.picture_frame = global.johnresurrection ? next.picture : next.if_not_revived;
  card.alarms[obj_endingcard::fades_out] = 1200;
  if (exists<obj_credits>()) return;
  auto& names = make<obj_credits>(0, 0);
  names.skipped = [] {
    for (auto& ending : all<obj_ending>()) ending.skip_pictures();
  };
}

void obj_ending::begin_next_card() {
  if (credits_pos == std::size(cards)) {
    state = waits;
    return;
  }
  const Card& next = cards[credits_pos];
  if (next.text && exists<obj_credits>()) return;  // one text at a time
  ++credits_pos;
  if (next.text) show_text(next);
  else show_picture(next);
}

void obj_ending::skip_pictures() {
  const bool shows_picture = credits_pos > 0 && !cards[credits_pos - 1].text;
  if (!shows_picture) return;
  while (credits_pos < std::size(cards) && !cards[credits_pos].text) ++credits_pos;
  for (auto& card : all<obj_endingcard>()) {
    card.fadeout = true;
    card.alarms[obj_endingcard::fades_out].stop();
  }
}

// Shows that the film can be left, until it is, or until the music ends.
void obj_ending::wait_for_the_end() {
  send_walkers();
  const auto* music = first<obj_music>();
  const bool over = music && music->music && !sound_event_instance_is_playing(music->music->event);
  if (key_jump || over) state = darkens;
}

// ---- A card ------------------------------------------------------------------------------------

void obj_endingcard::create() {
  alpha = 0;
  depth = -50;
}

void obj_endingcard::step() {
  if (fadeout) fade_out();
  else fade_in();
}

static constexpr double fading = 0.03;  // a frame

// Fades in the picture, then the text. A text stays from then on for 150 frames. A photograph has its time already.
void obj_endingcard::fade_in() {
  if (shows_text()) alpha = 1;
  if (!reached(alpha, 1)) alpha = Approach(alpha, 1, fading);
  else if (!reached(text_alpha, 1)) text_alpha = Approach(text_alpha, 1, fading);
  else if (!alarms[fades_out].running()) alarms[fades_out] = 150;
}

void obj_endingcard::fade_out() {
  alpha = Approach(alpha, 0, fading);
  text_alpha = Approach(text_alpha, 0, fading);
  if (sunk_to(text_alpha, 0)) remove(*this);
}

void obj_endingcard::draw_screen() {
  if (!shows_text()) {
    draw::sprite(spr_endingcard, picture_frame, (draw::width() - screen_width) / 2,
                 (draw::height() - screen_height) / 2, {.alpha = alpha});
    return;
  }
  const double middle = draw::width() / 2.0, height = draw::height() / 2.0;
  const draw::Font* font = lang_get_font("creditsfont");
  draw::pen.font = font;
  const Point size{draw::text_width(text), draw::text_height(text)};
  shade_caption(middle, height - size.y / 2, size.x, size.y, text_alpha);  // walkers and the sun pass behind it
  draw::pen = {.alpha = text_alpha, .font = font, .align_x = draw::Align::centre, .align_y = draw::Align::centre};
  draw::text(std::floor(middle), std::floor(height), text);
  draw::pen = {};
}
