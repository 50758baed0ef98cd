#pragma once
// What an event sounds like, for whoever gives one a behaviour. All others need events.h only.

#include <string>
#include <vector>

#include "engine/audio.h"
#include "engine/numbers.h"
#include "sound/events.h"

struct EventSettings {
  bool placed = false;    // heard where it is
  bool looping = false;
  bool rings = false;     // the last bar's ring sounds on over the loop's beginning
  bool together = false;  // all its sounds at once; else one by chance
  bool restarts = false;  // cuts itself off when it is played again
  double gain = 1, pitch = 1, pitch_vary = 0;
  double seconds = 0;  // it ends then; 0: with its sound
  int fadeout = 90;    // frames
  int delay = 0;       // frames until its first start
};

struct Begin {
  bool loop = false;  // inside the window that its file states, or whole
  double gain = 1, pitch = 1;  // of the event's own gain
  double offset = 0;   // seconds
  int part = 0;        // begins where this part of the track does: see TrackPart
  int fade_in = 0;     // frames
  double seconds = 0;  // it ends then
};

struct sound_event : EventSettings, std::enable_shared_from_this<sound_event> {
  virtual ~sound_event() = default;

  std::string name;                     // "music/hub"
  std::vector<audio::Sound> soundlist;  // in the order of event_table.cpp
  audio::Group group = audio::effects;
  audio::Emitter emitter;
  double state = -1, t_state = -1;  // what "state" was set to last; t_state: since the last stop
  std::vector<audio::Voice> sound_instances;
  bool released = false;

  // Asked of it before it has started
  double starts_at = 0;  // seconds
  bool starts_paused = false;

  // The behaviour. By default it starts its sounds as the settings say, and parameters do nothing.
  virtual void play();
  virtual void change_state(double) {}           // before `state` takes the new value
  virtual void change_other(double) {}           // any other parameter
  virtual bool step() { return false; }          // every frame while it sounds; true: there is more to come
  virtual void stopped() {}

  audio::Voice begin(int nth, Begin how = {});  // the first sound is 1; one that it does not have is silent
  void silence(int fade_frames = 0);
  bool playing() const;
  bool queued() const;
};

// Seconds stand beside each track, as notes in its file: LOOP="2.15 153.7" is the window that repeats.
// What begins elsewhere is a part of its own: PART2="170.7", or with a window PART2="38.45 0.03 176.43".
struct TrackPart {
  double enter = 0, from = 0, to = 0;
};
TrackPart track_part(audio::Sound sound, int part);

std::shared_ptr<sound_event> make_behaviour(std::string_view name);
