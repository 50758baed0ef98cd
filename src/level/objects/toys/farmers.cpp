/*
 * Lets the player collect three farmers, choose among them and throw them at haystacks. Fetching a
 * waiting farmer sets his flag in global.hasfarmer, selects him through the player's farmerpos and
 * makes his follower. A throw makes the projectile of the selected farmer, which sweeps the
 * haystacks in its way and leaves the effect to its own strike(). One table, indexed by Farmers,
 * ties the sprites and kinds of each farmer together.
 */
#include "level/objects/toys/farmers.h"

#include "global.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"

DEFINE_KIND(obj_farmerparent)
DEFINE_KIND(obj_farmerpeasanto)
DEFINE_KIND(obj_farmer2)
DEFINE_KIND(obj_farmer3)
DEFINE_KIND(obj_farmer1follow)
DEFINE_KIND(obj_farmer2follow)
DEFINE_KIND(obj_farmer3follow)
DEFINE_KIND(obj_farmerprojectile)
DEFINE_KIND(obj_farmerpeasantoprojectile)
DEFINE_KIND(obj_farmer2projectile)
DEFINE_KIND(obj_farmer3projectile)

static const struct {
  Sprite waiting, idle, walk, in_flight;
  // Pointers to kinds let the same code make the follower or projectile of whichever row is
  // selected. A new row needs a matching place in Farmers and in global.hasfarmer.
  Kind *follower, *projectile;
} farmers[] = {  // in the order of Farmers
    {.waiting = spr_farmerpeasanto, .idle = spr_farmer1follow_idle, .walk = spr_farmer1follow_walk,
     .in_flight = spr_farmerpeasantoprojectile,
     .follower = &obj_farmer1follow::kind, .projectile = &obj_farmerpeasantoprojectile::kind},
    {.waiting = spr_farmer2, .idle = spr_farmer2follow_idle, .walk = spr_farmer2follow_walk,
     .in_flight = spr_farmer2projectile,
     .follower = &obj_farmer2follow::kind, .projectile = &obj_farmer2projectile::kind},
    {.waiting = spr_farmer3, .idle = spr_farmer3follow_idle, .walk = spr_farmer3follow_walk,
     .in_flight = spr_farmer3projectile,
     .follower = &obj_farmer3follow::kind, .projectile = &obj_farmer3projectile::kind},
};

obj_farmerparent::obj_farmerparent(int which) : pos(which) { sprite = farmers[pos].waiting; }

void obj_farmerparent::room_start() {
  Pickup::room_start();
  // A farmer fetched earlier must not wait here again when the room starts.
  if (global.hasfarmer[pos]) remove(*this);
}

void obj_farmerparent::touched_by(obj_player& player) {
  Kind& follower = *farmers[pos].follower;
  remove(*this);
  // Set before the follower is made, because his goes_on() reads this flag.
  global.hasfarmer[pos] = true;
  player.farmerpos = pos;
  if (!following_has_follower(follower)) make(follower, x, y);
}

obj_farmer1follow::obj_farmer1follow(int which) : farmerpos(which) {
  yoffset = 0;
  sprite = idlespr = farmers[which].idle;
  walkspr = farmers[which].walk;
}

bool obj_farmer1follow::goes_on() const { return global.hasfarmer[farmerpos]; }

void obj_farmer1follow::create() {
  obj_followcharacter::create();
  // The farmer just fetched is also the selected one, so he starts at the head of the line.
  following_add_to_front(*this);
}

void obj_farmer1follow::step() {
  // The follower is hidden during his flight, so that the same farmer is not seen twice.
  const bool is_in_flight = count(*farmers[farmerpos].projectile) > 0;
  visible = !is_in_flight;
}

void obj_farmer1follow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? walkspr : idlespr;
}

// ---- What the player does with them ------------------------------------------------------------

void scr_change_farmers(obj_player& player) {
  constexpr int farmer_count = std::size(farmers);
  // Tries each place once at most. With farmers 0 and 2 fetched, 0 skips 1 and stops at 2; with
  // none or only the current one, three steps lead back to the start.
  for (int i = 0; i < farmer_count; ++i) {
    player.farmerpos = (player.farmerpos + 1) % farmer_count;
    if (global.hasfarmer[player.farmerpos]) break;
  }
  for (auto& farmer : all<obj_farmer1follow>())
    if (farmer.farmerpos == player.farmerpos) following_add_to_front(farmer);
}

void scr_shoot_farmerprojectile(obj_player& player) {
  if (!global.hasfarmer[player.farmerpos]) return;
  Kind& thrown = *farmers[player.farmerpos].projectile;
  // The cast holds only while each projectile kind in the table derives from obj_farmerprojectile.
  auto& farmer = static_cast<obj_farmerprojectile&>(make(thrown, player.x, player.y));
  farmer.scale_x = player.xscale;
  farmer.hsp = 20 * player.xscale;
}

// ---- In flight ---------------------------------------------------------------------------------

obj_farmerprojectile::obj_farmerprojectile(int which) {
  sprite = farmers[which].in_flight;
  frame_speed = 0.35;
}

// Looks along the way of this frame: the farmer is so fast that he could jump over a haystack.
void obj_farmerprojectile::step() {
  const int row = pixel(y);
  // Ordered ends keep the strip valid for a throw to the left: x = 100 and hsp = -20 give 80 to
  // 100.
  const auto [left, right] = std::minmax({pixel(x), pixel(x + hsp)});
  x += hsp;
  // A strike that returns false lets the search go on to the next resting haystack in the strip.
  for (auto& hay : all_in<obj_haystack>({left, row, right, row}))
    if (hay.state == hay.rests && strike(hay)) return destroy(*this);
  if (outside_room()) destroy(*this);
}

// The farmer flies on through a haystack that is on fire already.
bool obj_farmerpeasantoprojectile::strike(obj_haystack& hay) { return hay.ignite(); }

bool obj_farmer2projectile::strike(obj_haystack& hay) {
  hay.be_pushed(facing());
  return true;
}

bool obj_farmer3projectile::strike(obj_haystack& hay) {
  hay.be_pushed(-facing());
  return true;
}
