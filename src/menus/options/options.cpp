#include "menus/options/options.h"

#include "engine/app.h"
#include "engine/input.h"
#include "frame/savesystem.h"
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

DEFINE_KIND(obj_option)

// ---- Opening and closing -----------------------------------------------------------------------

void obj_option::create() {
  depth = options_depth;
  global.options_open = true;
  mods_before = global;
  screenmode_before = global.screenmode;
  menus = build_options_tree(*this);
}

// Waits two frames, because the touch controls take one to apply a change.
void obj_option::refresh() { alarms[remakes_entries] = 2; }
void obj_option::alarm(int) {
  const int shown = page(), row = optionselected;
  end_sounds();
  menus = build_options_tree(*this);
  menu_goto(shown);
  optionselected = std::min<int>(row, std::ssize(menus[menu].options) - 1);
}

void obj_option::destroyed() {
  for (auto& player : all<obj_player>()) {
    if (player.state != states::actor) continue;  // did not open the options at their door
    player.state = states::normal;
    // The presses in the menu were not meant for him.
    player.input_buffer_jump = player.input_buffer_slap = player.input_buffer_shoot = 0;
  }
  gamesave_async_save_options();
}

void obj_option::clean_up() {
  global.options_open = false;
  end_sounds();
}

void obj_option::end_sounds() {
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
  tip->depth = -700;  // also over the key screen
  tip->alarms[obj_transfotip::leaves] = 100;  // frames
}

// ---- Every frame -------------------------------------------------------------------------------

bool obj_option::covered() { return exists<obj_keyconfig>() || exists<obj_question>(); }

static void move_slide(menu_option& slide, int direction) {
  slide.value = std::clamp(slide.value + direction, 0, 100);
  slide.moving = slide.moved = true;
  if (slide.on_move) slide.on_move(slide.value);
  if (!sound_event_instance_is_playing(slide.sound)) sound_event_instance_play(slide.sound);
}

// Called in every frame in which the player does not hold the slide.
static void let_go_of_slide(menu_option& slide) {
  const bool comes_to_rest = slide.moved;
  slide.moving = slide.moved = false;
  if (comes_to_rest && slide.on_changed) slide.on_changed(slide.value);
  sound_event_instance_stop(slide.sound);
}

// Moves the chosen entry if it is a slide, and lets go of all others on the page.
static void work_slides(menu_record& page, const menu_option& chosen, int direction) {
  for (menu_option& entry : page.options) {
    if (entry.type != menu_option::slide) continue;
    const bool is_held = &entry == &chosen && direction != 0;
    if (is_held) move_slide(entry, direction);
    else let_go_of_slide(entry);
  }
}

void obj_option::step() {
  fade_backdrops();
  if (covered()) return;
  scr_menu_getinput(*this);
  if (backbuffer > 0) {  // the press that opened the options must not choose in them
    --backbuffer;
    key_jump = key_back = 0;
  }

  choose_row();
  // An entry may turn the page. The rest of the frame still works on the page with which the frame began.
  menu_record& current = menus[menu];
  menu_option& chosen = current.options[optionselected];
  use(chosen);
  work_slides(current, chosen, key_left + key_right);  // the held keys: -1 to the left, 1 to the right
  scr_pauseicons_update(page() == pages::top ? optionselected : -1);

  if (page() == pages::credits) scroll_credits();
  const bool escapes = input::pressed(key::escape) && !key_jump;  // the player may have made it the select key
  if (key_back || escapes) go_back(current);
  if (current.menu_id != pages::mods && needs_restart()) restart();
}

void obj_option::choose_row() {
  const int last = static_cast<int>(std::ssize(menus[menu].options)) - 1;
  const int row = std::clamp(optionselected + key_down2 - key_up2, 0, last);
  if (row != optionselected) sound_event_one_shot("event:/sfx/ui/step");
  optionselected = row;
}

// Does what the keys that were just pressed ask of the chosen entry.
void obj_option::use(menu_option& entry) {
  const int direction = key_left2 + key_right2;  // -1 to the left, 1 to the right
  switch (entry.type) {
    case menu_option::press:
      if (!key_jump) return;
      sound_event_one_shot("event:/sfx/ui/select");
      return entry.func();
    case menu_option::toggle:
      if (!key_jump && !key_left2 && !key_right2) return;
      sound_event_one_shot("event:/sfx/ui/select");
      entry.value = !entry.value;
      return entry.on_changed(entry.value);
    case menu_option::multiple:
      if (!direction || entry.values.empty()) return;
      sound_event_one_shot("event:/sfx/ui/step");
      entry.value = static_cast<int>(wrap(entry.value + direction, 0, std::ssize(entry.values) - 1));
      return entry.on_changed(entry.values[entry.value].value);
    case menu_option::slide: return;  // moves while a key is held: see `work_slides`
  }
}

// These pages have to be left by their first entry, because that saves them.
static bool ignores_back_key(const menu_record& page) {
  return page.menu_id == pages::mods || page.menu_id == pages::touch;
}

void obj_option::go_back(menu_record& from) {
  const bool is_seen = visible && !covered();
  if (!is_seen || ignores_back_key(from)) return;
  sound_event_one_shot("event:/sfx/ui/back");
  if (page() == pages::top) {
    for (auto& title : all<obj_mainmenu>()) title.optionbuffer = 2;  // this press must not open them again
    return destroy(*this);
  }
  for (menu_option& entry : from.options)
    if (entry.type == menu_option::slide) let_go_of_slide(entry);
  menu_goto(from.backmenu);
}

// True after a change that takes effect only when the game restarts. On the title most modifications need no restart,
// because play has not begun yet.
bool obj_option::needs_restart() const {
  const auto changed = [this](bool Mods::*mod) { return global.*mod != mods_before.*mod; };
  if (global.screenmode != screenmode_before || changed(&Mods::forcehalloween)) return true;
  if (current_room() == "Mainmenu") return false;
  return changed(&Mods::toppingals) || changed(&Mods::cindermoor) || changed(&Mods::kestrune) ||
         changed(&Mods::optimizedbg);
}

// Restarts the game. If the player declines, to keep unsaved work in the level editor, the old settings come back.
void obj_option::restart() {
  if (restart_requested()) return;  // the game runs on until everything is saved
  const auto begin_anew = [this] {
    const bool picture_changes = global.screenmode != screenmode_before;
    if (picture_changes) first<obj_touch>()->forget_places();
    restart_game();
  };
  const auto take_back = [this] {
    static_cast<Mods&>(global) = mods_before;
    global.screenmode = screenmode_before;
    savemods();
    refresh();
  };
  app::leave(begin_anew, take_back);
}
