#include "engine/room.h"
#include "level/cycle/run/record.h"
#include "sprites.h"

// Shows the best rank of a level. A level without one has no sign.
struct obj_ranksign : Instance {
  KIND(obj_ranksign, Instance)
  FIELDS(levelsign)
  std::string levelsign;  // the level's key
  obj_ranksign();
  void room_start() override;
};
DEFINE_KIND(obj_ranksign)

obj_ranksign::obj_ranksign() {
  sprite = spr_ranksign;
  frame_speed = 0;
  depth = 102;
}

void obj_ranksign::room_start() {
  const int rank = read_record(levelsign).rank;
  visible = rank != no_rank;
  if (visible) frame = rank;
}
