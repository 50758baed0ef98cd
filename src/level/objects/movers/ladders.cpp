#include "level/objects/movers/ladders.h"

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/passages/doors.h"
#include "sprites.h"

DEFINE_KIND(Climbable)
DEFINE_KIND(obj_ladder)
DEFINE_KIND(obj_stairs)

obj_ladder::obj_ladder() { sprite = spr_ladder; }
obj_stairs::obj_stairs() { sprite = spr_stairs; }

// On it with both feet: beside it a ceiling may hang over his hat.
void Climbable::take(obj_player& player) {
  if (player.isvavevar) {
    player.puff_rat_away();
    player.state = states::ratmountladder;
  } else {
    player.state = states::ladder;
  }
  const Box steps = box();
  if (is<obj_ladder>()) player.x = x + 16;
  else player.x = std::clamp<double>(player.x, steps.left + 16, std::max(steps.left + 16, steps.right - 15));
  player.y = 2 * std::floor(player.y / 2);
}

void Climbable::step() {
  auto* player = first<obj_player1>();
  if (!player || !player->key_down || !player->in(states::crouch, states::ratmountcrouch)) return;
  const bool ladder = is<obj_ladder>();
  if (player->state == states::ratmountcrouch && !ladder) return;
  const double below = player->y + 1, column = ladder ? x + 16 : +player->x;
  if (!player->overlaps(*this, player->x, below) || !player->touching<obj_platform>(player->x, below) ||
      player->touching<obj_solid>(column, below))
    return;
  player->y += 5;
  take(*player);
}

void obj_ladder::step() {
  Climbable::step();
  reach_aside();
}

// Whoever stands half a body beside it and presses up means it, too. A run has to meet it; but who has run past it into
// the corner behind can only want to get up, and walks back to it while he holds up.
void obj_ladder::reach_aside() {
  constexpr int arm = 20, corner = 3 * cell;
  const double middle = x + 16;
  const Box steps = box();
  for (auto& player : all_in<obj_player1>({steps.left - corner, steps.top, steps.right + corner, steps.bottom})) {
    const bool runs = std::abs(player.hsp) > 8;  // who only begins to, against the wall, does not count
    if (!reaches_up(player, player.state == states::ratmount) || runs || !player.grounded ||
        player.touching<Climbable>() || player.touching<obj_uparrowhitbox>() ||
        player.touching<obj_solid>(middle, player.y))
      continue;
    const Box body = player.box();
    if (player.key_up2 && player.state == player.plain_state() &&
        std::max(steps.left - body.right, body.left - steps.right) <= arm) {
      take(player);
      continue;
    }
    Box behind = body;
    behind.bottom -= cell;  // a step is no corner
    if (player.x > middle) behind.right = steps.right + corner + 1;
    else behind.left = steps.left - corner - 1;
    const double back = Approach(player.x, middle, cell / 2);
    if (first_in<obj_solid>(behind) && !player.scr_solid(back, player.y)) player.x = back;
  }
}

bool Climbable::reaches_up(const obj_player& player, bool also) {
  return player.key_up && player.ladderbuffer == 0 &&
         (also || player.is(traits::plain) || player.in(states::pogo, states::shotgunjump));
}

void Climbable::touch(obj_player& player) {
  const bool ladder_only = player.in(states::punch, states::ratmount, states::ratmountjump, states::ratmountbounce);
  if (!reaches_up(player, is<obj_ladder>() && ladder_only)) return;
  if (is<obj_ladder>()) player.input_buffer_jump = 0;
  player.mach2 = 0;
  take(player);
}

void Climbable::draw() {
  const int way = scale_y < 0 ? -1 : 1;
  for (int i = 0; i < std::abs(scale_y); ++i)
    draw::sprite(sprite, frame, x, y + i * cell * way, {.scale_x = scale_x, .scale_y = static_cast<double>(way)});
}
