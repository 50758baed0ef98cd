#include "engine/app.h"
#include "kinds.h"
#include "sprites.h"

int main() {
  set_game_sprites();
  set_game_kinds();
}
