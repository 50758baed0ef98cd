// Presses random keys, and checks that the player can always go on. FRAMES=1000000 ./test AnyKeys plays for long, and
// lists the states that it has seen.

#include <cstdlib>
#include <set>
#include <tuple>

#include "engine/input.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

namespace {

// Presses or releases one random key.
void press_or_release(Stage& stage, Chance& fingers) {
  constexpr Key keys[] = {Key::left, Key::right, Key::up, Key::down, Key::jump, Key::attack, Key::slap, Key::taunt};
  const Key key = fingers.one_of(keys);
  if (fingers.one_in(2)) stage.release(key);
  else stage.hold(key);
}

// Plays in one room, and adds the states that the player was in to `seen`.
void play_one_turn(Room room, int frames, Chance& fingers, std::set<std::string>& seen) {
  constexpr int ten_seconds = 600;
  Stage stage(room);
  const auto place_and_state = [&stage]() -> std::tuple<double, double, int> {
    const obj_player1& player = stage.player();  // another one, if the room has changed
    return {player.x, player.y, player.state};
  };
  int still = 0;  // frames without a change
  for (int i = 0; i < frames; ++i) {
    if (fingers.one_in(6)) press_or_release(stage, fingers);
    const auto before = place_and_state();
    stage.run(1);
    still = place_and_state() == before ? still + 1 : 0;
    const obj_player1& player = stage.player();
    const std::string state = states::name(player.state);
    seen.insert(state);
    ASSERT_TRUE(std::isfinite(player.x + player.y + player.hsp + player.vsp + player.movespeed))
        << room.name() << ", frame " << i << ", " << state;
    ASSERT_LT(still, ten_seconds) << room.name() << ", frame " << i << ": the player stays in " << state << " as "
                                  << player.sprite->name;
  }
}

void list_states(const std::set<std::string>& seen) {
  std::printf("%d states seen:", static_cast<int>(seen.size()));
  for (const std::string& state : seen) std::printf(" %s", state.c_str());
  std::printf("\n");
}

TEST(AnyKeys, NeverLockThePlayer) {
  const char* wanted = std::getenv("FRAMES");
  constexpr int usual_frames = 20000;
  const int frames = wanted ? std::atoi(wanted) : usual_frames;
  std::vector<Room> rooms;
  for (Room room : rooms_with_files())
    if (has_map_in(room, "practice")) rooms.push_back(room);

  // Each room gets the same share of the frames. A long run comes back to it with other keys.
  const int turns = std::max(frames / usual_frames, 1) * static_cast<int>(rooms.size());
  constexpr int seed = 7;  // so that a failure can be repeated
  Chance fingers(seed);
  std::set<std::string> seen;
  for (int turn = 0; turn < turns && !HasFatalFailure(); ++turn)
    play_one_turn(rooms[turn % rooms.size()], frames / turns, fingers, seen);
  if (wanted) list_states(seen);
}

}  // namespace
