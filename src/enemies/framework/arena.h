#pragma once
// An arena: its gates shut behind the player, and open once he has beaten all its waves. For the rest of the
// run they stay open.

#include <deque>
#include <string>
#include <vector>

#include "enemies/framework/baddie.h"

// Holds the arena's enemies back until their wave comes.
struct obj_arenaspawn : Instance {
  KIND(obj_arenaspawn, Instance)
  // The arena waits for the player, and shows that a round begins. Then each wave comes in, and is fought.
  enum State { waits, roundintro, wavestart, wavefight } state = waits;
  int wave = 0, maxwave = 0;  // the current wave and the last one, counted from 0
  std::vector<Ref<obj_baddie>> baddielist;

  void create() override;
  void room_start() override;
  void step() override;
  void destroyed() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int round_count = 10;  // frames until the first wave, while its number is on the screen
  void hold_back(obj_baddie& enemy);
  void begin();
  void start_wave();
  bool wave_is_beaten() const;
  void end_wave();
};

// A gate that stands open until the player has come in.
struct obj_arenagate : Instance {
  KIND(obj_arenagate, Instance)
  void create() override;
  void step() override;
  void animation_end() override;
  void close() { shall_close = true; }  // as soon as nobody stands in it
  void open();

 private:
  bool shall_close = false;
  AnyRef block_inst;  // the wall that fills the gate while it is shut
};

// Throws out enemies, one after another. `objectlist` names their kinds: commas separate the waves, blanks the
// enemies of a wave.
struct obj_arenadoor : Instance {
  KIND(obj_arenadoor, Instance)
  FIELDS(objectlist)
  std::vector<std::string> objectlist;

  int last_wave() const { return static_cast<int>(objectlist.size()) - 1; }
  void create() override;
  void room_start() override;
  void serve(int wave);  // begins to throw out the enemies of this wave
  bool is_done() const;  // all of them have come out, and it has shut
  enum Alarms { opens };
  void alarm(int which) override;
  void step() override;

 private:
  std::vector<std::deque<Kind*>> waves;  // the kinds that `objectlist` names
  std::deque<Kind*> to_come;             // those of the current wave that are still behind the door
  bool has_let_one_out = false;          // since it has opened
  static constexpr int pause = 10;       // frames for which it stays shut before it opens for an enemy
  bool is_open() const;
};

// Appears in the place of a waiting enemy, and lets it in a second later.
struct obj_arena_pizzaportal : Instance {
  KIND(obj_arena_pizzaportal, Instance)
  Ref<obj_baddie> stored_id;
  void create() override;
  enum Alarms { lets_enemy_in };
  void alarm(int which) override;
  void animation_end() override;
};
