// A sign with ranks, and the rider's help in the final escape, of the older tower.

#include "frame/utilities.h"
#include "level/cycle/run/record.h"
#include "level/objects/movers/ramps.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Shows the best rank of a level in the older hub.
struct obj_ranksign : Instance {
  KIND(obj_ranksign, Instance)
  FIELDS(levelsign)
  std::string levelsign;

  obj_ranksign();
  void room_start() override;
};

// The rider in the final escape. He drops when the player comes near, and flattens a ramp.
struct obj_exitvavevar : Thing {
  KIND(obj_exitvavevar, Thing)
  bool drops = false;
  obj_exitvavevar();
  void step() override;
};

DEFINE_KIND(obj_ranksign)
DEFINE_KIND(obj_exitvavevar)

obj_ranksign::obj_ranksign() {
  sprite = spr_ranksign;
  frame_speed = 0;
  depth = 102;
}

void obj_ranksign::room_start() {
  const int rank = read_record(levelsign).rank;
  visible = rank != no_rank;
  frame = std::max(rank, 0);
}

obj_exitvavevar::obj_exitvavevar() {
  sprite = spr_exitvavevar;
  frame_speed = 0.35;
}

void obj_exitvavevar::step() {
  const auto* player = first<obj_player1>();
  drops |= player && distance(*this, *player) <= 300;
  if (!drops || grounded) return;
  scr_collide();
  for (auto& ramp : all_touching<obj_ramp>()) {
    make<obj_bangeffect>(x, y + 40);
    destroy(ramp);
  }
  if (!grounded) return;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
}
