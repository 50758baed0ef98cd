#include "enemies/roster/walkers/earlier.h"

#include "frame/solids.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_weenieOLD)
DEFINE_KIND(obj_clownmatoOLD)
DEFINE_KIND(obj_sausagemanOLD)
DEFINE_KIND(obj_sausagemancigar)

void obj_weenieOLD::touch(Instance& other) {
  if (!other.is<obj_solid>()) return obj_baddie::touch(other);
  const obj_player* player = holder();
  if (state == states::grabbed || !player) return;
  x = player->x;
  y = player->y;
}

// ---- The clown ---------------------------------------------------------------------------------

void obj_clownmatoOLD::step() {
  if (state == states::walk) {
    scr_enemy_walk();
    if (at_last_frame()) sprite = walkspr;
    if (stands()) vsp = -5;
    return;
  }
  sprite = stunfallspr;
  if (grounded) hsp = 0;
  if (--stuntouchbuffer <= 0) walk_on();
}

void obj_clownmatoOLD::touch(obj_player& player) {
  if (player.state == states::firemouth || player.beyond_reach()) return;
  player.state = states::jump;
  player.sprite = player.spr_machfreefall;
  player.vsp = -18;
  player.jumpstop = true;
  show(spr_clownmato_bounce);
}

void obj_clownmatoOLD::destroyed() {
  if (!global.baddieroom.add(id())) return;
  leave_remains();
  burst(*this);
  make<obj_bangeffect>(x, y);
}

// ---- The sausage man ---------------------------------------------------------------------------

void obj_sausagemanOLD::decide() {
  if (sunk_to(hp, 0)) return destroy(*this);
  paletteselect = cigar;
  if (!smokes() || cigarID) return;
  auto& smoke = make<obj_sausagemancigar>(x, y);
  smoke.ID = this;
  cigarID = smoke;
}

void obj_sausagemanOLD::destroyed() {
  if (!global.baddieroom.add(id())) return;
  leave_remains();
  burst(*this);
  make<obj_bangeffect>(x, y);
  global.collect += 10 << std::clamp<int>(global.combo++, 0, 3);
  global.heattime = 60;
}

void obj_sausagemancigar::create() {
  sprite = spr_smokingprojectile_puff;
  frame_speed = 0.35;
}

void obj_sausagemancigar::end_step() {
  if (!ID || !ID->smokes()) return remove(*this);
  scale_x = ID->scale_x;
  x = ID->x + 16 * ID->facing();
  y = ID->y;
}
