#include "level/objects/movers/ramps.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// The rider in the older tower's final escape. He drops when the player comes near, and flattens a ramp.
struct obj_exitvavevar : Thing {
  KIND(obj_exitvavevar, Thing)
  obj_exitvavevar() {
    sprite = spr_exitvavevar;
    frame_speed = 0.35;
  }
  void step() override {
    constexpr double drops_within = 300;  // pixels
    const auto* player = first<obj_player1>();
    if (player && distance(*this, *player) <= drops_within) drops = true;
    if (drops && !grounded) fall();
  }

 private:
  bool drops = false;
  void fall();
};
DEFINE_KIND(obj_exitvavevar)

void obj_exitvavevar::fall() {
  scr_collide();
  for (auto& ramp : all_touching<obj_ramp>()) {
    make<obj_bangeffect>(x, y + 40);
    destroy(ramp);
  }
  if (!grounded) return;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
}
