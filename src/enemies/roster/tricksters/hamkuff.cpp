// A ham that chains the player (hamkuff.h). The player's `ChainNotes` say how he gets free: `launch` is true while he
// pulls the chain tight, and turning round then tears it. `launched()` is true for a moment after that.

#include "enemies/roster/tricksters/hamkuff.h"

#include <numbers>

#include "enemies/framework/grip.h"
#include "engine/draw.h"
#include "frame/solids.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/rider/brickball.h"

DEFINE_KIND(obj_hamkuff)

static constexpr double chain_reach = 180;  // pixels

static void drag_towards(Instance& dragged, Point to, double step) {
  const double far = std::hypot(to.x - dragged.x, to.y - dragged.y);
  if (far <= step) return;
  dragged.x += (to.x - dragged.x) * step / far;
  dragged.y += (to.y - dragged.y) * step / far;
}

const Instance* obj_hamkuff::prisoner() const {
  if (chained_rat) return chained_rat.get();
  return chained_player ? chained_player.get() : nullptr;
}

void obj_hamkuff::run_state() {
  if (!in(states::walk, states::blockstance)) return obj_baddie::run_state();
  hsp = 0;
  if (state == states::walk) watch_for_rat();
}

void obj_hamkuff::end_step() {
  if (state != states::blockstance) unchain();
  obj_baddie::end_step();
}

void obj_hamkuff::unchain() {
  if (chained_player && chained_player->hamkuffID == this) chained_player->hamkuffID.reset();
  if (chained_rat) chained_rat->baddieID.reset();
  chained_player.reset();
  chained_rat.reset();
}

// ---- What touches it ---------------------------------------------------------------------------

void obj_hamkuff::touch(Instance& other) {
  if (auto* player = other.as<obj_player>()) {
    if (!in(states::walk, states::idle, states::blockstance) || player->beyond_reach()) return;
    if (player->isvavevar) meet_rider(*player);
    else meet(*player);
  } else if (other.is<FlungRat>()) {
    if (state != states::walk) return;
    take_rat({other.x, other.y});
  } else {
    obj_baddie::touch(other);
  }
}

// A player who has torn the chain smashes the hamkuff. So does one on a charged pogo, because he cannot turn at full
// speed to tear it.
void obj_hamkuff::meet(obj_player& player) {
  const bool hops_charged = player.state == states::pogo && player.pogochargeactive;
  const bool has_torn_chain = player.state == states::mach3 && player.launched();
  if (hops_charged || has_torn_chain) return be_smashed();
  if (state == states::blockstance) return;
  state = states::blockstance;
  sprite = spr_hamkuff_chain1;
  chained_player = player;
}

void obj_hamkuff::meet_rider(obj_player& player) {
  if (player.vedir && state != states::blockstance) {
    take_rat({player.x, player.y});
    player.state = states::ratmounthurt;
    player.xscale = -facing();
    player.movespeed = 6;
    player.vsp = -10;
  } else if (player.state == states::ratmountpunch || player.in_full_dash()) {
    be_smashed();
  } else {
    player.scr_hurtplayer(*this);
  }
}

void obj_hamkuff::be_smashed() {
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  destroy(*this);
}

// ---- The chain ---------------------------------------------------------------------------------

bool obj_player::is_chained() const { return hamkuffID && hamkuffID->state == states::blockstance; }

// Happens before all steps, so that it does not matter which of the two is older, the player or the hamkuff.
void obj_hamkuff::begin_step() {
  if (state != states::blockstance) return;
  const bool drives_off = chained_player && chained_player->is(traits::aboard);
  if (!prisoner() || drives_off) return walk_on();
  face(*prisoner());
  constexpr double in_front = 32, pace_of_rat = 10;  // pixels, and pixels a frame
  if (chained_rat) drag_towards(*chained_rat, {x + in_front * facing(), y}, pace_of_rat);
  else hold_player(*chained_player);
}

// Pixels a frame by which the chain moves the player towards the hamkuff. At its end he runs on the spot.
static double pull_of_chain(double players_pace, double gap) {
  if (players_pace == 0) return std::min(gap, 1.0);
  return gap > chain_reach ? players_pace : std::min(players_pace, 2.0);
}

static void pull(const obj_hamkuff& hamkuff, obj_player& player) {
  const bool turns = player.state == states::machslide && player.sprite == player.spr_mach3boost;
  if (turns) {
    player.hsp_carry = -player.hsp;
    player.launch = true;  // the chain stays tight while he turns, until he runs off and tears it
    player.movespeed = std::max(player.movespeed - 0.6, 0.0);
    return;
  }
  const double gap = std::abs(player.x - hamkuff.x);
  player.hsp_carry = pull_of_chain(std::abs(player.hsp), gap) * sign(hamkuff.x - player.x);
  if (player.state != states::mach3) return;
  player.launch = true;  // he runs so fast that he pulls the chain tight
  player.movespeed = std::min(player.movespeed, 15.0);
}

void obj_hamkuff::hold_player(obj_player& player) {
  sprite = player.launch ? spr_hamkuff_chain2 : spr_hamkuff_chain1;
  const bool is_hauled = grip && grip->held();
  if (is_hauled) return haul(player);
  if (player.launched() || player.beyond_reach()) return;
  player.hamkuffID = this;
  player.freefallsmash = 0;
  if (!grabsound) sound_event_one_shot_3d("event:/sfx/enemies/hamkuffgrab", player.x, player.y);
  grabsound = true;
  pull(*this, player);
  rein_in(player);
}

static void yank(obj_player& player, double across, double down) {
  knock_back(player, across, down);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

// Whether the player has gone past the end of the chain. One who runs pulls on the spot instead.
static bool is_past_end(const obj_hamkuff& hamkuff, const obj_player& player) {
  const bool is_too_far = std::abs(player.x - hamkuff.x) > chain_reach + std::abs(player.movespeed) + 1;
  return is_too_far && !player.in(states::mach3, states::mach2, states::machslide, states::bump);
}

static bool climbs_away(const obj_hamkuff& hamkuff, const obj_player& player) {
  constexpr double highest = 400;  // pixels above the hamkuff
  return player.y < hamkuff.y - highest ||
         player.in(states::grind, states::climbwall, states::Sjumpprep, states::Sjump, states::Sjumpland);
}

// Whether the player cannot come back by himself: he hangs behind a wall, or is very far away.
static bool is_lost(const obj_hamkuff& hamkuff, const obj_player& player) {
  constexpr double deepest = 100, longest_chain = 350;  // pixels
  const bool hangs_low = player.y > hamkuff.y + deepest;
  return (hangs_low && any_on_line<obj_solid>({hamkuff.x, hamkuff.y}, {player.x, player.y})) ||
         box_distance(hamkuff, player) > longest_chain;
}

void obj_hamkuff::rein_in(obj_player& player) {
  const int homewards = sign(x - player.x);
  bool is_stuck = false;
  if (is_past_end(*this, player)) {
    yank(player, 3 * homewards, player.vsp);
    is_stuck = player.touching<obj_solid>(player.x + homewards, player.y);
  }
  if (climbs_away(*this, player)) yank(player, -3 * player.xscale, -4);
  if (!is_stuck && !is_lost(*this, player)) return;
  grip = obj_grip::take(*this, player, player.spr_machfreefall);
  player.hsp_carry = 0;
  player.flash = true;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

void obj_hamkuff::haul(obj_player& player) {
  drag_towards(player, {x, y}, /*step=*/7);
  const bool is_home = std::abs(player.x - x) <= 20 && std::abs(player.y - y) <= 32;
  if (!is_home) return;
  player.x = x;
  player.y = y;
  remove(*grip);
}

// ---- The rat -----------------------------------------------------------------------------------

static Instance* loose_rat() {
  for (auto& running : all<obj_brickcomeback>())
    if (!running.trapped()) return &running;
  return first<FlungRat>();
}

// Takes the rider's rat as soon as it is near. Its rider goes on alone.
void obj_hamkuff::watch_for_rat() {
  auto* player = first<obj_player1>();
  if (!player || !player->isvavevar || player->cutscene || player->beyond_reach()) return;
  const Instance* rat = loose_rat();
  if (!rat && player->vedir) rat = player;
  constexpr double reach = 300;  // pixels
  if (!rat || box_distance(*this, *rat) >= reach) return;
  create_particle(rat->x, rat->y, Puff::grab);
  take_rat({rat->x, rat->y});
  sound_event_one_shot_3d("event:/sfx/enemies/hamkuffgrab", x, y);
  for (const char* sound : {"event:/sfx/rat/ratdead", "event:/sfx/pep/bumpwall"})
    sound_event_one_shot_3d(sound, player->x, player->y);
  player->state = states::ratmount;
  player->sprite = spr_lonevavevar_idle;
}

// The rider's rat may run free, fly as a ball, or be under its rider.
static void take_away_rat() {
  while (Instance* rat = loose_rat()) remove(*rat);
  for (auto& player : all<obj_player1>()) player.vedir = false;
}

// Chains the rat, which is a running one from now on.
void obj_hamkuff::take_rat(Point at) {
  take_away_rat();
  state = states::blockstance;
  sprite = spr_hamkuff_chain1;
  chained_rat = make<obj_brickcomeback>(at.x, at.y);
  chained_rat->baddieID = this;
}

void obj_hamkuff::draw_over(double, const draw::Look& look) const {
  const Instance* held = prisoner();
  if (state != states::blockstance || !held) return;
  constexpr Point loose_end{6, 29}, tight_end{15, 33};  // of the chain, in the two pictures of the ham
  constexpr double link = 24, waist = 16;  // pixels: a link's length, and how far the prisoner's waist is below its y
  const Point end = sprite == spr_hamkuff_chain2 ? tight_end : loose_end;
  const Point start{x + end.x * scale_x, y + end.y};
  const int links = static_cast<int>(std::hypot(held->x - start.x, held->y - start.y) / link);
  const double heading = std::atan2(held->y + waist - start.y, held->x - start.x);
  const draw::Look sausage{.angle = -heading * 180 / std::numbers::pi, .tint = look.tint};
  for (int i = 0; i < links; ++i)
    draw::sprite(spr_hamkuff_sausage, frame, start.x + link * i * std::cos(heading),
                 start.y + link * i * std::sin(heading), sausage);
}
