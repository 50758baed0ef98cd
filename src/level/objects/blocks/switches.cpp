#include "level/objects/blocks/switches.h"

#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Gate)
DEFINE_KIND(obj_gatekeeper)
DEFINE_KIND(obj_minipillar)
DEFINE_KIND(obj_reverseminipillar)
DEFINE_KIND(obj_baddiegate)
DEFINE_KIND(EnemyButton)
DEFINE_KIND(obj_baddiebutton)
DEFINE_KIND(obj_baddiebutton_perma)
DEFINE_KIND(obj_spaceblock)
DEFINE_KIND(obj_reversespaceblock)
DEFINE_KIND(obj_spaceblockswitch)
DEFINE_KIND(obj_ghostwall)
DEFINE_KIND(obj_ghosttransparency)
DEFINE_KIND(obj_divovublock)
DEFINE_KIND(obj_factorygate)

// ---- What all gates have in common -------------------------------------------------------------

static void go_away(Gate& gate) {
  gate.x = gate.start_x - room_width() - 1000;
  gate.y = gate.start_y - room_height() - 1000;
}

Gate::Gate() {
  visible = true;
  depth = 2;
}

void Gate::create() {
  if (!placed()) room_start();
}

void Gate::room_start() {
  if (current_room() == "rm_editor") return;
  instance_create_unique<obj_gatekeeper>(0, 0);
  go_away(*this);  // begins open, so that it does not shut on a player who arrives in its place
  follow();
}

bool Gate::would_trap(const Thing& thing) const { return thing.is<obj_player>(); }

bool Gate::place_is_free() const {
  for (const auto& thing : all_touching<Thing>(start_x, start_y))
    if (would_trap(thing)) return false;
  return true;
}

void Gate::follow() {
  if (!wants_to_shut()) {
    go_away(*this);
  } else if (!shut() && place_is_free()) {
    x = start_x;
    y = start_y;
  } else if (!shut()) {
    alarms[0] = 1;  // tries again in the next frame
  }
  moved();
}

void Gate::draw() { draw_repeated(*this, start_x, start_y, 0.1); }

std::array<bool, 4> obj_gatekeeper::signals() {
  return {global.panic, global.timedgatetimer, global.spaceblockswitch, global.divovu};
}

void obj_gatekeeper::end_step() {
  if (seen_ == signals()) return;
  seen_ = signals();
  for (auto& gate : all<Gate>()) gate.follow();
}

// ---- Pizza time --------------------------------------------------------------------------------

obj_minipillar::obj_minipillar() { sprite = spr_minipillarwoke; }
bool obj_minipillar::wants_to_shut() const { return global.panic; }
void obj_minipillar::moved() { sprite = shut() ? spr_minipillarwoke : spr_minipillarsleep; }

obj_reverseminipillar::obj_reverseminipillar() { sprite = spr_reverseminipillar_woke; }
bool obj_reverseminipillar::wants_to_shut() const { return !global.panic; }
void obj_reverseminipillar::moved() {
  const bool own_look = sprite == spr_reverseminipillar_woke || sprite == spr_reverseminipillar_sleep;
  if (own_look) sprite = shut() ? spr_reverseminipillar_woke : spr_reverseminipillar_sleep;
  else visible = shut();  // a room has given it a picture that has no open version
}

// ---- Gates that enemies open -------------------------------------------------------------------

obj_baddiegate::obj_baddiegate() { sprite = spr_baddiegate; }
std::string obj_baddiegate::complaint() const {
  const bool has_button = missing_partner<EnemyButton>(trigger).empty();
  return has_button ? "" : missing_partner<obj_baddiebutton>(trigger);
}
bool obj_baddiegate::would_trap(const Thing& thing) const { return thing.is<obj_player>() || thing.is<obj_baddie>(); }

std::string EnemyButton::complaint() const { return missing_partner<obj_baddiegate>(trigger); }

void EnemyButton::toggle_gates() const {
  sound_event_one_shot_3d(active ? "event:/sfx/misc/switchstart" : "event:/sfx/misc/switchend", x, y);
  for (auto& gate : all<obj_baddiegate>()) {
    if (gate.trigger != trigger) continue;
    gate.active = !gate.active;
    gate.follow();
  }
}

obj_baddiebutton::obj_baddiebutton() {
  sprite = spr_baddiebutton;
  frame_speed = 0;
}

static bool another_is_down(const obj_baddiebutton& button) {
  for (const auto& other : all<obj_baddiebutton>())
    if (&other != &button && other.active && other.trigger == button.trigger) return true;
  return false;
}

void obj_baddiebutton::step() {
  const bool pressed = touching<obj_baddie>();
  if (pressed == active) return;
  active = pressed;
  frame = pressed ? 1 : 0;
  if (pressed && another_is_down(*this)) return;
  toggle_gates();
}

obj_baddiebutton_perma::obj_baddiebutton_perma() {
  sprite = spr_baddiebutton_perma;
  frame_speed = 0;
}

void obj_baddiebutton_perma::step() {
  if (active || !touching<obj_baddie>()) return;
  active = true;
  frame = 1;
  toggle_gates();
}

// ---- Blocks that take turns --------------------------------------------------------------------

obj_spaceblock::obj_spaceblock() { sprite = spr_spaceblock; }
obj_reversespaceblock::obj_reversespaceblock() { sprite = spr_reversespaceblock; }

void obj_spaceblock::room_start() {
  if (exists<Hunter>() && !blockid) {
    auto& wall = make<obj_monstersolid>(x, y);
    wall.scale_x = scale_x;
    wall.scale_y = scale_y;
    blockid = wall;
  }
  Gate::room_start();
}

bool obj_spaceblock::wants_to_shut() const { return global.spaceblockswitch == is<obj_reversespaceblock>(); }
bool obj_spaceblock::would_trap(const Thing& thing) const { return thing.weighs() || thing.is<obj_baddie>(); }

void obj_spaceblock::moved() {
  if (is<obj_reversespaceblock>()) sprite = shut() ? spr_reversespaceblock : spr_reversespaceblock_open;
  else sprite = shut() ? spr_spaceblock : spr_spaceblock_open;
  alpha = shut() ? 1 : 0.5;
  if (Instance* wall = blockid.get()) {
    wall->x = x;
    wall->y = y;
  }
}

obj_spaceblockswitch::obj_spaceblockswitch() {
  sprite = spr_switchblock_happy;
  frame_speed = 0.35;
  depth = 2;
}
void obj_spaceblockswitch::create() { global.spaceblockswitch = true; }

void obj_spaceblockswitch::step() {
  if (buffer > 0 && !touching<obj_player>()) --buffer;
}

// Turns all switches of the room, which always show the same face.
void obj_spaceblockswitch::touch(obj_player&) {
  if (buffer > 0) return;
  buffer = 60;
  const bool happy = !global.spaceblockswitch;
  global.spaceblockswitch = happy;
  sound_event_one_shot_3d(happy ? "event:/sfx/misc/switchstart" : "event:/sfx/misc/switchend", x, y);
  make<obj_bangeffect>(x + 32, y + 32);
  for (auto& face : all<obj_spaceblockswitch>()) {
    face.sprite = happy ? spr_spaceblockswitch_tohappy : spr_spaceblockswitch_tosad;
    face.frame = 0;
  }
}

void obj_spaceblockswitch::animation_end() {
  sprite = global.spaceblockswitch ? spr_switchblock_happy : spr_spaceblockswitch_sad;
}

// ---- Others ------------------------------------------------------------------------------------

obj_ghostwall::obj_ghostwall() { sprite = spr_ghostwall; }
void obj_ghostwall::create() {
  // The long laps leave the player no time to become a ghost.
  if (global.laps >= 2 && global.has_extended_laps()) sprite = spr_ghostwall_deactivated;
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
void obj_divovublock::moved() { sprite = shut() ? spr_minipillarwoke : spr_minipillarsleep; }

obj_factorygate::obj_factorygate() {
  sprite = spr_factorygate_opened;
  frame_speed = 0.35;
  depth = 2;
}

void obj_factorygate::step() {
  if (state == works && !at_last_frame()) return;
  state = rests;
  if (sprite == spr_factorygate_open) sprite = spr_factorygate_opened;
  if (sprite == spr_factorygate_opened) {
    if (blockinst) remove(*blockinst);
    return;
  }
  frame = frames() - 1;  // stays at the last picture of its shutting
  if (blockinst || touching<obj_player>()) return;
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = sprite;
  blockinst->scale_x = scale_x;
  blockinst->scale_y = scale_y;
}
