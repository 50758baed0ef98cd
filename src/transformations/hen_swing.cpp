// The blow of the swung hen, and what it does to the things that she hits. Rat blocks and cows have their own handlers
// for it.

#include "enemies/framework/baddie.h"
#include "enemies/roster/flyers/potato.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/blows/spikes.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/hen.h"

DEFINE_KIND(obj_morthitbox)

void obj_morthitbox::add_touches(Kind& kind) {
  add_touch_rows<obj_morthitbox, obj_destructibles, obj_mortblock, obj_electricpotato, obj_spike,
                 obj_baddiecollisionbox, obj_morthook>(kind);
}

void obj_morthitbox::create() {
  sprite = spr_morthitbox;
  visible = false;
  alarms[ends] = 15;  // frames until the blow is over
}

void obj_morthitbox::aim(obj_player& player, int direction) {
  playerid = player;
  angle = direction;
  if (direction == swings_ahead) scale_x = player.xscale;
  else mask = spr_morthitboxup;
  if (direction == swings_down) scale_y = -1;
}

void obj_morthitbox::step() {
  if (!playerid) return;
  if (!has_hen(*playerid)) return remove(*this);
  x = playerid->x;
  y = playerid->y;
}

// The player bounces off what a downward swing has hit, and gets his second jump back. Other swings do not bounce.
void obj_morthitbox::Duva_DownMovement() const {
  if (angle != swings_down) return;
  playerid->doublejump = false;
  playerid->vsp = -14;
}

static void slap(Instance& thing) {
  sound_event_one_shot_3d("event:/sfx/duva/mortslap", thing.x, thing.y);
  destroy(thing);
}

void obj_morthitbox::touch(obj_destructibles& block) {
  if (!block.open_to(*this)) return;
  destroy(block);
  Duva_DownMovement();
}
void obj_morthitbox::touch(obj_mortblock& block) { slap(block); }  // without a bounce
void obj_morthitbox::touch(obj_electricpotato& potato) {
  slap(potato);
  Duva_DownMovement();
}
void obj_morthitbox::touch(obj_spike&) { Duva_DownMovement(); }
void obj_morthitbox::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) knock_out(*box.baddieID);
}

void obj_morthitbox::knock_out(obj_baddie& enemy) {
  const bool vulnerable = enemy.destroyable && !enemy.invincible;
  const bool flies_already = enemy.state == states::hit || enemy.thrown;
  const bool in_hit_stop = playerid->state == states::chainsaw;
  if (!vulnerable || flies_already || in_hit_stop) return;
  sound_event_one_shot_3d("event:/sfx/pep/punch", enemy.x, enemy.y);
  sound_event_one_shot_3d("event:/sfx/duva/mortslap", enemy.x, enemy.y);
  constexpr int hit_stop = 5;  // frames
  enemy.be_struck(hit_stop);
  --enemy.hp;
  enemy.mach3destroy = true;
  enemy.scale_x = -scale_x;
  enemy.hithsp = 10 * scale_x;  // a swing up or down throws every enemy to the right
  enemy.hitvsp = -4;
  Duva_DownMovement();
}

static void pull_to_hook(obj_player& player, const Instance& hook) {
  sound_event_one_shot_3d("event:/sfx/duva/hook", player.x, player.y);
  player.state = states::morthook;
  player.morthookID = hook;
  player.movespeed = 12 * player.xscale;
}

void obj_morthitbox::touch(obj_morthook& hook) {
  for (auto& arc : all<obj_parryeffect>())
    if (arc.follow) remove(arc);  // of the swing that ends here
  make<obj_parryeffect>(hook.x, hook.y + 10).sprite = spr_morthookgrabeffect;
  if (playerid->state != states::morthook && !playerid->beyond_reach()) pull_to_hook(*playerid, hook);
  remove(*this);
}
