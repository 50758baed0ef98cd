#pragma once
// The tower comes down on the heels of whoever runs out of it. None of this touches anybody.

#include <vector>

#include "engine/room.h"

struct obj_player;

// Lies in each room of the final escape, and says how far the tower has come by then.
struct obj_collapse : Instance {
  KIND(obj_collapse, Instance)
  FIELDS(pace, wall)
  double pace = 0;  // 0: a stone now and then; 1: it is all over
  bool wall = true;  // there is one behind, to crack; else only the sky
  obj_collapse();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  // Falls past the windows.
  struct Stone {
    double x, y, vsp, angle, spin, size;
    int look;
  };
  // Runs down the wall behind.
  struct Crack {
    double x, y, scale_x, age;
  };
  // Was furniture: what hung falls, what stood topples.
  struct Loose {
    Decoration* what;
    double speed, way;
  };
  std::vector<Stone> stones_;
  std::vector<Crack> cracks_;
  std::vector<Decoration*> firm_;
  std::vector<Loose> loose_;
  double next_slab_ = 20, next_quake_ = 30, next_crack_ = 0;  // frames

  void loosen_furniture(const obj_player& player);
  void drop_stones();
  void crack_walls(const obj_player& player);
  void drop_stone(double x, double y, double size);
  void drop_slab(const obj_player& player);
  void quake();
};

// A piece of the ceiling. It strikes the floor over which he has just come, and stays there.
struct obj_slab : Instance {
  KIND(obj_slab, Instance)
  double vsp = 14;
  obj_slab();
  void step() override;

 private:
  void land();
};
