#pragma once

#include <array>

#include "engine/world.h"
#include "input/keys.h"

// The menu of an earlier edition for the three volumes. No other menu leads here, but a room may place it.
struct obj_audioconfig : Instance, Keys {
  KIND(obj_audioconfig, Instance)
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  static constexpr int volumes = 3, back = -1;  // the rows: volumes from 0 on, and "back" above them
  int audio_select = 0;                         // the selected row
  std::array<int, volumes> audiosaved{};        // the shown volumes, 0 to 100. In force once confirmed
  int updown_buffer = 0;                        // frames until another row can be selected
  int key_buffer = 0;                           // frames until a held direction turns the volume again

  void select_row();
  void put_in_force();  // all shown volumes
  void go_back();
  void turn_volume();
};
