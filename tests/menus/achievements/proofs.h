#pragma once
// Proofs of achievements. Each has the least that earns one, and the nearest misses, which must not. Both are acts, see
// acts.h:
//
//   {.name = "pal_badbones", .what = "the player is hurt 50 times", .earns = 50 * ouch, .misses = {49 * ouch}}

#include <string>
#include <vector>

#include "frame/savesystem.h"
#include "level/cycle/levels.h"
#include "menus/achievements/achievements.h"
#include "tests/menus/achievements/acts.h"

namespace proofs {

// The level of an achievement such as "entrance1". The others have none.
inline std::string level_in(const std::string& achievement) {
  const std::string level = achievement.substr(0, achievement.find_first_of("123"));
  return level_named(level) ? level : "";
}

struct Proof {
  std::string name;                    // of the achievement
  std::string what;                    // what earns it, in words that a failure shows
  std::string level = level_in(name);  // in which it is tried
  Act earns;
  std::vector<Act> misses = {};  // each is tried by itself
  bool in_any_level = false;     // its rule does not ask for the level, because what it counts exists only there
};
inline Proof in_any_level(Proof proof) {
  proof.in_any_level = true;
  return proof;
}

// An achievement for doing `one` thing `goal` times in a run. One time too few is a miss, also if an act follows that
// looks alike but is `not_counted`, or if the last time falls into the next run.
inline Proof counts(const char* name, const char* what, int goal, Act one, Act not_counted = nothing) {
  return {.name = name,
          .what = what,
          .earns = goal * one,
          .misses = {(goal - 1) * one + not_counted, (goal - 1) * one + enters_next_level + one}};
}

// An achievement for a run without a `slip`. A slip in an earlier run does not spoil it, nor does an act that is
// `allowed`.
inline Proof avoids(const char* name, const char* what, Act slip, Act allowed = nothing) {
  return {.name = name,
          .what = what,
          .earns = slip + tries_again + recovers + allowed + level_ends,
          .misses = {slip + level_ends, allowed}};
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

}  // namespace proofs
