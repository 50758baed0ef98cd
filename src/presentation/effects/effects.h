#pragma once
// Effects that end by themselves: small clouds, stars and pieces, and colours that cover the room. The code that makes
// one may change its sprite, speed, scale and depth.
//
//   make<obj_jumpdust>(x, y).scale_x = xscale;
//
// For effects in large numbers (puffs, pieces of blocks, trails) use particles.h and afterimages.h. Effects that stay
// with a player are in player/core/effects.h.

#include "frame/thing.h"

// The sprite that is named like the effect's kind: spr_jumpdust for obj_jumpdust. If there is none, that of the parent
// kind.
Sprite own_picture(const Instance& effect);

// ---- Effects that play their picture once ------------------------------------------------------

// Shows its `own_picture`. That is why each picture below has a kind of its own, although most of them add nothing.
struct OneShot : Instance {
  KIND(OneShot, Instance)
  double vsp = 0;
  double fade = 0;  // alpha lost each frame; if it is not 0, the effect ends when it has faded, not with its picture

  void create() override;
  void step() override;
  void animation_end() override;
};

// ONE_SHOTS(E) is E(name) for each name in the list. Below, E declares the class; in effects.cpp it defines the kind.
// The other lists of this file are used in the same way.
#define ONE_SHOTS(E)                                                                                          \
  E(obj_jumpdust) E(obj_superdashcloud) E(obj_dashcloud) E(obj_dashcloud2) E(obj_slidecloud) E(obj_landcloud) \
  E(obj_highjumpcloud1) E(obj_highjumpcloud2) E(obj_cloudeffect) E(obj_genericpoofeffect) E(obj_punchdust)    \
  E(obj_balloonpop) E(obj_explosioneffect) E(obj_bangeffect) E(obj_bumpeffect) E(obj_spikehurteffect)         \
  E(obj_stompeffect) E(obj_machalleffect) E(obj_pistoleffect) E(obj_treasureeffect) E(obj_pizzaportalfade)    \
  E(obj_pogoeffect) E(obj_tinytaunt) E(obj_baddietaunteffect)
#define E(name) struct name : OneShot { KIND(name, OneShot) };
ONE_SHOTS(E)
#undef E

// One-shots with a `create` of their own: they rise, fade, or show one of several pictures.
#define ONE_SHOTS_WITH_CREATE(E) \
  E(obj_chainsawpuff) E(obj_stampedecloud) E(obj_superchargeeffect) E(obj_notes) E(obj_gusbrickcloud)
#define E(name) struct name : OneShot { KIND(name, OneShot) void create() override; };
ONE_SHOTS_WITH_CREATE(E)
#undef E

// The flash of a parry. Most code that makes one gives it another picture.
struct obj_parryeffect : OneShot {
  KIND(obj_parryeffect, OneShot)
  bool follow = false;  // it stays on the player
  double hsp = 0;
  void step() override;
  void draw() override;
};

// ---- Bubbles and flames ------------------------------------------------------------------------

// A bubble that bursts out of a spring, and slows down.
struct obj_bubbles : Instance {
  KIND(obj_bubbles, Instance)
  double hsp = 0, vsp = 0;
  enum Alarms { bursts };
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
};

// A flame that bursts out, trembles and slows down.
struct obj_firemouthflame : Thing {
  KIND(obj_firemouthflame, Thing)
  void create() override;
  void step() override;
  void animation_end() override { destroy(*this); }

 private:
  Point way;  // 1 or -1 on each axis
};

// ---- Pieces that other code looks for, or makes by kind ----------------------------------------

// A piece that flies, falls, and is removed outside the room. Ordinary pieces are records, see create_debris.
struct obj_parentparticle : Thing {
  KIND(obj_parentparticle, Thing)
  void create() override;
  void step() override;
};
#define PIECES(E)                                                                                              \
  E(obj_slapstar) E(obj_baddiegibs) E(obj_wooddebris) E(obj_glassdebris) E(obj_metaldebris) E(obj_slimedebris) \
  E(obj_pizzadebris) E(obj_tntblockdebris) E(obj_vomit) E(obj_knightdebris) E(obj_boxxeddebris)                \
  E(obj_skateboarddebris1) E(obj_skateboarddebris2)
#define E(name) struct name : obj_parentparticle { KIND(name, obj_parentparticle) };
PIECES(E)
#undef E

// ---- Effects that maps place -------------------------------------------------------------------

// Lets a drop fall now and then.
struct obj_dripspawner : Instance {
  KIND(obj_dripspawner, Instance)
  enum Alarms { next_drop };
  void create() override;
  void alarm(int which) override;
};
struct obj_drip : Thing {
  KIND(obj_drip, Thing)
  void create() override;
  void step() override;
  void animation_end() override;
};

// ---- Over the whole picture --------------------------------------------------------------------

// Covers the room with a colour, which comes and goes.
struct obj_genericfade : Instance {
  KIND(obj_genericfade, Instance)
  double fade = 1, maxfade = 1;       // opacity now, and at most
  double accel = 0.1, deccel = 0.1;   // opacity that it gains each frame, and that it loses again
  Colour color = black;
  bool fadein = true;                 // it still gets stronger
  void create() override { depth = -100; }
  void step() override;
  void draw() override;
};

// A white light over the room, which fades. Until it is gone, a player in `states::animation` keeps his last picture.
struct obj_zadivadaz_whitefade : Instance {
  KIND(obj_zadivadaz_whitefade, Instance)
  double whitefade = 1.5;  // its opacity, which is full at first
  double deccel = 0.1;     // opacity that it loses each frame
  obj_zadivadaz_whitefade() { depth = -200; }
  void step() override;
  void draw() override;
};
