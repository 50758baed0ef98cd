#include "level/objects/blows/bombs.h"

#include <numbers>

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzagoblinbomb)
DEFINE_KIND(obj_canongoblinbomb)
DEFINE_KIND(obj_bazooka)
DEFINE_KIND(FlyingPiranha)

// ---- The bomb of the goblins -------------------------------------------------------------------

void obj_pizzagoblinbomb::create() {
  sprite = spr_pizzagoblinbomb_plain;
  frame_speed = 0.35;
}

void obj_pizzagoblinbomb::end_step() {
  if (!touching<obj_player>()) kickbuffer = 0;
  burn();
  if (!alive()) return;
  if (state == states::grabbed) be_carried();
  else roll();
}

void obj_pizzagoblinbomb::burn() {
  if (is_lit()) countdown -= 0.5;
  const bool will_soon_explode = countdown < 50;
  if (will_soon_explode) {
    sprite = spr_pizzagoblinbomb_lit;
    sound_fuse();
  } else {
    sound_bounce();
  }
  if (!sunk_to(countdown, 0)) return;
  if (state == states::grabbed && playerid) playerid->scr_hurtplayer(*this);
  destroy(*this);
}

void obj_pizzagoblinbomb::sound_fuse() {
  if (!fuse_) fuse_ = sound_event_create_instance("event:/sfx/pep/bombfuse");
  if (!sound_event_instance_is_playing(fuse_)) sound_event_instance_play(fuse_);
  sound_event_instance_set_3d_attributes(fuse_, x, y);
}

void obj_pizzagoblinbomb::sound_bounce() const {
  constexpr int on_ground = 5;  // the picture of its bouncing in which it lands
  const bool lands = picture() == on_ground && frame - on_ground < frame_speed;
  if (lands) sound_event_one_shot_3d("event:/sfx/pep/bombbounce", x, y);
}

// The bomb falls twice as fast as other things: `scr_collide` adds gravity once more.
void obj_pizzagoblinbomb::roll() {
  hsp = movespeed * scale_x;
  if (touching<obj_ratblock>(x + hsp, y) || touching<obj_ratblock>(x, y + vsp)) return destroy(*this);
  if (scr_solid(x + hsp, y)) scale_x = -scale_x;
  if (grounded) movespeed = std::max(movespeed - 0.5, 0.0);
  if (const auto* rail = touching<obj_railparent>(x, y + 1)) hsp = rail->movespeed * rail->dir;
  if (vsp < 12) vsp += grav;
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_pizzagoblinbomb::be_carried() {
  if (!playerid || !playerid->in(states::bombgrab, states::superslam)) return let_go(0, 0);
  const obj_player& holder = *playerid;
  grounded = false;
  scale_x = holder.xscale;
  x = holder.x - 6 * holder.xscale;
  y = holder.y - 55;
  if (holder.state == states::superslam && holder.grounded) destroy(*this);
}

// Over the player's head the bomb may be inside the ceiling: it moves down until it is free.
void obj_pizzagoblinbomb::let_go(double ahead, double down) {
  state = states::normal;
  movespeed = ahead;
  vsp = down;
  while (touching<obj_solid>() && y <= room_height()) ++y;
  if (y > room_height() && playerid) y = playerid->y;
}

// A parry turns a rolling bomb round, and lets one that lies still hop off the way the player faces. It hits no enemies
// near by.
void obj_pizzagoblinbomb::touch(obj_parryhitbox& parry) {
  if (!is_lit() || !parry.turns(*this)) return;
  parry.lethal = false;
  const bool rolls = hsp != 0;
  if (rolls) {
    turn_round(*this);
  } else {
    scale_x = parry.player_id->xscale;
    movespeed = 6;
    vsp = -5;
  }
  parry.parry(*this, obj_parryhitbox::goes_along);
}

void obj_pizzagoblinbomb::destroyed() {
  const Point centre = middle(box());  // the bomb's own place is higher up, out of reach of rats under it
  auto& blast = make<obj_canonexplosion>(centre.x, centre.y);
  blast.rat = grabbable;
  blast.baddie = baddie;
}
void obj_pizzagoblinbomb::clean_up() { destroy_sounds({fuse_}); }

// ---- The bomb of the cannons -------------------------------------------------------------------

void obj_canongoblinbomb::create() {
  sprite = spr_canongoblinbomb_fly;
  frame_speed = 0.35;
  grav = 0;
  alarms[next_copy] = 1;
}

// Leaves blurred copies behind.
void obj_canongoblinbomb::alarm(int) {
  create_blur_afterimage(x, y, sprite, frame - 1, scale_x);
  alarms[next_copy] = 10;
}

void obj_canongoblinbomb::step() {
  hsp = 10 * facing();
  if (scr_solid(x + hsp, y)) {
    make<obj_canonexplosion>(x, y);
    return destroy(*this);
  }
  const bool beside_block = first_in<obj_bombblock>(box().grown(1));
  if (beside_block) make<obj_canonexplosion>(x, y);  // this does not stop the bomb
  scr_collide();
  if (outside_room(100)) remove(*this);
}

void obj_canongoblinbomb::touch(obj_baddiecollisionbox& box) {
  if (team != against_enemies || !box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  enemy.be_hit_by_returned_shot(*this);
  make<obj_playerexplosion>(enemy.x, enemy.y);
  remove(*this);
}

void obj_canongoblinbomb::touch(obj_parryhitbox& parry) {
  if (!parry.turns(*this)) return;
  turn_round(*this);
  team = against_enemies;
  parry.parry(*this, obj_parryhitbox::goes_along);
}

// A bomb that slides along the floor does not hurt the player, and shows the hand that says "grab me".
void obj_canongoblinbomb::draw() {
  draw_self();
  if (grounded) draw::sprite(spr_grabicon, 0.35 * static_cast<double>(frame_clock.frame()), x - 10, y - 30);
}

// ---- The missile -------------------------------------------------------------------------------

static double radians(double degrees) { return degrees * std::numbers::pi / 180; }

static double degrees_towards(const Instance& from, const Instance& to) {
  return std::atan2(from.y - to.y, to.x - from.x) * 180 / std::numbers::pi;
}

void obj_bazooka::create() {
  sprite = spr_bazooka_missile;
  frame_speed = 0.35;
  depth = -200;
  if (const auto* player = first<obj_player1>()) angle = direction = degrees_towards(*this, *player);
  alarms[next_trace] = 2;
  sound_ = sound_event_create_instance("event:/sfx/enemies/homing");
}

// Leaves puffs of smoke behind.
void obj_bazooka::alarm(int) {
  alarms[next_trace] = 6;
  create_particle(x, y, Puff::step);
}

void obj_bazooka::fly_at_player(double acceleration) {
  if (const auto* player = first<obj_player1>())
    direction = angle_rotate(direction, degrees_towards(*this, *player), 2);
  angle = direction;
  speed = Approach(speed, 4, acceleration);
  x += speed * std::cos(radians(direction));
  y -= speed * std::sin(radians(direction));
}

void obj_bazooka::step() {
  fly_at_player(0.2);
  if (!sound_event_instance_is_playing(sound_)) sound_event_instance_play(sound_);
  sound_event_instance_set_3d_attributes(sound_, x, y);
  if (auto* block = touching<obj_ratblock>()) {
    destroy(*block);
    destroy(*this);
  }
}

void obj_bazooka::touch(obj_player& player) {
  player.scr_hurtplayer(*this);
  destroy(*this);
}

void obj_bazooka::touch(obj_parryhitbox& parry) {
  if (!parry.turns(*this)) return;
  obj_player& player = *parry.player_id;
  if (!parry.collisioned) player.xscale = std::cos(radians(direction)) > 0 ? -1 : 1;
  be_parried_by(player);
  parry.parry(*this);
}

void obj_bazooka::be_parried_by(const obj_player& player) {
  direction = std::fmod(direction + 180, 360);
  make<obj_bangeffect>(player.x + 20 * player.xscale, player.y);
}

void obj_bazooka::destroyed() {
  auto& blast = make<obj_explosioneffect>(x, y);
  blast.sprite = spr_bombexplosion;
  blast.frame_speed = 0.35;
  notification_push(Notice::shell_exploded, {current_room()});
  constexpr int soon = 20;  // frames until the enemy that has fired it may fire again
  if (baddieID) baddieID->bombreset = std::min(baddieID->bombreset, soon);
  if (!point_in_camera_ext(x, y, 78, 78)) return;
  for (int pad : {0, 1}) GamepadSetVibration(pad, 1, 1, 0.9);
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
}

void obj_bazooka::clean_up() { destroy_sounds({sound_}); }

// ---- The flying piranha ------------------------------------------------------------------------

void FlyingPiranha::create() {
  obj_bazooka::create();
  sprite = spr_piraneapple_projectile;
}

// Leaves blurred copies behind.
void FlyingPiranha::alarm(int) {
  alarms[next_trace] = 3;
  auto& copy = create_blur_afterimage(x, y, sprite, frame, scale_x);
  copy.angle = angle;
  copy.scale_y = scale_y;
}

void FlyingPiranha::step() {
  fly_at_player(0.1);
  scale_y = std::cos(radians(angle)) < 0 ? -1 : 1;  // keeps its belly down
}

void FlyingPiranha::touch(obj_player& player) { player.scr_hurtplayer(*this); }

void FlyingPiranha::be_parried_by(const obj_player&) { destroy(*this); }

void FlyingPiranha::destroyed() {
  ++global.combo;
  global.combotime = 60;
  make<obj_sausageman_dead>(x, y).sprite = spr_piraneapple_projectile_dead;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
}
