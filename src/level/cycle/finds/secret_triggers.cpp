#include "level/cycle/finds/secret_triggers.h"

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "sprites.h"

DEFINE_KIND(obj_secrettrigger)
DEFINE_KIND(obj_pillarentrance)

void secret_touch_activate(obj_secrettrigger& trigger, obj_player& player) {
  if (trigger.active) return;
  trigger.active = true;
  sound_event_one_shot_3d("event:/sfx/misc/switchstart", player.x, player.y);
}

void secret_touch_count(obj_secrettrigger& trigger, obj_player& player) {
  if (!trigger.active) ++secretmanager().touchedtriggers;
  secret_touch_activate(trigger, player);
}

static void count_taunt(obj_secrettrigger& trigger, obj_player& player) {
  if (player.state == states::backbreaker) secret_touch_count(trigger, player);
}
static void activate_with_alien(obj_secrettrigger& trigger, obj_player& player) {
  if (exists<obj_alienfollow>()) secret_touch_activate(trigger, player);
}
static void activate_on_skateboard(obj_secrettrigger& trigger, obj_player& player) {
  if (player.skateboarding) secret_touch_activate(trigger, player);
}

void read_field(const FieldText& text, TriggerTouch& field) {
  static const std::map<std::string, TriggerTouch> touches = {{"count", secret_touch_count},
                                                              {"activate", secret_touch_activate},
                                                              {"taunt", count_taunt},
                                                              {"alien", activate_with_alien},
                                                              {"skateboard", activate_on_skateboard}};
  const auto found = touches.find(text.text);
  if (found == touches.end()) throw RoomError("\"" + text.text + "\" is no way to touch a trigger");
  field = found->second;
}

obj_secrettrigger::obj_secrettrigger() {
  sprite = spr_secrettrigger;
  frame_speed = 0;
  visible = false;
}

// An active trigger is still active when the player comes back to its room.
void obj_secrettrigger::room_start() { active |= global.saveroom.holds(id()); }
void obj_secrettrigger::keep() const {
  if (active) global.saveroom.add(id());
}

void obj_secrettrigger::step() { keep(); }
void obj_secrettrigger::touched_by(obj_player& player) {
  if (func) func(*this, player);
  keep();  // this may be the room's last frame
}

bool secret_check_trigger(int trigger) {
  for (const auto& area : all<obj_secrettrigger>())
    if (area.trigger == trigger && area.active) return true;
  return false;
}

// ---- The pillar --------------------------------------------------------------------------------

obj_pillarentrance::obj_pillarentrance() {
  sprite = spr_pillarentrance;
  frame_speed = 0.2;
  depth = 50;
}

void obj_pillarentrance::step() {
  if (global.panic) sprite = spr_pillarentrance_panic;
  if (sprite != spr_pillarentrance) return;
  for (const auto& trigger : all_touching<obj_secrettrigger>()) touched |= trigger.active;
  if (!touched) return;
  sprite = spr_pillarentrance_secret;
  alarms[calms_down] = 25;
}

void obj_pillarentrance::draw() {
  const int jolt = touched ? chance_of_looks.whole(-3, 3) : 0;
  draw::sprite(sprite, frame, x + jolt, y, {.scale_x = scale_x, .scale_y = scale_y});
}
