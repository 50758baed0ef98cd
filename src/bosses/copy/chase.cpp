/*
 * Leads the player out of the arena, chases him through a hallway, and can lead him back. The wall
 * bursts when it is destroyed, and a trigger then changes the room. In the hallway the head
 * switches between two states: it speeds up until it has hurt the player, then drops back behind
 * him and starts again. The way back lies under a white flash that outlives the change of rooms.
 */
#include "bosses/copy/chase.h"

#include "bosses/fight/boss_effects.h"
#include "bosses/fight/controller.h"
#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepsolid)
DEFINE_KIND(obj_fakepephallwaystart)
DEFINE_KIND(obj_fakepepgianthead)
DEFINE_KIND(obJ_fakepephallwayend)
DEFINE_KIND(obj_fakepepflash)

// ---- Out of the arena --------------------------------------------------------------------------

obj_fakepepsolid::obj_fakepepsolid() {
  sprite = spr_fakepepwall;
  mask = {};  // its own picture, not that of a plain solid
  visible = true;
}
void obj_fakepepsolid::destroyed() {
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  const Box wall = box();
  constexpr int pieces = 30;
  for (int i = 0; i < pieces; ++i) {
    const double at_x = chance_of_looks.whole(wall.left, wall.right),
                 at_y = chance_of_looks.whole(wall.top, wall.bottom);
    create_debris(at_x, at_y, spr_fakevavazuz_debris);
  }
}

void obj_fakepephallwaystart::touch(obj_player&) {
  // Nothing is remembered here, so a touch after the lockdown has gone still works.
  if (exists<Lockdown>()) return;
  const Room hallway = room_named("boss_fakepephallway");
  aim_players(hallway, "A");
  go_to_room(hallway);
}

// ---- The head ----------------------------------------------------------------------------------

obj_fakepepgianthead::obj_fakepepgianthead() {
  sprite = spr_giant_head;
  depth = -6;
}
void obj_fakepepgianthead::alarm(int) {
  leave_red_copy(*this);
  // The alarm sets itself again, so copies keep coming in both states after create() has started
  // the first count.
  alarms[next_copy] = frames_to_copy;
}

void obj_fakepepgianthead::step() {
  frame_speed = state == chases ? 0.35 : 0.5;
  snd.sound_while(true, x, y);
  if (state == chases) chase();
  else fall_back();
}

void obj_fakepepgianthead::chase() {
  constexpr double gain = 0.05, top_speed = 8.25;  // pixels a frame
  // From a standstill the head needs about 165 frames to reach top speed. After a fall back it
  // starts at 5, and needs about 65.
  movespeed = std::min(movespeed + gain, top_speed);
  x += movespeed;
  auto* player = first<obj_player1>();
  if (!player) return;
  // The head only moves right in this state. A player left of its x is caught even where the boxes
  // do not meet, such as high above it.
  const bool has_passed_player = player->x < x;
  const bool has_caught_player = has_passed_player || box().touches(player->box());
  // If the player takes no hurt, the head chases on and tries again in the next frame.
  if (has_caught_player && player->gets_hurt_by(*this)) begin_to_fall_back(*player);
}

void obj_fakepepgianthead::begin_to_fall_back(const obj_player& player) {
  state = falls_back;
  constexpr double lead = 700;  // pixels that the head falls back behind the player
  // Taken once and not moved along with the player: caught at x 2000, he sends the head to 1300
  // wherever he runs meanwhile.
  target_x = player.x - lead;
  movespeed = 0;
}

void obj_fakepepgianthead::fall_back() {
  x = Approach(x, target_x, movespeed);
  movespeed += 0.2;
  // The exact comparison relies on Approach to land on the target and not step over it.
  if (x != target_x) return;
  state = chases;
  movespeed = 5;
}

// ---- Back to the arena -------------------------------------------------------------------------

void obJ_fakepephallwayend::touch(obj_player&) {
  for (auto& fight : all<obj_bosscontroller>()) fight.persistent = true;  // until that room starts
  // The flash is also a sign: obj_fakepepboss::room_start looks for it to tell that the player
  // comes from the chase. It must therefore exist before the room changes, and still be there when
  // the arena starts.
  make<obj_fakepepflash>(0, 0);
  go_to_room(room_named("boss_fakepep"));
}

obj_fakepepflash::obj_fakepepflash() {
  alpha = 2;  // all white until it has faded below 1
  depth = -599;
  persistent = true;
}
void obj_fakepepflash::step() {
  // From 2 this takes about 20 frames to reach 1, all white, and about 20 more to fade out.
  alpha = Approach(alpha, 0, 0.05);
  if (alpha == 0) remove(*this);
}
void obj_fakepepflash::draw_screen() { draw::cover_screen(white, alpha); }
