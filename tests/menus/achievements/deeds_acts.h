#pragma once
// A language for proofs of achievements: the least that earns one, and the nearest misses. Where possible, the real
// sender gives the notice: a notice made by hand would not show that its values are read from the wrong place.
//
// A proof is made of acts, which are things that happen on a stage. `+` does one act after the other, `*` repeats one:
//
//   {.name = "pal_badbones", .what = "the player is hurt 50 times", .earns = 50 * ouch, .misses = {49 * ouch}}
//
// `prove` tries out what earns the achievement, and each miss, which must not.

#include <functional>
#include <string>
#include <vector>

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "menus/achievements/achievements.h"
#include "sprites.h"
#include "tests/enemies/hall.h"
#include "transformations/knight.h"
#include "transformations/priest.h"

namespace deeds {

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
constexpr int plenty_of_time = 9000;
const Act panic = with_global(&Global::panic, true) + with_global(&Global::fill, plenty_of_time);

inline Act saved(const char* section, std::vector<std::string> names, auto value) {
  return [=](Stage&) { for (const std::string& name : names) savesystem().ini_str.set(section, name, value); };
}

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
  s.player().y = 2000;
  s.run(2);
};
inline Act combo_of(int count) {
  return [=](Stage& s) {
    global.combo = global.savedcombo = count;
    global.combotime = 1;
    s.run(20);
  };
}
inline Act keys(const char* script) { return [=](Stage& s) { s.play(script); }; }
inline Act told(Notice type, std::vector<Told> payload = {}) {
  return [=](Stage& s) {
    notification_push(type, payload);
    s.run(1);
  };
}

// ---- Meetings ----------------------------------------------------------------------------------

inline Act destroyed(Kind& kind) {
  return [&kind](Stage& s) {
    destroy(make(kind, 64, 100));
    s.run(1);
  };
}

struct Distance {  // from the player, in pixels
  double right = 0, down = 0;
};
// Lets the player meet a thing that appears at this distance from him. `then` are the keys that he presses.
inline Act meets(Kind& kind, Distance away, const char* then = "none*3") {
  return [=, &kind](Stage& s) {
    const AnyRef thing = make(kind, s.player().x + away.right, s.player().y + away.down);
    s.play(then);
    if (thing.exists()) remove(*thing.get());
  };
}
// Lets the player meet a T that appears where he stands, and that `prepare` has changed, as a room file would.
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

// ---- Proofs ------------------------------------------------------------------------------------

// The level of an achievement such as "entrance1". The others have none.
inline std::string level_in(const std::string& achievement) {
  const std::string level = achievement.substr(0, achievement.find_first_of("123"));
  return level_named(level) ? level : "";
}

struct Proof {
  std::string name;                    // of the achievement
  std::string what;                    // earns it, for the reader of a failure
  std::string level = level_in(name);  // in which it is tried
  Act earns;
  std::vector<Act> misses = {};  // each is tried by itself, and must not earn it
  bool in_any_level = false;     // its rule does not ask for the level, because what it counts exists only there
};
inline Proof in_any_level(Proof proof) {
  proof.in_any_level = true;
  return proof;
}

// For doing `one` thing often enough in a run. One time too few is a miss, also if a new run follows, or an act that is
// `not_counted`. That is a field, so that a call reads: counts(..., {.not_counted = sneezes}).
struct Besides {
  Act not_counted = nothing;
};
inline Proof counts(const char* name, const char* what, int goal, Act one, Besides besides = {}) {
  return {.name = name,
          .what = what,
          .earns = goal * one,
          .misses = {(goal - 1) * one + besides.not_counted, (goal - 1) * one + enters_next_level + one}};
}

// For a run without a `slip`. A slip in an earlier run does not count: what earns the achievement begins with one. Nor
// does an act that is `allowed`: avoids(..., {.allowed = sneezes}).
struct But {
  Act allowed = nothing;
};
inline Proof avoids(const char* name, const char* what, Act slip, But but = {}) {
  return {.name = name,
          .what = what,
          .earns = slip + tries_again + recovers + but.allowed + level_ends,
          .misses = {slip + level_ends, but.allowed}};
}

inline bool is_earned(const Proof& proof, const Act& act, const std::string& level) {
  Stage s(hall, level);
  savesystem().ini_str_options = {};
  auto& tracker = make<obj_achievementtracker>();
  act(s.run(3));
  tracker.step();
  return achievement_get_struct(proof.name)->unlocked;
}

inline void prove(const std::vector<Proof>& proofs) {
  const std::string another_level = "pinball";
  for (const Proof& proof : proofs) {
    EXPECT_TRUE(is_earned(proof, proof.earns, proof.level)) << proof.name << ": " << proof.what;
    for (std::size_t i = 0; i < proof.misses.size(); ++i)
      EXPECT_FALSE(is_earned(proof, proof.misses[i], proof.level)) << proof.name << ", miss " << i + 1;
    if (proof.level.empty()) continue;
    EXPECT_EQ(is_earned(proof, proof.earns, another_level), proof.in_any_level)
        << proof.name << " in another level: " << proof.what;
  }
}

}  // namespace deeds
