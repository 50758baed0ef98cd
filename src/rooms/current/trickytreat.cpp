// The street at Halloween, behind the pumpkin door: a ring of rooms, run for pumpkins, that begins and ends at home.

#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/softlock.h"
#include "story/story_props.h"

static void crumble_as_stuffing() {
  for (auto& block : all<obj_secretblock>()) block.particlespr = sprite_named("spr_treat_stuffing");
}

// ---- The end of a run --------------------------------------------------------------------------

// The mark of a run, as the save keeps it and `lap_badge` draws it. A higher one is better. 0: there is none
static int lap_mark(int rank) {
  constexpr int all_pumpkins = 5;  // the rank for every pumpkin of every lap
  static constexpr struct {
    int laps, mark, perfect_mark;
  } rows[] = {{.laps = 3, .mark = 1, .perfect_mark = 3},
              {.laps = 4, .mark = 2, .perfect_mark = 4},
              {.laps = 5, .mark = 5, .perfect_mark = 6}};
  const int laps = global.laps + 1;  // `global.laps` does not count the first
  for (const auto& row : rows)
    if (row.laps == laps) return rank == all_pumpkins ? row.perfect_mark : row.mark;
  return 0;
}

// The save's keys for the best rank and the best mark
static constexpr const char *rank_key = "Rank", *mark_key = "LHRank";

// The best rank or mark of all runs: 1 to 6, or 0 for none
static int best(const char* key) {
  const int stored = savesystem().ini_str.whole("TT", key);
  const bool is_valid = stored >= 0 && stored <= 6;
  return is_valid ? stored : 0;
}

// Saves a better value. Returns whether it was one.
static bool improve(const char* key, int value) {
  if (value <= best(key)) return false;
  savesystem().ini_str.set("TT", key, value);
  return true;
}

static void save_result(int rank) {
  const bool better_rank = improve(rank_key, rank + 1);  // in the save, 0 stands for no rank
  const bool longer_run = improve(mark_key, lap_mark(rank));
  if (better_rank || longer_run) gamesave_async_save();
}

// Saves the result, and resets the run while the screen is still dark. The reset removes the fade, so it is made anew.
static void end_run(const obj_pumpkincounter& counter) {
  save_result(counter.rank);
  scr_playerreset();
  scr_switchvavazuz();
  auto& fade = make<obj_fadeout>();
  fade.fadein = true;
  fade.fadealpha = 1;
}

// ---- Home --------------------------------------------------------------------------------------

static bool chef_is_ghost() {
  const auto* player = first<obj_player1>();
  return player && player->state == states::ghost;
}

static void hang_badge(Sprite picture, int number, double x) {
  auto& badge = make<obj_actor>(x, 380);
  badge.sprite = picture;
  badge.frame = number - 1;
  badge.frame_speed = 0;
}

static void hang_badges() {
  const int rank = best(rank_key), mark = best(mark_key);
  constexpr double middle = 754, aside = 40;  // a badge alone hangs in the middle, two to its left and right
  if (rank) hang_badge(spr_trickytreatrank, rank, mark ? middle - aside : middle);
  if (mark) hang_badge(lap_badge(), mark, middle + aside);
}

static void forget_laps_and_pumpkins() {
  destroy_all<obj_pumpkincounter>();
  destroy_all<obj_pumpkinrank>();
  global.panic = global.lap = false;
  global.laps = global.lap_pumpkins = global.collect = 0;
  remove_pursuers_and_clocks();
  forget_run();
}

static bool came_by_back_door() {
  const auto* player = first<obj_player1>();
  return player && player->targetDoor == "E";
}

// A run ends at the back door. Any other way in begins a new one.
static void start_home() {
  global.saveroom.clear();
  global.baddieroom.clear();
  const auto* counter = first<obj_pumpkincounter>();
  const bool found_all = counter && counter->counter <= 0;  // the counter shows how many are left
  if (counter && came_by_back_door()) end_run(*counter);
  else notification_push(Notice::pumpkin_run_began);
  if (found_all) create_transformation_tip(lang_get_value("halloween"));
  hang_badges();  // once the result is saved, as they show the best one
  forget_laps_and_pumpkins();
  const SoundEvent music = music_of_room();
  if (!sound_event_instance_is_playing(music)) sound_event_instance_play(music);  // pizza time has silenced it
  // Nothing here gives a ghost his body back. The crash comes last, because it stops the music.
  if (chef_is_ghost()) make<obj_softlockcrash>();
}

DEFINE_LEVEL(trickytreat, .first_room = "trickytreat_1", .caption = "halloween",
             .music = {.event = "event:/music/halloween2023", .states = {{"trickytreat_1", 0}, {any_room, 1}}},
             .holds = {.toppins = false, .treasures = 0, .secrets = 0, .pumpkins = 10, .exits = 0,
                       .first_enemy = false},
             .every_room = crumble_as_stuffing,
             .scripts = {{"trickytreat_1", start_home}})
