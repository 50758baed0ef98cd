/*
 * Freezes the world and cuts off a few sounds for a pause, and draws a still picture of the game,
 * fitted to the drawing area.
 */
#include "menus/freeze.h"

#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/timer.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "menus/pause.h"
#include "sound/layer.h"
#include "sound/music.h"

Frozen scr_pause_deactivate_objects(Instance& self) {
  Frozen stopped =
      freeze_all_but({&obj_inputAssigner::kind, &obj_savesystem::kind, &obj_pause::kind, &obj_screensizer::kind,
                      &obj_music::kind, &obj_soundlayer::kind, &obj_globaltimer::kind, &obj_touch::kind});
  // The caller may be of a kind that was just frozen, but has to go on running.
  thaw(self);
  return stopped;
}

void scr_pause_stop_sounds() {
  for (const SoundEvent& sound :
       {global.snd_alarm, global.snd_bossbeaten, global.snd_spaceship, global.snd_escaperumble, global.snd_johndead})
    sound_event_instance_stop(sound);
}

void scr_draw_pause_image(const draw::Still& still) {
  draw::clear(black);
  if (!still.world) return;
  const double width = still.world.width(), height = still.world.height();
  // The smaller ratio lets the whole picture fit: 400 x 200 on 800 x 600 gives 2, with black bars
  // of 100 above and below.
  const double scale = std::min(draw::width() / width, draw::height() / height);
  const double left = (draw::width() - width * scale) / 2, top = (draw::height() - height * scale) / 2;
  for (const draw::Picture* picture : {&still.world, &still.screen})
    draw::picture(*picture, left, top, {.scale_x = scale, .scale_y = scale});
}
