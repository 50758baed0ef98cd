// A frame in each form beside one at mach 3, among 1,800 solids.

#include "frame/solids.h"
#include "tests/transformations/givers.h"
#include "tools/benches/bench.h"

namespace {

constexpr std::string_view no_form = "mach 3";  // on foot, at full speed

// The player is put back again and again, so that no wall and no landing ends his form.
void play_among_solids(benchmark::State& state, std::string_view form) {
  Stage s(hall_of(200, 40));
  for (int i = 0; i < 1800; ++i) make<obj_solid>(i % 180 * 35, 40 + i / 180 * 34);
  obj_player& player = s.run(3).player();
  if (form == no_form) s.play("right+attack?mach3");
  else give(s, form);
  s.hold(Key::right, Key::attack).run(2);
  const Point at{player.x, player.y};
  const double vsp = player.vsp;
  for (int frame = 0; auto _ : state) {
    if (++frame % 20 == 0) {
      player.x = at.x;
      player.y = at.y;
      player.vsp = vsp;
      player.balloonbuffer = 250;  // frames for which the balloon still flies
    }
    s.run(1);
  }
}

std::string frame_name(std::string_view form) { return "a_frame_as/" + std::string(form); }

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
