#include "attic/bosses/hidden_copy.h"

#include "bosses/copy/clones.h"
#include "bosses/final/keeper.h"
#include "enemies/roster/tricksters/clone.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pf_fakepep)
DEFINE_KIND(obj_pf_fakepepgianthead)

void obj_pf_fakepep::arenaintro() {
  begin_fight();
  state = states::walk;
}

void obj_pf_fakepep::run_state() {
  frame_speed = 0.35;
  if (state == states::walk) return hide();
  if (state != states::transitioncutscene) return Boss::run_state();
  if (at_last_frame()) state = states::walk;  // it has finished melting
}

// The copy stays out of the room, and sends others.
void obj_pf_fakepep::hide() {
  x = y = -200;
  hsp = vsp = grav = 0;
  send_heads();
  send_attackers();
  send_clones_to_throw();
}

// The wait for the next head begins when the last one has gone.
void obj_pf_fakepep::send_heads() {
  if (!exists<obj_pf_fakepepgianthead>()) --fakepepspawn;
  if (fakepepspawn > 0) return;
  constexpr int shortest_pause = 200, longer_by = 100;  // frames
  fakepepspawn = shortest_pause + chance.whole(0, longer_by);
  make<obj_pf_fakepepgianthead>(0, 0);  // it chooses its side itself
}

static fakepep_projectile_record any_attack_of_clones() {
  using Record = fakepep_projectile_record;
  Record attack{
      .attack = chance.one_of({Record::grab, Record::mach, Record::superjumps, Record::flailing, Record::taunts}),
      .cooldown = 0};
  attack.direction = chance.one_of({-1, 1});
  attack.vsp1 = -12;
  attack.vsp2 = -14;
  attack.emptyspot = chance.whole(1, 9);
  return attack;
}

// Clones attack once the copy has been hit. The fewer hits it still stands (`elitehit`), the longer are the pauses.
void obj_pf_fakepep::send_attackers() {
  const bool was_hit = elitehit < hits;
  if (was_hit) --clonespawn;
  if (clonespawn > 0) return;
  constexpr int longest_pause = 150, shorter_a_hit = 5;  // frames
  clonespawn = longest_pause - shorter_a_hit * elitehit;
  if (count<obj_fakepepclone>() < 5) send_clones(any_attack_of_clones(), *this);
}

void obj_pf_fakepep::send_clones_to_throw() {
  --junkspawn;
  if (junkspawn > 0) return;
  constexpr int pause = 100;  // frames
  constexpr int most_clones = 20;
  junkspawn = pause;
  if (count<obj_vavazuzclone>() >= most_clones) return;
  const int side = chance.one_of({-1, 1});
  auto& clone = make<obj_vavazuzclone>(side < 0 ? 20 : room_width() - 20, 402);
  clone.scale_x = -side;
  clone.important = true;
  create_particle(clone.x, clone.y, Puff::poof);
}

void obj_pf_fakepep::be_dragged_out(Point at) {
  x = at.x;
  y = at.y;
  grav = 0.5;
  state = states::stun;
  thrown = false;
  stunned = 1000;
  show(spr_fakevavazuz_vulnerable);
  create_particle(x, y, Puff::poof);
}

void obj_pf_fakepep::watch() {
  if (state == states::stun && thrown) stunned = 10;  // a thrown copy wakes soon after it lands
}

void obj_pf_fakepep::recoil() {
  state = states::transitioncutscene;
  show(spr_fakevavazuz_deform);
  hsp = 0;
}

void obj_pf_fakepep::announce_death() {
  Boss::announce_death();
  if (elitehit <= 0) begin_last_round();
}

// ---- Its heads ---------------------------------------------------------------------------------

void obj_pf_fakepepgianthead::create() {
  sprite = spr_giant_head;
  frame_speed = 0.35;
  scale_x = chance.one_of({-1, 1});
  x = scale_x < 0 ? room_width() + beyond_wall : -beyond_wall;
  y = 325;
}

void obj_pf_fakepepgianthead::step() {
  spd = Approach(spd, 7, 0.05);
  x += spd * scale_x;
  const bool gone = scale_x < 0 ? x < -beyond_wall : x > room_width() + beyond_wall;
  if (gone) remove(*this);
}

void obj_pf_fakepepgianthead::touch(obj_junk& junk) {
  if (junk.thrown) burst(junk);
}
void obj_pf_fakepepgianthead::touch(obj_baddie& enemy) {
  if (!enemy.thrown || enemy.is<obj_pf_fakepep>()) return;
  burst(enemy);
  for (auto& clone : all<obj_vavazuzclone>()) remove(clone);
}

void obj_pf_fakepepgianthead::burst(Instance& thrown) {
  for (auto& copy : all<obj_pf_fakepep>()) copy.be_dragged_out({x, y});
  remove(thrown);
  remove(*this);
}
