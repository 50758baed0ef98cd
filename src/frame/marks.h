#pragma once
// Marks: nearly empty kinds, by which general rules ask for special things that they do not know by name. A rule asks
// `exists<Truce>()`; the special thing derives from `Truce`, or makes one that lasts as long as it does. The line above
// each mark says what it does to the rules.

#include "frame/thing.h"

// Locks the room: no door, gate, taxi or pit lets a player through.
struct Lockdown : Instance {
  KIND(Lockdown, Instance)
};

// A dialog or a fright interrupts play. Hallways are locked, too, and chasers wait.
struct Interlude : Lockdown {
  KIND(Interlude, Lockdown)
};

// Nobody can be hurt, and the charge of the revolver waits.
struct Truce : Instance {
  KIND(Truce, Instance)
};

// A fight against a boss. Enemies pay no points, and a player who is hurt loses a pip of health, not points.
struct Fight : Instance {
  KIND(Fight, Instance)
  AnyRef bossID;
  enum { calm, tense, furious } mood = calm;  // the player's, which shows in his poses
  virtual void lose_pips() {}  // called when the player is hurt
};

// A monster. The music of the hunt lasts until no monster is left, and no space block closes on one.
struct Hunter : Thing {
  KIND(Hunter, Thing)
  bool keeps_blocks_away() const override { return true; }
};

// A cone of light in a dark room, to the left if its `angle` is above 90 degrees, else to the right.
struct SearchLight : Instance {
  KIND(SearchLight, Instance)
  virtual bool shines() const { return true; }
  virtual bool has_found() const { return false; }  // has found a player, and shines red
};

// Something that speaks to the player. The score makes room for it, and no two speak at once.
struct Speaker : Instance {
  KIND(Speaker, Instance)
  virtual bool speaks() const { return false; }
  bool is_cut_off() const;  // another one is speaking
};

// A figure that obj_drawcontroller draws over the enemies and under the players.
struct MiddleGround : Thing {
  KIND(MiddleGround, Thing)
  void draw() override {}
  virtual void draw_between() const {}
};

// A picture that covers a ride from one room to the next.
struct RideShow : Instance {
  KIND(RideShow, Instance)
};

// Marks a secret room: no clock runs, and the bar of pizza time is hidden.
struct SecretRoom : Instance {
  KIND(SecretRoom, Instance)
};

// ---- Second bases ------------------------------------------------------------------------------
// These are no kinds. They stand beside one: struct Chaser : Instance, PartOfRun { ... };

// The game cannot be paused while an instance with this base bars it.
struct BarsPause {
  virtual bool bars_pause() const { return true; }
};
bool pause_is_barred();

// An instance with this base goes on while the world is frozen.
struct NeverPaused {};
// The same, for a screen that takes the player's presses meanwhile. The notice of a lost pad hides it.
struct PlayedInPause : NeverPaused {};

// A persistent instance with this base does not outlive its run.
struct PartOfRun {
  // Whether it stays when a random run goes on to its next level, or when a lap begins anew from its checkpoint.
  // Followers look up in `global` whether the player still has them.
  virtual bool goes_on() const { return true; }
};
// The same, for one that ends with each level of a random run, and with a lost lap.
struct PartOfLevel : PartOfRun {
  bool goes_on() const override { return false; }
};
