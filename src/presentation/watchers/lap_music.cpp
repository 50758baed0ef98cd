// The music of pizza time: the escape's own in the first two laps, and a track for each of the long laps that follow.

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/escape.h"
#include "presentation/music.h"

// The music of the third lap, of the fourth, and of all later ones. obj_music plays these events as `beans`, `beans2`
// and `consequences`.
static constexpr const char* lap_tracks[] = {"event:/mod-music/Sound614", "event:/music/lap/Sound615",
                                             "event:/sfx/misc/Sound616"};

// The parts of the escape's music, which its parameter "state" chooses.
enum EscapePart { first_lap, time_is_running_out, second_lap };
static void choose_part(const SoundEvent& escapes_music, EscapePart part) {
  sound_event_instance_set_parameter(escapes_music, "state", part);
}

// The rank screen ends the music and the chasers of the long laps.
void obj_music::end_laps_at_rank() {
  for (const char* track : lap_tracks) sound_event_instance_stop(track);
  destroy_all<CarryingGhost>();
  destroy_all<obj_skorvexe>();
}

void obj_music::follow_pizza_time() {
  if (!global.panic) {
    if (panicstart) destroy_sounds({beans, beans2, consequences});
    panicstart = false;
    sound_event_instance_stop(panicmusicID);
    return;
  }
  if (!panicstart) return start_panic();
  const bool is_first_lap = global.laps == 0, is_second_lap = global.laps == 1;  // `laps` counts portals
  if (is_first_lap && global.fill <= time_is_short) choose_part(panicmusicID, time_is_running_out);
  if (is_second_lap) choose_part(panicmusicID, second_lap);
}

// The escape that begins in the last hallway has another tune in its second lap, from that hallway on.
void obj_music::choose_tune_of_last_escape() const {
  if (!exitmusic || !music) return;
  enum { first_tune, second_tune, second_under_extended_rules };
  const int second = global.has_extended_laps() ? second_under_extended_rules : second_tune;
  sound_event_instance_set_parameter(music->event, "state", global.laps == 0 ? first_tune : second);
}

void obj_music::start_panic() {
  trace("Starting panic music: step");
  panicstart = true;
  beans = sound_event_create_instance(lap_tracks[0]);
  beans2 = sound_event_create_instance(lap_tracks[1]);
  consequences = sound_event_create_instance(lap_tracks[2]);
  // All three start. `choose_lap`, which follows in this frame, only stops those that do not belong to the lap.
  for (const SoundEvent& track : long_laps()) sound_event_instance_play(track);
  if (music) music->stop();
  // An escape that begins in the last hallway has the music of that room, until the third lap.
  exitmusic = current_room() == "tower_finalhallway" && global.laps < 2;
  choose_tune_of_last_escape();
  if (!exitmusic) sound_event_instance_play(panicmusicID);
  else if (music) sound_event_instance_play(music->event);
  choose_part(panicmusicID, first_lap);
  sound_event_instance_stop(pillarmusicID);
  sound_set_parameter(Mix::pillarfade, 0);
}

// The track of the present lap, or none in the first two. The option `zembla` gives each lap the track of the next.
static SoundEvent track_of_lap(const std::array<SoundEvent, 3>& tracks) {
  if (global.laps < 2) return nullptr;
  const int track = std::min(global.laps, 4) - 2;  // 0 in the third lap, 2 in the fifth and all later ones
  return tracks[(track + global.zembla) % tracks.size()];
}

// Plays the track of a long lap from its beginning, in pizza time. The war has one music for all laps.
void obj_music::begin_lap() {
  const bool is_portal_of_war = current_room() == "war_13";
  if (global.laps >= 2 && global.panic && !is_portal_of_war)
    for (const SoundEvent& track : long_laps()) {
      sound_event_instance_stop(track);  // or the fifth lap's track, which later laps share, would sound twice
      sound_event_instance_play(track);
      sound_event_instance_set_paused(track, false);
    }
  step();  // at once, so that it stops the tracks of other laps before they are heard
}

// Stops, every frame, all music of pizza time that does not belong to the present lap.
void obj_music::choose_lap() {
  const SoundEvent own = track_of_lap(long_laps());
  for (const SoundEvent& track : long_laps())
    if (track != own) sound_event_instance_stop(track);
  if (!own) return;
  if (exitmusic && music) sound_event_instance_set_paused(music->event, true);
  exitmusic = false;
  if (music) sound_event_instance_stop(music->event_secret);
  sound_event_instance_stop(panicmusicID);
}
