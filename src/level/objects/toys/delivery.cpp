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

void obj_deliverypizzabox::touched_by(obj_player&) {
  global.saveroom.add(id());
  remove(*this);
  if (auto* new_timer = instance_create_unique<obj_deliverytimer>(x, y)) {
    new_timer->maxminutes = minutes;
    new_timer->maxseconds = seconds;
  }
  auto& timer = *first<obj_deliverytimer>();
  timer.minutes = minutes;
  timer.seconds = seconds;

  auto& gnome = make<obj_deliveryfollower>(x, y);
  following_add_to_front(gnome);
  for (auto& other : all<obj_clock>()) remove(other);
  auto& clock = make<obj_clock>(x, y);
  clock.objectID = gnome;
  clock.timedgate = false;
  clock.persistent = true;
  timer.show_on_clock();
}

void obj_deliverytimer::show_on_clock() const {
  const double whole = maxminutes * 60 + maxseconds;
  for (auto& clock : all<obj_clock>())
    if (!clock.timedgate) clock.left = whole > 0 ? (minutes * 60 + seconds) / whole : 0;
}

void obj_deliverytimer::alarm(int) {
  alarms[0] = 60;
  if (--seconds < 0) {
    --minutes;
    seconds = 59;
  }
  if (minutes >= 0) return show_on_clock();
  for (const auto& gnome : all<obj_deliveryfollower>())
    make<obj_deliveryfolloweranim>(gnome.x, gnome.y).scale_x = gnome.scale_x;
  destroy(*this);
}

void obj_deliverytimer::destroyed() { destroy_all<obj_deliveryfollower>(); }

obj_deliveryfollower::obj_deliveryfollower() { sprite = spr_gnomepizza_idle; }

void obj_deliveryfollower::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? spr_gnomepizza_walk : spr_gnomepizza_idle;
}

obj_deliveryfolloweranim::obj_deliveryfolloweranim() {
  sprite = spr_gnomepizza_dead;
  frame_speed = 0.35;
}

void obj_deliveryfolloweranim::step() {
  if (sprite == spr_gnomepizza_dead && at_last_frame()) frame_speed = 0;
  scr_collide();
}

obj_vavevarpizza::obj_vavevarpizza() { sprite = spr_vavevarpizza; }

void obj_vavevarpizza::touched_by(obj_player&) {
  global.pizzadelivery = true;
  global.hp = 8;
  remove(*this);
}

// ---- Barricades that a delivery opens ----------------------------------------------------------

void CustomerBlock::give_way() { make<obj_ratrunaway>(x + 32, box().bottom - 31); }

obj_gnomecustomerblock::obj_gnomecustomerblock() { sprite = spr_gnomecustomerblock; }
obj_gnomecustomerblockfinal::obj_gnomecustomerblockfinal() { sprite = spr_gnomecustomerblockfinal; }

void obj_gnomecustomerblockfinal::step() {
  if (global.pizzasdelivered >= 5) destroy(*this);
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
