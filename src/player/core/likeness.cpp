// Draws every pose as the character who is played. Most moves and forms show the chef's pictures, whoever plays them.

#include <map>
#include <string_view>

#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

// For each picture of one character, the same pose of another
struct Twins {
  std::map<Sprite, Sprite> prankster;  // the chef's spr_player_throw -> spr_playerN_throw
  std::map<Sprite, Sprite> chef;       // the prankster's spr_playerN_throw -> spr_player_throw
  std::map<Sprite, Sprite> rider;      // both of these -> spr_playerR_throw. Most poses have no such picture

  void pair_with_chefs(Sprite pranksters, std::string_view pose) {
    Sprite chefs = sprite_named(concat("spr_player_", pose));
    if (!chefs) chefs = sprite_named(concat("spr_", pose));
    if (!chefs) return;
    chef[pranksters] = chefs;
    prankster[chefs] = pranksters;
  }
  Twins() {
    constexpr std::string_view chefs_prefix = "spr_player_", pranksters_prefix = "spr_playerN_",
                               riders_prefix = "spr_playerR_";
    for (const Sprite picture : all_sprites()) {
      const std::string_view name = picture->name;
      if (name.starts_with(pranksters_prefix)) pair_with_chefs(picture, name.substr(pranksters_prefix.size()));
      if (!name.starts_with(riders_prefix)) continue;
      const std::string_view pose = name.substr(riders_prefix.size());
      for (const std::string_view prefix : {chefs_prefix, pranksters_prefix})
        if (const Sprite other = sprite_named(concat(prefix, pose))) rider[other] = picture;
    }
    // Poses for which the names do not fit
    rider[spr_player_lookdoor] = rider[spr_playerN_lookdoor] = spr_ratmount_enterdoor;
    prankster[spr_pepdance] = spr_playerN_breakdance;
    prankster[spr_player_jetpackstart] = spr_playerN_pepperstart;  // spr_playerN_jetpackstart is his other jetpack
    prankster[spr_player_crouchslide] = spr_playerN_crouchslip;
    prankster[spr_player_machfreefall] = spr_playerN_fall;
  }
  const std::map<Sprite, Sprite>& of(const obj_player& player) const {
    if (player.isvavevar) return rider;
    const bool looks_like_prankster = player.spr_idle == spr_playerN_idle;
    return looks_like_prankster ? prankster : chef;
  }
};

// The rider must not look like the chef or the prankster: a plain pose on the rat replaces their pictures.
static Sprite plain_pose_on_rat(const obj_player& rider) {
  if (rider.is(traits::in_pain)) return spr_player_ratmounthurt;
  return rider.grounded ? spr_player_ratmountidle : spr_player_ratmountfall;
}

// The picture that is drawn for a pose
Sprite obj_player::likeness(Sprite shown) const {
  static const Twins twins;
  if (isvavevar && in(states::fireass, states::bee)) return spr_player_ratmounthurt;  // these hurt the rat, too
  if (isvavevar && in(states::Sjump, states::Sjumpland)) return spr_player_ratmountwalljump;
  const auto& own = twins.of(*this);
  if (const auto twin = own.find(shown); twin != own.end()) return twin->second;
  if (!isvavevar) return shown;
  const bool shows_another = twins.chef.contains(shown) || twins.prankster.contains(shown);
  return shows_another ? plain_pose_on_rat(*this) : shown;
}
