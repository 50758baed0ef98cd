#include "attic/menus/pause.h"

#include "attic/utilities.h"
#include "enemies/monsters/jumpscare.h"
#include "engine/draw.h"
#include "frame/freeze.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/culling.h"
#include "level/cycle/finds/secret_portals.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "player/core/technical_difficulty.h"
#include "presentation/watchers/timer.h"
#include "story/cutscene.h"

DEFINE_KIND(obj_pauseOLD)

// ---- The fade ----------------------------------------------------------------------------------

// Darkens the picture, opens or closes the pause while it is black, and brightens again.
struct obj_pausefadeout : Instance {
  KIND(obj_pausefadeout, Instance)
  double fadealpha = 0;
  bool fadein = false;  // the picture brightens again
  void create() override { depth = -1000; }
  void step() override;
  void draw() override {}
  void draw_screen() override { draw::cover_screen(black, fadealpha); }
};
DEFINE_KIND(obj_pausefadeout)

void obj_pausefadeout::step() {
  constexpr double change = 0.1;  // of the darkness, a frame
  if (fadein) {
    fadealpha -= change;
    if (fadealpha < 0) remove(*this);
    return;
  }
  fadealpha += change;
  const bool is_black = fadealpha > 1;
  if (!is_black) return;
  fadein = true;
  if (auto* menu = first<obj_pauseOLD>()) menu->open_or_close(*this);
}

// ---- The menu ----------------------------------------------------------------------------------

void obj_pauseOLD::create() { depth = options_depth + 1; }

static bool a_scene_runs() {
  for (const auto& runner : all<obj_cutscene_handler>())
    if (!runner.loop) return true;  // a scene that loops is only decoration
  return exists<obj_jumpscare>();
}

static bool the_room_changes() {
  for (const auto& portal : all<obj_secretportal>())
    if (portal.touched) return true;
  return exists<obj_secretportalstart>() || exists<obj_fadeout>() || exists<obj_technicaldifficulty>();
}

// Today's pause asks `pause_is_barred`. This menu can't, as that is true wherever this menu is.
static bool cannot_open() {
  return a_scene_runs() || the_room_changes() || savesystem().state != obj_savesystem::idle ||
         in_one_of({"rank_room", "Realtitlescreen", "timesuproom"});
}

void obj_pauseOLD::step() {
  scr_getinput(*this);
  if (pause) {
    if (!exists<obj_option>()) choose();
  } else if (key_start && !cannot_open()) {
    selected = resume;
    instance_create_unique<obj_pausefadeout>(0, 0);
  }
}

void obj_pauseOLD::choose() {
  page_frame += 0.35;
  const int before = selected;
  selected = std::clamp<int>(selected + key_down2 - key_up2, resume, leave);
  if (selected != before) page_frame = 0;
  if (!key_jump) return;
  switch (selected) {
    case resume: instance_create_unique<obj_pausefadeout>(0, 0); return;
    case options: make<obj_option>(); return;
    case restart: return restart_level();
    case leave: return exit_level();
  }
}

// ---- The world stands still --------------------------------------------------------------------

void obj_pauseOLD::open_or_close(Instance& fade) {
  if (!pause) return stop_world(fade);
  let_world_go_on();
  scr_deactivate_escape();  // what waits in hidden areas sleeps on
}

// Freezes everything but the menu and its fade. The game's own pause lets the clock run on: this one stops it, too.
void obj_pauseOLD::stop_world(Instance& fade) {
  pause = true;
  sound_event_instance_set_paused_all(true);
  stopped = scr_pause_deactivate_objects(fade);
  thaw(*this);
  if (auto* clock = first<obj_globaltimer>()) {
    freeze(*clock);
    stopped.push_back(*clock);
  }
}

void obj_pauseOLD::let_world_go_on() {
  pause = false;
  sound_event_instance_set_paused_all(false);
  thaw(stopped);
}

// ---- The run ends ------------------------------------------------------------------------------

// Lets the world go on, with players who begin anew.
void obj_pauseOLD::end_run() {
  let_world_go_on();
  global.levelreset = false;
  scr_playerreset();
}

static void aim_players_at(const char* door) {
  for (auto& player : all<obj_player>()) player.targetDoor = door;
}

// Restarts the level, but not in the challenge. Outside levels, only blocks and enemies come back.
void obj_pauseOLD::restart_level() {
  if (global.skorvchallenge) return;
  global.saveroom.clear();
  global.baddieroom.clear();
  const Room first_room = global.leveltorestart;
  if (!first_room) return;
  destroy_all<obj_fadeout>();
  end_run();
  global.levelreset = true;
  aim_players_at("A");
  for (auto& player : all<obj_player>()) player.restartbuffer = 15;
  scr_room_goto(first_room);
}

// Outside the levels, "exit" leads to the title screen. In a level, it leads to the hub.
static bool leads_to_title() {
  const bool in_calm_tower = current_room().name().starts_with("tower") && !global.panic;
  return in_calm_tower || room_facts().tutorial ||
         in_one_of({"hub_room1", "characterselect", "cowboytask", "Titlescreen", "Mainmenu", "Scootertransition",
                    "rm_levelselect"});
}

static void go_to_hub() {
  make<obj_backtohub_fadeout>().fadealpha = 1;
  global.levelreset = true;
  aim_players_at(back_to_hub);
}

// The title screen shows the chef, without a hat.
static void go_to_title() {
  aim_players_at("A");
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.x = player.y = -100;
  }
  if (auto* player = first<obj_player1>()) {
    player->character = "P";
    player->scr_characterspr();
  }
  global.cowboyhat = false;
  scr_room_goto(room_named("Realtitlescreen"));
}

void obj_pauseOLD::exit_level() {
  const bool to_title = leads_to_title();  // asked before `end_run`, which ends pizza time
  savesystem().request_saves();
  end_run();
  forget_run();
  if (to_title) go_to_title();
  else go_to_hub();
}
