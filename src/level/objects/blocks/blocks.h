#pragma once
// Blocks that break. A broken block stays broken for the run: at later visits it disappears without a sound.
// What a kind of block leaves when it breaks is its row in blocks.cpp.

#include "frame/solids.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/strikes.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"

// Breaks the blocks that the players' moves break (breaking.cpp). Runs before a player moves, so that they are not in
// his way, and again after the move.
void scr_collide_destructibles();
// Breaks all blocks that the player would touch `offset` away from his place. False: there was none to break.
bool break_all(const obj_player& player, Point offset);
void feel_blocks(obj_player& player);  // what rats, electric walls and ice do to a player who has just moved

// For anything but players: breaks all blocks that `mover` would touch after a move of (dx, dy).
void scr_destroy_destructibles(const Instance& mover, double dx, double dy);
void break_enemy_blocks(const Thing& thrown);  // breaks each obj_enemyblock that is in its way in this frame
bool scr_solid_line(const Instance& from, const Instance& target);  // true: a wall or a slope lies between them
void scr_piggyblock_destroy(Instance& block);  // breaks a block in view that a player touches with a deadly move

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
  virtual bool yields_to(const Instance&) const { return false; }  // true: a touch of that instance breaks the block
  virtual void shatter();     // effects and points, when it breaks for the first time in a run
  virtual Sprite crumbs(Sprite usual) const { return usual; }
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
  virtual bool open_to(const Instance&) const { return true; }  // false: a blow from that side has no effect
 protected:
  bool yields_to(const Instance& by) const override;
};

// Plain blocks, with their pictures.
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

// Blocks that give points, or set free their `content`.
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

// A prop that can be run over. The room gives its picture. If it is placed in the ground, it moves up out of it.
struct obj_generaldestroyable : obj_destructibles {
  KIND(obj_generaldestroyable, obj_destructibles)
  FIELDS(spr_dead)
  Sprite spr_dead;
  obj_generaldestroyable();
  void create() override;
  void alarm(int which) override;
  void shatter() override;
};

// A block with the face of a pillar
struct obj_deadjohnparent : obj_destructibles {
  KIND(obj_deadjohnparent, obj_destructibles)
  bool flash = false;
  double hurtx = 0;  // pixels by which its flash is drawn to the side
  obj_deadjohnparent();
  void shatter() override;
};

// ---- Walls with something behind them (secret_blocks.cpp) --------------------------------------

extern const std::vector<std::string> ground_layers;  // the layers whose tiles may cover a secret wall

// Hidden under the ground's tiles. When it breaks, these disappear, and the walls around it show their edges.
struct SecretBlock : obj_destructibles {
  KIND(SecretBlock, obj_destructibles)
  FIELDS(particlespr, targettiles)
  Sprite particlespr;                    // picture of its pieces
  std::vector<std::string> targettiles;  // the layers from which its tiles are cleared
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
  void room_start() override;  // also hides the enemies under it
};
void crumble_secrets_into(Sprite debris);  // sets the pieces of every obj_secretbigblock of the room
// Stands again at every visit.
struct obj_secretdestroyable : obj_destructibles {
  KIND(obj_secretdestroyable, obj_destructibles)
  obj_secretdestroyable();
  void destroyed() override;
};

// Marks a cell beside a secret block. Its tiles disappear when that block breaks.
struct obj_tiledestroy : Instance {
  KIND(obj_tiledestroy, Instance)
  obj_tiledestroy();
  void destroyed() override;
};

// The ragged edge of a wall. It is hidden until the block beside it breaks.
struct obj_cutoff : Instance {
  KIND(obj_cutoff, Instance)
  obj_cutoff();
};
struct obj_cutoffsmall : obj_cutoff {
  KIND(obj_cutoffsmall, obj_cutoff)
  obj_cutoffsmall();
  void create() override;
};

// Shows the edges of the walls around a block or marker that has just disappeared.
void scr_cutoff(const Instance& block);
double scr_cutoff_get_angle(const obj_cutoff& edge);  // the direction it faces, 0 to 360 degrees
// Opens the wall where a block was: shows the edges, and clears the tiles of the block and of the markers beside it.
void open_wall(const Instance& block, const std::vector<std::string>& tiles);

// ---- Blocks for the strongest moves (strong_blocks.cpp) -----------------------------------------

struct StrongBlock : Breakable {
  KIND(StrongBlock, Breakable)
  int playerindex = 0;  // the pad that rumbles when it breaks
  virtual void meet(obj_player& player);  // runs in every frame in which the player is beside it or will reach it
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
// Broken only by a run at mach 3 and more than 16 pixels a frame.
struct obj_marbleblock : StrongBlock {
  KIND(obj_marbleblock, StrongBlock)
  obj_marbleblock();
  bool gives_way_to(const obj_player& player) const override;
  void shatter() override;

 protected:
  bool yields_to(const Instance&) const override { return false; }
};

// ---- Rats in the way (rat_blocks.cpp) -----------------------------------------------------------

// A heap of rats. Runners bounce off it, and most transformed players kill it by their touch.
struct obj_ratblock : Breakable {
  KIND(obj_ratblock, Breakable)
  FIELDS(use_sound)
  static void add_touched_by();
  bool use_sound = true;  // the rats can be heard sniffing
  obj_ratblock();
  void touch(Instance& by) override;
  void create() override {}
  void room_start() override;
  void room_end() override;
  void clean_up() override { room_end(); }
  void alarm(int which) override;
  void animation_end() override;
  void bump();  // shows that a runner has bounced off it
  bool tumbles() const;
  void shatter() override;

 protected:
  bool yields_to(const Instance& by) const override;

 private:
  const struct Rats& rats() const;
  void leave_fairy() const;
  SoundEvent sniffsnd;  // only the rightmost heap of a row has one
};
struct obj_ratblock1x1 : obj_ratblock {
  KIND(obj_ratblock1x1, obj_ratblock)
  obj_ratblock1x1();
};
// Rats that are set up like bowling pins. A player who tumbles into them knocks them down.
struct obj_rattumble : obj_ratblock {
  KIND(obj_rattumble, obj_ratblock)
  obj_rattumble();
};
struct obj_rattumble_big : obj_ratblock {
  KIND(obj_rattumble_big, obj_ratblock)
  obj_rattumble_big();
};

void bounce_off_rats(obj_player& player);  // runs before the player moves
void scr_ratblock_destroy(obj_player& player);  // runs after the move: kills the rats that the player touches
