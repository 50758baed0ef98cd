// In armour the player is slow, and nothing hurts him. A slope makes him slide on his shield, until he hits a wall.

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "input/read.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/swordstone.h"

// Moves the player through three states: knightpep for walking, jumping and thrusting,
// knightpepslopes for the slide, and knightpepbump for the recoil from a wall. Within knightpep
// the sprite serves as a state of its own, so a change of sprite also changes how he steers, jumps
// and lands. Each frame there steers by the old pose, picks the new one, moves by it, and at last
// asks slides_to whether a slide begins. A slide leaves through clang_against_wall or
// point_sword_down, and both ways lead back to knightpep. Walk and slide share the doublejump
// flag.
static constexpr double walking_speed = 6;
// Downhill adds 0.25 a frame, so a slide takes 24 frames from 8 to 14, and 12 frames after a
// thrust.
static constexpr double first_speed_of_slide = 8, speed_out_of_thrust = 11, top_speed_of_slide = 14;
static constexpr double speed_of_sound = 12;  // downwards

// ---- The pose tells what the knight is doing -----------------------------------------------------

static bool stands_or_walks(const obj_player& knight) {
  // The landing pose counts as walking, so the knight can steer and jump before it has ended.
  return knight.shows(knight.spr_knightpepland, knight.spr_knightpepwalk, knight.spr_knightpepidle);
}

// The knight falls with his sword ahead.
static bool thrusts(const obj_player& knight) { return knight.sprite == spr_knightpep_downtrust; }

// A fall, a thrust and the second jump end in a landing. The first jump turns into a fall before.
static bool can_land(const obj_player& knight) {
  return thrusts(knight) || knight.shows(knight.spr_knightpepfall, spr_knightpep_doublejump);
}

// ---- Shared by walking and sliding ---------------------------------------------------------------

static void jump_in_mid_air(obj_player& knight) {
  knight.leap(spr_knightpep_doublejump);
  knight.doublejump = true;
  shed_clouds(knight, 4);
}

// Also called from the slide, hence the change of state. The knight first hops up at 5, and
// fall_in_thrust waits until that rise is over.
static void point_sword_down(obj_player& knight) {
  knight.state = states::knightpep;
  knight.sprite = spr_knightpep_downtrust;
  knight.vsp = -5;
  knight.hsp = knight.movespeed = 0;
  sound_event_one_shot_3d("event:/sfx/knight/down", knight.x, knight.y);
}

static void break_sound_barrier(const obj_player& knight) {
  make<obj_parryeffect>(knight.x, knight.y - 16).sprite = spr_knightpep_downcloud;
}

// Ends a landing and a bump alike. After a bump, the state set here is what hands him back to
// scr_player_knightpep.
static void come_down(obj_player& knight) {
  knight.state = states::knightpep;
  knight.show(knight.spr_knightpepland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", knight.x, knight.y);
}

// slides_to and the slide itself must share this test. If they disagreed about a wall, the knight
// would bump, come down, and begin the same slide again.
static bool wall_ends_slide(const obj_player& knight, int way) {
  return meets_wall(knight, way, {Gives::breakable, Gives::metal, Gives::hot_metal});
}

// ---- Walking -------------------------------------------------------------------------------------

// The direction in which the slope makes the knight slide: 1, -1, or 0 for none. Beside a wall at the foot of a slope
// the knight stands still, as he would bounce off the wall for ever, but he can push off uphill.
static int slides_to(const obj_player& knight) {
  // With a wall on the right at the foot, down is 1. The result is then 0, unless move is -1,
  // which gives -1 and a slide uphill.
  const int down = downhill(knight), up = -down;
  if (down == 0 || !wall_ends_slide(knight, down)) return down;
  return knight.move == up ? up : 0;
}

// In the air the knight keeps his direction, and turns only when he has lost his speed.
static void steer_in_air(obj_player& knight) {
  knight.hsp = knight.xscale * knight.movespeed;
  if (knight.move == 0) return;
  // Against his facing he loses 0.1 a frame, so at a speed of 6 he flies on for 60 frames before
  // he turns.
  const double wanted = knight.move == knight.xscale ? walking_speed : 0;
  knight.movespeed = Approach(knight.movespeed, wanted, 0.1);
  if (knight.movespeed == 0) knight.xscale = knight.move;
}

static void steer_armour(obj_player& knight) {
  const bool flies = can_land(knight) || knight.sprite == knight.spr_knightpepjump;
  if (stands_or_walks(knight)) knight.hsp = knight.move * knight.movespeed;
  else if (flies) steer_in_air(knight);
  else if (knight.grounded) knight.hsp = 0;
}

static void begin_thrust(obj_player& knight) {
  point_sword_down(knight);
  knight.knightdowncloud = true;
}

static void fall_in_thrust(obj_player& knight) {
  knight.vsp += 0.5;
  // The flag limits a thrust to one cloud, in the first frame in which vsp has reached 12.
  if (knight.vsp < speed_of_sound || !knight.knightdowncloud) return;
  knight.knightdowncloud = false;
  break_sound_barrier(knight);
}

static void stand_or_walk(obj_player& knight) {
  // trudge turns the knight late in a frame, so a turn on the ground is noticed here one frame
  // later. In the air dir is not updated, so a turn made there costs him his speed on landing.
  const bool has_turned = knight.dir != knight.xscale;
  if (has_turned) knight.movespeed = 0;
  knight.dir = knight.xscale;
  if (knight.shows(knight.spr_knightpepidle, knight.spr_knightpepwalk))
    knight.sprite = knight.move != 0 ? knight.spr_knightpepwalk : knight.spr_knightpepidle;
}

// A thrust can end in a jump instead of a landing, because this is asked before can_land in the
// same frame and the jump changes the pose.
static bool asks_to_jump_in_armour(const obj_player& knight) {
  const bool is_ready = stands_or_walks(knight) || thrusts(knight) || knight.sprite == knight.spr_knightpepfall;
  return is_ready && knight.can_jump && knight.input_buffer_jump > 0;
}

static void jump_in_armour(obj_player& knight) {
  knight.leap(knight.spr_knightpepjumpstart);
  create_particle(knight.x, knight.y, Puff::formjump);
  knight.movespeed = knight.move != 0 ? walking_speed : 0;
}

static void show_armour_in_air(obj_player& knight) {
  const Sprite jump = knight.spr_knightpepjump;
  if (knight.ended(knight.spr_knightpepjumpstart)) knight.show(jump);
  // A pose outside this list, such as a walk that has gone over an edge, becomes the fall, and
  // from that can_land lets him land.
  const bool keeps_pose =
      can_land(knight) || knight.shows(knight.spr_knightpepjumpstart, jump, knight.spr_knightpepthunder);
  if (knight.ended(jump) || (!knight.grounded && !keeps_pose)) knight.sprite = knight.spr_knightpepfall;
}

static void land_in_armour(obj_player& knight) {
  toss_enemies();
  GamepadSetVibration(0, 1, 1, 0.9);
  create_particle(knight.x, knight.y + 3, Puff::groundpound);
  knight.momemtum = false;
  come_down(knight);
}

static void trudge(obj_player& knight) {
  knight.doublejump = false;
  if (knight.move == 0) {
    // If he still counts as grounded in the first pose of a jump, letting go of the key does not
    // take his speed.
    if (knight.sprite != knight.spr_knightpepjumpstart) knight.movespeed = 0;
    return;
  }
  knight.xscale = knight.move;
  if (knight.movespeed < walking_speed) knight.movespeed += 0.5;
  const bool gets_armour = knight.shows(knight.spr_knightpepstart, knight.spr_knightpepthunder);
  if (knight.stands() && !gets_armour) step_every(knight, 13);
}

static void fly_on_in_armour(obj_player& knight) {
  knight.hsp = knight.xscale * knight.movespeed;
  const bool has_second_jump = !knight.can_jump && !knight.doublejump && !thrusts(knight);
  if (has_second_jump && knight.input_buffer_jump > 0) {
    jump_in_mid_air(knight);
    // Unlike steer_in_air, the second jump turns him at once. As hsp was set above, the new
    // direction takes effect in the next frame.
    if (knight.move != 0) knight.xscale = knight.move;
    knight.movespeed = knight.move != 0 ? walking_speed : 0;
  }
  if (meets_wall(knight, sign(knight.hsp))) knight.movespeed = 0;
}

static double pace_in_armour(const obj_player& knight) {
  if (knight.ended(spr_knightpep_doublejump)) return 0;
  const bool strides = knight.move != 0 && knight.hsp != 0 && knight.sprite != spr_knightpep_doublejump;
  if (!strides) return 0.35;
  if (knight.movespeed < 1) return 0.15;
  return knight.movespeed < 4 ? 0.35 : 0.6;
}

static void begin_slide(obj_player& knight, int way) {
  // The pose has to be read before the sprite changes below.
  knight.movespeed = thrusts(knight) ? speed_out_of_thrust : first_speed_of_slide;
  knight.xscale = way;
  knight.state = states::knightpepslopes;
  knight.sprite = knight.spr_knightpepdownslope;
}

static constexpr int raises_sword_on = 4;  // the frame of the sprite
static const AddedRows<FormCue> cues_of_knight = {{spr_player_knightpepstart, raises_sword_on},
                                                  {spr_playerN_knightpepstart, raises_sword_on}};

void obj_player::scr_player_knightpep() {
  prolong_safety(*this);
  move = key_left + key_right;
  const bool raises_sword = sprite == spr_knightpepstart && picture() == raises_sword_on;
  if (raises_sword) make<obj_thunder>(x, y - 600);  // a bolt in each frame for which the picture lasts

  // The speed follows from the pose of the last frame.
  steer_armour(*this);
  const bool can_thrust = !grounded && !thrusts(*this);
  if (can_thrust && scr_check_groundpound(*this)) begin_thrust(*this);
  if (thrusts(*this) && vsp >= 0) fall_in_thrust(*this);

  // The next pose
  if (stands()) jumpstop = false;
  if (grounded) stand_or_walk(*this);
  cut_jump(2);
  if (asks_to_jump_in_armour(*this)) jump_in_armour(*this);
  show_armour_in_air(*this);
  // A slope that makes him slide allows no landing. The pose thus lasts until begin_slide, where a
  // thrust gives its speed of 11.
  const bool lands = can_land(*this) && stands() && slides_to(*this) == 0;
  if (lands) land_in_armour(*this);
  if (ended(spr_knightpepland) || ended(spr_knightpepthunder)) sprite = spr_knightpepidle;

  // What the knight does in this pose
  if (grounded) trudge(*this);
  else fly_on_in_armour(*this);
  frame_speed = pace_in_armour(*this);

  const int way = slides_to(*this);
  // The pose of the bolt must end before a slope can take him.
  if (way != 0 && sprite != spr_knightpepthunder) begin_slide(*this, way);
}

// ---- Sliding on the shield -----------------------------------------------------------------------

static void clang_against_wall(obj_player& knight) {
  make<obj_bumpeffect>(knight.x + 40 * knight.xscale, knight.y);
  knight.state = states::knightpepbump;
  knight.show(spr_knightpep_bump);
  knight.movespeed = 0;
  knight.vsp = -6;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", knight.x, knight.y);
  notification_push(Notice::knight_bumped, {});
}

// On flat ground and uphill this method keeps the speed as it is, so the slide goes on until a
// wall or a thrust ends it.
void obj_player::scr_player_knightpepslopes() {
  prolong_safety(*this);
  move = key_left + key_right;
  if (movespeed == 0 && move != 0) {  // the knight has stopped on ice, where he cannot walk
    xscale = move;
    movespeed = walking_speed;
  }
  hsp = xscale * movespeed;
  cut_jump(2);
  if (stands()) jumpstop = false;
  const int falls_to = downhill(*this);
  if (grounded && falls_to == 0) sprite = spr_knightpepcharge;
  if (stands() && falls_to != 0) sprite = falls_to == xscale ? spr_knightpepdownslope : spr_knightpep_upslope;

  if (input_buffer_jump > 0 && can_jump) {
    leap(spr_knightpep_fly);
    if (!doublejump) puff(Puff::dash);
  } else if (input_buffer_jump > 0 && !doublejump) {  // only a walk gives the second jump back
    jump_in_mid_air(*this);
  }
  if (!grounded && sprite != spr_knightpep_doublejump) sprite = spr_knightpep_fly;
  const bool pose_is_over = ended(spr_knightpep_fly) || ended(spr_knightpep_doublejump);
  frame_speed = pose_is_over ? 0 : 0.35;

  if (wall_ends_slide(*this, sign(hsp))) clang_against_wall(*this);
  else if (falls_to == xscale && movespeed < top_speed_of_slide) movespeed += 0.25;
  if (grounded || !scr_check_groundpound(*this)) return;
  // Has to come before point_sword_down, which sets vsp to -5 and so wipes out the speed tested
  // here.
  if (vsp >= speed_of_sound) break_sound_barrier(*this);
  point_sword_down(*this);
}

void obj_player::scr_player_knightpepbump() {
  prolong_safety(*this);
  // clang_against_wall leaves movespeed at 0, so from there he goes straight up and down.
  hsp = -xscale * movespeed;
  if (!stands()) return;
  // Unlike land_in_armour, this tosses no enemies.
  come_down(*this);
  create_particle(x, y, Puff::landing);
  hurted = false;
}
