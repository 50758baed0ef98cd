// A frame in each form beside one at mach 3, among 1,800 solids.
#include "frame/solids.h"
#include "tests/transformations/givers.h"
#include "tools/benches/bench.h"

namespace {

constexpr std::string_view no_form = "mach 3";  // on foot, at full speed

// Fills the upper half of the hall with blocks that do not touch each other.
void hang_up_solids() {
  constexpr int columns = 180, rows = 10, across = 35, down = 34, highest = 40;  // pixels
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) make<obj_solid>(column * across, highest + row * down);
}

// The player is put back again and again, so that no wall and no landing ends his form.
void play_among_solids(benchmark::State& state, std::string_view form) {
  constexpr int frames_until_back = 20;
  Stage s(hall_of(200, 40));
  hang_up_solids();
  obj_player& player = s.run(3).player();
  if (form == no_form) s.play("right+attack?mach3");
  else give(s, form);
  s.hold(Key::right, Key::attack).run(2);
  const Point at{player.x, player.y};
  const double vsp = player.vsp;
  int frame = 0;
  for (auto _ : state) {
    ++frame;
    if (frame % frames_until_back == 0) {
      player.x = at.x;
      player.y = at.y;
      player.vsp = vsp;
      player.balloonbuffer = 250;  // frames for which the balloon still flies
    }
    s.run(1);
  }
}

std::string frame_name(std::string_view form) { return "a_frame_as/" + std::string(form); }

// A constant of the file, so that it is set before `main` begins: a benchmark for each form is there by then.
const bool are_registered = [] {
  benchmark::RegisterBenchmark(frame_name(no_form).c_str(), play_among_solids, no_form);
  for (const Giver& giver : givers)
    benchmark::RegisterBenchmark(frame_name(giver.form).c_str(), play_among_solids, giver.form);
  for (const WornForm& worn : worn_forms)
    benchmark::RegisterBenchmark(frame_name(worn.form).c_str(), play_among_solids, worn.form);
  return true;
}();

const Figure slowest_form = at_most(2, "times a frame at mach 3: a frame in the slowest form", [] {
  double slowest = 0;
  for (const Giver& giver : givers) slowest = std::max(slowest, ms(frame_name(giver.form)));
  for (const WornForm& worn : worn_forms) slowest = std::max(slowest, ms(frame_name(worn.form)));
  return slowest / ms(frame_name(no_form));
});

}  // namespace
