#include <cstdio>
#include <exception>

#include "engine/app.h"
#include "engine/room.h"
#include "kinds.h"
#include "rooms/rooms.h"
#include "sprites.h"

int main(int count, char** words) try {
  app::set_parameters({words + 1, words + count});
  set_game_sprites();
  set_game_kinds();
  set_game_rooms();
  app::open_window("Vantrell", {960, 540});
  begin_game(room_named("Loadiingroom"));
  app::run();
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
