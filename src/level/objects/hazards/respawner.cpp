#include "level/objects/hazards/respawner.h"

#include <memory>

#include "level/objects/hazards/haystack.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_destroyable_respawner)

// A player who crouches there must have room to stand up, so the box of a standing one counts.
bool obj_destroyable_respawner::place_is_free() const {
  if (touching<obj_haystack>()) return false;
  for (const auto& player : all<obj_player>())
    if (spr_player_mask->box.moved(pixel(player.x), pixel(player.y)).touches(box())) return false;
  return true;
}

// Only an instance knows the picture of its kind: this builds one outside the room, and throws it away.
static Sprite usual_picture_of(const Kind& kind) { return std::unique_ptr<Instance>(kind.build())->sprite; }

void obj_destroyable_respawner::step() {
  if (spawn_buffer > 0) --spawn_buffer;
  if (spawn_buffer > 0 || !content) return;
  if (!sprite) sprite = usual_picture_of(*content);  // also the shape of the place that has to be free
  if (!place_is_free()) return;
  Instance& restored = make(*content, x, y);
  restored.scale_x = scale_x;
  restored.scale_y = scale_y;
  if (sprite) restored.sprite = sprite;
  create_particle(restored.x, restored.y, Puff::poof);
  remove(*this);
}
