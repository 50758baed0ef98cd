#include "menus/options/options.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "input/touch.h"
#include "menus/options/keyconfig.h"
#include "menus/options/mods.h"
#include "menus/question.h"
#include "menus/title.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_option)

// ---- Opening and closing -----------------------------------------------------------------------

void obj_option::create() {
  depth = options_depth;
  global.options_open = true;
  mods_before_ = global;
  screenmode_before_ = global.screenmode;
  // The icons of the top page, in the order of its entries
  for (int frame : {4, 5, 6}) scr_pauseicon_add(spr_pause_icons, frame);
  scr_pauseicon_add(spr_pause_icons, 7, 8, 8);
  scr_pauseicon_add(spr_pause_icons, 9);
  menus = build_options_tree(*this);
}

// Waits two frames, because the touch controls take one to apply a change.
void obj_option::refresh() { alarms[0] = 2; }
void obj_option::alarm(int) {
  const int shown = page(), row = optionselected;
  clean_up();
  global.options_open = true;
  menus = build_options_tree(*this);
  menu_goto(shown);
  optionselected = std::min<int>(row, std::ssize(menus[menu].options) - 1);
}

void obj_option::destroyed() {
  for (auto& player : all<obj_player>()) {
    const bool stands_at_the_door = player.state == states::actor;
    if (!stands_at_the_door) continue;
    player.state = states::normal;
    // The presses in the menu were not meant for him.
    player.input_buffer_jump = player.input_buffer_slap = player.input_buffer_shoot = 0;
  }
  gamesave_async_save_options();
}

void obj_option::clean_up() {
  global.options_open = false;
  for (const menu_record& one : menus)
    for (const menu_option& entry : one.options) destroy_sounds({entry.sound});
}

void obj_option::menu_goto(int id) {
  const auto found = std::ranges::find(menus, id, &menu_record::menu_id);
  menu = found == menus.end() ? 0 : static_cast<int>(found - menus.begin());
  optionselected = 0;
}

void show_tip_over_options(const std::string& text) {
  obj_transfotip* tip = create_transformation_tip(text);
  tip->depth = -700;
  tip->alarms[obj_transfotip::leaves] = 100;
}

// ---- Every frame -------------------------------------------------------------------------------

static bool covered() { return exists<obj_keyconfig>() || exists<obj_question>(); }

// Tells a slide's setting and its sound whether the player holds the slide.
static void run_slide(menu_option& slide, bool held) {
  slide.moving = held;
  if (held) {
    if (slide.on_move) slide.on_move(slide.value);
    if (!sound_event_instance_is_playing(slide.sound)) sound_event_instance_play(slide.sound);
    return;
  }
  const bool comes_to_rest = slide.moved;
  slide.moved = false;
  if (comes_to_rest && slide.on_changed) slide.on_changed(slide.value);
  sound_event_instance_stop(slide.sound);
}

// The credits scroll in by themselves. Up and down move them on between their first and their last place.
static void scroll_credits(obj_option& screen) {
  constexpr double speed = 4, first_place = -200, last_place = -400;  // pixels
  screen.scrolly -= speed * (screen.key_up - screen.key_down);
  if (screen.scrolly > last_place) screen.scrolly -= speed;
  if (screen.scrolly < first_place) screen.scrolly += speed;
}

void obj_option::step() {
  fade_backdrops();
  if (covered()) return;
  scr_menu_getinput(*this);
  if (backbuffer > 0) {
    --backbuffer;
    key_jump = key_back = 0;
  }

  choose_row();
  // An entry may turn the page. The rest of the frame still works on the page with which the frame began.
  menu_record& current = menus[menu];
  menu_option& chosen = current.options[optionselected];
  // A slide moves while a key is held. To the left, the keys are -1.
  const int direction = chosen.type == menu_option::slide ? key_left + key_right : key_left2 + key_right2;
  use(chosen, direction);
  for (menu_option& entry : current.options)
    if (entry.type == menu_option::slide) run_slide(entry, &entry == &chosen && direction);
  scr_pauseicons_update(page() == pages::top ? optionselected : -1);

  if (page() == pages::credits) scroll_credits(*this);
  if (key_back || input::pressed(key::escape)) go_back(current);
  if (current.menu_id != pages::mods && needs_restart()) restart();
}

void obj_option::choose_row() {
  const int last = static_cast<int>(std::ssize(menus[menu].options)) - 1;
  const int row = std::clamp(optionselected + key_down2 - key_up2, 0, last);
  if (row != optionselected) sound_event_one_shot("event:/sfx/ui/step");
  optionselected = row;
}

// The backdrop of a page, as a frame of its sprite. Pages that belong together share one.
static int backdrop_of(int page) {
  switch (page) {
    case pages::audio: return 1;
    case pages::video: case pages::window: return 2;
    case pages::game: return 3;
    case pages::controls: case pages::controller: case pages::keyboard: case pages::deadzones: return 4;
    case pages::extras: case pages::mods: case pages::touch: return 5;
    case pages::credits: return 6;
    default: return 0;
  }
}

void obj_option::fade_backdrops() {
  const int shown = backdrop_of(exists<obj_keyconfig>() ? pages::controls : page());
  for (int i = 0; i < std::ssize(bg_alpha); ++i)
    bg_alpha[i] = i == shown ? Approach(bg_alpha[i], 1, 0.1) : Approach(bg_alpha[i], 0, 0.05);
  --bg_x;
  --bg_y;
}

// Does what the keys ask of the chosen entry. `direction` is -1 to the left, 1 to the right.
void obj_option::use(menu_option& entry, int direction) {
  if (entry.type == menu_option::press && key_jump) {
    sound_event_one_shot("event:/sfx/ui/select");
    entry.func();
  } else if (entry.type == menu_option::toggle && (key_jump || key_left2 || key_right2)) {
    sound_event_one_shot("event:/sfx/ui/select");
    entry.value = !entry.value;
    entry.on_changed(entry.value);
  } else if (entry.type == menu_option::multiple && direction && !entry.values.empty()) {
    sound_event_one_shot("event:/sfx/ui/step");
    entry.value = static_cast<int>(wrap(entry.value + direction, 0, std::ssize(entry.values) - 1));
    entry.on_changed(entry.values[entry.value].value);
  } else if (entry.type == menu_option::slide && direction) {
    entry.value = std::clamp(entry.value + direction, 0, 100);
    entry.moved = true;
  }
}

// The back key does nothing on two pages, which have to be left by their first entry, because that saves them. A hidden
// menu ignores it, too.
void obj_option::go_back(menu_record& from) {
  if (covered() || !visible || from.menu_id == pages::mods || from.menu_id == pages::touch) return;
  sound_event_one_shot("event:/sfx/ui/back");
  if (page() == pages::top) {
    for (auto& title : all<obj_mainmenu>()) title.optionbuffer = 2;
    return destroy(*this);
  }
  for (menu_option& entry : from.options)
    if (entry.type == menu_option::slide) run_slide(entry, false);
  menu_goto(from.backmenu);
}

// True after a change that takes effect only when the game restarts. On the title most modifications need no restart,
// because play has not begun yet.
bool obj_option::needs_restart() const {
  const auto changed = [this](bool Mods::*mod) { return global.*mod != mods_before_.*mod; };
  if (global.screenmode != screenmode_before_ || changed(&Mods::forcehalloween)) return true;
  if (current_room() == "Mainmenu") return false;
  return changed(&Mods::toppingals) || changed(&Mods::cindermoor) || changed(&Mods::kestrune) ||
         changed(&Mods::optimizedbg);
}

// Restarts the game. If the player declines, to keep unsaved work in the level editor, the old settings come back.
void obj_option::restart() {
  const auto take_back = [this] {
    static_cast<Mods&>(global) = mods_before_;
    global.screenmode = screenmode_before_;
    savemods();
    refresh();
  };
  app::leave(restart_game, take_back);
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_option::draw_backdrops() const {
  draw::clear(black);
  const double left = std::fmod(bg_x, spr_option_bg->width), top = std::fmod(bg_y, spr_option_bg->height);
  for (int i = 0; i < std::ssize(bg_alpha); ++i)
    if (bg_alpha[i] > 0)
      draw::sprite_tiled(spr_option_bg, i, left, top, draw::width() - left, draw::height() - top,
                         {.alpha = bg_alpha[i]});
}

void obj_option::draw_screen() {
  draw_backdrops();
  if (covered()) return;
  draw_page();
  if (page() == pages::mods && needs_restart())
    draw::sprite(spr_restart, optionselected == 0, draw::width() / 2.0, draw::height() - 44);
  if (page() == pages::credits) draw_credits();
  if (page() == pages::touch)  // shows the touch controls also without a touch screen
    for (auto& touch : all<obj_touch>())
      if (!touch.visible) touch.draw_screen();
}

static void draw_value(const menu_option& entry, double right, double y, Sprite knob) {
  draw::pen.align_x = draw::Align::right;
  if (entry.type == menu_option::toggle) {
    draw::text(right, y, lang_get_value(entry.value ? "option_on" : "option_off"));
  } else if (entry.type == menu_option::multiple && !entry.values.empty()) {
    const option_choice& choice = entry.values[entry.value];
    draw::text(right, y, choice.localization ? lang_get_value(choice.name) : choice.name);
  } else if (entry.type == menu_option::slide) {
    const double left = right - 200, filled = 2 * entry.value;
    draw::sprite(spr_slider, 0, left, y, {.tint = {64, 64, 64}});
    draw::sprite_part(spr_slider, 0, 0, 0, filled, spr_slider->height, left, y, {.tint = draw::pen.colour});
    draw::sprite(knob, entry.moving, left + filled, y);
  }
}

void obj_option::draw_page() const {
  const menu_record& shown = menus[menu];
  draw::pen.font = lang_get_font("bigfont");
  const double middle = draw::width() / 2.0;
  const double first_y = draw::height() / 2.0 - (draw::text_height("A") + shown.ypad) * std::ssize(shown.options) / 4;
  for (int i = 0; i < std::ssize(shown.options); ++i) {
    const double y = first_y + i * shown.ypad;
    const std::string& label = lang_get_value(shown.options[i].name);
    draw::pen.colour = entry_colour(i == optionselected);
    if (shown.anchor == menu_record::centred) {
      draw::pen.align_x = draw::Align::centre;
      draw::text(middle, y, label);
      if (page() == pages::top) scr_pauseicon_draw(i, middle + draw::text_width(label) / 2 + 50, y);
    } else {
      draw::pen.align_x = draw::Align::left;
      draw::text(shown.xpad, y, label);
      draw_value(shown.options[i], draw::width() - shown.xpad, y,
                 shown.menu_id == pages::audio ? spr_option_knobsound : spr_option_knob);
    }
  }
}

void obj_option::draw_credits() const {
  draw::pen = {.font = lang_get_font("bigfont"), .align_x = draw::Align::right};
  draw::text(draw::width() / 1.3, 300 + scrolly, lang_get_value_newline("option_credits_text"));
  draw::sprite(in_his_looks(spr_credits), 0, draw::width() / 2.0, 750 + scrolly);
}
