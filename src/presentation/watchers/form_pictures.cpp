// The television's pictures of the player's forms and weapons.

#include <algorithm>
#include <vector>

#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

// The picture of each form and weapon. A row counts in all states with its trait, and in those that it names. Of the
// rows for a state, the first one applies whose other conditions hold, too.
static const struct {
  Sprite picture;
  unsigned trait = 0;
  std::vector<int> in = {};
  std::vector<Sprite obj_player::*> poses = {};  // the player shows one of them; none: any pose
  bool obj_player::*only_if = nullptr;           // a field of the player that has to be true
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
    {.picture = spr_tv_scaredjump, .in = {states::fireass},
     .poses = {&obj_player::spr_scaredjump1, &obj_player::spr_scaredjump2}},
    {.picture = spr_tv_fireass, .in = {states::fireass}},
    {.picture = spr_tv_squished, .in = {states::stunned}, .poses = {&obj_player::spr_squished}},
    {.picture = spr_tv_tumble, .in = {states::tumble},
     .poses = {&obj_player::spr_tumble, &obj_player::spr_tumblestart, &obj_player::spr_tumbleend}},
    {.picture = spr_tv_skateboard, .in = {states::mach2, states::climbwall, states::machroll, states::grind},
     .only_if = &obj_player::skateboarding},
    {.picture = spr_tv_shotgun,
     .in = {states::shotgun, states::shotgunshoot, states::shotgunfreefall, states::shotgunjump, states::shotgundash,
            states::shotguncrouch, states::shotguncrouchjump}},
    {.picture = spr_tv_shotgun,
     .in = {states::normal, states::jump, states::handstandjump, states::crouch, states::ladder, states::mach2,
            states::mach3, states::machslide, states::machroll, states::climbwall, states::grind, states::tumble,
            states::bump, states::freefallprep, states::freefall, states::freefallland},
     .only_if = &obj_player::shotgunAnim},
};

Sprite scr_tv_get_transfo_sprite() {
  const auto* player = first<obj_player1>();
  if (!player) return {};
  if (player->state == states::actor && player->sprite == player->spr_tumble) return spr_tv_tumble;

  const bool taunts = player->state == states::backbreaker;  // in his form, which he keeps
  const int state = taunts ? player->tauntstoredstate : player->doing();
  const auto shows = [player](Sprite obj_player::*pose) { return player->shows(player->*pose); };
  for (const auto& row : form_pictures) {
    const bool is_for_state = (traits_of(state) & row.trait) || std::ranges::count(row.in, state);
    const bool is_for_pose = row.poses.empty() || std::ranges::any_of(row.poses, shows);
    const bool may_show = !row.only_if || player->*row.only_if;
    if (is_for_state && is_for_pose && may_show) return row.picture;
  }
  return {};
}
