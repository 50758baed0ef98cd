/*
 * Runs a boss fight from the versus cards to the rank, and draws both health bars. `step` hands
 * each frame to the intro, the fight or the victory, as `state` says. The fight copies the boss's
 * health into his bar and decides who has won; `celebrate`, `drop_key` and `start_victory` then
 * lead on to the victory, which turns the remaining pips into hats. `lose_pips` and `gain_pip`
 * change `player_hp`, which both the bar and the outcome depend on. Pips have places on the screen
 * but flying cards have places in the room, so `view` is added or subtracted between them.
 */
#include "bosses/floor/controller.h"

#include "bosses/final/uprising.h"
#include "bosses/floor/boss.h"
#include "bosses/floor/cards.h"
#include "bosses/floor/defeat.h"
#include "bosses/floor/dummy.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/rank.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_bosscontroller)

// ---- Pips --------------------------------------------------------------------------------------

static Point place_of(int slot, int layer, const PipGrid& grid) {
  // Slots fill a row from the left before the next row begins: with 4 columns, slot 5 is in column
  // 1 of row 1. Each higher layer lies 3 pixels further up and left, so the one below still shows.
  const int column = slot % grid.columnmax, row = slot / grid.columnmax;
  return {grid.x + column * grid.xpad - 3 * layer, grid.y + row * grid.ypad - 3 * layer};
}

// Pips count from 1, and 0 gives the first place too. Layers are rounded up: with 8 slots and a
// capacity of 10 there are 2, so pip 9 is the first of the second layer, and pip 17 has no place.
// A capacity of 0 gives no place at all.
std::optional<Point> scr_bosscontroller_get_health_pos(int n, const PipGrid& grid, int capacity) {
  const int slot = std::max(n - 1, 0), layers = (capacity + grid.slots() - 1) / grid.slots();
  if (slot >= layers * grid.slots()) return {};
  return place_of(slot % grid.slots(), slot / grid.slots(), grid);
}

static draw::Effect players_colours() {
  const auto* player = first<obj_player1>();
  return clothes(chefs_palette(), player ? player->paletteselect : 1, global.palettetexture);
}

// Draws a health bar. `colours_of` gives each layer its colours. Lost pips of the lowest layer are black.
template <class Colours>
static void scr_bosscontroller_draw_health(Sprite pip, double frame, int hp, int capacity, const PipGrid& grid,
                                           double alpha, Colours colours_of) {
  for (int layer = 0; layer * grid.slots() < capacity; ++layer)
    for (int slot = 0; slot < grid.slots(); ++slot) {
      const bool left = layer * grid.slots() + slot < hp;
      // Pips are filled in order, so the first lost one above the lowest layer means that the rest
      // are lost too, and the whole drawing can end. With 10 pips and 8 slots, it ends at the
      // third slot of the second layer.
      if (!left && layer > 0) return;
      const Point at = place_of(slot, layer, grid);
      draw::sprite(pip, std::fmod(frame, pip->frames), at.x, at.y,
                   {.tint = left ? white : black, .alpha = alpha, .effect = colours_of(layer)});
    }
}

PipGrid obj_bosscontroller::boss_grid_here() const {
  // Keeps the bar's distance from the right edge: a picture 80 pixels wider than `screen_width`
  // moves it 80 to the right.
  PipGrid grid = boss_grid;
  grid.x += draw::width() - screen_width;
  return grid;
}

draw::Effect obj_bosscontroller::boss_colours(int layer) const {
  return boss_hpsprite == spr_pip_fakepep ? players_colours() : clothes(spr_pip_palette, layer);
}

void obj_bosscontroller::scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours) {
  const double any = chance_of_looks.whole(0, pip->frames - 1);
  particlelist_.push_back({.sprite = pip, .frame = any, .x = at.x, .y = at.y, .hsp = 8.0 * way, .vsp = -6,
                           .effect = colours, .falls = true});
}
void obj_bosscontroller::scr_bosscontroller_particle_anim(Point at) {
  particlelist_.push_back({.sprite = spr_pip_appear, .x = at.x, .y = at.y});
}

// ---- The room ----------------------------------------------------------------------------------

obj_bosscontroller::obj_bosscontroller()
    : bossspr(spr_vs_portrait_noise),
      playerspr(spr_vs_portrait_player),
      vstitle(spr_vs_title_noise),
      backdrop(spr_vs_flames),
      boss_hpsprite(spr_pip_dizirozad) {
  frame_speed = 0;
}

void obj_bosscontroller::create() {
  // If another controller is found first, as when a fight goes on in the next room, this one
  // leaves before the resets below. The hats and hits counted so far are thus kept.
  if (first<obj_bosscontroller>() != this) return remove(*this);
  global.bossplayerhurt = false;
  global.playerhit = global.extrahats = global.hats = 0;
}

void obj_bosscontroller::room_start() {
  persistent = false;
  // A controller that came along from the last room starts here with the pips that the player has
  // left, so the bar shrinks to that size.
  player_maxhp = player_hp;
  boss_prevhp = boss_hp = scr_boss_hp();
  playerx_ = -playerspr->width;
  bossx_ = draw::width() + bossspr->width;
  destroy_all<obj_pigtotal>();
  // The flag is read before it is set, so the cards show on the first visit and are skipped while
  // it stays set.
  const bool knows_cards = global.bossintro;
  global.bossintro = true;
  if (knows_cards && current_room() != "rank_room") skip_cards();
}

void obj_bosscontroller::skip_cards() {
  state = states::normal;
  alarms[music_starts] = 2;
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

static void start_fight_music() {
  const auto* controller = first<obj_music>();
  if (controller && controller->music) sound_event_instance_play(controller->music->event);
}

void obj_bosscontroller::alarm(int which) {
  if (which == key_drops) drop_key();
  if (which == flash_ends) layer("Backgrounds_1").visible = false;
  if (which == music_starts) start_fight_music();
}

void obj_bosscontroller::step() {
  frame += 0.35;
  const auto* boss = first<Boss>();
  // Bars vanish at once when the boss hides them, but take about ten frames to fade in again. The
  // cards and cans in the arena follow the same value.
  alpha = boss && boss->hides_bars() ? 0 : Approach(alpha, 1, 0.1);
  for (auto& card : all<obj_hppickup>()) card.alpha = alpha;
  for (auto& can : all<obj_targetguy>()) can.alpha = alpha;
  if (state == states::arenaintro) scr_bosscontroller_intro();
  else if (state == states::normal) scr_bosscontroller_normal();
  else scr_bosscontroller_victory();
}

// ---- The cards ---------------------------------------------------------------------------------

static constexpr int cards_last = 300;

void obj_bosscontroller::hold_everybody() {
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.tint = white;
    player.hsp = player.vsp = player.movespeed = 0;
    player.flash = false;
    player.x = player.roomstartx;
  }
  auto* boss = bossID ? bossID.get()->as<Boss>() : nullptr;
  if (!boss) return;
  // This runs in each frame of the intro. Without the test, the second frame would store `actor`
  // as the state to return to, and the boss would never begin to fight.
  if (boss->state != states::actor) bossintrostate_ = boss->state;
  boss->state = states::actor;
  boss->x = boss->start_x;
  boss->y = boss->start_y;
  boss->hsp = boss->vsp = 0;
}

// Two shadows slide in from both sides. When they meet the screen turns white, and the cards appear.
void obj_bosscontroller::scr_bosscontroller_intro() {
  hold_everybody();
  flamey_ -= 4;
  introshake_ = std::max(introshake_ - 0.5, 0.0);
  // A running buffer holds the present stage. Once the cards have stood for `cards_last` frames,
  // the last branch below starts the fight.
  if (arenabuffer_ > 0) {
    --arenabuffer_;
  } else if (arenastate_ == player_comes) {
    // The gap shrinks by a tenth in each frame: a shadow that starts at -500 is within 10 pixels
    // of its place after 38 frames. The boss's shadow closes its own gap in the same way.
    playerx_ *= 0.9;
    if (playerx_ > -10) arenastate_ = boss_comes;
  } else if (arenastate_ == boss_comes) {
    bossx_ += (draw::width() - bossx_) / 10;
    if (bossx_ >= draw::width() + 10) return;
    arenastate_ = they_clash;
    sound_event_one_shot("event:/sfx/misc/versusscreen");
  } else if (arenastate_ == they_clash) {
    // The white is full at 1, after 50 frames, and the count goes on to 2, so the screen stays
    // white for 50 more before the cards replace it.
    whitefade_ += 0.02;
    if (!reached(whitefade_, 2)) return;
    whitefade_ = 0;
    arenastate_ = cards_show;
    arenabuffer_ = cards_last;
    introshake_ = 20;
  } else {
    state = states::normal;
    if (auto* boss = bossID ? bossID.get()->as<Boss>() : nullptr) {
      boss->skipintro = false;
      boss->state = bossintrostate_;
    }
    start_fight_music();
  }
}

static void draw_standing(Sprite portrait, double x, double y, const draw::Effect& effect) {
  draw::sprite(portrait, 0, x, y, {.effect = effect});
}

void obj_bosscontroller::draw_shadows() const {
  draw::clear(white);
  draw_standing(in_his_looks(playerspr), playerx_, draw::height(), draw::flat(black));
  draw_standing(bossspr, bossx_, draw::height(), draw::flat(black));
  draw::pen.alpha = whitefade_;
  draw::rectangle(0, 0, draw::width(), draw::height());
}

// A portrait may have a second picture, which shows who the boss really is. It flickers through every two seconds.
static double glitchalpha(int shown) {
  constexpr int first = 40, every = 130, lasts = 10;  // frames
  // The second picture is full at frame 40, half gone at 45 and gone at 50, then comes again at
  // 170 and 300. Before frame 40 the remainder is negative, which the test for `first` below
  // covers.
  const int since = (shown - first) % every;
  return shown < first || since > lasts ? 0 : 1 - since / 10.0;
}

void obj_bosscontroller::draw_cards() const {
  const double width = draw::width(), height = draw::height();
  auto shaken = [this] { return chance_of_looks.real(-introshake_, introshake_); };
  const double dx = shaken(), dy = shaken();
  // `flamey_` keeps falling, and the remainder holds the offset within one height of the backdrop.
  // The extra height covers the strip that a negative offset would leave bare at the bottom.
  draw::sprite_tiled(backdrop, 0, 0, std::fmod(flamey_, backdrop->height), width, height + backdrop->height);
  const bool copy = bossspr == spr_vs_portrait_fakepep || bossspr == spr_vs_portrait_fakepepintro;
  // The shake moves the portraits only outwards, so no gap opens between them and the edges. With
  // a `dx` of -12 the player's goes 12 to the left while the boss's stays; with 12 it is the other
  // way round.
  const double low = height + std::max(dy, 0.0);
  const double left = std::min(dx, 0.0), right = width + std::max(dx, 0.0);
  draw_standing(in_his_looks(playerspr), left, low, players_colours());
  draw_standing(bossspr, right, low, copy ? players_colours() : draw::Effect{});
  if (bossspr->frames > 1)
    draw::sprite(bossspr, 1, right, low, {.alpha = glitchalpha(cards_last - arenabuffer_)});
  const double title_x = width / 2 - 480, title_y = height / 2 - 270;  // the title is 960 x 540
  draw::sprite(vstitle, 0, title_x + dx + chance_of_looks.whole(-1, 1), title_y + dy + chance_of_looks.whole(-1, 1));
}

// ---- The fight ---------------------------------------------------------------------------------

int obj_bosscontroller::scr_boss_hp() const {
  const auto* boss = first<Boss>();
  if (boss && boss->zadivadaz) return boss->pips_of_many_blows();
  // Without a boss, the comparison gives one pip in the hallway and none elsewhere.
  return boss ? boss->boss_func() : current_room() == "boss_fakepephallway";
}

void obj_bosscontroller::scr_bosscontroller_normal() {
  boss_hp = scr_boss_hp();
  follow_bar();
  // The outcome is decided once. Otherwise `celebrate` would run in each frame and keep setting
  // the key's alarm back to 480. A win is tested before a defeat, so the player wins if both fall
  // in the same frame.
  if (bossdead || exists<obj_bossplayerdeath>()) return;
  if (boss_is_gone()) celebrate();
  else if (player_hp <= 0) make<obj_bossplayerdeath>();
}

// Lost pips vanish at once. New ones appear one by one.
void obj_bosscontroller::follow_bar() {
  // However many pips a blow takes, one piece flies off, from the first place that is now empty.
  // With 8 slots, a fall from 10 to 7 throws pip 8, in the colours of layer 0.
  if (boss_prevhp > boss_hp) {
    boss_prevhp = boss_hp;
    const PipGrid grid = boss_grid_here();
    if (const auto at = scr_bosscontroller_get_health_pos(boss_hp + 1, grid, boss_maxhp))
      scr_bosscontroller_particle_hp(boss_hpsprite, *at, -1, boss_colours(boss_hp / grid.slots()));
  } else if (boss_prevhp < boss_hp && --boss_prevhpbuffer_ < 0) {
    // The count must fall below 0, so the next pip appears 11 frames after this one.
    boss_prevhpbuffer_ = 10;
    if (const auto at = scr_bosscontroller_get_health_pos(++boss_prevhp, boss_grid_here(), boss_maxhp))
      scr_bosscontroller_particle_anim({at->x - 30, at->y - 30});
  }
}

bool obj_bosscontroller::boss_is_gone() const {
  const auto* player = first<obj_player1>();
  // Without a player there is no win, and `celebrate` relies on this when it uses him untested. In
  // the two states named here the win only waits; in the rooms listed below it never comes.
  if (bossID.exists() || !player || player->in(states::tackle, states::comingoutdoor)) return false;
  const bool duel = current_room() == "boss_vigilante" && player->state == states::actor;
  return !duel && !in_one_of({"boss_fakepephallway", "boss_zerodizaz", "rank_room"});
}

void obj_bosscontroller::celebrate() {
  bossdead = true;
  notification_push(Notice::boss_beaten, {current_room()});
  alarms[key_drops] = 480;
  auto& player = *first<obj_player1>();
  scr_event_soundeffect(global.snd_bossbeaten, player.x, player.y);
  global.pistol = false;
  player.pistolanim = {};
  player.show(spr_player_levelcomplete);
  player.frame_speed = 0.35;
  // `drop_key` looks for this state when it lets the player move again.
  player.state = states::arenaintro;
  for (auto& card : all<obj_hppickup>()) {
    scr_collect_hat(card);
    remove(card);
  }
  stop_music();
}

void obj_bosscontroller::lose_pips() {
  auto throw_pip = [this](Point at, int way) {
    scr_bosscontroller_particle_hp(in_his_looks(spr_bossfight_playerhp), at, way, players_colours());
  };
  // A card that still flies to the player's bar is lost in place of a pip.
  if (const int cards = count<obj_hpeffect>()) {
    auto& card = *nth<obj_hpeffect>(cards - 1);
    throw_pip({card.x - view.x, card.y - view.y}, card.x > room_width() / 2 ? -1 : 1);
    return destroy(card);
  }
  if (global.boss_invincible) return;
  // A blow in the hallway costs two pips, but the count stops at 0. The place is read before the
  // pip is taken off, since `player_hp` is also the number of the last full one.
  for (int pips = current_room() == "boss_fakepephallway" ? 2 : 1; pips > 0 && player_hp > 0; --pips) {
    if (const auto at = scr_bosscontroller_get_health_pos(player_hp, player_grid, player_maxhp)) throw_pip(*at, 1);
    global.bossplayerhurt = true;
    --player_hp;
  }
}

// Cards on their way to the bar count as pips already: with 6 of 8 pips and two cards flying, a
// third finds no gap. Those with `finish` fly to the player and fill nothing.
bool obj_bosscontroller::takes_card() const {
  int flying = 0;
  for (const auto& card : all<obj_hpeffect>()) flying += !card.finish;
  return player_hp + flying < player_maxhp;
}

// All flying cards aim at the same gap. When one arrives, `player_hp` grows and the others turn to
// the next place.
Point obj_bosscontroller::next_gap() const {
  const Point at = scr_bosscontroller_get_health_pos(player_hp + 1, player_grid, player_maxhp).value_or(Point{});
  return {at.x + view.x, at.y + view.y};
}

void obj_bosscontroller::gain_pip(Point at) {
  scr_bosscontroller_particle_anim({at.x - 30, at.y - 30});
  // Nothing limits the count here, so no more cards may be sent than there are gaps.
  ++player_hp;
}

// ---- Victory -----------------------------------------------------------------------------------

void obj_bosscontroller::drop_key() {
  const auto* spot = first<obj_bosskeyspawn>();
  // Without a spot, or with the key already in the save file, the victory starts at once.
  // Otherwise `state` stays `normal` until the player touches the key, which then calls
  // `start_victory`.
  if (!spot || savesystem().ini_str.flag(spot->save, "bosskey")) return start_victory();
  if (auto* player = first<obj_player1>(); player && player->state == states::arenaintro) {
    player->state = states::normal;
    player->isvavevar = false;
  }
  auto& key = make<obj_bosskey>(spot->x, -100);
  key.save = spot->save;
  key.y_to = spot->y;
}

void obj_bosscontroller::start_victory() {
  state = states::victory;
  for (auto& card : all<obj_hpeffect>()) card.spd = 16;
}

// Each pip that the player has left flies to him as a hat. Then he gets his rank.
void obj_bosscontroller::scr_bosscontroller_victory() {
  // Pips leave 26 frames apart: 25 of waiting and one to send the next. While the thief is in the
  // room nothing is sent, and the rank waits until the last card has arrived. A fade that already
  // exists keeps the rank from being asked for again.
  if (victory_buffer_ > 0) {
    --victory_buffer_;
  } else if (exists<obj_bosskeynoise>()) {
    return;
  } else if (player_hp > 0) {
    victory_buffer_ = 25;
    const Point at = scr_bosscontroller_get_health_pos(player_hp--, player_grid, player_maxhp).value_or(Point{});
    auto& card = make<obj_hpeffect>(at.x + view.x, at.y + view.y);
    card.spd = 16;
    card.finish = true;
  } else if (!exists<obj_hpeffect>() && !exists<obj_endlevelfade>()) {
    scr_do_rank(false, true);
  }
}

// ---- On the screen -----------------------------------------------------------------------------

void obj_bosscontroller::draw_screen() {
  if (state == states::arenaintro) return arenastate_ == cards_show ? draw_cards() : draw_shadows();
  if (exists<obj_blackoutline>() || exists<obj_zerodizazboss_p3intro>() || alpha <= 0) return;
  scr_bosscontroller_draw_health(in_his_looks(spr_bossfight_playerhp), frame, player_hp, player_maxhp, player_grid,
                                 alpha, [colours = players_colours()](int) { return colours; });
  // The boss's bar shows `boss_prevhp`, which lags behind `boss_hp` while pips are added, so that
  // they appear one by one.
  scr_bosscontroller_draw_health(boss_hpsprite, frame, boss_prevhp, boss_maxhp, boss_grid_here(), alpha,
                                 [this](int layer) { return boss_colours(layer); });
  move_particles();
}

void obj_bosscontroller::move_particles() {
  // Pieces move as they are drawn, so they stand still while the bars are hidden. A falling one is
  // kept until it is its own height below the screen, the others until their animation has run out
  // at half a drawing a frame.
  keep_if(particlelist_, [](boss_hud_particle& piece) {
    if (piece.falls) {
      piece.x += piece.hsp;
      piece.y += piece.vsp;
      piece.vsp = std::min(piece.vsp + 0.5, 20.0);
    } else {
      piece.frame += 0.5;
    }
    draw::sprite(piece.sprite, piece.frame, piece.x, piece.y, {.effect = piece.effect});
    return piece.falls ? piece.y < draw::height() + piece.sprite->height : piece.frame < piece.sprite->frames;
  });
}
