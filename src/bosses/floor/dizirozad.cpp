/*
 * Runs the painter's side of his boss fight as a machine of states. Walking is the pause between
 * attacks: when cooldown has run out, the plan for the hits so far picks a charge or a jump. A
 * charge may turn round once and ends at a wall, where he is stunned; a jump becomes a stomp,
 * after which he sticks in the floor or rolls on. The attacks set cooldown for the next pause, and
 * open() decides from the state and its counters when he can be hit.
 */
#include "bosses/floor/dizirozad.h"

#include "bosses/fight/out_of_wall.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_dizirozad)

// ---- The order of attacks ----------------------------------------------------------------------

// An empty row is a stomp from which the painter rolls on.
static constexpr PaintersPlan by_hits_taken[] = {
    {.charges = true},                                  // 0
    {.charges = true},                                  // 1
    {.charges = true, .turns_back = true},              // 2
    {.charges = true, .turns_back = true, .busts = 1},  // 3
    {.gets_stuck = true},                               // 4
    {.gets_stuck = true, .busts = 1},                   // 5
    {},                                                 // 6
    {.busts = 2},                                       // 7
    {.charges = true, .turns_back = true},              // 8
    {.charges = true, .turns_back = true},              // 9
    {},                                                 // 10
};
// Read this one from the bottom up, because its index is the hits that are left and not those
// taken. With 3 left he charges and may turn back, with 2 left he stomps and sticks in the floor.
static constexpr PaintersPlan on_roof_by_hits_left[] = {
    {},                                     // 0
    {},                                     // 1
    {.gets_stuck = true},                   // 2
    {.charges = true, .turns_back = true},  // 3
    {.charges = true},                      // 4
    {.charges = true},                      // 5
};

// The clamps keep the index inside the tables, so a count of 12 hits taken still uses row 10.
// Their upper bounds must change along with the number of rows.
const PaintersPlan& obj_dizirozad::plan() const {
  if (in_rush()) return on_roof_by_hits_left[std::clamp(elitehit, 0, 5)];
  return by_hits_taken[std::clamp(wastedhits, 0, 10)];
}

// ---- Every frame -------------------------------------------------------------------------------

// The last hit beats the painter only in the rush. In his studio it ends the phase, or makes him shrink.
void obj_dizirozad::step() {
  const bool is_last_hit = elitehit <= 1;
  if (is_last_hit) destroyable = in_rush();
  Boss::step();
}

// States that aren't listed, such as stun, are left to Boss. A listed state replaces what Boss
// does in it, except phase1hurt, which only sets the picture first.
void obj_dizirozad::run_state() {
  switch (state) {
    case states::walk: return scr_dizirozad_walk();
    case states::shoulderbash: return scr_dizirozad_shoulderbash();
    case states::shoulderturn: return scr_dizirozad_shoulderturn();
    case states::jump: return scr_dizirozad_jump();
    case states::freefallprep: return scr_dizirozad_freefallprep();
    case states::freefall: return scr_dizirozad_freefall();
    case states::freefallland: return scr_dizirozad_freefallland();
    case states::rolling: return scr_dizirozad_rolling();
    case states::contemplate:
      hsp = 0;
      return;
    case states::mini: return scr_dizirozad_mini();
    case states::phase1hurt:
      sprite = spr_dizirozad_hurtplayer;
      return Boss::run_state();
    default: Boss::run_state();
  }
}

void obj_dizirozad::watch() {
  if (state == states::stun) move_out_of_wall(*this);  // a blow in a corner puts him where only the player fits
  if (!in_rush()) {
    scr_dizirozad_do_contemplate();
    if (wastedhits > 0 && !alarms[sends_artdude].running()) call_first_apprentice();
    if (phase_is_over()) turn_sour();
  }
  if (must_stare()) shrug_off_crash();
  if (state == states::freefall && !hitboxcreate)
    strike_out(obj_forkhitbox::kind).mask = spr_dizirozad_groundpoundstart;
  update_sounds();
}

void obj_dizirozad::update_sounds() {
  // These run every frame, so the loops are told to stop as well, however the state was left.
  snd_shoulderbash.sound_while(state == states::shoulderbash, x, y);
  snd_groundpound.sound_while(in(states::freefallprep, states::freefall), x, y);
  // Goes from 0 to 1 in 20 frames once he is tiny, and back at the same pace, so the music changes
  // gradually.
  shrinkstate = Approach(shrinkstate, state == states::mini, 0.05);
  if (!in_rush()) music_state(shrinkstate);
}

// ---- Being hit ---------------------------------------------------------------------------------

bool obj_dizirozad::open() const {
  // A crash that he shrugs off gives no opening, although it puts him in the same stun as others.
  const bool shrugs_it_off = has_crashed() && must_stare();
  switch (state) {
    case states::stun: return awaits_grab() && !shrugs_it_off;
    // landbuffer2 is set to 10 at the jump and counts down only once he is stuck, while landbuffer
    // starts at 100. So he can't be hit for the first 10 frames, and then can for about 90, until
    // he starts to climb out.
    case states::freefallland: return landbuffer > 0 && landbuffer2 <= 0;
    case states::rolling: return sprite == spr_dizirozad_rolling && vsp >= 0;  // while he falls
    case states::contemplate: return true;
    default: return false;
  }
}

bool obj_dizirozad::blinks() const { return state == states::mini ? ministate != changes : Boss::blinks(); }

// The last hit of the first phase, and the blow that ends the fight
bool obj_dizirozad::ends_in_scene() const {
  // The hit that is just landing isn't counted yet, hence the 1: if the phase takes 8 hits, this
  // is true at 7.
  const bool ends_phase = phase == 1 && wastedhits == row->hits - 1;
  return state == states::mini || (ends_phase && !in_rush());
}

// The bar keeps its last pip until the tiny painter is beaten.
int obj_dizirozad::boss_func() const { return phase == 1 ? elitehit : std::max(elitehit, 1); }

// On the tower's roof he is already in the player's grip when he comes, and takes the longest beating then.
int obj_dizirozad::blows() const { return elitehit >= 5 ? 20 : Boss::blows(); }

Sprite obj_dizirozad::stunned_look() const {
  if (thrown || !has_crashed()) return Boss::stunned_look();
  const bool still_reels = !lies() && !at_last_frame();
  return still_reels ? spr_dizirozad_shoulderhurtstart : spr_dizirozad_shoulderhurt;
}

// Lets the painter get up as soon as he lies there after a crash.
void obj_dizirozad::shrug_off_crash() {
  const bool is_down = state == states::stun && !thrown && stands();
  // Leaves the last frame of the stun to the usual countdown, which then ends it in the normal
  // way. A crash starts with 220, and min never makes a shorter stun longer.
  if (is_down && lies()) stunned = std::min(stunned, 1.0);
}

// ---- Between attacks ---------------------------------------------------------------------------

void obj_dizirozad::scr_dizirozad_walk() {
  // Lets the next charge show its burst of speed again.
  woosh = false;
  if (recover()) return;
  if (grounded) sprite = phase == 1 ? spr_dizirozad_idle : spr_dizirozad_sour;
  const bool player_still_screams = target().state == states::animation;  // from the entrance
  // The pause stands still during the scream, so the first attack can't come before the player is
  // able to move.
  if (cooldown > 0 && !player_still_screams) --cooldown;
  if (cooldown > 0) return;

  // Both attacks take their direction from facing(), so he has to turn to the player before either
  // starts.
  face(target());
  if (plan().charges) start_charge();
  else start_jump();
}

void obj_dizirozad::start_charge() {
  state = states::shoulderbash;
  show(spr_dizirozad_shoulderstart);
  attackspeed = 0;
  turned = false;
}

void obj_dizirozad::start_jump() {
  // With the player exactly above or below there is no side to jump to, so he jumps towards the
  // middle of the room.
  if (way_to_target() == 0) scale_x = x > room_width() / 2 ? -1 : 1;
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  create_particle(x, y, Puff::dash);
  state = states::jump;
  show(spr_dizirozad_jump);
  landbuffer2 = 10;
  hsp = 15 * facing();
  vsp = -16;
}

// ---- The charge --------------------------------------------------------------------------------

// The painter backs off, and charges.
void obj_dizirozad::scr_dizirozad_shoulderbash() {
  // Set anew in each frame of the attack. Only walking counts it down, so the full pause follows
  // however the charge ends.
  cooldown = row->rest_in(phase);
  const bool has_passed_player = way_to_target() != facing();
  // `turned` allows one turn in each charge. Without it he would swing back each time the player
  // slipped past him, and might never reach a wall.
  if (plan().turns_back && !turned && has_passed_player) return turn_back();
  constexpr double runs_from = 8, fastest = 20;  // pixels a frame
  // attackspeed also times the windup. In phase 1 it takes 32 frames to climb from 0 to 8 in steps
  // of 0.25, and he backs off by 1 pixel a frame meanwhile; then he shoots forward at 8. In phase
  // 2 the steps are 0.5, so the windup lasts 16 frames.
  const bool runs = attackspeed >= runs_from, starts_fast = runs && phase == 2;
  hsp = facing() * (runs ? attackspeed : -1);
  if (starts_fast && !woosh) {
    woosh = true;
    make<obj_crazyrunothereffect>(x, y).scale_x = facing();
    make<obj_superdashcloud>(x, y).scale_x = facing();
  }
  // Only a run can crash. While he backs off, a wall close in front of him doesn't count.
  if (runs && wall_ahead(facing())) return run_into_wall();
  // After a turn, phase 1 goes on from 12 and climbs to 20, while phase 2 starts at 24 and stays
  // there.
  if (attackspeed < fastest) attackspeed += phase == 1 ? 0.25 : 0.5;  // after a turn it may be higher
  if (sprite == spr_dizirozad_shoulderstart && at_last_frame()) sprite = spr_dizirozad_shoulderloop;
}

void obj_dizirozad::turn_back() {
  sound_event_one_shot_3d("event:/sfx/dizirozad/turn", x, y);
  state = states::shoulderturn;
  show(spr_dizirozad_shoulderturn);
  turned = true;
  // The speed at which he starts to slide, whatever he ran at before.
  attackspeed = 10;
}

void obj_dizirozad::run_into_wall() {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  make<obj_bumpeffect>(x + 10, y + 10);
  crash();
  end_attack();
}

void obj_dizirozad::crash() {
  state = states::stun;
  show(spr_dizirozad_shoulderhurtstart);
  stunned = 220;
  // Knocks him up and away from the wall. He still faces it, so backwards is the way out.
  hsp = -5 * facing();
  vsp = -8;
  shake(3, 5);
  throw_pieces(spr_baddie_debris);
}

void obj_dizirozad::scr_dizirozad_shoulderturn() {
  // He slides on in the old direction, braking gently during the first picture and five times as
  // hard in the loop. He turns only when the speed is 0 and the loop has also reached its last
  // frame.
  attackspeed = Approach(attackspeed, 0, sprite == spr_dizirozad_shoulderturn ? 0.1 : 0.5);
  hsp = attackspeed * facing();
  if (!at_last_frame()) return;
  if (sprite == spr_dizirozad_shoulderturn) return show(spr_dizirozad_shoulderturnloop);
  if (attackspeed > 0) return;
  state = states::shoulderbash;
  show(spr_dizirozad_shoulderloop);
  scale_x = -scale_x;
  attackspeed = phase == 1 ? 12 : 24;
  if (phase == 2) make<obj_crazyrunothereffect>(x, y).scale_x = facing();
}

// ---- The stomp ---------------------------------------------------------------------------------

void obj_dizirozad::scr_dizirozad_jump() {
  cooldown = row->rest_in(phase);
  if (hsp != 0) scale_x = sign(hsp);
  if (sprite == spr_dizirozad_jump && at_last_frame()) sprite = spr_dizirozad_fall;
  const obj_player& player = target();
  // The jump becomes a stomp when he is within 32 pixels of the player's x and more than 48 above
  // him, when he has flown more than 100 past him, or when he starts to drop. The last case makes
  // sure that each jump ends in a stomp, even if he never gets near the player.
  const bool over_player = std::abs(player.x - x) <= 32 && y < player.y - 48;
  const bool past_player = (x - player.x) * facing() > 100;
  const bool falls = vsp > 2;
  if (!over_player && !past_player && !falls) return;
  state = states::freefallprep;
  show(spr_dizirozad_groundpoundstart);
  hsp = vsp = 0;
}

// The painter hangs in the air, brush pointing down.
void obj_dizirozad::scr_dizirozad_freefallprep() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  state = states::freefall;
  show(spr_dizirozad_groundpound);
  // Already above the 2 that the fall asks for, so the extra acceleration works from its first
  // frame.
  vsp = 10;
}

void obj_dizirozad::scr_dizirozad_freefall() {
  // Steers towards the player, but slowly: from 0 it takes 25 frames to reach the full 5 pixels a
  // frame, so a late dodge still works.
  hsp = Approach(hsp, 5 * way_to_target(), 0.2);
  if (hsp != 0) scale_x = sign(hsp);
  if (stands()) return end_stomp();
  const bool is_late_in_phase = wastedhits >= 6;
  if (vsp >= 2) vsp += is_late_in_phase ? 2 : 1;
}

// The painter sticks in the floor, or rolls on.
void obj_dizirozad::end_stomp() {
  create_particle(x, y, Puff::groundpound);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  // Both ways on start from this picture. Stuck, he is held at its first frame; rolling, it tells
  // that he hasn't bounced off yet.
  show(spr_dizirozad_groundpoundland);
  hsp = 0;
  if (plan().gets_stuck) {
    state = states::freefallland;
    landbuffer = 100;
  } else {
    state = states::rolling;
    face(target());
    sound_event_one_shot_3d("event:/sfx/dizirozad/groundpoundjump", x, y);
  }
  end_attack();
}

// The painter sticks in the floor, up to his belt.
void obj_dizirozad::scr_dizirozad_freefallland() {
  hsp = 0;
  if (landbuffer2 > 0) --landbuffer2;
  if (landbuffer > 0) {
    --landbuffer;
    // Holds the picture still while he is stuck. When landbuffer is 0 it plays to its end, and
    // only then does he walk.
    frame = 0;
  } else if (at_last_frame()) {
    state = states::walk;
  }
}

void obj_dizirozad::scr_dizirozad_rolling() {
  // The picture tells the two parts of this state apart. He stays put until drawing 3 of the
  // landing, then leaps up with the new picture, and later frames skip this block.
  if (sprite == spr_dizirozad_groundpoundland) {
    hsp = vsp = 0;
    constexpr int bounces = 3;  // drawing of the landing
    if (picture() < bounces) return;
    show(spr_dizirozad_rolling);
    vsp = -17;
  }
  hsp = 10 * facing();
  // A wall sends him back with a new hop of 10 upwards, even if he was falling, which keeps him in
  // the air longer and closes his opening until he falls again.
  if (wall_ahead(hsp)) {
    make<obj_bangeffect>(x + 20 * facing(), y);
    sound_event_one_shot_3d("event:/sfx/dizirozad/groundpoundbump", x, y);
    scale_x = -scale_x;
    hsp = -hsp;
    vsp = -10;
  }
  // Touching the floor ends the roll. The cooldown from the jump hasn't been touched since, so the
  // pause starts in full here.
  if (!stands()) return;
  state = states::walk;
  show(spr_dizirozad_move);
  hsp = 5 * facing();
}
