#include "transformations/weapons/revolver.h"

#include "enemies/roster/shots.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/special_blocks.h"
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
  if (current_room() == "boss_zerodizaz")
    for (const auto& controller : all<obj_music>())
      if (controller.music) sound_event_instance_set_parameter(controller.music->event, "state", 1.4);
  destroy(*this);
}

// ---- Firing the revolver -----------------------------------------------------------------------

void scr_pistolshoot(obj_player& player, int caller_state) {
  const bool charged = player.pistolchargeshooting;
  const bool ready = player.pistolcooldown <= 0 && player.state == caller_state && count<obj_pistolbullet>() < 3;
  if (!charged && !ready) return;
  player.input_buffer_shoot = 0;
  player.pistolanim = player.spr_pistolshot;
  player.pistolindex = 0;
  player.pistolcooldown = 10;
  player.machslideAnim = player.landAnim = player.jumpAnim = player.crouchAnim = player.stompAnim = false;
  player.windingAnim = 0;
  if (caller_state == states::mach2 || caller_state == states::mach3) player.state = states::normal;

  auto ahead = [&](double far) { return player.x + far * player.xscale; };
  auto& muzzle = make<obj_parryeffect>(ahead(35), player.y);
  muzzle.sprite = charged ? spr_giantpistoleffect : spr_player_pistoleffect;
  muzzle.scale_x = player.xscale;
  muzzle.frame_speed = 0.4;
  sound_event_one_shot_3d(charged ? "event:/sfx/pep/revolverBIGshot" : "event:/sfx/pep/pistolshot", ahead(20),
                          player.y);
  auto& bullet = make<obj_pistolbullet>(ahead(charged ? 45 : 20), player.y);
  bullet.scale_x = player.xscale;
  if (charged) bullet.sprite = spr_vavazuzbulletGIANT;
  if (charged) GamepadSetVibration(0, 1, 1, 0.8);
  else GamepadSetVibration(0, 0.3, 0.3, 0.6);
}

static void gather_charge(obj_player& player) {
  if (player.pistolchargeshooting || (player.key_slap && !player.key_slap2)) {
    player.pistolcharge += 0.5;
  } else {
    player.pistolcharge = 0.5;
    player.pistolchargeshot = 1;
  }
}

// Clicks five times on the way to the full charge.
static void click_revolver(obj_player& player, int level) {
  const bool clicks = level % 8 == 6 && level <= 38;
  if (clicks && !player.pistolchargesound)
    sound_event_one_shot_3d("event:/sfx/pep/revolvercharge", player.x, player.y);
  player.pistolchargesound = clicks;
}

// Holding the slap key charges the revolver, which fires by itself when it is full.
void obj_player::charge_pistol() {
  auto stop_shooting = [this](double charge) {
    pistolcharge = charge;
    pistolchargeshooting = false;
    pistolchargeshot = 1;
  };
  if (exists<Truce>() || in(states::hurt, states::bump)) return stop_shooting(0);
  if (!global.pistol || is(traits::staged)) return;

  gather_charge(*this);
  const int full = spr_revolvercharge->frames - 1;
  const int level = std::min(static_cast<int>(pistolcharge), full);
  pistolcharge = std::min<double>(pistolcharge, full);
  click_revolver(*this, level);
  if (level >= full - 15 && !pistolchargeshooting) {
    pistolchargeshooting = true;
    pistolchargeshot = 1;
  }
  if (!pistolchargeshooting) return;
  if (pistolchargeshot <= 0) return stop_shooting(key_slap ? 4 : 0);
  if (in(states::backbreaker, states::chainsaw)) return;
  scr_pistolshoot(*this, states::normal);
  --pistolchargeshot;
}

void obj_player::show_pistol() {
  if (pistolcooldown > 0) --pistolcooldown;
  if (!pistolanim) return;
  pistolindex += 0.35;
  // Only these states show the shot. Others, in which a charged shot can go off, wait for the end of their own sprite.
  if (!machslideAnim && in(states::normal, states::jump, states::mach2)) {
    sprite = pistolanim;
    frame = pistolindex;
  }
  if (!reached(pistolindex, pistolanim->frames - 1)) return;
  pistolanim = {};
  pistolindex = 0;
}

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
    if (target && target->stops(*this)) return destroy(*this);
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

void obj_ammocollect::create() {
  vsp = -8;
  alarms[0] = 5;
}

void obj_ammocollect::alarm(int) {
  flash = !flash;
  alarms[0] = flash ? 5 : 20;
}

void obj_ammocollect::touch(obj_player& player) {
  const bool fuel = sprite == spr_fuelHUD;
  auto& held = fuel ? global.fuel : global.bullet;
  if (held >= 3 || !takes_things(player)) return;
  ++held;
  tv_do_expression(fuel ? spr_tvchainsaw : spr_tvrevolver);
  make<obj_smallletters>(x, y).letters = lang_get_value(fuel ? "got_fuel" : "got_bullet");
  destroy(*this);
}

void obj_ammocollect::draw() {
  draw::sprite(sprite, frame, x, y, {.effect = flash ? draw::flat(white) : draw::Effect{}});
}
