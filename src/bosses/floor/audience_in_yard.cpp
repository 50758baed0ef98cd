// The audience in the gunslinger's yard, and the evening that falls there

#include "bosses/floor/onlookers.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_yardevening)
DEFINE_KIND(obj_yardfamily)
DEFINE_KIND(obj_yardcow)

static constexpr const char *yard_layer = "Backgrounds_Ring", *sky_layer = "Backgrounds_2";

// ---- The evening -------------------------------------------------------------------------------

// The light turns from day to red in the first half of the evening, and to night in the second.
static Colour light_at(double dusk) {
  constexpr Colour day{226, 230, 240}, red{226, 158, 184}, night{116, 108, 176};
  const double of_half = dusk < 0.5 ? dusk * 2 : dusk * 2 - 1;
  return dusk < 0.5 ? mixed(day, red, of_half) : mixed(red, night, of_half);
}

void obj_yardevening::step() {
  Onlooker::step();
  depth = layer(sky_layer).depth - 0.5;
  dusk_ = Approach(dusk_, share_lost, 0.002);
  for (const char* name : {sky_layer, yard_layer}) layer(name).tint = over ? white : light_at(dusk_);
}

// The sun sinks, and looks away when the gunslinger is hit.
void obj_yardevening::draw() {
  if (over) return;
  constexpr double sun_x = 250, by_day = 150, sinks = 210;  // its y by day, and pixels until the night
  const int looks_away = boss_was_hit();
  const Colour light = mixed(white, {225, 132, 120}, dusk_);
  draw::sprite(spr_pickleyard_sun, looks_away, sun_x, by_day + sinks * dusk_, {.tint = light});
}

// ---- The family --------------------------------------------------------------------------------

// The family hops when the player is hit. It ducks when the gunslinger is hit, or something explodes nearby.
void obj_yardfamily::step() {
  Onlooker::step();
  depth = layer(yard_layer).depth - 0.5;
  double to = player_was_hit() ? 10 * std::abs(std::sin(age * 0.2)) : 0;
  if (boss_was_hit() || explosion_near(x, 150)) to = -16;
  glide(rise_, to, 0.25);
}

// The relatives in a jar, from left to right. Places are in pixels, from the middle of the jar's rim.
static constexpr struct {
  double aside, below;
  double hops;    // as a share of `rise_`
  double breath;  // offset of the rhythm in which this relative breathes
} relatives[] = {{.aside = -33, .below = -2, .hops = 0.7, .breath = -2},
                 {.aside = 0, .below = 0, .hops = 1, .breath = 0},
                 {.aside = 33, .below = 18, .hops = 1.3, .breath = 2}};

void obj_yardfamily::draw() {
  if (over) return;
  const Colour light = layer(yard_layer).tint;
  enum { calm, glad, shocked, moods };  // drawings of each relative
  int drawing = calm;
  if (player_was_hit()) drawing = glad;
  if (boss_was_hit()) drawing = shocked;
  constexpr double rim = 132;  // pixels above the jar's floor
  for (const auto& one : relatives) {
    const double at = x + one.aside;
    const double top = y - rim + one.below - rise_ * one.hops + std::sin(age * 0.04 + one.breath);
    draw::sprite(spr_pickleyard_relative, drawing, at, top, {.tint = light});
    const Point look = eyes(at, top);
    if (!boss_was_hit()) draw::sprite(spr_pickleyard_glance, 0, at + look.x, top + look.y, {.tint = light});
    drawing += moods;
  }
  const int label = x > room_width() / 2;  // each of the two jars has its own
  draw::sprite(spr_pickleyard_label, label, x, y, {.tint = light});
}

// ---- The cow -----------------------------------------------------------------------------------

// The cow looks at the player. It ducks quickly when something explodes nearby, and comes up slowly.
void obj_yardcow::step() {
  Onlooker::step();
  depth = layer(yard_layer).depth + 0.5;
  ducks_ = explosion_near(x, 200) ? Approach(ducks_, 70, 9) : Approach(ducks_, 0, 0.7);
  if (const auto* player = first<obj_player1>(); player && std::abs(player->x - x) > 40) scale_x = sign(player->x - x);
}

// The cow chews straw, and later the gunslinger's hat. Nobody sees it while the yard is dark.
void obj_yardcow::draw() {
  const bool yard_is_dark = over && layer(yard_layer).sprite != bg_vigilante_closingring;
  if (yard_is_dark) return;
  const int chews = age / 14 % 4;  // four drawings with the straw, and four with the hat
  draw::sprite(spr_pickleyard_cow, second_half() ? chews + 4 : chews, x, y + ducks_,
               {.scale_x = scale_x, .tint = layer(yard_layer).tint});
}
