// The way past each guard, from the seller in his hall to the lift

#include "level/cycle/hub/elevators.h"
#include "startup.h"
#include "tests/bosses/guards.h"
#include "tests/frame/slot.h"
#include "tests/level/cycle/hub/earn.h"

namespace {

void enter_hall_of(const Guard& guard, Stage& s) {
  restart_room();
  s.run(1);
  const Point door = place_before_arena(guard);
  s.player().x = door.x;
  s.player().y = door.y;
}

// Pays the seller, and goes through the guard's door.
void buy_entry(const Guard& guard, Stage& s) {
  constexpr int toppins_of_five_levels = 25;
  earn(toppins_of_five_levels * dollars_a_toppin);
  enter_hall_of(guard, s);
  buy_door(s);
  s.play("none?normal up none@" + arena(guard).name());
}

// One hit is enough to cost rank and medal.
void win_after_one_hit(const Guard& guard, Stage& s) {
  Fighter bot(s, guard.manners);
  bot.fight(until_boss_comes);
  s.play("left*120");  // down from any platform
  run_until(s, [] { return global.bossplayerhurt; }, ten_minutes);
  global.boss_invincible = true;  // the player loses no more pips
  bot.fight(ten_minutes);
}

// The first press shows all of the rank, and the second one leaves it.
void leave_rank_room(const Guard& guard, Stage& s) {
  ASSERT_EQ(current_room().name(), "rank_room");
  s.play("none*600 jump none*60 jump none?normal");
  EXPECT_EQ(current_room(), hall(guard));
  EXPECT_NEAR(s.player().x, place_before_arena(guard).x, 60);
}

void expect_victory_in_save(const Guard& guard) {
  const std::string rank = saved().text("Ranks", concat("b_", guard.name), "");
  EXPECT_NE(rank, "");
  EXPECT_NE(rank, "p");
  EXPECT_FALSE(saved().flag("achievements", guard.name));
}

void take_lift_upstairs(const Guard& guard, Stage& s) {
  enter_hall_of(guard, s);
  const double lift = place_before(obj_doornexthub::kind, guard).x;
  const char* way = lift < s.player().x ? "left<" : "right>";
  s.play(concat("none*60 ", way, lift, " none*20 up none@", hall(guard), "up"));
}

// Plays either character to the next floor. A restart of the game on the way there changes nothing.
TEST(Guards, AreBeatenOnTheWayUp) {
  for (const Guard& guard : guards)
    for (const char* who : {"P", "N"}) {
      SCOPED_TRACE(concat(guard.name, " against ", who));
      forget_saves();
      Stage s(hall(guard));
      open_slot(s);
      play_as(who, s);
      buy_entry(guard, s);
      win_after_one_hit(guard, s);
      ASSERT_NO_FATAL_FAILURE(leave_rank_room(guard, s));

      wait_for_disk(s);
      start_game_in(hall(guard));
      open_slot(s);
      expect_victory_in_save(guard);
      take_lift_upstairs(guard, s);
    }
}

}  // namespace
