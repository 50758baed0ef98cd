/*
 * Runs a donkey that kicks and a web that holds the player until he jumps. The donkey's sprite
 * tells its state: touch() starts the kick, step() goes back to the idle picture after the last
 * frame, and alarm() changes the picture only while it idles. Web, player and spider hand control
 * on: touch() puts the player into `spiderweb`, his state method tears the web when he jumps, and
 * tear() sends the spider that mends it.
 */
#include "level/objects/hazards/animals.h"

#include "frame/notifications.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_donkey)
DEFINE_KIND(obj_spiderweb)
DEFINE_KIND(obj_spider)

obj_donkey::obj_donkey() {
  sprite = spr_cowidle;
  frame_speed = 0;
}

// Makes the donkey blink: its second picture, with shut eyes, shows for one frame. The pause is drawn from `chance`,
// although only the eye sees it, because recorded runs count on that.
void obj_donkey::alarm(int) {
  const bool shuts_eyes = sprite == spr_cowidle && frame == 0;
  if (sprite == spr_cowidle) frame = shuts_eyes ? 1 : 0;
  alarms[blinks] = shuts_eyes ? 1 : chance.whole(60, 240);
}

void obj_donkey::step() {
  if (cooldown > 0) --cooldown;
  if (sprite != spr_cowkick || !at_last_frame()) return;
  sprite = spr_cowidle;
  frame = frame_speed = 0;
}

void obj_donkey::touch(obj_player& player) {
  if (cooldown > 0) return;
  cooldown = 100;
  sprite = spr_cowkick;
  frame = 0;
  frame_speed = 0.35;
  notification_push(Notice::kicked_by_cow, {current_room()});

  const int facing = sign(scale_x);
  // A donkey at x = 200 with scale_x 1 puts him at 165, facing left. If that place is solid he
  // keeps his own, but is thrown all the same.
  const double behind = x - 35 * facing;
  if (!player.scr_solid(behind, y)) {
    player.x = behind;
    player.y = y;
  }
  player.state = states::slipbanan;
  player.show(player.spr_rockethitwall);
  player.xscale = -facing;
  player.movespeed = 10;
  player.vsp = -11;
  make<obj_bangeffect>(player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/misc/cowkick", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/misc/cow", x, y);
}

// ---- Web and spider ----------------------------------------------------------------------------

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
  if (webID) {
    x = webID->x;
    y = webID->y;
  }
  if (!key_jump) return;
  // Tear the web before the state changes: he still hangs at its place, and an active web would
  // catch him again at the next touch.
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
  // In a room 960 wide, a web at x = 300 lies left of 480, so the spider starts at -64 and walks
  // right.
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
  // The spider starts 64 pixels outside, so it needs the margin of 100 until its work is done.
  if (outside_room(active ? 100 : 0)) remove(*this);
}
