#include "bosses/final/keeper.h"

#include "bosses/final/finale.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazboss_p3)

namespace {
enum Attack { jumps, rushes, punches, stomps, laughs };
struct Planned {
  Attack attack;
  int cooldown;  // frames until the next attack
};
// The keeper's attacks, a row for each number of hits that he has taken. A row repeats until the next hit.
const std::vector<Planned> attack_list[] = {
    {{jumps, 40}, {punches, 0}, {laughs, 100}},
    {{jumps, 38}, {rushes, 0}, {laughs, 80}},
    {{jumps, 36}, {stomps, 0}, {laughs, 70}},
    {{jumps, 34}, {punches, 0}, {rushes, 0}, {laughs, 60}},
    {{jumps, 32}, {stomps, 0}, {punches, 0}, {laughs, 50}},
    {{jumps, 30}, {punches, 0}, {rushes, 0}, {stomps, 0}, {laughs, 50}},
};
}  // namespace

// The keeper and the players wait out of sight, because the finale draws the fighters itself.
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
  const bool flies = sprite == spr_zadivadaz_phase3jump;
  frame_speed = flies ? std::abs(vsp) / 20 : 0.35;  // in flight, it follows how fast he rises or falls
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
  sound_event_instance_set_3d_attributes(snd_jump.event, x, y);
  snd_swinging.sound_while(sprite == spr_zadivadaz_swinging, x, y);
  if (hitboxID && !strikes()) remove(*hitboxID.get());
}

bool obj_zerodizazboss_p3::open() const {
  return (state == states::walk && vulnerable_buffer > 0) || (state == states::stun && !thrown);
}

void obj_zerodizazboss_p3::was_hit() {
  currentattack = laugh = vulnerable_buffer = 0;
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
    vulnerable_buffer = 0;
    sprite = spr_zadivadaz_phase3flicker;
    return;
  }
  face(target());
  if (vulnerable_buffer > 0) --vulnerable_buffer;
  if (laugh > 0) laugh_on();
  else keep_away();
  if (cooldown > 0) --cooldown;
  else next_attack();
}

// The picture is that of the keeper's entrance, which ends with a laugh.
void obj_zerodizazboss_p3::laugh_on() {
  --laugh;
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
  const double distance = std::abs(target().x - x);
  if (distance >= nearest && distance <= farthest) {
    hsp = walkspeed = 0;
    if (sprite != spr_zadivadaz_phase3walkback) sprite = spr_zadivadaz_phase3walk;
    return;
  }
  const bool backs_off = distance < nearest;
  sprite = backs_off ? spr_zadivadaz_phase3walkback : spr_zadivadaz_phase3walk;
  const int way = backs_off ? -way_to_target() : way_to_target();
  hsp = way * walkspeed;
  const bool goes_left = hsp < 0;
  walkspeed = goes_left ? 2 : Approach(walkspeed, 5, 0.5);
}

void obj_zerodizazboss_p3::next_attack() {
  const auto& attacks = attack_list[std::min<std::size_t>(wastedhits, std::size(attack_list) - 1)];
  const Planned next = attacks[currentattack % attacks.size()];
  ++currentattack;
  cooldown = next.cooldown;
  switch (next.attack) {
    case laughs:
      laugh = vulnerable_buffer = cooldown;  // until the next attack
      return sound_event_one_shot_3d("event:/sfx/voice/zadivadaz", x, y);
    case jumps: return begin_jump();
    case rushes: return begin(states::swinging, "event:/sfx/zadivadaz/swingstart", spr_zadivadaz_swingingstart);
    case punches: return begin(states::punch, "event:/sfx/zadivadaz/bigpunchstart", spr_zadivadaz_bigpunch);
    case stomps: return begin(states::stomp, "event:/sfx/zadivadaz/giantstomp", spr_zadivadaz_stomp);
  }
}

void obj_zerodizazboss_p3::begin(int attack_state, const char* sound, Sprite look) {
  state = attack_state;
  attackspeed = 0;
  shot = false;
  sound_event_one_shot_3d(sound, x, y);
  show(look);
}

// ---- Attacks -----------------------------------------------------------------------------------

void obj_zerodizazboss_p3::begin_jump() {
  laugh = vulnerable_buffer = 0;
  state = states::jump;
  sound_event_instance_play(snd_jump.event);
  show(spr_zadivadaz_phase3jumpstart);
  walkspeed = 6 + wastedhits;  // faster and flatter with each hit
  hsp = walkspeed * facing();
  vsp = -(14 - wastedhits / 2);
}

void obj_zerodizazboss_p3::scr_zerodizaz_p3_jump() {
  for (auto& player : all<obj_player>())
    if (overlaps(player)) player.scr_hurtplayer(*this);
  if (wall_ahead(facing())) scale_x = -scale_x;
  hsp = walkspeed * facing();
  // One picture follows the other: the start, the flight, and the landing.
  if (sprite == spr_zadivadaz_phase3jumpland) return turn_after_jump();
  if (sprite == spr_zadivadaz_phase3jumpstart && at_last_frame()) show(spr_zadivadaz_phase3jump);
  if (sprite == spr_zadivadaz_phase3jump) frame = std::min<double>(frame, frames() - 1);  // holds the last drawing
  if (stands()) show(spr_zadivadaz_phase3jumpland);
}

void obj_zerodizazboss_p3::turn_after_jump() {
  if (!at_last_frame()) return;
  walkspeed = 5;
  state = states::walk;
  scale_x = -scale_x;
  sprite = spr_zadivadaz_phase3walk;
}

static constexpr int steps_forward = 15, fist_out = 17, fist_back = 38;  // drawings of the punch

bool obj_zerodizazboss_p3::strikes() const {
  return state == states::swinging || (state == states::punch && picture() < fist_back);
}

void obj_zerodizazboss_p3::strike_with(Sprite look) {
  auto& blow = strike_out(obj_forkhitbox::kind);
  blow.mask = look;
  hitboxID = blow;
}

void obj_zerodizazboss_p3::scr_zerodizaz_p3_punch() {
  hsp = picture() == steps_forward ? 5 * facing() : Approach(hsp, 0, 0.25);
  const bool fist_is_out = picture() >= fist_out && picture() < fist_back;
  if (fist_is_out && !hitboxID) {
    sound_event_one_shot_3d("event:/sfx/zadivadaz/bigpunch", x, y);
    strike_with(spr_zadivadaz_bigpunch);
  }
  if (at_last_frame()) state = states::walk;
}

// The rush: the keeper swings a pendulum, and runs faster and faster until he reaches a wall.
void obj_zerodizazboss_p3::scr_zerodizaz_p3_swinging() {
  if (sprite == spr_zadivadaz_swingingstart) {
    hsp = 0;
    if (!at_last_frame()) return;
    show(spr_zadivadaz_swinging);
    strike_with(spr_zadivadaz_swinging);
  }
  hsp = attackspeed * facing();
  attackspeed = std::min(attackspeed + 0.5, 10.0);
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
  if (picture() >= boot_lands && !shot) shake_roof();
  if (at_last_frame()) state = states::walk;
}

// Hurts a player under the boot, and throws all others off their feet.
void obj_zerodizazboss_p3::shake_roof() {
  shot = true;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  create_particle(x + 119 * facing(), y + 35, Puff::groundpound);
  shake(6, 5);
  for (auto& player : all<obj_player>()) {
    if (player.is(traits::staged)) continue;  // a scene moves this player
    if (overlaps(player)) player.scr_hurtplayer(*this);
    else if (player.stands()) throw_off_feet(player, facing());
  }
}
