/*
 * Watches parts of a room and sends notifications about them. One kind of area calls its `watch`
 * until `report` stores the id in `global.saveroom`, where `room_start` finds it on a later visit.
 * The other lists the living enemies that it touches when its alarm rings, and then reports each
 * one that no longer exists.
 */
#include "menus/achievements/areas.h"

#include "enemies/framework/baddie.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"

DEFINE_KIND(obj_achievement_custom)
DEFINE_KIND(obj_achievement_enemiesdead)

obj_achievement_custom::obj_achievement_custom() {
  sprite = spr_achievement_custom;
  visible = false;
}

// `saveroom` remembers for the rest of the run which areas have reported.
void obj_achievement_custom::room_start() { active |= global.saveroom.holds(id()); }

void obj_achievement_custom::step() {
  if (watch && !active) watch(*this);
}

void obj_achievement_custom::report() {
  active = true;
  global.saveroom.add(id());
  notification_push(Notice::custom_trigger);
}

void scr_custom_notification_destructibles(obj_achievement_custom& area) {
  area.watch = [](obj_achievement_custom& self) {
    // An area that touches nothing breakable from the start reports the first time this is called.
    if (!self.touching<obj_destructibles>()) self.report();
  };
}

obj_achievement_enemiesdead::obj_achievement_enemiesdead() {
  sprite = spr_achievement_enemiesdead;
  visible = false;
}

// Searches the members directly: queries skip enemies that sleep far from the view.
void obj_achievement_enemiesdead::alarm(int) {
  for (const Instance* enemy : obj_baddie::kind.members)
    if (enemy->alive() && box().touches(enemy->box())) baddie_arr.push_back({enemy, &enemy->own_kind()});
}

void obj_achievement_enemiesdead::step() {
  // Only existence is tested, so an enemy that has left the area is still watched. Returning false
  // drops the entry, and each is reported once.
  keep_if(baddie_arr, [](const Watched& watched) {
    if (watched.enemy.exists()) return true;
    notification_push(Notice::watched_enemy_gone, {watched.kind, current_room()});
    return false;
  });
}
