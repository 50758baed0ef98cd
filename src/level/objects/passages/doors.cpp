#include "level/objects/passages/doors.h"

#include "frame/holidays.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/passages/chef_door.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Passage)
DEFINE_KIND(Door)
DEFINE_KIND(obj_door)
DEFINE_KIND(obj_pumpkindoor)
DEFINE_KIND(obj_doorblocked)

// ---- What all ways out have in common ----------------------------------------------------------

void Passage::room_start() {
  if (targetRoom && !room_has_file(targetRoom))
    trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
}

std::string Passage::complaint() const {
  if (!targetRoom) return "leads nowhere";
  const std::string marked = letter();
  if (targetDoor == "A" || targetDoor == marked) return "";  // "A" is the default
  return concat("has the targetDoor ", targetDoor, ", but leads to door ", marked, ", which its marker says");
}

bool Passage::leads_on() const { return room_loads(targetRoom); }
bool Passage::leaves_room() const { return leads_on() && targetRoom != current_room(); }

// If the passage touches several markers, the last letter of the alphabet counts, whatever their order in the map.
std::string Passage::letter() const {
  std::string last;
  for (const auto& marker : all_in<DoorMarker>(reach()))
    if (!marker.is<obj_doorLE>()) last = std::max<std::string>(last, marker.letter());
  return last.empty() ? targetDoor : last;
}

void Passage::set_target(obj_player& player, const Arrival& arrives) const {
  player.targetRoom = targetRoom;
  player.targetDoor = letter();
  player.arrives = arrives;
}
void Passage::send_players(const Arrival& arrives) const {
  for (auto& player : all<obj_player>()) {
    player.lastroom = current_room();
    set_target(player, arrives);
  }
}

void Passage::fade_out(const obj_player& player) const {
  auto& fade = make<obj_fadeout>(player.x, player.y);
  fade.group_arr = group_arr;
  fade.offload_arr = offload_arr;
}

// ---- All doors ---------------------------------------------------------------------------------

static bool scene_holds_a_player() {
  for (const auto& each : all<obj_player>())
    if (each.state == states::actor) return true;
  return false;
}

bool Door::asks_for_entry(const obj_player& player) const {
  const bool can_ride_in = is<obj_door>() && player.vedir && player.is(traits::rides_in);
  const bool can_enter = player.is(traits::walks_in) || can_ride_in;
  if (!can_enter || !player.key_up || !player.grounded || scene_holds_a_player()) return false;
  const bool race_is_on = global.horse;
  const bool is_barred = race_is_on || touching<obj_doorblocked>() || exists<obj_fadeout>() || exists<Lockdown>();
  return !is_barred && leads_on();
}

void Door::let_in(const obj_player& player) const {
  sound_event_one_shot("event:/sfx/misc/door");
  if (auto* camera = first<obj_camera>()) camera->chargecamera = 0;
  auto& leader = *first<obj_player1>();
  leader.sprite = leader.isvavevar ? spr_ratmount_enterdoor : leader.spr_lookdoor;
  send_players();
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

void obj_door::create() { uparrowID = scr_create_uparrowhitbox(*this); }

void obj_door::room_start() {
  Passage::room_start();
  came_out_ = touching<obj_player>();
  if (came_out_) global.saveroom.add(id());
  visited = global.saveroom.holds(id());
  choose_look();
}

// Whether the door is in the last hall of the tower, or leads there from the top floor.
static bool joins_last_hall(const obj_door& door) {
  return is_last_hall(current_room()) || (is_top_floor(current_room()) && is_last_hall(door.targetRoom));
}

void obj_door::choose_look() {
  if (joins_last_hall(*this)) {
    sprite = spr_zerodizazdoor;
    return;
  }
  if (sprite == spr_cheftaskdoor) {
    sprite = look_of_chef_door();
    return;
  }
  const bool shows_visits = sprite == spr_doorunvisited || sprite == spr_zerodizazdoor;
  if (visited && shows_visits) sprite = spr_doorvisited;
  const bool is_plain = sprite == spr_doorvisited || sprite == spr_doorunvisited;
  if (!is_plain || !global.door_sprite) return;
  sprite = global.door_sprite;  // each floor of the tower has its own
  frame = global.door_index;
  frame_speed = 0;
}

// `dara` marks the doors that pizza time nails up.
bool obj_door::is_nailed_up() const { return dara && global.panic; }

void obj_door::step() {
  if (!is_nailed_up()) return;
  sprite = nailed_look ? nailed_look : spr_doorblocked;
  if (uparrowID) remove(*uparrowID);
}

void obj_door::before_entry() {
  if (is_top_floor(current_room())) remember_place_in_hub();
  if (is_pumpkin_home(current_room())) notification_push(Notice::pumpkin_run_left, {current_room()});
}

void obj_pumpkindoor::before_entry() {
  remember_place_in_hub();
  notification_push(Notice::pumpkin_door_entered, {current_room()});
  global.levelreset = true;
  obj_door::before_entry();
}

// A player who comes out with the up key held has to let go of it first, or he would go straight in again.
void obj_door::touch(obj_player& player) {
  const bool still_holds_up = player.key_up && !player.key_up2;
  if (!still_holds_up) came_out_ = false;
  if (came_out_ || locked || is_nailed_up()) return;
  if (!asks_for_entry(player) || !stands_before(player)) return;

  before_entry();
  visited = true;
  global.saveroom.add(id());
  let_in(player);
}

// ---- Doors that something bars -----------------------------------------------------------------

obj_pumpkindoor::obj_pumpkindoor() { sprite = spr_pumpkingate; }

void obj_pumpkindoor::room_start() {
  obj_door::room_start();
  sprite = spr_pumpkingate;
  if (!is_holiday(holidays::halloween)) return remove(*this);
  const bool opens = savesystem().ini_str.number("halloween", "pumpkincount") >= 20 && !global.panic;
  if (opens) return;
  auto& shut = make<obj_doorblocked>(x, y);
  shut.sprite = spr_pumpkingate2;
  shut.depth = depth;
  remove(*this);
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
  const bool is_first_time = global.baddieroom.add(id());
  if (!is_first_time) return;
  make<obj_bombexplosion>(x, y);
  for (int i = 0; i < 6; ++i) make<obj_wooddebris>(x, y);
}
