#include "bosses/fight/controller.h"

#include "bosses/fight/blackout.h"
#include "bosses/fight/boss.h"
#include "bosses/fight/boss_key.h"
#include "bosses/fight/defeat.h"
#include "bosses/fight/health_cards.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/bullet_catcher.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/rank.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_bosscontroller)

// ---- The room ----------------------------------------------------------------------------------

obj_bosscontroller::obj_bosscontroller()
    : bossspr(spr_vs_portrait_noise), playerspr(spr_vs_portrait_player), vstitle(spr_vs_title_noise),
      backdrop(spr_vs_flames), boss_hpsprite(spr_pip_dizirozad) {
  frame_speed = 0;
}

void obj_bosscontroller::create() {
  if (first<obj_bosscontroller>() != this) return remove(*this);
  global.bossplayerhurt = false;
  global.playerhit = global.extrahats = global.hats = 0;
}

void obj_bosscontroller::room_start() {
  persistent = false;
  player_maxhp = player_hp;
  boss_prevhp = boss_hp = count_boss_pips();
  versus_cards.begin(*this);
  destroy_all<obj_pigtotal>();
  const bool has_seen_cards = global.bossintro;
  global.bossintro = true;
  if (has_seen_cards && !room_facts().after_level) skip_cards();
}

// Begins the fight without the versus cards.
void obj_bosscontroller::skip_cards() {
  state = states::normal;
  alarms[music_starts] = 2;  // by then `obj_music` has chosen the music of the room
  for (auto& boss : all<Boss>()) boss.skipintro = true;
  auto* player = first<obj_player1>();
  if (!player) return;
  player->state = player->plain_state();
  player->hsp = player->vsp = player->movespeed = 0;
  player->flash = false;
  player->x = player->roomstartx;
}

// The fight with the copy goes on in the next rooms.
void obj_bosscontroller::room_end() {
  const auto* player = first<obj_player1>();
  persistent = player && (player->targetRoom == "boss_fakepephallway" || player->targetRoom == "boss_fakepepkey");
}

void obj_bosscontroller::alarm(int which) {
  if (which == key_drops) drop_key();
  if (which == flash_ends) layer("Backgrounds_1").visible = false;  // `Boss::flash_backdrop` has shown it
  if (which == music_starts) sound_event_instance_play(music_of_room());
}

void obj_bosscontroller::step() {
  frame += 0.35;  // of the pips on both bars
  const auto* boss = first<Boss>();
  alpha = boss && boss->hides_bars() ? 0 : Approach(alpha, 1, 0.1);
  for (auto& card : all<obj_hppickup>()) card.alpha = alpha;  // cards and cans fade with the bars
  for (auto& can : all<obj_targetguy>()) can.alpha = alpha;
  switch (state) {
    case states::arenaintro: return scr_bosscontroller_intro();
    case states::normal: return scr_bosscontroller_normal();
    case states::victory: return scr_bosscontroller_victory();
  }
}

void obj_bosscontroller::scr_bosscontroller_intro() {
  versus_cards.play(*this);
  if (!versus_cards.are_over()) return;
  state = states::normal;
  sound_event_instance_play(music_of_room());
}

// ---- The fight ---------------------------------------------------------------------------------

// The chase is still a part of the fight with the copy, whose bar keeps one pip until the next room.
bool obj_bosscontroller::is_chase() { return current_room() == "boss_fakepephallway"; }

int obj_bosscontroller::count_boss_pips() {
  const auto* boss = first<Boss>();
  if (boss) return boss->pips();
  return is_chase() ? 1 : 0;
}

void obj_bosscontroller::scr_bosscontroller_normal() {
  update_boss_pips();
  if (bossdead || exists<obj_bossplayerdeath>()) return;
  if (is_won()) celebrate();
  else if (player_hp <= 0) make<obj_bossplayerdeath>();
}

// Whether the player has no time to celebrate yet.
static bool is_busy(const obj_player1& player) {
  const bool holds_smoking_gun = current_room() == "boss_vigilante" && player.state == states::actor;
  const bool recoils_from_last_blow = player.state == states::tackle;
  const bool comes_in = player.state == states::comingoutdoor;
  return holds_smoking_gun || recoils_from_last_blow || comes_in;
}

// In some rooms a missing boss is no victory: the fight goes on, or the player already gets his rank.
bool obj_bosscontroller::is_won() const {
  const auto* player = first<obj_player1>();
  if (bossID.exists() || !player || is_busy(*player)) return false;
  const bool fight_goes_on = is_chase() || is_last_fight(current_room());
  return !fight_goes_on && !room_facts().after_level;
}

void obj_bosscontroller::celebrate() {
  constexpr int party = 480;  // frames
  bossdead = true;
  notification_push(Notice::boss_beaten);
  alarms[key_drops] = party;
  auto& player = *first<obj_player1>();
  scr_event_soundeffect(global.snd_bossbeaten, player.x, player.y);
  global.pistol = false;
  player.pistolanim = {};
  player.show(spr_player_levelcomplete);
  player.frame_speed = 0.35;
  player.state = states::arenaintro;  // the player holds this pose
  for (auto& card : all<obj_hppickup>()) card.scr_collect_hat();
  stop_music();
}

// ---- Victory -----------------------------------------------------------------------------------

void obj_bosscontroller::drop_key() {
  const auto* spot = first<obj_bosskeyspawn>();
  if (!spot || spot->was_key_taken()) return start_victory();
  if (auto* player = first<obj_player1>(); player && player->state == states::arenaintro) {
    player->state = states::normal;
    player->isvavevar = false;  // the chef takes the key, not the rider
  }
  spot->drop_key();
}

static constexpr double speed_of_hats = 16;  // pixels a frame

void obj_bosscontroller::start_victory() {
  state = states::victory;
  for (auto& hat : all<obj_hpeffect>()) hat.spd = speed_of_hats;
}

// The player gets his hats one by one, and then his rank. He has to wait while the thief of the key is in the room.
void obj_bosscontroller::scr_bosscontroller_victory() {
  if (victory_buffer > 0) {
    --victory_buffer;
    return;
  }
  if (exists<obj_bosskeynoise>()) return;
  if (player_hp > 0) return throw_next_hat();
  const bool all_hats_have_arrived = !exists<obj_hpeffect>();
  if (all_hats_have_arrived && !exists<obj_endlevelfade>()) scr_do_rank({.toppinvisible = false, .boss = true});
}

// The last pip on the player's bar flies to him as a hat.
void obj_bosscontroller::throw_next_hat() {
  victory_buffer = 25;
  const Point from = place_of_pip(player_hp);
  --player_hp;
  auto& hat = make<obj_hpeffect>(from.x, from.y);
  hat.spd = speed_of_hats;
  hat.finish = true;
}

// ---- On the screen -----------------------------------------------------------------------------

void obj_bosscontroller::draw_screen() {
  if (state == states::arenaintro) return versus_cards.draw(*this);
  const bool scene_hides_bars = portrait_shows() || exists<obj_zerodizazboss_p3intro>() || alpha <= 0;
  if (!scene_hides_bars) draw_bars();
}
