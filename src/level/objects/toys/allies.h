#pragma once
// The player's allies: a priest with his cross, five warriors, and the rider at war.

#include "level/cycle/run/run.h"
#include "player/core/followers.h"
#include "player/core/player.h"

// ---- The holy cross ----------------------------------------------------------------------------

// The priest. A player who touches him cannot be hurt for five seconds, and kills enemies by his touch.
struct obj_crosspriest : Instance {
  KIND(obj_crosspriest, Instance)
  TOUCHES(obj_player)
  obj_crosspriest();
  void touch(obj_player& player);
  void step() override;
};

// The cross that circles the player during these five seconds.
struct obj_crosspriest_cross : Instance, PartOfLevel {
  KIND(obj_crosspriest_cross, Instance)
  Ref<obj_player> playerid;

  obj_crosspriest_cross();
  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd_}); }

 private:
  double xoffset = 0;  // pixels from the player
  int frames_ = 0;     // since it appeared
  SoundEvent snd_;
};

// ---- Warriors ----------------------------------------------------------------------------------

struct obj_toppinwarriorbutton : Instance {
  KIND(obj_toppinwarriorbutton, Instance)
  FIELDS(toppinwarrior)
  int toppinwarrior = 1;  // number of the warrior that it calls, 1 to 5

  obj_toppinwarriorbutton();
  std::string complaint() const override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
};

// Follows the player, and poses when he taunts. It does not fight.
struct obj_toppinwarrior : obj_followcharacter {
  KIND(obj_toppinwarrior, obj_followcharacter)
  int toppinwarrior = 1;

  bool goes_on() const override;
  void create() override;
  void room_start() override;
  void end_step() override;
  void destroyed() override;

 private:
  int steppy = 20;  // frames until the next cloud of dust
};

// ---- The rat missile ---------------------------------------------------------------------------

// The rider with a missile. He fires once, and the recoil throws him out of the level.
struct obj_vavevar_war : Thing {
  KIND(obj_vavevar_war, Thing)
  obj_vavevar_war();
  void step() override;

 private:
  void fire();
};

struct obj_vavevar_warmissile : Instance {
  KIND(obj_vavevar_warmissile, Instance)
  Ref<obj_baddie> baddieID;

  obj_vavevar_warmissile();
  void step() override;
  void destroyed() override;

 private:
  int frames_ = 0;
};
