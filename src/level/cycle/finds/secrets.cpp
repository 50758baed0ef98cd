#include "level/cycle/finds/secrets.h"

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "sprites.h"

DEFINE_KIND(obj_secretmanager)
DEFINE_KIND(obj_secrettrigger)
DEFINE_KIND(obj_pillarentrance)
DEFINE_KIND(obj_ghostcollectibles)

// ---- Rules -------------------------------------------------------------------------------------

// Makes the manager if there is none.
obj_secretmanager& secretmanager() {
  auto* manager = first<obj_secretmanager>();
  return manager ? *manager : make<obj_secretmanager>();
}

void obj_secretmanager::create() {
  if (first<obj_secretmanager>() != this) remove(*this);
}

void obj_secretmanager::step() {
  for (const SecretRule& rule : secrettriggers) rule(*this);
}

// Rank P asks for a kill in the first room. The manager ends that chance, because it sees every room end.
void obj_secretmanager::room_end() {
  ghosts.clear();
  const bool was_first_room = current_room() == global.leveltorestart;
  if (was_first_room) global.prank_cankillenemy = false;
}

bool begin_secret_rules() {
  bool& begun = secretmanager().init;
  if (begun) return false;
  begun = true;
  return true;
}

void forget_secret_rules() {
  for (auto& manager : all<obj_secretmanager>()) {
    manager.secrettriggers.clear();
    manager.touchedtriggers = manager.hittriggers = manager.totems = 0;
    manager.init = false;
  }
}

void secret_add(SecretRule every_frame) { secretmanager().secrettriggers.push_back(std::move(every_frame)); }

void secret_add(const SecretRule& now, SecretRule every_frame) {
  secret_add(std::move(every_frame));
  now(secretmanager());
}

void secret_open_always(int trigger) {
  secret_add([trigger](obj_secretmanager&) { secret_open_portal(trigger); });
}

void secret_open_by_trigger(int trigger) {
  secret_add([trigger](obj_secretmanager&) {
    if (secret_check_trigger(trigger)) secret_open_portal(trigger);
  });
}

void secret_open_by_touches(int touches) {
  secret_add([](obj_secretmanager& manager) { manager.touchedtriggers = 0; },
             [touches](obj_secretmanager& manager) {
               if (manager.touchedtriggers >= touches) secret_open_portal(0);
             });
}

// The numbers of the portals mean the same in all levels with these rules: see the top of secrets.h.
void secret_add_usual_rules(int touches) {
  secret_open_by_touches(touches);
  secret_open_always(1);
  secret_open_by_trigger(2);
}

// A portal behind a secret wall opens only once the wall is broken.
static bool walled_in(const obj_secretportal& portal) {
  return portal.touching<obj_marbleblock>() || portal.touching<SecretBlock>() ||
         portal.touching<obj_secretmetalblock>() || portal.touching<obj_secretdestroyable>();
}

void secret_open_portal(int trigger) {
  for (auto& portal : all<obj_secretportal>())
    if (portal.trigger == trigger && !portal.active && !portal.used() && !walled_in(portal)) portal.active = true;
}

void secret_close_portal(int trigger, bool instant) {
  for (auto& portal : all<obj_secretportal>()) {
    if (portal.trigger != trigger || portal.sprite == spr_secretportal_close) continue;
    portal.active = false;  // the portal then closes by itself
    if (instant) secret_close_portalID(portal);
  }
}

bool secret_check_trigger(int trigger) {
  for (const auto& area : all<obj_secrettrigger>())
    if (area.trigger == trigger && area.active) return true;
  return false;
}

// ---- Triggers ----------------------------------------------------------------------------------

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

// ---- In a secret room --------------------------------------------------------------------------

void obj_ghostcollectibles::draw() {
  for (const auto& manager : all<obj_secretmanager>())
    for (const auto& ghost : manager.ghosts) draw::sprite(ghost.sprite, 0, ghost.x, ghost.y, {.alpha = 0.4});
}
