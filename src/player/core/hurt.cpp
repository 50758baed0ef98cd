// A hit on the player: when he is safe, what happens to him, and what it costs.

#include "player/core/hurt.h"

#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "player/core/hardmode.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

// ---- When a hit does nothing -------------------------------------------------------------------

// Nothing hurts this player, whichever character he is.
static bool is_immune(const obj_player& player) {
  if (global.failcutscene || exists<Truce>()) return true;       // nobody can be hurt
  if (global.noisejetpack || player.holycross > 0) return true;  // a power protects him
  if (player.invtime > 0 || player.is(traits::safe)) return true;
  const bool flies_by_jetpack = player.sprite == spr_player_jetpackstart2;
  const bool parries = player.taunt_parries() || exists<obj_parryhitbox>();
  // A pose is out of play, but the chef and the prankster can be hurt in it. Only the rider cannot.
  const bool can_be_hurt_in_pose = player.state == states::animation && !player.isvavevar;
  const bool is_out_of_play = player.is(traits::out_of_play) && !can_be_hurt_in_pose;
  return flies_by_jetpack || parries || is_out_of_play || shows_supertaunt(player);
}

// Forms that nothing hurts. Armour protects once it is on, and a bomb as long as the player was not hurt before.
static bool is_spared_by_form(const obj_player& player) {
  const bool wears_armour = player.is(traits::knight) && !player.cutscene;
  const bool carries_bomb = player.state == states::bombpep && !player.hurted;
  return player.is(traits::safe_on_foot) || wears_armour || carries_bomb;
}

// A player who was hurt a moment ago feels no other hit, unless he sticks in cheese.
static bool feels_hit(const obj_player& player) {
  if (player.cutscene || player.is(traits::in_pain) || player.state == states::grabbed) return false;
  return !player.hurted || player.in(states::cheesepep, states::cheesepepstickside, states::cheesepepstickup);
}

// ---- The stars that fly off a player who is hurt -----------------------------------------------

struct obj_hurtstars : Thing {
  KIND(obj_hurtstars, Thing)
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;

 private:
  enum Alarms { vanishes };
  int direction_x = 1, direction_y = 1;  // 1: right, down; -1: left, up
  double shake = 0;                      // pixels, chosen anew every frame
};
DEFINE_KIND(obj_hurtstars)

void obj_hurtstars::create() {
  sprite = spr_hurtstars;
  frame = chance_of_looks.whole(0, 4);
  frame_speed = 0;
  angle = chance_of_looks.real(0, 360);
  hsp = chance_of_looks.real(5, 10);
  vsp = chance_of_looks.real(5, 10);
  direction_x = chance_of_looks.one_of({1, -1});
  direction_y = chance_of_looks.one_of({1, -1});
  alarms[vanishes] = 30;  // frames
}

void obj_hurtstars::step() {
  x += hsp * direction_x + shake;
  y += vsp * direction_y + shake;
  shake = chance_of_looks.real(-1, 1);
  hsp = Approach(hsp, 0, 0.25);
  vsp = Approach(vsp, 0, 0.25);
}

// ---- What a hit does ---------------------------------------------------------------------------

struct Recovery {
  int pain;    // frames until the player can move again, if he has not landed before
  int safety;  // frames until he can be hurt again
};
static void begin_recovery(obj_player& player, const Recovery& recovery) {
  player.alarms[obj_player::hurt_ends] = recovery.pain;
  player.alarms[obj_player::safety_ends] = recovery.safety;
  player.hurted = true;
}

static void face(obj_player& player, const Instance& source) {
  if (const int side = sign(source.x - player.x)) player.xscale = side;
}

void throw_off_costume(obj_player& player) {
  auto piece = [&](Sprite sprite, double frame) { create_debris(player.x, player.y, sprite).frame = frame; };
  if (player.state == states::animatronic) {
    for (int i = 0; i < 3; ++i) piece(spr_pepanimatronic_debris, i);
  } else if (player.is(traits::in_barrel)) {
    for (int i = 0; i < 4; ++i) piece(spr_barrel_debris, i);
  } else if (player.is(traits::with_hen)) {
    sound_event_one_shot_3d("event:/sfx/duva/mortdead", player.x, player.y);
    create_debris(player.x, player.y - 40, spr_duva_dead);
  } else if (player.in(states::trashjump, states::trashroll) && !player.surfs()) {
    piece(spr_trash_debris, 0);
  }
}

static void fall_off_rat(obj_player& player, const Instance& source) {
  throw_off_costume(player);
  face(player, source);
  if (chance_to_speak()) sound_event_one_shot_3d("event:/sfx/voice/gushurt", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", player.x, player.y);
  player.state = states::ratmounthurt;
  player.movespeed = 6;
  player.vsp = -9;
  player.flash = true;
  begin_recovery(player, {.pain = 100, .safety = 150});
  player.alarms[obj_player::blink_off] = 2;
  make<obj_spikehurteffect>(player.x, player.y);
}

// The hit kills the enemy that the ghost possesses, and the ghost comes out of it. In an enemy whose kind derives
// from another one's, the ghost is safe.
static void leave_host(obj_player& player) {
  if (!player.possessID || !player.possessID->parent_is<obj_baddie>()) return;
  player.state = states::ghost;
  for (auto& enemy : all<obj_baddie>())
    if (enemy.is_controllable && enemy.state == states::ghostpossess && enemy.playerid == player) destroy(enemy);
}

static void lose_shield(obj_player& player) {
  player.pizzashield = false;
  make<obj_sausageman_dead>(player.x, player.y).sprite = spr_pizzashield_collectible;
  player.hsp = -4 * player.xscale;
  player.vsp = -5;
  player.state = states::bump;
  player.sprite = player.spr_bump;
  begin_recovery(player, {.pain = 60, .safety = 120});
  sound_event_one_shot_3d("event:/sfx/pep/hurt", player.x, player.y);
}

static void take_hit(obj_player& player, const Instance& source) {
  throw_off_costume(player);
  const double faced = player.xscale;
  face(player, source);
  if (exists<obj_hardmode>()) cool_by_one_level();
  player.pistolanim = {};
  scr_sleep(100);  // milliseconds
  sound_event_one_shot_3d("event:/sfx/pep/hurt", player.x, player.y);
  if (chance_to_speak()) scr_event_soundeffect(player.snd_voicehurt, player.x, player.y);
  make<obj_bangeffect>(player.x, player.y);
  make<obj_spikehurteffect>(player.x, player.y);
  for (int i = 0; i < 5; ++i) make<obj_hurtstars>(player.x, player.y);

  begin_recovery(player, {.pain = 100, .safety = 150});
  player.state = states::hurt;
  const bool hit_from_behind = player.xscale == -faced;  // it has turned him round
  player.show(hit_from_behind ? player.spr_hurtjump : player.spr_hurt);
  player.movespeed = 8;
  player.vsp = -14;
  player.flash = true;
}

// ---- What a hit costs --------------------------------------------------------------------------

// Returns how often this character has been hurt.
static int count_hit(const obj_player& player) {
  int& hits = player.isvavevar ? global.vavevar_damage : global.vavazuz_damage;
  ++hits;
  ++global.player_damage;
  return hits;
}

// Up to the hundredth hit, every tenth one has a face of its own.
static void show_hit_on_television(const obj_player& player, int hits) {
  constexpr Sprite milestones[] = {spr_tv_hurtmilestone1, spr_tv_hurtmilestone2, spr_tv_hurtmilestone3,
                                   spr_tv_hurtmilestone4, spr_tv_hurtmilestone5, spr_tv_hurtmilestone6,
                                   spr_tv_hurtmilestone7, spr_tv_hurtmilestone8, spr_tv_hurtmilestone9,
                                   spr_tv_hurtmilestone10};
  tv_do_expression(player.isvavevar ? spr_tv_vavevarhurt : spr_tv_hurt);
  if (hits % 10 == 0 && hits <= 100) tv_do_expression(milestones[hits / 10 - 1]);
}

// Whether the television shows another face than that of a plain hit
static bool television_shows_other_face() {
  const auto* television = first<obj_tv>();
  return television && television->expressionsprite != spr_tv_hurt &&
         television->expressionsprite != spr_tv_vavevarhurt;
}

// Tells the number of hits in a tip.
static void tell_hits(const obj_player& player, int hits) {
  const auto text = lang_get_value(player.isvavevar ? "vavevarhurt" : "vavazuzhurt");
  create_transformation_tip(embed_value_string(text, {hits}))->counts_hurts = true;
}

static void lose_toppings(const obj_player& player) {
  for (int i = 0; i < 10; ++i) {
    auto& topping = make<obj_pizzaloss>(player.x, player.y);
    if (player.is_chef())
      topping.sprite =
          chance.one_of({spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4, spr_collecticon5});
  }
}

// In a fight a hit costs no points, but toppings fly all the same. In a delivery of pizzas it costs neither.
static void lose_points(const obj_player& player) {
  if (global.pizzadelivery) return;
  const int price = exists<Fight>() ? 0 : 50 * (global.stylethreshold + 1);
  if (price > 0 && global.collect > 0) make<obj_negativenumber>().number = concat("-", price);
  global.collect = std::max(global.collect - price, 0);
  if (global.collect > 0) lose_toppings(player);
}

static void pay_for_hit(obj_player& player, const Instance& source, int state_before) {
  notification_push(Notice::player_hurt, {player, state_before, source.own_kind()});
  global.combotime -= 25;
  const int hits = count_hit(player);
  show_hit_on_television(player, hits);
  if (television_shows_other_face()) tell_hits(player, hits);
  lose_points(player);
  for (auto& fight : all<Fight>()) fight.lose_pips();
}

// ---- The hit -----------------------------------------------------------------------------------

void obj_player::scr_hurtplayer(const Instance& source) {
  const int state_before = state;
  if (is_immune(*this)) return;
  if (global.kungfu && take_kungfu_blow) return take_kungfu_blow(*this, source);
  if (isvavevar) {
    if (hurted || cutscene) return;
    fall_off_rat(*this, source);
  } else {
    if (is_spared_by_form(*this)) return;
    if (state == states::ghostpossess) return leave_host(*this);
    if (pizzashield) return lose_shield(*this);
    if (!feels_hit(*this)) return;
    take_hit(*this, source);
  }
  pay_for_hit(*this, source, state_before);
}

bool obj_player::gets_hurt_by(const Instance& source) {
  const int before = state;
  scr_hurtplayer(source);
  return state != before;
}
