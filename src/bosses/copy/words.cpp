/*
 * A sender's alarms place words around it, which bounce off solids on their own. Each word keeps a
 * reference to its sender, so that the burst takes only that sender's words, and then the sender
 * itself.
 */
#include "bosses/copy/words.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepeptauntspawner)
DEFINE_KIND(obj_fakepepprojectile)

// ---- The sender --------------------------------------------------------------------------------

void obj_fakepeptauntspawner::send_single(int way) {
  singleshot = true;
  dir = way > 0 ? down_right : down_left;
}

void obj_fakepeptauntspawner::alarm(int which) {
  if (which == bursts) return burst_words();
  constexpr int to_next_word = 5, to_burst = 140;  // frames
  // After the eighth word `dir` is 8, so one more alarm sends nothing and only starts the wait for
  // the burst.
  const bool ring_is_complete = dir == directions;
  if (!ring_is_complete) send_word();
  if (singleshot || ring_is_complete) alarms[bursts] = to_burst;
  else alarms[shoots] = to_next_word;
}

void obj_fakepeptauntspawner::send_word() {
  const double angle = radians(180 + 45 * dir);  // 0 is to the right
  // y grows downwards, hence the minus: `down_right` is 3, so 315 degrees, and both parts are
  // about 0.71.
  const double across = std::cos(angle), down = -std::sin(angle);
  constexpr double from_sender = 50, speed = 5;  // pixels, and pixels a frame
  auto& word = make<obj_fakepepprojectile>(x + from_sender * across, y + from_sender * down);
  word.hsp = speed * across;
  word.vsp = speed * down;
  word.spawnerID = this;
  // A blocked word still uses up its direction, which leaves a gap in the ring.
  if (word.touching<obj_solid>()) remove(word);
  ++dir;
}

void obj_fakepeptauntspawner::burst_words() {
  for (auto& word : all<obj_fakepepprojectile>()) {
    if (word.spawnerID != AnyRef(this)) continue;
    create_particle(word.x, word.y, Puff::poof);
    remove(word);
  }
  remove(*this);
}

// ---- A word ------------------------------------------------------------------------------------

obj_fakepepprojectile::obj_fakepepprojectile() {
  sprite = spr_word_projectile;
  frame_speed = 0.35;
  depth = -5;
  from_copy_to_copy = 8;
}
void obj_fakepepprojectile::step() {
  // Each axis is tried alone, so only the blocked part of the speed turns round.
  if (touching<obj_solid>(x, y + vsp)) vsp = -vsp;
  if (touching<obj_solid>(x + hsp, y)) hsp = -hsp;
  x += hsp;
  y += vsp;
}
