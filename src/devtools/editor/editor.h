#pragma once
// The level editor: a drawing table in a room of its own, opened by "editor" in the console.
//
//   catalogue  what can be placed        level, level_files     what is edited, and where it is kept
//   input      mouse and keys, or a pad  camera, drawing_table  which part of the room shows, and how
//   placing    things, one by one        cursor, handles        what takes hold of rooms and things
//   commands   undo and redo             widgets, panels        buttons, and where they are
//   saving     new, save and load        foot                   messages, and the keys that act
//   grid       where objects may lie     layers                 pictures behind and in front of the objects
//   itemlist   the lists in the panels   json                   reading files that may come from anybody
//   dock       edges and corners         question               asks before unsaved work is lost

#include "devtools/editor/camera.h"
#include "devtools/editor/commands.h"
#include "devtools/editor/foot.h"
#include "devtools/editor/placing.h"
#include "devtools/editor/saving.h"
#include "engine/app.h"

enum class editor_states { starting, edit, menu, resize_room, save, load };

// The controller: runs the parts above, frame by frame.
struct obj_editor : Instance, EditorInput, EditorCamera, ObjectEditing, CommandHistory, LevelSaving, FootLine {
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
  void mark_unsaved();  // from now on "New" and F4 warn once more

 private:
  app::Size laid_out_for;  // the screen's size when the panels were built
  void fit_panels();
  void hold_players();
  void obey_keys();
};

obj_editor& the_editor();
