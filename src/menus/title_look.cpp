// How the title looks: the room with the chef, and the dark. What lies over them is drawn by the other files.
#include "engine/draw.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/title.h"
#include "menus/title_props.h"
#include "presentation/palette.h"
#include "sprites.h"

void obj_mainmenu::draw() {
  // The wall and the floor go on beyond the room. Three parts of their picture are wall, one part is floor.
  constexpr double wall_ends = 405;  // in the room
  const Sprite wall_and_floor = sprite1122;
  draw::sprite_stretched(wall_and_floor, 0, view.x, wall_ends - 3 * view.height, view.width, 4 * view.height);
  draw::sprite(spr_mainmenu_bg, is_halloween() ? 1 : 0, 0, 0);
  for (auto& tv : all<obj_menutv2>()) tv.draw_self();
  const int slot = currentselect;
  draw::Effect worn = clothes(spr_player_palette, 1);
  if (slot >= 0) worn = clothes(spr_player_palette, global.game_palette[slot], global.game_palettetexture[slot]);
  draw::sprite(sprite, frame, x, y, {.effect = worn});
}

// Covers the room with a picture of darkness, and the rest of the screen with the colour of that picture's corner.
static void draw_darkness() {
  constexpr double corner = 1, one_pixel = 1;
  const double left = pixel(-view.x), top = pixel(-view.y);
  const double right = left + spr_menudark->width, bottom = top + spr_menudark->height;
  const auto fill = [](double x, double y, double width, double height) {
    if (width > 0 && height > 0)
      draw::sprite_part(spr_menudark, 0, corner, corner, one_pixel, one_pixel, x, y, {width, height});
  };
  draw::sprite(spr_menudark, 0, left, top);
  fill(0, 0, draw::width(), top);
  fill(0, bottom, draw::width(), draw::height() - bottom);
  fill(0, top, left, bottom - top);
  fill(right, top, draw::width() - right, bottom - top);
}

void obj_mainmenu::draw_screen() {
  if (state == in_the_dark || dark) draw_darkness();
  if (currentselect < 0) return;
  draw_prompts();
  draw_status();
  draw_open_question();
}
