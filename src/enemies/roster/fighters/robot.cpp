#include "enemies/roster/fighters/robot.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_robot)

// An attack: the state that it begins with, and its first animation
struct RobotAttack {
  int state;
  Sprite look;
};
static constexpr RobotAttack attacks[] = {{states::tackle, spr_robot_tackle},
                                          {states::mach1, spr_robot_machstart},
                                          {states::slap, spr_robot_slap},
                                          {states::throw_, spr_robot_attack}};

static const RobotAttack* attack_of(int state) {
  for (const RobotAttack& attack : attacks)
    if (attack.state == state) return &attack;
  return nullptr;
}

void obj_robot::room_start() {
  obj_baddie::room_start();
  if (!attack_of(chosenstate)) chosenstate = states::tackle;
}

std::string obj_robot::complaint() const { return attack_of(chosenstate) ? "" : "has a chosenstate that is no attack"; }

// ---- Its attack --------------------------------------------------------------------------------

bool obj_robot::is_attacking() const {
  return attack_of(state) || state == states::mach2;  // a run goes on in this state
}

void obj_robot::decide() {
  if (elite && elitehit == 1) show_damage();
  if (!alarms[charge_copy].running()) alarms[charge_copy] = 10;  // a steady beat, also between attacks
  if (is_attacking()) return;
  hitboxcreate.reset();  // the next attack makes a hitbox of its own
  const bool is_ready = in(states::walk, states::idle) && bombreset <= 0;
  const auto* player = seen_player(breed->sight);
  if (is_ready && player) start_attack(*player);
}

void obj_robot::start_attack(const obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  face(player);
  state = chosenstate;
  show(attack_of(state)->look);
  hsp = 0;
  bombreset = state == states::throw_ ? 0 : 100;  // a throw begins its own pause when the knife leaves
}

void obj_robot::run_state() {
  switch (state) {
    case states::mach1: return start_run();
    case states::mach2:
      strike();
      return run(Approach(hsp, 16 * facing(), 0.5));
    case states::tackle: return tackle();
    case states::slap: return slap();
    default: obj_baddie::run_state();
  }
}

void obj_robot::start_run() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::mach2;
  show(spr_robot_mach);
  hsp = 8 * facing();
}

void obj_robot::tackle() {
  if (picture() < tackle_hurts_from) return;
  strike();
  run(11 * facing());
  const bool was_stopped = state != states::tackle;  // by a wall
  if (was_stopped || !at_last_frame()) return;
  hsp = 0;
  walk_on();
}

void obj_robot::slap() {
  hsp = 0;
  const int hand_returns_on = frames() - 2;  // the last two pictures draw the hand back
  if (picture() >= hand_returns_on) {
    if (hitboxcreate) destroy(*hitboxcreate.get());
  } else if (picture() >= slap_hurts_from) {
    strike();
  }
  if (at_last_frame()) walk_on();
}

// Runs on at this speed, through blocks that break, until a wall throws the robot back.
void obj_robot::run(double speed) {
  hsp = speed + rail_speed();
  sound_event_instance_set_3d_attributes(rush_sound, x + hsp, y + vsp);
  smash_blocks_ahead();
  if (!at_wall(facing())) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  if (state == states::tackle) be_thrown_back(/*back=*/5, /*up=*/8);
  else be_thrown_back(/*back=*/2, /*up=*/4);
}

// Makes the hitbox of this attack, unless it is there: a robot that falls asleep loses it, and makes another one.
void obj_robot::strike() {
  if (hitboxcreate) return;
  obj_hurtbox& blow = strike_out(obj_forkhitbox::kind);
  if (state == states::slap) strike_with_hand(blow);
  else strike_with_body(blow);
}

void obj_robot::strike_with_hand(obj_hurtbox& blow) const {
  blow.sprite = spr_swordhitbox;
  blow.ahead = 32;
  sound_event_one_shot_3d("event:/sfx/enemies/robotslapsteam", x, y);
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
}

void obj_robot::strike_with_body(obj_hurtbox& blow) {
  blow.sprite = spr_bighitbox;
  const bool tackles = state == states::tackle;
  destroy_sounds({rush_sound});
  rush_sound = sound_event_create_instance(tackles ? "event:/sfx/pep/suplexdash" : "event:/sfx/pep/machslideboost");
  scr_event_soundeffect(rush_sound, x, y);
}

void obj_robot::clean_up() {
  obj_baddie::clean_up();
  destroy_sounds({rush_sound});
}

// ---- Its trail, and the damage of an elite -----------------------------------------------------

// An elite that has survived a throw smokes and blinks.
void obj_robot::show_damage() {
  if (!alarms[smoke].running()) alarms[smoke] = 15 + chance_of_looks.whole(-2, 5);
  if (!alarms[blink].running()) alarms[blink] = 35;
}

void obj_robot::alarm(int which) {
  switch (which) {
    case smoke:
      for (int i = chance_of_looks.whole(1, 3); i > 0; --i) create_heatpuff(x + chance_of_looks.real(-24, 24), y + 40);
      return;
    case blink: flash = true; return;
    case charge_copy: {
      const bool runs = state == states::mach2;  // only the start of a run leaves copies
      if (!is_attacking() || runs) return;
      create_red_afterimage(x, y, sprite, frame - 1, scale_x).playerid = this;
      return;
    }
  }
  obj_baddie::alarm(which);
}
