#include "attic/bosses/gunslinger.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilantebossOLD)

void obj_vigilantebossOLD::create() {
  par_boss::create();
  max_phase = 6;
  hp = max_hp = 3000;
  portrait = 1;
  sprite = idlespr = defeatplayerspr = spr_playerV_idle;
  walkspr = spr_playerV_bootsmove;
  fallspr = spr_playerV_fall;
  stunfallspr = bumpspr = spr_dead = spr_playerV_hurt;
  player_hurtstates = {
      {states::handstandjump, 30}, {states::chainsawbump, 50}, {states::mach2, 20}, {states::mach3, 30}};
  boss_hurtstates = {{kicks, 60}, {dives, 30}, {uppercuts, 30}, {dashes, 30}, {boxes, 20}, {slams, 60}};
}

int obj_vigilantebossOLD::attack_max() const {
  constexpr int rest[] = {120, 80, 70, 70, 80, 80};
  return rest[phase - 1];
}

bool obj_vigilantebossOLD::attacks() const {
  return in(shoots, runs, draws_leg_back, kicks, leaps_to_slam, boxes, slams, uppercuts, dashes, duels, walks_to_mark,
            dives);
}

void obj_vigilantebossOLD::step() {
  watch_player();
  par_boss::step();
  const bool leaves_copies = in(runs, skids, dives, uppercuts, kicks, boxes, dashes);
  if (!leaves_copies) return;
  ++trail_frames;
  if (trail_frames % 6 == 0) create_blur_afterimage(x, y, sprite, frame, facing());
}

// Each move is a script, which runs every frame as long as its state lasts. Most scripts end in one of these:
//   bounce_off_wall()  if there is a wall right ahead, the attack is over
//   chain()            from phase 5 on, another attack may take over
void obj_vigilantebossOLD::run_state() {
  switch (state) {
    case states::normal: return phase < 4 ? walk_before_phase4() : walk_from_phase4();
    case changes_side: return change_side();
    case shoots: return revolver();
    case runs: return mach_run();
    case skids: return skid();
    case dives: return dive_kick();
    case jumps: return jump();
    case throws: return dynamite();
    case draws_leg_back: return charge();
    case kicks: return kick_rush();
    case leaps_to_slam: return ground_punch();
    case turns_over: return wind_up();
    case slams: return body_slam();
    case lies: return lie_after_slam();
    case boxes: return million_punch();
    case uppercuts: return uppercut();
    case dashes: return dash();
    case walks_to_mark: return walk_to_mark();
    case duels: return duel();
    default: return par_boss::run_state();
  }
}

// ---- Respect -----------------------------------------------------------------------------------

// Notes whether the player shoots. Then the gunslinger shoots back, from the next round on.
void obj_vigilantebossOLD::watch_player() {
  if (state == states::arenaround) honor = honor && nexthonor;
  const bool is_armed_himself = phase < 4 || state == duels;
  if (!important || !honor || is_armed_himself) return;
  if (exists<obj_shotgunbullet>()) nexthonor = false;
  for (const auto& player : all<obj_player>())
    if (player.state == states::chainsawbump) nexthonor = false;
}

// ---- Shots -------------------------------------------------------------------------------------

void obj_vigilantebossOLD::fire(double damage) {
  auto& shot = make<obj_revolvershot>(x + 20 * facing(), y + 20);
  shot.scale_x = facing();
  shot.dmg = damage;
}

void obj_vigilantebossOLD::revolver() {
  hsp = 0;
  frame_speed = rate(0.35, 0.5);
  if (at_last_frame()) {
    const bool has_just_drawn = sprite == spr_playerV_revolverstart;
    if (!has_just_drawn && revolver_count <= 0) {
      sprite = idlespr;
      state = states::normal;
      return;
    }
    shoot_again();
  }
  chain();
}

void obj_vigilantebossOLD::shoot_again() {
  const bool is_first = sprite == spr_playerV_revolverstart;
  show(grounded || is_first ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
  fire();
  --revolver_count;
  ++revolver_jumpcount;
  if (revolver_jumpcount != revolver_jump) return;
  show(spr_playerV_airrevolver);
  jump_off(11);
}

void obj_vigilantebossOLD::jump() {
  frame_speed = rate(0.35, 0.5);
  hsp = facing() * movespeed;
  if (dynamite_count > 0) {
    --dynamite_buffer;
    if (dynamite_buffer <= 0) return throw_all_dynamite();
  }
  if (sprite == spr_playerV_jump && at_last_frame()) sprite = spr_playerV_fall;
  if (sprite == spr_playerV_bootsjump && vsp > 0) {
    state = dives;
    show(spr_playerV_dive);
    vsp = 10;
  } else if (stands()) {
    state = states::normal;
  }
}

// The first stick flies the fastest and highest.
void obj_vigilantebossOLD::throw_all_dynamite() {
  state = throws;
  dynamite_shot = false;
  show(spr_playerV_dynamitethrow);
  for (; dynamite_count > 0; --dynamite_count)
    throw_dynamite(6 + 4 * (dynamite_count - 1), 6 + 2 * (dynamite_count - 1));
}

void obj_vigilantebossOLD::dynamite() {
  frame_speed = rate(0.4, 0.6);
  if (!at_last_frame()) return;
  if (dynamite_shot) {
    dynamite_shot = false;
    return start_revolver(1);
  }
  state = jumps;
  sprite = spr_playerV_fall;
}

// ---- Runs, kicks and jumps ---------------------------------------------------------------------

void obj_vigilantebossOLD::mach_run() {
  frame_speed = 0.6;
  movespeed = std::min(movespeed + 0.5, 12.0);
  hsp = facing() * movespeed;
  if (sprite == spr_playerV_mach1 && at_last_frame()) show(spr_playerV_bootsmove);
  if (grounded && !exists<obj_dashcloud>()) make<obj_dashcloud>(x, y).scale_x = facing();

  constexpr double turning_room = 116;  // pixels
  if (superkickattackpursuit) {
    if (wall_within(turning_room)) return start_skid();
  } else if (can_kick_target()) {
    return kick_out_of_run();
  }
  if (!bounce_off_wall()) chain();
}

double obj_vigilantebossOLD::kick_reach() const {
  if (superkickattack_jump) return 400;
  return phase == 1 ? 224 : 380;
}

bool obj_vigilantebossOLD::can_kick_target() const {
  constexpr double in_view = 540;  // pixels, up or down
  return grounded && std::abs(target().y - y) <= in_view && gap_to_target() <= kick_reach();
}

void obj_vigilantebossOLD::kick_out_of_run() {
  if (superkickattack_jump) {
    state = jumps;
    movespeed = 12;
    dynamite_count = 0;
    jump_off(11);
    return show(spr_playerV_bootsjump);
  }
  state = dives;
  movespeed = phase == 1 ? 12 : 15;
  show(spr_playerV_divekickstart);
}

void obj_vigilantebossOLD::start_skid() {
  state = skids;
  movespeed = 12;
  show(spr_playerV_mach2boost);
}

void obj_vigilantebossOLD::skid() {
  frame_speed = rate(0.35, 0.5);
  movespeed = Approach(movespeed, 0, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  state = runs;
  show(spr_playerV_bootsmove);
  superkickattackpursuit = false;
  movespeed = 12;
  scale_x = -scale_x;
}

void obj_vigilantebossOLD::dive_kick() {
  frame_speed = rate(0.35, 0.5);
  hsp = facing() * movespeed;
  if (sprite == spr_playerV_divekickstart && at_last_frame()) show(spr_playerV_divekick);
  if (grounded) {
    if (sprite == spr_playerV_dive) sprite = spr_playerV_divekick;
    movespeed = Approach(movespeed, 0, 0.2);
    if (movespeed == 0) {
      state = states::normal;
      return;
    }
  }
  if (!bounce_off_wall()) chain();
}

void obj_vigilantebossOLD::charge() {
  frame_speed = rate(0.35, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  state = kicks;
  movespeed = 17;
  show(spr_playerV_divekick);
}

void obj_vigilantebossOLD::kick_rush() {
  frame_speed = rate(0.35, 0.5);
  movespeed = Approach(movespeed, 0, 0.2);
  hsp = facing() * movespeed;
  if (movespeed == 0) state = states::normal;
  else if (!bounce_off_wall()) chain();
}

// ---- Fists -------------------------------------------------------------------------------------

void obj_vigilantebossOLD::steer(double near_by, double top_speed, double gain) {
  const bool follows = gap_to_target() > near_by;
  if (follows) scale_x = way_to_target();
  movespeed = Approach(movespeed, top_speed, movespeed < top_speed ? gain : 0.1);
  hsp = follows ? facing() * movespeed : 0;
}

void obj_vigilantebossOLD::ground_punch() {
  frame_speed = rate(0.35, 0.5);
  steer(32, 7, 0.5);
  if (sprite == spr_playerV_jump && at_last_frame()) sprite = spr_playerV_fall;
  if (vsp <= 0) return;
  state = turns_over;
  vsp = -5;
  show(spr_playerV_bodyslamprep);
}

void obj_vigilantebossOLD::wind_up() {
  steer(24, 7, 0.2);
  if (!at_last_frame()) return;
  state = slams;
  vsp += 14;
  grounded = false;
  show(spr_playerV_bodyslam);
}

void obj_vigilantebossOLD::body_slam() {
  frame_speed = rate(0.35, 0.5);
  if (stands()) {
    movespeed = hsp = 0;
    state = lies;
    return show(spr_playerV_bodyslamland);
  }
  steer(24, 7, 0.2);
  if (gap_to_target() <= 24) movespeed = 0;
  vsp = 20;
}

void obj_vigilantebossOLD::lie_after_slam() {
  hsp = facing() * movespeed;
  frame_speed = rate(0.35, 0.5);
  if (at_last_frame()) state = states::normal;
  chain();
}

void obj_vigilantebossOLD::million_punch() {
  frame_speed = rate(0.6, 0.7);
  steer(24, 4, 0.2);
  --millionpunch_buffer;
  if (millionpunch_buffer <= 0) state = states::normal;
  else chain();
}

void obj_vigilantebossOLD::uppercut() {
  hsp = facing() * movespeed;
  if (at_last_frame()) frame_speed = 0;
  if (stands()) state = states::normal;
  else chain();
}

void obj_vigilantebossOLD::dash() {
  frame_speed = rate(0.35, 0.4);
  movespeed = std::min(movespeed + 0.5, 10.0);
  hsp = facing() * movespeed;
  if (at_last_frame()) state = states::normal;
  else chain();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_vigilantebossOLD::end_round() {
  par_boss::end_round();
  combo_count = hitstate = 0;
}

void obj_vigilantebossOLD::player_hurt(double damage, obj_player& player) {
  if (state == uppercuts && vsp >= 0) return;  // the uppercut strikes only on its way up
  par_boss::player_hurt(damage, player);
}

void obj_vigilantebossOLD::boss_destroy(obj_player& player) {
  const bool in_duel = hitstate == duels;
  SUPER_boss_destroy(player);
  if (in_duel) {  // each stands on his own side, and not in the middle as after other fights
    x = hitX = std::floor(room_width() - room_width() / 2.5);
    player.x = player.hitX = std::floor(room_width() / 2.5);
    player.show(spr_player_pistolshotend);
  }
  hitstate = states::normal;
  targetstunned = stunned = 1000;  // he never gets up
  global.vigilantecutscene2 = true;
  savesystem().ini_str.set("cutscene", "vigilante2", 1);
}
