// Toppings far from the player cost no time, and neither do the rules of secrets.
#include "level/cycle/finds/collectibles.h"

#include "level/culling.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/secret_blocks.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"
#include "tools/benches/long_hall.h"

namespace {

// ---- Toppings ----------------------------------------------------------------------------------

struct Field {
  int left, top, apart;  // pixels: its corner, and from one topping of a row to the next
};

void strew(int toppings, const Field& field) {
  constexpr int in_a_row = 80, row_height = 20;
  for (int i = 0; i < toppings; ++i) {
    Kind& kind = i % 4 ? obj_collect::kind : obj_escapecollect::kind;
    make(kind, field.left + i % in_a_row * field.apart, field.top + i / in_a_row * row_height);
  }
}

double overlap_tests_a_frame(int toppings, bool culled) {
  Stage stage(long_hall(240));
  constexpr int on_the_way = 20;  // the player meets these. Only the number of those at the far end differs
  strew(on_the_way, {.left = 200, .top = 100, .apart = 60});
  strew(toppings - on_the_way, {.left = 4000, .top = 0, .apart = 40});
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
    count_at_most(0, "more overlap tests a frame with 400 toppings than with 40",
                  [] { return more_tests_for_many(/*culled*/ false); }),
    count_at_most(0, "more overlap tests a frame with 400 toppings than with 40, when those far away sleep",
                  [] { return more_tests_for_many(/*culled*/ true); }),
};

// ---- Secrets -----------------------------------------------------------------------------------

// A hall with three secrets, whose rules try to open them in every frame
struct ThreeSecrets {
  static constexpr int portal_y = 64;
  static int portal_x(int secret) { return 500 + secret * 200; }

  Stage stage{long_hall(240)};

  ThreeSecrets() {
    for (int secret = 0; secret < 3; ++secret) add_secret(secret);
    make<obj_secretblock>(portal_x(1), portal_y);  // covers the second portal, so that it stays shut
    stage.run(2);
  }
  static void add_secret(int number) {
    auto& portal = make<obj_secretportal>(portal_x(number), portal_y);
    portal.trigger = number;
    portal.active = false;
    auto& area = make<obj_secrettrigger>(300, 0);
    area.trigger = number;
    area.active = number > 0;  // the first secret waits for its trigger
    secret_add([number](obj_secretmanager&) {
      if (secret_check_trigger(number)) secret_open_portal(number);
    });
  }
};

const Figure free_rules = count_at_most(0, "allocations and look-ups by name in 1,000 checks of three secrets", [] {
  ThreeSecrets secrets;
  auto check = [] {
    for (int i = 0; i < 1000; ++i) secretmanager().step();
  };
  return allocations(check) + comparisons_of_text(check);
});

}  // namespace
