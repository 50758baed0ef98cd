// The credits of the ending: texts, and photographs of what became of everybody. Beside the photographs, the names of
// credits.txt run through the screen (obj_credits). A press of jump ends both, and the next text comes.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/captions.h"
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
    {.text = "credits_game"}, {.text = "credits_music"}, {.text = "credits_sfx"}, {.text = "credits_duva"},
    {.text = "credits_playtester1"}, {.text = "credits_playtester2"},
    {.text = "credits_playtester3"}, {.text = "credits_playtester4"},
    {.picture = 0}, {.picture = 1}, {.picture = 2}, {.picture = 3}, {.picture = 4}, {.picture = 5}, {.picture = 6},
    {.picture = 7, .if_not_revived = 8}, {.picture = 9}, {.picture = 10}, {.picture = 11}, {.picture = 12},
    {.text = "credits_sound"},
};

// ---- The credits -------------------------------------------------------------------------------

void obj_ending::show_cards() {
  if (key_jump && !exists<obj_credits>()) skip_photographs();  // while the names run, the press is theirs
  if (!exists<obj_endingcard>()) begin_next_card();
  send_walkers();
}

void obj_ending::begin_next_card() {
  if (credits_pos == std::size(cards)) {
    state = waits;
    return;
  }
  const Card& next = cards[credits_pos];
  if (next.text && exists<obj_credits>()) return;  // no text beside the names
  ++credits_pos;
  auto& card = make<obj_endingcard>(0, 0);
  if (next.text) return card.show_text(lang_get_value_newline(next.text));
  card.show_photograph(global.johnresurrection ? next.picture : next.if_not_revived);
  // Names that have run out begin anew with the next photograph.
  if (auto* names = instance_create_unique<obj_credits>(0, 0))
    names->skipped = [film = Ref<obj_ending>(this)] { if (film) film->skip_photographs(); };
}

// Goes on to the text that follows the photographs.
void obj_ending::skip_photographs() {
  const bool shows_photograph = credits_pos > 0 && !cards[credits_pos - 1].text;
  if (!shows_photograph) return;
  while (credits_pos < std::size(cards) && !cards[credits_pos].text) ++credits_pos;
  for (auto& card : all<obj_endingcard>()) card.leave();
}

// Shows that the film can be left, until it is, or until the music ends.
void obj_ending::wait_for_the_end() {
  send_walkers();
  const SoundEvent music = music_of_room();
  const bool over = music && !sound_event_instance_is_playing(music);
  if (key_jump || over) state = darkens;
}

// ---- A card ------------------------------------------------------------------------------------

static constexpr double fading = 0.03;                           // a frame
static constexpr int text_stays = 150, photograph_stays = 1200;  // frames

void obj_endingcard::show_text(std::string words) {
  text = std::move(words);
  std::ranges::replace(text, '%', '"');  // in the language file, a quotation mark would end the text
  alpha = 1;                             // there is no picture to fade in first
}

void obj_endingcard::show_photograph(int number) {
  picture_frame = number;
  alarms[leaves] = photograph_stays;
}

void obj_endingcard::leave() {
  fadeout = true;
  alarms[leaves].stop();
}

void obj_endingcard::step() {
  if (!fadeout) return fade_in();
  alpha = Approach(alpha, 0, fading);
  text_alpha = Approach(text_alpha, 0, fading);
  if (sunk_to(text_alpha, 0)) remove(*this);
}

// Fades in the picture, then the text. A text's time begins only then; a photograph's is already running.
void obj_endingcard::fade_in() {
  if (!reached(alpha, 1)) alpha = Approach(alpha, 1, fading);
  else if (!reached(text_alpha, 1)) text_alpha = Approach(text_alpha, 1, fading);
  else if (!alarms[leaves].running()) alarms[leaves] = text_stays;
}

void obj_endingcard::draw_screen() {
  if (picture_frame < 0) return draw_text();
  const int left = (draw::width() - screen_width) / 2, top = (draw::height() - screen_height) / 2;
  draw::sprite(spr_endingcard, picture_frame, left, top, {.alpha = alpha});
}

void obj_endingcard::draw_text() const {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0;  // the middle of the screen
  draw::pen = {.alpha = text_alpha, .font = lang_get_font("creditsfont"), .align_x = draw::Align::centre,
               .align_y = draw::Align::centre};
  const double width = draw::text_width(text), height = draw::text_height(text);
  shade_caption(x, y - height / 2, width, height, text_alpha);  // walkers and the sun pass behind it
  draw::text(std::floor(x), std::floor(y), text);
}
