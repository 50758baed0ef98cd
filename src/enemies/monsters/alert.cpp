#include "enemies/monsters/alert.h"

#include "enemies/monsters/monsters.h"
#include "enemies/monsters/sentries.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "engine/room.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/widgets.h"
#include "presentation/music.h"
#include "presentation/scenery/decorations.h"
#include "sprites.h"

DEFINE_KIND(obj_monstergate)
DEFINE_KIND(obj_soundtrap)
DEFINE_KIND(obj_pineapplemonster)
DEFINE_KIND(obj_pineapplemonsterzone)

void scr_monster_activate(const Instance& caller) {
  const bool in_secret = exists<SecretRoom>();
  if (!in_secret) notification_push(Notice::monsters_alerted, {current_room(), caller.own_kind()});
  for (auto& monster : all<obj_monster>()) {
    if (monster.state != states::monsteridle) continue;
    monster.state = states::monsteralert;
    auto& icon = make<obj_objecticontracker>(monster.x, monster.y);
    icon.objectID = monster;
    icon.sprite = spr_monsteralert;
    icon.frame_speed = 0.18;
  }
  for (auto& gate : all<obj_monstergate>()) gate.open();
  instance_create_unique<obj_kidspartybg>(0, 0);
  if (auto* music = first<obj_music>(); music && !global.panic && !in_secret) music->start_chase();
}

void scr_monster_deactivate(bool stopmusic) {
  for (auto& monster : all<obj_monster>()) {
    monster.go_home();
    monster.room_start();
  }
  for (auto& icon : all<obj_objecticontracker>())
    if (icon.sprite == spr_monsteralert) remove(icon);
  for (auto& gate : all<obj_monstergate>()) gate.shut();
  for (auto& zone : all<obj_pineapplemonsterzone>()) zone.shot = false;
  for (auto& sentry : all<Sentry>()) {
    sentry.calm_down();
    if (exists<SecretRoom>()) remove(sentry);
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
  if (active) y = Approach(y, start_y - sprite->height * scale_y, 12);
}

void obj_monstergate::open() {
  if (!active) sound_event_one_shot_3d("event:/sfx/misc/gaterise", x, y);
  active = true;
  frame_speed = 0.35;
  if (solidID.exists()) put_to_sleep(*solidID);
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

// ---- The pineapple -----------------------------------------------------------------------------

obj_pineapplemonster::obj_pineapplemonster() : content(&obj_pineappleprojectilespawn::kind) {
  alpha = 0;
  frame_speed = 0;
}

void obj_pineapplemonster::choose_look() {
  sprite = chance_of_looks.one_of({spr_pineapplemonster1, spr_pineapplemonster2, spr_pineapplemonster3});
  frame = 0;
}

void obj_pineapplemonster::step() {
  constexpr int screams_after = 3;  // frame
  if (frame > screams_after && !has_screamed_) {
    has_screamed_ = true;
    sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
  }
  if (fadeout) {
    alpha -= 0.1;
    if (sunk_to(alpha, 0)) remove(*this);
  } else if (frame_speed == 0) {
    alpha += 0.1;
    if (reached(alpha, 1)) frame_speed = 0.35;
  }
}

void obj_pineapplemonster::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
  if (fadeout) return;
  fadeout = true;
  if (monster) scr_monster_activate(*this);
  if (!content) return;
  const bool flies_off = content == &obj_bazooka::kind;  // it hatches from a pineapple of its own
  make(flies_off ? obj_pineappleprojectilespawn::kind : *content, x, y);
  create_particle(x, y, Puff::poof);
}

void obj_pineapplemonster::touch(obj_shotgunbullet&) {
  monster_remains(*this, spr_monsterpineapple_dead);
  if (global.baddieroom.add(id())) {
    global.escaperoom.add(id());
    ++global.combo;
    ++global.enemykilled;
  }
  global.combotime = 60;
  remove(*this);
}

obj_pineapplemonsterzone::obj_pineapplemonsterzone() : content(&obj_pineappleprojectilespawn::kind) {
  sprite = spr_pineapplemonsterzone;
  visible = false;
}

void obj_pineapplemonsterzone::touch(obj_player&) {
  if (!global.panic || shot) return;
  shot = true;
  const Point centre = middle(box());
  auto& pineapple = make<obj_pineapplemonster>(centre.x, centre.y);
  pineapple.monster = monster;
  pineapple.content = content;
}
