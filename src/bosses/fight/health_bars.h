#pragma once
// The health bars of a boss fight: rows of pips, in layers that lie on each other.

#include <optional>
#include <vector>

#include "engine/draw.h"

// The places of a bar's pips. The first pip is number 1.
struct PipGrid {
  int rowmax = 2, columnmax = 4;
  double x = 0, y = 50;  // place of the first pip, on a screen of 960 x 540
  static constexpr double xpad = 44, ypad = 42;

  int slots() const { return rowmax * columnmax; }  // pips of a layer
};
// Place of a pip on the screen, or nothing if a bar with this capacity has no layer for it.
std::optional<Point> scr_bosscontroller_get_health_pos(int pip, const PipGrid& grid, int capacity);

// Pips that fall off a bar, and the bursts where pips appear. All places are on the screen.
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
  std::vector<boss_hud_particle> particlelist_;
};
