/*
 * Plays a scene as a chain of steps. In each frame `begin_step()` counts down `introbuffer` and
 * runs the one function that `introstate` names, until that function calls `go_to()` for the next
 * step. The keeper directs the others: he carries each guard by hand, throws him, and waits for
 * the `start` flag that the guard sets on landing. The players are only put into a state for
 * actors, and their pictures and speed are set from here. The last step starts the rush and
 * removes the keeper.
 */
#include "bosses/final/uprising.h"

#include "bosses/fight/boss.h"
#include "bosses/final/rush.h"
#include "bosses/final/thunderdark.h"
#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "presentation/scenery/layer_effects.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazp3_prop)
DEFINE_KIND(obj_zerodizazboss_p3intro)

// The four guards, in the order in which the keeper throws them
static constexpr struct {
  Sprite flies, stands, mask;
  // Negative is to the left. Each guard is slower than the one before, so that they come down
  // spread out, the first one farthest from the keeper.
  double hsp;            // pixels a frame when thrown
  const char* voice;     // after the landing
  bool is_slow = false;  // does not escape from the chef
  Sprite palette = {};   // of the guard's clothes; unset: as the pictures show them
} guards[] = {
    {.flies = spr_dizirozad_scared, .stands = spr_dizirozad_idle, .mask = spr_dizirozad_mask, .hsp = -7,
     .voice = "event:/sfx/voice/dizirozadscared", .is_slow = true},
    {.flies = spr_playerV_hurt, .stands = spr_playerV_idle, .mask = spr_player_mask, .hsp = -6,
     .voice = "event:/sfx/voice/vigiangry"},
    {.flies = spr_playerN_hurt, .stands = spr_playerN_idle, .mask = spr_player_mask, .hsp = -5,
     .voice = "event:/sfx/voice/noisepositive", .palette = spr_noiseboss_palette},
    {.flies = spr_fakevavazuz_stun, .stands = spr_fakevavazuz_idle, .mask = spr_player_mask, .hsp = -4,
     .voice = "event:/sfx/voice/fakepeppositive", .palette = spr_player_palette}};

// How many drawings repeat at the end of some pictures
static constexpr int keepers_fright = 3, chefs_scream = 3, chefs_leap = 6;

// ---- The guards --------------------------------------------------------------------------------

obj_zerodizazp3_prop::obj_zerodizazp3_prop() {
  frame_speed = 0.35;
  scale_x = -1;
}

void obj_zerodizazp3_prop::appear_as(int guard) {
  who = guard;
  sprite = guards[who].flies;
  mask = guards[who].mask;
}

void obj_zerodizazp3_prop::be_thrown() {
  hsp = guards[who].hsp;
  vsp = -11;
  alarms[next_spark] = 5;
}

// Winds itself up again, so the trail goes on until `land()` stops the alarm.
void obj_zerodizazp3_prop::alarm(int) {
  const int along = chance_of_looks.whole(-40, 40);  // the trail's sparks lie on diagonals
  make<obj_machalleffect>(x + along, y + along);
  alarms[next_spark] = 5;
}

void obj_zerodizazp3_prop::draw() {
  const Sprite palette = guards[who].palette;
  if (!palette) return draw_self();
  const bool wears_players_clothes = palette == spr_player_palette;
  const draw::Effect worn = wears_players_clothes ? players_clothes() : clothes(palette, 1);
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .effect = worn});
}

// Running off is tested first, because `start` stays true after the landing. A guard who has
// landed slows down by 0.1 a frame, which matters only for the painter, who gets a new push in
// `frighten_all()`.
void obj_zerodizazp3_prop::step() {
  const bool runs_off = !use_collision, has_landed = start;
  if (runs_off) return go_on_running_off();
  if (has_landed) hsp = Approach(hsp, 0, 0.1);
  else if (stands()) land();
  scr_collide();
}

// The guard lands, and the chef flinches.
void obj_zerodizazp3_prop::land() {
  start = true;
  alarms[next_spark].stop();
  hsp = 0;
  sprite = guards[who].stands;
  create_particle(x, y, Puff::landing);
  sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
  sound_event_one_shot_3d(guards[who].voice, x, y);
  if (auto* player = first<obj_player1>()) {
    // One of the two pictures that `begin_step()` lets run on without holding their last drawing.
    player->show(spr_player_gnomecutscene1);
    player->frame_speed = 0.35;
  }
}

void obj_zerodizazp3_prop::run_off() {
  hsp = chance_of_looks.whole(8, 10);
  vsp = -11;
  // From now on `step()` leaves out `scr_collide()`, so neither wall nor floor stops him.
  use_collision = false;
}

void obj_zerodizazp3_prop::go_on_running_off() {
  constexpr int floor_of_roof = 400;  // y
  // Moves by hand, since nothing else applies the speed in this branch.
  x += hsp;
  y += vsp;
  gain_fall_speed();
  if (y > floor_of_roof) remove(*this);
}

// ---- The keeper of the clock -------------------------------------------------------------------

void obj_zerodizazboss_p3intro::create() {
  sprite = spr_zadivadaz_phase3_intro1;
  mask = spr_zadivadaz_idle;
  frame_speed = 0.35;
  scale_x = -1;
  Boss::music_state(uprising_music);
  warbg_stop();
  for (auto& player : all<obj_player>()) {
    player.state = states::actor;
    player.x = room_width() * 0.3;
    player.y = 402;
    player.xscale = 1;
    player.hsp = player.vsp = player.movespeed = 0;
    player.show(player.spr_idle);
    player.frame_speed = 0.35;
  }
}

// Clearing `has_sounded` gives each step one sound of its own. With 0 frames `time_is_up()` is
// true at once, so steps entered that way end by a picture, a place or the guards instead.
void obj_zerodizazboss_p3intro::go_to(Scene next, int frames) {
  introstate = next;
  introbuffer = frames;
  has_sounded = false;
}
void obj_zerodizazboss_p3intro::go_to(Scene next, Sprite look, int frames) {
  show(look);
  go_to(next, frames);
}

// This runs before the step of the guards. So a guard does not land in the floor that he is pulled out of.
void obj_zerodizazboss_p3intro::begin_step() {
  auto& player = *first<obj_player1>();
  // Counted before the step runs: after `go_to(stirs, 120)` the first call of `stir()` sees 119,
  // and the 120th sees 0 and moves on.
  if (introbuffer > 0) --introbuffer;
  const bool plays_on = player.sprite == player.spr_idle || player.sprite == spr_player_gnomecutscene1;
  // Relies on the order of `Scene`. After `laughs`, the steps themselves decide how the player's
  // picture goes on.
  if (introstate <= laughs && !plays_on) repeat_last(player);  // the last drawing stays
  switch (introstate) {
    case lies: return lie();
    case stirs: return stir();
    case recovers: return recover(player);
    case walks: return walk();
    case fishes: return fish();
    case lifts: return lift_guard();
    case throws: return finish_throw();
    case gathers: return wait_for_guards();
    case laughs: return laugh(player);
    case player_stares: return let_player_stare(player);
    case player_screams: return let_player_scream(player);
    case player_charges: return let_player_charge(player);
    case zooms: return zoom_in_on(player);
    case darkens: return darken(player);
  }
}

// Drawings of spr_zadivadaz_phase3_intro2, in which the keeper gets up and laughs
namespace getting_up {
constexpr int stirs = 2, spins = 15, is_up = 21, is_ready = 49, laughs = 50;
}

// The sounds follow the picture and not the step, because two steps use the same one: `recover()`
// leaves it at drawing 49, just before the laugh, and `wait_for_guards()` enters it again at 50.
void obj_zerodizazboss_p3intro::end_step() {
  const bool gets_up = sprite == spr_zadivadaz_phase3_intro2;
  const bool spins = gets_up && picture() >= getting_up::spins && picture() <= getting_up::is_up;
  snd_spin.sound_while(spins, x, y);
  snd_laugh.sound_while(gets_up && picture() >= getting_up::laughs, x, y);
  steps.sound(*this);
  scr_collide();
}

// ---- The keeper gets up ------------------------------------------------------------------------

void obj_zerodizazboss_p3intro::lie() {
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
  go_to(stirs, 120);
}

void obj_zerodizazboss_p3intro::stir() {
  repeat_last(*this);
  if (time_is_up()) go_to(recovers, spr_zadivadaz_phase3_intro2);
}

void obj_zerodizazboss_p3intro::recover(obj_player& player) {
  // Without this test the picture would be shown anew in each frame.
  const bool is_frightened = player.sprite == spr_player_gnomecutscene2;
  if (picture() >= getting_up::stirs && !is_frightened) player.show(spr_player_gnomecutscene2);
  // The drawing stays past this point for many frames, so the flag keeps the sound to one.
  if (picture() >= getting_up::is_up && !has_sounded) {
    has_sounded = true;
    sound_event_one_shot_3d("event:/sfx/zadivadaz/recover", x, y);
  }
  if (picture() < getting_up::is_ready) return;
  scale_x = 1;
  go_to(walks, spr_zadivadaz_giddy);
}

void obj_zerodizazboss_p3intro::walk() {
  hsp = 7;
  // Looks 64 pixels ahead, so that he stops with room between himself and the wall, where the
  // guards come up.
  if (!scr_solid(x + 64, y)) return;
  hsp = 0;
  go_to(fishes, spr_zadivadaz_grabitem);
}

// ---- The guards come ---------------------------------------------------------------------------

void obj_zerodizazboss_p3intro::fish() {
  if (!at_last_frame()) return;
  go_to(lifts, spr_zadivadaz_grabitemtransition);
  make_guard();
}

void obj_zerodizazboss_p3intro::make_guard() {
  // The same offset as the first entry of `hand`, so the guard does not jump when `lift_guard()`
  // takes over.
  auto& guard = make<obj_zerodizazp3_prop>(x + 42, y + 300);
  guard.appear_as(next_guard);
  // From here on it is also the number of guards made so far, which `finish_throw()` compares with
  // the size of the table.
  ++next_guard;
  guard.depth = depth - 1;
  make<obj_jumpdust>(guard.x, guard.y + 10).scale_x = -1;
  propID = guard;
}

// The guard moves with the keeper's hand: out of the floor, and over the keeper's shoulder.
void obj_zerodizazboss_p3intro::lift_guard() {
  static constexpr Point hand[] = {{42, 300}, {42, 129}, {42, 26}, {30, -40}};  // in each drawing, from the keeper
  // Drawings after the fourth keep the last place, 30 pixels to the right and 40 above the keeper.
  const Point at = hand[std::min(picture(), 3)];
  auto& guard = *propID;
  guard.x = x + at.x;
  guard.y = y + at.y;
  // The guard's own step still runs while he is held. Without this, speed from it could carry him
  // off the hand.
  guard.hsp = guard.vsp = 0;
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/zadivadaz/throw", x, y);
  guard.x = x;
  guard.be_thrown();
  go_to(throws, spr_zadivadaz_throwaway);
}

void obj_zerodizazboss_p3intro::finish_throw() {
  constexpr int has_thrown = 11;  // drawing
  if (picture() < has_thrown) return;
  // After the first guard this is 1 of 4, and the keeper reaches down again. After the last it is
  // 4 of 4. Guards may still be in the air here, which is why `gathers` follows.
  if (next_guard < std::ssize(guards)) return go_to(fishes, spr_zadivadaz_grabitem);
  scale_x = -1;
  go_to(gathers, spr_zadivadaz_idle);
}

void obj_zerodizazboss_p3intro::wait_for_guards() {
  for (const auto& guard : all<obj_zerodizazp3_prop>())
    if (!guard.start) return;  // still flies
  go_to(laughs, spr_zadivadaz_phase3_intro2, 50);
  // Has to come after `go_to()`, which shows the picture. It skips the drawings in which he gets
  // up. The 50 passed above is a time in frames, not a drawing.
  frame = getting_up::laughs;
}

// ---- The chef screams --------------------------------------------------------------------------

void obj_zerodizazboss_p3intro::laugh(obj_player& player) {
  repeat_last(*this);
  if (!time_is_up()) return;
  player.show(spr_player_gnomecutscene3);
  player.frame_speed = 0.35;
  // Gives the keeper no new picture, so his laugh stays and goes on sounding until
  // `frighten_all()` shows another.
  go_to(player_stares, 50);
}

void obj_zerodizazboss_p3intro::let_player_stare(obj_player& player) {
  repeat_last(*this);
  if (player.sprite == spr_player_gnomecutscene3 && player.at_last_frame()) player.show(spr_player_gnomecutscene4);
  if (!time_is_up()) return;
  player.show(spr_zadivadaz_pepintro);
  player.frame_speed = 0.35;
  go_to(player_screams, 150);
}

void obj_zerodizazboss_p3intro::let_player_scream(obj_player& player) {
  constexpr int screams = 20;  // drawing of the chef
  // Before the scream this holds the end of his laugh, and after it the three drawings of his
  // fright.
  repeat_last(*this, has_sounded ? keepers_fright : 1);
  // At 0.35 drawings a frame, drawing 20 comes after about 58 of the 150 frames. The rest is left
  // for the fright and the flight.
  if (player.picture() >= screams && !has_sounded) frighten_all();
  repeat_last(player, chefs_scream);
  if (time_is_up()) let_player_leap(player);
}

// The chef's scream frightens the keeper, and the guards run away. The painter is too slow.
void obj_zerodizazboss_p3intro::frighten_all() {
  has_sounded = true;
  sound_event_one_shot_3d("event:/sfx/voice/vavazuzangryscream2", x, y);
  shake(0.25, 4);
  show(spr_zadivadaz_phase3_intro3);
  for (auto& guard : all<obj_zerodizazp3_prop>()) {
    if (guards[guard.who].is_slow) dizirozadid = guard;
    else guard.run_off();
  }
  if (!dizirozadid) return;
  // He keeps colliding and loses 0.1 a frame, so the push lasts 60 frames and carries him about
  // 177 pixels if nothing is in the way.
  dizirozadid->hsp = 6;
  dizirozadid->sprite = spr_dizirozad_scared;
}

void obj_zerodizazboss_p3intro::let_player_leap(obj_player& player) {
  make<obj_parryeffect>(player.x, player.y).sprite = spr_crazyrunothereffect;
  make<obj_parryeffect>(player.x, player.y).sprite = spr_superdashcloud;
  constexpr int leaps = 7;  // drawing
  player.show(spr_player_lunge);
  // Set after `show()`, so that the lunge starts in the middle.
  player.frame = leaps;
  go_to(player_charges);
}

void obj_zerodizazboss_p3intro::let_player_charge(obj_player& player) {
  repeat_last(*this, keepers_fright);
  repeat_last(player);
  player.hsp = 14;
  // This step ends by distance, not by time: once the chef is within 180 pixels of the painter, or
  // at once if there is no painter.
  if (dizirozadid && player.x < dizirozadid->x - 180) return;
  Boss::music_state(rush_music);
  // The players are still in `states::actor`, which counts as blows for this cover, so it starts
  // to darken right away.
  instance_create_unique<obj_zadivadaz_blackfade>(0, 0);
  go_to(zooms, 70);
}

void obj_zerodizazboss_p3intro::zoom_in_on(obj_player& player) {
  repeat_last(*this, keepers_fright);
  repeat_last(player, chefs_leap);
  zoom_view(camzoom);
  constexpr double closest = 0.5, share_of_way = 0.07;  // in a frame
  // Covers 7% of what is left in each frame: 1, 0.965, 0.933 and so on. After the 70 frames it is
  // at about 0.503, so the view slows down softly and never quite reaches 0.5.
  camzoom += (closest - camzoom) * share_of_way;
  const bool has_reached_painter = dizirozadid && player.x > dizirozadid->x - 50;
  player.hsp = has_reached_painter ? 0 : 1;
  // Slow motion: 0.35 falls to 0.25, 0.15 and then 0.1, where it stays.
  player.frame_speed = Approach(player.frame_speed, 0.1, 0.1);
  if (dizirozadid) dizirozadid->frame_speed = Approach(dizirozadid->frame_speed, 0.1, 0.1);
  if (time_is_up()) go_to(darkens, 80);
}

void obj_zerodizazboss_p3intro::darken(obj_player& player) {
  player.hsp = 0;
  if (!time_is_up()) return;
  // The guards go and the rush begins while `draw_screen()` still covers everything. The cover
  // ends with the keeper, so he is removed last.
  destroy_all<obj_zerodizazp3_prop>();
  begin_rush();
  remove(*this);
}

void obj_zerodizazboss_p3intro::draw_screen() {
  if (introstate == darkens) draw::cover_screen(black);
}
