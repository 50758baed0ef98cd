#include "attic/presentation/hud.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_tvtrigger)
DEFINE_KIND(obj_bosshealth)
DEFINE_KIND(obj_Ovavazuz)

// ---- Prompts on the television -----------------------------------------------------------------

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
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  tv_push_prompt_array(prompt_array);
  destroy(*this);
}

// ---- Noise in the place of a boss's health -----------------------------------------------------

void obj_bosshealth::create() {
  sprite = spr_tv_whitenoise;
  frame_speed = 0.35;
}

// ---- The chef's face in the lower right corner -------------------------------------------------

void obj_Ovavazuz::create() {
  sprite = in_his_looks(spr_Ovavazuz);
  frame_speed = 0.35;
  alarms[0] = 100;  // then it goes again
}

void obj_Ovavazuz::alarm(int) { up = false; }

void obj_Ovavazuz::step() {
  Oy = Approach(Oy, up ? sprite->height : 0, 10);
  if (!up && Oy == 0) destroy(*this);
}

void obj_Ovavazuz::draw_screen() {
  draw::sprite(sprite, frame, draw::width() - sprite->width, draw::height() - Oy);
}
