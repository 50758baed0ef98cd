/*
 * Runs the rank screen on one frame counter, `age`, which the drawing code reads too. Entering the
 * room takes over the result of the run and turns it into lines of text. Each step then advances
 * `age` and plays the sounds due in that frame. A first key press jumps to the finished picture, a
 * later one starts the alarm `goes_home`. When that runs out, the run's state is cleared and the
 * player goes back to the hub.
 */
#include "level/cycle/run/rank_screen.h"

#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_rank)

static Level::Holds finds_in(const std::string& key) {
  // An unknown level holds nothing, so its screen gets no toppins and no lines for secrets or
  // treasure.
  const Level* level = level_named(key);
  return level ? level->holds : Level::Holds{};
}

void obj_rank::create() {
  // The fade's result was taken before the run was saved, so `best_before` is still the old
  // record.
  const auto* fade = first<obj_endlevelfade>();  // none if a tool has opened this room
  result = fade ? fade->result : result_of_run();
  if (!finds_in(result.level).toppins) toppins_there = 0;
  write_lines();
  // Takes off the pay for new toppins, which draw_toppins() adds back one by one until it reaches
  // spare_money().
  money_before = spare_money() - dollars_a_toppin * count_of(global.newtoppin);
}

void obj_rank::room_start() {
  // The players are hidden but stay: step() reads the first one's keys, and draw_chef() his
  // clothes.
  for (auto& player : all<obj_player>()) {
    player.state = states::door;
    player.visible = false;
  }
  award_lap_outfits(savesystem().ini_str);
  // `laps` counts only the extra ones: 2 laps make 3 rounds.
  const int rounds = result.laps + 1;
  if (result.level == "pizzarush" && rounds >= 3) award_outfit("hellflame", spr_pattern_hellflame);
}

void obj_rank::write_lines() {
  auto add = [this](const char* key, std::string value, bool earned) {
    lines.push_back({lang_get_value(key), std::move(value), earned});
  };
  if (result.boss) {
    add("rank_hats", concat(result.hats), result.hats >= hats_at_start);
    add("rank_extrahats", concat(result.extrahats), result.extrahats > 0);
    return;
  }
  const Level::Holds there = finds_in(result.level);
  const bool has_all_secrets = result.secrets == secrets_in_level;
  if (there.secrets) add("rank_secrets", concat(result.secrets, "/", secrets_in_level), has_all_secrets);
  // An empty value makes draw_lines() draw a tick or a dash instead.
  if (there.treasures) add("rank_treasure", "", result.treasure);
  add("rank_laps", concat(result.laps + 1), result.laps > 0);
  add("rank_time", concat(result.minutes, result.seconds < 10 ? ":0" : ":", result.seconds), false);
}

void obj_rank::step() {
  ++age;
  make_sounds();
  const auto* player = first<obj_player1>();
  const bool pressed = player && (player->key_jump || player->key_start);
  // Once the alarm runs, further presses must not start it again.
  const bool leaves = alarms[goes_home].running();
  if (!pressed || leaves) return;
  sound_event_one_shot("event:/sfx/ui/select");
  // Sounds of the skipped frames stay silent, as make_sounds() compares for the exact frame.
  if (age < all_shown) age = all_shown;
  else leave();
}

void obj_rank::leave() {
  // The tower's pictures were put away for the level: a dark loading screen brings them back.
  if (!global.offload_tex.empty()) textures_offload({"hubgroup"}).dark = true;
  alarms[goes_home] = 1;  // runs out once the loading screen lets the game go on
}

static const char* sound_of_toppin(const RunResult& result, int which) {
  // Asked first, because a new toppin is also among the freed ones.
  if (global.newtoppin[which]) return "event:/sfx/misc/kashing";
  return result.toppins[which] ? "event:/sfx/misc/collecttoppin" : "event:/sfx/ui/step";
}

void obj_rank::make_sounds() const {
  auto at = [this](int frame, const char* event) {
    if (age == frame) sound_event_one_shot(event);
  };
  at(letter_lands, "event:/sfx/pep/groundpound");
  for (std::size_t i = 0; i < lines.size(); ++i)
    at(line_comes(i), lines[i].earned ? "event:/sfx/misc/collectpizza" : "event:/sfx/ui/step");
  if (result.boss) return;
  constexpr int between_ticks = 4;  // frames
  for (int tick = score_comes; tick < score_counted; tick += between_ticks) at(tick, "event:/sfx/misc/collect");
  if (result.score > result.best_before) at(score_counted, "event:/sfx/ui/rankup");
  for (int i = 0; i < toppins_there; ++i) at(toppin_comes(i), sound_of_toppin(result, i));
}

// Ends the run, and brings the player back to the hub with the money for his toppins.
void obj_rank::alarm(int) {
  // Must come before the next line, which empties the list that is counted here.
  global.pigtotal_add = dollars_a_toppin * count_of(global.newtoppin);
  global.newtoppin = {};
  scr_playerreset();
  forget_run();
  global.exitrank = false;
  global.levelcomplete = true;
  scr_room_goto(aim_at_hub());
  make<obj_backtohub_fadeout>().begin_in_hub();
}
