#include "enemies/roster/set_pieces/dragon.h"

#include "enemies/framework/grip.h"
#include "enemies/framework/remains.h"
#include "global.h"
#include "level/cycle/finds/treasures.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_cheesedragon)
DEFINE_KIND(obj_cheesedragonflames)
DEFINE_KIND(obj_bowlingball)

static constexpr int attack_pause = 400;  // frames from one attack to the next

void obj_cheesedragon::create() {
  sprite = mask = spr_cheesedragon_idle;
  frame_speed = 0.35;
  alarms[attack_alarm] = attack_pause;
}

// A dragon that was beaten before is gone. A key that was left lying is still there.
void obj_cheesedragon::room_start() {
  if (!global.baddieroom.holds(id())) return;
  leave_key();
  remove(*this);
}

// ---- Its attacks -------------------------------------------------------------------------------

void obj_cheesedragon::begin(Phase next) {
  constexpr Sprite looks[] = {spr_cheesedragon_idle, spr_cheesedragon_stomp, spr_cheesedragon_breath,
                              spr_cheesedragon_hurt, spr_cheesedragon_goingup};  // in the order of `Phase`
  phase = next;
  show(looks[next]);
}

bool obj_cheesedragon::spits_flames() const {
  return phase == breathes && picture() >= breathes_from && picture() <= breathes_until;
}

void obj_cheesedragon::alarm(int which) {
  if (which == attack_alarm) {
    begin(stomps_next ? stomps : breathes);
    alarms[attack_alarm] = attack_pause;
  } else if (which == flame_alarm) {
    make<obj_cheesedragonflames>(x - 50, y + chance.whole(0, 100));
    if (spits_flames()) alarms[flame_alarm] = 30;
  }
}

void obj_cheesedragon::step() {
  if (phase == flies_away) return fly_away();
  if (phase == stomps && picture() == stomps_on && !attacked) stomp();
  if (spits_flames() && !alarms[flame_alarm].running()) alarms[flame_alarm] = 1;  // the first flame
  if (phase != rests && at_last_frame()) end_animation();
}

void obj_cheesedragon::stomp() {
  attacked = true;
  for (auto& enemy : all<obj_baddie>()) {
    if (!enemy.grounded) continue;
    enemy.hsp = 0;
    enemy.vsp = -11;
  }
  shake(20, 60);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  for (auto& player : all<obj_player1>())
    for (int i = -2; i <= 2; ++i) make<obj_bowlingball>(player.x + 125 * i, -10);  // above the room
}

// After a hit the dragon flies away. After an attack it rests, and chooses the next one.
void obj_cheesedragon::end_animation() {
  if (phase == reels) return begin(flies_away);
  begin(rests);
  attacked = false;
  stomps_next = chance.whole(0, 1);
}

void obj_cheesedragon::fly_away() {
  y -= 4;
  if (y <= -1000) destroy(*this);  // far above the room
}

// ---- What touches it ---------------------------------------------------------------------------

void obj_cheesedragon::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  player.xscale = 1;
  knock_back(player, /*hsp=*/-6, /*vsp=*/-4);
}

void obj_cheesedragon::show_hit() const {
  for (int i = 0; i < 5; ++i) {
    make<obj_baddiegibs>(x, y);
    make<obj_slapstar>(x, y);
  }
  shake(10, 30);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
}

void obj_cheesedragon::touch(obj_junk& junk) {
  show_hit();
  if (lastform) {
    auto& body = make<obj_sausageman_dead>(x, y);
    body.sprite = spr_cheesedragon_hurt;
    body.frame = 4;  // the picture in which it lies dead
    return destroy(*this);
  }
  global.baddieroom.add(id());  // already now: it flies away, and is not back on the next visit
  destroy(junk);
  begin(reels);
  alarms[attack_alarm].stop();
}

void obj_cheesedragon::destroyed() {
  global.baddieroom.add(id());
  leave_key();
}

void obj_cheesedragon::leave_key() {
  if (lastform && !global.giantkey) make<obj_giantkey>(x, y);
}

// ---- Flames and balls --------------------------------------------------------------------------

void obj_cheesedragonflames::create() {
  sprite = spr_cheesedragonflames;
  frame_speed = 0.35;
  scale_x = -1;
  depth = -7;
}
void obj_cheesedragonflames::step() {
  x -= 4;
  if (outside_room()) remove(*this);
}
void obj_cheesedragonflames::touch(obj_player& player) {
  if (player.scr_transformationcheck() && !player.beyond_reach()) set_on_fire(player, /*rise=*/25);
}

void obj_bowlingball::create() {
  sprite = spr_bowlingball;
  frame_speed = 0;
}
void obj_bowlingball::step() {
  const double top_speed = drop ? 10 : 5;  // pixels a frame
  if (vsp < top_speed) vsp += grav;
  x += hsp;
  y += std::floor(vsp);
  if (y > room_height() + 50) remove(*this);
}
void obj_bowlingball::touch(obj_player& player) {
  if (drop || player.beyond_reach()) return;
  drop = true;
  make<obj_stompeffect>(x, y);
  sound_event_one_shot_3d("event:/sfx/enemies/stomp", x, y);
  player.state = states::stunned;
  player.show(player.spr_stunned);
  hsp = 3;
  vsp = -5;
  shake(10, 30);
}
