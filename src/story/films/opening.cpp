/*
 * Runs a short film as a chain of four states, one handler a frame, each of which sets the next
 * when its fade or its countdown is done. The two fade values are the only link between the states
 * and `draw`, which lays them over the props. The last state has no successor: it repeats until
 * the change of room takes over.
 */
#include "story/films/opening.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"
#include "story/films/film.h"
#include "story/films/introprop.h"

DEFINE_KIND(obj_introscooter)

void obj_introscooter::create() {
  park_players();
  depth = -10;
}

void obj_introscooter::step() {
  switch (state) {
    case dark: return darken();
    case tower: return show_tower();
    case flash: return turn_white();
    case dark_again: return leave();
  }
}

static constexpr int tower_stays = 430, flash_stays = 120;  // frames

void obj_introscooter::darken() {
  fade = Approach(fade, 1, 0.1);
  if (!reached(fade, 1)) return;
  sound_event_one_shot("event:/sfx/intro/pepvavevarintro");
  state = tower;
  fade = 1.5;  // above 1 the picture stays black for a moment longer
  introbuffer = tower_stays;
  build_tower();
}

void obj_introscooter::build_tower() {
  // These depths must stay behind the film's own -10, or its black and white would not cover the
  // figures.
  make_introprop(spr_towerintro, {}, -6);
  make_introprop(in_his_looks(spr_towerintro_vavazuz), {246, 405}, -8);
  make_introprop(spr_towerintro_vavevar, {136, 416}, -7);
  make_introprop(spr_towerintro_zerodizaz, {623, 72}, -7);
}

void obj_introscooter::show_tower() {
  // From 1.5 it takes 10 frames to get down to 1 and 20 more to clear the picture.
  fade = Approach(fade, 0, 0.05);
  if (still_waits(introbuffer)) return;
  state = flash;
  introbuffer = flash_stays;
}

void obj_introscooter::turn_white() {
  whitefade = Approach(whitefade, 1, 0.1);
  if (!still_waits(introbuffer)) state = dark_again;
}

void obj_introscooter::leave() {
  if (reached(fade, 1)) go_in();  // a frame after the picture has turned black
  fade = Approach(fade, 1, 0.1);
}

void obj_introscooter::go_in() {
  // `leave` calls this again in each frame, so a fade already under way must not be started twice.
  if (exists<obj_fadeout>()) return;
  for (auto& player : all<obj_player>()) {
    player.state = states::victory;  // the state of going in
    player.sprite = player.spr_victory;
  }
  fade_to(room_named("tower_entrancehall"), "A", {.restarttimer = true});
}

void obj_introscooter::draw() {
  // The white stays full to the end, so the black has to be drawn over it.
  draw::cover_view(white, whitefade);
  draw::cover_view(black, fade);
}
