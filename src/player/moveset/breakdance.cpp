/*
 * Counts the frames for which taunt is held, speeds up the dance, and once it is fast enough
 * brings in one music box and a stream of notes. The box then watches the first player's sprite by
 * itself and goes when that changes.
 */
#include "player/moveset/breakdance.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_beatbox)

constexpr int frames_until_dance = 10;  // with taunt held
bool dances(const obj_player& player) { return player.breakdance_pressed >= frames_until_dance; }

static void scatter_notes(obj_player& player) {
  --player.notecreate;
  if (player.notecreate > 0) return;
  // The count goes on from here, so notes come on every tenth call.
  player.notecreate = 10;  // frames until the next note
  const Point place = somewhere_near(player, 70);
  make<obj_notes>(place.x, place.y);
}

void dance_while_taunt_is_held(obj_player& player) {
  const bool holds_taunt = player.key_taunt && !player.shotgunAnim && !global.pistol;
  player.breakdance_pressed = holds_taunt ? player.breakdance_pressed + 1 : 0;
  constexpr double first_speed = 0.25, speed_with_music = 0.5, top_speed = 0.6;  // pictures a frame
  // From 0.25, steps of 0.005 take about 50 dancing frames to reach 0.5, when the music starts.
  // Letting go of taunt drops the speed to 0.25 at once.
  player.breakdance_speed = dances(player) ? Approach(player.breakdance_speed, top_speed, 0.005) : first_speed;
  if (!reached(player.breakdance_speed, speed_with_music)) return;
  if (!exists<obj_beatbox>()) {
    make<obj_genericpoofeffect>(player.x, player.y);
    make<obj_beatbox>(player.x, player.y);
  }
  scatter_notes(player);
}

void obj_beatbox::create() {
  sprite = spr_beatbox;
  frame_speed = 0.35;
  vsp = -11;
  scr_event_soundeffect(snd.event, x, y);
  sound_event_one_shot_3d("event:/sfx/misc/breakdance", x, y);
}

void obj_beatbox::step() {
  const auto* player = first<obj_player1>();
  const bool is_over = !player || player->sprite != player->spr_breakdance;
  if (is_over) {
    make<obj_genericpoofeffect>(x, y);
    return remove(*this);
  }
  scr_collide();
  // Set after the box has moved, so that the music comes from its new place.
  sound_event_instance_set_3d_attributes(snd.event, x, y);
}
