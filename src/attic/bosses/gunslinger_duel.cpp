// The gunslinger's duel, which ends his last phase. Player and gunslinger are in the same states then:
// `superattackstart` while they walk to their marks, and `superattack` while they duel.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "input/bindings.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

// ---- To the marks ------------------------------------------------------------------------------

static double players_mark() { return room_width() / 3; }
static double gunslingers_mark() { return room_width() - room_width() / 3; }

void begin_duel(obj_vigilantebossOLD& boss) {
  boss.targetstunned = 0;
  boss.movespeed = 0;
  boss.sprite = boss.idlespr;
  boss.state = states::superattackstart;
  destroy_all<obj_bosshitbox>();
  for (auto& player : all<obj_player>()) {
    player.state = states::superattackstart;
    player.movespeed = 0;
  }
  tv_shout("DUEL!!!", frames_of_shout);
}

static void walk_to_players_mark(obj_player& player, double speed) {
  const bool stands = player.x == players_mark();
  player.state = states::superattackstart;
  player.hsp = 0;
  player.x = Approach(player.x, players_mark(), speed);
  player.xscale = player.x > room_width() / 2 ? -1 : 1;
  player.frame_speed = stands ? 0.35 : step_rate(speed);
  player.sprite = stands ? player.spr_idle : player.spr_move;
  if (!player.grounded) player.sprite = player.spr_fall;
}

// Both walk. The duel begins once both stand.
static void walk_to_mark(obj_vigilantebossOLD& boss) {
  obj_player& player = boss.target();
  const bool stands_there = boss.x == gunslingers_mark(), player_stands = player.x == players_mark();
  boss.movespeed = std::min(boss.movespeed + 0.5, 8.0);
  boss.hsp = 0;
  boss.x = Approach(boss.x, gunslingers_mark(), boss.movespeed);
  boss.scale_x = boss.way_to_centre();
  boss.sprite = stands_there ? boss.idlespr : boss.walkspr;
  if (!boss.grounded) boss.sprite = boss.fallspr;
  boss.frame_speed = stands_there ? 0.35 : step_rate(boss.movespeed);

  walk_to_players_mark(player, boss.movespeed);
  if (boss.x != gunslingers_mark() || !player_stands) return;
  boss.state = states::superattack;
  player.state = states::superattack;
  boss.duel.wait_for_cue();
}

// ---- The gunslinger's part ---------------------------------------------------------------------

// After a shot, the gunslinger puts his revolver away and stands.
static void pose_in_duel(obj_vigilantebossOLD& boss) {
  if (boss.sprite == spr_playerV_revolvershoot) {
    if (boss.at_last_frame()) boss.show(spr_playerV_revolverend);
    return;
  }
  const bool puts_revolver_away = boss.sprite == spr_playerV_revolverend && !boss.at_last_frame();
  if (!puts_revolver_away) boss.sprite = spr_playerV_idle;
}

// The player wins if he shoots before the cue has faded. Otherwise the gunslinger does.
static void fight_duel(obj_vigilantebossOLD& boss) {
  boss.hsp = 0;
  obj_player& player = boss.target();
  boss.duel.count_down(player);
  boss.duel.hold_player(player);
  pose_in_duel(boss);
  if (!boss.duel.cue_has_faded()) return;
  boss.duel.note_shot();
  boss.show(spr_playerV_revolvershoot);
  constexpr double damage = 150;
  fire(boss, damage);
}

// A shot in the duel does not throw him off his mark.
void obj_vigilantebossOLD::be_shot(Instance& bullet) {
  if (state != states::superattack) return par_boss::be_shot(bullet);
  destroy(bullet);
  constexpr double damage = 350;
  const int flies_right = 1;
  boss_hurt_noplayer(damage, flies_right);
  duel.wait_for_cue();
  targetstunned = 100;
  hithsp = hitvsp = 0;
  hitLag = 20;                     // frames
  hitstate = states::superattack;  // tells `boss_destroy` that he fell in the duel
}

static const AddedRows<MoveOf<obj_vigilantebossOLD>> gunslingers_duel = {
    {states::superattackstart, walk_to_mark, {.attacks = true}},
    {states::superattack, fight_duel, {.attacks = true}},
};

// ---- The cue -----------------------------------------------------------------------------------

void GunslingerDuel::wait_for_cue() {
  stage = waits_for_cue;
  frames_until_cue = 120 + chance.whole(0, 80);
}

// A shot has hit the player, and he has not got up yet.
static bool reels_from_shot(const obj_player& player) { return player.in(states::hit, states::thrown); }

void GunslingerDuel::count_down(const obj_player& player) {
  if (stage != waits_for_cue || reels_from_shot(player)) return;
  --frames_until_cue;
  if (frames_until_cue == 0) show_cue();
}

void GunslingerDuel::show_cue() {
  stage = cue_shows;
  auto& flash = make<obj_cloudeffect>(room_width() / 2, room_height() / 2);
  flash.sprite = spr_taunteffect;
  flash.frame_speed = 0.5;
  cue = flash;
}

bool GunslingerDuel::cue_has_faded() const { return stage == cue_shows && !cue; }

// ---- The player's part -------------------------------------------------------------------------

void GunslingerDuel::hold_player(obj_player& player) {
  const bool is_in_hit_stop = player.state == states::chainsaw;
  if (reels_from_shot(player) || is_in_hit_stop) return;
  if (player.state != states::superattack) {
    player.state = states::superattack;
    player.x = players_mark();
    player.sprite = player.spr_idle;
  }
  player.hsp = 0;
  player.xscale = 1;
  if (player.sprite == spr_player_pistolshot && player.at_last_frame()) player.sprite = spr_player_pistolidle;
  if (stage == waits_for_cue && player.sprite != spr_player_pistolshot) player.sprite = player.spr_idle;
  if (stage == cue_shows) let_player_shoot(player);
}

void GunslingerDuel::let_player_shoot(obj_player& player) {
  if (!player.key_slap2 && !player.key_jump && !pressed(bind::player_shoot)) return;
  note_shot();
  make<obj_shotgunbullet>(player.x + 20, player.y);
  player.show(spr_player_pistolshot);
}
