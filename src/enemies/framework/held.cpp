// An enemy that a player holds. The player's state and picture decide where it hangs, and when and how he lets it go.

#include <optional>

#include "enemies/framework/baddie.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

obj_player* obj_baddie::holder() const {
  if (grabbedby == 2) return first<obj_player2>();
  return first<obj_player1>();
}

// Moves the enemy out of a wall, to between the wall and its holder, no farther from the holder than it was.
void obj_baddie::check_grabbed_solid(const obj_player& who) {
  const bool wall_between = any_on_line<obj_solid>({x, y}, {who.x, who.y});
  if (instakilled || touching<obj_destructibles>() || !(wall_between || scr_solid(x, y))) return;
  const int direction = who.facing();
  const int farthest = static_cast<int>(std::abs(x - who.x)) + 1;
  x = who.x;
  y = who.y;
  for (int i = 0; i < farthest && !scr_solid(x + direction, y); ++i) x += direction;
  for (int i = 0; i < farthest && scr_solid(x, y); ++i) x -= direction;
}

void obj_baddie::scr_enemy_grabbed() {
  obj_player& who = *holder();
  scale_x = -who.facing();
  sprite = stunfallspr;
  stunned = 200;
  hsp = 0;
  who.baddiegrabbedID = this;

  be_handled(who);
  const bool is_carried_on = state == states::grabbed && who.state == states::grab;
  if (is_carried_on) return;
  check_grabbed_solid(who);
  if (state != states::hit) return;
  hitX = x;  // the hit-stop holds it where it is now
  hitY = y;
}

// Does to the enemy what the player's state says.
void obj_baddie::be_handled(obj_player& who) {
  // This comes first, whatever the player's state is: he may have jumped off the enemy.
  if (who.sprite == who.spr_piledriverland && who.at_last_frame()) return be_driven_in(who);
  const bool strikes = who.in(states::punch, states::parry, states::backkick, states::shoulder, states::throwing,
                              states::uppunch);
  if (strikes) return be_released(who);
  constexpr int fist_lands = 4;  // frame of a finishing blow
  const bool finishes = who.picture() >= fist_lands || who.sprite == who.spr_swingdingend;
  if (who.state == states::finishingblow && finishes) return be_finished(who);
  const bool carries = who.in(states::grab, states::grabbing, states::slam, states::tacklecharge,
                              states::finishingblow, states::superslam, states::chainsaw, states::pummel);
  if (carries) return be_carried(who);

  // The player has let go.
  x = who.x;
  y = who.y;
  state = states::stun;
  frame = 0;
}

// ---- Where it hangs ----------------------------------------------------------------------------

namespace {
struct Hold {
  double ahead = 0, above = 0;  // pixels from the player to the enemy
  std::optional<double> depth;  // below 0: in front of the player; none: as before
};
// A row for each frame of the player's picture: while he whirls the enemy round, and while he turns with it in a
// piledriver
constexpr Hold whirled[] = {{25, 0, -8}, {0, 0, -8}, {-25, 0, -8}, {-50, 0, 0},
                            {-25, 0, 0}, {0, 0, 0},  {25, 0, 0},   {50, 0, 0}};
constexpr Hold driven[] = {{10, 0, 0},  {5, 0, 0},   {0, 0, 0},  {-5, 0, 0},
                           {-10, 0, 0}, {-5, 0, -8}, {0, 0, -8}, {5, 0, -8}};

bool is_in_piledriver(const obj_player& who) {
  const bool is_held_by_hit_stop = who.state == states::chainsaw && who.sprite == who.spr_piledriver;
  return who.state == states::superslam || is_held_by_hit_stop;
}

// Where the enemy hangs now. None: it stays where it is.
std::optional<Hold> hold_by(const obj_player& who) {
  constexpr double overhead = 40, lifts = 10;  // pixels above the player, and how much higher each picture lifts it
  const int picture = std::clamp<int>(who.picture(), 0, std::size(whirled) - 1);
  if (is_in_piledriver(who)) {
    const bool turns_with_it = who.character == "P" && who.isvavazuz;  // only the chef does
    if (!turns_with_it) return Hold{.above = overhead, .depth = -7};
    return who.sprite == who.spr_piledriverland ? Hold{.ahead = 10} : driven[picture];
  }
  if (who.state == states::grab && who.sprite == who.spr_swingding) return whirled[picture];
  if (who.state == states::finishingblow) return Hold{.ahead = 60};
  if (who.state == states::tacklecharge) return Hold{.ahead = 15};
  if (!who.in(states::grab, states::grabbing, states::slam)) return {};
  const bool lifts_it = who.sprite == who.spr_haulingstart;
  return Hold{.above = lifts_it ? lifts * std::min(picture, 3) : overhead};
}
}  // namespace

void obj_baddie::be_carried(const obj_player& who) {
  const std::optional<Hold> hold = hold_by(who);
  if (!hold) return;
  x = who.x + hold->ahead * who.facing();
  y = who.y - hold->above;
  if (hold->depth) depth = *hold->depth;
}

// ---- How the player lets go of it --------------------------------------------------------------

static void leave_star(const Instance& struck) {
  make<obj_slapstar>(struck.x, struck.y);
  make<obj_baddiegibs>(struck.x, struck.y);
  shake(3, 3);
}

namespace {
// How a blow sends off the enemy that the player holds
struct Toss {
  double ahead = 0, down = 0;            // pixels a frame
  double bump_ahead = 0, bump_down = 0;  // pixels from the enemy to the effect of the blow
  bool floats = false;                   // it flies without gravity, and loses no hit point
};
Toss toss_by(const obj_player& who) {
  switch (who.state) {
    case states::backkick: return {.ahead = -20, .down = -7, .bump_ahead = -50};
    case states::uppunch: return {.ahead = 2, .down = -20, .bump_ahead = -15, .bump_down = -50};
    case states::shoulder: {
      const bool straight_down = who.sprite == spr_player_shoulder, up = who.sprite == spr_player_diagonalupthrow;
      return {.ahead = straight_down ? 0.0 : 10.0, .down = up ? -15.0 : 15.0, .bump_down = 20};
    }
    default: return {.ahead = 25, .bump_ahead = 30, .floats = true};  // a punch
  }
}
}  // namespace

void obj_baddie::be_released(const obj_player& who) {
  const int direction = who.facing();
  const Point held{x, y};
  state = states::stun;
  thrown = true;
  alarms[flight_copy] = 5;
  x = who.x;
  y = who.y;
  if (who.state == states::throwing) {  // without a blow
    hsp = 8 * direction;
    vsp = -6;
    return;
  }
  const Toss toss = toss_by(who);
  hsp = toss.ahead * direction;
  vsp = toss.down;
  if (toss.ahead < 0) scale_x = direction;  // a thrown enemy flies backwards
  if (toss.floats) grav = 0;
  else --hp;
  make<obj_bumpeffect>(held.x + toss.bump_ahead * direction, held.y + toss.bump_down);
  alarms[bang] = 3;
  flash = true;
  global.combotime = 60;
  add_style(5);
  leave_star(*this);
}

// After a finishing blow the enemy flies straight on until something stops it.
void obj_baddie::be_finished(obj_player& who) {
  const int direction = who.facing();
  const bool upwards = who.sprite == who.spr_uppercutfinishingblow;
  state = states::stun;
  thrown = linethrown = true;
  hsp = hithsp = upwards ? 0 : 25 * direction;
  vsp = hitvsp = upwards ? -25 : -8;
  hitLag = who.hitLag = breed->hit_stop();
  who.hitX = who.x;
  who.hitY = who.y;
  who.movespeed = 0;
  who.vsp = -6;
  alarms[bang] = 1;
  global.combotime = global.heattime = 60;
  add_style(5);
  const int pad = who.is<obj_player2>() ? 1 : 0;
  GamepadSetVibration(pad, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  make<obj_parryeffect>(x, y);
  burst(*this);
}

void obj_baddie::be_driven_in(obj_player& who) {
  be_struck(5);
  if (!takes_more_hits()) mach3destroy = true;
  hithsp = 8 * who.facing();
  hitvsp = -11;
  who.hit_stop(5);
}

// ---- Beaten where it stands --------------------------------------------------------------------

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

void obj_baddie::scr_enemy_pummel() {
  obj_player& who = *holder();
  const int direction = who.facing();
  sprite = stunfallspr;
  x = who.x + 16 * direction;
  y = who.y;
  scale_x = -direction;
  if (who.state != states::pummel) {
    state = states::staggered;
    stagger_dir = direction;
    stagger_buffer = stagger_frames;
    hsp = 0;
    return;
  }
  if (who.sprite != who.spr_grab) return;
  const bool knocks_up = who.key_slap && (who.key_up || who.key_down);
  if (!who.key_slap2 && !knocks_up) return;
  if (who.key_slap2) punch(*this, who);
  else knock_up(*this, who);
  who.frame = 0;
  leave_star(who);
}

// ---- Steered by a ghost ------------------------------------------------------------------------

void obj_baddie::scr_enemy_ghostpossess() {
  if (!playerid) return walk_on();
  obj_player& ghost = *playerid;
  ghost.x = x;
  ghost.y = y;
  const double move = ghost.key_left + ghost.key_right;
  possess_movespeed = move ? std::min(possess_movespeed + 0.5, 6.0) : 0;
  hsp = move * possess_movespeed;
  sprite = move ? walkspr : idlespr;
  if (move) scale_x = move;
  if (!ghost.key_up2) return;
  ghost.state = states::ghost;
  ghost.vsp = -10;
  ghost.visible = true;
  create_particle(ghost.x, ghost.y, Puff::poof);
  state = states::stun;
  stunned = 50;
}
