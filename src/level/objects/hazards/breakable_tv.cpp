#include "level/objects/hazards/breakable_tv.h"

#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "player/moveset/throw.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_breakabletv)

obj_breakabletv::obj_breakabletv() {
  sprite = spr_breakabletv;
  mask = spr_player_mask;
  frame_speed = 0.4;
  depth = 1;
}

void obj_breakabletv::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

// A player at mach 1 or 2 stops at the television and strikes it.
static void strike_out(obj_player& player) {
  player.state = states::finishingblow;
  player.show(player.spr_finishingblow1);
  player.hsp = player.movespeed = 0;
}

// A player at mach 3 breaks the television, and is thrown back.
static void bounce_off(obj_player& player) {
  player.state = states::bump;
  player.hsp = -3 * player.xscale;
  player.vsp = -5;
  player.frame = 0;
}

void obj_breakabletv::step() {
  if (const auto* holder = first<obj_player1>(); holder && grabbed) return be_carried(*holder);
  for (auto& player : all_touching<obj_player>()) {
    if (player.state == states::mach3) {
      bounce_off(player);
      return destroy(*this);
    }
    if (player.in(states::mach1, states::mach2)) strike_out(player);
  }
  if (stands()) hsp = 0;
  scr_collide();
  const bool flight_is_over = thrown && hsp == 0;
  if (flight_is_over || touching<obj_swordhitbox>()) destroy(*this);
}

// A thrown television kills only the enemies that most attacks cannot kill.
void obj_breakabletv::touch(obj_baddiecollisionbox& box) {
  if (!thrown || !box.baddieID || box.baddieID->instantkillable) return;
  destroy(*this);
  box.baddieID->be_killed();
}

void obj_breakabletv::be_carried(const obj_player& holder) {
  x = holder.x;
  y = holder.y - 40;  // over his head
  if (holder.state != states::punch) return;  // a punch throws it
  grabbed = grounded = false;
  thrown = true;
  hsp = 25 * holder.xscale;
  vsp = 0;
}

void obj_breakabletv::destroyed() {
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  make<obj_bangeffect>(x, y);
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  for (int speed : {2, -2}) make<obj_pizzaslice>(x, y).hsp = speed;
  for (int i = 0; i < 6; ++i) create_debris(x, y, spr_tvdebris).vsp = -5;
}
