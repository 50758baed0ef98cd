// An enemy that a player beats where it stands (`pummel`), its stagger after that, and the push of a player's lunge.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"

// A quick punch. It sends an enemy flying that had no hit points left.
static void punch(obj_baddie& enemy, obj_player& player) {
  const bool sends_it_off = enemy.hp <= 0;
  player.sprite =
      chance.one_of({player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3, player.spr_suplexmash4});
  --enemy.hp;
  if (!sends_it_off) return;
  player.state = states::tackle;
  player.movespeed = 5;
  enemy.state = states::stun;
  enemy.grav = 0;
  enemy.hsp = 25 * player.facing();
  enemy.vsp = -2;
}

// The player leaps, and kicks the enemy into the air. That ends the beating.
static void kick_up(obj_baddie& enemy, obj_player& player) {
  player.state = states::punch;
  if (player.key_up) {
    player.sprite = player.spr_breakdanceuppercut;
    player.vsp = -14;
    player.movespeed = 2;
  } else {
    player.sprite = player.spr_breakdance;
    player.vsp = -4;
    player.movespeed = 9;
  }
  enemy.hp -= 2;
  if (enemy.hp <= 0) {
    enemy.state = states::stun;
  } else {
    enemy.state = states::staggered;
    enemy.stunned = 100;
    enemy.stuntouchbuffer = 50;
  }
  enemy.hsp = 8 * player.facing();
  enemy.vsp = -14;
  make<obj_highjumpcloud2>(player.x, player.y);
}

void obj_baddie::scr_enemy_pummel() {
  obj_player& player = *holder();
  sprite = stunfallspr;
  x = player.x + 16 * player.facing();
  y = player.y;
  scale_x = -player.facing();
  if (player.state != states::pummel) {  // he has let go
    state = states::staggered;
    hsp = 0;
    return start_stagger(player.facing());
  }
  const bool is_ready = player.sprite == player.spr_grab;  // his last blow is over
  if (!is_ready) return;
  if (player.key_slap2) punch(*this, player);
  else if (player.key_slap && (player.key_up || player.key_down)) kick_up(*this, player);
  else return;
  player.frame = 0;
  burst(player, 1);
}

// ---- Staggered ---------------------------------------------------------------------------------

static constexpr int has_hopped = -1;  // the value of `stagger_buffer` from the hop on

void obj_baddie::start_stagger(double direction) {
  stagger_buffer = 45;
  stagger_dir = direction;
}

// The enemy stands still, hops, and walks on.
void obj_baddie::scr_enemy_staggered() {
  sprite = stunfallspr;
  if (stuntouchbuffer > 0) --stuntouchbuffer;
  if (stagger_buffer > 0) {
    hsp = 0;
    --stagger_buffer;
  } else if (stagger_buffer != has_hopped) {
    stagger_buffer = has_hopped;
    vsp = -4;
    hsp = stagger_dir;
  } else if (grounded && at_last_frame()) {
    walk_on();
  }
}

// ---- Pushed by a lunge -------------------------------------------------------------------------

static bool a_player_lunges() {
  constexpr int last_push = 4;  // frame of the lunge
  for (auto& player : all<obj_player>())
    if (player.state == states::lungeattack && player.picture() <= last_push) return true;
  return false;
}

// The lunge pushes the enemy along, and then sends it off.
void obj_baddie::scr_enemy_lungeattack() {
  hsp = -4 * facing();
  vsp = 0;
  if (a_player_lunges()) {
    --hitLag;
    if (hitLag > 0) return;
  }
  state = states::stun;
  stunned = 200;
  hsp = hithsp;
  vsp = hitvsp;
}
