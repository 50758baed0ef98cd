/*
 * Measures the space of a kind by building one instance for a moment and reading its mask or else
 * its sprite.
 */
#include "rooms/shapes.h"

#include <memory>

#include "enemies/framework/baddie.h"
#include "level/cycle/finds/collectibles.h"
#include "sprites.h"

Shape shape_of(const Kind& kind) {
  if (kind.is(obj_baddie::kind)) return {spr_player_mask->box};  // enemies stand as the player does
  const std::unique_ptr<Instance> one(kind.build());
  const Sprite mask = one->mask, picture = one->sprite;
  const bool has_mask = mask && mask != no_mask;
  const Sprite touched = has_mask ? mask : picture;
  if (!touched->box.empty()) return {.box = touched->box, .hovers = kind.is(Collectible::kind)};
  if (picture) return shape_of(picture);  // something that nothing touches
  return {{0, 0, cell - 1, cell - 1}};    // something invisible takes a cell
}

// The edges are inclusive: 32 x 48 pixels with the origin at 16, 24 give -16, -24 to 15, 23.
Shape shape_of(Sprite picture) {
  return {Box{0, 0, picture->width - 1, picture->height - 1}.moved(-picture->origin_x, -picture->origin_y)};
}
