// Which pictures show the player, character by character.

#include "player/core/looks.h"

#include <map>
#include <string>

#include "frame/added_rows.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// The table of poses below looks for two pictures of each pose: the chef's, such as spr_player_idle, and the
// prankster's, such as spr_playerN_idle. Some poses have no picture of that name. Here the name stands for the picture
// that they show instead.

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

struct PoseRow {
  Sprite Poses::*pose;
  Sprite chefs, pranksters;
};
static constexpr PoseRow pose_rows[] = {
#define P(name) {&Poses::spr_##name, spr_player_##name, spr_playerN_##name},
    ALL_POSES(P)
#undef P
};

// A player can have the chef's moves and the prankster's looks: `is_chef` is true then, and `isvavazuz` false.
static bool looks_like_chef(const obj_player& player) { return player.is_chef() && player.isvavazuz; }

void obj_player::scr_characterspr() {
  if (!is_chef() && !is_prankster()) {  // a character of another folder, who knows himself
    for (const AddedCharacter& added : AddedRows<AddedCharacter>::all())
      if (added.take_poses(*this)) break;
    return;
  }
  constexpr int chefs_clothes = 1, pranksters_clothes = 0;  // columns of their palettes
  const bool as_chef = looks_like_chef(*this);
  for (const PoseRow& row : pose_rows) this->*row.pose = as_chef ? row.chefs : row.pranksters;
  spr_palette = as_chef ? spr_player_palette : spr_playerN_palette;
  paletteselect = as_chef ? chefs_clothes : pranksters_clothes;
}

// For a player who copies the pose of another one, of another character
Sprite obj_player::same_pose(const Poses& other, Sprite shown) const {
#define P(name) \
  if (other.spr_##name == shown) return spr_##name;
  COMMON_POSES(P)
#undef P
  return {};
}

// Another character's version of a picture has the same name with one more letter: spr_titlecardN is the prankster's
// version of spr_titlecard. Unset: there is none.
static Sprite version_of(Sprite picture, char letter) {
  static std::map<std::pair<Sprite, char>, Sprite> known;  // each name is looked up once
  auto [entry, is_new] = known.try_emplace({picture, letter});
  if (is_new) entry->second = sprite_named(std::string(picture->name) + letter);
  return entry->second;
}

// For a picture that is no pose, such as a card or a title
Sprite obj_player::own_version(Sprite picture) const {
  if (isvavevar)
    if (const Sprite riders = version_of(picture, 'R')) return riders;
  if (looks_like_chef(*this)) return picture;
  const Sprite pranksters = version_of(picture, 'N');
  return pranksters ? pranksters : picture;
}

// ---- Clothes -----------------------------------------------------------------------------------

Sprite pattern_of(const obj_player& player) { return player.is<obj_player1>() ? global.palettetexture : Sprite(); }

draw::Effect obj_player::worn() const {
  return clothes(isvavevar ? spr_vavevar_palette : spr_palette, paletteselect, pattern_of(*this));
}
