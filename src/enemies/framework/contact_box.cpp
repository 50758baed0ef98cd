// What happens when a player touches an enemy. The touch itself never hurts the player.

#include "enemies/framework/baddie.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_baddiecollisionbox)

using Outcome = void(obj_baddie& enemy, obj_player& player);
static Outcome stomp, strike, grab, pogo, bump, pick_up;

// What a touch may come to. All are tried in this order, and each sees what the ones before it have changed.
static constexpr Outcome* outcomes[] = {stomp, strike, grab, pogo, bump, pick_up};

static bool is_open_to_players(const Ref<obj_baddie>& enemy) {
  return enemy && !enemy->invincible && !enemy->in(states::grabbed, states::ghostpossess);
}

void obj_baddiecollisionbox::step() {
  if (!baddieID) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
  for (auto& player : all<obj_player>()) {
    if (player.cutscene || player.is(traits::out_of_play) || !overlaps(player)) continue;
    for (Outcome* outcome : outcomes)
      if (is_open_to_players(baddieID)) outcome(*baddieID, player);
  }
}

// ---- From above --------------------------------------------------------------------------------

static void lie_down(obj_baddie& enemy) {
  enemy.state = states::stun;
  enemy.stunned = std::max(enemy.stunned, 100.0);
}

// A fast rider does not stomp enemies, but runs them down.
bool falls_on(const obj_player& player, const obj_baddie& enemy) {
  constexpr double runs_down_from = 12;  // pixels a frame
  const bool rides_slowly = player.isvavevar && player.ratmount_movespeed < runs_down_from;
  const bool leaps_as_rider = player.state == states::ratmountjump && rides_slowly;
  const bool is_busy = player.attacking || player.sprite == spr_player_mach2jump ||
                       player.sprite == player.spr_stompprep;
  const bool comes_from_above = player.vsp > 0 && player.y < enemy.y;
  return comes_from_above && (leaps_as_rider || player.is(traits::stomps)) && !is_busy;
}

void bounce_off_stomp(obj_player& player, bool high) {
  make<obj_stompeffect>(player.x, player.y + 50);
  player.stompAnim = true;
  player.vsp = high ? -14 : -9;
}

static void press_flat(obj_baddie& enemy, const obj_player& player) {
  enemy.face(player);
  enemy.hsp = 5 * player.xscale;
  if (enemy.grounded && enemy.vsp >= 0) enemy.vsp = -5;
  lie_down(enemy);
  enemy.xscale = 1.4;
  enemy.yscale = 0.6;
}

static void bounce_up(obj_player& player) {
  bounce_off_stomp(player, player.key_jump2 || player.input_buffer_jump > 0);
  player.frame = 0;
  if (player.state != states::jump) return;
  player.jumpstop = true;
  player.sprite = player.spr_stompprep;
}

// The rider's stomp kills, and he bounces up in his own way.
static void stomp_as_rider(obj_baddie& enemy, obj_player& player) {
  player.jumpAnim = player.jumpstop = true;
  player.state = states::ratmountjump;
  player.sprite = player.vedir ? spr_player_ratmountmushroombounce : spr_lonevavevar_jumpstart;
  destroy(enemy);
}

static void stomp(obj_baddie& enemy, obj_player& player) {
  const bool can_be_stomped = enemy.stompable && enemy.stompbuffer <= 0;
  if (!can_be_stomped || !falls_on(player, enemy)) return;
  sound_event_one_shot_3d("event:/sfx/enemies/stomp", player.x, player.y);
  enemy.stompbuffer = 15;
  enemy.stomped();
  if (!enemy.breed->shrugs_off_stomps) press_flat(enemy, player);
  bounce_up(player);
  if (player.isvavevar) stomp_as_rider(enemy, player);
}

// Only a charged pogo is deadly. Any other one stuns the enemy.
static void pogo(obj_baddie& enemy, obj_player& player) {
  const bool comes_down = player.state == states::pogo && player.vsp > 0 && player.sprite != spr_playerN_pogobounce;
  if (!comes_down || enemy.vsp < 0) return;
  player.pogospeedprev = 0;
  if (player.pogochargeactive) {
    enemy.stomped();
    obj_baddiecollisionbox::scr_throwenemy(enemy);
    player.sprite = spr_playerN_pogobouncemach;
  } else {
    enemy.vsp = -3;
    lie_down(enemy);
    sound_event_one_shot_3d("event:/sfx/enemies/stomp", player.x, player.y);
    player.sprite = spr_playerN_pogobounce;
  }
  make<obj_stompeffect>(player.x, player.y + 50);
  player.frame = 0;
  player.movespeed = player.vsp = 0;
}

void obj_baddiecollisionbox::scr_throwenemy(obj_baddie& enemy) {
  --enemy.hp;
  burst(enemy);
  enemy.start_trail();
  enemy.alarms[obj_baddie::bang] = 3;  // frames
  enemy.stunned = 1000;
  enemy.thrown = true;
  enemy.state = states::stun;
  global.combotime = global.heattime = full_combotime;
}

// ---- Grabs -------------------------------------------------------------------------------------

static void take_hold(obj_baddie& enemy, obj_player& player) {
  enemy.state = states::grabbed;
  enemy.set_holder(player);
  player.frame = 0;
}

// A grab dash ends with the enemy in the player's arms, or in a piledriver if he holds up.
static void grab(obj_baddie& enemy, obj_player& player) {
  if (player.state != states::handstandjump || enemy.invtime > 0) return;
  take_hold(enemy, player);
  player.baddiegrabbedID = enemy;
  player.grabbingenemy = true;
  if (player.key_up) {
    player.state = states::superslam;
    player.sprite = player.spr_piledriver;
    player.frame_speed = 0.35;
    player.vsp = -14;
    return;
  }
  player.state = states::grab;
  player.sprite = sunk_to(player.movespeed, 10) ? player.spr_haulingstart : player.spr_swingding;
  if (!player.grounded) player.vsp = -6;
  player.heavy = enemy.breed->heavy;
}

// A player who reaches out on the spot picks the enemy up.
static void pick_up(obj_baddie& enemy, obj_player& player) {
  if (player.state != states::grabbing || enemy.thrown) return;
  take_hold(enemy, player);
  player.state = states::grab;
  player.sprite = player.spr_haulingstart;
  player.movespeed = 0;
  player.heavy = enemy.breed->heavy;
}

// ---- Blows -------------------------------------------------------------------------------------

static void strike(obj_baddie& enemy, obj_player& player) {
  const bool rolls_off = player.state == states::tumble && enemy.breed->tumble_proof;
  const bool can_be_struck = enemy.instantkillable && enemy.invtime == 0 && !rolls_off;
  if (player.instakillmove && can_be_struck) obj_baddiecollisionbox::Instakill(enemy, player);
}

static bool knocks_away(const obj_player& player) {
  const bool rider_dashes = player.shows(spr_player_ratmountattack, spr_lonevavevar_dash);
  const bool runs = rider_dashes || player.in(states::tumble, states::mach2, states::machslide);
  return runs && player.state != states::chainsaw;
}

static bool stands_firm(const obj_baddie& enemy) {
  return enemy.breed->bump_proof || enemy.thrown || enemy.stuntouchbuffer > 0 ||
         enemy.in(states::punch, states::hit, states::chainsawbump, states::chainsaw);
}

// Sends the enemy off in front of the player. `mach2` says that this blow does not kill.
static void knock_away(obj_baddie& enemy, const obj_player& player) {
  constexpr double rises_to = 180;  // pixels above the player, which it would reach in 60 frames if it did not fall
  enemy.state = states::hit;
  enemy.mach2 = true;
  enemy.hitLag = 0;
  enemy.hitX = enemy.x;
  enemy.hitY = enemy.y;
  enemy.hithsp = 12 * player.xscale;
  enemy.hitvsp = (player.y - rises_to - enemy.y) / 60;
  enemy.stuntouchbuffer = 15;
  enemy.invtime = 5;
  enemy.scale_x = -player.xscale;
  enemy.xscale = 0.8;
  enemy.yscale = 1.3;
}

// A running player knocks the enemy away without killing it, and runs on after one frame.
static void bump(obj_baddie& enemy, obj_player& player) {
  if (!knocks_away(player) || stands_firm(enemy)) return;
  sound_event_one_shot_3d("event:/sfx/pep/mach2bump", enemy.x, enemy.y);
  make<obj_bangeffect>(enemy.x, enemy.y);
  knock_away(enemy, player);
  player.hit_stop(0);
  global.combotimepause = 15;
  for (int i = 0; i < 2; ++i) create_debris(player.x, player.y, spr_baddie_debris).vsp = chance_of_looks.whole(-11, -6);
}
