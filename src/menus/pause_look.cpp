// How the pause looks: entries, a cursor that glides, borders, finds, a tip, and toppings that float up. The code calls
// these toppings priests.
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

// Also lets go of the world's picture, once the menu has faded out after a pause.
void obj_pause::animate_menu() {
  if (!exists<obj_loadingscreen>()) {
    fade = Approach(fade, fadein, 0.1);
    borders_shown = std::lerp(borders_shown, fadein, 0.1);
    cursor_x = std::lerp(cursor_x, fadein ? 0 : 20, 0.05);
    cursor_y = std::lerp(cursor_y, fadein ? 0 : -100, 0.1);
  }
  const bool has_gone = !global.pause && sunk_to(fade, 0);
  if (has_gone) scr_delete_pause_image(still);
  cursor_index = std::fmod(cursor_index + 0.35, spr_pause_cursor->frames);
  pause_update_priests();
}

// Adds a topping left or right of the entries.
void obj_pause::pause_spawn_priests() {
  static const Sprite usual[] = {spr_pause_priest1, spr_pause_priest2, spr_pause_priest3};
  static const Sprite holiday[] = {spr_pause_priesthalloween1, spr_pause_priesthalloween2, spr_pause_priesthalloween3};
  Chance& luck = chance_of_looks;
  const double across = luck.one_in(2) ? luck.real(0.65, 0.78) : luck.real(0.2, 0.42);
  priest_list.push_back({.x = std::floor(across * draw::width()),
                         .y = draw::height() + 200.0,
                         .speed = luck.real(0.8, 1.4),
                         .sprite = luck.one_of(is_halloween() ? holiday : usual),
                         .scale_x = luck.one_of({-1, 1})});
}

// Moves the toppings up. They fade in at the lower edge of the screen, and out near the upper one.
void obj_pause::pause_update_priests() {
  keep_if(priest_list, [](pause_priest& priest) {
    priest.y -= priest.speed;
    priest.frame += 0.35;
    if (!global.pause) priest.x += priest.x > draw::width() / 2.0 ? 10 : -10;
    if (priest.y <= 250) priest.alpha -= 0.02;
    else if (priest.y < draw::height() - 100) priest.alpha += 0.02;
    return priest.y >= -200;
  });
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_pause::draw_screen() {
  if (exists<obj_keyconfig>()) return;
  if (global.pause) scr_draw_pause_image(still);
  if (fade > 0.5) {  // the world darkens in the second half of the fade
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
  constexpr double gap = 16;
  const double x = draw::width() / 2.0, pitch = draw::text_height("A") + gap;
  double y = (draw::height() - pitch * std::ssize(pause_menu) + gap) / 2;
  for (int i = 0; i < std::ssize(pause_menu); ++i, y += pitch) {
    const std::string& label = lang_get_value(pause_menu[i]);
    const double half = draw::text_width(label) / 2;
    draw::pen.colour = entry_colour(i == selected);
    draw::text(x, y, label);
    if (i == selected) draw_cursor(x - half - 60, y);
    scr_pauseicon_draw(pause_icon_of(pause_menu[i]), x + half + 50, y);
  }
}

// When another entry is chosen, the cursor glides there from where it was.
void obj_pause::draw_cursor(double rest_x, double rest_y) {
  if (update_cursor) {
    cursor_x += cursor_actualx - rest_x;
    cursor_y += cursor_actualy - rest_y;
    update_cursor = false;
  }
  cursor_actualx = rest_x;
  cursor_actualy = rest_y;
  const Sprite cursor = is_halloween() ? spr_pause_cursorhalloween : in_his_looks(spr_pause_cursor);
  draw::sprite(cursor, cursor_index, rest_x + cursor_x, rest_y + cursor_y, {.alpha = fade});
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
  draw::sprite(spr_pause_vine, picture, draw::width() / 2.0, away * -117);
}

// Whether there is a treasure, or a secret, to look for.
static bool level_has_finds() {
  const std::string& level = global.leveltosave;
  if (level.empty() || level == "tutorial" || level == "exit") return false;
  return !is_fight(current_room()) && !in_one_of({"boss_fakepephallway", "boss_fakepepkey", "Endingroom",
                                                  "Johnresurrectionroom", "Creditsroom"});
}

void obj_pause::draw_finds() const {
  if (!level_has_finds()) return;
  const double right = draw::width() - 56, y = draw::height() - 190;  // above the borders, clear of entries and tip
  draw::sprite(spr_treasurefound_pause, !treasurefound, 56, y, {.alpha = fade - treasurealpha});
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

void obj_pause::pause_draw_priests() const {
  for (const pause_priest& priest : priest_list)
    draw::sprite(priest.sprite, priest.frame, priest.x, priest.y,
                 {.scale_x = static_cast<double>(priest.scale_x), .alpha = priest.alpha});
}
