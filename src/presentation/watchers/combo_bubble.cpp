// The bubble under the television, which shows the hits of the combo and the time that it still has. `combo_posX` and
// `combo_posY` say how far the bubble is from its place there.

#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"

static constexpr double bubble_gravity = 0.5;  // pixels a frame, gained in each frame

// Lets the bubble rise out of the screen. The next one will drop in again.
static void leave(ComboBubble& bubble) {
  constexpr double above_screen = -500, speed = 5;
  bubble.combo_posY = Approach(bubble.combo_posY, above_screen, speed);
  bubble.combo_vsp = 0;
  bubble.combo_state = ComboBubble::drops;
}

// Lets the bubble fall from above the screen to a little below its place, and rise from there to its place.
static void arrive(ComboBubble& bubble) {
  constexpr double lowest = 20, share_left = 0.95;  // of the way to its place, after each frame
  if (bubble.combo_state == ComboBubble::drops) {
    bubble.combo_posY += bubble.combo_vsp;
    bubble.combo_vsp += bubble_gravity;
    if (bubble.combo_posY > lowest) bubble.combo_state = ComboBubble::settles;
    return;
  }
  bubble.combo_posY *= share_left;
  if (bubble.combo_posY >= 1) return;
  bubble.combo_posY = bubble.combo_vsp = 0;
  bubble.combo_state = ComboBubble::rests;
}

// The bubble hops as a warning, and higher when the time is nearly up.
static void hop(ComboBubble& bubble) {
  constexpr double fastest_fall = 20, low_hop = -1, high_hop = -2;  // pixels a frame
  bubble.combo_posY += bubble.combo_vsp;
  bubble.combo_vsp = std::min(bubble.combo_vsp + bubble_gravity, fastest_fall);
  if (bubble.combo_posY <= 0) return;
  bubble.combo_posY = 0;
  bubble.combo_vsp = global.combotime < full_combotime / 4 ? high_hop : low_hop;
}

void ComboBubble::move_combo_bubble(Point television) {
  constexpr double sway_lasts = 2;  // seconds, from one side to the other and back
  combo_posX = Wave(-5, 5, sway_lasts, 0);
  const bool runs = global.combotime > 0 && global.combo > 0;
  if (runs) visualcombo = global.combo;

  if (!runs) leave(*this);
  else if (combo_state != rests) arrive(*this);
  else if (global.combotime < full_combotime / 2) hop(*this);
  else combo_posY = Approach(combo_posY, 0, 10);  // ends a hop
  move_fill(television);
}

// The tube is full as far as there is time left for the combo. The end of the fill follows that place.
void ComboBubble::move_fill(Point television) {
  constexpr double tube_length = 115, tube_begin = -56, tube_below = 117;  // pixels, from the middle of the television
  const double end_of_fill = television.x + combo_posX + tube_begin + tube_length * global.combotime / full_combotime;
  combofill_x += (end_of_fill - combofill_x) / 2;
  combofill_y = television.y + tube_below + combo_posY;
  combofill_index = std::fmod(combofill_index + 0.35, spr_tv_combobubblefill->frames);
}

// The number sinks to the right: each digit stands higher than the next one.
static void draw_hits(int hits, double x, double y) {
  constexpr double last_x = -64, last_y = -12, digit_width = 22, digit_rise = 8;
  const draw::With with({.font = global.combofont2.get()});
  const std::string digits = std::to_string(hits);
  for (std::size_t i = 0; i < digits.size(); ++i) {
    const double from_last = static_cast<double>(digits.size() - 1 - i);
    draw::text(x + last_x - digit_width * from_last, y + last_y - digit_rise * from_last,
               std::string_view(digits).substr(i, 1));
  }
}

void ComboBubble::draw_combo_bubble(double middle, Sprite bubble, double frame) const {
  const double x = middle + combo_posX, y = combofill_y;  // the middle of the bubble
  // First the empty tube, then the full one as far as the fill reaches, then the end of the fill
  const Sprite tube = spr_tv_combobubbleback;
  constexpr int empty = 0, full = 1;
  const double left = x - tube->origin_x;
  draw::sprite(tube, empty, x, y);
  draw::sprite_part(tube, full, 0, 0, std::floor(combofill_x - left), tube->height, left, y - tube->origin_y);
  draw::sprite(spr_tv_combobubblefill, combofill_index, combofill_x, y);

  draw::sprite(bubble, frame, x, y);
  draw_hits(visualcombo, x, y);
}

void obj_tv::drop_combo_mascot() {
  combospr = spr_tv_deadcombobubble;
  constexpr double out_of_sight = -100;
  const bool bubble_is_seen = visible && !bar_only && combo_posY >= out_of_sight;
  if (!bubble_is_seen) return;
  combo_state = drops;
  combo_vsp = -4;
  auto& mascot = make<obj_fallingHUDface>();
  mascot.sprite = spr_tv_combomascot;
  mascot.x = combofill_x;
  mascot.y = combofill_y;
  mascot.vsp = -6;
  sound_event_one_shot("event:/QVMsfx/combodie");
}
