/*
 * Keeps the icons in a list whose positions serve as the index for updating and drawing.
 */
#include "menus/pause_icons.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/palette.h"

void PauseIcons::scr_pauseicon_add(Sprite sprite, int frame, double offset_x, double offset_y) {
  pause_icons.push_back({sprite, frame, offset_x, offset_y});
}

// Call it once a frame: alpha moves by 0.2 a call, so a newly chosen icon is opaque after five.
void PauseIcons::scr_pauseicons_update(int index) {
  for (int i = 0; i < std::ssize(pause_icons); ++i) {
    pause_icon& icon = pause_icons[i];
    const bool chosen = i == index;
    icon.alpha = Approach(icon.alpha, chosen, 0.2);
    // Zero for the others, so that an icon stands still while it fades out.
    icon.shake_x = chosen ? chance_of_looks.whole(-1, 1) : 0;
    icon.shake_y = chosen ? chance_of_looks.whole(-1, 1) : 0;
  }
}

// The index must be that of an added icon; -1 is for the update only.
void PauseIcons::scr_pauseicon_draw(int index, double x, double y) const {
  const pause_icon& icon = pause_icons[index];
  draw::sprite(in_his_looks(icon.sprite), icon.frame, x + icon.offset_x + icon.shake_x,
               y + icon.offset_y + icon.shake_y, {.alpha = icon.alpha});
}
