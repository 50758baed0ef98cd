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

enum class editor_states { starting, edit, menu, resize_room, save, load };

// The panels that `toggle_panel` opens. The toolbar is always there, and has no number.
namespace panels {
enum { main_menu, objects, backgrounds, tiles, settings, rooms, room_settings, background_picker };
}

// The controller: runs the parts above, frame by frame.
struct obj_editor : Instance, EditorInput, EditorCamera, ObjectEditing, CommandHistory, FootLine {
  KIND(obj_editor, Instance)
  enum Alarms { begins_editing };
  editor_states editor_state = editor_states::starting;

  void create() override;
  void alarm(int which) override;
  void room_start() override;
  void clean_up() override;
  void step() override;
  void end_step() override;
  void draw() override;
  void draw_screen() override;

  void editor_set_state(editor_states state);
  void change_room(EditorRoom& room);
  void change(std::unique_ptr<Command> command);  // executes it, and marks the level as unsaved

  // ---- New, save and load (saving.cpp) ----------------------------------------------------------
  editor_states saved_editor_state = editor_states::edit;  // the state before saving or loading, which comes back
  static constexpr int preparation = -1;  // the first step of both. After it, a room is saved or loaded in each frame
  int save_step = preparation;            // then the room or the file that is next
  void new_level();
  void save_level();
  void load_level();
  // Warns the player of an action that would lose unsaved changes. Returns true if the action has to wait: it may go
  // ahead when he soon repeats it. `action` is the key or the button of which the warning speaks.
  bool warn_of_changes(const char* action);

 private:
  void hold_players();
  void obey_keys();
  bool dragging() const;

  app::Size laid_out_for_;  // the screen's size when the panels were built
  void fit_panels();

  std::string warned_of_;   // the action that was warned of
  int warning_frames_ = 0;  // frames in which repeating it loses the changes

  std::vector<files::Job> writes_;  // of the last save, until its result is told
  void save_level_update();
  void watch_writes();
  void finish_writes();

  struct Loading;
  std::shared_ptr<Loading> loading_;
  void load_level_update();
  void take_over_loaded();
};

obj_editor& the_editor();

// Asks before the player leaves unsaved work. Returns false if there is none, and nothing was asked. See `app::leave`.
bool asks_before_losing(std::function<void()> goes_on, std::function<void()> stays);

void build_editor_panels();  // for the size that the screen has
