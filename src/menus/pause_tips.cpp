/*
 * Finds the tip that fits what the player is doing and draws it on a dark box near the lower edge
 * of the screen. The key is looked up and translated once, in choose_tip, and draw_tip then shows
 * the stored text in each frame. A tip therefore stays the same until choose_tip runs again.
 */
#include "menus/pause_tips.h"

#include <algorithm>
#include <vector>

#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

// A tip fits if the player's state is in its row. No state is listed twice, so the order of the
// rows does not matter.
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
  // Has to come before the table, where the same state would give "trashrolltip".
  if (state == states::trashroll && on_a_corpse) return "gravesurftip";
  for (const auto& tip : tips)
    if (std::ranges::count(tip.states, state)) return tip.key;
  // Reached only if no row has matched: a ghost with a shotgun gets "ghosttip".
  if (player->shotgunAnim) return "shotguntip";
  return global.noisejetpack ? "jetpack2tip" : nullptr;
}

void PauseTip::choose_tip() {
  // Drops the tip of the last pause. Without a new key the text stays empty, and draw_tip draws
  // nothing.
  transfotext = {};
  if (const char* tip = pause_tip_key()) transfotext.text = lang_get_value(tip);
}

void PauseTip::draw_tip(double fade) {
  const bool place_is_taken = exists<obj_transfotip>();  // by a tip of the options, which the player has just left
  if (transfotext.text.empty() || place_is_taken) return;
  // Comes before text_size and text_arr are read below.
  transfotext.fit();
  constexpr double from_bottom = 50, beside_text = 12, over_text = 4;
  const auto [width, height] = transfotext.text_size;
  const double left = std::floor((draw::width() - width) / 2);
  const double top = std::floor(draw::height() - from_bottom - height);
  draw::pen = {.colour = black, .alpha = fade * 0.6};
  // The margins count on both sides: a text of 200 by 30 pixels gets a box of 224 by 38.
  draw::rectangle(left - beside_text, top - over_text, width + 2 * beside_text, height + 2 * over_text);
  draw::pen = {.font = lang_get_font("creditsfont")};
  scr_draw_text_arr(left, top, transfotext.text_arr, white, fade);
}
