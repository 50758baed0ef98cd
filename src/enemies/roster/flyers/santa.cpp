#include "enemies/roster/flyers/santa.h"

#include "enemies/framework/swing.h"
#include "enemies/roster/chargers/snowman.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/spikes.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_fakesanta)
DEFINE_KIND(obj_fakesantapresent)

// ---- The santa ---------------------------------------------------------------------------------

obj_fakesanta::obj_fakesanta() : content{&obj_snowman::kind} {}

static bool can_be_wrapped(const std::vector<Kind*>& content) {
  return !content.empty() && std::ranges::all_of(content, [](const Kind* kind) {
    return kind && (kind->is(obj_baddie::kind) || kind->is(obj_spike::kind));
  });
}
std::string obj_fakesanta::complaint() const {
  return can_be_wrapped(content) ? "" : "has a content that is no enemy";
}

void obj_fakesanta::run_state() {
  if (!activated && point_in_camera(x, y)) {
    activated = true;
    scr_event_soundeffect(global.snd_fakesanta, x, y);
  }
  if (!activated) return;
  sound_event_instance_set_3d_attributes(global.snd_fakesanta, x, y);
  if (state == states::stun) grounded = true;  // so that it gets up in the air: others do so only on the ground
  if (state != states::walk) return obj_baddie::run_state();
  const auto* player = first<obj_player1>();
  if (!player) return;
  hand_out(*player);
  swing_over(*player);
}

void obj_fakesanta::hand_out(const obj_player& player) {
  if (random_buffer > 0) --random_buffer;
  if (random_buffer > 0) return;
  std::erase_if(released, [](const AnyRef& one) { return !one.exists(); });
  constexpr std::size_t most_at_once = 3;
  if (released.size() >= most_at_once) return rest();
  if (sprite != spr_fakesanta_dropenemy) {
    show(spr_fakesanta_dropenemy);
    shot = false;
  } else if (at_last_frame()) {
    rest();
  } else if (picture() == drops_on && !shot) {
    drop_when_free(player);
  }
}

void obj_fakesanta::rest() {
  sprite = idlespr;
  random_buffer = pause;
}

// True if the santa is in no wall, and no wall is between it and the player.
static bool way_is_free(const obj_fakesanta& santa, const obj_player& player) {
  return !santa.touching<obj_solid>() && !santa.touching<obj_slope>() &&
         !any_on_line<obj_solid>({santa.x, santa.y}, {player.x, player.y});
}

// Holds the present, and the animation, until the way down is free.
void obj_fakesanta::drop_when_free(const obj_player& player) {
  frame = drops_on;
  if (!way_is_free(*this, player)) return;
  shot = true;
  sound_event_one_shot_3d("event:/sfx/enemies/presentfall", x, y);
  auto& present = make<obj_fakesantapresent>(x, y + 50);
  present.baddieID = this;
  present.content = can_be_wrapped(content) ? chance.one_of(content) : &obj_snowman::kind;
}

// Glides after its place over the player.
void obj_fakesanta::swing_over(const obj_player& player) {
  constexpr Swing way{.seconds = 7, .height = 250, .into_ceiling = 31, .most_drop = 170};
  constexpr double share_across = 0.08, share_down = 0.04;  // of the way to that place, in a frame
  const Point place = way.place_over(player);
  x += share_across * (place.x - x);
  y += share_down * (place.y - y);
}

void obj_fakesanta::touch(obj_baddiecollisionbox& box) {
  if (thrown || state == states::hit || !box.baddieID) return;
  obj_baddie& flying = *box.baddieID;
  if (flying.bowls_over()) be_bowled_over(flying);
}

// ---- The presents ------------------------------------------------------------------------------

void obj_fakesantapresent::create() {
  sprite = spr_fakesanta_present;
  frame_speed = 0.35;
}

void obj_fakesantapresent::step() {
  if (touching<obj_solid>()) spawn = false;
  if (grounded) return destroy(*this);
  scr_collide();
  if (outside_room(100)) remove(*this);
}

static void lift_out_of_ground(obj_baddie& enemy) {
  int up = 0;
  while (up <= room_height() && enemy.touching<obj_solid>(enemy.x, enemy.y - up)) ++up;
  if (up <= room_height()) enemy.y -= up;
}

void obj_fakesantapresent::destroyed() {
  if (!spawn || !content) return;
  sound_event_one_shot_3d("event:/sfx/misc/breakice", x, y);
  create_particle(x, y, Puff::poof);
  Instance& gift = make(*content, x, y);
  if (auto* spike = gift.as<obj_spike>()) {
    spike->fake = true;
    spike->y -= 32;
  } else {
    release(static_cast<obj_baddie&>(gift));
  }
}

void obj_fakesantapresent::release(obj_baddie& enemy) {
  enemy.important = true;
  enemy.be_thrown_back(/*back=*/0, /*up=*/8);
  enemy.stunned = 20;
  if (baddieID) baddieID->released.emplace_back(enemy);
  lift_out_of_ground(enemy);
}
