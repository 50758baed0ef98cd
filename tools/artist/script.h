#pragma once
// Runs the sources in art/, which are Lua. They can call the functions of art/shapes.lua and shapes.h.

#include <memory>
#include <set>
#include <string>
#include <vector>

#include "drawing.h"

// A row of art/sprites.tsv or of a level's own, or one that a source has added (tiles).
struct Row {
  std::string name, group;
  int frames = 1, width = 0, height = 0, origin_x = 0, origin_y = 0;
  int margin = 64;     // how far a drawing may reach out of its frame
  bool whole = false;  // not trimmed
};

struct lua_State;

class Script {
 public:
  explicit Script(const std::string& folder);  // throws a std::runtime_error with file and line

  const std::vector<Row>& rows() const { return rows_; }  // those that a source draws, in the table's order
  const std::vector<std::string>& missing() const { return missing_; }  // shown by the game, but drawn by no source
  std::vector<Drawing> draw(const Row& row);              // frame by frame
  std::set<std::string> people_in(const Row& row);        // the figures that it shows, by their names in art/cast/

 private:
  void find_rows();
  std::string place_of(const std::string& sprite) const;  // "art/moves/air.lua:31: "

  std::unique_ptr<lua_State, void (*)(lua_State*)> lua_;
  std::vector<Row> rows_;
  std::vector<std::string> missing_;
};
