// How the copy melts, and which clones it sends: in the first phase until it rises again, in the second all the time

#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "frame/utilities.h"
#include "sprites.h"

using Record = fakepep_projectile_record;

// Clones on both sides in turn, the right one first, with `cooldown` frames between them. `times`: how many pairs.
static std::vector<Record> from_both_sides(Record::Attack attack, int cooldown, int times = 1) {
  std::vector<Record> clones;
  for (int i = 0; i < times; ++i)
    for (int side : {1, -1}) clones.push_back({.attack = attack, .cooldown = cooldown, .direction = side});
  return clones;
}
static Record headless_runner(int side) { return {.attack = Record::flailing, .cooldown = 30, .direction = side}; }
static Record two_taunts(double left_jumps, double right_jumps) {
  return {.attack = Record::taunts, .cooldown = 80, .vsp1 = left_jumps, .vsp2 = right_jumps};
}

// The clones that come, a row for each hit that the copy has taken in the phase. Each row repeats from its start.
static constexpr int hits_of_phase = 6;
static const std::vector<Record> in_first_phase[hits_of_phase] = {
    from_both_sides(Record::grab, 80),
    from_both_sides(Record::slam, 70),
    from_both_sides(Record::mach, 30),
    from_both_sides(Record::superjumps, 15, 3),
    from_both_sides(Record::flailing, 45),
    {two_taunts(-12, -14), two_taunts(-14, -12), headless_runner(1), two_taunts(-11, -11), two_taunts(-13, -8),
     two_taunts(-8, -13), headless_runner(-1)}};
static const std::vector<Record> in_second_phase[hits_of_phase] = {
    from_both_sides(Record::mach, 180),
    from_both_sides(Record::slam, 180),
    from_both_sides(Record::mach, 150),
    from_both_sides(Record::flailing, 120),
    from_both_sides(Record::flailing, 180),
    from_both_sides(Record::mach, 150)};

static const std::vector<Record>& clones_after(int hits, int phase) {
  const int row = std::clamp(hits, 0, hits_of_phase - 1);
  return phase == 1 ? in_first_phase[row] : in_second_phase[row];
}

// The clones begin anew after each hit. Those of a phase's last hit come for longer.
void obj_fakepepboss::plan_clones() {
  currentprojectile = 0;
  deformed_timer = wastedhits >= hits_of_phase - 1 ? 700 : 500;
  deformed_cooldown = clones_after(wastedhits, phase)[0].cooldown;
}

void obj_fakepepboss::scr_fakepepboss_do_projectiles(int after_hits) {
  if (in_rush()) return;
  const auto& list = clones_after(after_hits, phase);
  if (currentprojectile >= list.size()) currentprojectile = 0;
  Record next = list[currentprojectile];
  if (next.attack == Record::superjumps && exists<obj_fakepepspawner>()) return;  // waits until the last row is gone
  deformed_cooldown = next.cooldown;
  if (next.attack == Record::superjumps) next.emptyspot = gaps[currentprojectile];
  if (next.attack == Record::flailing) next.throwing = next_clone_throws_head();
  ++currentprojectile;
  send_clones(next, *this);
}

// In the first phase only the last clone before the copy rises throws its head. In the second phase all clones do that
// after the fourth hit, and none after other hits.
bool obj_fakepepboss::next_clone_throws_head() const {
  const bool is_last_clone = deformed_timer <= deformed_cooldown;  // the next one would come too late
  return phase == 1 ? is_last_clone : wastedhits == 4;
}

// ---- Melted, in the first phase ----------------------------------------------------------------

void obj_fakepepboss::melt() {
  sound_event_one_shot_3d("event:/sfx/fakepep/deform", x, y);
  state = states::deformed;
  show(spr_fakevavazuz_deform);
}

// The copy lies there as a puddle, and rises from it in the end.
void obj_fakepepboss::scr_fakepepboss_deformed() {
  hsp = vsp = 0;
  const bool picture_ends = at_last_frame();
  if (!picture_ends && is_liquid()) drip();
  const bool rises = sprite == spr_fakevavazuz_reform;
  if (!rises) return lie_melted();
  if (!picture_ends) return;
  state = states::walk;
  show(spr_fakevavazuz_idle);
}

void obj_fakepepboss::lie_melted() {
  repeat_last(*this);
  if (deformed_timer > 0) --deformed_timer;
  if (deformed_cooldown > 0) --deformed_cooldown;
  else if (deformed_timer > 0) scr_fakepepboss_do_projectiles(wastedhits - 1);
  else if (!exists<obj_fakepepclone>() && !exists<obj_fakepepspawner>()) reform();
}

// Lets the copy rise again, at another place.
void obj_fakepepboss::reform() {
  destroy_all<obj_fakepephead>();
  constexpr int from_wall = 101;  // pixels, at least
  x = chance.whole(from_wall, room_width() - from_wall);
  drop_to_floor();
  sound_event_one_shot_3d("event:/sfx/fakepep/reform", x, y);
  subhp = 1;
  formed = true;
  show(spr_fakevavazuz_reform);
}

// ---- On its feet, in the second phase ----------------------------------------------------------

void obj_fakepepboss::keep_sending_clones() {
  if (in(states::stun, states::deformed)) return;
  if (deformed_cooldown > 0) --deformed_cooldown;
  else scr_fakepepboss_do_projectiles(wastedhits);
}

// The more clones there are, the quieter each of them is.
void obj_fakepepboss::hush_clones() const {
  constexpr double silent_with = 10;  // clones
  sound_set_parameter(Mix::clones, std::min(count<obj_fakepepclone>() / silent_with, 1.0));
}
