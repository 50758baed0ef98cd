// The player's weapons as they worked in earlier editions.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/weapons/shotgun.h"

// ---- The chainsaw ------------------------------------------------------------------------------

// The player revs the chainsaw for as long as its key is held.
static void rev_chainsaw(obj_player& player) {
  // Pace falls by 1 a frame only on the ground, so a pace of 8 is gone after eight frames. In the
  // air he keeps it.
  if (player.grounded && player.shows(spr_player_chainsawrev, spr_player_chainsawidle))
    player.movespeed = Approach(player.movespeed, 0, 1);
  if (player.ended(spr_player_chainsawrev)) player.sprite = spr_player_chainsawidle;
  // The key is read only once the idle sprite shows, so a short tap still plays the whole revving
  // sprite before the dash. The return also keeps later phases, such as the dash itself, from
  // starting over.
  if (player.sprite != spr_player_chainsawidle) return;
  face_keys(player);
  if (player.key_chainsaw) return;
  player.show(spr_player_chainsawdashstart);
  player.vsp = -5;
}

static void dash_with_chainsaw(obj_player& player) {
  make<obj_superdashcloud>(player.x, player.y).scale_x = player.xscale;
  player.puff(Puff::grab);
  player.show(spr_player_chainsawdash);
  player.movespeed = std::max(player.movespeed, 12.0);
}

// The negative pace throws him back while he still faces the wall: the state script multiplies it
// by xscale, so facing right gives hsp -4 from the next frame on.
static void hit_wall_with_chainsaw(obj_player& player) {
  shake(10, 30);
  player.show(spr_player_chainsawhitwall);
  player.movespeed = -4;
  player.vsp = -6;
}

// The sprite tells the phase of this state: revving, idling, start of the dash, dash or recoil.
// The steps run in that order, so a dash can begin and hit a wall within one frame.
static void scr_player_chainsawbump(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  rev_chainsaw(player);
  if (player.ended(spr_player_chainsawdashstart)) dash_with_chainsaw(player);
  const bool dashes = player.sprite == spr_player_chainsawdash;
  if (dashes && player.movespeed < 20) player.movespeed += 0.1;
  // The recoil is left out because he may still touch the wall, and a new hit in each frame would
  // set vsp to -6 again and again.
  if (player.sprite != spr_player_chainsawhitwall && meets_wall(player, player.xscale, {Gives::breakable}))
    hit_wall_with_chainsaw(player);
  if (player.key_jump && player.grounded) {
    go_into(player, states::mach2, player.spr_mach2jump);
    player.jumpstop = false;
    player.vsp = player.jump_speed;
  }
  instance_create_unique<obj_chainsawpuff>(player.x, player.y);
  if (player.ended(spr_player_chainsawhit) || player.ended(spr_player_chainsawdash))
    player.state = player.key_attack ? states::mach2 : states::normal;
  // The recoil can leave a pace of -4, which must not be carried into the normal state.
  if (player.ended(spr_player_chainsawhitwall)) {
    player.state = states::normal;
    player.movespeed = 0;
  }
  // At pace 12 the dash sprite runs at 0.52, at pace 20 at 0.6.
  player.frame_speed = dashes ? 0.4 + 0.01 * player.movespeed : 0.4;
}

static void scr_player_chainsawpogo(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
  player.landAnim = true;
  // Under a ceiling he starts to fall at once instead of hanging there until gravity has used up
  // his rise. Setting jumpstop keeps this from running again in the next frame.
  if (player.jumpAnim && !player.jumpstop && player.scr_solid(player.x, player.y - 1)) {
    player.vsp = player.grav;
    player.jumpstop = true;
  }
  if (player.ended(spr_player_chainsawpogo1) || player.ended(spr_player_chainsawpogobounce))
    player.sprite = spr_player_chainsawpogo2;
  if (meets_wall(player, player.xscale)) {
    // The recoil sprite makes scr_player_chainsawbump skip its own wall check and end in the
    // normal state. That script takes hsp from the pace, so the push set below holds only until it
    // first runs.
    go_into(player, states::chainsawbump, spr_player_chainsawhitwall);
    make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y);
    player.movespeed = 0;
    player.hsp = -2.5 * player.xscale;
    player.vsp = -3;
  } else if (!player.key_down) {
    go_into(player, states::jump, spr_player_chainsawair);
    player.hit_stop(1);
  }
  face_keys(player);
}

// ---- The shotgun as a stance of its own --------------------------------------------------------

void scatter_pellets(const obj_player& player, bool down) {
  const Point muzzle = down ? Point{30, 60} : Point{20, 20};  // ahead of the player, and below his middle
  // Ahead, the pellets differ in spdh (0, 4 and -4) and keep the spd they are made with.
  // Downwards, they differ in spd (0, 5 and -5) and share a spdh of -10.
  for (const int spread : {0, 1, -1}) {
    auto& pellet = make<obj_shotgunbullet>(player.x + muzzle.x * player.xscale, player.y + muzzle.y);
    pellet.shotgun = true;
    if (down) {
      pellet.sprite = sprite10391;
      pellet.spdh = -10;
      pellet.spd = 5 * spread;
    } else {
      pellet.spdh = 4 * spread;
    }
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

// The parameter is the pace left after a turn: 2 in the stance, 0 in a jump, and the present pace
// in a free fall, so that turning there costs nothing. The facing seen last is kept in dir, so
// each turn is charged once.
static void pace_with_shotgun(obj_player& player, double after_turning) {
  if (player.dir != player.xscale) {
    player.dir = player.xscale;
    player.movespeed = after_turning;
  }
  player.hsp = face_keys(player) * player.movespeed;
  if (player.move != 0) player.gain_pace();
  else player.movespeed = 0;
  if (player.movespeed > 8) player.movespeed -= 0.1;
  player.frame_speed = 0.35;
}

// A shot goes before the dash if both keys are pressed. Down counts only in the air; on the ground
// he fires ahead even while holding it.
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

static void walk_in_shotgun_stance(obj_player& player) {
  pace_with_shotgun(player, 2);
  // Replaces the 0.35 that pace_with_shotgun has just set: pace 2 gives 0.35, pace 5 gives 0.45
  // and pace 8 gives 0.6.
  player.frame_speed = player.movespeed < 3 ? 0.35 : player.movespeed < 6 ? 0.45 : 0.6;
  // Landing sets landAnim, which holds the landing sprite until its last frame; only then is walk
  // or idle chosen.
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
  // Runs last, so an attack in the frame of a jump replaces the jump's state and sprite. A dash
  // keeps the jump's vsp.
  attack_with_shotgun(player);
}

// Replaces the game's own script of this state, which goes on only while the player draws the shotgun.
static const AddedRows<StandIn> holds_shotgun = {[](obj_player& player) {
  if (player.state != states::shotgun || player.sprite == player.spr_shotgunpullout) return false;
  walk_in_shotgun_stance(player);
  return true;
}};

// Serves both the standing and the crouched jump, hence the two pairs of sprites. A sprite that is
// not showing is left alone.
static void rise_with_shotgun(obj_player& player, double cut) {
  player.cut_jump(cut);
  if (player.vsp < 0 && player.scr_solid(player.x, player.y - 1)) player.vsp = player.grav;
  if (player.ended(player.spr_shotgunjump)) player.sprite = player.spr_shotgunfall;
  if (player.ended(player.spr_crouchjump)) player.sprite = player.spr_crouchfall;
}

static void scr_player_shotgunjump(obj_player& player) {
  pace_with_shotgun(player, 0);
  rise_with_shotgun(player, 20);
  if (takes_jump_press(player)) {
    player.show(player.spr_shotgunjump);
    player.vsp = player.jump_speed;
  }
  // Landing comes before the attack, so a key pressed in the landing frame still fires or dashes.
  if (player.stands()) land_with_shotgun(player);
  attack_with_shotgun(player);
}

static void scr_player_shotguncrouch(obj_player& player) {
  player.frame_speed = 0.35;
  player.hsp = face_keys(player) * (player.movespeed = 4);
  if (player.sprite != player.spr_shotgungoduck || player.at_last_frame())
    player.sprite = player.move != 0 ? player.spr_shotguncrawl : player.spr_shotgunduck;
  if (takes_jump_press(player)) {
    go_into(player, states::shotguncrouchjump, player.spr_crouchjump);
    player.vsp = -8;
  } else if (!player.grounded) {
    go_into(player, states::shotguncrouchjump, player.spr_crouchfall);
    player.movespeed = 0;
  } else if (player.stands() && !player.key_down && player.has_headroom()) {
    // Without headroom he stays crouched after down is released, and the test is made again in
    // each frame.
    land_with_shotgun(player);
  }
  if (player.key_slap2) fire_pellets(player, false);
}

// Ends in the crouch rather than the stance; the crouch script then lets him get up if down is not
// held and there is room.
static void scr_player_shotguncrouchjump(obj_player& player) {
  player.frame_speed = 0.35;
  player.hsp = face_keys(player) * (player.movespeed = 4);
  rise_with_shotgun(player, 2);
  if (!player.stands()) return;
  go_into(player, states::shotguncrouch, player.spr_shotgungoduck);
  player.jumpstop = false;
}

static void scr_player_shotgundash(obj_player& player) {
  player.frame_speed = 0.35;
  player.hsp = player.xscale * player.movespeed;
  // The dash lasts while the attack key is held, at the longest to the last frame of its sprite.
  if (player.key_attack && !player.at_last_frame()) return;
  player.movespeed = 6;
  player.grounded ? go_into(player, states::shotgun, player.spr_shotgunidle)
                  : go_into(player, states::shotgunjump, player.spr_shotgunfall);
}

static void scr_player_shotgunfreefall(obj_player& player) {
  pace_with_shotgun(player, player.movespeed);
  if (player.ended(player.spr_shotgunjump1)) player.sprite = player.spr_shotgunjump3;
  // Without the sprite test the sound, the puff and the shake would come again in each frame that
  // he stands there.
  if (player.stands() && player.sprite != player.spr_shotgunjump2) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
    create_particle(player.x, player.y, Puff::landing);
    shake(5, 15);
    player.show(player.spr_shotgunjump2);
  }
  // Must follow pace_with_shotgun, which has already set hsp from the keys in this frame.
  if (player.sprite == player.spr_shotgunjump2) player.hsp = 0;
  if (player.ended(player.spr_shotgunjump2)) land_with_shotgun(player);
}

// ---- Aiming and shooting a pistol --------------------------------------------------------------

static void scr_player_pistolaim(obj_player& player) {
  player.forget_poses();
  player.hsp = player.movespeed = 0;
  player.sprite = face_keys(player) != 0 ? spr_player_aimdiagonal : spr_player_aimup;
  player.frame_speed = player.at_last_frame() ? 0 : 0.45;
  // Each check may overrule the one before. If up is let go in the frame of the shot, he still
  // shoots, with the level sprite; if the ground is gone, he falls whatever the keys say.
  if (!player.key_up) go_into(player, states::normal, player.spr_idle);
  if (player.shoot && player.key_shoot2)
    go_into(player, states::pistol,
            !player.key_up ? spr_player_pistol : player.move != 0 ? spr_player_shootdiagonal : spr_player_shootup);
  if (!player.grounded) go_into(player, states::jump, player.spr_fall);
}

static void scr_player_pistol(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  player.frame_speed = 0.35;
  if (player.movespeed < 10) player.movespeed += 0.15;
  if (player.movespeed > 4) player.leave_cloud(obj_slidecloud::kind);
  // From here on a later check overrules the state set by an earlier one, but vsp and pace set on
  // the way stay.
  if (player.at_last_frame()) player.state = player.grounded && player.key_attack ? states::mach2 : states::normal;
  if (player.key_jump && player.grounded && !player.key_down) {
    go_into(player, states::tumble, player.spr_mach2jump);
    player.vsp = player.jump_speed;
  }
  // At a wall step_up is tried first; if it succeeds, he goes on without the bounce.
  if (meets_wall(player, player.xscale, {Gives::breakable}) && !player.step_up()) {
    go_into(player, states::jump, player.spr_suplexbump);
    make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
    player.vsp = -4;
  }
  if (player.key_down && player.grounded) {
    go_into(player, states::crouchslide, player.spr_crouchslip);
    player.movespeed += 3;
  }
  // Pressing against the facing breaks the shot off: with xscale 1, that is a move of -1. A move
  // of 0 changes nothing.
  if (player.move == -player.xscale)
    player.grounded ? go_into(player, states::normal, player.spr_idle)
                    : go_into(player, states::jump, player.spr_suplexcancel);
}

// ------------------------------------------------------------------------------------------------

static const AddedRows<StateRow> weapons = {
    {states::chainsawbump, scr_player_chainsawbump,
     traits::deadly | traits::frightening | traits::rams | traits::trailed},
    {states::chainsawpogo, scr_player_chainsawpogo},
    {states::shotgunjump, scr_player_shotgunjump},
    {states::shotguncrouch, scr_player_shotguncrouch, traits::low},
    {states::shotguncrouchjump, scr_player_shotguncrouchjump, traits::low},
    {states::shotgundash, scr_player_shotgundash, traits::deadly | traits::rams},
    {states::shotgunfreefall, scr_player_shotgunfreefall},
    {states::pistolaim, scr_player_pistolaim},
    {states::pistol, scr_player_pistol, traits::low},
};
