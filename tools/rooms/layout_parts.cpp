/*
 * Cuts the text of a room into terrain rows and numbered lines, and a line into words. The
 * functions for words share the position `at` by reference, so take_quoted goes on where take_word
 * stopped, and the other way round.
 */
#include "tools/rooms/layout_parts.h"

#include <sstream>

#include "engine/room.h"

Layout parts_of(const std::string& text) {
  Layout layout;
  std::istringstream in(text);
  int number = 0;
  bool below_terrain = false;
  for (std::string line; std::getline(in, line);) {
    ++number;
    if (line.starts_with(';')) continue;
    // An empty line ends the terrain only once a row has been read, so a text may begin with empty
    // lines. Skipped lines still count in `number`, which keeps error messages true to the text.
    if (line.empty()) below_terrain = !layout.grid.empty();
    else if (below_terrain) layout.lines.push_back({number, line});
    else layout.grid.push_back(line.substr(0, line.find(" ;")));
  }
  return layout;
}

// ---- Words -------------------------------------------------------------------------------------

// Reads a quoted part, and moves `at` from its first quote behind its last one.
static std::string take_quoted(const std::string& line, std::size_t& at) {
  std::string text;
  for (++at; at < line.size(); ++at) {
    if (line.compare(at, 2, "\\n") == 0) {
      text += '\n';
      ++at;
    } else if (line.compare(at, 2, "\"\"") == 0) {
      text += '"';
      ++at;
    } else if (line[at] == '"') {
      ++at;
      return text;
    } else {
      text += line[at];
    }
  }
  throw RoomError("a quote is not closed");
}

// Reads a word, and moves `at` behind it.
static std::string take_word(const std::string& line, std::size_t& at) {
  std::string word;
  while (at < line.size() && line[at] != ' ' && line[at] != ';') {
    if (line[at] == '"') {
      word += take_quoted(line, at);
    } else {
      word += line[at];
      ++at;
    }
  }
  return word;
}

Words words_of(const std::string& line) {
  Words words;
  std::size_t at = line.find_first_not_of(' ');
  // Behind the last word `at` is npos, which is never below the size, so trailing blanks and empty
  // lines end the loop too.
  while (at < line.size() && line[at] != ';') {
    words.push_back(take_word(line, at));
    at = line.find_first_not_of(' ', at);
  }
  return words;
}

std::pair<std::string, std::string> field_of(const std::string& word) {
  const std::size_t equals = word.find('=');
  if (equals == word.npos) throw RoomError("\"" + word + "\" is no field=value");
  // The first equals sign divides, so "text=a=b" gives text and a=b.
  return {word.substr(0, equals), word.substr(equals + 1)};
}

bool names_an_object(const std::string& word) {
  // "#99999" is the longest number that fits; "#100000" has seven characters and counts as a
  // colour.
  constexpr std::size_t shortest_colour = 7;
  const bool is_shorter_than_colour = word.size() < shortest_colour;
  return is_shorter_than_colour && word.size() > 1 && word[0] == '#' &&
         word.find_first_not_of("0123456789", 1) == word.npos;
}
