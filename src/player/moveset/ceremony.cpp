// Doors, keys, treasures and scenes: states that hold the player in a pose. The object that started one also ends it,
// unless its script here sets the next state.

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/locked_doors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void stand_still(obj_player& player) {
  player.forget_poses();
  player.hsp = 0;
}

// ---- Through doors -----------------------------------------------------------------------------

// The fade to the next room ends this state. A pizza box starts its fade only when the player has vanished in it.
void obj_player::scr_player_door() {
  stand_still(*this);
  movespeed = 0;
  play_once(0.35);
  if (at_last_frame() && shows(spr_downpizzabox, spr_uppizzabox)) begin_fade({x, y});
}

static void walk_to_front(obj_player& player) {
  player.sprite = player.isvavevar ? spr_ratmount_exitdoor : player.spr_walkfront;
  if (wait_out(player.steppybuffer, 16)) sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
}

// The player comes out of the dark behind the door, and gets brighter.
void obj_player::scr_player_comingoutdoor() {
  stand_still(*this);
  frame_speed = 0.35;
  if (sprite != spr_Timesup) walk_to_front(*this);
  constexpr int brighter_a_frame = 5, full_brightness = 255;
  c = std::min(c + brighter_a_frame, full_brightness);
  const auto brightness = static_cast<std::uint8_t>(c);
  tint = {brightness, brightness, brightness};
  if (!at_last_frame()) return;
  state = plain_state();
  movespeed = 0;
  alpha = 1;
}

// The player opens a locked door, or goes in at the gate of a level.
void obj_player::scr_player_victory() {
  stand_still(*this);
  global.heattime = full_combotime;
  if (touching<obj_keydoor>() || touching<obj_divovudoor>()) sprite = spr_victory;
  if (touching<obj_startgate>()) sprite = spr_entergate;
  play_once(0.35);
}

// ---- Keys and treasures ------------------------------------------------------------------------

void obj_player::scr_player_keyget() {
  stand_still(*this);
  vsp = movespeed = 0;
  global.combotime = full_combotime;
  sprite = spr_keyget;
  frame_speed = 0.35;
  constexpr int key_is_up = 16;  // the picture on which the player calls out
  if (picture() >= key_is_up && !keysound) {
    keysound = true;
    scr_event_soundeffect(snd_voiceok, x, y);
  }
  if (!at_last_frame()) return;
  state = states::normal;
  frame = 0;
  make<obj_keyfollow>(x, y);
}

void obj_player::scr_player_gottreasure() {
  sprite = spr_gottreasure;
  frame_speed = 0.2;
}

// ---- Scenes ------------------------------------------------------------------------------------

// The player waits out of play, until a menu, a film or a room lets him in.
void obj_player::scr_player_titlescreen() {
  targetDoor = "A";
  if (sprite == spr_pepcooter) instance_create_unique<obj_superdashcloud>(x - 100, y);  // he came on his scooter
  sprite = spr_player_idle;
  frame_speed = 0.35;
}

// Keeps an actor in the room, or in the camera region of the level editor that he is in.
static void stay_in_scene(obj_player& player) {
  const auto& region = player.cam;
  const Point corner = region ? Point{region->x, region->y} : Point{};
  const double width = region ? region->width : room_width(), height = region ? region->height : room_height();
  player.x = std::clamp<double>(player.x, corner.x, corner.x + width);
  player.y = std::clamp<double>(player.y, corner.y, corner.y + height);
}

static void put_gun_away_after_duel(obj_player& player) {
  --player.actorbuffer;
  if (player.actorbuffer > 0) return;
  player.landAnim = false;
  player.state = states::normal;
}

void obj_player::scr_player_actor() {
  // Two poses stay at their last picture. Their speed is left alone, because the scene's next pose goes on with it.
  if (shows(spr_player_givepizza, spr_player_gnomecutscene2)) frame = std::min<double>(frame, frames() - 1);
  movespeed = 0;
  if (float_) hsp = vsp = 0;
  stay_in_scene(*this);

  // After a won duel, the player holds up his smoking gun for a while. Every other scene ends the state itself.
  const bool holds_smoking_gun = current_room() == "boss_vigilante" && sprite == spr_player_pistolshotend;
  if (holds_smoking_gun) put_gun_away_after_duel(*this);
}

static void pose_for_fight(obj_player& player) {
  player.hsp = 0;
  player.hurted = player.inv_frames = false;
  if (player.sprite == spr_player_levelcomplete) player.play_once(0.35);
  else player.frame_speed = 0.35;
}

// Waits for the fight: the fight ends this state.
void obj_player::scr_player_arenaintro() {
  pose_for_fight(*this);
  constexpr int first_repeated = 3;  // the pictures from here on show again and again
  if (ended(spr_player_bossintro)) frame = first_repeated;
}

// The same pose, once, after which the player is free.
void obj_player::scr_player_bossintro() {
  pose_for_fight(*this);
  xscale = 1;
  if (!ended(spr_player_bossintro)) return;
  state = states::normal;
  frame = 0;
}

void obj_player::scr_player_taxi() { hsp = vsp = 0; }
