#include "level/objects/passages/fade.h"

#include <utility>

#include "engine/draw.h"
#include "frame/loadingscreen.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/elevators.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/sham_doors.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_fadeout)

void aim_players(Room room, const std::string& door) {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room;
    player.targetDoor = door;
  }
}

void begin_fade(Point place, FadeOptions options) {
  if (exists<obj_fadeout>()) return;
  auto& fade = make<obj_fadeout>(place.x, place.y);
  static_cast<FadeOptions&>(fade) = std::move(options);
}

void fade_to(Room room, const std::string& door, FadeOptions options) {
  aim_players(room, door);
  begin_fade({}, std::move(options));
}

void obj_fadeout::create() {
  persistent = true;
  depth = -10000;  // in front of the whole room
}

void obj_fadeout::step() {
  if (alarms[textures_are_loaded].running()) return;  // stays black until the room changes, in the next frame
  const double darkest = group_arr.empty() ? 1 : 1.2;  // black for two frames more before a loading screen
  const bool is_dark = fadealpha > darkest + tolerance;
  if (!fadein && is_dark) {
    fadein = true;
    leave_room();
  }
  if (fadein) brighten();
  else fadealpha += pace;
}

// ---- In the dark -------------------------------------------------------------------------------

static void set_clocks(const obj_fadeout& fade) {
  if (fade.restarttimer) global.level_minutes = global.level_seconds = 0;
  if (fade.gamestart) savesystem().set_play_time();
}

static void send_into_final_hallway() {
  for (auto& player : all<obj_player>()) {
    player.state = states::normal;
    player.movespeed = 0;
    player.landAnim = false;
    player.targetDoor = "C";  // the marker at its entrance
    player.arrives = {.by = Arrival::hallway, .direction = 1};
  }
}

static void load_textures(const obj_fadeout& fade) {
  auto& screen = make<obj_loadingscreen>();
  screen.persistent = true;
  screen.dark = true;
  screen.group_arr = fade.group_arr;
  screen.offload_arr = fade.offload_arr;
}

void obj_fadeout::leave_room() {
  if (auto* camera = first<obj_camera>()) camera->lock = false;
  set_clocks(*this);
  if (finalhallway) send_into_final_hallway();
  if (group_arr.empty()) {
    flush_textures(offload_arr);
    return change_room();
  }
  for (auto& money : all<obj_pigtotal>()) remove(money);
  alarms[textures_are_loaded] = 1;  // runs out once the loading screen lets the game go on
  load_textures(*this);
}

void obj_fadeout::alarm(int) { change_room(); }

// Hides the old room while the loading screen replaces its textures.
void obj_fadeout::end_step() {
  if (alarms[textures_are_loaded].running()) draw::hide_world();
}

// The target room cannot be entered: frees the player to go on in this one.
static void stay_here(obj_player& player) {
  complain("\"", player.targetRoom, "\" cannot be entered");
  player.state = player.plain_state();
  player.visible = true;
  player.alpha = player.scale_xs = player.scale_ys = 1;
  for (auto& card : all<obj_titlecard>()) remove(card);
}

// A player whom the level has thrown out, or the police has caught, is free in the next room.
static void release_players() {
  for (auto& player : all<obj_player>())
    if (player.in(states::ejected, states::arrested)) {
      player.visible = true;
      player.state = player.plain_state();
    }
}

// Behind a golden door, the whole game begins anew.
static bool is_behind_golden_door() {
  for (const auto& player : all<obj_player>())
    if (player.touching<obj_goldendoor>()) return true;
  return false;
}

void obj_fadeout::change_room() {
  if (is_behind_golden_door()) return restart_game();
  auto* leader = first<obj_player1>();
  if (!leader) return;
  const bool is_there_already = current_room() == leader->targetRoom;
  if (is_there_already && !roomreset) return;
  if (!room_loads(leader->targetRoom)) return stay_here(*leader);
  scr_room_goto(leader->targetRoom);
  release_players();
}

// ---- Arriving ----------------------------------------------------------------------------------

void obj_fadeout::room_start() {
  auto* leader = first<obj_player1>();
  if (leader && leader->is(traits::aboard)) leader->arrive_by_ride();
}

// The door that the player touches may still be that of the old room.
static bool is_in_door(const obj_player& player) {
  if (!player.in(states::door, states::victory)) return false;
  const bool has_unlocked_it = player.sprite == player.spr_victory;  // and has posed for that
  return has_unlocked_it || player.touching<Door>() || player.touching<obj_startgate>() ||
         player.touching<obj_doornexthub>();
}

static bool is_in_elevator(const obj_player& player) {
  return player.state == states::actor && player.targetDoor == letter_of_elevators && !player.visible;
}

static bool is_in_box(const obj_player& player) {
  return player.state == states::door && player.shows(player.spr_downpizzabox, player.spr_uppizzabox);
}

static void bring_out(obj_player& player) {
  if (is_in_door(player)) {
    player.state = states::comingoutdoor;
    player.frame = 0;
  } else if (is_in_elevator(player)) {
    player.state = player.plain_state();
    player.visible = true;
  } else if (is_in_box(player)) {
    player.state = states::crouchjump;
  }
}

void obj_fadeout::brighten() {
  fadealpha -= pace;
  if (auto* player = first<obj_player1>()) bring_out(*player);
  if (fadealpha < -tolerance) remove(*this);
}

void obj_fadeout::draw() { draw::cover_view(black, fadealpha); }
