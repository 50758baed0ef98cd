/*
 * Turns an event's settings and a behaviour's wishes into voices. `play` chooses sounds and calls
 * `begin`, which starts each voice and keeps it in `sound_instances`; stopping and the questions
 * about playing, pause and position work on that list. `queue` only leaves the event in
 * `global.sounds_to_play`, for the sound layer.
 */
#include "sound/sound_event.h"

#include <algorithm>
#include <sstream>

#include "engine/numbers.h"
#include "global.h"
#include "sound/layer.h"

// ---- How a sound begins -------------------------------------------------------------------------

TrackPart track_part(audio::Sound sound, int part) {
  // Parts 0 and 1 both read LOOP, which states no entry, so `enter` stays 0. A PART2 of "170.7"
  // fills `enter` alone, and the window stays 0 to 0.
  const bool is_first = part < 2;  // 0: no part was asked for
  std::istringstream note(audio::note(sound, is_first ? "LOOP" : "PART" + std::to_string(part)));
  TrackPart found;
  if (!is_first) note >> found.enter;
  note >> found.from >> found.to;
  return found;
}

static audio::Start start_of(const sound_event& event, audio::Sound sound, const HowToStart& how) {
  const auto& asked_for = event.next_start;
  audio::Start start{.loop = how.loop, .to = how.seconds, .gain = event.gain * how.gain, .pitch = how.pitch,
                     .offset = how.offset, .rings = event.rings, .paused = how.paused || asked_for.paused,
                     .priority = high_priority, .group = event.group};
  if (how.loop || how.part) {
    const TrackPart part = track_part(sound, how.part);
    start.from = part.from;
    start.to = part.to;
    // With no offset, a part that enters at 38.45 starts there, not at its window's start of 0.03.
    start.offset = std::max(how.offset, part.enter);
  }
  // A position asked for beforehand overrides both the offset and the part's entry.
  if (asked_for.position != 0) start.offset = asked_for.position;
  if (event.placed) start.emitter = event.emitter;
  return start;
}

audio::Voice sound_event::begin(int number, HowToStart how) {
  const bool is_there = number >= 1 && number <= static_cast<int>(soundlist.size());
  if (!is_there) return {};
  const audio::Sound sound = soundlist[number - 1];
  audio::Start start = start_of(*this, sound, how);
  // Kept before the gain drops to 0, as the fade needs it as its goal.
  const double full_gain = start.gain;
  if (how.fade_in) start.gain = 0;
  audio::Voice voice = audio::start(sound, start);
  if (how.fade_in) audio::fade(voice, full_gain, how.fade_in * frame_ms);
  if (voice) sound_instances.push_back(voice);
  return voice;
}

void sound_event::play() {
  if (restarts) silence();
  auto begin_one = [this](int number) {
    const double spread = chance_of_sound.real(-pitch_vary, pitch_vary);
    begin(number, {.loop = looping, .pitch = pitch + spread, .seconds = seconds});
  };
  const int count = static_cast<int>(soundlist.size());
  if (!together) return begin_one(chance_of_sound.whole(1, count));
  for (int number = 1; number <= count; ++number) begin_one(number);
}

void sound_event::silence(int fade_frames) {
  for (audio::Voice voice : sound_instances) audio::stop(voice, fade_frames * frame_ms);
  // Voices that still fade out leave the list too, so `playing` is false at once and sounds begun
  // next are not mixed up with them.
  sound_instances.clear();
}

// ---- The queue, and what sounds -----------------------------------------------------------------

void sound_event::queue() {
  // Without a sound layer the request is dropped, not kept for later.
  if (obj_soundlayer::is_there()) global.sounds_to_play.push_back(shared_from_this());
}

bool sound_event::queued() const {
  const auto& waiting = global.sounds_to_play;
  return std::find(waiting.begin(), waiting.end(), shared_from_this()) != waiting.end();
}

bool sound_event::playing() const {
  return std::ranges::any_of(sound_instances, [](audio::Voice voice) { return audio::playing(voice); });
}

bool sound_event::paused() const {
  return std::ranges::any_of(sound_instances, [](audio::Voice voice) { return audio::paused(voice); });
}

double sound_event::position() const {
  // Ended voices may still be listed, so they are passed over.
  for (audio::Voice voice : sound_instances)
    if (audio::playing(voice)) return audio::position(voice);
  return next_start.position;
}
