/*
 * Covers the screen with noise, shows a card, and runs the noise backwards before it destroys
 * itself. The view is held from creation until the card is done. In that same step the player and
 * his followers are moved to the destination, before the noise begins to clear.
 */
#include "level/objects/toys/charswitch_intro.h"

#include "engine/draw.h"
#include "frame/screen_fit.h"
#include "player/core/followers.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_charswitch_intro)

static void hold_view(bool still) {
  for (auto& camera : all<obj_camera>()) camera.lock = still;
}

void obj_charswitch_intro::create() {
  sound_event_one_shot("event:/sfx/ui/tvswitch");
  sprite = spr_tvstatic;
  // The frame is moved by `step`, which has to run it in both directions.
  frame_speed = 0;
  depth = -600;
  hold_view(true);
}

void obj_charswitch_intro::clean_up() { hold_view(false); }  // also if the change is interrupted

void obj_charswitch_intro::step() {
  hush_music(obj_music::silent);
  if (state == comes) {
    frame += 0.35;
    if (at_last_frame()) state = shows_card;
  } else if (state == shows_card) {
    --introbuffer;
    // From 50, the first 49 steps return here and the 50th goes on.
    if (introbuffer > 0) return;
    state = goes;
    hold_view(false);
    carry_player_and_followers();
  } else {
    // The frame still stands where the covering noise ended, so the same pictures run back to 0.
    frame -= 0.35;
    if (!sunk_to(frame, 0)) return;
    sound_event_one_shot("event:/sfx/ui/tvswitchback");
    destroy(*this);
  }
}

void obj_charswitch_intro::carry_player_and_followers() const {
  auto* player = first<obj_player1>();
  // If the booth is gone, everybody stays where he is.
  if (!player || !destination) return;
  player->x = destination->x;
  player->y = destination->y;
  for (auto& follower : all<obj_followcharacter>()) {
    follower.clear_trail();
    follower.x = player->x;
    follower.y = player->y;
  }
}

void obj_charswitch_intro::draw_screen() {
  if (state != shows_card) {
    const int tremble = chance_of_looks.whole(-1, 1);
    return calc_fit(ScreenFit::fills).draw_sprite_fit(sprite, frame, 0, tremble);
  }
  const bool shows_rider = spr == spr_charswitch_cardvavevar;
  draw::clear(shows_rider ? Colour{58, 124, 72} : black);
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  fit.draw_sprite_fit(spr, 0, 0, 0);
}
