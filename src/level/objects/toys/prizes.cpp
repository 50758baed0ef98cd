/*
 * Handles things that a player uses up: milk, a coin machine with its coin display, terminals that
 * lengthen a countdown, and asteroids. What has been used is kept by id in `global.saveroom`, so
 * that a reward is not given twice or a used thing does not come back. Milk and machine spread
 * their work over several frames: a touch or a bump starts an animation, and its end completes the
 * deal.
 */
#include "level/objects/toys/prizes.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_freemilk)
DEFINE_KIND(obj_weaponmachine)
DEFINE_KIND(obj_pizzacoinindicator)
DEFINE_KIND(obj_nuketerminal)
DEFINE_KIND(obj_asteroid)

// ---- Milk --------------------------------------------------------------------------------------

obj_freemilk::obj_freemilk() {
  sprite = spr_freemilk;
  frame_speed = 0.35;
  depth = 10;
}

void obj_freemilk::touch(obj_player& player) {
  const bool has_eaten_pepper = global.noisejetpack;
  // One player drinks at a time, and only with the pepper's effect still on, since there is
  // nothing else for the milk to end.
  if (!has_eaten_pepper || playerid || player.beyond_reach()) return;
  playerid = player;
  // This state marks him as drinking. `step` watches it, and gives up its hold on him once
  // something else has changed it.
  player.state = states::actor;
  player.show(player.spr_firemouthend);
  player.frame_speed = 0.35;
  player.hsp = player.vsp = 0;
  player.landAnim = false;
  sound_event_one_shot_3d("event:/sfx/pep/cheesejump", player.x, player.y);
  sprite = spr_freemilksuprised;
  frame = 0;
}

static void put_out_pepper(const obj_freemilk& milk) {
  global.noisejetpack = false;
  sound_event_one_shot_3d("event:/sfx/misc/cow", milk.x, milk.y);
}

// The milk shows a number, in place of the icon that `pay_points` sends to the score.
static void pay_for_milk(const obj_freemilk& milk) {
  global.collect += 1000;
  global.combotime = full_combotime;
  make<obj_smallnumber>(milk.x, milk.y).number = "1000";
}

void obj_freemilk::step() {
  // Must come first: otherwise the milk would let go of a player who is already doing something
  // else.
  if (playerid && playerid->state != states::actor) playerid.reset();
  if (!playerid) return;
  constexpr int empty_glass = 9;  // the picture in which the player has drunk up
  // The flag is tested too, because the player shows the late pictures for several frames and the
  // cow should sound once.
  if (playerid->picture() >= empty_glass && global.noisejetpack) put_out_pepper(*this);
  if (!playerid->at_last_frame()) return;
  let_go(*playerid);
  playerid.reset();
  // The id is new only at the first glass, so later ones put out the pepper without paying.
  const bool is_first_time = global.saveroom.add(id());
  if (is_first_time) pay_for_milk(*this);
}

void obj_freemilk::animation_end() { sprite = spr_freemilk; }

// ---- The weapon machine ------------------------------------------------------------------------

obj_weaponmachine::obj_weaponmachine() {
  sprite = spr_weaponmachine;
  visible = true;
}

void obj_weaponmachine::room_start() {
  if (global.saveroom.holds(id())) return remove(*this);
  instance_create_unique<obj_pizzacoinindicator>(x, y);
}

// Looks one move ahead: once the player's head has hit the machine, he no longer rises.
static bool will_hit_from_below(const obj_player& player, const Instance& machine) {
  const bool rises_below = player.vsp < 0 && player.box().top > machine.box().bottom;
  // A player whose top is at 110 below a machine that ends at 100 counts as rising from below; the
  // overlap is then tried at his place in the next frame.
  const double next_y = player.y + player.vsp;
  return rises_below && player.overlaps(machine, player.x, next_y - 1);  // a pixel more: it is enough to touch it
}

void obj_weaponmachine::step() {
  constexpr int price = 4;
  const bool runs = frame_speed > 0, is_paid = global.pizzacoin >= price;
  const auto* player = first<obj_player1>();
  // A machine that already runs takes no more coins, so one purchase costs 4 even if he stays
  // against it.
  if (runs || !is_paid || !player || !will_hit_from_below(*player, *this)) return;
  global.pizzacoin -= price;
  // The speed doubles as the sign that the machine has been paid. Its animation now runs to the
  // end, where the machine is saved as used and removed.
  frame_speed = 0.35;
}

void obj_weaponmachine::animation_end() {
  global.saveroom.add(id());
  remove(*this);
}

void obj_pizzacoinindicator::draw() {
  const auto* player = first<obj_player1>();
  // The display outlives the machine but shows nothing once no machine is left.
  if (!player || !exists<obj_weaponmachine>()) return;
  // The coin changes its picture every 4 frames by the common clock, as this object has no
  // animation of its own.
  draw::sprite(spr_pizzacoin, frame_clock.frame() / 4 % spr_pizzacoin->frames, player->x - 18, player->y - 90);
  draw::pen.font = global.smallnumber_fnt.get();
  draw::pen.align_y = draw::Align::middle;
  draw::text(player->x + 4, player->y - 90, std::to_string(global.pizzacoin));
}

// ---- Terminals and asteroids -------------------------------------------------------------------

obj_nuketerminal::obj_nuketerminal() {
  sprite = spr_nuketerminal;
  frame_speed = 0.1;
  depth = 1;
}
void obj_nuketerminal::add_touched_by() {
  add_touched_rows<obj_nuketerminal, obj_player, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox>();
}

void obj_nuketerminal::room_start() {
  // A broken terminal is destroyed again on return, which clears its tiles too. Its id is already
  // saved, so `destroyed` stops before the time and the debris.
  if (global.saveroom.holds(id())) destroy(*this);
}

void obj_nuketerminal::destroyed() {
  scr_destroy_tiles(*this, "Tiles_1");
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  instance_create_unique<obj_wartimer>(x, y);
  // The line above makes sure that there is a timer to find. The seconds are added to what it
  // still has to add, so two terminals broken together both count: 1 minute and 30 seconds add 90.
  first<obj_wartimer>()->addseconds += minutes * 60 + seconds;  // the timer rings as it adds them
  for (int piece = 0; piece < spr_warterminal_debris->frames; ++piece)
    create_debris(x + cell, y + cell, spr_warterminal_debris).frame = piece;
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  notification_push(Notice::block_broken, {current_room()});
}

obj_asteroid::obj_asteroid() { sprite = spr_asteroid; }

void obj_asteroid::touched_by(obj_player& player) {
  // In any other state the touch does nothing, and the asteroid stays.
  if (player.state == states::rocket) destroy(*this);
}

void obj_asteroid::destroyed() {
  global.saveroom.add(id());
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  for (int i = 0; i < 2; ++i) sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);  // two at once are louder
  pay_for_piece(100, {x, y}, full_combotime);
  if (auto* camera = first<obj_camera>()) camera->healthshaketime = 30;  // the older HUD shakes
  shake(4, 4);
  notification_push(Notice::counted_block_broken, {own_kind()});
  for (int i = 0; i < 10; ++i) {
    // The pieces start scattered around the asteroid and all fly upwards at first, since a
    // negative speed points up.
    const Point place = somewhere_near(*this, 100);
    auto& piece = create_debris(place.x, place.y, spr_asteroid_debris);
    piece.vsp = chance_of_looks.whole(-14, -6);
  }
}
