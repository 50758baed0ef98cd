// A hit on the player: when he is immune, what it costs, and his return after a fall out of the room.

#include "player/core/hurt.h"

#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "player/core/hardmode.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/hud/widgets.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_hurtstars)
DEFINE_KIND(obj_technicaldifficulty)

bool obj_player::scr_transformationcheck() const { return !is(traits::a_form); }

// ---- Being hurt --------------------------------------------------------------------------------

void obj_player::scr_hurtplayer(const Instance& source) {
  const int state_before = state;
  if (is_immune()) return;
  if (global.kungfu && take_kungfu_blow) return take_kungfu_blow(*this, source);
  if (isvavevar) {
    if (hurted || cutscene) return;
    fall_off_rat(source);
  } else if (lose_form()) {
    return;
  } else if (!take_hit(source)) {
    return;
  }
  pay_for_hit(source, state_before);
}

bool obj_player::is_immune() const {
  if (global.failcutscene || global.noisejetpack || holycross > 0 || invtime > 0) return true;
  const bool poses = state == states::animation && !isvavevar;  // the chef can be hurt in a pose, the rider cannot
  if (is(traits::out_of_play) && !poses) return true;
  if (in(states::chainsaw, states::parry, states::golf, states::slipbanan, states::ratmounthurt, states::supergrab,
         states::phase1hurt, states::phase2transition, states::debugstate))
    return true;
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

// True if a form or the shield takes the hit for the player.
bool obj_player::lose_form() {
  if (in(states::shotgundash, states::ghost) || (is(traits::knight) && !cutscene)) return true;
  if (state == states::ghostpossess) {
    if (!possessID || !possessID->parent_is<obj_baddie>()) return true;
    state = states::ghost;
    for (auto& enemy : all<obj_baddie>())
      if (enemy.is_controllable && enemy.state == states::ghostpossess && enemy.playerid == this) destroy(enemy);
    return true;
  }
  if (in(states::slipnslide, states::trickjump, states::chainsawbump, states::rideweenie) ||
      (state == states::bombpep && !hurted))
    return true;
  if (!pizzashield) return false;

  pizzashield = false;
  make<obj_sausageman_dead>(x, y).sprite = spr_pizzashield_collectible;
  hsp = -4 * xscale;
  vsp = -5;
  state = states::bump;
  sprite = spr_bump;
  be_safe(60, 120);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
  return true;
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

bool obj_player::take_hit(const Instance& source) {
  const bool sticks = in(states::cheesepep, states::cheesepepstickside, states::cheesepepstickup);
  if (cutscene || is(traits::in_pain) || state == states::grabbed || (hurted && !sticks)) return false;
  throw_off_costume(*this);
  const double faced = xscale;
  face(*this, source);
  if (exists<obj_hardmode>())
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
  return true;
}

// ---- What a hit costs --------------------------------------------------------------------------

// At every tenth hit, the television shows a special face, and a tip tells the number of hits.
static void count_hit(const obj_player& player) {
  constexpr Sprite milestones[] = {spr_tv_hurtmilestone1, spr_tv_hurtmilestone2, spr_tv_hurtmilestone3,
                                   spr_tv_hurtmilestone4, spr_tv_hurtmilestone5, spr_tv_hurtmilestone6,
                                   spr_tv_hurtmilestone7, spr_tv_hurtmilestone8, spr_tv_hurtmilestone9,
                                   spr_tv_hurtmilestone10};
  ++global.player_damage;
  const int hits = ++(player.isvavevar ? global.vavevar_damage : global.vavazuz_damage);
  tv_do_expression(player.isvavevar ? spr_tv_vavevarhurt : spr_tv_hurt);
  if (hits % 10 == 0 && hits <= 100) tv_do_expression(milestones[hits / 10 - 1]);

  const auto* television = first<obj_tv>();
  if (!television || television->expressionsprite == spr_tv_hurt || television->expressionsprite == spr_tv_vavevarhurt)
    return;
  create_transformation_tip(
      embed_value_string(lang_get_value(player.isvavevar ? "vavevarhurt" : "vavazuzhurt"), {hits}));
}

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
  count_hit(*this);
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

// ---- Falling out of the room -------------------------------------------------------------------

static void lose_the_level(obj_player& player) {
  if (lap_restarts_unasked()) {
    instance_create_unique<obj_respawnfade>(0, 0);
    return;
  }
  if (exists<obj_backtohub_fadeout>()) return;
  player.targetDoor = "HUB";
  scr_playerreset();
  if (auto* leader = first<obj_player1>()) {
    leader->frame = 0;
    leader->tint = white;
    leader->visible = true;
  }
  for (auto& everyone : all<obj_player>()) everyone.x = everyone.y = -1000;
  make<obj_backtohub_fadeout>();
  global.leveltorestart = {};
  global.leveltosave.clear();
}

void obj_player::fall_out_of_room() {
  if (state == states::gameover && y > 2 * room_height()) lose_the_level(*this);
  if (restartbuffer > 0) --restartbuffer;
  constexpr double above = 800, below = 300;  // pixels beyond the room's edges
  if (y >= -above && y <= room_height() + below) return;
  const bool travels = restartbuffer > 0 || arrives.by == Arrival::shaft || global.levelreset ||
                       in(states::gameover, states::gotoplayer, states::backtohub) ||
                       touching<obj_verticalhallway>() || leaving_room() || exists<obj_backtohub_fadeout>() ||
                       exists<obj_technicaldifficulty>();
  if (travels || in_one_of({"boss_zerodizaz", "tower_outside", "boss_zerodizazfinale"})) return;
  if (in_one_of({"Mainmenu", "Realtitlescreen", "Longintro", "Endingroom", "Johnresurrectionroom", "Creditsroom",
                 "rank_room"})) {
    state = states::titlescreen;
    x = y = -100;
    return;
  }

  shake(3, 3);
  if (state == states::ghostpossess) {
    state = states::ghost;
    sprite = spr_ghostidle;
  }
  notification_push(Notice::fell_out_of_room, {*this, state});
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, room_height() - 100);
  auto& screen = make<obj_technicaldifficulty>(x, y + 540);
  screen.playerid = this;
  const Sprite cards[] = {spr_technicaldifficulty_vavazuz1, spr_technicaldifficulty_vavazuz2,
                          spr_technicaldifficulty_vavazuz3};
  screen.sprite = isvavevar ? spr_technicaldifficulty_vavevar : in_his_looks(chance_of_looks.one_of(cards));
  state = states::actor;
  visible = false;
  hsp = 0;
  vsp = 10;
}

// Chasers go back to where they started.
static void send_back_chasers() {
  for (auto& ghost : all<obj_ghostfollow>()) {
    ghost.x = ghost.start_x;
    ghost.y = ghost.start_y;
  }
}

void obj_technicaldifficulty::create() {
  alarms[0] = 80;  // frames until static covers the picture again
  sound_event_one_shot("event:/sfx/ui/tvswitch");
  for (auto& player : all<obj_player>()) player.state = states::actor;
}

void obj_technicaldifficulty::step() {
  if (alarms[0].running())
    for (auto& player : all<obj_player>()) {
      player.state = states::actor;
      player.hsp = player.vsp = 0;
    }
  if (!static_shows_) return;
  static_frame_ += 0.35 * static_direction_;
  if (static_direction_ > 0 && reached(static_frame_, spr_tvstatic->frames - 1)) {
    static_shows_ = false;
    send_back_chasers();
  }
  if (static_direction_ < 0 && sunk_to(static_frame_, 0)) destroy(*this);
}

void obj_technicaldifficulty::alarm(int) {
  static_shows_ = true;
  static_direction_ = -1;
  static_frame_ = spr_tvstatic->frames - 1;
  sound_event_one_shot("event:/sfx/ui/tvswitchback");
  send_back_chasers();
  if (!playerid) return;
  playerid->state = playerid->plain_state();
  playerid->visible = true;
  playerid->x = playerid->roomstartx;
  playerid->y = playerid->roomstarty;
  playerid->landAnim = false;
}

void obj_technicaldifficulty::draw_screen() {
  if (static_shows_) return calc_fit(1).draw_sprite_fit(spr_tvstatic, static_frame_, 0, 0);
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw::clear({216, 104, 160});
  const auto* player = first<obj_player1>();
  const draw::Effect clothes = player ? clothes_of(*player) : draw::Effect{};
  fit.draw_sprite_fit(spr_technicaldifficulty_bg, 0, 0, 0);
  draw::sprite(sprite, 0, fit.get_fit_x(300), fit.get_fit_y(352),
               {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale, .effect = clothes});
}
