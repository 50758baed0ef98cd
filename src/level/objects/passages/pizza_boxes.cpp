#include "level/objects/passages/pizza_boxes.h"

#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_covers.h"
#include "level/objects/passages/fade.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_boxofpizza)

obj_boxofpizza::obj_boxofpizza() { sprite = spr_boxofpizza; }

void obj_boxofpizza::room_start() {
  Passage::room_start();
  const bool is_covered = touching<obj_secrettile>();
  if (!is_covered) depth = -8;  // in front of the players
}

// The box lies in the floor or in the ceiling, and its marker in the cell beside it.
Box obj_boxofpizza::reach() const {
  Box reach = box();
  --reach.top;
  ++reach.bottom;
  return reach;
}

// Whether the player would touch the box if he were so many pixels lower.
static bool would_touch(const obj_player& player, const obj_boxofpizza& box, double lower) {
  return player.overlaps(box, player.x, player.y + lower);
}

// The player has to stand right on a box in the floor.
static bool dives_into(const obj_player& player, const obj_boxofpizza& box) {
  if (!would_touch(player, box, 1) || player.touching<obj_destructibles>(player.x, player.y + 1)) return false;
  return player.in(states::crouchslide, states::freefall, states::freefallland) ||
         (player.key_down && player.in(states::crouch, states::machroll, states::tumble));
}

// The player gets into a box in the ceiling from ten pixels below it, if he holds up. A super jump needs no key, but
// has to hit the box.
static bool jumps_into(const obj_player& player, const obj_boxofpizza& box) {
  if (!would_touch(player, box, -10) || player.touching<obj_destructibles>(player.x, player.y - 1)) return false;
  const bool strikes_upwards = player.state == states::punch && player.sprite == player.spr_breakdanceuppercut;
  const bool can_climb_in = strikes_upwards || player.is(traits::plain | traits::walks_in);
  if (can_climb_in && player.key_up) return true;
  return player.in(states::Sjump, states::Sjumpland) && would_touch(player, box, -1);
}

void obj_boxofpizza::step() {
  const bool race_is_on = global.horse;
  if (race_is_on || !leads_on()) return;
  for (auto& player : all<obj_player>()) {
    const bool enters = lies_in_floor() ? dives_into(player, *this) : jumps_into(player, *this);
    if (enters && !exists<obj_fadeout>()) take_in(player);
  }
}

void obj_boxofpizza::take_in(obj_player& player) {
  send_players({.by = Arrival::box});
  sound_event_one_shot_3d("event:/sfx/pep/box", player.x, player.y);
  centre_view();
  player.state = states::door;
  player.x = x;
  depth = lies_in_floor() ? -10 : -8;  // in front of the players
  if (lies_in_floor()) {
    player.show(player.spr_downpizzabox);
  } else {
    player.show(player.spr_uppizzabox);
    player.y = y + 24;
    for (auto& each : all<obj_player>()) each.vsp = 0;  // all go through the box together
  }
}
