#pragma once
// The debug console. F5 opens a line to type in, Enter runs it: `player_room tower_1 A`. F2 asks for a command by the
// system's text prompt, as phones need it. The commands stand in commands.cpp.

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/room.h"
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

  std::string input_text;        // the line that is being typed
  std::vector<Entry> text_list;  // the log, the oldest line first
  bool showoverlay = false;      // shows how many things there are, and what it costs to draw them

  bool DoCommand(const std::string& line);  // returns false if there is no such command
  static const DebugCommand* FindCommand(std::string_view word);
  std::vector<std::string> search_commands() const;  // a line for each command that begins with the typed word
  void show_collisions(bool shown);  // shows or hides the ground's boxes, in this room and in those that follow
  void send_player(Room room, const std::string& door);

  void create() override;
  void begin_step() override;
  void step() override;
  void room_start() override;
  void alarm(int which) override;
  void draw_screen() override;

 private:
  bool DEBUG = false;           // the program runs with "-debug", which lets F8 lead to a practice room
  bool showcollisions = false;
  bool player_is_sent = false;  // until he is there: then he can move, even if he comes from a menu
  int prompt = 0;               // the number of the system's text prompt that F2 has opened
  void type();
};
