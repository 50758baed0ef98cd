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

static SaveFiles left_behind;  // by a store that a restart of the game has ended
void obj_savesystem::clean_up() {
  if (restart_requested()) left_behind = static_cast<SaveFiles&&>(*this);
}

void obj_savesystem::create() {
  if (the_store() != this) return destroy(*this);
  persistent = true;
  depth = -600;
  static_cast<SaveFiles&>(*this) = std::exchange(left_behind, {});
  const Ini known(own_files[options].known_text()), newest(own_files[options].text());
  options_known = take_file(options, files::read(path_of(options)), ini_str_options);
  last_saved_options = ini_str_options.text();
  ini_str_options.add_changes(options_known ? known : Ini(), newest);  // which the last store could not write
  saveoptions = ini_str_options.text() != last_saved_options;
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
  if (reading.slot) go_on_loading();
  unlock_unused_slots();
  state = present_state();
}

obj_savesystem::State obj_savesystem::present_state() const {
  auto is_written = [this](int which) { return own_files[which].is_being_written(); };
  if (reading.slot) return loading;
  if (std::ranges::any_of(slots, is_written)) return saving;
  return is_written(options) ? saving_options : idle;
}

// ---- Writing -----------------------------------------------------------------------------------
// At the end of each frame, `take_requests` takes down the texts that are to be saved. `write` writes them, and tries
// again until the disk has taken them.

void obj_savesystem::note_unwritten(int which, const std::string& text) {
  own_files[which].replace(with_end_mark(text));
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
  const files::Text there = files::read(path_of(options));
  SaveText file = read_save_text(path_of(options), there);
  options_known = file.condition != SaveText::unusable;
  if (!options_known) return;  // the player has read at the start what is wrong: don't show that again
  if (file.message) say(*file.message);
  file.ini.add_changes(Ini(own_files[options].known_text()), ini_str_options);
  ini_str_options = file.ini;
  last_saved_options = ini_str_options.text();
  own_files[options].has_been_read(there.text);
  note_unwritten(options, last_saved_options);
}

void obj_savesystem::start_writing(int which) {
  if (which == options) {
    read_unknown_options();
    if (!options_known) return own_files[which].retry_later(path_of(which).string() + " cannot be read");
  }
  own_files[which].start_writing(path_of(which), which == options ? OwnFile::settings : OwnFile::game);
}

void obj_savesystem::tell_of_copy(int which, const files::Path& copy) {
  if (copy.empty()) return;
  complain(path_of(which).string(), " was changed by somebody else. What it held is kept as ", copy.string());
  say(message_about(path_of(which), "save_changed", copy));
}

void obj_savesystem::write() {
  for (int which : files_by_turn) {
    tell_of_copy(which, own_files[which].next_frame());
    if (own_files[which].is_due()) start_writing(which);
  }
  write_small_files();
}

std::vector<OwnFile*> obj_savesystem::all_unwritten() {
  std::vector<OwnFile*> found = unwritten_small_files();
  for (OwnFile& file : own_files)
    if (!file.on_disk()) found.push_back(&file);
  return found;
}

bool obj_savesystem::disk_refuses() { return std::ranges::any_of(all_unwritten(), &OwnFile::refused); }
bool obj_savesystem::all_written() { return !savegame && !saveoptions && all_unwritten().empty(); }

void obj_savesystem::request_saves() {
  saveoptions |= ini_str_options.text() != last_saved_options;
  savegame |= slot && ini_str.text() != last_saved_game;
  upstairs.hurry_saves();
}

// Files that the disk has refused are tried once more. If that fails, too, the game may end all the same.
bool obj_savesystem::save_until_done() {
  request_saves();
  if (!ending) {
    savegame |= slot != 0;  // at least the play time has changed. It runs on meanwhile, so this is done only once
    for (OwnFile* file : all_unwritten()) file->retry_now();
  }
  ending = true;
  const auto is_refused = [](const OwnFile* file) { return file->refused() && !file->is_being_written(); };
  return !savegame && !saveoptions && std::ranges::all_of(all_unwritten(), is_refused);
}

void obj_savesystem::take_results() {
  files::finish();
  for (int which : files_by_turn) tell_of_copy(which, own_files[which].take_result());
  for (OwnFile* file : unwritten_small_files()) file->take_result();
}

void obj_savesystem::save_now() {
  take_results();
  request_saves();
  take_requests();
  for (int which : files_by_turn)
    if (!own_files[which].on_disk()) start_writing(which);
  write_small_files_now();
  take_results();
}

std::string obj_savesystem::last_words() {
  take_results();
  std::string words;
  for (const OwnFile* file : all_unwritten())
    words += embed_value_string(lang_get_value_newline("save_lost"), {file->fault()}) + '\n';
  constexpr int time_to_read = 180;  // frames
  const bool is_unread = message_frames > message_time - time_to_read;
  return is_unread && outlasts_game ? words + message : words;
}

void save_before_a_crash() {
  if (the_store()) the_store()->save_now();
}
std::string last_words_of_saves() { return the_store() ? the_store()->last_words() : ""; }

// ---- Reading -----------------------------------------------------------------------------------

// Takes over what a file holds, and tells the player what is wrong with it. False: it cannot be used.
bool obj_savesystem::take_file(int which, const files::Text& file, Ini& ini) {
  const SaveText save = read_save_text(path_of(which), file);
  ini = save.ini;
  if (save.message) say(*save.message);
  if (save.condition == SaveText::unusable) return false;
  own_files[which].has_been_read(file.text);
  if (save.condition == SaveText::repaired) note_unwritten(which, ini.text());
  return true;
}

void obj_savesystem::load(int which) {
  reading = {.slot = which};  // another slot may still be loading: it is forgotten
  state = loading;
}

void obj_savesystem::go_on_loading() {
  if (!lock_slot(reading.slot)) {
    slot = reading.slot = 0;
    ini_str = {};
  } else if (const OwnFile& file = own_files[reading.slot]; !file.on_disk()) {
    ini_str = Ini(file.text());
    finish_load(reading.slot, file.text());
  } else if (!reading.job) {
    reading.job = files::read_later(path_of(reading.slot));
  } else if (reading.job.done()) {
    const files::Text& there = reading.job.result();
    const bool is_usable = take_file(reading.slot, there, ini_str);
    finish_load(is_usable ? reading.slot : 0, there.text);
  }
}

void obj_savesystem::finish_load(int loaded_slot, std::string_view raw_text) {
  slot = loaded_slot;
  static_cast<StoryGlobals&>(global) = {};  // its flags are looked up in the new save
  upstairs.on_slot_loaded(ini_str);
  set_play_time();
  last_saved_game = ini_str.text();
  trace("inistr: ", last_saved_game);
  trace("buffstring: ", raw_text.substr(0, raw_text.find('\0')));
  reading = {};  // frees the file's text
}

void obj_savesystem::set_play_time() const {
  global.file_minutes = ini_str.number("Game", "minutes");
  global.file_seconds = ini_str.number("Game", "seconds");
}

Ini obj_savesystem::text_of_slot(int which) const {
  const OwnFile& file = own_files[which];
  return Ini(file.on_disk() ? files::read(path_of(which)).text : file.text());
}

// ---- Locks and deletion ------------------------------------------------------------------------

bool obj_savesystem::lock_slot(int which) {
  if (locks[which]) return true;
  locks[which] = files::Lock::take(path_of(which));
  if (locks[which]) return true;
  say(embed_value_string(lang_get_value("save_in_use"), {which}), /*outlasts=*/false);
  return false;
}

void obj_savesystem::unlock_unused_slots() {
  for (int which : slots) {
    const bool is_used = which == slot || which == reading.slot || !own_files[which].on_disk();
    if (!is_used) locks[which].reset();
  }
}

bool obj_savesystem::delete_slot(int which) {
  if (!lock_slot(which)) return false;
  const files::Job removal = files::remove_later(path_of(which));
  files::finish();
  if (removal.result().found != files::Found::whole) {
    complain(removal.result().fault);
    say(embed_value_string(lang_get_value("save_not_deleted"), {which}), /*outlasts=*/false);
    return false;
  }
  own_files[which] = {};
  if (slot == which) slot = 0;
  return true;
}

// ---- Functions for the whole game --------------------------------------------------------------

// Ignores requests while the room checker visits the rooms: they belong to nobody's game.
void gamesave_async_save() { savesystem().savegame |= !global.roomcheck; }
void gamesave_async_save_options() { savesystem().saveoptions = true; }
void gamesave_async_load() { savesystem().load(global.currentsavefile); }

std::string get_save_folder() { return "saves"; }
