/*
 * Each step tests the prompts and the condition, pushes the prompts once, and records the
 * trigger's id in the saveroom.
 */
#include "attic/presentation/tv_trigger.h"

#include "global.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_tvtrigger)

void obj_tvtrigger::create() {
  sprite = spr_tvtrigger;
  visible = false;
  prompt_condition = [](obj_tvtrigger& trigger) { return trigger.touching<obj_player>() != nullptr; };
}

void obj_tvtrigger::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);
}

void obj_tvtrigger::step() {
  if (prompt_array.empty() || !prompt_condition || !prompt_condition(*this)) return;
  // The id is stored before the trigger goes, so that room_start removes it when the room begins
  // again.
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  tv_push_prompt_array(prompt_array);
  destroy(*this);
}
