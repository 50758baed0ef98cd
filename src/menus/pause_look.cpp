// How the pause looks: its entries, borders, finds and tip. The cursor and the toppings that float behind the menu have
// files of their own.
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/options/keyconfig.h"
#include "menus/pause.h"
#include "presentation/palette.h"
#include "sprites.h"

// ---- Moving ------------------------------------------------------------------------------------

void obj_pause::animate_menu() {
  const bool stands_still = exists<obj_loadingscreen>();
  if (!stands_still) {
    fade = Approach(fade, fadein, 0.1);
    borders_shown = std::lerp(borders_shown, fadein, 0.1);
    glide_cursor(/*to_its_rest=*/fadein);
  }
  animate_cursor();
  pause_update_priests();
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_pause::draw_screen() {
  if (exists<obj_keyconfig>()) return;
  if (global.pause) scr_draw_pause_image(still);
  if (fade > 0.5) {  // the world pales in the second half of the fade
    draw::pen.alpha = fade - 0.5;
    draw::rectangle(0, 0, draw::width(), draw::height());
  }
  const bool shows = !sunk_to(fade, 0);
  if (shows) draw_entries();
  draw_borders();
  if (shows) draw_finds();
  if (shows && !transfotext.empty()) draw_tip();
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
  if (borders_shown < 0.01) return;
  const int picture = is_halloween() ? 1 : 0;
  const double away = 1 - borders_shown;  // 1: out of the picture
  const Point hidden = is_halloween() ? Point{128, 150} : Point{96, 100};  // pixels to the side and down
  const double out = away * hidden.x, y = draw::height() + away * hidden.y;
  draw::sprite(spr_pause_border, picture, -out, y, {.scale_x = -1});
  draw::sprite(spr_pause_border, picture, draw::width() + out, y);
  constexpr double length_of_vine = 117;
  draw::sprite(spr_pause_vine, picture, draw::width() / 2.0, away * -length_of_vine);
}

// Whether there is a treasure, or a secret, to look for. There is none in the fights, in the rooms around the copy's
// fight, and in the endings.
static bool level_has_finds() {
  const std::string& level = global.leveltosave;
  if (level.empty() || level == "tutorial" || level == "exit") return false;
  return !is_fight(current_room()) && !in_one_of({"boss_fakepephallway", "boss_fakepepkey", "Endingroom",
                                                  "Johnresurrectionroom", "Creditsroom"});
}

void obj_pause::draw_finds() const {
  if (!level_has_finds()) return;
  const double right = draw::width() - 56, y = draw::height() - 190;  // above the borders, clear of entries and tip
  const int picture = treasurefound ? 0 : 1;
  draw::sprite(spr_treasurefound_pause, picture, 56, y, {.alpha = fade - treasurealpha});
  draw::sprite(spr_secretportal_idle, 0, right, y, {.scale_x = 0.6, .scale_y = 0.6, .alpha = fade - secretalpha});
  draw::pen = {.alpha = fade - secretalpha, .font = global.combofont.get(), .align_x = draw::Align::right,
               .align_y = draw::Align::middle};
  draw::text(right - 44, y, concat(secretcount, "/3"));
}

void obj_pause::draw_tip() const {
  const auto [width, height] = transfotext_size;
  const double left = std::floor((draw::width() - width) / 2), top = std::floor(draw::height() - 50 - height);
  draw::pen = {.colour = black, .alpha = fade * 0.6};
  draw::rectangle(left - 12, top - 4, width + 24, height + 8);
  draw::pen = {.font = lang_get_font("creditsfont")};
  scr_draw_text_arr(left, top, transfotext, white, fade);
}
