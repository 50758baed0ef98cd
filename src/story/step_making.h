#pragma once
// What the steps of a cutscene (story/cutscene.h) are made of.

#include "frame/utilities.h"
#include "player/core/player.h"
#include "story/cutscene.h"

using Runner = obj_cutscene_handler;

// Mirrors somebody. A player is mirrored by his own field `xscale`, which leaves his mask as it is.
void face(Instance& who, double scale);
// Moves `who` a share of the way, and returns true once both distances are below `close_enough` pixels.
bool glide(Instance& who, Point to, double factor, double close_enough);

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
// A step that calls `act` once for each instance of a kind.
template <class T = Instance, class Act>
cutscene_step for_all(const Kind& kind, Act act) {
  return once([&kind, act](Runner&) {
    for (Instance& one : all(kind))
      if (T* fitting = one.as<T>()) act(*fitting);
  });
}
