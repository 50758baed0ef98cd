/*
 * Moves the level's harmless inhabitants. The cow is an obstacle with a solid block inside until a
 * blow sets it running; then each step breaks what lies ahead, turns at walls, and passes its
 * landing on to the sound and dust. Farmers go from waiting to following to flying, linked by
 * global.hasfarmer, the player's farmerpos and a shared table. Pigs stroll at random and interrupt
 * this to pose while the player is in the backbreaker state.
 */
#include "level/objects/toys/folk.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/strikes.h"
#include "level/objects/hazards/haystack.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_cow)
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
DEFINE_KIND(obj_pigcitizen)

// ---- The cow -----------------------------------------------------------------------------------

obj_cow::obj_cow() {
  sprite = spr_cow_idle;
  frame_speed = 0.35;
}
void obj_cow::add_touches(Kind& kind) {
  // Each kind listed here needs a matching touch() overload in obj_cow.
  add_touch_rows<obj_cow, obj_morthitbox, obj_baddiecollisionbox>(kind);
}

void obj_cow::step() {
  if (state == runs) return run();
  // The block is made once, in the first grazing step, with the cow's own sprite and direction so
  // that it covers the same shape.
  if (blockinst) return;
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = spr_cow_idle;
  blockinst->scale_x = scale_x;
}

void obj_cow::touch(obj_morthitbox&) {
  // Only the blow that starts the run makes the cow moo. Further blows turn it the player's way
  // and set its speed back to 6.
  if (state == grazes) scr_sound_multiple("event:/sfx/misc/cow", x, y);
  state = runs;
  sprite = spr_cow_run;
  scale_x = first<obj_player1>()->facing();
  movespeed = 6;
  // The cow would be stuck in its own block if this stayed. A cow that already runs has none,
  // hence the test.
  if (blockinst) remove(*blockinst);
}

void obj_cow::run() {
  // Speeds up from 6 to 8 within four steps.
  movespeed = Approach(movespeed, 8, 0.5);
  hsp = facing() * movespeed;
  const double ahead = x + facing();
  for (auto& rat : all_touching<obj_ratblock>(ahead, y))
    if (!rat.tumbles()) destroy(rat);
  // Breaks blocks before the test for walls, so that the cow runs through them instead of turning
  // round.
  scr_destroy_destructibles(*this, hsp, 0);
  // A slope counts as a wall only if the way is still solid two pixels higher; otherwise the cow
  // runs up it.
  if (scr_solid(ahead, y) && (!touching<obj_slope>(ahead, y) || scr_solid(ahead, y - 2))) {
    scale_x = -scale_x;
    hsp = 0;
  }
  // Read before scr_collide(), which updates the speed and the contact with the ground. Together
  // with grounded afterwards, it marks a landing from a real fall.
  const bool fell = !grounded && vsp > 5;
  scr_collide();
  thunder(fell && grounded);
  if (has_left_room(*this)) remove(*this);
}

// Only the first running cow gallops audibly: eight at once would drown the music.
static bool is_heard(const obj_cow& cow) {
  // The first running cow in the list is the one heard; when it is gone, the next one takes over.
  for (const auto& other : all<obj_cow>())
    if (other.state == other.runs) return &other == &cow;
  return false;
}

void obj_cow::thunder(bool landed) {
  hooves_.sound_while(grounded && is_heard(*this), x, y);
  if (landed) scr_sound_multiple("event:/sfx/vigilante/cowstomp", x, y);
  // The count runs down only on the ground, which gives a cloud every 18 frames there. A landing
  // raises one at once, whatever the count.
  if (!grounded || (--dust_ > 0 && !landed)) return;
  dust_ = 18;
  make<obj_stampedecloud>(x - 50 * facing(), y + floor_below).depth = depth + 1;
}

void obj_cow::touch(obj_baddiecollisionbox& contact_box) {
  // The contact box may have no enemy. Heavy breeds and enemies that are invincible or not
  // destroyable survive the cow.
  const auto& enemy = contact_box.baddieID;
  if (enemy && enemy->destroyable && !enemy->invincible && !enemy->breed->heavy) destroy(*enemy);
}

// ---- Farmers -----------------------------------------------------------------------------------

struct Farmer {
  Sprite waiting, idle, walk;
  Kind *follower, *projectile;
};
// Both pos and farmerpos index this table, so its length must agree with the 3 in
// scr_change_farmers().
static const Farmer farmers[] = {  // in the order of `global.hasfarmer`
    {.waiting = spr_farmerpeasanto, .idle = spr_farmer1follow_idle, .walk = spr_farmer1follow_walk,
     .follower = &obj_farmer1follow::kind, .projectile = &obj_farmerpeasantoprojectile::kind},
    {.waiting = spr_farmer2, .idle = spr_farmer2follow_idle, .walk = spr_farmer2follow_walk,
     .follower = &obj_farmer2follow::kind, .projectile = &obj_farmer2projectile::kind},
    {.waiting = spr_farmer3, .idle = spr_farmer3follow_idle, .walk = spr_farmer3follow_walk,
     .follower = &obj_farmer3follow::kind, .projectile = &obj_farmer3projectile::kind},
};

obj_farmerparent::obj_farmerparent(int slot) : pos(slot) { sprite = farmers[pos].waiting; }

void obj_farmerparent::room_start() {
  Pickup::room_start();
  // Keeps a farmer who already follows from waiting here as well.
  if (global.hasfarmer[pos]) remove(*this);
}

void obj_farmerparent::touched_by(obj_player& player) {
  Kind& follower = *farmers[pos].follower;
  remove(*this);
  global.hasfarmer[pos] = true;
  player.farmerpos = pos;
  // Fetching the same farmer again must not add a second follower.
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
  following_add_to_front(*this);
}

void obj_farmer1follow::step() { visible = count(*farmers[farmerpos].projectile) == 0; }

void obj_farmer1follow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? walkspr : idlespr;
}

// Puts the farmer whom the player has chosen first in line.
static void farmer_rearrange() {
  const auto* player = first<obj_player1>();
  // Moves only the follower whose place matches the player's choice; the others keep their order
  // among themselves.
  for (auto& farmer : all<obj_farmer1follow>())
    if (player && farmer.farmerpos == player->farmerpos) following_add_to_front(farmer);
}

void obj_player::scr_change_farmers() {
  // Three tries cover each farmer once and end at the current one: from 1, the order is 2, 0, 1.
  // Without any farmer the choice thus stays as it was.
  for (int i = 0; i < 3; ++i) {
    farmerpos = (farmerpos + 1) % 3;
    if (global.hasfarmer[farmerpos]) break;
  }
  farmer_rearrange();
}

void obj_player::scr_shoot_farmerprojectile() {
  // The flag is read but not cleared, so a throw does not use the farmer up.
  if (!global.hasfarmer[farmerpos]) return;
  auto& farmer = static_cast<obj_farmerprojectile&>(make(*farmers[farmerpos].projectile, x, y));
  farmer.scale_x = xscale;
  farmer.hsp = 20 * xscale;
}

obj_farmerpeasantoprojectile::obj_farmerpeasantoprojectile() { sprite = spr_farmerpeasantoprojectile; }
obj_farmer2projectile::obj_farmer2projectile() { sprite = spr_farmer2projectile; }
obj_farmer3projectile::obj_farmer3projectile() { sprite = spr_farmer3projectile; }

// Lights the haystack, or moves it two cells. False: it is on fire already, and the farmer flies on.
static bool strike_haystack(obj_haystack& hay, const obj_farmerprojectile& farmer) {
  if (farmer.is<obj_farmerpeasantoprojectile>()) return hay.ignite();
  // Turning the sign of the flight direction makes the push a pull.
  hay.be_pushed(farmer.is<obj_farmer2projectile>() ? farmer.facing() : -farmer.facing());
  return true;
}

void obj_farmerprojectile::step() {
  // The place before the move is kept, so that the search below covers the whole way of this frame
  // and not just its end.
  const int from = pixel(x), height = pixel(y);
  x += hsp;
  const int to = pixel(x);
  for (auto& hay : all_in<obj_haystack>({std::min(from, to), height, std::max(from, to), height}))
    if (hay.state == hay.rests && strike_haystack(hay, *this)) return destroy(*this);
  if (outside_room()) destroy(*this);
}

// ---- Pigs --------------------------------------------------------------------------------------

obj_pigcitizen::obj_pigcitizen() {
  sprite = spr_pigcitizen_male_walk;
  depth = 8;
}

void obj_pigcitizen::step() {
  const auto* player = first<obj_player1>();
  // Leaving the backbreaker state sends each pig back to strolling. Since pose() changes the
  // state, a pig poses once per taunt, as soon as it is within 50 pixels of the view.
  if (!player || player->state != states::backbreaker) state = strolls;
  else if (state == strolls && bbox_in_camera(50)) pose(*player);
  if (state != strolls) return;  // a posing pig stands still, even in the air, and keeps its speeds
  stroll();
  scr_collide();
}

void obj_pigcitizen::stroll() {
  if (--randombuffer <= 0) {
    randombuffer = global.panic ? chance.whole(40, 160) : chance.whole(80, 130);
    scale_x = chance.one_of({-1, 1});
    // Outside panic a pig either walks or stands until its next choice. In panic this value is
    // overwritten below, and only the new direction counts.
    movespeed = chance.whole(0, 100) > 50 ? 1 : 0;
  }
  if (global.panic) {
    sprite = male ? spr_pigcitizen_male_panic : spr_pigcitizen_female_panic;
    frame_speed = 0.35;
    movespeed = 5;
  } else {
    sprite = male ? spr_pigcitizen_male_walk : spr_pigcitizen_female_walk;
    frame_speed = 0.15;
    // A standing pig is held on the first frame of its walk.
    if (movespeed == 0) frame = 0;
  }
  // Turns at walls, but not at slopes, which the pig can climb.
  if (touching<obj_solid>(x + facing(), y) && !touching<obj_slope>(x + facing(), y)) scale_x = -scale_x;
  hsp = facing() * movespeed;
}

void obj_pigcitizen::pose(const obj_player& player) {
  state = poses;
  sprite = male ? spr_pigcitizen_male_pose : spr_pigcitizen_female_pose;
  // With equal x the sign would be 0 and the pig would be drawn with no width, so it keeps its
  // direction.
  if (player.x != x) scale_x = sign(player.x - x);
  sound_event_one_shot_3d("event:/sfx/voice/pigphoto", x, y);
  // The notice depends on add() accepting the id, so that a pig posing again does not report
  // itself anew.
  if (global.saveroom.add(id())) notification_push(Notice::pig_posed, {current_room(), *this});
}

// Draws the pig three pixels above its position; collisions still use y itself.
void obj_pigcitizen::draw() { draw::sprite(sprite, frame, x, y - 3, {.scale_x = scale_x}); }
