#pragma once

#include <array>

#include "engine/world.h"
#include "input/keys.h"

// The menu of an earlier edition for the three volumes. No other menu leads here, but a room may place it.
struct obj_audioconfig : Instance, Keys {
  KIND(obj_audioconfig, Instance)
  static constexpr int back = -1;         // the row above the volumes
  int audio_select = 0;                   // selected row
  std::array<int, 3> audiosaved{};        // volumes that the page shows, 0 to 100. In force once confirmed
  int key_buffer = 0, updown_buffer = 0;  // frames until a value, and the selection, may move again

  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  void move_selection();
  void confirm();
  void turn_volume();
};
