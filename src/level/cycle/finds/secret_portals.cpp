// Into a secret room and out again: the player is swallowed in one room and spat out in the next.

#include "level/cycle/finds/secret_portals.h"

#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/secret_covers.h"
#include "player/core/heat_copies.h"
#include "player/core/riders_rat.h"
#include "presentation/effects/effects.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_secretportal)
DEFINE_KIND(obj_secretportalstart)

bool on_secret_portal(const Instance& who) {
  return who.touching<obj_secretportal>() || who.touching<obj_secretportalstart>();
}

// ---- Open and shut -----------------------------------------------------------------------------

obj_secretportal::obj_secretportal() { sprite = spr_secretportal_idle; }

void obj_secretportal::create() {
  if (!targetRoom) targetRoom = current_room();
}

void secret_close_portalID(obj_secretportal& portal) {
  portal.sprite = spr_secretportal_close;
  portal.frame = portal.frames() - 1;
  portal.frame_speed = 0;
  portal.active = false;
}

void obj_secretportal::room_start() {
  if (!secret && !room_has_file(targetRoom)) {
    trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
    global.saveroom.add(id());  // counts as used, so that the level's rules do not open it
  }
  if (used() || !active) secret_close_portalID(*this);
}

bool obj_secretportal::used() const { return global.saveroom.holds(id()); }
bool obj_secretportal::is_shut() const { return sprite == spr_secretportal_close; }

void obj_secretportal::turn_to(Sprite look) {
  show(look);
  frame_speed = 0.35;
}

void obj_secretportal::end_step() {
  if (is_shut() && at_last_frame()) frame_speed = 0;
  if (touched) {
    if (auto* player = first<obj_player1>()) swallow(*player);
  } else if (active && is_shut()) {
    turn_to(spr_secretportal_open);
    sound_event_one_shot("event:/sfx/misc/secretfound");
  } else if (!active && !is_shut()) {
    turn_to(spr_secretportal_close);
  }
}

void obj_secretportal::animation_end() {
  if (sprite == spr_secretportal_open) sprite = spr_secretportal_idle;
}

// Some hollows are lower than the portal. It would stick out of their covers, and give them away.
void obj_secretportal::draw() {
  const auto* cover = first_at<obj_secrettile>(x, y);
  if (!cover || cover->alpha < 1) draw_self();
}

// ---- Into the portal ---------------------------------------------------------------------------

// Keeps the player's form for the way out, where a knight or a fire-eater goes on as one.
static void store_form(obj_player& player) {
  end_knights_slide(player);
  const bool keeps_looks = player.is(traits::knight) || player.state == states::firemouth;
  if (!keeps_looks) player.sprite = player.isvavevar ? spr_player_ratmounthurt : player.spr_hurt;
  player.tauntstoredstate = player.state;
  player.tauntstoredmovespeed = player.movespeed;
  player.tauntstoredvsp = player.vsp;
  player.tauntstoredsprite = player.sprite;
}

enum class Whereabouts { in_level, in_secret, leaving_secret };
static void tell_music(Whereabouts now) {
  for (auto& music : all<obj_music>()) {
    music.secret = now == Whereabouts::in_secret;
    music.secretend = now == Whereabouts::leaving_secret;
  }
}

void obj_secretportal::touched_by(obj_player& player) {
  if (!active || touched || !portal_may_take(player)) return;
  touched = true;
  turn_to(spr_secretportal_close);
  sound_event_one_shot("event:/sfx/misc/secretenter");
  if (secret) notification_push(Notice::secret_left);
  else notification_push(Notice::secret_entered, {current_room(), targetRoom});
  tell_music(secret ? Whereabouts::leaving_secret : Whereabouts::in_secret);

  store_form(player);
  call_rat(player);
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = false;
  destroy_all<obj_superchargeeffect>();
  take_into_portal(player, states::secretportal);
}

static void pull_in(obj_player& player, const obj_secretportal& portal) {
  player.x += (portal.x - player.x) / 10;
  player.y += (portal.y - player.y) / 10;
  player.hsp = player.vsp = 0;
  player.scale_xs = player.scale_ys = Approach(player.scale_xs, 0, 0.03);
}

// Leads to the portal through which the player came. If its room is not known, leads to the first door of another one.
static void return_to(Room room, Room otherwise) {
  const bool known = room_has_file(room) && room != current_room();
  if (known) leave_by_portal(room, out_of_secret_portal);
  else leave_by_portal(otherwise, out_of_first_door);
}

// Leads out of a secret room: in the secret world to its next room, from the jukebox to the portal that led there, and
// else back into the level.
static void leave_secret(obj_player& player) {
  auto* random_run = first<obj_randomsecret>();
  const bool in_secret_world = random_run && !random_run->is_rush();
  if (in_secret_world) return random_run->lead_on();
  const Room hub = room_named("tower_1");
  const bool leaves_jukebox = room_facts().reward;
  if (!leaves_jukebox) return return_to(player.lastroom, global.leveltorestart ? global.leveltorestart : hub);
  player.secretportalID = player.lastroom_secretportalID;
  return_to(player.lastroom_soundtest, hub);
}

void obj_secretportal::swallow(obj_player& player) {
  const bool is_interrupted = player.state != states::secretportal;  // by a reset or a lost escape
  if (is_interrupted) {
    touched = false;
    player.scale_xs = player.scale_ys = 1;
    return;
  }
  pull_in(player, *this);
  if (!at_last_frame() || leaving_room()) return;
  if (sent) return release_after_failed_load(player);  // the fade is over, and he is still here
  sent = true;
  if (secret) leave_secret(player);
  else enter_secret(player);
}

void obj_secretportal::release_after_failed_load(obj_player& player) {
  tell_music(secret ? Whereabouts::in_secret : Whereabouts::in_level);
  active = false;
  set_free(player);
}

void obj_secretportal::enter_secret(obj_player& player) {
  player.lastroom = current_room();
  player.secretportalID = id();
  if (soundtest) {
    player.lastroom_soundtest = current_room();
    player.lastroom_secretportalID = id();
  } else {
    global.saveroom.add(id());
  }
  leave_by_portal(targetRoom, out_of_secret_portal);
}

// ---- Out of the portal -------------------------------------------------------------------------

static obj_secretportalstart& mouth_at(const Instance& place) { return make<obj_secretportalstart>(place.x, place.y); }

// Finds the opening out of which the player comes: the portal that he took in this room, the room's marked place, its
// way out, or its first door. A player who came by another door, still in the state of the portal, comes out where he
// stands.
static obj_secretportalstart& mouth_for(obj_player& player) {
  if (player.targetDoor != out_of_secret_portal) return mouth_at(player);
  for (auto& portal : all<obj_secretportal>()) {
    if (portal.id() != player.secretportalID) continue;
    remove(portal);
    return mouth_at(portal);
  }
  if (auto* placed = first<obj_secretportalstart>()) return *placed;
  for (const auto& portal : all<obj_secretportal>())
    if (portal.secret) return mouth_at(portal);
  stand_at_first_door(player);
  return mouth_at(player);
}

void come_out_of_secret_portal(obj_player& player) {
  mouth_for(player).open_for(player);
  lock_camera(false);
}

obj_secretportalstart::obj_secretportalstart() {
  sprite = spr_secretportal_open;
  frame_speed = 0.35;
  depth = 11;
}

void obj_secretportalstart::open_for(obj_player& player) {
  holds = true;
  player.state = states::secretportal;
  player.scale_xs = player.scale_ys = 0;
  hold_in_portal(player, *this);
}

void obj_secretportalstart::room_start() {
  if (!holds) remove(*this);
}

void obj_secretportalstart::end_step() {
  auto* player = first<obj_player1>();
  if (holds && player && player->state == states::secretportal) hold_in_portal(*player, *this);
}

static void spit_out(obj_player& player) {
  const bool is_boxed = player.tauntstoredstate == states::boxxedpep;  // the portal keeps his box
  if (!is_boxed && take_stored_form(player)) return;
  set_free(player);
  if (player.isvavevar) return;
  player.state = states::freefallprep;
  player.show(player.spr_bodyslamstart);
  player.vsp = player.character == "N" ? -7 : -5;
}

void obj_secretportalstart::animation_end() {
  if (!holds) return remove(*this);
  holds = false;
  sprite = spr_secretportal_close;
  sound_event_one_shot("event:/sfx/misc/secretexit");
  auto* player = first<obj_player1>();
  if (!player) return;
  player->scale_xs = player->scale_ys = 1;
  if (player->state == states::secretportal) spit_out(*player);
}
