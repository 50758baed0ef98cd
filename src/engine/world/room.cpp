// The current room, and the way from one room to the next.

#include "engine/room.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/app.h"
#include "engine/audio.h"
#include "engine/files.h"
#include "engine/world/world_inside.h"

namespace {
struct Rooms {
  std::set<std::string, std::less<>> names;  // a set never moves its texts, and a Room points at one
  std::vector<RoomScripts> scripts;
  const Kind* first_kind = nullptr;  // its `room_start` comes first

  Room now, before;
  Room wanted;  // entered at the end of the frame
  Room first;   // where a game begins
  std::shared_ptr<const RoomData> data;
  std::vector<std::string> complaints;
  IdList misread;  // placed instances with a wrong field, which is logged already
  std::function<void()> on_restart;
  bool wants_restart = false, wants_end = false;
  bool started = false;  // `game_start` has run
} rooms;
}  // namespace

// ---- Names -------------------------------------------------------------------------------------

const std::string& Room::name() const {
  static const std::string none;
  return name_ ? *name_ : none;
}
Room room_named(std::string_view name) {
  Room room;
  if (name.empty()) return room;
  auto found = rooms.names.find(name);
  if (found == rooms.names.end()) found = rooms.names.emplace(name).first;
  room.name_ = &*found;
  return room;
}

// ---- Going -------------------------------------------------------------------------------------

Room current_room() { return rooms.now; }
Room previous_room() { return rooms.before; }
int room_width() { return rooms.data ? rooms.data->width : screen_width; }
int room_height() { return rooms.data ? rooms.data->height : screen_height; }

static std::string object_name(int object, const std::string& kind) {
  return rooms.now.name() + ": object " + std::to_string(object) + " (" + kind + ")";
}
static std::string name_of(const Placed& placed) { return object_name(placed.object, placed.kind_name); }
std::string placed_name(const Instance& instance) {
  return object_name(placed_object(instance.id()), instance.own_kind().name);
}

std::vector<RoomScripts> set_room_scripts(std::vector<RoomScripts> scripts) {
  return std::exchange(rooms.scripts, std::move(scripts));
}
const Kind* set_room_first(const Kind* kind) { return std::exchange(rooms.first_kind, kind); }

void go_to_room(Room room) { rooms.wanted = room; }
void restart_room() { rooms.wanted = rooms.now; }
Room requested_room() { return rooms.wanted; }

// A placed instance's fields are set twice. Only the first time, the "early" ones are set, too, and faults are logged.
enum class Moment { before_create, after_create };
static void set_fields(Instance& instance, const Placed& placed, Moment moment) {
  const bool is_first_time = moment == Moment::before_create;
  for (const PlacedField& field : placed.fields) {
    if (field.early && !is_first_time) continue;
    auto report = [&](const std::string& what) {
      if (is_first_time) log_line(name_of(placed) + ": " + what);
      rooms.misread.add(instance.id());
    };
    try {
      if (!instance.set_field(field.name, field.text)) report("has no field \"" + field.name + "\"");
    } catch (const RoomError& error) {
      report(field.name + ": " + error.what());
    }
  }
}

static void complain(const Placed& placed, const std::string& what) {
  if (!what.empty()) log_line(rooms.complaints.emplace_back(name_of(placed) + " " + what));
}
const std::vector<std::string>& room_complaints() { return rooms.complaints; }

static void log_complaints(const RoomData& room) {
  for (const Placed& placed : room.placed) {
    const Instance* one = find(placed_id(room.room.name(), placed.object));
    if (one && !rooms.misread.holds(one->id())) complain(placed, one->complaint());
  }
}

static void place(const Placed& placed, const RoomData& room, const RoomScripts& scripts) {
  const Id id = placed_id(rooms.now.name(), placed.object);
  if (!placed.kind || find(id)) return;  // a persistent one may be there already
  if (placed.scale_x == 0 || placed.scale_y == 0) return complain(placed, "has a scale of 0");
  Instance& instance = world.add(*placed.kind, placed.x, placed.y, id);
  instance.scale_x = placed.scale_x;
  instance.scale_y = placed.scale_y;
  instance.angle = placed.angle;
  set_fields(instance, placed, Moment::before_create);
  instance.create();
  if (!instance.alive()) return;
  set_fields(instance, placed, Moment::after_create);
  if (room.created) room.created(instance, placed.object);
  if (scripts.created) scripts.created(instance, placed.object);
}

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
  std::stable_sort(order.begin(), order.end(), [&](auto* a, auto* b) { return rank(a) < rank(b); });
  world.start_room(order);
}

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
    log_line(error.what());
    return;
  }
  leave();
  rooms.before = std::exchange(rooms.now, room);
  rooms.data = data;
  all_layers() = data->layers;
  rooms.complaints.clear();
  rooms.misread.clear();

  const RoomScripts scripts = scripts_of(room);
  for (const Placed& placed : data->placed) place(placed, *data, scripts);
  if (!rooms.started) {
    rooms.started = true;
    world.phase("game start", world.everyone, [](Instance& one) { one.game_start(); });
  }
  if (data->start) data->start();
  if (scripts.start) scripts.start();
  log_complaints(*data);
  start_everybody();
}

static void start_over() {
  rooms.wants_restart = false;
  empty_world();
  audio::stop_all();
  rooms.now = rooms.before = {};
  rooms.started = false;
  view = {};
  if (rooms.on_restart) rooms.on_restart();
  rooms.wanted = rooms.first;
}

void change_room_now() {
  constexpr int most_changes = 16;
  std::string chain;
  for (int changes = 1;; ++changes) {
    if (rooms.wants_restart) {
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

// ---- The game ----------------------------------------------------------------------------------

void begin_game(Room first_room, std::function<void()> on_restart) {
  rooms.first = first_room;
  rooms.wants_end = false;
  rooms.on_restart = std::move(on_restart);
  start_over();
  change_room_now();
}
void restart_game() { rooms.wants_restart = true; }
bool restart_requested() { return rooms.wants_restart; }
void end_game() { rooms.wants_end = true; }
bool end_requested() { return rooms.wants_end; }
