// Plays with random input from everywhere, and names what goes wrong: the player is stuck for good, or outside the
// room; an exception or a fault in the log; a slow frame; instances that pile up. The same visits give the same sum of
// all his places and speeds in every build.
//
//   tools/wander [FRAMES [SEED]]          the practice rooms, and whether he was in every state that they lead to
//   tools/wander WHERE [FRAMES [SEED]]    all rooms of a folder or a level, which also begins inside its played runs
//   tools/wander everywhere [FRAMES [SEED]]
//   tools/wander PLACE 1 SEED             one visit again, as a fault names it, with a picture in wander.png
#include <time.h>

#include <cctype>
#include <cstdio>

#include "devtools/editor/editor.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "startup.h"
#include "tools/openings.h"
#include "tools/random_input.h"
#include "tools/stuck_watch.h"
#include "tools/tally.h"
#include "tools/visits.h"

namespace {

double seconds_worked() {  // by this thread, however busy the others are
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

class Wanderer {
 public:
  const Tally& tally() const { return tally_; }

  // Prints a fault with the arguments that play its visit again. An opening is played again without arguments.
  template <class... Values>
  void fault(const Values&... what) {
    std::printf("%s 1 %u, frame %ld: %s\n", now_.place.name.c_str(), now_.seed, now_.frame, concat(what...).c_str());
    std::fflush(stdout);
    ++tally_.faults;
  }

  void visit(const VisitedPlace& place, unsigned seed) {
    std::fprintf(stderr, "%s 1 %u        \r", place.name.c_str(), seed);  // the last words if the program dies
    now_ = {.place = place, .seed = seed};
    try {
      game_.begin(place, seed);
      press_keys();
    } catch (const std::exception& error) {
      fault("throws ", error.what());
    }
  }

  // Any frame may be slow once on a busy machine. A frame that is slow twice is a fault.
  void repeat_slow_visits() {
    is_second_look_ = true;
    for (const auto& [place, seed] : slow_) visit(place, seed);
  }

  void check_states() {
    const std::string missing = tally_.missing_states();
    if (missing.empty()) return;
    std::printf("States never seen:%s\n", missing.c_str());
    ++tally_.faults;
  }

 private:
  // The visit that is under way
  struct Visit {
    VisitedPlace place;
    unsigned seed = 1;
    long frame = 0;
    Room room;                       // where the player is
    std::size_t crowd_at_first = 0;  // number of instances when the player came into it
    StuckWatch watch;
  } now_;
  Tally tally_;
  VisitedGame game_{tally_};
  std::vector<std::pair<VisitedPlace, unsigned>> slow_;  // visits with a slow frame, and their seeds
  bool is_second_look_ = false;                          // the slow visits are played once more

  // Plays with random input. Goes on for longer than a visit if the player seems to be stuck.
  void press_keys() {
    constexpr long usual_visit = 2000, seems_stuck = 600, second = 60;  // frames
    RandomInput person(now_.seed);
    long& frame = now_.frame;
    for (; frame < usual_visit || now_.watch.stuck_for(frame) > seems_stuck; ++frame, ++tally_.frames) {
      play_frame(person);
      if (end_requested()) return;
      if (frame % second == 0) report_oddities();
      note_room();
      if (const auto* player = first<obj_player1>()) note(*player);
      const std::string wrong = what_is_wrong();
      if (!wrong.empty()) return fault(wrong);
    }
  }

  // What ends the visit; empty: nothing
  std::string what_is_wrong() const {
    constexpr std::size_t too_many = 2000;
    constexpr long is_stuck = 20'000;  // frames
    if (Instance::kind.members.size() > now_.crowd_at_first + too_many) return concat("a crowd in ", now_.room);
    const auto* player = first<obj_player1>();
    if (player && !is_somewhere(*player)) return "nowhere: " + where_he_is();
    if (now_.watch.stuck_for(now_.frame) < is_stuck) return "";
    return (now_.watch.is_outside() ? "outside: " : "held for good: ") + where_he_is();
  }

  // Plays a frame, and finds it too slow or notes its visit for a second look.
  void play_frame(RandomInput& person) {
    constexpr double slow = 50;  // ms
    input::set_held(person.next());
    files::finish();
    const double before = seconds_worked();
    app::step();
    take_held_frames();
    const double ms = (seconds_worked() - before) * 1000;
    if (ms <= slow) return;
    if (is_second_look_) fault("takes ", ms, " ms in ", current_room());
    else slow_.emplace_back(now_.place, now_.seed);
  }

  // Reports faults that do not end the visit.
  void report_oddities() {
    for (const Instance* one : Instance::kind.members)
      if (!std::isfinite(one->x + one->y)) return fault("nowhere: ", one->own_kind().name);
    const auto* music = first<obj_music>();
    const std::vector<SoundEvent> tunes = music ? music->tunes() : std::vector<SoundEvent>{};
    if (tunes.size() > 1) fault("two tunes at once: ", tunes[0]->name, " and ", tunes[1]->name);
  }

  void note_room() {
    if (exists<obj_editor>()) now_.watch.excuse(now_.frame);  // the level editor may stay open for long
    if (now_.room == current_room()) return;
    now_.room = current_room();
    now_.crowd_at_first = Instance::kind.members.size();
    now_.watch.change_room(now_.frame);
    tally_.rooms.insert(now_.room.name());
  }

  void note(const obj_player1& player) {
    tally_.note_state(player);
    for (double figure : figures_of(player)) tally_.add_to_sum(figure);
    if (is_somewhere(player)) now_.watch.look_at(player, now_.frame);
  }
  static std::array<double, 6> figures_of(const obj_player1& player) {
    return {player.x, player.y, double(player.state), player.hsp, player.vsp, player.movespeed};
  }
  static bool is_somewhere(const obj_player1& player) {
    return std::ranges::all_of(figures_of(player), [](double value) { return std::isfinite(value); });
  }

  static std::string where_he_is() {
    if (obj_player1::kind.members.empty()) return concat("nobody in ", current_room());
    const auto& player = *obj_player1::kind.members.front()->as<obj_player1>();  // also if he is frozen
    return concat(states::name(player.state), " ", player.sprite->name, " at ", double{player.x}, ", ",
                  double{player.y}, " in ", current_room(), player.frozen() ? ", frozen" : "");
  }
};

void save_picture(const char* file) {
  draw::open_offscreen();
  draw::frame();
  draw::save_png(draw::pixels(), file);
}

// What the words behind the program's name ask for
struct Request {
  std::string where;  // empty: nothing was named, so the practice rooms are played with all openings and states
  long frames = 2'000'000;
  unsigned seed = 1;
};

Request request_of(int count, char** words) {
  Request request;
  const bool names_place = count > 1 && !std::isdigit(words[1][0]);
  if (names_place) request.where = words[1];
  const int frames = names_place ? 2 : 1, seed = frames + 1;  // their places among the words
  if (frames < count) request.frames = whole_number(words[frames]);
  if (seed < count) request.seed = static_cast<unsigned>(whole_number(words[seed]));
  return request;
}

void play_all(Wanderer& wanderer, const Request& request, const std::vector<VisitedPlace>& places) {
  const bool plays_practice = request.where.empty();
  if (plays_practice)
    for (const Opening& opening : openings) wanderer.visit({opening.kind, &opening}, request.seed);
  // The seed also picks the place, so that it changes from visit to visit.
  for (unsigned seed = request.seed; wanderer.tally().frames < request.frames; ++seed)
    wanderer.visit(places[seed % places.size()], seed);
  const bool is_one_visit = request.frames == 1;  // a visit that has begun is played to its end
  if (is_one_visit && wanderer.tally().faults) save_picture("wander.png");
  wanderer.tally().print();
  if (plays_practice) wanderer.check_states();
  std::printf("Sum of the run: %016llx\n", wanderer.tally().sum);
  wanderer.repeat_slow_visits();
}

}  // namespace

int main(int count, char** words) try {
  const Request request = request_of(count, words);
  std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
  set_up_game();
  draw::add_pictures(files::data("pictures"));
  audio::set_folder(files::data("sounds"));
  files::use_empty_save_folder();

  const std::vector<VisitedPlace> places = places_in(request.where.empty() ? "practice" : request.where);
  if (places.empty()) {
    std::printf("There is neither a room nor a folder %s.\n", request.where.c_str());
    return 2;
  }
  Wanderer wanderer;
  static Wanderer* const reporter = &wanderer;  // the log tells a plain function
  set_fault_listener([](std::string_view line) { reporter->fault("says ", line); });
  play_all(wanderer, request, places);
  set_fault_listener(nullptr);
  std::printf("%ld faults\n", wanderer.tally().faults);
  return wanderer.tally().faults > 0;
} catch (const std::runtime_error& misuse) {
  std::printf("%s\n", misuse.what());
  return 2;
}
