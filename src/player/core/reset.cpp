// The end of a run: resets everything that a level has changed.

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

// What watches the run begins anew, in a restart too.
static void reset_controllers() {
  zoom_view(1);
  for (auto& camera : all<obj_camera>()) static_cast<CameraOfRun&>(camera) = {};
  if (auto* touch = first<obj_touch>()) touch->offsetfancy = 0;
  upstairs.on_run_forgotten();  // the achievements of this run count anew
  for (auto& music : all<obj_music>()) {
    music.end_chase();  // `stop_music` spares the music of the hunt
    music.secretend = true;  // the next room begins with its own music, not with that of a secret
    music.secret = music.exitmusic = false;
  }
  stop_music();
  sound_set_parameter(Mix::musicmuffle, 0);
  sound_set_parameter(Mix::pillarfade, 0);
}

static void reset_whole_run() {
  clear_setting();
  global.bullet = 3;
  global.hp = 0;  // a delivery of pizzas fills it
  for (auto& tv : all<obj_tv>()) static_cast<TelevisionOfRun&>(tv) = {};
  tv_set_idle();
  forget_secret_rules();
  end_parts_of_run();
}

void obj_player::reset() {
  transformationsnd = false;

  prevstate = state = states::comingoutdoor;
  x = roomstartx = backtohubstartx;
  y = roomstarty = backtohubstarty;
  hsp = vsp = 0;
  grav = 0.5;
  arrives = {};

  show(spr_walkfront);
  visible = true;
  tint = white;
  alpha = xscale = scale_xs = scale_ys = dir = 1;
  for (int running : {flash_ends, inv_frames_end, blink_off, blink_on, safety_ends, hurt_ends, next_sparkle})
    alarms[running].stop();
  forget_form_and_moves();
}

template <class... Records>
static void reset_records(obj_player& player) {
  ((static_cast<Records&>(player) = {}), ...);
}

// Makes the records of a run new. Of all others, the player loses only the fields that are reset one by one.
void obj_player::forget_form_and_moves() {
  reset_records<Struck, Grasp, Interrupted, KeyMemory, PoseFlags, Trails, Safety, Powers, Revolver, PogoCharge, Notes,
                Momentum>(*this);
  isvavevar = vedir = skateboarding = false;
  sound_event_instance_release(snd_voiceok);
  snd_voiceok = sound_event_create_instance("event:/sfx/voice/ok");  // the rider has another voice
  jumpstop = flash = key_particles = false;
  attacking = grabbing = instakillmove = cutscene = false;
  ladderbuffer = 0;
}

void scr_playerreset() {
  trace("playerreset");
  if (!is_fight(current_room())) global.bossintro = false;
  clear_progress();
  reset_controllers();
  // `levelreset` says that a restart calls this for the second time, in the level's first room. What is set for the
  // whole run stays then.
  if (!global.levelreset) reset_whole_run();
  audio::stop_all();
  for (auto& player : all<obj_player>()) player.reset();
}
