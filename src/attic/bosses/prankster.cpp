#include "attic/bosses/prankster.h"

#include "attic/bosses/rounds.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebossOLD)

static constexpr double spin_speed = 15;
static constexpr double turning_room = 116;  // pixels from a wall at which he turns the skateboard

void obj_noisebossOLD::create() {
  par_boss::create();
  max_phase = 9;
  hp = max_hp = 4500;
  portrait = 2;
  sprite = idlespr = spr_playerN_idle;
  walkspr = spr_playerN_move;
  fallspr = spr_playerN_fall;
  bumpspr = spr_playerN_bump;
  stunfallspr = spr_dead = spr_playerN_hurt;
  defeatplayerspr = spr_playerN_victory;
  constexpr double deadly = 30000;  // one grab dash beats him
  player_hurtstates = {
      {states::handstandjump, deadly}, {states::chainsawbump, 50}, {states::mach2, 20}, {states::mach3, 30}};
  boss_hurtstates = {{states::handstandjump, 30}, {states::crouchslide, 30}, {states::skateboard, 60},
                     {states::pogo, 30},          {states::jetpack, 80},     {states::jetpackspin, 80}};
}

bool obj_noisebossOLD::attacks() const {
  return in(states::handstandjump, states::crouchslide, states::skateboard, states::skateboardturn, states::pogo,
            states::jetpackstart, states::jetpack, states::jetpackspin, states::throwing);
}

void obj_noisebossOLD::step() {
  angry = phase > 6;
  par_boss::step();
  const bool leaves_copies = in(states::handstandjump, states::crouchslide, states::skateboardturn, states::jetpack,
                                states::jetpackspin, states::skateboard) ||
                             (state == states::pogo && pogochargeactive);
  if (!leaves_copies) return;
  ++trail_frames;
  if (trail_frames % 6 == 0) create_blur_afterimage(x, y, sprite, frame - 1, facing());
}

void obj_noisebossOLD::run_state() {
  switch (state) {
    case states::normal: return boss_noise_normal();
    case states::handstandjump: return boss_noise_handstandjump();
    case states::crouchslide: return boss_noise_crouchslide();
    case states::skateboard: return boss_noise_skateboard();
    case states::skateboardturn: return boss_noise_skateboardturn();
    case states::jump: return boss_noise_jump();
    case states::throwing: return boss_noise_throwing();
    case states::pogo: return boss_noise_pogo();
    case states::jetpackstart: return boss_noise_jetpackstart();
    case states::jetpack: return boss_noise_jetpack();
    case states::jetpackspin: return boss_noise_jetpackspin();
    case states::arenaround: be_safe(2); [[fallthrough]];
    default: return par_boss::run_state();
  }
}

void obj_noisebossOLD::end_round() {
  par_boss::end_round();
  slidejump = no_slidejump;
  spin_count = bombcount = jumpcount = skateboard_turns = 0;
  spinskateboard = jetpackcancel = false;
  current_behaviour = none;
}

// ---- Choosing a stunt --------------------------------------------------------------------------

// The stunts of each phase. Some only lead into another one.
static const std::vector<int> attack_pool[] = {
    {states::handstandjump, states::jump},
    {states::skateboard, states::skateboardturn},
    {states::handstandjump, states::throwing, states::bombkick},
    {states::pogo, states::bombpogo},
    {states::jetpackstart, states::jetpackcancel, states::jetpackspin},
    // Phase 6 has them all.
    {states::handstandjump, states::jump, states::skateboard, states::skateboardturn, states::throwing,
     states::bombkick, states::pogo, states::bombpogo, states::jetpackstart, states::jetpackcancel,
     states::jetpackspin},
    // From phase 7 on he is angry.
    {states::handstandjump, states::jump, states::skateboard, states::skateboardturn},
    {states::handstandjump, states::throwing, states::bombkick, states::pogo, states::bombpogo},
    {states::jetpackstart, states::jetpackcancel, states::jetpackspin}};

int obj_noisebossOLD::get_attack() const {
  constexpr int of_earlier_phase = 40;  // percent
  if (chance.whole(0, 100) > of_earlier_phase) return chance.one_of(attack_pool[phase - 1]);
  int earlier = 1;
  if (phase > 1) earlier += chance.whole(0, phase - 2);
  if (angry) earlier = std::max(earlier, 7);  // he keeps to his angry stunts
  return chance.one_of(attack_pool[earlier - 1]);
}

void obj_noisebossOLD::choose() {
  current_attack = get_attack();
  attack_cooldown = -1;  // he waits until he is near or far enough
  switch (current_attack) {
    case states::handstandjump:
    case states::jetpackspin: current_behaviour = close; break;
    case states::jump: current_behaviour = angry ? close : anywhere; break;
    case states::skateboard:
    case states::bombkick: current_behaviour = far; break;
    default: current_behaviour = anywhere;
  }
}

void obj_noisebossOLD::boss_noise_decide_attack() {
  if (attack_cooldown > 0) --attack_cooldown;
  if (attack_cooldown == 0) choose();
}

void obj_noisebossOLD::boss_noise_do_attack() {
  targetstunned = 0;
  attack_cooldown = attack_max();
  current_behaviour = none;
  scale_x = way_to_target();
  spinskateboard = false;
  slidejump = no_slidejump;
  spin_count = 0;
  start_stunt();
}

void obj_noisebossOLD::start_stunt() {
  const int repeats = angry ? 1 : 0;  // angry, he does most stunts twice
  switch (current_attack) {
    case states::handstandjump:
      slide = chance.whole(0, 100) > 50;
      spin_count = repeats;
      return spin(spin_speed);
    case states::jump: return start_jump();
    case states::skateboard: return start_ride(0);
    case states::skateboardturn: return start_ride(1);
    case states::bombkick:
      bombcount = repeats;
      return kick_bomb();
    case states::throwing:
      bombcount = repeats;
      return throw_bomb();
    case states::pogo: return mount_pogo(false);
    case states::bombpogo: return mount_pogo(true);
    case states::jetpackstart: return start_jetpack(false);
    case states::jetpackcancel: return start_jetpack(true);
    default:
      jumpcount = repeats;
      return spin_jump(10);
  }
}

// ---- Between stunts ----------------------------------------------------------------------------

void obj_noisebossOLD::walk(int way, double top_speed, double acceleration) {
  keep_distance(way, top_speed, acceleration);
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_noisebossOLD::boss_noise_normal() {
  boss_noise_decide_attack();
  if (current_behaviour == none) {
    constexpr double too_near = 300, too_far = 332;  // pixels
    const double gap = box_distance(*this, target());
    scale_x = way_to_target();
    if (gap < too_near) return walk(-way_to_target(), 6, 0.25);
    return walk(gap > too_far ? way_to_target() : 0, 4, 0.25);
  }
  if (current_behaviour == close) {
    constexpr double beside_player = 80, near_enough = 192;  // pixels
    walk(gap_to_target() > beside_player ? way_to_target() : 0, 6, 0.5);
    if (gap_to_target() < near_enough) boss_noise_do_attack();
    return;
  }
  hsp = 0;
  sprite = idlespr;
  frame_speed = 0.35;
  if (current_behaviour == far && gap_to_target() < 200) {  // the player is too near for it: choose another stunt
    constexpr int most_tries = 21;  // in one frame. He goes on in the next one
    for (int tries = 0; tries < most_tries && current_behaviour == far; ++tries) choose();
    return;
  }
  boss_noise_do_attack();
}

// ---- On the floor ------------------------------------------------------------------------------

void obj_noisebossOLD::start_jump() {
  slidejump = spins_at_top;
  slideskateboard |= angry;
  state = states::jump;
  movespeed = 6;
  vsp = -11;
  show(spr_playerN_jump);
}

// An angry prankster spins first.
void obj_noisebossOLD::start_ride(int turns) {
  skateboard_turns = turns;
  if (!angry) return ride(spr_playerN_mach1, 0);
  slide = false;
  spinskateboard = true;
  spin(spin_speed);
}

void obj_noisebossOLD::spin(double speed) {
  state = states::handstandjump;
  movespeed = speed;
  spin_buffer = 18;
  show(spr_playerN_spin);
}

void obj_noisebossOLD::boss_noise_handstandjump() {
  frame_speed = 0.35;
  if (!spinskateboard && slidejump == no_slidejump) movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (at_last_frame()) return end_spin();
  if (slide && movespeed < 10 && spin_count <= 0) return start_slide();
  if (spin_count > 0 || spinskateboard) {
    --spin_buffer;
    if (spin_buffer <= 0) return spin_on();
  }
  bumps();
}

void obj_noisebossOLD::end_spin() {
  if (slidejump != spins_at_top) {
    movespeed = 0;
    state = states::normal;
    return;
  }
  slidejump = slides_on_landing;
  movespeed = 6;
  state = states::jump;
  show(spr_playerN_fall);
}

// Breaks a spin off: he rides away, or spins anew.
void obj_noisebossOLD::spin_on() {
  if (spinskateboard) {
    spinskateboard = false;
    return ride(spr_playerN_mach3, 16);
  }
  --spin_count;
  spin(spin_speed);
}

void obj_noisebossOLD::start_slide() {
  state = states::crouchslide;
  movespeed = 15;
  show(spr_playerN_crouchslip);
}

void obj_noisebossOLD::boss_noise_crouchslide() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (slideskateboard && wall_within(turning_room)) return turn_board(1);
  if (movespeed > 0) {
    bumps();
    return;
  }
  if (!slideskateboard) {
    state = states::normal;
    return;
  }
  skateboard_turns = 1;
  ride(spr_playerN_mach1, 0);
}

void obj_noisebossOLD::ride(Sprite look, double speed) {
  state = states::skateboard;
  movespeed = speed;
  show(look);
}

void obj_noisebossOLD::turn_board(int turns) {
  skateboard_turns = turns;
  state = states::skateboardturn;
  movespeed = 12;
  show(spr_playerN_machslideboost);
}

void obj_noisebossOLD::boss_noise_skateboard() {
  frame_speed = 0.35;
  movespeed = std::min(movespeed + 0.5, 18.0);
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_mach1 && at_last_frame()) show(spr_playerN_mach);
  if (skateboard_turns > 0 && wall_within(turning_room)) return turn_board(skateboard_turns);
  if (bumps()) shake(3, 3);
}

void obj_noisebossOLD::boss_noise_skateboardturn() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  --skateboard_turns;
  ride(angry ? spr_playerN_mach3 : spr_playerN_mach, angry ? 15 : 12);
}

// A jump with a spin at its top and a slide at its end.
void obj_noisebossOLD::boss_noise_jump() {
  frame_speed = 0.35;
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_jump && at_last_frame()) show(spr_playerN_fall);
  if (slidejump == spins_at_top && vsp >= 0) {
    slide = false;
    return spin(10);
  }
  if (!stands()) return;
  const bool slides = slidejump == slides_on_landing;
  slidejump = no_slidejump;
  if (slides) start_slide();
  else state = states::normal;
}

// ---- Bombs -------------------------------------------------------------------------------------

// Places a bomb, in front of the wall if he stands at one.
obj_noisebossbomb& obj_noisebossOLD::leave_bomb(double ahead, double speed) {
  auto& bomb = make<obj_noisebossbomb>(x + ahead, y);
  for (int steps = room_width(); steps > 0 && bomb.scr_solid(bomb.x, bomb.y); --steps) bomb.x += facing();
  bomb.scale_x = facing();
  bomb.movespeed = speed;
  return bomb;
}

void obj_noisebossOLD::throw_bomb() {
  state = states::throwing;
  show(spr_playerN_noisebombthrow);
  leave_bomb(0, 6);
}

void obj_noisebossOLD::kick_bomb() {
  state = states::throwing;
  bombkicked = false;
  show(spr_playerN_noisebombkick);
}

void obj_noisebossOLD::boss_noise_throwing() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.5);
  hsp = facing() * movespeed;
  const bool kicks = sprite == spr_playerN_noisebombkick;
  if (kicks && frame >= 4 && !bombkicked) {
    bombkicked = true;
    auto& bomb = leave_bomb(20, 10);
    bomb.kick = true;
    bomb.sprite = spr_playerN_noisebombslide;
    bomb.mask = spr_crouchmask;
  }
  if (!at_last_frame()) return;
  if (bombcount <= 0) {
    state = states::normal;
    return;
  }
  --bombcount;
  if (kicks) throw_bomb();
  else kick_bomb();
}

// ---- The pogo stick ----------------------------------------------------------------------------

void obj_noisebossOLD::mount_pogo(bool with_bombs) {
  state = states::pogo;
  bombpogo = with_bombs;
  bombpogoinst = pogospeedprev = pogochargeactive = false;
  pogospeed = 0;
  pogo_buffer = 240 + 60 * chance.whole(0, 4);
  show(spr_playerN_pogofall);
}

// The pogo stick bounces faster and faster.
void obj_noisebossOLD::boss_noise_pogo() {
  frame_speed = 0.35;
  --pogo_buffer;
  const bool bounces = sprite == spr_playerN_pogobounce || sprite == spr_playerN_pogobouncemach;
  if (stands() && !bounces) {
    if (pogo_buffer <= 0) {
      movespeed = 6;
      state = states::normal;
      return;
    }
    land_with_pogo();
  } else if (bounces && frame >= 4 && !pogospeedprev) {
    push_off_with_pogo();
  } else if (!grounded) {
    if (movespeed < 6) movespeed += 0.5;
    if (scr_solid(x + facing(), y)) scale_x = -scale_x;
  }
  hsp = facing() * movespeed;
  if (at_last_frame() && pogospeedprev) show(pogochargeactive ? spr_playerN_pogofallmach : spr_playerN_pogofall);
  drop_bombs_near_target();
}

void obj_noisebossOLD::land_with_pogo() {
  vsp = movespeed = 0;
  pogospeedprev = false;
  create_particle(x, y, Puff::landing);
  show(pogochargeactive ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
}

void obj_noisebossOLD::push_off_with_pogo() {
  const double top_speed = bombpogo ? 15 : 24;
  pogospeedprev = true;
  vsp = bombpogo ? -12 : -6;
  pogospeed = std::min(pogospeed + (angry ? 8 : 4), top_speed);
  movespeed = pogospeed;
  pogochargeactive |= pogospeed > 12;
}

// One bomb each time he passes over the player
void obj_noisebossOLD::drop_bombs_near_target() {
  if (gap_to_target() > 64) {
    bombpogoinst = false;
  } else if (bombpogo && !bombpogoinst && !grounded && vsp < 5) {
    bombpogoinst = true;
    leave_bomb(0, 0).drop = true;
  }
}

// ---- The jetpack -------------------------------------------------------------------------------

void obj_noisebossOLD::start_jetpack(bool jumps_off) {
  jetpackcancel = jumps_off;
  jumpcount = jumps_off && angry ? 1 : 0;
  movespeed = 0;
  state = states::jetpackstart;
  show(spr_playerN_jetpackstart);
}

void obj_noisebossOLD::boss_noise_jetpackstart() {
  hsp = vsp = grav = 0;
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = states::jetpack;
  movespeed = angry ? 20 : 15;
  show(angry ? spr_playerN_jetpackslide : spr_playerN_jetpackboost);
}

void obj_noisebossOLD::boss_noise_jetpack() {
  frame_speed = 0.5;
  if (movespeed > 15) movespeed -= 0.1;
  hsp = facing() * movespeed;
  vsp = 3 * sign(target().y - y);
  grav = 0;
  if (jetpackcancel && gap_to_target() < 200) return spin_jump(movespeed);
  if (bumps()) shake(3, 3);
}

void obj_noisebossOLD::spin_jump(double speed) {
  state = states::jetpackspin;
  movespeed = speed;
  vsp = -15;
  grounded = false;
  show(spr_playerN_noisebombspinjump);
  particle_set_scale(Puff::dash, facing(), 1);
  create_particle(x, y, Puff::dash);
}

void obj_noisebossOLD::boss_noise_jetpackspin() {
  frame_speed = 0.35;
  if (gap_to_target() > 16) {
    scale_x = way_to_target();
    if (movespeed < 6) movespeed += 0.1;
  } else {
    movespeed = Approach(movespeed, 0, 0.1);
  }
  hsp = facing() * movespeed;
  if (!stands()) return;
  if (jumpcount > 0) {
    --jumpcount;
    return spin_jump(10);
  }
  jetpackcancel = false;
  state = states::normal;
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_noisebossOLD::boss_hurt(double damage, obj_player& player) {
  const bool on_pogo = state == states::pogo, strikes_back = targetstunned > 0;
  par_boss::boss_hurt(damage, player);
  if (strikes_back) boss_noise_decide_attack();
  if (on_pogo) movespeed = 0;
}

// A prankster who rides into the player is stunned himself.
void obj_noisebossOLD::player_hurt(double damage, obj_player& player) {
  const bool rams = in(states::skateboard, states::jetpack);
  par_boss::player_hurt(damage, player);
  if (!rams || state != states::chainsaw) return;
  shake(3, 3);
  movespeed = 0;
  hithsp = -8 * facing();
  hitvsp = -4;
  hitstate = states::stun;
}

void obj_noisebossOLD::boss_destroy(obj_player& player) {
  SUPER_boss_destroy(player);
  if (fakedeath) {
    fakedeath = false;
    destroyable = false;
    if (auto* fight = first<obj_bosscontrollerOLD>(); fight && important) fight->pretend_death();
    return;
  }
  global.noisecutscene2 = true;
  savesystem().ini_str.set("cutscene", "noise2", 1);
}

void obj_noisebossOLD::destroyed() {
  par_boss::destroyed();
  if (current_room() == "boss_noise") savesystem().ini_str.set("cutscene", "noise2", 1);
}
