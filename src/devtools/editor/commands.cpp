#include "devtools/editor/commands.h"

#include "devtools/editor/editor.h"
#include "frame/utilities.h"

// Most commands hide no object: there is nothing to clear away.
void Command::destroy() { trace("Test cmd destroy"); }

// Puts an object to sleep that is deleted or whose placing is undone. It loses its selection and its animation.
static void hide(obj_editorobject& object) {
  object.selected = false;
  object.alpha = object.draw_scale_x = object.draw_scale_y = 1;  // it may have been pulsing under the cursor
  put_to_sleep(object);
}

static void remove_for_good(const Ref<obj_editorobject>& object) {
  if (EditorRoom* room = get_current_room()) std::erase(room->instances, object);
  destroy(*object.get());
}

// ---- The commands ------------------------------------------------------------------------------

// A deletion does in reverse what a placing does. But only a new object pops up: one that comes back does not.
void PlaceObject::execute() {
  if (!inst.exists()) return;
  placed = true;
  wake(*inst.get());
  inst->draw_scale_x = inst->draw_scale_y = 1.5;
  the_editor().start_animation(*inst);
}
void PlaceObject::undo() {
  if (!inst.exists()) return;
  placed = false;
  hide(*inst.get());
}
void PlaceObject::destroy() {
  if (!placed && inst.exists()) remove_for_good(inst);
}

void DeleteObject::execute() {
  if (!inst.exists()) return;
  deleted = true;
  hide(*inst.get());
}
void DeleteObject::undo() {
  if (!inst.exists()) return;
  deleted = false;
  wake(*inst.get());
}
void DeleteObject::destroy() {
  if (deleted && inst.exists()) remove_for_good(inst);
}

static void put(const Ref<obj_editorobject>& object, Point at) {
  if (!object.exists()) return;
  object.get()->x = at.x;
  object.get()->y = at.y;
}
void MoveObjectCMD::execute() { put(inst, to); }
void MoveObjectCMD::undo() { put(inst, from); }

static void set_scale(const Ref<obj_editorobject>& object, Point scale) {
  if (!object.exists()) return;
  object.get()->scale_x = scale.x;
  object.get()->scale_y = scale.y;
}
void ResizeCMD::execute() { set_scale(inst, to); }
void ResizeCMD::undo() { set_scale(inst, from); }

// ---- The history -------------------------------------------------------------------------------

void CommandHistory::command_add(std::unique_ptr<Command> command) {
  command->execute();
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
  --command_current;
  commands_list[command_current]->undo();
  return true;
}

void CommandHistory::commands_clear() {
  for (auto& command : commands_list) command->destroy();
  commands_list.clear();
  command_current = 0;
}
