#include "level/objects/movers/ladders.h"

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(Climbable)
DEFINE_KIND(obj_ladder)
DEFINE_KIND(obj_stairs)

obj_ladder::obj_ladder() { sprite = spr_ladder; }
obj_stairs::obj_stairs() { sprite = spr_stairs; }

void Climbable::take(obj_player& player) {
  if (player.isvavevar) {
    player.puff_rat_away();
    player.state = states::ratmountladder;
  } else {
    player.state = states::ladder;
  }
  if (is<obj_ladder>()) player.x = x + 16;
  player.y = 2 * std::floor(player.y / 2);
}

void Climbable::step() {
  auto* player = first<obj_player1>();
  if (!player || !player->key_down || !player->in(states::crouch, states::ratmountcrouch)) return;
  const bool ladder = is<obj_ladder>();
  if (player->state == states::ratmountcrouch && !ladder) return;
  const double below = player->y + 1, column = ladder ? x + 16 : +player->x;
  const bool at_top = player->overlaps(*this, player->x, below) && player->touching<obj_platform>(player->x, below);
  if (!at_top || player->touching<obj_solid>(column, below)) return;
  player->y += 5;
  take(*player);
}

bool Climbable::reaches_up(const obj_player& player, bool also) {
  return player.key_up && player.ladderbuffer == 0 &&
         (also || player.is(traits::plain) || player.in(states::pogo, states::shotgunjump));
}

void Climbable::touch(obj_player& player) {
  const bool ladder_only = player.in(states::punch, states::ratmount, states::ratmountjump, states::ratmountbounce);
  if (!reaches_up(player, is<obj_ladder>() && ladder_only)) return;
  if (is<obj_ladder>()) player.input_buffer_jump = 0;
  take(player);
}

void Climbable::draw() {
  const int way = scale_y < 0 ? -1 : 1;
  for (int i = 0; i < std::abs(scale_y); ++i)
    draw::sprite(sprite, frame, x, y + i * cell * way, {.scale_x = scale_x, .scale_y = static_cast<double>(way)});
}
