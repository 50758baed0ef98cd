/*
 * Runs the rules that open and shut a level's secret portals. `begin_secret_rules` fills the one
 * manager, whose `step` then calls each rule in every frame. A rule only sets a portal's `active`,
 * and the portal plays the animation in its own `end_step`. The rules stay until
 * `forget_secret_rules` clears them, after which a new set can begin.
 */
#include "level/cycle/finds/secrets.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/strong_blocks.h"

DEFINE_KIND(obj_secretmanager)
DEFINE_KIND(obj_ghostcollectibles)

obj_secretmanager& secretmanager() {
  auto* manager = first<obj_secretmanager>();
  return manager ? *manager : make<obj_secretmanager>();
}

void obj_secretmanager::create() {
  // A manager that finds another one ahead of it gives way, so that the rules and counts stay in
  // one place.
  if (first<obj_secretmanager>() != this) remove(*this);
}

void obj_secretmanager::step() {
  for (const SecretRule& rule : secrettriggers) rule(*this);
}

// Rank P asks for a kill in the first room. The manager ends that chance, because it sees every room end.
void obj_secretmanager::room_end() {
  const bool was_first_room = current_room() == global.leveltorestart;
  if (was_first_room) global.prank_cankillenemy = false;
}

static bool is_due(const PortalRule& rule, const obj_secretmanager& manager) {
  if (rule.needs_trigger && !secret_check_trigger(rule.portal)) return false;
  // A rule with 0 `touches` passes here at once, as the count starts at 0, and then depends on its
  // trigger alone.
  return manager.touchedtriggers >= rule.touches;
}

static void add_portal_rule(const PortalRule& rule) {
  // Holds a copy of the rule, because the caller's list may be gone when the rule runs.
  secret_add([rule](obj_secretmanager& manager) {
    if (is_due(rule, manager)) secret_open_portal(rule.portal);
    else if (rule.shuts) secret_close_portal(rule.portal);
  });
}

bool begin_secret_rules(const std::vector<PortalRule>& rules) {
  obj_secretmanager& manager = secretmanager();
  // A second call changes nothing: the rules are not added twice, and the touches counted so far
  // are kept.
  if (manager.init) return false;
  trace("secret init");
  manager.init = true;
  manager.touchedtriggers = manager.hittriggers = manager.totems = 0;
  for (const PortalRule& rule : rules) add_portal_rule(rule);
  return true;
}

void forget_secret_rules() {
  for (auto& manager : all<obj_secretmanager>()) {
    manager.secrettriggers.clear();
    manager.init = false;
  }
}

void secret_add(SecretRule every_frame) { secretmanager().secrettriggers.push_back(std::move(every_frame)); }

// A portal behind a secret wall opens only once the wall is broken.
static bool walled_in(const obj_secretportal& portal) {
  return portal.touching<obj_marbleblock>() || portal.touching<SecretBlock>() ||
         portal.touching<obj_secretmetalblock>() || portal.touching<obj_secretdestroyable>();
}

void secret_open_portal(int trigger) {
  // Rules ask again in every frame, so a portal that is still walled in opens after its wall
  // breaks, if the rule is still due.
  for (auto& portal : all<obj_secretportal>())
    if (portal.trigger == trigger && !portal.active && !portal.used() && !walled_in(portal)) portal.active = true;
}

void secret_close_portal(int trigger, bool instant) {
  for (auto& portal : all<obj_secretportal>()) {
    // `is_shut` is true from the first frame of closing, so a rule that shuts in every frame does
    // not disturb the animation.
    if (portal.trigger != trigger || portal.is_shut()) continue;
    portal.active = false;  // the portal then closes by itself
    if (instant) secret_close_portalID(portal);
  }
}

void obj_ghostcollectibles::draw() {
  for (const Ghost& ghost : ghosts) draw::sprite(ghost.sprite, 0, ghost.x, ghost.y, {.alpha = 0.4});
}
