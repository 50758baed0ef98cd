#include "tools/rooms/runs.h"

#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "devtools/key_script.h"
#include "engine/app.h"
#include "engine/files.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/run.h"
#include "menus/achievements/achievements.h"
#include "player/core/player.h"
#include "sprites.h"
#include "startup.h"
#include "tools/rooms/secrets.h"

// ---- The files ---------------------------------------------------------------------------------

using Roads = std::map<std::string, std::vector<RunLine>>;

static std::vector<std::string> parts_of(const std::string& text, char between) {
  std::vector<std::string> parts;
  std::istringstream in(text);
  for (std::string part; std::getline(in, part, between);)
    if (!part.empty()) parts.push_back(part);
  return parts;
}

static PlayedRun read_run(const files::Path& file, Roads& roads) {
  PlayedRun run{file.parent_path().filename().string(), file.stem().string()};
  std::vector<RunLine>* road = nullptr;
  std::ifstream in(file);
  int number = 0;
  for (std::string text; ++number, std::getline(in, text);) {
    if (text.empty()) road = nullptr;
    text = text.substr(0, text.find(';'));
    const std::vector<std::string> words = parts_of(text, ' ');
    if (words.empty()) continue;
    const std::string place = concat(run.level, "/", file.filename().string(), ":", number), &word = words[0];
    if (text[0] == ' ' && !run.lines.empty()) {
      run.lines.back().keys += text;
      if (road && !road->empty()) road->back() = run.lines.back();
    } else if (word == "chained" && words.size() > 2) {
      run.chained[words[1]] = text.substr(text.find(words[1]) + words[1].size());
    } else if (word == "ends" || word == "given") {
      (word == "ends" ? run.ends : run.given).assign(words.begin() + 1, words.end());
    } else if (word.ends_with(':')) {
      const auto [entry, fresh] = roads.try_emplace(word.substr(0, word.size() - 1));
      if (!fresh) throw std::runtime_error(place + ": another piece of road has this name");
      road = &entry->second;
    } else if (words.size() > 1) {
      const bool repeats = word == "chain" || (word == "as" && words.size() > 2);
      const int times = repeats ? whole_number(words.back()) : 1;
      run.lines.insert(run.lines.end(), times, {place, word, word == "as" ? words[1] : text.substr(word.size())});
      if (road) road->insert(road->end(), times, run.lines.back());
    } else {
      throw std::runtime_error(place + ": a line is a room and its keys");
    }
  }
  if (run.ends.empty()) throw std::runtime_error(file.string() + ":1: it does not say what it ends with");
  return run;
}

static void lay_out(const std::vector<RunLine>& lines, const Roads& roads, std::vector<RunLine>& all, int depth = 0) {
  for (const RunLine& line : lines)
    if (line.room != "as") all.push_back(line);
    else if (!roads.contains(line.keys)) throw std::runtime_error(line.place + ": there is no road " + line.keys);
    else if (depth > std::ssize(roads)) throw std::runtime_error(line.place + ": this road goes round in a circle");
    else lay_out(roads.at(line.keys), roads, all, depth + 1);
}

std::vector<PlayedRun> runs_of(const std::string& level) {
  std::vector<PlayedRun> runs;
  Roads roads;
  std::error_code no_folder;
  for (const files::Path& file :
       std::set<files::Path>(std::filesystem::directory_iterator(files::data("rooms") / level, no_folder), {}))
    if (file.extension() == ".run") runs.push_back(read_run(file, roads));
  for (PlayedRun& run : runs) lay_out(std::exchange(run.lines, {}), roads, run.lines);
  return runs;
}

PlayedRun run_named(const std::string& level, const std::string& name) {
  for (PlayedRun& run : runs_of(level))
    if (run.name == name) return std::move(run);
  throw std::runtime_error(concat("there is no rooms/", level, "/", name, ".run"));
}

// ---- Playing -----------------------------------------------------------------------------------

// Seeds `chance` anew in each room and each frame, so that play does not depend on what was drawn before.
struct RunCompanion : Instance {
  KIND(RunCompanion, Instance)
  int frames_here = 0;
  std::set<std::string> groups;  // texture groups that are loaded

  RunCompanion() {
    persistent = true;
    visible = false;
  }
  void room_start() override {
    const Level* level = level_of(current_room());
    if (level && exists<obj_randomsecret>()) note_groups_of(*level);
  }
  void room_end() override {
    frames_here = 0;
    chance.seed(0);
  }
  void begin_step() override {
    ++frames_here;
    chance.seed(frames_here);
  }
  void note_groups_of(const Level& level) {
    const std::vector<std::string> own = groups_of_level(level);
    groups = {"", "playergroup", "hudgroup", "smallgroup", "baddiegroup", "levelstructuregroup"};
    groups.insert(own.begin(), own.end());
    if (own.empty()) groups.insert("hubgroup");
    if (const auto* player = first<obj_player1>(); player && player->spr_idle == spr_playerN_idle)
      groups.insert("noisegroup");  // the game keeps it as long as the prankster is played
  }
};
DEFINE_KIND(RunCompanion)

static void step_with(const input::Snapshot& held) {
  input::set_held(held);
  app::step();
}

// A gate, or the plain door to the holiday's street
static bool leads_into_level(const Kind& kind) {
  return &kind == &obj_startgate::kind || &kind == &obj_pumpkindoor::kind;
}

static Room room_with_way_into(const Level& level) {
  auto names_it = [&](const PlacedField& field) {
    return field.name == "targetRoom" && field.text.text == level.first_room;
  };
  for (Room room : rooms_with_files())
    if (room.name().starts_with("tower_"))
      for (const Placed& thing : load_room(room)->placed)
        if (thing.kind && leads_into_level(*thing.kind) && std::ranges::any_of(thing.fields, names_it)) return room;
  throw std::runtime_error(concat("nothing in the tower leads to ", level.first_room));
}

// "Tutorial.finished"
static std::pair<std::string, std::string> flag_named(const std::string& name) {
  return {name.substr(0, name.find('.')), name.substr(name.find('.') + 1)};
}

// Sets what a run's save begins with: a flag, or a number as in "halloween.pumpkincount=20".
static void give(const std::string& text) {
  if (text == "prankster") {
    obj_player1& player = *first<obj_player1>();
    player.character = "N";
    player.scr_characterspr();
    return;
  }
  const std::size_t equals = text.find('=');
  const auto [section, key] = flag_named(text.substr(0, equals));
  const int value = equals == text.npos ? 1 : whole_number(text.substr(equals + 1));
  if (key == "quorvex") global.quorvex = value;  // belongs to no slot
  else savesystem().ini_str.set(section, key, value);
}

// Enters the level by its gate, before which the player stands.
static void go_in(const Level& level) {
  play_keys(concat("none*30 up none@", level.first_room, " none?normal"),
            [](const input::Snapshot& held) {
              step_with(held);
              return true;
            });
}

void begin_run(const PlayedRun& run) {
  const Level* level = level_named(run.level);
  if (!level || !room_has_file(room_named(level->first_room)))
    throw std::runtime_error(run.level + " has no record, or not the first room that this names");
  input::set({});
  frame_clock.reset();
  const Room first_room = room_named(level->first_room);
  const bool in_the_holiday = facts_of(first_room).trick_or_treat;
  frame_clock.set_today(in_the_holiday ? Date{2000, 10, 31} : Date{2000, 1, 1});
  chance.seed(1);
  start_game_in(room_with_way_into(*level));
  auto& companion = make<RunCompanion>();
  if (in_the_holiday) global.game_judgement[0] = "notbad";  // the holiday's door opens after a finished game
  std::ranges::for_each(run.given, give);
  if (!run.given.empty())  // the hall and the way in depend on the save, so enter both rooms once more
    for (Room room : {room_named("tower_entrancehall"), current_room()}) {
      go_to_room(room);
      change_room_now();
    }
  for (const auto& way : all<Passage>()) {
    if (way.targetRoom != first_room || !leads_into_level(way.own_kind())) continue;
    first<obj_player1>()->x = (way.box().left + way.box().right) / 2;
    first<obj_player1>()->y = way.y;
    companion.note_groups_of(*level);
    go_in(*level);
    return frame_clock.reset();  // the way in takes a frame for each page that has to be loaded
  }
}

// True in the rooms of a level, and in the last escape, which leads through the tower.
static bool in_a_run() { return level_of(current_room()) || global.panic; }

// Throws if a sprite is drawn whose page the game would have to read now.
static void must_read_no_page() {
  const auto* companion = first<RunCompanion>();
  if (!companion || !in_a_run()) return;
  for (Instance* one : everyone_to_draw()) {
    const auto* player = one->as<obj_player>();
    const Sprite seen = player ? player->likeness(one->sprite) : one->sprite;
    if (!companion->groups.contains(seen->group))
      throw std::runtime_error(concat(seen->name, " of ", seen->group, " would be read in mid-run"));
  }
}

// Waits until the player has come out of the portal, which is where a line of the secret world begins.
static void arrive() {
  for (int frames = 0; frames < 600; ++frames) {
    const auto* player = first<obj_player1>();
    if (player && player->state != states::actor) return;
    step_with({});
  }
  throw std::runtime_error("he does not come out of the portal into " + current_room().name());
}

// The end of a shuttle ride is no bump, nor is the ceiling after a super spring (`sprung`): both cannot be avoided.
static void note_frame(Leg& leg, const obj_player1& player, int state_before, bool sprung, bool pressed) {
  leg.presses += pressed;
  if (player.state != state_before) {
    leg.wounds += player.in(states::hurt, states::ratmounthurt);
    leg.bumps += (player.state == states::bump && state_before != states::shuttleride) ||
                 (player.state == states::Sjumpland && !sprung);
  }
  if (!in_a_run()) return;
  if (const auto* war = first<obj_wartimer>()) leg.clock = war->seconds_left();
  else if (global.panic) leg.clock = global.fill / fill_a_second;
  leg.best_combo = std::max<int>(leg.best_combo, global.combo);
  leg.dropped_combo |= global.combodropped;
  leg.toppins = global.shroomfollow + global.cheesefollow + global.tomatofollow + global.sausagefollow +
                global.pineapplefollow;
  leg.points = std::max(leg.points, pixel(global.collect));
  leg.laps = global.laps;
  if (global.combo > 0) leg.least_combo_time = std::min<double>(leg.least_combo_time, global.combotime);
  if (current_room() == leg.room && !leaving_room())
    leg.moments.push_back({{player.x, player.y}, player.hsp, player.vsp, player.state,
                           global.combo > 0 ? global.combotime : 0, pressed});
}

Leg play_line(const RunLine& written, int within, const Watcher& watcher) {
  RunLine line = written;
  Leg leg{.escape = global.panic};
  try {
    const bool chained = written.room == "chain";  // such a line ends when the player leaves the room
    if (chained) {
      arrive();
      line = {written.place, current_room().name(), way_through(current_room())};
    }
    leg.room = line.room;
    if (current_room() != line.room) throw std::runtime_error("he is in " + current_room().name() + " instead");
    play_keys(line.keys, [&](const input::Snapshot& held) {
      const bool pressed = (held.down & ~input::now().down).any();
      const auto* player = first<obj_player1>();
      const int before = player ? player->state : states::normal;
      const bool sprung = player && player->shows(player->spr_superspringplayer);
      step_with(held);
      ++leg.frames;
      if ((player = first<obj_player1>())) note_frame(leg, *player, before, sprung, pressed);
      must_read_no_page();
      const bool here = current_room() == line.room;
      if (watcher && player && here && !leaving_room()) watcher(*first<obj_player1>());
      const bool gives_up = within && (leg.frames >= within || !here);
      return (here || !chained) && !gives_up;
    });
  } catch (const std::runtime_error& error) {
    leg.fault = line.place + ": " + error.what();
  }
  if (const auto* player = first<obj_player1>()) leg.exit = current_room().name() + " " + player->targetDoor;
  return leg;
}

static std::vector<Leg> play_lines(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on = {},
                                   const Watcher& watcher = {}) {
  std::vector<Leg> legs;
  for (const RunLine& line : run.lines) {
    if (goes_on && !goes_on(line)) break;
    legs.push_back(play_line(line, 0, watcher));
    if (!legs.back().fault.empty()) break;
  }
  return legs;
}

std::vector<Leg> play_run(const PlayedRun& run, const std::function<bool(const RunLine&)>& goes_on,
                          const Watcher& watcher) {
  begin_run(run);
  return play_lines(run, goes_on, watcher);
}

std::vector<Leg> play_run_from_gate(const PlayedRun& run) {
  const Level& level = *level_named(run.level);
  auto& companion = make<RunCompanion>();
  companion.note_groups_of(level);
  go_in(level);
  std::vector<Leg> legs = play_lines(run);
  remove(companion);
  return legs;
}

// ---- How it has ended --------------------------------------------------------------------------

double clock_at_the_gate(const std::vector<Leg>& legs) {
  double left = 0;
  for (const Leg& leg : legs)
    if (leg.clock > 0) left = leg.clock;
  return left;
}

// What the run has ended with instead of `wanted`. Empty if they agree.
static std::string instead_of(const std::string& what, const std::string& wanted, const PlayedRun& run,
                              const std::vector<Leg>& legs) {
  const Ini& saved = savesystem().ini_str;
  auto unless = [](bool right, const auto&... told) { return right ? "" : concat(told...); };
  auto number = [&](int found) { return unless(found == whole_number(wanted), "it has ", found); };
  auto most = [&](auto Leg::*figure) { return std::ranges::max(legs, {}, figure).*figure; };
  auto never = [&](auto Leg::*mishap, const char* told) {
    const auto leg = std::ranges::find_if(legs, [&](const Leg& one) { return one.*mishap != 0; });
    return leg == legs.end() ? ""
                             : concat("he ", told, " in ", leg->room, " (", run.lines[leg - legs.begin()].place, ")");
  };
  if (what == "rank")
    return unless(saved.text("Ranks", run.level) == wanted, "it has \"", saved.text("Ranks", run.level), "\"");
  if (what == "toppins") return number(most(&Leg::toppins));
  if (what == "secrets") return number(saved.whole("Secret", run.level));
  if (what == "laps") return number(most(&Leg::laps));
  if (what == "treasure") return unless(saved.flag("Treasure", run.level), "it has none");
  if (what == "combo")
    return unless(most(&Leg::best_combo) >= whole_number(wanted), "its best is ", most(&Leg::best_combo));
  if (what == "unhurt") return never(&Leg::wounds, "is hurt");
  if (what == "unbroken") return never(&Leg::bumps, "bumps") + never(&Leg::dropped_combo, "drops the combo");
  if (what == "saved") {  // "TT.Rank=6", or only the name: anything but 0
    const std::size_t equals = wanted.find('=');
    const auto [section, key] = flag_named(wanted.substr(0, equals));
    const int found = saved.whole(section, key);
    return unless(equals == wanted.npos ? found != 0 : found == whole_number(wanted.substr(equals + 1)), "it is ",
                  found);
  }
  if (what == "seconds") {
    int frames = 0;
    for (const Leg& leg : legs) frames += leg.frames;
    return unless(frames <= whole_number(wanted) * 60, "it takes ", frames / 60);
  }
  if (what == "spare") {
    const double left = clock_at_the_gate(legs);
    return unless(left <= whole_number(wanted), "it has ", pixel(left));
  }
  if (what != "achievements") return "no run can end so";
  std::string locked;
  for (const std::string& name : parts_of(wanted, ','))
    if (const auto* record = achievement_get_struct(name); !record || !record->unlocked) locked += " " + name;
  return unless(locked.empty(), "it lacks", locked);
}

std::vector<std::string> misses(const PlayedRun& run, const std::vector<Leg>& legs) {
  if (legs.empty()) return {concat(run.level, "/", run.name, ".run: it has no lines")};
  if (!legs.back().fault.empty()) return {legs.back().fault};
  std::vector<std::string> missed;
  for (const std::string& end : run.ends) {
    const std::size_t equals = end.find('=');
    const std::string instead = instead_of(end.substr(0, equals), end.substr(equals + 1), run, legs);
    if (!instead.empty()) missed.push_back(concat(run.level, "/", run.name, ".run must end with ", end, ": ", instead));
  }
  return missed;
}
