/*
 * Bursts a picture into eight blinking copies that fly apart. The spawner draws nothing itself:
 * its alarm makes the copies, gives them their picture and speed, and then destroys it. From then
 * on each copy moves, blinks and ends by itself.
 */
#include "presentation/effects/taunt_burst.h"

#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"

// One of the copies. It blinks until it has left the view.
struct obj_tauntafterimage : Instance {
  KIND(obj_tauntafterimage, Instance)
  enum Alarms { blinks };
  static constexpr int between_blinks = 3;  // frames
  double hsp = 0, vsp = 0;
  void create() override;
  void alarm(int which) override;
  void step() override;
};
DEFINE_KIND(obj_tauntafterimage)
DEFINE_KIND(obj_tauntaftereffectspawner)

void obj_tauntaftereffectspawner::create() {
  sprite = spr_tauntafterimage;
  alarms[bursts] = 2;
}

void obj_tauntaftereffectspawner::alarm(int) {
  constexpr double speed = 20;
  for (const int right : {-1, 0, 1})
    for (const int down : {-1, 0, 1}) {
      // Leaves out the middle of the nine directions, where a copy would stand still and never
      // leave the view.
      if (!right && !down) continue;
      auto& copy = make<obj_tauntafterimage>(x, y);
      copy.sprite = sprite;
      // Diagonal copies are faster: 20 pixels on both axes make about 28 a frame.
      copy.hsp = right * speed;
      copy.vsp = down * speed;
    }
  destroy(*this);
}

void obj_tauntafterimage::create() {
  if (global.leader) scale_x = global.leader->facing();
  sprite = spr_tauntafterimage;
  frame_speed = 0.5;
  alarms[blinks] = between_blinks;
}

void obj_tauntafterimage::alarm(int) {
  visible = !visible;
  // Set anew each time, so that the blinking goes on.
  alarms[blinks] = between_blinks;
}

void obj_tauntafterimage::step() {
  x += hsp;
  y += vsp;
  if (outside_view(sprite->width / 2)) destroy(*this);
}
