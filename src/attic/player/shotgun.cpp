// The shotgun as a stance of its own, as in earlier editions: the player walks, jumps and ducks with it.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/objects/blows/bullet.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

// ---- Firing ------------------------------------------------------------------------------------

void scatter_pellets(const obj_player& player, bool down) {
  // Both offsets count from the player's middle, and xscale mirrors the one across: at x = 100,
  // facing left, a level shot starts at 80, a downward one at 70.
  const Point muzzle = down ? Point{30, 60} : Point{20, 20};  // ahead of the player, and below his middle
  // The spread fans three pellets out. Ahead, spdh becomes 0, 4 and -4, so one flies level, one
  // rises and one sinks. Downwards, all share spdh -10 and the spread goes into spd instead: 0, 5
  // and -5.
  for (const int spread : {0, 1, -1}) {
    auto& pellet = make<obj_shotgunbullet>(player.x + muzzle.x * player.xscale, player.y + muzzle.y);
    pellet.shotgun = true;
    pellet.spdh = down ? -10 : 4 * spread;  // upwards
    if (!down) continue;
    pellet.spd = 5 * spread;  // ahead
    pellet.sprite = sprite10391;  // a pellet that points down
    pellet.smoke_behind = 32;
  }
}

static void fire_pellets(obj_player& player, bool down) {
  sound_event_one_shot_3d("event:/sfx/enemies/kill", player.x, player.y);
  make<obj_pistoleffect>(player.x, player.y).scale_x = player.xscale;
  scatter_pellets(player, down);
  // Spends the buffered slap, so that the press behind this shot does not linger as a second one.
  player.input_buffer_slap = 0;
}

static void fire_ahead(obj_player& player) {
  fire_pellets(player, /*down=*/false);
  go_into(player, states::shotgunshoot, player.spr_shotgunshoot);
}

// The recoil throws the player up.
static void fire_down(obj_player& player) {
  fire_pellets(player, /*down=*/true);
  go_into(player, states::shotgunfreefall, player.spr_shotgunjump1);
  // Set rather than added, so the kick upwards is equally strong however fast the player was
  // falling.
  player.vsp = -11;
}

// ---- Walking -----------------------------------------------------------------------------------

static void pace_with_shotgun(obj_player& player, double pace_after_turn) {
  // A difference between dir and xscale means that the player has turned since this last ran. His
  // pace then starts again from the caller's value: 2 on foot, 0 in a jump.
  if (player.dir != player.xscale) {
    player.dir = player.xscale;
    player.movespeed = pace_after_turn;
  }
  face_keys(player);
  player.hsp = player.move * player.movespeed;
  if (player.move != 0) gain_pace(player);
  else player.movespeed = 0;
  constexpr double top_speed = 8;
  // A pace above 8 is not clamped but worn down by 0.1 a frame, so that extra speed fades
  // smoothly.
  if (player.movespeed > top_speed) player.movespeed -= 0.1;
  player.frame_speed = 0.35;
}

static void attack_with_shotgun(obj_player& player) {
  // Down alone is not enough: on the ground the same keys fire ahead.
  const bool aims_down = player.key_down && !player.grounded;
  if (player.key_slap2 && aims_down) return fire_down(player);
  if (player.key_slap2) return fire_ahead(player);
  if (!player.key_attack2) return;
  go_into(player, states::shotgundash, player.spr_shotgunsuplexdash);
  // The dash keeps this pace until it ends, when scr_player_shotgundash lowers it to 6.
  player.movespeed = 10;
}

static void land_with_shotgun(obj_player& player) {
  go_into(player, states::shotgun, player.spr_shotgunland);
  // Keeps the landing pictures on until their last frame. Without it walk_in_shotgun_stance would
  // replace them at once.
  player.landAnim = true;
  player.jumpstop = false;
}

static void walk_in_shotgun_stance(obj_player& player) {
  constexpr double pace_after_turn = 2;
  pace_with_shotgun(player, pace_after_turn);
  // Must follow pace_with_shotgun, which sets a fixed frame_speed of 0.35.
  player.frame_speed = pace_of_legs(player.movespeed, 3, 6);
  if (player.at_last_frame()) player.landAnim = false;
  if (!player.landAnim) player.sprite = player.move != 0 ? player.spr_shotgunwalk : player.spr_shotgunidle;
  if (presses_jump(player)) {
    go_into(player, states::shotgunjump, player.spr_shotgunjump);
    take_off(player, player.jump_speed);
  } else if (!player.grounded) {
    go_into(player, states::shotgunjump, player.spr_shotgunfall);
  } else if (player.key_down) {
    go_into(player, states::shotguncrouch, player.spr_shotgungoduck);
  }
  attack_with_shotgun(player);  // an attack wins over a jump
}

// Replaces the game's own script of this state, which goes on only while the player draws the shotgun.
static const AddedRows<StandIn> holds_shotgun = {[](obj_player& player) {
  // While the pullout sprite shows, false leaves the frame to the game's own script. Any other
  // sprite, such as the one land_with_shotgun sets, hands the state to the stance.
  const bool in_stance = player.state == states::shotgun && player.sprite != player.spr_shotgunpullout;
  if (!in_stance) return false;
  walk_in_shotgun_stance(player);
  return true;
}};

// ---- In the air --------------------------------------------------------------------------------

static void rise_with_shotgun(obj_player& player, double cut_by) {
  player.cut_jump(cut_by);
  // With something solid one pixel overhead, the rise ends at once. Otherwise the player would
  // hang under the ceiling until gravity had used up his upward speed.
  if (player.vsp < 0 && player.scr_solid(player.x, player.y - 1)) player.vsp = player.grav;
  // Standing and ducked jumps share this function. Only the line whose jump sprite is showing
  // takes effect, and each jump passes into its own falling picture.
  if (player.ended(player.spr_shotgunjump)) player.sprite = player.spr_shotgunfall;
  if (player.ended(player.spr_crouchjump)) player.sprite = player.spr_crouchfall;
}

static void scr_player_shotgunjump(obj_player& player) {
  constexpr double pace_after_turn = 0;
  pace_with_shotgun(player, pace_after_turn);
  rise_with_shotgun(player, 20);
  if (presses_jump(player)) {
    player.show(player.spr_shotgunjump);
    take_off(player, player.jump_speed);
  }
  if (player.stands()) land_with_shotgun(player);
  // Comes after the landing, so an attack pressed in that very frame replaces the landing state.
  attack_with_shotgun(player);
}

static void hit_ground_with_shotgun(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  create_particle(player.x, player.y, Puff::landing);
  shake(5, 15);
  player.show(player.spr_shotgunjump2);
}

static void scr_player_shotgunfreefall(obj_player& player) {
  // Passing the player's own pace makes a turn cost nothing here, unlike in a jump.
  const double pace_after_turn = player.movespeed;
  pace_with_shotgun(player, pace_after_turn);
  if (player.ended(player.spr_shotgunjump1)) player.sprite = player.spr_shotgunjump3;
  // hit_ground_with_shotgun shows spr_shotgunjump2, so the sprite test lets the sound, dust and
  // shake happen once for each landing.
  if (player.stands() && player.sprite != player.spr_shotgunjump2) hit_ground_with_shotgun(player);
  const bool is_down = player.sprite == player.spr_shotgunjump2;
  if (!is_down) return;
  // Overrides the hsp that pace_with_shotgun has just set: the player can steer while falling, but
  // is held in place until the impact pictures end.
  player.hsp = 0;
  if (player.at_last_frame()) land_with_shotgun(player);
}

// ---- Ducking and dashing -----------------------------------------------------------------------

static void creep_with_shotgun(obj_player& player) {
  player.frame_speed = 0.35;
  player.movespeed = 4;
  face_keys(player);
  player.hsp = player.move * player.movespeed;
}

static void scr_player_shotguncrouch(obj_player& player) {
  creep_with_shotgun(player);
  // The pictures of going down play to their end first. After that the sprite follows the movement
  // keys each frame.
  if (player.sprite != player.spr_shotgungoduck || player.at_last_frame())
    player.sprite = player.move != 0 ? player.spr_shotguncrawl : player.spr_shotgunduck;
  if (presses_jump(player)) {
    go_into(player, states::shotguncrouchjump, player.spr_crouchjump);
    take_off(player, -8);
  } else if (!player.grounded) {
    go_into(player, states::shotguncrouchjump, player.spr_crouchfall);
    player.movespeed = 0;
  } else if (player.stands() && !player.key_down && player.has_headroom()) {
    // Releasing down is not enough to stand up: under a low ceiling the player stays ducked and
    // can crawl on.
    land_with_shotgun(player);
  }
  // Fires ahead even with down held, and comes last so that the shot wins over a jump or standing
  // up.
  if (player.key_slap2) fire_ahead(player);
}

static void scr_player_shotguncrouchjump(obj_player& player) {
  creep_with_shotgun(player);
  rise_with_shotgun(player, 2);
  if (!player.stands()) return;
  // Lands ducked even if down has been released. The crouch script decides on a later frame
  // whether there is room to stand.
  go_into(player, states::shotguncrouch, player.spr_shotgungoduck);
  player.jumpstop = false;
}

static void scr_player_shotgundash(obj_player& player) {
  player.frame_speed = 0.35;
  player.hsp = player.xscale * player.movespeed;
  // The dash lasts as long as the attack key is held, but no longer than one run of its pictures.
  if (player.key_attack && !player.at_last_frame()) return;
  player.movespeed = 6;
  if (player.grounded) go_into(player, states::shotgun, player.spr_shotgunidle);
  else go_into(player, states::shotgunjump, player.spr_shotgunfall);
}

// The stance itself has no row, since holds_shotgun stands in for its script.
static const AddedRows<StateRow> shotgun = {
    {states::shotgunjump, scr_player_shotgunjump},
    {states::shotguncrouch, scr_player_shotguncrouch, traits::low},
    {states::shotguncrouchjump, scr_player_shotguncrouchjump, traits::low},
    {states::shotgundash, scr_player_shotgundash, traits::deadly | traits::rams | traits::safe_on_foot},
    {states::shotgunfreefall, scr_player_shotgunfreefall},
};
