// Chooses the music of each room. The music of secrets, of the pillar, of the hunt and of pizza time has files of its
// own: secret_music.cpp, pillar_music.cpp, hunt_music.cpp and lap_music.cpp.

#include <algorithm>

#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sound/sound_event.h"

DEFINE_KIND(obj_music)

// ---- The music that begins in a room ------------------------------------------------------------

// Music that plays on until a room with other music. The music of a level stands in the level's record.
static const struct {
  Level::Music music;
  std::vector<const char*> rooms;
} music_outside_levels[] = {
    {{.event = "event:/music/hub", .in_secrets = "event:/music/pillarmusic"},
     {"tower_entrancehall", "tower_johngutterhall", "tower_1", "tower_2", "tower_3", "tower_4", "tower_5"}},
    {{.event = "event:/music/pillarmusic"},
     {"tower_1up", "tower_2up", "tower_3up", "tower_4up", "tower_finalhallwaytitlecard", "boss_fakepepkey"}},
    {{.event = "event:/sfx/misc/pillarmusic"}, {"rm_levelselect", "tower_soundtestlevel"}},
    {{.event = "event:/sfx/misc/windloop"}, {"tower_outside"}},
    {{.event = "event:/music/w5/finalhallway"}, {"tower_zerodizazhall"}},

    {{.event = "event:/music/intro", .states = {{any_room, 0}}}, {"Longintro"}},
    {{.event = "event:/music/title", .states = {{any_room, 0}}}, {"Mainmenu"}},
    {{.event = "event:/music/ending"}, {"Endingroom", "Johnresurrectionroom"}},
    {{.event = "event:/music/credits"}, {"Creditsroom"}},

    {{.event = "event:/music/boss/dizirozad"}, {"boss_dizirozad"}},
    {{.event = "event:/music/boss/vigilante"}, {"boss_vigilante"}},
    {{.event = "event:/music/boss/noise"}, {"boss_noise", "characterselect"}},
    {{.event = "event:/music/boss/fakepepambient"}, {"boss_fakepephallway"}},
    {{.event = "event:/music/boss/fakepep"}, {"boss_fakepep"}},
    {{.event = "event:/music/boss/zerodizaz", .states = {{"boss_zerodizaz", 0}, {"boss_zerodizazhub", 5}}},
     {"boss_zerodizaz"}},
};

// ---- What a room changes in its music -----------------------------------------------------------

// Sets the parameter by the first rule that applies.
static void set_by_room(const SoundEvent& event, const char* parameter, const std::vector<RoomRule>& rules) {
  const auto applies_here = [](const RoomRule& rule) {
    return rule.room == std::string_view(any_room) || current_room() == rule.room;
  };
  const auto rule = std::ranges::find_if(rules, applies_here);
  if (rule != rules.end()) sound_event_instance_set_parameter(event, parameter, rule->value);
}

// The tower has one tune, which another band plays on each floor: 0 to 4.
static void choose_band(const SoundEvent& tune) {
  static const std::vector<RoomRule> bands = {
      {"tower_2", 1}, {"tower_2up", 1}, {"tower_cheftask2", 1}, {"tower_ravine", 1},
      {"tower_3", 2}, {"tower_3up", 2}, {"tower_cheftask3", 2}, {"tower_pizzaland", 2},
      {"tower_4", 3}, {"tower_4up", 3}, {"tower_cheftask4", 3}, {"tower_graffiti", 3}, {"tower_radovevacafe", 3},
      {"tower_5", 4}, {"tower_cheftask5", 4}, {"tower_laundryroom", 4}, {"tower_mansion", 4},
      {any_room, 0},
  };
  set_by_room(tune, "hub", bands);
}

static void muffle_in_jail(const SoundEvent&) {
  sound_set_parameter(Mix::musicmuffle, current_room() == "street_jail");
}

static void begin_riders_part(const SoundEvent& tune) {
  const auto* player = first<obj_player1>();
  const bool rides = player && player->isvavevar;
  constexpr int riders_part = 2;
  if (rides && current_room() == "forest_G1") sound_event_instance_set_parameter(tune, "state", riders_part);
}

// Music that changes by more than the rules for its "state"
static constexpr struct {
  std::string_view event;
  void (*follow_room)(const SoundEvent& event);
} further_changes[] = {
    {"event:/music/hub", choose_band},
    {"event:/music/w4/street", muffle_in_jail},
    {"event:/music/w3/forest", begin_riders_part},
};

// ---- Rooms --------------------------------------------------------------------------------------

void obj_music::create() {
  persistent = true;
  visible = false;
  pillarmusicID = sound_event_create_instance("event:/music/pillarmusic");
  pillarmusicID->group = audio::second_music;
  panicmusicID = sound_event_create_instance("event:/music/pizzatime");
  kidspartychaseID = sound_event_create_instance("event:/music/w5/kidspartychase");
  auto begins_in = [this](const char* room, const Level::Music& music) {
    SoundEvent in_secrets = music.in_secrets ? sound_event_create_instance(music.in_secrets) : nullptr;
    music_map[room] = {music.event, sound_event_create_instance(music.event), in_secrets, &music.states, music.waits};
  };
  for (const auto& row : music_outside_levels)
    for (const char* room : row.rooms) begins_in(room, row.music);
  for (const Level& level : all_levels())
    for (const char* room : {level.first_room, level.music.also_begins_in})
      if (room && level.music.event) begins_in(room, level.music);
}

void obj_music::room_start() {
  if (!global.panic) {
    follow_room();
    begin_pillars_music();
  }
  if (!exists<obj_randomsecret>()) enter_or_leave_secret();
  const bool starts_its_own = current_room() == "rank_room" || is_fight(current_room());
  if (starts_its_own && music) music->stop();
}

// Begins the room's own music, unless it plays already. In a room without any, the music of the room before goes on.
void obj_music::follow_room() {
  const auto own = music_map.find(current_room().name());
  const bool has_own_music = own != music_map.end();
  const bool plays_already = has_own_music && music && music->event_name == own->second.event_name;
  if (has_own_music && !plays_already) begin_music(own->second);
  if (!music) return;
  set_by_room(music->event, "state", *music->states);
  for (const auto& row : further_changes)
    if (row.event == music->event_name) row.follow_room(music->event);
}

void play_on(const SoundEvent& event) {
  if (!sound_event_instance_is_playing(event)) sound_event_instance_play(event);
  sound_event_instance_set_paused(event, false);
}

void obj_music::begin_music(music_entry& next) {
  if (music) {
    const bool at_once = current_room() != "Mainmenu";  // before the menu it fades out
    sound_event_instance_stop(music->event, at_once);
    sound_event_instance_stop(music->event_secret);
  }
  music = &next;
  if (!music->waits) play_on(music->event);
}

void obj_music::room_end() {
  if (sound_event_instance_is_playing(kidspartychaseID)) sound_event_instance_stop(global.snd_alarm);
  end_chase();
  sound_set_parameter(Mix::totem, 0);
  sound_set_parameter(Mix::pillarfade, 0);
}

// ---- Every frame --------------------------------------------------------------------------------

void obj_music::step() {
  if (sound_event_instance_is_playing(global.snd_rank)) end_laps_at_rank();
  const bool world_is_frozen = !exists<obj_player1>();  // as in a pause: no search finds a monster then, either
  if (!world_is_frozen && !exists<Hunter>()) end_chase();
  watch_pillar();
  follow_pizza_time();
  if (panicstart) choose_lap();
  apply_hush();
  if (exitmusic) sound_event_instance_stop(panicmusicID);
}

void obj_music::apply_hush() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::gottreasure) hush_music();
  sound_set_parameter(Mix::totem, hush);
  hush = full;  // a wish for less counts for one frame
}

// ---- What plays ---------------------------------------------------------------------------------

// Keeps only the tracks that are heard, or will be from the end of this frame on.
static std::vector<SoundEvent> heard_among(std::vector<SoundEvent> tracks) {
  std::erase_if(tracks, [](const SoundEvent& track) {
    return !sound_event_instance_is_playing(track) || sound_event_instance_get_paused(track);
  });
  return tracks;
}

std::vector<SoundEvent> obj_music::tunes() const {
  std::vector<SoundEvent> tracks = {panicmusicID, kidspartychaseID, beans, beans2, consequences};
  for (const auto& [room, entry] : music_map) tracks.insert(tracks.end(), {entry.event, entry.event_secret});
  return heard_among(tracks);
}

std::vector<SoundEvent> obj_music::tracks_of_room() const {
  std::vector<SoundEvent> tracks = {pillarmusicID, panicmusicID, kidspartychaseID};
  if (music) tracks.insert(tracks.end(), {music->event, music->event_secret});
  return tracks;
}

std::vector<SoundEvent> obj_music::pause_music() {
  const std::vector<SoundEvent> heard = heard_among(tracks_of_room());
  for (const SoundEvent& track : heard) sound_event_instance_set_paused(track, true);
  return heard;
}
