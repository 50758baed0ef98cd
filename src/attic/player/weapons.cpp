// The weapons as he once held them.

#include "attic/player/forms.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/weapons/shotgun.h"

// ---- The chainsaw ------------------------------------------------------------------------------

void obj_player::scr_player_chainsawbump() {
  hsp = xscale * movespeed;
  if (grounded && shows(spr_player_chainsawrev, spr_player_chainsawidle)) movespeed = Approach(movespeed, 0, 1);
  if (ended(spr_player_chainsawrev)) sprite = spr_player_chainsawidle;
  if (sprite == spr_player_chainsawidle) face_keys(*this);
  if (sprite == spr_player_chainsawidle && !key_chainsaw) show(spr_player_chainsawdashstart), vsp = -5;
  if (ended(spr_player_chainsawdashstart)) {
    make<obj_superdashcloud>(x, y).scale_x = xscale;
    puff(Puff::grab);
    show(spr_player_chainsawdash);
    movespeed = std::max(movespeed, 12.0);
  }
  const bool dashes = sprite == spr_player_chainsawdash;
  if (dashes && movespeed < 20) movespeed += 0.1;
  if (sprite != spr_player_chainsawhitwall && meets_wall(*this, xscale, {Gives::breakable})) {
    shake(10, 30);
    show(spr_player_chainsawhitwall);
    movespeed = -4;
    vsp = -6;
  }
  if (key_jump && grounded) {
    go_into(*this, states::mach2, spr_mach2jump);
    jumpstop = false;
    vsp = jump_speed;
  }
  instance_create_unique<obj_chainsawpuff>(x, y);
  if (ended(spr_player_chainsawhit) || ended(spr_player_chainsawdash))
    state = key_attack ? states::mach2 : states::normal;
  if (ended(spr_player_chainsawhitwall)) state = states::normal, movespeed = 0;
  frame_speed = dashes ? 0.4 + 0.01 * movespeed : 0.4;
}

void obj_player::scr_player_chainsawpogo() {
  hsp = xscale * movespeed;
  frame_speed = 0.35;
  landAnim = true;
  if (jumpAnim && !jumpstop && scr_solid(x, y - 1)) vsp = grav, jumpstop = true;
  if (ended(spr_player_chainsawpogo1) || ended(spr_player_chainsawpogobounce)) sprite = spr_player_chainsawpogo2;
  if (meets_wall(*this, xscale)) {
    go_into(*this, states::chainsawbump, spr_player_chainsawhitwall);
    make<obj_bumpeffect>(x + 10 * xscale, y);
    movespeed = 0;
    hsp = -2.5 * xscale;
    vsp = -3;
  } else if (!key_down) {
    go_into(*this, states::jump, spr_player_chainsawair);
    hit_stop(1);
  }
  face_keys(*this);
}

// ---- The shotgun as a stance of its own --------------------------------------------------------

void scatter_pellets(const obj_player& player, bool down) {
  for (const int spread : {0, 1, -1}) {
    auto& pellet = make<obj_shotgunbullet>(player.x + (down ? 30 : 20) * player.xscale, player.y + (down ? 60 : 20));
    pellet.shotgun = true;
    pellet.spdh = down ? -10 : 4 * spread;
    if (down) pellet.sprite = sprite10391, pellet.spd = 5 * spread;
  }
}

static void fire_pellets(obj_player& player, bool down) {
  sound_event_one_shot_3d("event:/sfx/enemies/kill", player.x, player.y);
  make<obj_pistoleffect>(player.x, player.y).scale_x = player.xscale;
  scatter_pellets(player, down);
  player.input_buffer_slap = 0;
  if (!down) return go_into(player, states::shotgunshoot, player.spr_shotgunshoot);
  go_into(player, states::shotgunfreefall, player.spr_shotgunjump1);
  player.vsp = -11;
}

static void pace_with_shotgun(obj_player& player, double after_turning) {
  if (player.dir != player.xscale) player.dir = player.xscale, player.movespeed = after_turning;
  player.hsp = face_keys(player) * player.movespeed;
  if (player.move != 0) player.gain_pace();
  else player.movespeed = 0;
  if (player.movespeed > 8) player.movespeed -= 0.1;
  player.frame_speed = 0.35;
}

static void attack_with_shotgun(obj_player& player) {
  if (player.key_slap2) return fire_pellets(player, player.key_down && !player.grounded);
  if (!player.key_attack2) return;
  go_into(player, states::shotgundash, player.spr_shotgunsuplexdash);
  player.movespeed = 10;
}

static void land_with_shotgun(obj_player& player) {
  go_into(player, states::shotgun, player.spr_shotgunland);
  player.landAnim = true;
  player.jumpstop = false;
}

void walk_in_shotgun_stance(obj_player& player) {
  pace_with_shotgun(player, 2);
  player.frame_speed = player.movespeed < 3 ? 0.35 : player.movespeed < 6 ? 0.45 : 0.6;
  if (player.at_last_frame()) player.landAnim = false;
  if (!player.landAnim) player.sprite = player.move != 0 ? player.spr_shotgunwalk : player.spr_shotgunidle;
  if (takes_jump_press(player)) {
    go_into(player, states::shotgunjump, player.spr_shotgunjump);
    player.vsp = player.jump_speed;
  } else if (!player.grounded) {
    go_into(player, states::shotgunjump, player.spr_shotgunfall);
  } else if (player.key_down) {
    go_into(player, states::shotguncrouch, player.spr_shotgungoduck);
  }
  attack_with_shotgun(player);
}

static void rise_with_shotgun(obj_player& player, double cut) {
  player.cut_jump(cut);
  if (player.vsp < 0 && player.scr_solid(player.x, player.y - 1)) player.vsp = player.grav;
  if (player.ended(player.spr_shotgunjump)) player.sprite = player.spr_shotgunfall;
  if (player.ended(player.spr_crouchjump)) player.sprite = player.spr_crouchfall;
}

void obj_player::scr_player_shotgunjump() {
  pace_with_shotgun(*this, 0);
  rise_with_shotgun(*this, 20);
  if (takes_jump_press(*this)) show(spr_shotgunjump), vsp = jump_speed;
  if (stands()) land_with_shotgun(*this);
  attack_with_shotgun(*this);
}

void obj_player::scr_player_shotguncrouch() {
  frame_speed = 0.35;
  hsp = face_keys(*this) * (movespeed = 4);
  if (sprite != spr_shotgungoduck || at_last_frame()) sprite = move != 0 ? spr_shotguncrawl : spr_shotgunduck;
  if (takes_jump_press(*this)) go_into(*this, states::shotguncrouchjump, spr_crouchjump), vsp = -8;
  else if (!grounded) go_into(*this, states::shotguncrouchjump, spr_crouchfall), movespeed = 0;
  else if (stands() && !key_down && has_headroom()) land_with_shotgun(*this);
  if (key_slap2) fire_pellets(*this, false);
}

void obj_player::scr_player_shotguncrouchjump() {
  frame_speed = 0.35;
  hsp = face_keys(*this) * (movespeed = 4);
  rise_with_shotgun(*this, 2);
  if (stands()) go_into(*this, states::shotguncrouch, spr_shotgungoduck), jumpstop = false;
}

void obj_player::scr_player_shotgundash() {
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  if (key_attack && !at_last_frame()) return;
  movespeed = 6;
  grounded ? go_into(*this, states::shotgun, spr_shotgunidle) : go_into(*this, states::shotgunjump, spr_shotgunfall);
}

void obj_player::scr_player_shotgunfreefall() {
  pace_with_shotgun(*this, movespeed);
  if (ended(spr_shotgunjump1)) sprite = spr_shotgunjump3;
  if (stands() && sprite != spr_shotgunjump2) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
    create_particle(x, y, Puff::landing);
    shake(5, 15);
    show(spr_shotgunjump2);
  }
  if (sprite == spr_shotgunjump2) hsp = 0;
  if (ended(spr_shotgunjump2)) land_with_shotgun(*this);
}

// ---- The pistol, aimed -------------------------------------------------------------------------

void obj_player::scr_player_pistolaim() {
  forget_poses();
  hsp = movespeed = 0;
  sprite = face_keys(*this) != 0 ? spr_player_aimdiagonal : spr_player_aimup;
  frame_speed = at_last_frame() ? 0 : 0.45;
  if (!key_up) go_into(*this, states::normal, spr_idle);
  if (shoot && key_shoot2)
    go_into(*this, states::pistol,
            !key_up ? spr_player_pistol : move != 0 ? spr_player_shootdiagonal : spr_player_shootup);
  if (!grounded) go_into(*this, states::jump, spr_fall);
}

void obj_player::scr_player_pistol() {
  hsp = xscale * movespeed;
  move = key_left + key_right;
  frame_speed = 0.35;
  if (movespeed < 10) movespeed += 0.15;
  if (movespeed > 4) leave_cloud(obj_slidecloud::kind);
  if (at_last_frame()) state = grounded && key_attack ? states::mach2 : states::normal;
  if (key_jump && grounded && !key_down) go_into(*this, states::tumble, spr_mach2jump), vsp = jump_speed;
  if (meets_wall(*this, xscale, {Gives::breakable}) && !steps_up()) {
    go_into(*this, states::jump, spr_suplexbump);
    make<obj_bumpeffect>(x + 10 * xscale, y + 10);
    vsp = -4;
  }
  if (key_down && grounded) {
    go_into(*this, states::crouchslide, spr_crouchslip);
    movespeed += 3;
  }
  if (move == -xscale) go_into(*this, grounded ? states::normal : states::jump, grounded ? spr_idle : spr_suplexcancel);
}
