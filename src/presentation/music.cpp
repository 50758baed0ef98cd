/*
 * Lets other code reach the music without holding obj_music: the free functions look it up and do
 * nothing, or return no event, if there is none.
 */
#include "presentation/music.h"

#include <algorithm>

#include "global.h"

void music_entry::stop(bool at_once) const {
  sound_event_instance_stop(event, at_once);
  sound_event_instance_stop(event_secret, at_once);
}

SoundEvent music_of_room() {
  const auto* controller = first<obj_music>();
  return controller && controller->music ? controller->music->event : nullptr;
}

void stop_music() {
  auto* controller = first<obj_music>();
  if (!controller) return;
  if (controller->music) controller->music->stop(global.pause);  // fades out, unless the game is paused
  sound_event_instance_stop(controller->pillarmusicID);
  sound_event_instance_stop(controller->panicmusicID);
}

void hush_music(obj_music::Hush how) {
  // `Hush` is ordered from loud to quiet, so the larger value wins whatever the order of the
  // calls.
  if (auto* controller = first<obj_music>()) controller->hush = std::max(controller->hush, how);
}
