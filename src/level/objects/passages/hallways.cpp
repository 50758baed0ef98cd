/*
 * Moves players who touch a way out, or the start of a loop. Both hallways ask lets_in, pin the
 * player with hold and then call lead_out, which begins the departure only if none is under way. A
 * loop changes just the player's coordinates within the room. A pit pins the player by itself and
 * sets the target without an Arrival.
 */
#include "level/objects/passages/hallways.h"

#include "frame/marks.h"
#include "level/cycle/run/run.h"
#include "sprites.h"

DEFINE_KIND(Hallway)
DEFINE_KIND(obj_hallway)
DEFINE_KIND(obj_verticalhallway)
DEFINE_KIND(obj_loophallway)
DEFINE_KIND(obj_pitfall)

// ---- Hallways ----------------------------------------------------------------------------------

bool Hallway::lets_in() const {
  // Player 1's state decides for all players; without a player 1, this test does not close the
  // hallway.
  const auto* leader = first<obj_player1>();
  const bool ignores_hallways = leader && leader->in(states::debugstate, states::backtohub);
  return leads_elsewhere() && !exists<Interlude>() && !ignores_hallways;
}

// The first touch fixes the spot for good. The hallway has just one, so a second player who
// touches it is put there, too.
void Hallway::hold(obj_player& player) {
  if (!savedposition) {
    savedposition = true;
    savedx = player.x;
    savedy = player.y;
  }
  player.x = savedx;
  player.y = savedy;
}

void Hallway::lead_out(const obj_player& player, const Arrival& arrives) {
  // Touches go on while the room is being left; without this test, each would play the sound and
  // start the departure again.
  if (leaving_room()) return;
  send_players(arrives);
  sound_event_one_shot("event:/sfx/misc/door");
  fade_out(player);
}

obj_hallway::obj_hallway() { sprite = spr_hallway; }

void obj_hallway::touch(obj_player& player) {
  if (!lets_in()) return;
  hold(player);
  lead_out(player, {.by = Arrival::hallway, .direction = sign(scale_x)});
}

obj_verticalhallway::obj_verticalhallway() { sprite = spr_verticalhallway; }

// Lets a climber go on in the next room, close to his wall.
static void keep_climbing(obj_player& player) {
  player.verticalbuffer = 10;
  player.arrives.wallspeed = player.wallspeed;
  player.x = std::floor(player.x);
  const int to_wall = player.facing();
  // Goes pixel by pixel until the next one is solid; the room's width ends the search if there is
  // no wall.
  for (int i = 0; i < room_width() && !player.scr_solid(player.x + to_wall, player.y); ++i) player.x += to_wall;
}

void obj_verticalhallway::touch(obj_player& player) {
  if (!lets_in()) return;
  hold(player);
  // The place as a share of the width: 16 pixels right of x in a shaft 64 wide gives 0.25.
  const double across = (player.x - x) / box().columns();
  lead_out(player, {.by = Arrival::shaft, .direction = sign(scale_y), .across = across, .vsp = player.vsp});
  if (player.state == states::climbwall) keep_climbing(player);
}

// ---- Loops -------------------------------------------------------------------------------------

obj_loophallway::obj_loophallway() {
  sprite = spr_loophallway;
  visible = false;
}

// The last one, if there are several.
const obj_loophallway* obj_loophallway::other_end() const {
  const obj_loophallway* last = nullptr;
  for (const auto& piece : all<obj_loophallway>())
    if (piece.start != start) last = &piece;
  return last;
}

std::string obj_loophallway::complaint() const { return other_end() ? "" : "has no other end"; }

void obj_loophallway::touch(obj_player& player) {
  // Only the start piece moves anyone, so the player is not sent straight back from the other end.
  const obj_loophallway* end = start ? other_end() : nullptr;
  if (!end) return;
  // The height carries over as a share: 50 below the top of a piece 100 high is 0.5, which in an
  // end 200 high gives 100, less 1.
  const double share_of_height = (player.y - y) / box().rows();
  player.x = end->x + end->box().columns() / 2.0;
  player.y = end->y + end->box().rows() * share_of_height - 1;
}

// ---- Pits --------------------------------------------------------------------------------------

obj_pitfall::obj_pitfall() { sprite = spr_pitfall; }

void obj_pitfall::touch(obj_player& player) {
  if (!leads_elsewhere() || exists<Lockdown>()) return;
  player.x = x;
  // Done before the test for leaving, so the player stays at the bottom of the pit while the
  // screen darkens.
  player.y = box().bottom + 1 - floor_below;
  if (leaving_room()) return;
  set_target();
  player.frame = 0;
  if (player.state == states::machslide) player.state = states::normal;
  fade_out(player);
}
