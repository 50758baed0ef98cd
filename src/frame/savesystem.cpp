#include "frame/savesystem.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_savesystem)

// ---- Writing -----------------------------------------------------------------------------------

static files::Path path_of(int slot) {
  if (slot == 0) return files::save_folder() / "saveData.ini";
  return files::save_folder() / get_save_folder() / concat("saveData", slot, ".ini");
}

static obj_savesystem* the_store() {
  for (Instance* store : obj_savesystem::kind.members)
    if (store->alive()) return static_cast<obj_savesystem*>(store);
  return nullptr;
}
obj_savesystem& savesystem() { return the_store() ? *the_store() : make<obj_savesystem>(); }

void obj_savesystem::create() {
  if (the_store() != this) return destroy(*this);
  persistent = true;
  depth = -600;
  options_known_ = understand(0, files::read(path_of(0)), ini_str_options);
  options_asked_for_ = ini_str_options.text();
  app::set_last_save([] { return !the_store() || the_store()->ready_to_end(); });
}

void obj_savesystem::end_step() {
  take_requests();
  write();
  read();
  for (int which : {1, 2, 3})
    if (which != slot && which != load_slot && !unwritten_[which]) locks_[which].reset();
  auto writes = [this](int which) { return unwritten_[which] && unwritten_[which]->job; };
  if (load_slot)
    state = loading;
  else if (writes(1) || writes(2) || writes(3))
    state = saving;
  else
    state = writes(0) ? saving_options : idle;
}

// Every save file ends with a zero byte, which shows that it is whole.
static std::string with_end_mark(const std::string& text) { return text + '\0'; }

void obj_savesystem::note_unwritten(int which, const std::string& text) {
  if (!unwritten_[which]) unwritten_[which].emplace();
  unwritten_[which]->text = with_end_mark(text);
  unwritten_[which]->waiting = true;
}

// Several requests in one frame become one write, of the text at the frame's end.
void obj_savesystem::take_requests() {
  const bool saves_slot = savegame && slot;
  savegame = false;
  if (saves_slot) {
    upstairs.about_to_save(ini_str);
    game_asked_for_ = ini_str.text();
    Ini file = ini_str;
    file.set("Game", "percent", get_percentage(ini_str));
    file.set("Game", "QVMpercent", count_finished_challenges(ini_str));
    file.set("Game", "minutes", global.file_minutes);
    file.set("Game", "seconds", global.file_seconds);
    note_unwritten(slot, file.text());
  }
  if (saveoptions) {
    saveoptions = false;
    options_asked_for_ = ini_str_options.text();
    note_unwritten(0, options_asked_for_);
  }
}

// Tries again to read the options file, if that has failed so far. False: it still cannot be read. It also holds what
// the player has won, so it must not be overwritten then. Once it is read, the options that have changed since the
// start are added to it.
bool obj_savesystem::learn_options() {
  if (options_known_) return true;
  Ini options;
  const int frames_left = message_frames;
  options_known_ = understand(0, files::read(path_of(0)), options);
  if (!options_known_) {
    message_frames = frames_left;  // the player has read at the start that it cannot be read: don't show that again
    return false;
  }
  options.set(ini_str_options);
  ini_str_options = options;
  options_asked_for_ = options.text();
  unwritten_[0]->text = with_end_mark(options_asked_for_);
  return true;
}

// The small files that are not on the disk yet, by name. They are no part of the store, which ends when a new setting
// restarts the game.
static std::map<std::string, UnwrittenText> small_files;

static void retry_later(UnwrittenText& file) {
  file.refused = file.waiting = true;
  file.retry_in = 60;
}

// Takes the result of the last write, and logs a failure. True when the disk has the newest text.
static bool take_result(UnwrittenText& file) {
  if (!file.job.done()) return false;
  const files::Text result = std::exchange(file.job, {}).result();
  trace("Save status: ", result.found == files::Found::whole, ", error: ", result.fault);
  file.refused = false;
  if (result.found != files::Found::whole) {
    log_line(result.fault);
    retry_later(file);
  }
  return !file.waiting;
}

static void offer(UnwrittenText& file, const files::Path& path) {
  file.job = files::write(path, file.text);
  file.waiting = false;
}

// Goes on with writing a file: takes the last result, or offers the newest text. True when the disk has that text.
template <class Check>
static bool write_on(UnwrittenText& file, const files::Path& path, Check may_be_written) {
  if (take_result(file)) return true;
  if (file.retry_in > 0) --file.retry_in;
  if (file.job || file.retry_in > 0) return false;
  if (may_be_written())
    offer(file, path);
  else
    retry_later(file);
  return false;
}

static constexpr int slots_and_options[] = {1, 2, 3, 0};  // in the order in which they are written

void obj_savesystem::write() {
  for (int which : slots_and_options) {
    std::optional<UnwrittenText>& file = unwritten_[which];
    if (!file) continue;
    const bool on_disk = write_on(*file, path_of(which), [&] { return which != 0 || learn_options(); });
    if (on_disk) file.reset();
  }
  for (auto file = small_files.begin(); file != small_files.end();) {
    const bool on_disk = write_on(file->second, files::save_folder() / file->first, [] { return true; });
    file = on_disk ? small_files.erase(file) : std::next(file);
  }
}

std::vector<UnwrittenText*> obj_savesystem::all_unwritten() {
  std::vector<UnwrittenText*> found;
  for (auto& file : unwritten_)
    if (file) found.push_back(&*file);
  for (auto& [name, file] : small_files) found.push_back(&file);
  return found;
}

bool obj_savesystem::refused() { return std::ranges::any_of(all_unwritten(), &UnwrittenText::refused); }
bool obj_savesystem::all_written() { return !savegame && !saveoptions && all_unwritten().empty(); }

void obj_savesystem::ask_for_waiting_saves() {
  saveoptions |= ini_str_options.text() != options_asked_for_;
  savegame |= slot && ini_str.text() != game_asked_for_;
  upstairs.hurry_saves();
}

// Files that the disk has refused are tried once more. If that fails, too, the game may end all the same.
bool obj_savesystem::ready_to_end() {
  ask_for_waiting_saves();
  if (!ending_)
    for (UnwrittenText* file : all_unwritten()) {
      file->refused = false;
      file->retry_in = 0;
    }
  ending_ = true;
  const auto settled = [](const UnwrittenText* file) { return file->refused && !file->job; };
  return !savegame && !saveoptions && std::ranges::all_of(all_unwritten(), settled);
}

void obj_savesystem::save_at_once() {
  ask_for_waiting_saves();
  take_requests();
  for (int which : slots_and_options)
    if (unwritten_[which] && (which != 0 || learn_options())) offer(*unwritten_[which], path_of(which));
  for (auto& [name, file] : small_files) offer(file, files::save_folder() / name);
  files::finish();
  for (UnwrittenText* file : all_unwritten()) take_result(*file);  // logs failures
}

void save_before_a_crash() {
  if (the_store()) the_store()->save_at_once();
}

// ---- Reading -----------------------------------------------------------------------------------

void obj_savesystem::say(std::string text) {
  message = std::move(text);
  message_frames = 600;  // 10 seconds
}

bool obj_savesystem::lock_slot(int which) {
  if (!locks_[which]) locks_[which] = files::Lock::take(files::save_folder() / concat("slot", which, ".lock"));
  if (!locks_[which]) say(embed_value_string(lang_get_value("save_in_use"), {which}));
  return locks_[which] != nullptr;
}

void obj_savesystem::load(int which) {
  load_slot = which;
  load_job_ = {};  // another slot may still be loading
  state = loading;
}

void obj_savesystem::read() {
  if (!load_slot) return;
  if (!lock_slot(load_slot)) {
    slot = load_slot = 0;
    ini_str = {};
  } else if (unwritten_[load_slot]) {
    take_in({files::Found::whole, unwritten_[load_slot]->text, ""});
  } else if (!load_job_) {
    load_job_ = files::read_later(path_of(load_slot));
  } else if (load_job_.done()) {
    take_in(load_job_.result());
  }
}

void obj_savesystem::take_in(const files::Text& file) {
  const int which = std::exchange(load_slot, 0);
  slot = understand(which, file, ini_str) ? which : 0;
  static_cast<StoryGlobals&>(global) = {};  // its flags are looked up in the new save
  upstairs.slot_loaded(ini_str);
  game_asked_for_ = ini_str.text();
  trace("inistr: ", game_asked_for_);
  trace("buffstring: ", std::string_view(file.text).substr(0, file.text.find('\0')));
  load_job_ = {};  // frees the file's text
}

// A whole file has one zero byte, at its end. Some text editors add a line break after it.
static bool ends_well(std::string_view text) {
  const std::size_t end = text.find('\0');
  return end != text.npos && (end + 1 == text.size() || text.substr(end + 1) == "\n");
}

// Keeps a damaged file under another name, and reports it on screen. False: that has failed.
bool obj_savesystem::keep_damaged(const files::Path& path, const files::Text& file, const Ini& ini) {
  const std::string name = path.filename();
  // Other editors drop the zero byte. A file that was cut off between two lines looks the same.
  const bool whole_lines = ini.fault().empty() && file.text.ends_with('\n');
  const bool edited = !ini.empty() && whole_lines && file.text.find('\0') == file.text.npos;
  log_line(path.string() + (edited ? " has no proper end" : " is damaged"));
  const files::Job aside = ini.empty() ? files::keep_aside(path) : files::keep_copy(path);
  files::finish();
  const files::Text& kept = aside.result();
  if (kept.found != files::Found::whole) {
    log_line(kept.fault);
    say(embed_value_string(lang_get_value("save_not_rescued"), {name}));
    return false;
  }
  log_line(path.string() + " is kept as " + kept.text);
  say(embed_value_string(lang_get_value_newline(edited ? "save_edited" : "save_damaged"),
                         {name, files::Path(kept.text).filename().string()}));
  return true;
}

// Turns a file's text into `ini`. False: this file cannot be played, and the screen says why.
//
// Only a missing file means a new game. An unreadable file stays as it is: its disk may be back tomorrow. Of a damaged
// file, as much as can be read is used.
bool obj_savesystem::understand(int which, const files::Text& file, Ini& ini) {
  const files::Path path = path_of(which);
  ini = Ini(file.text);
  if (file.found == files::Found::missing) return true;
  if (file.found == files::Found::unreadable) {
    log_line(file.fault);
    say(embed_value_string(lang_get_value("save_unreadable"), {path.filename().string()}));
    return false;
  }
  if (!ini.fault().empty()) log_line(path.string() + ", " + ini.fault());
  if (ends_well(file.text) && (!ini.empty() || file.text.front() == '\0')) return true;

  const bool is_kept = keep_damaged(path, file, ini);
  if (!is_kept) return false;  // playing on would write over the only copy
  if (ini.empty()) {
    ini = {};
    return false;
  }
  offer(unwritten_[which].emplace(UnwrittenText{.text = with_end_mark(ini.text())}), path);
  return true;
}

Ini obj_savesystem::text_of_slot(int which) const {
  return Ini(unwritten_[which] ? unwritten_[which]->text : files::read(path_of(which)).text);
}

bool obj_savesystem::delete_slot(int which) {
  if (!lock_slot(which)) return false;
  const files::Job removal = files::remove_later(path_of(which));
  files::finish();
  if (removal.result().found != files::Found::whole) {
    log_line(removal.result().fault);
    say(embed_value_string(lang_get_value("save_not_deleted"), {which}));
    return false;
  }
  unwritten_[which].reset();
  if (slot == which) slot = 0;
  return true;
}

// ---- The icon and the messages -----------------------------------------------------------------

void obj_savesystem::room_start() {
  if (current_room() != "Realtitlescreen") return;
  upstairs.hurry_saves();
  take_requests();  // while the text is still there
  ini_str = {};
  slot = 0;
}

void obj_savesystem::step() {
  if (message_frames > 0) --message_frames;
  if (state != idle || refused()) {
    showicon = true;
    icon_alpha = 3;  // above 1, so that the icon stays for a while before it fades
  } else if (showicon) {
    icon_alpha = Approach(icon_alpha, 0, 0.05);
    showicon = !sunk_to(icon_alpha, 0);
  }
  if (showicon) icon_index = std::fmod(icon_index + 0.35, spr_pizzaslice->frames);
}

void obj_savesystem::draw_screen() {
  const int x = draw::width() - 64, y = draw::height() - 60;
  const Colour red{255, 0, 0};
  if (showicon)
    draw::sprite(spr_pizzaslice, icon_index, x, y, {.tint = refused() ? red : white, .alpha = icon_alpha});
  if (!refused() && !message_frames) return;

  draw::pen.font = lang_get_font("creditsfont");
  const int message_y = refused() ? y - 64 : y;
  if (message_frames > 0) {
    const double high = draw::text_height(message) + 16;
    draw::pen.colour = black;
    draw::rectangle(0, message_y - high / 2, draw::width(), high);
  }
  draw::pen.colour = red;
  draw::pen.align_y = draw::Align::middle;
  if (message_frames > 0) draw::text(16, message_y, message);
  draw::pen.align_x = draw::Align::right;
  if (refused()) draw::text(x - 48, y, lang_get_value("save_failed"));
}

// ---- Functions for the whole game --------------------------------------------------------------

// Ignores requests while the room checker visits the rooms: they belong to nobody's game.
void gamesave_async_save() { savesystem().savegame |= !global.roomcheck; }
void gamesave_async_save_options() { savesystem().saveoptions = true; }
void gamesave_async_load() { savesystem().load(global.currentsavefile); }

std::optional<Ini> read_own_ini(const std::string& name) {
  files::finish();  // the last write may still be under way
  if (auto file = small_files.find(name); file != small_files.end()) {
    if (!take_result(file->second)) return Ini(file->second.text);
    small_files.erase(file);
  }
  const files::Text text = files::read(files::save_folder() / name);
  if (text.found == files::Found::unreadable) complain(name, ": ", text.fault);
  return text.found == files::Found::whole ? std::optional(Ini(text.text)) : std::nullopt;
}
void write_own_ini(const std::string& name, const Ini& ini) {
  UnwrittenText& file = small_files[name];
  file.text = ini.text();
  offer(file, files::save_folder() / name);
}

std::string get_save_folder() { return "saves"; }
