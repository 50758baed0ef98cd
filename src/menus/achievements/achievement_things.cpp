// What watches a room for an achievement.

#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "menus/achievements/achievements.h"
#include "sprites.h"

DEFINE_KIND(obj_achievement_custom)
DEFINE_KIND(obj_achievementviewer)

obj_achievement_custom::obj_achievement_custom() {
  sprite = spr_achievement_custom;
  visible = false;
}

void obj_achievement_custom::room_start() { active |= global.saveroom.holds(id()); }

void obj_achievement_custom::step() {
  const bool before = active;
  if (watch) watch(*this);
  if (active != before) global.saveroom.add(id());
}

void scr_custom_notification_destructibles(obj_achievement_custom& area) {
  area.watch = [](obj_achievement_custom& self) {
    if (self.active || self.touching<obj_destructibles>()) return;
    self.active = true;
    notification_push(Notice::custom_trigger, {current_room()});
  };
}
