// Which pictures show the player, character by character.

#include "player/core/looks.h"

#include <map>

#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// The macros below look for each pose under two names, such as spr_player_idle and spr_playerN_idle. Some poses have no
// picture of that name. Here the name stands for the picture that they show instead.

// The chef's
static constexpr Sprite spr_player_Timesup = spr_player_timesup;
static constexpr Sprite spr_player_climbwall = spr_player_machclimbwall;
static constexpr Sprite spr_player_clownjump = spr_player_clownfall;
static constexpr Sprite spr_player_dead = spr_player_deathend;
static constexpr Sprite spr_player_mach3boostfall = spr_player_machslideboost3fall;

// The prankster's
static constexpr Sprite spr_playerN_Timesup = spr_playerN_timesup;
static constexpr Sprite spr_playerN_breakdancesuper = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_crouchslide = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_dead = spr_playerN_deathend;
static constexpr Sprite spr_playerN_fall2 = spr_player_fall2;
static constexpr Sprite spr_playerN_jump2 = spr_player_jump2;
static constexpr Sprite spr_playerN_mach3boostfall = spr_playerN_machslideboost3fall;
static constexpr Sprite spr_playerN_mach3hit = spr_playerN_machpunch1;
static constexpr Sprite spr_playerN_machclimbwall = spr_playerN_climbwall;
static constexpr Sprite spr_playerN_machfreefall = spr_playerN_fall;

// A player who moves like the chef can be the prankster, who keeps his own looks.
static bool looks_like_chef(const obj_player& player) { return player.is_chef() && player.isvavazuz; }

// Both functions give the poses the character's own pictures, by their names: `spr_idle` is spr_player_idle for the
// chef. poses.h says which poses the list holds.

static void take_chefs_poses(obj_player& player) {
#define P(name) player.spr_##name = spr_player_##name;
  ALL_POSES(P)
#undef P
}

static void take_pranksters_poses(obj_player& player) {
#define P(name) player.spr_##name = spr_playerN_##name;
  ALL_POSES(P)
#undef P
}

void obj_player::scr_characterspr() {
  constexpr int chefs_clothes = 1, pranksters_clothes = 0;  // columns of their palettes
  if (looks_like_chef(*this)) {
    take_chefs_poses(*this);
    spr_palette = spr_player_palette;
    paletteselect = chefs_clothes;
  } else if (is_chef() || is_prankster()) {
    take_pranksters_poses(*this);
    spr_palette = spr_playerN_palette;
    paletteselect = pranksters_clothes;
  } else {  // a character of another folder, who knows himself
    for (const AddedCharacter& added : AddedRows<AddedCharacter>::all())
      if (added.take_poses(*this)) return;
  }
}

// For a player who copies the pose of another one, of another character
Sprite obj_player::same_pose(const Poses& other, Sprite shown) const {
#define P(name) \
  if (other.spr_##name == shown) return spr_##name;
  COMMON_POSES(P)
#undef P
  return {};
}

// A picture that is no pose, such as a card or a title: the name of its version for another character ends with "N" or
// "R".
Sprite obj_player::own_version(Sprite picture) const {
  static std::map<Sprite, Sprite> pranksters, riders;  // each name is looked up once
  const auto version = [picture](std::map<Sprite, Sprite>& known, char ending) {
    auto [entry, is_new] = known.try_emplace(picture);
    if (is_new) entry->second = sprite_named(std::string(picture->name) + ending);
    return entry->second;
  };
  if (isvavevar)
    if (const Sprite riders_own = version(riders, 'R')) return riders_own;
  if (looks_like_chef(*this)) return picture;
  const Sprite pranksters_own = version(pranksters, 'N');
  return pranksters_own ? pranksters_own : picture;
}

// ---- Clothes -----------------------------------------------------------------------------------

Sprite pattern_of(const obj_player& player) { return player.is<obj_player1>() ? global.palettetexture : Sprite(); }

draw::Effect obj_player::worn() const {
  return clothes(isvavevar ? spr_vavevar_palette : spr_palette, paletteselect, pattern_of(*this));
}
