#pragma once
// Who walks behind the player, in one line: each where the one ahead of it was ten frames ago.
//
//   struct obj_keyfollow : obj_followcharacter { ... };   joins at the end of the line when it is made
//   following_add_to_front(*this);                        or right behind him
//   if (following_has_follower(obj_gnome::kind)) ...

#include <vector>

#include "frame/thing.h"
#include "level/cycle/run/run.h"

struct obj_followcharacter : Thing, PartOfLevel {
  KIND(obj_followcharacter, Thing)
  int pos = 0;                        // its place in the line
  Ref<obj_followcharacter> followid;  // who walks ahead; nobody: the player himself
  double xoffset = 25, yoffset = 2;
  double dir = 1;
  double space = 0, maxspace = 1, spaceaccel = 0.2;  // -1 and 1: `xoffset` behind him, 0 on his trail
  double interp = 0.05;  // 1: exactly on the trail; less: glides there
  bool lock = false;     // stays where it is
  bool use_collision = false;  // moves itself
  bool instakilled = false;
  Sprite walkspr, idlespr;

  obj_followcharacter() { persistent = true, depth = -6, frame_speed = 0.35; }
  void create() override;
  void end_step() override;
  void room_start() override;
  void clean_up() override;
  void draw() override;

  void clear_trail() { followqueue.clear(); }

 private:
  struct Step {
    double x, y;
    Sprite mask;
  };
  std::vector<Step> followqueue;
};

void following_add_to_front(obj_followcharacter& follower);
bool following_has_follower(const Kind& kind);  // exactly of this kind
int following_count(const Kind& kind);
