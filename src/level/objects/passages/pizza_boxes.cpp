// Ways out in the floor and in the ceiling: pizza boxes and pits.

#include "frame/marks.h"
#include "global.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/hallways.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_boxofpizza)
DEFINE_KIND(obj_pitfall)

// ---- Pizza boxes -------------------------------------------------------------------------------

obj_boxofpizza::obj_boxofpizza() { sprite = spr_boxofpizza; }

void obj_boxofpizza::room_start() {
  Passage::room_start();
  const bool is_covered = touching<obj_secrettile>();
  if (!is_covered) depth = -8;
}

// The box lies in the floor or in the ceiling, and its marker in the cell beside it.
Box obj_boxofpizza::reach() const {
  Box reach = box();
  --reach.top;
  ++reach.bottom;
  return reach;
}

static bool would_touch(const obj_player& player, const obj_boxofpizza& box, double down) {
  return player.overlaps(box, player.x, player.y + down);
}

// The player has to stand right on a box in the floor.
static bool dives_into(const obj_boxofpizza& box, const obj_player& player) {
  if (!would_touch(player, box, 1) || player.touching<obj_destructibles>(player.x, player.y + 1)) return false;
  return player.in(states::crouchslide, states::freefall, states::freefallland) ||
         (player.key_down && player.in(states::crouch, states::machroll, states::tumble));
}

// The player reaches a box in the ceiling from ten pixels below. A super jump has to hit it.
static bool jumps_into(const obj_boxofpizza& box, const obj_player& player) {
  if (!would_touch(player, box, -10) || player.touching<obj_destructibles>(player.x, player.y - 1)) return false;
  const bool can_climb_in = player.is(traits::plain | traits::walks_in) ||
                            (player.state == states::punch && player.sprite == player.spr_breakdanceuppercut);
  if (player.key_up && can_climb_in) return true;
  return player.in(states::Sjump, states::Sjumpland) && would_touch(player, box, -1);
}

void obj_boxofpizza::step() {
  if (global.horse || !leads_on()) return;
  const bool lies_in_floor = scale_y > 0;
  for (auto& player : all<obj_player>()) {
    const bool enters = lies_in_floor ? dives_into(*this, player) : jumps_into(*this, player);
    if (enters && !exists<obj_fadeout>()) take_in(player);
  }
}

void obj_boxofpizza::take_in(obj_player& player) {
  send_players({.by = Arrival::box});
  sound_event_one_shot_3d("event:/sfx/pep/box", player.x, player.y);
  if (auto* camera = first<obj_camera>()) camera->chargecamera = 0;
  player.state = states::door;
  player.x = x;
  const bool lies_in_floor = scale_y > 0;
  if (lies_in_floor) {
    depth = -10;
    player.show(player.spr_downpizzabox);
  } else {
    depth = -8;
    player.show(player.spr_uppizzabox);
    player.y = y + 24;
    for (auto& each : all<obj_player>()) each.vsp = 0;  // all go through the box together
  }
}

// ---- Pits --------------------------------------------------------------------------------------

obj_pitfall::obj_pitfall() { sprite = spr_pitfall; }

void obj_pitfall::touch(obj_player& player) {
  if (!leaves_room() || exists<Lockdown>()) return;
  player.x = x;
  player.y = box().bottom + 1 - floor_below;
  if (leaving_room()) return;
  for (auto& each : all<obj_player>()) set_target(each);
  player.frame = 0;
  if (player.state == states::machslide) player.state = states::normal;
  fade_out(player);
}
