#pragma once
// A way out of a room: a door, a hallway, a pizza box or a vehicle. It has the letter of the marker that it touches
// (door_markers.h), and leads to the marker with the same letter in its target room.

#include <string>
#include <vector>

#include "engine/room.h"
#include "player/core/player.h"

struct Passage : Instance {
  KIND(Passage, Instance)
  FIELDS(targetRoom, targetDoor, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";  // the letter of a passage that touches no marker
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release

  Passage() { frame_speed = 0.35; }
  std::string complaint() const override;
  void room_start() override;
  virtual std::string letter() const;

 protected:
  virtual Box reach() const { return box(); }  // where it looks for its marker
  bool leads_on() const;         // its target room exists and can be loaded; otherwise nobody is let in
  bool leads_elsewhere() const;  // it leads on, to another room than this one
  void set_target(const Arrival& arrives = {});    // tells all players where they go
  void send_players(const Arrival& arrives = {});  // the same, and they remember the room that they leave
  void fade_out(const obj_player& player);
};
