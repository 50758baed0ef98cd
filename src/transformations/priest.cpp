/*
 * Takes a transformation off a player who touches the priest, and sends an angel to him. The form
 * is noted and stripped first, then the priest prays, and only the first such visit to a priest
 * that can pay brings points. The angel flies to the player, hovers over him for a while and
 * leaves, which also ends the prayer.
 */
#include "transformations/priest.h"

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/hen.h"

DEFINE_KIND(obj_priest)
DEFINE_KIND(obj_priesthazard)
DEFINE_KIND(obj_priestangel)

obj_priest::obj_priest() {
  sprite = mask = spr_priest_idle;
  frame_speed = 0.35;
  depth = 1;
}

// Puts the player on his feet, and lets him walk on. In a form whose speed has a sign, `hsp` counts: `movespeed` may
// already be that of the next frame.
static void stand_up(obj_player& player) {
  // Has to be read before the state changes, as the form is lost with it.
  const bool was_signed = speed_is_signed(player.state);
  hand_over(player, states::normal);
  if (!was_signed || player.hsp == 0) return;
  // Splits a signed speed into direction and amount: -6 becomes facing left at 6.
  player.xscale = sign(player.hsp);
  player.movespeed = std::abs(player.hsp);
}

static void strip_form(obj_player& player) {
  // This and the hen test look at the form, so they come before the player stands up.
  if (player.state == states::ghost) notification_push(Notice::priest_met_ghost, {player.ghosttimer, current_room()});
  if (has_hen(player)) create_debris(player.x, player.y - 40, spr_duva_dead);
  stand_up(player);
  player.sprite = player.spr_idle;
  player.dir = player.xscale;
  player.transformationsnd = false;
  make<obj_genericpoofeffect>(player.x, player.y);
}

void obj_priest::touch(obj_player& player) {
  if (!player.is_transformed() || player.beyond_reach()) return;
  // Kept for the notice in pay, since strip_form overwrites the state.
  const int form = player.state;
  strip_form(player);
  pray_for(player);
  if (collect && global.saveroom.add(id())) pay(player, form);  // once a run
}

void obj_priest::pray_for(const obj_player& player) {
  sound_event_one_shot("event:/sfx/pep/pray");
  auto& angel = make<obj_priestangel>(player.x - 540, view.y - 100);  // comes from beyond the view's upper left
  angel.priestID = this;
  angel.playerid = player;
  if (sprite != spr_angelpriest) sprite = spr_priest_pray;  // a priest with wings has one picture only
}

void obj_priest::pay(const obj_player& player, int lost_form) {
  constexpr int points = 500, points_a_topping = 31;  // the screen adds 31 as each topping arrives
  notification_push(Notice::priest_blessed, {current_room(), id(), lost_form});
  if (escape) global.escaperoom.add(id());
  pay_points(x + 16, y, points);
  global.combotime = full_combotime;
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  // Counts 0, 31, 62 and so on up to 496, which makes 17 toppings.
  for (int shown = 0; shown < points; shown += points_a_topping) {
    const Point place{player.x + chance_of_looks.whole(-60, 60), player.y + chance_of_looks.whole(-60, 60)};
    create_collect(place.x, place.y, some_topping(), points_a_topping);
  }
}

obj_priestangel::obj_priestangel() {
  sprite = spr_priestangel;
  frame_speed = 0.35;
  depth = -99;
}

void obj_priestangel::step() {
  if (state == leaves || !playerid) fly_off();
  else fly_to(*playerid);
}

void obj_priestangel::fly_to(const obj_player& player) {
  const Point above{player.x, player.y - 60};
  const double share_of_way = state == comes ? 0.1 : 0.2;  // in a frame
  // Covers a share of what is left: from 540 pixels away, 54 in the first frame and 48.6 in the
  // next. While hovering the share doubles, so the angel keeps closer to a moving player.
  x += (above.x - x) * share_of_way;
  y += (above.y - y) * share_of_way;
  // A share of the rest never quite closes the gap, so 8 pixels count as arrived.
  const bool is_there = std::abs(above.x - x) < 8 && std::abs(above.y - y) < 8;
  // Lets the alarm be set once, on arrival; otherwise hovering would renew it and not end.
  if (state != comes || !is_there) return;
  state = hovers;
  alarms[hover_ends] = 50;
}

void obj_priestangel::fly_off() {
  x += 4;
  y -= 8;
  if (outside_view(10)) destroy(*this);
}

void obj_priestangel::alarm(int) {
  state = leaves;
  // The priest may be gone by now, and one with wings never took the praying picture, so both are
  // tested.
  if (priestID && priestID->sprite == spr_priest_pray) priestID->sprite = spr_priest_idle;
}
