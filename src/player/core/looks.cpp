// Which picture a pose is, character by character.

#include "player/core/player.h"
#include "sprites.h"

// Each pose has a picture of its own (spr_player_idle, spr_playerN_idle), but for these.
static constexpr Sprite spr_player_climbwall = spr_player_machclimbwall;
static constexpr Sprite spr_player_dead = spr_player_deathend;
static constexpr Sprite spr_player_clownjump = spr_player_clownfall;

static constexpr Sprite spr_playerN_jump2 = spr_player_jump2;
static constexpr Sprite spr_playerN_fall2 = spr_player_fall2;
static constexpr Sprite spr_playerN_pistolwalk = spr_playerN_move;
static constexpr Sprite spr_playerN_machfreefall = spr_playerN_fall;
static constexpr Sprite spr_playerN_crouchslide = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_breakdancesuper = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_machclimbwall = spr_playerN_climbwall;
static constexpr Sprite spr_playerN_dead = spr_playerN_deathend;
static constexpr Sprite spr_playerN_mach3hit = spr_playerN_machpunch1;
static constexpr Sprite spr_playerN_cheesepepland = spr_playerN_cheesepepintro;
// He has none of these, and goes on showing what was there.
static constexpr Sprite spr_playerN_machslideboostfall, spr_playerN_mach3boostfall, spr_playerN_wallsplat,
    spr_playerN_mortdoublejumpstart;

void obj_player::scr_characterspr() {
  if (character == "P" && isvavazuz) {
#define P(name) spr_##name = spr_player_##name;
    ALL_POSES(P)
#undef P
    spr_palette = spr_player_palette;
    paletteselect = 1;
  } else if (character == "P" || character == "N") {
#define P(name) \
  if (spr_playerN_##name) spr_##name = spr_playerN_##name;
    ALL_POSES(P)
#undef P
    spr_palette = spr_playerN_palette;
    paletteselect = 0;
  }
}
