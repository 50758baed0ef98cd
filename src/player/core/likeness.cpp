// Draws every pose as the character who is played. Most moves and forms show the chef's pictures, whoever plays them.

#include <map>
#include <string_view>

#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

using PictureMap = std::map<Sprite, Sprite>;

// The same pose of another character. The names tell which pictures belong together: spr_player_throw is the chef's,
// spr_playerN_throw the prankster's, and spr_playerR_throw the rider's.
struct Twins {
  PictureMap prankster;  // for each of the chef's
  PictureMap chef;       // for each of the prankster's
  PictureMap rider;      // for some of both

  Twins() {
    for (const Sprite picture : all_sprites()) {
      pair_pranksters(picture);
      pair_riders(picture);
    }
    // Poses for which the names do not fit
    rider[spr_player_lookdoor] = rider[spr_playerN_lookdoor] = spr_ratmount_enterdoor;
    prankster[spr_pepdance] = spr_playerN_breakdance;
    prankster[spr_player_jetpackstart] = spr_playerN_pepperstart;  // spr_playerN_jetpackstart is his other jetpack
    prankster[spr_player_crouchslide] = spr_playerN_crouchslip;
    prankster[spr_player_machfreefall] = spr_playerN_fall;
  }

 private:
  // The pose in a picture's name. Empty if the picture is another character's.
  static std::string_view pose_of(Sprite picture, std::string_view prefix) {
    const std::string_view name = picture->name;
    return name.starts_with(prefix) ? name.substr(prefix.size()) : std::string_view();
  }
  void pair_pranksters(Sprite picture) {
    const std::string_view pose = pose_of(picture, "spr_playerN_");
    if (pose.empty()) return;
    Sprite chefs = sprite_named(concat("spr_player_", pose));
    if (!chefs) chefs = sprite_named(concat("spr_", pose));
    if (!chefs) return;
    chef[picture] = chefs;
    prankster[chefs] = picture;
  }
  void pair_riders(Sprite picture) {
    const std::string_view pose = pose_of(picture, "spr_playerR_");
    if (pose.empty()) return;
    for (const char* prefix : {"spr_player_", "spr_playerN_"})
      if (const Sprite other = sprite_named(concat(prefix, pose))) rider[other] = picture;
  }
};

static Sprite twin_in(const PictureMap& pictures, Sprite shown) {
  const auto twin = pictures.find(shown);
  return twin == pictures.end() ? Sprite() : twin->second;
}

// The rider must not look like the chef or the prankster: a plain pose of his own replaces their pictures.
static Sprite likeness_of_rider(const obj_player& rider, Sprite shown, const Twins& twins) {
  const auto pose = [&rider](Sprite on_rat, Sprite alone) { return rider.vedir ? on_rat : alone; };
  const Sprite hurt = pose(spr_player_ratmounthurt, spr_lonevavevar_hurt);
  if (rider.in(states::fireass, states::bee)) return hurt;  // these hurt the rat, too
  if (rider.in(states::Sjump, states::Sjumpland)) return pose(spr_player_ratmountwalljump, spr_lonevavevar_dashjump);
  if (const Sprite own = twin_in(twins.rider, shown)) return own;
  const bool shows_another = twins.chef.contains(shown) || twins.prankster.contains(shown);
  if (!shows_another) return shown;
  if (rider.is(traits::in_pain)) return hurt;
  if (rider.grounded) return pose(spr_player_ratmountidle, spr_lonevavevar_idle);
  return pose(spr_player_ratmountfall, spr_player_ratmountgroundpoundfall);
}

// The picture that is drawn for a pose
Sprite obj_player::likeness(Sprite shown) const {
  static const Twins twins;
  if (isvavevar) return likeness_of_rider(*this, shown, twins);
  const bool has_pranksters_poses = spr_idle == spr_playerN_idle;
  const Sprite own = twin_in(has_pranksters_poses ? twins.prankster : twins.chef, shown);
  return own ? own : shown;
}
