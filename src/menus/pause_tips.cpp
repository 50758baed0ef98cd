// The tip that the pause shows for the player's form or weapon.
#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "sprites.h"

static const struct {
  const char* key;
  std::vector<int> states;
} tips[] = {
    {"knighttip", {states::knightpep, states::knightpepslopes, states::knightpepbump}},
    {"firemouthtip", {states::firemouth}},
    {"boxxedtip", {states::boxxedpep, states::boxxedpepspin, states::boxxedpepjump}},
    {"morttip", {states::duva, states::mortjump, states::mortattack, states::morthook}},
    {"ghosttip", {states::ghost}},
    {"rockettip", {states::rocket, states::rocketslide}},
    {"barreltip", {states::barrel, states::barreljump, states::barrelclimbwall, states::barrelslide}},
    {"trashrolltip", {states::trashroll}},
    {"antigravtip", {states::antigrav}},
    {"cheesedtip", {states::cheesepep, states::cheesepepstick, states::cheesepepjump, states::cheesepepstickside,
                    states::cheesepepstickup}},
    {"golftip", {states::golf}},
    {"weenietip", {states::rideweenie}},
};

const char* pause_tip_key() {
  const auto* player = first<obj_player1>();
  if (!player) return nullptr;
  const int state = player->doing();
  const bool on_a_corpse = player->sprite == spr_player_corpsesurf || player->sprite == spr_player_corpsestart;
  if (state == states::trashroll && on_a_corpse) return "gravesurftip";
  for (const auto& tip : tips)
    if (std::ranges::count(tip.states, state)) return tip.key;
  if (player->shotgunAnim) return "shotguntip";
  return global.noisejetpack ? "jetpack2tip" : nullptr;
}

void obj_pause::choose_tip() {
  const char* tip = pause_tip_key();
  draw::pen.font = lang_get_font("creditsfont");
  transfotext = tip ? scr_compile_icon_text(lang_get_value(tip)) : IconText();
  transfotext_size = scr_text_arr_size(transfotext);
}
