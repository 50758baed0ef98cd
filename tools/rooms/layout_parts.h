#pragma once
// The parts of a layout, which is the text of a room: the terrain, the lines below it, and their words.

#include <string>
#include <utility>
#include <vector>

#include "rooms/terrain.h"

struct Layout {
  struct Line {
    int number;  // in the text
    std::string text;
  };
  TerrainText grid;  // the terrain, with the letters that mark places
  std::vector<Line> lines;
};
Layout parts_of(const std::string& text);

using Words = std::vector<std::string>;

// Splits a line at its blanks, up to a semicolon. In quotes, both are plain letters, \n begins a new line, and two
// quotes stand for one:
//
//   sign 4,2 text="say ""hi"""  ; three words: sign, 4,2 and text=say "hi"
//
// Throws a RoomError if a quote is not closed.
Words words_of(const std::string& line);

std::pair<std::string, std::string> field_of(const std::string& word);  // name and value of "width=30", or a RoomError
bool names_an_object(const std::string& word);  // true for "#12"; a colour such as "#102030" is longer
