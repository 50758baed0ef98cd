#pragma once
// The things in the gunslinger's yard, where he makes pickles, and what he shoots and throws

#include "bosses/fight/hazard.h"
#include "frame/solids.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"
#include "transformations/weapons/revolver.h"

struct obj_vigilantedynamite;

// ---- The yard ----------------------------------------------------------------------------------

void clear_yard();  // of shots, explosives, crates and donkeys

// A place where the gunslinger stands between two attacks. There is one on each side of the yard.
struct obj_vigilantespot : Instance {
  KIND(obj_vigilantespot, Instance)
  obj_vigilantespot();
};

// A platform, which is gone in the dark second phase
struct obj_platformvigi : obj_platform {
  KIND(obj_platformvigi, obj_platform)
  obj_platformvigi();
  void step() override;
};

// ---- Shots -------------------------------------------------------------------------------------

// A bullet from the gunslinger's revolver. In the first phase it starts slowly.
struct obj_vigilanteshot : ArenaHazard {
  KIND(obj_vigilanteshot, ArenaHazard)
  TOUCHES(obj_vigilantedynamite)
  double spd = 4;     // pixels a frame
  bool woosh = true;  // still flies slowly, and is to speed up
  obj_vigilanteshot();
  void create() override;
  void step() override;
  void touch(obj_vigilantedynamite& stick);
  void destroyed() override;
};

// A bullet from the gunslinger's machine pistol
struct obj_uziprojectile : ArenaHazard {
  KIND(obj_uziprojectile, ArenaHazard)
  obj_uziprojectile();
  void step() override;
  void destroyed() override;
};

// The area that the flamethrower burns. It is invisible: the flame is part of the gunslinger's picture.
struct obj_flamethrowerhurtbox : ArenaHazard {
  KIND(obj_flamethrowerhurtbox, ArenaHazard)
  obj_flamethrowerhurtbox();
  void create() override;
  void touch(obj_parryhitbox&) override {}  // a flame cannot be parried
};

// ---- Explosives --------------------------------------------------------------------------------

// A stick of dynamite. When it hits a wall it drops straight down.
struct obj_vigilantedynamite : Thing {
  KIND(obj_vigilantedynamite, Thing)
  obj_vigilantedynamite();
  void throw_at_player();
  void step() override;
  void destroyed() override;
};

// A rocket. From the place where it lands, blasts run along the floor to both sides.
struct obj_vigilantebazooka : ArenaHazard {
  KIND(obj_vigilantebazooka, ArenaHazard)
  obj_vigilantebazooka();
  void create() override { plan_next_copy(); }
  void step() override;
  void touch(obj_player&) override {}  // only the blasts hurt
  void touch(obj_parryhitbox&) override {}
  void destroyed() override;
};

// One of the blasts that run along the floor from a rocket. Each sets off the next one.
struct obj_vigilantebazookatrail : obj_canonexplosion {
  KIND(obj_vigilantebazookatrail, obj_canonexplosion)
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { next_blast };
};

// ---- A ghost -----------------------------------------------------------------------------------

// A ghost that follows the player slowly, through walls. It vanishes when it has hurt him, or is shot or parried.
struct obj_johnecheese : ArenaHazard, RevolverTarget {
  KIND(obj_johnecheese, ArenaHazard)
  obj_johnecheese();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void touch(obj_parryhitbox& parry) override;
  bool take_bullet(obj_pistolbullet& bullet) override;
  void destroyed() override;

 private:
  double direction = 0;  // degrees, counter-clockwise
  HeldSound snd{"event:/sfx/vigilante/ghostloop"};
};

// Sends a ghost, and the next one a while after it is gone.
struct obj_johnecheese_spawner : Instance {
  KIND(obj_johnecheese_spawner, Instance)
  obj_johnecheese_spawner() { visible = false; }
  void create() override { alarms[next_ghost] = 100; }
  void alarm(int which) override;
  void ghost_is_gone() { alarms[next_ghost] = 750; }

 private:
  enum Alarms { next_ghost };
};
