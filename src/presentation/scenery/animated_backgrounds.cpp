// Animated pictures over a background. Maps place them; no other code knows them.

#include <sstream>
#include <string>
#include <vector>

#include "engine/room.h"

// A picture that covers a background layer, or a part of it. It repeats as the layer does.
struct background_chunk {
  Sprite sprite;
  double x = 0, y = 0;  // its place in the layer
  double speed = 0.35;  // of its animation
};

// Reads a chunk such as "spr_gears 0 0 0.35". The numbers may be missing.
static void read_field(const FieldText& text, background_chunk& chunk) {
  std::istringstream words(text.text);
  std::string word;
  if (words >> word) read_field({word}, chunk.sprite);
  for (double* number : {&chunk.x, &chunk.y, &chunk.speed})
    if (words >> word) read_field({word}, *number);
}

// Covers the layer `background_name` with animated pictures, which move with it. Each becomes a layer of its own.
struct obj_backgroundreplace : Instance {
  KIND(obj_backgroundreplace, Instance)
  FIELDS(background_name, chunks)
  std::string background_name;
  std::vector<background_chunk> chunks;
  void room_start() override;
  void step() override;

 private:
  std::size_t first_part = 0;  // the place of the first picture's layer among the room's layers
};
DEFINE_KIND(obj_backgroundreplace)

void obj_backgroundreplace::room_start() {
  const Layer* background = layer_named(background_name);
  if (!background) return chunks.clear();
  const Layer base = *background;  // a copy: a new layer may move all others in memory
  first_part = all_layers().size();
  for (const background_chunk& chunk : chunks) {
    Layer part = base;
    part.name += " in front";
    part.sprite = chunk.sprite;
    part.frame = 0;
    part.frame_speed = chunk.speed;
    add_layer(std::move(part));
  }
  step();
}

void obj_backgroundreplace::step() {
  const Layer* base = layer_named(background_name);
  for (std::size_t i = 0; i < chunks.size(); ++i) {
    Layer& part = all_layers()[first_part + i];
    part.x = base->x + chunks[i].x;
    part.y = base->y + chunks[i].y;
    part.tint = base->tint;  // pizza time changes it
  }
}
