// An enemy that a player beats where it stands: state `pummel`.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"

// A quick punch. It sends an enemy flying that had no hit points left.
static void punch(obj_baddie& enemy, obj_player& who) {
  const bool was_beaten = enemy.hp <= 0;
  who.sprite = chance.one_of({who.spr_suplexmash1, who.spr_suplexmash2, who.spr_suplexmash3, who.spr_suplexmash4});
  --enemy.hp;
  if (!was_beaten) return;
  who.state = states::tackle;
  who.movespeed = 5;
  enemy.state = states::stun;
  enemy.grav = 0;
  enemy.hsp = 25 * who.facing();
  enemy.vsp = -2;
}

// A slap with up or down held, which ends the beating.
static void knock_up(obj_baddie& enemy, obj_player& who) {
  who.state = states::punch;
  if (who.key_up) {
    who.sprite = who.spr_breakdanceuppercut;
    who.vsp = -14;
    who.movespeed = 2;
  } else {
    who.sprite = who.spr_breakdance;
    who.vsp = -4;
    who.movespeed = 9;
  }
  enemy.hp -= 2;
  if (enemy.hp <= 0) {
    enemy.state = states::stun;
  } else {
    enemy.state = states::staggered;
    enemy.stunned = 100;
    enemy.stuntouchbuffer = 50;
  }
  enemy.hsp = 8 * who.facing();
  enemy.vsp = -14;
  make<obj_highjumpcloud2>(who.x, who.y);
}

// The player has let go. The enemy staggers away from him.
static void end_beating(obj_baddie& enemy, const obj_player& who) {
  enemy.state = states::staggered;
  enemy.stagger_dir = who.facing();
  enemy.stagger_buffer = stagger_frames;
  enemy.hsp = 0;
}

void obj_baddie::scr_enemy_pummel() {
  obj_player& who = *holder();
  sprite = stunfallspr;
  x = who.x + 16 * who.facing();
  y = who.y;
  scale_x = -who.facing();
  if (who.state != states::pummel) return end_beating(*this, who);
  if (who.sprite != who.spr_grab) return;
  const bool punches = who.key_slap2, knocks_up = who.key_slap && (who.key_up || who.key_down);
  if (punches) punch(*this, who);
  else if (knocks_up) knock_up(*this, who);
  else return;
  who.frame = 0;
  burst(who, 1);
}
