#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/app.h"
#include "engine/world.h"

// What the words behind "--shot" ask for. shot.h explains them.
struct Wanted {
  std::string room, door = "A";
  std::string file;  // to be written; its ending tells whether as a picture, as text or as sound
  app::Size size{screen_width, screen_height};
  std::vector<std::string> commands;  // for the console
  std::string thing;                  // made where the player stands
  std::string keys;                   // a script, or "-" for the standard input
  std::optional<int> frames;          // unset: as many as the keys last
  std::optional<Point> at;            // the player's place; unset: at the door
  bool whole_room = false;            // shows all of the room
};
Wanted read_words(const std::vector<std::string>& words);  // throws as `take_shot` does
