#pragma once
// The drawing table: the room with its grid and its layers, which lie under and over the placed objects.

#include "devtools/editor/level.h"

void draw_table(const EditorRoom* room, double zoom);  // without a room, the table is empty

// Draws the layers in front of the objects.
struct obj_editorforeground : Instance {
  KIND(obj_editorforeground, Instance)
  void create() override { depth = -1; }
  void draw() override;
};
