#pragma once
// The level editor: a drawing table in a room of its own, opened by "editor" in the console. The controller reads
// mouse or pad, moves the view, and places, moves and deletes what the catalogue offers.
//
//   catalogue  what can be placed        level, level_files  what is edited, and where it is kept
//   commands   undo and redo             widgets, panels     buttons and lists
//   handles    around rooms and things   json                reading what others have written

#include "devtools/editor/commands.h"
#include "engine/app.h"
#include "engine/files.h"

namespace editor_states {
inline constexpr int starting = 0, edit = 1, menu = 2, resize_room = 3, save = 4, load = 5;
}

inline constexpr double editor_foot = 24;  // height of the line at the foot of the screen

struct EditorKeys {  // of this frame
  bool key_undo = false, key_redo = false, key_zoom_out = false, key_zoom_in = false;
  bool key_place = false, key_delete = false;
  bool place_held = false, key_save = false, key_load = false;
  double laxis_horizontal = 0, laxis_vertical = 0, raxis_horizontal = 0, raxis_vertical = 0;
};

struct obj_editor : Instance, CommandHistory {
  KIND(obj_editor, Instance)
  int editor_state = editor_states::starting;
  int saved_editor_state = editor_states::edit;  // to which saving and loading return
  int save_step = -1;

  EditorKeys keys;
  int input_method = -1;  // keyboard and mouse, or a pad's slot

  double cx = 0, cy = 0;  // the view's corner
  double zoom = 1;        // it shows so many screens a side
  double spd = 10;

  const EditorObject* selected_object = nullptr;  // what a click places
  Ref<obj_editorobject> selected_instance;
  enum Doing { nothing, moving, resizing } instance_state = nothing;
  double instance_oldx = 0, instance_oldy = 0, instance_xoffset = 0, instance_yoffset = 0;

  void create() override;
  void alarm(int which) override;
  void room_start() override;
  void clean_up() override;
  void step() override;
  void end_step() override;
  void draw() override;
  void draw_screen() override;

  void editor_set_state(int state);
  Point editor_get_world_pos() const;  // of the cursor
  void change_room(EditorRoom& room);
  void change(std::unique_ptr<Command> command);  // adds it, and there is something to save
  void select(obj_editorobject& object);
  void select_nothing();
  void enliven(obj_editorobject& object);  // it pops or pulses, and comes to rest by itself

  void new_level();
  void save_level();
  void load_level();
  bool loses_changes(const char* by);  // says so the first time, and lets it happen at the second
  void say(std::string message, bool bad = false);  // at the foot of the screen, for a while

 private:
  double mouse_xprevious_ = -1, mouse_yprevious_ = -1;
  EditorKeys wanted_;  // undo, redo, save and load that came while something was dragged
  std::vector<Ref<obj_editorobject>> lively_;

  std::string message_;
  bool message_is_bad_ = false;
  int message_frames_ = 0;
  std::string warned_of_;
  int warning_frames_ = 0;

  struct Loading;
  std::shared_ptr<Loading> loading_;
  std::vector<files::Job> writes_;

  app::Size laid_out_for_;  // the picture's size that the panels fit

  void hold_players();
  void fit_panels();
  void editor_input_update();
  void choose_input_method();
  bool dragging() const;
  void editor_camera_update();
  void instance_edit_update();
  void begin_or_place(const EditorRoom& room, Point at);
  void move_selected(const EditorRoom& room, Point at);
  void settle_lively();
  void save_level_update();
  void load_level_update();
  void take_over_loaded();
  void watch_writes();
};

struct obj_editorcursor : Instance {  // its place is one on the screen
  KIND(obj_editorcursor, Instance)
  AnyRef hovered_object;
  void create() override { depth = -999; }
  void begin_step() override;
  void draw() override;  // what a click would place
  void draw_screen() override;
};

// Draws the room's layers that lie before its things.
struct obj_editorforeground : Instance {
  KIND(obj_editorforeground, Instance)
  void create() override { depth = -1; }
  void draw() override;
};

// Guards unsaved work when the player leaves, see `app::leave`.
bool asks_before_losing(std::function<void()> goes_on, std::function<void()> stays);

obj_editor& the_editor();
double editor_zoom();  // 1 when there is no editor
obj_editorobject* placed_object_at(Point at);  // the one in front
inline double snap_tile(double value, double grid) { return std::floor(value / grid) * grid; }

void build_editor_panels();  // for the size that the screen has
