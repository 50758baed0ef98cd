// The rider's roll on his rat, as in earlier editions. With up and jump he throws the rat to the ground.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/brickball.h"

// ---- The thrown rat ----------------------------------------------------------------------------

// The thrown rat hangs below the rider's feet until he kicks it down. It breaks what it falls on, also metal.
struct obj_ratmountgroundpound : FlungRat {
  KIND(obj_ratmountgroundpound, FlungRat)
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override {
    FlungRat::create();
    sprite = spr_ratmountgroundpound;
    vsp = 10;
  }
  void step() override {
    arm();
    const auto* rider = first<obj_player1>();
    if (rider && !kicked()) hang_below(*rider);
    else fall();
  }
  void touch(obj_baddiecollisionbox& box) {
    if (box.baddieID) box.baddieID->be_killed();
  }
  void destroyed() override {
    create_particle(x, y, Puff::groundpound);
    auto& rat = crash();
    rat.sprite = spr_ratmountgroundpound_dead;
    rat.vsp = -4;
  }

 private:
  void hang_below(const obj_player& rider) {
    x = rider.x - 10 * rider.xscale;
    y = rider.y + 60;
  }
  void fall() {
    scr_destroy_destructibles(*this, 0, vsp + 1);
    for (auto& metal : all_touching<obj_metalblock>(x, y + vsp + 1)) destroy(metal);
    scr_collide();
    if (grounded || outside_room()) destroy(*this);
  }
};
DEFINE_KIND(obj_ratmountgroundpound)

// ---- The roll ----------------------------------------------------------------------------------

static void roll_on(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_ratmountwalljump;
  player.frame_speed = -player.movespeed / 15;  // the pictures of a jump off a wall, backwards
  if (!player.key_attack) player.movespeed = Approach(player.movespeed, 0, 1);
  player.scr_player_addslopemomentum(0.25, 0.25);
  player.cut_jump(10);
}

static void crash_while_rolling(obj_player& player) {
  player.state = states::ratmounthurt;
  player.movespeed = 3;
  player.vsp = -5;
}

static void throw_rat_down(obj_player& rider) {
  rider.vedir = false;
  make<obj_ratmountgroundpound>(rider.x, rider.y + 50);
  hand_over(rider, states::ratmountgroundpound);
  rider.show(spr_lonevavevar_jumpstart);
  rider.input_buffer_jump = 0;
  rider.vavevarkicktimer = 5;
}

// The roll goes on until the rider is slow, crashes into a wall, or throws his rat down.
static void scr_player_ratmounttumble(obj_player& player) {
  roll_on(player);
  const bool crashes = meets_wall(player, player.xscale, {Gives::breakable, Gives::tumbling_rat}) ||
                       player.touching<obj_timedgate>();
  if (crashes) {
    crash_while_rolling(player);
  } else if (player.key_jump && player.key_up && player.vedir) {
    throw_rat_down(player);
  } else if (presses_jump(player)) {
    take_off(player, player.jump_speed);
    player.jumpstop = false;
  } else if (std::abs(player.hsp) <= 2) {
    hand_over(player, states::ratmount);
  }
}

static const AddedRows<StateRow> rat_tumble = {
    {states::ratmounttumble, scr_player_ratmounttumble, traits::deadly | traits::rams},
};
