// Doors, keys, treasures, cutscenes and lost levels: states that hold the player in a pose. The object that started one
// also ends it, unless its script here sets the next state.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/vestiges.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/special_doors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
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

void obj_player::scr_player_comingoutdoor() {
  stand_still();
  frame_speed = 0.35;
  if (sprite != spr_Timesup) {
    sprite = isvavevar ? spr_ratmount_exitdoor : spr_walkfront;
    if (steppybuffer > 0) {
      --steppybuffer;
    } else {
      steppybuffer = 16;
      sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
    }
  }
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

  const bool lies_shot = current_room() == "boss_vigilante" && sprite == spr_player_pistolshotend;
  if (!lies_shot) return;
  --actorbuffer;
  if (actorbuffer > 0) return;
  landAnim = false;
  state = states::normal;
}

// A delivery: the player knocks, steps back, and hands over the pizza. The doors that began it are in old rooms only.
void obj_player::scr_player_transitioncutscene() {
  global.heattime = 60;
  if (shows(spr_player_givepizza, spr_player_levelcomplete)) play_once(frame_speed);
  --costumercutscenetimer;
  if (costumercutscenetimer >= 0) return;
  if (sprite == spr_player_knock) {
    xscale = -xscale;
    hsp = 5 * xscale;
    sprite = spr_player_move;
    costumercutscenetimer = 35;
  } else if (sprite == spr_player_move) {
    if (auto* door = nearest<obj_costumerdoor>(x, y)) {
      door->frame = 1;
      make<obj_costumer>(door->x, door->y);
    }
    hsp = 0;
    xscale = -xscale;
    show(spr_player_givepizza);
  } else if (sprite == spr_player_levelcomplete) {
    state = states::normal;
  }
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

// ---- Losing a level ----------------------------------------------------------------------------

void obj_player::be_past_harm() {
  hurted = inv_frames = false;
  for (int blinking : {blink_off, safety_ends, hurt_ends}) alarms[blinking].stop();
}

// Keeps the player in the middle of the picture, whose size is an option, with a floor under his feet.
static void stand_in_middle(obj_player& player) {
  player.x = draw::width() / 2.0;
  player.y = draw::height() / 2.0;
  for (auto& floor : all<obj_solid>()) {
    floor.x = player.x - 16;
    floor.y = player.box().bottom;
  }
}

// The player stands there until a sign drops on him (obj_timesup).
void obj_player::scr_player_timesup() {
  be_past_harm();
  xscale = 1;
  movespeed = 0;
  if (sprite != spr_player_ratmounttimesup) sprite = spr_Timesup;
  if (current_room() == "timesuproom") stand_in_middle(*this);
  constexpr int stands_still = 9;  // the picture
  frame_speed = picture() >= stands_still ? 0 : 0.35;
  if (!touching<obj_timesup>()) return;

  state = states::gameover;
  if (sprite == spr_player_ratmounttimesup) {
    sprite = spr_player_ratmountgameover;
    auto& rat = create_debris(x, y, spr_lonebrick_hurt);
    rat.hsp = 4;
    rat.vsp = -8;
  } else {
    sprite = spr_deathend;
  }
  hsp = -4;
  vsp = -8;
  alarms[next_sparkle] = 5;
}

// Falls through every floor.
void obj_player::drop_out(double top_speed) {
  x += hsp;
  y += std::floor(vsp);
  if (vsp < top_speed) vsp += grav;
}

void obj_player::scr_player_gameover() {
  be_past_harm();
  frame_speed = 0.35;
  scale_xs = scale_ys = 1;
  flash = false;
  for (int other : {flash_ends, inv_frames_end, blink_on}) alarms[other].stop();
  drop_out(30);
}

static Room way_out(const obj_player& player) {
  if (player.lastroom) return player.lastroom;
  if (global.leveltorestart) return global.leveltorestart;
  return room_named("tower_entrancehall");
}

void obj_player::scr_player_ejected() {
  be_past_harm();
  sprite = spr_deathend;
  drop_out(20);
  if (y <= room_height() + 100 || exists<obj_fadeout>()) return;
  state = states::normal;
  vsp = 0;  // slows the fall, which must not end before the screen is dark
  landAnim = false;
  targetRoom = way_out(*this);
  make<obj_fadeout>(x, y);
  global.seconds = 20;  // on the clock that has run out
  for (auto& camera : all<obj_camera>()) camera.ded = false;
}
