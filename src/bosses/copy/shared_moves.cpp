#include "bosses/copy/shared_moves.h"

#include "bosses/copy/words.h"
#include "bosses/fight/boss_effects.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void SharedMoves::show(Sprite look) const {
  body_.sprite = look;
  body_.frame = 0;
}

bool SharedMoves::is_liquid() const {
  constexpr int last = 4;  // drawing, of melting as well as of rising
  return body_.picture() <= last;
}

void SharedMoves::face_player() {
  const auto* player = first<obj_player1>();
  if (player && player->x != body_.x) body_.scale_x = sign(player->x - body_.x);
}

void SharedMoves::walk_to_player() {
  const auto* player = first<obj_player1>();
  body_.hsp = Approach(body_.hsp, player ? 8 * sign(player->x - body_.x) : 0, 0.3);
  if (body_.hsp != 0) body_.scale_x = sign(body_.hsp);
  body_.sprite = body_.hsp != 0 ? spr_fakevavazuz_walk : spr_fakevavazuz_idle;
}

void SharedMoves::drop_to_floor() {
  for (int i = 0; i < room_height() && !body_.scr_solid(body_.x, body_.y + 1); ++i) ++body_.y;
}

// ---- The grab ----------------------------------------------------------------------------------

void SharedMoves::start_grabdash() {
  sound_event_instance_play(snd_grab_.event);
  state_ = states::grabdash;
  show(spr_fakevavazuz_grabdashstart);
  grabstart_ = 10;
  body_.hsp = 0;
  attackspeed = 12;
  face_player();
}

static bool can_be_seized(const obj_player& player) {
  return !player.hurted && !player.in(states::grabthrow, states::tackle, states::actor, states::supergrab);
}

// Backs off first, arms trailing, and then dashes.
void SharedMoves::scr_fakepepboss_grabdash() {
  if (grabstart_ > 0) {
    body_.hsp -= body_.facing();
    --grabstart_;
    if (grabstart_ == 0) show(spr_fakevavazuz_grabdash);
    return;
  }
  body_.hsp = body_.facing() * attackspeed;
  if (body_.at_last_frame()) state_ = states::walk;
  for (auto& player : all<obj_player>())
    if (player.box().touches(body_.box()) && can_be_seized(player)) return seize(player);
}

void SharedMoves::seize(obj_player& player) {
  state_ = states::grabthrow;
  show(spr_fakevavazuz_grabattack);
  playerID = player;
  player.state = states::grabthrow;
  player.sprite = player.spr_hurt;
  player.hsp = player.vsp = player.movespeed = 0;
}

void SharedMoves::scr_fakepepboss_grabthrow() {
  constexpr int lets_go = 4;  // drawing
  body_.hsp = Approach(body_.hsp, 0, 1);
  if (playerID) {
    playerID->x = body_.x + 20 * body_.facing();
    playerID->y = body_.y;
    if (body_.picture() >= lets_go) throw_player();
  }
  if (body_.at_last_frame()) state_ = states::walk;
}

void SharedMoves::throw_player() {
  obj_player& player = *playerID;
  free_player();
  player.xscale = -body_.facing();
  if (player.scr_solid(player.x, player.y)) player.x = body_.x;
  player.invtime = 0;
  player.scr_hurtplayer(body_);
}

void SharedMoves::free_player() {
  if (playerID && playerID->state == states::grabthrow) playerID->state = playerID->plain_state();
  playerID = nullptr;
}

// ---- The body slam -----------------------------------------------------------------------------

void SharedMoves::start_bodyslam() {
  state_ = states::jump;
  show(spr_fakevavazuz_bodyslamstart);
  face_player();
}

void SharedMoves::scr_fakepepboss_jump() {
  if (body_.sprite == spr_fakevavazuz_bodyslamstart) {
    body_.hsp = body_.vsp = 0;
    face_player();
    if (!body_.at_last_frame()) return;
    show(spr_fakevavazuz_bodyslamjump);
    attackspeed = 8;
    body_.vsp = -18;
    create_particle(body_.x, body_.y, Puff::dash);
    return;
  }
  constexpr int jump = 3;  // drawings that repeat
  repeat_last(body_, jump);
  body_.hsp = body_.facing() * attackspeed;
  if (body_.vsp <= 0) return;
  state_ = states::freefall;
  show(spr_fakevavazuz_bodyslamfall);
}

void SharedMoves::scr_fakepepboss_freefall() {
  if (body_.sprite == spr_fakevavazuz_bodyslamland) {
    repeat_last(body_);
    --bodyslamlandbuffer_;
    if (bodyslamlandbuffer_ <= 0) state_ = states::walk;
    return;
  }
  constexpr int fall = 4;  // drawings that repeat
  repeat_last(body_, fall);
  if (body_.stands()) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", body_.x, body_.y);
    create_particle(body_.x, body_.y, Puff::landing);
    show(spr_fakevavazuz_bodyslamland);
    bodyslamlandbuffer_ = 20;
    body_.hsp = 0;
  } else if (bodyslam) {
    if (body_.vsp > 2) body_.vsp += 0.5;  // faster than in other falls
  } else {
    steer_at_player();
  }
}

void SharedMoves::steer_at_player() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  body_.hsp = Approach(body_.hsp, 4 * sign(player->x - body_.x), 0.5);
  if (body_.hsp != 0) body_.scale_x = sign(body_.hsp);
}

// ---- The run -----------------------------------------------------------------------------------

void SharedMoves::start_mach(int machcooldown) {
  state_ = states::mach2;
  machdir_ = on_floor;
  machcooldown_ = machcooldown;
}

// The run speeds up until `machcooldown_` is over. It slows down only on the floor, and ends there.
void SharedMoves::change_mach_speed() {
  if (machcooldown_ > 0) {
    --machcooldown_;
    attackspeed = std::min(attackspeed + 0.25, 24.0);
  } else if (machdir_ != on_floor) {
    attackspeed = std::max(attackspeed, 8.0);
  } else {
    attackspeed = std::max(attackspeed - 0.25, 0.0);
    if (attackspeed == 0) state_ = states::walk;
  }
}

// Runs round and round: floor, wall, ceiling, wall.
void SharedMoves::scr_fakepepboss_mach2() {
  change_mach_speed();
  if (state_ != states::mach2) return;
  body_.frame_speed = std::clamp(attackspeed / 10, 0.2, 0.5);
  switch (machdir_) {
    case on_floor: return run_on_floor();
    case up_wall: return run_on_wall(-1);
    case on_ceiling: return run_on_ceiling();
    case down_wall: return run_on_wall(1);
  }
}

void SharedMoves::run_on_floor() {
  const int way = body_.facing();
  body_.sprite = spr_fakevavazuz_mach;
  body_.hsp = way * attackspeed;
  const bool is_fast_enough = attackspeed > 3;
  if (is_fast_enough && body_.scr_solid(body_.x + way, body_.y)) machdir_ = up_wall;
}

void SharedMoves::run_on_wall(int down) {
  body_.sprite = down > 0 ? spr_fakevavazuz_machdown : spr_fakevavazuz_machup;
  attackspeed = std::max(attackspeed, 6.0);
  body_.hsp = 0;
  body_.vsp = down * attackspeed;
  if (!body_.scr_solid(body_.x, body_.y + down)) return;
  machdir_ = down > 0 ? on_floor : on_ceiling;
  body_.scale_x = -body_.facing();
}

void SharedMoves::run_on_ceiling() {
  const int way = body_.facing();
  body_.sprite = spr_fakevavazuz_machceiling;
  body_.hsp = way * attackspeed;
  body_.vsp = 0;
  const auto* player = first<obj_player1>();
  const bool is_above_player = player && (body_.x - player->x) * way >= 0;
  if (bodyslam && is_above_player) {
    state_ = states::freefall;
    body_.hsp = 0;
    show(spr_fakevavazuz_bodyslamfall);
  } else if (body_.scr_solid(body_.x + way, body_.y)) {
    machdir_ = down_wall;
  }
}

// ---- The taunt ---------------------------------------------------------------------------------

void SharedMoves::start_taunt(double vsp) {
  sound_event_one_shot_3d("event:/sfx/pep/jump", body_.x, body_.y);
  create_particle(body_.x, body_.y, Puff::dash);
  state_ = states::backbreaker;
  taunted_ = false;
  show(spr_fakevavazuz_jump);
  body_.hsp = 0;
  body_.vsp = vsp;
}

// Jumps, and begins to fall. Then hangs in the air in a pose that sends words, and falls on.
void SharedMoves::scr_fakepepboss_backbreaker(Words words) {
  const bool poses = body_.sprite != spr_fakevavazuz_jump && body_.sprite != spr_fakevavazuz_fall;
  const bool picture_ends = body_.at_last_frame();
  if (poses && !picture_ends) body_.vsp = 0;
  if (picture_ends) body_.sprite = spr_fakevavazuz_fall;
  const bool falls = body_.sprite == spr_fakevavazuz_fall && body_.vsp > 0;
  if (falls && !taunted_) send_words(words);
  if (body_.stands()) state_ = states::walk;
}

void SharedMoves::send_words(Words words) {
  taunted_ = true;
  show(chance.one_of({spr_fakevavazuz_supertaunt1, spr_fakevavazuz_supertaunt2, spr_fakevavazuz_supertaunt3}));
  shake(3, 5);
  sound_event_one_shot_3d("event:/sfx/fakepep/taunt", body_.x, body_.y);
  make<obj_baddietaunteffect>(body_.x, body_.y);
  auto& sender = make<obj_fakepeptauntspawner>(body_.x, body_.y);
  if (words == single_word) sender.send_single(body_.facing());
}

// ---- Effects -----------------------------------------------------------------------------------

void SharedMoves::drip(Place place, int pieces) const {
  const double below = place == on_ceiling ? 0 : feet_below;
  for (int i = 0; i < pieces; ++i) {
    const double aside = chance_of_looks.real(-20, 20);
    create_debris(body_.x + aside, body_.y + below, spr_fakevavazuz_debris);
  }
}

void SharedMoves::rise_with_force(int frames) const {
  if (frames % 8 == 0) {
    const double dx = chance_of_looks.real(-25, 25), dy = chance_of_looks.real(-10, 35);
    create_particle(body_.x + dx, body_.y + dy, Puff::step);
    create_red_afterimage(body_.x, body_.y, body_.sprite, body_.frame, body_.scale_x).alpha = 1;
  }
  if (frames % 15) return;
  auto& force = make<obj_parryeffect>(body_.x, body_.y);
  force.sprite = spr_piledrivereffect;
  if (body_.vsp < 0) force.scale_y = -1;
}

void SharedMoves::splash(Place place) const {
  const double below = place == on_ceiling ? 20 : 30;
  auto& goo = make<obj_explosioneffect>(body_.x, body_.y + below);
  goo.sprite = spr_fakepepsplasheffect;
  goo.frame_speed = 0.35;
  goo.depth = -20;
  if (place == on_ceiling) goo.scale_y = -1;
}
