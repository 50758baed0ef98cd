#pragma once
// Objects that bring enemies into the room during play. Only the death of those from a `Placeholder` pays.

#include <string>
#include <vector>

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// ---- Spawners ----------------------------------------------------------------------------------

// Brings a new `content` whenever one is gone. How and when stands in the kind's row in spawners.cpp.
struct Spawner : Thing {
  KIND(Spawner, Thing)
  FIELDS(content, countdown)
  Kind* content = nullptr;
  int countdown = 50;  // of its bombs, in steps of two frames
  int refresh = 20;    // frames until it brings the next one

  void create() override;
  std::string complaint() const override { return content ? "" : "brings nothing, for it has no content"; }
  void step() override;
  void animation_end() override;

 private:
  const struct Habit* habit = nullptr;  // the kind's row
  std::vector<AnyRef> brought;          // as many as it may have in the room; the place of one that is gone is free
  void spawn();
};
// Falls to the ground, and brings stunned enemies.
struct obj_baddiespawner : Spawner {
  KIND(obj_baddiespawner, Spawner)
};
// Floats, and brings enemies that are awake.
struct obj_baddiespawnernograv : Spawner {
  KIND(obj_baddiespawnernograv, Spawner)
};
// Falls to the ground, and works only while it is out of view.
struct obj_baddiecameraspawner : Spawner {
  KIND(obj_baddiecameraspawner, Spawner)
};
// Brings bombs, unless its room names another `content`.
struct obj_spawner_goblinraid : Spawner {
  KIND(obj_spawner_goblinraid, Spawner)
  obj_spawner_goblinraid() { content = &usual_bomb(); }
};
// Works only in view, and has up to four enemies in the room at a time.
struct obj_agressivebaddiespawner : Spawner {
  KIND(obj_agressivebaddiespawner, Spawner)
};

// ---- Placeholders, which bring one enemy a run -------------------------------------------------

struct Placeholder : Instance {
  KIND(Placeholder, Instance)
  FIELDS(content)
  Kind* content = &usual_enemy();
  enum Alarms { appears };
  Placeholder() { visible = false; }
  void room_start() override;
  void alarm(int which) override;
};
// Brings its enemy when a player walks into an area with the same `trigger`.
struct obj_supriseenemy : Placeholder {
  KIND(obj_supriseenemy, Placeholder)
  FIELDS(trigger)
  int trigger = 0;
};
struct obj_supriseenemyarea : Instance {
  KIND(obj_supriseenemyarea, Instance)
  TOUCHES(obj_player)
  FIELDS(trigger)
  int trigger = 0;
  void create() override;
  void room_start() override;
  void touch(obj_player&);
};
// Brings its enemy in pizza time.
struct obj_escapeenemy : Placeholder {
  KIND(obj_escapeenemy, Placeholder)
  void room_start() override;
};
