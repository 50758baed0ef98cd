#pragma once
// The level editor: a drawing table in a room of its own, opened by "editor" in the console.
//
//   catalogue  what can be placed        level, level_files  what is edited, and where it is kept
//   input      mouse and keys, or a pad  camera, table       which part of the room shows, and how
//   placing    things, one by one        cursor, handles     what takes hold of rooms and things
//   commands   undo and redo             widgets, panels     buttons and lists
//   saving     new, save and load        foot                messages, and the keys that act
//   json       reading files that may come from anybody

#include "devtools/editor/camera.h"
#include "devtools/editor/commands.h"
#include "devtools/editor/foot.h"
#include "devtools/editor/placing.h"
#include "engine/app.h"
#include "engine/files.h"

namespace editor_states {
inline constexpr int starting = 0, edit = 1, menu = 2, resize_room = 3, save = 4, load = 5;
}

// The controller: runs the parts above, frame by frame.
struct obj_editor : Instance, EditorInput, EditorCamera, ObjectEditing, CommandHistory, FootLine {
  KIND(obj_editor, Instance)
  int editor_state = editor_states::starting;

  void create() override;
  void alarm(int which) override;
  void room_start() override;
  void clean_up() override;
  void step() override;
  void end_step() override;
  void draw() override;
  void draw_screen() override;

  void editor_set_state(int state);
  void change_room(EditorRoom& room);
  void change(std::unique_ptr<Command> command);  // executes it, and marks the level as unsaved

  // ---- New, save and load (saving.cpp) ----------------------------------------------------------
  int saved_editor_state = editor_states::edit;  // the state after saving or loading
  int save_step = -1;  // the next room to be saved or loaded; -1: begins in the next frame
  void new_level();
  void save_level();
  void load_level();
  // Warns of unsaved changes, and returns true. Returns false if there are none, or if the player repeats the action
  // soon after its warning.
  bool warn_of_changes(const char* action);

 private:
  app::Size laid_out_for_;  // the screen's size when the panels were built
  void hold_players();
  void fit_panels();
  bool dragging() const;

  std::string warned_of_;   // the action that was warned of
  int warning_frames_ = 0;  // frames in which repeating it loses the changes
  struct Loading;
  std::shared_ptr<Loading> loading_;
  std::vector<files::Job> writes_;
  void save_level_update();
  void load_level_update();
  void take_over_loaded();
  void watch_writes();
};

obj_editor& the_editor();

// Asks before the player leaves unsaved work. False: there is none, and nothing was asked. See `app::leave`.
bool asks_before_losing(std::function<void()> goes_on, std::function<void()> stays);

void build_editor_panels();  // for the size that the screen has
