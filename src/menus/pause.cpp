#include "menus/pause.h"

#include <algorithm>
#include <string_view>

#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/read.h"
#include "menus/achievements/displays.h"
#include "menus/menu_look.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "menus/question.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_pause)

struct pause_entry {
  std::string_view name;  // key of its text
  void (obj_pause::*action)();
  int icon;           // a frame of `spr_pause_icons`
  Point icon_offset;  // from the icon's usual place behind the text
};
static constexpr pause_entry pause_entries[] = {
    {.name = "pause_resume", .action = &obj_pause::resume, .icon = 0, .icon_offset = {-20, -12}},
    {.name = "pause_options", .action = &obj_pause::open_options, .icon = 1, .icon_offset = {5, -15}},
    {.name = "pause_restart", .action = &obj_pause::restart, .icon = 2, .icon_offset = {-10, 0}},
    {.name = "pause_exit", .action = &obj_pause::exit, .icon = 3, .icon_offset = {-10, 0}},
    {.name = "pause_exit_title", .action = &obj_pause::exit, .icon = 3, .icon_offset = {-10, 0}},
    {.name = "pause_achievements", .action = &obj_pause::open_achievements, .icon = 8, .icon_offset = {0, -12}},
};

static const pause_entry& pause_menu_map(const std::string& name) {
  return *std::ranges::find(pause_entries, name, &pause_entry::name);
}
int pause_icon_of(const std::string& entry) { return static_cast<int>(&pause_menu_map(entry) - pause_entries); }

void obj_pause::create() {
  persistent = true;
  depth = options_depth + 1;
  for (const pause_entry& entry : pause_entries)
    scr_pauseicon_add(spr_pause_icons, entry.icon, entry.icon_offset.x, entry.icon_offset.y);
  pausemusicID = pausemusic_original = sound_event_create_instance("event:/music/pause");
  pausemusic_halloween = sound_event_create_instance("event:/music/halloweenpause");
  alarms[priest_alarm] = 1;
}

void hide_players() {
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.x = player.y = -100;
  }
}

void obj_pause::alarm(int which) {
  switch (which) {
    case priest_alarm:  // every now and then, one more topping floats up beside the menu: pause_priests.h
      alarms[priest_alarm] = 100 + chance_of_looks.whole(0, 60);
      if (global.pause) pause_spawn_priests();
      break;
    case restart_alarm: restart_level(); break;
    case exit_alarm: finish_leaving(); break;
    case hide_players_alarm: hide_players(); break;
  }
}

// ---- Opening -----------------------------------------------------------------------------------

static bool in_the_options() { return exists<obj_option>() || exists<obj_keyconfig>() || exists<obj_question>(); }

// Reads the keys anew, because a player who was frozen still remembers the press of start that froze him. The pause
// does not open while the room is about to change: frozen instances would miss the start of the new room.
static bool pause_is_wanted() {
  Keys keys;
  scr_getinput(keys);
  if (!keys.key_start || !exists<obj_player1>()) return false;
  const bool game_is_busy = pause_is_barred() || requested_room() || savesystem().state != obj_savesystem::idle;
  return !in_the_options() && !game_is_busy && !room_facts().without_pause;
}

void obj_pause::step() {
  if (global.softlocked) return;
  if (!global.pause && pause_is_wanted()) pause_open_menu();
  animate_menu();
  const bool menu_has_gone = !global.pause && sunk_to(fade, 0);
  if (menu_has_gone) scr_delete_pause_image(still);
  const bool covered = in_the_options() || exists<obj_achievement_pause>();
  const bool leaves = alarms[exit_alarm].running();  // in the one frame between the loading screen and the way out
  if (global.pause && !covered && !leaves) choose();
  scr_pauseicons_update(global.pause ? pause_icon_of(pause_menu[selected]) : -1);
}

void obj_pause::pause_open_menu() {
  if (global.pause) return;
  global.pause = true;
  fade = 0;
  selected = 0;
  backbuffer = 2;
  bring_in_cursor();
  list_entries();
  note_finds();
  choose_tip();
  take_picture();
  pause_music();
  instance_list = scr_pause_deactivate_objects(*this);
}

void obj_pause::list_entries() {
  const bool in_a_level = global.leveltorestart || global.leveltosave == "pizzarush";  // the rush has no first room
  if (in_a_level) pause_menu = {"pause_resume", "pause_options", "pause_restart", "pause_exit"};
  else pause_menu = {"pause_resume", "pause_options", "pause_exit_title"};
  if (global.leveltorestart && !achievements_of_run().empty())
    pause_menu.insert(pause_menu.end() - 1, "pause_achievements");
}

// Takes the picture of the world that is drawn behind the menu.
void obj_pause::take_picture() {
  // While the last pause still fades out, the screen shows its menu: keep the older picture, which has none.
  const draw::Picture without_menu = still.screen;
  still = scr_create_pause_image();
  if (without_menu) still.screen = without_menu;
}

// ---- Sound -------------------------------------------------------------------------------------

void obj_pause::pause_music() {
  if (const auto* controller = first<obj_music>()) silent_tracks = controller->tracks_of_room();
  std::erase_if(silent_tracks, [](const SoundEvent& track) { return !sound_event_instance_get_paused(track); });
  sound_event_instance_set_paused_all(true);
  pausemusicID = is_halloween() ? pausemusic_halloween : pausemusic_original;
  sound_event_instance_play(pausemusicID);
}

void obj_pause::pause_unpause_music() {
  sound_event_instance_stop(pausemusicID);
  const audio::AtOnce at_once;  // else the silent tracks would be heard for a moment
  sound_event_instance_set_paused_all(false);
  for (const SoundEvent& track : silent_tracks) sound_event_instance_set_paused(track, true);
  silent_tracks.clear();
}

// ---- The entries -------------------------------------------------------------------------------

void obj_pause::choose() {
  scr_menu_getinput(*this);
  move_selection();
  const bool goes_back = backbuffer == 0 && (key_back || key_start);
  if (backbuffer > 0) --backbuffer;
  if (goes_back) selected = 0;  // the entry that resumes the game
  if (!goes_back && !key_jump) return;
  hide_presses();  // so that a player who is thawed in this frame does not jump
  (this->*pause_menu_map(pause_menu[selected]).action)();
}

void obj_pause::move_selection() {
  const int move = key_down2 - key_up2;
  if (move == 0) return;
  selected = static_cast<int>(wrap(selected + move, 0, std::ssize(pause_menu) - 1));
  sound_event_one_shot("event:/sfx/ui/angelmove");
  update_cursor = true;
}

void obj_pause::close_pages() {
  destroy_all<obj_option>();
  destroy_all<obj_keyconfig>();
  destroy_all<obj_achievement_pause>();
}

void obj_pause::scr_pause_activate_objects() {
  thaw(instance_list);
  pause_unpause_music();
  global.pause = false;
}

void obj_pause::resume() {
  close_pages();
  scr_pause_activate_objects();
}

void obj_pause::open_options() {
  sound_event_one_shot("event:/sfx/ui/select");
  make<obj_option>();
}

void obj_pause::open_achievements() {
  sound_event_one_shot("event:/sfx/ui/select");
  make<obj_achievement_pause>();
}
