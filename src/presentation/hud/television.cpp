#include "presentation/hud/television.h"

#include <algorithm>

#include "frame/savesystem.h"
#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"
#include "states.h"

// ---- Faces -------------------------------------------------------------------------------------

// How long each face stays. The time does not run while the player is in the state `waits_for_state`.
static constexpr struct {
  Sprite face;
  int frames;
  int waits_for_state = -1;
} faces[] = {
    {spr_tv_hurt, 60, states::hurt},
    {spr_tv_vavevarhurt, 60, states::ratmounthurt},
    {spr_tv_hurtmilestone1, 100, states::hurt},
    {spr_tv_hurtmilestone2, 100, states::hurt},
    {spr_tv_hurtmilestone3, 100, states::hurt},
    {spr_tv_hurtmilestone4, 100, states::hurt},
    {spr_tv_hurtmilestone5, 100, states::hurt},
    {spr_tv_hurtmilestone6, 100, states::hurt},
    {spr_tv_hurtmilestone7, 100, states::hurt},
    {spr_tv_hurtmilestone8, 100, states::hurt},
    {spr_tv_hurtmilestone9, 100, states::hurt},
    {spr_tv_hurtmilestone10, 100, states::hurt},
    {spr_tv_collect, 150},
    {spr_tv_vavevarcollect, 150},
    {spr_tvrevolver, 50},
    {spr_tvchainsaw, 50},
};

void tv_do_expression(Sprite face) {
  auto* tv = first<obj_tv>();
  if (!tv || tv->expressionsprite == face || tv->bubblespr) return;
  if (face == spr_tv_collect && global.leader) face = global.leader->rejoice();
  tv->state = tv->noise;
  tv->expressionsprite = face;
  tv->waits_for_state = -1;
  for (const auto& row : faces)
    if (row.face == face) {
      tv->expressionbuffer = row.frames;
      tv->waits_for_state = row.waits_for_state;
    }
}

// ---- Prompts -----------------------------------------------------------------------------------

// A normal prompt goes to the front of the list. One of a trigger goes before those of forms, which wait at the end.
void tv_push_prompt(const tv_prompt& prompt) {
  auto* tv = first<obj_tv>();
  if (!tv) return;
  auto& list = tv->tvprompts_list;
  auto place = list.end();
  if (prompt.kind == tv_prompt::normal) place = list.begin();
  if (prompt.kind == tv_prompt::trigger)
    place = std::find_if(list.begin(), list.end(), [](const auto& one) { return one.kind == tv_prompt::transfo; });
  const bool interrupts = place == list.begin() && (prompt.kind == tv_prompt::normal || !list.empty());
  if (interrupts) tv->state = tv->idle;  // from there the new prompt begins
  list.insert(place, prompt);
}

void tv_push_prompt_array(const std::vector<tv_prompt>& prompts) {
  for (const tv_prompt& prompt : prompts) tv_push_prompt(prompt);
}

bool tv_push_prompt_once(const tv_prompt& prompt, std::string_view key) {
  static constexpr std::string_view keys[] = {"knight",     "boxxedpep",  "duva",    "squished",
                                              "skateboard", "cheeseball", "shotgun", "ghost",
                                              "firemouth",  "fireass",    "bombpep", "rocket"};
  Ini& save = savesystem().ini_str;
  if (std::find(std::begin(keys), std::end(keys), key) == std::end(keys) || save.flag("Prompts", key)) return false;
  tv_push_prompt(prompt);
  save.set("Prompts", key, true);
  return true;
}

void tv_shout(std::string message, int frames) {
  auto* tv = first<obj_tv>();
  if (!tv) return;
  tv->message = std::move(message);
  tv->showtext = true;
  tv->alarms[obj_tv::shout_ends] = frames;
}

void tv_set_idle() {
  auto* tv = first<obj_tv>();
  if (!tv) return;
  tv->state = tv->idle;
  tv->sprite = spr_tv_idle;
}
void tv_reset() {
  tv_set_idle();
  if (auto* tv = first<obj_tv>()) tv->tvprompts_list.clear();
}
