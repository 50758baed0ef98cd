#include "presentation/hud/television.h"

#include <algorithm>

#include "frame/savesystem.h"
#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"
#include "states.h"

// ---- Faces -------------------------------------------------------------------------------------

// How long the faces stay. The time does not run while the player is in the state `waits_for_state`.
static const struct {
  std::vector<Sprite> faces;
  int frames;
  int waits_for_state = -1;
} stays[] = {
    {.faces = {spr_tv_hurt}, .frames = 60, .waits_for_state = states::hurt},
    {.faces = {spr_tv_vavevarhurt}, .frames = 60, .waits_for_state = states::ratmounthurt},
    {.faces = {spr_tv_hurtmilestone1, spr_tv_hurtmilestone2, spr_tv_hurtmilestone3, spr_tv_hurtmilestone4,
               spr_tv_hurtmilestone5, spr_tv_hurtmilestone6, spr_tv_hurtmilestone7, spr_tv_hurtmilestone8,
               spr_tv_hurtmilestone9, spr_tv_hurtmilestone10},
     .frames = 100, .waits_for_state = states::hurt},
    {.faces = {spr_tv_collect, spr_tv_vavevarcollect}, .frames = 150},
    {.faces = {spr_tvrevolver, spr_tvchainsaw}, .frames = 50},
};

void tv_do_expression(Sprite face) {
  auto* tv = first<obj_tv>();
  if (!tv || tv->expressionsprite == face || tv->bubblespr) return;
  if (face == spr_tv_collect && global.leader) face = global.leader->rejoice();  // the rider has another face for it
  tv->state = tv->noise;
  tv->expressionsprite = face;
  tv->waits_for_state = -1;
  for (const auto& row : stays) {
    if (!std::ranges::count(row.faces, face)) continue;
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
  // A normal prompt interrupts whatever shows. One of a trigger does so only if it takes the first place from another.
  const bool takes_first_place = place == list.begin() && !list.empty();
  const bool interrupts = prompt.kind == tv_prompt::normal || takes_first_place;
  if (interrupts) tv->state = tv->idle;  // from there the new prompt begins
  list.insert(place, prompt);
}

void tv_push_prompt_array(const std::vector<tv_prompt>& prompts) {
  for (const tv_prompt& prompt : prompts) tv_push_prompt(prompt);
}

// The keys that a save can have in its section "Prompts"
static constexpr std::string_view keys_of_prompts[] = {"knight",     "boxxedpep",  "duva",    "squished",
                                                       "skateboard", "cheeseball", "shotgun", "ghost",
                                                       "firemouth",  "fireass",    "bombpep", "rocket"};

bool tv_push_prompt_once(const tv_prompt& prompt, std::string_view key) {
  Ini& save = savesystem().ini_str;
  if (!std::ranges::count(keys_of_prompts, key) || save.flag("Prompts", key)) return false;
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
