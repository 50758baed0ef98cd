#include "presentation/hud/television.h"

#include <algorithm>

#include "frame/savesystem.h"
#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"
#include "states.h"

// ---- Faces -------------------------------------------------------------------------------------

// How long the faces stay. The time does not run while the player is in the state `waits_for_state`.
struct Stay {
  std::vector<Sprite> faces;
  int frames;
  int waits_for_state = -1;
};
static const Stay stays[] = {
    {.faces = {spr_tv_hurt}, .frames = 60, .waits_for_state = states::hurt},
    {.faces = {spr_tv_vavevarhurt}, .frames = 60, .waits_for_state = states::ratmounthurt},
    {.faces = {spr_tv_hurtmilestone1, spr_tv_hurtmilestone2, spr_tv_hurtmilestone3, spr_tv_hurtmilestone4,
               spr_tv_hurtmilestone5, spr_tv_hurtmilestone6, spr_tv_hurtmilestone7, spr_tv_hurtmilestone8,
               spr_tv_hurtmilestone9, spr_tv_hurtmilestone10},
     .frames = 100, .waits_for_state = states::hurt},
    {.faces = {spr_tv_collect, spr_tv_vavevarcollect}, .frames = 150},
    {.faces = {spr_tvrevolver, spr_tvchainsaw}, .frames = 50},
};

static const Stay* stay_of(Sprite face) {
  for (const Stay& row : stays)
    if (std::ranges::count(row.faces, face)) return &row;
  return nullptr;
}

void tv_do_expression(Sprite face) {
  auto* tv = first<obj_tv>();
  if (!tv || tv->expressionsprite == face || tv->bubblespr) return;
  if (face == spr_tv_collect && global.leader) face = global.leader->rejoice();  // the rider has another face for it
  tv->state = tv->noise;  // white noise comes first
  tv->expressionsprite = face;
  const Stay* stay = stay_of(face);
  if (stay) tv->expressionbuffer = stay->frames;
  tv->waits_for_state = stay ? stay->waits_for_state : -1;
}

// ---- Prompts -----------------------------------------------------------------------------------

using Prompts = std::deque<tv_prompt>;

// The place in the list at which a new prompt of this kind belongs.
static Prompts::iterator place_for(tv_prompt::Kind kind, Prompts& list) {
  if (kind == tv_prompt::normal) return list.begin();
  if (kind == tv_prompt::trigger) return std::ranges::find(list, tv_prompt::transfo, &tv_prompt::kind);
  return list.end();
}

void tv_push_prompt(const tv_prompt& prompt) {
  auto* tv = first<obj_tv>();
  if (!tv) return;
  Prompts& list = tv->tvprompts_list;
  const auto place = place_for(prompt.kind, list);
  const bool displaces_another = place == list.begin() && !list.empty();
  // A normal prompt also interrupts a face.
  const bool interrupts = prompt.kind == tv_prompt::normal || displaces_another;
  if (interrupts) tv->state = tv->idle;  // from there the new prompt begins
  list.insert(place, prompt);
}

void tv_push_prompt_array(const std::vector<tv_prompt>& prompts) {
  for (const tv_prompt& prompt : prompts) tv_push_prompt(prompt);
}

// The keys that a save can have in its section "Prompts". A prompt with any other key could not be remembered, and is
// not shown.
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
