#include "story/story_props.h"

#include "engine/draw.h"
#include "global.h"
#include "level/cycle/story_flags.h"
#include "level/objects/blocks/factory_gate.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "presentation/scenery/decorations.h"
#include "sprites.h"

DEFINE_KIND(obj_actor)
DEFINE_KIND(obj_phonebooth)
DEFINE_KIND(obj_laundrymachine)
DEFINE_KIND(obj_factorysensor)

// ---- A figure in a scene -----------------------------------------------------------------------

void obj_actor::draw() {
  if (!use_palette) return draw_self();
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint,
                                     .alpha = alpha, .effect = clothes(spr_palette, paletteselect)});
}

// ---- The phone ---------------------------------------------------------------------------------

obj_phonebooth::obj_phonebooth() {
  sprite = spr_phone;
  scale_x = -1;
  frame_speed = 0.35;
  depth = 50;
}

void obj_phonebooth::step() {
  const bool rings = sprite == spr_phone;
  if (!rings || !touching<obj_player>()) return;
  sprite = spr_phonepicked;
  for (auto& player : all<obj_player>()) {
    player.hsp = player.movespeed = 0;
    player.state = states::backbreaker;  // holds this pose until the jump key is pressed
    player.sprite = spr_player_phoneidle;
  }
}

// ---- The laundry machine -----------------------------------------------------------------------

obj_laundrymachine::obj_laundrymachine() {
  sprite = spr_laundrymachine;
  depth = 50;
}

// The machine washes the hat of the tower's hat story: "hat2" tells that the player has it, "hat3" that it is clean.
void obj_laundrymachine::step() {
  frame_speed = electricity ? 0.35 : 0;
  const auto* player = touching<obj_player>();
  const bool is_flooded = touching<obj_hubwater>(), can_wash = electricity && !is_flooded;
  if (!can_wash || !player || !player->key_up) return;
  if (story_knows(global.hatcutscene2)) tell_story(global.hatcutscene3);
}

// ---- The factory's sensor ----------------------------------------------------------------------

void obj_factorysensor::create() {
  sprite = spr_factorysensor;
  frame_speed = 0.05;
  depth = 50;
  graffiti = story_knows(global.factorygraffiti);
}

void obj_factorysensor::step() {
  watch_gates();
  be_sprayed();
}

// The gates shut when a player has passed to the right, and open when he is back on the left.
bool obj_factorysensor::wants_gates_shut() const {
  if (graffiti) return false;  // the sensor sees nobody
  bool is_one_on_the_left = false;
  for (const auto& player : all<obj_player>()) {
    if (!check_player_coop(player)) continue;
    if (player.x > box().right) return true;
    if (player.x < box().left) is_one_on_the_left = true;
  }
  return closed && !is_one_on_the_left;
}

void obj_factorysensor::watch_gates() {
  const bool shut = wants_gates_shut();
  if (shut == closed) return;
  closed = shut;
  for (auto& gate : all<obj_factorygate>()) {
    if (closed) gate.close();
    else gate.open();
  }
}

// A player who taunts before the sensor sprays its eye, once he has found the paint.
void obj_factorysensor::be_sprayed() {
  auto* player = touching<obj_player>();
  if (graffiti || !player || player->state != states::backbreaker) return;
  if (!story_knows(global.graffiticutscene)) return;
  player->state = states::graffiti;
  player->show(player->spr_victory);
  graffiti = true;
  tell_story(global.factorygraffiti);
}
