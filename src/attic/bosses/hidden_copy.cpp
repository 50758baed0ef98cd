#include "attic/bosses/hidden_copy.h"

#include "bosses/copy/clones.h"
#include "enemies/roster/tricksters/clone.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pf_fakepep)
DEFINE_KIND(obj_pf_fakepepgianthead)

void obj_pf_fakepep::arenaintro() {
  begin_fight();
  state = hides;
}

void obj_pf_fakepep::run_state() {
  frame_speed = 0.35;
  switch (state) {
    case hides: return hide();
    case melts:
      if (at_last_frame()) state = hides;
      return;
    default: return Boss::run_state();
  }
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
  make<obj_pf_fakepepgianthead>(0, 0);  // the head chooses its side itself
}

// Sets what any attack may need, though each one reads only some of it.
static fakepep_projectile_record any_attack_of_clones() {
  using Record = fakepep_projectile_record;
  const auto attack =
      chance.one_of({Record::grab, Record::mach, Record::superjumps, Record::flailing, Record::taunts});
  const int direction = chance.one_of({-1, 1});
  const int gap = chance.whole(1, 9);
  return {.attack = attack, .cooldown = 0, .direction = direction, .vsp1 = -12, .vsp2 = -14, .emptyspot = gap};
}

// Clones attack once the copy has been hit. The fewer hits it still stands (`elitehit`), the longer are the pauses.
void obj_pf_fakepep::send_attackers() {
  const bool has_been_hit = elitehit < hits;
  if (has_been_hit) --clonespawn;
  if (clonespawn > 0) return;
  constexpr int longest_pause = 150, shorter_a_hit = 5;  // frames
  clonespawn = longest_pause - shorter_a_hit * elitehit;
  constexpr int most_attackers = 5;
  if (count<obj_fakepepclone>() < most_attackers) send_clones(any_attack_of_clones(), *this);
}

void obj_pf_fakepep::send_clones_to_throw() {
  --junkspawn;
  if (junkspawn > 0) return;
  junkspawn = 100;
  const bool from_left = chance.one_of({-1, 1}) < 0;
  constexpr double from_wall = 20, on_roof = 402;  // pixels
  auto& clone = make<obj_vavazuzclone>(from_left ? from_wall : room_width() - from_wall, on_roof);
  clone.scale_x = from_left ? 1 : -1;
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

// A copy that was hit melts, and hides again.
void obj_pf_fakepep::recoil() {
  state = melts;
  show(spr_fakevavazuz_deform);
  hsp = 0;
}

// ---- Its heads ---------------------------------------------------------------------------------

static constexpr double outside_walls = 200;  // pixels from the room, where a head begins and ends its way

void obj_pf_fakepepgianthead::create() {
  sprite = spr_giant_head;
  frame_speed = 0.35;
  scale_x = chance.one_of({-1, 1});
  x = scale_x < 0 ? room_width() + outside_walls : -outside_walls;
  y = 325;
}

void obj_pf_fakepepgianthead::step() {
  constexpr double top_speed = 7, gain = 0.05;  // pixels a frame
  spd = Approach(spd, top_speed, gain);
  x += spd * scale_x;
  const bool gone = scale_x < 0 ? x < -outside_walls : x > room_width() + outside_walls;
  if (gone) remove(*this);
}

void obj_pf_fakepepgianthead::touch(obj_junk& junk) {
  if (junk.thrown) burst_on(junk);
}

void obj_pf_fakepepgianthead::touch(obj_baddie& enemy) {
  if (!enemy.thrown || enemy.is<obj_pf_fakepep>()) return;
  burst_on(enemy);
  destroy_all<obj_vavazuzclone>();
}

void obj_pf_fakepepgianthead::burst_on(Instance& thrown) {
  for (auto& copy : all<obj_pf_fakepep>()) copy.be_dragged_out({x, y});
  destroy(thrown);
  remove(*this);
}
