/*
 * Keeps doors shut until the player brings a key or the janitor, and remembers the ones that were
 * opened. LockedDoor runs the course: `step` unlocks the door and starts the victory pose, a later
 * `step` begins the fade once the pose is at its last frame, and `touch` serves a door that is
 * open already. The two kinds below supply the condition, the way the key or janitor is used up,
 * and the open picture. `open` holds for the present visit, while the id in `global.saveroom`
 * brings it back at `room_start`.
 */
#include "level/objects/passages/locked_doors.h"

#include "frame/marks.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/passages/fade.h"
#include "sprites.h"

DEFINE_KIND(LockedDoor)
DEFINE_KIND(obj_keydoor)
DEFINE_KIND(obj_lock)
DEFINE_KIND(obj_divovudoor)

// ---- All locked doors --------------------------------------------------------------------------

void LockedDoor::room_start() {
  Door::room_start();
  if (global.saveroom.holds(id())) open = true;
  if (open) show_open();
}

// A player who has unlocked the door goes in by himself after his pose. At later visits he enters it in `touch`, like
// any other door.
void LockedDoor::step() {
  auto* player = touching<obj_player1>();
  if (!player) return;
  const bool has_posed = player->state == states::victory && player->at_last_frame();
  // `unlock` uses up the key or the janitor, so this condition fails at the next step and the pose
  // can get to the second branch.
  if (can_be_unlocked() && asks_for_entry(*player)) {
    be_unlocked_by(*player);
  } else if (open && has_posed && !exists<Lockdown>()) {
    set_target();
    begin_fade({x, y});
  }
}

void LockedDoor::be_unlocked_by(obj_player& player) {
  global.saveroom.add(id());
  open = true;
  cheer();
  player.state = states::victory;
  player.show(player.spr_victory);
  unlock(player);
}

void LockedDoor::cheer() const {
  sound_event_one_shot_3d("event:/sfx/misc/keyunlock", x, y);
  sound_event_one_shot("event:/sfx/misc/cheers");
}

void LockedDoor::touch(obj_player& player) {
  if (open && asks_for_entry(player) && stands_before(player)) lead_out(player);
}

// ---- The key's door ----------------------------------------------------------------------------

obj_keydoor::obj_keydoor() {
  sprite = spr_doorkey;
  depth = 103;
}
void obj_keydoor::create() { scr_create_uparrowhitbox(*this); }
// `!open` keeps a second key from being spent on a door that is open.
bool obj_keydoor::can_be_unlocked() const { return !open && global.key_inv; }

void obj_keydoor::unlock(obj_player&) {
  global.key_inv = false;
  sound_event_one_shot_3d("event:/sfx/voice/ok", x, y);
  show(spr_doorkeyopen);
  make<obj_lock>(x + 50, y + 50);
}

void obj_keydoor::show_open() {
  sprite = spr_doorkeyopen;
  // Straight to the last picture, so that the opening does not play again: with 6 frames this is
  // frame 5.
  frame = frames() - 1;
  frame_speed = 0;
}

void obj_keydoor::step() {
  LockedDoor::step();
  if (open && at_last_frame()) frame_speed = 0;
}

void obj_lock::create() {
  sprite = spr_lock;
  depth = -1;
  hsp = chance_of_looks.real(-3, 3);
  vsp = chance_of_looks.real(-5, 0);
  grav = 0.4;
}

// ---- The janitor's door ------------------------------------------------------------------------

obj_divovudoor::obj_divovudoor() {
  sprite = spr_divovudoor;
  frame_speed = 0;
  depth = 150;
}
bool obj_divovudoor::can_be_unlocked() const { return global.divovu; }

void obj_divovudoor::room_start() {
  // Has to come before the base call, which sets `open` for a saved door and then shows it. After
  // that call, this line could shut the door again.
  open = touching<obj_player>();  // the player has come out here
  LockedDoor::room_start();
}

void obj_divovudoor::unlock(obj_player& player) {
  global.divovu = false;
  for (auto& janitor : all<obj_divovufollow>()) {
    janitor.visible = false;
    janitor.do_end = true;
  }
  make<obj_divovuanim>(player.x - 30, player.y).sprite = spr_divovu_opendoor;
  show_open();
}

void obj_divovudoor::show_open() { frame = 1; }

void obj_divovudoor::update_arrow() {
  const bool inviting = open || global.divovu;
  if (inviting && !uparrowID) uparrowID = scr_create_uparrowhitbox(*this);
  if (!inviting && uparrowID) remove(*uparrowID);
}

void obj_divovudoor::step() {
  update_arrow();
  const auto* player = touching<obj_player1>();
  // With the janitor along, `be_unlocked_by` cheers by itself, so that case is left out here.
  const bool asks_at_open_door = open && !global.divovu && player && asks_for_entry(*player);
  // Sounds once for a key that is held: a player who stands right before the door goes in at once.
  if (asks_at_open_door && (player->key_up2 || stands_before(*player))) cheer();
  LockedDoor::step();
}
