/*
 * Takes players through doors and chooses how the doors look. At room start a door notes whether a
 * player touches it; later touches have to pass asks_for_entry and stands_before until lead_out
 * sends everyone off behind a fade. A plain door keeps its id in global.saveroom once somebody has
 * come or gone through it, and its look follows from that. An obj_doorblocked that touches a door
 * bars it, and also stands in for a shut pumpkin gate.
 */
#include "level/objects/passages/doors.h"

#include "frame/holidays.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/passages/chef_door.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Door)
DEFINE_KIND(obj_door)
DEFINE_KIND(obj_pumpkindoor)
DEFINE_KIND(obj_doorblocked)

// ---- All doors ---------------------------------------------------------------------------------

static bool scene_holds_a_player() {
  // One player in the actor state is enough to keep all players from entering.
  for (const auto& each : all<obj_player>())
    if (each.state == states::actor) return true;
  return false;
}

void Door::room_start() {
  Passage::room_start();
  came_out = touching<obj_player>();
}

// A player who comes out with the up key held has to let go of it first, or he would go straight in again.
bool Door::asks_for_entry(const obj_player& player) {
  // With key_up and key_up2 both set, this is false: came_out is cleared and the same call can
  // already let the player in.
  const bool still_holds_up = player.key_up && !player.key_up2;
  if (!still_holds_up) came_out = false;
  if (came_out) return false;
  const bool can_ride_in = admits_rats() && player.vedir && player.is(traits::rides_in);
  const bool can_enter = player.is(traits::walks_in) || can_ride_in;
  if (!can_enter || !player.key_up || !player.grounded || scene_holds_a_player()) return false;
  const bool race_is_on = global.horse;
  // A fade that is under way bars the door, so nobody can start a second departure during it.
  const bool is_barred = race_is_on || touching<obj_doorblocked>() || exists<obj_fadeout>() || exists<Lockdown>();
  return !is_barred && leads_on();
}

void Door::lead_out(const obj_player& player) {
  sound_event_one_shot("event:/sfx/misc/door");
  centre_view();
  // Player 1 must exist here, even if another player has asked for entry.
  auto& leader = *first<obj_player1>();
  leader.sprite = leader.isvavevar ? spr_ratmount_enterdoor : leader.spr_lookdoor;
  send_players();
  // Everyone goes into the door state, not just the player who asked. The fade looks for this
  // state on player 1 to let him step out of the door in the next room.
  for (auto& each : all<obj_player>()) {
    each.frame = 0;
    each.state = states::door;
  }
  fade_out(player);
}

// ---- The plain door ----------------------------------------------------------------------------

obj_door::obj_door() {
  sprite = spr_doorunvisited;
  depth = 103;
}

// The arrow is remembered so that step can take it away when the door is nailed up.
void obj_door::create() { uparrowID = scr_create_uparrowhitbox(*this); }

void obj_door::room_start() {
  Door::room_start();
  // Coming out counts as a visit. The base class must have set came_out by now, and the id is
  // added before the lookup below, so the door looks visited at once.
  if (came_out) global.saveroom.add(id());
  visited = global.saveroom.holds(id());
  choose_look();
}

// Whether the door is in the last hall of the tower, or leads there from the top floor.
static bool joins_last_hall(const obj_door& door) {
  return is_last_hall(current_room()) || (is_top_floor(current_room()) && is_last_hall(door.targetRoom));
}

// Shows whether the player has been here. On a floor of the tower, all plain doors have the look of that floor instead.
static void choose_plain_look(obj_door& door) {
  constexpr Sprite elevators[] = {spr_elevatordown1, spr_elevatordown2, spr_elevatordown3, spr_elevatordown4};
  // Elevators keep their picture after a visit: a visited spr_elevatordown2 stays as it is, and is
  // not plain enough for the floor's look either.
  const bool shows_visits = std::ranges::count(elevators, Sprite(door.sprite)) == 0;
  if (door.visited && shows_visits) door.sprite = spr_doorvisited;
  const bool is_plain = door.sprite == spr_doorvisited || door.sprite == spr_doorunvisited;
  if (!is_plain || !global.door_sprite) return;
  // The floor's look replaces the visited and the unvisited picture alike. Speed 0 holds it at the
  // frame door_index.
  door.sprite = global.door_sprite;
  door.frame = global.door_index;
  door.frame_speed = 0;
}

void obj_door::choose_look() {
  if (joins_last_hall(*this)) sprite = spr_zerodizazdoor;
  else if (sprite == spr_cheftaskdoor) sprite = look_of_chef_door();
  else choose_plain_look(*this);
}

// Asked anew in each step and touch, so the door closes even if the panic begins while the player
// is in the room.
bool obj_door::is_nailed_up() const { return dara && global.panic; }

void obj_door::step() {
  if (!is_nailed_up()) return;
  sprite = nailed_look ? nailed_look : spr_doorblocked;
  if (uparrowID) remove(*uparrowID);
}

void obj_door::before_entry() {
  if (is_top_floor(current_room())) remember_place_in_hub();
  if (is_pumpkin_home(current_room())) notification_push(Notice::pumpkin_run_left);
}

void obj_door::touch(obj_player& player) {
  if (locked || is_nailed_up()) return;
  // asks_for_entry goes first because it also clears came_out. With the two tests swapped, a
  // player at another height could let go of the up key without the door noticing.
  if (!asks_for_entry(player) || !stands_before(player)) return;

  before_entry();
  visited = true;
  global.saveroom.add(id());
  lead_out(player);
}

// ---- Doors that something bars -----------------------------------------------------------------

obj_pumpkindoor::obj_pumpkindoor() { sprite = spr_pumpkingate; }

void obj_pumpkindoor::room_start() {
  obj_door::room_start();
  // choose_look may have put a visited door's picture here, so the gate's own is set again.
  sprite = spr_pumpkingate;
  if (!is_holiday(holidays::halloween)) return remove(*this);
  const bool opens = savesystem().ini_str.number("halloween", "pumpkincount") >= 20 && !global.panic;
  if (opens) return;
  // The shut gate is another object at the same place and depth. This door goes away, so breaking
  // the planks does not open a way through.
  auto& shut = make<obj_doorblocked>(x, y);
  shut.sprite = spr_pumpkingate2;
  shut.depth = depth;
  remove(*this);
}

void obj_pumpkindoor::before_entry() {
  remember_place_in_hub();
  notification_push(Notice::pumpkin_door_entered);
  global.levelreset = true;
  obj_door::before_entry();
}

obj_doorblocked::obj_doorblocked() {
  sprite = spr_doorblocked;
  depth = 3;
}

void obj_doorblocked::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_doorblocked::step() {
  if (touching<Blast>()) destroy(*this);
}

void obj_doorblocked::destroyed() {
  // The id stays in the set after the first break, so the explosion and debris are not repeated,
  // and room_start removes the piece if it finds the id there.
  const bool is_first_time = global.baddieroom.add(id());
  if (!is_first_time) return;
  make<obj_bombexplosion>(x, y);
  for (int i = 0; i < 6; ++i) make<obj_wooddebris>(x, y);
}
