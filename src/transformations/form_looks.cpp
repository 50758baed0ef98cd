// The pictures on which the rules of forms rely, checked when the game starts.

#include <stdexcept>
#include <string>

#include "sprites.h"
#include "transformations/form.h"

void check_form_looks() {
  constexpr struct {
    Sprite look;
    int last_needed;  // the last frame on which the form's rules rely
  } looks[] = {{spr_trash_flingstart, 11},
               {spr_player_firemouthintro, 23}, {spr_playerN_firemouthintro, 23},
               {spr_player_knightpepstart, 5}, {spr_playerN_knightpepstart, 5},
               {spr_shotgunblast, 4}, {spr_shotgunblastdown, 4}};
  for (const auto& [look, last_needed] : looks)
    if (look->frames <= last_needed)
      throw std::logic_error(std::string(look->name) + " has too few frames for its form");
  if (spr_corpsestart->frames != spr_player_corpsestart->frames ||
      spr_corpsesurf->frames != spr_player_corpsesurf->frames)
    throw std::logic_error("the surfer and his board differ in their number of frames");
}
