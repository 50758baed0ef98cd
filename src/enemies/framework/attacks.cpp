// What an enemy does to players. When it does so stands in its row; how, if not as others do, in its class.

#include "enemies/framework/baddie.h"
#include "enemies/framework/hurtboxes.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"

bool obj_baddie::sees(const obj_player& player, const Sight& sight) const {
  const double side = player.x - x;
  return std::abs(side) < sight.width && std::abs(player.y - y) <= sight.height && side != 0 &&
         (!sight.ahead || side * facing() > 0) &&
         !(sight.clear && any_on_line<obj_solid>({x, y}, {player.x, player.y}));
}

void obj_baddie::look_for_player() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  const Throw& how = breed->throws;
  const bool rests = state == states::idle && sprite != scaredspr && how.from_rest;
  const bool blind = breed->sight.width == 0;
  if (how.frame && bombreset <= 0 && grounded && (state == states::walk || rests) &&
      !how.spares.hold(player->state) && attacks(*player) && (blind || sees(*player, breed->sight))) {
    state = states::throw_;
    frame = 0;
    if (!how.sudden) sprite = how.look;
    if (!blind) face(*player);
    if (how.aims) sound_event_one_shot_3d(how.aims, x, y);
  }
  if (!elite || !breed->rage.again) return;
  if (ragebuffer > 0) --ragebuffer;
  else if (breed->rage.from.hold(state) && sees(*player, breed->rage.sight)) start_rage(*player);
}

// ---- Throwing ----------------------------------------------------------------------------------

// The reload starts with the throw: one a visit, though that picture shows for three frames.
void obj_baddie::scr_pizzagoblin_throw() {
  const Throw& how = breed->throws;
  hsp = rail_speed();
  if (at_last_frame()) return walk_on();
  if (bombreset > 0 || picture() != how.frame) return;
  bombreset = how.reload;
  sprite = how.look;
  sound_event_one_shot_3d(how.sound, x, y);
  let_go();
}

void obj_baddie::let_go() {
  const Throw& how = breed->throws;
  Instance& thing = make(const_cast<Kind&>(*how.what), x + how.ahead * facing(), y - how.above);
  thing.scale_x = facing();
  if (auto* flying = thing.as<Thing>()) {
    flying->hsp = how.hsp * facing();
    flying->vsp = how.vsp;
  }
}

// ---- The rage of an elite ----------------------------------------------------------------------

void obj_baddie::start_rage(const obj_player& player) {
  state = states::rage;
  show(breed->rage.look);
  face(player);
  ragebuffer = breed->rage.again;
  ragedash = breed->rage.length;
  flash = true;
  alarms[4] = 5;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}

// ---- Blows -------------------------------------------------------------------------------------

obj_hurtbox& obj_baddie::strike_out(Kind& kind) {
  auto& blow = static_cast<obj_hurtbox&>(make(kind, x, y));
  blow.ID = this;
  blow.ahead = breed->blow.ahead;
  hitboxcreate = true;
  return blow;
}

bool obj_baddie::runs_into_wall() {
  if (auto* block = touching<obj_destructibles>(x + hsp, y)) {
    destroy(*block);
    return false;
  }
  return at_wall();
}

void obj_baddie::be_thrown_back(double back, double up) {
  state = states::stun;
  stunned = 100;
  hsp = -back * facing();
  vsp = -up;
}
