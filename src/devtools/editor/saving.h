#pragma once
// New, save and load. Saving and loading take one room a frame. The open level is given up only for one that could be
// read. Of a file that somebody else has written, a copy is kept.

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "devtools/editor/level.h"
#include "engine/files.h"

enum class editor_states;  // see editor.h

struct LevelSaving {
  void new_level();
  void save_level();
  void load_level();

 protected:
  // Asks before the player leaves unsaved work. Returns false if there was nothing to ask. See `app::leave`.
  bool ask_before_losing(std::function<void()> goes_on, std::function<void()> stays);
  void save_level_update();  // a frame of saving, or of loading, while the editor is in that state
  void load_level_update();
  void watch_writes();  // tells whether the last save has succeeded, once its files are written
  bool is_writing() const { return !writes.empty(); }
  void age_warning() { if (warning.frames > 0) --warning.frames; }
  void drop_warning() { warning = {}; }  // because it spoke of earlier changes

 private:
  static constexpr int preparation = -1;
  int save_step = preparation;           // after the preparation: number of the next room to save, or file to load
  editor_states saved_editor_state{};    // the state before saving or loading, which comes back
  std::vector<OwnFile*> writes;          // of the last save, until its result is told
  struct {
    std::vector<files::Path> files;
    std::unique_ptr<EditorLevel> level;  // with the rooms that are read so far
    std::string fault;                   // the error of the first file that could not be read
  } loading;
  struct {
    std::string action;  // the key or the button that would lose unsaved changes
    int frames = 0;      // for which the warning still counts
  } warning;

  void begin(editor_states work);
  void load_file(const files::Path& path);
  void take_over_loaded();
  bool has_unsaved_changes();
  bool warn_of_changes(const char* action);  // returns whether it has warned: then the action has to wait
};
