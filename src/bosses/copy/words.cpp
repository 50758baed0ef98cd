#include "bosses/copy/words.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepeptauntspawner)
DEFINE_KIND(obj_fakepepprojectile)

static void send_word(obj_fakepeptauntspawner& sender) {
  const double degrees = 180 + 45 * sender.dir, angle = degrees * std::numbers::pi / 180;  // 0 is to the right
  const double across = std::cos(angle), down = -std::sin(angle);
  auto& word = make<obj_fakepepprojectile>(sender.x + 50 * across, sender.y + 50 * down);
  word.hsp = 5 * across;
  word.vsp = 5 * down;
  word.spawnerID = &sender;
  if (word.touching<obj_solid>()) remove(word);
}

static void burst_words(obj_fakepeptauntspawner& sender) {
  for (auto& word : all<obj_fakepepprojectile>()) {
    if (word.spawnerID != AnyRef(&sender)) continue;
    create_particle(word.x, word.y, Puff::poof);
    remove(word);
  }
}

void obj_fakepeptauntspawner::alarm(int which) {
  if (which == bursts) {
    burst_words(*this);
    return remove(*this);
  }
  send_word(*this);
  ++dir;
  const bool ring_is_complete = dir == directions;
  if (ring_is_complete || singleshot) alarms[bursts] = 140;
  else alarms[shoots] = 5;
}

obj_fakepepprojectile::obj_fakepepprojectile() {
  sprite = spr_word_projectile;
  frame_speed = 0.35;
  depth = -5;
}
void obj_fakepepprojectile::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[next_copy] = 8;
}
void obj_fakepepprojectile::step() {
  if (touching<obj_solid>(x, y + vsp)) vsp = -vsp;
  if (touching<obj_solid>(x + hsp, y)) hsp = -hsp;
  x += hsp;
  y += vsp;
}
