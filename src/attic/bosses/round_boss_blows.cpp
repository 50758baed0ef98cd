// What a touch and a blow do in a fight in rounds, to the boss and to the player.

#include "attic/bosses/round_boss.h"

#include <tuple>

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/rounds.h"
#include "attic/bosses/super_attack.h"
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

// A parry throws the boss straight up. `boss_hurt` stores the player's move in place of the one from before his taunt,
// which is put back.
void par_boss::touch(obj_parryhitbox& parry) {
  const bool can_be_parried = boss_hurtstates.contains(state) && !boss_unparryablestates.contains(state);
  if (!can_be_parried || parry.collisioned || !parry.player_id) return;
  obj_player& player = *parry.player_id;
  auto stored_move = std::tie(player.tauntstoredstate, player.tauntstoredsprite, player.tauntstoredmovespeed);
  const std::tuple<int, Sprite, double> move_before_taunt = stored_move;
  constexpr double damage = 30;
  boss_hurt(damage, player);
  stored_move = move_before_taunt;
  hitvsp = -14;
  hithsp = movespeed = 0;
  parry.parry(*this);
}

void par_boss::be_shot(Instance& bullet) {
  constexpr double damage = 30;
  const int flies = bullet.scale_x < 0 ? -1 : 1;
  if (can_be_hurt()) boss_hurt_noplayer(damage, flies);
}

// While the boss attacks, his touch hurts the player in the states of `boss_hurtstates`. Otherwise the player's touch
// hurts him, in those of `player_hurtstates`.
void par_boss::touch_player(obj_player& player) {
  if (attacking) {
    const auto blow = boss_hurtstates.find(state);
    if (blow == boss_hurtstates.end()) return;
    player_hurt(blow->second, player);
    lastplayerid = player;
    return;
  }
  const auto blow = player_hurtstates.find(player.state);
  if (!can_be_hurt() || blow == player_hurtstates.end()) return;
  lastplayerid = player;
  be_safe(25);
  boss_hurt(blow->second, player);
}

// ---- The boss is struck ------------------------------------------------------------------------

// The first blow after an attack leaves the boss his pause. Any further one ends it, so that he strikes back as soon as
// he has got up.
void par_boss::count_blow() {
  if (!was_struck()) {
    targetstunned = 150;
    return;
  }
  targetstunned = std::max(targetstunned - targetstunnedminus(), 1);
  attack_cooldown = 0;
}

void par_boss::lose(double damage) {
  constexpr double super_gain = 30;  // points of the player's meter
  if (important) hp -= damage;
  if (auto* fight = first<obj_bosscontrollerOLD>(); fight && !in_super_attack()) fight->super += super_gain;
}

void par_boss::be_thrown(double to_side, double up, int frames) {
  put_back_if_held(*this);
  hold(frames);
  hithsp = to_side;
  hitvsp = -up;
  state = states::hit;
}

static constexpr int first_drawing = 6;  // of the player's blow, or of his dash: those before it are not shown

static void end_dash_with_blow(obj_player& player) {
  player.state = states::finishingblow;
  player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                             player.spr_finishingblow4, player.spr_finishingblow5}));
  player.frame = first_drawing;
}

void par_boss::boss_hurt(double damage, obj_player& player) {
  count_blow();
  lose(damage);
  const bool parries = player.state == states::parry;
  if (player.state == states::handstandjump) end_dash_with_blow(player);
  player.hit_stop(blow_holds);

  scale_x = targetxscale = -player.xscale;
  ++jugglecount;
  const double back = parries ? 0 : 7 + 2 * jugglecount, up = parries ? 14 : 9;
  movespeed = back;
  be_thrown(player.xscale * back, up);
  make<obj_parryeffect>(x, y);
  throw_stars_and_gibs(player, 3);
}

void par_boss::boss_hurt_noplayer(double damage, int way) {
  count_blow();
  lose(damage);
  scale_x = -way;
  be_thrown(15 * way, 8);
  make<obj_parryeffect>(x, y);
  throw_stars_and_gibs(*this, 3);
}

// ---- The player is struck ----------------------------------------------------------------------

// The boss's attack goes on after the blow, unless he overrides this.
void par_boss::player_hurt(double damage, obj_player& player) {
  if (player.inv_frames || parries_now(player)) return;
  hitstate = state;
  hithsp = hsp;
  hitvsp = vsp;
  strike_player(damage, player);
  player.inv_frames = true;
  player.alarms[obj_player::inv_frames_end] = 15;
}

// A player who still reels from another blow is stunned for less time.
static int frames_of_stun(const obj_player& player) {
  constexpr int first_blow = 100, less_each_time = 50;
  return player.hitstunned > 0 ? std::max(player.hitstunned - less_each_time, 1) : first_blow;
}

void par_boss::strike_player(double damage, obj_player& player) {
  if (auto* fight = first<obj_bosscontrollerOLD>()) {
    constexpr double super_gain = 80;  // points of the player's meter
    fight->player_hp -= damage;
    fight->super += super_gain;
  }
  hold(blow_holds);
  state = states::chainsaw;
  knock_back(player, *this, frames_of_stun(player));
  throw_stars_and_gibs(player, 2);
}

// ---- The last blow -----------------------------------------------------------------------------
// The last blow holds both fighters in the middle of the room: the winner at its centre, the loser in front of him.

static constexpr int last_blow_holds = 180;  // frames

static Point middle_of_room() { return {double(room_width() / 2), double(room_height() / 2)}; }
static Point in_front_of(const Point& winner, double way) { return {winner.x + 16 * way, winner.y - 5}; }

template <class Fighter>
static void hold_at(Fighter& fighter, const Point& place) {
  fighter.x = fighter.hitX = place.x;
  fighter.y = fighter.hitY = place.y;
}

// After these moves, the last blow shows the player in a grab dash.
static void pose_for_last_blow(obj_player& player) {
  const bool needs_pose = player.in(states::fistmatch, states::superattack, states::parry, states::backbreaker,
                                    states::playersuperattack);
  if (!needs_pose) return;
  player.state = states::handstandjump;
  player.sprite = spr_player_attackdash;
  player.frame = first_drawing;
}

void par_boss::boss_destroy(obj_player& player) {
  finished = true;
  depth = player.depth;
  camera_zoom(1, 0.1);  // the painter's fist match may have changed it
  pose_for_last_blow(player);
  player.hit_stop(last_blow_holds);
  hold_at(player, middle_of_room());

  scale_x = -player.xscale;
  be_thrown(15 * player.xscale, 8, last_blow_holds);
  hold_at(*this, in_front_of(middle_of_room(), player.xscale));
  thrown = destroyable = true;  // he dies where he lands
  colliding = true;             // also if his move led him through walls
  grounded = false;
  make<obj_parryeffect>(x, y);
  throw_stars_and_gibs(player, 3);
}

void par_boss::player_destroy(obj_player& player) {
  playerdestroyed = true;
  depth = player.depth;
  camera_zoom(1, 0.1);  // the painter's fist match may have changed it
  hold_at(*this, middle_of_room());
  hitLag = last_blow_holds;
  hitstate = states::arenaround;
  hithsp = -facing() * 8;
  hitvsp = -4;
  state = states::chainsaw;

  player.state = states::normal;  // else `knock_back` would put him back to an earlier blow
  const Point lies_at = in_front_of(middle_of_room(), facing());
  player.x = lies_at.x;
  player.y = lies_at.y;
  constexpr int for_good = 10000;  // frames for which the player lies
  knock_back(player, *this, for_good, last_blow_holds);
  player.show(spr_player_outofpizza1);
  shake(3, 3);
}
