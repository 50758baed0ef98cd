/*
 * Swaps a walking player with the rider at one rat, lets the hen fly off, and drops another rat on
 * the ground. The dropped rat looks at the first player in every step: it hangs behind and below
 * him until it is kicked, then falls until it lands or leaves the room. That destroys it, and its
 * destruction leaves the dust and the dead rat.
 */
#include "attic/player/older_companions.h"

#include "frame/utilities.h"
#include "level/objects/blocks/strong_blocks.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/hen.h"

DEFINE_KIND(obj_brickvavevar)
DEFINE_KIND(obj_mortflyaway)
DEFINE_KIND(obj_ratmountgroundpound)

obj_mortflyaway::obj_mortflyaway() {
  sprite = spr_mortflyaway;
  frame_speed = 0.35;
  hsp = 4;
}

void obj_mortflyaway::step() {
  x += hsp * facing();
  y += vsp;
  // The gain is 0.1 a frame, so the way from 4 to 6 takes 20 frames.
  hsp = Approach(hsp, 6, 0.1);  // ahead
  vsp = Approach(vsp, -12, 0.1);
  const bool has_new_hen = exists<obj_duva>();
  if (has_new_hen) make<obj_genericpoofeffect>(x, y);
  if (has_new_hen || outside_room()) remove(*this);
}

obj_brickvavevar::obj_brickvavevar() { sprite = spr_brickvavevar; }

void obj_brickvavevar::touch(obj_player& player) {
  if (player.key_up2 && player.in(states::normal, states::ratmount))
    hand_over(player, player.state == states::normal ? states::ratmount : states::normal);
}

void obj_ratmountgroundpound::create() {
  FlungRat::create();
  sprite = spr_ratmountgroundpound;
  vsp = 10;
}

void obj_ratmountgroundpound::step() {
  arm();
  const auto* rider = first<obj_player1>();
  // With no first player there is nobody to hang from, so the rat falls even if nothing has kicked
  // it.
  if (rider && !kicked) hang_below(*rider);
  else fall();
}

void obj_ratmountgroundpound::hang_below(const obj_player& rider) {
  x = rider.x - 10 * rider.xscale;
  y = rider.y + 60;
}

// The rat breaks what it falls on, also metal.
void obj_ratmountgroundpound::fall() {
  // Looks one pixel beyond this frame's fall, and comes before the collision, so that blocks are
  // gone before they can stop the rat.
  scr_destroy_destructibles(*this, 0, vsp + 1);
  for (auto& metal : all_touching<obj_metalblock>(x, y + vsp + 1)) destroy(metal);
  scr_collide();
  if (grounded || outside_room()) destroy(*this);
}

void obj_ratmountgroundpound::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) box.baddieID->be_killed();
}

void obj_ratmountgroundpound::destroyed() {
  create_particle(x, y, Puff::groundpound);
  auto& rat = crash();
  rat.sprite = spr_ratmountgroundpound_dead;
  rat.vsp = -4;
}
