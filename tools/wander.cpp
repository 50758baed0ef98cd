// Presses keys at random in the practice rooms, as both chefs and the rider. Prints which states he was in and which
// he should have been in, and breaks a visit off where he is held for good or is nowhere any more. The same seed
// gives the same sum of all his places and speeds in every build.
//
//   tools/wander [FRAMES [SEED]]
//   tools/wander LEVEL [FRAMES [SEED]]    through a level's rooms instead, with pizza time off and on, and where the
//                                         level has a booth to change in, on the rat as well
//   tools/wander boss [FRAMES [SEED]]     into the arenas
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
#include "level/objects/toys/charswitch.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/dispatch.h"
#include "player/core/looks.h"
#include "startup.h"
#include "tests/stage.h"
#include "tests/transformations/givers.h"

namespace {

constexpr int visit = 2000;  // frames in a room, then the next
constexpr int held_for_good = 600;

// States that have a script, and to which nothing in a practice room leads
using namespace states;
constexpr int elsewhere[] = {
    // Scenes, rides and the two ends of a level
    titlescreen, actor, victory, gottreasure, policecar, timesup, gameover, ejected, backtohub,
    transitioncutscene, portal, freefallprep, gotoplayer, debugstate,
    // Bosses
    arenaintro, bossintro, supergrab, playersuperattack, hit, thrown, bossdefeat,
    // Gimmicks of single levels
    graffiti, hookshot, tackle,
    // Nothing enters these any more.
    pizzathrow, smirk, stringjump, hook, current, boulder, runonball, blockstance, estampede, dashtumble,
    machfreefall, faceplant, mach1, shoulderbash, revolver, dynamite, grabbed, pummel, crouchslide,
    knightpepattack, ghostpossess, ridecow, stringfling, skateboard, meteorpep, bombpep, noisejetpack, cheesepepfling,
    cheesepeplaunch, cheeseballclimbwall, cheesepepstickside, cheesepepstickup, chainsawbump, chainsawpogo,
    shotgunjump, shotguncrouch, shotguncrouchjump, shotgundash, shotgunfreefall, pistol, pistolaim, ratmountattack,
    ratmountspit, ratmounttumble,
};

// What random keys hardly ever find. He is set down beside the room's first thing of that kind, and the first keys
// are chosen. What the room does not have is made at his marker.
constexpr struct Opening {
  const char *room, *kind;
  Point beside;
  const char* keys;
  const char* form = nullptr;  // which he has by then
} openings[] = {
    {"knight", "obj_swordstone", {-40, 0}, "slap?knightpep"},
    {"knight", "obj_metalblock", {-420, -100}, "none?knightpepslopes none?knightpepbump", "knight"},
    {"box", "obj_boxcrusher", {0, 100}, "none?boxxedpep"},
    {"barrel", "obj_barrel", {0, -100}, "none?barrel"},
    {"barrel", "obj_barrelblock", {160, 60}, "right+attack?barrelclimbwall", "barrel"},
    {"hen", "obj_duva", {0, 0}, "none?duva"},
    {"hen", "obj_morthook", {-60, 0}, "right+slap?morthook", "hen"},
    {"rocket", "obj_rocket", {0, 0}, "none?rocket none*30 left+down?rocketslide"},
    {"dustbin", "obj_trash", {0, -60}, "none?trashjump"},
    {"balloon", "obj_balloongrabbable", {0, 0}, "none?balloon"},
    {"pepper", "obj_pizzapepper", {0, 0}, "none?jetpackjump"},
    {"firemouth", "obj_kentukykenny_projectile", {0, 0}, "none?firemouth"},
    {"cheese", "obj_cheeseball", {0, 0}, "none?cheeseball"},
    {"bombs", "obj_bombdelete", {-40, -20}, "slap?bombdelete"},
    {"bombs", "obj_bombexplosion", {0, -40}, "none?bombpepup"},
    {"bombs", "obj_bombexplosion", {40, 0}, "none?bombpepside"},
    {"bombs", "obj_pizzagoblinbomb", {-40, 0}, "slap?bombgrab"},
    {"steed", "obj_weeniemount", {-40, 0}, "slap?rideweenie"},
    {"car", "obj_motodude", {0, -150}, "none*4 down?motorcycle"},
    {"shotgun", "obj_shotgun", {-40, -20}, "slap?shotgun none?normal slap?shotgunshoot"},
    {"revolver", "obj_pistolpickup", {-40, -20}, "none?ground slap?animation"},
    {"suit", "obj_soundtrap", {16, -20}, "none?animatronic"},
    {"rider_cellar", "obj_pinballlauncher", {20, -46}, "none?ratmounttrickjump", "rider"},
    {"rider_cellar", "obj_grindrail", {64, -60}, "none?ratmountgrind", "rider"},
    {"rider_heights", "obj_ladder", {16, 100}, "up?ratmountladder", "rider"},
    {"rider_heights", "obj_ladder", {16, 100}, "up?ladder"},
    {"rider_heights", "obj_balloongrabbable", {0, 0}, "none?ratmountballoon", "rider"},
    {"golf", "obj_pizzaball", {-60, 0}, "slap?golf"},
    {"rides_a", "obj_taxi", {0, -20}, "up?taxi"},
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

// The last escape has no folder: it leads through the tower.
bool lies_in(Room room, const std::string& folder) {
  if (folder == "exit") return room.name().starts_with("tower_escape");
  return room_file(room).find("/rooms/" + folder + "/") != std::string::npos;
}
std::vector<Room> rooms_in(const std::string& folder) {
  std::vector<Room> rooms = rooms_with_files();
  std::erase_if(rooms, [&](Room room) { return !lies_in(room, folder); });
  return rooms;
}

bool has_booth(const std::vector<Room>& rooms) {
  return std::ranges::any_of(rooms, [](Room room) {
    return std::ranges::count(load_room(room)->placed, &obj_vavazuzswitch::kind, &Placed::kind) > 0;
  });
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

  void walk(const Opening& opening) {
    Stage s(room_named(opening.room));
    obj_player& player = s.run(3).player();
    try {
      if (opening.form) give(s, opening.form);
      Kind& kind = *kind_named(opening.kind);
      const Instance& thing = kind.members.empty() ? make(kind, player.x, player.y) : *kind.members.front();
      player.x = thing.x + opening.beside.x, player.y = thing.y + opening.beside.y;
      s.play(opening.keys, [this](const obj_player& him) { ++frames, ++seen_[name(him.state)]; });
    } catch (const std::runtime_error& stale) {
      std::printf("The opening at %s is stale: %s\n", opening.kind, stale.what());
      ++faults_;
    }
    press_keys();
  }

  // Each marker has a round before pizza time and one in it, and with a `rat` two more on that.
  void walk(const Level& level, Room room, long round, bool rat) {
    Stage s(room);
    const int rounds = rat ? 4 : 2;
    if (const int markers = count<DoorMarker>()) start_game_in(room, nth<DoorMarker>(round / rounds % markers)->letter());
    const Point start{s.player().x, s.player().y};
    global.leveltosave = level.key;
    if (round % 2) begin_pizza_time(4000, 330);
    if (round % rounds > 1) scr_switchvavevar();
    restart_room();
    change_room_now();
    s.player().x = start.x, s.player().y = start.y;
    press_keys(&level);
  }

  void press_keys(const Level* within = nullptr) {
    same_ = 0;
    for (int frame = 0; frame < visit && (!within || lies_in(current_room(), within->key)); ++frame, ++frames) {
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
  if (rooms.empty() || (named && !level && folder != "boss")) return std::printf("There is no level %s with rooms.\n", folder.c_str()), 2;
  const bool rat = level && has_booth(rooms);
  Wanderer wanderer(count > 2 ? static_cast<unsigned>(std::atoi(words[2])) : 1);
  if (!named)
    for (const Opening& opening : openings) wanderer.walk(opening);
  for (std::size_t number = 0; wanderer.frames < frames; ++number) {
    const Room room = rooms[number % rooms.size()];
    const auto round = static_cast<long>(number / rooms.size());
    level ? wanderer.walk(*level, room, round, rat) : wanderer.walk(room, round);
  }
  return !wanderer.report(!named);
}
