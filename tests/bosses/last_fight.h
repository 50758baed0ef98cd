#pragma once
// The last fight on the tower's roof, and ways to get to each of its rounds without playing those before it.

#include "bosses/final/clock.h"
#include "bosses/final/showman.h"
#include "tests/stage.h"

inline constexpr int full_bar = 8;  // pips, and hits of the clock and of the keeper

struct LastFight : testing::Test {
  Stage stage{room_named("boss_zerodizaz")};
  static constexpr int longest_scene = 1500;  // frames

  // Plays on until something happens, which may take so many frames. `wait_for` has time for any scene of the fight.
  void within(int frames, const std::function<bool()>& happens, const Here& here = Here::current()) {
    run_until(stage, happens, frames, [] {}, here);
  }
  void wait_for(const std::function<bool()>& happens, const Here& here = Here::current()) {
    within(longest_scene, happens, here);
  }
  // Waits until a boss or the rider has made his entrance, and walks about.
  template <class T>
  T& wait_for_entrance(const Here& here = Here::current()) {
    wait_for([] { return first<T>() && first<T>()->state == states::walk; }, here);
    return stage.find<T>();
  }

  // Begins the second round, in which the keeper fights with what he has in his coat.
  obj_zerodizazboss_p2& begin_with_keeper() {
    make<obj_zerodizazboss_p2>(480, 190);
    remove(stage.find<obj_zerodizazboss>());
    return wait_for_entrance<obj_zerodizazboss_p2>();
  }
  // Ends the clock's round as soon as it has begun, so that another can be tried.
  void send_clock_off() { remove(wait_for_entrance<obj_zerodizazboss>()); }

  static void throw_at(const Instance& target, obj_baddie& missile) {
    missile.state = states::stun;
    missile.thrown = true;
    missile.hsp = 10;
    missile.x = target.x;
    missile.y = target.y;
  }
  static constexpr double reach_of_grab = 110;  // pixels
  // Leaves a guard one hit, which the chef takes: he grabs the dazed guard, and pummels him.
  template <class Guard>
  void beat() {
    auto& guard = wait_for_entrance<Guard>();
    EXPECT_EQ(count<Boss>(), 1);
    guard.leave_hits(1);
    guard.flickertime = 0;
    guard.state = states::stun;
    guard.thrown = false;
    guard.stunned = 500;
    constexpr double on_free_floor = 300;  // x
    stage.player().state = states::normal;
    stage.player().x = on_free_floor;
    guard.x = on_free_floor + reach_of_grab;
    stage.play("none*3 right+slap right?supergrab");
  }
};
