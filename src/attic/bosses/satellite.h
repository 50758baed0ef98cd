#pragma once
// A small fight of its own, against somebody who only lies there. As long as it lasts no door lets anybody through.
// With it some of the prankster's things that do nothing.

#include "attic/player/leftovers.h"
#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "level/objects/blows/bombs.h"
#include "player/moveset/throw.h"

struct obj_noisesatellite : obj_baddie {
  KIND(obj_noisesatellite, obj_baddie)
  TOUCHES(obj_player, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox, obj_baddie, obj_slaphitbox)
  bool shot = false;     // at full speed
  bool slapped = false;  // by a slap that still lasts

  void create() override;
  void room_start() override;
  void decide() override;
  void alarm(int which) override;
  void touch(obj_player& player);
  void touch(obj_bombexplosion&) { destroy(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_swordhitbox&) { destroy(*this); }
  void touch(obj_baddie& enemy);
  void touch(obj_slaphitbox& slap);
  void destroyed() override;
  void clean_up() override;
  void draw() override;  // nails on pits and golden doors
  double lowered() const override { return 0; }  // sitting is all that he does

 private:
  enum { flash_ends = 2 };
  Ref<Lockdown> lockdown_;
  void be_knocked_down(const obj_player& by, double away, double up, int frames);
};

struct obj_satellitevictory : Instance {
  KIND(obj_satellitevictory, Instance)
  void create() override;
  void alarm(int which) override;
};

struct obj_noisekeytell : Instance {
  KIND(obj_noisekeytell, Instance)
  void room_start() override { remove(*this); }
};
struct obj_noisebigkey : Instance {
  KIND(obj_noisebigkey, Instance)
  void create() override;
};
struct obj_noisebigbomb : obj_pizzagoblinbomb {
  KIND(obj_noisebigbomb, obj_pizzagoblinbomb)
  void create() override;
};
