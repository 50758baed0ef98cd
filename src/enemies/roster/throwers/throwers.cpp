#include "enemies/roster/throwers/throwers.h"

#include "enemies/framework/remains.h"
#include "enemies/roster/kick.h"
#include "enemies/roster/smoke.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/missiles.h"
#include "level/objects/hazards/peel.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzagoblin)
DEFINE_KIND(obj_canongoblin)
DEFINE_KIND(obj_noisegoblin)
DEFINE_KIND(obj_kentukykenny)
DEFINE_KIND(obj_kentukylenny)
DEFINE_KIND(obj_pizzard)
DEFINE_KIND(obj_rancher)
DEFINE_KIND(obj_miniufo_grounded)
DEFINE_KIND(obj_pepgoblin)
DEFINE_KIND(obj_swedishmonkey)
DEFINE_KIND(obj_spitcheese)
DEFINE_KIND(obj_bazookabaddie)

void obj_pizzagoblin::let_go() {
  auto& bomb = make<obj_pizzagoblinbomb>(x, y);
  bomb.scale_x = facing();
  bomb.baddie = true;
  bomb.light();
  bomb.movespeed = 5;
  bomb.vsp = -10;
  bomb.countdown = 80;
}

void obj_canongoblin::let_go() {
  smoke_after_shot(*this);
  obj_baddie::let_go();
}

// Turns to the player for as long as the goblin draws its bow.
void obj_noisegoblin::decide() {
  if (const auto* player = first<obj_player1>(); player && sprite == breed->throws.look) face(*player);
}

// The drumstick in other colours also spits a few flames.
void obj_kentukylenny::let_go() {
  for (int i = 0; i < 3; ++i) make<obj_firemouthflame>(x + 8 * facing(), y);
  obj_baddie::let_go();
}

// The pilot of a saucer that was shot down falls onto its legs, and gets up before it walks.
void obj_miniufo_grounded::run_state() {
  if (state != states::walk) return obj_baddie::run_state();
  if (!grounded) {
    sprite = spr_ufogrounded_fall;
    hsp = 0;
  } else if (sprite == spr_ufogrounded_fall) {
    show(spr_ufogrounded_land);
  } else if (sprite == spr_ufogrounded_land) {
    constexpr int is_up = 11;  // frame
    hsp = picture() >= is_up ? facing() : 0;
    if (at_last_frame()) show(walkspr);
  } else {
    scr_enemy_walk();
  }
}

// The goblin's kick. Once it has hit, nothing can strike the goblin for a while.
void obj_pepgoblin::let_go() {
  auto& kick = make<obj_pepgoblin_kickhitbox>(x, y);
  kick.baddieID = this;
  kick.on_hit = [this] { kickbuffer = 100; };
  kick.scale_x = facing();
  vsp = -5;
}
void obj_pepgoblin::decide() {
  if (kickbuffer > 0) --kickbuffer;
  invincible = kickbuffer > 0;
}

// Drops a peel behind the monkey's back. An elite's peel hurts.
void obj_swedishmonkey::let_go() {
  Kind& kind = elite ? obj_evilbanana::kind : obj_slipnslide::kind;
  auto& peel = static_cast<Peel&>(make(kind, x, y));
  peel.baddieID = this;
  peel.scale_x = facing();
  peel.hsp = -4 * facing();
  peel.vsp = -5;
  // All peels of this monkey move on by a place: the new one is the first, and the one before it disappears.
  for (auto& one : all<Peel>())
    if (one.baddieID == this) ++one.banana;
}

void obj_bazookabaddie::let_go() {
  auto& missile = make<obj_bazooka>(x + breed->throws.ahead * facing(), y);
  missile.baddieID = this;
  bazookaID = missile;
  create_particle(missile.x, missile.y, Puff::pop);
}

// Leaves a wreck and four wheels.
void obj_bazookabaddie::leave_remains() {
  make<obj_sausageman_dead>(x, y).sprite = spr_dead;
  for (int i = 0; i < 4; ++i) make<obj_sausageman_dead>(x, y).sprite = spr_tank_wheel;
}
