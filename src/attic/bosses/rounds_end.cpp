// How a fight in rounds ends:
//
//   1. In every frame, `judge_fighters` looks whether a fighter has fallen. If the clock of the last round runs out
//      first, `decide_on_points` lets one of them fall.
//   2. The last blow holds both fighters, and a white flash shows behind the loser: the state is `shows_last_blow`.
//   3. The fight is `lost` as soon as the boss is free again, and `won` as soon as he has died where he landed.
//   4. After the last scene everybody leaves. A boss who only pretends (`fakedeath`) gets up instead.

#include "attic/bosses/rounds.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "frame/savesystem.h"
#include "player/core/player.h"
#include "sprites.h"

static constexpr int last_scene = 240;  // frames from the last blow until the fight is left, or the boss gets up

void obj_bosscontrollerOLD::judge_fighters() {
  if (fakedeath) return;
  const bool has_met_boss = bossID != Ref<par_boss>{};
  if (!bossID.exists()) {
    if (has_met_boss && state != won) end_fight(won);
    return;
  }
  par_boss& boss = *bossID.get();
  if (boss.finished) return show_last_blow(boss);
  if (player_hp > 0 || state == lost) return;
  if (state != shows_last_blow) return beat_player(boss);
  const bool still_strikes = boss.state == states::chainsaw;
  if (!still_strikes) end_fight(lost);
}

// Ends a fight in which nobody has fallen: the fighter with the smaller share of his health left loses. In a tie, the
// player wins.
void obj_bosscontrollerOLD::decide_on_points(par_boss& boss) {
  const double boss_has = boss.hp / boss.max_hp, player_has = player_hp / player_hpmax;
  if (boss_has > player_has) {
    player_hp = 0;
    beat_player(boss);
    boss.show(boss.defeatplayerspr);
    return;
  }
  obj_player& winner = boss.last_opponent();  // shown in a grab dash, as after other last blows
  winner.xscale = 1;
  winner.state = states::handstandjump;
  winner.movespeed = 10;
  winner.sprite = spr_player_groundedattack;
  winner.frame = chance.whole(0, winner.frames() - 1);
  boss.hp = 0;
  boss.boss_destroy(winner);
}

// ---- The last blow -----------------------------------------------------------------------------

// Draws the white flash just behind the loser.
void obj_bosscontrollerOLD::show_last_blow(const Instance& loser) {
  depth = loser.depth + 1;
  state = shows_last_blow;
}

void obj_bosscontrollerOLD::beat_player(par_boss& boss) {
  if (endroundfunc) endroundfunc();
  show_last_blow(boss.target());
  boss.player_destroy(boss.last_opponent());
}

// Whether the last blow still holds the fighter whom it has struck
bool obj_bosscontrollerOLD::holds_loser() const {
  if (player_hp > 0) return bossID.exists() && bossID.get()->state == states::hit;
  for (const auto& player : all<obj_player>())
    if (player.state == states::hit) return true;
  return false;
}

static void clear_arena() {
  destroy_all<obj_baddiespawner>();
  for (auto& enemy : all<obj_baddie>()) remove(enemy);
}

void obj_bosscontrollerOLD::run_last_blow() {
  clear_arena();
  if (!holds_loser()) fade_flash();
}

void obj_bosscontrollerOLD::fade_flash() { fade = std::max(fade - 0.05, 0.0); }

// ---- After it ----------------------------------------------------------------------------------

void obj_bosscontrollerOLD::end_fight(Stage result) {
  state = result;
  alarms[scene_is_over] = last_scene;
}

void obj_bosscontrollerOLD::pretend_death() {
  fakedeath = true;
  show_last_blow(*bossID);
  alarms[scene_is_over] = last_scene;
}

void obj_bosscontrollerOLD::alarm(int) {
  if (fakedeath) revive();
  else leave();
}

void obj_bosscontrollerOLD::revive() {
  constexpr int rounds_more = 3;
  fakedeath = false;
  round_count = 1;
  round_max = rounds_more;
  timer_buffer = pause_lasts;
  fade = 1;
  state = pauses;
  for (auto& boss : all<par_boss>()) boss.revive();
}

void obj_bosscontrollerOLD::leave() {
  scr_playerreset();
  for (auto& player : all<obj_player>()) {
    player.state = states::normal;
    player.targetDoor = "A";
  }
  gamesave_async_save();
  const Room arena = room_named("hub_mrstickarena");
  go_to_room(room_has_file(arena) ? arena : room_named("tower_entrancehall"));
}
