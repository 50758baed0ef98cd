#include "attic/enemies/pieces.h"

#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_enemybandaid)
DEFINE_KIND(obj_chargeenemyhitbox)
DEFINE_KIND(obj_baddiecollisionboxother)
DEFINE_KIND(obj_enguardehitbox)
DEFINE_KIND(obj_banditobomb)
DEFINE_KIND(obj_arenaspawnpoint)
DEFINE_KIND(obj_enemyrain)
DEFINE_KIND(obj_baddiegibsstick)
DEFINE_KIND(obj_baddietombcontroller)

static void follow(Instance& follower, const Instance& enemy) {
  follower.x = enemy.x;
  follower.y = enemy.y;
  follower.scale_x = enemy.scale_x;
}

void obj_enemybandaid::end_step() {
  if (!baddieid) return destroy(*this);
  follow(*this, *baddieid);
}

void obj_chargeenemyhitbox::step() {
  if (!baddieID || !baddieID->thrown || baddieID->state != states::stun) return destroy(*this);
  follow(*this, *baddieID);
  scale_x = -scale_x;
}
void obj_chargeenemyhitbox::touch(obj_baddiecollisionbox& box) {
  if (!box.baddieID || box.baddieID == baddieID) return;
  obj_baddie& enemy = *box.baddieID;
  if (!enemy.takes_more_hits() && !enemy.invincible && enemy.killbyenemy && enemy.destroyable &&
      enemy.state != states::grabbed)
    destroy(enemy);
}

void obj_baddiecollisionboxother::step() {
  if (!baddieID) return destroy(*this);
  follow(*this, *baddieID);
}
void obj_baddiecollisionboxother::touch(obj_player& player) {
  const bool strikes = player.instakillmove || player.is(traits::grabs);
  if (!baddieID || !baddieID->stun || !strikes) return;
  player.scr_pummel();
  kill();
}

void obj_baddiecollisionboxother::kill() {
  if (!baddieID) return;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  burst(*this);
  destroy(*baddieID);
  destroy(*this);
}

void obj_enguardehitbox::step() {
  if (!baddieID || baddieID->state != states::enguarde) return destroy(*this);
  follow(*this, *baddieID);
  x += 48 * scale_x;
  y += 48;
}

void obj_enemyrain::alarm(int) {
  alarms[0] = 150;
  const auto* player = first<obj_player1>();
  if (!player || count<obj_baddie>() >= 20) return;
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  const double at = std::clamp(player->x + chance.real(-500, 500), 200.0, std::max(room_width() - 200.0, 200.0));
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), at, player->y - 200));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  make<obj_pizzaportalfade>(enemy.x, enemy.y);
}

void obj_baddiegibsstick::create() {
  sprite = spr_baddiegibs;
  frame = chance.whole(0, frames() - 1);
  frame_speed = 0;
  grav = 0.4;
  depth = -1;
}
void obj_baddiegibsstick::step() {
  if (rests) return;
  if (scr_solid(x + hsp, y)) hsp = -hsp;
  scr_collide();
  rests = grounded;
  auto* controller = first<obj_baddietombcontroller>();
  if (rests && controller) controller->baddietomb.push_back({current_room(), x, y});
}

void obj_baddietombcontroller::room_start() {
  for (const auto& tomb : baddietomb)
    if (tomb.room == current_room()) make<obj_baddiegibsstick>(tomb.x, tomb.y).rests = true;
}
