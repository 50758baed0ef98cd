#include "transformations/weapons/revolver.h"

#include <algorithm>

#include "enemies/roster/shots.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/special_blocks.h"
#include "player/core/frame.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "presentation/hud/widgets.h"
#include "presentation/music.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_pistolpickup)
DEFINE_KIND(obj_pistolbullet)
DEFINE_KIND(obj_bulletcollectible)
DEFINE_KIND(obj_ammocollect)

// ---- Taking the revolver -----------------------------------------------------------------------

obj_pistolpickup::obj_pistolpickup() { sprite = spr_pistolpickup; }

void obj_pistolpickup::touch(obj_player& player) {
  if (player.state != states::handstandjump || !player.grounded) return;
  sound_event_one_shot("event:/sfx/pep/pistolstart");
  player.state = states::animation;
  player.tauntstoredstate = states::normal;
  player.show(spr_player_pistolintro);
  player.frame_speed = 0.35;
  global.pistol = true;
  constexpr double part_with_revolver = 1.4;  // of the last fight's music
  if (current_room() == "boss_zerodizaz")
    for (const auto& controller : all<obj_music>())
      if (controller.music) sound_event_instance_set_parameter(controller.music->event, "state", part_with_revolver);
  destroy(*this);
}

// ---- Firing the revolver -----------------------------------------------------------------------

static void flash_muzzle(const obj_player& player, bool charged) {
  auto& muzzle = make<obj_parryeffect>(player.x + 35 * player.xscale, player.y);
  muzzle.sprite = charged ? spr_giantpistoleffect : spr_player_pistoleffect;
  muzzle.scale_x = player.xscale;
  muzzle.frame_speed = 0.4;
  sound_event_one_shot_3d(charged ? "event:/sfx/pep/revolverBIGshot" : "event:/sfx/pep/pistolshot",
                          player.x + 20 * player.xscale, player.y);
}

static void make_bullet(const obj_player& player, bool charged) {
  const double ahead = charged ? 45 : 20;
  auto& bullet = make<obj_pistolbullet>(player.x + ahead * player.xscale, player.y);
  bullet.scale_x = player.xscale;
  if (charged) bullet.sprite = spr_vavazuzbulletGIANT;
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
  constexpr int most_bullets = 3;
  const bool ready =
      player.pistolcooldown <= 0 && player.state == from_state && count<obj_pistolbullet>() < most_bullets;
  if (!charged && !ready) return;
  player.input_buffer_shoot = 0;
  player.pistolcooldown = 10;
  pose_for_shot(player);
  const bool ends_run = from_state == states::mach2 || from_state == states::mach3;
  if (ends_run) player.state = states::normal;

  flash_muzzle(player, charged);
  make_bullet(player, charged);
  if (charged) GamepadSetVibration(0, 1, 1, 0.8);
  else GamepadSetVibration(0, 0.3, 0.3, 0.6);
}

// ---- Charging the revolver ---------------------------------------------------------------------
// It has three phases:
// - gathering: while the slap key is held, `pistolcharge` rises, which is also the picture of spr_revolvercharge
// - full, from shortly before the last picture on: `pistolchargeshooting` is true, and the revolver fires by itself
// - spent, as soon as `pistolchargeshot`, the number of shots left, is 0: one frame later the next charge can begin

static constexpr double charge_a_frame = 0.5;

static void gather_charge(obj_player& player) {
  const bool holds_key = player.key_slap && !player.key_slap2;
  if (player.pistolchargeshooting || holds_key) {
    player.pistolcharge += charge_a_frame;
  } else {
    player.pistolcharge = charge_a_frame;
    player.pistolchargeshot = 1;
  }
}

static void click_revolver(obj_player& player, int level) {
  constexpr int click_levels[] = {6, 14, 22, 30, 38};
  const bool clicks = std::ranges::count(click_levels, level) > 0;
  if (clicks && !player.pistolchargesound)
    sound_event_one_shot_3d("event:/sfx/pep/revolvercharge", player.x, player.y);
  player.pistolchargesound = clicks;
}

static void end_charge(obj_player& player, double charge_left) {
  player.pistolcharge = charge_left;
  player.pistolchargeshooting = false;
  player.pistolchargeshot = 1;
}

// The charged shot waits for the end of a taunt or a hit-stop. In the frame after it, the charge is spent.
static void fire_charged_shot(obj_player& player) {
  constexpr double head_start = 4;  // for the next charge, if the key is still held
  if (player.pistolchargeshot <= 0) return end_charge(player, player.key_slap ? head_start : 0);
  if (player.in(states::backbreaker, states::chainsaw)) return;
  scr_pistolshoot(player, states::normal);
  --player.pistolchargeshot;
}

void charge_pistol(obj_player& player) {
  if (exists<Truce>() || player.in(states::hurt, states::bump)) return end_charge(player, 0);
  if (!global.pistol || player.is(traits::staged)) return;

  gather_charge(player);
  constexpr int pictures_after_shot = 15;
  const int last_picture = spr_revolvercharge->frames - 1;
  player.pistolcharge = std::min<double>(player.pistolcharge, last_picture);
  const int level = static_cast<int>(player.pistolcharge);
  click_revolver(player, level);
  const bool is_full = level >= last_picture - pictures_after_shot;
  if (is_full && !player.pistolchargeshooting) {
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
  if (exists<Truce>()) return destroy(*this);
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

// ---- Ammunition --------------------------------------------------------------------------------

obj_bulletcollectible::obj_bulletcollectible() { sprite = spr_bulletcollectible; }

void obj_bulletcollectible::touched_by(obj_player& player) {
  player.shoot = true;
  global.saveroom.add(id());
  destroy(*this);
}

obj_ammocollect::obj_ammocollect() { sprite = spr_bulletHUD; }

static constexpr int frames_white = 5, frames_plain = 20;

void obj_ammocollect::create() {
  vsp = -8;
  alarms[blinks] = frames_white;
}

void obj_ammocollect::alarm(int) {
  flash = !flash;
  alarms[blinks] = flash ? frames_white : frames_plain;
}

void obj_ammocollect::touch(obj_player& player) {
  const bool is_fuel = sprite == spr_fuelHUD;
  auto& held = is_fuel ? global.fuel : global.bullet;
  constexpr int most_held = 3;
  if (held >= most_held || !takes_things(player)) return;
  ++held;
  tv_do_expression(is_fuel ? spr_tvchainsaw : spr_tvrevolver);
  make<obj_smallletters>(x, y).letters = lang_get_value(is_fuel ? "got_fuel" : "got_bullet");
  destroy(*this);
}

void obj_ammocollect::draw() {
  draw::sprite(sprite, frame, x, y, {.effect = flash ? draw::flat(white) : draw::Effect{}});
}
