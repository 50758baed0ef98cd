// A frame in each form beside one at mach 3, among 1,800 solids.

#include "frame/solids.h"
#include "tests/transformations/givers.h"
#include "tools/benches/bench.h"

namespace {

// The player is put back again and again, so that no wall and no landing ends his form.
void play_among_solids(benchmark::State& state, std::string_view form) {
  Stage s(hall_of(200, 40));
  for (int i = 0; i < 1800; ++i) make<obj_solid>(i % 180 * 35, 40 + i / 180 * 34);
  obj_player& player = s.run(3).player();
  if (form.empty()) s.play("right+attack?mach3");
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

std::string frame_name(std::string_view form) { return "a_frame_as/" + std::string(form.empty() ? "mach 3" : form); }

const bool are_registered = [] {
  benchmark::RegisterBenchmark(frame_name("").c_str(), play_among_solids, "");
  for (const Giver& giver : givers)
    benchmark::RegisterBenchmark(frame_name(giver.form).c_str(), play_among_solids, giver.form);
  for (const Outfit& outfit : outfits)
    benchmark::RegisterBenchmark(frame_name(outfit.form).c_str(), play_among_solids, outfit.form);
  return true;
}();

const Figure dearest_form = at_most(2, "times a frame at mach 3: a frame in the dearest form", [] {
  double dearest = 0;
  for (const Giver& giver : givers) dearest = std::max(dearest, ms(frame_name(giver.form)));
  for (const Outfit& outfit : outfits) dearest = std::max(dearest, ms(frame_name(outfit.form)));
  return dearest / ms(frame_name(""));
});

}  // namespace
