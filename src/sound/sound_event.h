#pragma once
// The behaviour of a sound event, for code that defines one. All other code needs events.h only.

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/audio.h"
#include "sound/events.h"

// How an event sounds, as the tables in behaviours.cpp and phased.cpp state it
struct EventSettings {
  bool placed = false;  // heard from its place in the room
  bool looping = false;
  bool rings = false;     // the end of the last bar sounds on over the loop's beginning
  bool together = false;  // plays all its sounds at once, not one by chance
  bool restarts = false;  // cuts itself off when it is played again
  double gain = 1, pitch = 1;
  double pitch_vary = 0;  // the pitch differs by up to this from start to start
  double seconds = 0;     // how long it lasts; 0: as long as its sound
  int fadeout = 90;       // frames
  int delay = 0;          // frames until its first start
};

constexpr int high_priority = 10;  // when too many sounds play at once, those with a lower one give way

// How one sound of an event starts.
struct HowToStart {
  bool loop = false;   // repeats the window that its file states, or the whole sound if it states none
  double gain = 1;     // times the event's own
  double pitch = 1;
  double offset = 0;   // seconds into the sound
  int part = 0;        // begins with this part of the track, see TrackPart
  int fade_in = 0;     // frames
  double seconds = 0;  // ends at this place in the sound; 0: at its end
  bool paused = false;
};

// One instance of an event. Behaviours that no settings can state derive from it.
struct sound_event : EventSettings, std::enable_shared_from_this<sound_event> {
  virtual ~sound_event() = default;

  std::string name;                     // "music/hub"
  std::vector<audio::Sound> soundlist;  // in the order of event_table.cpp; behaviours count from 1, as 0 is silence
  audio::Group group = audio::effects;
  audio::Emitter emitter;
  std::vector<audio::Voice> sound_instances;  // what it has started; some may have ended
  bool released = false;                      // nobody can play it any more
  static constexpr double no_state = -1;
  double state = no_state;    // the last value of the parameter "state"
  double t_state = no_state;  // the same, but `no_state` again after each stop, so that the event begins as at first
  struct {
    double position = 0;  // seconds; 0: where its behaviour begins
    bool paused = false;
  } next_start;  // what was asked for before it has started

  // The behaviour. By default it plays its sounds as the settings say, and parameters have no effect.
  virtual void play();
  virtual void change_state(double) {}   // before `state` takes the new value
  virtual void change_other(double) {}   // its other parameter: no event has more than one, so the name is not passed
  virtual bool step() { return false; }  // every frame while it sounds; true if more sounds will follow
  virtual void stopped() {}

  // What a behaviour is made of
  audio::Voice begin(int number, HowToStart how = {});  // starts one of its sounds: 1 is the first, 0 is silence
  void silence(int fade_frames = 0);                    // stops all that it has started
  void queue();                                         // lets the sound layer call `play` at the end of this frame
  bool queued() const;
  bool playing() const;                                 // also while it is paused
  bool paused() const;
  double position() const;                              // seconds
};

// The start of a part of a track, and the window that repeats, in seconds. Comments in the track's file set them:
//   LOOP="2.15 153.7"           the first part: its window
//   PART2="170.7"               the second part: its start
//   PART2="38.45 0.03 176.43"   its start, and its window
struct TrackPart {
  double enter = 0, from = 0, to = 0;
};
TrackPart track_part(audio::Sound sound, int part);

std::shared_ptr<sound_event> make_behaviour(std::string_view name);
