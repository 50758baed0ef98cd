/*
 * Changes the player's character, outfit and hat, carries out what a slap does to the thing it
 * hits, lets the hen fly off, swaps between walking and riding the rat, and steers the enemies'
 * anger. The rat that is thrown down goes through three stages: it hangs below the rider until
 * `kicked` is set, then falls and breaks what lies beneath, and leaves a dead rat when it is
 * destroyed. `scr_heatup` and `scr_heatdown` change the shared globals first, because `show_heat`
 * reads them.
 */
#include "attic/player/leftovers.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/older_hand.h"
#include "player/core/effects.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/hen.h"

DEFINE_KIND(obj_characterswitch)
DEFINE_KIND(obj_dresser)
DEFINE_KIND(obj_cowboyhat)
DEFINE_KIND(obj_slaphitbox)
DEFINE_KIND(obj_brickvavevar)
DEFINE_KIND(obj_mortflyaway)
DEFINE_KIND(obj_ratmountgroundpound)

// ---- Clothes and characters --------------------------------------------------------------------

obj_characterswitch::obj_characterswitch() { sprite = spr_characterswitch; }

void obj_characterswitch::touch(obj_player& player) {
  player.character = player.character == "P" ? "N" : "P";
  player.scr_characterspr();
  scr_changetoppings();
  destroy(*this);
}

obj_dresser::obj_dresser() { sprite = spr_dresser; }

void obj_dresser::step() {
  auto* player = touching<obj_player1>();
  if (!player || !player->key_up2) return;
  constexpr int outfits = 6;
  player->paletteselect = player->paletteselect < outfits ? player->paletteselect + 1 : 1;
}

obj_cowboyhat::obj_cowboyhat() {
  sprite = spr_cowboyhat;
  depth = -10;
  visible = false;
}

void obj_cowboyhat::create() { global.cowboyhat = false; }

void obj_cowboyhat::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  x = player->x;
  const double head = player->sprite->box.top + player->sprite->origin_y;  // from the top of his picture
  // The hat follows the top of the pose's box: a box that begins 10 pixels lower in the picture
  // brings the hat 10 pixels down.
  y = player->y + head - 40;
  scale_x = player->xscale;
  visible = global.cowboyhat && !player->is(traits::knight) && current_room() != "rank_room";
}

// ---- The slap ----------------------------------------------------------------------------------

void obj_slaphitbox::touch(obj_glassblock& glass) {
  destroy(glass);
  destroy(*this);
}

void obj_slaphitbox::touch(obj_grabbiehandOLD& hand) {
  // A hand that is already reacting is left alone, so touching it over several frames does not
  // start the gesture again.
  if (hand.phase != obj_grabbiehandOLD::waits) return;
  hand.phase = obj_grabbiehandOLD::thumbingup;
  hand.delay = 5;
  hand.frame = 0;
  hand.scale_x = -scale_x;
  make<obj_bangeffect>(hand.x, hand.y);
}

void obj_slaphitbox::touch(obj_cheeserobot& pot) {
  auto* player = first<obj_player1>();
  // A pot that is already held is passed over, or the player would start to lift it again.
  if (!player || pot.state == states::grabbed) return;
  make<obj_punchdust>(player->x + 40 * player->xscale, player->y);
  pot.state = states::grabbed;
  pot.grabbedby = 1;  // the first player
  player->state = states::grab;
  player->show(player->spr_haulingstart);
  remove(*this);
}

// ---- Hen and rat -------------------------------------------------------------------------------

obj_mortflyaway::obj_mortflyaway() {
  sprite = spr_mortflyaway;
  frame_speed = 0.35;
  hsp = 4;
}

void obj_mortflyaway::step() {
  x += hsp * facing();
  y -= vsp;  // here, vsp is the speed at which it rises
  // The forward speed goes from 4 to 6 in 20 steps, while the rise goes on gaining up to 12, so
  // the path bends upwards.
  hsp = Approach(hsp, 6, 0.1);
  vsp = Approach(vsp, 12, 0.1);
  const bool has_new_hen = exists<obj_duva>();
  if (has_new_hen) make<obj_genericpoofeffect>(x, y);
  if (has_new_hen || outside_room()) remove(*this);
}

obj_brickvavevar::obj_brickvavevar() { sprite = spr_brickvavevar; }

void obj_brickvavevar::touch(obj_player& player) {
  // Only two states get past the check, so whatever is not `normal` here is `ratmount`, and a
  // press swaps the one for the other.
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
  // Without a first player it falls at once, as if kicked.
  if (rider && !kicked) {  // the rat still hangs below his feet
    x = rider->x - 10 * rider->xscale;
    y = rider->y + 60;
    return;
  }
  // Clears the way before `scr_collide`, or the rat would be stopped by blocks that it is about to
  // smash. The reach is one pixel more than the speed: 11 at a `vsp` of 10.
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

// ---- The enemies' anger ------------------------------------------------------------------------

static constexpr int raging_style = 2;  // from this `stylethreshold` on, enemies rage

static void show_heat(const std::string& message) {
  for (auto& copy : all<obj_heatafterimage>()) copy.visible = global.baddierage;
  for (auto& television : all<obj_tv>()) {
    television.message = message;
    television.showtext = true;
    television.alarms[obj_tv::shout_ends] = 200;
  }
}

void scr_heatup() {
  ++global.baddiespeed;
  // Below 2 the anger stays as it was: at 1, heating up raises only the speed, while
  // `scr_heatdown` ends the anger.
  if (global.stylethreshold >= raging_style) global.baddierage = true;
  show_heat(lang_get_value("shout_heatup"));
}

void scr_heatdown() {
  --global.baddiespeed;
  if (global.stylethreshold < raging_style) global.baddierage = false;
  if (exists<obj_baddie>()) show_heat(lang_get_value("shout_heatdown"));
}
