/*
 * Lets spilt floors and falling cheese change the state and speed of a player who touches them.
 * The floors take their dirt from the picture he shows, through `takes_step`, and limit their
 * sounds separately, because one picture lasts for several frames. The cheese maker releases a
 * blob in each round of its animation. The blob falls until it meets ground, a wall or a player,
 * and bursts in `destroyed`.
 */
#include "level/objects/hazards/messes.h"

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_stickycheese)
DEFINE_KIND(obj_wetfloor)
DEFINE_KIND(obj_poodebris)
DEFINE_KIND(obj_cheesemaker)
DEFINE_KIND(obj_cheeseblob)

// ---- Floors ------------------------------------------------------------------------------------

static void kick_up(const obj_player& player, Sprite dirt) { create_debris(player.x, player.y + feet_below, dirt); }

// Whether a moving player shows a picture in which a foot comes down: one in so many. Each lasts for several frames.
static bool takes_step(const obj_player& player, int pictures) {
  // With 4, the pictures 0, 4, 8 and so on count as steps.
  return player.hsp != 0 && player.picture() % pictures == 0;
}

obj_stickycheese::obj_stickycheese() { sprite = spr_stickycheese; }

static void slow_jump(obj_player& player) {
  for (int i = 0; i < 2; ++i) kick_up(player, spr_cheese_debris);
  // Every touch that finds him still rising halves the speed again: -8 becomes -4, then -2.
  player.vsp /= 2;
  scr_event_soundeffect(global.snd_cheesejump, player.x, player.y);
}

void obj_stickycheese::touch(obj_player& player) {
  if (player.vsp < 0) slow_jump(player);
  const bool slips_off_wall = player.state == states::climbwall;
  if (slips_off_wall) player.state = player.grounded ? states::normal : states::jump;
  if (!takes_step(player, 4)) return;
  kick_up(player, spr_cheese_debris);
  // The dirt above comes with every frame of the step picture, but the sound waits until 8 frames
  // have passed.
  if (alarms[stepped].running()) return;
  alarms[stepped] = 8;
  sound_event_one_shot_3d("event:/sfx/pep/cheesefloor", player.x, player.y);
}

obj_wetfloor::obj_wetfloor() { sprite = spr_wetfloor; }
void obj_wetfloor::touch(obj_player& player) {
  // The state is compared before it is set below, so the sound marks only the start of a slide.
  if (player.state != states::slipnslide) scr_sound_multiple("event:/sfx/pep/slip", player.x, player.y);
  player.state = states::slipnslide;
  // Slow players are sped up and fast ones keep their speed: 5 becomes 8, 12 stays 12.
  player.movespeed = std::max(player.movespeed, 8.0);
}

obj_poodebris::obj_poodebris() {
  sprite = spr_poodebris;
  footstep = "event:/sfx/pep/stepinshit";
}
void obj_poodebris::step() {
  const auto* player = touching<obj_player>();
  // A single frame out of the crouch or off the dirt starts the count again from 0.
  standbuffer = player && player->state == states::crouch ? standbuffer + 1 : 0;
  constexpr int ten_seconds = 10 * 60;  // frames
  if (standbuffer < ten_seconds) return;
  standbuffer = 0;
  notification_push(Notice::crouched_in_dirt);
}

// A walk plays `footstep` by itself. The other moves on foot are silent, and get their sound here.
void obj_poodebris::touch(obj_player& player) {
  if (player.hsp == 0 || !player.stands()) return;
  if (takes_step(player, 10)) kick_up(player, spr_poo_debris);
  const bool steps_silently = player.in(states::mach2, states::mach3, states::trashroll, states::crouch,
                                        states::handstandjump, states::tumble);
  const int pause = player.state == states::crouch ? 16 : 10;  // frames between two steps
  // `wait_out` is asked only for the silent moves, since `&&` stops before it otherwise. The count
  // belongs to the player, so neighbouring strips of dirt share one pause.
  if (steps_silently && wait_out(player.steppybuffer, pause)) sound_event_one_shot_3d(footstep, player.x, player.y);
}

// ---- Dripping cheese ---------------------------------------------------------------------------

obj_cheesemaker::obj_cheesemaker() {
  sprite = spr_cheesemaker;
  frame_speed = 0.35;
}
void obj_cheesemaker::step() {
  constexpr int drips = 3;  // the picture in which the blob comes loose
  // At 0.35 pictures a frame, this picture lasts about three frames. Without the flag, each of
  // them would drop a blob.
  if (picture() == drips && !madecheese) {
    madecheese = true;
    make<obj_cheeseblob>(x + 32, y + 64);
  }
  if (at_last_frame()) madecheese = false;
}

obj_cheeseblob::obj_cheeseblob() {
  sprite = spr_cheeseblob;
  frame_speed = grav = 0.35;
  vsp = 5;
}
void obj_cheeseblob::step() {
  const bool hits_wall = scr_solid(x - 1, y) || scr_solid(x + 1, y);
  // Both tests come before this frame's move, so the blob bursts where it came to rest the frame
  // before.
  if (grounded || hits_wall) return destroy(*this);
  scr_collide();
  if (outside_room(100)) remove(*this);
}

void obj_cheeseblob::touch(obj_player& player) {
  // A player beyond reach does not use up the blob, which falls on.
  if (player.beyond_reach()) return;
  player.state = states::cheesepep;
  player.movespeed = 0;
  player.show(player.spr_cheesepepintro);
  destroy(*this);
}

void obj_cheeseblob::destroyed() {
  if (!outside_view()) scr_sound_multiple("event:/sfx/cheese/step", x, y);
  for (int i = 0; i < 8; ++i) {
    auto& piece = create_debris(x, y + 20, spr_cheese_debris);
    piece.vsp = chance_of_looks.real(-5, 0);
    piece.hsp = chance_of_looks.real(-3, 3);
  }
}
