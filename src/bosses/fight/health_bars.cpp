/*
 * Works out where pips lie, draws the bars, and animates the pieces that come off or appear.
 * Drawing and lookup share `place_of`, so an effect starts from the place where its pip is drawn.
 * Both kinds of piece wait in one list until `play` moves, drops and draws them.
 */
#include "bosses/fight/health_bars.h"

#include "frame/utilities.h"
#include "sprites.h"

static Point place_of(int slot, int layer, const PipGrid& grid) {
  constexpr double across = 44, down = 42;  // pixels from one pip to the next
  constexpr int layers_apart = 3;           // pixels, up and to the left
  // With 4 columns, slot 5 is column 1 of row 1: 44 pixels right and 42 down. On layer 1 it is 41
  // and 39.
  const int column = slot % grid.columns, row = slot / grid.columns;
  return {grid.x + column * across - layers_apart * layer, grid.y + row * down - layers_apart * layer};
}

std::optional<Point> scr_bosscontroller_get_health_pos(const HealthBar& bar, int pip) {
  // Pip 0 gets the place of pip 1. With 8 slots a capacity of 10 makes (10 + 7) / 8 = 2 layers, so
  // pip 16 has a place and pip 17 has none.
  const int slots = bar.grid.slots(), slot = std::max(pip - 1, 0);
  const int layers = (bar.capacity + slots - 1) / slots;  // rounded up
  if (slot >= layers * slots) return {};
  return place_of(slot % slots, slot / slots, bar.grid);
}

void scr_bosscontroller_draw_health(const HealthBar& bar, double frame, double alpha) {
  const int slots = bar.grid.slots();
  for (int layer = 0; layer * slots < bar.capacity; ++layer) {
    const draw::Effect colours = bar.colours_of(layer);
    for (int slot = 0; slot < slots; ++slot) {
      const bool is_lost = layer * slots + slot >= bar.hp;
      // Slots fill in order, so nothing after the first lost pip of an upper layer can be left:
      // with 10 pips and 8 slots, layer 1 draws two and stops.
      if (is_lost && layer > 0) return;
      const Point at = place_of(slot, layer, bar.grid);
      draw::sprite(bar.pip, std::fmod(frame, bar.pip->frames), at.x, at.y,
                   {.tint = is_lost ? black : white, .alpha = alpha, .effect = colours});
    }
  }
}

// ---- Effects -----------------------------------------------------------------------------------

void PipEffects::scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours) {
  const double any = chance_of_looks.whole(0, pip->frames - 1);
  particlelist.push_back({.sprite = pip, .frame = any, .x = at.x, .y = at.y, .hsp = 8.0 * way, .vsp = -6,
                           .effect = colours, .falls = true});
}

void PipEffects::scr_bosscontroller_particle_anim(Point at) {
  constexpr double to_corner = 30;  // pixels from the pip's place to the upper left corner of the burst
  particlelist.push_back({.sprite = spr_pip_appear, .x = at.x - to_corner, .y = at.y - to_corner});
}

void PipEffects::boss_hud_particle::move() {
  if (!falls) {
    frame += 0.5;
    return;
  }
  x += hsp;
  y += vsp;
  // A piece starts at -6, so it rises for 12 frames before it falls, at 20 pixels a frame at most.
  vsp = std::min(vsp + 0.5, 20.0);
}

bool PipEffects::boss_hud_particle::is_over() const {
  return falls ? y >= draw::height() + sprite->height : frame >= sprite->frames;
}

void PipEffects::play() {
  for (boss_hud_particle& piece : particlelist) piece.move();
  // Comes between moving and drawing, so that a burst past its last frame is not drawn again.
  std::erase_if(particlelist, [](const boss_hud_particle& piece) { return piece.is_over(); });
  for (const boss_hud_particle& piece : particlelist)
    draw::sprite(piece.sprite, piece.frame, piece.x, piece.y, {.effect = piece.effect});
}
