#pragma once
// Chooses the music: by room, in secrets, at the pillar, during the escape, its laps and a monster's hunt.
//
// Play writes these fields; watchers/music.cpp acts on them in every frame.
//
//   obj_music& controller = *first<obj_music>();
//   sound_event_instance_set_parameter(controller.music->event, "state", 1);
//   controller.music = nullptr;     the next room begins its music anew

#include <map>
#include <string>
#include <vector>

#include "engine/room.h"
#include "sound/events.h"

struct RoomRule;

struct music_entry {
  std::string_view event_name;
  SoundEvent event, event_secret;
  const std::vector<RoomRule>* states;  // its parameter "state" in each room in which it plays

  void stop(bool at_once = true) const;
};

struct obj_music : Instance {
  KIND(obj_music, Instance)

  std::map<std::string, music_entry> music_map;  // by room
  music_entry* music = nullptr;                  // that of the last room that has one
  SoundEvent pillarmusicID, panicmusicID, kidspartychaseID;
  SoundEvent beans, beans2, consequences;  // music of the third, the fourth and all later laps

  bool secret = false;     // the player is in a secret, or on his way into it
  bool secretend = false;  // the player is on his way out of a secret
  bool pillar_on_camera = false;
  bool panicstart = false;  // the escape's music has begun
  bool exitmusic = false;   // the room's own music plays during this escape
  int hush = 0;             // see hush_music

  void create() override;
  void step() override;
  void room_start() override;
  void room_end() override;

  void start_chase();  // a monster has seen the player
  void end_chase();
  std::vector<SoundEvent> pause_music();  // returns what it has paused
  std::vector<SoundEvent> tunes() const;  // the music that is heard now, but for the pillar's: at most one at a time

 private:
  void change_music();
  void enter_or_leave_secret();
  void watch_pillar();
  void start_panic();
  void choose_lap();
  void give_way();
  std::vector<SoundEvent> paused_by_chase;
};

void hush_music(int how = 1);  // for one frame: 1 makes the music softer, 2 silences it
void stop_music();  // all but that of the hunt and of the third and later laps
