// The television's pictures of the player's forms and weapons.

#include <algorithm>
#include <vector>

#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

static bool always(const obj_player&) { return true; }
static bool jumps_in_fright(const obj_player& player) {
  return player.shows(player.spr_scaredjump1, player.spr_scaredjump2);
}
static bool is_squished(const obj_player& player) { return player.shows(player.spr_squished); }
static bool tumbles(const obj_player& player) {
  return player.shows(player.spr_tumble, player.spr_tumblestart, player.spr_tumbleend);
}
static bool skates(const obj_player& player) { return player.skateboarding; }
static bool has_shotgun(const obj_player& player) { return player.shotgunAnim; }

// The picture of each form and weapon. A row counts in all states with its trait, and in those that it names. Of the
// rows for a state, the first one whose condition is true applies.
static const struct {
  Sprite picture;
  unsigned trait = 0;
  std::vector<int> in = {};
  bool (*condition)(const obj_player& player) = always;
} form_pictures[] = {
    {.picture = spr_tv_knight, .trait = traits::knight},
    {.picture = spr_tv_ghost, .trait = traits::ghostly},
    {.picture = spr_tv_duva, .trait = traits::with_hen},
    {.picture = spr_tv_barrel, .trait = traits::in_barrel},
    {.picture = spr_tv_rocket, .trait = traits::on_rocket},
    {.picture = spr_tv_cheesepep, .trait = traits::cheesed},
    {.picture = spr_tv_boxxedpep, .trait = traits::boxed},
    {.picture = spr_tv_bombpep, .in = {states::bombpep, states::bombgrab}},
    {.picture = spr_tv_firemouth, .in = {states::firemouth}},
    {.picture = spr_tv_golf, .in = {states::golf}},
    {.picture = spr_tv_cheeseball, .in = {states::cheeseball}},
    {.picture = spr_tv_weenie, .in = {states::rideweenie}},
    {.picture = spr_tv_scaredjump, .in = {states::fireass}, .condition = jumps_in_fright},
    {.picture = spr_tv_fireass, .in = {states::fireass}},
    {.picture = spr_tv_squished, .in = {states::stunned}, .condition = is_squished},
    {.picture = spr_tv_tumble, .in = {states::tumble}, .condition = tumbles},
    {.picture = spr_tv_skateboard,
     .in = {states::mach2, states::climbwall, states::machroll, states::grind},
     .condition = skates},
    {.picture = spr_tv_shotgun,
     .in = {states::shotgun, states::shotgunshoot, states::shotgunfreefall, states::shotgunjump, states::shotgundash,
            states::shotguncrouch, states::shotguncrouchjump}},
    {.picture = spr_tv_shotgun,
     .in = {states::normal, states::jump, states::handstandjump, states::crouch, states::ladder, states::mach2,
            states::mach3, states::machslide, states::machroll, states::climbwall, states::grind, states::tumble,
            states::bump, states::freefallprep, states::freefall, states::freefallland},
     .condition = has_shotgun},
};

Sprite scr_tv_get_transfo_sprite() {
  const auto* player = first<obj_player1>();
  if (!player) return {};
  if (player->state == states::actor && player->sprite == player->spr_tumble) return spr_tv_tumble;

  const bool taunts = player->state == states::backbreaker;  // in his form, which he keeps
  const int state = taunts ? player->tauntstoredstate : player->doing();
  for (const auto& row : form_pictures) {
    const bool is_for_state = (traits_of(state) & row.trait) || std::ranges::count(row.in, state);
    if (is_for_state && row.condition(*player)) return row.picture;
  }
  return {};
}
