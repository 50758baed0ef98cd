#pragma once
// Acts: what can happen to a player on a stage, as a part of a proof (proofs.h). `+` does one act after the other, and
// `*` repeats one:
//
//   50 * hurt_by(obj_forknight::kind) + level_ends
//
// The real sender gives the notice, where possible: a notice made by hand would not show that its values are read from
// the wrong place.

#include <functional>
#include <string>
#include <vector>

#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "tests/enemies/hall.h"
#include "transformations/priest.h"
#include "transformations/swordstone.h"

namespace proofs {

using enum Notice;
using Act = std::function<void(Stage&)>;

const Act nothing = [](Stage&) {};
inline Act operator+(Act first, Act second) {
  return [=](Stage& s) {
    first(s);
    second(s);
  };
}
inline Act operator*(int times, Act act) {
  return [=](Stage& s) {
    for (int i = 0; i < times; ++i) act(s);
  };
}

// ---- How things stand --------------------------------------------------------------------------

inline Act with_global(auto field, auto value) { return [=](Stage&) { global.*field = value; }; }
const Act panic = [](Stage&) { begin_pizza_time(); };

inline Act saved(const char* section, std::vector<std::string> names, auto value) {
  return [=](Stage&) { for (const std::string& name : names) savesystem().ini_str.set(section, name, value); };
}

// Goes on in a room of this name, which has the terrain of the hall.
inline Act in_room(const char* name) {
  return [=](Stage& s) {
    add_room(room_of_terrain(room_named(name), hall));
    remove(s.player());  // the room brings its own
    go_to_room(room_named(name));
    s.run(2).player().state = states::normal;
  };
}

inline Act in_state(int state) { return [=](Stage& s) { s.player().state = state; }; }
const Act rolls_as_ball = [](Stage& s) {
  obj_player1& player = s.player();
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  player.movespeed = 10;
};

// Ends what an act has left behind: the player stands where he began, unhurt and in his usual form.
const Act recovers = [](Stage& s) {
  obj_player1& player = s.player();
  player.x = player.start_x;
  player.y = player.start_y;
  player.state = states::normal;
  player.sprite = player.spr_idle;
  player.hsp = player.vsp = player.movespeed = player.hurted = 0;
  player.xscale = 1;
  s.run(3);
};

// ---- The course of a run -----------------------------------------------------------------------

const Act level_ends = [](Stage&) { scr_do_rank(); };
const Act tries_again = [](Stage& s) {
  scr_playerreset();
  s.run(1);
};
const Act enters_next_level = [](Stage&) { start_run(); };  // begins a run, too, but leaves the player as he is
const Act falls_out = [](Stage& s) {
  constexpr double below_the_room = 2000;
  s.player().y = below_the_room;
  s.run(2);
};
// A combo ends with this count.
inline Act combo_of(int count) {
  return [=](Stage& s) {
    global.combo = global.savedcombo = count;
    global.combotime = 1;
    s.run(20);
  };
}
inline Act keys(const char* script) { return [=](Stage& s) { s.play(script); }; }
// The achievements are told of something that has not really happened.
inline Act told(Notice type, std::vector<Told> payload = {}) {
  return [=](Stage& s) {
    notification_push(type, payload);
    s.run(1);
  };
}

// ---- Meetings ----------------------------------------------------------------------------------

// A thing is destroyed far from the player.
inline Act destroyed(Kind& kind) {
  return [&kind](Stage& s) {
    destroy(make(kind, 64, 100));
    s.run(1);
  };
}

struct Distance {  // from the player, in pixels
  double right = 0, down = 0;
};
// The player meets a thing that appears at this distance from him. `then` are the keys that he presses.
inline Act meets(Kind& kind, Distance away, const char* then = "none*3") {
  return [=, &kind](Stage& s) {
    const AnyRef thing = make(kind, s.player().x + away.right, s.player().y + away.down);
    s.play(then);
    if (thing.exists()) remove(*thing.get());
  };
}
// The player meets a T that appears where he stands, and that `prepare` has changed, as a room file would.
template <class T>
Act meets_prepared(std::function<void(T&)> prepare, const char* then = "none*3") {
  return [=](Stage& s) {
    const Ref<T> thing = make<T>(s.player().x, s.player().y);
    prepare(*thing);
    s.play(then);
    if (thing.exists()) remove(*thing);
  };
}

inline Act hurt_by(Kind& kind) {
  return Act([&kind](Stage& s) {
    Instance& source = make(kind, 64, -500);
    s.player().scr_hurtplayer(source);
    remove(source);
  }) + recovers;
}
inline Act parries(Kind& kind) { return keys("taunt none") + meets(kind, {.right = 20}) + recovers; }
const Act blessed = meets(obj_priest::kind, {}) + recovers;
const Act draws_sword = meets(obj_swordstone::kind, {.right = 30}, "slap none*20") + in_state(states::knightpep);

}  // namespace proofs
