/*
 * Runs the keeper's cycle as a chain of states: walking ends at a wall in the search, and the
 * search ends in a weapon or a move that has a state of its own. Three values tie the cycle to the
 * hits: `lastattack` names the present move, or the one that the player has answered; `was_hit`
 * credits the hit to it in `movecount`; and `next_move` reads both to choose what follows. Bullets
 * take a separate path, adding up in `bullethit` until they make a full hit. Bumping the player
 * and keeping the sounds in step with the pictures happen in `watch`, apart from the states.
 */
#include "bosses/final/showman.h"

#include "bosses/fight/out_of_wall.h"
#include "bosses/final/castle.h"
#include "bosses/final/haywire.h"
#include "bosses/final/rat.h"
#include "bosses/final/television.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "transformations/swordstone.h"

DEFINE_KIND(obj_zerodizazboss_p2)

static constexpr int damage_of_hit = 22;  // by bullets

// ---- Every frame -------------------------------------------------------------------------------

void obj_zerodizazboss_p2::create() {
  Boss::create();
  state = states::fall;
  alarms[sky_moves] = 1200;
}

void obj_zerodizazboss_p2::alarm(int which) {
  if (which != sky_moves) return Boss::alarm(which);
  layer("Backgrounds_scroll").hspeed = 1.5;
  layer("Backgrounds_scroll2").hspeed = 1.3;
}

// Relies on the order of the steps in `substate`: whatever comes before `has_landed` counts as
// still in the air.
int obj_zerodizazboss_p2::boss_func() const {
  const bool is_still_to_land = state == states::fall && substate < has_landed;
  return is_still_to_land ? 0 : elitehit;
}

void obj_zerodizazboss_p2::run_state() {
  // Dividing by 8.0 keeps the fraction: after 4 hits the speed is 0.35 * 1.5 = 0.525.
  frame_speed = 0.35 * (1 + wastedhits / 8.0);  // faster with each hit
  switch (state) {
    case states::fall: return scr_zerodizaz_p2_fall();
    case states::walk: return scr_zerodizaz_p2_normal();
    case states::fishing: return scr_zerodizaz_p2_fishing();
    case states::animation: return boss_zadivadaz_pinup();
    case states::pullinglevel: return boss_zadivadaz_pullinglevel();
    case states::portraitthrow: return boss_zadivadaz_portraitthrow();
    case states::shotgun: return boss_zadivadaz_shotgun();
    case states::throwing: return boss_zadivadaz_throwing();
    case states::phase1hurt: return boss_zadivadaz_p2_phase1hurt();
    default: Boss::run_state();
  }
}

void obj_zerodizazboss_p2::watch() {
  if (state == states::stun) {  // a player who lets go of the large keeper leaves him in the floor, or in a wall
    keep_off_floor();
    move_out_of_wall(*this);
  }
  if (player_comes_too_close()) stand_in_the_way();
  scr_zerodizaz_p2_update_sounds();
}

// Whether the player is beside the keeper, or between him and his wall.
static bool is_in_his_corner(const obj_player& player, const Instance& keeper) {
  // The strip reaches from 60 pixels on the open side of the keeper to the wall behind him. With
  // the keeper at x = 800 in the right half, a player at 740 or beyond is in it.
  constexpr double beside = 60;  // pixels
  const bool stands_at_right_wall = keeper.x > room_width() / 2;
  return stands_at_right_wall ? player.x >= keeper.x - beside : player.x <= keeper.x + beside;
}

bool obj_zerodizazboss_p2::player_comes_too_close() const {
  const auto& player = target();
  const bool stands_still =
      hsp == 0 && !in(states::hit, states::stun, states::grabbed, states::phase1hurt, states::fall);
  // `y` grows downwards, so this player is more than 20 pixels higher than the keeper.
  const bool may_pass = player.y < y - 20 || player.is(traits::staged);  // comes from above, or a scene moves him
  return stands_still && !may_pass && is_in_his_corner(player, *this);
}

void obj_zerodizazboss_p2::stand_in_the_way() {
  for (auto& bumped : all<obj_player>()) {
    if (bumped.state == states::tackle) continue;
    bumped.show(bumped.spr_bump);
    knock_back(bumped, 8, 7);
  }
}

static void sound_from(const Instance* source, const HeldSound& sound) {
  if (source) sound.sound_while(true, source->x, source->y);
  else sound.sound_while(false, 0, 0);
}

// Each sound is tied to what exists or shows in this frame, not to the start of a move. So a move
// that is cut short also silences its sound, without any state having to do it.
void obj_zerodizazboss_p2::scr_zerodizaz_p2_update_sounds() {
  sound_from(first<obj_zadivadaz_haywire>(), snd_haywire);
  sound_from(first<obj_zadivadazbrickball>(), snd_ratball);
  constexpr int spins_ball = 17, grips_castle = 21, searches = 8;  // drawings
  const bool spins = (sprite == spr_zadivadaz_ratballstart && picture() >= spins_ball) ||
                     sprite == spr_zadivadaz_ratballend;
  snd_spin.sound_while(spins, x, y);
  snd_grablevel.sound_while(sprite == spr_zadivadaz_pullinglevel1 && picture() <= grips_castle, x, y);
  snd_fishing.sound_while(sprite == spr_zadivadaz_grabitem && picture() >= searches, x, y);
  sound_throw_of_television();
  steps.sound(*this);
}

// This sound has the parts 0 to 3. The last one rings on after the throw.
void obj_zerodizazboss_p2::sound_throw_of_television() {
  constexpr int last_part = 3;
  const auto& sound = snd_tvthrow.event;
  if (state == states::portraitthrow) {
    snd_tvthrow.sound_while(true, x, y);
    // Counts the thresholds that the picture has passed: drawing 30 is past 24 only, which gives
    // part 1, and drawing 44 gives part 3.
    int part = 0;
    for (int next_part : {24, 33, 44})  // drawings with which the next part begins
      if (picture() >= next_part) ++part;
    sound_event_instance_set_parameter(sound, "state", part);
  } else if (sound_event_instance_get_parameter(sound, "state") < last_part) {
    // The throw was broken off before its last part, so nothing may ring on.
    sound_event_instance_stop(sound);
  }
}

// ---- From wall to wall -------------------------------------------------------------------------

void obj_zerodizazboss_p2::skip_away(int way) {
  state = states::walk;
  scale_x = way;
  // Drops any rest that is left, so that he sets off at once.
  idle_buffer = 0;
}

void obj_zerodizazboss_p2::scr_zerodizaz_p2_normal() {
  const bool attack_goes_on = exists<obj_zadivadazportrait>() || exists<obj_forknightspawner>();
  // Renewed in each frame of the attack, so he stands for a short while longer once it is over: 9
  // more frames, as the first of the 10 is used up in the attack's last frame.
  if (attack_goes_on) idle_buffer = 10;
  const bool rests = idle_buffer > 0;
  if (rests) --idle_buffer;
  const bool waits_for_player_to_arm = exists<obj_pistolpickup>();
  if (rests || waits_for_player_to_arm) {
    hsp = 0;
    sprite = spr_zadivadaz_idle;
    return;
  }
  sprite = spr_zadivadaz_giddy;
  // After 3 hits this is 16 pixels a frame. The wall is looked for 64 pixels ahead, so he stops
  // short of it even at that speed.
  hsp = facing() * (10 + 2 * wastedhits);
  if (!stands() || !wall_ahead(64 * facing())) return;
  state = states::fishing;
  hsp = 0;
  show(spr_zadivadaz_grabitem);
}

// The keeper searches his pockets. He finds a revolver for a player who has none, dynamite after the minigun, and
// otherwise his next move.
void obj_zerodizazboss_p2::scr_zerodizaz_p2_fishing() {
  hsp = 0;
  constexpr double within_reach = 120;
  const auto* castle = first<obj_zadivadazswordstone>();
  if (castle && std::abs(castle->x - x) < within_reach) {  // one that is still up goes down first
    state = states::pullinglevel;
    return show(spr_zadivadaz_pullinglevel2);
  }
  if (!at_last_frame()) return;
  // He still faces the wall here, so the opposite way leads back across the arena.
  saveddir = -facing();
  shot = false;
  // A missing revolver goes before everything else. Dynamite that was due is then dropped, because
  // the flag is cleared below in both cases.
  if (global.pistol && !dynamite_is_next) return next_move();
  state = states::shotgun;
  dynamite_is_next = false;
  show(global.pistol ? spr_zadivadaz_grabdynamite : spr_zadivadaz_grabbox);
}

// Leaves out the move just made and those already answered by two hits. With `lastattack` 2 and
// counts of 2, 0, 1, 0, 0, the choice is among 1, 3 and 4. Posing is never counted, so it can be
// left out only for having come last; if nothing else remains then, it is repeated.
void obj_zerodizazboss_p2::next_move() {
  std::vector<int> available;
  for (int move = 0; move < number_of_moves; ++move)
    if (movecount[move] < 2 && move != lastattack) available.push_back(move);
  if (available.empty()) available = {poses};
  lastattack = available[chance.whole(0, static_cast<int>(available.size()) - 1)];
  begin_move();
}

void obj_zerodizazboss_p2::begin_move() {
  switch (lastattack) {
    case pulls_level:
      state = states::pullinglevel;
      // The castle starts 200 pixels below him, on the side of the wall that he faces.
      make<obj_zadivadazswordstone>(x + 42 * facing(), y + 200);
      shake(3, 1);
      return show(spr_zadivadaz_pullinglevel1);
    case throws_television:
      state = states::portraitthrow;
      return show(spr_zadivadaz_grabTV);
    case fires_minigun:
      state = states::shotgun;
      load_minigun();
      return show(spr_zadivadaz_grabgun);
    case throws_ball:
      state = states::throwing;
      brickcount = 1;
      return show(spr_zadivadaz_ratballstart);
    case poses:
      state = states::animation;
      return show(spr_zadivadaz_pinup);
  }
}

// ---- Hits --------------------------------------------------------------------------------------

bool obj_zerodizazboss_p2::take_bullet(obj_pistolbullet& bullet) {
  // A refused bullet adds no damage.
  if (in(states::hit, states::phase1hurt, states::fall) || !stands()) return false;
  show_bullet_hit(*this, bullet);
  bullethit += bullet.damage();
  if (bullethit >= damage_of_hit) {
    // Damage beyond the threshold is lost: 20 points and a bullet of 5 count as one hit, with
    // nothing carried over.
    bullethit = 0;
    show_full_hit(*this, bullet);
    // The last hit isn't subtracted here but handed to `be_shot_down`.
    if (elitehit <= 1) be_shot_down(spr_zadivadaz_hurt);
    else --elitehit;
  }
  return true;
}

void obj_zerodizazboss_p2::be_stunned(int answered_move) {
  // Must be set before the hit lands, because `was_hit` credits the hit to this move. It also
  // keeps `next_move` from choosing the same move next.
  lastattack = answered_move;
  be_dazed();
}

// Only a player in a knight's armour strikes the keeper by touching him. The fight itself offers no armour, but a
// room may place a sword stone.
void obj_zerodizazboss_p2::touch(obj_player& player) {
  const bool still_puts_it_on = player.shows(player.spr_knightpepstart, player.spr_knightpepthunder);
  if (player.state != states::knightpep || still_puts_it_on) return;
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  player.state = states::normal;
  player.jumpstop = true;
  player.vsp = -11;
  state = states::stun;  // without being knocked back
  stunned = 1000;        // frames
  lastattack = pulls_level;
  destroy_all<obj_swordstone>();
}

void obj_zerodizazboss_p2::touch(obj_junk& junk) {
  if (!junk.thrown || state == states::stun) return;
  // Junk that belongs to no move of his leaves the credit with the latest move.
  int move = lastattack;
  if (junk.is<obj_zadivadazportrait>()) move = throws_television;
  if (junk.is<obj_zerodizazbrick>()) move = throws_ball;
  be_stunned(move);
  destroy_all<obj_junk>();
}

void obj_zerodizazboss_p2::touch(obj_shotgunbullet& bullet) {
  // Further bullets that reach him while he is stunned are only removed, so they neither renew the
  // stun nor change which move is credited.
  if (state != states::stun) {
    be_stunned(fires_minigun);
    for (auto& player : all<obj_player>()) player.shotgunAnim = false;
  }
  remove(bullet);
}

void obj_zerodizazboss_p2::was_hit() {
  bullethit = 0;
  // -1 means that no move has been made yet, and would index outside the array.
  if (lastattack >= 0 && lastattack != poses) ++movecount[lastattack];
  destroy_all<obj_zadivadazswordstone>();
  if (elitehit <= 0) return end_round();
  constexpr int brings_clock = 3;  // hits from which the broken clock floats over the fight
  // Counts the hits taken so far: of 8 hits, 5 left makes 3, and the clock appears. Later hits
  // pass here too, hence the unique creation.
  if (row->hits - elitehit >= brings_clock) instance_create_unique<obj_zadivadaz_haywire>(room_width() / 2, -200);
}
