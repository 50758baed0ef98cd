/*
 * Runs the shotgun from the grab to the blast. `touch` starts the state that pulls it out and sets
 * `shotgunAnim`, by which `shoot_gun` prefers it to the revolver. A shot makes an
 * obj_shotgunblast, which is the picture, and its `create` makes an invisible obj_shotgunbullet
 * that stays in place. `aim` writes to both, so it must be called while that bullet still exists.
 * The gun on his back is an object of its own that copies the player's place.
 */
#include "transformations/weapons/shotgun.h"

#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/objects/blows/bullet.h"
#include "player/core/obstacles.h"
#include "player/moveset/guns.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/weapons/revolver.h"

DEFINE_KIND(obj_shotgun)
DEFINE_KIND(obj_shotgunblast)
DEFINE_KIND(obj_shotgunback)

// ---- Taking the shotgun ------------------------------------------------------------------------

obj_shotgun::obj_shotgun() {
  sprite = spr_shotgun;
  hand_x = -8;
}

void obj_shotgun::room_start() {
  // `touch` saves the id, so a shotgun that was taken does not come back when its room starts
  // again.
  if (global.saveroom.holds(id())) return remove(*this);
  if (const auto* player = first<obj_player1>(); player && player->is_prankster()) sprite = spr_minigun;
}

void carry_shotgun(obj_player& player) {
  player.shotgunAnim = true;
  instance_create_unique<obj_shotgunback>(player.x, player.y);
}

// The level "war" waits for the first shotgun. Then its clock and its music start.
static void begin_war() {
  constexpr int seconds = 40;
  if (auto* clock = instance_create_unique<obj_wartimer>(0, 0)) clock->set(seconds);
  if (global.panic) return;  // pizza time has its own music
  const SoundEvent music = music_of_room();
  if (!sound_event_instance_is_playing(music)) sound_event_instance_play(music);
}

void obj_shotgun::touch(obj_player& player) {
  if (!player.is(traits::grabs)) return;
  sound_event_one_shot_3d("event:/sfx/pep/shotgunload", player.x, player.y);
  player.state = states::shotgun;
  player.show(player.spr_shotgunpullout);
  carry_shotgun(player);
  create_transformation_tip(lang_get_value("shotguntip"), "shotgun");
  if (current_room() == "war_1") begin_war();
  global.heattime = full_combotime;
  global.saveroom.add(id());
  destroy(*this);
}

void obj_player::scr_player_shotgun() {
  frame_speed = 0.4;
  hsp = vsp = movespeed = 0;
  if (!at_last_frame()) return;
  state = states::normal;
  show(spr_shotgunidle);
}

// ---- Firing the shotgun ------------------------------------------------------------------------

void scr_shotgunshoot(obj_player& player) {
  player.input_buffer_shoot = 0;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", player.x, player.y);
  make<obj_pistoleffect>(player.x, player.y).scale_x = player.xscale;
  player.state = states::shotgunshoot;
  player.show(player.spr_shotgunshoot);
  player.jumpAnim = true;
  // In the air he keeps his speed.
  if (player.grounded) player.movespeed = 0;
  constexpr Point muzzle{46, 6};  // from a player who faces right
  // `xscale` mirrors the offset: with the player at x = 100, the blast is at 146 if he faces right
  // and at 54 if he faces left.
  make<obj_shotgunblast>(player.x + muzzle.x * player.xscale, player.y + muzzle.y).aim(spr_shotgunblast, player.xscale);
}

// Fires downwards. This replaces the hop at the start of a body slam.
void shoot_down(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  player.show(player.spr_shotgunjump1);
  player.vsp = -11;
  make<obj_shotgunblast>(player.x, player.y).aim(spr_shotgunblastdown, player.xscale);
}

// With both guns he fires the shotgun, whatever `from_state` is. If the revolver is not ready, the
// press stays buffered, because scr_pistolshoot clears it only when a shot goes off.
void shoot_gun(obj_player& player, int from_state) {
  if (player.input_buffer_shoot <= 0) return;
  if (player.shotgunAnim) scr_shotgunshoot(player);
  else if (global.pistol) scr_pistolshoot(player, from_state);
}

void keep_showing_shot(obj_player& player) {
  if (player.sprite != player.spr_shotgunshoot) return;
  player.landAnim = player.machslideAnim = false;
  player.frame_speed = 0.45;
}

// A player who has walked backwards turns round.
static void end_shot(obj_player& player) {
  player.state = player.grounded ? states::normal : states::jump;
  // The turn keeps his way: facing right with `movespeed` -6 and the left key held, he gets
  // `xscale` -1 and `movespeed` 6, so `xscale * movespeed` is still -6. Without that key he does
  // not turn, and the line at the end cuts the -6 to 0.
  if (player.move == -player.xscale) {
    player.dir = player.xscale = player.move;
    player.movespeed = std::abs(player.movespeed);
    player.momemtum = true;
  }
  player.movespeed = std::max(player.movespeed, 0.0);
}

// The player can walk while he shoots, also backwards: then `movespeed` is negative.
void obj_player::scr_player_shotgunshoot() {
  constexpr double fastest_ahead = 4, fastest_back = -8;
  frame_speed = 0.4;
  move = key_left + key_right;
  hsp = xscale * movespeed;
  if (meets_wall(*this, hsp)) movespeed = 0;
  if (move == 0) movespeed = Approach(movespeed, 0, 0.1);
  else if (move == xscale) movespeed = Approach(movespeed, fastest_ahead, 0.25);
  else movespeed = Approach(movespeed, fastest_back, 0.2);
  if (at_last_frame()) end_shot(*this);
  constexpr int last_pictures = 3;  // in which the next shot can follow, on a press of slap
  // Comes after `end_shot`, so a press that is still buffered in the last frame starts a new shot,
  // in the direction he has just turned to. In a sprite of ten pictures, this is open once `frame`
  // is past 7.
  if (input_buffer_slap > 0 && frame > frames() - last_pictures) scr_shotgunshoot(*this);
}

void obj_shotgunblast::create() {
  sprite = spr_shotgunblast;
  frame_speed = 0.35;
  depth = -80;
  bulletID = make<obj_shotgunbullet>(x, y);
  bulletID->sprite = sprite;
  bulletID->spd = 0;  // it strikes where the blast is
  bulletID->shotgun = true;
  bulletID->visible = false;
  notification_push(Notice::shotgun_fired);
  sound_event_one_shot_3d("event:/sfx/pep/shotgunshot", x, y);
}

void obj_shotgunblast::aim(Sprite look, double facing) {
  sprite = bulletID->sprite = look;
  scale_x = bulletID->scale_x = facing;
}

static constexpr int pictures_that_strike = 4;
static const AddedRows<FormCue> cues_of_shotgun = {{spr_shotgunblast, pictures_that_strike - 1},
                                                   {spr_shotgunblastdown, pictures_that_strike - 1}};

void obj_shotgunblast::step() {
  // Pictures count from 0, so 0 to 3 strike. From 4 on the blast only plays to its end, and the
  // check of `bulletID` skips a bullet that is already gone.
  if (picture() >= pictures_that_strike && bulletID) destroy(*bulletID);
}

void obj_shotgunblast::animation_end() {
  notification_push(Notice::shotgun_blast_ended);
  destroy(*this);
}

// ---- On the player's back ----------------------------------------------------------------------

obj_shotgunback::obj_shotgunback() {
  sprite = spr_shotgunback;
  persistent = true;
  visible = false;
}

void obj_shotgunback::end_step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  // Behind him and mirrored: if he faces right at x = 200, the gun is at 180 with `scale_x` -1.
  x = player->x - 20 * player->xscale;
  y = player->y;
  scale_x = -player->xscale;
  // In these states the gun on his back is hidden.
  const bool in_his_hands = player->in(states::normal, states::crouch, states::jump, states::handstandjump,
                                       states::shotgunfreefall, states::freefallland);
  visible = player->visible && player->shotgunAnim && !in_his_hands && current_room() != "rank_room";
}
