// How enemies attack players. A kind's row says when it attacks, and its class what it does differently from others.

#include "enemies/framework/baddie.h"
#include "enemies/framework/hurtboxes.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/conveyors.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"

bool obj_baddie::sees(const obj_player& player, const Sight& sight) const {
  const double ahead = (player.x - x) * facing(), below = player.y - y;
  const bool level =
      sight.strict ? below > -sight.above && below < sight.below : below >= -sight.above && below <= sight.below;
  return level && ahead < sight.width && ahead > -sight.behind && (ahead != 0 || sight.plumb) &&
         !(sight.clear && scr_solid_line(*this, player));
}

void obj_baddie::look_for_player() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (ragebuffer > 0) --ragebuffer;
  const Rage& fury = breed->rage;
  const bool furious = fury.look && (elite || (fury.in_heat && global.stylethreshold >= 3));
  if (furious && ragebuffer <= 0 && fury.from.hold(state) && may_rage() && sees(*player, fury.sight))
    return start_rage(*player);

  const Throw& how = breed->throws;
  const bool rests = state == states::idle && sprite != scaredspr && how.from_rest;
  const bool blind = breed->sight.width == 0;
  if (how.frame && bombreset <= 0 && (grounded || how.from_air) && (state == states::walk || rests) &&
      !how.spares.hold(player->state) && attacks(*player) && (blind || sees(*player, breed->sight))) {
    state = states::throw_;
    if (!blind) frame = 0;
    if (!how.sudden) sprite = how.look;
    if (!blind && how.turns) face(*player);
    if (how.aims) sound_event_one_shot_3d(how.aims, x, y);
  }
}

// ---- Throwing ----------------------------------------------------------------------------------

// The throw starts the reload at once, so that it happens only once, although its picture shows for three frames.
void obj_baddie::scr_pizzagoblin_throw() {
  const Throw& how = breed->throws;
  hsp = touching<obj_railh>(x, y + 1) ? -5 : touching<obj_railh2>(x, y + 1) ? 5 : 0;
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
  if (!breed->rage.flares) return;
  flash = true;
  alarms[rage_copy] = 5;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}

void obj_baddie::end_rage() {
  ragebuffer = std::max(ragebuffer, breed->rage.rest);
  walk_on();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_baddie::sound_charge() {
  if (!chargesnd) chargesnd = sound_event_create_instance("event:/sfx/enemies/charge");
  scr_event_soundeffect(chargesnd, x, y);
}

obj_hurtbox& obj_baddie::strike_out(Kind& kind) {
  auto& blow = static_cast<obj_hurtbox&>(make(kind, x, y));
  blow.ID = this;
  blow.ahead = breed->blow.ahead;
  hitboxcreate = true;
  return blow;
}

bool obj_baddie::smash_block(double reach) {
  auto* block = touching<obj_destructibles>(x + reach, y);
  if (block) destroy(*block);
  return block;
}

void obj_baddie::smash_blocks_ahead() {
  const double reach = std::max(std::ceil(std::abs(hsp)), 1.0);
  for (auto& block : all_touching<obj_destructibles>(x + reach * facing(), y)) destroy(block);
}

void obj_baddie::be_thrown_back(double back, double up) {
  state = states::stun;
  stunned = 100;
  hsp = -back * facing();
  vsp = -up;
}
