#include "presentation/scenery/gate_window.h"

#include <algorithm>

#include "frame/utilities.h"
#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"

// How each layer moves, the farthest first
static constexpr struct {
  double drift;     // pixels a frame
  double parallax;  // pixels for each pixel that the view moves
} paces[] = {{0.65, 0.1}, {0.75, 0.15}, {0.85, 0.2}};

GateWindow::GateWindow() : bgsprite(spr_gatebg_default) {}

int GateWindow::layer_count() const { return std::min(bgsprite->frames, static_cast<int>(positions.size())); }

void GateWindow::move_layers(const Instance& gate) {
  constexpr Point unshifted{0.45, 0.25};  // of the screen: a gate at this place shows the layers without any shift
  const Point past_gate{view.x + draw::width() * unshifted.x - gate.x, view.y + draw::height() * unshifted.y - gate.y};
  for (int i = 0; i < layer_count(); ++i) {
    Point& layer = positions[i];
    if (bg_useparallax) layer = {past_gate.x * paces[i].parallax, past_gate.y * paces[i].parallax};
    else layer.x = std::fmod(layer.x - paces[i].drift, bgsprite->width);
  }
}

// How far the window is shut in this frame: 0 is open, 1 is shut. It opens for a player who comes near.
static double shut_now(const Instance& gate, double before) {
  const auto& player = global.leader;
  if (!player) return 1;
  if (gate.overlaps(*player)) return Approach(before, 0, 0.1);  // slowly for a player who appears here
  constexpr double open_up_to = 62.5, shut_from = 312.5;  // pixels from the player
  constexpr double shuts_over = shut_from - open_up_to;
  return std::clamp(box_distance(gate, *player) / shuts_over - open_up_to / shuts_over, 0.0, 1.0);
}

void GateWindow::scr_hub_bg_step(const Instance& gate) {
  move_layers(gate);
  bgalpha = shut_now(gate, bgalpha);
}

void GateWindow::scr_hub_bg_draw(const Instance& gate, int frame) {
  const Sprite shape = gate.sprite;
  const auto draw_layers = [&] {
    for (int i = 0; i < layer_count(); ++i)  // the pictures stand on the lower edge of the window
      fill_with(bgsprite, i, {positions[i].x, positions[i].y + shape->height}, shape->width, shape->height);
  };
  if (bgalpha < 1) cutout.draw(gate.x - shape->origin_x, gate.y - shape->origin_y, {shape, frame}, draw_layers);

  const draw::Look shut{.scale_x = gate.scale_x, .scale_y = gate.scale_y, .angle = gate.angle, .tint = gate.tint,
                        .alpha = bgalpha};
  if (bgalpha > 0) draw::sprite(shape, frame, gate.x, gate.y, shut);
}
