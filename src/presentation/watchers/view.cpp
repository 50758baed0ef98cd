// Moves the view: it follows the player, looks ahead of him, and shakes.

#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "sprites.h"

DEFINE_KIND(obj_camera)
DEFINE_KIND(par_camera_editor)

void obj_camera::create() {
  if (first<obj_camera>() != this) return remove(*this);
  persistent = true;
  global.minutes = 0;
  global.seconds = 59;  // anything but 0:00, which `run_clocks` takes for the end of a level's time
}

static bool has_room_for_score() { return hud_on() && hud_in_room() && !room_facts().hides_score; }

// The first picture of a room is drawn before the first `step` in it, so the view has to be placed here, too.
void obj_camera::room_start() {
  visible = has_room_for_score();
  shake_mag = shake_mag_acc = 0;
  state = follows;  // a glide that has not arrived would go on from a place of the last room
  place_view();
}

void obj_camera::step() {
  if (current_room() == "editor_room") return;
  watch_health();
  visible = has_room_for_score();
  watch_combo();
  run_clocks();
  update_score();

  const auto* player = first<obj_player1>();
  const bool escapes = global.panic || (player && player->sprite == spr_player_timesup);
  if (escapes && !exists<SecretRoom>()) shake(2, 3);  // a faint trembling, all the time
  shake_mag = std::max(shake_mag - shake_mag_acc, 0.0);
  place_view();
}

// ---- Looking ahead -----------------------------------------------------------------------------

// The place at which the view should look, and how fast it moves there
struct Lead {
  double ahead;  // pixels to the right of the player
  double speed;  // pixels a frame
};
// Pixels ahead for each pixel that the player runs in a frame
static constexpr double on_foot = 12.5, on_the_rat = 17.5;
static constexpr double top_speed = 16;  // pixels a frame

// In a scene the player is in the middle. Only on the way to the last fight the view runs ahead.
static Lead lead_in_scene(const obj_player& player) {
  const bool walks_to_last_fight = player.state == states::actor && is_last_hall(current_room());
  if (walks_to_last_fight) return {.ahead = 150, .speed = 8};
  return {.ahead = 0, .speed = 10};
}

// `velocity` is the player's, and `now` how far the view looks ahead already.
static Lead lead_at_top_speed(double velocity, double now) {
  const double ahead = velocity * on_foot;
  const bool turns = ahead * now < 0;
  return {.ahead = ahead, .speed = turns ? 8.0 : 2.0};
}

// A hit-stop holds the player, and the view with him. It moves on only if he will go on at top speed.
static Lead lead_in_hit_stop(const obj_player& player, double now) {
  const double speed = player.tauntstoredmovespeed;
  if (speed < top_speed) return {.ahead = now, .speed = 0};
  return lead_at_top_speed(player.xscale * speed, now);
}

// The view moves ahead of a running player slowly, and back fast.
static Lead lead_in_play(const obj_player& player, double now) {
  constexpr double slowly = 0.3;
  if (player.in(states::mach2, states::mach3))
    return {.ahead = player.xscale * player.movespeed * on_foot, .speed = slowly};
  const double velocity = player.xscale * std::abs(player.hsp);
  const bool rat_runs = player.in(states::ratmount, states::ratmountjump) && player.ratmount_movespeed > 2 &&
                        player.key_attack;
  if (rat_runs) return {.ahead = velocity * on_the_rat, .speed = slowly};
  const bool goes_up = player.in(states::climbwall, states::Sjump);
  if (std::abs(player.hsp) >= top_speed && !goes_up) return lead_at_top_speed(velocity, now);
  return {.ahead = 0, .speed = player.state == states::machslide ? 10.0 : 6.0};
}

static Lead lead_for(const obj_player& player, double now) {
  const bool in_hit_stop = player.state == states::chainsaw;
  const bool in_scene = player.cutscene && !in_hit_stop;  // a hit-stop sets `cutscene`, too
  if (in_scene || on_secret_portal(player)) return lead_in_scene(player);
  return in_hit_stop ? lead_in_hit_stop(player, now) : lead_in_play(player, now);
}

// ---- The view ----------------------------------------------------------------------------------

static constexpr double above_target = 50;  // pixels from the player, or another target, up to the view's middle

void obj_camera::place_view() {
  const auto* player = first<obj_player1>();
  if (lock || !player || player->state == states::timesup || player->state == states::gameover) return;
  if (state == glides) glide();
  else follow(*player);
}

// The part of the room that the view does not leave: all of it, unless stated otherwise.
struct Limits {
  double x = 0, y = 0, width = room_width(), height = room_height();

  // Returns the nearest place to which the view's upper left corner may go.
  Point nearest(Point corner) const {
    return {std::clamp(corner.x, x, x + std::max(width - view.width, 0.0)),
            std::clamp(corner.y, y, y + std::max(height - view.height, 0.0))};
  }
};

// Returns a random shift for a shaking of this strength.
static int shaken(double strength) {
  const int most = global.option_screenshake ? pixel(strength) : 0;
  return most > 0 ? chance_of_looks.whole(-most, most) : 0;
}

// Places the view's upper left corner. A room that is smaller lies in the middle of the view. The view shakes more up
// and down than to the sides, and does so even when the room is too low to move in.
static void show_from(Point corner, double shake) {
  corner.x += shaken(shake);
  corner.y += shaken(shake);
  if (room_width() < view.width) corner.x = (room_width() - view.width) / 2;
  if (room_height() < view.height) corner.y = (room_height() - view.height) / 2;
  view.x = corner.x;
  view.y = corner.y + shaken(shake);
}

// Shows this place in the middle of the view, or as near to it as the room's borders allow.
void show_around(double x, double y, double shake) {
  show_from(Limits{}.nearest({x - view.width / 2, y - view.height / 2}), shake);
}

void obj_camera::follow(const obj_player& player) {
  const Lead lead = lead_for(player, chargecamera);
  chargecamera = Approach(chargecamera, lead.ahead, lead.speed);
  double x = player.x, y = player.state == states::backtohub ? player.backtohubstarty : player.y;
  if (targetgolf) {
    x = (x + targetgolf->x) / 2;
    y = (y + targetgolf->y) / 2;
  }
  Limits limits;
  const bool has_region = bound_camera && player.cam;
  if (has_region) limits = {player.cam->x, player.cam->y, player.cam->width, player.cam->height};
  Point corner{x - view.width / 2, y - view.height / 2 - above_target};
  const bool may_leave_room = targetgolf && !has_region;  // the view does not look ahead then, either
  if (!may_leave_room) corner = limits.nearest({corner.x + chargecamera, corner.y});
  cx = corner.x + view.width / 2;
  cy = corner.y + view.height / 2;
  show_from(corner, shake_mag);
}

void obj_camera::glide() {
  bool has_arrived = true;  // also when the target is gone
  if (followtarget) {
    const Point goal{followtarget.get()->x, followtarget.get()->y - above_target};
    cx = Approach(cx, goal.x, followspeed);
    cy = Approach(cy, goal.y, followspeed);
    constexpr double close_enough = 4;  // pixels
    has_arrived = std::abs(cx - goal.x) <= close_enough && std::abs(cy - goal.y) <= close_enough;
  }
  if (has_arrived) state = follows;
  show_around(cx, cy, shake_mag);
}
