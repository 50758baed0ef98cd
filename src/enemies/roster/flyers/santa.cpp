#include "enemies/roster/flyers/santa.h"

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
  if (!activated) {
    if (!point_in_camera(x, y)) return;
    activated = true;
    scr_event_soundeffect(global.snd_fakesanta, x, y);
  }
  sound_event_instance_set_3d_attributes(global.snd_fakesanta, x, y);
  if (state == states::stun) grounded = true;  // it gets up in the air
  if (state != states::walk) return obj_baddie::run_state();
  const auto* player = first<obj_player1>();
  if (!player) return;
  give(*player);
  sweep(*player);
}

void obj_fakesanta::give(const obj_player& player) {
  if (random_buffer > 0) --random_buffer;
  if (random_buffer > 0) return;
  std::erase_if(released, [](const AnyRef& one) { return !one.exists(); });
  if (released.size() >= 3 || (sprite == spr_fakesanta_dropenemy && at_last_frame())) {
    sprite = idlespr;
    random_buffer = 100;
    return;
  }
  if (sprite != spr_fakesanta_dropenemy) {
    show(spr_fakesanta_dropenemy);
    shot_ = false;
  }
  if (picture() != lets_go_on || shot_) return;
  frame = lets_go_on;  // the santa holds the present until the way is free
  if (touching<obj_solid>() || touching<obj_slope>() || any_on_line<obj_solid>({x, y}, {player.x, player.y})) return;
  shot_ = true;
  sound_event_one_shot_3d("event:/sfx/enemies/presentfall", x, y);
  auto& present = make<obj_fakesantapresent>(x, y + 50);
  present.baddieID = this;
  present.content = can_be_wrapped(content) ? content[chance.whole(0, content.size() - 1)] : &obj_snowman::kind;
}

// The santa ducks under the ceiling that is over the player, and flies into any other.
void obj_fakesanta::sweep(const obj_player& player) {
  const auto* ceiling = first_on_line<obj_solid>({player.x, player.y}, {player.x, player.y - 270});
  const double highest_y = ceiling ? ceiling->box().bottom + 1 - player.y - 32 : -250;
  constexpr double swing = 288;  // pixels to either side of the player
  x += 0.08 * (player.x + Wave(-swing, swing, 7, 0) - x);
  y += 0.04 * (player.y + player.vsp + Wave(highest_y + 78, highest_y + 170, 1, 0) - y);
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

void obj_fakesantapresent::destroyed() {
  if (!spawn || !content) return;
  sound_event_one_shot_3d("event:/sfx/misc/breakice", x, y);
  create_particle(x, y, Puff::poof);
  Instance& gift = make(*content, x, y);
  if (auto* spike = gift.as<obj_spike>()) {
    spike->fake = true;
    spike->y -= 32;
    return;
  }
  auto& enemy = static_cast<obj_baddie&>(gift);
  enemy.important = true;
  enemy.be_thrown_back(0, 8);
  enemy.stunned = 20;
  if (baddieID) baddieID->released.emplace_back(enemy);
  int up = 0;
  while (up <= room_height() && enemy.touching<obj_solid>(x, y - up)) ++up;
  if (up <= room_height()) enemy.y -= up;
}
