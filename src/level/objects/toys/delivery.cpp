#include "level/objects/toys/delivery.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/piece.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/pizzachef.h"

DEFINE_KIND(obj_deliverypizzabox)
DEFINE_KIND(obj_deliverytimer)
DEFINE_KIND(obj_deliveryfollower)
DEFINE_KIND(obj_deliveryfolloweranim)
DEFINE_KIND(obj_gnomecustomer)
GNOME_HOUSES(DEFINE_KIND)
DEFINE_KIND(CustomerBlock)
DEFINE_KIND(obj_gnomecustomerblock)
DEFINE_KIND(obj_gnomecustomerblockfinal)
DEFINE_KIND(obj_ratrunaway)
DEFINE_KIND(obj_vavevarpizza)

// ---- On the way --------------------------------------------------------------------------------

obj_deliverypizzabox::obj_deliverypizzabox() { sprite = spr_deliverypizzabox; }

void obj_deliverypizzabox::touched_by(obj_player&) {
  global.saveroom.add(id());
  remove(*this);
  if (auto* timer = instance_create_unique<obj_deliverytimer>(x, y))
    timer->maxminutes = minutes, timer->maxseconds = seconds;
  first<obj_deliverytimer>()->minutes = minutes;
  first<obj_deliverytimer>()->seconds = seconds;

  auto& gnome = make<obj_deliveryfollower>(x, y);
  following_add_to_front(gnome);
  for (auto& other : all<obj_clock>()) remove(other);
  auto& clock = make<obj_clock>(x, y);
  clock.objectID = gnome;
  clock.timedgate = false;
  clock.persistent = true;
}

void obj_deliverytimer::alarm(int) {
  alarms[0] = 60;
  if (--seconds >= 0) return;
  seconds = 59;
  if (--minutes >= 0) return;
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

// ---- Customers ---------------------------------------------------------------------------------

namespace {
struct Household {
  const Kind* kind = nullptr;
  Sprite house = spr_gnomecustomer, spr_idle = spr_gnomecustomer_idle, spr_happy = spr_gnomecustomer_happy;
  Kind* content = &obj_pizzakinshroom::kind;
  int gnome_id = 0;
  Point customer{32, 18};  // where he stands, seen from the house
};
}  // namespace

static const Household households[] = {
    {.kind = &obj_gnomehouse1::kind, .house = spr_gnomehouse1, .spr_idle = spr_gnomehouse1_idle,
     .spr_happy = spr_gnomehouse1_happy, .customer = {22, 144}},
    {.kind = &obj_gnomehouse2::kind, .house = spr_gnomehouse2, .spr_idle = spr_gnomehouse2_idle,
     .spr_happy = spr_gnomehouse2_happy, .content = &obj_pizzakincheese::kind, .gnome_id = 1, .customer = {27, 144}},
    {.kind = &obj_gnomehouse3::kind, .house = spr_gnomehouse3, .spr_idle = spr_gnomehouse3_idle,
     .spr_happy = spr_gnomehouse3_happy, .content = &obj_pizzakintomato::kind, .gnome_id = 2, .customer = {27, 144}},
    {.kind = &obj_gnomehouse4::kind, .house = spr_gnomehouse4, .spr_idle = spr_gnomehouse4_idle,
     .spr_happy = spr_gnomehouse4_happy, .content = &obj_pizzakinsausage::kind, .gnome_id = 3, .customer = {27, 144}},
    {.kind = &obj_gnomehouse5::kind, .house = spr_gnomehouse5, .content = &obj_pizzakinpineapple::kind, .gnome_id = 4,
     .customer = {17, 144}},
};

static Point doorstep(const obj_gnomecustomer& house) {
  const Point& customer = own_row(house, households).customer;
  return {house.x + customer.x * house.scale_x, house.y + customer.y * house.scale_y};
}

void obj_gnomecustomer::create() {
  const Household& home = own_row(*this, households);
  sprite = home.house;
  content = home.content;
  gnome_id = home.gnome_id;
  depth = 50;
  const Box place = box();
  if (!first_in<obj_solid>({place.left, place.bottom, place.right, pixel(y) + 400})) return;
  while (!touching<obj_solid>(x, y + 1)) ++y;
}

void obj_gnomecustomer::touch(obj_player& player) {
  if (player.state == states::gotoplayer || !exists<obj_deliverytimer>() || global.saveroom.holds(id())) return;
  player.vsp = 10;
  global.heattime = 60;
  if (exists<obj_cutscene_handler>()) return;
  destroy_all<obj_deliverytimer>();

  const Household& home = own_row(*this, households);
  const Point door = doorstep(*this);
  const int facing = sign(scale_x);
  auto& gnome = make<obj_deliveryfolloweranim>(door.x + 72 * facing, door.y);
  gnome.sprite = spr_gnomepizza_idle;
  gnome.scale_x = -facing;
  do_dialog_cutscene({cutscene_customer_check(gnome_id, player, *this), cutscene_customer_start(),
                      cutscene_customer_create(door.x, door.y, home.spr_idle, home.spr_happy, facing),
                      cutscene_customer_end()}).depth = depth - 1;
}

// Before and after his scene the customer is a part of the house's picture.
void obj_gnomecustomer::draw() {
  draw_self();
  if (touching<obj_customeractor>()) return;
  const Household& home = own_row(*this, households);
  const Sprite mood = global.saveroom.holds(id()) ? home.spr_happy : home.spr_idle;
  const Point door = doorstep(*this);
  draw::sprite(mood, cycle(0.25 * frame_clock.frame(), 0, mood->frames), door.x, door.y + 2,
               {.scale_x = 1.0 * sign(scale_x)});
}

// ---- What they open ----------------------------------------------------------------------------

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
