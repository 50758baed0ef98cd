// Presses keys at random in the practice rooms, as both characters. Prints which states he was in, and
// breaks a visit off where he is held for good or is nowhere any more.
#include <cstdio>
#include <cstdlib>
#include <map>
#include <random>

#include "engine/app.h"
#include "engine/room.h"
#include "frame/startup.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

namespace {

constexpr int visit = 5000;  // frames in a room, then the next
constexpr int held_for_good = 600;
constexpr const char* rooms[] = {"moves", "enemies", "climbing", "blocks", "secrets", "crossing_a"};

// Some are held for long, as in a run, others tapped.
class Fingers {
 public:
  explicit Fingers(unsigned seed) : random_(seed) {}
  input::Snapshot next() {
    for (Finger& finger : fingers_) {
      if (--finger.left > 0) continue;
      finger.down = !finger.down;
      finger.left = std::uniform_int_distribution(1, finger.down ? finger.longest : finger.pause)(random_);
    }
    input::Snapshot held;
    for (const Finger& finger : fingers_) held.down[static_cast<std::size_t>(finger.key)] = finger.down;
    return held;
  }

 private:
  struct Finger {
    int key, longest, pause;
    bool down = false;
    int left = 0;
  };
  std::mt19937 random_;
  Finger fingers_[9] = {{key::right, 300, 60}, {key::left, 60, 300}, {key::up, 40, 200}, {key::down, 40, 200},
                        {key::shift, 400, 60}, {'Z', 30, 100},        {'X', 10, 150},     {'C', 5, 500},
                        {'A', 10, 500}};
};

std::string place(const obj_player& player) {
  return concat(states::name(player.state), " ", player.sprite->name, " at ", double{player.x}, ", ",
                double{player.y}, " in ", current_room().name());
}

}  // namespace

int main(int count, char** words) {
  const long frames = count > 1 ? std::atol(words[1]) : 1'000'000;
  const unsigned seed = count > 2 ? static_cast<unsigned>(std::atoi(words[2])) : 1;
  set_up_game();
  Fingers fingers(seed);
  std::map<std::string, long> seen;
  int faults = 0;
  for (long begin = 0; begin < frames; begin += visit) {
    const long number = begin / visit;
    Stage s(room_named(rooms[number % std::size(rooms)]));
    if (number / std::size(rooms) % 2) s.player().character = "N", s.player().scr_characterspr();
    double x = 0, y = 0;
    int state = -1, same = 0;
    for (int frame = 0; frame < visit; ++frame) {
      input::set_held(fingers.next());
      app::step();
      const auto* player = first<obj_player1>();
      if (!player) continue;  // the world stands
      ++seen[states::name(player->state)];
      same = player->x == x && player->y == y && player->state == state ? same + 1 : 0;
      x = player->x, y = player->y, state = player->state;
      const bool nowhere = !std::isfinite(x + y + player->hsp + player->vsp + player->movespeed);
      if (!nowhere && same < held_for_good) continue;
      std::printf("%s, frame %ld: %s\n", nowhere ? "Nowhere" : "Held for good", begin + frame, place(*player).c_str());
      ++faults;
      break;
    }
  }
  std::printf("%ld frames, %zu states:\n", frames, seen.size());
  for (const auto& [name, times] : seen) std::printf("%10ld %s\n", times, name.c_str());
  return faults != 0;
}
