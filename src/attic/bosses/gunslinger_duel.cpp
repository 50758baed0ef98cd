// The gunslinger's duel, which ends his last phase. Player and gunslinger are in the same states then:
// `superattackstart` while they walk to their marks, and `superattack` while they duel.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "input/bindings.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- To the marks ------------------------------------------------------------------------------

static double players_mark() { return room_width() / 3; }
static double gunslingers_mark() { return room_width() - room_width() / 3; }

void obj_vigilantebossOLD::begin_duel() {
  targetstunned = 0;
  movespeed = 0;
  sprite = idlespr;
  state = walks_to_mark;
  destroy_all<obj_bosshitbox>();
  for (auto& player : all<obj_player>()) {
    player.state = states::superattackstart;
    player.movespeed = 0;
  }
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
void obj_vigilantebossOLD::walk_to_mark() {
  obj_player& player = target();
  const bool stands_there = x == gunslingers_mark(), player_stands = player.x == players_mark();
  movespeed = std::min(movespeed + 0.5, 8.0);
  hsp = 0;
  x = Approach(x, gunslingers_mark(), movespeed);
  scale_x = way_to_centre();
  sprite = stands_there ? idlespr : walkspr;
  if (!grounded) sprite = fallspr;
  frame_speed = stands_there ? 0.35 : step_rate(movespeed);

  walk_to_players_mark(player, movespeed);
  if (x != gunslingers_mark() || !player_stands) return;
  state = duels;
  player.state = states::superattack;
  duel.wait_for_cue();
}

// ---- The gunslinger's part ---------------------------------------------------------------------

// The player wins if he shoots before the cue has faded. Otherwise the gunslinger does.
void obj_vigilantebossOLD::fight_duel() {
  hsp = 0;
  obj_player& player = target();
  duel.count_down(player);
  duel.hold_player(player);
  pose_in_duel();
  if (!duel.cue_has_faded()) return;
  duel.note_shot();
  show(spr_playerV_revolvershoot);
  constexpr double damage = 150;
  fire(damage);
}

// After a shot, the gunslinger puts his revolver away and stands.
void obj_vigilantebossOLD::pose_in_duel() {
  if (sprite == spr_playerV_revolvershoot) {
    if (at_last_frame()) show(spr_playerV_revolverend);
    return;
  }
  const bool puts_revolver_away = sprite == spr_playerV_revolverend && !at_last_frame();
  if (!puts_revolver_away) sprite = spr_playerV_idle;
}

// A shot in the duel does not throw him off his mark.
void obj_vigilantebossOLD::be_shot(Instance& bullet) {
  if (state != duels) return par_boss::be_shot(bullet);
  destroy(bullet);
  constexpr double damage = 350;
  const int flies_right = 1;
  boss_hurt_noplayer(damage, flies_right);
  duel.wait_for_cue();
  targetstunned = 100;
  hithsp = hitvsp = 0;
  hitLag = 20;       // frames
  hitstate = duels;  // tells `boss_destroy` that he fell in the duel
}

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
