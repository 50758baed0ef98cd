/*
 * A page that edits copies of three volumes as whole percentages and writes them to the global
 * options only on a confirming press. Each step reads the input, moves the selection, handles the
 * confirmation and then turns the selected volume. Confirming on the back row also puts all three
 * in force before the page closes.
 */
#include "attic/menus/audioconfig.h"

#include <cmath>

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "menus/options/options.h"
#include "sound/volumes.h"

DEFINE_KIND(obj_audioconfig)

static constexpr struct {
  const char* label;
  double Options::*volume;
} volume_rows[] = {{"volume_master", &Options::option_master_volume},
                   {"option_music", &Options::option_music_volume},
                   {"volume_sfx", &Options::option_sfx_volume}};

void obj_audioconfig::create() {
  static_assert(std::size(volume_rows) == volumes);
  depth = options_depth - 1;
  for (auto& options : all<obj_option>()) options.visible = false;
  // Rounding matters: 0.29 * 100 is slightly below 29 in floating point, and a plain cast would
  // make it 28.
  for (int row = 0; row < volumes; ++row)
    audiosaved[row] = static_cast<int>(std::lround(global.*volume_rows[row].volume * 100));
}

void obj_audioconfig::step() {
  scr_getinput(*this);
  select_row();
  const bool confirms = key_jump || input::pressed(key::enter);
  if (confirms) put_in_force();
  // Runs after select_row(), so a confirmation applies to the row selected in this same step.
  if (confirms && audio_select == back) return go_back();
  turn_volume();
}

void obj_audioconfig::put_in_force() {
  // Dividing by 100.0 keeps the fraction; with whole numbers, 50 / 100 would give 0.
  for (int row = 0; row < volumes; ++row) global.*volume_rows[row].volume = audiosaved[row] / 100.0;
  set_audio_config();
}

// Of two presses in consecutive frames, only the first one counts.
void obj_audioconfig::select_row() {
  const int way = (key_down2 || input::pressed(key::down)) - (key_up2 || input::pressed(key::up));
  if (updown_buffer > 0) --updown_buffer;
  // A frame without a press, or with both directions at once, ends the wait early.
  if (way == 0) updown_buffer = 0;
  const int row = std::clamp(audio_select + way, back, volumes - 1);
  // At either end the clamped row equals the old one, so neither the sound nor the wait starts.
  if (row == audio_select || updown_buffer > 0) return;
  audio_select = row;
  updown_buffer = 10;
  sound_event_one_shot("event:/sfx/pep/step");
}

// Closes the page, and shows the options that it has covered.
void obj_audioconfig::go_back() {
  for (auto& options : all<obj_option>()) {
    options.visible = true;
    options.key_jump = 0;  // the press is used up
  }
  destroy(*this);
}

// A held direction changes the volume by 1 every 6 frames.
void obj_audioconfig::turn_volume() {
  if (key_buffer > 0) {
    --key_buffer;
    return;
  }
  const int turn = (key_right || input::down(key::right)) - (key_left || input::down(key::left));
  if (turn == 0 || audio_select == back) return;
  audiosaved[audio_select] = std::clamp(audiosaved[audio_select] + turn, 0, 100);
  // After a change the next five steps only count down, and the sixth may change again. Letting go
  // does not shorten this wait.
  key_buffer = 5;
}

void obj_audioconfig::draw_screen() {
  draw::clear(black);
  draw::pen.font = lang_get_font("bigfont");
  const double middle = draw::width() / 2.0, names = middle - 150, values = middle + 100;
  constexpr double first_volume = 175, row_height = 75;
  // The back row is -1, so it stands at 175 - 75 = 100, above the volumes at 175, 250 and 325.
  for (int row = back; row < volumes; ++row) {
    const double y = first_volume + row_height * row;
    draw::pen.alpha = row == audio_select ? 1 : 0.5;
    draw::text(names, y, lang_get_value(row == back ? "option_back" : volume_rows[row].label));
    if (row != back) draw::text(values, y, concat(audiosaved[row]));
  }
}
