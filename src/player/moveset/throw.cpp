// The finishing blow, which throws the enemy that the player carries. The enemy flies off by itself as soon as the fist
// has landed: see enemies/framework/held.cpp.

#include "player/moveset/throw.h"

#include "frame/utilities.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_swordhitbox)

static constexpr double slides_back = 4;  // pixels a frame, once the fist has landed

// Slows the player down until the fist lands, and then throws him back. A throw out of a whirl does so at once.
static double next_speed_of_blow(const obj_player& player) {
  constexpr int fist_lands = 4;  // the picture
  const bool recoils = player.picture() >= fist_lands || player.sprite == player.spr_swingdingend;
  return recoils ? Approach(player.movespeed, -slides_back * player.xscale, 0.5) : Approach(player.movespeed, 0, 1);
}

void obj_player::scr_player_finishingblow() {
  hsp = movespeed;  // which has a sign in this state
  movespeed = next_speed_of_blow(*this);
  if (picture() == 0 && !exists<obj_swordhitbox>()) make<obj_swordhitbox>(x, y).playerid = this;
  frame_speed = 0.4;
  landAnim = false;
  const bool slides_ahead = grounded && xscale * movespeed > 3;
  if (slides_ahead && !exists<obj_dashcloud2>()) make<obj_dashcloud2>(x, y).scale_x = xscale;
  leave_copy();
  if (!at_last_frame()) return;
  state = states::normal;
  movespeed = 0;
  drift_back(*this, slides_back);
}

void obj_swordhitbox::create() { sprite = spr_swordhitbox; }

void obj_swordhitbox::step() {
  const bool strikes =
      playerid && (playerid->in(states::finishingblow, states::parry) || playerid->sprite == spr_knightpep_attack);
  if (!strikes) return destroy(*this);
  scale_x = playerid->xscale;
  x = playerid->x;
  y = playerid->y;
}
