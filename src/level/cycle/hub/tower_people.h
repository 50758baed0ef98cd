#pragma once
// The people who live in the tower. None of them speaks, hurts or stands in the way, and some are away at times.

#include "frame/thing.h"
#include "sound/events.h"

// Each tenant's looks and absences are a row in tower_people.cpp.
struct Tenant : Thing {
  KIND(Tenant, Thing)
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override;
};
#define TENANT(name) \
  struct name : Tenant { KIND(name, Tenant) };

// ---- The rider and his rat, floor by floor -----------------------------------------------------

// The rider or his rat, who chase each other: its `sprite` tells which.
struct obj_gusbrickchase : Tenant {
  KIND(obj_gusbrickchase, Tenant)
  SoundEvent snd, sniffsnd;
  bool steppy = false;  // this round of the animation has had its puff of dust
  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd, sniffsnd}); }
};

struct obj_gusbrickfightball : Tenant {
  KIND(obj_gusbrickfightball, Tenant)
  enum Alarms { puff_alarm, blow_alarm };
  double timer = 0;  // milliseconds, by which the ball rolls to and fro
  void create() override;
  void alarm(int which) override;
  void step() override;
};

TENANT(obj_gusbrickhurt)

struct obj_gusbrickhub : Tenant {
  KIND(obj_gusbrickhub, Tenant)
  void step() override;
};

// The rider, who lets himself down from the ceiling in pizza time.
struct obj_vavevar_kidsparty : Tenant {
  KIND(obj_vavevar_kidsparty, Tenant)
  bool active = false;
  void create() override;
  void step() override;
};

// ---- In the side rooms -------------------------------------------------------------------------

TENANT(obj_dizirozadvengeful)
TENANT(obj_vigilanteunsure)
TENANT(obj_noisevengeful)
TENANT(obj_skorvtower)
TENANT(obj_halloweennpc)  // is there only at Halloween; its `sprite` tells who is under the sheet
#undef TENANT

// The slime of the tower, once he was killed in this save. He stands there all the same, at Halloween as a ghost.
struct obj_zurazi : Tenant {
  KIND(obj_zurazi, Tenant)
  void create() override;
};

struct obj_radovevacafe : Tenant {
  KIND(obj_radovevacafe, Tenant)
  void draw() override;
};

struct obj_noisewashingmachinetower : Tenant {
  KIND(obj_noisewashingmachinetower, Tenant)
  void step() override;
};

struct obj_meatballtower : Tenant {
  KIND(obj_meatballtower, Tenant)
  bool tossed = false;
  void step() override;
};

struct obj_cheesedragontower : Tenant {
  KIND(obj_cheesedragontower, Tenant)
  double timer = 0;  // milliseconds, by which the dragon flies a figure of eight
  void create() override;
  void step() override;
};

// The tailor, who gives an outfit to a player with enough money.
struct obj_mrdizade : Tenant {
  KIND(obj_mrdizade, Tenant)
  static constexpr int maxscore = 90;  // dollars that the player must have
  bool showmoney = false;
  AnyRef uparrowID;
  void room_start() override;
  void step() override;
  void draw() override;
};
