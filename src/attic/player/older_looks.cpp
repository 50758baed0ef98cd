// The characters "V" and "M" have few pictures of their own, and borrow the chef's for all other poses.

#include "frame/added_rows.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "sprites.h"

// The chef shows these two poses with pictures of other names.
static constexpr Sprite spr_player_climbwall = spr_player_machclimbwall;
static constexpr Sprite spr_player_Timesup = spr_player_timesup;

static bool take_older_poses(obj_player& player) {
  const bool is_m = player.character == "M";
  if (!is_m && player.character != "V") return false;
  const auto own_or = [&player](const char* pose, Sprite chefs) {
    const Sprite own = sprite_named("spr_player" + player.character + "_" + pose);
    return own ? own : chefs;
  };
#define P(name) player.spr_##name = own_or(#name, spr_player_##name);  // spr_idle: spr_playerV_idle, or spr_player_idle
  COMMON_POSES(P)
  UNCOPIED_POSES(P)
#undef P
  constexpr int chefs_clothes = 1, clothes_of_v = 0;  // columns of the palette
  player.spr_palette = spr_player_palette;
  player.paletteselect = is_m ? chefs_clothes : clothes_of_v;
  return true;
}
static const AddedRows<AddedCharacter> older_characters = {{take_older_poses}};
