#pragma once
// The health bars of a boss fight: rows of pips, in layers that lie on each other. All places are on the screen.

#include <optional>
#include <vector>

#include "engine/draw.h"

// The places of a bar's pips
struct PipGrid {
  int rows = 2, columns = 4;  // of a layer
  double x = 0, y = 50;       // place of the first pip
  int slots() const { return rows * columns; }  // pips of a layer
};

// What a bar shows
struct HealthBar {
  Sprite pip;
  int hp, capacity;  // pips that are left, and those of a full bar
  PipGrid grid;
  draw::Effect (*colours_of)(int layer);  // of the pips of a layer: 0 is the lowest
};

// Place of a pip, or nothing if the bar has no layer for it. The first pip is number 1.
std::optional<Point> scr_bosscontroller_get_health_pos(const HealthBar& bar, int pip);
// Draws lost pips of the lowest layer in black. Those of other layers do not show.
void scr_bosscontroller_draw_health(const HealthBar& bar, double frame, double alpha);

// Pips that fall off a bar, and the bursts where pips appear.
class PipEffects {
 public:
  // `way`: falls to the right (1) or to the left (-1)
  void scr_bosscontroller_particle_hp(Sprite pip, Point at, int way, const draw::Effect& colours);
  void scr_bosscontroller_particle_anim(Point at);  // a burst
  void play();                                      // moves and draws them

 private:
  struct boss_hud_particle {
    Sprite sprite;
    double frame = 0, x = 0, y = 0, hsp = 0, vsp = 0;
    draw::Effect effect{};
    bool falls = false;
    void move();
    bool is_over() const;
  };
  std::vector<boss_hud_particle> particlelist;
};
