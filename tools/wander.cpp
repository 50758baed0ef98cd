// Presses keys at random in the practice rooms, as both chefs and the rider. Prints which states he was in and which
// he should have been in, and breaks a visit off where he is held for good or is nowhere any more. The same seed
// gives the same sum of all his places and speeds in every build.
//
//   tools/wander [FRAMES [SEED]]
//   tools/wander LEVEL [FRAMES [SEED]]    through a level's rooms instead, with pizza time off and on
#include <bit>
#include <cctype>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <random>

#include "engine/app.h"
#include "engine/files.h"
#include "engine/room.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/dispatch.h"
#include "player/core/looks.h"
#include "startup.h"
#include "tests/stage.h"

namespace {

constexpr int visit = 2000;  // frames in a room, then the next
constexpr int held_for_good = 600;

// States that have a script, and to which nothing in a practice room leads
using namespace states;
constexpr int elsewhere[] = {
    // Scenes, rides and the two ends of a level
    titlescreen, animation, actor, victory, gottreasure, policecar, timesup, gameover, ejected, backtohub,
    transitioncutscene, portal, freefallprep, gotoplayer, debugstate,
    // Bosses
    arenaintro, bossintro, supergrab, playersuperattack, hit, thrown, bossdefeat,
    // Gimmicks of single levels
    graffiti, hookshot, tackle, animatronic,
    // Nothing enters these any more.
    pizzathrow, smirk, stringjump, hook, current, boulder, runonball, blockstance, estampede, dashtumble,
    machfreefall, faceplant, mach1, shoulderbash, revolver, dynamite, grabbed, pummel, crouchslide,
    knightpepattack, ghostpossess, ridecow, stringfling, skateboard, meteorpep, bombpep, noisejetpack, cheesepepfling,
    cheesepeplaunch, cheeseballclimbwall, cheesepepstickside, cheesepepstickup, chainsawbump, chainsawpogo,
    shotgunjump, shotguncrouch, shotguncrouchjump, shotgundash, shotgunfreefall, pistol, pistolaim, ratmountattack,
    ratmountspit, ratmounttumble,
};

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

std::vector<Room> rooms_in(const std::string& folder) {
  std::vector<Room> rooms = rooms_with_files();
  std::erase_if(rooms, [&](Room room) { return room_file(room).find("/rooms/" + folder + "/") == std::string::npos; });
  return rooms;
}

class Wanderer {
 public:
  explicit Wanderer(unsigned seed) : fingers_(seed) {}

  // Each marker has three rounds: as the chef, as "N" and on the rat.
  void walk(Room room, long round) {
    Stage s(room);
    const DoorMarker& marker = *nth<DoorMarker>(round / 3 % count<DoorMarker>());
    s.player().targetDoor = marker.letter();
    if (round % 3 == 1) s.player().character = "N", s.player().scr_characterspr();
    if (round % 3 == 2) scr_switchvavevar();
    restart_room();
    press_keys();
  }

  // Each round begins at another marker, and every second one in pizza time.
  void walk(const Level& level, Room room, long round) {
    Stage s(room);
    if (const int markers = count<DoorMarker>()) start_game_in(room, nth<DoorMarker>(round / 2 % markers)->letter());
    const Point start{s.player().x, s.player().y};
    global.leveltosave = level.key;
    if (round % 2) begin_pizza_time(4000, 330);
    restart_room();
    change_room_now();
    s.player().x = start.x, s.player().y = start.y;
    press_keys(&level);
  }

  void press_keys(const Level* within = nullptr) {
    same_ = 0;
    for (int frame = 0; frame < visit && (!within || level_of(current_room()) == within); ++frame, ++frames) {
      input::set_held(same_ < held_for_good / 2 ? fingers_.next() : tries_to_leave());
      app::step();
      auto* player = first<obj_player1>();
      if (player && !goes_on(*player)) break;
    }
  }

  bool report(bool of_all_states) const {
    std::printf("%ld frames, %zu states:\n", frames, seen_.size());
    for (const auto& [name, times] : seen_) std::printf("%10ld %s\n", times, name.c_str());
    if (!of_all_states) return std::printf("%d times held for good or nowhere\n", faults_), faults_ == 0;
    std::string missing;
    for (int state = 0; state <= lapghostwait; ++state)
      if (has_script(state) && !seen_.contains(name(state)) &&
          !std::ranges::count(elsewhere, state))
        missing += " " + name(state);
    std::printf(missing.empty() ? "No reachable state is missing.\n" : "Missing:%s\n", missing.c_str());
    std::printf("Sum of the run: %016llx\n", sum_);
    return missing.empty() && faults_ == 0;
  }

  long frames = 0;

 private:
  Fingers fingers_;
  std::map<std::string, long> seen_;
  std::array<double, 3> before_{};
  int same_ = 0, faults_ = 0;
  unsigned long long sum_ = 0;

  // The fingers lean to the right, and may press him against a wall for as long.
  input::Snapshot tries_to_leave() {
    input::Snapshot held = fingers_.next();
    held.down.reset(key::right);
    return held;
  }

  bool goes_on(obj_player& player) {
    ++seen_[name(player.state)];
    const std::array<double, 3> now{player.x, player.y, static_cast<double>(player.state)};
    same_ = std::exchange(before_, now) == now ? same_ + 1 : 0;
    bool somewhere = true;
    for (double value : {now[0], now[1], now[2], player.hsp, player.vsp, player.movespeed}) {
      somewhere = somewhere && std::isfinite(value);
      sum_ = (std::rotl(sum_, 7) ^ std::bit_cast<unsigned long long>(value + 0.0)) * 0x100000001b3;
    }
    if (somewhere && same_ < held_for_good) return true;
    std::printf("%s, frame %ld: %s\n", somewhere ? "Held for good" : "Nowhere", frames, place(player).c_str());
    ++faults_;
    return false;
  }
};

}  // namespace

int main(int count, char** words) {
  const bool named = count > 1 && !std::isdigit(words[1][0]);
  const std::string folder = named ? words[1] : "practice";
  count -= named, words += named;
  const long frames = count > 1 ? std::atol(words[1]) : named ? 200'000 : 1'000'000;
  set_up_game();
  files::use_empty_save_folder();
  const Level* level = level_named(folder);
  const std::vector<Room> rooms = rooms_in(folder);
  if (rooms.empty() || (named && !level)) return std::printf("There is no level %s with rooms.\n", folder.c_str()), 2;
  Wanderer wanderer(count > 2 ? static_cast<unsigned>(std::atoi(words[2])) : 1);
  for (std::size_t number = 0; wanderer.frames < frames; ++number) {
    const Room room = rooms[number % rooms.size()];
    const auto round = static_cast<long>(number / rooms.size());
    level ? wanderer.walk(*level, room, round) : wanderer.walk(room, round);
  }
  return !wanderer.report(!level);
}
