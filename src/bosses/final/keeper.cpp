#include "bosses/final/keeper.h"

#include "bosses/fight/controller.h"
#include "bosses/final/finale.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazboss_p3)

namespace {
enum Attack { jump, rush, punch, stomp, laugh };
struct Planned {
  Attack attack;
  int cooldown;  // frames until the next attack
};
// The keeper's attacks, by the hits that he has taken. Each row ends with a laugh, and repeats from its start.
const std::vector<Planned> attack_list[] = {
    {{jump, 40}, {punch, 0}, {laugh, 100}},
    {{jump, 38}, {rush, 0}, {laugh, 80}},
    {{jump, 36}, {stomp, 0}, {laugh, 70}},
    {{jump, 34}, {punch, 0}, {rush, 0}, {laugh, 60}},
    {{jump, 32}, {stomp, 0}, {punch, 0}, {laugh, 50}},
    {{jump, 30}, {punch, 0}, {rush, 0}, {stomp, 0}, {laugh, 50}},
};
}  // namespace

void begin_last_round() {
  auto& keeper = make<obj_zerodizazboss_p3>(room_width() / 2, room_height() + 100);
  keeper.state = states::zadivadazjump;
  keeper.vsp = -26;
  keeper.use_collision = false;
  keeper.sprite = spr_zadivadaz_intro3;
  for (auto& fight : all<obj_bosscontroller>()) {
    fight.bossID = keeper;
    fight.boss_hpsprite = spr_pip_final;
  }
}

// finale.cpp draws the two fighters.
static void wait_outside(obj_zerodizazboss_p3& keeper) {
  constexpr int outside = -200;
  keeper.x = keeper.y = outside;
  keeper.hsp = keeper.vsp = 0;
  for (auto& player : all<obj_player>()) {
    player.x = player.y = outside;
    player.hsp = player.vsp = 0;
  }
}

void obj_zerodizazboss_p3::run_state() {
  frame_speed = sprite == spr_zadivadaz_phase3jump ? std::abs(vsp) / 20 : 0.35;
  switch (state) {
    case states::walk: return scr_zerodizaz_p3_walk();
    case states::jump: return scr_zerodizaz_p3_jump();
    case states::swinging: return scr_zerodizaz_p3_swinging();
    case states::punch: return scr_zerodizaz_p3_punch();
    case states::stomp: return scr_zerodizaz_p3_stomp();
    case states::finale: return wait_outside(*this);
    default: Boss::run_state();
  }
}

void obj_zerodizazboss_p3::watch() {
  destroyable = false;
  sound_event_instance_set_3d_attributes(snd_jump_.event, x, y);
  snd_swinging_.sound_while(sprite == spr_zadivadaz_swinging, x, y);
  if (hitboxID_ && !strikes()) remove(*hitboxID_.get());
}

bool obj_zerodizazboss_p3::open() const {
  return (state == states::walk && vulnerable_buffer_ > 0) || (state == states::stun && !thrown);
}

void obj_zerodizazboss_p3::was_hit() {
  currentattack_ = laugh_ = vulnerable_buffer_ = 0;
}

// The keeper's last hit begins the finale.
void obj_zerodizazboss_p3::take_last_punch(obj_player& player) {
  if (elitehit > 1) return Boss::take_last_punch(player);
  state = player.state = states::finale;
  make<obj_zadivadaz_finalecutscene>(room_width() / 2, room_height() / 2);
  make<obj_zadivadaz_whitefade>(0, 0);
  player.camzoom = 1;
}

// ---- Between attacks ---------------------------------------------------------------------------

void obj_zerodizazboss_p3::scr_zerodizaz_p3_walk() {
  if (flickertime > 0 || !stands()) {
    recover();
    vulnerable_buffer_ = 0;
    sprite = spr_zadivadaz_phase3flicker;
    return;
  }
  face(target());
  if (vulnerable_buffer_ > 0) --vulnerable_buffer_;
  if (laugh_ > 0) laugh_on();
  else keep_away();
  if (cooldown > 0) --cooldown;
  else next_attack();
}

// The picture is that of the keeper's entrance, which ends with a laugh.
void obj_zerodizazboss_p3::laugh_on() {
  --laugh_;
  hsp = Approach(hsp, 0, 0.5);
  if (sprite != spr_zadivadaz_intro4) {
    constexpr int first_laugh = 52;  // drawing
    show(spr_zadivadaz_intro4);
    frame = first_laugh;
  }
  repeat_last(*this);
}

// The keeper keeps the same distance from the player, neither close nor far. On his way to the right he gathers speed.
// To the left he only creeps: a player on his right can catch up with him.
void obj_zerodizazboss_p3::keep_away() {
  constexpr double nearest = 180, farthest = 200;  // pixels
  const double far = std::abs(target().x - x);
  if (far >= nearest && far <= farthest) {
    hsp = walkspeed_ = 0;
    if (sprite != spr_zadivadaz_phase3walkback) sprite = spr_zadivadaz_phase3walk;
    return;
  }
  const bool backs_off = far < nearest;
  sprite = backs_off ? spr_zadivadaz_phase3walkback : spr_zadivadaz_phase3walk;
  const int way = backs_off ? -way_to_target() : way_to_target();
  hsp = way * walkspeed_;
  const bool goes_left = hsp < 0;
  walkspeed_ = goes_left ? 2 : Approach(walkspeed_, 5, 0.5);
}

void obj_zerodizazboss_p3::next_attack() {
  const auto& row = attack_list[std::min<std::size_t>(wastedhits, std::size(attack_list) - 1)];
  const Planned planned = row[currentattack_ % row.size()];
  currentattack_ = (currentattack_ + 1) % static_cast<int>(row.size());
  cooldown = planned.cooldown;
  switch (planned.attack) {
    case laugh: return begin_to_laugh(planned.cooldown);
    case jump: return begin_jump();
    case rush: return begin(states::swinging, "event:/sfx/zadivadaz/swingstart", spr_zadivadaz_swingingstart);
    case punch: return begin(states::punch, "event:/sfx/zadivadaz/bigpunchstart", spr_zadivadaz_bigpunch);
    case stomp: return begin(states::stomp, "event:/sfx/zadivadaz/giantstomp", spr_zadivadaz_stomp);
  }
}

void obj_zerodizazboss_p3::begin(int attack_state, const char* sound, Sprite look) {
  state = attack_state;
  attackspeed_ = 0;
  shot_ = false;
  sound_event_one_shot_3d(sound, x, y);
  show(look);
}

void obj_zerodizazboss_p3::begin_to_laugh(int frames) {
  laugh_ = vulnerable_buffer_ = frames;
  sound_event_one_shot_3d("event:/sfx/voice/zadivadaz", x, y);
}

void obj_zerodizazboss_p3::begin_jump() {
  laugh_ = vulnerable_buffer_ = 0;
  state = states::jump;
  sound_event_instance_play(snd_jump_.event);
  show(spr_zadivadaz_phase3jumpstart);
  walkspeed_ = 6 + wastedhits;  // faster and flatter with each hit
  hsp = walkspeed_ * facing();
  vsp = -(14 - wastedhits / 2);
}

// ---- Attacks -----------------------------------------------------------------------------------

void obj_zerodizazboss_p3::scr_zerodizaz_p3_jump() {
  for (auto& player : all<obj_player>())
    if (overlaps(player)) player.scr_hurtplayer(*this);
  if (wall_ahead(facing())) scale_x = -scale_x;
  hsp = walkspeed_ * facing();
  if (sprite == spr_zadivadaz_phase3jumpland) return slide_after_jump();
  if (sprite == spr_zadivadaz_phase3jumpstart && at_last_frame()) show(spr_zadivadaz_phase3jump);
  if (sprite == spr_zadivadaz_phase3jump) frame = std::min<double>(frame, frames() - 1);  // holds the last drawing
  if (stands()) show(spr_zadivadaz_phase3jumpland);
}

void obj_zerodizazboss_p3::slide_after_jump() {
  if (!at_last_frame()) return;
  walkspeed_ = 5;
  state = states::walk;
  scale_x = -scale_x;
  sprite = spr_zadivadaz_phase3walk;
}

static constexpr int steps_forward = 15, fist_out = 17, fist_back = 38;  // drawings of the punch

bool obj_zerodizazboss_p3::strikes() const {
  return state == states::swinging || (state == states::punch && picture() < fist_back);
}

void obj_zerodizazboss_p3::scr_zerodizaz_p3_punch() {
  hsp = picture() == steps_forward ? 5 * facing() : Approach(hsp, 0, 0.25);
  if (picture() >= fist_out && picture() < fist_back && !hitboxID_) {
    sound_event_one_shot_3d("event:/sfx/zadivadaz/bigpunch", x, y);
    auto& fist = strike_out(obj_forkhitbox::kind);
    fist.mask = spr_zadivadaz_bigpunch;
    hitboxID_ = fist;
  }
  if (at_last_frame()) state = states::walk;
}

void obj_zerodizazboss_p3::scr_zerodizaz_p3_swinging() {
  if (sprite == spr_zadivadaz_swingingstart) {
    hsp = 0;
    if (!at_last_frame()) return;
    show(spr_zadivadaz_swinging);
    auto& pendulum = strike_out(obj_forkhitbox::kind);
    pendulum.mask = spr_zadivadaz_swinging;
    hitboxID_ = pendulum;
  }
  hsp = attackspeed_ * facing();
  attackspeed_ = std::min(attackspeed_ + 0.5, 10.0);
  if (wall_ahead(hsp)) state = states::walk;
}

static void throw_off_feet(obj_player& player, int facing) {
  player.state = states::slipbanan;
  player.vsp = -17;
  player.movespeed = 0;
  player.xscale = -facing;
  player.show(player.spr_rockethitwall);
  make<obj_bangeffect>(player.x, player.y + feet_below);
}

void obj_zerodizazboss_p3::scr_zerodizaz_p3_stomp() {
  hsp = 0;
  constexpr int boot_lands = 20;  // drawing of the stomp
  if (picture() >= boot_lands && !shot_) {
    shot_ = true;
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    create_particle(x + 119 * facing(), y + 35, Puff::groundpound);
    shake(6, 5);
    for (auto& player : all<obj_player>()) {
      if (player.is(traits::staged)) continue;  // a scene moves this player
      if (overlaps(player)) player.scr_hurtplayer(*this);
      else if (player.stands()) throw_off_feet(player, facing());
    }
  }
  if (at_last_frame()) state = states::walk;
}
