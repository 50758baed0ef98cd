#include "attic/bosses/prankster.h"

#include "attic/bosses/rounds.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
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
  boss_hurtstates = {{states::handstandjump, 30}, {states::crouchslide, 30}, {states::skateboard, 60},
                     {states::pogo, 30},          {states::jetpack, 80},     {states::jetpackspin, 80}};
}

void obj_noisebossOLD::step() {
  par_boss::step();
  const bool is_fast = traits().blurred || (state == states::pogo && pogo.is_charged);
  if (is_fast) leave_copies(frame - 1);  // of the drawing before
}

void obj_noisebossOLD::run_state() {
  if (state == states::arenaround) be_safe(2);  // between the rounds
  run_move(*this);
}

void obj_noisebossOLD::end_round() {
  par_boss::end_round();
  current_behaviour = keeps_distance;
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

obj_noisebossOLD::Behaviour obj_noisebossOLD::behaviour_for(Stunt stunt) const {
  switch (stunt) {
    case Stunt::spin:
    case Stunt::spin_jump: return comes_close;
    case Stunt::jump: return angry() ? comes_close : begins_at_once;
    case Stunt::ride:
    case Stunt::kick_bomb: return begins_if_far;
    default: return begins_at_once;
  }
}

void obj_noisebossOLD::choose() {
  current_attack = get_attack();
  current_behaviour = behaviour_for(current_attack);
  attack_cooldown = -1;  // over: he waits until he is near or far enough
}

void obj_noisebossOLD::boss_noise_decide_attack() {
  if (attack_cooldown > 0) --attack_cooldown;
  if (attack_cooldown == 0) choose();
}

void obj_noisebossOLD::boss_noise_do_attack() {
  targetstunned = 0;
  attack_cooldown = attack_max();
  current_behaviour = keeps_distance;
  scale_x = way_to_target();
  plan = {};
  const int repeats = angry() ? 1 : 0;  // angry, he does most stunts twice
  switch (current_attack) {
    case Stunt::spin:
      plan.spin_count = repeats;
      return spin(*this, spin_speed, happens(50) ? states::crouchslide : states::normal);
    case Stunt::jump: return start_jump(*this);
    case Stunt::ride: return start_ride(*this, /*skateboard_turns=*/0);
    case Stunt::ride_and_turn: return start_ride(*this, /*skateboard_turns=*/1);
    case Stunt::kick_bomb:
      plan.bombcount = repeats;
      return kick_bomb(*this);
    case Stunt::throw_bomb:
      plan.bombcount = repeats;
      return throw_bomb(*this);
    case Stunt::pogo: return mount_pogo(*this, /*with_bombs=*/false);
    case Stunt::pogo_with_bombs: return mount_pogo(*this, /*with_bombs=*/true);
    case Stunt::jetpack: return start_jetpack(*this, /*jumps_off=*/false);
    case Stunt::jetpack_and_jump: return start_jetpack(*this, /*jumps_off=*/true);
    case Stunt::spin_jump:
      plan.jumpcount = repeats;
      return spin_jump(*this, spin_jump_speed);
  }
}

// ---- Between stunts ----------------------------------------------------------------------------

static void walk_ahead(obj_noisebossOLD& boss, int way, double top_speed, double acceleration = 0.25) {
  boss.walk(way, top_speed, acceleration);
  if (boss.hsp != 0) boss.scale_x = sign(boss.hsp);
}

static void keep_at_distance(obj_noisebossOLD& boss) {
  constexpr double too_near = 300, too_far = 332;  // pixels
  const double gap = box_distance(boss, boss.target());
  boss.scale_x = boss.way_to_target();
  if (gap < too_near) return walk_ahead(boss, -boss.way_to_target(), 6);
  walk_ahead(boss, gap > too_far ? boss.way_to_target() : 0, 4);
}

static void come_close(obj_noisebossOLD& boss) {
  constexpr double beside_player = 80, near_enough = 192;  // pixels
  walk_ahead(boss, boss.gap_to_target() > beside_player ? boss.way_to_target() : 0, 6, 0.5);
  if (boss.gap_to_target() < near_enough) boss.boss_noise_do_attack();
}

// The prankster is too near for his stunt. He does not walk away, but chooses again until he has one for here. If he
// finds none, he goes on in the next frame.
static void choose_for_here(obj_noisebossOLD& boss) {
  constexpr int most_tries = 21;
  for (int tries = 0; tries < most_tries && boss.current_behaviour == boss.begins_if_far; ++tries) boss.choose();
}

static void boss_noise_normal(obj_noisebossOLD& boss) {
  boss.boss_noise_decide_attack();
  if (boss.current_behaviour == boss.keeps_distance) return keep_at_distance(boss);
  if (boss.current_behaviour == boss.comes_close) return come_close(boss);
  boss.hsp = 0;
  boss.sprite = boss.idlespr;
  boss.frame_speed = 0.35;
  constexpr double far_enough = 200;  // pixels
  const bool may_begin = boss.current_behaviour == boss.begins_at_once || boss.gap_to_target() >= far_enough;
  if (may_begin) boss.boss_noise_do_attack();
  else choose_for_here(boss);
}

static const AddedRows<MoveOf<obj_noisebossOLD>> prankster_between_stunts = {{states::normal, boss_noise_normal}};

// ---- Blows -------------------------------------------------------------------------------------

void obj_noisebossOLD::boss_hurt(double damage, obj_player& player) {
  const bool was_on_pogo = state == states::pogo;
  const bool will_strike_back = was_struck();  // this blow ends his pause, see `count_blow`
  par_boss::boss_hurt(damage, player);
  if (will_strike_back) boss_noise_decide_attack();  // he needs a stunt for that
  if (was_on_pogo) movespeed = 0;                    // so he does not bounce off walls
}

// A prankster who rides into the player is stunned himself.
void obj_noisebossOLD::player_hurt(double damage, obj_player& player) {
  const bool rams = in(states::skateboard, states::jetpack);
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
