/*
 * Runs the boss through a cycle: he bows in `walk`, spins, draws a stunt and hands over to that
 * stunt's own states. run_state picks the method for the present state, while watch looks for what
 * cuts in: thrown minions, the trap and the end of the first phase. The two halves meet in
 * `hits_after`: a hit raises the count of the last stunt, and choose_stunt and is_harder read it.
 * Between stunts the sprite itself tells which pose he is in, and so what may follow.
 */
#include "bosses/floor/noise.h"

#include "enemies/roster/chargers/noisey.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_noiseboss)

// ---- Every frame -------------------------------------------------------------------------------

void obj_noiseboss::run_state() {
  switch (state) {
    case states::walk: return scr_noise_walk();
    case states::spinningkick: return scr_noise_spin();
    case states::mach2: return scr_noise_mach2();
    case states::machslide: return scr_noise_machslide();
    case states::jump: return scr_noise_jump();
    case states::jetpackstart: return scr_noise_jetpackstart();
    case states::jetpack: return scr_noise_jetpack();
    case states::bounce: return scr_noise_bounce();
    case states::pogo: return scr_noise_pogo();
    case states::noisecrusher: return scr_noise_noisecrusher();
    case states::dropstart: return scr_noise_dropstart();
    case states::drop: return scr_noise_drop();
    case states::freefall: return scr_noise_freefall();
    case states::droptrap: return scr_noise_droptrap();
    case states::noiseballooncrash: return scr_noise_noiseballooncrash();
    case states::fightball: return scr_noise_fightball();
    case states::finale: return scr_noise_finale();
    case states::phase1hurt:
      sprite = spr_playerN_hurt;
      return Boss::run_state();
    default: Boss::run_state();
  }
}

static void meet_thrown_minions(obj_noiseboss& boss) {
  // Where he will be after this frame's movement, so that a fast meeting is not missed.
  const Box next_place = boss.box().moved(pixel(boss.hsp), 0);
  for (auto& minion : all<obj_noisey>()) {
    const bool meets_him = boss.overlaps(minion) || next_place.touches(minion.box());
    // Stops at the first minion that meets him, since the call may destroy it while the loop still
    // walks the list.
    if (minion.thrown && meets_him) return boss.scr_noise_do_hurt(minion);
  }
}

void obj_noiseboss::watch() {
  if (in_rush()) destroyable = elitehit <= 1;  // there the last hit is the end of him
  if (sprite == spr_playerN_fightball) make_brawl_effects();
  meet_thrown_minions(*this);
  watch_trap();
  const bool first_phase_is_over = phase == 1 && wastedhits >= row->hits;
  if (first_phase_is_over && !in_rush()) begin_second_phase();
  update_sounds();
}

void obj_noiseboss::begin_second_phase() {
  phase = 2;
  leave_hits(row->hits);
  wastedhits = flickertime = 0;
  cooldown = 20;
  // `ballooncrash` makes the next walk start the scene of the second phase. Until then the walk
  // leaves `cooldown` as it is.
  ballooncrash = destroyable = true;
  avaiblemoves.clear();
  // All four stunts may be drawn again, in their plain count of hits.
  std::ranges::fill(hits_after, 0);
  scr_sleep(25);
}

void obj_noiseboss::update_sounds() {
  // Each sound is tied to its state here, so the stunts need not stop it on every way out.
  snd_spin.sound_while(state == states::spinningkick, x, y);
  snd_skateloop.sound_while(state == states::mach2 && grounded, x, y);
  snd_jetpackloop.sound_while(state == states::jetpack, x, y);
  snd_jetpackspin.sound_while(state == states::bounce, x, y);
  snd_balloon.sound_while(state == states::drop, x, y);
  snd_droptrap.sound_while(state == states::droptrap, x, y);
}

// ---- When he hurts, and what shows -------------------------------------------------------------

bool obj_noiseboss::hurts() const {
  if (state == states::spinningkick) return frame > 3;  // not yet in its first drawings
  if (state == states::mach2) return hsp != 0;
  if (state == states::freefall) return !grounded;
  return in(states::machslide, states::jetpack, states::bounce, states::pogo);
}

bool obj_noiseboss::chimes() const {
  const bool is_in_scene = ballooncrash || in(states::fightball, states::phase1hurt, states::finale);
  return !is_in_scene && !exists<obj_noiseballooncrash>();
}

// The bar is empty from the end of the first phase until the second begins.
int obj_noiseboss::boss_func() const {
  const bool between_phases = phase == 1 && (state == states::fightball || exists<obj_noiseballooncrash>());
  return between_phases ? 0 : elitehit;
}

// Draws the trolley, which the prankster's own pictures lack.
void obj_noiseboss::draw_over(double shown_y, const draw::Look& look) const {
  // lowered() is -22 while he rides, which puts the trolley 22 pixels below `shown_y`.
  if (rides()) draw::sprite(spr_loose_board, frame, x, shown_y - lowered(), {.scale_x = scale_x, .tint = look.tint});
}

// ---- Being hit ---------------------------------------------------------------------------------

void obj_noiseboss::was_hit() {
  // The deck may hold several copies of the stunt that was just answered. If they stayed, it could
  // still be drawn after its second hit.
  avaiblemoves.clear();
  ++hits_after[lastattack];
  cooldown = 0;
  pogobomb = false;
}

// A minion that is thrown at the prankster dazes him.
void obj_noiseboss::scr_noise_do_hurt(obj_baddie& minion) {
  const bool is_struck_already = in(states::stun, states::hit, states::supergrab, states::phase1hurt);
  const bool is_in_scene = in(states::fightball, states::finale, states::noiseballooncrash);
  // In these states the minion is left alone too, and is not destroyed.
  if (is_struck_already || is_in_scene) return;
  // Must come before `hsp` is set, which throws him away from the side that he faces.
  face(minion);
  const double pace = std::abs(hsp);
  const bool is_fast = pace > 7;
  // At a pace of 10 he flies back at 10, and at a pace of 5 he flies back at 8.
  hsp = -facing() * (is_fast ? pace : 8);  // a fast prankster is thrown back as fast
  vsp = -5;
  state = states::stun;
  stunned = 800;  // frames
  destroy(minion);
}

// ---- Taking a bow ------------------------------------------------------------------------------

// What the prankster shows between two stunts: he gathers himself at first, and then bows.
struct Pose {
  Sprite picture{};
  Sprite next{};  // follows when the picture has ended; unset: the picture repeats
  bool is_bow = false, watches_player = false;
};
static constexpr Pose poses_between_stunts[] = {
    {.picture = spr_playerN_facehurtup, .next = spr_playerN_facehurt},    // after his slam
    {.picture = spr_playerN_facehurt},
    {.picture = spr_playerN_bombend, .next = spr_noise_vulnerablesmile},  // after his own blast
    {.picture = spr_noise_vulnerablesmile, .is_bow = true},
    {.picture = spr_noise_vulnerable1, .next = spr_noise_vulnerable1loop, .is_bow = true, .watches_player = true},
    {.picture = spr_noise_vulnerable1loop, .is_bow = true, .watches_player = true},
    {.picture = spr_noise_vulnerable2, .is_bow = true}};

static Pose pose_with(Sprite picture) {
  for (const Pose& pose : poses_between_stunts)
    if (pose.picture == picture) return pose;
  // An unset picture tells the callers that this sprite is no pose.
  return {};
}

bool obj_noiseboss::glows() const { return state == states::walk && pose_with(sprite).is_bow; }

void obj_noiseboss::scr_noise_walk() {
  if (recover()) return;
  if (pose_with(sprite).watches_player) face(target());
  if (cooldown > 0 && !ballooncrash) --cooldown;
  if (at_last_frame()) next_pose();
  // True when a stunt has left him with a picture that is not in the table. He bows once he is on
  // the ground.
  const bool has_no_pose_yet = !pose_with(sprite).picture;
  if (grounded && has_no_pose_yet) take_a_bow();

  // The dummy stays in this state and starts no stunt. watch_trap ends its wait.
  if (droptrap) return;
  // Comes before the check of `cooldown`, so the scene does not wait for the bow to end.
  if (ballooncrash) return start_balloon_crash();
  if (cooldown > 0) return;
  state = states::spinningkick;
  show(spr_playerN_spin);
}

void obj_noiseboss::next_pose() {
  const bool is_dummy = droptrap;
  // The prankster himself goes on to the next picture in the table, which repeats until his rest
  // is over.
  if (is_dummy && sprite == spr_playerN_facehurtup) return take_a_bow();  // at once
  if (const Sprite next = pose_with(sprite).next) show(next);
}

// One bow in eight is only a smile.
static Sprite any_bow() {
  // Of the 81 numbers, 10 give the smile, 40 the first bow and 31 the second.
  const int mood = chance.whole(0, 80);
  if (mood < 10) return spr_noise_vulnerablesmile;
  return mood < 50 ? spr_noise_vulnerable1 : spr_noise_vulnerable2;
}

void obj_noiseboss::take_a_bow() {
  show(any_bow());
  if (chance_of_sound.whole(0, 100) <= 25) sound_event_one_shot_3d("event:/sfx/voice/noisepositive", x, y);
}

// ---- The choice of a stunt ---------------------------------------------------------------------

void obj_noiseboss::scr_noise_spin() {
  hsp = frame > 2 ? 2 * facing() : 0;
  constexpr int cut_off = 4;  // last drawings of the spin, in whose place the stunt begins
  // A spin of 12 drawings, counted from 0, is cut off at drawing 8.
  if (picture() >= frames() - cut_off) choose_stunt();
}

void obj_noiseboss::choose_stunt() {
  // Drawn stunts stay in the deck. Between hits every allowed stunt is added equally often, so the
  // odds stay even.
  for (const Stunt stunt : {skateboard, jetpack, pogo, hotair})
    if (hits_after[stunt] <= 1) avaiblemoves.push_back(stunt);
  // Reached when all four stunts have been answered twice: then any of them may come. The range
  // relies on `skateboard` being the first stunt in the enum and `hotair` the last.
  if (avaiblemoves.empty()) avaiblemoves.push_back(static_cast<Stunt>(chance.whole(skateboard, hotair)));
  // Set before the stunt starts, because is_harder looks up the hits by `lastattack`.
  lastattack = avaiblemoves[chance.whole(0, static_cast<int>(avaiblemoves.size()) - 1)];
  switch (lastattack) {
    case skateboard: return mount_trolley();
    case jetpack: return jump_for_jetpack();
    case pogo: return mount_spring();
    case hotair: return leap_for_balloon();
  }
}

// ---- What several stunts need ------------------------------------------------------------------

// Stunts are harder in the second phase, and after the player has answered them with one hit.
bool obj_noiseboss::is_harder() const { return phase > 1 || hits_after[lastattack] == 1; }

void obj_noiseboss::play_thud() const {
  sound_event_instance_play(snd_groundpound.event);
  // He moves between thuds, so the sound is given his place each time.
  sound_event_instance_set_3d_attributes(snd_groundpound.event, x, y);
}

bool obj_noiseboss::turn_at_wall() {
  if (!wall_ahead(hsp)) return false;
  // Made before he turns, while he still faces the wall. Only `scale_x` is reversed here; `hsp` is
  // left to the caller.
  make<obj_bangeffect>(x + 20 * facing(), y);
  scale_x = -scale_x;
  return true;
}
