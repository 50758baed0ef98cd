#include "menus/pause.h"

#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/timer.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "sound/layer.h"
#include "sound/music.h"

DEFINE_KIND(obj_pause)

Frozen scr_pause_deactivate_objects(Instance& self) {
  Frozen stopped = freeze_all_but({&obj_inputAssigner::kind, &obj_savesystem::kind, &obj_pause::kind, &obj_screensizer::kind,
                                   &obj_music::kind, &obj_soundlayer::kind, &obj_globaltimer::kind,
                                   &obj_touch::kind});
  thaw(self);
  return stopped;
}

void scr_pause_stop_sounds() {
  for (const SoundEvent& sound :
       {global.snd_alarm, global.snd_bossbeaten, global.snd_spaceship, global.snd_escaperumble, global.snd_johndead})
    sound_event_instance_stop(sound);
}
