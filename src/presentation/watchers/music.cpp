// Which music plays in each room. That of secrets, of the hunt and of pizza time is in secret_music.cpp, hunt_music.cpp
// and lap_music.cpp.

#include <algorithm>

#include "frame/marks.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sound/sound_event.h"

DEFINE_KIND(obj_music)

// ---- The rooms ----------------------------------------------------------------------------------

static const Level::Music tower{.event = "event:/music/hub", .in_secrets = "event:/music/pillarmusic"};

// The music that begins in a room, and plays on until a room with other music. That of a level is in its record.
static const struct {
  const char* room;
  Level::Music music;
} rooms[] = {
    {"tower_entrancehall", tower},
    {"tower_johngutterhall", tower},
    {"tower_1", tower},
    {"tower_2", tower},
    {"tower_3", tower},
    {"tower_4", tower},
    {"tower_5", tower},

    {"characterselect", {.event = "event:/music/boss/noise"}},
    {"rm_levelselect", {.event = "event:/sfx/misc/pillarmusic"}},
    {"Endingroom", {.event = "event:/music/ending"}},
    {"Creditsroom", {.event = "event:/music/credits"}},
    {"Johnresurrectionroom", {.event = "event:/music/ending"}},
    {"Longintro", {.event = "event:/music/intro", .states = {{any_room, 0}}}},
    {"Mainmenu", {.event = "event:/music/title", .states = {{any_room, 0}}}},
    {"tower_finalhallwaytitlecard", {.event = "event:/music/pillarmusic"}},
    {"tower_zerodizazhall", {.event = "event:/music/w5/finalhallway"}},
    {"tower_outside", {.event = "event:/sfx/misc/windloop"}},
    {"tower_soundtestlevel", {.event = "event:/sfx/misc/pillarmusic"}},
    {"tower_1up", {.event = "event:/music/pillarmusic"}},
    {"tower_2up", {.event = "event:/music/pillarmusic"}},
    {"tower_3up", {.event = "event:/music/pillarmusic"}},
    {"tower_4up", {.event = "event:/music/pillarmusic"}},
    {"boss_dizirozad", {.event = "event:/music/boss/dizirozad"}},
    {"boss_vigilante", {.event = "event:/music/boss/vigilante"}},
    {"boss_noise", {.event = "event:/music/boss/noise"}},
    {"boss_fakepep", {.event = "event:/music/boss/fakepep"}},
    {"boss_fakepephallway", {.event = "event:/music/boss/fakepepambient"}},
    {"boss_fakepepkey", {.event = "event:/music/pillarmusic"}},
    {"boss_zerodizaz",
     {.event = "event:/music/boss/zerodizaz", .states = {{"boss_zerodizaz", 0}, {"boss_zerodizazhub", 5}}}},
};

// The band that plays the tower's tune, by room: 0 to 4, one for each floor.
static const std::vector<RoomRule> hub_floors = {
    {"tower_2", 1}, {"tower_2up", 1}, {"tower_cheftask2", 1}, {"tower_ravine", 1},
    {"tower_3", 2}, {"tower_3up", 2}, {"tower_cheftask3", 2}, {"tower_pizzaland", 2},
    {"tower_4", 3}, {"tower_4up", 3}, {"tower_cheftask4", 3}, {"tower_graffiti", 3}, {"tower_radovevacafe", 3},
    {"tower_5", 4}, {"tower_cheftask5", 4}, {"tower_laundryroom", 4}, {"tower_mansion", 4},
    {any_room, 0},
};

static bool applies_here(const RoomRule& rule) {
  return rule.room == std::string_view(any_room) || current_room() == rule.room;
}

// Sets the parameter by the first rule that applies.
static void set_by_room(const SoundEvent& event, const char* parameter, const std::vector<RoomRule>& rules) {
  const auto rule = std::ranges::find_if(rules, applies_here);
  if (rule != rules.end()) sound_event_instance_set_parameter(event, parameter, rule->value);
}

// ---- Playing a track ----------------------------------------------------------------------------

// Plays a track unless it plays already: a second start would be heard on top of the first.
static void play_on(const SoundEvent& event) {
  if (!sound_event_instance_is_playing(event)) sound_event_instance_play(event);
  sound_event_instance_set_paused(event, false);
}

// ---- Rooms --------------------------------------------------------------------------------------

void obj_music::create() {
  persistent = true;
  visible = false;
  pillarmusicID = sound_event_create_instance("event:/music/pillarmusic");
  pillarmusicID->group = audio::pillar;
  panicmusicID = sound_event_create_instance("event:/music/pizzatime");
  kidspartychaseID = sound_event_create_instance("event:/music/w5/kidspartychase");
  auto begins_in = [this](const char* room, const Level::Music& music) {
    SoundEvent in_secrets = music.in_secrets ? sound_event_create_instance(music.in_secrets) : nullptr;
    music_map[room] = {music.event, sound_event_create_instance(music.event), in_secrets, &music.states};
  };
  for (const auto& row : rooms) begins_in(row.room, row.music);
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

// Tells the music where in its level, or in the tower, the player is.
static void set_parameters(const music_entry& music) {
  const std::string_view event = music.event_name;
  set_by_room(music.event, "state", *music.states);
  if (event == tower.event) set_by_room(music.event, "hub", hub_floors);
  const bool is_in_jail = current_room() == "street_jail";
  if (event == "event:/music/w4/street") sound_set_parameter("musicmuffle", is_in_jail);
  const auto* player = first<obj_player1>();
  const bool riders_part_begins = current_room() == "forest_G1" && player && player->isvavevar;
  constexpr int riders_part = 2;
  if (event == "event:/music/w3/forest" && riders_part_begins)
    sound_event_instance_set_parameter(music.event, "state", riders_part);
}

// Begins the room's own music, unless it plays already. In a room without any, the music of the room before goes on.
void obj_music::follow_room() {
  const auto own = music_map.find(current_room().name());
  const bool has_own_music = own != music_map.end();
  const bool plays_already = has_own_music && music && music->event_name == own->second.event_name;
  if (has_own_music && !plays_already) begin_music(own->second);
  if (music) set_parameters(*music);
}

void obj_music::begin_music(music_entry& next) {
  if (music) {
    const bool at_once = current_room() != "Mainmenu";  // before the menu it fades out
    sound_event_instance_stop(music->event, at_once);
    sound_event_instance_stop(music->event_secret);
  }
  music = &next;
  const bool waits = in_one_of({"war_1", "tower_finalhallway"});  // the shotgun or the escape starts the music later
  if (!waits) play_on(music->event);
}

void obj_music::room_end() {
  if (sound_event_instance_is_playing(kidspartychaseID)) sound_event_instance_stop(global.snd_alarm);
  end_chase();
  sound_set_parameter("totem", 0);
  sound_set_parameter("pillarfade", 0);
}

// ---- The pillar's music -------------------------------------------------------------------------

// Plays, without being heard, wherever there is a pillar.
void obj_music::begin_pillars_music() const {
  sound_set_parameter("pillarfade", 0);  // unheard until the pillar is seen
  if (exists<obj_hungrypillar>()) play_on(pillarmusicID);
  else sound_event_instance_stop(pillarmusicID);
}

// The pillar's music is heard in place of the level's while the view shows a pillar.
void obj_music::watch_pillar() {
  const bool before = pillar_on_camera_;
  pillar_on_camera_ = false;
  for (auto& pillar : all<obj_hungrypillar>())
    if (!pillar.outside_view()) pillar_on_camera_ = true;
  if (exists<obj_hungrypillar>()) sound_event_instance_set_paused(pillarmusicID, false);
  if (pillar_on_camera_ != before) sound_set_parameter("pillarfade", pillar_on_camera_);
}

// ---- Every frame --------------------------------------------------------------------------------

void obj_music::step() {
  end_laps_at_rank();
  if (!global.pause && !exists<Hunter>()) end_chase();
  watch_pillar();
  follow_pizza_time();
  if (panicstart) choose_lap();
  apply_hush();
  if (exitmusic) sound_event_instance_stop(panicmusicID);
}

void obj_music::apply_hush() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::gottreasure) hush_music();
  sound_set_parameter("totem", hush);
  hush = full;  // a wish for less counts for one frame
}

// ---- What plays ---------------------------------------------------------------------------------

std::vector<SoundEvent> obj_music::tunes() const {
  std::vector<SoundEvent> heard = {panicmusicID, kidspartychaseID, beans, beans2, consequences};
  for (const auto& [room, entry] : music_map) {
    heard.push_back(entry.event);
    heard.push_back(entry.event_secret);
  }
  std::erase_if(heard, [](const SoundEvent& event) {
    return !event || !event->playing() || sound_event_instance_get_paused(event);
  });
  return heard;
}

std::vector<SoundEvent> obj_music::pause_music() {
  std::vector<SoundEvent> played = {pillarmusicID, panicmusicID, kidspartychaseID};
  if (music) {
    played.push_back(music->event);
    played.push_back(music->event_secret);
  }
  std::erase_if(played, [](const SoundEvent& event) {
    return !sound_event_instance_is_playing(event) || sound_event_instance_get_paused(event);
  });
  for (const SoundEvent& event : played) sound_event_instance_set_paused(event, true);
  return played;
}
