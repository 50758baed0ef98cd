// The clocks of a level. The camera runs them, as it lives on from room to room.

#include "engine/audio.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "presentation/music.h"

static constexpr int frames_a_second = 60;

void obj_camera::start_clock(int until_first_tick) {
  ded = false;
  alarms[clock] = until_first_tick;
}

// Ends a level's time. In pizza time the clock only stops, but a fight against the clock (`miniboss`) is lost.
static void stop_clock(obj_camera& camera) {
  camera.ded = true;
  camera.alarms[obj_camera::clock].stop();
  if (global.miniboss) camera.alarms[obj_camera::thrown_out] = 1;  // unless the fight is won in this frame
}

void obj_camera::run_clocks() {
  const bool time_is_up = global.seconds <= 0 && global.minutes <= 0;
  if (time_is_up && !ded) stop_clock(*this);
  if (global.timedgatetimer) {
    global.timedgatetime = std::max(global.timedgatetime - 1, 0.0);
    global.timedgatetimer = global.timedgatetime > 0;
  }
}

static constexpr int price_of_second = 5;  // points, in pizza time
static void charge_for_second() {
  global.collect -= price_of_second;
  if (exists<Speaker>()) return;  // a speaker hides the score, beside which the price is shown
  make<obj_negativenumber>().number = concat("-", price_of_second);
}

// Takes a second off the clock, which stops at 0:00.
static void tick() {
  --global.seconds;
  if (global.seconds < 0) {
    global.seconds = 59;
    --global.minutes;
  }
  if (global.minutes < 0) global.minutes = global.seconds = 0;
}

static void throw_out_players() {
  if (!global.miniboss) return;  // the fight was won meanwhile
  constexpr int stars = 6, rise = 10;  // rise: pixels a frame
  for (auto& player : all<obj_player>()) {
    make<obj_bangeffect>(player.x, player.y);
    for (int i = 0; i < stars; ++i) make<obj_slapstar>(player.x, player.y);
    player.state = states::ejected;
    player.vsp = -rise;
  }
  stop_music();
  audio::stop_all();
  global.miniboss = false;
}

void obj_camera::alarm(int which) {
  if (which == thrown_out) return throw_out_players();
  if (which != clock) return;
  if (global.panic && !exists<SecretRoom>()) {
    if (global.collect >= price_of_second) charge_for_second();
    tick();
  }
  if (global.miniboss) tick();
  alarms[clock] = frames_a_second;
}
