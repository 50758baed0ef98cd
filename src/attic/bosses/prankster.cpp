#include "attic/bosses/prankster.h"

#include "attic/bosses/rounds.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_noisebossOLD)

void obj_noisebossOLD::create() {
  par_boss::create();
  max_phase = 9;
  hp = max_hp = 4500;
  portrait = 2;
  sprite = idlespr = spr_playerN_idle;
  walkspr = spr_playerN_move;
  fallspr = spr_playerN_fall;
  bumpspr = spr_playerN_bump;
  stunfallspr = spr_dead = spr_playerN_hurt;
  defeatplayerspr = spr_playerN_victory;
  // What each attack costs, in points: first the player's, then his own
  constexpr double deadly = 30000;  // one grab dash beats him
  player_hurtstates = {
      {states::handstandjump, deadly}, {states::chainsawbump, 50}, {states::mach2, 20}, {states::mach3, 30}};
  boss_hurtstates = {{spins, 30}, {slides, 30}, {rides, 60}, {hops, 30}, {flies, 80}, {spin_jumps, 80}};
}

bool obj_noisebossOLD::attacks() const {
  return in(spins, slides, rides, turns, hops, ignites, flies, spin_jumps, throws);
}

void obj_noisebossOLD::step() {
  par_boss::step();
  const bool leaves_copies = in(spins, slides, rides, turns, flies, spin_jumps) || (state == hops && pogo.is_charged);
  if (!leaves_copies) return;
  ++trail_frames;
  if (trail_frames % 6 == 0) create_blur_afterimage(x, y, sprite, frame - 1, facing());  // of the drawing before
}

void obj_noisebossOLD::run_state() {
  if (state == states::arenaround) be_safe(2);  // between the rounds
  switch (state) {
    case states::normal: return boss_noise_normal();
    case jumps: return boss_noise_jump();
    case spins: return boss_noise_handstandjump();
    case slides: return boss_noise_crouchslide();
    case rides: return boss_noise_skateboard();
    case turns: return boss_noise_skateboardturn();
    case throws: return boss_noise_throwing();
    case hops: return boss_noise_pogo();
    case ignites: return boss_noise_jetpackstart();
    case flies: return boss_noise_jetpack();
    case spin_jumps: return boss_noise_jetpackspin();
    default: return par_boss::run_state();
  }
}

void obj_noisebossOLD::end_round() {
  par_boss::end_round();
  current_behaviour = none;
}

// ---- Choosing a stunt --------------------------------------------------------------------------

const std::vector<obj_noisebossOLD::Stunt> obj_noisebossOLD::attack_pool[] = {
    {Stunt::spin, Stunt::jump},
    {Stunt::ride, Stunt::ride_and_turn},
    {Stunt::spin, Stunt::throw_bomb, Stunt::kick_bomb},
    {Stunt::pogo, Stunt::pogo_with_bombs},
    {Stunt::jetpack, Stunt::jetpack_and_jump, Stunt::spin_jump},
    // Phase 6 has them all.
    {Stunt::spin, Stunt::jump, Stunt::ride, Stunt::ride_and_turn, Stunt::throw_bomb, Stunt::kick_bomb, Stunt::pogo,
     Stunt::pogo_with_bombs, Stunt::jetpack, Stunt::jetpack_and_jump, Stunt::spin_jump},
    // From here on he is angry.
    {Stunt::spin, Stunt::jump, Stunt::ride, Stunt::ride_and_turn},
    {Stunt::spin, Stunt::throw_bomb, Stunt::kick_bomb, Stunt::pogo, Stunt::pogo_with_bombs},
    {Stunt::jetpack, Stunt::jetpack_and_jump, Stunt::spin_jump}};

obj_noisebossOLD::Stunt obj_noisebossOLD::get_attack() const {
  constexpr int of_this_phase = 60;  // percent
  if (happens(of_this_phase)) return chance.one_of(attack_pool[phase - 1]);
  int earlier = 1;
  if (phase > 1) earlier += chance.whole(0, phase - 2);
  if (angry()) earlier = std::max(earlier, first_angry_phase);  // he keeps to his angry stunts
  return chance.one_of(attack_pool[earlier - 1]);
}

obj_noisebossOLD::Distance obj_noisebossOLD::distance_for(Stunt stunt) const {
  switch (stunt) {
    case Stunt::spin:
    case Stunt::spin_jump: return close;
    case Stunt::jump: return angry() ? close : anywhere;
    case Stunt::ride:
    case Stunt::kick_bomb: return far;
    default: return anywhere;
  }
}

void obj_noisebossOLD::choose() {
  current_attack = get_attack();
  current_behaviour = distance_for(current_attack);
  attack_cooldown = -1;  // over: he waits until he is near or far enough
}

void obj_noisebossOLD::boss_noise_decide_attack() {
  if (attack_cooldown > 0) --attack_cooldown;
  if (attack_cooldown == 0) choose();
}

void obj_noisebossOLD::boss_noise_do_attack() {
  targetstunned = 0;
  attack_cooldown = attack_max();
  current_behaviour = none;
  scale_x = way_to_target();
  plan = {};
  const int repeats = angry() ? 1 : 0;  // angry, he does most stunts twice
  switch (current_attack) {
    case Stunt::spin:
      plan.spin_count = repeats;
      return spin(spin_speed, happens(50) ? slides : states::normal);
    case Stunt::jump: return start_jump();
    case Stunt::ride: return start_ride(/*skateboard_turns=*/0);
    case Stunt::ride_and_turn: return start_ride(/*skateboard_turns=*/1);
    case Stunt::kick_bomb:
      plan.bombcount = repeats;
      return kick_bomb();
    case Stunt::throw_bomb:
      plan.bombcount = repeats;
      return throw_bomb();
    case Stunt::pogo: return mount_pogo(/*with_bombs=*/false);
    case Stunt::pogo_with_bombs: return mount_pogo(/*with_bombs=*/true);
    case Stunt::jetpack: return start_jetpack(/*jumps_off=*/false);
    case Stunt::jetpack_and_jump: return start_jetpack(/*jumps_off=*/true);
    case Stunt::spin_jump:
      plan.jumpcount = repeats;
      return spin_jump(spin_jump_speed);
  }
}

// ---- Between stunts ----------------------------------------------------------------------------

void obj_noisebossOLD::walk_ahead(int way, double top_speed, double acceleration) {
  walk(way, top_speed, acceleration);
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_noisebossOLD::keep_at_distance() {
  constexpr double too_near = 300, too_far = 332;  // pixels
  const double gap = box_distance(*this, target());
  scale_x = way_to_target();
  if (gap < too_near) return walk_ahead(-way_to_target(), 6);
  walk_ahead(gap > too_far ? way_to_target() : 0, 4);
}

void obj_noisebossOLD::come_close() {
  constexpr double beside_player = 80, near_enough = 192;  // pixels
  walk_ahead(gap_to_target() > beside_player ? way_to_target() : 0, 6, 0.5);
  if (gap_to_target() < near_enough) boss_noise_do_attack();
}

void obj_noisebossOLD::boss_noise_normal() {
  boss_noise_decide_attack();
  if (current_behaviour == none) return keep_at_distance();
  if (current_behaviour == close) return come_close();
  hsp = 0;
  sprite = idlespr;
  frame_speed = 0.35;
  constexpr double far_enough = 200;  // pixels
  if (current_behaviour == anywhere || gap_to_target() >= far_enough) return boss_noise_do_attack();
  choose_for_here();
}

// The prankster is too near for his stunt. He does not walk away, but chooses again until he has one for here. If he
// finds none, he goes on in the next frame.
void obj_noisebossOLD::choose_for_here() {
  constexpr int most_tries = 21;
  for (int tries = 0; tries < most_tries && current_behaviour == far; ++tries) choose();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_noisebossOLD::boss_hurt(double damage, obj_player& player) {
  const bool was_on_pogo = state == hops;
  const bool will_strike_back = was_struck();  // this blow ends his pause, see `count_blow`
  par_boss::boss_hurt(damage, player);
  if (will_strike_back) boss_noise_decide_attack();  // he needs a stunt for that
  if (was_on_pogo) movespeed = 0;                    // so he does not bounce off walls
}

// A prankster who rides into the player is stunned himself.
void obj_noisebossOLD::player_hurt(double damage, obj_player& player) {
  const bool rams = in(rides, flies);
  par_boss::player_hurt(damage, player);
  const bool has_struck = state == states::chainsaw;
  if (!rams || !has_struck) return;
  shake(3, 3);
  movespeed = 0;
  hithsp = -8 * facing();
  hitvsp = -4;
  hitstate = states::stun;
}

void obj_noisebossOLD::boss_destroy(obj_player& player) {
  par_boss::boss_destroy(player);
  if (fakedeath) {
    fakedeath = false;
    destroyable = false;  // he survives his fall
    if (auto* fight = first<obj_bosscontrollerOLD>(); fight && important) fight->pretend_death();
    return;
  }
  global.noisecutscene2 = true;
  savesystem().ini_str.set("cutscene", "noise2", 1);
}

// In today's arena, his end counts as a victory even if nobody has struck the last blow.
void obj_noisebossOLD::destroyed() {
  par_boss::destroyed();
  if (current_room() == "boss_noise") savesystem().ini_str.set("cutscene", "noise2", 1);
}
