/*
 * Gives a mixed set of placed objects their looks and their short lives: creation sets sprite and
 * alarms, step moves or fades them, and most of the passing ones destroy themselves at a limit.
 * The door transitions share one step, steered by values that their constructors set. The
 * television trigger and the falling background record their ids in global.saveroom, so that each
 * acts once. Afterimages change the alpha of all their kind, not just their own.
 */
#include "attic/presentation/leftovers.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_sweat)
DEFINE_KIND(object189)
DEFINE_KIND(obj_flash)
DEFINE_KIND(obj_doortransition)
DEFINE_KIND(obj_doortransitionend)
DEFINE_KIND(obj_doortransition2)
DEFINE_KIND(obj_afterimage)
DEFINE_KIND(obj_stylebar)
DEFINE_KIND(obj_tvtrigger)
DEFINE_KIND(obj_bosshealth)
DEFINE_KIND(obj_Ovavazuz)
DEFINE_KIND(obj_musicOLD)
DEFINE_KIND(obj_lightsource_expand)
DEFINE_KIND(obj_world5dara)
DEFINE_KIND(obj_text)
DEFINE_KIND(obj_creditimages)
DEFINE_KIND(obj_pizzacustomer)

// ---- Effects -----------------------------------------------------------------------------------

void obj_sweat::create() {
  sprite = spr_sweat;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>()) scale_x = player->facing();
}

void obj_sweat::step() {
  if (followid == AnyRef()) return;  // a room has placed it, and it follows nobody
  if (!followid || followid->sprite != followid->scaredspr) return destroy(*this);
  // With the enemy at x 200 and scale_x 1, the drop hangs at x 150. The facing is copied
  // afterwards, so the drop changes sides one frame after a turn.
  x = followid->x - 50 * scale_x;
  y = followid->y - 50;
  scale_x = followid->xscale;
}

void obj_flash::step() {
  fadealpha -= 0.1;
  if (sunk_to(fadealpha, 0)) destroy(*this);
}

void obj_flash::draw() {
  draw::pen.alpha = fadealpha;
  // Reaches from the room's origin to the far corner of the view: a view at x 300 that is 960 wide
  // needs 1260.
  draw::rectangle(0, 0, view.x + view.width, view.y + view.height);
}

obj_doortransitionend::obj_doortransitionend() {
  by = 0.5;
  until = 51;
  stays = true;
}

obj_doortransition2::obj_doortransition2() {
  by = -1;
  until = 0;
  scale_x = scale_y = 60;
}

void obj_doortransition::create() { sprite = spr_doortransition; }

void obj_doortransition::step() {
  // The test is for equality, so the steps must land exactly on the limit. Steps of 1, 0.5 and -1
  // do, as they are exact in binary; one that jumps past it would go on without end.
  if (scale_x == until) return;
  scale_x = scale_y = scale_x + by;
  if (scale_x == until && !stays) destroy(*this);
}

void obj_afterimage::create() {
  tint = chance_of_looks.one_of({afterimage_color1, afterimage_color2});
  frame_speed = 0;
  alarms[ends] = 15;
  alarms[hides] = 3;
}

void obj_afterimage::alarm(int which) {
  if (which == ends) return destroy(*this);
  for (auto& each : all<obj_afterimage>()) each.alpha = which == shows ? 1 : 0;
  alarms[shows] = 3;
}

// ---- Score and television ----------------------------------------------------------------------

void obj_stylebar::create() {
  global.style = global.stylethreshold = 0;
  global.baddiespeed = 1;
  global.baddierage = false;
}

void obj_tvtrigger::create() {
  sprite = spr_tvtrigger;
  visible = false;
  // Assigned on creation without a look at what was there, so a condition of one's own has to be
  // set afterwards.
  prompt_condition = [](obj_tvtrigger& trigger) { return trigger.touching<obj_player>() != nullptr; };
}

void obj_tvtrigger::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);
}

void obj_tvtrigger::step() {
  // Adding the id comes last because it marks the trigger as used; while the prompts are empty or
  // the condition fails, nothing is recorded.
  if (prompt_array.empty() || !prompt_condition || !prompt_condition(*this) || !global.saveroom.add(id())) return;
  tv_push_prompt_array(prompt_array);
  destroy(*this);
}

void obj_bosshealth::create() {
  sprite = spr_tv_whitenoise;
  frame_speed = 0.35;
}

void obj_Ovavazuz::create() {
  sprite = in_his_looks(spr_Ovavazuz);
  frame_speed = 0.35;
  alarms[0] = 100;
}

void obj_Ovavazuz::alarm(int) { up = false; }

void obj_Ovavazuz::step() {
  Oy = Approach(Oy, up ? sprite->height : 0, 10);
  if (!up && Oy == 0) destroy(*this);
}

void obj_Ovavazuz::draw_screen() {
  // Only the top Oy pixels are on the screen: at a height of 540 and an Oy of 30 the face is drawn
  // from y 510.
  draw::sprite(sprite, frame, draw::width() - sprite->width, draw::height() - Oy);
}

// ---- Scenery -----------------------------------------------------------------------------------

void obj_lightsource_expand::step() { distance = Approach(distance, 0, accel); }

void obj_world5dara::create() {
  sprite = spr_world5dara;
  depth = 400;
}

void obj_world5dara::room_start() {
  // The id is added only during panic, so earlier visits do not use up the fall.
  if (!global.panic || !global.saveroom.add(id())) return destroy(*this);
  layer("Backgrounds_still2").visible = false;
  if (const Layer* sky = layer_named("Backgrounds_still1")) depth = sky->depth - 0.5;  // just in front of it
}

void obj_world5dara::step() {
  speed = Approach(speed, 5, 0.05);
  // The fall is summed apart from y, which is taken anew from the moving layer in each frame.
  // Speed reaches 5 after 100 frames, and the piece is gone after about 650.
  drop += speed;
  const Layer& beside = layer("Backgrounds_still1");
  x = beside.x;
  y = beside.y + drop;
  if (drop > 3000) destroy(*this);
}

void obj_text::draw() {
  draw::pen.font = lang_get_font(font);
  draw::pen.colour = textcolor;
  // Clamping keeps the cast within the three alignments: a 5 from the room counts as 2.
  draw::pen.align_x = static_cast<draw::Align>(std::clamp(xorigin, 0, 2));
  draw::pen.align_y = static_cast<draw::Align>(std::clamp(yorigin, 0, 2));
  draw::text(x, y, text);
}

obj_creditimages::obj_creditimages() {
  sprite = spr_creditimages;
  frame_speed = 0;
}

obj_pizzacustomer::obj_pizzacustomer() {
  sprite = spr_pizzacustomer;
  frame_speed = 0.35;
}

void obj_pizzacustomer::step() {
  // Cleared before scr_collide, so that it does not slide on the ground; in the air it keeps its
  // hsp.
  if (grounded) hsp = 0;
  scr_collide();
}
