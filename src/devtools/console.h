#pragma once
// The debug console. F5 opens a line to type in, Enter runs it: `player_room tower_1 A`. F2 asks for a command by the
// system's text prompt, as phones need it. The commands stand in commands.cpp.

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

struct obj_debugcontroller;
using Words = std::vector<std::string>;

struct DebugCommand {
  const char* command_id;
  const char* format;  // the words it takes
  const char* description;
  void (*func)(obj_debugcontroller& console, const Words& words);
};
std::span<const DebugCommand> all_debug_commands();

enum class LogKind { plain, command, debug, error };
void TextList_Add(LogKind kind, std::string text);  // a line in the console's log

struct obj_debugcontroller : Instance {
  KIND(obj_debugcontroller, Instance)
  struct Entry {
    LogKind kind;
    std::string text;
  };

  enum Alarms { frees_player };  // makes the player visible and lets him move, soon after a command like `loadtest`

  bool DEBUG = false;  // the program runs with "-debug", which lets F8 lead to a practice room
  bool showcollisions = false, showoverlay = false;
  bool sends_player = false;     // a command leads to the next room: the player can move there, even out of a menu
  std::string input_text;        // the line that is being typed
  std::vector<Entry> text_list;  // the log, the oldest line first

  bool DoCommand(const std::string& line);  // returns false if there is no such command
  static const DebugCommand* FindCommand(std::string_view word);
  std::vector<std::string> search_commands() const;  // a line for each command that begins with the typed word

  void create() override;
  void begin_step() override;
  void step() override;
  void room_start() override;
  void alarm(int which) override;
  void draw_screen() override;
  void reveal_collisions();  // shows or hides the ground's boxes, as `showcollisions` says

 private:
  int prompt_ = 0;  // the number of the system's text prompt that F2 has opened
  void type();
};
