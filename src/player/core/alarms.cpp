// A player's alarms: they let him blink and sparkle, and end his flash, his safety and being hurt.

#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"

// Ends being hurt, also for a player who has not landed yet.
static void end_hurt(obj_player& player) {
  if (!player.in(states::hurt, states::ratmounthurt)) return;
  const bool on_foot = player.state == states::hurt;
  player.state = on_foot ? states::normal : states::ratmount;
  player.movespeed = 0;
  // On foot, a hurt player is low. If he stands up into a ceiling, he is pushed down out of it, if there is room.
  if (on_foot && player.touching<obj_solid>()) player.y += std::max(player.try_solid(0, 1, 32), 0);
}

void obj_player::alarm(int which) {
  constexpr int frames_of_blink = 3, frames_between_sparkles = 5;
  switch (which) {
    case flash_ends: flash = false; break;
    case inv_frames_end: inv_frames = false; break;
    case blink_off: alpha = 0; alarms[blink_on] = frames_of_blink; break;
    case blink_on: alpha = 1; alarms[blink_off] = frames_of_blink; break;
    case safety_ends: hurted = inv_frames = key_particles = false; break;
    case hurt_ends: end_hurt(*this); break;
    case next_sparkle: {  // goes on from the loss of a level until the next lap or run
      alarms[next_sparkle] = frames_between_sparkles;
      const double aside = chance_of_looks.real(-40, 40);  // on a slant through the player
      make<obj_machalleffect>(x + aside, y + aside);
      break;
    }
  }
}
