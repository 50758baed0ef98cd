// A grabbed boss is not carried: the player strikes it on the spot, and it flies off. In the rush on the tower's roof a
// whole series of blows comes first, and the view closes in. The player's field `zadivadaz` says that he fights there.

#include "bosses/fight/boss.h"
#include "bosses/fight/boss_effects.h"
#include "bosses/final/rush.h"
#include "frame/screen.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// The place where blows land: just beyond the boss's centre, and half way between the two in height. `spread`: pixels
// by which it may be off
static Point between(const obj_player& player, const Boss& boss, int spread = 0) {
  return {player.x + (boss.x - player.x) * 1.15 + chance_of_looks.whole(-spread, spread),
          player.y + (boss.y - player.y) * 0.5 + chance_of_looks.whole(-spread, spread)};
}

static void throw_stars_and_gibs(const Boss& boss, int of_each) {
  for (int i = 0; i < of_each; ++i)
    for (Kind* piece : {&obj_slapstar::kind, &obj_baddiegibs::kind}) {
      auto& flying = static_cast<obj_parentparticle&>(make(*piece, boss.x, boss.y));
      flying.hsp = chance_of_looks.whole(-11, 11);
      flying.vsp = chance_of_looks.real(-11, -8);
    }
}

// Places the boss where the player's fist will meet it.
static void hold_before_fist(Boss& boss, const obj_player& player) {
  boss.x = player.x + player.supergrabx;
  boss.y = player.y + player.supergraby;
}

static bool is_near_wall(const obj_player& player) {
  constexpr double near_by = 100;  // pixels
  const double to_wall_ahead = player.xscale > 0 ? room_width() - player.x : player.x;
  return to_wall_ahead < near_by;
}

// ---- The grab ----------------------------------------------------------------------------------

static void begin_blows(obj_player& player, Boss& boss) {
  if (boss.elitehit <= 1) boss.destroyable = true;
  player.zadivadaz = boss.in_rush();
  player.punchcount = boss.in_rush() ? boss.blows() : 0;
  player.subhpshot_max = player.punchcount / (boss.zadivadaz_maxsubhp + 1);  // see `count_blow`
  player.subhpshot = player.subhpshot_max;
  player.reposition = boss.in_rush() && is_near_wall(player);
  player.supergrabx = boss.x - player.x;
  player.supergraby = boss.y - player.y;
  player.camzoom = boss.camzoom;
  boss.camzoom = 1;
  player.baddiegrabbedID = boss;
  player.state = states::supergrab;
  player.supergrabstate = states::punch;
  player.next_blow();
  player.frame = player.frames() - 1;  // the first blow lands at once
}

void Boss::scr_boss_grabbed() {
  if (in_rush()) clear_for_blows();
  obj_player& player = *holder();
  const bool is_being_beaten = player.state == states::supergrab && player.baddiegrabbedID == AnyRef(this);
  if (!is_being_beaten) begin_blows(player, *this);
  scale_x = -player.xscale;
  sprite = stunfallspr;
  state = states::supergrab;
}

// ---- One blow after the other ------------------------------------------------------------------

void obj_player::next_blow() {
  randomize_animations(
      {spr_suplexmash1, spr_suplexmash2, spr_suplexmash3, spr_suplexmash4, spr_punch, spr_machpunch1, spr_machpunch2});
  frame = 0;
}

static void raise_fist(obj_player& player, Boss& boss) {
  player.frame_speed = 1;
  player.hsp = Approach(player.hsp, 0, 0.2);
  player.vsp = 0;
  boss.frame_speed = 0.35;
  hold_before_fist(boss, player);
  boss.keep_off_floor();
}

// Each blow brings the boss half the way to a place right in front of the player.
static void bring_closer(obj_player& player) {
  constexpr double in_front = 60;  // pixels
  player.supergrabx += (in_front * player.xscale - player.supergrabx) / 2;
  player.supergraby /= 2;
}

// Moves a player who has come near a wall back towards the middle of the room, blow by blow.
static void keep_from_wall(obj_player& player) {
  if (is_near_wall(player)) player.reposition = true;
  if (player.reposition) player.x += (room_width() / 2 - player.x) * 0.05;
}

static void stop_both(obj_player& player, Boss& boss) {
  player.supergrabstate = states::hit;
  player.hitLag = 2;
  player.hitX = player.x;
  player.hitY = player.y;
  boss.frame_speed = 0;
  boss.hitX = boss.x;
  boss.hitY = boss.y;
}

// Takes a pip off the boss's bar, once every few blows. `subhpshot` counts the blows that come before the next one.
static void count_blow(obj_player& player, Boss& boss) {
  if (wait_out(player.subhpshot, player.subhpshot_max)) --boss.zadivadaz_subhp;
}

static void strike_boss(obj_player& player, Boss& boss) {
  --player.punchcount;
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/pep/punch", player.x, player.y);
  keep_from_wall(player);
  player.hsp = player.tauntstoredmovespeed = 3 * player.xscale;  // `tremble_with_boss` goes on with this push
  stop_both(player, boss);
  count_blow(player, boss);
  throw_stars_and_gibs(boss, 1);
  const Point at = between(player, boss, 5);
  make<obj_parryeffect>(at.x, at.y);
  player.next_blow();
  player.frame = 1;  // the fist stays out until the hit-stop is over
  player.frame_speed = 0;
  scatter_copies(player, player.xscale, &player);
}

static void pummel_boss(obj_player& player, Boss& boss) {
  raise_fist(player, boss);
  const bool blow_lands = player.at_last_frame();
  if (!blow_lands) return;
  bring_closer(player);
  if (player.zadivadaz) {
    const double in_front = std::min(player.depth, boss.depth) - 1;
    show_blow_burst(between(player, boss, 5), /*pace=*/0.4, in_front);
  }
  if (player.punchcount > 0) return strike_boss(player, boss);
  GamepadSetVibration(0, 1, 1, 0.8);
  boss.take_last_punch(player);
}

// Both tremble in the hit-stop of a blow.
static void tremble_with_boss(obj_player& player, Boss& boss) {
  player.hsp = player.vsp = 0;
  const int strength = player.hitLag > 0 ? 4 : 0;
  player.x = player.hitX + chance.whole(-strength, strength);
  player.y = player.hitY + chance.whole(-strength, strength);
  boss.x = boss.hitX + chance.whole(-strength, strength);
  boss.y = boss.hitY + chance.whole(-strength, strength);
  const bool over = player.hitLag <= 0;
  --player.hitLag;
  if (!over) return;
  player.supergrabstate = states::punch;
  player.hsp = player.tauntstoredmovespeed;  // the push of the blow
}

// ---- The last blow -----------------------------------------------------------------------------

void Boss::show_finishing_punch(obj_player& player) {
  player.show(chance.one_of({spr_player_finishingpunch1, spr_player_finishingpunch2, spr_player_finishingpunch3,
                             spr_player_finishingpunch4}));
}

void Boss::take_last_punch(obj_player& player) {
  hold_before_fist(*this, player);
  if (touching<obj_solid>()) {  // the player's own place is free
    x = player.x;
    y = player.y - row->struck_at.above_player;
  }
  keep_off_floor();
  if (elitehit <= 1) destroyable = true;
  show_finishing_punch(player);
  player.supergrabstate = states::finishingblow;
  player.shot = false;  // the boss is still to be thrown
}

static void throw_boss(obj_player& player, Boss& boss) {
  player.shot = true;
  sound_event_one_shot_3d("event:/sfx/pep/punch", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  GamepadSetVibration(player.is<obj_player1>() ? 0 : 1, 0.8, 0.8, 0.65);
  player.movespeed = -8 * player.xscale;
  player.tauntstoredstate = states::mach3;  // the boss flies as after a blow at full speed
  boss.scale_x = -player.xscale;
  boss.zadivadaz_subhp = 0;
  boss.linethrown = true;
  boss.send_flying(player, 5, player.zadivadaz ? 15 : 5);
  const Point at = between(player, boss);
  auto& bang = make<obj_explosioneffect>(at.x, at.y);
  bang.sprite = spr_bombexplosion;
  bang.frame = 8;  // without the beginning of the explosion
  throw_stars_and_gibs(boss, 2);
  scatter_copies(player, player.xscale, &player);
}

// The player slides back until he has come to rest.
static void recoil_from_boss(obj_player& player) {
  player.frame_speed = 0.35;
  if (player.sprite == spr_player_lungehit) repeat_last(player, 3);
  else if (player.at_last_frame()) player.frame_speed = 0;
  player.hsp = player.movespeed;
  if (!player.stands()) return;
  player.movespeed = Approach(player.movespeed, 0, 0.2);
  if (player.movespeed != 0) return;
  player.state = states::normal;
  player.landAnim = false;
  player.camzoom = 1;
}

// ---- Every frame -------------------------------------------------------------------------------

void obj_player::scr_player_supergrab() {
  auto* boss = baddiegrabbedID ? baddiegrabbedID.get()->as<Boss>() : nullptr;
  const bool has_struck_last = supergrabstate == states::finishingblow;
  const bool has_thrown_boss = has_struck_last && shot;  // it may be gone by now
  if (!boss && !has_thrown_boss) {
    state = states::normal;
    return;
  }
  const double zoom_goal = has_struck_last ? 1 : 0.5;
  camzoom = zadivadaz ? camzoom + (zoom_goal - camzoom) * 0.08 : 1;
  invtime = 30;
  switch (supergrabstate) {
    case states::punch: pummel_boss(*this, *boss); break;
    case states::hit: tremble_with_boss(*this, *boss); break;
    default:
      if (!has_thrown_boss) throw_boss(*this, *boss);
      recoil_from_boss(*this);
  }
  zoom_view(camzoom);
}
