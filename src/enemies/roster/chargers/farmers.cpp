#include "enemies/roster/chargers/farmers.h"

#include "enemies/roster/chargers/farmers_shots.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "transformations/fire.h"

DEFINE_KIND(obj_farmerbaddie)
DEFINE_KIND(obj_farmerbaddie2)
DEFINE_KIND(obj_farmerbaddie3)

static constexpr double full_speed = 6;  // pixels a frame

// The turnip, the chestnut and the chilli
obj_farmerbaddie::obj_farmerbaddie()
    : obj_farmerbaddie(Nature{.readyspr = spr_farmerbaddie_idle, .ragespr = spr_farmerbaddie_run}) {}
obj_farmerbaddie2::obj_farmerbaddie2()
    : obj_farmerbaddie(Nature{.readyspr = spr_farmerbaddie2_ready, .ragespr = spr_farmerbaddie2_run, .disx = 150,
                              .is_steadfast = true}) {}
obj_farmerbaddie3::obj_farmerbaddie3()
    : obj_farmerbaddie(Nature{.readyspr = spr_farmerbaddie3_ready, .ragespr = spr_farmerbaddie3_run, .disx = 150,
                              .has_fork = false, .is_steadfast = true}) {}

// `jump` and `charge` are the farmers' own: `decide` runs them.
void obj_farmerbaddie::run_state() {
  if (stands_ready()) {
    sprite = nature.readyspr;
    hsp = Approach(hsp, 0, 1);
  } else if (state != states::charge) {
    obj_baddie::run_state();
  }
}

// One state can lead to the next within the same frame.
void obj_farmerbaddie::decide() {
  if (state != states::walk && !nature.is_steadfast) idle = false;
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (state == states::walk) watch(*player);
  if (state == states::jump && stands()) start_running();
  if (state == states::charge) run(*player);
}

// Hops as soon as it sees the player.
void obj_farmerbaddie::watch(const obj_player& player) {
  if (cooldown > 0) {
    --cooldown;
    return;
  }
  if (!sees(player, {.width = nature.disx, .height = 100, .without_edge = true, .plumb = true})) return;
  if (any_on_line<obj_solid>({x, y}, {player.x, player.y})) return;

  face(player);
  state = states::jump;
  show(nature.ragespr);
  hsp = 0;
  vsp = -5;
}

void obj_farmerbaddie::start_running() {
  state = states::charge;
  attackspeed = full_speed;
  play_charge_sound();
}

void obj_farmerbaddie::run(const obj_player& player) {
  idle = false;
  if (nature.has_fork) hold_out(obj_forkhitbox::kind);
  hsp = attackspeed * facing();
  change_pace(sees(player, {.width = 450, .height = 400, .without_edge = true, .plumb = true}));
  if (sunk_to(attackspeed, 0)) {
    cooldown = 60;
    walk_on();
  }
  if (at_wall(hsp) || danger_ahead()) scale_x = -scale_x;
}

// A farmer who loses sight of the player runs on for half a second, and then slows down.
void obj_farmerbaddie::change_pace(bool sees_player) {
  if (!sees_player && !outofsight) waitbuffer = 30;
  outofsight = !sees_player;
  if (sees_player) attackspeed = Approach(attackspeed, full_speed, 1);
  else if (waitbuffer > 0) --waitbuffer;
  else attackspeed = Approach(attackspeed, 0, 0.1);
}

void obj_farmerbaddie2::let_go() {
  for (int across : {0, -2, 2}) make<obj_farmerbaddie2_projectile>(x, y + 64).hsp = across;
}

void obj_farmerbaddie3::touch(obj_player& player) {
  if (state == states::charge && can_burn(player)) scorch(player, /*rise=*/25);
}
