/*
 * Moves the rider's rat whenever he is not sitting on it. A kicked ball is first held in front of
 * the rider, then rolls, breaks blocks and strikes enemies, until a wall, the edge of the view or
 * its flight time ends it. Its end throws out an obj_brickcomeback, which falls or waits, then
 * flies to the rider until he can mount it. Both sides share the rider's `vedir`: it must be false
 * while a rat is on its way back, or that rat removes itself.
 */
#include "transformations/rider/brickball.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/core/riders_rat.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(FlungRat)
DEFINE_KIND(obj_brickball)
DEFINE_KIND(obj_brickballspeedline)
DEFINE_KIND(obj_brickcomeback)

static constexpr double behind_rider = -6;

static void draw_rat(const Instance& rat) {
  const auto* rider = first<obj_player1>();
  draw::sprite(rat.sprite, rat.frame, rat.x, rat.y,
               {.scale_x = rat.scale_x, .effect = clothes(spr_vavevar_palette, rider ? rider->paletteselect : 1)});
}

// ---- The rat in flight -------------------------------------------------------------------------

void FlungRat::create() {
  frame_speed = 0.5;
  depth = behind_rider;
  // Both alarms count from the kick: 5 frames in the rider's hold, then at most about 195 of
  // rolling. alarm() does nothing when `starts` runs out, since kicked() reads only whether it
  // still runs.
  alarms[tires] = 200;
  alarms[starts] = 5;
}

void FlungRat::alarm(int which) {
  if (which == tires) destroy(*this);
}

// Both callers ask this before they deal the hit, because the question is about the blow to come.
static void tell_if_killed(const obj_baddie& enemy) {
  if (enemy.dies_of_hit()) notification_push(Notice::rat_ball_killed, {current_room(), enemy.own_kind()});
}

// An invisible bullet, which goes where the rat goes and ends with it.
struct RatBlow : obj_shotgunbullet {
  KIND(RatBlow, obj_shotgunbullet)
  AnyRef brickid;  // the rat
  void step() override {
    if (brickid) strike_ahead();
    else destroy(*this);
  }
  void touch(obj_baddiecollisionbox& box) override {
    if (box.open()) tell_if_killed(*box.baddieID);
    obj_shotgunbullet::touch(box);
  }
  void end_step() override {
    // The rat may have gone since step() looked, and the lines below need it to exist.
    if (!brickid) return destroy(*this);
    x = brickid.get()->x;
    y = brickid.get()->y;
  }
};
DEFINE_KIND(RatBlow)

void FlungRat::arm() {
  // obj_brickball::step() calls this in each frame, so the flag keeps it to one bullet. Sprite and
  // direction are copied just once, so both must be set before the first call. The ball is armed
  // even while the rider holds it.
  if (armed) return;
  armed = true;
  auto& blow = make<RatBlow>(x, y);
  blow.brickid = this;
  blow.visible = false;
  blow.mask = sprite;
  blow.scale_x = scale_x;
}

obj_brickcomeback& FlungRat::crash() {
  shake(10, 30);
  for (int i = 0; i < 3; ++i) scatter_debris(x, y, spr_slapstar);
  make<obj_bangeffect>(x, y);
  return make<obj_brickcomeback>(x, y);
}

void FlungRat::draw() { draw_rat(*this); }

// ---- The ball ----------------------------------------------------------------------------------

void obj_brickball::add_touches(Kind& kind) { add_touch_rows<Self, Collectible>(kind); }
void obj_brickball::touch(Collectible& find) { find.take(); }

void obj_brickball::create() {
  // The base sets the alarms. Without a running `starts`, kicked() would be true at once and the
  // ball would skip its time in the rider's hold.
  FlungRat::create();
  sprite = spr_lonebrick_roll;
  notification_push(Notice::rat_ball_made);
  make<obj_brickballspeedline>(x, y).ball = this;
}

void obj_brickball::step() {
  hsp = kicked() ? 15 * facing() : 0;
  snd.sound_while(true, x, y);
  arm();
  if (tick_every(blur_effect, 3)) create_blur_afterimage(x, y, sprite, frame - 1, scale_x);
  if (grounded && tick_every(dashcloudtimer, 15)) make<obj_dashcloud2>(x, y).scale_x = scale_x;
  const double ahead = x + facing();
  // Blocks break before the wall test, so that the ball goes through what it can break instead of
  // ending there. A wall ends only a kicked ball, but leaving the view ends a held one too.
  break_blocks(ahead);
  if ((kicked() && meets_wall_at(ahead)) || outside_view()) destroy(*this);
}

// A one-way block breaks only from its open side, and only once the ball rolls.
void obj_brickball::break_blocks(double ahead) {
  for (auto& block : all_touching<obj_destructibles>(ahead, y)) {
    const bool breaks = !block.is<obj_onewaybigblock>() || (kicked() && block.open_to(*this));
    if (breaks) destroy(block);
  }
}

bool obj_brickball::meets_wall_at(double ahead) const {
  // Solid ground ahead does not end the roll if the ball touches a slope there and
  // scr_solid_slope() is false: then it goes on uphill.
  const bool rolls_up = touching<obj_slope>(ahead, y) && !scr_solid_slope(ahead, y);
  return scr_solid(ahead, y) && !rolls_up;
}

void obj_brickball::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  tell_if_killed(enemy);
  if (enemy.takes_more_hits()) enemy.invtime = 30;
  enemy.be_shot(*this);
}

// Gravity also acts on a ball that the rider still holds: kicked in the air, it begins to roll with some fall speed.
void obj_brickball::end_step() {
  const auto* rider = first<obj_player1>();
  if (!kicked() && rider) {
    // With the rider at x = 100 and facing left, the ball is held at 100 - 32 = 68. If that place
    // is solid, it stays at 100, so that it is not pushed into the wall.
    const double at_rider = rider->x, in_front = at_rider + xoffset * rider->xscale;
    y = rider->y;
    x = scr_solid(in_front, y) ? at_rider : in_front;
  }
  scr_collide();
}

void obj_brickball::destroyed() {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  auto& rat = crash();
  // A ball that meets a wall while rolling right still has hsp 15 here, so the rat is thrown back
  // at -4 and up at -5.
  rat.hsp = -4 * sign(hsp);
  rat.vsp = -5;
}

void obj_brickballspeedline::create() {
  sprite = spr_brickballspeedline;
  frame_speed = 0.5;
}

void obj_brickballspeedline::end_step() {
  if (!ball) return destroy(*this);
  x = ball->x;
  y = ball->y;
  scale_x = ball->scale_x;
}

// ---- Sent away and called back -----------------------------------------------------------------

bool leave_rat_behind(obj_player& rider) {
  if (!rider.vedir) return false;
  // This must be false before the new rat takes its first step, or the rat would remove itself.
  rider.vedir = false;
  auto& rat = make<obj_brickcomeback>(rider.x, rider.y);
  // Leaves the alarm from create() running, so the rat sits for those 25 frames and then sets out.
  rat.sit_down();
  rat.scale_x = rider.xscale;
  return true;
}

void puff_rat_away(obj_player& rider) {
  if (leave_rat_behind(rider)) make<obj_genericpoofeffect>(rider.x, rider.y);
}

template <class Rat>
static void remove_rats() {
  for (auto& rat : all<Rat>()) {
    create_particle(rat.x, rat.y, Puff::poof);
    // destroy() would not do here: a destroyed ball leaves a new obj_brickcomeback behind.
    remove(rat);
  }
}

void call_rat(obj_player& player) {
  player.vedir = player.isvavevar;  // only the rider has a rat
  remove_rats<obj_brickball>();
  remove_rats<obj_brickcomeback>();
}

// ---- On its way back ---------------------------------------------------------------------------

static bool has_no_room_for_rat(const obj_player& rider) {
  return rider.in(states::ratmountgrind, states::ratmountladder, states::ratmountcrouch);
}

void obj_brickcomeback::create() {
  sprite = spr_lonebrick_comeback;
  frame_speed = 0.4;
  depth = behind_rider;
  alarms[sets_out] = 25;
}

void obj_brickcomeback::alarm(int) { phase = returns; }

void obj_brickcomeback::sit_down() {
  phase = waits;
  sprite = spr_lonebrick_wait;
}

// Nothing here tests for walls, and each axis closes in on its own. The speed is 0 in the first
// frame, 1 in the next, and 20 from the 21st on. It is not reset, so a rat that had to wait on its
// way resumes at the speed it had reached.
void obj_brickcomeback::fly_to(const obj_player& rider) {
  sprite = spr_lonebrick_comeback;
  if (rider.x != x) scale_x = sign(rider.x - x);
  x = Approach(x, rider.x, cbspeed);
  y = Approach(y, rider.y, cbspeed);
  cbspeed = Approach(cbspeed, 20, 1);
}

void obj_brickcomeback::step() {
  const auto* rider = first<obj_player1>();
  const bool rider_lacks_rat = rider && rider->isvavevar && !rider->vedir;
  // Tested before trapped(), so that even a rat held by an enemy vanishes once the rider has his
  // rat again, has lost this form or is gone.
  if (!rider_lacks_rat) {
    make<obj_genericpoofeffect>(x, y);
    return remove(*this);
  }
  if (trapped()) return;
  if (has_no_room_for_rat(*rider)) {
    sit_down();
    // Set anew in each frame, so the rat sets out 30 frames after the rider has left the rail, the
    // ladder or his crouch.
    alarms[sets_out] = 30;
  } else if (phase == returns) {
    fly_to(*rider);
  } else if (phase == falls) {
    x += hsp;
    y += vsp;
    if (vsp < 20) vsp += grav;
  }
}

static void sit_on_rat(obj_player& rider) {
  rider.vedir = true;
  if (rider.state == states::ratmount) rider.sprite = spr_player_ratmountidle;
  if (rider.state == states::ratmountjump) {
    rider.sprite = spr_player_ratmountfall;
    rider.jumpAnim = false;
  }
  if (rider.state == states::bump) rider.sprite = spr_player_ratmountbump;
  make<obj_genericpoofeffect>(rider.x, rider.y);
}

// While the rider strikes or is hurt, the rat keeps flying after him and can be mounted at a later
// touch. The hurt rider is known by the sprite that scr_player_ratmounthurt() gives him when he
// has no rat.
static bool can_mount_rat(const obj_player& player) {
  const bool strikes = player.within(states::ratmountpunch) || player.within(states::ratmountgroundpound);
  const bool is_hurt = player.sprite == spr_lonevavevar_hurt;
  return player.isvavevar && !strikes && !is_hurt && !has_no_room_for_rat(player);
}

void obj_brickcomeback::touch(obj_player& player) {
  // leave_rat_behind() makes the rat at the rider's own place, so without the phase test he could
  // mount it again at once.
  if (trapped() || phase != returns || !can_mount_rat(player)) return;
  sit_on_rat(player);
  remove(*this);
}

void obj_brickcomeback::draw() { draw_rat(*this); }
