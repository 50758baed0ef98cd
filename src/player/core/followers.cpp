#include "player/core/followers.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/hazards/haystack.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_followcharacter)
DEFINE_KIND(obj_farmer1follow)
DEFINE_KIND(obj_farmer2follow)
DEFINE_KIND(obj_farmer3follow)
DEFINE_KIND(obj_farmerprojectile)
DEFINE_KIND(obj_farmerpeasantoprojectile)
DEFINE_KIND(obj_farmer2projectile)
DEFINE_KIND(obj_farmer3projectile)

// ---- The line ----------------------------------------------------------------------------------

static void leave_line(const obj_followcharacter& follower) {
  std::erase(global.followerlist, Ref<obj_followcharacter>(follower));
}

static void number_line() {
  auto& line = global.followerlist;
  for (std::size_t i = 0; i < line.size(); ++i) {
    obj_followcharacter* follower = line[i].get();
    follower->pos = static_cast<int>(i);
    follower->followid = i == 0 ? nullptr : line[i - 1].get();
  }
}

void following_add_to_front(obj_followcharacter& follower) {
  leave_line(follower);
  global.followerlist.insert(global.followerlist.begin(), follower);
  number_line();
}

int following_count(const Kind& kind) {
  return static_cast<int>(std::count_if(global.followerlist.begin(), global.followerlist.end(),
                                        [&](const auto& follower) { return &follower->own_kind() == &kind; }));
}
bool following_has_follower(const Kind& kind) { return following_count(kind) > 0; }

void obj_followcharacter::create() {
  if (const auto* player = first<obj_player1>()) dir = player->xscale;
  global.followerlist.push_back(*this);
  number_line();
}

void obj_followcharacter::clean_up() {
  leave_line(*this);
  number_line();
}

void obj_followcharacter::room_start() {
  clear_trail();
  space = 0;
  if (const auto* player = first<obj_player1>()) x = player->x, y = player->y;
}

// Runs after all steps, so it knows where the player has come to in this frame.
void obj_followcharacter::end_step() {
  const auto* player = first<obj_player1>();
  if (lock || !player) return;
  const bool close_up = player->in(states::ladder, states::door, states::comingoutdoor);
  space = Approach(space, close_up ? 0 : dir < 0 ? maxspace : -maxspace, spaceaccel);
  dir = player->xscale;

  const Instance* ahead = followid ? static_cast<Instance*>(followid.get()) : player;
  followqueue.push_back({std::floor(ahead->x + xoffset * space + 0.5), ahead->y, ahead->mask});
  constexpr std::size_t lag = 10;
  if (followqueue.size() > lag) {
    const Step then = followqueue.front();
    followqueue.erase(followqueue.begin());
    if (!use_collision) {
      x = interp < 1 ? x + (then.x - x) * interp : then.x;
      y = interp < 1 ? y + (then.y - y) * interp : then.y;
      interp = reached(interp + 0.01, 1) ? 1 : interp + 0.01;
    }
    mask = then.mask;
  }
  scale_x = player->xscale * player->scale_xs;
  scale_y = player->yscale * player->scale_ys;
}

void obj_followcharacter::draw() {
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha});
}

// ---- Farmers -----------------------------------------------------------------------------------

struct Farmer {
  Sprite idle, walk;
  Kind* projectile;
};
static const Farmer farmers[] = {
    {spr_farmer1follow_idle, spr_farmer1follow_walk, &obj_farmerpeasantoprojectile::kind},
    {spr_farmer2follow_idle, spr_farmer2follow_walk, &obj_farmer2projectile::kind},
    {spr_farmer3follow_idle, spr_farmer3follow_walk, &obj_farmer3projectile::kind},
};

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

void farmer_rearrange() {
  const auto* player = first<obj_player1>();
  for (auto& farmer : all<obj_farmer1follow>())
    if (player && farmer.farmerpos == player->farmerpos) following_add_to_front(farmer);
}

void obj_player::scr_change_farmers() {
  for (int i = 0; i < 3; ++i) {
    farmerpos = (farmerpos + 1) % 3;
    if (global.hasfarmer[farmerpos]) break;
  }
  farmer_rearrange();
}

void obj_player::scr_shoot_farmerprojectile() {
  if (!global.hasfarmer[farmerpos]) return;
  auto& farmer = static_cast<obj_farmerprojectile&>(make(*farmers[farmerpos].projectile, x, y));
  farmer.scale_x = xscale;
  farmer.hsp = 20 * xscale;
}

obj_farmerpeasantoprojectile::obj_farmerpeasantoprojectile() { sprite = spr_farmerpeasantoprojectile; }
obj_farmer2projectile::obj_farmer2projectile() { sprite = spr_farmer2projectile; }
obj_farmer3projectile::obj_farmer3projectile() { sprite = spr_farmer3projectile; }

static bool move_haystack(obj_haystack& hay, const obj_farmerprojectile& farmer) {
  if (farmer.is<obj_farmerpeasantoprojectile>()) return hay.ignite();
  hay.dir = farmer.is<obj_farmer2projectile>() ? farmer.facing() : -farmer.facing();
  hay.x_to = hay.x + 64 * hay.dir;
  hay.state = hay.slides;
  return true;
}

void obj_farmerprojectile::step() {
  const int from = pixel(x), height = pixel(y);
  x += hsp;
  const int to = pixel(x);
  for (auto& hay : all_in<obj_haystack>({std::min(from, to), height, std::max(from, to), height}))
    if (hay.state == hay.rests && move_haystack(hay, *this)) return destroy(*this);
  if (outside_room()) destroy(*this);
}
