#pragma once

#include "engine/room.h"
#include "engine/world.h"
#include "frame/marks.h"

struct obj_player;

void remember_place_in_hub();  // where player 1 stands now
Room aim_at_hub();             // makes every player arrive there. Returns its room, to which the caller then goes
// The `targetDoor` of a player who falls out of the sky to his place in the hub.
inline constexpr const char* back_to_hub = "HUB";

// The way back into the hub: the screen turns black, the room changes, and the player falls out of the sky.
struct obj_backtohub_fadeout : Instance, PartOfRun {
  KIND(obj_backtohub_fadeout, Instance)
  double fadealpha = 0;  // opacity of the black

  obj_backtohub_fadeout() {
    persistent = true;
    depth = -550;
  }
  bool darkens() const { return phase == darkening; }  // the hub is still to come
  void begin_in_hub() { fadealpha = 1, phase = brightening; }  // the player is there, in the dark

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum { darkening, dropping_player, brightening } phase = darkening;
  void darken();
  void drop_player();
  void brighten();
};

// Lets the player fall onto `backtohubstartx`, `backtohubstarty` from far above.
void drop_into_hub(obj_player& player);
