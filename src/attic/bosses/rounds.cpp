#include "attic/bosses/rounds.h"

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/prankster.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "input/bindings.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "presentation/camera.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_bosscontrollerOLD)
DEFINE_KIND(obj_vsscreen)
DEFINE_KIND(obj_bossdefeatflash)
DEFINE_KIND(obj_finishereffect)

constexpr int cut = 240;     // frames from the last blow until the fight is left, or the boss gets up
constexpr int ringing = 70;  // frames for which the bell rings

void obj_bosscontrollerOLD::create() {
  depth = -5;  // behind the fighters
  frame_speed = 0.35;
  cards_.foe_x = room_width();
}

bool obj_bosscontrollerOLD::has_lost_boss() const { return bossID != Ref<par_boss>{} && !bossID.exists(); }

// Whether the last blow still holds the fighter whom it has struck
bool obj_bosscontrollerOLD::holds_loser() const {
  if (player_hp > 0) return bossID.exists() && bossID.get()->state == states::hit;
  for (const auto& player : all<obj_player>())
    if (player.state == states::hit) return true;
  return false;
}

void obj_bosscontrollerOLD::step() {
  if (has_lost_boss()) {
    if (state != states::victory && !fakedeath) end_fight(states::victory);
  } else if (bossID.exists()) {
    par_boss& boss = *bossID.get();
    if (boss.finished && !fakedeath) show_last_blow(boss);
    else if (player_hp <= 0 && !boss.finished) lose(boss);
  }
  switch (state) {
    case states::arenaintro: return arenaintro();
    case states::arenaround: return arenaround();
    case states::normal: return fight();
    case states::transitioncutscene:
      destroy_all<obj_baddiespawner>();
      for (auto& enemy : all<obj_baddie>()) remove(enemy);
      if (holds_loser()) return;
      break;
    default: break;
  }
  fade_ = std::max(fade_ - 0.05, 0.0);
}

void obj_bosscontrollerOLD::alarm(int which) {
  if (which == flash_ends) cards_.flash = false;
  if (which != fight_ends) return;
  if (fakedeath) revive();
  else leave();
}

// ---- The cards ---------------------------------------------------------------------------------

void VersusCards::slide_in(Instance& owner, double foe_stops_at) {
  flames_y -= 4;
  title_y = Approach(title_y, 0, 5);
  player_x = Approach(player_x, 0, 5);
  foe_x = Approach(foe_x, foe_stops_at, 5);
  if (player_x < 0 || flashed) return;
  flash = flashed = true;
  owner.alarms[flash_ends] = 9;
}

void VersusCards::draw_flames(double width, double height) const {
  const int tile = spr_vs_flames->height;
  draw::sprite_tiled(spr_vs_flames, 0, 0, std::fmod(flames_y, tile), width, height + tile);
}

// Holds both fighters at their places until the cards have been seen.
void obj_bosscontrollerOLD::arenaintro() {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.xscale = player.x > room_width() / 2 ? -1 : 1;
    player.tint = white;
    player.hsp = 0;
  }
  for (auto& boss : all<par_boss>()) {
    boss.state = states::actor;
    boss.x = boss.start_x;
  }
  cards_.slide_in(*this, room_width() - spr_bosscontrollerOLD_card->width);
  if (--intro_buffer_ <= 0) state = states::arenaround;
}

// ---- Between the rounds ------------------------------------------------------------------------

void obj_bosscontrollerOLD::hold_player(obj_player& player) {
  if (player.in(states::hit, states::comingoutdoor) || exists<obj_fadeout>()) return;
  if (player.state != states::actor) {
    if (player.state == states::chainsaw) {
      player.x = player.hitX;
      player.y = player.hitY;
    }
    player.state = states::actor;
    player.movespeed = player.hsp = player.vsp = 0;
    player.visible = true;
    player.alpha = 1;
    player.xscale = player.x > room_width() / 2 ? -1 : 1;
  }
  state_player_arenaround(player);
}

// The player walks to the end of the arena that is nearer to him.
void state_player_arenaround(obj_player& player) {
  const bool left = player.x < room_width() / 2;
  const int way = left ? -1 : 1;
  const bool there = left ? player.x <= room_width() / 5 : player.x >= room_width() * 4 / 5;
  player.hsp = there ? 0 : 6 * way;
  player.xscale = there ? -way : way;
  player.sprite = there ? player.spr_idle : player.spr_move;
  if (!player.grounded) player.sprite = player.spr_fall;
  player.frame_speed = player.grounded && !there ? 0.6 : 0.35;
}

// The fighters walk to their ends of the arena, and the round's clock fills again.
void obj_bosscontrollerOLD::arenaround() {
  round_y_ = Approach(round_y_, 437, 7);
  round_x_ = 480 + (round_y_ > 437 ? chance_of_looks.whole(-1, 1) : 0);
  if (bell_buffer_ > 0) --bell_buffer_;
  else round_timer = std::min(round_timer + 60, round_timermax);
  if (timer_buffer <= 0) return begin_round();
  --timer_buffer;
  for (auto& bomb : all<obj_noisebossbomb>()) remove(bomb);
  for (auto& player : all<obj_player>()) hold_player(player);
  for (auto& boss : all<par_boss>())
    if (boss.state != states::arenaround) boss.end_round();
}

void obj_bosscontrollerOLD::begin_round() {
  if (startroundfunc) startroundfunc();
  round_timer = round_timermax;
  bell_buffer_ = 0;
  state = states::normal;
  for (auto& player : all<obj_player>()) player.state = states::normal;
  for (auto& boss : all<par_boss>())
    if (boss.state == states::arenaround) boss.state = states::normal;
}

// ---- A round -----------------------------------------------------------------------------------

bool in_super_attack() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::playersuperattack) return true;
  return false;
}

void obj_bosscontrollerOLD::fight() {
  round_y_ = Approach(round_y_, 641, 4);
  bg_super_y_ = std::fmod(bg_super_y_ - 20, 540);
  if (in_super_attack()) return;
  auto* player = first<obj_player1>();
  if (super >= supermax && player && bossID && pressed(bind::player_shoot)) return start_super_attack(*player);
  run_clock();
}

void obj_bosscontrollerOLD::start_super_attack(obj_player& player) {
  super = 0;
  if (bossID->outside_room()) {  // the player could not reach him there
    bossID->x = std::clamp<double>(bossID->x, room_width() / 8, room_width() * 7 / 8);
    bossID->y = player.y;
  }
  player.state = states::playersuperattack;
  player.superattackstate = states::transitioncutscene;
  player.bossID = bossID;
  player.hitLag = bossID->hitLag = 60;
  player.hitX = player.x;
  player.hitY = player.y;
  bossID->hitX = bossID->x;
  bossID->hitY = bossID->y;
  bossID->state = states::playersuperattack;
  bossID->sprite = bossID->stunfallspr;
  make<obj_finishereffect>(player.x, player.y).playerid = player;
}

void obj_bosscontrollerOLD::run_clock() {
  if (--round_timer > 0) return;
  destroy_all<obj_baddiespawner>();
  for (auto& minion : all<obj_noisey>()) remove(minion);
  if (endroundfunc) endroundfunc();
  if (round_count < round_max) end_round();
  else if (bossID.exists()) decide_on_points(*bossID.get());
}

void obj_bosscontrollerOLD::end_round() {
  ++round_count;
  state = states::arenaround;
  timer_buffer = 180;
  bell_buffer_ = ringing;
  for (auto& boss : all<par_boss>()) {
    boss.phase = std::min(boss.phase + 1, boss.max_phase);
    boss.end_round();
  }
}

// Ends a fight in which nobody has fallen: the fighter with the smaller share of his health left loses. In a tie, the
// player wins.
void obj_bosscontrollerOLD::decide_on_points(par_boss& boss) {
  if (boss.hp / boss.max_hp > player_hp / player_hpmax) {
    player_hp = 0;
    lose(boss);
    boss.show(boss.defeatplayerspr);
    return;
  }
  obj_player& winner = boss.lastplayerid ? *boss.lastplayerid : boss.target();
  winner.xscale = 1;
  winner.state = states::handstandjump;
  winner.movespeed = 10;
  winner.sprite = spr_player_groundedattack;
  winner.frame = chance.whole(0, winner.frames() - 1);
  boss.hp = 0;
  boss.boss_destroy(winner);
}

// ---- The end -----------------------------------------------------------------------------------

// Draws the white flash just behind the loser.
void obj_bosscontrollerOLD::show_last_blow(const Instance& loser) {
  depth = loser.depth + 1;
  state = states::transitioncutscene;
}

void obj_bosscontrollerOLD::lose(par_boss& boss) {
  if (state == states::gameover) return;
  if (state != states::transitioncutscene) {
    if (endroundfunc) endroundfunc();
    show_last_blow(boss.target());
    boss.player_destroy(boss.lastplayerid ? *boss.lastplayerid : boss.target());
  } else if (boss.state != states::chainsaw) {
    end_fight(states::gameover);
  }
}

void obj_bosscontrollerOLD::end_fight(int how) {
  state = how;
  alarms[fight_ends] = cut;
}

void obj_bosscontrollerOLD::pretend_death() {
  fakedeath = true;
  show_last_blow(*bossID);
  alarms[fight_ends] = cut;
}

void obj_bosscontrollerOLD::revive() {
  fakedeath = false;
  round_count = 1;
  round_max = 3;
  timer_buffer = 180;
  fade_ = 1;
  state = states::arenaround;
  for (auto& boss : all<par_boss>()) {
    boss.finished = false;
    boss.destroyable = true;
    boss.hp = boss.max_hp = std::floor(boss.max_hp / 2);
    boss.stunned = boss.targetstunned = 0;
    boss.phase = std::min(boss.phase + 1, boss.max_phase);
    boss.end_round();
    boss.vsp = -11;
  }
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

// ---- What is seen ------------------------------------------------------------------------------

void obj_bosscontrollerOLD::draw() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::playersuperattack && player.superattackstate == states::punch)
      for (int tile : {0, 1}) draw::sprite(spr_superattack_bg, 0, view.x, view.y + bg_super_y_ + 540 * tile);
  if (state != states::transitioncutscene && state != states::victory && state != states::gameover) return;
  draw::pen.alpha = fade_;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

static void draw_card(Sprite card, double frame, double x, bool flat, Colour colour) {
  draw::sprite(card, frame, x, draw::height() - card->height, {.effect = flat ? draw::flat(colour) : draw::Effect{}});
}

void obj_bosscontrollerOLD::draw_cards() const {
  const bool flat = cards_.are_shadows() || cards_.flash;
  const Colour colour = cards_.flash ? white : black;
  const double wider = draw::width() - screen_width;  // the picture may be wider than the usual screen
  cards_.draw_flames(draw::width(), draw::height());
  draw_card(in_his_looks(spr_vsvavazuz), 0, cards_.player_x, flat, colour);
  draw_card(spr_bosscontrollerOLD_card, bossID->portrait, cards_.foe_x + wider, flat, colour);
  const double shake_x = chance_of_looks.whole(-1, 1), shake_y = chance_of_looks.whole(-1, 1);
  draw::sprite(spr_vstitle, 0, wider / 2 + shake_x, cards_.title_y + shake_y,
               {.effect = cards_.flash ? draw::flat(white) : draw::Effect{}});
}

// A bar shows how much of the round is over. A hammer at its end comes nearer to the bell.
void obj_bosscontrollerOLD::draw_clock() const {
  constexpr double bar_x = 257, bar_y = 36, border = 8, full = 430;
  const double length = full * (round_timermax - round_timer) / round_timermax, filled = length + 6;
  const int tile = spr_bosstimer_barfill->width;
  for (double left = barfill_x_ - tile; left < filled; left += tile) {
    const double from = std::max(-left, 0.0), to = std::min<double>(filled - left, tile);
    if (to > from)
      draw::sprite_part(spr_bosstimer_barfill, 0, from, 0, to - from, 30, bar_x + border + left + from, bar_y + border);
  }
  draw::sprite(spr_bosstimer_bar, 0, bar_x, bar_y);
  const bool rings = bell_buffer_ > 0;
  if (!rings) draw::sprite(spr_bosstimer_hammer, 0, bar_x + 11 + length, bar_y + 12);
  const double swing = rings ? 1 + std::min(0.35 * (ringing - bell_buffer_), 4.0) : 0;
  draw::sprite(spr_bosscontrollerOLD_bell, swing, bar_x + full + 10, bar_y + 21);
}

void obj_bosscontrollerOLD::draw_super() const {
  constexpr double left = 64, top = 240, width = 136, height = 12;
  draw::pen.colour = {64, 64, 64};
  draw::rectangle(left, top, width, height);
  draw::pen.colour = {0, 255, 255};
  draw::rectangle(left, top, width * std::min(super / supermax, 1.0), height);
  draw::pen.colour = black;
  draw::outline(left, top, width, height);
  draw::pen.colour = white;
}

void obj_bosscontrollerOLD::draw_screen() {
  if (!bossID || bossID->finished || bossID->playerdestroyed) return;
  if (state == states::arenaintro) return draw_cards();
  barfill_x_ = std::fmod(barfill_x_ + 0.4, spr_bosstimer_barfill->width);
  draw::sprite(spr_bossrounds, std::min(round_count, 6) - 1, round_x_, round_y_);
  draw_clock();
  draw_super();
  draw_portraits();
}

// The faces of both fighters. A fighter who was struck pulls another face.
void obj_bosscontrollerOLD::draw_portraits() const {
  const auto* player = first<obj_player1>();
  const bool player_suffers = state == states::normal && player && player->in(states::hit, states::thrown);
  const bool boss_suffers = state == states::normal && bossID->in(states::hit, states::stun);
  draw::sprite(spr_round_boss_art, player_suffers, 113, 104, {.effect = player ? clothes_of(*player) : draw::Effect{}});
  draw::sprite(spr_round_boss_art, 2 + 2 * bossID->portrait + boss_suffers, 848, 104, {.scale_x = -1});
}

// ---- Loose pieces ------------------------------------------------------------------------------

void obj_vsscreen::create() {
  depth = -1000;
  stopped_ = freeze_all_but({&obj_vsscreen::kind});
  cards_.foe_x = room_width();
  alarms[over] = 300;
}

void obj_vsscreen::step() { cards_.slide_in(*this, 545); }

void obj_vsscreen::alarm(int which) {
  if (which == flash_ends) cards_.flash = false;
  if (which != over) return;
  thaw(stopped_);
  if (const auto* first_player = first<obj_player1>()) {
    const Point start{first_player->player_x, first_player->player_y};
    for (auto& player : all<obj_player>()) {
      player.x = start.x;
      player.y = start.y;
    }
  }
  remove(*this);
}

void obj_vsscreen::draw() {
  const double shake = chance_of_looks.whole(-1, 1), top = room_height() - 357;
  cards_.draw_flames(room_width(), room_height());
  const draw::Look look{.effect = cards_.flash ? draw::flat(white) : draw::Effect{}};
  const bool shadows = cards_.are_shadows();
  draw::sprite(shadows ? spr_vsvavazuzshadow : spr_vsvavazuz, 0, cards_.player_x, top, look);
  draw::sprite(shadows ? spr_vsnoiseshadow : spr_vsnoise, 0, cards_.foe_x, top, look);
  draw::sprite(spr_vstitle, 0, shake, cards_.title_y + shake, look);
}

void obj_bossdefeatflash::step() {
  fade -= 0.005;
  if (fade <= 0) remove(*this);
}
void obj_bossdefeatflash::draw() {
  draw::pen.alpha = fade;
  draw::rectangle(view.x, view.y, view.width, view.height);
}

void obj_finishereffect::create() {
  sprite = spr_super_start_fx;
  frame_speed = 0.35;
  depth = -8;
}
void obj_finishereffect::end_step() {
  if (!playerid) return;
  x = playerid->x;
  y = playerid->y;
}
