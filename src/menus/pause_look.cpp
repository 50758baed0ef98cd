// How the pause menu looks: its entries between two borders and a vine, over the last picture of the world.
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/options/keyconfig.h"
#include "menus/pause.h"
#include "sprites.h"

void obj_pause::animate_menu() {
  if (!exists<obj_loadingscreen>()) {  // else the menu stands still until the player has left
    fade = Approach(fade, global.pause, 0.1);
    borders_shown = std::lerp(borders_shown, global.pause, 0.1);
    glide_cursor(global.pause);
  }
  animate_cursor();
  pause_update_priests();
}

void obj_pause::draw_screen() {
  if (exists<obj_keyconfig>()) return;
  if (global.pause) scr_draw_pause_image(still);
  if (fade > 0.5) draw::cover_screen(white, fade - 0.5);  // the world pales in the second half of the fade
  const bool shows = !sunk_to(fade, 0);
  if (shows) draw_entries();
  if (borders_shown >= 0.01) draw_borders();
  if (shows) draw_finds(fade);
  if (shows) draw_tip(fade);
  pause_draw_priests();
}

void obj_pause::draw_entries() {
  take_centred_bigfont();
  draw::pen.alpha = fade;
  constexpr double gap = 16, from_cursor = 60, to_icon = 50;  // pixels between the rows, and beside a label
  const double x = draw::width() / 2.0, pitch = draw::text_height("A") + gap;
  double y = (draw::height() - pitch * std::ssize(pause_menu) + gap) / 2;
  for (int i = 0; i < std::ssize(pause_menu); ++i, y += pitch) {
    const std::string& label = lang_get_value(pause_menu[i]);
    const double half = draw::text_width(label) / 2;
    draw::pen.colour = entry_colour(i == selected);
    draw::text(x, y, label);
    if (i == selected) draw_cursor(x - half - from_cursor, y, fade);
    scr_pauseicon_draw(pause_icon_of(pause_menu[i]), x + half + to_icon, y);
  }
}

// The borders slide in from the lower corners, and the vine from above.
void obj_pause::draw_borders() const {
  const int picture = is_halloween() ? 1 : 0;
  const double away = 1 - borders_shown;  // 1: out of the picture
  const Point hidden = is_halloween() ? Point{128, 150} : Point{96, 100};  // pixels to the side and down
  const double out = away * hidden.x, y = draw::height() + away * hidden.y;
  draw::sprite(spr_pause_border, picture, -out, y, {.scale_x = -1});
  draw::sprite(spr_pause_border, picture, draw::width() + out, y);
  constexpr double length_of_vine = 117;
  draw::sprite(spr_pause_vine, picture, draw::width() / 2.0, away * -length_of_vine);
}
