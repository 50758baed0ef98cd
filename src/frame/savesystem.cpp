#include "frame/savesystem.h"

#include <utility>

#include "engine/app.h"
#include "engine/room.h"
#include "frame/languages.h"
#include "frame/save_text.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(obj_savesystem)

static constexpr int options = 0;  // the number of their file
static constexpr int slots[] = {1, 2, 3};
static constexpr int files_by_turn[] = {1, 2, 3, options};  // in the order in which they are written

static files::Path path_of(int which) {
  if (which == options) return files::save_folder() / "saveData.ini";
  return files::save_folder() / get_save_folder() / concat("saveData", which, ".ini");
}

// Searches the members directly, as queries skip a store that is frozen.
static obj_savesystem* the_store() {
  for (Instance* store : obj_savesystem::kind.members)
    if (store->alive()) return static_cast<obj_savesystem*>(store);
  return nullptr;
}
obj_savesystem& savesystem() { return the_store() ? *the_store() : make<obj_savesystem>(); }

// A restart of the game ends the store. What the disk still refuses then passes to the next one.
static UnwrittenFiles left_behind;
void obj_savesystem::clean_up() {
  if (restart_requested()) left_behind = static_cast<UnwrittenFiles&&>(*this);
}

void obj_savesystem::create() {
  if (the_store() != this) return destroy(*this);
  persistent = true;
  depth = -600;
  static_cast<UnwrittenFiles&>(*this) = std::exchange(left_behind, {});
  // Options that the last store could not write are newer than the file.
  const Ini newer_options(unwritten[options] ? unwritten[options]->text() : "");
  options_known = take_file(options, files::read(path_of(options)), ini_str_options);
  last_saved_options = ini_str_options.text();
  ini_str_options.set(newer_options);
  app::set_last_save([] { return !the_store() || the_store()->save_until_done(); });
}

void obj_savesystem::room_start() {
  if (current_room() != "Realtitlescreen") return;
  upstairs.hurry_saves();
  gamesave_async_save();  // at least the play time has changed
  take_requests();        // while the text is still there
  ini_str = {};
  slot = 0;
}

void obj_savesystem::end_step() {
  take_requests();
  write();
  go_on_loading();
  unlock_unused_slots();
  state = present_state();
}

obj_savesystem::State obj_savesystem::present_state() const {
  auto is_written = [this](int which) { return unwritten[which] && unwritten[which]->is_being_written(); };
  if (reading.slot) return loading;
  if (std::ranges::any_of(slots, is_written)) return saving;
  return is_written(options) ? saving_options : idle;
}

// ---- Writing -----------------------------------------------------------------------------------
// At the end of each frame, `take_requests` takes down the texts that are to be saved. `write` writes them, and tries
// again until the disk has taken them.

void obj_savesystem::note_unwritten(int which, const std::string& text) {
  if (!unwritten[which]) unwritten[which].emplace();
  unwritten[which]->replace(with_end_mark(text));
}

// The progress as its file has it: with what the title menu shows of it
static std::string text_for_disk(const Ini& progress) {
  Ini file = progress;
  file.set("Game", "percent", get_percentage(progress));
  file.set("Game", "QVMpercent", count_finished_challenges(progress));
  file.set("Game", "minutes", global.file_minutes);
  file.set("Game", "seconds", global.file_seconds);
  return file.text();
}

// Several requests in one frame become one write, of the text at the frame's end.
void obj_savesystem::take_requests() {
  if (savegame && slot) {
    upstairs.on_save(ini_str);
    last_saved_game = ini_str.text();
    note_unwritten(slot, text_for_disk(ini_str));
  }
  if (saveoptions) {
    last_saved_options = ini_str_options.text();
    note_unwritten(options, last_saved_options);
  }
  savegame = saveoptions = false;
}

// Tries again to read the options file, if that has failed so far. It also holds what the player has won, so it must
// not be overwritten before. The options that have changed since the start are then added to it.
void obj_savesystem::read_unknown_options() {
  if (options_known) return;
  SaveText file = read_save_text(path_of(options), files::read(path_of(options)));
  options_known = file.condition != SaveText::unusable;
  if (!options_known) return;  // the player has read at the start what is wrong: don't show that again
  if (file.message) say(*file.message);
  file.ini.set(ini_str_options);
  ini_str_options = file.ini;
  last_saved_options = ini_str_options.text();
  note_unwritten(options, last_saved_options);
}

void obj_savesystem::start_writing(int which) {
  if (which == options) {
    read_unknown_options();
    if (!options_known) return unwritten[which]->retry_later();
  }
  unwritten[which]->start_writing(path_of(which));
}

void obj_savesystem::write() {
  for (int which : files_by_turn) {
    std::optional<UnwrittenText>& file = unwritten[which];
    if (!file) continue;
    file->next_frame();
    if (file->on_disk()) file.reset();
    else if (file->is_due()) start_writing(which);
  }
  write_small_files();
}

std::vector<UnwrittenText*> obj_savesystem::all_unwritten() {
  std::vector<UnwrittenText*> found = unwritten_small_files();
  for (auto& file : unwritten)
    if (file) found.push_back(&*file);
  return found;
}

bool obj_savesystem::disk_refuses() { return std::ranges::any_of(all_unwritten(), &UnwrittenText::refused); }
bool obj_savesystem::all_written() { return !savegame && !saveoptions && all_unwritten().empty(); }

void obj_savesystem::request_saves() {
  saveoptions |= ini_str_options.text() != last_saved_options;
  savegame |= slot && ini_str.text() != last_saved_game;
  upstairs.hurry_saves();
}

void obj_savesystem::retry_refused() {
  for (UnwrittenText* file : all_unwritten()) file->retry_now();
}

// Files that the disk has refused are tried once more. If that fails, too, the game may end all the same.
bool obj_savesystem::save_until_done() {
  request_saves();
  if (!ending) {
    savegame |= slot != 0;  // at least the play time has changed. It runs on meanwhile, so this is done only once
    retry_refused();
  }
  ending = true;
  const auto is_refused = [](const UnwrittenText* file) { return file->refused() && !file->is_being_written(); };
  return !savegame && !saveoptions && std::ranges::all_of(all_unwritten(), is_refused);
}

void obj_savesystem::save_now() {
  request_saves();
  take_requests();
  for (int which : files_by_turn)
    if (unwritten[which]) start_writing(which);
  write_small_files_now();
  files::finish();
  for (UnwrittenText* file : all_unwritten()) file->take_result();  // logs failures
}

void save_before_a_crash() {
  if (the_store()) the_store()->save_now();
}

// ---- Reading -----------------------------------------------------------------------------------

// Takes over what a file holds, and tells the player what is wrong with it. False: it cannot be used.
bool obj_savesystem::take_file(int which, const files::Text& file, Ini& ini) {
  const SaveText save = read_save_text(path_of(which), file);
  ini = save.ini;
  if (save.message) say(*save.message);
  if (save.condition == SaveText::repaired) {
    note_unwritten(which, ini.text());
    unwritten[which]->start_writing(path_of(which));
  }
  return save.condition != SaveText::unusable;
}

void obj_savesystem::load(int which) {
  reading = {.slot = which};  // another slot may still be loading: it is forgotten
  state = loading;
}

void obj_savesystem::go_on_loading() {
  if (!reading.slot) return;
  if (!lock_slot(reading.slot)) {
    slot = reading.slot = 0;
    ini_str = {};
  } else if (unwritten[reading.slot]) {
    finish_load({files::Found::whole, unwritten[reading.slot]->text(), ""});
  } else if (!reading.job) {
    reading.job = files::read_later(path_of(reading.slot));
  } else if (reading.job.done()) {
    finish_load(reading.job.result());
  }
}

void obj_savesystem::finish_load(const files::Text& file) {
  const bool is_usable = take_file(reading.slot, file, ini_str);
  slot = is_usable ? reading.slot : 0;
  static_cast<StoryGlobals&>(global) = {};  // its flags are looked up in the new save
  upstairs.on_slot_loaded(ini_str);
  set_play_time();
  last_saved_game = ini_str.text();
  trace("inistr: ", last_saved_game);
  trace("buffstring: ", std::string_view(file.text).substr(0, file.text.find('\0')));
  reading = {};  // frees the file's text
}

void obj_savesystem::set_play_time() const {
  global.file_minutes = ini_str.number("Game", "minutes");
  global.file_seconds = ini_str.number("Game", "seconds");
}

Ini obj_savesystem::text_of_slot(int which) const {
  return Ini(unwritten[which] ? unwritten[which]->text() : files::read(path_of(which)).text);
}

// ---- Locks and deletion ------------------------------------------------------------------------

bool obj_savesystem::lock_slot(int which) {
  if (locks[which]) return true;
  locks[which] = files::Lock::take(files::save_folder() / concat("slot", which, ".lock"));
  if (locks[which]) return true;
  say(embed_value_string(lang_get_value("save_in_use"), {which}));
  return false;
}

void obj_savesystem::unlock_unused_slots() {
  for (int which : slots) {
    const bool is_used = which == slot || which == reading.slot || unwritten[which];
    if (!is_used) locks[which].reset();
  }
}

bool obj_savesystem::delete_slot(int which) {
  if (!lock_slot(which)) return false;
  const files::Job removal = files::remove_later(path_of(which));
  files::finish();
  if (removal.result().found != files::Found::whole) {
    complain(removal.result().fault);
    say(embed_value_string(lang_get_value("save_not_deleted"), {which}));
    return false;
  }
  unwritten[which].reset();
  if (slot == which) slot = 0;
  return true;
}

// ---- Functions for the whole game --------------------------------------------------------------

// Ignores requests while the room checker visits the rooms: they belong to nobody's game.
void gamesave_async_save() { savesystem().savegame |= !global.roomcheck; }
void gamesave_async_save_options() { savesystem().saveoptions = true; }
void gamesave_async_load() { savesystem().load(global.currentsavefile); }

std::string get_save_folder() { return "saves"; }
