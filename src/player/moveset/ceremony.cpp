// Doors, keys, treasures and scenes: states that hold the player in a pose. The object that started one also ends it,
// unless its script here sets the next state.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/special_doors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_player::stand_still() {
  forget_poses();
  hsp = 0;
}

void obj_player::play_once(double speed) { frame_speed = at_last_frame() ? 0 : speed; }

// ---- Through doors -----------------------------------------------------------------------------

// The fade to the next room ends this state. A pizza box starts its fade only when the player has vanished in it.
void obj_player::scr_player_door() {
  stand_still();
  movespeed = 0;
  play_once(0.35);
  if (at_last_frame() && shows(spr_downpizzabox, spr_uppizzabox)) instance_create_unique<obj_fadeout>(x, y);
}

static void walk_to_front(obj_player& player) {
  player.sprite = player.isvavevar ? spr_ratmount_exitdoor : player.spr_walkfront;
  if (player.steppybuffer > 0) {
    --player.steppybuffer;
    return;
  }
  player.steppybuffer = 16;
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
}

// The player comes out of the dark behind the door, and gets brighter.
void obj_player::scr_player_comingoutdoor() {
  stand_still();
  frame_speed = 0.35;
  if (sprite != spr_Timesup) walk_to_front(*this);
  c = std::min(c + 5, 255);
  const auto brightness = static_cast<std::uint8_t>(c);
  tint = {brightness, brightness, brightness};
  if (!at_last_frame()) return;
  state = plain_state();
  movespeed = 0;
  alpha = 1;
}

void obj_player::scr_player_victory() {
  stand_still();
  global.heattime = 60;
  if (touching<obj_keydoor>() || touching<obj_divovudoor>()) sprite = spr_victory;
  if (touching<obj_startgate>()) sprite = spr_entergate;
  play_once(0.35);
}

// ---- Keys and treasures ------------------------------------------------------------------------

void obj_player::scr_player_keyget() {
  stand_still();
  vsp = movespeed = 0;
  global.combotime = 60;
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

void obj_player::scr_player_titlescreen() {
  if (is<obj_player1>()) targetDoor = "A";
  if (sprite == spr_pepcooter) instance_create_unique<obj_superdashcloud>(x - 100, y);  // he came on his scooter
  sprite = spr_player_idle;
  frame_speed = 0.35;
}

static void stay_within(obj_player& player, double left, double top, double width, double height) {
  player.x = std::clamp<double>(player.x, left, left + width);
  player.y = std::clamp<double>(player.y, top, top + height);
}

void obj_player::scr_player_actor() {
  if (shows(spr_player_givepizza, spr_player_gnomecutscene2)) play_once(frame_speed);
  movespeed = 0;
  if (float_) hsp = vsp = 0;
  if (cam) stay_within(*this, cam->x, cam->y, cam->width, cam->height);
  else stay_within(*this, 0, 0, room_width(), room_height());

  // A player whom the gunslinger has shot gets up by himself. Every other scene ends this state.
  const bool lies_shot = current_room() == "boss_vigilante" && sprite == spr_player_pistolshotend;
  if (!lies_shot) return;
  --actorbuffer;
  if (actorbuffer > 0) return;
  landAnim = false;
  state = states::normal;
}

void obj_player::scr_player_arenaintro() {
  hsp = 0;
  hurted = inv_frames = false;
  if (sprite == spr_player_levelcomplete) return play_once(0.35);
  frame_speed = 0.35;
  constexpr int first_repeated = 3;  // the pictures from here on show again and again
  if (ended(spr_player_bossintro)) frame = first_repeated;
}

void obj_player::scr_player_bossintro() {
  hsp = 0;
  xscale = 1;
  hurted = inv_frames = false;
  if (sprite == spr_player_levelcomplete) return play_once(0.35);
  frame_speed = 0.35;
  if (!ended(spr_player_bossintro)) return;
  state = states::normal;
  frame = 0;
}

void obj_player::scr_player_taxi() { hsp = vsp = 0; }
