// Which pictures show the player, character by character.

#include "player/core/looks.h"

#include <map>

#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// The macros below look for each pose under two names, such as spr_player_idle and spr_playerN_idle. These names have
// no picture of their own, and stand for another one.
static constexpr Sprite spr_player_climbwall = spr_player_machclimbwall;
static constexpr Sprite spr_player_dead = spr_player_deathend;
static constexpr Sprite spr_player_clownjump = spr_player_clownfall;
static constexpr Sprite spr_player_mach3boostfall = spr_player_machslideboost3fall;
static constexpr Sprite spr_player_Timesup = spr_player_timesup;

static constexpr Sprite spr_playerN_jump2 = spr_player_jump2;
static constexpr Sprite spr_playerN_fall2 = spr_player_fall2;
static constexpr Sprite spr_playerN_machfreefall = spr_playerN_fall;
static constexpr Sprite spr_playerN_crouchslide = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_breakdancesuper = spr_playerN_crouchslip;
static constexpr Sprite spr_playerN_machclimbwall = spr_playerN_climbwall;
static constexpr Sprite spr_playerN_dead = spr_playerN_deathend;
static constexpr Sprite spr_playerN_Timesup = spr_playerN_timesup;
static constexpr Sprite spr_playerN_mach3hit = spr_playerN_machpunch1;
static constexpr Sprite spr_playerN_mach3boostfall = spr_playerN_machslideboost3fall;

// The letter "P" says only that the player moves like the chef: the prankster may do so, too.
static bool is_chef(const obj_player& player) { return player.character == "P" && player.isvavazuz; }

constexpr int chefs_clothes = 1, pranksters_clothes = 0;  // columns of their palettes

// Each P below gives one pose the picture with its name.
void obj_player::scr_characterspr() {
  if (is_chef(*this)) {
#define P(name) spr_##name = spr_player_##name;
    ALL_POSES(P)
#undef P
    spr_palette = spr_player_palette;
    paletteselect = chefs_clothes;
  } else if (character == "P" || character == "N") {
#define P(name) spr_##name = spr_playerN_##name;
    ALL_POSES(P)
#undef P
    spr_palette = spr_playerN_palette;
    paletteselect = pranksters_clothes;
  } else if (character == "V" || character == "M") {
    // These two cannot be chosen. They have few pictures of their own and borrow the chef's.
    auto own_or = [this](const char* pose, Sprite chefs) {
      const Sprite own = sprite_named("spr_player" + character + "_" + pose);
      return own ? own : chefs;
    };
#define P(name) spr_##name = own_or(#name, spr_player_##name);
    COMMON_POSES(P)
    UNCOPIED_POSES(P)
#undef P
    spr_palette = spr_player_palette;
    paletteselect = character == "M" ? chefs_clothes : 0;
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

// For each picture of one character, the same pose of another. `prankster` holds spr_playerN_throw for the chef's
// spr_player_throw, and spr_playerN_knightpep_fly for his spr_knightpep_fly. `chef` is the way back. `rider` has the
// few pictures that show the rider without his rat, such as spr_playerR_throw for both of the others.
struct Twins {
  std::map<Sprite, Sprite> chef, prankster, rider;

  void pair_with_chefs(Sprite pranksters, std::string_view pose) {
    Sprite chefs = sprite_named(concat("spr_player_", pose));
    if (!chefs) chefs = sprite_named(concat("spr_", pose));
    if (!chefs) return;
    chef[pranksters] = chefs;
    prankster[chefs] = pranksters;
  }
  Twins() {
    constexpr std::string_view chefs = "spr_player_", pranksters = "spr_playerN_", riders = "spr_playerR_";
    for (const Sprite picture : all_sprites()) {
      const std::string_view name = picture->name;
      if (name.starts_with(pranksters)) pair_with_chefs(picture, name.substr(pranksters.size()));
      if (!name.starts_with(riders)) continue;
      const std::string_view pose = name.substr(riders.size());
      for (const std::string_view others : {chefs, pranksters})
        if (const Sprite other = sprite_named(concat(others, pose))) rider[other] = picture;
    }
    // Poses whose pictures have other names
    rider[spr_player_lookdoor] = rider[spr_playerN_lookdoor] = spr_ratmount_enterdoor;
    prankster[spr_pepdance] = spr_playerN_breakdance;
    prankster[spr_player_jetpackstart] = spr_playerN_pepperstart;  // spr_playerN_jetpackstart is his other jetpack
    prankster[spr_player_crouchslide] = spr_playerN_crouchslide;
    prankster[spr_player_machfreefall] = spr_playerN_machfreefall;
  }
  const std::map<Sprite, Sprite>& of(const obj_player& player) const {
    if (player.isvavevar) return rider;
    return player.spr_idle == spr_playerN_idle ? prankster : chef;
  }
};

// The rider must not look like the chef or the prankster: a plain pose on the rat replaces their pictures.
static Sprite plain_pose_on_rat(const obj_player& rider) {
  if (rider.is(traits::in_pain)) return spr_player_ratmounthurt;
  return rider.grounded ? spr_player_ratmountidle : spr_player_ratmountfall;
}

// The pose that the player is drawn in. Most moves and forms show the chef's pictures, whoever is played.
Sprite obj_player::likeness(Sprite shown) const {
  static const Twins twins;
  if (isvavevar && in(states::fireass, states::bee)) return spr_player_ratmounthurt;  // these hurt the rat, too
  if (isvavevar && in(states::Sjump, states::Sjumpland)) return spr_player_ratmountwalljump;
  const auto& own = twins.of(*this);
  if (const auto twin = own.find(shown); twin != own.end()) return twin->second;
  const bool shows_another = isvavevar && (twins.chef.contains(shown) || twins.prankster.contains(shown));
  return shows_another ? plain_pose_on_rat(*this) : shown;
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
  if (is_chef(*this)) return picture;
  const Sprite pranksters_own = version(pranksters, 'N');
  return pranksters_own ? pranksters_own : picture;
}

// ---- Clothes -----------------------------------------------------------------------------------

Sprite pattern_of(const obj_player& player) { return player.is<obj_player1>() ? global.palettetexture : Sprite(); }

draw::Effect obj_player::worn() const {
  return clothes(isvavevar ? spr_vavevar_palette : spr_palette, paletteselect, pattern_of(*this));
}
