/*
 * Drives the level editor from one controller. Each step first tends to players, panels, writes
 * and messages, then reads the input and hands it to the view and to the placing of objects,
 * unless a question, a save or a load holds it up. Undo, redo, save and load wait in `pending`
 * until a drag has ended. Commands run through `change`, which also marks the level as unsaved, so
 * it needs an open level, as `change_room` does.
 */
#include "devtools/editor/editor.h"

#include "devtools/editor/drawing_table.h"
#include "devtools/editor/handles.h"
#include "devtools/editor/panels.h"
#include "frame/freeze.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/run.h"
#include "menus/question.h"
#include "player/core/player.h"
#include "presentation/music.h"

DEFINE_KIND(obj_editor)

obj_editor& the_editor() { return *first<obj_editor>(); }

// ---- Opening and leaving -----------------------------------------------------------------------

void obj_editor::create() {
  depth = 1;
  get_editor_data();
  app::set_leave_guard([this](auto goes_on, auto stays) { return ask_before_losing(goes_on, stays); });
  // The selection is the address of an entry in the catalogue, so that list must not be refilled
  // or moved while it is in use.
  if (const auto* general = editor_data.category("General"); general && !general->objects.empty())
    selected_object = &general->objects.front();
  if (editor_data.categories.empty())
    warn("NO CATALOGUE: NOTHING CAN BE PLACED, BUT LEVELS CAN BE LOADED AND SAVED");
  alarms[begins_editing] = 1;  // by then, `room_start` has built the panels
  for (int side = 0; side < dock::count; ++side) make<obj_roomresize>().dock = static_cast<dock::Dock>(side);
  make<obj_editorforeground>();
}

// The number goes unread, since `begins_editing` is the one alarm there is. A second alarm would
// need a check here.
void obj_editor::alarm(int) { editor_set_state(editor_states::edit); }

// Just `edit` and `menu` switch the layer of widgets. The other states leave the layer that is
// showing, so the panels stay in sight while a room is resized.
void obj_editor::editor_set_state(editor_states state) {
  editor_state = state;
  if (state == editor_states::edit) toggle_menu_layer(panel_layer);
  if (state == editor_states::menu) toggle_menu_layer(empty_layer);
}

// Clears away the game that was being played: its sounds, the run, which is not saved, and the players.
void obj_editor::room_start() {
  stop_music();
  scr_pause_stop_sounds();
  scr_playerreset();
  forget_run();
  hold_players();
  fit_panels();
}

static int ID_of_open_panel() {
  // A panel without an ID could not be opened again by `toggle_panel`, so it is passed over.
  for (const auto& panel : all<obj_panel>())
    if (panel.state == obj_panel::open && panel.ID != no_ID) return panel.ID;
  return no_ID;
}

// Builds the panels anew when the screen has changed its size.
void obj_editor::fit_panels() {
  const app::Size size{pixel(screensizer().actual_width), pixel(screensizer().actual_height)};
  if (size == laid_out_for) return;
  // What the old panels show must be read before `build_editor_panels` replaces them. On the first
  // call there are no lists to ask yet.
  const int open_ID = ID_of_open_panel();
  const bool are_built = exists<obj_itemlist>();
  const int selected_layer_depth = are_built ? list_of(lists::backgrounds).search_depth : 0;
  const std::string shown_category = are_built ? list_of(lists::objects).value : "";
  laid_out_for = size;
  build_editor_panels();
  if (are_built) {
    list_of(lists::backgrounds).search_depth = selected_layer_depth;  // the picker of backgrounds may be open for it
    list_of(lists::objects).value = shown_category;
  }
  if (open_ID != no_ID && current_level) toggle_panel(open_ID);
  // While the editor is still starting, the alarm shows this layer a little later.
  if (editor_state != editor_states::starting) toggle_menu_layer(panel_layer);
}

void obj_editor::clean_up() {
  // The guard's lambda holds `this`, so it must not outlast the instance.
  app::set_leave_guard({});
  // The level is no member of the controller and would stay in memory without this.
  current_level.reset();
  zoom_view(screensizer().camzoom);
}

// Keeps the players out of play, and unseen: in `titlescreen`, a player only waits.
void obj_editor::hold_players() {
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.visible = false;
  }
}

// ---- A frame -----------------------------------------------------------------------------------

void obj_editor::step() {
  // Repeated in each step, so that a player who has since changed state or become visible is put
  // back.
  hold_players();
  fit_panels();
  run_animations();
  watch_writes();
  age_message();
  age_warning();
  keys = {};  // else the click on "Save Level" would last while it saves or asks, and start it again
  if (exists<obj_question>()) return;
  if (editor_state == editor_states::save) return save_level_update();
  if (editor_state == editor_states::load) return load_level_update();

  // In all other states keys count, once a level is open.
  editor_input_update();
  // Without a level the waiting keys are dropped. Else an F4 pressed now would act as soon as a
  // level opens.
  if (current_level) obey_keys();
  else pending = {};
}

void obj_editor::obey_keys() {
  const bool is_dragging = instance_state != nothing || obj_roomresize::one_is_dragged();
  if (!is_dragging) {
    // The exchange empties `pending`, so one press acts once. Save goes before load, and either
    // one discards an undo or redo that waited with it.
    const EditorKeys due = std::exchange(pending, {});
    if (due.key_save) return save_level();
    if (due.key_load) return load_level();
    const bool has_redone = due.key_redo && redo();
    const bool has_undone = due.key_undo && undo();
    if (has_redone != has_undone) mark_unsaved();  // both in one frame change nothing
  }
  editor_camera_update(keys);
  // The view can be moved in the other states, too, but objects react in `edit` alone.
  if (editor_state == editor_states::edit) instance_edit_update(keys, editor_get_world_pos());
}

// In `end_step`, because the screen sizer has set the view for play before.
void obj_editor::end_step() {
  // `zoom` is the number of room pixels to one screen pixel: at 2, a screen 960 wide shows 1920
  // pixels of the room.
  view = {cx, cy, screensizer().actual_width * zoom, screensizer().actual_height * zoom};
}

// ---- Changes -----------------------------------------------------------------------------------

void obj_editor::change(std::unique_ptr<Command> command) {
  command_add(std::move(command));
  mark_unsaved();
}

void obj_editor::mark_unsaved() {
  current_level->changed = true;
  drop_warning();
}

void obj_editor::change_room(EditorRoom& room) {
  // Choosing the open room again keeps its history, selection and view.
  if (&room == get_current_room()) return;
  // Commands refer to objects of the room being left, which are about to sleep, so undo must not
  // reach them any more.
  commands_clear();
  select_nothing();
  if (const EditorRoom* old = get_current_room())
    for (const auto& object : old->instances)
      if (object.exists()) put_to_sleep(*object.get());
  for (const auto& object : room.instances)
    if (object.exists()) wake(*object.get());
  cx = cy = 0;
  zoom = 1;
  // This comes last, because `get_current_room` must name the old room until its objects sleep.
  // The level keeps just the address, so the room must stay where it is.
  current_level->current_room = &room;
}

// ---- What it shows -----------------------------------------------------------------------------

void obj_editor::draw() { draw_table(get_current_room(), zoom); }

static std::string keys_that_act(const obj_editor& editor) {
  const bool pad = !editor.uses_mouse();
  if (!current_level) return pad ? "PICK \"NEW\"" : "CLICK \"NEW\"";
  if (editor.editor_state == editor_states::resize_room) return "PULL THE ROOM'S HANDLES. PICK AN OBJECT TO GO ON";
  const std::string corner = exists<obj_resizecomponent>() ? "CORNER: STRETCH  " : "";
  if (pad) return corner + "A: PLACE, MOVE  X: DELETE  SHOULDERS: UNDO, REDO  TRIGGERS: ZOOM  RIGHT STICK: VIEW";
  return corner + "LEFT: PLACE, MOVE  RIGHT: DELETE  WHEEL: ZOOM  WASD: VIEW  Z, Y: UNDO, REDO  F3: SAVE  F4: LOAD";
}

static std::string place_of_cursor(const obj_editor& editor, bool unsaved) {
  const EditorRoom* room = get_current_room();
  if (!room) return "";
  const Point at = editor.editor_get_world_pos();
  return concat(room->name, unsaved ? "*" : "", "  x", editor.zoom, "  ", at.x, ",", at.y);
}

void obj_editor::draw_screen() {
  // A level that is still being written counts as unsaved, so the star stays until the write has
  // ended, even if `changed` is already false.
  const bool unsaved = current_level && (current_level->changed || is_writing());
  draw_foot(place_of_cursor(*this, unsaved), keys_that_act(*this));
}
