#pragma once
// What the steps of a cutscene (story/cutscene.h) are made of.

#include "frame/utilities.h"
#include "player/core/player.h"
#include "story/cutscene.h"

using Runner = obj_cutscene_handler;

// A step that calls `act` every frame until it returns true.
inline cutscene_step until(std::function<bool(Runner&)> act) {
  return [act](Runner& runner) {
    const bool done = act(runner);
    if (done) runner.cutscene_end_action();
  };
}
// A step that calls `act` once.
inline cutscene_step once(std::function<void(Runner&)> act) {
  return until([act](Runner& runner) {
    act(runner);
    return true;
  });
}

// A step that calls `act` for all instances of a kind, every frame, until it returns true for one of them. Here and in
// `for_all`, those that are no T are left out.
template <class T = Instance, class Act>
cutscene_step until_any(const Kind& kind, Act act) {
  return until([&kind, act](Runner&) {
    bool done = false;
    for (Instance& one : all(kind))
      if (T* fitting = one.as<T>()) done |= act(*fitting);
    return done;
  });
}
// Steps that call `act` once for each: all instances of a kind, all players, or those who take part in the game.
template <class T = Instance, class Act>
cutscene_step for_all(const Kind& kind, Act act) {
  return once([&kind, act](Runner&) {
    for (Instance& one : all(kind))
      if (T* fitting = one.as<T>()) act(*fitting);
  });
}
template <class Act>
cutscene_step for_players(Act act) { return for_all<obj_player>(obj_player::kind, act); }
template <class Act>
cutscene_step for_active_players(Act act) {
  return for_players([act](obj_player& player) {
    if (check_player_coop(player)) act(player);
  });
}

// As `until_any`, for a kind that the room must contain. If it is missing, the step complains and ends: otherwise the
// scene would hold the player for ever.
template <class T, class Act>
cutscene_step until_required(Act act) {
  return until([act](Runner& runner) {
    bool done = !exists<T>();
    if (done) complain(current_room(), ": a cutscene waits for an ", T::kind.name, ", and there is none");
    for (T& one : all<T>()) done |= act(runner, one);
    return done;
  });
}
