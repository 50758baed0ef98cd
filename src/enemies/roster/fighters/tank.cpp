#include "enemies/roster/fighters/tank.h"

#include "enemies/framework/remains.h"
#include "sprites.h"

DEFINE_KIND(obj_tank)
DEFINE_KIND(obj_minijohn_hitbox)

static bool is_enemy(const Kind* content) { return content && content->is(obj_baddie::kind); }
Kind& obj_tank::product() const { return is_enemy(content) ? *content : usual_enemy(); }
std::string obj_tank::complaint() const { return is_enemy(content) ? "" : "has a content that is no enemy"; }

void obj_tank::run_state() {
  if (state == states::stun) reel();
  else obj_baddie::run_state();
  if (state == states::idle && sprite == spr_tank_spawnenemy && at_last_frame()) walk_on();
  if (state == states::walk && !spawnenemyID.exists()) make_enemy();
}

void obj_tank::decide() {
  if (stuntouchbuffer > 0) --stuntouchbuffer;  // other enemies count it down only while they are stunned
  if (state == states::rage && !hitboxcreate) {
    auto& blow = make<obj_minijohn_hitbox>(x, y);
    blow.ID = this;
    hitboxcreate = blow;
  }
}

void obj_tank::make_enemy() {
  state = states::idle;
  show(spr_tank_spawnenemy);
  auto& enemy = static_cast<obj_baddie&>(make(product(), x, y - 18));
  enemy.important = true;
  spawnenemyID = enemy;
}

// ---- How it rams -------------------------------------------------------------------------------

void obj_tank::start_rage(const obj_player& player) {
  obj_baddie::start_rage(player);
  bombreset = 200;  // frames until its next attack; a crash begins them anew
}

// Rams until a wall stops the tank. If the edge of a slope only holds it on the spot, it gives up after a while.
void obj_tank::rage() {
  if (sprite == spr_tank_chargestart) {
    hsp = 0;
    if (!at_last_frame()) return;
    show(spr_tank_charge);
  } else if (hsp == 0) {
    --slope_buffer;
  } else {
    slope_buffer = patience_on_the_way;
  }
  hsp = 8 * facing();
  const bool has_smashed_block = smash_block(hsp);
  const bool is_stopped = !has_smashed_block && at_wall(hsp, solids) && !scr_slope();
  if (is_stopped || slope_buffer <= 0) crash();
}

void obj_tank::crash() {
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  be_thrown_back(/*back=*/7, /*up=*/6);
  show(spr_tank_hitwall);
  stunned = bombreset = 200;
  slope_buffer = patience_at_start;
}

// ---- Stunned and dead --------------------------------------------------------------------------

bool obj_tank::has_crashed() const { return sprite == spr_tank_hitwall && !thrown; }
Sprite obj_tank::stunned_look() const { return has_crashed() ? spr_tank_hitwall : obj_baddie::stunned_look(); }

// Lies stunned. After a crash into a wall the tank gets up as soon as that animation ends.
void obj_tank::reel() {
  if (has_crashed() && at_last_frame()) return get_up();
  scr_enemy_stun();
  const bool is_first_hurt = killprotection && hp != breed->hp;
  if (state != states::stun || !grounded || !is_first_hurt) return;
  killprotection = false;  // so that the next blow stuns the tank for the usual time
  stunned = 10;            // it soon gets up from the first blow that has hurt it
}

// Leaves its wreck, and three enemies of the kind that it makes.
void obj_tank::leave_remains() {
  obj_baddie::leave_remains();
  for (int i = 0; i < 3; ++i) make<obj_sausageman_dead>(x, y).sprite = breed_of(product()).looks.spr_dead;
}

// ---- The hitbox of its rage --------------------------------------------------------------------

void obj_minijohn_hitbox::create() { sprite = spr_minijohn_hitbox; }

void obj_minijohn_hitbox::step() {
  if (!ID || !ID->in(states::chase, states::rage)) return destroy(*this);
  scale_x = ID->scale_x;
  x = ID->x;
  y = ID->y;
}
