/*
 * Puts a player into his climbing state, either from `touch` when he presses up or from `step`
 * when he crouches at the top and presses down. Both ways end in `begin_climb`, which sets the
 * state and lines him up; the virtual methods decide who may climb and at which x.
 */
#include "level/objects/movers/ladders.h"

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "player/core/riders_rat.h"
#include "sprites.h"

DEFINE_KIND(Climbable)
DEFINE_KIND(obj_ladder)
DEFINE_KIND(obj_stairs)

obj_ladder::obj_ladder() { sprite = spr_ladder; }
obj_stairs::obj_stairs() { sprite = spr_stairs; }

// ---- All climbables ----------------------------------------------------------------------------

void Climbable::begin_climb(obj_player& player) const {
  if (player.isvavevar) {
    puff_rat_away(player);
    player.state = states::ratmountladder;
  } else {
    player.state = states::ladder;
  }
  player.x = column(player);
  // For example, 101.5 becomes 2 * floor(50.75) = 100.
  player.y = 2 * std::floor(player.y / 2);  // an even height, at which his steps of 6 up and 10 down keep him
}

// Lets a player who crouches on the platform at the top climb down.
void Climbable::step() {
  auto* player = first<obj_player1>();
  if (!player || !player->key_down || !may_climb_down(*player)) return;
  const double below = player->y + 1;
  // Tests one pixel lower, because a player standing on the platform is still just above the
  // climbable.
  const bool at_top = player->overlaps(*this, player->x, below) && player->touching<obj_platform>(player->x, below);
  // Tests the column he would move to, not where he stands, so he is not put into a wall.
  if (!at_top || player->touching<obj_solid>(column(*player), below)) return;
  player->y += 5;  // into the platform, through which he then climbs
  begin_climb(*player);
}

bool Climbable::wants_up(const obj_player& player) { return player.key_up && player.ladderbuffer == 0; }

bool Climbable::may_climb(const obj_player& player) const {
  return player.is(traits::plain) || player.in(states::pogo, states::shotgunjump);
}

void Climbable::touch(obj_player& player) {
  if (!wants_up(player) || !may_climb(player)) return;
  // Forgets the buffered jump, which would otherwise throw him off right after he took hold.
  if (!heeds_early_jump()) player.input_buffer_jump = 0;
  begin_climb(player);
}

void Climbable::draw() {
  const double direction = scale_y < 0 ? -1 : 1;  // up or down from its place
  // A `scale_y` of -3 draws three upside-down cells, at `y` and one and two cells above it.
  for (int i = 0; i < std::abs(scale_y); ++i)
    draw::sprite(sprite, frame, x, y + i * cell * direction, {.scale_x = scale_x, .scale_y = direction});
}

// ---- The ladder --------------------------------------------------------------------------------

bool obj_ladder::may_climb(const obj_player& player) const {
  return Climbable::may_climb(player) ||
         player.in(states::punch, states::ratmount, states::ratmountjump, states::ratmountbounce);
}
bool obj_ladder::may_climb_down(const obj_player& player) const {
  return Climbable::may_climb_down(player) || player.state == states::ratmountcrouch;
}

void rise_out_of_slope(obj_player& player) {
  // Stops at the first free height, and after one cell at the latest.
  for (int rise = 0; rise < cell && player.scr_solid_player(player.x, player.y); ++rise) --player.y;
}
