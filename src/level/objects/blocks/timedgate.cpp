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

void obj_timedgatespawn::stand_in_for(const Instance& thing) {
  content = &thing.own_kind();
  scale_x = thing.scale_x;
  scale_y = thing.scale_y;
}

void obj_timedgatespawn::bring_back() {
  if (contentID.exists()) return;
  Instance& thing = make(*content, x, y);
  thing.scale_x = scale_x;
  thing.scale_y = scale_y;
  if (auto* enemy = thing.as<obj_baddie>()) enemy->important = true;  // it can come back, so its death pays nothing
  create_particle(thing.x, thing.y, Puff::step);
  contentID = thing;
}

// Takes all with `timedgate` out of the room, and leaves a marker in the place of each. Each goes onto `memory` first,
// so that it disappears without a sound.
template <class T>
static void timedgate_add_objects(IdList& memory) {
  for (auto& thing : all<T>()) {
    if (!thing.timedgate) continue;
    make<obj_timedgatespawn>(thing.x, thing.y).stand_in_for(thing);
    memory.add(thing.id());
    destroy(thing);
  }
}

static void timedgate_trigger() {
  for (auto& marker : all<obj_timedgatespawn>()) marker.bring_back();
}

// ---- The button --------------------------------------------------------------------------------

obj_timedgateclock::obj_timedgateclock() {
  sprite = spr_timedgateclock;
  frame_speed = 0.35;
  depth = 2;
}

void obj_timedgateclock::enter(Phase next) {
  static constexpr Sprite looks[] = {spr_timedgateclock, spr_timedgateclock_press, spr_timedgateclock_pressed,
                                     spr_timedgateclock_release};
  phase = next;
  sprite = looks[phase];
  if (phase == going_down || phase == coming_up) frame = 0;
}

void obj_timedgateclock::room_start() {
  if (global.timedgatetimer) enter(down);
  timedgate_add_objects<obj_baddie>(global.baddieroom);
  timedgate_add_objects<obj_destructibles>(global.saveroom);
}

void obj_timedgateclock::step() {
  if (phase == down && !global.timedgatetimer) enter(coming_up);
}

void obj_timedgateclock::animation_end() {
  if (phase == going_down) enter(down);
  else if (phase == coming_up) enter(up);
}

// All buttons of the room go down together.
void obj_timedgateclock::press() {
  if (time_max <= 0) return;
  if (!is_pressed()) timedgate_trigger();
  for (auto& button : all<obj_timedgateclock>())
    if (!button.is_pressed()) button.enter(going_down);
  global.timedgatetimer = true;
  global.timedgatetime = time_max;
}

// Whether the player has just stepped onto the button. It may be down already: all buttons go down together.
bool obj_timedgateclock::is_new_press() const {
  const bool went_down_with_another = is_pressed() && global.timedgateid != id();
  return phase == up || went_down_with_another;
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
