/*
 * Runs the doors that ask for something, the doors that are mere pictures, and the door of the
 * challenge mode. A locked door goes from `be_unlocked_by`, which saves its id and starts the
 * pose, to the fade in `step` when the pose is at its last frame; later entries go through
 * `touch`. The kinds supply the condition, the use of what was brought and the open state.
 * `global.saveroom` carries that state from one visit to the next.
 */
#include "level/objects/passages/special_doors.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/passages/fade.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(LockedDoor)
DEFINE_KIND(obj_keydoor)
DEFINE_KIND(obj_lock)
DEFINE_KIND(obj_divovudoor)
DEFINE_KIND(obj_breakabledoor)
DEFINE_KIND(ShamDoor)
DEFINE_KIND(obj_goldendoor)
DEFINE_KIND(obj_door2)
DEFINE_KIND(obj_skorvchallengedoor)

// ---- Locked ------------------------------------------------------------------------------------

void LockedDoor::room_start() {
  Door::room_start();
  // `open` is not set here, so the `show_open` of each lockable kind has to set it along with the
  // picture.
  if (global.saveroom.holds(id())) show_open();
}

void LockedDoor::be_unlocked_by(obj_player& player) {
  global.saveroom.add(id());
  open = true;
  cheer();
  player.state = states::victory;
  player.show(player.spr_victory);
  unlock(player);
}

// A player who has unlocked the door poses, and then goes in by himself. At later visits he enters it in `touch`, like
// any other door.
void LockedDoor::step() {
  auto* player = touching<obj_player1>();
  if (!player) return;
  const bool has_posed = player->state == states::victory && player->at_last_frame();
  // `!open` lets this branch unlock a door just once. The janitor's door, which can be unlocked
  // again, handles that in its own `step` before it calls this one.
  if (!open && can_be_unlocked() && asks_for_entry(*player)) {
    be_unlocked_by(*player);
  } else if (open && has_posed && !exists<Lockdown>()) {
    // The targets are written before the fade is made, for all players and not just for the one
    // who posed.
    for (auto& each : all<obj_player>()) set_target(each);
    instance_create_unique<obj_fadeout>(x, y);
  }
}

void LockedDoor::touch(obj_player& player) {
  if (open && asks_for_entry(player) && stands_before(player)) let_in(player);
}

void LockedDoor::cheer() const {
  sound_event_one_shot_3d("event:/sfx/misc/keyunlock", x, y);
  sound_event_one_shot("event:/sfx/misc/cheers");
}

obj_keydoor::obj_keydoor() {
  sprite = spr_doorkey;
  depth = 103;
}
void obj_keydoor::create() { scr_create_uparrowhitbox(*this); }
bool obj_keydoor::can_be_unlocked() const { return global.key_inv; }

void obj_keydoor::unlock(obj_player&) {
  global.key_inv = false;
  sound_event_one_shot_3d("event:/sfx/voice/ok", x, y);
  sprite = spr_doorkeyopen;
  // The closed door may have been at any frame, so the opening is started from its first.
  frame = 0;
  make<obj_lock>(x + 50, y + 50);
}

void obj_keydoor::show_open() {
  open = true;
  sprite = spr_doorkeyopen;
  frame = frames() - 1;
  frame_speed = 0;
}

void obj_keydoor::step() {
  LockedDoor::step();
  // Holds the last picture of the opening, which would otherwise start over.
  if (open && at_last_frame()) frame_speed = 0;
}

void obj_lock::create() {
  sprite = spr_lock;
  depth = -1;
  hsp = chance_of_looks.real(-3, 3);
  vsp = chance_of_looks.real(-5, 0);
  grav = 0.4;
}

obj_divovudoor::obj_divovudoor() {
  sprite = spr_divovudoor;
  frame_speed = 0;
  depth = 150;
}
bool obj_divovudoor::can_be_unlocked() const { return global.divovu; }

void obj_divovudoor::room_start() {
  LockedDoor::room_start();
  // A player who arrives at this door finds it open even if he never unlocked it. This is not
  // saved, so it is asked again at each room start.
  const bool came_out_here = touching<obj_player>();
  if (came_out_here) show_open();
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

void obj_divovudoor::show_open() {
  open = true;
  frame = 1;
}

static void update_arrow(obj_divovudoor& door) {
  const bool inviting = door.open || global.divovu;
  // The reference keeps a second arrow from being made at each step while the door is inviting.
  if (inviting && !door.uparrowID) door.uparrowID = scr_create_uparrowhitbox(door);
  if (!inviting && door.uparrowID) remove(*door.uparrowID);
}

void obj_divovudoor::step() {
  update_arrow(*this);
  auto* player = touching<obj_player1>();
  // True for an open door alone. A closed one gets its first unlocking from `LockedDoor::step`
  // below.
  const bool is_entered = open && player && asks_for_entry(*player);
  // A janitor who comes along opens the door once more, and stays behind.
  if (is_entered && global.divovu) return be_unlocked_by(*player);
  const bool has_just_pressed_up = player && player->key_up2;
  // Gets here without the janitor only, as `be_unlocked_by` cheers by itself. The key has to be
  // freshly pressed, or holding it would repeat the sound.
  if (is_entered && has_just_pressed_up) cheer();
  LockedDoor::step();
}

// ---- Doors that only look like doors -----------------------------------------------------------

obj_breakabledoor::obj_breakabledoor() { look_like(spr_breakabledoor); }

void obj_breakabledoor::shatter() {
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  for (int i = 0; i < 8; ++i)
    create_debris(x + 16, y + 50, spr_breakabledoor_debris).vsp = chance_of_looks.real(-8, -6);
}

obj_goldendoor::obj_goldendoor() { sprite = spr_goldendoor; }
obj_door2::obj_door2() { sprite = spr_doorunvisited; }

void ShamDoor::room_start() {
  visited = touching<obj_player>();  // the player has come out here
  // The look is asked through a virtual method, so the golden door changes to its own picture and
  // obj_door2 to the common one.
  if (visited) sprite = visited_look();
}
Sprite ShamDoor::visited_look() const { return spr_doorvisited; }
Sprite obj_goldendoor::visited_look() const { return spr_goldendoorvisited; }

// ---- The challenge door ------------------------------------------------------------------------

obj_skorvchallengedoor::obj_skorvchallengedoor() { depth = 1; }
void obj_skorvchallengedoor::create() {
  const bool keeps_look = sprite == spr_pepperdoor;  // the room has asked for it
  if (!keeps_look) sprite = spr_goldendoorvisited;
}
void obj_skorvchallengedoor::room_start() {
  // Leaves before the base call, so a door that is being removed does not set itself up.
  if (!global.skorvchallenge) return remove(*this);
  Door::room_start();
}

void obj_skorvchallengedoor::touch(obj_player& player) {
  if (asks_for_entry(player) && stands_before(player)) let_in(player);
}
