/*
 * Runs a pizza delivery from the box to the deadline. Touching the box sets the single timer, puts
 * a gnome into the player's line and hangs a clock over him. The timer ticks every 60 frames and
 * writes the share of time left to that clock. When time runs out, it leaves a dead gnome in each
 * follower's place and destroys itself, which takes the followers along. The barricades, the rat
 * and the carried pizza work apart from this path.
 */
#include "level/objects/toys/delivery.h"

#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_deliverypizzabox)
DEFINE_KIND(obj_deliverytimer)
DEFINE_KIND(obj_deliveryfollower)
DEFINE_KIND(obj_deliveryfolloweranim)
DEFINE_KIND(CustomerBlock)
DEFINE_KIND(obj_gnomecustomerblock)
DEFINE_KIND(obj_gnomecustomerblockfinal)
DEFINE_KIND(obj_ratrunaway)
DEFINE_KIND(obj_vavevarpizza)

// ---- A delivery --------------------------------------------------------------------------------

obj_deliverypizzabox::obj_deliverypizzabox() { sprite = spr_deliverypizzabox; }

// A second box during a delivery sets the running timer to its own time. The clock still shows that as a share of the
// first box's time.
static obj_deliverytimer& set_timer(const obj_deliverypizzabox& box) {
  if (auto* new_timer = instance_create_unique<obj_deliverytimer>(box.x, box.y)) {
    new_timer->maxminutes = box.minutes;
    new_timer->maxseconds = box.seconds;
  }
  // A timer exists here in either case, just made or already running, so the result of first() can
  // be dereferenced.
  auto& timer = *first<obj_deliverytimer>();
  timer.minutes = box.minutes;
  timer.seconds = box.seconds;
  return timer;
}

static void hang_clock_over(const obj_deliveryfollower& gnome) {
  // The old clocks go first, so that the newest gnome carries the only one.
  for (auto& other : all<obj_clock>()) remove(other);
  auto& clock = make<obj_clock>(gnome.x, gnome.y);
  clock.objectID = gnome;
  clock.timedgate = false;  // all other clocks show the time of a timed gate
  clock.persistent = true;
}

void obj_deliverypizzabox::touched_by(obj_player&) {
  global.saveroom.add(id());
  remove(*this);
  const auto& timer = set_timer(*this);
  auto& gnome = make<obj_deliveryfollower>(x, y);
  following_add_to_front(gnome);
  hang_clock_over(gnome);
  // Comes after the clock is hung; otherwise the new clock would wait for the next tick to get its
  // share.
  timer.show_on_clock();
}

static constexpr int second = 60;  // frames

void obj_deliverytimer::create() {
  persistent = true;
  alarms[next_second] = second;
}

// With 1:30 at the start and 0:45 left, the clock gets 45 / 90 = 0.5. A starting time of zero
// gives 0 instead of a division by zero.
void obj_deliverytimer::show_on_clock() const {
  const int left = minutes * 60 + seconds;
  const double whole = maxminutes * 60 + maxseconds;
  for (auto& clock : all<obj_clock>())
    if (!clock.timedgate) clock.left = whole > 0 ? left / whole : 0;
}

void obj_deliverytimer::alarm(int) {
  alarms[next_second] = second;
  --seconds;
  // Borrows a minute: 1:00 becomes 0:59. At 0:00 the borrow makes minutes -1, which means time is
  // up, so 0:00 still lasts one tick.
  if (seconds < 0) {
    --minutes;
    seconds = 59;
  }
  const bool has_time_left = minutes >= 0;
  if (has_time_left) return show_on_clock();
  // Must come before destroy(), because destroyed() takes away the followers whose places are
  // copied here.
  for (const auto& gnome : all<obj_deliveryfollower>())
    make<obj_deliveryfolloweranim>(gnome.x, gnome.y).scale_x = gnome.scale_x;
  destroy(*this);
}

void obj_deliverytimer::destroyed() { destroy_all<obj_deliveryfollower>(); }

obj_deliveryfollower::obj_deliveryfollower() { sprite = spr_gnomepizza_idle; }

void obj_deliveryfollower::end_step() {
  // The base class moves the gnome, so a change of x across its call tells walking from standing.
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? spr_gnomepizza_walk : spr_gnomepizza_idle;
}

obj_deliveryfolloweranim::obj_deliveryfolloweranim() {
  sprite = spr_gnomepizza_dead;
  frame_speed = 0.35;
}

void obj_deliveryfolloweranim::step() {
  // The death animation plays once and freezes on its last frame.
  if (sprite == spr_gnomepizza_dead && at_last_frame()) frame_speed = 0;
  scr_collide();
}

// ---- Barricades that a delivery opens ----------------------------------------------------------

void CustomerBlock::give_way() {
  constexpr int middle_of_block = 32, height_of_rat = 31;  // pixels
  make<obj_ratrunaway>(x + middle_of_block, box().bottom - height_of_rat);
}

obj_gnomecustomerblock::obj_gnomecustomerblock() { sprite = spr_gnomecustomerblock; }
obj_gnomecustomerblockfinal::obj_gnomecustomerblockfinal() { sprite = spr_gnomecustomerblockfinal; }

void obj_gnomecustomerblockfinal::step() {
  constexpr int all_pizzas = 5;  // one for each customer of the level
  if (global.pizzasdelivered >= all_pizzas) destroy(*this);
}

obj_ratrunaway::obj_ratrunaway() {
  sprite = spr_ratrunaway;
  frame_speed = 0.2;
  depth = -200;
}

void obj_ratrunaway::step() {
  x += 4;
  if (x >= room_width() + 200) remove(*this);
}

// ---- The pizza that the player carries himself -------------------------------------------------

obj_vavevarpizza::obj_vavevarpizza() { sprite = spr_vavevarpizza; }

void obj_vavevarpizza::touched_by(obj_player&) {
  global.pizzadelivery = true;
  global.hp = delivery_health;
  remove(*this);
}
