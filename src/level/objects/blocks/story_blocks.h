#pragma once
// Blocks of the tower that stay broken for good: the save remembers them, not the run. What breaks each of them is its
// row in story_blocks.cpp.

#include "frame/solids.h"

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
