#pragma once
// Blocks that break. A broken block stays broken for the run: at later visits it disappears without a sound.
// What tells one kind of block from another is its row in blocks.cpp. What players and others do to them: breaking.h.

#include "frame/solids.h"
#include "level/objects/blocks/breaking.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"

struct Breakable : obj_solid {
  KIND(Breakable, obj_solid)
  TOUCHED_BY(obj_player, obj_swordhitbox, obj_bombexplosion, obj_playerexplosion, obj_canonexplosion,
             obj_shotgunbullet)
  virtual void touch(Instance& by);

  void create() override;
  void room_start() override;
  void destroyed() override;

 protected:
  void look_like(Sprite look, double depth = 1);
  // Whether something that overlaps the block breaks it. Blocks are solid: a player overlaps one only if he is stuck.
  virtual bool breaks_at_touch_of(const Instance&) const { return false; }
  virtual void shatter();     // effects and points, when it breaks for the first time in a run
  virtual Sprite crumbs(Sprite usual) const { return usual; }  // the picture of its pieces
  virtual void clear_away();  // clears its tiles from the room, also at later visits
};

// ---- Blocks that moves break -------------------------------------------------------------------

struct obj_destructibles : Breakable {
  KIND(obj_destructibles, Breakable)
  TOUCHED_BY(obj_baddiecollisionbox)
  FIELDS(timedgate)
  bool timedgate = false;  // appears only when a timer button is pressed
  void room_start() override;
  void touch(obj_baddiecollisionbox& box);
  // Whether a blow from the side of this player or weapon has an effect. Asked before each blow.
  virtual bool open_to(const Instance&) const { return true; }

 protected:
  bool breaks_at_touch_of(const Instance& by) const override;
};

// Plain blocks. They differ only by their pictures, but maps and rules know each by its own name.
#define PLAIN_BLOCKS(B)                              \
  B(obj_bigdestructibles, spr_bigdestructibles)      \
  B(obj_destroyable, spr_destroyable)                \
  B(obj_destroyable3, spr_destroyable3)              \
  B(obj_desertdestroyable, spr_desertdestroyable)    \
  B(obj_rollblock, spr_rollblock)                    \
  B(obj_vavevardestroyable, spr_vavevardestroyable)  \
  B(obj_smallspaceblock, spr_smallspaceblock)        \
  B(obj_bigspaceblock, spr_bigspaceblock)            \
  B(obj_smallforestblock, spr_smallforestblock)      \
  B(obj_bigforestblock, spr_bigforestblock)          \
  B(obj_fightballblock, spr_fightballblock)
#define B(name, look) \
  struct name : obj_destructibles { KIND(name, obj_destructibles) name(); };
PLAIN_BLOCKS(B)
#undef B

// Blocks that give points.
struct PointsBlock : obj_destructibles {
  KIND(PointsBlock, obj_destructibles)
  void room_start() override;
};
struct obj_destroyable2 : PointsBlock {
  KIND(obj_destroyable2, PointsBlock)
  obj_destroyable2();
  void shatter() override;
  Sprite crumbs(Sprite usual) const override;
};
// Sets free its `content`. Without one, it gives points.
struct obj_destroyable2_big : PointsBlock {
  KIND(obj_destroyable2_big, PointsBlock)
  FIELDS(content)
  Kind* content = nullptr;
  obj_destroyable2_big();
  void shatter() override;
};

// A prop that can be run over. The room gives its picture.
struct obj_generaldestroyable : obj_destructibles {
  KIND(obj_generaldestroyable, obj_destructibles)
  FIELDS(spr_dead)
  Sprite spr_dead;  // the picture that flies off when it breaks; unset: its own
  enum Alarms { leaves_ground };
  obj_generaldestroyable();
  void create() override;
  void alarm(int which) override;
  void shatter() override;
};

// A block with the face of a pillar
struct obj_deadjohnparent : obj_destructibles {
  KIND(obj_deadjohnparent, obj_destructibles)
  bool flash = false;  // it is drawn all white, as after a hit
  double hurtx = 0;    // pixels by which that drawing is moved to the side
  obj_deadjohnparent();
  void shatter() override;
};
