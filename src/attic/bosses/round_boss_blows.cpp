// What a touch and a blow do in a fight in rounds, to the boss and to the player.

#include "attic/bosses/round_boss.h"

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/rounds.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- Touches -----------------------------------------------------------------------------------

void par_boss::touch(Instance& other) {
  if (auto* player = other.as<obj_player>()) {
    touch_player(*player);
  } else if (auto* lunge = other.as<obj_lungehitbox>()) {
    if (can_be_hurt()) lunge->strike(*this);
  } else if (other.is<obj_shotgunbullet>()) {
    be_shot(other);
  }
}

// A parry throws the boss straight up. `boss_hurt` stores the player's move as any blow does, so the move that he had
// before his taunt is put back.
void par_boss::touch(obj_parryhitbox& parry) {
  if (!boss_hurtstates.contains(state) || boss_unparryablestates.contains(state)) return;
  if (parry.collisioned || !parry.player_id) return;
  obj_player& player = *parry.player_id;
  const int state_before = player.tauntstoredstate;
  const Sprite look_before = player.tauntstoredsprite;
  const double speed_before = player.tauntstoredmovespeed;
  boss_hurt(30, player);
  hitvsp = -14;
  hithsp = movespeed = 0;
  player.tauntstoredstate = state_before;
  player.tauntstoredsprite = look_before;
  player.tauntstoredmovespeed = speed_before;
  parry.parry(*this);
}

void par_boss::be_shot(Instance& bullet) {
  if (can_be_hurt()) boss_hurt_noplayer(30, bullet.scale_x < 0 ? -1 : 1);
}

// The boss's state decides whether his touch hurts the player. While he does not attack, the player's state decides
// whether it hurts the boss.
void par_boss::touch_player(obj_player& player) {
  if (attacking) {
    const auto blow = boss_hurtstates.find(state);
    if (blow == boss_hurtstates.end()) return;
    player_hurt(blow->second, player);
    lastplayerid = player;
    return;
  }
  const auto blow = player_hurtstates.find(player.state);
  if (invincible || blow == player_hurtstates.end()) return;
  lastplayerid = player;
  be_safe(25);
  boss_hurt(blow->second, player);
}

// ---- Blows -------------------------------------------------------------------------------------

// A `SUPER_` function has what a blow does to every boss. The function without that prefix is how most bosses take the
// blow, and single bosses override it.

void scatter(const Instance& at, int of_each) {
  for (int i = 0; i < of_each; ++i) {
    make<obj_slapstar>(at.x, at.y);
    make<obj_baddiegibs>(at.x, at.y);
  }
  shake(3, 3);
}

// A boss who is struck twice after an attack strikes back as soon as he lands.
void par_boss::answer_back() {
  if (targetstunned > 0) {
    targetstunned = std::max(targetstunned - targetstunnedminus(), 1);
    attack_cooldown = 0;
  } else {
    targetstunned = 150;
  }
}

void par_boss::lose(double damage) {
  if (important) hp -= damage;
  if (auto* fight = first<obj_bosscontrollerOLD>(); fight && !in_super_attack()) fight->super += 30;
}

void par_boss::be_thrown(double to_side, double up, int frames) {
  if (in(states::hit, states::chainsaw)) {  // he trembles: put him back to where he was struck first
    x = hitX;
    y = hitY;
  }
  hold(frames);
  hithsp = to_side;
  hitvsp = up;
  state = states::hit;
}

static constexpr int blow_enters = 6;  // drawing with which the player's blow, or his dash, begins here

void par_boss::boss_hurt(double damage, obj_player& player) {
  answer_back();
  SUPER_boss_hurt(damage, player);
  targetxscale = -player.xscale;
}

void par_boss::SUPER_boss_hurt(double damage, obj_player& player) {
  lose(damage);
  const bool parries = player.state == states::parry;
  if (player.state == states::handstandjump) {  // the blow ends his dash
    player.state = states::finishingblow;
    player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                               player.spr_finishingblow4, player.spr_finishingblow5}));
    player.frame = blow_enters;
  }
  player.hit_stop(8);

  scale_x = -player.xscale;
  ++jugglecount;
  movespeed = parries ? 0 : 7 + 2 * jugglecount;
  be_thrown(player.xscale * movespeed, parries ? -14 : -9);
  make<obj_parryeffect>(x, y);
  scatter(player, 3);
}

void par_boss::boss_hurt_noplayer(double damage, int way) {
  answer_back();
  SUPER_boss_hurt_noplayer(damage, way);
}

void par_boss::SUPER_boss_hurt_noplayer(double damage, int way) {
  lose(damage);
  scale_x = -way;
  be_thrown(15 * way, -8);
  make<obj_parryeffect>(x, y);
  scatter(*this, 3);
}

void knock_back(obj_player& player, const Instance& from, int hitstunned, int frames) {
  if (player.in(states::hit, states::chainsaw)) {
    player.x = player.hitX;
    player.y = player.hitY;
  }
  player.xscale = sign(from.x - player.x);
  if (player.xscale == 0) {  // at the same place: the player faces the boss, or the way that the shot flies
    const int way = from.scale_x > 0 ? 1 : -1;
    player.xscale = from.is<par_boss>() ? -way : way;
  }
  player.hitxscale = player.xscale;
  player.hitX = player.x;
  player.hitY = player.y;
  player.hitLag = frames;
  player.hithsp = 15;
  player.hitvsp = -8;
  player.hitstunned = hitstunned;
  player.state = states::hit;
  player.sprite = player.spr_hurt;
  make<obj_parryeffect>(from.x, from.y);
}

// The boss's attack goes on after it, unless he overrides this.
void par_boss::player_hurt(double damage, obj_player& player) {
  if (player.inv_frames || parries_now(player)) return;
  hitstate = state;
  hithsp = hsp;
  hitvsp = vsp;
  SUPER_player_hurt(damage, player);
  player.inv_frames = true;
  player.alarms[obj_player::inv_frames_end] = 15;
}

void par_boss::SUPER_player_hurt(double damage, obj_player& player) {
  if (auto* fight = first<obj_bosscontrollerOLD>()) {
    fight->player_hp -= damage;
    fight->super += 80;
  }
  hold(8);
  state = states::chainsaw;
  int stun = 100;  // frames
  if (player.hitstunned > 0) stun = std::max(player.hitstunned - 50, 1);  // he still reels from another blow
  knock_back(player, *this, stun);
  scatter(player, 2);
}

// ---- The last blow -----------------------------------------------------------------------------

static constexpr int last_blow_holds = 180;  // frames for which both stand still

void par_boss::boss_destroy(obj_player& player) { SUPER_boss_destroy(player); }

// Both are held in the middle of the room for the winning blow.
void par_boss::SUPER_boss_destroy(obj_player& player) {
  finished = true;
  depth = player.depth;
  camera_zoom(1, 0.1);
  if (player.in(states::fistmatch, states::superattack, states::parry, states::backbreaker,
                states::playersuperattack)) {
    player.state = states::handstandjump;
    player.sprite = spr_player_attackdash;
    player.frame = blow_enters;
  }
  player.hit_stop(last_blow_holds);
  player.x = player.hitX = room_width() / 2;
  player.y = player.hitY = room_height() / 2;

  scale_x = -player.xscale;
  be_thrown(15 * player.xscale, -8, last_blow_holds);
  x = hitX = player.x + 16 * player.xscale;
  y = hitY = player.y - 5;
  thrown = destroyable = colliding = true;
  grounded = false;
  make<obj_parryeffect>(x, y);
  scatter(player, 3);
}

void par_boss::player_destroy(obj_player& player) { SUPER_player_destroy(player); }

void par_boss::SUPER_player_destroy(obj_player& player) {
  playerdestroyed = true;
  depth = player.depth;
  camera_zoom(1, 0.1);
  x = room_width() / 2;
  y = room_height() / 2;
  hold(last_blow_holds);
  hitstate = states::arenaround;
  hithsp = -facing() * 8;
  hitvsp = -4;
  state = states::chainsaw;

  player.state = states::normal;  // else `knock_back` would put him back to an earlier blow
  player.x = x + 16 * facing();
  player.y = y - 5;
  constexpr int for_good = 10000;  // frames for which the player lies
  knock_back(player, *this, for_good, last_blow_holds);
  player.show(spr_player_outofpizza1);
  shake(3, 3);
}
