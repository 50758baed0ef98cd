// The audience in the gunslinger's yard, and the evening that falls there

#include "bosses/floor/onlookers.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_yardevening)
DEFINE_KIND(obj_yardfamily)
DEFINE_KIND(obj_yardcow)

static Colour light_at(double dusk) {
  constexpr Colour day{226, 230, 240}, red{226, 158, 184}, night{116, 108, 176};
  return dusk < 0.5 ? mixed(day, red, dusk * 2) : mixed(red, night, dusk * 2 - 1);
}

void obj_yardevening::step() {
  Onlooker::step();
  depth = layer(sky).depth - 0.5;
  dusk_ = Approach(dusk_, lost, 0.002);
  for (const char* name : {sky, yard}) layer(name).tint = over ? white : light_at(dusk_);
}
void obj_yardevening::draw() {
  const Colour light = mixed(white, {225, 132, 120}, dusk_);
  if (!over) draw::sprite(spr_pickleyard_sun, hurray > 0, 250, 150 + 210 * dusk_, {.tint = light});
}

// The family hops when the player is hit. It ducks when the gunslinger is hit, or something explodes nearby.
void obj_yardfamily::step() {
  Onlooker::step();
  depth = layer(yard).depth - 0.5;
  double to = ouch > 0 ? 10 * std::abs(std::sin(watched * 0.2)) : 0;
  if (hurray > 0 || goes_off_near(x, 150)) to = -16;
  glide(rise_, to, 0.25);
}
void obj_yardfamily::draw() {
  if (over) return;
  const Colour light = layer(yard).tint;
  constexpr int calm = 0, glad = 1, shocked = 2, moods = 3;  // drawings of each relative
  int mood = calm;
  if (ouch > 0) mood = glad;
  if (hurray > 0) mood = shocked;
  constexpr double apart = 33, rim = 132;  // pixels between two relatives, and from the jar's floor to its rim
  constexpr int lower[] = {-2, 0, 18};     // pixels that each of them is lower than the one in the middle
  for (int i = -1; i <= 1; ++i) {          // left, middle, right
    const double at = x + i * apart, breath = std::sin(watched * 0.04 + i * 2);
    const double top = y - rim + lower[i + 1] - rise_ * (1 + i * 0.3) + breath;
    draw::sprite(spr_pickleyard_relative, (i + 1) * moods + mood, at, top, {.tint = light});
    const Point look = eyes(at, top);
    if (!hurray) draw::sprite(spr_pickleyard_glance, 0, at + look.x, top + look.y, {.tint = light});
  }
  draw::sprite(spr_pickleyard_label, x > room_width() / 2, x, y, {.tint = light});
}

void obj_yardcow::step() {
  Onlooker::step();
  depth = layer(yard).depth + 0.5;
  const bool danger = goes_off_near(x, 200);
  ducks_ = Approach(ducks_, danger ? 70 : 0, danger ? 9 : 0.7);
  if (const auto* player = first<obj_player1>(); player && std::abs(player->x - x) > 40) scale_x = sign(player->x - x);
}

// The cow chews straw, and later the gunslinger's hat. Nobody sees it while the yard is dark.
void obj_yardcow::draw() {
  const bool yard_is_dark = over && layer(yard).sprite != bg_vigilante_closingring;
  if (yard_is_dark) return;
  const int chews = watched / 14 % 4;  // four drawings with the straw, and four with the hat
  draw::sprite(spr_pickleyard_cow, second_half() ? chews + 4 : chews, x, y + ducks_,
               {.scale_x = scale_x, .tint = layer(yard).tint});
}
