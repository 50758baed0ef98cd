#pragma once
// The layers of a room: pictures that repeat over it, behind the objects at a positive depth, in front of them at a
// negative one. The depth 0 is that of the objects.

#include <vector>

#include "engine/sprite.h"

struct EditorRoom;

struct RoomLayer {
  enum Type { background, tile } layer_type = background;  // there are no tiles yet: their layers show nothing
  Sprite sprite_index;
  double image_index = 0;
  int depth = 1;

  // Moves it by one towards the viewer, or away from him. `layers` are all of its type in the room, which make place.
  void move_up(std::vector<RoomLayer>& layers);
  void move_down(std::vector<RoomLayer>& layers);
  void draw(const EditorRoom& room) const;
};
void add_layer(std::vector<RoomLayer>& layers, RoomLayer::Type type);  // behind all others
void put_in_order(std::vector<RoomLayer>& layers);  // numbers them anew if a depth is 0, used twice or too large
