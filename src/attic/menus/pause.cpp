#include "attic/menus/pause.h"

#include "enemies/monsters/jumpscare.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/culling.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "player/core/technical_difficulty.h"
#include "presentation/palette.h"
#include "presentation/watchers/timer.h"
#include "sprites.h"
#include "story/cutscene.h"

DEFINE_KIND(obj_pauseOLD)
DEFINE_KIND(obj_pausefadeout)

static const struct {
  const char* key;
  Sprite pose;
} entries[] = {{"pause_resume", spr_pauseOLD_resume},
               {"pause_options", spr_pauseOLD_options},
               {"pause_restart", spr_pauseOLD_restart},
               {"pause_exit", spr_pauseOLD_exit}};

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
  shown_ += 0.35;
  const int before = selected;
  selected = std::clamp<int>(selected + key_down2 - key_up2, resume, leave);
  if (selected != before) shown_ = 0;
  if (!key_jump) return;
  if (selected == resume) instance_create_unique<obj_pausefadeout>(0, 0);
  if (selected == options) make<obj_option>();
  if (selected == restart && !global.skorvchallenge) restart_level();
  if (selected == leave) exit_level();
}

// Lets the world go on, with players who begin anew.
void obj_pauseOLD::resume_world() {
  pause = false;
  thaw(stopped);
  sound_event_instance_set_paused_all(false);
  global.levelreset = false;
  scr_playerreset();
}

static void aim_players_at(const char* door) {
  for (auto& player : all<obj_player>()) player.targetDoor = door;
}

// Restarts the level. Outside levels, only blocks and enemies come back.
void obj_pauseOLD::restart_level() {
  global.saveroom.clear();
  global.baddieroom.clear();
  if (!global.leveltorestart) return;
  const Room room = global.leveltorestart;
  destroy_all<obj_fadeout>();
  resume_world();
  global.levelreset = true;
  aim_players_at("A");
  for (auto& player : all<obj_player>()) player.restartbuffer = 15;
  scr_room_goto(room);
}

// Outside the levels, "exit" leads to the title screen. In a level, it leads to the hub.
static bool leads_to_title() {
  return in_one_of({"hub_room1", "characterselect", "cowboytask", "Titlescreen", "Mainmenu", "Scootertransition",
                    "rm_levelselect"}) ||
         room_facts().letters == "towertutorial" || (current_room().name().starts_with("tower") && !global.panic);
}

static void go_to_hub() {
  make<obj_backtohub_fadeout>().fadealpha = 1;
  global.levelreset = true;
  aim_players_at("HUB");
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
  const bool to_title = leads_to_title();
  savesystem().request_saves();
  resume_world();
  forget_run();
  if (to_title) go_to_title();
  else go_to_hub();
}

void obj_pauseOLD::draw_screen() {
  if (!pause || exists<obj_keyconfig>()) return;
  draw::clear(black);
  draw_entries();
  draw_score();
  draw_toppins();
}

// The entries, and the pose of the selected one
void obj_pauseOLD::draw_entries() const {
  const double left = draw::width() / 2 + 60;
  draw::pen.font = global.bigfont.get();
  for (int i = resume; i <= leave; ++i) {
    draw::pen.colour = i == selected ? white : Colour{128, 128, 128};
    draw::text(left, 180 + 48 * i, lang_get_value(entries[i].key));
  }
  draw::pen.colour = white;
  draw::sprite(spr_cursor, std::fmod(shown_, spr_cursor->frames), left - 30, 196 + 48 * selected);
  const auto* player = first<obj_player1>();
  const Sprite pose = entries[selected].pose;
  draw::sprite(pose, std::fmod(shown_, pose->frames), left - 200, 260,
               {.scale_x = 2, .scale_y = 2, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

// A pizza, with a topping for each rank that is reached
void obj_pauseOLD::draw_score() const {
  const double x = draw::width() - 140, y = draw::height() - 100;
  draw::sprite(spr_pizzascore, 0, x, y);
  const std::pair<int, Sprite> toppings[] = {{global.crank, spr_pizzascore_pepper},
                                             {global.brank, spr_pizzascore_pepperoni},
                                             {global.arank, spr_pizzascore_olive},
                                             {global.srank, spr_pizzascore_shroom}};
  for (const auto& [points, topping] : toppings)
    if (global.collect >= points) draw::sprite(topping, 0, x, y);
  draw::pen.font = global.collectfont.get();
  draw::pen.align_x = draw::Align::centre;
  draw::text(x, y - 54, std::to_string(global.collect));
}

void obj_pauseOLD::draw_toppins() const {
  const std::pair<bool, Sprite> toppins[] = {{global.cheesefollow, spr_pizzakincheese_idle},
                                             {global.pineapplefollow, spr_pizzakinpineapple_idle},
                                             {global.sausagefollow, spr_pizzakinsausage_idle},
                                             {global.shroomfollow, spr_pizzakinshroom_idle},
                                             {global.tomatofollow, spr_pizzakintomato_idle}};
  double x = 60;
  for (const auto& [follows, toppin] : toppins) {
    draw::sprite(toppin, std::fmod(shown_, toppin->frames), x, draw::height() - 70, {.alpha = follows ? 1 : 0.5});
    x += 40;
  }
}

// ---- Its fade ----------------------------------------------------------------------------------

void obj_pausefadeout::create() { depth = -1000; }

void obj_pausefadeout::step() {
  constexpr double speed = 0.1;  // of the whole darkness, each frame
  if (fadein) {
    fadealpha -= speed;
    if (fadealpha < 0) remove(*this);
    return;
  }
  fadealpha += speed;
  const bool is_black = fadealpha > 1;
  if (!is_black) return;
  fadein = true;
  if (auto* menu = first<obj_pauseOLD>()) open_or_close(*menu);
}

void obj_pausefadeout::open_or_close(obj_pauseOLD& menu) {
  menu.pause = !menu.pause;
  sound_event_instance_set_paused_all(menu.pause);
  if (menu.pause) return stop_world(menu);
  thaw(menu.stopped);
  scr_deactivate_escape();
}

// Freezes everything but the menu and this fade. The game's own pause lets the clock run on: this one stops it, too.
void obj_pausefadeout::stop_world(obj_pauseOLD& menu) {
  menu.stopped = scr_pause_deactivate_objects(*this);
  thaw(menu);
  if (auto* clock = first<obj_globaltimer>()) {
    freeze(*clock);
    menu.stopped.push_back(*clock);
  }
}

void obj_pausefadeout::draw_screen() {
  draw::pen = {.colour = black, .alpha = fadealpha};
  draw::rectangle(0, 0, draw::width(), draw::height());
}
