// The copy's fight. Each round goes like this: the copy walks, and makes a move (fakepep_moves.cpp). A first blow
// staggers it, the second brings it down, and a grab then takes a hit (fakepep_blows.cpp). In the first phase it melts
// after the hit and sends clones (fakepep_clones.cpp), until it rises again at another place.

#include "bosses/copy/fakepep.h"

#include <span>

#include "bosses/copy/chase.h"
#include "bosses/copy/clones.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/junk.h"
#include "presentation/effects/afterimages.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepboss)

// ---- Entering the arena ------------------------------------------------------------------------

obj_fakepepboss::obj_fakepepboss() : SharedMoves(*this, state) {}

void obj_fakepepboss::create() {
  Boss::create();
  for (int& place : gaps) place = chance.whole(0, 10);
}

std::string obj_fakepepboss::complaint() const {
  const std::string lacks = Boss::complaint();
  return lacks.empty() && !exists<obj_fakepepsolid>() ? "has no wall that breaks (obj_fakepepsolid)" : lacks;
}

void obj_fakepepboss::room_start() {
  Boss::room_start();
  const bool player_comes_from_chase = exists<obj_fakepepflash>();
  if (!player_comes_from_chase) return;
  phase = 2;
  leave_hits(1);
  state = states::stun;
  show(spr_fakevavazuz_vulnerable);
  if (spotlightID) remove(*spotlightID);
}

// ---- Every frame -------------------------------------------------------------------------------

void obj_fakepepboss::step() {
  const obj_player& player = target();
  spr_palette = player.spr_palette;
  paletteselect = player.paletteselect;
  destroyable = in_rush() && elitehit <= 1;  // in its own arena it melts instead
  Boss::step();
}

// A grab leaves afterimages of a deeper red than any other move.
void obj_fakepepboss::alarm(int which) {
  Boss::alarm(which);
  const bool has_left_copy = which == next_copy;
  if (has_left_copy && state == states::grabdash) global.afterimage_list.back().identifier = afterimages::deepred;
}

void obj_fakepepboss::run_state() {
  if (state != states::mach2) frame_speed = 0.35;
  switch (state) {
    case states::walk: return scr_fakepepboss_walk();
    case states::deformed: return scr_fakepepboss_deformed();
    case states::staggered: return scr_fakepepboss_staggered();
    case states::grabdash: return scr_fakepepboss_grabdash();
    case states::grabthrow:
      scr_fakepepboss_grabthrow();
      if (state == states::walk) cooldown = 150;  // longer than after a grab that has missed
      return;
    case states::jump: return scr_fakepepboss_jump();
    case states::freefall: return scr_fakepepboss_freefall();
    case states::mach2: return scr_fakepepboss_mach2();
    case states::Sjumpprep: return scr_fakepepboss_Sjumpprep();
    case states::Sjump: return scr_fakepepboss_Sjump();
    case states::throwing: return scr_fakepepboss_throwing();
    case states::backbreaker: return scr_fakepepboss_backbreaker(ring_of_words);
    default: Boss::run_state();
  }
}

void obj_fakepepboss::watch() {
  if (phase == 2) keep_sending_clones();
  if (state == states::stun) lie_still();
  follow_state();
  if (hitboxID && !strikes_in_super_jump()) remove(*hitboxID.get());
  if (leaves_red_copies() && !alarms[next_copy].running()) alarms[next_copy] = 10;
  if (staggerbuffer > 0) fade_after_blow();
  blink_on_foot();
  update_sounds();
  hush_clones();
  const bool has_lost_phase = wastedhits >= row->hits && !in_rush();
  if (has_lost_phase && visible) change_phase();
}

// The copy lies there until the player grabs it.
void obj_fakepepboss::lie_still() {
  stunned = birdless;
  cooldown = flickertime = 0;
  destroy_all<obj_grabmarker>();
}

bool obj_fakepepboss::leaves_red_copies() const {
  return dashes() || (runs_headless() && races_for_head()) || sprite == spr_fakevavazuz_bodyslamfall;
}

void obj_fakepepboss::blink_on_foot() {
  ++age;
  miniflash = state == states::walk && formed && age % 15 < 5;
}

void obj_fakepepboss::clean_up() {
  free_player();
  sound_set_parameter(Mix::clones, 0);
  Boss::clean_up();
}

void obj_fakepepboss::draw_over(double shown_y, const draw::Look& look) const {
  if (!miniflash) return;
  constexpr int lit = 14;  // column of the player's palette
  draw::Look over = look;
  over.effect = clothes(spr_player_palette, lit);
  draw::sprite(sprite, frame, x, shown_y, over);
}

// ---- Between its moves -------------------------------------------------------------------------

// The copy's moves, a row for each hit that it has taken in the phase
namespace {
enum CopyMove { grabs, slams, runs, superjumps, throws_head, taunts };
struct PlannedMove {
  CopyMove move;
  int cooldown;  // frames of walking until the next one
};
}  // namespace
static constexpr PlannedMove in_arena[] = {{grabs, 80},       {slams, 80},        {runs, 120},
                                           {superjumps, 120}, {throws_head, 120}, {taunts, 120}};
static constexpr PlannedMove on_roof[] = {{grabs, 80}, {slams, 80}, {throws_head, 120}, {taunts, 120}};

static const PlannedMove& planned_for(const obj_fakepepboss& copy) {
  std::span<const PlannedMove> moves = in_arena;
  if (copy.in_rush()) moves = on_roof;
  return moves[std::clamp(copy.wastedhits, 0, static_cast<int>(moves.size()) - 1)];
}

void obj_fakepepboss::scr_fakepepboss_walk() {
  if (!visible) return;
  const bool still_hops = phase == 2 && (flickertime > 0 || !grounded);  // in the first phase the copy melts instead
  if (still_hops) {
    recover();
    return;
  }
  if (!formed) {
    if (stands()) melt();
    return;
  }
  walk_to_player();
  if (cooldown > 0) --cooldown;
  else if (stands()) start_attack();
}

void obj_fakepepboss::start_attack() {
  const PlannedMove& next = planned_for(*this);
  constexpr double reach = 330;  // pixels
  const bool out_of_reach = std::abs(target().x - x) > reach;
  if (next.move == grabs && out_of_reach) return;
  cooldown = next.cooldown;
  if (next.move != taunts) face_player();
  switch (next.move) {
    case grabs: return start_grabdash();
    case slams: return start_bodyslam();
    case runs: return start_mach({.speed = 0, .speeds_up_for = 220});
    case superjumps: return start_super_jump();
    case throws_head: return start_head_throw();
    case taunts: return start_taunt(-15);
  }
}
