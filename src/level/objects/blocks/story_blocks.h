#pragma once
// Blocks that are part of the tower's stories.

#include "frame/solids.h"

// Stays broken for good: the save remembers it, not the run. The rows in story_blocks.cpp say what breaks each.
struct StoryBlock : obj_solid {
  KIND(StoryBlock, obj_solid)
  void create() override;
  void step() override;
  void draw() override;
};

struct obj_motorcycleblock : StoryBlock { KIND(obj_motorcycleblock, StoryBlock) };
struct obj_dungeonblock : StoryBlock { KIND(obj_dungeonblock, StoryBlock) };
struct obj_factoryblock : StoryBlock { KIND(obj_factoryblock, StoryBlock) };
struct obj_warblock : StoryBlock { KIND(obj_warblock, StoryBlock) };
struct obj_freezerblock : StoryBlock { KIND(obj_freezerblock, StoryBlock) };

// A pillar that only a scene breaks. It stays broken for the run.
struct obj_solidpillar : obj_solid {
  KIND(obj_solidpillar, obj_solid)
  bool destroy = false;  // set by the scene before it destroys the pillar: without it, the pillar just disappears
  obj_solidpillar();
  void room_start() override;
  void destroyed() override;
};
