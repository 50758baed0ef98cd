#include "menus/pause.h"

#include <map>

#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/read.h"
#include "menus/achievements/displays.h"
#include "menus/menu.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "menus/question.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_pause)

enum { resume_icon, options_icon, restart_icon, exit_icon, achievements_icon };
static constexpr struct {
  int frame;
  double x, y;  // offset from the end of the entry
} icons[] = {
    {0, -20, -12},  // resume_icon
    {1, 5, -15},    // options_icon
    {2, -10, 0},    // restart_icon
    {3, -10, 0},    // exit_icon
    {8, 0, -12},    // achievements_icon
};

const pause_entry& pause_menu_map(const std::string& key) {
  static const std::map<std::string, pause_entry> entries = {
      {"pause_resume", {&obj_pause::resume, resume_icon}},
      {"pause_options", {&obj_pause::open_options, options_icon}},
      {"pause_restart", {&obj_pause::restart, restart_icon}},
      {"pause_exit", {&obj_pause::exit, exit_icon}},
      {"pause_exit_title", {&obj_pause::exit, exit_icon}},
      {"pause_achievements", {&obj_pause::open_achievements, achievements_icon}},
  };
  return entries.at(key);
}

void obj_pause::create() {
  persistent = true;
  depth = options_depth + 1;
  for (const auto& [frame_of_icon, icon_x, icon_y] : icons)
    scr_pauseicon_add(spr_pause_icons, frame_of_icon, icon_x, icon_y);
  pausemusicID = pausemusic_original = sound_event_create_instance("event:/music/pause");
  pausemusic_halloween = sound_event_create_instance("event:/music/halloweenpause");
  alarms[priest_alarm] = 1;
}

static void park_players() {
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.x = player.y = -100;
  }
}

void obj_pause::alarm(int which) {
  switch (which) {
    case priest_alarm:
      alarms[priest_alarm] = 100 + chance_of_looks.whole(0, 60);
      if (global.pause && priest_list.size() < 5) pause_spawn_priests();
      break;
    case restart_alarm: restart_level(); break;
    case exit_alarm:
      if (hub) leave_for_hub();
      else leave_for_title();
      break;
    case park_players_alarm: park_players(); break;
  }
}

// ---- Opening -----------------------------------------------------------------------------------

static bool in_the_options() { return exists<obj_option>() || exists<obj_keyconfig>() || exists<obj_question>(); }

// Films, menus, loading screens and results: nobody plays there.
static bool room_has_no_pause() {
  return in_one_of({"Loadiingroom", "Mainmenu", "Finalintro", "characterselect", "hub_loadingscreen", "Endingroom",
                    "Creditsroom", "Johnresurrectionroom", "Longintro", "Realtitlescreen", "rank_room",
                    "timesuproom"});
}

static bool game_is_busy() {
  return pause_is_barred() || requested_room() || savesystem().state != obj_savesystem::idle;
}

// Reads the keys anew, because a player who was frozen still remembers the press of start that froze him. The pause
// does not open while the room is about to change: frozen instances would miss the start of the new room.
static bool pause_is_wanted() {
  Keys keys;
  scr_getinput(keys);
  if (!keys.key_start || !exists<obj_player1>()) return false;
  return !in_the_options() && !game_is_busy() && !room_has_no_pause();
}

void obj_pause::step() {
  if (global.softlocked) return;
  if (!global.pause && pause_is_wanted()) pause_open_menu();
  animate_menu();
  const bool covered = in_the_options() || exists<obj_achievement_pause>();
  if (global.pause && !covered && !alarms[exit_alarm].running()) choose();
  scr_pauseicons_update(global.pause ? pause_menu_map(pause_menu[selected]).icon : -1);
}

void obj_pause::pause_open_menu() {
  if (global.pause) return;
  global.pause = fadein = true;
  fade = 0;
  start_at_first_entry();
  list_entries();
  note_finds();
  choose_tip();
  take_picture();
  pause_music();
  instance_list = scr_pause_deactivate_objects(*this);
}

// The cursor glides in from above.
void obj_pause::start_at_first_entry() {
  selected = 0;
  backbuffer = 2;
  cursor_x = -60;
  cursor_y = -300;
  cursor_index = 0;
}

void obj_pause::list_entries() {
  if (global.leveltorestart || global.leveltosave == "pizzarush")
    pause_menu = {"pause_resume", "pause_options", "pause_restart", "pause_exit"};
  else
    pause_menu = {"pause_resume", "pause_options", "pause_exit_title"};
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

void obj_pause::note_finds() {
  const Ini& game = savesystem().ini_str;
  const std::string& level = global.leveltosave;
  const bool had_treasure = game.flag("Treasure", level);
  const int had_secrets = game.whole("Secret", level);
  treasurefound = !level.empty() && (had_treasure || global.treasure);
  treasurealpha = had_treasure && !global.treasure ? 0.5 : 0;
  secretcount = level.empty() ? 0 : std::min(std::max(had_secrets, global.secretfound), 3);
  secretalpha = had_secrets > global.secretfound ? 0.5 : 0;
}

// ---- The tip for the player's form -------------------------------------------------------------

void obj_pause::choose_tip() {
  const char* tip = pause_tip_key();
  draw::pen.font = lang_get_font("creditsfont");
  transfotext = tip ? scr_compile_icon_text(lang_get_value(tip)) : IconText();
  transfotext_size = scr_text_arr_size(transfotext);
}

static const struct {
  const char* key;
  std::vector<int> states;
} tips[] = {
    {"knighttip", {states::knightpep, states::knightpepslopes, states::knightpepbump}},
    {"firemouthtip", {states::firemouth}},
    {"boxxedtip", {states::boxxedpep, states::boxxedpepspin, states::boxxedpepjump}},
    {"morttip", {states::duva, states::mortjump, states::mortattack, states::morthook}},
    {"ghosttip", {states::ghost}},
    {"rockettip", {states::rocket, states::rocketslide}},
    {"barreltip", {states::barrel, states::barreljump, states::barrelclimbwall, states::barrelslide}},
    {"trashrolltip", {states::trashroll}},
    {"antigravtip", {states::antigrav}},
    {"cheesedtip", {states::cheesepep, states::cheesepepstick, states::cheesepepjump, states::cheesepepstickside,
                    states::cheesepepstickup}},
    {"golftip", {states::golf}},
    {"weenietip", {states::rideweenie}},
};

const char* pause_tip_key() {
  const auto* player = first<obj_player1>();
  if (!player) return nullptr;
  const int state = player->doing();
  const bool on_a_corpse = player->sprite == spr_player_corpsesurf || player->sprite == spr_player_corpsestart;
  if (state == states::trashroll && on_a_corpse) return "gravesurftip";
  for (const auto& tip : tips)
    if (std::ranges::count(tip.states, state)) return tip.key;
  if (player->shotgunAnim) return "shotguntip";
  return global.noisejetpack ? "jetpack2tip" : nullptr;
}

// ---- Sound -------------------------------------------------------------------------------------

void obj_pause::pause_music() {
  silent_tracks.clear();
  if (const auto* controller = first<obj_music>()) {
    silent_tracks = {controller->pillarmusicID, controller->panicmusicID, controller->kidspartychaseID};
    if (const music_entry* music = controller->music)
      silent_tracks.insert(silent_tracks.end(), {music->event, music->event_secret});
    std::erase_if(silent_tracks, [](const SoundEvent& track) { return !sound_event_instance_get_paused(track); });
  }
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
  const bool back = backbuffer == 0 && (key_back || key_start);
  if (backbuffer > 0) --backbuffer;
  const int move = key_down2 - key_up2;
  if (move != 0) {
    selected = static_cast<int>(wrap(selected + move, 0, std::ssize(pause_menu) - 1));
    sound_event_one_shot("event:/sfx/ui/angelmove");
    update_cursor = true;
  }
  if (back) selected = 0;
  if (!back && !key_jump) return;
  hide_presses();  // so that a player who is thawed in this frame does not jump
  (this->*pause_menu_map(pause_menu[selected]).action)();
}

void obj_pause::close_pages() {
  destroy_all<obj_option>();
  destroy_all<obj_keyconfig>();
  destroy_all<obj_achievement_pause>();
}

void obj_pause::scr_pause_activate_objects() {
  thaw(instance_list);
  pause_unpause_music();
  global.pause = fadein = false;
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
