// The health bars of a boss fight: rows of pips, those that fall off, and those that appear.

#include "bosses/floor/boss.h"
#include "bosses/floor/cards.h"
#include "bosses/floor/controller.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/palette.h"
#include "sprites.h"

// ---- Pips --------------------------------------------------------------------------------------

static Point place_of(int slot, int layer, const PipGrid& grid) {
  // Slots run from left to right and then down: with 4 columns, slot 5 is column 1 of row 1. Each
  // higher layer lies 3 pixels further up and to the left, so that the one below still shows.
  const int column = slot % grid.columnmax, row = slot / grid.columnmax;
  return {grid.x + column * grid.xpad - 3 * layer, grid.y + row * grid.ypad - 3 * layer};
}

// Pips are counted from 1 here, and 0 is taken as 1. The result is empty only past the last layer,
// not past `capacity`: with 8 slots and a capacity of 10 there are 2 layers, so pips up to 16 have
// a place.
std::optional<Point> scr_bosscontroller_get_health_pos(int n, const PipGrid& grid, int capacity) {
  const int slot = std::max(n - 1, 0);
  const int layers = (capacity + grid.slots() - 1) / grid.slots();  // rounded up
  if (slot >= layers * grid.slots()) return {};
  return place_of(slot % grid.slots(), slot / grid.slots(), grid);
}

// Draws a health bar. `colours_of` gives each layer its colours. Lost pips of the lowest layer are black.
template <class Colours>
static void scr_bosscontroller_draw_health(Sprite pip, double frame, int hp, int capacity, const PipGrid& grid,
                                           double alpha, Colours colours_of) {
  // Goes from the lowest layer up, so that higher pips cover lower ones.
  for (int layer = 0; layer * grid.slots() < capacity; ++layer)
    for (int slot = 0; slot < grid.slots(); ++slot) {
      const bool left = layer * grid.slots() + slot < hp;
      // Pips are lost from the top, so after the first gap in a higher layer nothing is left to
      // draw. With 10 hp and 8 slots, the second layer shows two pips and ends here.
      if (!left && layer > 0) return;
      const Point at = place_of(slot, layer, grid);
      // `frame` may run past the end of the pip's animation, so it is wrapped.
      draw::sprite(pip, std::fmod(frame, pip->frames), at.x, at.y,
                   {.tint = left ? white : black, .alpha = alpha, .effect = colours_of(layer)});
    }
}

PipGrid obj_bosscontroller::boss_grid_here() const {
  PipGrid grid = boss_grid;
  // On a wider screen the bar moves right by the extra width, and so keeps its distance from the
  // right edge.
  grid.x += draw::width() - screen_width;
  return grid;
}

bool obj_bosscontroller::is_against_copy() const { return boss_hpsprite == spr_pip_fakepep; }

draw::Effect obj_bosscontroller::boss_colours(int layer) const {
  return is_against_copy() ? players_colours() : clothes(spr_pip_palette, layer);
}

// A pip that falls off a bar
void obj_bosscontroller::scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours) {
  const double any = chance_of_looks.whole(0, pip->frames - 1);
  particlelist_.push_back({.sprite = pip, .frame = any, .x = at.x, .y = at.y, .hsp = 8.0 * way, .vsp = -6,
                           .effect = colours, .falls = true});
}

// The burst where a pip appears
void obj_bosscontroller::scr_bosscontroller_particle_anim(Point at) {
  particlelist_.push_back({.sprite = spr_pip_appear, .x = at.x, .y = at.y});
}

static Point corner_of_burst(Point pip) { return {pip.x - 30, pip.y - 30}; }

// ---- The boss's bar ----------------------------------------------------------------------------

// Lost pips vanish at once. New ones appear one by one.
void obj_bosscontroller::follow_bar() {
  // `boss_prevhp` is the number of pips on show, which follows the true `boss_hp`.
  if (boss_prevhp == boss_hp) return;
  const PipGrid grid = boss_grid_here();
  if (boss_prevhp > boss_hp) {
    boss_prevhp = boss_hp;
    // However many pips are lost at once, a single one falls: the lowest of them. Counted from 0
    // its slot is `boss_hp`, which also gives the layer for its colours.
    if (const auto at = scr_bosscontroller_get_health_pos(boss_hp + 1, grid, boss_maxhp))
      scr_bosscontroller_particle_hp(boss_hpsprite, *at, -1, boss_colours(boss_hp / grid.slots()));
    return;
  }
  // The wait is counted down before the next pip, so one appears on every eleventh call.
  if (boss_prevhpbuffer_ > 0) {
    --boss_prevhpbuffer_;
    return;
  }
  boss_prevhpbuffer_ = 10;
  ++boss_prevhp;
  if (const auto at = scr_bosscontroller_get_health_pos(boss_prevhp, grid, boss_maxhp))
    scr_bosscontroller_particle_anim(corner_of_burst(*at));
}

// ---- The player's bar --------------------------------------------------------------------------

void obj_bosscontroller::lose_pips() {
  auto throw_pip = [this](Point at, int way) {
    scr_bosscontroller_particle_hp(in_his_looks(spr_bossfight_playerhp), at, way, players_colours());
  };
  // A card that still flies to the player's bar is lost in place of a pip.
  if (const int cards = count<obj_hpeffect>()) {
    auto& card = *nth<obj_hpeffect>(cards - 1);
    // Cards live in the room but particles on the screen, hence the subtraction. The pip flies
    // towards the middle of the room.
    throw_pip({card.x - view.x, card.y - view.y}, card.x > room_width() / 2 ? -1 : 1);
    return destroy(card);
  }
  if (global.boss_invincible) return;
  const int pips = current_room() == "boss_fakepephallway" ? 2 : 1;  // the giant head strikes twice as hard
  for (int i = 0; i < pips && player_hp > 0; ++i) {
    // The place is read before the count drops, since `player_hp` is the number of the last pip.
    if (const auto at = scr_bosscontroller_get_health_pos(player_hp, player_grid, player_maxhp)) throw_pip(*at, 1);
    global.bossplayerhurt = true;
    --player_hp;
  }
}

bool obj_bosscontroller::has_free_gap() const {
  // Cards on their way already claim a gap. With 6 of 8 pips and 2 cards in flight, there is no
  // gap left.
  int flying = 0;
  for (const auto& card : all<obj_hpeffect>())
    if (!card.finish) ++flying;
  return player_hp + flying < player_maxhp;
}

Point obj_bosscontroller::next_gap() const {
  const Point at = scr_bosscontroller_get_health_pos(player_hp + 1, player_grid, player_maxhp).value_or(Point{});
  // Turns the place on the screen into one in the room, the reverse of what lose_pips does.
  return {at.x + view.x, at.y + view.y};
}

void obj_bosscontroller::gain_pip(Point at) {
  // `at` is a place on the screen, as for all particles, and not one in the room such as next_gap
  // returns.
  scr_bosscontroller_particle_anim(corner_of_burst(at));
  ++player_hp;
}

// ---- On the screen -----------------------------------------------------------------------------

void obj_bosscontroller::draw_bars() const {
  scr_bosscontroller_draw_health(in_his_looks(spr_bossfight_playerhp), frame, player_hp, player_maxhp, player_grid,
                                 alpha, [colours = players_colours()](int) { return colours; });
  // Takes `boss_prevhp` and not `boss_hp`, so that new pips show one at a time as follow_bar
  // counts them.
  scr_bosscontroller_draw_health(boss_hpsprite, frame, boss_prevhp, boss_maxhp, boss_grid_here(), alpha,
                                 [this](int layer) { return boss_colours(layer); });
}

void obj_bosscontroller::boss_hud_particle::move() {
  if (!falls) {
    frame += 0.5;
    return;
  }
  x += hsp;
  y += vsp;
  // From -6, a pip rises for 12 frames and 39 pixels before it falls.
  vsp = std::min(vsp + 0.5, 20.0);
}

bool obj_bosscontroller::boss_hud_particle::is_over() const {
  return falls ? y >= draw::height() + sprite->height : frame >= sprite->frames;
}

void obj_bosscontroller::play_particles() {
  for (boss_hud_particle& piece : particlelist_) {
    piece.move();
    draw::sprite(piece.sprite, piece.frame, piece.x, piece.y, {.effect = piece.effect});
  }
  // Waits until the loop has ended, because erasing inside it would invalidate its iterators.
  std::erase_if(particlelist_, [](const boss_hud_particle& piece) { return piece.is_over(); });
}
