/*
 * Sells a floor's boss door. An invisible spot waits where the door will stand: it turns into the
 * door at once if the save says so, and otherwise brings the seller, who flies in when the player
 * first comes near and already stands there on later visits. The seller checks the player's money
 * and calls back to the spot, which saves the purchase and replaces itself with the door, while
 * the seller flies off.
 */
#include "level/cycle/hub/seller.h"

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/hub/notice.h"
#include "level/cycle/run/run.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_radav_forsale)
DEFINE_KIND(obj_radav)

static Ini& saved() { return savesystem().ini_str; }

// ---- The spot for a boss door ------------------------------------------------------------------

obj_radav_forsale::obj_radav_forsale() : gate_sprite(spr_bossdoor1), bgsprite(spr_gatebg_default) {
  mask = spr_bossdoor1;
  visible = false;
}

void obj_radav_forsale::room_start() {
  if (global.panic) return remove(*this);
  if (boss_door_is_bought(save)) return become_door(stands);
  if (spare_money() >= price()) make<obj_mrsticknotification>();
  met = saved().flag(save, "first");
  if (met) call_seller();  // the seller waits at the spot
}

void obj_radav_forsale::step() {
  const auto* player = first<obj_player1>();
  // `y` grows downwards, so this leaves out a player more than 100 above the spot's corner,
  // however near he is.
  const bool player_comes = player && distance(*this, *player) <= 300 && player->y > y - 100;
  if (met || !player_comes) return;
  // Set at once, so that the next step does not call a second seller; the flag in the save does
  // the same for later visits.
  met = true;
  saved().set(save, "first", 1);
  gamesave_async_save();
  call_seller().fly_in();
}

obj_radav& obj_radav_forsale::call_seller() {
  auto& seller = make<obj_radav>(x + 50, y + 50);  // the middle of the door
  seller.spot = this;
  return seller;
}

// `become_door` has to come last, because it removes the spot. The price goes into the save and
// also onto `pigreduction`, from which the seller's price tag works out the money left.
void obj_radav_forsale::be_bought() {
  saved().set(save, "unlocked", 1);
  saved().set(save, "reduction", price());
  gamesave_async_save();
  global.pigreduction += price();
  sound_event_one_shot("event:/sfx/misc/kashing");
  destroy_all<obj_mrsticknotification>();
  become_door(falls_in);
}

void obj_radav_forsale::become_door(DoorComes how) {
  const bool leads_to_a_hall = is_top_floor(current_room());  // and not at once into the fight
  obj_door& door = leads_to_a_hall ? make<obj_door>(x, y) : make<obj_bossdoor>(x, y);
  door.targetRoom = targetRoom;
  door.group_arr = group_arr;
  if (auto* gate = door.as<obj_bossdoor>()) {
    gate->sprite = gate_sprite;
    gate->bgsprite = bgsprite;
    gate->save = save;
    if (how == falls_in) gate->drop_from_above();
  } else if (how == falls_in) {
    create_particle(x + 50, y + 50, Puff::poof);  // a plain door does not fall
  }
  // Called by hand, once the door has its room, its texture groups and, if it is a boss door, its
  // sprites and section.
  door.room_start();
  remove(*this);
}

// ---- The seller --------------------------------------------------------------------------------

obj_radav::obj_radav() {
  sprite = spr_radav_idle;
  mask = spr_mrdizade_idle;  // wider than the seller, so that the player need not stand inside him
  frame_speed = 0.25;
  depth = 10;
}

static constexpr int comes_from = 400;  // pixels above the spot

void obj_radav::fly_in() {
  state = coming;
  sprite = spr_radav_fly;
  y = start_y - comes_from;
  sound_event_one_shot("event:/sfx/misc/mrstickhat");
}

void obj_radav::step() {
  if (state == waiting) return serve();
  ++flown;
  if (state == coming) fly_to_spot();
  else fly_away();
}

// Sways down to the spot, slower and slower.
void obj_radav::fly_to_spot() {
  constexpr int frames_down = 100;
  // After 50 of the 100 frames this is 0.5: he is 400 * 0.25 = 100 above the spot and sways by 25
  // at most. At frame 100 it is 0, so he lands exactly on his starting place.
  const double to_go = 1 - flown / double{frames_down};  // share of the flight
  x = start_x + std::sin(flown * 0.12) * 50 * to_go;
  y = start_y - comes_from * to_go * to_go;
  if (flown < frames_down) return;
  state = waiting;
  sprite = spr_radav_idle;
}

void obj_radav::fly_away() {
  if (flown == 12) sprite = spr_radav_fly;  // until then the seller laughs
  x += flown * 0.25;
  y -= flown * 0.15;
  if (outside_view(100)) remove(*this);
}

void obj_radav::serve() {
  const auto* player = first<obj_player1>();
  if (!player || !spot) return;
  // Made on the first waiting step, so no arrow shows during the flight, and `sell` can count on
  // having one to remove.
  if (!arrow) arrow = scr_create_uparrowhitbox(*this);
  draw_scale_x = player->x < x ? -1 : 1;
  const bool asks = player->grounded && player->key_up2 && overlaps(*player) && !leaving_room();
  if (!asks) return;
  frame = 0;
  if (spare_money() >= spot->price()) return sell();
  sprite = spr_radav_refuse;
  sound_event_one_shot_3d("event:/sfx/voice/mrstick", x, y);
}

void obj_radav::sell() {
  spot->be_bought();
  remove(*arrow.get());
  state = leaving;
  // A flight in has left this at 100. `fly_away` must count from 0, both to reach frame 12 and to
  // set off slowly.
  flown = 0;
  sprite = spr_radav_laugh;
  sound_event_one_shot_3d("event:/sfx/voice/mrsticklaugh", x, y);
}

void obj_radav::animation_end() {
  if (sprite == spr_radav_refuse) sprite = spr_radav_idle;
}

void obj_radav::draw() {
  draw_self();
  if (state != waiting || !spot || !touching<obj_player1>()) return;
  const int price = spot->price();
  // The counter's figures, because spare_money() reads the whole save, which is too slow for every frame
  const int spare = global.pigtotal - global.pigreduction;
  // The tag hangs on the side away from the player: with him on the right, `draw_scale_x` is 1 and
  // the tag lies 90 to the left.
  const double tag_x = x - 90 * draw_scale_x, tag_y = y - 50 + Wave(-3, 3, 1, 0);
  draw::sprite(spr_stickmoney, 0, tag_x, tag_y - 28);
  draw_money(tag_x, tag_y, price, spare < price ? Colour{255, 110, 110} : white);
}
