// The end of a run: everything that a level has changed is as it was.

#include "engine/audio.h"
#include "frame/room_facts.h"
#include "frame/screen.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/touch.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/television.h"
#include "presentation/music.h"
#include "sprites.h"

static void reset_level() {
  if (!is_fight(current_room())) global.bossintro = false;
  clear_progress();
}

static void reset_run() {
  clear_setting();
  global.railspeed = global.maxrailspeed;
  global.bullet = 3;
  global.hp = 0;
}

static void reset_controllers() {
  zoom_view(1);
  for (auto& camera : all<obj_camera>()) static_cast<CameraOfRun&>(camera) = {};
  if (auto* touch = first<obj_touch>()) touch->offsetfancy = 0;
  upstairs.run_forgotten();
  for (auto& music : all<obj_music>()) {
    music.secretend = true;
    music.secret = music.exitmusic = false;
  }
  stop_music();
  sound_set_parameter("musicmuffle", 0);
  sound_set_parameter("pillarfade", 0);
}

static void reset_television_and_secrets() {
  for (auto& tv : all<obj_tv>()) static_cast<TelevisionOfRun&>(tv) = {};
  tv_set_idle();
  forget_secret_rules();
}

void obj_player::reset() {
  destroy_sounds({snd_voiceok});
  snd_voiceok = sound_event_create_instance("event:/sfx/voice/ok");
  transformationsnd = false;

  prevstate = state = states::comingoutdoor;
  x = roomstartx = backtohubstartx;
  y = roomstarty = backtohubstarty;
  hsp = vsp = 0;
  grav = 0.5;
  arrives = {};
  spotlight = true;

  sprite = spr_walkfront;
  frame = 0;
  visible = true;
  tint = white;
  alpha = xscale = yscale = scale_xs = scale_ys = dir = 1;
  for (int i = 0; i < 11; ++i)
    if (i != 2) alarms[i].stop();
  come_to_himself();
}

void obj_player::come_to_himself() {
  tauntstoredstate = states::normal;
  tauntstoredisvavevar = isvavevar = vedir = false;
  ratpowerup.reset();
  ghosteffect = 0;
  forget();
  holycross = supercharge = 0;
  supercharged = pizzapepper = pizzashield = heavy = false;
  skateboarding = shotgunAnim = false;
  pistolanim = {};
  pistolcharge = 0;
  pistolchargeshooting = false;
  pistolchargeshot = 8;
  pogospeed = 6;
  pogocharge = 100;
  pogochargeactive = false;
  bombpeptimer = 100;

  hitlist.clear();
  parry_inst = nullptr;
  parry_count = 0;
  flash = inv_frames = hurted = key_particles = false;
  attacking = grabbing = instakillmove = cutscene = superslam = punch = shoot = false;
  anger = 0, angry = false;

  input_buffer_jump = 0, input_buffer_highjump = 8;
  ladderbuffer = toomuchalarm1 = mach2 = 0;
  jumpstop = steppy = momemtum = false;
  jumpAnim = crouchAnim = true;
  landAnim = false;
  windingAnim = fallinganimation = idle = idleanim = a = c = bounce = 0;
}

void scr_playerreset() {
  trace("playerreset");
  reset_level();
  reset_controllers();
  if (!global.levelreset) {  // or that is done, and the first room has made its own since
    reset_run();
    reset_television_and_secrets();
    end_parts_of_run();
  }
  audio::stop_all();
  for (auto& player : all<obj_player>()) player.reset();
}
