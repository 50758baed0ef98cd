/*
 * Sets a pudding alight when it sees a player, and lets it run until `flame_buffer` is empty.
 * `decide` starts and ends the run, `charge` moves the pudding, and a separate flame follows it.
 * The flame reads the pudding's state, so it goes out by itself however the run ends.
 */
#include "enemies/roster/chargers/pudding.h"

#include "frame/utilities.h"
#include "level/objects/blocks/ice.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_peasanto)
DEFINE_KIND(obj_peasantohitbox)

void obj_peasanto::decide() {
  const bool is_ready = state == states::walk && attack_cooldown <= 0;
  const auto* player = seen_player(breed->sight);
  if (is_ready && player) catch_fire(*player);
  // Runs in the frame of ignition too, before the countdown: `burn` sees 120 at first and 0 on its
  // 121st call, which ends the run.
  if (state == states::charge) burn();
  if (flame_buffer > 0) --flame_buffer;
  if (attack_cooldown > 0) --attack_cooldown;
}

void obj_peasanto::catch_fire(const obj_player& player) {
  face(player);
  state = states::charge;
  show(spr_peasanto_flameattack);
  flame_buffer = 120;
  vsp = -5;
  sound_event_one_shot_3d("event:/sfx/pep/burn", x, y);
}

// One frame of its run on fire. `charge` moves the pudding meanwhile.
void obj_peasanto::burn() {
  if (!hitboxcreate) {
    auto& flame = make<obj_peasantohitbox>(x, y);
    flame.ID = this;
    hitboxcreate = flame;
  }
  if (hsp != 0 && at_last_frame()) create_particle(x - 20 * facing(), y + feet_below, Puff::step);
  if (flame_buffer > 0) return;
  attack_cooldown = 120;
  walk_on();
}

void obj_peasanto::charge() {
  hsp = grounded ? 6 * facing() : Approach(hsp, 0, 0.1);
  // Looks where the next step leads, and breaks ice there before the test for walls.
  if (auto* ice = touching<obj_iceblock>(x + hsp, y)) destroy(*ice);
  if (at_wall(facing()) || ground_ends()) scale_x = -scale_x;
}

// ---- Its flame ---------------------------------------------------------------------------------

void obj_peasantohitbox::create() { sprite = spr_peasanto_flamehitbox; }

void obj_peasantohitbox::step() {
  if (!ID || ID->state != states::charge) return destroy(*this);
  scale_x = ID->scale_x;
  x = ID->x + 12 * ID->facing();
  y = ID->y;
}

void obj_peasantohitbox::touch(obj_player& player) {
  if (player.character == "V") return player.scr_hurtplayer(*this);  // a character of earlier plans
  // The flame stays after a touch, and a player in `mach3` passes through it unburnt.
  if (!player.within(states::mach3) && can_burn(player)) scorch(player, /*rise=*/25);
}
