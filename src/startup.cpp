#include "startup.h"

#include "enemies/roster/breeds.h"
#include "engine/app.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "level/culling.h"
#include "level/cycle/escape/lap_rules.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/outfits.h"
#include "menus/character_select.h"
#include "menus/options/mods.h"
#include "menus/pause.h"
#include "menus/title.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "player/core/rumble.h"
#include "player/core/sounds.h"
#include "presentation/camera.h"
#include "presentation/music.h"
#include "presentation/watchers/timer.h"
#include "rooms/level_sprites.h"
#include "rooms/rooms.h"
#include "sound/layer.h"
#include "sprites.h"
#include "story/cutscene.h"
#include "transformations/form.h"

DEFINE_KIND(obj_textureloading)
DEFINE_KIND(obj_controller)

// Works also while a loading screen has frozen the player.
static bool prankster_is_played() {
  const obj_player1* player = who_plays();
  return player && !player->isvavazuz;
}

static void hand_down() {
  upstairs = {
      .never_paused = {&obj_inputAssigner::kind, &obj_savesystem::kind, &obj_pause::kind, &obj_screensizer::kind,
                       &obj_music::kind, &obj_soundlayer::kind, &obj_globaltimer::kind, &obj_touch::kind,
                       &obj_mods::kind},
      .played_in_a_pause = {&obj_pause::kind, &obj_touch::kind},
      .slot_loaded = achievements_load,
      .about_to_save = achievement_save_variables,
      .hurry_saves = hurry_achievements,
      .keeps_group = [](const std::string& group) { return group == "noisegroup" && prankster_is_played(); },
      .rumble_for_players = rumble_for_states,
      .pad_is_back = [] { scr_deactivate_escape(); camera_zoom(1); },
      .sound_players = scr_playersounds,
      .run_forgotten = achievement_reset_variables,
      .open_pause = [] { for (auto& menu : all<obj_pause>()) menu.pause_open_menu(); },
  };
}

void set_up_game() {
  hand_down();
  set_game_sprites();
  add_level_sprites();
  check_attack_looks();
  check_form_looks();
  set_game_rooms();
  set_room_first(&obj_player::kind);
}

void start_game() {
  begin_game(room_named("Loadiingroom"), [] { global = {}; });
}

// The door with this letter. Without one, the room's first door marker; without any, the end of a secret portal.
static const Placed* way_into(const RoomData& room, const std::string& door) {
  for (const Kind* kind : {kind_named("obj_door" + door), &DoorMarker::kind, &obj_secretportalstart::kind})
    for (const Placed& thing : room.placed)
      if (kind && thing.kind && thing.kind->is(*kind)) return &thing;
  return nullptr;
}

void start_game_in(Room room, const std::string& door) {
  start_game();
  if (room == current_room()) return;
  global.longintro = false;  // no opening film
  if (facts_of(room).trick_or_treat) global.forcehalloween = global.holiday = 1;  // its street is open in autumn only
  const Placed* entrance = room_loads(room) ? way_into(*load_room(room), door) : nullptr;
  const bool marked = entrance && entrance->kind->is(DoorMarker::kind);
  const bool set_down = door.size() > 1 || door == "S";  // a portal places the player, not a door
  for (auto& player : all<obj_player>()) {
    player.targetDoor = marked && !set_down ? entrance->kind_name.substr(std::string_view("obj_door").size()) : door;
    player.arrives = {.by = Arrival::set_down};
  }
  if (auto* player = first<obj_player1>()) {
    player->state = states::normal;
    player->movespeed = 0;
  }
  forget_secret_rules();  // as the gate of a level does
  go_to_room(room);
  change_room_now();

  auto* player = first<obj_player1>();
  if (!player || !entrance || set_down) return;
  if (!marked) {
    player->x = entrance->x;
    player->y = entrance->y;
  }
}

// ---- The first room ----------------------------------------------------------------------------

void start_Loadiingroom() {
  const Date today = frame_clock.today();
  global.roommessage = "VANTRELL";
  global.longintro = true;
  read_lap_rules();
  global.holiday = today.month == 10 || (today.month == 11 && today.day <= 14);
}

static constexpr const char *first_groups[] = {"hubgroup", "playergroup", "introgroup", "smallgroup", "hudgroup"},
                            *film_groups[] = {"filmgroup", "baddiegroup", "vavevargroup"},
                            *title_groups[] = {"baddiegroup", "levelstructuregroup", "menugroup"};

void obj_textureloading::create() {
  flush_textures(draw::groups());  // after a restart, those of the last game are still loaded
  scr_get_languages();
  for (const char* group : first_groups)
    for (int page : draw::pages_of(group)) tex_list.push_back(page);
  for (const char* group : film_groups)
    for (int page : draw::pages_of(group)) tex_list.push_back(page);
  tex_max = tex_list.size();
  alarms[0] = 70;
}

// How many texture pages to reserve: those loaded here, those that the title menu loads in place of the film's, and one
// more for the last boss, which needs the most.
static int pages_of_play() {
  std::size_t pages = 1;
  for (const char* group : first_groups) pages += draw::pages_of(group).size();
  for (const char* group : title_groups) pages += draw::pages_of(group).size();
  return static_cast<int>(pages);
}

void obj_textureloading::alarm(int) {
  if (tex_list.size() == tex_max) draw::reserve_pages(pages_of_play());
  if (tex_list.empty())
    go_to_room(room_named("Realtitlescreen"));
  else
    load_texture(tex_list);
  alarms[0] = 1;
}

void obj_textureloading::draw() {
  const double done = tex_max ? static_cast<double>(tex_max - tex_list.size()) / static_cast<double>(tex_max) : 1;
  const int width = spr_loadingscreen->width, height = spr_loadingscreen->height;
  const double left = std::floor((draw::width() - width) / 2.0), top = std::floor((draw::height() - height) / 2.0);
  draw::sprite(spr_loadingscreen, 0, left, top);
  draw::sprite_part(spr_loadingscreen, 1, 0, 0, width * done, height, left, top);
}

void obj_controller::game_start() {
  const auto* placed = first<obj_player>();
  if (!placed) return;
  for (auto& player : all<obj_player>()) {
    player.player_x = placed->start_x;
    player.player_y = placed->start_y;
  }
}

// ---- The title state: forgets the game that was played, and looks into the three saves ---------

void start_Realtitlescreen() {
  static_cast<StoryGlobals&>(global) = {};
  const LevelGlobals fresh;
  global.stickreq = fresh.stickreq;
  global.pigtotal = global.pigreduction = global.pigtotal_add = 0;
  global.newtoppin = {};
  global.levelattempts = 0;
  global.levelcomplete = false;
  global.levelcompletename.clear();
  global.currentsavefile = 1;
  for (int slot = 1; slot <= 3; ++slot) set_preview(slot, savesystem().text_of_slot(slot));

  cast_chefs(true);
  if (auto* player = first<obj_player1>()) player->state = states::normal;
  destroy_all<obj_cutscene_handler>();
  const bool shows_film = global.longintro;
  global.longintro = false;
  go_to_room(room_named(shows_film ? "Longintro" : "Mainmenu"));
}

void start_Mainmenu() {
  for (auto& money : all<obj_pigtotal>()) remove(money);
  app::set_caption(lang_get_value("caption_mainmenu"));
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
  forget_run();
  global.exitrank = false;
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = {"hudgroup", "baddiegroup", "levelstructuregroup", "menugroup"};
  screen.offload_arr = {"introgroup", "filmgroup", "vavevargroup", "noisegroup", "noisemenugroup", "endinggroup"};
}

// ---- The hub's loading room: the game begins as soon as its slot is loaded ---------------------

struct SlotOpener : Instance {
  KIND(SlotOpener, Instance)
  bool fadeoutcreate = false;  // the game has been started
  void step() override;
};
DEFINE_KIND(SlotOpener)

void start_hub_loadingscreen() { make<SlotOpener>(); }

void SlotOpener::step() {
  obj_savesystem& store = savesystem();
  if (store.load_slot) return;
  if (!store.slot) return scr_room_goto(room_named("Realtitlescreen"));  // the slot's file could not be read
  for (auto& player : all<obj_player>()) {
    player.state = states::comingoutdoor;
    player.sprite = player.spr_walkfront;
    player.frame = 0;
  }
  if (std::exchange(fadeoutcreate, true)) return;
  achievement_get_store_achievements();

  const bool tutorial = !store.ini_str.flag("Tutorial", "finished");
  const Outfit& outfit = outfit_of(store.ini_str);
  for (auto& player : all<obj_player>()) {
    player.paletteselect = outfit.column;
    player.targetRoom = room_named(tutorial ? "Finalintro" : "tower_entrancehall");
    player.targetDoor = "A";
    player.state = tutorial ? states::titlescreen : states::victory;
  }
  global.palettetexture = outfit.pattern();
  obj_fadeout& fade = make<obj_fadeout>();
  fade.gamestart = fade.restarttimer = true;
  store.icon_alpha = 0;
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.dark = true;
  screen.group_arr = {"hubgroup"};
  if (tutorial) screen.group_arr.push_back("introgroup");
  if (prankster_is_played()) screen.group_arr.push_back("noisegroup");
  screen.offload_arr = {"menugroup"};
}
