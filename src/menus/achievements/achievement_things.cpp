#include "menus/achievements/achievement_things.h"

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

// `saveroom` remembers for the rest of the run that the notification is sent.
void obj_achievement_custom::room_start() { active |= global.saveroom.holds(id()); }

void obj_achievement_custom::step() {
  const bool was_sent = active;
  if (watch) watch(*this);
  if (active && !was_sent) global.saveroom.add(id());
}

void scr_custom_notification_destructibles(obj_achievement_custom& area) {
  area.watch = [](obj_achievement_custom& self) {
    const bool all_are_broken = !self.touching<obj_destructibles>();
    if (self.active || !all_are_broken) return;
    self.active = true;
    notification_push(Notice::custom_trigger, {current_room()});
  };
}

obj_achievement_enemiesdead::obj_achievement_enemiesdead() {
  sprite = spr_achievement_enemiesdead;
  visible = false;
}

// The room has made its enemies. Searches the members directly: queries skip enemies that sleep far from the view.
void obj_achievement_enemiesdead::alarm(int) {
  for (const Instance* enemy : obj_baddie::kind.members)
    if (enemy->alive() && box().touches(enemy->box())) baddie_arr.push_back({enemy, &enemy->own_kind()});
}

void obj_achievement_enemiesdead::step() {
  keep_if(baddie_arr, [](const Watched& watched) {
    if (watched.enemy.exists()) return true;
    notification_push(Notice::watched_enemy_gone, {watched.kind, current_room()});
    return false;
  });
}
