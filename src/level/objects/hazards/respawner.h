#pragma once

#include <string>

#include "engine/fields.h"
#include "engine/world.h"

// Waits for `spawn_buffer` frames, and until its place is free. Then it makes a `content`, and disappears. The new
// thing gets the scale of the respawner, and its picture if the map has set one.
struct obj_destroyable_respawner : Instance {
  KIND(obj_destroyable_respawner, Instance)
  FIELDS(content, spawn_buffer)
  Kind* content = nullptr;
  int spawn_buffer = 0;
  obj_destroyable_respawner() { visible = false; }
  std::string complaint() const override { return content ? "" : "has no content"; }
  void step() override;

 private:
  bool place_is_free() const;
};
