#include "level/objects/blocks/timedgate.h"

#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_timedgate)
DEFINE_KIND(obj_timedgateclock)
DEFINE_KIND(obj_timedgatespawn)

obj_timedgate::obj_timedgate() { sprite = spr_timedgate; }
bool obj_timedgate::wants_to_shut() const { return !global.timedgatetimer; }
bool obj_timedgate::would_trap(const Thing& thing) const { return thing.keeps_blocks_away(); }
std::string obj_timedgate::complaint() const {
  return exists<obj_timedgateclock>() ? "" : "has no obj_timedgateclock";
}

// ---- Enemies and blocks with `timedgate` -------------------------------------------------------

// Adds a marker in the place of each, and takes the thing itself out of the room until the button is pressed. It goes
// onto `memory` first, so that it disappears without a sound.
template <class T>
static void timedgate_add_objects(IdList& memory) {
  for (auto& one : all<T>()) {
    if (!one.timedgate) continue;
    auto& marker = make<obj_timedgatespawn>(one.x, one.y);
    marker.content = &one.own_kind();
    marker.scale_x = one.scale_x;
    marker.scale_y = one.scale_y;
    memory.add(one.id());
    destroy(one);
  }
}

// Brings the missing enemies and blocks back, each at its marker.
void timedgate_trigger() {
  for (auto& marker : all<obj_timedgatespawn>()) {
    if (marker.contentID.exists()) continue;
    Instance& one = make(*marker.content, marker.x, marker.y);
    one.scale_x = marker.scale_x;
    one.scale_y = marker.scale_y;
    if (auto* enemy = one.as<obj_baddie>()) enemy->important = true;  // it can come back, so its death pays nothing
    create_particle(one.x, one.y, Puff::step);
    marker.contentID = one;
  }
}

// ---- The button --------------------------------------------------------------------------------

obj_timedgateclock::obj_timedgateclock() {
  sprite = spr_timedgateclock;
  frame_speed = 0.35;
  depth = 2;
}

void obj_timedgateclock::room_start() {
  if (global.timedgatetimer) sprite = spr_timedgateclock_pressed;
  timedgate_add_objects<obj_baddie>(global.baddieroom);
  timedgate_add_objects<obj_destructibles>(global.saveroom);
}

// Comes up again once the time is over.
void obj_timedgateclock::step() {
  if (global.timedgatetimer || sprite != spr_timedgateclock_pressed) return;
  sprite = spr_timedgateclock_release;
  frame = 0;
}

void obj_timedgateclock::animation_end() {
  if (sprite == spr_timedgateclock_press) sprite = spr_timedgateclock_pressed;
  if (sprite == spr_timedgateclock_release) sprite = spr_timedgateclock;
}

bool obj_timedgateclock::is_down() const {
  return sprite == spr_timedgateclock_press || sprite == spr_timedgateclock_pressed;
}

// All buttons of the room go down together.
void obj_timedgateclock::press() {
  if (time_max <= 0) return;
  if (!is_down()) timedgate_trigger();
  for (auto& button : all<obj_timedgateclock>())
    if (!button.is_down()) {
      button.sprite = spr_timedgateclock_press;
      button.frame = 0;
    }
  global.timedgatetimer = true;
  global.timedgatetime = time_max;
}

// True for the first frame on the button, false for a player who stays on it. All buttons go down together, so one may
// be down already when the player comes to it.
bool obj_timedgateclock::is_new_press() const {
  const bool is_up = sprite == spr_timedgateclock;
  const bool went_down_with_another = is_down() && global.timedgateid != id();
  return is_up || went_down_with_another;
}

static void hang_clock_over_player() {
  auto* leader = first<obj_player1>();
  if (leader && !exists<obj_clock>()) make<obj_clock>(leader->x, leader->y).objectID = leader;
}

// Runs in every frame in which the player stands on the button, and keeps the timer full.
void obj_timedgateclock::touch(obj_player&) {
  if (time_max <= 0) return;
  if (is_new_press()) {
    global.timedgateid = id();
    if (!exists<SecretRoom>()) notification_push(Notice::timed_gate_pressed, {current_room(), *this, time_max});
  }
  press();
  global.timedgatetimemax = time_max;
  hang_clock_over_player();
}

void obj_timedgateclock::room_end() {
  if (!global.timedgatetimer) return;
  global.timedgatetimer = false;
  global.timedgatetime = 0;
  for (auto& clock : all<obj_clock>()) remove(clock);
}
