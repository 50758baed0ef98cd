#pragma once
// The tower collapses behind the player during the final escape. This is only for the eye: nothing of it touches him.

#include <vector>

#include "engine/room.h"

struct obj_player;

// Each room of the final escape has one, which says how far the collapse has come there.
struct obj_collapse : Instance {
  KIND(obj_collapse, Instance)
  FIELDS(pace, wall)
  double pace = 0;   // how strong it is. 0: a stone now and then; 1: the end of the tower
  bool wall = true;  // the room has a back wall, which cracks; else there is only the sky
  obj_collapse() { depth = 156; }
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  // A stone that falls past the windows
  struct Stone {
    double x, y, vsp, angle, spin, size;
    int look;
  };
  // A crack that runs down the back wall
  struct Crack {
    double x, y, scale_x;
    int age;  // frames
  };
  // A piece of furniture that has come loose. If it hung, it falls; if it stood, it topples.
  struct Loose {
    Decoration* piece;
    double speed, direction;  // direction: -1 left, 1 right
  };
  std::vector<Stone> stones;
  std::vector<Crack> cracks;
  std::vector<Decoration*> firm;  // the furniture that has not come loose yet
  std::vector<Loose> loose;
  // Frames until the next one. They are fractions, because they depend on `pace`.
  double next_slab = 20, next_quake = 30, next_crack = 0;

  // Called every frame
  void lean_walls() const;
  void loosen_furniture(const obj_player& player);
  void tumble_down();  // moves the furniture that is loose
  void age_cracks();
  void crack_walls(const obj_player& player);
  void drop_stones();
  void let_stones_fall();
  void drop_slabs(const obj_player& player);
  void quake();

  void add_stone(double x, double y, double size);
};

// A piece of the ceiling. It strikes the floor behind the running player, and stays there.
struct obj_slab : Instance {
  KIND(obj_slab, Instance)
  obj_slab();
  void step() override;

 private:
  bool has_landed = false;
  bool is_in_ground() const;
  void land();
};
