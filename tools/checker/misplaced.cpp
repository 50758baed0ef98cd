// Finds things that lie or stand in a wrong place.

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/objects/piece.h"
#include "level/objects/toys/kingghost.h"
#include "level/objects/toys/race.h"
#include "tools/checker/survey.h"
#include "tools/checker/watch.h"
#include "transformations/packed/grave.h"
#include "transformations/priest.h"

static bool must_stand_on_ground(const Instance& thing) {
  static const Kind* const kinds[] = {&obj_priest::kind,   &obj_racestart::kind,  &obj_raceend::kind,
                                      &obj_horsey::kind,   &obj_knighttrap::kind, &obj_pinballtrap::kind,
                                      &obj_gravesurfing::kind};
  return std::ranges::count(kinds, &thing.own_kind()) > 0;
}

// True if there is ground right below the middle third of the thing's feet.
static bool stands_on_something(const Instance& thing) {
  constexpr int right_below = 8;  // pixels
  const Box box = thing.box();
  const int third = box.width() / 3;
  return has_ground_in({box.left + third, box.bottom, box.right - third, box.bottom + right_below});
}

// Whether the player searches for such things
static bool is_find(const Instance& thing) {
  static const Kind* const kinds[] = {&Collectible::kind,  &obj_pizzaboxunopen::kind, &obj_treasure::kind,
                                      &obj_secretportal::kind, &obj_lapportal::kind};
  return std::ranges::any_of(kinds, [&](const Kind* kind) { return thing.own_kind().is(*kind); });
}

// True if the thing's middle is in a wall. Its edge may be in one.
static bool lies_in_a_wall(const Instance& thing) {
  constexpr int around = 4;  // pixels
  const Point at = middle(thing.box());
  const Box heart = Box{pixel(at.x), pixel(at.y), pixel(at.x), pixel(at.y)}.grown(around);
  for (const auto& wall : all_in<obj_solid>(heart)) {
    const Box box = wall.box();
    if (is_wall(wall) && box.holds(heart.left, heart.top) && box.holds(heart.right, heart.bottom)) return true;
  }
  return false;
}

static bool lies_on_another(const Instance& thing) {
  for (const auto& other : thing.all_touching<Instance>())
    if (&other.own_kind() == &thing.own_kind() && other.x == thing.x && other.y == thing.y) return true;
  return false;
}

// The score and the television cover the room's upper corners, where the view can move no further.
static bool lies_behind_the_hud(const Instance& thing) {
  constexpr int score_width = 250, score_height = 169, television_width = 224, television_height = 187;  // pixels
  const Box box = thing.extent();
  const bool behind_score = box.right < score_width && box.bottom < score_height;
  const bool behind_television = box.left > room_width() - television_width && box.bottom < television_height;
  return behind_score || behind_television;
}

// Toppings of the escape are checked in pizza time, when they are there, and all others before it.
static bool is_checked_now(const Instance& thing) {
  return !thing.is<Collectible>() || thing.is<obj_escapecollect>() == global.panic;
}

Faults find_misplaced() {
  Faults faults;
  for (const Instance& thing : all(Instance::kind)) {
    if (!thing.placed() || thing.persistent) continue;
    auto report = [&](const char* oddity) {
      refuse(faults, thing, concat("at ", pixel(thing.x), ",", pixel(thing.y), " ", oddity));
    };
    if (must_stand_on_ground(thing) && !stands_on_something(thing)) report("stands on nothing");
    if (!is_find(thing) || !is_checked_now(thing)) continue;
    if (lies_in_a_wall(thing)) report("lies in a wall");
    if (!thing.is<Collectible>() && lies_behind_the_hud(thing)) report("lies behind the screen's corner");
    if (lies_on_another(thing)) report("lies on another one");
  }
  return faults;
}
