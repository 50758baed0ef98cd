#pragma once
// Clouds, stars and lines: small things that each end by themselves. Whoever makes one may give it
// sprite, speed, scale and depth.
//
//   make<obj_jumpdust>(x, y).scale_x = xscale;
//
// Where there may be many (puffs, pieces of blocks, trails) use particles.h and afterimages.h. What stays with a player
// is in player/core/effects.h.

#include "frame/thing.h"

Sprite own_picture(const Instance& effect);  // spr_jumpdust for obj_jumpdust, or that of its kind's parent

// ---- What plays its picture once where it was made ---------------------------------------------

// obj_jumpdust shows spr_jumpdust.
struct OneShot : Instance {
  KIND(OneShot, Instance)
  double vsp = 0;
  double fade = 0;  // alpha lost a frame; who fades ends with that, not with the picture

  void create() override;
  void step() override;
  void animation_end() override;
};
#define ONE_SHOTS(E)                                                                                            \
  E(obj_jumpdust) E(obj_superdashcloud) E(obj_dashcloud) E(obj_dashcloud2) E(obj_slidecloud) E(obj_landcloud)    \
  E(obj_highjumpcloud1) E(obj_highjumpcloud2) E(obj_cloudeffect) E(obj_genericpoofeffect) E(obj_punchdust)       \
  E(obj_balloonpop) E(obj_explosioneffect) E(obj_bangeffect) E(obj_bumpeffect) E(obj_spikehurteffect)            \
  E(obj_stompeffect) E(obj_machalleffect) E(obj_pistoleffect) E(obj_treasureeffect) E(obj_pizzaportalfade)       \
  E(obj_pogoeffect) E(obj_tinytaunt) E(obj_baddietaunteffect)
#define E(name) struct name : OneShot { KIND(name, OneShot) };
ONE_SHOTS(E)
#undef E

// They rise, fade, or show one of several pictures.
#define ODD_ONE_SHOTS(E) \
  E(obj_chainsawpuff) E(obj_stampedecloud) E(obj_superchargeeffect) E(obj_notes) E(obj_gusbrickcloud)
#define E(name) struct name : OneShot { KIND(name, OneShot) void create() override; };
ODD_ONE_SHOTS(E)
#undef E

struct obj_parryeffect : OneShot {
  KIND(obj_parryeffect, OneShot)
  bool follow = false;  // stays on the player
  double hsp = 0;
  void step() override;
  void draw() override;
};

struct obj_bubbles : Instance {
  KIND(obj_bubbles, Instance)
  double hsp = 0, vsp = 0;
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// Bursts out, slows down and flickers.
struct obj_firemouthflame : Thing {
  KIND(obj_firemouthflame, Thing)
  void create() override;
  void step() override;
  void animation_end() override { destroy(*this); }

 private:
  Point way_;
};

// ---- Pieces that others look for, or make by kind ----------------------------------------------

// Flies, falls, and is gone outside the room. Ordinary pieces are records: create_debris.
struct obj_parentparticle : Thing {
  KIND(obj_parentparticle, Thing)
  void create() override;
  void step() override;
};
#define PIECES(E)                                                                                             \
  E(obj_slapstar) E(obj_baddiegibs) E(obj_wooddebris) E(obj_glassdebris) E(obj_metaldebris) E(obj_slimedebris) \
  E(obj_pizzadebris) E(obj_tntblockdebris) E(obj_vomit) E(obj_knightdebris) E(obj_boxxeddebris)   \
  E(obj_skateboarddebris1) E(obj_skateboarddebris2)
#define E(name) struct name : obj_parentparticle { KIND(name, obj_parentparticle) };
PIECES(E)
#undef E

// ---- What rooms place --------------------------------------------------------------------------

struct obj_dripspawner : Instance {
  KIND(obj_dripspawner, Instance)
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

struct obj_genericfade : Instance {
  KIND(obj_genericfade, Instance)
  double fade = 1, maxfade = 1, accel = 0.1, deccel = 0.1;
  Colour color = black;
  bool fadein = true;
  void create() override { depth = -100; }
  void step() override;
  void draw() override;
};

// As long as this white lies over the room, an animation of the player's holds its last picture.
struct obj_zadivadaz_whitefade : Instance {
  KIND(obj_zadivadaz_whitefade, Instance)
  double whitefade = 1.5, deccel = 0.1;
  obj_zadivadaz_whitefade() { depth = -200; }
  void step() override;
  void draw() override;
};
