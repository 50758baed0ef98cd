// The audience in the gunslinger's yard, and the evening that falls there

#include "bosses/floor/onlookers.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_yardevening)
DEFINE_KIND(obj_yardfamily)
DEFINE_KIND(obj_yardcow)

static constexpr const char *yard_layer = "Backgrounds_Ring", *sky_layer = "Backgrounds_2";

// ---- The evening -------------------------------------------------------------------------------

// The light turns from day to red in the first half of the evening, and to night in the second.
static Colour light_at(double dusk) {
  constexpr Colour day{226, 230, 240}, red{226, 158, 184}, night{116, 108, 176};
  const double halves = dusk * 2;
  return halves < 1 ? mixed(day, red, halves) : mixed(red, night, halves - 1);
}

void obj_yardevening::step() {
  Onlooker::step();
  depth = layer(sky_layer).depth - 0.5;
  dusk = Approach(dusk, share_lost, 0.002);
  for (const char* name : {sky_layer, yard_layer}) layer(name).tint = first_phase_is_over ? white : light_at(dusk);
}

// The sun sinks, and looks away when the gunslinger is hit.
void obj_yardevening::draw() {
  if (first_phase_is_over) return;
  constexpr double sun_x = 250, by_day = 150, sinks = 210;  // its y by day, and pixels until the night
  enum { watches, looks_away };                             // drawings
  const Colour light = mixed(white, {225, 132, 120}, dusk);
  const int drawing = boss_was_hit() ? looks_away : watches;
  draw::sprite(spr_pickleyard_sun, drawing, sun_x, by_day + sinks * dusk, {.tint = light});
}

// ---- The family --------------------------------------------------------------------------------

// The family hops when the player is hit. It ducks when the gunslinger is hit, or something explodes nearby.
void obj_yardfamily::step() {
  Onlooker::step();
  depth = layer(yard_layer).depth - 0.5;
  double rise = player_was_hit() ? 10 * std::abs(std::sin(age * 0.2)) : 0;
  if (boss_was_hit() || explosion_near(x, 150)) rise = -16;
  glide(raised_by, rise, 0.25);
}

// The relatives in a jar, from left to right. Places are in pixels, from the middle of the jar's rim.
static constexpr struct {
  double aside, below;
  double hops;    // as a share of `raised_by`
  double breath;  // offset of the rhythm in which this relative breathes
} relatives[] = {{.aside = -33, .below = -2, .hops = 0.7, .breath = -2},
                 {.aside = 0, .below = 0, .hops = 1, .breath = 0},
                 {.aside = 33, .below = 18, .hops = 1.3, .breath = 2}};

void obj_yardfamily::draw() {
  if (first_phase_is_over) return;
  const Colour light = layer(yard_layer).tint;
  enum { calm, glad, shocked, moods };  // each relative has a drawing for each mood
  int mood = calm;
  if (player_was_hit()) mood = glad;
  if (boss_was_hit()) mood = shocked;
  constexpr double rim = 132;  // pixels above the jar's floor
  for (int number = 0; number < std::ssize(relatives); ++number) {
    const auto& one = relatives[number];
    const double at = x + one.aside, breath = std::sin(age * 0.04 + one.breath);
    const double top = y - rim + one.below - raised_by * one.hops + breath;
    draw::sprite(spr_pickleyard_relative, number * moods + mood, at, top, {.tint = light});
    const Point glance = glance_from(at, top);
    if (mood != shocked) draw::sprite(spr_pickleyard_glance, 0, at + glance.x, top + glance.y, {.tint = light});
  }
  const bool is_right_jar = x > room_width() / 2;
  draw::sprite(spr_pickleyard_label, is_right_jar ? 1 : 0, x, y, {.tint = light});
}

// ---- The cow -----------------------------------------------------------------------------------

// The cow looks at the player. It ducks quickly when something explodes nearby, and comes up slowly.
void obj_yardcow::step() {
  Onlooker::step();
  depth = layer(yard_layer).depth + 0.5;
  ducked_by = explosion_near(x, 200) ? Approach(ducked_by, 70, 9) : Approach(ducked_by, 0, 0.7);
  if (const auto* player = first<obj_player1>(); player && std::abs(player->x - x) > 40) scale_x = sign(player->x - x);
}

// The cow chews straw, and later the gunslinger's hat. Nobody sees it while the yard is dark.
void obj_yardcow::draw() {
  if (first_phase_is_over && is_dark()) return;
  constexpr int bites = 4, first_with_hat = bites;  // drawings
  const int bite = age / 14 % bites, drawing = second_half() ? first_with_hat + bite : bite;
  draw::sprite(spr_pickleyard_cow, drawing, x, y + ducked_by, {.scale_x = scale_x, .tint = layer(yard_layer).tint});
}
