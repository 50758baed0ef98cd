// An enemy that a player holds. The player's state and picture decide where it hangs, and when and how he lets it go.

#include <optional>

#include "enemies/framework/baddie.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

obj_player* obj_baddie::holder() const {
  if (grabbedby == 2) return first<obj_player2>();
  return first<obj_player1>();
}
void obj_baddie::set_holder(const obj_player& player) { grabbedby = player.is<obj_player2>() ? 2 : 1; }

// ---- Where it hangs ----------------------------------------------------------------------------

namespace {
struct Hold {
  double ahead = 0, above = 0;  // pixels from the player to the enemy
  std::optional<double> depth;  // below 0: in front of the player; none: as before
};
// A row {ahead, above, depth} for each frame of the player's picture: while he whirls the enemy round, and while he
// turns with it in a piledriver
constexpr Hold whirled[] = {{25, 0, -8}, {0, 0, -8}, {-25, 0, -8}, {-50, 0, 0},
                            {-25, 0, 0}, {0, 0, 0},  {25, 0, 0},   {50, 0, 0}};
constexpr Hold driven[] = {{10, 0, 0},  {5, 0, 0},   {0, 0, 0},  {-5, 0, 0},
                           {-10, 0, 0}, {-5, 0, -8}, {0, 0, -8}, {5, 0, -8}};

bool is_in_piledriver(const obj_player& player) {
  const bool is_held_by_hit_stop = player.state == states::chainsaw && player.sprite == player.spr_piledriver;
  return player.state == states::superslam || is_held_by_hit_stop;
}

// The place at which the enemy hangs now. None: it stays where it is.
std::optional<Hold> hold_by(const obj_player& player) {
  constexpr double overhead = 40, lifts = 10;  // pixels above the player, and how much higher each picture lifts it
  const int picture = std::clamp<int>(player.picture(), 0, std::size(whirled) - 1);
  if (is_in_piledriver(player)) {
    const bool turns_with_it = player.character == "P" && player.isvavazuz;  // only the chef does
    if (!turns_with_it) return Hold{.above = overhead, .depth = -7};
    return player.sprite == player.spr_piledriverland ? Hold{.ahead = 10} : driven[picture];
  }
  if (player.state == states::grab && player.sprite == player.spr_swingding) return whirled[picture];
  if (player.state == states::finishingblow) return Hold{.ahead = 60};
  if (player.state == states::tacklecharge) return Hold{.ahead = 15};
  if (!player.in(states::grab, states::grabbing, states::slam)) return {};
  const bool lifts_it = player.sprite == player.spr_haulingstart;
  return Hold{.above = lifts_it ? lifts * std::min(picture, 3) : overhead};
}

void carry(obj_baddie& enemy, const obj_player& player) {
  const std::optional<Hold> hold = hold_by(player);
  if (!hold) return;
  enemy.x = player.x + hold->ahead * player.facing();
  enemy.y = player.y - hold->above;
  if (hold->depth) enemy.depth = *hold->depth;
}

// ---- How the player lets go of it --------------------------------------------------------------

// How a blow sends off the enemy that the player holds
struct Toss {
  double ahead = 0, down = 0;            // pixels a frame
  double bump_ahead = 0, bump_down = 0;  // pixels from the enemy to the effect of the blow
  bool floats = false;                   // it flies without gravity, and loses no hit point
};
Toss toss_by(const obj_player& player) {
  switch (player.state) {
    case states::backkick: return {.ahead = -20, .down = -7, .bump_ahead = -50};
    case states::uppunch: return {.ahead = 2, .down = -20, .bump_ahead = -15, .bump_down = -50};
    case states::shoulder: {
      const bool straight_down = player.sprite == spr_player_shoulder, up = player.sprite == spr_player_diagonalupthrow;
      return {.ahead = straight_down ? 0.0 : 10.0, .down = up ? -15.0 : 15.0, .bump_down = 20};
    }
    default: return {.ahead = 25, .bump_ahead = 30, .floats = true};  // a punch
  }
}

void strike_off(obj_baddie& enemy, const obj_player& player, Point held_at) {
  const Toss toss = toss_by(player);
  const int direction = player.facing();
  enemy.hsp = toss.ahead * direction;
  enemy.vsp = toss.down;
  if (toss.ahead < 0) enemy.scale_x = direction;  // a thrown enemy flies backwards
  if (toss.floats) enemy.grav = 0;
  else --enemy.hp;
  make<obj_bumpeffect>(held_at.x + toss.bump_ahead * direction, held_at.y + toss.bump_down);
  enemy.alarms[obj_baddie::bang] = 3;  // frames
  enemy.flash = true;
  global.combotime = full_combotime;
  enemy.add_style(5);
  burst(enemy, 1);
}

// The player throws the enemy, or a blow sends it off. Either way it starts from the player's own place.
void release(obj_baddie& enemy, const obj_player& player) {
  const Point held_at{enemy.x, enemy.y};
  enemy.state = states::stun;
  enemy.thrown = true;
  enemy.start_trail();
  enemy.x = player.x;
  enemy.y = player.y;
  if (player.state != states::throwing) return strike_off(enemy, player, held_at);
  enemy.hsp = 8 * player.facing();
  enemy.vsp = -6;
}

// A finishing blow. The enemy flies straight on until something stops it.
void finish(obj_baddie& enemy, obj_player& player) {
  const bool upwards = player.sprite == player.spr_uppercutfinishingblow;
  enemy.state = states::stun;
  enemy.thrown = enemy.linethrown = true;
  enemy.hsp = enemy.hithsp = upwards ? 0 : 25 * player.facing();
  enemy.vsp = enemy.hitvsp = upwards ? -25 : -8;
  enemy.hitLag = player.hitLag = enemy.breed->hit_stop();
  player.hitX = player.x;
  player.hitY = player.y;
  player.movespeed = 0;
  player.vsp = -6;
  enemy.alarms[obj_baddie::bang] = 1;
  global.combotime = global.heattime = full_combotime;
  enemy.add_style(5);
  GamepadSetVibration(player.is<obj_player2>() ? 1 : 0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", enemy.x, enemy.y);
  sound_event_one_shot_3d("event:/sfx/pep/punch", enemy.x, enemy.y);
  make<obj_parryeffect>(enemy.x, enemy.y);
  burst(enemy);
}

// The end of a piledriver
void drive_in(obj_baddie& enemy, obj_player& player) {
  constexpr int hit_stop = 5;  // frames for which the blow holds both of them
  enemy.be_struck(hit_stop);
  if (!enemy.takes_more_hits()) enemy.mach3destroy = true;
  enemy.hithsp = 8 * player.facing();
  enemy.hitvsp = -11;
  player.hit_stop(hit_stop);
}

// ---- What its holder does with it --------------------------------------------------------------

// Also frees the player's hands: he may come back to `grab`, out of a teleporter.
void drop(obj_baddie& enemy, obj_player& player) {
  player.baddiegrabbedID.reset();
  enemy.x = player.x;
  enemy.y = player.y;
  enemy.state = states::stun;
  enemy.frame = 0;
}

// The player's state decides, except at the end of a piledriver: the player may have jumped off the enemy by then.
void handle(obj_baddie& enemy, obj_player& player) {
  if (player.sprite == player.spr_piledriverland && player.at_last_frame()) {
    drop(enemy, player);  // the player has just hopped off it
    return drive_in(enemy, player);
  }
  switch (player.state) {
    case states::punch: case states::parry: case states::backkick: case states::shoulder: case states::throwing:
    case states::uppunch:
      return release(enemy, player);
    case states::finishingblow: {
      constexpr int fist_lands = 4;  // frame
      const bool has_landed = player.picture() >= fist_lands || player.sprite == player.spr_swingdingend;
      return has_landed ? finish(enemy, player) : carry(enemy, player);
    }
    case states::grab: case states::grabbing: case states::slam: case states::tacklecharge: case states::superslam:
    case states::chainsaw: case states::pummel:
      return carry(enemy, player);
    default: return drop(enemy, player);
  }
}

}  // namespace

// Moves the enemy out of a wall, to between the wall and its holder, no farther from the holder than it was.
void obj_baddie::check_grabbed_solid(const obj_player& player) {
  const bool wall_between = any_on_line<obj_solid>({x, y}, {player.x, player.y});
  if (instakilled || touching<obj_destructibles>() || !(wall_between || scr_solid(x, y))) return;
  const int direction = player.facing();
  const int farthest = static_cast<int>(std::abs(x - player.x)) + 1;
  x = player.x;
  y = player.y;
  for (int i = 0; i < farthest && !scr_solid(x + direction, y); ++i) x += direction;
  for (int i = 0; i < farthest && scr_solid(x, y); ++i) x -= direction;
}

void obj_baddie::scr_enemy_grabbed() {
  obj_player& player = *holder();
  scale_x = -player.facing();
  sprite = stunfallspr;
  stunned = 200;
  hsp = 0;
  player.baddiegrabbedID = this;

  handle(*this, player);
  // An enemy that is only carried about may overlap walls. It is moved out of them once the player does more with it.
  const bool is_only_carried = state == states::grabbed && player.state == states::grab;
  if (is_only_carried) return;
  check_grabbed_solid(player);
  if (state != states::hit) return;
  hitX = x;  // the hit-stop holds it where it is now
  hitY = y;
}
