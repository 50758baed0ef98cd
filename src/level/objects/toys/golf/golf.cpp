#include "level/objects/toys/golf/golf.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/passages/teleporters.h"
#include "level/objects/toys/golf/boards.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/swing.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "presentation/watchers/older_hud.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzaball)

void obj_pizzaball::create() {
  obj_baddie::create();
  sprite = spr_pizzaball_idle1;
  placed_as = id();
}

std::string obj_pizzaball::complaint() const {
  const bool rises = golfhit.size() == 3 && golfhit[0] > 0 && golfhit[0] < golfhit[1] && golfhit[1] < golfhit[2];
  return rises ? "" : "has a par that is not three rising numbers";
}

const std::vector<int>& obj_pizzaball::par() const {
  return complaint().empty() ? golfhit : usual_par;
}

bool obj_pizzaball::is_free() const {
  return visible && !bigcheeseID && !in(states::golf, states::grabbed, states::hit, states::magnetpull);
}

// ---- A frame of the ball -----------------------------------------------------------------------

// An invisible ball is inside a teleporter, where its flight waits.
void obj_pizzaball::step() {
  for (auto& hud : all<obj_oldhud>()) hud.golf = true;  // the older HUD shows the strokes in this frame
  if (visible) obj_baddie::step();
  else invincible = true;
}

void obj_pizzaball::run_state() {
  const auto* golfer = first<obj_player1>();
  const bool ground_shakes = golfer && golfer->state == states::freefallland && bbox_in_camera(32);
  if (ground_shakes && state == states::walk && stands()) scr_pizzaball_go_to_thrown(0, 10);  // straight up
  if (state != states::walk) sit = false;
  frame_speed = 0.35;
  if (state == states::stun) --stunned;  // gets up sooner than other enemies

  const bool lies_still = sit || bigcheeseID;
  if (lies_still) {
    hsp = 0;
    return;
  }
  switch (state) {
    case states::hit: return scr_pizzaball_hit();
    case states::grabbed: return scr_pizzaball_grabbed();
    case states::golf: return scr_pizzaball_golf();
    case states::thrown: return scr_pizzaball_thrown();
    default: return obj_baddie::run_state();
  }
}

void obj_pizzaball::decide() {
  if (state != states::golf) shootup = arrow = false;
  if (state == states::thrown) leave_traces();
  const bool is_held = bigcheeseID && bigcheeseID->state == states::throwing;
  if (!is_held) bigcheeseID.reset();
  if (!is_held && state == states::walk && !sit) sprite = walkspr;
  invincible = is_held || hitbuffer > 0;
  if (hitbuffer > 0) --hitbuffer;
  break_blocks();
}

void obj_pizzaball::end_step() {
  if (!visible) return;
  // Most grabs come after the ball's step. Tee it up now, before `obj_baddie::end_step` carries it like an enemy.
  if (state == states::grabbed) scr_pizzaball_grabbed();
  obj_baddie::end_step();
  if (outside_room() && state != states::golf) destroy(*this);
}

// A squeezed ball stays on the floor.
void obj_pizzaball::draw() {
  draw::sprite(sprite, frame, x, y + floor_below * (1 - yscale), {.scale_x = scale_x * xscale, .scale_y = yscale});
}

// The arrow of an upward stroke. Drawn in the room, it would lie behind the golfer.
void obj_pizzaball::draw_screen() {
  if (!arrow || !player) return;
  const double shown = cycle(0.35 * frame_clock.frame(), 0, spr_golf_aimuparrow->frames);
  const Point in_view{player->x + 32 * player->xscale - view.x, player->y - 32 - view.y};
  const double zoom = draw::width() / view.width;
  draw::sprite(spr_golf_aimuparrow, shown, in_view.x * zoom, in_view.y * zoom, {.scale_x = player->xscale});
}

// ---- Strokes -----------------------------------------------------------------------------------

// The ball is in this state for one frame at most: then its holder stands over it with his club.
void obj_pizzaball::scr_pizzaball_grabbed() {
  player = holder();
  if (!player) return walk_on();
  state = states::golf;
  address_ball(*player);
  player->golfid = this;
  player->baddiegrabbedID.reset();
  create_transformation_tip(lang_get_value("golftip"), "golf");
}

void obj_pizzaball::scr_pizzaball_golf() {
  if (!player || player->state != states::golf) return walk_on();
  sprite = spr_pizzaball_stun;
  arrow = player->key_up || shootup;
  tee_up(*this, *player);
  if (club_meets_ball(*player)) be_driven(*player);
}

// `golfhit` of the run counts the strokes at this hole. The ball's own `golfhit` is the par.
static void count_stroke(const obj_player& striker) {
  ++global.golfhit;
  notification_push(Notice::ball_struck, {striker.own_kind()});
}

// The ball is wider than the player: next to a wall it moves to the open side, not into the wall.
static void bring_to(const obj_player& golfer, obj_pizzaball& ball) {
  ball.x = golfer.x;
  ball.y = golfer.y;
  for (int aside = 0; aside <= cell; ++aside)
    for (int side : {golfer.facing(), -golfer.facing()}) {
      const double place = golfer.x + aside * side;
      if (ball.touching<obj_solid>(place, ball.y)) continue;
      ball.x = place;
      return;
    }
}

void obj_pizzaball::be_driven(const obj_player& golfer) {
  bring_to(golfer, *this);
  count_stroke(golfer);
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/misc/golfpunch", x, y);
  Point speed{17, 7};  // ahead, and up
  if (arrow) speed = {15, 16};
  else if (golfer.key_down) speed = {18, 5};
  scr_pizzaball_go_to_thrown(speed.x * golfer.xscale, speed.y, /*high=*/false);
  make<obj_bangeffect>(golfer.x + 50 * golfer.xscale, golfer.y).depth = -11;
}

// A player who runs into the ball at mach 2, or brakes, moves it less than a blow does. After the hit-stop, his state
// at that moment is still in `tauntstoredstate`.
static bool was_nudged_by(const obj_player& striker) {
  return striker.tauntstoredstate == states::mach2 ||
         striker.shows(striker.spr_machslidestart, striker.spr_machslide, striker.spr_machslideend);
}

void obj_pizzaball::scr_pizzaball_hit() {
  sprite = stunfallspr;
  x = hitX;
  y = hitY;
  --hitLag;
  if (hitLag > 0) {
    x += chance.whole(-6, 6);
    y += chance.whole(-6, 6);
    return;
  }
  const auto& striker = *first<obj_player1>();
  if (was_nudged_by(striker)) scr_pizzaball_go_to_thrown(hithsp * 0.5, hitvsp * 0.5);
  else scr_pizzaball_go_to_thrown(hithsp * 1.5, 12);
  count_stroke(striker);
}

void obj_pizzaball::stomped() {
  ++global.golfhit;  // a stomp is a stroke, too, but is not announced as a blow
  const auto* golfer = first<obj_player1>();
  const bool by_pogo = golfer && golfer->state == states::pogo;
  constexpr int until_stick_pushes_off = 15;  // frames in which the stick still touches the ball
  if (by_pogo) hitbuffer = until_stick_pushes_off;
}

// ---- What the ball meets -----------------------------------------------------------------------

static bool goes_through(const obj_pizzaball& ball, const Instance& hoop) {
  constexpr int half_height = 74;
  return ball.hsp != 0 && std::abs(hoop.y - ball.y) < half_height;
}

static void knock_out(obj_baddie& enemy, const obj_pizzaball& ball) {
  const bool is_safe = !enemy.destroyable || enemy.breed->catches_balls ||
                       (enemy.invincible && !enemy.breed->dreads_balls);
  if (is_safe || ball.rests() || ball.state == states::hit) return;
  notification_push(Notice::ball_killed, {current_room(), enemy.own_kind()});
  destroy(enemy);
}

void obj_pizzaball::touch(Instance& other) {
  if (!alive() || !visible) return;
  if (other.is<obj_ballgoal>()) {
    be_holed();
  } else if (other.is<obj_collectgolf>() || other.is<obj_bigcollectgolf>()) {
    static_cast<Collectible&>(other).take();
  } else if (auto* pad = other.as<obj_teleporter>()) {
    if (is_free()) pad->swallow(*this);
  } else if (other.is<obj_golfhoop>()) {
    if (goes_through(*this, other)) destroy(other);
  } else if (auto* box = other.as<obj_baddiecollisionbox>()) {
    if (box->baddieID) knock_out(*box->baddieID, *this);
  } else if (other.is<obj_solid>()) {
    const auto* leader = first<obj_player1>();
    if (leader && is_free()) bring_to(*leader, *this);  // out of the wall
  }
}

void obj_pizzaball::be_holed() {
  obj_baddie::destroyed();  // it counts as a kill
  global.baddieroom.add(placed_as);
  remove(*this);  // `destroy` would put a new ball at the start
  destroy_all<obj_pizzaballblock>();

  const auto is_missed = [](int most_strokes) { return global.golfhit > most_strokes; };
  show_golf_tally(static_cast<int>(std::ranges::count_if(par(), is_missed)));
  global.golfhit = 0;
}

// Puts a new ball at the start, which goes on with the same hole.
void obj_pizzaball::destroyed() {
  auto& again = make<obj_pizzaball>(start_x, start_y);
  again.golfhit = golfhit;
  again.placed_as = placed_as;
  again.scale_x = scale_x;
  create_particle(x, y, Puff::poof);
  make<obj_genericpoofeffect>(start_x, start_y);
}
