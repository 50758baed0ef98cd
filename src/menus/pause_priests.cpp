#include "menus/pause_priests.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/menu_look.h"
#include "sprites.h"

void PausePriests::pause_spawn_priests() {
  static const Sprite usual[] = {spr_pause_priest1, spr_pause_priest2, spr_pause_priest3};
  static const Sprite holiday[] = {spr_pause_priesthalloween1, spr_pause_priesthalloween2, spr_pause_priesthalloween3};
  constexpr std::size_t enough = 5;
  if (priest_list.size() >= enough) return;
  Chance& luck = chance_of_looks;
  const double beside_menu = luck.one_in(2) ? luck.real(0.65, 0.78) : luck.real(0.2, 0.42);  // of the screen's width
  priest_list.push_back({.x = std::floor(beside_menu * draw::width()),
                         .y = draw::height() + 200.0,  // out of sight
                         .speed = luck.real(0.8, 1.4),
                         .sprite = luck.one_of(is_halloween() ? holiday : usual),
                         .scale_x = luck.one_of({-1.0, 1.0})});
}

// Toppings fade in at the lower edge of the screen. Their alpha grows beyond 1, so they stay opaque for a while after
// it has begun to sink, and fade out near the upper edge.
void PausePriests::pause_update_priests() {
  constexpr double below_top = 250, above_bottom = 100, out_of_sight = -200;  // pixels
  constexpr double leaving_speed = 10;                                        // pixels a frame, to the nearer side
  constexpr double fade = 0.02;                                               // of the alpha, a frame
  keep_if(priest_list, [](pause_priest& priest) {
    priest.y -= priest.speed;
    priest.frame += 0.35;
    if (!global.pause) priest.x += priest.x > draw::width() / 2.0 ? leaving_speed : -leaving_speed;
    if (priest.y <= below_top) priest.alpha -= fade;
    else if (priest.y < draw::height() - above_bottom) priest.alpha += fade;
    return priest.y >= out_of_sight;
  });
}

void PausePriests::pause_draw_priests() const {
  for (const pause_priest& priest : priest_list)
    draw::sprite(priest.sprite, priest.frame, priest.x, priest.y, {.scale_x = priest.scale_x, .alpha = priest.alpha});
}
