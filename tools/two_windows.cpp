#include "tools/two_windows.h"

#include <fcntl.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <chrono>
#include <iostream>
#include <map>
#include <memory>
#include <set>
#include <sstream>
#include <stdexcept>
#include <string>
#include <thread>

#include "engine/chance.h"
#include "engine/room.h"
#include "engine/room_data.h"
#include "frame/own_files.h"
#include "frame/save_text.h"
#include "frame/savesystem.h"
#include "frame/texts.h"
#include "global.h"
#include "menus/options/mods.h"

// The section and the key of a setting. Those of the section "CONFIG" stand in "mods.ini", all others in
// "saveData.ini".
using Place = std::pair<std::string, std::string>;
static constexpr const char* none = "-";  // the value of a setting that the file does not hold

// What the judge tells a window to do. It goes there as a line of words.
struct Order {
  std::string what;         // "load", "win", "title", "delete", "change" or "close"
  int slot = 0;             // to load or to delete
  Place place{none, none};  // of the setting to change, or of the thing to win
  std::string value = none;
  int frames = 0;  // for which the game then runs on
};
static std::string line_of(const Order& order) {
  const auto& [section, key] = order.place;
  return concat(order.what, ' ', order.slot, ' ', section, ' ', key, ' ', order.value, ' ', order.frames, '\n');
}
static std::istream& operator>>(std::istream& line, Order& order) {
  auto& [section, key] = order.place;
  return line >> order.what >> order.slot >> section >> key >> order.value >> order.frames;
}

// ---- A window ----------------------------------------------------------------------------------

static void play_on() {
  run_frame();
  std::this_thread::sleep_for(std::chrono::microseconds(200));  // meanwhile, another thread reads and writes files
}

static bool change_mod(const std::string& key, bool on) {
  bool& mod = key == "kestrune" ? global.kestrune : global.cindermoor;
  if (mod == on) return false;
  mod = on;
  savemods();
  return true;
}

static bool change_setting(const Order& order) {
  const auto& [section, key] = order.place;
  if (section == "CONFIG") return change_mod(key, order.value == "1");
  Ini& options = savesystem().ini_str_options;
  if (options.text(section, key, none) == order.value) return false;
  if (order.value == none) options.erase(section, key);
  else options.set(section, key, order.value);
  gamesave_async_save_options();
  return true;
}

// Returns false if there was nothing to do, or if the game has refused it.
static bool obey(const Order& order) {
  obj_savesystem& store = savesystem();
  if (order.what == "change") return change_setting(order);
  if (order.what == "delete") return store.delete_slot(order.slot);
  if (order.what == "load") {
    store.load(order.slot);
    while (store.state == obj_savesystem::loading) play_on();
    return store.slot == order.slot;
  }
  if (order.what == "win") {
    store.ini_str.set(order.place.first, order.place.second, order.value);
    gamesave_async_save();
  } else if (order.what == "title") {
    go_to_room(room_named("Realtitlescreen"));
    play_on();
  } else {
    while (!store.save_until_done()) play_on();
  }
  return true;
}

bool obey_orders(int) {
  add_room({.room = room_named("Realtitlescreen")});  // an empty one
  make<obj_mods>();                                   // reads "mods.ini"
  for (Order order; order.what != "close" && std::cin >> order;) {
    const bool done = obey(order);
    for (int frame = 0; frame < order.frames; ++frame) play_on();
    std::cout << done << savesystem().all_written() << std::flush;
  }
  return true;
}

// ---- A window, as the judge sees it ------------------------------------------------------------

using Names = std::set<std::string>;

class Window {
 public:
  Window();
  ~Window();  // kills it
  Window(const Window&) = delete;
  void tell(const Order& given);
  struct Answer {
    bool done, all_written;
  };
  Answer answer() const;

  Order order;   // the last one
  int slot = 0;  // the one that it plays; 0: none
  // What it has done and not yet reported as written: things won in each slot, and changes of settings
  std::array<Names, 4> won;
  struct Change {
    std::string value;
    int times = 0;
    Names before;  // the values that the disk might hold before the first of these times
  };
  std::map<Place, Change> changes;

 private:
  pid_t process_;
  int orders_, answers_;
};

Window::Window() {
  const std::string folder = files::save_folder();
  int orders[2], answers[2];  // pipes: the first end is read, the second written
  if (::pipe2(orders, O_CLOEXEC) < 0 || ::pipe2(answers, O_CLOEXEC) < 0) throw std::runtime_error("there is no pipe");
  process_ = ::fork();
  if (process_ == 0) {
    ::dup2(orders[0], STDIN_FILENO);
    ::dup2(answers[1], STDOUT_FILENO);
    ::execl("/proc/self/exe", "savetrial", "window", folder.c_str(), nullptr);
    ::_exit(1);
  }
  ::close(orders[0]);
  ::close(answers[1]);
  orders_ = orders[1];
  answers_ = answers[0];
}

Window::~Window() {
  ::kill(process_, SIGKILL);
  ::waitpid(process_, nullptr, 0);
  ::close(orders_);
  ::close(answers_);
}

void Window::tell(const Order& given) {
  order = given;
  ::dprintf(orders_, "%s", line_of(order).c_str());
}

Window::Answer Window::answer() const {
  char digits[2];
  if (::read(answers_, digits, sizeof digits) != sizeof digits)
    throw std::runtime_error("a window has crashed when told to " + order.what);
  return {.done = digits[0] == '1', .all_written = digits[1] == '1'};
}

// ---- The judge ---------------------------------------------------------------------------------

class Judge {
 public:
  explicit Judge(int seed) : luck_(seed) {}
  void play_turn();  // throws a std::runtime_error if something is lost, or if a copy is needless
  std::string summary() const;

 private:
  Order next_order(const Window& window, const Window& other);
  Place next_setting(const Window& other);
  std::string new_name(const char* kind) { return concat(kind, ++names_); }
  void hear(Window& window);
  void note_done(Window& window);
  void note_all_written(Window& window);
  Names& values_of(const Place& place);
  void kill(std::unique_ptr<Window>& window);

  void put_save(int slot);
  void put_outfit();
  void accept_losses(int slot);

  void check_slot(int slot);
  void check_settings() const;

  Chance luck_;
  std::unique_ptr<Window> windows_[2] = {std::make_unique<Window>(), std::make_unique<Window>()};
  std::array<Names, 4> saved_;  // the things that each slot has to hold, in its file or in a copy of it
  // The values that each setting may have on the disk
  std::map<Place, Names> settings_{{{"CONFIG", "kestrune"}, {"0"}}, {{"CONFIG", "cindermoor"}, {"0"}}};
  std::array<std::string, 4> backups_;  // an older text of each slot
  Names foreign_;                       // all saves that have come from outside
  int slot_put_ = 0;                    // the slot whose file was replaced from outside in this turn; 0: none
  int names_ = 0, orders_ = 0, files_put_ = 0, kills_ = 0;  // how many there were
};

void Judge::play_turn() {
  for (int i : {0, 1}) windows_[i]->tell(next_order(*windows_[i], *windows_[1 - i]));
  orders_ += 2;
  slot_put_ = luck_.one_in(4) ? luck_.whole(1, 3) : 0;
  if (slot_put_) put_save(slot_put_);
  if (luck_.one_in(10)) put_outfit();
  for (auto& window : windows_)
    if (luck_.one_in(20)) kill(window);
    else hear(*window);
  for (int slot : {1, 2, 3}) check_slot(slot);
  check_settings();
  for (auto& window : windows_)
    if (window->order.what == "close") window = std::make_unique<Window>();
}

// ---- Orders ------------------------------------------------------------------------------------

Order Judge::next_order(const Window& window, const Window& other) {
  Order order{.slot = luck_.whole(1, 3), .frames = luck_.whole(0, 10)};
  const int dice = luck_.whole(1, 20);
  if (dice == 1) {
    order.what = "close";
  } else if (dice < 9) {
    order.what = "change";
    order.place = next_setting(other);
    const auto& section = order.place.first;
    if (section == "CONFIG") order.value = luck_.one_of({"0", "1"});
    else if (section == "Palettes") order.value = "1";
    else if (!luck_.one_in(3)) order.value = new_name("");
  } else if (!window.slot) {
    order.what = dice < 11 ? "delete" : "load";
  } else if (dice < 11) {
    order.what = "title";
  } else {
    order.what = "win";
    order.place = {"Won", new_name("thing")};
    order.value = "1";
  }
  return order;
}

// Chooses no setting that the other window is changing, since nobody could say whose value has to stay.
Place Judge::next_setting(const Window& other) {
  static const Place places[] = {{"Option", "hud"},        {"Option", "lang"},     {"Input", "player_jump"},
                                 {"Input", "player_slap"}, {"CONFIG", "kestrune"}, {"CONFIG", "cindermoor"}};
  const Place place = luck_.one_of(places);
  const bool is_taken = other.changes.contains(place) || other.order.place == place;
  return is_taken || luck_.one_in(4) ? Place{"Palettes", new_name("outfit")} : place;
}

void Judge::hear(Window& window) {
  const auto [done, all_written] = window.answer();
  if (done) note_done(window);
  if (all_written) note_all_written(window);
}

void Judge::note_done(Window& window) {
  const Order& order = window.order;
  const bool may_be_replaced = window.slot == slot_put_;  // from outside, after the window has written it
  if (order.what == "load") window.slot = order.slot;
  if (order.what == "title") window.slot = 0;
  if (order.what == "delete") accept_losses(order.slot);
  if (order.what == "win" && !may_be_replaced) window.won[window.slot].insert(order.place.second);
  if (order.what == "change") {
    Window::Change& change = window.changes[order.place];
    if (change.times == 0) change.before = values_of(order.place);
    change.value = order.value;
    ++change.times;
    values_of(order.place).insert(order.value);
  }
}

// The values that the disk may hold: also the old one, until the window reports that all is written.
Names& Judge::values_of(const Place& place) { return settings_.try_emplace(place, Names{none}).first->second; }

void Judge::note_all_written(Window& window) {
  for (int slot : {1, 2, 3}) saved_[slot].merge(window.won[slot]);
  for (auto& [place, change] : window.changes) {
    Names& values = settings_[place] = {change.value};
    if (change.times > 1) values.merge(change.before);  // taken back before it was written, it was no change
  }
  window.won = {};
  window.changes.clear();
}

// Kills a window in the midst of its order, which may have been done or not.
void Judge::kill(std::unique_ptr<Window>& window) {
  std::this_thread::sleep_for(std::chrono::microseconds(luck_.whole(0, 5000)));
  const Order order = window->order;
  window.reset();
  if (order.what == "delete") accept_losses(order.slot);
  if (order.what == "change") values_of(order.place).insert(order.value);
  window = std::make_unique<Window>();
  ++kills_;
}

// ---- Files from outside ------------------------------------------------------------------------

static files::Path path_of(int slot) {
  return files::save_folder() / get_save_folder() / concat("saveData", slot, ".ini");
}
static files::Path path_of_options() { return files::save_folder() / "saveData.ini"; }

static std::vector<std::string> copies_of(const files::Path& path) {
  std::vector<std::string> texts;
  for (int number = 1;; ++number) {
    const files::Text copy = files::read(concat(path.native(), ".kept", number));
    if (copy.found == files::Found::missing) return texts;
    texts.push_back(copy.text);
  }
}

// All that was won in a slot. Reads the file before its copies, because a window may just be replacing it.
static Names things_on_disk(int slot) {
  std::string texts = files::read(path_of(slot)).text;
  for (const std::string& copy : copies_of(path_of(slot))) texts += copy;
  Names things;
  std::istringstream lines(texts);
  for (std::string line; std::getline(lines, line);)
    if (line.starts_with("thing")) things.insert(line.substr(0, line.find('=')));
  return things;
}

// Replaces a save as a sync between two machines would, by a newer one, or as the player would, by an older backup.
void Judge::put_save(int slot) {
  const std::string thing = new_name("thing");
  const bool is_backup = luck_.one_in(3) && !backups_[slot].empty();
  std::string text;
  files::rewrite(path_of(slot), [&](const files::Text& there) {
    Ini newer(there.text);
    newer.set("Won", thing, 1);
    text = is_backup ? backups_[slot] : with_end_mark(newer.text());
    backups_[slot] = there.text;
    return files::Revision{text};
  });
  files::finish();
  foreign_.insert(text);
  accept_losses(slot);
  ++files_put_;
}

// Replaces the options by newer ones, with one more outfit.
void Judge::put_outfit() {
  const Place outfit{"Palettes", new_name("outfit")};
  files::rewrite(path_of_options(), [&](const files::Text& there) {
    Ini options(there.text);
    options.set(outfit.first, outfit.second, 1);
    return files::Revision{with_end_mark(options.text())};
  });
  files::finish();
  settings_[outfit] = {"1"};
  ++files_put_;
}

// Called when a window has deleted a slot, or when its file was replaced from outside.
void Judge::accept_losses(int slot) {
  saved_[slot] = things_on_disk(slot);
  for (const auto& window : windows_)
    if (window) window->won[slot].clear();
}

// ---- Checks ------------------------------------------------------------------------------------

void Judge::check_slot(int slot) {
  const Names things = things_on_disk(slot);
  for (const std::string& thing : saved_[slot])
    if (!things.contains(thing)) throw std::runtime_error(concat("slot ", slot, " has lost ", thing));
  saved_[slot] = things;

  Names copies;
  for (const std::string& copy : copies_of(path_of(slot))) {
    const bool is_needed = foreign_.contains(copy) && copies.insert(copy).second;
    if (!is_needed) throw std::runtime_error(concat("slot ", slot, " has a needless copy"));
  }
}

void Judge::check_settings() const {
  const files::Path mods_path = files::save_folder() / "mods.ini";
  const Ini options(files::read(path_of_options()).text), mods(files::read(mods_path).text);
  for (const auto& [place, values] : settings_) {
    const auto& [section, key] = place;
    const std::string value = (section == "CONFIG" ? mods : options).text(section, key, none);
    if (!values.contains(value)) throw std::runtime_error(concat(key, " is ", value, ", not ", *values.begin()));
  }
  for (const files::Path& path : {path_of_options(), mods_path})
    if (!copies_of(path).empty()) throw std::runtime_error(concat(path.native(), " has a needless copy"));
}

std::string Judge::summary() const {
  std::size_t copies = 0;
  for (int slot : {1, 2, 3}) copies += copies_of(path_of(slot)).size();
  return concat(orders_, " orders, ", kills_, " kills, ", files_put_, " files from outside, ", copies, " copies");
}

bool try_two_windows(int seed) {
  savemods();  // makes "mods.ini": two windows that both write it for the first time would both change all of it
  files::finish();
  ::signal(SIGPIPE, SIG_IGN);  // a window that has crashed is noticed when it does not answer
  constexpr int turns = 300;
  std::string fault;
  Judge judge(seed);
  try {
    for (int turn = 0; turn < turns; ++turn) judge.play_turn();
  } catch (const std::runtime_error& found) {
    fault = concat(", ", found.what());
  }
  std::cout << "seed " << seed << ": " << judge.summary() << fault << std::endl;
  return fault.empty();
}
