#include "bosses/copy/chase.h"

#include "bosses/fight/controller.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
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
  for (int i = 0; i < 30; ++i) {
    const double at_x = chance_of_looks.whole(wall.left, wall.right),
                 at_y = chance_of_looks.whole(wall.top, wall.bottom);
    create_debris(at_x, at_y, spr_fakevavazuz_debris);
  }
}

obj_fakepephallwaystart::obj_fakepephallwaystart() {
  sprite = spr_solid;
  visible = false;
}
void obj_fakepephallwaystart::touch(obj_player&) {
  const Room hallway = room_named("boss_fakepephallway");
  for (auto& player : all<obj_player>()) {
    player.targetRoom = hallway;
    player.targetDoor = "A";
  }
  go_to_room(hallway);
}

// ---- The head ----------------------------------------------------------------------------------

obj_fakepepgianthead::obj_fakepepgianthead() {
  sprite = spr_giant_head;
  depth = -6;
}
void obj_fakepepgianthead::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[next_copy] = 10;
}

void obj_fakepepgianthead::step() {
  frame_speed = falls_back_ ? 0.5 : 0.35;
  snd_.sound_while(true, x, y);
  if (falls_back_) fall_back();
  else chase();
}

void obj_fakepepgianthead::fall_back() {
  x = Approach(x, target_x_, movespeed_);
  movespeed_ += 0.2;
  if (x != target_x_) return;
  falls_back_ = false;
  movespeed_ = 5;
}

void obj_fakepepgianthead::chase() {
  movespeed_ = std::min(movespeed_ + 0.05, 8.25);
  x += movespeed_;
  auto* player = first<obj_player1>();
  const bool has_caught_player = player && (player->x < x || box().touches(player->box()));
  if (!has_caught_player) return;
  const int before = player->state;
  player->scr_hurtplayer(*this);
  const bool was_hurt = player->state != before;
  if (was_hurt) begin_to_fall_back(*player);
}

void obj_fakepepgianthead::begin_to_fall_back(const obj_player& player) {
  falls_back_ = true;
  constexpr double new_start = 700;  // pixels between the player and the head
  target_x_ = player.x - new_start;
  movespeed_ = 0;
}

void obj_fakepepgianthead::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.effect = player ? clothes_of(*player) : draw::Effect{}});
}

// ---- Back to the arena -------------------------------------------------------------------------

obJ_fakepephallwayend::obJ_fakepephallwayend() {
  sprite = spr_solid;
  visible = false;
}
void obJ_fakepephallwayend::touch(obj_player&) {
  for (auto& fight : all<obj_bosscontroller>()) fight.persistent = true;
  make<obj_fakepepflash>(0, 0);
  go_to_room(room_named("boss_fakepep"));
}

obj_fakepepflash::obj_fakepepflash() {
  alpha = 2;  // all white until it has faded below 1
  depth = -599;
  persistent = true;
}
void obj_fakepepflash::room_start() {
  for (auto& fight : all<obj_bosscontroller>()) fight.persistent = false;
}
void obj_fakepepflash::step() {
  alpha = Approach(alpha, 0, 0.05);
  if (alpha == 0) remove(*this);
}
void obj_fakepepflash::draw_screen() {
  draw::pen = {.alpha = alpha};
  draw::rectangle(0, 0, draw::width(), draw::height());
}
