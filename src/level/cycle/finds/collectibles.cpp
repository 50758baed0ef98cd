/*
 * Handles what the player picks up for points, the key, and toppings that fly about. A touch on a
 * `Collectible` leads to `take`, which asks `is_there`, pays, and calls `cheer`; kinds of their
 * own replace those two steps. `global.saveroom` holds the ids of things already taken, which
 * keeps them from being paid twice and removes them when the room starts again. Flying slices and
 * lost toppings are not recorded there.
 */
#include "level/cycle/finds/collectibles.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(Collectible)
DEFINE_KIND(obj_collect)
DEFINE_KIND(obj_bigcollect)
DEFINE_KIND(obj_collectgolf)
DEFINE_KIND(obj_bigcollectgolf)
DEFINE_KIND(obj_escapecollect)
DEFINE_KIND(obj_pizzaslice)
DEFINE_KIND(obj_pizzaloss)
DEFINE_KIND(obj_key)

// The look of a collectible. The icons that fly to the score are smaller: see `some_topping`.
static Sprite random_collectible() {
  return chance.one_of(
      {spr_collect_shroom, spr_collect_cheese, spr_collect_tomato, spr_collect_sausage, spr_collect_pineapple});
}

// ---- Collectibles that lie about ---------------------------------------------------------------

void Collectible::room_start() {
  if (!global.saveroom.holds(id())) return;
  // Hands over place and picture before the removal, so that the secret can still show what lay
  // here.
  for (auto& secret : all<obj_ghostcollectibles>()) secret.ghosts.push_back({x, y, sprite});
  remove(*this);
}

void Collectible::take() {
  // A thing in ice or not yet there stays where it is and is not recorded, so it can be taken
  // later.
  if (in_ice() || !is_there()) return;
  if (global.saveroom.add(id())) {  // false: it was taken earlier, but slept as the room began
    pay_points(x, y, value, sprite);
    cheer();
  }
  remove(*this);
}

void Collectible::cheer() { cheer_small_find(x, y); }

void obj_collect::create() { sprite = random_collectible(); }

obj_bigcollect::obj_bigcollect() {
  sprite = spr_bigcollect;
  value = 100;
}
void obj_bigcollect::cheer() {
  feed_combo(50);  // nearly fills its clock
  sound_event_one_shot_3d("event:/sfx/misc/collectpizza", x, y);
  tv_do_expression(spr_tv_collect);
}

obj_escapecollect::obj_escapecollect() { sprite = spr_escapecollect; }
// The second condition covers a war timer that runs without pizza time.
bool obj_escapecollect::is_there() const { return global.panic || exists<obj_wartimer>(); }
// By now `take` has put the id into `saveroom`, which would keep the thing away for good. When a
// lap begins, `give_back_escape_things` drops from `saveroom` each id that is listed in
// `escaperoom`.
void obj_escapecollect::cheer() {
  global.escaperoom.add(id());  // brings it back on the next lap
  feed_combo();
  scr_sound_multiple("event:/sfx/misc/bellcollect", x, y);
}
void obj_escapecollect::draw() { draw::sprite(sprite, frame, x, y, {.alpha = is_there() ? alpha : 0.5}); }

// ---- Toppings that fly -------------------------------------------------------------------------

void obj_pizzaslice::create() {
  sprite = spr_pizzaslice_collect;
  frame_speed = 0.35;
  alarms[can_be_taken] = 20;  // or the player would catch it as it comes out
}

void obj_pizzaslice::step() {
  // Stops the slice before it is moved, so that it does not slide on after landing.
  if (stands()) hsp = 0;
  scr_collide();
  if (y > room_height() + 100) remove(*this);
}

void obj_pizzaslice::touch(obj_player& player) {
  if (alarms[can_be_taken].running() || !takes_things(player)) return;
  pay_points(x, y, 10, sprite);
  cheer_small_find(x, y);
  remove(*this);
}

void obj_pizzaloss::create() {
  sprite = random_collectible();
  frame_speed = 0.35;
  depth = -10;
  hsp = chance_of_looks.real(-10, 10);
  vsp = chance_of_looks.real(-10, 0);
}

// Moves without any collision, so a lost topping falls through floors. It goes once it is 32 below
// the view, not the room.
void obj_pizzaloss::step() {
  x += hsp;
  y += vsp;
  vsp += grav;
  if (y > view.y + view.height + 32) remove(*this);
}

// ---- The key -----------------------------------------------------------------------------------

obj_key::obj_key() { sprite = spr_key; }

void obj_key::room_start() {
  // Goes without an entry in `saveroom`: this key was not taken, the player merely holds one
  // already.
  if (global.key_inv) return remove(*this);
  Pickup::room_start();
}

// Taking the key puts the player into `keyget`, which would break off any of these forms and
// states.
static bool can_hold_key(const obj_player& player) {
  return !player.is(traits::knight | traits::ghostly) &&
         !player.in(states::bombpep, states::cheeseball, states::cheesepep, states::boxxedpep, states::hurt,
                    states::gotoplayer);
}

void obj_key::touched_by(obj_player& player) {
  if (global.key_inv || !can_hold_key(player)) return;
  global.saveroom.add(id());
  global.key_inv = true;
  // Refills the combo's clock completely, however little was left.
  global.combotime = full_combotime;
  player.key_particles = true;
  constexpr int safe_for = 30;  // frames
  player.alarms[obj_player::safety_ends] = safe_for;
  player.state = states::keyget;
  player.frame = 0;
  sound_event_one_shot("event:/sfx/misc/collecttoppin");
  remove(*this);
}

// ---- Blocks with points in them ----------------------------------------------------------------

void scr_changetoppings() {
  // Without a player the blocks get their usual look. Only blocks that exist at the time of the
  // call are changed, so it has to run after they are made, and again when the character changes.
  const auto* player = first<obj_player1>();
  const bool prankster = player && player->character == "N";
  for (auto& block : all<obj_destroyable2>()) block.sprite = prankster ? spr_halloweensmallblock : spr_destroyable2;
  for (auto& block : all<obj_destroyable2_big>()) block.sprite = prankster ? spr_halloweenbigblock : spr_bigbreakable;
}
