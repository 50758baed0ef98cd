#include "presentation/scenery/gate_window.h"

#include <algorithm>

#include "frame/utilities.h"
#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"

// For each layer, the farthest first
static constexpr double drift[] = {0.65, 0.75, 0.85};   // pixels a frame
static constexpr double parallax[] = {0.1, 0.15, 0.2};  // pixels for each pixel that the view moves

GateWindow::GateWindow() : bgsprite(spr_gatebg_default) {}

int GateWindow::layers() const { return std::min(bgsprite->frames, static_cast<int>(positions_.size())); }

void GateWindow::scr_hub_bg_step(const Instance& gate) {
  for (int i = 0; i < layers(); ++i) {
    if (bg_useparallax) {
      constexpr Point middle{0.45, 0.25};  // of the screen: a gate at this place shows the layers without any shift
      positions_[i] = {(view.x + draw::width() * middle.x - gate.x) * parallax[i],
                       (view.y + draw::height() * middle.y - gate.y) * parallax[i]};
    } else {
      positions_[i].x = std::fmod(positions_[i].x - drift[i], bgsprite->width);
    }
  }

  constexpr double shuts_over = 250;   // pixels that the player walks from an open window to a shut one
  constexpr double stays_open = 0.25;  // share of that way for which it is still open
  const auto& player = global.leader;
  if (!player) bgalpha = 1;
  else if (gate.overlaps(*player)) bgalpha = Approach(bgalpha, 0, 0.1);  // a player who appears here sees it open
  else bgalpha = std::clamp(box_distance(gate, *player) / shuts_over - stays_open, 0.0, 1.0);
}

void GateWindow::scr_hub_bg_draw(const Instance& gate, int frame) {
  const Sprite shape = gate.sprite;
  if (bgalpha < 1)
    cutout_.draw(gate.x - shape->origin_x, gate.y - shape->origin_y, {shape, frame}, [&] {
      for (int i = 0; i < layers(); ++i)  // the pictures stand on the lower edge of the window
        fill_with(bgsprite, i, {positions_[i].x, positions_[i].y + shape->height}, shape->width, shape->height);
    });
  if (bgalpha > 0)  // the shut window, over the layers
    draw::sprite(shape, frame, gate.x, gate.y,
                 {.scale_x = gate.scale_x,
                  .scale_y = gate.scale_y,
                  .angle = gate.angle,
                  .tint = gate.tint,
                  .alpha = bgalpha});
}
