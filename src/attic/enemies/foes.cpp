#include "attic/enemies/foes.h"

#include "enemies/framework/remains.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_weenieOLD)
DEFINE_KIND(obj_clownmatoOLD)
DEFINE_KIND(obj_sausagemanOLD)
DEFINE_KIND(obj_sausagemancigar)
DEFINE_KIND(obj_trashOLD)

// ---- The sausage -------------------------------------------------------------------------------

// A player may put the sausage down inside a wall. From there it moves to where the player stands.
void obj_weenieOLD::touch(Instance& other) {
  if (!other.is<obj_solid>()) return obj_baddie::touch(other);
  const obj_player* last_holder = holder();
  if (state == states::grabbed || !last_holder) return;
  x = last_holder->x;
  y = last_holder->y;
}

// ---- The clown ---------------------------------------------------------------------------------

void obj_clownmatoOLD::step() {
  if (state == states::walk) hop_on();
  else lie_stunned();
}

void obj_clownmatoOLD::hop_on() {
  scr_enemy_walk();
  if (at_last_frame()) sprite = walkspr;  // its bounce is over
  if (stands()) vsp = -5;
}

void obj_clownmatoOLD::lie_stunned() {
  sprite = stunfallspr;
  if (grounded) hsp = 0;
  --stuntouchbuffer;
  if (stuntouchbuffer <= 0) walk_on();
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
  paletteselect = cigar ? 1 : 0;
  if (!smokes() || cigarID) return;
  auto& smoke = make<obj_sausagemancigar>(x, y);
  smoke.ID = this;
  cigarID = smoke;
}

static void pay_for_combo(const Instance& enemy) {
  constexpr int points_by_combo[] = {10, 20, 40, 80};  // from the fourth enemy on, each pays the same
  const int points = points_by_combo[std::clamp<int>(global.combo, 0, 3)];
  ++global.combo;
  global.collect += points;
  if (points > points_by_combo[0]) make<obj_smallnumber>(enemy.x, enemy.y).number = std::to_string(points);
  global.heattime = full_combotime;
}

void obj_sausagemanOLD::destroyed() {
  if (!global.baddieroom.add(id())) return;
  for (auto& television : all<obj_tv>()) television.frame = chance.whole(0, 4);  // the television flickers
  for (int i = 0; i < 3; ++i) scatter_debris(x, y, spr_baddie_debris);
  if (reset) return;
  leave_remains();
  make<obj_bangeffect>(x, y);
  const int gibs = shot ? 7 : 3;
  for (int i = 0; i < gibs; ++i) make<obj_baddiegibs>(x, y);
  if (shot) shake(20, 40);
  else shake(5, 20);
  pay_for_combo(*this);
}

void obj_sausagemanOLD::leave_remains() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_dead;
  if (cigar) body.spr_palette = spr_palette;
  body.paletteselect = paletteselect;
  if (flattened) {
    body.hsp = body.vsp = 0;
    body.scale_y = 0.4;
  } else if (shot) {
    body.hsp *= 3;
    body.vsp *= 3;
  }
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

// ---- The bin -----------------------------------------------------------------------------------

// The bin begins to throw as soon as it would walk, and never stops. As it has nothing to throw, it only stands there,
// or rides along on a belt.
void obj_trashOLD::run_state() {
  if (state != states::throw_) obj_baddie::run_state();
  if (in(states::walk, states::idle)) state = states::throw_;
  if (state == states::throw_) hsp = rail_speed();
}
