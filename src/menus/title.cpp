#include "menus/title.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/passages/fade.h"
#include "menus/achievements/outfits.h"
#include "menus/options/options.h"
#include "menus/title_props.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_mainmenu)

// ---- What the title shows of the slots ---------------------------------------------------------

// The progress of a slot, to read and to write. `index` is the slot's place, from 0.
static double& percentage_of(int index) {
  double* const percentages[] = {&global.percentage_1, &global.percentage_2, &global.percentage_3};
  return *percentages[index];
}

int judgement_frame(std::string_view judgement) {
  static constexpr std::string_view stamps[] = {"confused",    "quick",  "officer", "yousuck",
                                                "nojudgement", "notbad", "wow",     "holyshit"};
  const auto* found = std::ranges::find(stamps, judgement);
  return found == std::end(stamps) ? -1 : static_cast<int>(found - stamps);
}

void set_preview(int slot, const Ini& game) {
  const int i = slot - 1;
  const Outfit& outfit = outfit_of(game);
  const std::string judgement = game.text("Game", "finalrank");
  percentage_of(i) = std::clamp(game.number("Game", "percent"), 0.0, 101.0);
  global.game_started[i] = game.flag("Tutorial", "finished") || percentage_of(i) > 0;  // the tutorial can be skipped
  global.game_judgement[i] = judgement_frame(judgement) < 0 ? "none" : judgement;
  global.game_dara[i] = game.flag("Game", "dara");
  global.game_zurazi[i] = game.flag("Game", "finalzurazi");
  global.game_palette[i] = outfit.column;
  global.game_palettetexture[i] = outfit.pattern();
}

// ---- Every frame -------------------------------------------------------------------------------

void obj_mainmenu::create() {
  sprite = spr_titlepep_forwardtoleft;
  frame_speed = 0;
  bombsnd = sound_event_create_instance("event:/sfx/ui/bombfuse");
  for (auto& player : all<obj_player1>()) player.paletteselect = 1;
}

void obj_mainmenu::clean_up() { destroy_sounds({bombsnd}); }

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

  sound_the_fuse();
  if (optionbuffer > 0) --optionbuffer;
  for (auto& tv : all<obj_menutv>()) tv.selected = tv.trigger == currentselect;
  if (currentselect >= 0) follow_the_slot();
  look_for_punches();
  global.title_slot = state == chooses ? currentselect + 1 : 0;
}

// The same key closes the options and asks to quit. The press that closes them must not do both.
void obj_mainmenu::note_options_key() {
  if (exists<obj_option>()) options_key_is_held_ = true;
  else if (!key_quit) options_key_is_held_ = false;
}

// A fuse burns while the player holds "yes" to delete a slot.
void obj_mainmenu::sound_the_fuse() {
  const bool fuse_burns = state == asks_to_delete && deletebuffer > 0;
  if (!fuse_burns) sound_event_instance_stop(bombsnd, false);
  else if (!sound_event_instance_is_playing(bombsnd)) sound_event_instance_play(bombsnd);
}

// The frame of the panel's picture, which changes with each seventh of the way to 100 percent, and once more at 101.
static int icon_of(double percentage) {
  constexpr int at_100_percent = 7, at_101_percent = 8;
  return percentage >= 101 ? at_101_percent : static_cast<int>(percentage * at_100_percent / 100);
}

void obj_mainmenu::follow_the_slot() {
  extrauialpha = Approach(extrauialpha, 1, 0.1);
  const double percentage = percentage_of(currentselect);
  perstatus_icon = icon_of(percentage);
  percvisual = Approach(percvisual, percentage, std::floor(std::abs(percvisual - percentage) / 10) + 1);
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
  if (is_punched() && !move) recover_from_punch();
  else turn(move);

  if (key_jump) {
    const bool slot_is_ours = savesystem().lock_slot(currentselect + 1);
    if (slot_is_ours) take_slot();
  } else if (key_quit && !options_key_is_held_) {
    state = asks_to_quit;
    exitselect = no;
  } else if (key_delete && global.game_started[currentselect]) {
    state = asks_to_delete;
    deletebuffer = 0;
    deleteselect = no;
    sound_event_one_shot_3d("event:/sfx/voice/pig", middle_x, middle_y);
  }
  if (state != chooses) face_the_slot();
}

// The chef's turn from one television to the next one, to the left or to the right
static Sprite turn_from(int slot, bool rightwards) {
  static const Sprite to_the_right[] = {spr_titlepep_lefttomiddle, spr_titlepep_middletoright};
  static const Sprite to_the_left[] = {{}, spr_titlepep_middletoleft, spr_titlepep_righttomiddle};
  return rightwards ? to_the_right[slot] : to_the_left[slot];
}

// Chooses another slot, and turns the chef towards it by one television at a time: between the left one and the right
// one he looks at the middle one.
void obj_mainmenu::turn(int move) {
  if (move) angrybuffer = 0;
  currentselect = std::clamp(currentselect + move, 0, 2);
  const Sprite resting = resting_pose();
  if (sprite == resting && currentselect != visualselect) {
    const bool rightwards = currentselect > visualselect;
    sprite = turn_from(visualselect, rightwards);
    visualselect += rightwards ? 1 : -1;
    frame = 0;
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
  state = has_chosen;
  alarms[enters_slot] = 250;
  for (auto& controller : all<obj_music>())
    if (controller.music) sound_event_instance_stop(controller.music->event);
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
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room_named(global.characterselect ? "characterselect" : "hub_loadingscreen");
    player.targetDoor = "A";
  }
  make<obj_fadeout>();
  global.currentsavefile = currentselect + 1;
  gamesave_async_load();
}

// ---- The two questions -------------------------------------------------------------------------

int obj_mainmenu::chosen_answer(int before) const { return std::clamp<int>(before + key_left2 + key_right2, yes, no); }

void obj_mainmenu::ask_to_delete() {
  constexpr int frames_to_hold = 120;
  deleteselect = chosen_answer(deleteselect);
  deletebuffer = key_jump2 && deleteselect == yes ? deletebuffer + 1 : 0;
  const bool agrees = deletebuffer == frames_to_hold, declines = key_jump && deleteselect == no;
  if (agrees) delete_slot();
  if (agrees || declines) state = chooses;
}

void obj_mainmenu::delete_slot() {
  if (!savesystem().delete_slot(currentselect + 1)) return;
  set_preview(currentselect + 1, Ini());
  for (auto& tv : all<obj_menutv>())
    if (tv.trigger == currentselect && tv.state == obj_menutv::on) tv.sprite = tv.transspr;
  sound_event_one_shot_3d("event:/sfx/misc/explosion", middle_x, middle_y);
  sound_event_one_shot_3d("event:/sfx/duva/mortdead", middle_x, middle_y);
  shake(4, 5);
}

void obj_mainmenu::ask_to_quit() {
  exitselect = chosen_answer(exitselect);
  if (key_jump && exitselect == yes) end_game();
  else if (key_jump) state = chooses;
}
