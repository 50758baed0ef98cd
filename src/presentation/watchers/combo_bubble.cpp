// The bubble under the television, which shows the hits of the combo and the time that it still has.
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/television.h"
#include "sprites.h"

void obj_tv::move_combo_bubble() {
  combo_posX = Wave(-5, 5, 2, 0);
  const bool runs = global.combotime > 0 && global.combo > 0;
  if (runs) visualcombo = global.combo;

  if (!runs) {
    combo_posY = Approach(combo_posY, -500, 5);
    combo_vsp = 0;
    combo_state = drops;
  } else if (combo_state == drops) {
    combo_posY += combo_vsp;
    combo_vsp += 0.5;
    if (combo_posY > 20) combo_state = settles;
  } else if (combo_state == settles) {
    combo_posY *= 0.95;
    if (combo_posY < 1) {
      combo_posY = combo_vsp = 0;
      combo_state = rests;
    }
  } else if (global.combotime < 30) {
    combo_posY += combo_vsp;
    combo_vsp = std::min(combo_vsp + 0.5, 20.0);
    if (combo_posY > 0) {
      combo_posY = 0;
      combo_vsp = global.combotime < 15 ? -2 : -1;
    }
  } else {
    combo_posY = Approach(combo_posY, 0, 10);
  }

  constexpr double full_time = 60, tube_length = 115, tube_begin = 56;  // tube_begin: pixels left of the middle
  const double middle = tv_x + combo_posX;
  combofill_x += (middle - tube_begin + tube_length * global.combotime / full_time - combofill_x) / 2;
  combofill_y = tv_y + 117 + hud_posY + combo_posY;
  combofill_index = std::fmod(combofill_index + 0.35, spr_tv_combobubblefill->frames);
}

void obj_tv::draw_combo_bubble() const {
  const double x = tv_x + combo_posX, y = combofill_y;
  const Sprite tube = spr_tv_combobubbleback;
  const double left = x - tube->origin_x;
  draw::sprite(tube, 0, x, y);
  // The tube is full up to `combofill_x`, which follows the time that is left.
  draw::sprite_part(tube, 1, 0, 0, std::floor(combofill_x - left), tube->height, left, y - tube->origin_y);
  draw::sprite(spr_tv_combobubblefill, combofill_index, combofill_x, y);
  draw::sprite(combospr ? combospr : spr_tv_combobubble, frame, x, y);

  const draw::With with({.font = global.combofont2.get()});
  const std::string digits = std::to_string(visualcombo);
  for (std::size_t i = 0; i < digits.size(); ++i) {
    const double from_last = static_cast<double>(digits.size() - 1 - i);
    draw::text(x - 64 - 22 * from_last, y - 12 - 8 * from_last, std::string_view(digits).substr(i, 1));
  }
}
