#include "enemies/monsters/sentries.h"

#include <array>
#include <cmath>

#include "enemies/monsters/alert.h"
#include "enemies/roster/breeds.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(Sentry)
DEFINE_KIND(obj_patroller)
DEFINE_KIND(obj_camerapatrol)
DEFINE_KIND(obj_patrolcone)

const Breeds sentry_breeds = {
    {.kind = &obj_patroller::kind,
     .looks = {.idlespr = spr_patroller_idle, .walkspr = spr_patroller_walk, .stunfallspr = spr_patroller_stun,
               .scaredspr = spr_patroller_scared, .spr_dead = spr_patroller_scared},
     .mask = spr_player_mask,
     .state = states::fall,  // while it appears
     .faces = -1,
     .turnspr = spr_patroller_turn,
     .never_scared = true},
    {.kind = &obj_camerapatrol::kind,
     .looks = {.idlespr = spr_camerapatrol, .walkspr = spr_camerapatrol, .stunfallspr = spr_camerapatrol_stun,
               .scaredspr = spr_camerapatrol_stun, .spr_dead = spr_camerapatrol_dead},
     .movespeed = 0,
     .never_scared = true,
     .walks_off_ledges = true,
     .flies = true},
};

// ---- What the sentries share -------------------------------------------------------------------

void Sentry::decide() {
  if (cooldown > 0) --cooldown;
  if (state == states::walk) {
    watch();
  } else if (is_struck()) {
    alarms[countdown_alarm].stop();
  } else if (rings()) {
    hsp = 0;
    if (!at_last_frame()) return;
    walk_on();
    constexpr int blind_after_alarm = 100;  // frames
    cooldown = blind_after_alarm;
  }
}

void Sentry::watch() {
  if (!coneID) light_cone();
  const bool sees_player = cooldown == 0 && coneID->collision;
  if (sees_player && !patrolfound) {
    patrolfound = true;
    patroltimer = patroltimermax;
  }
  // Begins the count, or goes on with one that a stun has interrupted.
  if (patrolfound && !counts_down()) alarms[countdown_alarm] = first_step;
  if (sees_taunt()) end_count();
}

void Sentry::light_cone() {
  coneID = make<obj_patrolcone>(x, y);
  coneID->baddieID = this;
}

// Whether a player taunts, also behind the sentry's back, while the sentry is in view
bool Sentry::sees_taunt() const {
  for (const auto& player : all<obj_player>())
    if (player.state == states::backbreaker && player.sprite == player.spr_taunt && bbox_in_camera()) return true;
  return false;
}

// Makes the sentry ring in the next frame.
void Sentry::end_count() {
  patroltimer = 0;
  alarms[countdown_alarm] = 1;
}

void Sentry::alarm(int which) {
  if (which != countdown_alarm) return obj_baddie::alarm(which);
  if (is_struck()) return;  // a blow interrupts the count
  if (patroltimer == 0) return ring();
  --patroltimer;
  alarms[countdown_alarm] = later_step;
}

void Sentry::ring() {
  scr_event_soundeffect(global.snd_alarm, x, y);
  patrolfound = false;
  state = states::punch;
  show(alertspr);
  scr_monster_activate(*this);
}

void Sentry::calm_down() {
  alarms[countdown_alarm].stop();
  patrolfound = false;
}

// ---- The patroller -----------------------------------------------------------------------------

void obj_patroller::create() {
  obj_baddie::create();
  alertspr = spr_patroller_alert;
  grounded = true;
  show(spr_patroller_appear);
}

void obj_patroller::decide() {
  if (state == states::fall && at_last_frame()) walk_on();
  Sentry::decide();
  if (state != states::walk) return;
  sprite = counts_down() ? idlespr : walkspr;
  if (counts_down()) hsp = 0;
}

void obj_patroller::turn_round(bool at_ledge) {
  if (!patrolfound) obj_baddie::turn_round(at_ledge);
}

// ---- The flying camera -------------------------------------------------------------------------

obj_camerapatrol::obj_camerapatrol() {
  alertspr = spr_teeth_alert;
  first_step = 30;
  eye = 24;
}

void obj_camerapatrol::decide() {
  Sentry::decide();
  if (exists<Interlude>()) calm_down();
  if (in(states::stun, states::walk)) movespeed = 0;
  if (state == states::walk) hsp = 0;
}

// ---- The cone ----------------------------------------------------------------------------------

// The two far corners of a cone
static std::array<Point, 2> get_triangle_points(double x, double y, double angle, double length, double halfangle) {
  auto corner = [&](double degrees) {
    const double turned = radians(degrees);
    return Point{x + length * std::cos(turned), y - length * std::sin(turned)};
  };
  return {corner(angle - halfangle), corner(angle + halfangle)};
}

void obj_patrolcone::step() {
  if (!baddieID) return remove(*this);
  x = baddieID->x + baddieID->eye * baddieID->facing();
  y = baddieID->y;
  angle = baddieID->facing() > 0 ? 0 : 180;
  const auto [one, other] = get_triangle_points(x, y, angle, len, size);
  collision = !exists<Interlude>() && first_in_triangle<obj_player>({x, y}, one, other);

  // The figure of the count flickers between the first two of its drawings.
  patrolalert_index += 0.35;
  if (patrolalert_index > 2) patrolalert_index -= std::floor(patrolalert_index);
}

// Shows the steps of the count, and at its end a bell.
void obj_patrolcone::draw() {
  if (!baddieID) return;
  const Sentry& sentry = *baddieID;
  if (!sentry.counts_down() && !sentry.rings()) return;
  constexpr int bell = Sentry::patroltimermax + 1;  // the figure after those of the steps
  constexpr int drawings = 3;                       // of each figure
  const int figure = sentry.rings() ? bell : sentry.steps_done();
  draw::sprite(spr_patrolalert_number, drawings * figure + patrolalert_index, sentry.x, sentry.y - 100);
}
