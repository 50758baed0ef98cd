#pragma once
// The parts of a room's text: the terrain, the lines below it, and their words.

#include <string>
#include <utility>
#include <vector>

#include "rooms/terrain.h"

struct Layout {
  TerrainText grid;
  std::vector<std::pair<int, std::string>> lines;  // those below the terrain, with their line numbers
};
Layout parts_of(const std::string& text);

// All functions below throw a RoomError if the text is wrong.
using Words = std::vector<std::string>;

// Splits a line at its blanks, up to a semicolon. In quotes, both are plain letters, and two quotes stand for one:
//
//   sign 4,2 text="say ""hi"""  ; three words: sign, 4,2 and text=say "hi"
Words words_of(const std::string& line);

std::pair<std::string, std::string> field_of(const std::string& word);  // "width=30" as its name and its value
bool names_an_object(const std::string& word);  // true for "#12"; a colour such as "#102030" is longer
