#include "menus/title.h"

#include "frame/savesystem.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/passages/fade.h"
#include "menus/options/options.h"
#include "menus/title_props.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_mainmenu)

void obj_mainmenu::create() {
  sprite = spr_titlepep_forwardtoleft;
  frame_speed = 0;
  for (auto& player : all<obj_player1>()) player.paletteselect = 1;  // the plain clothes
}

void obj_mainmenu::step() {
  scr_menu_getinput(*this);
  note_options_key();
  index += 0.1;  // the pictures beside a question

  switch (state) {
    case in_the_dark: wait_in_the_dark(); break;
    case flickers: flicker(); break;
    case chooses: choose(); break;
    case asks_to_delete: ask_to_delete(); break;
    case asks_to_quit: ask_to_quit(); break;
    case has_chosen: break;
  }

  if (optionbuffer > 0) --optionbuffer;
  for (auto& tv : all<obj_menutv>()) tv.selected = tv.trigger == currentselect;
  if (currentselect >= 0) follow_the_slot();
  look_for_punches();
  global.title_slot = state == chooses ? currentselect + 1 : 0;  // for the older HUD, which announces it
}

// The same key closes the options and asks to quit. The press that closes them must not do both.
void obj_mainmenu::note_options_key() {
  if (exists<obj_option>()) options_key_is_held = true;
  else if (!key_quit) options_key_is_held = false;
}

// ---- Choosing ----------------------------------------------------------------------------------

Sprite obj_mainmenu::resting_pose() const {
  static const Sprite poses[] = {spr_titlepep_left, spr_titlepep_middle, spr_titlepep_right};
  return poses[visualselect];
}

void obj_mainmenu::choose() {
  if (exists<obj_option>()) return;
  if (key_start && optionbuffer == 0) {
    make<obj_option>().backbuffer = 2;
    return;
  }
  const int move = key_left2 + key_right2;
  if (move) choose_another_slot(move);
  if (is_punched() && !move) recover_from_punch();
  else turn_towards_slot();

  if (key_jump) take_slot();
  else if (key_quit && !options_key_is_held) open_quit_question();
  else if (key_delete && global.game_started[currentselect]) open_delete_question();
  if (state != chooses) face_the_slot();
}

void obj_mainmenu::choose_another_slot(int move) {
  angrybuffer = 0;  // the chef calms down
  currentselect = std::clamp(currentselect + move, 0, 2);
}

// The chef's turn from one television to the next one, to the left or to the right
static Sprite turn_from(int slot, bool rightwards) {
  static const Sprite to_the_right[] = {spr_titlepep_lefttomiddle, spr_titlepep_middletoright};
  static const Sprite to_the_left[] = {spr_titlepep_middletoleft, spr_titlepep_righttomiddle};
  return rightwards ? to_the_right[slot] : to_the_left[slot - 1];
}

// Turns the chef towards the chosen slot by one television at a time: between the left one and the right one he looks
// at the middle one.
void obj_mainmenu::turn_towards_slot() {
  const Sprite resting = resting_pose();
  if (sprite == resting && currentselect != visualselect) {
    const bool rightwards = currentselect > visualselect;
    show(turn_from(visualselect, rightwards));
    visualselect += rightwards ? 1 : -1;
  } else if (!is_punched() && at_last_frame()) {
    sprite = resting;
  }
}

void obj_mainmenu::face_the_slot() {
  visualselect = currentselect;
  sprite = resting_pose();
  frame_speed = 0.35;
  y = start_y;
}

void obj_mainmenu::take_slot() {
  if (!savesystem().lock_slot(currentselect + 1)) return;  // another running game plays in it
  state = has_chosen;
  alarms[enters_slot] = 250;  // frames, in which the television shows the choice
  sound_event_instance_stop(music_of_room());
  for (auto& controller : all<obj_music>())
    controller.music = nullptr;  // the title begins it anew if the slot cannot be opened
  for (auto& tv : all<obj_menutv>())
    if (tv.trigger == currentselect) tv.confirm();
  sound_event_one_shot("event:/sfx/ui/fileselect");
  sound_event_one_shot("event:/sfx/misc/collectpizza");
}

void obj_mainmenu::alarm(int which) {
  if (which == gets_angry) get_angry();
  else enter_slot();
}

void obj_mainmenu::enter_slot() {
  fade_to(room_named(global.characterselect ? "characterselect" : "hub_loadingscreen"), "A");
  global.currentsavefile = currentselect + 1;
  gamesave_async_load();
}
