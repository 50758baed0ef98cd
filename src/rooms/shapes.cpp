#include "rooms/shapes.h"

#include "enemies/framework/baddie.h"
#include "level/cycle/finds/collectibles.h"
#include "sprites.h"

Shape shape_of(const Kind& kind) {
  if (kind.is(obj_baddie::kind)) return {spr_player_mask->box};  // enemies stand as the player does
  const std::unique_ptr<Instance> one(kind.build());
  const Sprite mask = one->mask;
  const Box box = (mask && mask != no_mask ? mask : Sprite(one->sprite))->box;
  if (!box.empty()) return {.box = box, .hovers = kind.is(Collectible::kind)};
  return one->sprite ? shape_of(one->sprite) : Shape{{0, 0, cell - 1, cell - 1}};
}

Shape shape_of(Sprite picture) {
  return {Box{0, 0, picture->width - 1, picture->height - 1}.moved(-picture->origin_x, -picture->origin_y)};
}
