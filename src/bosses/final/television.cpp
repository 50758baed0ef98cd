/*
 * Flies a thrown television through the arena by its own rules until a blow makes it ordinary
 * junk. While it is neither thrown as junk nor struck, `step()` turns it at walls and lets it
 * bounce off the floor; after that `obj_junk::step()` takes over. An alarm that winds itself up
 * again leaves red copies behind it. Once `thrown` is set, its touch no longer hurts the player.
 */
#include "bosses/final/television.h"

#include "bosses/fight/boss_effects.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/moveset/throw.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadazportrait)

static constexpr double rise_of_television = -18;  // `vsp` when it is thrown, and after each bounce

obj_zadivadazportrait::obj_zadivadazportrait() {
  sprite = mask = spr_zadivadaz_TVprojectile;
  unpickable = true;
  depth = -10;
  vsp = rise_of_television;
}

void obj_zadivadazportrait::create() {
  frame_speed = 0.35;
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadazportrait::alarm(int) {
  leave_red_copy(*this);
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadazportrait::step() {
  const bool is_struck = touching<obj_swordhitbox>();  // by a finishing blow
  if (thrown || is_struck) return obj_junk::step();
  // From the first fall on the depth stays 0, as no bounce sets it back to -10.
  if (vsp > 0) depth = 0;
  if (sprite == spr_zadivadaz_TVprojectilebounce && at_last_frame()) sprite = spr_zadivadaz_TVprojectile;
  // Looks ahead before `hsp` is set, so that a turn counts in this same frame.
  if (scr_solid(x + dir * spd, y)) {
    sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
    dir = -dir;
  }
  if (stands()) bounce();
  hsp = dir * spd;
  scr_collide();
}

// Counts before it tests: three landings take `bounces` from 3 to 0 and fling it up again, and the
// fourth makes it -1 and breaks it.
void obj_zadivadazportrait::bounce() {
  --bounces;
  if (bounces < 0) {
    for (int i = 0; i < 3; ++i) create_debris(x, y, spr_zadivadaz_TVprojectile).frame = i;
    return remove(*this);
  }
  sound_event_one_shot_3d("event:/sfx/zadivadaz/tvbounce", x, y);
  shake(3, 5);
  vsp = rise_of_television;
  show(spr_zadivadaz_TVprojectilebounce);
}

void obj_zadivadazportrait::touch(obj_player& player) {
  const bool dashes_through = player.state == states::handstandjump;  // a grab dash, which cannot take hold of it
  const bool is_safe = player.is(traits::knight) || dashes_through;
  if (!thrown && !is_safe) player.scr_hurtplayer(*this);
}

// The television wears the player's colours.
void obj_zadivadazportrait::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.effect = clothes(spr_player_palette, player ? player->paletteselect : 1)});
}
