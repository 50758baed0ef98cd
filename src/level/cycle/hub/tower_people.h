#pragma once
// The people who live in the tower. None of them speaks, hurts or stands in the way, and some are away at times.

#include "frame/thing.h"
#include "sound/events.h"

struct obj_player;

// Each tenant's looks and absences are a row in tower_people.cpp.
struct Tenant : Thing {
  KIND(Tenant, Thing)
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override;
};

// ---- The rider and his rat, floor by floor (rider_and_rat.cpp) ---------------------------------

// One of the two as they chase each other. The `sprite` tells which: `spr_brickchase` is the rat.
struct obj_gusbrickchase : Tenant {
  KIND(obj_gusbrickchase, Tenant)
  void create() override;
  void step() override;
  void clean_up() override { destroy_sounds({snd, sniffsnd}); }

 private:
  SoundEvent snd, sniffsnd;  // the rider's steps, and the rat's sniffing
  bool steppy = false;       // this round of the animation has raised its puff of dust
  void make_noise();
};

// The two in a fight: a ball of dust that rolls to and fro.
struct obj_gusbrickfightball : Tenant {
  KIND(obj_gusbrickfightball, Tenant)
  enum Alarms { puff_alarm, blow_alarm };
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  double timer = frame_clock.ms();
  void puff();
  void strike();
};

// The two after their fight, in bandages.
struct obj_gusbrickhurt : Tenant { KIND(obj_gusbrickhurt, Tenant) };

// The two in hiding. They tremble until the player looks at them from near by.
struct obj_gusbrickhub : Tenant {
  KIND(obj_gusbrickhub, Tenant)
  void step() override;
};

// The rider, who lets himself down from the ceiling in pizza time.
struct obj_vavevar_kidsparty : Tenant {
  KIND(obj_vavevar_kidsparty, Tenant)
  void create() override;
  void step() override;

 private:
  bool active = false;  // the player has come near, and the rider is on his way down
};

// ---- In the side rooms (side_room_people.cpp) --------------------------------------------------

struct obj_dizirozadvengeful : Tenant { KIND(obj_dizirozadvengeful, Tenant) };  // the painter
struct obj_vigilanteunsure : Tenant { KIND(obj_vigilanteunsure, Tenant) };      // the gunslinger
struct obj_noisevengeful : Tenant { KIND(obj_noisevengeful, Tenant) };          // the prankster
struct obj_skorvtower : Tenant { KIND(obj_skorvtower, Tenant) };                // a guest, who looks at the player
// Somebody in disguise, at Halloween only. The `sprite` tells who is under the sheet.
struct obj_halloweennpc : Tenant { KIND(obj_halloweennpc, Tenant) };

// Takes the place of the tower's slime once he has been killed in this save. At Halloween, his ghost does.
struct obj_zurazi : Tenant {
  KIND(obj_zurazi, Tenant)
  void create() override;
};

// A lady in the cafe, and the gunslinger at her table.
struct obj_radovevacafe : Tenant {
  KIND(obj_radovevacafe, Tenant)
  void draw() override;
};

// The prankster in a washing machine, which hops.
struct obj_noisewashingmachinetower : Tenant {
  KIND(obj_noisewashingmachinetower, Tenant)
  void step() override;
};

// A meatball that rolls about, and is thrown up when the player slams on the floor.
struct obj_meatballtower : Tenant {
  KIND(obj_meatballtower, Tenant)
  bool tossed = false;  // in the air
  void step() override;

 private:
  void toss(const obj_player& player);
};

// A dragon that flies a figure of eight.
struct obj_cheesedragontower : Tenant {
  KIND(obj_cheesedragontower, Tenant)
  void step() override;

 private:
  double timer = frame_clock.ms();
};

// The tailor, who gives an outfit to a player with enough money (tailor.cpp).
struct obj_mrdizade : Tenant {
  KIND(obj_mrdizade, Tenant)
  static constexpr int maxscore = 90;  // dollars that he wants to see. The player keeps them
  bool showmoney = false;              // a player stands before him, and sees the price
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  AnyRef uparrowID;
  void give_outfit();
};
