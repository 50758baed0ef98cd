#pragma once
// Ways out of a room, and the doors among them. Their letter is that of the marker that they touch (door_markers.h).

#include <string>
#include <vector>

#include "level/objects/passages/uparrow.h"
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
  bool leads_on() const;     // its target room exists and can be loaded; otherwise nobody is let in
  bool leaves_room() const;  // it leads on, to another room than this one
  void set_target(obj_player& player, const Arrival& arrives = {}) const;  // tells the player where he goes
  void send_players(const Arrival& arrives = {}) const;  // tells all, who also remember the room that they leave
  void fade_out(const obj_player& player) const;
};

// ---- Doors -------------------------------------------------------------------------------------

// The player enters a door by holding up in front of it.
struct Door : Passage {
  KIND(Door, Passage)

 protected:
  bool asks_for_entry(const obj_player& player) const;  // holds up, and nothing bars the door
  static constexpr int height = 96;  // pixels from a door's top to the floor
  // Whether the player stands on the door's floor. His place is then at exactly this height.
  bool stands_before(const obj_player& player) const { return player.y == y + (height - floor_below); }
  void let_in(const obj_player& player) const;
};

struct obj_door : Door {
  KIND(obj_door, Door)
  FIELDS(locked, dara, nailed_look)
  TOUCHES(obj_player)
  bool locked = false;
  bool dara = false;   // nailed up in pizza time
  Sprite nailed_look;  // its picture then; unset: the usual planks
  bool visited = false;
  Ref<obj_uparrowhitbox> uparrowID;

  obj_door();
  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 protected:
  virtual void before_entry();  // what the door begins or ends in the run, before the players go through it

 private:
  bool came_out_ = false;  // the player has just come out of it, and still holds up
  bool is_nailed_up() const;
  void choose_look();
};

// Opens once 20 pumpkins are found.
struct obj_pumpkindoor : obj_door {
  KIND(obj_pumpkindoor, obj_door)
  obj_pumpkindoor();
  void room_start() override;

 protected:
  void before_entry() override;
};

// Bars the door behind it until a blast breaks it.
struct obj_doorblocked : Instance {
  KIND(obj_doorblocked, Instance)
  obj_doorblocked();
  void room_start() override;
  void step() override;
  void destroyed() override;
};
