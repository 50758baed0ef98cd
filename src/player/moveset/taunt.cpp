// The taunt, and the other poses that share its state, `backbreaker`. parry.cpp has what a taunt parries.

#include "player/moveset/taunt.h"

#include "enemies/framework/baddie.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/effects.h"
#include "player/core/followers.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/effects/taunt_burst.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

// ---- Questions ---------------------------------------------------------------------------------

bool wants_supertaunt(const obj_player& player) { return player.supercharged && player.key_up; }

bool shows_supertaunt(const obj_player& player) {
  return player.shows(player.spr_supertaunt1, player.spr_supertaunt2, player.spr_supertaunt3, player.spr_supertaunt4,
                      spr_player_ratmountsupertaunt);
}

bool shows_plain_taunt(const obj_player& player) {
  return player.shows(player.spr_taunt, spr_player_ratmounttaunt);
}

// ---- Starting a taunt --------------------------------------------------------------------------

static bool is_against_the_clock() {
  const auto* secrets = first<obj_randomsecret>();
  return global.panic || exists<obj_wartimer>() || (secrets && secrets->start);
}

// While a clock runs, the first taunts at the way out pay a little, as long as the combo lasts.
static void pay_at_gate(const obj_player& player) {
  constexpr int most_paid_taunts = 10, points = 25;
  const bool can_be_paid = global.tauntcount < most_paid_taunts && global.combotime > 0;
  if (!can_be_paid || !is_against_the_clock() || !player.touching<obj_exitgate>()) return;
  ++global.tauntcount;
  pay_points(player.x + 16, player.y, points);
  create_collect(player.x, player.y, some_topping(), points);
  scr_sound_multiple("event:/sfx/misc/collect", player.x, player.y);
}

static void drive_off_chasers() {
  for (auto& chaser : all<obj_skorvexe>())
    if (point_in_camera(chaser.x, chaser.y)) chaser.be_driven_off();
}

void pose_for_taunt(obj_player& player, bool super) {
  if (super)
    return player.show(chance.one_of(
        {player.spr_supertaunt1, player.spr_supertaunt2, player.spr_supertaunt3, player.spr_supertaunt4}));
  player.sprite = player.spr_taunt;
  player.frame = chance.real(0, 11);  // each picture is another pose
}

void begin_supertaunt(obj_player& player) {
  savesystem().ini_str.set("Game", "supertaunt", true);  // its tip is not shown again
  sound_event_one_shot_3d("event:/sfx/pep/supertaunt", player.x, player.y);
  if (player.isvavevar) player.show(spr_player_ratmountsupertaunt);
  else pose_for_taunt(player, /*super=*/true);
  drive_off_chasers();
}

static void begin_plain_taunt(obj_player& player) {
  scr_create_parryhitbox(player);
  sound_event_one_shot_3d("event:/sfx/pep/taunt", player.x, player.y);
  pose_for_taunt(player, /*super=*/false);
}

static bool asks_for_taunt(const obj_player& player) {
  if (player.skateboarding) return false;
  const bool pressed = player.key_taunt2 || player.input_finisher_buffer > 0;
  const bool already_taunts = player.state == states::backbreaker;  // and makes it a super taunt by holding up
  return pressed || (already_taunts && wants_supertaunt(player));
}

static void keep_interrupted_move(obj_player& player) {
  player.store_move();
  player.tauntstoredvsp += player.grav;  // the fall goes on as if this frame had counted
}

void scr_dotaunt(obj_player& player) {
  if (!asks_for_taunt(player)) return;
  const bool super = wants_supertaunt(player);
  player.input_finisher_buffer = 0;
  player.pistolanim = {};
  player.flash = false;
  notification_push(Notice::taunted);
  if (!super) pay_at_gate(player);

  // A taunt during a taunt goes back to the move that the first one has interrupted.
  const bool taunts = player.state == states::backbreaker && shows_plain_taunt(player);
  if (!taunts && !shows_supertaunt(player)) keep_interrupted_move(player);
  player.state = states::backbreaker;
  if (super) begin_supertaunt(player);
  else begin_plain_taunt(player);
  make<obj_taunteffect>(player.x, player.y).playerid = player;
}

// ---- During a taunt ----------------------------------------------------------------------------

// Whatever health the enemy has left, this blow is its last one.
static void kill_by_blow(obj_baddie& enemy) {
  constexpr int far_below_any_health = -99;
  enemy.hp = far_below_any_health;
  if (enemy.elite) enemy.elitehit = -1;
  enemy.mach3destroy = true;
  enemy.be_struck(/*frames=*/20);
}

static void spend_supercharge(obj_player& player) {
  player.supercharge = 0;
  player.supercharged = false;
}

// Kills every enemy in view.
static void blast(obj_player& player) {
  make<obj_tauntaftereffectspawner>(player.x, player.y);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.supertauntable && point_in_camera(enemy.x, enemy.y)) kill_by_blow(enemy);
  shake(10, 30);
  spend_supercharge(player);
}

static void end_taunt(obj_player& player) {
  if (player.isvavevar) player.ratmount_movespeed = player.tauntstoredratmount_movespeed;
  player.resume_move();
  if (player.parry_inst) destroy(*player.parry_inst);
  if (global.hasfarmer[player.farmerpos]) scr_change_farmers(player);  // the next farmer walks in front
}

// The player hangs where he taunts, also in the air.
static void spend_frame_of_taunt(obj_player& player) {
  --player.taunttimer;
  player.vsp = 0;
}

static void go_on_taunting(obj_player& player) {
  spend_frame_of_taunt(player);
  if (player.taunttimer == 0) end_taunt(player);
}

static void go_on_with_supertaunt(obj_player& player) {
  const bool still_blasts = exists<obj_tauntaftereffectspawner>();  // from an earlier one
  if (player.supercharged && !still_blasts) blast(player);
  spend_frame_of_taunt(player);
  if (!player.at_last_frame()) return;
  spend_supercharge(player);  // also if the earlier blast has prevented this one
  end_taunt(player);
}

// ---- Other poses, which share the state of a taunt ---------------------------------------------

// The player tumbles into the title screen, and slides on where he lands.
static void fall_into_title(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  if (!player.scr_solid(player.x, player.y + 1)) return;
  player.state = states::machslide;
  player.sprite = spr_player_crouchslide;
}

// A call in the phone booth begins pizza time.
static void answer_phone(obj_player& player) {
  global.panic = true;
  player.show(player.spr_bossintro);
  create_debris(player.x, player.y, spr_phonedebris);
}

// Other files begin these poses. All that are not named here end with what has begun them.
static void end_pose(obj_player& player) {
  const bool is_beaten_at_exit = player.sprite == player.spr_Timesup && player.touching<obj_exitgate>();
  const bool ends_by_itself = player.shows(spr_player_eatspaghetti, spr_player_throw, spr_player_levelcomplete,
                                           spr_playerN_victory, player.spr_bossintro);
  if ((ends_by_itself || is_beaten_at_exit) && player.at_last_frame()) player.state = states::normal;
}

// ---- The frame ---------------------------------------------------------------------------------

void obj_player::scr_player_backbreaker() {
  landAnim = false;
  if (sprite == spr_player_machfreefall) fall_into_title(*this);
  else hsp = movespeed = 0;
  if (parrytimer > 0) count_down_parry(*this);

  if (shows_supertaunt(*this)) go_on_with_supertaunt(*this);
  else if (shows_plain_taunt(*this)) go_on_taunting(*this);
  else if (sprite == spr_player_phoneidle && key_jump) answer_phone(*this);
  else end_pose(*this);
  frame_speed = 0.4;
  if (wants_supertaunt(*this)) scr_dotaunt(*this);
}
