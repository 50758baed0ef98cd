// Plays with random input (tools/hands.h) from everywhere, and names what goes wrong: the player is stuck for good, or
// outside the room; an exception or a fault in the log; a slow frame; instances that pile up. The same visits give the
// same sum of all his places and speeds in every build.
//
//   tools/wander [FRAMES [SEED]]          the practice rooms, and whether he was in every state that they lead to
//   tools/wander WHERE [FRAMES [SEED]]    all rooms of a folder or a level, which also begins inside its played runs
//   tools/wander everywhere [FRAMES [SEED]]
//   tools/wander PLACE 1 SEED             one visit again, as a fault names it, with a picture in wander.png
#include <time.h>

#include <bit>
#include <cctype>
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <map>
#include <set>

#include "devtools/editor/editor.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/files.h"
#include "engine/room.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "menus/character_select.h"
#include "player/core/dispatch.h"
#include "player/core/looks.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "startup.h"
#include "tests/bosses/manners.h"
#include "tests/bosses/roof.h"
#include "tests/stage.h"
#include "tests/transformations/givers.h"
#include "tools/hands.h"
#include "tools/openings.h"
#include "tools/rooms/runs.h"

namespace {

// The start of a visit: a room, or a line of a played run, which the player enters in his form at that point.
struct Place {
  std::string name;
  Room room;
  const PlayedRun* run = nullptr;
  std::size_t line = 0;
};

// The last escape has no folder: it leads through the tower.
std::string folder_of(Room room) {
  if (room.name().starts_with("tower_escape")) return "exit";
  const files::Path file = room_file(room);
  return file.empty() ? "legacy" : file.parent_path().filename().string();
}

std::vector<Place> places_in(const std::string& where) {
  static std::deque<PlayedRun> runs;
  std::vector<Place> places;
  std::set<std::string> folders;
  const auto add = [&](const std::string& folder, const Place& place) {
    if (where == "everywhere" || where == folder || where == place.name) places.push_back(place);
  };
  for (Room room : all_rooms()) {
    folders.insert(folder_of(room));
    add(folder_of(room), {room.name(), room});
  }
  for (const std::string& folder : folders)
    for (PlayedRun& read : runs_of(folder)) {
      const PlayedRun& run = runs.emplace_back(std::move(read));
      for (std::size_t line = 1; line < run.lines.size(); ++line)
        add(folder, {concat(run.level, "/", run.name, ":", line), {}, &run, line});
    }
  return places;
}

constexpr struct {
  const char* room;
  const Manners& manners;
} guards[] = {
    {"boss_dizirozad", painter}, {"boss_vigilante", gunslinger}, {"boss_noise", prankster}, {"boss_fakepep", copycat}};

// The current visit, which messages name
struct {
  const Place* place = nullptr;
  unsigned seed = 1;
  long frame = 0;
} now;

long faults = 0;

// Prints a fault with the arguments that play its visit again.
template <class... Values>
void fault(const Values&... what) {
  std::printf("%s 1 %u, frame %ld: %s\n", now.place ? now.place->name.c_str() : "start", now.seed, now.frame,
              concat(what...).c_str());
  std::fflush(stdout);
  ++faults;
}

double seconds_worked() {  // by this thread, however busy the others are
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// Notices that the player no longer gets anywhere. Frames are those of the visit.
class StuckWatch {
 public:
  static constexpr int far = 300;  // pixels

  long stuck_for(long frame) const { return frame - std::min({moved_, inside_, fresh_}); }
  bool is_outside() const { return inside_ < moved_; }  // he is not held, but out of the room

  void excuse(long frame) { moved_ = inside_ = fresh_ = frame; }
  void change_room(long frame) {
    moved_ = frame;
    known_.clear();
  }
  void look_at(const obj_player1& player, long frame) {
    if (!player.outside_room(far)) inside_ = frame;
    const bool is_new = known_.emplace(pixel(player.x), pixel(player.y)).second;
    if (is_new) fresh_ = frame;
    if (std::hypot(player.x - spot_.x, player.y - spot_.y) <= far) return;
    spot_ = {player.x, player.y};
    moved_ = frame;
  }

 private:
  // The frames in which he last came far, was inside the room, and stood at a new place
  long moved_ = 0, inside_ = 0, fresh_ = 0;
  Point spot_;                           // where he last came far
  std::set<std::pair<int, int>> known_;  // places visited in this room: a loop without a way out has no new ones
};

class Wanderer {
 public:
  long frames = 0;

  void visit(const Place& where) {
    now.place = &where;
    now.frame = 0;
    std::fprintf(stderr, "%s 1 %u        \r", where.name.c_str(), now.seed);  // the last words if the program dies
    Chance luck(now.seed);
    tidy_up();
    try {
      if (where.run) enter(*where.run, where.line, luck);
      else enter(where.room, luck);
      press_keys();
    } catch (const std::exception& error) {
      fault("throws ", error.what());
    }
  }

  void visit(const Opening& opening) {
    static const Place openings{"an opening"};
    now.place = &openings;
    now.frame = 0;
    tidy_up();
    Stage s(room_named(opening.room));
    obj_player& player = s.run(3).player();
    try {
      if (opening.form) give(s, opening.form);
      Kind& kind = *kind_named(opening.kind);
      const Instance& thing = kind.members.empty() ? make(kind, player.x, player.y) : *kind.members.front();
      player.x = thing.x + opening.beside.x;
      player.y = thing.y + opening.beside.y;
      s.play(opening.keys, [this](const obj_player& him) {
        ++frames;
        note_state(him);
      });
    } catch (const std::runtime_error& stale) {
      fault("the opening at ", opening.kind, " is stale: ", stale.what());
    }
    press_keys();
  }

  void report(bool of_all_states) const {
    std::printf("%ld frames in %zu rooms, %zu states:\n", frames, rooms_.size(), seen_.size());
    for (const auto& [name, times] : seen_) std::printf("%10ld %s\n", times, name.c_str());
    std::string missing;
    for (int state = 0; state <= states::lapghostwait; ++state)
      if (has_script(state) && !seen_.contains(states::name(state)) && !std::ranges::count(states_elsewhere, state))
        missing += " " + states::name(state);
    if (of_all_states && !missing.empty()) {
      std::printf("States never seen:%s\n", missing.c_str());
      ++faults;
    }
    std::printf("Sum of the run: %016llx\n", sum_);
  }

  // Any frame may be slow once on a busy machine. A frame that is slow twice is a fault.
  void repeat_slow_visits() {
    again_ = true;
    for (const auto& [where, its_seed] : slow_) {
      now.seed = its_seed;
      visit(*where);
    }
  }

 private:
  std::optional<Stage> stage_;
  std::map<std::string, long> seen_;  // frames in each state, by its name
  std::set<std::string> rooms_;       // in which the player has been
  unsigned long long sum_ = 0;        // of all his places and speeds
  std::vector<std::pair<const Place*, unsigned>> slow_;  // visits with a slow frame, and their seeds
  bool again_ = false;                                   // the slow visits are played once more

  // Sets everything back to the start of the program.
  void tidy_up() {
    stage_.reset();
    files::use_empty_save_folder();
    input::reset();
    static_cast<Options&>(global) = {};
    static_cast<Mods&>(global) = {};
    scr_initinput(Ini());
    frame_clock.reset();
    frame_clock.set_today({2000, 1, 1});
    take_held_frames();
    chance.seed(now.seed);
    chance_of_looks.seed(now.seed);
  }

  static void choose_player(obj_player& player, Chance& luck) {
    static constexpr void (*become[])(obj_player&) = {
        [](obj_player&) {},                         // stays the chef
        [](obj_player&) { cast_chefs(false); },     // gives the lead to the prankster
        [](obj_player&) { scr_switchvavevar(); },  // becomes the rider
        [](obj_player& player) {                    // becomes the prankster alone
          player.character = "N";
          player.scr_characterspr();
        },
    };
    luck.one_of(become)(player);
  }

  static void choose_options(Chance& luck) {
    global.boss_invincible = luck.one_in(2);
    global.screenmode = luck.whole(screenmodes::FIXED, screenmodes::SCALE);
    for (auto mod : {&Mods::cindermoor, &Mods::toppingals, &Mods::kestrune, &Mods::forcehalloween})
      global.*mod = luck.one_in(6);
  }

  static void choose_run(Room room, Chance& luck) {
    constexpr double escape_fill = 4000;  // of the escape's clock
    const Level* level = level_of(room);
    if (level) {
      global.leveltosave = level->key;
      global.leveltorestart = room_named(level->first_room);
    }
    choose_player(*first<obj_player1>(), luck);
    if (luck.one_in(2) && !near_a_fight(room)) begin_pizza_time(escape_fill, usual_points_clock);
    if (global.panic && level && luck.one_in(2)) begin_long_lap(luck);
  }

  // Enters a room. Chance chooses the door, the player, the phase of the run and the options.
  void enter(Room room, Chance& luck) {
    constexpr int longest_fight = 12'000;  // frames
    stage_.emplace(room);
    if (const int doors = count<DoorMarker>()) start_game_in(room, nth<DoorMarker>(luck.whole(0, doors - 1))->letter());
    auto* player = first<obj_player1>();
    if (!player) return;
    const Point start{player->x, player->y};
    choose_run(room, luck);
    restart_room();  // what stands in a room depends on the phase of the run
    change_room_now();
    player = first<obj_player1>();
    if (player) {
      player->x = start.x;
      player->y = start.y;
    }
    savesystem().load(1);
    choose_options(luck);
    if (is_fight(room)) fight(luck.whole(0, longest_fight));
  }

  // True in a fight's room and right before it, where there is never pizza time.
  static bool near_a_fight(Room room) {
    for (const auto& way : all<Passage>())
      if (is_fight(way.targetRoom)) return true;
    return is_fight(room);
  }

  // Begins the third, fourth or fifth lap, with little time left: after a lost one, play may go on.
  static void begin_long_lap(Chance& luck) {
    global.laps = luck.whole(1, 3);
    global.lap5_unlock = true;
    global.quorvex = luck.whole(0, 1);
    auto& portal = make<obj_lapportal>();
    portal.begin_lap();
    remove(portal);
    global.fill = luck.whole(1, 300);
    for (auto& clock : all<obj_wartimer>()) clock.set(luck.whole(1, 25));
  }

  // Plays up to the middle of a fight with a player who can fight, as random keys would not get there.
  void fight(int frames) {
    for (const auto& guard : guards)
      if (current_room() == guard.room) return Fighter(*stage_, guard.manners).fight(frames);
    RoofFighter chef(*stage_);
    bool goes_on = true;
    for (int played = 0; played < frames && goes_on; ++played) goes_on = chef.play_frame();
  }

  // Plays a run up to somewhere in this line.
  static void enter(const PlayedRun& run, std::size_t line, Chance& luck) {
    play_run(run, [&](const RunLine& next) { return &next != &run.lines[line]; });
    play_line(run.lines[line], luck.whole(1, 300));
    for (auto& companion : all(*kind_named("RunCompanion"))) remove(companion);
  }

  // Plays a frame, and finds it too slow or notes its visit for a second look.
  void play_frame(Hands& hands) {
    constexpr double slow = 50;  // ms
    input::set_held(hands.next());
    files::finish();
    const double before = seconds_worked();
    app::step();
    take_held_frames();
    const double ms = (seconds_worked() - before) * 1000;
    if (ms <= slow) return;
    if (again_) fault("takes ", ms, " ms in ", current_room());
    else if (now.place->room || now.place->run) slow_.emplace_back(now.place, now.seed);
  }

  // Plays with random input. Goes on for longer than a visit if the player seems to be stuck.
  void press_keys() {
    constexpr long visit = 2000, seems_stuck = 600, is_stuck = 20'000;  // frames
    constexpr std::size_t crowd = 2000;
    Hands hands(now.seed);
    long& frame = now.frame;
    Room room;
    std::size_t at_first = 0;  // number of instances when the player came into the room
    StuckWatch watch;
    for (; frame < visit || watch.stuck_for(frame) > seems_stuck; ++frame, ++frames) {
      if (watch.stuck_for(frame) > is_stuck)
        return fault(watch.is_outside() ? "outside: " : "held for good: ", where_he_is());
      play_frame(hands);
      if (end_requested()) return;

      if (frame % 60 == 0) look_round();
      if (room != current_room()) {
        room = current_room();
        rooms_.insert(room.name());
        at_first = Instance::kind.members.size();
        watch.change_room(frame);
      }
      if (Instance::kind.members.size() > at_first + crowd) return fault("a crowd in ", room);
      if (exists<obj_editor>()) watch.excuse(frame);  // the level editor may stay open for long
      const auto* player = first<obj_player1>();
      if (!player) continue;
      note(*player);
      if (!is_somewhere(*player)) return fault("nowhere: ", where_he_is());
      watch.look_at(*player, frame);
    }
  }

  static void look_round() {
    for (const Instance* one : Instance::kind.members)
      if (!std::isfinite(one->x + one->y)) return fault("nowhere: ", one->own_kind().name);
    const auto* music = first<obj_music>();
    const std::vector<SoundEvent> tunes = music ? music->tunes() : std::vector<SoundEvent>{};
    if (tunes.size() > 1) fault("two tunes at once: ", tunes[0]->name, " and ", tunes[1]->name);
  }

  static std::string where_he_is() {
    if (obj_player1::kind.members.empty()) return concat("nobody in ", current_room());
    const auto& player = *obj_player1::kind.members.front()->as<obj_player1>();  // also if he is frozen
    return concat(states::name(player.state), " ", player.sprite->name, " at ", double{player.x}, ", ",
                  double{player.y}, " in ", current_room(), player.frozen() ? ", frozen" : "");
  }

  static std::array<double, 6> figures_of(const obj_player1& player) {
    return {player.x, player.y, double(player.state), player.hsp, player.vsp, player.movespeed};
  }
  static bool is_somewhere(const obj_player1& player) {
    return std::ranges::all_of(figures_of(player), [](double value) { return std::isfinite(value); });
  }
  void note_state(const obj_player& player) { ++seen_[states::name(player.state)]; }
  // Adds the player's state to those that were seen, and his figures to the sum of the run.
  void note(const obj_player1& player) {
    note_state(player);
    for (double value : figures_of(player))
      sum_ = (std::rotl(sum_, 7) ^ std::bit_cast<unsigned long long>(value + 0.0)) * 0x100000001b3;
  }
};

}  // namespace

int main(int count, char** words) {
  const bool names_a_place = count > 1 && !std::isdigit(words[1][0]);
  const std::string where = names_a_place ? words[1] : "practice";
  const std::vector<const char*> numbers(words + std::min(count, names_a_place ? 2 : 1), words + count);
  const long frames = numbers.size() > 0 ? std::atol(numbers[0]) : 2'000'000;
  if (numbers.size() > 1) now.seed = static_cast<unsigned>(std::atol(numbers[1]));
  std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
  set_up_game();
  draw::add_pictures(files::data("pictures"));
  audio::set_folder(files::data("sounds"));
  files::use_empty_save_folder();
  set_log_listener([](std::string_view line) { fault("says ", line); }, true);

  const std::vector<Place> places = places_in(where);
  if (places.empty()) {
    std::printf("There is neither a room nor a folder %s.\n", where.c_str());
    return 2;
  }
  Wanderer wanderer;
  if (!names_a_place)
    for (const Opening& opening : openings) wanderer.visit(opening);
  // The seed also picks the place, so that it changes from visit to visit.
  for (; wanderer.frames < frames; ++now.seed) wanderer.visit(places[now.seed % places.size()]);
  if (frames == 1 && faults) {
    draw::open_offscreen();
    draw::frame();
    draw::save_png(draw::pixels(), "wander.png");
  }
  wanderer.report(!names_a_place);
  wanderer.repeat_slow_visits();
  std::printf("%ld faults\n", faults);
  return faults > 0;
}
