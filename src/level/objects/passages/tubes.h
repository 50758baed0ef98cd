#pragma once
// Tubes lead the player through walls. Inside he is invisible and passes everything; he flies from piece to piece, and
// each gives him a new direction.

#include "player/core/player.h"

// A piece of tube. Its kinds differ only in the direction in which they send the player.
struct TubePiece : Instance {
  KIND(TubePiece, Instance)
  FIELDS(hsp, vsp, approach_spd)
  TOUCHES(obj_player)
  double hsp = 0, vsp = 0;  // direction in which it sends the player
  double approach_spd = 4;  // pixels a frame by which it draws the player to its middle
  TubePiece(double across = 0, double down = 0);
  void touch(obj_player& player);
};
struct obj_tuberight : TubePiece { KIND(obj_tuberight, TubePiece) obj_tuberight() : TubePiece(1, 0) {} };
struct obj_tubeleft : TubePiece { KIND(obj_tubeleft, TubePiece) obj_tubeleft() : TubePiece(-1, 0) {} };
struct obj_tubeup : TubePiece { KIND(obj_tubeup, TubePiece) obj_tubeup() : TubePiece(0, -1) {} };
struct obj_tubedown : TubePiece { KIND(obj_tubedown, TubePiece) obj_tubedown() : TubePiece(0, 1) {} };

// ---- Mouths ------------------------------------------------------------------------------------

// The mouth of a tube takes one player at a time, holds him for a moment, and sends him on. This one is a way out, and
// lets the player out running, the way it faces. The other mouths are kinds of it.
struct obj_tubeexitmach : Instance {
  KIND(obj_tubeexitmach, Instance)
  TOUCHES(obj_player)
  obj_tubeexitmach();
  void room_start() override;
  void touch(obj_player& player);
  void step() override;
  void end_step() override;

 protected:
  double approach_spd = 14;  // pixels a frame by which it draws the player to its middle
  virtual bool takes(const obj_player& player) const { return player.state == states::tube; }
  virtual const char* sound() const { return "event:/sfx/pipe/end"; }
  virtual bool may_send_on(const obj_player& player) const;  // asked about the player in the mouth
  virtual void send_on(obj_player& player);
  virtual void after_exit(const obj_player& player);  // once, as the player leaves

 private:
  Ref<obj_player> playerid;  // the player in the mouth
};
// Lets the player out downwards, in a body slam.
struct obj_tubeexitdownexit : obj_tubeexitmach {
  KIND(obj_tubeexitdownexit, obj_tubeexitmach)
  void create() override { angle = 270; }

 protected:
  void send_on(obj_player& player) override;
  void after_exit(const obj_player&) override;
};
// Lets the player out upwards, in a super jump.
struct obj_tubeexitSjump : obj_tubeexitmach {
  KIND(obj_tubeexitSjump, obj_tubeexitmach)
  void create() override { angle = 90; }

 protected:
  void send_on(obj_player& player) override;
  void after_exit(const obj_player&) override;
};
// The way in: shoots the player into the tube.
struct obj_tubeenter : obj_tubeexitmach {
  KIND(obj_tubeenter, obj_tubeexitmach)
  FIELDS(hsp, vsp)
  double hsp = 0, vsp = 1;  // direction in which it sends the player
  obj_tubeenter();
  void room_start() override;

 protected:
  bool takes(const obj_player& player) const override;
  const char* sound() const override { return "event:/sfx/pipe/start"; }
  bool may_send_on(const obj_player& player) const override;
  void send_on(obj_player& player) override;
  void after_exit(const obj_player&) override {}
};
