// What the gunslinger does with his fists: a body slam, flying fists, an uppercut and a dash.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_vigilantebossOLD::chase(Chase how) {
  const bool follows = gap_to_target() > how.stops_within;
  if (follows) scale_x = way_to_target();
  movespeed = Approach(movespeed, how.top_speed, movespeed < how.top_speed ? how.gain : 0.1);
  hsp = follows ? facing() * movespeed : 0;
}

static constexpr double close_by = 24;  // pixels from the player, to either side

// ---- The body slam: up, over, down, and a rest -------------------------------------------------

void obj_vigilantebossOLD::start_slam() {
  enter(leaps_to_slam, spr_playerV_jump);
  scale_x = way_to_target();
  movespeed = 0;
  jump_off(high_jump);
}

void obj_vigilantebossOLD::leap_to_slam() {
  animate();
  chase({.stops_within = 32, .top_speed = 7, .gain = 0.5});
  if (sprite == spr_playerV_jump && at_last_frame()) sprite = spr_playerV_fall;
  const bool falls = vsp > 0;
  if (!falls) return;
  state = turns_over;
  vsp = -5;
  show(spr_playerV_bodyslamprep);
}

void obj_vigilantebossOLD::turn_over() {
  chase({.stops_within = close_by, .top_speed = 7, .gain = 0.2});
  if (!at_last_frame()) return;
  state = slams;
  vsp += 14;
  grounded = false;
  show(spr_playerV_bodyslam);
}

void obj_vigilantebossOLD::slam() {
  animate();
  if (stands()) {
    movespeed = hsp = 0;
    state = lies;
    return show(spr_playerV_bodyslamland);
  }
  chase({.stops_within = close_by, .top_speed = 7, .gain = 0.2});
  if (gap_to_target() <= close_by) movespeed = 0;
  vsp = 20;
}

void obj_vigilantebossOLD::lie() {
  hsp = facing() * movespeed;
  animate();
  if (at_last_frame()) state = states::normal;
  chain_next_attack();
}

// ---- Flying fists ------------------------------------------------------------------------------

// The blow of the flying fists. It strikes again and again while they fly.
struct obj_millionpunchhitbox : obj_bosshitbox {
  KIND(obj_millionpunchhitbox, obj_bosshitbox)
  Ref<par_boss> baddieID;
  int col_buffer = 0;  // frames until it can strike again
  void create() override;
  void step() override;
  void player_hurt(double damage, obj_player& player) override;
};
DEFINE_KIND(obj_millionpunchhitbox)

void obj_vigilantebossOLD::start_pummel() {
  enter(pummels, spr_playerV_crazyrun);
  scale_x = way_to_target();
  movespeed = 4;
  millionpunch_buffer = 180;
  make<obj_millionpunchhitbox>(x, y).baddieID = this;
}

void obj_vigilantebossOLD::pummel() {
  animate({.usual = 0.6, .in_last_phase = 0.7});
  chase({.stops_within = close_by, .top_speed = 4, .gain = 0.2});
  --millionpunch_buffer;
  if (millionpunch_buffer <= 0) state = states::normal;
  else chain_next_attack();
}

void obj_millionpunchhitbox::create() {
  mask = spr_playerV_crazyrun;
  dmg = 10;
}

void obj_millionpunchhitbox::step() {
  if (!baddieID || !baddieID->in(states::millionpunch, states::chainsaw)) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
  if (col_buffer == 0) return;
  --col_buffer;
  if (col_buffer == 0) collisioned = false;
}

void obj_millionpunchhitbox::player_hurt(double damage, obj_player& player) {
  constexpr int between_blows = 10;  // frames
  if (!collisioned) col_buffer = between_blows;
  obj_bosshitbox::player_hurt(damage, player);
}

// ---- Blows at a player close by ----------------------------------------------------------------

static int frames_until_next_strike(int phase) {
  if (phase <= 4) return 180;
  return phase == 5 ? 120 : 60;
}

void obj_vigilantebossOLD::start_uppercut() {
  enter(uppercuts, spr_playerV_superjump);
  normalattack_cooldown = frames_until_next_strike(phase);
  scale_x = way_to_target();
  movespeed = 2;
  jump_off(high_jump);
}

void obj_vigilantebossOLD::uppercut() {
  hsp = facing() * movespeed;
  if (at_last_frame()) frame_speed = 0;
  if (stands()) state = states::normal;
  else chain_next_attack();
}

void obj_vigilantebossOLD::start_dash() {
  enter(dashes, spr_playerV_mach3boost);
  normalattack_cooldown = frames_until_next_strike(phase);
  movespeed = 8;
  if (!grounded) vsp = -4;
  make<obj_superdashcloud>(x, y).scale_x = facing();
  make<obj_crazyrunothereffect>(x, y).faces_like = this;
}

void obj_vigilantebossOLD::dash() {
  animate({.usual = 0.35, .in_last_phase = 0.4});
  movespeed = std::min(movespeed + 0.5, 10.0);
  hsp = facing() * movespeed;
  if (at_last_frame()) state = states::normal;
  else chain_next_attack();
}
