/*
 * Takes a body through its attacks: a grab, a leap with a slam, a run round the walls, and a taunt
 * in the air. One function starts an attack by setting `state_` and the picture; the function that
 * fits `state_` then carries it on by one frame per call, until `state_` is back at walk. A leap
 * passes into the fall, and a run can do so from the ceiling. The picture often serves as the
 * clock, since its last frame triggers the next step. `attackspeed` is shared by the grab, the
 * leap and the run. Sounds are derived afterwards from the state and the picture.
 */
#include "bosses/floor/dough.h"

#include "bosses/floor/clones.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Starts the picture from its first frame. Code that sets `sprite` directly keeps the frame count,
// so a walk set anew in each frame does not freeze at its start.
void Dough::show(Sprite look) const {
  body_.sprite = look;
  body_.frame = 0;
}

// Keeps the old direction if there is no player, or if he is exactly above or below.
void Dough::face_player() {
  const auto* player = first<obj_player1>();
  if (player && player->x != body_.x) body_.scale_x = sign(player->x - body_.x);
}

// Speed changes by at most 0.3 a frame, so it takes 27 frames from rest to 8. The body looks where
// it moves, not where the player is: after he changes sides it slides on until its speed has
// changed sign.
void Dough::walk_to_player() {
  const auto* player = first<obj_player1>();
  body_.hsp = Approach(body_.hsp, player ? 8 * sign(player->x - body_.x) : 0, 0.3);
  if (body_.hsp != 0) body_.scale_x = sign(body_.hsp);
  body_.sprite = body_.hsp != 0 ? spr_fakevavazuz_walk : spr_fakevavazuz_idle;
}

// Goes down pixel by pixel until something solid is right below. The height of the room limits the
// search, so that it ends even over a pit.
void Dough::drop_to_floor() {
  for (int i = 0; i < room_height() && !body_.scr_solid(body_.x, body_.y + 1); ++i) ++body_.y;
}

// ---- The grab ----------------------------------------------------------------------------------

void Dough::start_grabdash() {
  sound_event_instance_play(snd_grab_.event);
  state_ = states::grabdash;
  show(spr_fakevavazuz_grabdashstart);
  grabstart_ = 10;
  body_.hsp = 0;
  attackspeed = 12;
  face_player();
}

// Backs off first, arms trailing, and then dashes.
void Dough::scr_fakepepboss_grabdash() {
  // Ten frames from rest bring the speed to 10 backwards. Nobody can be grabbed in this time, and
  // the dash moves only from the frame after.
  if (grabstart_ > 0) {
    body_.hsp -= body_.facing();
    if (--grabstart_ == 0) show(spr_fakevavazuz_grabdash);
    return;
  }
  body_.hsp = body_.facing() * attackspeed;
  if (body_.at_last_frame()) state_ = states::walk;
  // Runs even in the frame in which the dash ends, so a late grab replaces the walk set just
  // above. It stops at the first player caught, because `playerID` holds only one.
  for (auto& player : all<obj_player>()) {
    if (!player.box().touches(body_.box()) || player.hurted ||
        player.in(states::grabthrow, states::tackle, states::actor, states::supergrab))
      continue;
    state_ = states::grabthrow;
    show(spr_fakevavazuz_grabattack);
    playerID = player;
    player.state = states::grabthrow;
    player.sprite = player.spr_hurt;
    player.hsp = player.vsp = player.movespeed = 0;
    return;
  }
}

// The body slides to a halt, 12 frames from the full speed of the dash, and carries the player 20
// pixels before it until the throw.
void Dough::scr_fakepepboss_grabthrow() {
  body_.hsp = Approach(body_.hsp, 0, 1);
  if (playerID) {
    obj_player& player = *playerID;
    player.x = body_.x + 20 * body_.facing();
    player.y = body_.y;
    if (body_.picture() >= 4) {
      // Must precede the blow, which would otherwise find the player still in the grab. It also
      // clears `playerID`, so the throw happens once; `player` still refers to him.
      free_player();
      player.xscale = -body_.facing();
      // The place before the body may lie inside a wall, so he is then put where the body stands.
      if (player.scr_solid(player.x, player.y)) player.x = body_.x;
      player.invtime = 0;
      player.scr_hurtplayer(body_);
    }
  }
  if (body_.at_last_frame()) state_ = states::walk;
}

// Leaves the player's state alone if something else has changed it since the grab. Does nothing to
// a player if none is held.
void Dough::free_player() {
  if (playerID && playerID->state == states::grabthrow) playerID->state = playerID->plain_state();
  playerID = nullptr;
}

// ---- The body slam -----------------------------------------------------------------------------

void Dough::start_bodyslam() {
  state_ = states::jump;
  show(spr_fakevavazuz_bodyslamstart);
  face_player();
}

// Follows the player with its eyes while it winds up. The direction is fixed at the leap, and the
// slam begins once the body moves down.
void Dough::scr_fakepepboss_jump() {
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
  // Repeats the last three frames while it rises: a picture of 10 frames goes back to frame 7.
  if (body_.at_last_frame()) body_.frame = body_.frames() - 3;
  body_.hsp = body_.facing() * attackspeed;
  if (body_.vsp <= 0) return;
  state_ = states::freefall;
  show(spr_fakevavazuz_bodyslamfall);
}

void Dough::scr_fakepepboss_freefall() {
  if (body_.sprite == spr_fakevavazuz_bodyslamland) {
    if (body_.at_last_frame()) body_.frame = body_.frames() - 1;
    if (--bodyslamlandbuffer_ <= 0) state_ = states::walk;
    return;
  }
  if (body_.at_last_frame()) body_.frame = body_.frames() - 4;
  if (body_.stands()) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", body_.x, body_.y);
    create_particle(body_.x, body_.y, Puff::landing);
    show(spr_fakevavazuz_bodyslamland);
    bodyslamlandbuffer_ = 20;
    body_.hsp = 0;
  } else if (bodyslam) {
    if (body_.vsp > 2) body_.vsp += 0.5;
  } else if (const auto* player = first<obj_player1>()) {
    body_.hsp = Approach(body_.hsp, 4 * sign(player->x - body_.x), 0.5);
    if (body_.hsp != 0) body_.scale_x = sign(body_.hsp);
  }
}

// ---- The run -----------------------------------------------------------------------------------

enum { on_floor, up_wall, on_ceiling, down_wall };

// Does not set `attackspeed`: the run begins at whatever speed it holds.
void Dough::start_mach(int machcooldown) {
  state_ = states::mach2;
  machdir_ = on_floor;
  machcooldown_ = machcooldown;
}

// Runs round and round: floor, wall, ceiling, wall. It speeds up until `machcooldown_` is over, and stops on the floor.
void Dough::scr_fakepepboss_mach2() {
  if (machcooldown_ > 0) {
    --machcooldown_;
    attackspeed = std::min(attackspeed + 0.25, 24.0);
  } else if (machdir_ != on_floor) {
    // Off the floor it must not run out of speed, or it would never come round to the place where
    // it may stop.
    attackspeed = std::max(attackspeed, 8.0);
  } else {
    attackspeed = std::max(attackspeed - 0.25, 0.0);
    if (attackspeed == 0) {
      state_ = states::walk;
      return;
    }
  }
  body_.frame_speed = std::clamp(attackspeed / 10, 0.2, 0.5);
  const int way = body_.facing();
  auto wall_at = [this](double dx, double dy) { return body_.scr_solid(body_.x + dx, body_.y + dy); };
  switch (machdir_) {
    case on_floor:
      body_.sprite = spr_fakevavazuz_mach;
      body_.hsp = way * attackspeed;
      // A slower run stays at the foot of the wall, so the last of the braking can end there.
      if (attackspeed > 3 && wall_at(way, 0)) machdir_ = up_wall;
      return;
    case up_wall:
      body_.sprite = spr_fakevavazuz_machup;
      attackspeed = std::max(attackspeed, 6.0);
      body_.hsp = 0;
      body_.vsp = -attackspeed;
      if (!wall_at(0, -1)) return;
      machdir_ = on_ceiling;
      // Turns away from the wall just climbed, since `way` still points into it.
      body_.scale_x = -way;
      return;
    case on_ceiling: {
      body_.sprite = spr_fakevavazuz_machceiling;
      body_.hsp = way * attackspeed;
      body_.vsp = 0;
      const auto* player = first<obj_player1>();
      // True once the body is level with the player or past him. Running right at x 300 with the
      // player at 280 gives 20, and it drops; at 250 it gives -30, and it runs on.
      if (bodyslam && player && (body_.x - player->x) * way >= 0) {
        state_ = states::freefall;
        body_.hsp = 0;
        show(spr_fakevavazuz_bodyslamfall);
      } else if (wall_at(way, 0)) {
        machdir_ = down_wall;
      }
      return;
    }
    case down_wall:
      body_.sprite = spr_fakevavazuz_machdown;
      attackspeed = std::max(attackspeed, 6.0);
      body_.hsp = 0;
      body_.vsp = attackspeed;
      if (!wall_at(0, 1)) return;
      machdir_ = on_floor;
      body_.scale_x = -way;
  }
}

// ---- The taunt ---------------------------------------------------------------------------------

void Dough::start_taunt(double vsp) {
  sound_event_one_shot_3d("event:/sfx/pep/jump", body_.x, body_.y);
  create_particle(body_.x, body_.y, Puff::dash);
  state_ = states::backbreaker;
  taunted_ = false;
  show(spr_fakevavazuz_jump);
  body_.hsp = 0;
  body_.vsp = vsp;
}

// Leaps, strikes a pose once it begins to fall, hangs there until the pose ends, and then drops.
// `taunted_` keeps it from posing again on the way down.
void Dough::scr_fakepepboss_backbreaker(bool singleshot) {
  const bool over = body_.at_last_frame();
  const bool poses = body_.sprite != spr_fakevavazuz_jump && body_.sprite != spr_fakevavazuz_fall;
  if (over && (poses || body_.sprite == spr_fakevavazuz_jump)) body_.sprite = spr_fakevavazuz_fall;
  else if (poses) body_.vsp = 0;
  if (body_.sprite == spr_fakevavazuz_fall && body_.vsp > 0 && !taunted_) {
    taunted_ = true;
    show(chance.one_of({spr_fakevavazuz_supertaunt1, spr_fakevavazuz_supertaunt2, spr_fakevavazuz_supertaunt3}));
    shake(3, 5);
    sound_event_one_shot_3d("event:/sfx/fakepep/taunt", body_.x, body_.y);
    make<obj_baddietaunteffect>(body_.x, body_.y);
    auto& words = make<obj_fakepeptauntspawner>(body_.x, body_.y);
    words.singleshot = singleshot;
    if (singleshot) words.dir = body_.facing() > 0 ? 3 : 1;
  }
  if (body_.stands()) state_ = states::walk;
}

// ---- Effects and sounds ------------------------------------------------------------------------

void Dough::drip(double above, int pieces) const {
  for (int i = 0; i < pieces; ++i) {
    const double aside = chance_of_looks.real(-20, 20);
    create_debris(body_.x + aside, body_.y - above, spr_fakevavazuz_debris);
  }
}

// Expects a running count of frames: puffs and afterimages come at 0, 8, 16, and the ring of force
// at 0, 15, 30. The ring is turned over while the body rises.
void Dough::rise_with_force(int frames) const {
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

// The parameter `on_ceiling` hides the step of the run with the same name.
void Dough::splash(double above, bool on_ceiling) const {
  auto& goo = make<obj_explosioneffect>(body_.x, body_.y - above);
  goo.sprite = spr_fakepepsplasheffect;
  goo.frame_speed = 0.35;
  goo.depth = -20;
  if (on_ceiling) goo.scale_y = -1;
}

void Dough::update_sounds() {
  const Sprite look = body_.sprite;
  const double x = body_.x, y = body_.y;
  const auto winds_up = state_ == states::Sjumpprep, flies = state_ == states::Sjump;
  sound_event_instance_set_3d_attributes(snd_grab_.event, x, y);
  snd_bodyslam_.sound_while(state_ == states::jump || state_ == states::freefall, x, y, false);
  snd_mach_.sound_while(state_ == states::mach2, x, y, false);
  if (winds_up || flies) {
    snd_superjump_.sound_while(true, x, y);
    // 0 while it winds up, 1 in flight. The branch below reads this value back to stop only a jump
    // that was broken off before the flight.
    sound_event_instance_set_parameter(snd_superjump_.event, "state", flies);
  } else if (sound_event_instance_get_parameter(snd_superjump_.event, "state") < 1) {
    snd_superjump_.sound_while(false, x, y, false);  // the sound of a flight ends by itself
  }
  const bool unscrews = look == spr_fakevavazuz_throwhead && body_.frame >= 6;
  // From frame 13 on, a sound that has ended is left alone, so that it does not start again while
  // the picture lasts.
  if (!unscrews || body_.frame < 13 || sound_event_instance_is_playing(snd_headoff_.event))
    snd_headoff_.sound_while(unscrews, x, y, false);
  if (unscrews) sound_event_instance_set_parameter(snd_headoff_.event, "state", body_.frame >= 13);
  snd_flailing_.sound_while(look == spr_fakevavazuz_flailing, x, y, false);
}
