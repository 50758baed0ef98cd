/*
 * Carries out, undoes and redoes changes of placed objects. Placing and deleting only wake an
 * object or put it to sleep; their flags tell destroy, when the command leaves the history,
 * whether the object is hidden and must end.
 */
#include "devtools/editor/commands.h"

#include "devtools/editor/editor.h"
#include "frame/utilities.h"

// A command that hides its object overrides this, and ends the object.
void Command::destroy() { trace("Test cmd destroy"); }

static void show(const Ref<obj_editorobject>& object) {
  if (object.exists()) wake(*object.get());
}

static void hide(const Ref<obj_editorobject>& object) {
  if (!object.exists()) return;
  object->selected = false;
  put_to_sleep(*object.get());
}

// The room's list must lose its reference as well, so this happens before the object ends.
static void remove_for_good(const Ref<obj_editorobject>& object) {
  if (!object.exists()) return;
  if (EditorRoom* room = get_current_room()) std::erase(room->instances, object);
  destroy(*object.get());
}

void PlaceObject::execute() {
  placed = true;
  show(inst);
  if (!inst.exists()) return;
  inst->draw_scale_x = inst->draw_scale_y = 1.5;  // pops up
  the_editor().start_animation(*inst);
}
void PlaceObject::undo() {
  placed = false;
  hide(inst);
}
// A placed object outlives its command. If it was deleted later, the DeleteObject command ends it
// instead.
void PlaceObject::destroy() {
  if (!placed) remove_for_good(inst);
}

void DeleteObject::execute() {
  deleted = true;
  hide(inst);
}
void DeleteObject::undo() {
  deleted = false;
  show(inst);
}
void DeleteObject::destroy() {
  if (deleted) remove_for_good(inst);
}

static void put(const Ref<obj_editorobject>& object, Point at) {
  if (!object.exists()) return;
  object->x = at.x;
  object->y = at.y;
}
void MoveObjectCMD::execute() { put(inst, to); }
void MoveObjectCMD::undo() { put(inst, from); }

static void set_scale(const Ref<obj_editorobject>& object, Point scale) {
  if (!object.exists()) return;
  object->scale_x = scale.x;
  object->scale_y = scale.y;
}
void ResizeCMD::execute() { set_scale(inst, to); }
void ResizeCMD::undo() { set_scale(inst, from); }

// ---- The history -------------------------------------------------------------------------------

void CommandHistory::command_add(std::unique_ptr<Command> command) {
  command->execute();
  // With five commands of which two are undone, command_current is 3: commands 3 and 4 are
  // destroyed, the list shrinks to three, and the new one takes index 3.
  for (std::size_t i = command_current; i < commands_list.size(); ++i) commands_list[i]->destroy();
  commands_list.resize(command_current);
  commands_list.push_back(std::move(command));
  ++command_current;
}

bool CommandHistory::redo() {
  if (command_current == commands_list.size()) return false;
  commands_list[command_current]->execute();
  ++command_current;
  return true;
}

bool CommandHistory::undo() {
  if (command_current == 0) return false;
  // command_current stands one past the last command done, so it steps back before the call.
  --command_current;
  commands_list[command_current]->undo();
  return true;
}

void CommandHistory::commands_clear() {
  for (auto& command : commands_list) command->destroy();
  commands_list.clear();
  command_current = 0;
}
