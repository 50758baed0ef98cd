// People in the rooms beside the tower's floors who do more than their rows in tower_people.cpp say

#include "frame/holidays.h"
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

// ---- The slime ---------------------------------------------------------------------------------

void obj_zurazi::create() {
  Tenant::create();
  if (!is_holiday(holidays::halloween)) return;
  auto& ghost = make<obj_halloweennpc>(x, y);
  ghost.sprite = spr_zurazighost;
  ghost.alpha = 0.6;
  destroy(*this);
}

// ---- The lady in the cafe ----------------------------------------------------------------------

void obj_radovevacafe::draw() {
  constexpr Point to_gunslinger{-23, 66};  // pixels from the lady to his place at her table
  const bool both_are_angry = sprite == spr_radoveva2;
  const Sprite gunslinger = both_are_angry ? spr_vigilanteradoveva2 : spr_vigilanteradoveva1;
  draw::sprite(gunslinger, frame, x + to_gunslinger.x, y + to_gunslinger.y);
  draw_self();
}

// ---- The washing machine -----------------------------------------------------------------------

void obj_noisewashingmachinetower::step() {
  if (stands()) {
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
    vsp = -11;
    frame = 0;
    make<obj_bangeffect>(x, y + feet_below);
    create_particle(x, y, Puff::formjump);
  }
  if (at_last_frame()) frame = frames() - 1;  // holds the last drawing until it lands
  scr_collide();
}

// ---- The meatball ------------------------------------------------------------------------------

void obj_meatballtower::toss(const obj_player& player) {
  tossed = true;
  vsp = -12;
  if (player.x != x) scale_x = player.x < x ? -1 : 1;  // rolls towards him afterwards
}

void obj_meatballtower::step() {
  const auto* player = first<obj_player1>();
  if (tossed) tossed = !stands();
  else if (player && player->state == states::freefallland) toss(*player);
  else if (touching<obj_solid>(x + facing(), y)) scale_x = -scale_x;
  sprite = tossed ? spr_meatball_dead : spr_meatball_roll;
  hsp = tossed ? 0 : 5 * facing();
  scr_collide();
}

// ---- The dragon --------------------------------------------------------------------------------

void obj_cheesedragontower::step() {
  // Down and up twice while the dragon flies to and fro once: a figure of eight
  constexpr Sway across{.reach = 200, .period = 12, .offset = 15}, down{.reach = 50, .period = 6, .offset = 5};
  timer += Sway::timer_step;
  const double next_x = across.place(start_x, timer);
  if (next_x != x) scale_x = next_x > x ? -1 : 1;  // its picture looks to the left
  x = next_x;
  y = down.place(start_y, timer);
}
