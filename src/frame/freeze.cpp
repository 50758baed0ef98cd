/*
 * Freezes the world and paints its last picture instead. The instances that go on are recognised
 * by their C++ type, but handed to the freeze as kinds. The picture keeps its shape and is centred
 * on black.
 */
#include "frame/freeze.h"

#include <algorithm>

#include "frame/marks.h"
#include "global.h"

static std::vector<const Kind*> kinds_that_go_on() {
  std::vector<const Kind*> kinds;
  // Each kind is asked only once, because the cast takes long. The numbers of kinds begin at 1.
  std::vector<bool> asked(all_kinds().size() + 1);
  for (const Instance& one : all<Instance>()) {
    const Kind& kind = one.own_kind();
    if (asked[kind.number]) continue;
    asked[kind.number] = true;
    if (dynamic_cast<const NeverPaused*>(&one)) kinds.push_back(&kind);
  }
  return kinds;
}

Frozen scr_pause_deactivate_objects(Instance& self) {
  Frozen stopped = freeze_all_but(kinds_that_go_on());
  // The freeze catches `self` too, unless its kind goes on.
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
  // The smaller ratio lets the whole picture fit: 960 x 540 on 1920 x 1200 gives 2, not 2.22, with
  // black bars of 60 above and below.
  const double scale = std::min(draw::width() / width, draw::height() / height);
  const double left = (draw::width() - width * scale) / 2, top = (draw::height() - height * scale) / 2;
  for (const draw::Picture* picture : {&still.world, &still.screen})
    draw::picture(*picture, left, top, {.scale_x = scale, .scale_y = scale});
}
