// What the gunslinger does with his fists: a body slam, flying fists, an uppercut and a dash.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

struct Chase {
  double stops_within;  // pixels from the player, to either side
  double top_speed;     // pixels a frame
  double gain;          // by which his speed rises in each frame
};
// Turns and moves him only while the player is further off than `stops_within`; closer in he
// stands still and keeps his facing, so he doesn't flicker from side to side. `movespeed` goes on
// changing meanwhile, and above the top speed it sinks by 0.1 a frame.
static void chase(obj_vigilantebossOLD& boss, Chase how) {
  const bool follows = boss.gap_to_target() > how.stops_within;
  if (follows) boss.scale_x = boss.way_to_target();
  boss.movespeed = Approach(boss.movespeed, how.top_speed, boss.movespeed < how.top_speed ? how.gain : 0.1);
  boss.hsp = follows ? boss.facing() * boss.movespeed : 0;
}

static constexpr double close_by = 24;  // pixels from the player, to either side

// ---- The body slam: up, over, down, and a rest -------------------------------------------------

void start_slam(obj_vigilantebossOLD& boss) {
  boss.enter(states::groundpunchstart, spr_playerV_jump);
  boss.scale_x = boss.way_to_target();
  boss.movespeed = 0;
  // Comes after the turn, because the cloud of the jump takes his facing.
  boss.jump_off(boss.high_jump);
}

static void leap_to_slam(obj_vigilantebossOLD& boss) {
  boss.animate();
  chase(boss, {.stops_within = 32, .top_speed = 7, .gain = 0.5});
  if (boss.sprite == spr_playerV_jump && boss.at_last_frame()) boss.sprite = spr_playerV_fall;
  // A positive `vsp` means that the top of the jump is behind him. The -5 below then lifts him a
  // little once more while he turns over.
  const bool falls = boss.vsp > 0;
  if (!falls) return;
  boss.state = states::freefallprep;
  boss.vsp = -5;
  boss.show(spr_playerV_bodyslamprep);
}

static void turn_over(obj_vigilantebossOLD& boss) {
  chase(boss, {.stops_within = close_by, .top_speed = 7, .gain = 0.2});
  if (!boss.at_last_frame()) return;
  boss.state = states::freefall;
  boss.vsp += 14;
  boss.grounded = false;
  boss.show(spr_playerV_bodyslam);
}

static void slam(obj_vigilantebossOLD& boss) {
  boss.animate();
  if (boss.stands()) {
    boss.movespeed = boss.hsp = 0;
    boss.state = states::freefallland;
    return boss.show(spr_playerV_bodyslamland);
  }
  chase(boss, {.stops_within = close_by, .top_speed = 7, .gain = 0.2});
  // Takes away his speed above the player, so that he must gather it again by 0.2 a frame if the
  // player slips out from under him.
  if (boss.gap_to_target() <= close_by) boss.movespeed = 0;
  // Set anew in each frame, so the fall keeps one speed and doesn't build up.
  boss.vsp = 20;
}

static void rest_after_slam(obj_vigilantebossOLD& boss) {
  boss.hsp = boss.facing() * boss.movespeed;
  boss.animate();
  if (boss.at_last_frame()) boss.state = states::normal;
  // Also runs in the frame that has just set `normal`. No attack follows from that state, so the
  // chain can only go on before the last picture, though `cancel_buffer` still counts down.
  chain_next_attack(boss);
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

void start_pummel(obj_vigilantebossOLD& boss) {
  boss.enter(states::millionpunch, spr_playerV_crazyrun);
  boss.scale_x = boss.way_to_target();
  boss.movespeed = 4;
  boss.millionpunch_buffer = 180;
  // The blow is an object of its own, which follows him through `baddieID` and removes itself once
  // he leaves the attack. Nothing here has to clean it up.
  make<obj_millionpunchhitbox>(boss.x, boss.y).baddieID = &boss;
}

static void pummel(obj_vigilantebossOLD& boss) {
  boss.animate({.usual = 0.6, .in_last_phase = 0.7});
  chase(boss, {.stops_within = close_by, .top_speed = 4, .gain = 0.2});
  --boss.millionpunch_buffer;
  // The end goes before the chain: in the 180th frame he returns to `normal`, and no other attack
  // is picked in that frame.
  if (boss.millionpunch_buffer <= 0) boss.state = states::normal;
  else chain_next_attack(boss);
}

void obj_millionpunchhitbox::create() {
  mask = spr_playerV_crazyrun;
  dmg = 10;
}

void obj_millionpunchhitbox::step() {
  // `chainsaw` counts as well, since a blow that holds him puts him in that state for a while, and
  // the fists must outlast it.
  if (!baddieID || !baddieID->in(states::millionpunch, states::chainsaw)) return remove(*this);
  x = baddieID->x;
  y = baddieID->y;
  scale_x = baddieID->scale_x;
  // Zero means that no countdown runs. Without this return it would drop below zero, and
  // `collisioned` would be cleared at the wrong time.
  if (col_buffer == 0) return;
  --col_buffer;
  if (col_buffer == 0) collisioned = false;
}

void obj_millionpunchhitbox::player_hurt(double damage, obj_player& player) {
  constexpr int between_blows = 10;  // frames
  // Only a blow that finds `collisioned` clear starts the countdown, and this is tested before the
  // base method runs. Were it restarted at each touch, a player who stays inside the fists would
  // keep it at 10.
  if (!collisioned) col_buffer = between_blows;
  obj_bosshitbox::player_hurt(damage, player);
}

// ---- Blows at a player close by ----------------------------------------------------------------

static int frames_until_next_strike(int phase) {
  if (phase <= 4) return 180;
  return phase == 5 ? 120 : 60;
}

void start_uppercut(obj_vigilantebossOLD& boss) {
  boss.enter(states::uppunch, spr_playerV_superjump);
  // Uppercut and dash share this pause. It runs down only while he walks about, so the frames of
  // the attack itself don't count: in phase 5 he walks for 120 frames before he strikes this way
  // again.
  boss.normalattack_cooldown = frames_until_next_strike(boss.phase);
  boss.scale_x = boss.way_to_target();
  boss.movespeed = 2;
  boss.jump_off(boss.high_jump);
}

static void uppercut(obj_vigilantebossOLD& boss) {
  boss.hsp = boss.facing() * boss.movespeed;
  // Holds the last picture until he lands. A chained attack gets its speed back from `begin`.
  if (boss.at_last_frame()) boss.frame_speed = 0;
  if (boss.stands()) boss.state = states::normal;
  else chain_next_attack(boss);
}

// Doesn't turn him, unlike the other attacks here: out of a chain he dashes the way that he
// already faces.
void start_dash(obj_vigilantebossOLD& boss) {
  boss.enter(states::handstandjump, spr_playerV_mach3boost);
  boss.normalattack_cooldown = frames_until_next_strike(boss.phase);
  boss.movespeed = 8;
  // A dash can follow an uppercut in the air, and then starts with a small lift.
  if (!boss.grounded) boss.vsp = -4;
  make<obj_superdashcloud>(boss.x, boss.y).scale_x = boss.facing();
  make<obj_crazyrunothereffect>(boss.x, boss.y).faces_like = &boss;
}

static void dash(obj_vigilantebossOLD& boss) {
  boss.animate({.usual = 0.35, .in_last_phase = 0.4});
  // From 8 he reaches 10 in four frames. The dash lasts as long as its pictures, so a faster
  // animation also makes it shorter.
  boss.movespeed = std::min(boss.movespeed + 0.5, 10.0);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.at_last_frame()) boss.state = states::normal;
  else chain_next_attack(boss);
}

static const AddedRows<MoveOf<obj_vigilantebossOLD>> gunslingers_fists = {
    {states::groundpunchstart, leap_to_slam, {.attacks = true}},
    {states::freefallprep, turn_over},
    {states::freefall, slam, {.attacks = true}},
    {states::freefallland, rest_after_slam},
    {states::millionpunch, pummel, {.attacks = true, .blurred = true}},
    {states::uppunch, uppercut, {.attacks = true, .blurred = true}},
    {states::handstandjump, dash, {.attacks = true, .blurred = true}},
};
