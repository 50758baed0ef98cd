#pragma once

#include "engine/fields.h"
#include "engine/world.h"

// Makes its `content`, with its own picture and size, after `spawn_buffer` frames and once its place is free.
struct obj_destroyable_respawner : Instance {
  KIND(obj_destroyable_respawner, Instance)
  FIELDS(content, spawn_buffer)
  Kind* content = nullptr;
  int spawn_buffer = 0;  // frames
  obj_destroyable_respawner() { visible = false; }
  std::string complaint() const override { return content ? "" : "has no content"; }
  void step() override;

 private:
  bool place_is_free() const;
};
