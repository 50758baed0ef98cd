#pragma once
// Changes of placed things, which can be undone. Changes of rooms and layers cannot.

#include <memory>
#include <vector>

#include "devtools/editor/level.h"

struct Command {
  virtual ~Command() = default;
  virtual void execute() = 0;
  virtual void undo() = 0;
  virtual void destroy();  // called when the command drops out of the history: ends the object that it hides
};

// An object is not destroyed as long as its deletion can be undone, or its placing redone: it is only hidden.
struct PlaceObject : Command {
  explicit PlaceObject(obj_editorobject& object) : inst(object) {}
  Ref<obj_editorobject> inst;
  bool placed = false;  // false: the object is hidden
  void execute() override;
  void undo() override;
  void destroy() override;
};

struct DeleteObject : Command {
  explicit DeleteObject(obj_editorobject& object) : inst(object) {}
  Ref<obj_editorobject> inst;
  bool deleted = false;  // true: the object is hidden
  void execute() override;
  void undo() override;
  void destroy() override;
};

struct MoveObjectCMD : Command {
  MoveObjectCMD(obj_editorobject& object, Point to, Point from) : inst(object), to(to), from(from) {}
  Ref<obj_editorobject> inst;
  Point to, from;  // places in the room
  void execute() override;
  void undo() override;
};

struct ResizeCMD : Command {
  ResizeCMD(obj_editorobject& object, Point to, Point from) : inst(object), to(to), from(from) {}
  Ref<obj_editorobject> inst;
  Point to, from;  // scales
  void execute() override;
  void undo() override;
};

// Commands before `command_current` are done; the others have been undone, and can be redone.
struct CommandHistory {
  std::vector<std::unique_ptr<Command>> commands_list;
  std::size_t command_current = 0;

  void command_add(std::unique_ptr<Command> command);  // executes it, and forgets undone commands
  bool redo();  // returns false if there was nothing to redo
  bool undo();
  void commands_clear();
};
