// Toppings far from the player cost no time, and neither do the rules of secrets.
#include "level/cycle/finds/collectibles.h"

#include "level/culling.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/secret_blocks.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

const std::string air(240, '.');
const TerrainText hall{air, air, air, "P" + air.substr(1), std::string(240, '#')};

// Twenty toppings always lie on the player's way. The others fill the far end of the hall.
void strew(int toppings) {
  constexpr int on_the_way = 20, far_end = 4000;
  for (int i = 0; i < toppings; ++i) {
    Kind& kind = i % 4 ? obj_collect::kind : obj_escapecollect::kind;
    if (i < on_the_way) make(kind, 200 + i * 60, 100);
    else make(kind, far_end + i % 80 * 40, i / 80 * 20);
  }
}

double overlap_tests_a_frame(int toppings, bool culled) {
  Stage stage(hall);
  strew(toppings);
  if (culled) make<obj_cullingsystem>();
  stage.run(5);
  constexpr int frames = 150;
  const long before = overlap_tests();
  stage.hold(Key::right, Key::attack).run(frames);
  return static_cast<double>(overlap_tests() - before) / frames;
}
double more_tests_for_400(bool culled) {
  return std::abs(overlap_tests_a_frame(400, culled) - overlap_tests_a_frame(40, culled));
}

const Figure same_tests[] = {
    counted(0, "more overlap tests a frame with 400 toppings than with 40", [] { return more_tests_for_400(false); }),
    counted(0, "more overlap tests a frame with 400 toppings than with 40, when those far away sleep",
            [] { return more_tests_for_400(true); }),
};

const Figure free_rules = counted(0, "allocations and look-ups by name in 1,000 checks of three secrets", [] {
  Stage stage(hall);
  for (int trigger = 0; trigger < 3; ++trigger) {
    auto& portal = make<obj_secretportal>(500 + trigger * 200, 64);
    portal.trigger = trigger;
    portal.active = false;
    auto& area = make<obj_secrettrigger>(300, 0);
    area.trigger = trigger;
    area.active = trigger > 0;  // the first secret waits for its trigger
    secret_add([trigger](obj_secretmanager&) {
      if (secret_check_trigger(trigger)) secret_open_portal(trigger);
    });
  }
  make<obj_secretblock>(700, 64);  // covers the second portal, which its rule tries to open every time
  stage.run(2);
  auto check = [] {
    for (int i = 0; i < 1000; ++i) secretmanager().step();
  };
  return static_cast<double>(allocations(check) + comparisons_of_text(check));
});

}  // namespace
