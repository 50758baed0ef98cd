// The prankster's four stunts, each from its beginning to the bow that follows it.

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- On the trolley ----------------------------------------------------------------------------

void obj_noiseboss::mount_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skatestart", x, y);
  face(target());
  state = states::mach2;
  show(spr_playerN_mach1);
  attackspeed_ = skateboardcount_ = 0;
  machbuffer_ = 240;
  // The countdown runs only in scr_noise_mach2(), so a turn halts it. At 0 no jump is due, which
  // is how an easier ride goes without one.
  if (is_harder()) skateboardjumpcooldown_ = 60;
}

void obj_noiseboss::scr_noise_mach2() {
  hsp = facing() * attackspeed_;
  // Speed grows on the floor only. From 0 it passes 6 on the 25th frame (25 * 0.25 = 6.25), which
  // brings the racing picture, and reaches 17 on the 68th.
  if (grounded) attackspeed_ = std::min(attackspeed_ + 0.25, 17.0);
  if (sprite == spr_playerN_mach1 && attackspeed_ > 6) show(spr_playerN_mach);
  const bool races = grounded && sprite == spr_playerN_mach;
  if (races) {
    --machbuffer_;
    if (machbuffer_ <= 0) return leave_trolley();
  }
  if (skateboardjumpcooldown_ > 0) {
    --skateboardjumpcooldown_;
    // The return matters: `races` was worked out before the jump, so going on could start a turn
    // in the same frame and undo it.
    if (skateboardjumpcooldown_ == 0) return jump_with_trolley();
  }
  // way_to_target() can be 0, which counts as not yet passed.
  const bool has_passed_player = way_to_target() == -facing();
  if (races && has_passed_player) turn_trolley();
  else if (!races && sprite != spr_playerN_mach1) fly_with_trolley();
}

void obj_noiseboss::jump_with_trolley() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  vsp = -11;
  // No speed is gained in the air, so he covers 8 pixels a frame until he lands or meets a wall.
  attackspeed_ = 8;
  show(spr_playerN_secondjump1);
}

void obj_noiseboss::turn_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/skateturn", x, y);
  state = states::machslide;
  show(spr_playerN_machslideboost);
  attackspeed_ = 10;
  ++skateboardcount_;
  // The slide and the way back still follow. The first racing frame after them takes the buffer to
  // -1 and calls leave_trolley().
  if (skateboardcount_ >= 2) machbuffer_ = 0;  // the ride is over after the second turn
}

void obj_noiseboss::leave_trolley() {
  sound_event_one_shot_3d("event:/sfx/noise/machslide", x, y);
  state = states::machslide;
  attackspeed_ = 8;
  show(phase == 1 ? spr_playerN_machslidestart : spr_playerN_noisebombkick);
  if (phase == 1) {
    create_debris(x, y, spr_loose_board).vsp = -9;
  } else {
    frame = 4;
    make<obj_skateboardnoise>(x + 20 * facing(), y).scale_x = facing();
  }
}

// In the air the prankster can jump off a wall once.
void obj_noiseboss::fly_with_trolley() {
  // The pictures of the wall jump are left out here, and that is what limits him to one until the
  // next jump from the floor.
  const bool leaps = sprite == spr_playerN_secondjump1 || sprite == spr_playerN_secondjump2;
  if (stands()) {
    show(spr_playerN_mach);
  } else if (leaps && scr_solid(x + hsp, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    create_particle(x, y, Puff::dash);
    show(spr_playerN_walljumpstart);
    scale_x = -scale_x;
    vsp = -11;
    attackspeed_ = 6;
  } else if (at_last_frame()) {
    if (sprite == spr_playerN_secondjump1) show(spr_playerN_secondjump2);
    if (sprite == spr_playerN_walljumpstart) show(spr_playerN_walljumpend);
  }
}

void obj_noiseboss::scr_noise_machslide() {
  hsp = facing() * attackspeed_;
  attackspeed_ = std::max(attackspeed_ - 0.2, 0.0);
  machbuffer_ = std::max(machbuffer_ - 1, 0);
  if (sprite == spr_playerN_machslideboost) {
    if (at_last_frame()) frame = frames() - 1;
    if (attackspeed_ > 0) return;
    scale_x = -scale_x;
    state = states::mach2;
    attackspeed_ = 8;
    cooldown = rest();
    show(spr_playerN_mach);
  } else if (at_last_frame()) {
    // Only the first phase has this second picture. The kick of the second phase goes straight on
    // to walking.
    if (sprite == spr_playerN_machslidestart) return show(spr_playerN_machslideend);
    hsp = 0;
    state = states::walk;
  }
}

// ---- With the jetpack --------------------------------------------------------------------------

void obj_noiseboss::jump_for_jetpack() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  face(target());
  state = states::jump;
  show(spr_playerN_jump);
  vsp = -11;
  const int hits = hits_after_[jetpack];
  const bool is_hardest = phase > 1 && hits == 1;
  // A first hit in the second phase gives 4 bounces, other harder flights 2. From two hits on
  // nothing is set, and the count stays as the last flight left it: 0 if that flight came to its
  // landing.
  if (is_harder() && hits <= 1) jetpackbounce_ = is_hardest ? 4 : 2;
}

void obj_noiseboss::scr_noise_jump() {
  hsp = 0;
  if (sprite == spr_playerN_jump && at_last_frame()) sprite = spr_playerN_fall;
  // He goes on only at the top of the jump, when he no longer rises.
  if (vsp < 0) return;
  sound_event_one_shot_3d("event:/sfx/noise/jetpackstart", x, y);
  state = states::jetpackstart;
  show(spr_playerN_jetpackstart);
}

// The prankster hangs in the air while the jetpack starts.
void obj_noiseboss::scr_noise_jetpackstart() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  state = states::jetpack;
  show(spr_playerN_jetpackboost);
  attackspeed_ = 14;
  double dx = target().x - x, dy = target().y - y;
  // Negative is upwards. A player 100 pixels aside and 200 above is aimed at as if 50 above, about
  // 27 degrees up instead of 63.
  if (dy < -50) {
    dy = -50;
    if (dx == 0) dx = 32 * facing();
  }
  jetpackdir_ = std::atan2(dy, dx);
}

void obj_noiseboss::scr_noise_jetpack() {
  hsp = attackspeed_ * std::cos(jetpackdir_);
  vsp = attackspeed_ * std::sin(jetpackdir_);
  // While he rises, the angle sets only the climb: ahead he goes at full speed, the way he faces.
  if (vsp < 0) hsp = facing() * attackspeed_;
  attackspeed_ = std::min(attackspeed_ + 0.5, 15.0);
  if (const int way = sign(hsp)) scale_x = way;
  const bool slides = scr_solid(x, y + 1);
  sprite = slides ? spr_playerN_jetpackslide : spr_playerN_jetpackboost;
  // Only a wall ends the flight. After a steep dive hsp could be close to 0, and he would lie on
  // the floor without ever getting there.
  if (slides && std::abs(hsp) <= 5) hsp = 6 * facing();
  if (!scr_solid(x + hsp, y)) return;
  state = states::bounce;
  show(spr_playerN_noisebombspinjump);
  vsp = -17;
  make<obj_bangeffect>(x + 20 * facing(), y);
  pound();
}

void obj_noiseboss::scr_noise_bounce() {
  hsp = 10 * facing();
  if (turn_at_wall()) {
    vsp = -10;
    pound();
  }
  if (!stands()) return;
  // Only bounces off the floor use up the count, those off walls are free. With 2 left he bounces
  // twice and lands at the third touch.
  if (jetpackbounce_ > 0) {
    --jetpackbounce_;
    vsp = -8;
    make<obj_bangeffect>(x, y + 20);
    return pound();
  }
  cooldown = rest();
  state = states::walk;
  hsp = 5 * facing();
  if (phase == 1) return;
  make<obj_canonexplosion>(x, y);
  hsp = 0;
  show(spr_playerN_bombend);
}

// ---- On the spring -----------------------------------------------------------------------------

void obj_noiseboss::mount_spring() {
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  state = states::pogo;
  show(spr_playerN_pogobounce);
  bounced_ = false;
  attackspeed_ = 2;
  machbuffer_ = 240;
  // One bomb for the whole ride, and only in a harder fight.
  pogobomb_ = is_harder();
}

void obj_noiseboss::scr_noise_pogo() {
  const int way = way_to_target();
  constexpr int stretches = 4;  // drawing of the spring
  // He waits on the floor until the spring stretches. bounced_ keeps him from leaping again while
  // the same picture still shows in the air.
  if (sprite == spr_playerN_pogobounce && picture() >= stretches && !bounced_) leave_floor(way);
  hsp = bounced_ ? facing() * attackspeed_ : 0;
  if (machbuffer_ > 0) --machbuffer_;
  if (bounced_ && way != facing() && attackspeed_ > 8) attackspeed_ -= 0.1;
  // Facing right at x 300, he has passed a player at 280 or less: (280 - 300) * 1 = -20.
  const bool has_passed_player = (target().x - x) * facing() <= -20;
  if (pogobomb_ && attackspeed_ > 10 && (!has_passed_player || vsp > 0)) drop_bomb_from_spring(way);
  if (sprite == spr_playerN_pogobounce && at_last_frame()) sprite = spr_playerN_pogofall;
  // turn_at_wall() must come first. Behind the test of speed it would not be called at 8 or less.
  if (turn_at_wall() && attackspeed_ > 8) --attackspeed_;

  const bool has_landed = bounced_ && stands();
  if (!has_landed) return;
  // The time is checked at landings only, so a hop that has begun is always finished before the
  // ride ends.
  if (machbuffer_ <= 0) return end_spring();
  hsp = 0;
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  bounced_ = false;
  show(spr_playerN_pogobounce);
}

// Each bounce is faster than the last one. A slow prankster turns to the player.
void obj_noiseboss::leave_floor(int way) {
  bounced_ = true;
  vsp = -12;
  const bool player_is_behind = way == -facing();
  if (player_is_behind && attackspeed_ <= 10) {
    scale_x = way;
    attackspeed_ = 10;
  }
  // Speeds of the hops run 4, 6, 8 and so on from the starting 2. If the player is behind at the
  // first one, it starts at 10 + 2 = 12, fast enough for the bomb.
  if (attackspeed_ < 16) attackspeed_ += 2;
}

void obj_noiseboss::drop_bomb_from_spring(int way) {
  pogobomb_ = false;
  auto& bomb = make<obj_noisebombboss>(x, y);
  bomb.vsp = -11;
  bomb.scale_x = way ? way : facing();
}

// In the second phase a crushing jump follows.
void obj_noiseboss::end_spring() {
  cooldown = rest();
  // Holds for the first phase only; in the second it is replaced below. The rest set above covers
  // both, so the crushing jump sets none of its own.
  state = states::walk;
  if (phase == 1) return;
  sound_event_one_shot_3d("event:/sfx/noise/noisecrusher", x, y);
  state = states::noisecrusher;
  vsp = -17;
  show(spr_noise_crusherjump);
  create_particle(x, y, Puff::poof);
  create_particle(x, y, Puff::jumpcloud);
}

void obj_noiseboss::scr_noise_noisecrusher() {
  hsp = 0;
  if (sprite == spr_noise_crusherland) {
    if (!at_last_frame()) return;
    create_particle(x, y, Puff::poof);
    state = states::walk;
    return;
  }
  // Added to the usual fall each frame, but not before he is well past the top of the jump.
  if (vsp > 2) vsp += 0.5;
  if (vsp > 0) sprite = spr_noise_crusherfall;
  if (!stands()) return;
  show(spr_noise_crusherland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  for (int way : {facing(), -facing()}) make<obj_noisecrushertrail>(x + 40 * way, y).scale_x = way;
  shake(5, 3);
}

// ---- Under the balloon -------------------------------------------------------------------------

void obj_noiseboss::leap_for_balloon() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  state = states::dropstart;
  show(spr_playerN_doublejump);
  buttslamcooldown_ = 200;
  // Frames until the first bomb. The 200 frames under the balloon leave room for one bomb at waits
  // of 120, and for two at most at 60 and then 80.
  dropcooldown_ = is_harder() ? 60 : 120;
  jetpack_y_ = hsp = 0;
  vsp = -30;
}

void obj_noiseboss::scr_noise_dropstart() {
  hsp = 0;
  constexpr int dust_ends = 10;  // drawing of the leap
  if (frame < dust_ends) {
    --cloudbuffer_;
    if (cloudbuffer_ < 0) {
      // With the test for less than 0, this gives a cloud every fifth frame.
      cloudbuffer_ = 4;
      create_particle(x + chance_of_looks.whole(-12, 12), y + feet_below, Puff::step);
    }
  }
  // Without the test of vsp, a leap that runs out of speed below the top would drop him back, and
  // he would never reach the balloon.
  const bool is_held_back = scr_solid(x, y) || scr_solid(x, y - 1) || vsp >= 0;
  if (is_held_back) y -= 30;  // the leap goes on through the ceiling, out of the view
  if (y >= -50) return;
  state = states::drop;
  show(spr_noisehotair);
  jetpack_ydir_ = 1;
}

void obj_noiseboss::scr_noise_drop() {
  if (sprite == spr_noisehotairdrop && at_last_frame()) sprite = spr_noisehotair;
  hsp = Approach(hsp, 7 * way_to_target(), 0.4);
  vsp = 0;
  bob();
  --buttslamcooldown_;
  if (buttslamcooldown_ <= 0) let_go_of_balloon();
  else drop_bombs();
}

void obj_noiseboss::bob() {
  constexpr int height = 90, reach = 16;  // y of the balloon, and pixels that it bobs up and down
  // The same step first brings him down from above the view, 3 pixels a frame, and then follows
  // the bobbing, which moves only 0.5 a frame.
  y = Approach(y, height + jetpack_y_, 3);
  jetpack_y_ = Approach(jetpack_y_, reach * jetpack_ydir_, 0.5);
  // Approach() ends exactly on its goal, so == is enough. From one end to the other, 32 pixels,
  // takes 64 frames.
  if (jetpack_y_ == reach * jetpack_ydir_) jetpack_ydir_ = -jetpack_ydir_;
}

void obj_noiseboss::let_go_of_balloon() {
  buttslamcooldown_ = 200;
  make<obj_noisehotairempty>(x, y).scale_x = facing();
  state = states::freefall;
  hsp = 0;
  vsp = -7;
  show(spr_playerN_bodyslamstart);
}

void obj_noiseboss::drop_bombs() {
  if (dropcooldown_ > 0) {
    --dropcooldown_;
    if (dropcooldown_ == 0) show(spr_noisehotairdrop);
    return;
  }
  constexpr int lets_go = 3;  // drawing
  // The countdown stays at 0 while the throw is drawn, so this is tested each frame until the hand
  // opens. Setting it again below keeps it to one bomb a throw.
  if (frame <= lets_go) return;
  dropcooldown_ = is_harder() ? 80 : 120;
  auto& bomb = make<obj_noisebombboss>(x, y);
  if (const int way = way_to_target()) bomb.scale_x = way;
  sound_event_one_shot_3d("event:/sfx/vigilante/throw", x, y);
}

void obj_noiseboss::scr_noise_freefall() {
  hsp = 0;
  if (sprite == spr_playerN_bodyslamland) {
    if (at_last_frame()) frame = frames() - 1;
    --buttslamlandcooldown_;
    if (buttslamlandcooldown_ > 0 || !grounded) return;
    cooldown = rest();
    state = states::walk;
    show(spr_playerN_facehurtup);
    // The trap follows a fall in the second phase, unless that fall came from the trap itself.
    // Clearing the flag next lets the following balloon stunt set it again.
    droptrap_ = phase > 1 && !did_droptrap_;
    did_droptrap_ = false;
    return;
  }
  if (sprite == spr_playerN_bodyslamstart && at_last_frame()) {
    show(spr_playerN_bodyslam);
    vsp = 14;
  }
  if (!stands()) return;
  shake(3, 5);
  create_particle(x, y, Puff::groundpound);
  show(spr_playerN_bodyslamland);
  buttslamlandcooldown_ = 20;
}

// The dummy that took the bow explodes, and the prankster comes down on the player.
void obj_noiseboss::scr_noise_droptrap() {
  if (!at_last_frame()) return;
  // Must come before x and y change below, as the blast belongs where the dummy stood.
  make<obj_canonexplosion>(x, y);
  did_droptrap_ = true;
  state = states::freefall;
  show(spr_playerN_bodyslamstart);
  hsp = vsp = 0;
  x = target().x;
  y = 0;
  create_particle(x, y, Puff::poof);
}
