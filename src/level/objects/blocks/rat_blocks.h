#pragma once
// Heaps of rats, which are in the way like a wall.

#include "level/cycle/finds/pickup.h"
#include "level/objects/blocks/blocks.h"

struct RatRow;  // what one sort of heap looks like, and what it withstands

// A heap of rats. Runners bounce off it, and most transformed players kill it by their touch.
struct obj_ratblock : Breakable {
  KIND(obj_ratblock, Breakable)
  FIELDS(use_sound)
  enum Alarms { next_sniff };
  static void add_touched_by();  // in place of TOUCHED_BY, which would need all of its partners' headers here
  bool use_sound = true;  // the rats can be heard sniffing
  obj_ratblock();
  void touch(Instance& by) override;
  void create() override {}  // always begins with its first picture, unlike other blocks
  void room_start() override;
  void room_end() override { stop_sniffing(); }
  void clean_up() override { stop_sniffing(); }
  void alarm(int which) override;
  void animation_end() override;
  void bump();                    // shows that a runner has bounced off it
  bool stands_like_pins() const;  // then a tumbling player knocks the rats down, and most forms cannot kill them
  bool breaks_at_touch_of(const Instance& by) const override;
  void shatter() override;

 private:
  const RatRow& row() const;
  void leave_fairy() const;
  bool is_rightmost() const;
  void begin_to_sniff();
  void stop_sniffing();
  SoundEvent sniffsnd;  // only the rightmost heap of a row has one
};
struct obj_ratblock1x1 : obj_ratblock {
  KIND(obj_ratblock1x1, obj_ratblock)
  obj_ratblock1x1();
};
// Rats that are set up like bowling pins.
struct obj_rattumble : obj_ratblock {
  KIND(obj_rattumble, obj_ratblock)
  obj_rattumble();
};
struct obj_rattumble_big : obj_ratblock {
  KIND(obj_rattumble_big, obj_ratblock)
  obj_rattumble_big();
};

// A fairy that follows once touched, and pays `minus` points at a time as long as its `value` is above 0. Each payment
// lowers the value by as much, so that a plain fairy pays once.
struct obj_ratfairy : Pickup {
  KIND(obj_ratfairy, Pickup)
  FIELDS(minus, value)
  enum Alarms { next_payment };
  int minus = 10, value = 1;
  obj_ratfairy();
  void touched_by(obj_player& player) override;
  void alarm(int which) override;
  void step() override;

 private:
  bool caught = false;
  void pay();
};

void bounce_off_rats(obj_player& player);       // runs before the player moves
void scr_ratblock_destroy(obj_player& player);  // runs after the move: kills the rats that the player touches
