// A frame in each form beside one at mach 3, among 1,800 solids.
#include "frame/solids.h"
#include "tests/transformations/givers.h"
#include "tools/benches/bench.h"

namespace {

constexpr std::string_view on_foot = "mach 3";  // no form, at full speed

std::vector<std::string_view> all_forms() {
  std::vector<std::string_view> forms;
  for (const Giver& giver : givers) forms.push_back(giver.form);
  for (const WornForm& worn : worn_forms) forms.push_back(worn.form);
  return forms;
}

// Fills the upper half of the hall with blocks that do not touch each other.
void hang_up_solids() {
  constexpr int columns = 180, rows = 10, across = 35, down = 34, highest = 40;  // pixels
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) make<obj_solid>(column * across, highest + row * down);
}

// The player is put back again and again, so that no wall and no landing ends his form.
void play_among_solids(benchmark::State& state, std::string_view form) {
  constexpr int frames_until_back = 20, flight = 250;
  Stage stage(hall_of(200, 40));
  hang_up_solids();
  obj_player& player = stage.run(3).player();
  if (form == on_foot) stage.play("right+attack?mach3");
  else give(stage, form);
  stage.hold(Key::right, Key::attack).run(2);
  const Point start{player.x, player.y};
  const double vsp = player.vsp;
  for (int frame = 1; auto _ : state) {
    if (frame % frames_until_back == 0) {
      player.x = start.x;
      player.y = start.y;
      player.vsp = vsp;
      player.balloonbuffer = flight;  // the balloon does not burst
    }
    stage.run(1);
    ++frame;
  }
}

std::string frame_name(std::string_view form) { return "a_frame_as/" + std::string(form); }

// A constant of the file, so that it is set before `main` begins: a benchmark for each form is there by then.
const bool are_registered = [] {
  benchmark::RegisterBenchmark(frame_name(on_foot).c_str(), play_among_solids, on_foot);
  for (const std::string_view form : all_forms())
    benchmark::RegisterBenchmark(frame_name(form).c_str(), play_among_solids, form);
  return true;
}();

const Figure slowest_form = at_most(2, "times a frame at mach 3: a frame in the slowest form", [] {
  double slowest = 0;
  for (const std::string_view form : all_forms()) slowest = std::max(slowest, ms(frame_name(form)));
  return slowest / ms(frame_name(on_foot));
});

}  // namespace
