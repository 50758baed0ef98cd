#pragma once
// Tubes lead the player through walls. Inside he is invisible and passes everything; he flies from piece to piece, and
// each gives him a new direction.

#include "player/core/player.h"

// A piece of tube. The four kinds differ only in the direction in which they send the player.
struct obj_tuberight : Instance {
  KIND(obj_tuberight, Instance)
  FIELDS(hsp, vsp, approach_spd)
  TOUCHES(obj_player)
  double hsp = 1, vsp = 0;  // direction in which it sends the player
  double approach_spd = 4;  // pixels a frame by which it draws the player to its middle
  obj_tuberight();
  void touch(obj_player& player);

 protected:
  obj_tuberight(double across, double down);
};
struct obj_tubeleft : obj_tuberight {
  KIND(obj_tubeleft, obj_tuberight)
  obj_tubeleft() : obj_tuberight(-1, 0) {}
};
struct obj_tubeup : obj_tuberight {
  KIND(obj_tubeup, obj_tuberight)
  obj_tubeup() : obj_tuberight(0, -1) {}
};
struct obj_tubedown : obj_tuberight {
  KIND(obj_tubedown, obj_tuberight)
  obj_tubedown() : obj_tuberight(0, 1) {}
};

// A tube's mouth, which takes one player at a time. This one lets him out running, the way it faces.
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
  virtual bool is_ready_for(const obj_player& player) const;  // true: the mouth sends this player on now
  virtual void send_on(obj_player& player);
  virtual void after_exit(const obj_player& player);          // once, as the player leaves

 private:
  Ref<obj_player> playerid;  // the player in the mouth
};
// Lets the player out downwards, in a body slam.
struct obj_tubeexitdownexit : obj_tubeexitmach {
  KIND(obj_tubeexitdownexit, obj_tubeexitmach)
  void create() override { angle = 270; }
  void send_on(obj_player& player) override;
  void after_exit(const obj_player&) override;
};
// Lets the player out upwards, in a super jump.
struct obj_tubeexitSjump : obj_tubeexitmach {
  KIND(obj_tubeexitSjump, obj_tubeexitmach)
  void create() override { angle = 90; }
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
  bool is_ready_for(const obj_player& player) const override;
  const char* sound() const override { return "event:/sfx/pipe/start"; }
  void send_on(obj_player& player) override;
  void after_exit(const obj_player&) override {}
};
