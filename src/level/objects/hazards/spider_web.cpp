/*
 * Runs the cycle of a web. `touch` catches the player and points his `webID` at the web, where his
 * state function holds him. His jump calls `tear`, which sends a spider, and the spider calls
 * `mend`.
 */
#include "level/objects/hazards/spider_web.h"

#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_spiderweb)
DEFINE_KIND(obj_spider)

obj_spiderweb::obj_spiderweb() { sprite = spr_spiderweb; }

void obj_spiderweb::touch(obj_player& player) {
  if (!active || player.state == states::spiderweb) return;
  player.state = states::spiderweb;
  player.webID = this;
  sound_event_one_shot_3d("event:/sfx/pep/cheesefloor", x, y);
}

// The player hangs in the web until he jumps.
void obj_player::scr_player_spiderweb() {
  hsp = vsp = movespeed = 0;
  sprite = spr_fall;
  frame_speed = 0.35;
  move = key_left + key_right;
  if (move != 0) xscale = move;
  // Without a web he hangs where he is, and can still jump out.
  if (webID) {
    x = webID->x;
    y = webID->y;
  }
  if (!key_jump) return;
  if (webID) webID->tear();
  state = states::jump;
  show(spr_jump);
  vsp = jump_speed;
  jumpstop = false;
  jumpAnim = true;
}

void obj_spiderweb::tear() {
  active = visible = false;
  sound_event_one_shot_3d("event:/sfx/pep/cheesejump", x, y);
  const bool from_left = x < room_width() / 2.0;  // the nearer side
  auto& spider = make<obj_spider>(from_left ? -64 : room_width() + 64, y);
  spider.scale_x = from_left ? 1 : -1;
  spider.webID = this;
}

obj_spider::obj_spider() {
  sprite = spr_spider;
  frame_speed = 0.35;
}

void obj_spider::step() {
  x += 5 * scale_x;
  const bool reaches_torn_web = active && webID && overlaps(*webID);
  if (reaches_torn_web) {
    active = false;
    webID->mend();
    create_particle(webID->x, webID->y, Puff::poof);
  }
  // It starts 64 pixels outside, so a margin of 0 would remove it at once. After the mending, the
  // edge is enough.
  if (outside_room(active ? 100 : 0)) remove(*this);
}
