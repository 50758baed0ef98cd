// What a player does when a room begins. First the run goes on: a secret is counted, and a restart ends. Then the
// player comes in, by his `targetDoor` and `arrives`.

#include <algorithm>
#include <string_view>

#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/record.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/pizza_boxes.h"
#include "player/core/followers.h"
#include "player/core/player.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/tips.h"

// ---- The run goes on ---------------------------------------------------------------------------

// A secret room is counted once, for both players and however many portals it has.
static bool is_new_secret() {
  const bool is_counted = exists<SecretRoom>();
  if (is_counted || room_facts().reward) return false;
  for (const auto& portal : all<obj_secretportal>())
    if (portal.secret) return true;
  return false;
}

static void count_secret() {
  if (!exists<obj_randomsecret>()) {
    ++global.secretfound;
    const int found = std::min(global.secretfound, secrets_in_level);
    create_transformation_tip(
        embed_value_string(lang_get_value(found == 1 ? "secret_text1" : "secret_text2"), {found}));
  }
  make<obj_ghostcollectibles>();  // a SecretRoom: it marks the room as counted
}

// Runs in the first room after a restart, after leaving a level by the menu, and after the pumpkin gate.
static void end_restart() {
  scr_playerreset();
  global.levelreset = false;
  destroy_all<obj_followcharacter>();
  destroy_all<obj_combotitle>();
  destroy_all<obj_comboend>();
  global.combodropped = false;
}

static void forget_finished_level() {
  global.levelcomplete = false;
  global.leveltorestart = {};
  global.leveltosave.clear();
}

// ---- Out of a door -----------------------------------------------------------------------------

// In place of a door's letter, `targetDoor` can name one of these, which place the player themselves.
static bool is_door(const std::string& letter) {
  constexpr std::string_view shuttle = "ROCKET";
  constexpr std::string_view others[] = {out_of_secret_portal, to_next_lap, to_random_room, back_to_hub, shuttle};
  return std::ranges::find(others, letter) == std::end(others);
}

static const DoorMarker* marker_of(const std::string& letter) {
  for (const auto& marker : all<DoorMarker>())
    if (letter == marker.letter()) return &marker;
  const auto* any = first<DoorMarker>();
  if (any) complain(current_room(), " has no door ", letter, ": the player comes in by ", any->letter());
  return any;
}

// Pixels between a hallway and a player who has just come out of it. Inside it, he would leave the room at once.
static constexpr double beside_hallway = 100;

// How far to the right of the door's marker the player appears, in pixels
static double distance_from_marker(const DoorMarker& marker, const Arrival& arrives) {
  if (marker.is<obj_doorLE>()) return 0;  // an elevator
  switch (arrives.by) {
    case Arrival::hallway: return beside_hallway * arrives.direction;
    case Arrival::box: return 32;
    default: return 16;
  }
}

static void arrive_at_door(obj_player& player) {
  const DoorMarker* marker = is_door(player.targetDoor) ? marker_of(player.targetDoor) : nullptr;
  if (!marker) return;
  player.x = marker->x + distance_from_marker(*marker, player.arrives);
  const auto* opening = player.arrives.by == Arrival::set_down ? marker->touching<obj_hallway>() : nullptr;
  if (opening) player.x -= beside_hallway * sign(opening->scale_x);
  player.y = marker->y - (floor_below - cell);  // the marker fills the cell above the floor
}

// ---- Out of a shaft ----------------------------------------------------------------------------

// Of two shafts with the same letter, the player comes out of the one that was placed last.
static const obj_verticalhallway* shaft_of(const std::string& letter) {
  const obj_verticalhallway* shaft = nullptr;
  for (const auto& candidate : all<obj_verticalhallway>())
    if (candidate.letter() == letter) shaft = &candidate;
  return shaft;
}

// The x at which a player of this width comes out: as far across the opening as he went in, but not in its sides.
static double place_across(const obj_verticalhallway& shaft, double width, double across) {
  const Box opening = shaft.box();
  const double left = shaft.x + width, right = opening.right - width;
  if (left >= right) return (left + right) / 2;
  return std::clamp(shaft.x + (opening.width() + 1) * across, left, right);
}

static void move_to_wall_ahead(obj_player& player) {
  player.x = std::floor(player.x + 0.5);
  const int ahead = sign(player.xscale);
  for (int i = 0; i <= room_width() && !player.scr_solid(player.x + ahead, player.y); ++i) player.x += ahead;
}

// The player is as fast as he went in, and still climbs the shaft's wall.
static void come_out_of_shaft(obj_player& player, const obj_verticalhallway& shaft) {
  const Arrival& arrives = player.arrives;
  constexpr int below = 32, above = 78;  // pixels between the opening and the player's origin
  player.x = place_across(shaft, player.box().width(), arrives.across);
  player.y = arrives.direction > 0 ? shaft.box().bottom + below : shaft.box().top - above;
  if (arrives.wallspeed > 0) {
    player.state = states::climbwall;
    player.wallspeed = arrives.wallspeed;
  }
  if (player.state == states::climbwall) move_to_wall_ahead(player);  // also for one who has come in climbing
  player.y += arrives.vsp;
  player.vsp = arrives.vsp;
}

static void arrive_by_shaft(obj_player& player) {
  player.verticalbuffer = 2;
  if (const auto* shaft = shaft_of(player.targetDoor)) come_out_of_shaft(player, *shaft);
  constexpr int further = 20;  // pixels away from the opening, so that the player does not fall back in
  player.y = std::floor(player.y + further * player.arrives.direction);
}

// ---- The player comes in -----------------------------------------------------------------------

// A player who has crept through a pizza box is still in it, and ducks.
static void begin_in_pizza_box(obj_player& player) {
  if (player.arrives.by != Arrival::shaft) player.arrives = {.by = Arrival::box};
  player.state = states::crouch;
}

// Ends what does not go on in another room.
static void end_old_states(obj_player& player) {
  if (!is_bossroom()) player.hitstunned = 0;
  if (player.state == states::grab) player.state = states::normal;
  const bool comes_from_side = player.targetDoor == room_facts().entrance_without_door;
  if (comes_from_side && player.state == states::comingoutdoor) player.state = states::normal;
}

// Puts the player where he comes in.
static void take_place(obj_player& player) {
  const bool is_played = player.is<obj_player1>();
  if (is_played) arrive_at_door(player);
  if (player.arrives.by == Arrival::shaft) arrive_by_shaft(player);
  if (!is_played) return;
  const std::string& from = player.targetDoor;
  if (from == to_next_lap || from == to_random_room) come_out_of_lap_portal(player);
  else if (from == out_of_secret_portal || player.state == states::secretportal) come_out_of_secret_portal(player);
}

// On laps 3 and 4, bricks fall through the picture. In the first escape, `laps` is 0.
static void show_bricks_of_laps() {
  global.showl3vedir = global.laps >= 2;
  global.showl4vedir = global.laps >= 3;
}

// The state `chainsaw` is the hit-stop. One from the last room ends in the new place.
static void end_hit_stop(obj_player& player) {
  player.hitX = player.x;
  player.hitY = player.y;
  player.hitLag = 0;
}

void obj_player::room_start() {
  if (is_new_secret()) count_secret();
  bring_money_counter();
  if (global.levelreset) end_restart();
  if (global.levelcomplete) forget_finished_level();

  end_old_states(*this);
  if (touching<obj_boxofpizza>() || touching<obj_boxofpizza>(x, y - 1)) begin_in_pizza_box(*this);
  take_place(*this);
  if (is<obj_player1>() && is_prankster()) scr_changetoppings();  // some blocks show another face to him
  come_to_stop();
  arrives = {};  // by a door, unless something else is set before the next room
  if (isvavevar) vedir = true;  // the rat is with the rider again

  show_bricks_of_laps();
  if (const auto* gate = touching<obj_exitgate>()) {  // a level begins: rank P needs a kill in this first room
    global.prank_cankillenemy = true;
    x = gate->x;
  }
  if (current_room() == "rank_room") {  // this screen hides the player: he waits where he was made
    x = start_x;
    y = start_y;
  }
  roomstartx = x = std::floor(x);
  roomstarty = y = std::floor(y);
  if (state == states::chainsaw) end_hit_stop(*this);
}

void obj_player::room_end() {
  windingAnim = 0;
  facehurt = false;
}
