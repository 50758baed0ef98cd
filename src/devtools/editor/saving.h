#pragma once
// New, save and load. Saving and loading take one room a frame. The open level is given up only for one that could be
// read, and files of other levels are never overwritten.

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/files.h"

// What the editor does now
enum class editor_states { starting, edit, menu, resize_room, save, load };

struct LevelSaving {
  void new_level();
  void save_level();
  void load_level();

 protected:
  void save_level_update();  // a frame of saving, or of loading, while the editor is in that state
  void load_level_update();
  void watch_writes();  // tells whether the last save has succeeded, once its files are written
  bool is_writing() const { return !writes_.empty(); }
  void age_warning() { if (warning_frames_ > 0) --warning_frames_; }
  void drop_warning() { warning_frames_ = 0; }  // because it spoke of earlier changes

 private:
  editor_states saved_editor_state{};     // the state before saving or loading, which comes back
  static constexpr int preparation = -1;  // the first step of both. After it, a room is saved or loaded in each frame
  int save_step = preparation;            // then the room or the file that is next
  std::vector<files::Job> writes_;        // of the last save, until its result is told
  struct Loading;
  std::shared_ptr<Loading> loading_;
  void finish_writes();
  void take_over_loaded();

  // Warns the player of an action that would lose unsaved changes. Returns true if the action has to wait: it may go
  // ahead when he soon repeats it. `action` is the key or the button of which the warning speaks.
  bool warn_of_changes(const char* action);
  std::string warned_of_;   // the action that was warned of
  int warning_frames_ = 0;  // frames in which repeating it loses the changes
};

// Asks before the player leaves unsaved work. Returns false if there is none, and nothing was asked. See `app::leave`.
bool asks_before_losing(std::function<void()> goes_on, std::function<void()> stays);
