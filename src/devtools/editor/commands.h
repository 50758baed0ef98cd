#pragma once
// Changes of placed objects, which can be undone. Changes of rooms and layers cannot.

#include <memory>
#include <vector>

#include "devtools/editor/level.h"

// A change of one object. It does nothing once the object no longer exists.
struct Command {
  explicit Command(obj_editorobject& object) : inst(object) {}
  virtual ~Command() = default;
  virtual void execute() = 0;
  virtual void undo() = 0;
  virtual void destroy();  // called when the command drops out of the history

 protected:
  Ref<obj_editorobject> inst;
};

// An object that is deleted, or whose placing is undone, is only hidden. It ends when no command can bring it back.
struct PlaceObject : Command {
  using Command::Command;
  bool placed = false;
  void execute() override;
  void undo() override;
  void destroy() override;
};

struct DeleteObject : Command {
  using Command::Command;
  bool deleted = false;
  void execute() override;
  void undo() override;
  void destroy() override;
};

struct MoveObjectCMD : Command {
  MoveObjectCMD(obj_editorobject& object, Point to, Point from) : Command(object), to(to), from(from) {}
  const Point to, from;  // places in the room
  void execute() override;
  void undo() override;
};

struct ResizeCMD : Command {
  ResizeCMD(obj_editorobject& object, Point to, Point from) : Command(object), to(to), from(from) {}
  const Point to, from;  // scales
  void execute() override;
  void undo() override;
};

struct CommandHistory {
  bool redo();  // returns false if there was nothing to redo
  bool undo();
  void commands_clear();

 protected:
  void command_add(std::unique_ptr<Command> command);  // executes it, and forgets undone commands

 private:
  std::vector<std::unique_ptr<Command>> commands_list;
  std::size_t command_current = 0;  // commands before this one are done; the others are undone, and can be redone
};
