#include "player/core/footsteps.h"

#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(Footsteps)
DEFINE_KIND(obj_snowparticle)
DEFINE_KIND(obj_sandparticle)
DEFINE_KIND(obj_beachsandparticle)
DEFINE_KIND(obj_nosand)
DEFINE_KIND(obj_planetparticle)

void Footsteps::create() {
  if (count(own_kind()) > 1) return remove(*this);
  persistent = true;
}

void Footsteps::step() {
  const auto* player = first<obj_player1>();
  if (!player || player->hsp == 0 || !player->grounded) return;
  const bool sets_foot_down = player->picture() % 10 == 0;
  if (sets_foot_down) create_debris(player->x, player->y + feet_below, own_picture(*this));
}

obj_nosand::obj_nosand() {
  sprite = spr_nosand;
  visible = false;
}

void obj_beachsandparticle::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  for (const Kind* firm : {&obj_nosand::kind, &obj_current::kind, &obj_water::kind})
    if (first_in(player->box_at(player->x, player->y + 1), *firm)) return;
  Footsteps::step();
}
