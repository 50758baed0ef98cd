/*
 * Turns a player's touch into a lasting signal for the rules of secrets. `touched_by` activates a
 * trigger if the player meets the condition in `func`, and the trigger's id in `global.saveroom`
 * keeps it active when the room is entered again. The rules ask through `secret_check_trigger` or
 * read the manager's count of touches, while the pillar looks at the triggers that it overlaps.
 */
#include "level/cycle/finds/secret_triggers.h"

#include <map>
#include <string>

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "sprites.h"

DEFINE_KIND(obj_secrettrigger)
DEFINE_KIND(obj_pillarentrance)

void read_field(const FieldText& text, SecretTouch& touch) {
  using enum SecretTouch;
  static const std::map<std::string, SecretTouch> touches = {
      {"activate", activate}, {"count", count}, {"taunt", taunt}, {"alien", alien}, {"skateboard", skateboard}};
  const auto found = touches.find(text.text);
  // "none" is not in the table either, so a room file gets it only by leaving the field out.
  if (found == touches.end()) throw RoomError("\"" + text.text + "\" is no way to touch a trigger");
  touch = found->second;
}

obj_secrettrigger::obj_secrettrigger() {
  sprite = spr_secrettrigger;
  frame_speed = 0;
  visible = false;
}

// An active trigger is still active when the player comes back to its room.
void obj_secrettrigger::room_start() { active |= global.saveroom.holds(id()); }
void obj_secrettrigger::step() {
  // Also catches a trigger that was active from the start or was activated by other code than a
  // touch.
  if (active) global.saveroom.add(id());
}

static bool is_activated_by(const obj_player& player, SecretTouch touch) {
  using enum SecretTouch;
  switch (touch) {
    case none: return false;
    case activate:
    case count: return true;
    case taunt: return player.state == states::backbreaker;
    case alien: return exists<obj_alienfollow>();
    case skateboard: return player.skateboarding;
  }
  return false;
}

void obj_secrettrigger::touched_by(obj_player& player) {
  if (!active && is_activated_by(player, func)) {
    active = true;
    const bool counts = func == SecretTouch::count || func == SecretTouch::taunt;
    // Reached once for a trigger, since from then on `active` bars the way, also after a return to
    // the room.
    if (counts) ++secretmanager().touchedtriggers;
    sound_event_one_shot_3d("event:/sfx/misc/switchstart", player.x, player.y);
  }
  if (active) global.saveroom.add(id());  // not only in the next `step`: this may be the room's last frame
}

bool secret_check_trigger(int trigger) {
  for (const auto& area : all<obj_secrettrigger>())
    if (area.trigger == trigger && area.active) return true;
  return false;
}

obj_pillarentrance::obj_pillarentrance() {
  sprite = spr_pillarentrance;
  frame_speed = 0.2;
  depth = 50;
}

void obj_pillarentrance::step() {
  if (global.panic) sprite = spr_pillarentrance_panic;
  const bool is_dark = sprite == spr_pillarentrance;
  // Past this line the pillar has not lit up yet. Once it has, the trigger below it stays active
  // but cannot start the shaking again, so the pillar shakes for 25 frames and then only glows.
  if (!is_dark) return;
  for (const auto& trigger : all_touching<obj_secrettrigger>()) touched |= trigger.active;
  if (!touched) return;
  sprite = spr_pillarentrance_secret;
  alarms[calms_down] = 25;  // frames
}

void obj_pillarentrance::draw() {
  const int jolt = touched ? chance_of_looks.whole(-3, 3) : 0;
  draw::sprite(sprite, frame, x + jolt, y, {.scale_x = scale_x, .scale_y = scale_y});
}
