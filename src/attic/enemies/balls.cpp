#include "attic/enemies/balls.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/movers/bouncers.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "level/objects/toys/golf/swing.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzaballOLD)
DEFINE_KIND(obj_pizzaballOLDOLD)
DEFINE_KIND(obj_golflauncher)
DEFINE_KIND(obj_onebyone)

// ---- The older ball ----------------------------------------------------------------------------

obj_pizzaballOLD::obj_pizzaballOLD() { sprite = spr_pizzaball_roll; }

void obj_pizzaballOLD::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_pizzaballOLD::step() {
  const bool swing_is_over = golfer && golfer->state != states::golf;
  if (swing_is_over) golfer.reset();
  if (!waits_for_stroke()) return roll();
  tee_up(*this, *golfer);
  if (club_meets_ball(*golfer)) be_driven();
}

void obj_pizzaballOLD::touch(Instance& other) {
  if (waits_for_stroke()) return;  // nothing else moves it then
  if (auto* player = other.as<obj_player>()) return be_teed_up(*player);
  if (auto* balloon = other.as<obj_balloon>()) return be_thrown_up(*balloon);
  if (auto* button = other.as<obj_timedgateclock>()) return button->press();
  if (auto* robot = other.as<obj_golflauncher>()) return be_kicked(*robot);
  if (other.is<obj_superspring>()) return be_sprung_up(other.x);
  if (other.is<obj_timedgate>()) scale_x = sign(other.scale_x);  // the gate's direction
  if (other.is<obj_ballgoal>()) fall_into_hole();
}

void obj_pizzaballOLD::end_step() {
  if (!waits_for_stroke()) scr_collide();
  if (outside_room(/*margin=*/100)) remove(*this);
}

// ---- On the tee --------------------------------------------------------------------------------

static constexpr double speed_of_drive = 14;  // pixels a frame, by a stroke or a robot's kick

void obj_pizzaballOLD::be_teed_up(obj_player& player) {
  const bool dashes = player.is(traits::grabs) && player.state != states::punch;
  if (golfer || !dashes || !player.scr_transformationcheck()) return;
  address_ball(player);
  player.golfid = this;
  golfer = player;
  lead_camera();
  thrown = false;
  movespeed = 0;
}

void obj_pizzaballOLD::be_driven() {
  ++global.golfhit;
  launch(golfer->facing(), speed_of_drive);
  x = golfer->x;
  vsp = -7;
}

// The camera keeps this ball in view, but only in a room that also has one of today's.
void obj_pizzaballOLD::lead_camera() {
  if (!exists<obj_pizzaball>()) return;
  for (auto& camera : all<obj_camera>()) camera.targetgolf = this;
}

// ---- Launched ----------------------------------------------------------------------------------

void obj_pizzaballOLD::launch(int way, double speed) {
  scale_x = way;
  movespeed = speed;
  next_bounce = 4;
  thrown = true;
  kicked = false;
}

void obj_pizzaballOLD::send_rolling(int way, double speed) {
  launch(way, speed);
  kicked = true;
}

void obj_pizzaballOLD::be_kicked(obj_golflauncher& robot) {
  if (!robot.kick()) return;
  send_rolling(robot.facing(), speed_of_drive);
  y = robot.y - 45;  // above the robot
}

void obj_pizzaballOLD::be_thrown_up(obj_balloon& balloon) {
  balloon.pop();
  vsp = -14;
}

void obj_pizzaballOLD::be_sprung_up(double from_x) {
  x = from_x;
  vsp = -22;
  thrown = true;
  lead_camera();
}

// ---- On its way --------------------------------------------------------------------------------

static void break_blocks_ahead(const Thing& ball) {
  scr_destroy_destructibles(ball, ball.hsp, 0);
  for (auto& block : ball.all_touching<obj_destroyablegolf>(ball.x + ball.hsp, ball.y)) destroy(block);
}

void obj_pizzaballOLD::roll() {
  constexpr double speed_of_current = 8;  // pixels a frame
  if (const auto* current = touching<obj_current>(x, y + 1)) send_rolling(sign(current->scale_x), speed_of_current);
  hsp = facing() * movespeed;
  frame_speed = movespeed / 20;
  if (thrown) {
    break_blocks_ahead(*this);
    turn_at_wall();
    if (stands() && !kicked) bounce();
  }
  movespeed = Approach(movespeed, 0, friction());
  if (movespeed == 0 && grounded) thrown = false;
}

static constexpr double bounce_loss = 1.3;  // the ball's speed is divided by it at each bounce

void obj_pizzaballOLD::turn_at_wall() {
  constexpr double low_step = 4;  // pixels
  const double ahead = x + facing();
  if (!scr_solid(ahead, y) || !scr_solid(ahead, y - low_step)) return;
  scale_x = -scale_x;
  movespeed /= bounce_loss;
}

// Each bounce is lower. A slow ball bounces no more, and rolls on.
void obj_pizzaballOLD::bounce() {
  constexpr double slow = 2;  // pixels a frame
  thrown = movespeed > slow;
  if (!thrown) return;
  vsp = -next_bounce;
  next_bounce /= 2;
  movespeed /= bounce_loss;
}

double obj_pizzaballOLD::friction() const {
  if (!thrown) return 0.1;
  return kicked ? 0.025 : 0;
}

// ---- In the hole -------------------------------------------------------------------------------

// The pizza slices that a hole is worth
static int slices_for(int strokes) {
  if (strokes < 10) return 10;
  if (strokes < 20) return 5;
  return strokes < 30 ? 1 : 0;
}

// The ball is in: it is gone for good, and the blocks open that have shut the way on. Returns the pizza slices that the
// hole is worth.
static int end_hole(Instance& ball) {
  global.baddieroom.add(ball.id());
  remove(ball);
  destroy_all<obj_pizzaballblock>();
  const int slices = slices_for(global.golfhit);
  global.golfhit = 0;
  return slices;
}

void obj_pizzaballOLD::fall_into_hole() {
  const int slices = end_hole(*this);
  make<obj_onebyone>().count = slices;
}

void obj_onebyone::alarm(int) {
  const auto* player = first<obj_player1>();
  if (!player || count <= 0) return remove(*this);
  --count;
  make<obj_pizzaslice>(player->x, player->y - 100);  // over the player's head
  alarms[drops_slice] = between_slices;
}

// ---- The robot that kicks it -------------------------------------------------------------------

obj_golflauncher::obj_golflauncher() {
  sprite = spr_goblinbot;
  frame_speed = 0.35;
  depth = 10;
}
void obj_golflauncher::step() {
  if (use_collision) scr_collide();
}
bool obj_golflauncher::kick() {
  const bool kicks_already = sprite == spr_goblinbot_kick;
  if (kicks_already) return false;
  show(spr_goblinbot_kick);
  return true;
}
void obj_golflauncher::animation_end() { sprite = spr_goblinbot; }

// ---- The oldest ball, an enemy -----------------------------------------------------------------

static void throw_up_slices(const Instance& ball, int slices) {
  for (int i = 0; i < slices; ++i) {
    auto& slice = make<obj_pizzaslice>(ball.x, ball.y);
    slice.hsp = chance.real(-5, 5);
    slice.vsp = -10;
  }
}

static void celebrate() {
  auto* player = first<obj_player1>();
  if (!player || player->beyond_reach()) return;
  player->state = states::backbreaker;
  player->show(spr_player_levelcomplete);
}

void obj_pizzaballOLDOLD::decide() {
  hp = 5;  // no number of hits kills it
  const bool falls_into_hole = vsp > 0 && touching<obj_ballgoal>();
  if (!falls_into_hole) return;
  throw_up_slices(*this, end_hole(*this));
  celebrate();
}
