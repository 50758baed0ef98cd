#pragma once
// The last fight on the tower's roof, and ways to get to each of its rounds without playing those before it.

#include "bosses/final/clock.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "frame/utilities.h"
#include "tests/bosses/waits.h"

inline constexpr int full_bar = 8;  // pips, and hits of the clock and of the keeper

struct LastFight : testing::Test {
  Stage stage{room_named("boss_zerodizaz")};

  void wait_for(int at_most, const std::function<bool()>& happens,
                const std::source_location& here = std::source_location::current()) {
    run_until(stage, happens, [] {}, at_most, here);
  }
  // The clock walks about once the chef has come up and has looked at it.
  obj_zerodizazboss& wait_for_clock() {
    wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
    return stage.find<obj_zerodizazboss>();
  }
  // Begins the second round, in which the keeper fights with what he has in his coat.
  obj_zerodizazboss_p2& begin_with_keeper() {
    auto& keeper = make<obj_zerodizazboss_p2>(480, 190);
    remove(stage.find<obj_zerodizazboss>());
    wait_for(900, [&] { return keeper.state == states::walk; });
    return keeper;
  }
  // Ends the clock's round as soon as it has begun, so that another can be tried.
  void send_clock_off() { remove(wait_for_clock()); }
  static void throw_at(const Instance& target, obj_baddie& missile) {
    missile.state = states::stun;
    missile.thrown = true;
    missile.hsp = 10;
    missile.x = target.x;
    missile.y = target.y;
  }
  // Leaves the guard one hit, and leaves him open to a grab.
  static void daze(Boss& guard) {
    guard.elitehit = guard.prevhp = 1;
    guard.flickertime = 0;
    guard.state = states::stun;
    guard.thrown = false;
    guard.stunned = 500;
  }
  static constexpr double reach_of_grab = 110;  // pixels
  // Takes a guard's last hit: the chef grabs and pummels him.
  template <class Guard>
  void beat() {
    wait_for(900, [] { return first<Guard>() && first<Guard>()->state == states::walk; });
    auto& guard = stage.find<Guard>();
    EXPECT_EQ(count<Boss>(), 1);
    daze(guard);
    constexpr double on_free_floor = 300;  // x
    stage.player().state = states::normal;
    stage.player().x = on_free_floor;
    guard.x = on_free_floor + reach_of_grab;
    stage.play("none*3 right+slap right?supergrab");
  }
  // Puts the rider into the chef's hands. The chef whirls him about, or comes down on the ground with him.
  void hold_rider(bool whirls) {
    auto& player = stage.player();
    auto& rider = make<obj_vavevargrabbable>(player.x, player.y);
    rider.state = states::grabbed;
    rider.grabbedby = 1;
    player.baddiegrabbedID = rider;
    player.grabbingenemy = true;
    player.state = whirls ? states::grab : states::superslam;
    player.show(whirls ? player.spr_swingding : player.spr_piledriver);
    player.movespeed = 12;
    player.vsp = 10;
    player.xscale = player.dir = 1;
  }
};
