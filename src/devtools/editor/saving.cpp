#include "devtools/editor/saving.h"

#include <algorithm>

#include "devtools/editor/editor.h"
#include "devtools/editor/json.h"
#include "devtools/editor/level_files.h"
#include "devtools/editor/panels.h"
#include "devtools/editor/question.h"
#include "frame/languages.h"
#include "frame/utilities.h"

// Waits for the result of the last save. If it has failed, the changes are still unsaved.
bool LevelSaving::has_unsaved_changes() {
  files::finish();
  watch_writes();
  return current_level && current_level->changed;
}

bool LevelSaving::warn_of_changes(const char* action) {
  const bool is_unsaved = has_unsaved_changes();
  const auto last = std::exchange(warning, {});  // a warning counts once
  constexpr int lifetime = 180, reading_time = 15;  // frames: a double click comes before the warning can be read
  const bool was_warned = last.frames > 0 && last.frames <= lifetime - reading_time && last.action == action;
  if (!is_unsaved || was_warned) return false;
  warning = {.action = action, .frames = lifetime};
  the_editor().warn(concat("THERE ARE UNSAVED CHANGES. ", action, " ONCE MORE LOSES THEM"));
  return true;
}

bool LevelSaving::ask_before_losing(std::function<void()> goes_on, std::function<void()> stays) {
  if (!has_unsaved_changes()) return false;
  const auto leave = [goes_on] {
    current_level->changed = false;
    goes_on();
  };
  ask_in_editor(lang_get_value_newline("editor_unsaved"), leave, stays);
  return true;
}

static void give_up_level(obj_editor& editor) {
  editor.commands_clear();
  editor.select_nothing();
  if (!current_level) return;
  for (const auto& room : current_level->rooms) remove_objects(*room);
  current_level.reset();
}

void LevelSaving::new_level() {
  const bool has_warned = warn_of_changes("\"NEW\"");
  if (has_warned) return;
  give_up_level(the_editor());
  current_level = new_empty_level();
  the_editor().drop_message();  // the message may warn of changes to the old level
  the_editor().editor_state = editor_states::edit;
  mark_lists_dirty();
  toggle_panel(panels::main_menu);  // closes it
}

// Begins to save or to load.
void LevelSaving::begin(editor_states work) {
  files::finish();  // waits for files that are being written or renamed
  saved_editor_state = std::exchange(the_editor().editor_state, work);
  save_step = preparation;
}

static std::string counted_rooms(std::size_t rooms) { return concat(rooms, rooms == 1 ? " ROOM" : " ROOMS"); }

// ---- Saving ------------------------------------------------------------------------------------
//
// `save_level` begins. Then `save_level_update` hands a room to the disk in each frame, and `watch_writes` tells the
// player how it went, once all files are written.

void LevelSaving::save_level() {
  const editor_states state = the_editor().editor_state;
  if (!current_level || state == editor_states::save || state == editor_states::load) return;
  begin(editor_states::save);
  writes.clear();
}

static OwnFile* write_room(EditorLevel& level, std::size_t number) {
  const files::Path path = room_path(level, number);
  OwnFile& file = level.own_files[path.filename().string()];
  file.replace(room_text(*level.rooms[number]));
  file.start_writing(path, OwnFile::game);
  return &file;
}

void LevelSaving::save_level_update() {
  const int room = save_step;
  ++save_step;
  if (room == preparation) return;  // the files are written from the next frame on
  if (room < std::ssize(current_level->rooms)) return writes.push_back(write_room(*current_level, room));
  the_editor().editor_state = saved_editor_state;
  current_level->changed = false;  // later changes are not in these files
}

void LevelSaving::watch_writes() {
  auto& editor = static_cast<obj_editor&>(*this);  // a pause hides it from `the_editor`
  for (OwnFile* file : writes) file->take_result();
  const bool goes_on = editor.editor_state == editor_states::save ||
                       std::ranges::any_of(writes, &OwnFile::is_being_written);
  if (writes.empty() || goes_on) return;
  const auto written = std::exchange(writes, {});
  const auto bad = std::ranges::find_if(written, &OwnFile::refused);
  if (bad != written.end()) {
    current_level->changed = true;
    return editor.warn(concat("NOT SAVED. ", outside::shown((*bad)->fault())));
  }
  // Files of an older level would be loaded among these rooms.
  for (const files::Path& file : foreign_files(*current_level)) files::keep_aside(file);
  editor.say(concat("SAVED ", counted_rooms(written.size()), " TO ", rooms_folder(*current_level).string()));
}

// ---- Loading -----------------------------------------------------------------------------------
//
// `load_level` begins. Then `load_level_update` lists the files, and reads one in each frame. At last
// `take_over_loaded` puts the new level in the place of the open one.

void LevelSaving::load_level() {
  if (!current_level) return;
  const bool has_warned = warn_of_changes("F4");
  if (has_warned) return;
  begin(editor_states::load);
  loading = {.level = std::make_unique<EditorLevel>()};
}

void LevelSaving::load_level_update() {
  const int file = save_step;
  ++save_step;
  if (file == preparation) {
    loading.files = room_files(*current_level);
    if (loading.files.empty()) trace("Couldn't find any rooms");
  } else if (file < std::ssize(loading.files) && loading.level->rooms.size() < limits::rooms) {
    load_file(loading.files[file]);
  } else {
    take_over_loaded();
  }
}

static std::unique_ptr<EditorRoom> read_file(const files::Path& path, std::size_t number) {
  std::error_code fault;
  const auto size = std::filesystem::file_size(path, fault);
  if (!fault && size > outside::largest_file) throw std::runtime_error("it is too large");
  const files::Text file = files::read(path);
  if (file.found != files::Found::whole) throw std::runtime_error("it cannot be read");
  return read_room(file.text, number);
}

void LevelSaving::load_file(const files::Path& path) {
  EditorLevel& level = *loading.level;
  const std::string file = path.filename().string(), name = outside::shown(file);
  trace("Loading file: ", name);
  try {
    level.rooms.push_back(read_file(path, level.rooms.size()));
    level.own_files[file].has_been_read(room_text(*level.rooms.back()));  // what the editor does not know is missing
  } catch (const std::runtime_error& fault) {
    complain(name, ": ", fault.what());
    if (loading.fault.empty()) loading.fault = concat(name, ": ", fault.what());
  }
}

void LevelSaving::take_over_loaded() {
  auto loaded = std::exchange(loading, {});
  obj_editor& editor = the_editor();
  editor.editor_state = saved_editor_state;
  const std::size_t rooms = loaded.level->rooms.size();
  const std::size_t left_out = loaded.files.size() - rooms;  // faulty files, and those beyond the limit
  std::string passed_over;
  if (left_out > 0) passed_over = concat(". ", left_out, " NOT READ");
  if (!loaded.fault.empty()) passed_over += ", FIRST " + loaded.fault;
  if (rooms == 0) return editor.warn(concat("NO ROOMS IN ", rooms_folder(*current_level).string(), passed_over));

  give_up_level(editor);
  current_level = std::move(loaded.level);
  editor.change_room(*current_level->rooms.front());
  mark_lists_dirty();
  const std::string result = concat("LOADED ", counted_rooms(rooms), passed_over);
  if (left_out > 0) editor.warn(result);
  else editor.say(result);
}
