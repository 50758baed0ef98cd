/*
 * Carries out the moves of a body as a state machine. A start method sets the state, the first
 * picture and the speeds; the method for that state then runs once a frame, often tells its stages
 * apart by the picture shown, and ends by going back to walking. `attackspeed` is shared by the
 * grab, the slam, the run and the headless run, so each of them must set it before using it.
 * follow_state() keeps gravity and a held player in line with the state.
 */
#include "bosses/copy/shared_moves.h"

#include "bosses/copy/words.h"
#include "bosses/fight/boss_effects.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void SharedMoves::face_player() {
  const auto* player = first<obj_player1>();
  // At the very same x the body keeps its facing, since a sign of 0 would leave it with no
  // direction and no width.
  if (player && player->x != body.x) body.scale_x = sign(player->x - body.x);
}

// The facing follows the speed, not the player: a body that has run past the player brakes first,
// and turns only when its speed changes sign. Without a player it brakes to a halt.
void SharedMoves::head_for_player(double speed, double gain) {
  const auto* player = first<obj_player1>();
  body.hsp = Approach(body.hsp, player ? speed * sign(player->x - body.x) : 0, gain);
  if (body.hsp != 0) body.scale_x = sign(body.hsp);
}

void SharedMoves::walk_to_player() {
  head_for_player(8, 0.3);
  body.sprite = body.hsp != 0 ? spr_fakevavazuz_walk : spr_fakevavazuz_idle;
}

void SharedMoves::drop_to_floor() {
  // The room's height limits the steps, so the loop also ends where there is no floor below.
  for (int i = 0; i < room_height() && !body.scr_solid(body.x, body.y + 1); ++i) ++body.y;
}

void SharedMoves::follow_state() {
  // Whatever takes the body out of its grab, such as a blow, also lets go of the player here.
  if (body_state != states::grabthrow) free_player();
  body.grav = body_state == states::jump ? 0.4 : 0.5;
}

// ---- The grab ----------------------------------------------------------------------------------

void SharedMoves::start_grabdash() {
  sound_event_instance_play(snd_grab.event);
  body_state = states::grabdash;
  body.show(spr_fakevavazuz_grabdashstart);
  grabstart = 10;
  body.hsp = 0;
  attackspeed = 12;
  face_player();
}

// A player in grabthrow is already held, so two bodies cannot seize the same one.
static bool can_be_seized(const obj_player& player) {
  return !player.hurted && !player.in(states::grabthrow, states::tackle, states::actor, states::supergrab);
}

// The body backs off first, arms trailing.
void SharedMoves::back_off() {
  // Gains 1 pixel a frame backwards: from rest, a body facing right reaches hsp -10 after the 10
  // frames of `grabstart`, and then dashes at 12.
  body.hsp -= body.facing();
  --grabstart;
  if (grabstart == 0) body.show(spr_fakevavazuz_grabdash);
}

void SharedMoves::scr_fakepepboss_grabdash() {
  if (grabstart > 0) return back_off();
  body.hsp = body.facing() * attackspeed;
  // The search below still runs in this last frame, and a touch then replaces the walk by the
  // grab. It stops at the first player seized, as `playerID` can hold only one.
  if (body.at_last_frame()) body_state = states::walk;
  for (auto& player : all<obj_player>())
    if (player.box().touches(body.box()) && can_be_seized(player)) return seize(player);
}

void SharedMoves::seize(obj_player& player) {
  body_state = states::grabthrow;
  body.show(spr_fakevavazuz_grabattack);
  playerID = player;
  player.state = states::grabthrow;
  player.sprite = player.spr_hurt;
  player.hsp = player.vsp = player.movespeed = 0;
}

void SharedMoves::scr_fakepepboss_grabthrow() {
  constexpr int arms_length = 20, lets_go = 4;  // pixels, and drawing
  body.hsp = Approach(body.hsp, 0, 1);
  if (playerID) {
    // Set anew in each frame, so the player slides along with the body until the drawing in which
    // it lets go.
    playerID->x = body.x + arms_length * body.facing();
    playerID->y = body.y;
    if (body.picture() >= lets_go) throw_player();
  }
  if (body.at_last_frame()) body_state = states::walk;
}

void SharedMoves::throw_player() {
  // The reference must be taken first, because free_player() clears `playerID`. The player is also
  // back in a plain state before the hit lands.
  obj_player& player = *playerID;
  free_player();
  player.xscale = -body.facing();
  // Arm's length may reach into a wall when the body stands close to it; the body's own x is used
  // then.
  if (player.scr_solid(player.x, player.y)) player.x = body.x;
  player.invtime = 0;
  player.scr_hurtplayer(body);
}

void SharedMoves::free_player() {
  // Only a player still in grabthrow gets a plain state back, so a state that something else has
  // set meanwhile is kept. With nobody held this does nothing, which lets follow_state() call it
  // in every frame.
  if (playerID && playerID->state == states::grabthrow) playerID->state = playerID->plain_state();
  playerID = nullptr;
}

// ---- The body slam -----------------------------------------------------------------------------

void SharedMoves::start_bodyslam() {
  body_state = states::jump;
  body.show(spr_fakevavazuz_bodyslamstart);
  face_player();
}

void SharedMoves::prepare_leap() {
  body.hsp = body.vsp = 0;
  // Goes on turning to the player through the whole wind-up. The facing in its last frame decides
  // which way the leap goes.
  face_player();
  if (!body.at_last_frame()) return;
  body.show(spr_fakevavazuz_bodyslamjump);
  attackspeed = 8;
  body.vsp = -18;
  create_particle(body.x, body.y, Puff::jumpcloud);
}

void SharedMoves::scr_fakepepboss_jump() {
  if (winds_up_slam()) return prepare_leap();
  constexpr int jump = 3;  // drawings that repeat
  repeat_last(body, jump);
  body.hsp = body.facing() * attackspeed;
  // The slam begins once the rise is over. The hsp of the leap is carried into the fall.
  if (body.vsp <= 0) return;
  body_state = states::freefall;
  body.show(spr_fakevavazuz_bodyslamfall);
}

void SharedMoves::scr_fakepepboss_freefall() {
  if (lies_after_slam()) return lie_on_floor();
  constexpr int fall = 4;  // drawings that repeat
  repeat_last(body, fall);
  if (body.stands()) return land_slam();
  // Without `bodyslam` the fall steers towards the player. With it, the body keeps its hsp, which
  // is 0 after a drop from the ceiling, and falls faster.
  if (!bodyslam) return head_for_player(4, 0.5);
  if (body.vsp > 2) body.vsp += 0.5;  // faster than in other falls
}

void SharedMoves::land_slam() {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", body.x, body.y);
  create_particle(body.x, body.y, Puff::landing);
  body.show(spr_fakevavazuz_bodyslamland);
  // The state stays freefall while the body lies there for 20 frames. That is the time in which
  // the copy can feel a blow after a slam.
  bodyslamlandbuffer = 20;
  body.hsp = 0;
}

void SharedMoves::lie_on_floor() {
  repeat_last(body);
  --bodyslamlandbuffer;
  if (bodyslamlandbuffer <= 0) body_state = states::walk;
}

// ---- The run -----------------------------------------------------------------------------------

void SharedMoves::start_mach(const Run& run) {
  body_state = states::mach2;
  // An earlier run may have ended on a wall or the ceiling, so the direction is set anew. The
  // facing is left as it was.
  machdir = on_floor;
  attackspeed = run.speed;
  machcooldown = run.speeds_up_for;
  bodyslam = run.ends_in_slam;
}

// The run speeds up until `machcooldown` is over. It slows down only on the floor, and ends there.
void SharedMoves::change_mach_speed() {
  constexpr double gain = 0.25, top_speed = 24, slowest_off_floor = 8;  // pixels a frame
  if (machcooldown > 0) {
    --machcooldown;
    attackspeed = std::min(attackspeed + gain, top_speed);
  } else if (machdir != on_floor) {
    attackspeed = std::max(attackspeed, slowest_off_floor);
  } else {
    // From the top speed of 24, slowing down takes 96 frames on the floor.
    attackspeed = std::max(attackspeed - gain, 0.0);
    if (attackspeed == 0) body_state = states::walk;
  }
}

// Runs round and round: floor, wall, ceiling, wall.
void SharedMoves::scr_fakepepboss_mach2() {
  change_mach_speed();
  // The speed change may just have ended the run, and the body must not be moved as a runner after
  // that.
  if (body_state != states::mach2) return;
  // A speed of 4 gives 0.4. Speeds below 2 or above 5 stay at the limits.
  body.frame_speed = std::clamp(attackspeed / 10, 0.2, 0.5);
  switch (machdir) {
    case on_floor: return run_on_floor();
    case up_wall: return run_on_wall(-1);
    case on_ceiling: return run_on_ceiling();
    case down_wall: return run_on_wall(1);
  }
}

void SharedMoves::run_on_floor() {
  const int way = body.facing();
  body.sprite = spr_fakevavazuz_mach;
  body.hsp = way * attackspeed;
  // Climbing would lift the speed to 6 or more again. A run that is nearly over therefore stays at
  // the foot of the wall and dies out.
  const bool is_fast_enough = attackspeed > 3;
  if (is_fast_enough && body.scr_solid(body.x + way, body.y)) machdir = up_wall;
}

// `down` is 1 or -1, and gives both the direction and the side probed for floor or ceiling. The
// facing changes only at the end of a wall: a run to the right climbs the right wall, crosses the
// ceiling to the left, comes down the left wall and sets off to the right again.
void SharedMoves::run_on_wall(int down) {
  body.sprite = down > 0 ? spr_fakevavazuz_machdown : spr_fakevavazuz_machup;
  // Matters only while the run still speeds up; later change_mach_speed() has already ensured 8.
  attackspeed = std::max(attackspeed, 6.0);
  body.hsp = 0;
  body.vsp = down * attackspeed;
  if (!body.scr_solid(body.x, body.y + down)) return;
  machdir = down > 0 ? on_floor : on_ceiling;
  body.scale_x = -body.facing();
}

void SharedMoves::run_on_ceiling() {
  const int way = body.facing();
  body.sprite = spr_fakevavazuz_machceiling;
  body.hsp = way * attackspeed;
  body.vsp = 0;
  const auto* player = first<obj_player1>();
  // Multiplying by `way` makes one test serve both directions. Running left at x 300 with the
  // player at 320 gives -20 * -1 = 20: the body has passed the player, and drops.
  const bool is_above_player = player && (body.x - player->x) * way >= 0;
  if (bodyslam && is_above_player) {
    body_state = states::freefall;
    body.hsp = 0;
    body.show(spr_fakevavazuz_bodyslamfall);
  } else if (body.scr_solid(body.x + way, body.y)) {
    machdir = down_wall;
  }
}

// ---- The taunt ---------------------------------------------------------------------------------

void SharedMoves::start_taunt(double vsp) {
  sound_event_one_shot_3d("event:/sfx/pep/jump", body.x, body.y);
  create_particle(body.x, body.y, Puff::jumpcloud);
  body_state = states::backbreaker;
  taunted = false;
  body.show(spr_fakevavazuz_jump);
  body.hsp = 0;
  body.vsp = vsp;
}

// Jumps, and begins to fall. Then hangs in the air in a pose that sends words, and falls on.
void SharedMoves::scr_fakepepboss_backbreaker(Words words) {
  // Any picture but jump and fall counts as a pose, so new pictures for this state would stop the
  // fall too.
  const bool poses = body.sprite != spr_fakevavazuz_jump && body.sprite != spr_fakevavazuz_fall;
  const bool picture_ends = body.at_last_frame();
  if (poses && !picture_ends) body.vsp = 0;
  if (picture_ends) body.sprite = spr_fakevavazuz_fall;
  const bool falls = body.sprite == spr_fakevavazuz_fall && body.vsp > 0;
  // `taunted` keeps the fall after the pose from sending words again. A jump that lands before
  // this point ends without words.
  if (falls && !taunted) send_words(words);
  if (body.stands()) body_state = states::walk;
}

void SharedMoves::send_words(Words words) {
  taunted = true;
  body.show(chance.one_of({spr_fakevavazuz_supertaunt1, spr_fakevavazuz_supertaunt2, spr_fakevavazuz_supertaunt3}));
  shake(3, 5);
  sound_event_one_shot_3d("event:/sfx/fakepep/taunt", body.x, body.y);
  make<obj_baddietaunteffect>(body.x, body.y);
  auto& sender = make<obj_fakepeptauntspawner>(body.x, body.y);
  if (words == single_word) sender.send_single(body.facing());
}

// ---- The head ----------------------------------------------------------------------------------

void SharedMoves::start_head_throw() {
  body_state = states::throwing;
  // flail() adds to `attackspeed`, so the headless run must start from 0. With a gain of 0.5 it
  // reaches 20 after 40 frames.
  body.hsp = attackspeed = 0;
  body.show(spr_fakevavazuz_throwhead);
}

void SharedMoves::start_headless_run() {
  body_state = states::throwing;
  body.hsp = attackspeed = 0;
  body.show(spr_fakevavazuz_flailing);
}

bool SharedMoves::flail(double gain, double top_speed) {
  attackspeed = std::min(attackspeed + gain, top_speed);
  body.hsp = body.facing() * attackspeed;
  // Only reports whether the next pixel ahead is free; stopping or turning at a wall is left to
  // the caller.
  return !body.scr_solid(body.x + body.facing(), body.y);
}

// ---- The super jump ----------------------------------------------------------------------------

void SharedMoves::take_off() {
  body_state = states::Sjump;
  // Starting from 0 makes the first frame of each flight show both dust and force. Dust then
  // follows at 8, 16 and 24, force at 15 and 30.
  in_flight = 0;
}

void SharedMoves::show_flight() {
  constexpr int to_next_dust = 8, to_next_force = 15;  // frames
  if (in_flight % to_next_dust == 0) {
    const double dx = chance_of_looks.real(-25, 25), dy = chance_of_looks.real(-10, 35);
    create_particle(body.x + dx, body.y + dy, Puff::step);
    create_red_afterimage(body.x, body.y, body.sprite, body.frame, body.scale_x).alpha = 1;
  }
  if (in_flight % to_next_force == 0) {
    auto& force = make<obj_parryeffect>(body.x, body.y);
    force.sprite = spr_piledrivereffect;
    // Relies on the caller having set vsp for this frame already.
    if (body.vsp < 0) force.scale_y = -1;
  }
  ++in_flight;
}

// ---- Drops and splashes ------------------------------------------------------------------------

void SharedMoves::drip(Place place, int pieces) const {
  const double below = place == on_ceiling ? 0 : feet_below;
  for (int i = 0; i < pieces; ++i) {
    const double aside = chance_of_looks.real(-20, 20);
    create_debris(body.x + aside, body.y + below, spr_fakevavazuz_debris);
  }
}

void SharedMoves::splash(Place place) const {
  const double below = place == on_ceiling ? 20 : 30;
  auto& goo = make<obj_explosioneffect>(body.x, body.y + below);
  goo.sprite = spr_fakepepsplasheffect;
  goo.frame_speed = 0.35;
  goo.depth = -20;
  // Turned upside down, so that the splash hangs from the ceiling.
  if (place == on_ceiling) goo.scale_y = -1;
}
