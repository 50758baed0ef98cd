// The copy's fight. Each round goes like this: the copy walks, and makes a move. A first blow staggers it, the second
// brings it down, and a grab then takes a hit (fakepep_blows.cpp). In the first phase it melts after the hit and sends
// clones (fakepep_clones.cpp), until it rises again at another place.

#include "bosses/copy/fakepep.h"

#include "bosses/copy/chase.h"
#include "bosses/copy/clones.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/junk.h"
#include "presentation/effects/afterimages.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepboss)

// ---- Every frame -------------------------------------------------------------------------------

obj_fakepepboss::obj_fakepepboss() : SharedMoves(*this, state) {}

void obj_fakepepboss::create() {
  Boss::create();
  usepalette = true;  // the player's colours, which `step` copies
  for (int& place : gaps_) place = chance.whole(0, 10);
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
  prevhp = elitehit = 1;
  state = states::stun;
  show(spr_fakevavazuz_vulnerable);
  if (spotlightID) remove(*spotlightID);
}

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
  if (which != copy || state != states::grabdash) return;
  auto& afterimage = global.afterimage_list.back();  // which the alarm has just added
  afterimage.identifier = afterimages::deepred;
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
  if (phase == 2) {
    formed_ = true;
    keep_sending_clones();
  }
  if (state == states::stun) lie_still();
  if (state != states::grabthrow) free_player();
  if (hitboxID_ && !strikes_in_super_jump()) remove(*hitboxID_.get());
  grav = state == states::jump ? 0.4 : 0.5;
  if (leaves_red_copies() && !alarms[copy].running()) alarms[copy] = 10;
  blink_on_its_feet();
  update_sounds();
  hush_clones();
  if (wastedhits >= row->hits && visible && !in_rush()) change_phase();
}

// The copy lies there until the player grabs it. After a throw it will melt.
void obj_fakepepboss::lie_still() {
  stunned = 100;
  cooldown = 0;
  if (thrown) formed_ = false;
  destroy_all<obj_grabmarker>();
}

// Fades in and out while no blow is felt, and flashes while the copy walks.
void obj_fakepepboss::blink_on_its_feet() {
  if (staggerbuffer_ > 0) {
    --staggerbuffer_;
    alpha = staggerbuffer_ / 5 % 2 ? 0.5 : 1;
  }
  ++age_;
  miniflash = state == states::walk && formed_ && age_ % 15 < 5;
}

bool obj_fakepepboss::leaves_red_copies() const {
  const bool races = (state == states::mach2 && attackspeed >= 10) || (state == states::throwing && attackspeed > 4);
  return races || state == states::grabdash || sprite == spr_fakevavazuz_bodyslamfall;
}

void obj_fakepepboss::decide() {
  Boss::decide();
  if (flashbuffer_ <= 0) return;
  --flashbuffer_;
  flash = flashbuffer_ > 0;
}

void obj_fakepepboss::clean_up() {
  free_player();
  sound_set_parameter("clones", 0);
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

// The copy's moves, a row for each hit that it has taken in the phase. `walks`: frames until the next move
enum Move { grabs, slams, runs, superjumps, throws_head, taunts };
struct PlannedMove {
  Move move;
  int walks;
};
static constexpr PlannedMove in_arena[] = {{grabs, 80},       {slams, 80},        {runs, 120},
                                           {superjumps, 120}, {throws_head, 120}, {taunts, 120}};
static constexpr PlannedMove on_roof[] = {{grabs, 80}, {slams, 80}, {throws_head, 120}, {taunts, 120}};

static const PlannedMove& planned_for(const obj_fakepepboss& copy) {
  const int hits = std::max(copy.wastedhits, 0);
  if (copy.in_rush()) return on_roof[std::min<std::size_t>(hits, std::size(on_roof) - 1)];
  return in_arena[std::min<std::size_t>(hits, std::size(in_arena) - 1)];
}

void obj_fakepepboss::scr_fakepepboss_walk() {
  if (!visible) return;
  if (phase == 2 && (flickertime > 0 || !grounded)) {
    recover();
    return;
  }
  if (!formed_) {
    if (!stands()) return;
    sound_event_one_shot_3d("event:/sfx/fakepep/deform", x, y);
    state = states::deformed;
    return show(spr_fakevavazuz_deform);
  }
  walk_to_player();
  if (cooldown > 0) --cooldown;
  else if (stands()) start_attack();
}

void obj_fakepepboss::start_attack() {
  const auto& [move, walks] = planned_for(*this);
  const bool out_of_reach = std::abs(target().x - x) > 330;
  if (move == grabs && out_of_reach) return;
  cooldown = walks;
  if (move != taunts) face_player();
  switch (move) {
    case grabs: return start_grabdash();
    case slams: return start_bodyslam();
    case runs:
      attackspeed = 0;
      return start_mach(220);
    case superjumps:
      attackspeed = hsp = 0;
      superjumpbounce_ = 3;
      state = states::Sjumpprep;
      return show(spr_fakevavazuz_superjumpstart);
    case throws_head:
      attackspeed = hsp = 0;
      state = states::throwing;
      return show(spr_fakevavazuz_throwhead);
    case taunts: return start_taunt(-15);
  }
}

// ---- Melted ------------------------------------------------------------------------------------

void obj_fakepepboss::scr_fakepepboss_deformed() {
  hsp = vsp = 0;
  const bool ended = at_last_frame();
  if (!ended && is_liquid()) drip();
  if (sprite == spr_fakevavazuz_reform) {
    if (!ended) return;
    state = states::walk;
    return show(spr_fakevavazuz_idle);
  }
  if (ended) frame = frames() - 1;
  if (deformed_timer_ > 0) --deformed_timer_;
  if (deformed_cooldown_ > 0) --deformed_cooldown_;
  else if (deformed_timer_ > 0) scr_fakepepboss_do_projectiles(wastedhits - 1);
  else if (!exists<obj_fakepepclone>() && !exists<obj_fakepepspawner>()) reform();
}

// Lets the copy rise again, at another place.
void obj_fakepepboss::reform() {
  destroy_all<obj_fakepephead>();
  x = chance.whole(101, room_width() - 101);
  drop_to_floor();
  sound_event_one_shot_3d("event:/sfx/fakepep/reform", x, y);
  subhp_ = 1;
  formed_ = true;
  show(spr_fakevavazuz_reform);
}

// ---- The super jump ----------------------------------------------------------------------------

// The copy strikes in flight, and still while it begins to turn.
bool obj_fakepepboss::strikes_in_super_jump() const {
  constexpr int has_turned = 11;  // drawing
  return state == states::Sjump || (state == states::Sjumpprep && picture() < has_turned);
}

// Whether this picture of the super jump points up.
static bool flies_up(Sprite look) {
  return look == spr_fakevavazuz_superjump || look == spr_fakevavazuz_superjumpstart;
}

void obj_fakepepboss::scr_fakepepboss_Sjumpprep() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  const bool up = flies_up(sprite);
  state = states::Sjump;
  show(up ? spr_fakevavazuz_superjump : spr_fakevavazuz_superjumpdown);
  in_flight_ = 0;
}

// Pixels up to the ceiling (`down`: -1) or down to the floor (1), or nothing if that is farther away than `reach`
static std::optional<int> way_to_end(const Thing& copy, int down, int reach) {
  for (int way = 0; way < reach; ++way)
    if (copy.scr_solid(copy.x, copy.y + down * (way + 1))) return way;
  return {};
}

// The copy flies up, down, up and down again, and turns at the side walls. From near enough it jumps to the ceiling or
// the floor at once.
void obj_fakepepboss::scr_fakepepboss_Sjump() {
  if (!hitboxID_) {
    auto& force = strike_out(obj_forkhitbox::kind);
    force.mask = sprite;
    hitboxID_ = force;
  }
  const bool up = flies_up(sprite);
  hsp = 11 * facing();
  vsp = up ? -22 : 22;
  ++in_flight_;
  rise_with_force(in_flight_);
  const bool meets_side_wall = scr_solid(x + facing(), y);
  if (meets_side_wall) {
    scale_x = -scale_x;
    hsp = -hsp;
    return;
  }
  const int down = up ? -1 : 1, near_enough = up ? 75 : 180;  // pixels
  const auto way = way_to_end(*this, down, near_enough);
  if (!way) return;
  y += down * *way;
  end_leap();
}

// The copy has reached the ceiling or the floor. The super jump ends on the floor, after the last turn.
void obj_fakepepboss::end_leap() {
  hsp = vsp = 0;
  const bool has_turns_left = superjumpbounce_ > 0;
  --superjumpbounce_;
  if (has_turns_left || flies_up(sprite)) return bounce_back();
  state = states::walk;
  show(spr_fakevavazuz_idle);
}

// The copy splashes against the floor or the ceiling, and flies back.
void obj_fakepepboss::bounce_back() {
  const bool up = flies_up(sprite);
  const Place place = up ? on_ceiling : on_floor;
  drip(place, 10);
  splash(place);
  state = states::Sjumpprep;
  show(up ? spr_fakevavazuz_superjumpdownstart : spr_fakevavazuz_superjumpstart);
  constexpr int crouches = 7;  // drawing: a bounce needs no longer start
  frame = crouches;
  face_player();
}

// ---- The head ----------------------------------------------------------------------------------

// The copy throws its head, runs after it, and puts it on again.
void obj_fakepepboss::scr_fakepepboss_throwing() {
  if (sprite == spr_fakevavazuz_throwhead) return throw_own_head();
  if (sprite == spr_fakevavazuz_flailing) return run_to_head();
  if (at_last_frame()) state = states::walk;
}

void obj_fakepepboss::throw_own_head() {
  if (picture() < head_leaves) face_player();
  else if (!headID_) headID_ = throw_head(*this);
  if (!at_last_frame()) return;
  repeat_last(*this);
  const bool head_flies = headID_ && (headID_->thrown || !headID_->stands());
  if (head_flies) return;
  attackspeed = 0;
  show(spr_fakevavazuz_flailing);
}

void obj_fakepepboss::run_to_head() {
  attackspeed = std::min(attackspeed + 0.5, 20.0);
  hsp = attackspeed * facing();
  const bool head_lies_ahead = headID_ && (x - headID_->x) * facing() < 0;
  if (head_lies_ahead && !scr_solid(x + facing(), y)) return;
  if (headID_) remove(*headID_);
  hsp = attackspeed = 0;
  show(spr_fakevavazuz_gethead);
}
