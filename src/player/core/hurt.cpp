// A hit on the player: when he is safe, what happens to him, and what it costs.

#include "player/core/hurt.h"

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

DEFINE_KIND(obj_hurtstars)

// ---- Being hurt --------------------------------------------------------------------------------

void obj_player::scr_hurtplayer(const Instance& source) {
  const int state_before = state;
  if (is_immune()) return;
  if (global.kungfu && take_kungfu_blow) return take_kungfu_blow(*this, source);
  if (isvavevar) {
    if (hurted || cutscene) return;
    fall_off_rat(source);
  } else {
    if (is_spared_by_form()) return;
    if (state == states::ghostpossess) return leave_host();
    if (pizzashield) return lose_shield();
    if (!feels_hit()) return;
    take_hit(source);
  }
  pay_for_hit(source, state_before);
}

bool obj_player::is_immune() const {
  const bool has_power = global.noisejetpack || holycross > 0;
  const bool is_safe_in_move = invtime > 0 || is(traits::safe);
  if (global.failcutscene || has_power || is_safe_in_move) return true;
  const bool poses = state == states::animation && !isvavevar;  // the chef can be hurt in a pose, the rider cannot
  if (is(traits::out_of_play) && !poses) return true;
  const bool parries = (state == states::backbreaker && parrytimer > 0) || exists<obj_parryhitbox>();
  return parries || shows_supertaunt() || sprite == spr_player_jetpackstart2 || exists<Truce>();
}

static void face(obj_player& player, const Instance& source) {
  if (const int side = sign(source.x - player.x)) player.xscale = side;
}

void obj_player::fall_off_rat(const Instance& source) {
  throw_off_costume(*this);
  face(*this, source);
  if (chance_of_sound.whole(0, 100) <= 50) sound_event_one_shot_3d("event:/sfx/voice/gushurt", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
  state = states::ratmounthurt;
  movespeed = 6;
  vsp = -9;
  flash = true;
  be_safe(100, 150);
  alarms[blink_off] = 2;
  make<obj_spikehurteffect>(x, y);
}

void obj_player::be_safe(int hurt_frames, int safe_frames) {
  alarms[hurt_ends] = hurt_frames;
  alarms[safety_ends] = safe_frames;
  hurted = true;
}

bool obj_player::is_spared_by_form() const {
  return is(traits::hardy) || (is(traits::knight) && !cutscene) || (state == states::bombpep && !hurted);
}

// The hit kills the enemy that the ghost possesses, and the ghost comes out of it.
void obj_player::leave_host() {
  if (!possessID || !possessID->parent_is<obj_baddie>()) return;
  state = states::ghost;
  for (auto& enemy : all<obj_baddie>())
    if (enemy.is_controllable && enemy.state == states::ghostpossess && enemy.playerid == this) destroy(enemy);
}

void obj_player::lose_shield() {
  pizzashield = false;
  make<obj_sausageman_dead>(x, y).sprite = spr_pizzashield_collectible;
  hsp = -4 * xscale;
  vsp = -5;
  state = states::bump;
  sprite = spr_bump;
  be_safe(60, 120);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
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

// A player who was hurt a moment ago feels no other hit, unless he sticks in cheese.
bool obj_player::feels_hit() const {
  const bool sticks = in(states::cheesepep, states::cheesepepstickside, states::cheesepepstickup);
  return !cutscene && !is(traits::in_pain) && state != states::grabbed && (!hurted || sticks);
}

void obj_player::take_hit(const Instance& source) {
  throw_off_costume(*this);
  const double faced = xscale;
  face(*this, source);
  if (exists<obj_hardmode>())  // the heat drops by one level
    global.heatmeter_count = (global.heatmeter_threshold - 1) * global.heatmeter_threshold_count;
  pistolanim = {};
  scr_sleep(100);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
  if (chance_of_sound.whole(0, 100) <= 50) scr_event_soundeffect(snd_voicehurt, x, y);
  make<obj_bangeffect>(x, y);
  make<obj_spikehurteffect>(x, y);
  for (int i = 0; i < 5; ++i) make<obj_hurtstars>(x, y);

  be_safe(100, 150);
  state = states::hurt;
  sprite = xscale == -faced ? spr_hurtjump : spr_hurt;
  frame = 0;
  movespeed = 8;
  vsp = -14;
  flash = true;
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

// Tells the number of hits in a tip, unless the television shows the face of a plain hit.
static void tell_hits(const obj_player& player, int hits) {
  const auto* television = first<obj_tv>();
  if (!television || television->expressionsprite == spr_tv_hurt || television->expressionsprite == spr_tv_vavevarhurt)
    return;
  create_transformation_tip(
      embed_value_string(lang_get_value(player.isvavevar ? "vavevarhurt" : "vavazuzhurt"), {hits}));
}

// In a fight a hit costs no points, but toppings fly all the same.
static void lose_points(const obj_player& player) {
  if (global.pizzadelivery) return;
  const bool fight = exists<Fight>();
  const int price = fight ? 0 : 50 * (global.stylethreshold + 1);
  if (!fight && global.collect > 0) make<obj_negativenumber>(player.x, player.y).number = concat("-", price);
  global.collect = std::max(global.collect - price, 0);
  if (global.collect == 0) return;
  for (int i = 0; i < 10; ++i) {
    auto& topping = make<obj_pizzaloss>(player.x, player.y);
    if (player.character == "P")
      topping.sprite = chance.one_of({spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4,
                                      spr_collecticon5});
  }
}

void obj_player::pay_for_hit(const Instance& source, int state_before) {
  notification_push(Notice::player_hurt, {*this, state_before, source.own_kind()});
  global.combotime -= 25;
  const int hits = count_hit(*this);
  show_hit_on_television(*this, hits);
  tell_hits(*this, hits);
  lose_points(*this);
  for (auto& fight : all<Fight>()) fight.lose_pips();
}

void obj_hurtstars::create() {
  sprite = spr_hurtstars;
  frame = chance_of_looks.whole(0, 4);
  frame_speed = 0;
  angle = chance_of_looks.real(0, 360);
  hsp = chance_of_looks.real(5, 10);
  vsp = chance_of_looks.real(5, 10);
  direction_x_ = chance_of_looks.one_of({1, -1});
  direction_y_ = chance_of_looks.one_of({1, -1});
  alarms[0] = 30;  // frames until it vanishes
}
void obj_hurtstars::alarm(int) { destroy(*this); }
void obj_hurtstars::step() {
  x += hsp * direction_x_ + shake_;
  y += vsp * direction_y_ + shake_;
  shake_ = chance_of_looks.real(-1, 1);
  hsp = Approach(hsp, 0, 0.25);
  vsp = Approach(vsp, 0, 0.25);
}
