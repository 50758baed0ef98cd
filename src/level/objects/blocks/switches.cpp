/*
 * Gates are solids that are moved between their own place and a point far outside the room. All
 * paths lead to `open_or_shut`: the start of the room, the alarm of a gate that waits, the
 * gatekeeper when a global signal changes, and the enemy buttons. It asks `wants_to_shut`, makes
 * sure that nobody would be trapped, and moves the gate. The position is the only record of
 * whether a gate is shut, so code that moves a gate in another way also changes the answer of
 * `shut`.
 */
#include "level/objects/blocks/switches.h"

#include "enemies/framework/baddie.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/partners.h"
#include "level/objects/strip.h"
#include "sprites.h"

DEFINE_KIND(Gate)
DEFINE_KIND(obj_gatekeeper)
DEFINE_KIND(obj_minipillar)
DEFINE_KIND(obj_reverseminipillar)
DEFINE_KIND(obj_baddiegate)
DEFINE_KIND(EnemyButton)
DEFINE_KIND(obj_baddiebutton)
DEFINE_KIND(obj_baddiebutton_perma)
DEFINE_KIND(obj_ghostwall)
DEFINE_KIND(obj_ghosttransparency)
DEFINE_KIND(obj_divovublock)

// ---- What all gates have in common -------------------------------------------------------------

static void move_out_of_room(Gate& gate) {
  constexpr double far_off = 1000;  // pixels
  // In a room 960 wide, a gate that starts at 400 goes to 400 - 960 - 1000 = -1560. As a place
  // inside the room is never beyond its width, an open gate lies at least 1000 pixels outside.
  gate.x = gate.start_x - room_width() - far_off;
  gate.y = gate.start_y - room_height() - far_off;
}

Gate::Gate() {
  visible = true;
  depth = 2;
}

void Gate::create() {
  if (!placed()) room_start();  // the room calls it for those that it has placed
}

void Gate::room_start() {
  if (is_editor(current_room())) return;  // there it stays where it is
  instance_create_unique<obj_gatekeeper>(0, 0);
  move_out_of_room(*this);  // begins open, so that it does not shut on a player who arrives in its place
  // `shut` is false after the move, so a gate that wants to shut must first pass the test of its
  // place.
  open_or_shut();
}

bool Gate::would_trap(const Thing& thing) const { return thing.is<obj_player>(); }

bool Gate::place_is_free() const {
  // Tests the gate's own place, not where it lies now, which is outside the room while it is open.
  for (const auto& thing : all_touching<Thing>(start_x, start_y))
    if (would_trap(thing)) return false;
  return true;
}

void Gate::open_or_shut() {
  if (!wants_to_shut()) {
    move_out_of_room(*this);
  } else if (!shut() && !place_is_free()) {
    // Asks again in the next frame through `alarm`, for as long as the place is taken. If the gate
    // no longer wants to shut by then, the first branch leaves it open. A gate that is already
    // shut never waits.
    alarms[tries_again] = 1;
  } else {
    x = start_x;
    y = start_y;
  }
  // Runs in all three cases, so a gate that waits keeps its open look.
  show_position();
}

void Gate::draw() { draw_repeated(*this, start_x, start_y, 0.1); }

// Holds the global values that gates depend on. A gate whose `wants_to_shut` reads another one
// would not be told of its change unless it is added here.
obj_gatekeeper::Signals obj_gatekeeper::signals() {
  return {.pizza_time = global.panic,
          .gate_timer = global.timedgatetimer,
          .happy_switches = global.spaceblockswitch,
          .janitor_follows = global.divovu};
}

void obj_gatekeeper::end_step() {
  // `seen` starts with the values at the gatekeeper's creation, so the gates are asked again only
  // after a real change.
  if (seen == signals()) return;
  seen = signals();
  for (auto& gate : all<Gate>()) gate.open_or_shut();
}

static Sprite mini_pillar(bool awake) { return awake ? spr_minipillarwoke : spr_minipillarsleep; }

// ---- Pizza time --------------------------------------------------------------------------------

obj_minipillar::obj_minipillar() { sprite = spr_minipillarwoke; }
bool obj_minipillar::wants_to_shut() const { return global.panic; }
void obj_minipillar::show_position() { sprite = mini_pillar(shut()); }

obj_reverseminipillar::obj_reverseminipillar() { sprite = spr_reverseminipillar_woke; }
bool obj_reverseminipillar::wants_to_shut() const { return !global.panic; }
void obj_reverseminipillar::show_position() {
  // Both pictures have to be listed, since this method itself switches between them. With only the
  // first, an open gate would be taken for one with a picture from the room.
  const bool own_look = sprite == spr_reverseminipillar_woke || sprite == spr_reverseminipillar_sleep;
  if (own_look) sprite = shut() ? spr_reverseminipillar_woke : spr_reverseminipillar_sleep;
  else visible = shut();  // a room has given it a picture that has no open version
}

// ---- Gates that enemies open -------------------------------------------------------------------

obj_baddiegate::obj_baddiegate() { sprite = spr_baddiegate; }

// Any enemy button will do. The text names the usual one.
std::string obj_baddiegate::complaint() const {
  return has_partner<EnemyButton>(trigger) ? "" : missing_partner<obj_baddiebutton>(trigger);
}
bool obj_baddiegate::would_trap(const Thing& thing) const { return thing.is<obj_player>() || thing.is<obj_baddie>(); }

std::string EnemyButton::complaint() const { return missing_partner<obj_baddiegate>(trigger); }

// Flips each gate instead of setting it: of two gates with the same `trigger`, one shut and one
// open, a press swaps them. The caller has to update the button's `active` first, because it
// chooses the sound.
void EnemyButton::toggle_gates() const {
  sound_event_one_shot_3d(active ? "event:/sfx/misc/switchstart" : "event:/sfx/misc/switchend", x, y);
  for (auto& gate : all<obj_baddiegate>()) {
    if (gate.trigger != trigger) continue;
    gate.active = !gate.active;
    // `active` is not among the gatekeeper's signals, so the gate has to be told here.
    gate.open_or_shut();
  }
}

obj_baddiebutton::obj_baddiebutton() { sprite = spr_baddiebutton; }

static bool another_is_down(const obj_baddiebutton& button) {
  for (const auto& other : all<obj_baddiebutton>())
    if (&other != &button && other.active && other.trigger == button.trigger) return true;
  return false;
}

void obj_baddiebutton::step() {
  const bool pressed = touching<obj_baddie>();
  // Goes on only in the frame in which the button changes. Otherwise the gates would flip in every
  // frame.
  if (pressed == active) return;
  active = pressed;
  frame = pressed ? 1 : 0;
  // `active` is already stored, so stepping off is noticed later even though this press did
  // nothing. With buttons A and B: A down flips the gates, B down does not, A up flips them, and B
  // up flips them again.
  if (pressed && another_is_down(*this)) return;
  toggle_gates();
}

obj_baddiebutton_perma::obj_baddiebutton_perma() { sprite = spr_baddiebutton_perma; }

void obj_baddiebutton_perma::step() {
  // Nothing here sets `active` back, so the gates flip once, however many enemies follow.
  if (active || !touching<obj_baddie>()) return;
  active = true;
  frame = 1;
  toggle_gates();
}

// ---- Others ------------------------------------------------------------------------------------

obj_ghostwall::obj_ghostwall() { sprite = spr_ghostwall; }
void obj_ghostwall::create() {
  // The wall is open on long laps, which leave the player no time to become a ghost.
  if (global.laps >= 2 && global.has_extended_laps()) sprite = spr_ghostwall_deactivated;
  // Made before `Gate::create`, which may move the wall out of the room: the twin needs the wall's
  // own place. The picture has to be settled by then, too, since `wants_to_shut` reads it.
  auto& twin = make<obj_ghosttransparency>(x, y);
  twin.sprite = sprite;
  twin.scale_x = scale_x;
  twin.scale_y = scale_y;
  Gate::create();
}
bool obj_ghostwall::wants_to_shut() const { return sprite != spr_ghostwall_deactivated; }

obj_divovublock::obj_divovublock() {
  sprite = spr_minipillarwoke;
  depth = 4;
}
bool obj_divovublock::wants_to_shut() const { return !global.divovu; }
void obj_divovublock::show_position() { sprite = mini_pillar(shut()); }
void obj_divovublock::draw() { draw_repeated(*this, start_x, start_y, 0.35); }
