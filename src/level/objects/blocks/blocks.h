#pragma once
// Blocks that give way. One breaks once a run, and what it leaves then is its row in blocks.cpp; whenever
// the room begins again, it goes without a sound.

#include "frame/solids.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/strikes.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"

// Breaks what the player's moves break (breaking.cpp). Runs before he moves, so that nothing of it is in
// his way, and after it.
void scr_collide_destructibles();
bool break_all(const obj_player& player, Point to);  // that he would touch so far away, if they are open to him
void feel_blocks(obj_player& player);  // once he has moved: rats, electric walls and ice

// For other movers: breaks all that one would touch after that move.
void scr_destroy_destructibles(const Instance& mover, double dx, double dy);
void break_enemy_blocks(const Thing& thrown);  // that are in its way in this frame
bool scr_solid_line(const Instance& from, const Instance& target);  // a wall or a slope lies between them
void scr_piggyblock_destroy(Instance& block);  // in view, it yields to any deadly move

// Clears the cells under a thing on one of the room's layers, or on several.
void scr_destroy_tiles(const Instance& thing, std::string_view layer);
void scr_destroy_tile_arr(const Instance& thing, const std::vector<std::string>& layers);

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
  virtual bool yields_to(const Instance&) const { return false; }  // whose touch breaks it
  virtual void shatter();     // the first time
  virtual Sprite crumbs(Sprite usual) const { return usual; }
  virtual void clear_away();  // every time: what the room's tiles show of it
};

// ---- Blocks that moves break -------------------------------------------------------------------

struct obj_destructibles : Breakable {
  KIND(obj_destructibles, Breakable)
  TOUCHED_BY(obj_baddiecollisionbox)
  FIELDS(timedgate)
  bool timedgate = false;  // is there only once a timer button has been pressed
  void room_start() override;
  void touch(obj_baddiecollisionbox& box);
  virtual bool open_to(const Instance&) const { return true; }  // who strikes from there reaches it
 protected:
  bool yields_to(const Instance& by) const override;
};

// Plain ones, with their pictures.
#define PLAIN_BLOCKS(B)                                                                           \
  B(obj_bigdestructibles, spr_bigdestructibles) B(obj_destroyable, spr_destroyable)               \
  B(obj_destroyable3, spr_destroyable3) B(obj_desertdestroyable, spr_desertdestroyable)           \
  B(obj_rollblock, spr_rollblock) B(obj_vavevardestroyable, spr_vavevardestroyable)               \
  B(obj_smallspaceblock, spr_smallspaceblock) B(obj_bigspaceblock, spr_bigspaceblock)             \
  B(obj_smallforestblock, spr_smallforestblock) B(obj_bigforestblock, spr_bigforestblock)         \
  B(obj_fightballblock, spr_fightballblock)
#define B(name, look) \
  struct name : obj_destructibles { KIND(name, obj_destructibles) name(); };
PLAIN_BLOCKS(B)
#undef B

// They give points, or what is inside.
struct PointsBlock : obj_destructibles {
  KIND(PointsBlock, obj_destructibles)
  void room_start() override;
 protected:
  void pay(int points, int combo) const;
};
struct obj_destroyable2 : PointsBlock {
  KIND(obj_destroyable2, PointsBlock)
  obj_destroyable2();
  void shatter() override;
  Sprite crumbs(Sprite usual) const override;
};
struct obj_destroyable2_big : PointsBlock {
  KIND(obj_destroyable2_big, PointsBlock)
  FIELDS(content)
  Kind* content = nullptr;
  obj_destroyable2_big();
  void shatter() override;
};

// Any thing that can be run over: it looks as its room says, and comes up out of the ground.
struct obj_generaldestroyable : obj_destructibles {
  KIND(obj_generaldestroyable, obj_destructibles)
  FIELDS(spr_dead)
  Sprite spr_dead;
  obj_generaldestroyable();
  void create() override;
  void alarm(int which) override;
  void shatter() override;
};

// A pillar's face on a block
struct obj_deadjohnparent : obj_destructibles {
  KIND(obj_deadjohnparent, obj_destructibles)
  bool flash = false;
  double hurtx = 0;  // it shakes sideways
  obj_deadjohnparent();
  void shatter() override;
};

// ---- Walls with something behind them (secret_blocks.cpp) --------------------------------------

extern const std::vector<std::string> ground_layers;  // that may lie over a wall

// They wear the ground's tiles, which go with them, and so does the look of the edges around.
struct SecretBlock : obj_destructibles {
  KIND(SecretBlock, obj_destructibles)
  FIELDS(particlespr, targettiles)
  Sprite particlespr;                    // its pieces
  std::vector<std::string> targettiles;  // what it wears
  SecretBlock();
  Sprite crumbs(Sprite usual) const override { return particlespr ? particlespr : usual; }
  void clear_away() override;
};
struct obj_secretblock : SecretBlock {
  KIND(obj_secretblock, SecretBlock)
  obj_secretblock();
};
struct obj_secretbigblock : SecretBlock {
  KIND(obj_secretbigblock, SecretBlock)
  obj_secretbigblock();
  void room_start() override;  // who lies under it is hidden
};
void crumble_secrets_into(Sprite debris);  // all such blocks of the room
// Whole again on every visit
struct obj_secretdestroyable : obj_destructibles {
  KIND(obj_secretdestroyable, obj_destructibles)
  obj_secretdestroyable();
  void destroyed() override;
};

// A cell beside a secret block that opens with it.
struct obj_tiledestroy : Instance {
  KIND(obj_tiledestroy, Instance)
  obj_tiledestroy();
  void destroyed() override;
};

// The ragged edge of a wall. It lies hidden until the wall is open on its side.
struct obj_cutoff : Instance {
  KIND(obj_cutoff, Instance)
  obj_cutoff();
};
struct obj_cutoffsmall : obj_cutoff {
  KIND(obj_cutoffsmall, obj_cutoff)
  obj_cutoffsmall();
  void create() override;
};

// Shows the edges of a wall that has just opened, where a block or marker was.
void scr_cutoff(const Instance& block);
double scr_cutoff_get_angle(const obj_cutoff& edge);  // in which direction it faces, 0 to 360 degrees
// All that, and takes the tiles away from it and from the markers beside it.
void open_wall(const Instance& block, const std::vector<std::string>& tiles);

// ---- Blocks for the strongest moves (strong_blocks.cpp) -----------------------------------------

struct StrongBlock : Breakable {
  KIND(StrongBlock, Breakable)
  int playerindex = 0;  // whose pad rumbles
  virtual void meet(obj_player& player);  // while the player is beside the block, or will be in this frame
  virtual bool gives_way_to(const obj_player&) const { return false; }

 protected:
  bool yields_to(const Instance& by) const override;
  void quake() const;
  bool in_the_way_of(const obj_player& player) const;
  bool under(const obj_player& player) const;
};
void break_strong_blocks(obj_player& player);

struct obj_metalblock : StrongBlock {
  KIND(obj_metalblock, StrongBlock)
  obj_metalblock();
  void room_start() override;
  bool gives_way_to(const obj_player& player) const override;
  void shatter() override;
};
struct obj_secretmetalblock : obj_metalblock {
  KIND(obj_secretmetalblock, obj_metalblock)
  FIELDS(particlespr, targettiles)
  Sprite particlespr;
  std::vector<std::string> targettiles;
  obj_secretmetalblock();
  void room_start() override { Breakable::room_start(); }
  Sprite crumbs(Sprite usual) const override { return particlespr ? particlespr : usual; }
  void shatter() override;
  void clear_away() override { open_wall(*this, targettiles); }
};
struct obj_hotmetalblock : StrongBlock {
  KIND(obj_hotmetalblock, StrongBlock)
  obj_hotmetalblock();
  bool gives_way_to(const obj_player& player) const override;
  void shatter() override;
};
// For a run at more than mach 3
struct obj_marbleblock : StrongBlock {
  KIND(obj_marbleblock, StrongBlock)
  obj_marbleblock();
  bool gives_way_to(const obj_player& player) const override;
  void shatter() override;

 protected:
  bool yields_to(const Instance&) const override { return false; }
};

// ---- Rats in the way (rat_blocks.cpp) -----------------------------------------------------------

// Runners bounce off them, and who is transformed kills them as he would an enemy.
struct obj_ratblock : Breakable {
  KIND(obj_ratblock, Breakable)
  FIELDS(use_sound)
  static void add_touched_by();
  bool use_sound = true;  // it sniffs
  obj_ratblock();
  void touch(Instance& by) override;
  void create() override {}
  void room_start() override;
  void room_end() override;
  void clean_up() override { room_end(); }
  void alarm(int which) override;
  void animation_end() override;
  void bump();  // somebody ran into it
  bool tumbles() const;
  void shatter() override;

 protected:
  bool yields_to(const Instance& by) const override;

 private:
  const struct Rats& rats() const;
  void leave_fairy() const;
  SoundEvent sniffsnd;  // of the last one in a row
};
struct obj_ratblock1x1 : obj_ratblock {
  KIND(obj_ratblock1x1, obj_ratblock)
  obj_ratblock1x1();
};
// Set up like bowling pins: they fall to who tumbles.
struct obj_rattumble : obj_ratblock {
  KIND(obj_rattumble, obj_ratblock)
  obj_rattumble();
};
struct obj_rattumble_big : obj_ratblock {
  KIND(obj_rattumble_big, obj_ratblock)
  obj_rattumble_big();
};

void bounce_off_rats(obj_player& player);  // before he moves
void scr_ratblock_destroy(obj_player& player);  // and after
