#pragma once
// The puffs of `create_particle`, for obj_particlesystem, which makes the one instance that holds them. All other code
// needs particles.h only.

#include <array>
#include <vector>

#include "presentation/effects/particles.h"

struct PuffKind;  // how one kind of them looks

// All puffs. One instance draws them, and therefore at one depth: that of the newest puff.
struct Puffs : Instance {
  KIND(Puffs, Instance)
  struct Live {
    double x, y;
    const PuffKind* kind;
    double scale_x, scale_y;
    double frame = 0;
  };
  std::vector<Live> puffs;
  std::array<Point, puff_count> scales;  // of the next puff of each kind

  void create() override;
  void begin_step() override;
  void room_end() override { puffs.clear(); }
  void draw() override;
};
