#include "player/core/followers.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"

DEFINE_KIND(obj_followcharacter)

// ---- The line ----------------------------------------------------------------------------------

static void leave_line(const obj_followcharacter& follower) {
  std::erase(global.followerlist, Ref<obj_followcharacter>(follower));
}

static void number_line() {
  auto& line = global.followerlist;
  for (std::size_t i = 0; i < line.size(); ++i) {
    obj_followcharacter* follower = line[i].get();
    follower->pos = static_cast<int>(i);
    follower->followid = i == 0 ? nullptr : line[i - 1].get();
  }
}

void following_add_to_front(obj_followcharacter& follower) {
  leave_line(follower);
  global.followerlist.insert(global.followerlist.begin(), follower);
  number_line();
}

int following_count(const Kind& kind) {
  const auto is_of_kind = [&](const auto& follower) { return &follower->own_kind() == &kind; };
  return static_cast<int>(std::ranges::count_if(global.followerlist, is_of_kind));
}
bool following_has_follower(const Kind& kind) { return following_count(kind) > 0; }

void obj_followcharacter::create() {
  if (const auto* player = first<obj_player1>()) dir = player->xscale;
  global.followerlist.push_back(*this);
  number_line();
}

void obj_followcharacter::clean_up() {
  leave_line(*this);
  number_line();
}

void obj_followcharacter::room_start() {
  clear_trail();
  space = 0;
  if (const auto* player = first<obj_player1>()) {
    x = player->x;
    y = player->y;
  }
}

// Runs after all steps, when the player has moved.
void obj_followcharacter::end_step() {
  const auto* player = first<obj_player1>();
  if (lock || !player) return;
  const bool closes_up = player->in(states::ladder, states::door, states::comingoutdoor);
  const double behind = dir < 0 ? maxspace : -maxspace;  // a player who faces left is followed from the right
  space = Approach(space, closes_up ? 0 : behind, spaceaccel);
  dir = player->xscale;
  follow(followid ? static_cast<const Instance&>(*followid) : *player);
  scale_x = player->xscale * player->scale_xs;
  scale_y = player->scale_ys;
}

// Goes to where the one ahead was some frames ago. A new follower glides into its place at first.
void obj_followcharacter::follow(const Instance& ahead) {
  constexpr std::size_t frames_behind = 10;
  followqueue.push_back({std::floor(ahead.x + xoffset * space + 0.5), ahead.y, ahead.mask});
  if (followqueue.size() <= frames_behind) return;
  const Step then = followqueue.front();
  followqueue.erase(followqueue.begin());
  mask = then.mask;
  const bool still_joins = interp < 1;
  x = still_joins ? x + (then.x - x) * interp : then.x;
  y = still_joins ? y + (then.y - y) * interp : then.y;
  interp += 0.01;
  if (reached(interp, 1)) interp = 1;
}

void obj_followcharacter::draw() {
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha});
}
