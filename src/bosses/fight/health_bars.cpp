#include "bosses/fight/health_bars.h"

#include "bosses/fight/cards.h"
#include "bosses/fight/controller.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/palette.h"
#include "sprites.h"

// ---- Pips --------------------------------------------------------------------------------------

static Point place_of(int slot, int layer, const PipGrid& grid) {
  constexpr int layers_apart = 3;  // pixels, up and to the left
  const int column = slot % grid.columnmax, row = slot / grid.columnmax;
  return {grid.x + column * grid.xpad - layers_apart * layer, grid.y + row * grid.ypad - layers_apart * layer};
}

std::optional<Point> scr_bosscontroller_get_health_pos(int pip, const PipGrid& grid, int capacity) {
  const int slot = std::max(pip - 1, 0);
  const int layers = (capacity + grid.slots() - 1) / grid.slots();  // rounded up
  if (slot >= layers * grid.slots()) return {};
  return place_of(slot % grid.slots(), slot / grid.slots(), grid);
}

// Draws a health bar. `colours_of` gives each layer its colours. Lost pips of the lowest layer are black, and those of
// other layers do not show.
template <class Colours>
static void scr_bosscontroller_draw_health(Sprite pip, double frame, int hp, int capacity, const PipGrid& grid,
                                           double alpha, Colours colours_of) {
  for (int layer = 0; layer * grid.slots() < capacity; ++layer)
    for (int slot = 0; slot < grid.slots(); ++slot) {
      const bool is_lost = layer * grid.slots() + slot >= hp;
      if (is_lost && layer > 0) return;
      const Point at = place_of(slot, layer, grid);
      draw::sprite(pip, std::fmod(frame, pip->frames), at.x, at.y,
                   {.tint = is_lost ? black : white, .alpha = alpha, .effect = colours_of(layer)});
    }
}

void PipEffects::scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours) {
  const double any = chance_of_looks.whole(0, pip->frames - 1);
  particlelist_.push_back({.sprite = pip, .frame = any, .x = at.x, .y = at.y, .hsp = 8.0 * way, .vsp = -6,
                           .effect = colours, .falls = true});
}

void PipEffects::scr_bosscontroller_particle_anim(Point at) {
  constexpr double to_corner = 30;  // pixels from the pip's place to the upper left corner of the burst
  particlelist_.push_back({.sprite = spr_pip_appear, .x = at.x - to_corner, .y = at.y - to_corner});
}

void PipEffects::boss_hud_particle::move() {
  if (!falls) {
    frame += 0.5;
    return;
  }
  x += hsp;
  y += vsp;
  vsp = std::min(vsp + 0.5, 20.0);
}

bool PipEffects::boss_hud_particle::is_over() const {
  return falls ? y >= draw::height() + sprite->height : frame >= sprite->frames;
}

void PipEffects::play() {
  for (boss_hud_particle& piece : particlelist_) {
    piece.move();
    draw::sprite(piece.sprite, piece.frame, piece.x, piece.y, {.effect = piece.effect});
  }
  std::erase_if(particlelist_, [](const boss_hud_particle& piece) { return piece.is_over(); });
}

// ---- The boss's bar ----------------------------------------------------------------------------

PipGrid obj_bosscontroller::boss_grid_here() const {
  PipGrid grid = boss_grid;
  grid.x += draw::width() - screen_width;
  return grid;
}

draw::Effect obj_bosscontroller::boss_colours(int layer) const {
  return is_against_copy() ? players_colours() : clothes(spr_pip_palette, layer);
}

void obj_bosscontroller::follow_bar() {
  if (boss_prevhp > boss_hp) lose_boss_pips();
  else if (boss_prevhp < boss_hp) gain_boss_pip();
}

// All lost pips vanish at once, and one of them falls.
void obj_bosscontroller::lose_boss_pips() {
  boss_prevhp = boss_hp;
  if (const auto at = scr_bosscontroller_get_health_pos(boss_hp + 1, boss_grid_here(), boss_maxhp))
    pip_effects_.scr_bosscontroller_particle_hp(boss_hpsprite, *at, -1, boss_colours(boss_hp / boss_grid.slots()));
}

// New pips appear one by one.
void obj_bosscontroller::gain_boss_pip() {
  if (boss_prevhpbuffer_ > 0) {
    --boss_prevhpbuffer_;
    return;
  }
  boss_prevhpbuffer_ = 10;
  ++boss_prevhp;
  if (const auto at = scr_bosscontroller_get_health_pos(boss_prevhp, boss_grid_here(), boss_maxhp))
    pip_effects_.scr_bosscontroller_particle_anim(*at);
}

// ---- The player's bar --------------------------------------------------------------------------

void obj_bosscontroller::drop_players_pip(Point at, int way) {
  pip_effects_.scr_bosscontroller_particle_hp(in_his_looks(spr_bossfight_playerhp), at, way, players_colours());
}

// A card that still flies to the player's bar is lost in place of a pip.
void obj_bosscontroller::lose_pips() {
  if (const int cards = count<obj_hpeffect>()) return lose_flying_card(*nth<obj_hpeffect>(cards - 1));
  if (global.boss_invincible) return;
  const int pips = current_room() == "boss_fakepephallway" ? 2 : 1;  // the giant head strikes twice as hard
  for (int i = 0; i < pips && player_hp > 0; ++i) {
    if (const auto at = scr_bosscontroller_get_health_pos(player_hp, player_grid, player_maxhp))
      drop_players_pip(*at, 1);
    global.bossplayerhurt = true;
    --player_hp;
  }
}

void obj_bosscontroller::lose_flying_card(obj_hpeffect& card) {
  const int to_middle = card.x > room_width() / 2 ? -1 : 1;
  drop_players_pip({card.x - view.x, card.y - view.y}, to_middle);
  destroy(card);
}

bool obj_bosscontroller::has_free_gap() const {
  int flying = 0;
  for (const auto& card : all<obj_hpeffect>())
    if (!card.finish) ++flying;
  return player_hp + flying < player_maxhp;
}

Point obj_bosscontroller::next_gap() const {
  const Point at = scr_bosscontroller_get_health_pos(player_hp + 1, player_grid, player_maxhp).value_or(Point{});
  return {at.x + view.x, at.y + view.y};
}

void obj_bosscontroller::gain_pip(Point at) {
  pip_effects_.scr_bosscontroller_particle_anim(at);
  ++player_hp;
}

// ---- Both bars ---------------------------------------------------------------------------------

void obj_bosscontroller::draw_bars() const {
  scr_bosscontroller_draw_health(in_his_looks(spr_bossfight_playerhp), frame, player_hp, player_maxhp, player_grid,
                                 alpha, [colours = players_colours()](int) { return colours; });
  scr_bosscontroller_draw_health(boss_hpsprite, frame, boss_prevhp, boss_maxhp, boss_grid_here(), alpha,
                                 [this](int layer) { return boss_colours(layer); });
}
