/*
 * Drives a fight in rounds as a state machine that moves on by one frame in each step. The title
 * cards give way to a pause, the pause to a round, and a round whose clock runs out to the next
 * pause, until the last round is decided on points. Countdowns end these stages: `intro_buffer`,
 * `timer_buffer` and `round_timer`. `bell_buffer` runs beside the pause and holds back the
 * refilling of the clock.
 */
#include "attic/bosses/rounds.h"

#include "attic/bosses/prankster_bombs.h"
#include "attic/bosses/super_attack.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "input/bindings.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_bosscontrollerOLD)

void obj_bosscontrollerOLD::create() {
  depth = -5;  // behind the fighters
  frame_speed = 0.35;
}

// Judging comes first, so that a fall found in this frame already changes the state on which
// `run_state` acts.
void obj_bosscontrollerOLD::step() {
  judge_fighters();
  run_state();
  if (state != shows_cards) barfill_x = std::fmod(barfill_x + 0.4, spr_bosstimer_barfill->width);
}

void obj_bosscontrollerOLD::run_state() {
  switch (state) {
    case shows_cards: return hold_fighters_for_cards();
    case pauses: return run_pause();
    case fights: return fight();
    case shows_last_blow: return run_last_blow();
    // `won` and `lost` end up here: the flash goes on fading until the alarm set by `end_fight`.
    default: return fade_flash();
  }
}

// ---- The cards ---------------------------------------------------------------------------------

static void face_middle(obj_player& player) { player.xscale = player.x > room_width() / 2 ? -1 : 1; }

// Both fighters stay at their places until the cards have been seen.
void obj_bosscontrollerOLD::hold_fighters_for_cards() {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    face_middle(player);
    player.tint = white;
    player.hsp = 0;
  }
  for (auto& boss : all<par_boss>()) {
    boss.state = states::actor;
    boss.x = boss.start_x;
  }
  cards.slide_in(room_width() - spr_bosscontrollerOLD_card->width);
  --intro_buffer;
  if (intro_buffer <= 0) state = pauses;
}

// ---- Between the rounds ------------------------------------------------------------------------

// Ends the player's move at the bell.
static void take_control(obj_player& player) {
  put_back_if_held(player);
  player.state = states::actor;
  player.movespeed = player.hsp = player.vsp = 0;
  player.visible = true;
  player.alpha = 1;
  face_middle(player);
}

static void walk_to_end_of_arena(obj_player& player) {
  if (player.in(states::hit, states::comingoutdoor) || exists<obj_fadeout>()) return;
  // Leaves the player in `states::actor`, so the following frames skip it and only walk him.
  if (player.state != states::actor) take_control(player);
  state_player_arenaround(player);
}

// The player walks to the end of the arena that is nearer to him.
void state_player_arenaround(obj_player& player) {
  const bool left = player.x < room_width() / 2;
  const int way = left ? -1 : 1;
  const bool there = left ? player.x <= left_end() : player.x >= right_end();
  player.hsp = there ? 0 : 6 * way;
  // At the end he turns round to face the arena: on the left `way` is -1, so `xscale` becomes 1.
  player.xscale = there ? -way : way;
  player.sprite = there ? player.spr_idle : player.spr_move;
  if (!player.grounded) player.sprite = player.spr_fall;
  player.frame_speed = player.grounded && !there ? 0.6 : 0.35;
}

void obj_bosscontrollerOLD::raise_number() {
  // From 641 to 437 in steps of 7, the number needs 30 frames to arrive.
  round_y = Approach(round_y, number_y, 7);
  round_x = number_x;
  if (round_y > number_y) round_x += chance_of_looks.whole(-1, 1);  // it trembles while it rises
}

// The clock fills again once the bell has rung.
void obj_bosscontrollerOLD::fill_clock() {
  constexpr int gain = 60;  // frames of play, in each frame
  // The bell rings for 70 frames, then an empty clock of 2700 fills in 45 frames at 60 each. That
  // makes 115, well within the pause of 180.
  if (bell_buffer > 0) --bell_buffer;
  else round_timer = std::min(round_timer + gain, round_timermax);
}

// The fighters walk to their ends of the arena.
void obj_bosscontrollerOLD::run_pause() {
  raise_number();
  fill_clock();
  if (timer_buffer <= 0) return begin_round();
  --timer_buffer;
  for (auto& bomb : all<obj_noisebossbomb>()) remove(bomb);
  for (auto& player : all<obj_player>()) walk_to_end_of_arena(player);
  // Asked again in each frame until the boss is in `states::arenaround`, so a boss may first
  // finish a trick.
  for (auto& boss : all<par_boss>())
    if (boss.state != states::arenaround) boss.end_round();
}

void obj_bosscontrollerOLD::begin_round() {
  // Goes first, so that bosses it makes are there for the loop below. One that it leaves in
  // another state than `arenaround`, such as a dazed helper, keeps that state.
  if (startroundfunc) startroundfunc();
  round_timer = round_timermax;
  bell_buffer = 0;
  state = fights;
  for (auto& player : all<obj_player>()) player.state = states::normal;
  for (auto& boss : all<par_boss>())
    if (boss.state == states::arenaround) boss.state = states::normal;
}

// ---- A round -----------------------------------------------------------------------------------

void obj_bosscontrollerOLD::fight() {
  round_y = Approach(round_y, below_screen, 4);
  // Stays between minus `screen_height` and 0, so that two tiles drawn from here cover the view.
  bg_super_y = std::fmod(bg_super_y - 20, screen_height);
  // The clock stands still during a super attack.
  if (in_super_attack()) return;
  auto* player = first<obj_player1>();
  if (super >= supermax && player && bossID && pressed(bind::player_shoot)) {
    super = 0;
    return begin_super_attack(*player, *bossID);
  }
  run_clock();
}

void obj_bosscontrollerOLD::run_clock() {
  --round_timer;
  if (round_timer > 0) return;
  destroy_all<obj_baddiespawner>();  // a room may send minions into the fight
  for (auto& minion : all<obj_noisey>()) remove(minion);
  // A player who loses on points in the last round gets this called again by `beat_player`, so it
  // must bear a second call.
  if (endroundfunc) endroundfunc();
  // Rounds count from 1: with `round_max` at 6, the sixth goes to the points.
  if (round_count < round_max) end_round();
  else if (bossID.exists()) decide_on_points(*bossID.get());
}

void obj_bosscontrollerOLD::end_round() {
  ++round_count;
  state = pauses;
  timer_buffer = pause_lasts;
  bell_buffer = bell_rings;
  for (auto& boss : all<par_boss>()) boss.end_phase();
}
