#include "devtools/editor/saving.h"

#include <algorithm>

#include "devtools/editor/editor.h"
#include "devtools/editor/itemlist.h"
#include "devtools/editor/json.h"
#include "devtools/editor/level_files.h"
#include "devtools/editor/question.h"
#include "devtools/editor/widgets.h"
#include "frame/languages.h"
#include "frame/utilities.h"

bool LevelSaving::warn_of_changes(const char* action) {
  if (!current_level) return false;
  finish_writes();
  const bool was_warned = warning_frames_ > 0 && warned_of_ == action;
  warning_frames_ = 0;  // a warning counts once
  if (!current_level->changed || was_warned) return false;
  warned_of_ = action;
  warning_frames_ = 180;
  the_editor().warn(concat("THERE ARE UNSAVED CHANGES. ", action, " ONCE MORE LOSES THEM"));
  return true;
}

bool asks_before_losing(std::function<void()> goes_on, std::function<void()> stays) {
  if (!current_level || !current_level->changed) return false;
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
  const bool must_wait = warn_of_changes("\"NEW\"");
  if (must_wait) return;
  give_up_level(the_editor());
  current_level = new_empty_level();
  the_editor().editor_state = editor_states::edit;
  mark_lists_dirty();
  toggle_panel(panels::main_menu);
}

// ---- Saving ------------------------------------------------------------------------------------
//
// `save_level` begins. Then `save_level_update` hands a room to the disk in each frame, and `watch_writes` tells the
// player how it went, once all files are written.

void LevelSaving::save_level() {
  editor_states& state = the_editor().editor_state;
  if (!current_level || state == editor_states::save || state == editor_states::load) return;
  files::finish();
  saved_editor_state = state;
  state = editor_states::save;
  save_step = preparation;
  writes_.clear();
}

static files::Job write_room(EditorLevel& level, std::size_t number) {
  const files::Path path = room_path(level, number);
  const bool is_new = level.own_files.insert(path.filename().string()).second;
  std::error_code fault;
  if (is_new && std::filesystem::exists(path, fault))
    files::keep_aside(path);  // it belongs to an earlier level, or could not be read
  return files::write(path, room_text(*level.rooms[number]));
}

void LevelSaving::save_level_update() {
  const int room = save_step;
  ++save_step;
  if (room == preparation) return;  // the files are written from the next frame on
  if (room < std::ssize(current_level->rooms)) {
    writes_.push_back(write_room(*current_level, room));
    return;
  }
  the_editor().editor_state = saved_editor_state;
  current_level->changed = false;  // later changes are not in these files
}

void LevelSaving::watch_writes() {
  obj_editor& editor = the_editor();
  const bool still_saves = editor.editor_state == editor_states::save;
  if (writes_.empty() || still_saves || !std::ranges::all_of(writes_, &files::Job::done)) return;
  const auto bad = std::ranges::find_if(writes_, [](auto& job) { return job.result().found != files::Found::whole; });
  if (bad == writes_.end()) {
    // Files of an older level would be loaded among these rooms.
    for (const files::Path& file : foreign_files(*current_level)) files::keep_aside(file);
    editor.say(concat("SAVED ", writes_.size(), writes_.size() == 1 ? " ROOM TO " : " ROOMS TO ",
                      rooms_folder(*current_level).string()));
  } else {
    editor.warn(concat("NOT SAVED. ", outside::shown(bad->result().fault)));
    current_level->changed = true;
  }
  writes_.clear();
}

// A save that still goes on may fail, and leave the level with unsaved changes.
void LevelSaving::finish_writes() {
  files::finish();
  watch_writes();
}

// ---- Loading -----------------------------------------------------------------------------------
//
// `load_level` begins. Then `load_level_update` lists the files, and reads one in each frame. At last
// `take_over_loaded` puts the rooms in the place of the open level.

struct LevelSaving::Loading {
  std::vector<files::Path> files;
  std::vector<std::unique_ptr<EditorRoom>> rooms;  // the rooms that are loaded so far
  std::set<std::string> read;                      // the files that they came from
  std::string fault;                               // the error of the first file that could not be read
  ~Loading() {
    for (const auto& room : rooms) remove_objects(*room);
  }
  std::size_t left_out() const { return files.size() - read.size(); }  // faulty files, and those beyond the limit
  std::string passed_over() const;
};

void LevelSaving::load_level() {
  if (!current_level) return;
  const bool must_wait = warn_of_changes("F4");
  if (must_wait) return;
  files::finish();  // waits for files that are being renamed
  saved_editor_state = the_editor().editor_state;
  the_editor().editor_state = editor_states::load;
  save_step = preparation;
  loading_ = std::make_shared<Loading>();
}

static std::unique_ptr<EditorRoom> read_file(const files::Path& path, std::size_t number) {
  std::error_code fault;
  if (std::filesystem::file_size(path, fault) > outside::largest_file || fault)
    throw std::runtime_error("it is too large");
  const files::Text file = files::read(path);
  if (file.found != files::Found::whole) throw std::runtime_error("it cannot be read");
  return read_room(file.text, number);
}

void LevelSaving::load_level_update() {
  Loading& loading = *loading_;
  const int next = save_step;
  ++save_step;
  if (next == preparation) {
    loading.files = room_files(*current_level);
    if (loading.files.empty()) trace("Couldn't find any rooms");
    return;
  }
  if (next == std::ssize(loading.files) || loading.rooms.size() == limits::rooms) return take_over_loaded();
  const files::Path& path = loading.files[next];
  const std::string name = outside::shown(path.filename().string());
  trace("Loading file: ", name);
  try {
    loading.rooms.push_back(read_file(path, loading.rooms.size()));
    loading.read.insert(path.filename().string());
  } catch (const std::runtime_error& fault) {
    complain(name, ": ", fault.what());
    if (loading.fault.empty()) loading.fault = concat(name, ": ", fault.what());
  }
}

// How the message about a load goes on if files were not read
std::string LevelSaving::Loading::passed_over() const {
  std::string text;
  if (left_out()) text = concat(". ", left_out(), " NOT READ");
  if (!fault.empty()) text += ", FIRST " + fault;
  return text;
}

void LevelSaving::take_over_loaded() {
  const std::shared_ptr<Loading> loading = std::exchange(loading_, nullptr);
  obj_editor& editor = the_editor();
  editor.editor_state = saved_editor_state;
  const std::size_t read = loading->rooms.size();
  if (!read) {
    const std::string folder = rooms_folder(*current_level).string();
    return editor.warn(concat("NO ROOMS IN ", folder, loading->passed_over()));
  }

  give_up_level(editor);
  current_level = std::make_unique<EditorLevel>();
  current_level->rooms = std::move(loading->rooms);
  current_level->own_files = loading->read;
  editor.change_room(*current_level->rooms.front());
  mark_lists_dirty();
  editor.say(concat("LOADED ", read, read == 1 ? " ROOM" : " ROOMS", loading->passed_over()), loading->left_out() > 0);
}
