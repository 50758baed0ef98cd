#include "story/customers.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/toppins.h"
#include "level/objects/toys/delivery.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/cutscene.h"
#include "story/step_making.h"

DEFINE_KIND(obj_gnomecustomer)
DEFINE_KIND(obj_gnomehouse1)
DEFINE_KIND(obj_gnomehouse2)
DEFINE_KIND(obj_gnomehouse3)
DEFINE_KIND(obj_gnomehouse4)
DEFINE_KIND(obj_gnomehouse5)
DEFINE_KIND(obj_customeractor)

// ---- The houses --------------------------------------------------------------------------------

namespace {
struct Household {  // what a row leaves out is that of the plain house, obj_gnomecustomer
  const Kind* kind = nullptr;
  Sprite house = spr_gnomecustomer, spr_idle = spr_gnomecustomer_idle, spr_happy = spr_gnomecustomer_happy;
  Kind* content = &obj_pizzakinshroom::kind;
  int gnome_id = 0;         // the customer's line on the checklist
  Point customer{32, 18};  // his place, relative to the house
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

// A house is placed in the air, and sinks to the ground below it.
void obj_gnomecustomer::create() {
  const Household& home = own_row(*this, households);
  sprite = home.house;
  content = home.content;
  gnome_id = home.gnome_id;
  depth = 50;
  const Box place = box();
  constexpr int deepest = 400;  // pixels below its place
  const bool has_ground = first_in<obj_solid>({place.left, place.bottom, place.right, pixel(y) + deepest});
  if (!has_ground) return;  // otherwise the house would sink for ever
  while (!touching<obj_solid>(x, y + 1)) ++y;
}

// Draws the house, and the customer too, except during the scene.
void obj_gnomecustomer::draw() {
  draw_self();
  if (touching<obj_customeractor>()) return;
  const Household& home = own_row(*this, households);
  const Sprite mood = global.saveroom.holds(id()) ? home.spr_happy : home.spr_idle;
  constexpr double speed = 0.25;  // pictures a frame
  const double picture = cycle(speed * frame_clock.frame(), 0, mood->frames);
  const Point door = doorstep(*this);
  draw::sprite(mood, picture, door.x, door.y + 2, {.scale_x = 1.0 * sign(scale_x)});
}

// ---- At the door -------------------------------------------------------------------------------

obj_customeractor::obj_customeractor() {
  sprite = mask = spr_idle = spr_customeractor_idle;
  spr_happy = spr_customeractor_happy;
  frame_speed = 0.35;
}

void obj_customeractor::step() {
  sprite = happy ? spr_happy : spr_idle;
  scr_collide();
}

// Serves the customer: notes that he has his pizza, and hands the player the box with his toppin.
static cutscene_step cutscene_customer_check(Ref<obj_player> player, const obj_gnomecustomer& house) {
  return once([player, line = house.gnome_id, served = house.id(), content = house.content](Runner&) {
    for (auto& list : all<obj_gnome_checklist>()) list.gnome_check[line] = true;
    ++global.pizzasdelivered;
    destroy_all<obj_gnomecustomerblock>();
    auto& gift = make<obj_pizzaboxunopen>(player->x, player->y);
    gift.content = content;
    gift.depth = player->depth;
    gift.visible = false;  // the player touches it at once, so that only the toppin is seen
    global.saveroom.add(served);
  });
}

// Lets a frame pass before the customer comes to the door.
static cutscene_step cutscene_customer_start() { return cutscene_wait(1); }

// Brings the customer to the door.
static cutscene_step cutscene_customer_create(const Household& home, Point door, int facing) {
  return once([&home, door, facing](Runner& runner) {
    auto& customer = make<obj_customeractor>(door.x, door.y);
    customer.sprite = customer.spr_idle = home.spr_idle;
    customer.spr_happy = home.spr_happy;
    customer.scale_x = facing;
    customer.depth = runner.depth - 1;
  });
}

// The customer rejoices.
static cutscene_step cutscene_customer_end() {
  return once([](Runner&) {
    for (auto& customer : all<obj_customeractor>()) customer.happy = true;
  });
}

// Pulls the player down to the doorstep. There he waits until no other scene is on.
static void hold_at_doorstep(obj_player& player) {
  player.vsp = 10;
  global.heattime = full_combotime;  // the heat that his kills have earned him does not fade meanwhile
}

void obj_gnomecustomer::touch(obj_player& player) {
  const bool waits_for_pizza = exists<obj_deliverytimer>() && !global.saveroom.holds(id());
  if (!waits_for_pizza || player.state == states::gotoplayer) return;
  hold_at_doorstep(player);
  if (!exists<obj_cutscene_handler>()) start_scene(player);
}

// Puts the gnome who has brought the pizza beside the customer.
static void place_gnome(Point door, int facing) {
  constexpr double beside_customer = 72;
  auto& gnome = make<obj_deliveryfolloweranim>(door.x + beside_customer * facing, door.y);
  gnome.sprite = spr_gnomepizza_idle;
  gnome.scale_x = -facing;
}

void obj_gnomecustomer::start_scene(obj_player& player) {
  destroy_all<obj_deliverytimer>();  // the gnome who follows the player disappears with it
  const Household& home = own_row(*this, households);
  const Point door = doorstep(*this);
  const int facing = sign(scale_x);
  place_gnome(door, facing);
  auto& scene = do_dialog_cutscene({cutscene_customer_check(player, *this),
                                    cutscene_customer_start(),
                                    cutscene_customer_create(home, door, facing),
                                    cutscene_customer_end()});
  scene.depth = depth - 1;
}
