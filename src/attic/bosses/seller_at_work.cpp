/*
 * Sells the player a boss door that sleeps until it is paid for. At the room's start the seller
 * leaves if the save already notes the sale; otherwise he puts the doors of his own save section
 * to sleep. A touch with key_up2 set and enough spare money records the sale and starts
 * transitioncutscene, after which the step wakes the door and flies him out at the top. The junk
 * and the hat work without him.
 */
#include "attic/bosses/seller_at_work.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_mrstickhub)
DEFINE_KIND(obj_stickjunk)
DEFINE_KIND(obj_stickhat)

void obj_mrstickhub::create() {
  sprite = spr_gatekeeper;
  frame_speed = 0.35;
}

void obj_mrstickhub::room_start() {
  unlocked = savesystem().ini_str.flag(save, "unlocked");
  if (unlocked) return remove(*this);
  for (auto& door : all<obj_bossdoor>()) {
    if (door.save != save) continue;
    bossdoorID = door;
    put_to_sleep(door);
  }
}

void obj_mrstickhub::touch(obj_player& player) {
  if (!unlocked && player.key_up2 && spare_money() >= maxscore) sell_door();
}

// The sale is noted before the door drops, so if the room starts again in between, room_start
// finds the flag and leaves the door alone. The flag also keeps touch from charging twice.
void obj_mrstickhub::sell_door() {
  unlocked = true;
  Ini& game = savesystem().ini_str;
  game.set(save, "unlocked", 1);
  game.set(save, "reduction", maxscore);
  global.pigreduction += maxscore;
  state = states::transitioncutscene;
  gamesave_async_save();
}

void obj_mrstickhub::drop_door() {
  auto* door = bossdoorID.get();
  if (!door) return;
  wake(*door);
  door->vsp = -5;
  door->state = door->falls;
  door->room_start();
}

void obj_mrstickhub::step() {
  // The change to jump below makes this true only once, so the door drops a single time.
  const bool has_packed_up = state == states::transitioncutscene && at_last_frame();
  if (has_packed_up) {
    drop_door();
    state = states::jump;
    sprite = spr_mrstick_helicopterhat;
  }
  const bool flies_off = state == states::jump;
  if (!flies_off) return;
  // From y = 400 this takes 51 frames: after 50 he is at -100, which is not yet below the limit.
  y -= 10;
  if (y < -100) remove(*this);
}

void obj_mrstickhub::draw() {
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x});
  if (!touching<obj_player>()) return;
  draw::pen = {.colour = {0, 255, 0}, .font = global.moneyfont.get(), .align_x = draw::Align::centre};
  draw::text(x, y - 48, std::to_string(maxscore));
}

// ---- Loose pieces ------------------------------------------------------------------------------

void obj_stickjunk::create() {
  sprite = spr_falling_junk;
  frame = chance.whole(0, sprite->frames - 1);
  frame_speed = 0;
  mask = spr_player_mask;
}

// Falling junk breaks at most two things of each kind in a frame.
template <class Target>
static void break_two(const Thing& falling) {
  int left = 2;
  for (auto& thing : falling.all_touching<Target>(falling.x, falling.y + falling.vsp)) {
    if (left == 0) return;
    destroy(thing);
    --left;
  }
}

void obj_stickjunk::step() {
  vsp = std::min(vsp + 0.5, 20.0);
  y += vsp;
  const double next = y + vsp;  // its place in the next frame
  break_two<obj_destructibles>(*this);
  break_two<obj_metalblock>(*this);
  break_two<obj_baddie>(*this);
  // Breakable things still in the way keep the junk falling even with a solid right below it, so a
  // thick pile is broken over several frames.
  const bool breaks_through = touching<obj_destructibles>(x, next) || touching<obj_metalblock>(x, next);
  if (scr_solid(x, y + 1) && !breaks_through) destroy(*this);
}

void obj_stickjunk::destroyed() { make<obj_playerexplosion>(x, y); }

void obj_stickhat::create() {
  sprite = spr_stick_hat;
  frame_speed = 0.35;
  depth = -15;
}

// Without a player, or once his state is no longer hit, the hat goes in a puff.
void obj_stickhat::step() {
  const auto* player = first<obj_player1>();
  if (player) scale_x = player->xscale;
  if (player && player->state == states::hit) return;
  create_particle(x, y - 40, Puff::poof);
  remove(*this);
}
