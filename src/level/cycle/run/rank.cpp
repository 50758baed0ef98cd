#include "level/cycle/run/rank.h"

#include "engine/audio.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/run.h"
#include "player/core/followers.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/music.h"

// ---- The letter --------------------------------------------------------------------------------

bool scr_is_p_rank() {
  const std::string& level = global.leveltosave;
  if (global.combodropped) return false;
  if (level == "exit") return true;  // the way out of the tower asks for nothing else
  if (!global.prank_enemykilled) return false;
  const bool has_finds = level != "secretworld" && level != "pizzarush";  // both lead through rooms of other levels
  if (!has_finds) return true;
  return global.lap && global.secretfound >= secrets_in_level && global.treasure;
}

// An S needs at least `srank` points. A, B and C need more than theirs.
static const char* letter_of_level() {
  const int score = global.collect + global.collectN;
  if (global.srank <= 0) return "d";
  if (score >= global.srank) return scr_is_p_rank() ? "p" : "s";
  if (score > global.arank) return "a";
  if (score > global.brank) return "b";
  return score > global.crank ? "c" : "d";
}

static const char* letter_of_fight() {
  const int perfect = hats_at_start + global.srank;  // in a fight `srank` counts the hats that can be won
  const int lost = perfect - global.hats - global.extrahats;
  if (lost <= 0 && !global.bossplayerhurt) return "p";
  if (lost <= 2) return "s";
  if (lost <= 4) return "a";
  if (lost <= 6) return "b";
  return lost <= 8 ? "c" : "d";
}

RunResult result_of_run(bool boss) {
  return {.level = global.leveltosave, .boss = boss,
          .rank = rank_number(boss ? letter_of_fight() : letter_of_level()),
          .score = global.collect + global.collectN, .best_before = read_record(global.leveltosave).score,
          .secrets = std::min(global.secretfound, secrets_in_level), .treasure = global.treasure,
          .toppins = freed_toppins(), .laps = global.laps,
          .minutes = static_cast<int>(global.level_minutes), .seconds = static_cast<int>(global.level_seconds),
          .hats = global.hats, .extrahats = global.extrahats};
}

// ---- Ends without a letter ---------------------------------------------------------------------

// The entrance hall has the gate at the end of the way out of the tower.
static bool leaves_tower() { return current_room() == "tower_entrancehall"; }

// Ends the escape and saves the run. The caller says where the fade leads.
static obj_endlevelfade& leave_level() {
  global.panic = false;
  remove_pursuers_and_clocks();
  for (auto& camera : all<obj_camera>()) camera.alarms[obj_camera::thrown_out].stop();  // the clock of a fight
  for (auto& player : all<obj_player>()) {
    player.state = states::door;  // turned to the gate
    player.show(player.spr_lookdoor);
    player.hsp = player.vsp = player.movespeed = 0;
  }
  if (leaves_tower())
    for (auto& follower : all<obj_followcharacter>()) follower.persistent = false;  // rescued now, and stays here
  gamesave_async_save();
  return make<obj_endlevelfade>();
}

// The first way out of the tower leads to the ending.
static void begin_ending() {
  const int best = std::max({read_record("exit").score, global.collect, 1});  // above 0: the player has been out once
  savesystem().ini_str.set("Highscore", "exit", best);
  audio::stop_all();
  stop_music();
  sound_event_instance_stop(global.snd_rank);
  for (auto& money : all<obj_pigtotal>()) remove(money);
  sound_event_one_shot("event:/sfx/ending/towercollapsetrack");
  leave_level().go_without_rank(room_named("Endingroom"));
}

static void end_tutorial() {
  Ini& game = savesystem().ini_str;
  game.set("Tutorial", "finished", 1);
  std::string tip;
  if (global.laps > 0 && !game.flag("Tutorial", "beans")) {  // its second lap unlocks the fifth of a level
    game.set("Tutorial", "beans", 1);
    global.lap5_unlock = true;
    tip = lang_get_value("tutorial_lapunlock");
  }
  leave_level().go_without_rank(room_named("tower_entrancehall"), tip);
}

// ---- The end with a letter ---------------------------------------------------------------------

static void save_run(const RunResult& run) {
  if (run.boss) {
    save_hats(run.level);
    scr_write_rank(run.level);
  } else {
    scr_savescore(run.level);
    save_lap_result(run.level);
  }
}

static void scr_play_rank_music() {
  // The music's parameter for each letter, from D to P
  constexpr double jingles[] = {4.5, 3.5, 2.5, 1.5, 0.5, 5.5};
  sound_event_instance_play(global.snd_rank);
  sound_event_instance_set_parameter(global.snd_rank, "rank", jingles[rank_number(global.rank)]);
}

static void tell_achievements(bool boss) {
  if (!boss && global.combo > 0) notification_push(Notice::combo_ended, {global.combo});  // the combo ends at the gate
  if (const auto* clock = first<obj_wartimer>(); clock && global.leveltosave == "war") {
    const int left = clock->seconds_left();
    notification_push(Notice::war_clock_stopped, {left / 60, left % 60});
  }
  notification_push(Notice::level_ranked,
                    {global.leveltosave, global.secretfound, global.level_minutes, global.level_seconds});
  for (auto& listener : all<Listener>()) listener.step();  // at once, so that achievements are saved with this run
}

// Ends the combo. Its points count already: the icons only bring the number on the screen up to date.
static void cash_combo() {
  const auto* player = first<obj_player1>();
  while (player && global.comboscore > 0) {
    const double dx = chance_of_looks.whole(-60, 60), dy = chance_of_looks.whole(-60, 60);
    const int points = std::min(global.comboscore, 10);
    create_collect(player->x + dx, player->y - 100 + dy, some_topping(), points);
    global.comboscore -= points;
  }
  global.combotime = global.comboscore = global.combo = 0;
  for (auto& camera : all<obj_camera>()) camera.comboend = false;  // or the camera would announce a combo of 0
}

void scr_do_rank(RunEnd how) {
  if (leaving_room()) return;
  const bool is_first_way_out = leaves_tower() && !global.exitrank;
  if (is_first_way_out) return begin_ending();
  if (global.leveltosave == "tutorial") return end_tutorial();

  const RunResult result = result_of_run(how.boss);  // first, as the other steps change the records and the combo
  global.rank = rank_letters[result.rank];
  save_run(result);
  stop_music();
  if (current_room() != "tower_tutorial1") scr_play_rank_music();  // the tutorial has no letter
  tell_achievements(how.boss);
  cash_combo();
  leave_level().go_to_rank(result, how.toppinvisible);
}
