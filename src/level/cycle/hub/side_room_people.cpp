// People in the rooms beside the tower's floors who do more than their rows in tower_people.cpp say

#include "frame/holidays.h"
#include "frame/savesystem.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/cycle/hub/tower_people.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zurazi)
DEFINE_KIND(obj_radovevacafe)
DEFINE_KIND(obj_noisewashingmachinetower)
DEFINE_KIND(obj_meatballtower)
DEFINE_KIND(obj_cheesedragontower)

void obj_zurazi::create() {
  Tenant::create();
  if (!is_holiday(holidays::halloween)) return;
  auto& ghost = make<obj_halloweennpc>(x, y);
  ghost.sprite = spr_zurazighost;
  ghost.alpha = 0.6;
  destroy(*this);
}

void obj_radovevacafe::draw() {
  constexpr Point gunslinger{-23, 66};  // pixels from the lady to his place at her table
  const Sprite his_look = sprite == spr_radoveva2 ? spr_vigilanteradoveva2 : spr_vigilanteradoveva1;
  draw::sprite(his_look, frame, x + gunslinger.x, y + gunslinger.y);
  draw_self();
}

void obj_noisewashingmachinetower::step() {
  const bool has_landed = grounded && vsp > 0;
  if (has_landed) {
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    vsp = -11;
    frame = 0;
    make<obj_bangeffect>(x, y + feet_below);
    create_particle(x, y, Puff::jumpcloud);
  }
  if (at_last_frame()) frame = frames() - 1;  // holds the last drawing until it lands
  scr_collide();
}

void obj_meatballtower::toss(const obj_player& player) {
  tossed = true;
  vsp = -12;
  if (player.x != x) scale_x = player.x < x ? -1 : 1;  // rolls towards him afterwards
}

void obj_meatballtower::step() {
  const auto* player = first<obj_player1>();
  const bool player_slams = player && player->state == states::freefallland;
  const bool has_landed = tossed && grounded && vsp > 0;
  if (has_landed) tossed = false;
  else if (!tossed && player_slams) toss(*player);
  else if (!tossed && touching<obj_solid>(x + facing(), y)) scale_x = -scale_x;
  sprite = tossed ? spr_meatball_dead : spr_meatball_roll;
  hsp = tossed ? 0 : 5 * facing();
  scr_collide();
}

void obj_cheesedragontower::create() {
  Tenant::create();
  timer = frame_clock.ms();
}

void obj_cheesedragontower::step() {
  // The dragon sways up and down twice while it flies to and fro once: a figure of eight. Both sways are whole periods
  // ahead, so each is in the middle when `timer` is 0.
  constexpr struct {
    double reach;          // pixels to either side
    double period;         // seconds by `timer`
    double periods_ahead;
  } across{.reach = 200, .period = 12, .periods_ahead = 15}, down{.reach = 50, .period = 6, .periods_ahead = 5};
  timer += sway_clock;  // 1.2 times the length of a frame, so the dragon is a little faster than its periods say
  const double next_x =
      Wave(start_x - across.reach, start_x + across.reach, across.period, across.periods_ahead, timer);
  if (next_x != x) scale_x = next_x > x ? -1 : 1;  // its picture looks to the left
  x = next_x;
  y = Wave(start_y - down.reach, start_y + down.reach, down.period, down.periods_ahead, timer);
}
