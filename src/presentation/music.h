#pragma once
// The music: of a room, a secret, the pillar, the escape, its laps and a monster's hunt.
//
// Play tells obj_music what happens. In every frame the files in watchers/ choose what is heard.
//
//   sound_event_instance_set_parameter(music_of_room(), "state", 1);
//   first<obj_music>()->music = nullptr;     the next room begins its music anew

#include <array>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"
#include "frame/marks.h"
#include "sound/events.h"

struct RoomRule;

// The music that begins in a room
struct music_entry {
  std::string_view event_name;
  SoundEvent event, event_secret;       // the second one, if there is any, plays in secrets
  const std::vector<RoomRule>* states;  // rules by which a room chooses the parameter "state" of the event
  bool waits;                           // does not begin with its room: play starts it

  void stop(bool at_once = true) const;
};

struct obj_music : Instance, NeverPaused {
  KIND(obj_music, Instance)

  // The tracks
  std::map<std::string, music_entry> music_map;  // by the name of the room
  music_entry* music = nullptr;                  // the room's music, or else that of the last room that had any
  SoundEvent pillarmusicID;                      // heard while the view shows a pillar
  SoundEvent panicmusicID;                       // of the escape, in its first two laps
  SoundEvent kidspartychaseID;                   // of a monster's hunt
  SoundEvent beans, beans2, consequences;        // of the third, the fourth and all later laps, by their titles

  // Set by play
  bool secret = false;     // the player is in a secret, or on his way into it
  bool secretend = false;  // the player is on his way out of a secret
  enum Hush { full, softer, silent } hush = full;  // how loud it is in this frame: see `hush_music`

  // Set by watchers/lap_music.cpp
  bool panicstart = false;  // the music of pizza time has begun
  bool exitmusic = false;   // the escape has the room's own music, up to the second lap

  void create() override;
  void step() override;
  void room_start() override;
  void room_end() override;

  void start_chase();  // a monster has seen the player (hunt_music.cpp)
  void end_chase();
  void begin_lap();  // lap_music.cpp
  void choose_tune_of_last_escape() const;
  std::vector<SoundEvent> tracks_of_room() const;  // its music, and all that can take its place before the third lap
  std::vector<SoundEvent> pause_music();           // pauses those that are heard, and returns them
  std::vector<SoundEvent> tunes() const;  // the tracks that are heard now, apart from the pillar's: mostly one or none
  std::array<SoundEvent, 3> long_laps() const { return {beans, beans2, consequences}; }

 private:
  std::vector<SoundEvent> paused_by_chase;
  bool pillar_on_camera = false;

  void follow_room();  // watchers/music.cpp
  void begin_music(music_entry& next);
  void apply_hush();

  void begin_pillars_music() const;  // pillar_music.cpp
  void watch_pillar();

  void enter_or_leave_secret();  // secret_music.cpp

  static void end_laps_at_rank();  // lap_music.cpp
  void follow_pizza_time();
  void start_panic();
  void choose_lap();
};

SoundEvent music_of_room();  // the event of `obj_music::music`; unset if there is none
void hush_music(obj_music::Hush how = obj_music::softer);  // for one frame; of several wishes, the quietest counts
// Plays a track unless it plays already: a second start would be heard on top of the first.
void play_on(const SoundEvent& event);
void stop_music();  // all music except that of the hunt and of the third and later laps
