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
  constexpr int on_the_way = 20, way_begins = 200, way_apart = 60, way_height = 100;
  constexpr int far_end = 4000, in_a_row = 80, across = 40, down = 20;  // pixels apart
  for (int i = 0; i < toppings; ++i) {
    Kind& kind = i % 4 ? obj_collect::kind : obj_escapecollect::kind;
    if (i < on_the_way) make(kind, way_begins + i * way_apart, way_height);
    else make(kind, far_end + i % in_a_row * across, i / in_a_row * down);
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
double more_tests_for_many(bool culled) {
  constexpr int many = 400, few = 40;
  return std::abs(overlap_tests_a_frame(many, culled) - overlap_tests_a_frame(few, culled));
}

const Figure same_tests[] = {
    counted(0, "more overlap tests a frame with 400 toppings than with 40", [] { return more_tests_for_many(false); }),
    counted(0, "more overlap tests a frame with 400 toppings than with 40, when those far away sleep",
            [] { return more_tests_for_many(true); }),
};

// A hall with three secrets, whose rules try to open them in every frame
struct ThreeSecrets {
  Stage stage{hall};

  ThreeSecrets() {
    for (int secret = 0; secret < 3; ++secret) add(secret);
    make<obj_secretblock>(portal_x(1), portal_y);  // covers the second portal, so that it stays shut
    stage.run(2);
  }
  static constexpr int portal_y = 64;
  static int portal_x(int secret) { return 500 + secret * 200; }

  static void add(int secret) {
    auto& portal = make<obj_secretportal>(portal_x(secret), portal_y);
    portal.trigger = secret;
    portal.active = false;
    auto& area = make<obj_secrettrigger>(300, 0);
    area.trigger = secret;
    area.active = secret > 0;  // the first secret waits for its trigger
    secret_add([secret](obj_secretmanager&) {
      if (secret_check_trigger(secret)) secret_open_portal(secret);
    });
  }
};

const Figure free_rules = counted(0, "allocations and look-ups by name in 1,000 checks of three secrets", [] {
  ThreeSecrets secrets;
  auto check = [] {
    for (int i = 0; i < 1000; ++i) secretmanager().step();
  };
  return static_cast<double>(allocations(check) + comparisons_of_text(check));
});

}  // namespace
