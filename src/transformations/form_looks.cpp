// The pictures on which the rules of forms rely, checked when the game starts.

#include <stdexcept>
#include <string>

#include "sprites.h"
#include "transformations/form.h"

void check_form_looks() {
  for (const auto& [look, frame] : AddedRows<FormCue>::all())
    if (look->frames < frame + 2)  // frames count from 0, and one has to follow
      throw std::logic_error(std::string(look->name) + " has too few frames for its form");
  if (spr_corpsestart->frames != spr_player_corpsestart->frames ||
      spr_corpsesurf->frames != spr_player_corpsesurf->frames)
    throw std::logic_error("the surfer and his board differ in their number of frames");
}
