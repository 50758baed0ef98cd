#pragma once
// The drawing table: the room with its layers and its grid, under and over the placed things.

#include "devtools/editor/level.h"

void draw_table(const EditorRoom* room, double zoom);  // without a room, the table is empty

// Draws the room's layers that lie before its things.
struct obj_editorforeground : Instance {
  KIND(obj_editorforeground, Instance)
  void create() override { depth = -1; }
  void draw() override;
};
