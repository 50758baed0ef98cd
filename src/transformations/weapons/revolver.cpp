#include "transformations/weapons/revolver.h"

#include <algorithm>

#include "enemies/roster/shots.h"
#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/special_blocks.h"
#include "player/core/frame.h"
#include "presentation/effects/effects.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_pistolpickup)
DEFINE_KIND(obj_pistolbullet)

// ---- Taking the revolver -----------------------------------------------------------------------

obj_pistolpickup::obj_pistolpickup() { sprite = spr_pistolpickup; }

void obj_pistolpickup::touch(obj_player& player) {
  if (player.state != states::handstandjump || !player.grounded) return;
  sound_event_one_shot("event:/sfx/pep/pistolstart");
  player.state = states::animation;
  player.tauntstoredstate = states::normal;  // follows the animation
  player.show(spr_player_pistolintro);
  player.frame_speed = 0.35;
  global.pistol = true;
  constexpr double armed_part = 1.4;  // of the last fight's music
  if (is_last_fight(current_room())) sound_event_instance_set_parameter(music_of_room(), "state", armed_part);
  destroy(*this);
}

// ---- Firing the revolver -----------------------------------------------------------------------

namespace {

struct RevolverShot {
  Sprite bullet, muzzle_flash;
  std::string_view sound;
  double ahead;           // pixels from the player to the bullet
  double rumble, fading;  // of the pad: its strength, and the share of it that each frame leaves
};
constexpr RevolverShot
    plain_shot{spr_vavazuzbullet, spr_player_pistoleffect, "event:/sfx/pep/pistolshot", 20, 0.3, 0.6},
    charged_shot{spr_vavazuzbulletGIANT, spr_giantpistoleffect, "event:/sfx/pep/revolverBIGshot", 45, 1, 0.8};

}  // namespace

static void fire(const obj_player& player, const RevolverShot& shot) {
  auto& flash = make<obj_parryeffect>(player.x + 35 * player.xscale, player.y);
  flash.sprite = shot.muzzle_flash;
  flash.scale_x = player.xscale;
  flash.frame_speed = 0.4;
  sound_event_one_shot_3d(shot.sound, player.x + 20 * player.xscale, player.y);
  auto& bullet = make<obj_pistolbullet>(player.x + shot.ahead * player.xscale, player.y);
  bullet.sprite = shot.bullet;
  bullet.scale_x = player.xscale;
  GamepadSetVibration(0, shot.rumble, shot.rumble, shot.fading);
}

// The pose of the shot replaces all that the player shows.
static void pose_for_shot(obj_player& player) {
  player.pistolanim = player.spr_pistolshot;
  player.pistolindex = 0;
  player.machslideAnim = player.landAnim = player.jumpAnim = player.crouchAnim = player.stompAnim = false;
  player.windingAnim = 0;
}

void scr_pistolshoot(obj_player& player, int from_state) {
  const bool charged = player.pistolchargeshooting;
  constexpr int most_bullets = 3, frames_between_shots = 10;
  const bool ready =
      player.pistolcooldown <= 0 && player.state == from_state && count<obj_pistolbullet>() < most_bullets;
  if (!charged && !ready) return;
  player.input_buffer_shoot = 0;
  player.pistolcooldown = frames_between_shots;
  pose_for_shot(player);
  const bool ends_run = from_state == states::mach2 || from_state == states::mach3;
  if (ends_run) player.state = states::normal;
  fire(player, charged ? charged_shot : plain_shot);
}

// ---- Charging the revolver ---------------------------------------------------------------------
// A charge grows while the slap key is held. Once it is full, `pistolchargeshooting` is true, and the revolver fires by
// itself. One frame after the shot, when `pistolchargeshot` says that none is left, the next charge begins.
// `pistolcharge` is also the picture of spr_revolvercharge that is shown.

static void begin_charge(obj_player& player, double charge) {
  player.pistolcharge = charge;
  player.pistolchargeshooting = false;
  player.pistolchargeshot = 1;
}

static void gather_charge(obj_player& player) {
  constexpr double charge_a_frame = 0.5;
  const double last_picture = spr_revolvercharge->frames - 1;
  const bool holds_key = player.key_slap && !player.key_slap2;
  if (player.pistolchargeshooting || holds_key)
    player.pistolcharge = std::min(player.pistolcharge + charge_a_frame, last_picture);
  else
    begin_charge(player, charge_a_frame);
}

static void click_revolver(obj_player& player) {
  constexpr int click_levels[] = {6, 14, 22, 30, 38};
  const bool clicks = std::ranges::count(click_levels, static_cast<int>(player.pistolcharge)) > 0;
  if (clicks && !player.pistolchargesound)
    sound_event_one_shot_3d("event:/sfx/pep/revolvercharge", player.x, player.y);
  player.pistolchargesound = clicks;
}

// The charged shot waits for the end of a taunt or a hit-stop.
static void fire_charged_shot(obj_player& player) {
  constexpr double head_start = 4;  // for the next charge, if the key is still held
  if (player.pistolchargeshot <= 0) return begin_charge(player, player.key_slap ? head_start : 0);
  if (player.in(states::backbreaker, states::chainsaw)) return;
  scr_pistolshoot(player, states::normal);
  --player.pistolchargeshot;
}

void charge_pistol(obj_player& player) {
  if (player.in(states::hurt, states::bump)) return begin_charge(player, 0);
  if (!global.pistol || player.is(traits::staged) || exists<Truce>()) return;

  gather_charge(player);
  click_revolver(player);
  const int full_charge = spr_revolvercharge->frames - 16;  // later pictures are seen while the shot has to wait
  if (player.pistolcharge >= full_charge && !player.pistolchargeshooting) {
    player.pistolchargeshooting = true;
    player.pistolchargeshot = 1;
  }
  if (player.pistolchargeshooting) fire_charged_shot(player);
}

void show_pistol(obj_player& player) {
  if (player.pistolcooldown > 0) --player.pistolcooldown;
  if (!player.pistolanim) return;
  player.pistolindex += 0.35;
  // Only these states show the shot. Others, in which a charged shot can go off, wait for the end of their own sprite.
  if (!player.machslideAnim && player.in(states::normal, states::jump, states::mach2)) {
    player.sprite = player.pistolanim;
    player.frame = player.pistolindex;
  }
  if (!reached(player.pistolindex, player.pistolanim->frames - 1)) return;
  player.pistolanim = {};
  player.pistolindex = 0;
}

// ---- The bullet --------------------------------------------------------------------------------

void obj_pistolbullet::create() {
  sprite = spr_vavazuzbullet;
  frame_speed = 0.35;
}

bool obj_pistolbullet::giant() const { return sprite == spr_vavazuzbulletGIANT; }

void obj_pistolbullet::step() {
  const Box from = box();
  x += sign(scale_x) * spd;
  const Box swept{std::min(from.left, box().left), from.top, std::max(from.right, box().right), from.bottom};
  for (auto& thing : all_in<Thing>(swept)) {
    if (thing.is<obj_shotgunblock>() || thing.is<obj_destructibles>()) destroy(thing);
    auto* target = dynamic_cast<RevolverTarget*>(&thing);
    const bool ends_here = target && target->take_bullet(*this);
    if (ends_here) return destroy(*this);
  }
  if (outside_view()) destroy(*this);
}

void obj_pistolbullet::destroyed() {
  auto& spent = make<obj_rancherbullet_debris>(x, y);
  spent.sprite = giant() ? spr_vavazuzbulletGIANT_dead : spr_vavazuzbullet_dead;
  spent.scale_x = scale_x;
  spent.hsp = -4 * sign(scale_x);
  spent.vsp = chance_of_looks.real(-6, -3);
}
