// The way from one room to the next, and the game, which begins in its first room.

#include "engine/app.h"
#include "engine/audio.h"
#include "engine/log.h"
#include "engine/room.h"
#include "engine/world/world_inside.h"

namespace {
struct Rooms {
  Room now, before;
  std::shared_ptr<const RoomData> data;  // of the current room
  Room wanted;                           // entered at the end of the frame
  std::vector<RoomScripts> scripts;
  const Kind* first_kind = nullptr;  // its `room_start` comes first
} rooms;

struct Game {
  Room first_room;
  std::function<void()> on_restart;
  bool has_started = false;  // `game_start` has run
  bool wants_restart = false, wants_end = false;
} game;
}  // namespace

Room current_room() { return rooms.now; }
Room previous_room() { return rooms.before; }
int room_width() { return rooms.data ? rooms.data->width : screen_width; }
int room_height() { return rooms.data ? rooms.data->height : screen_height; }

std::vector<RoomScripts> set_room_scripts(std::vector<RoomScripts> scripts) {
  return std::exchange(rooms.scripts, std::move(scripts));
}
const Kind* set_first_at_room_start(const Kind* kind) { return std::exchange(rooms.first_kind, kind); }

void go_to_room(Room room) { rooms.wanted = room; }
void restart_room() { rooms.wanted = rooms.now; }
Room requested_room() { return rooms.wanted; }

static void leave() {
  world.unstarted.clear();  // an instance that is still frozen has missed the start of this room
  world.phase("room end", world.everyone, [](Instance& one) { one.room_end(); });
  for (std::size_t i = 0; i < world.everyone.size(); ++i)  // also those that a clean-up makes
    if (!world.everyone[i]->persistent) world.end(*world.everyone[i]);
}

static void start_everybody() {
  auto rank = [](const Instance* one) {
    if (rooms.first_kind && one->own_kind().is(*rooms.first_kind)) return 0;
    return one->persistent ? 1 : 2;
  };
  std::vector<Instance*> order = world.everyone;
  std::ranges::stable_sort(order, {}, rank);
  world.run_room_starts(order);
}

// Of several rows for a room, the last one counts.
static RoomScripts scripts_of(Room room) {
  RoomScripts found{};
  for (const RoomScripts& scripts : rooms.scripts)
    if (room == scripts.room) found = scripts;
  return found;
}

static void enter(Room room) {
  std::shared_ptr<const RoomData> data;
  try {
    data = load_room(room);
  } catch (const RoomError& error) {
    log_fault(error.what());
    return;
  }
  leave();
  rooms.before = std::exchange(rooms.now, room);
  rooms.data = data;
  all_layers() = data->layers;

  const RoomScripts scripts = scripts_of(room);
  make_placed(*data, scripts);
  if (!game.has_started) {
    game.has_started = true;
    world.phase("game start", world.everyone, [](Instance& one) { one.game_start(); });
  }
  if (data->start) data->start();
  if (scripts.start) scripts.start();
  log_complaints(*data);
  start_everybody();
}

static void start_over() {
  empty_world();
  game.wants_restart = false;  // only now, so that a clean-up can tell a restart from the end
  audio::stop_all();
  rooms.now = rooms.before = {};
  game.has_started = false;
  view = {};
  if (game.on_restart) game.on_restart();
  rooms.wanted = game.first_room;
}

void change_room_now() {
  constexpr int most_changes = 16;
  std::string chain;
  for (int changes = 1;; ++changes) {
    if (game.wants_restart) {
      const bool all_is_saved = app::finish_saving();  // this may take some frames
      if (all_is_saved) start_over();
    }
    if (!rooms.wanted) return;
    const Room next = std::exchange(rooms.wanted, {});
    chain += (changes > 1 ? " > " : "") + next.name();
    if (changes > most_changes) throw std::logic_error("rooms ask for each other without end: " + chain);
    enter(next);
  }
}

void begin_game(Room first_room, std::function<void()> on_restart) {
  game = {.first_room = first_room, .on_restart = std::move(on_restart)};
  start_over();
  change_room_now();
}
void restart_game() { game.wants_restart = true; }
bool restart_requested() { return game.wants_restart; }
void end_game() { game.wants_end = true; }
bool end_requested() { return game.wants_end; }
