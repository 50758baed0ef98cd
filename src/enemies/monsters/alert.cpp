#include "enemies/monsters/alert.h"

#include "enemies/monsters/monsters.h"
#include "enemies/monsters/pineapple_monster.h"
#include "enemies/monsters/sentries.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/widgets.h"
#include "presentation/music.h"
#include "presentation/scenery/decorations.h"
#include "sprites.h"

DEFINE_KIND(obj_monstergate)
DEFINE_KIND(obj_soundtrap)

// Rouses the monster. While it is out of view, an icon at the edge shows where it is.
static void alert(obj_monster& monster) {
  monster.state = states::monsteralert;
  auto& icon = make<obj_objecticontracker>(monster.x, monster.y);
  icon.objectID = monster;
  icon.sprite = spr_monsteralert;
  icon.frame_speed = 0.18;
}

void scr_monster_activate(const Instance& caller) {
  const bool in_secret = exists<SecretRoom>();
  if (!in_secret) notification_push(Notice::monsters_alerted, {current_room(), caller.own_kind()});
  for (auto& monster : all<obj_monster>())
    if (monster.state == states::monsteridle) alert(monster);
  for (auto& gate : all<obj_monstergate>()) gate.open();
  instance_create_unique<obj_kidspartybg>(0, 0);  // the pattern of a hunt, over the whole room
  const bool changes_music = !global.panic && !in_secret;
  if (auto* music = first<obj_music>(); music && changes_music) music->start_chase();
}

void scr_monster_deactivate(bool stopmusic) {
  for (auto& monster : all<obj_monster>()) {
    monster.go_home();
    monster.room_start();  // as at the start, a monster of pizza time waits for it again
  }
  for (auto& icon : all<obj_objecticontracker>())
    if (icon.sprite == spr_monsteralert) remove(icon);
  for (auto& gate : all<obj_monstergate>()) gate.shut();
  for (auto& zone : all<obj_pineapplemonsterzone>()) zone.shot = false;
  for (auto& sentry : all<Sentry>()) {
    sentry.calm_down();
    if (exists<SecretRoom>()) remove(sentry);  // a player who was caught there finds none
  }
  sound_event_instance_stop(global.snd_alarm);
  if (auto* music = first<obj_music>(); music && stopmusic) music->end_chase();
}

// ---- Gate and trap -----------------------------------------------------------------------------

obj_monstergate::obj_monstergate() {
  sprite = spr_monstergate;
  frame_speed = 0;
  depth = 5;
}

void obj_monstergate::create() {
  solidID = make<obj_solid>(x, y);
  solidID->sprite = sprite;
  solidID->scale_x = scale_x;
  solidID->scale_y = scale_y;
}

void obj_monstergate::step() {
  constexpr double rises_by = 12;  // pixels a frame
  if (active) y = Approach(y, start_y - sprite->height * scale_y, rises_by);
}

void obj_monstergate::open() {
  if (!active) sound_event_one_shot_3d("event:/sfx/misc/gaterise", x, y);
  active = true;
  frame_speed = 0.35;
  if (solidID.exists()) put_to_sleep(*solidID);  // a sleeping wall stops nobody
}

void obj_monstergate::shut() {
  active = false;
  frame = frame_speed = 0;
  y = start_y;
  if (solidID.exists()) wake(*solidID);
}

obj_soundtrap::obj_soundtrap() {
  sprite = spr_soundtrap;
  frame_speed = 0.15;
  depth = 5;
}

void obj_soundtrap::touch(obj_player& player) {
  if (player.state == states::fireass || player.beyond_reach()) return;
  player.state = states::fireass;
  player.movespeed = player.hsp;  // with its sign: in this state he flies on the way he ran
  player.vsp = -21;
  player.show(player.spr_scaredjump1);
  scr_monster_activate(player);
}
