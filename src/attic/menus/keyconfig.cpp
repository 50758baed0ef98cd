#include "attic/menus/keyconfig.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/icons.h"
#include "input/older_keys.h"
#include "input/read.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_keyconfigOLD)

constexpr int older_rows = 10;  // that the menu shows

void obj_keyconfigOLD::step() {
  const auto key_of = [this]() -> int& {
    const OlderKey& row = older_keys[key_select];
    return global.*(player == 0 ? row.first : row.second);
  };
  if (selecting) {
    if (!input::any_pressed()) return;
    key_of() = input::last_key();
    selecting = false;
    return;
  }
  scr_getinput(*this);
  const int move = (key_down2 || input::pressed(key::down)) - (key_up2 || input::pressed(key::up));
  if (move != 0) sound_event_one_shot("event:/sfx/ui/step");
  key_select = std::clamp(key_select + move, -1, older_rows - 1);
  if (key_right2 || input::pressed(key::right)) player = 1;
  if (key_left2 || input::pressed(key::left)) player = 0;
  if (!key_jump && !input::pressed(key::enter)) return;
  selecting = key_select >= 0;
  if (selecting) return;

  sound_event_one_shot("event:/sfx/ui/select");
  Ini& options = savesystem().ini_str_options;
  for (int row = 0; row < older_rows; ++row) {
    options.set("ControlsKeys", older_keys[row].name, global.*older_keys[row].first);
    options.set("ControlsKeys2", older_keys[row].name, global.*older_keys[row].second);
  }
  gamesave_async_save_options();
  destroy(*this);
}

void obj_keyconfigOLD::draw_screen() {
  const double middle = draw::width() / 2.0;
  draw::pen.colour = black;
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::pen.colour = white;
  draw::pen.font = lang_get_font("bigfont");
  if (player == 1) draw::text(middle - 200, 25, lang_get_value("keys_player2"));
  draw::pen.alpha = key_select == -1 ? 1 : 0.5;
  draw::text(middle - 200, 50, lang_get_value("option_back"));
  for (int row = 0; row < older_rows; ++row) {
    const double y = 50 + 50 * row;
    draw::pen.alpha = key_select == row ? 1 : 0.5;
    if (row == 0 && player == 0)
      draw::sprite(spr_controlicons, 0, middle - 60, y, {.alpha = draw::pen.alpha});
    else
      draw::text(middle - 60, y, lang_get_value(older_keys[row].label));
    const int code = global.*(player == 0 ? older_keys[row].first : older_keys[row].second);
    draw::text(middle + 100, y, scr_keyname(selecting && row == key_select ? -1 : code));
  }
}
