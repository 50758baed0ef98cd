#pragma once
// A language for proofs of achievements: the least that earns one, and the nearest misses. Where possible, the real
// sender gives the notice: a notice made by hand would not show that its values are read from the wrong place.
//
// A proof is made of acts. `+` does one act after the other, `*` repeats one:
//
//   {.name = "pal_badbones", .what = "the player is hurt 50 times", .earns = 50 * ouch, .misses = {49 * ouch}}

#include <functional>
#include <set>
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

inline Act keys(const char* script) { return [=](Stage& s) { s.play(script); }; }
inline Act told(Notice type, std::vector<Told> payload = {}) {
  return [=](Stage& s) {
    notification_push(type, payload);
    s.run(1);
  };
}
inline Act in_room(const char* name) {
  return [=](Stage& s) {
    add_room(room_of_terrain(room_named(name), hall));
    remove(s.player());
    go_to_room(room_named(name));
    s.run(2).player().state = states::normal;
  };
}
inline Act saved(const char* section, std::vector<std::string> names, auto value) {
  return [=](Stage&) { for (const std::string& name : names) savesystem().ini_str.set(section, name, value); };
}
inline Act with(auto field, auto value) { return [=](Stage&) { global.*field = value; }; }
inline Act as(int state) { return [=](Stage& s) { s.player().state = state; }; }
const Act level_ends = [](Stage&) { scr_do_rank(); };
const Act tries_again = [](Stage& s) {
  scr_playerreset();
  s.run(1);
};
const Act enters_next_level = [](Stage&) { start_run(); };  // begins a run, too, but leaves the player as he is
const Act panic = with(&Global::panic, true) + with(&Global::fill, 9000);
const Act falls_out = [](Stage& s) {
  s.player().y = 2000;
  s.run(2);
};

inline Act destroyed(Kind& kind) {
  return [&kind](Stage& s) {
    destroy(make(kind, 64, 100));
    s.run(1);
  };
}
// Lets the player meet a thing that appears at this distance from him.
inline Act meets(Kind& kind, double across, double down, const char* then = "none*3") {
  return [=, &kind](Stage& s) {
    const AnyRef thing = make(kind, s.player().x + across, s.player().y + down);
    s.play(then);
    if (thing.exists()) remove(*thing.get());
  };
}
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
inline Act hurt_by(Kind& kind) {
  return Act([&kind](Stage& s) {
    Instance& source = make(kind, 64, -500);
    s.player().scr_hurtplayer(source);
    remove(source);
  }) + recovers;
}
inline Act parries(Kind& kind) { return keys("taunt none") + meets(kind, 20, 0) + recovers; }
const Act blessed = meets(obj_priest::kind, 0, 0) + recovers;
const Act knight = meets(obj_swordstone::kind, 30, 0, "slap none*20") + as(states::knightpep);
// Lets the player meet a T that `prepare` has changed, as a room file would.
template <class T>
Act meets_prepared(std::function<void(T&)> prepare, double across, double down, const char* then = "none*3") {
  return [=](Stage& s) {
    const Ref<T> thing = make<T>(s.player().x + across, s.player().y + down);
    prepare(*thing);
    s.play(then);
    if (thing.exists()) remove(*thing);
  };
}
const Act rolls_as_ball = [](Stage& s) {
  obj_player1& player = s.player();
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  player.movespeed = 10;
};
inline Act combo_of(int count) {
  return [=](Stage& s) {
    global.combo = global.savedcombo = count;
    global.combotime = 1;
    s.run(20);
  };
}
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
};
// For doing `one` thing often enough in a run. One time too few is a miss, also if `other` or a new run follows.
inline Proof counts(const char* name, const char* what, int goal, Act one, Act other = [](Stage&) {}) {
  return {.name = name,
          .what = what,
          .earns = goal * one,
          .misses = {(goal - 1) * one + other, (goal - 1) * one + enters_next_level + one}};
}
// For a run without a `slip`. A slip in an earlier run does not count: what earns the achievement begins with one. Nor
// does a `harmless` act.
inline Proof avoids(const char* name, const char* what, Act slip, Act harmless = [](Stage&) {}) {
  return {.name = name,
          .what = what,
          .earns = slip + recovers + tries_again + recovers + harmless + level_ends,
          .misses = {slip + level_ends, harmless}};
}

inline bool is_earned(const Proof& proof, const Act& act, const std::string& level) {
  Stage s(hall, level);
  savesystem().ini_str_options = {};
  auto& tracker = make<obj_achievementtracker>();
  act(s.run(3));
  tracker.step();
  return achievement_get_struct(proof.name)->unlocked;
}

inline void expect_it_only_in_its_level(const Proof& proof) {
  // The rules of these do not ask for the level, because what they count exists only there.
  static const std::set<std::string> earned_in_any_level = {
      "farm1",   "farm2",   "minigolf1",   "minigolf2", "minigolf3",
      "street1", "street3", "industrial2", "space1",    "kidsparty2"};
  EXPECT_EQ(is_earned(proof, proof.earns, "pinball"), earned_in_any_level.contains(proof.name))
      << proof.name << " in another level: " << proof.what;
}

inline void prove(const std::vector<Proof>& proofs) {
  for (const Proof& proof : proofs) {
    EXPECT_TRUE(is_earned(proof, proof.earns, proof.level)) << proof.name << ": " << proof.what;
    for (std::size_t i = 0; i < proof.misses.size(); ++i)
      EXPECT_FALSE(is_earned(proof, proof.misses[i], proof.level)) << proof.name << ", miss " << i + 1;
    if (!proof.level.empty()) expect_it_only_in_its_level(proof);
  }
}

}  // namespace deeds
