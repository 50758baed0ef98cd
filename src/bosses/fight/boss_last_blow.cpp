// The last blow of a phase, in a close-up: by the player's fist, or by a bullet. It is the same in every phase,
// whatever number is in the names of the state and the scripts.

#include "bosses/fight/blackout.h"
#include "bosses/fight/boss.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static constexpr double close_up = 0.5, whole_view = 1;  // shares of the view that show

// Brings the view a part of the way to this share: half of it, if `part` is 2.
static void ease_zoom(Boss& boss, double share, int part) {
  boss.zoom(boss.camzoom + (share - boss.camzoom) / part);
}

// A restart or an exit may interrupt the close-up.
void Boss::room_end() {
  if (state == states::phase1hurt) zoom(whole_view);
}

// ---- By the fist -------------------------------------------------------------------------------

void Boss::scr_boss_do_hurt_phase2(obj_player& player, int build_up) {
  constexpr int stays_safe = 40;  // frames for which nobody can hurt the player after the close-up
  player.state = states::phase1hurt;
  player.invtime = build_up + stays_safe;
  end_wound(player);
  player.show(player.spr_finishingblow1);
  player.hitX = player.x;  // the place where `hold_back` keeps the player
  player.hitY = player.y;

  state = states::phase1hurt;
  buildup = build_up;
  buildup_playerID = player;
  camzoom = 1;
  scale_x = -player.xscale;
  use_collision = false;  // the boss hangs beside the player, even inside a wall
  begin_blackout();
}

static void show_star_at_fist(const obj_player& player) {
  auto& star = make<obj_explosioneffect>(player.x - 61 * player.xscale, player.y - 21);
  star.sprite = chance_of_looks.one_of({spr_starflash1, spr_starflash2});
  star.frame_speed = 0.3;
  star.depth = -12;
  sound_event_one_shot_3d("event:/sfx/ending/star", player.x, player.y);
}

static void hold_back(obj_player& player) {
  player.x = player.hitX;
  player.y = player.hitY;
  player.invtime = 30;
  player.hsp = player.vsp = player.frame = player.frame_speed = 0;
}

static void show_blow(const Boss& boss, const obj_player& player) {
  make<obj_parryeffect>(boss.x, boss.y);
  GamepadSetVibration(player.is<obj_player2>(), 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", boss.x, boss.y);
  sound_event_one_shot_3d("event:/sfx/pep/punch", boss.x, boss.y);
  burst(boss);
  make<obj_bangeffect>(boss.x, boss.y);
  boss.throw_pieces(spr_boss_hit_debris);
  create_heatattack_afterimage(boss.x, boss.y, boss.sprite, boss.frame, boss.scale_x);
  shake(3, 5);
}

static constexpr int hit_stop_of_blow = 15;  // frames that the blow holds both

static void throw_back(obj_player& player) {
  player.state = states::tackle;
  player.vsp = -6;
  player.hsp = -4 * player.xscale;
  player.movespeed = 4;
  player.hit_stop(hit_stop_of_blow);
}

static void begin_blow(obj_player& player) {
  player.state = states::finishingblow;
  player.frame = player.hsp = player.vsp = player.movespeed = 0;
  player.frame_speed = 0.35;
}

static void land_last_blow(Boss& boss, obj_player& player) {
  end_blackout();
  boss.zoom(whole_view);
  show_blow(boss, player);
  throw_back(player);
  for (int i = 0; i < 2; ++i) boss.check_grabbed_solid(player);  // out of walls: the first try may end in another one
  boss.use_collision = true;
  boss.frame_speed = 0.35;
  boss.set_holder(player);
  boss.send_flying(player, 8, hit_stop_of_blow);
  boss.struck_down();
}

// The boss hangs in front of the player's fist while the view closes in. Then the blow lands.
void Boss::scr_boss_phase1hurt() {
  if (!buildup_playerID) return walk_on();
  obj_player& player = *buildup_playerID;
  constexpr double reach = 60;  // pixels from the player to the boss
  frame_speed = hsp = vsp = 0;
  x = player.x + reach * player.xscale;
  y = player.y;
  if (buildup > 0) {
    --buildup;
    constexpr int star_to_blow = 40;  // frames from the star at the player's fist to the blow
    if (buildup == star_to_blow) show_star_at_fist(player);
    ease_zoom(*this, close_up, 10);
    return hold_back(player);
  }
  hide_portrait();
  ease_zoom(*this, whole_view, 2);
  if (player.state != states::finishingblow) begin_blow(player);
  constexpr int fist_lands = 4;  // drawing of the player's blow
  if (player.picture() >= fist_lands) land_last_blow(*this, player);
}

// ---- By a bullet -------------------------------------------------------------------------------

void Boss::be_shot_down(Sprite look) {
  begin_blackout();
  state = states::phase1hurt;
  sprite = look;
  buildup = usual_build_up;
  camzoom = 1;
  hitX = x;  // the place around which the boss trembles
  hitY = y;
  for (auto& player : all<obj_player>()) end_wound(player);
}

static void stand_still(obj_player& player) {
  constexpr int for_ever = 10000;  // frames: `end_close_up` frees the player long before
  player.state = states::actor;
  player.actorbuffer = for_ever;
  player.hsp = player.vsp = 0;
  player.pistolanim = {};
  player.sprite = spr_player_pistolshotend;
  player.invtime = 30;
}

static void close_in_on(Boss& boss) {
  ease_zoom(boss, close_up, 5);
  show_around(boss.x, boss.y);
}

static void end_close_up(Boss& boss) {
  end_blackout();
  make<obj_zadivadaz_whitefade>(0, 0);
  boss.zoom(whole_view);
  for (auto& player : all<obj_player>()) player.state = player.plain_state();
}

// The view closes in on the boss, and the players stand still. Returns false once that is over.
bool Boss::hang_on_shot() {
  hsp = vsp = 0;
  x = hitX + chance_of_looks.whole(-1, 1);
  y = hitY + chance_of_looks.whole(-1, 1);
  for (auto& player : all<obj_player>()) stand_still(player);
  --buildup;
  const bool over = buildup < 0;
  for (auto& camera : all<obj_camera>()) camera.lock = !over;
  if (over) end_close_up(*this);
  else close_in_on(*this);
  return !over;
}
