// Gathers the rows of all families, and defines what enemies/framework/breed.h declares: the framework names no kind.

#include "enemies/roster/breeds.h"

#include <stdexcept>

#include "enemies/roster/walkers/slime.h"
#include "frame/added_rows.h"
#include "frame/texts.h"
#include "level/objects/blows/bombs.h"

// Gathered at the first call and then kept, so rows added later are not seen. It holds pointers,
// so the tables must stay in place. Family rows come before added ones and win if both name the
// same kind.
static const std::vector<const Breed*>& breeds() {
  static const std::vector<const Breed*> all = [] {
    std::vector<const Breed*> rows;
    for (const Breeds* family : {&walker_breeds, &thrower_breeds, &charger_breeds, &fighter_breeds, &flyer_breeds,
                                 &trickster_breeds, &set_piece_breeds, &sentry_breeds, &boss_breeds})
      for (const Breed& breed : *family) rows.push_back(&breed);
    for (const Breed& breed : AddedRows<Breed>::all()) rows.push_back(&breed);
    return rows;
  }();
  return all;
}

// The nearest ancestor with a row decides: a kind without its own row that descends from
// obj_fencer gets the fencer's. Without any row the result is a default Breed, static so that the
// reference stays valid.
const Breed& breed_of(const Kind& kind) {
  static constexpr Breed plain;
  for (const Kind* ancestor = &kind; ancestor; ancestor = ancestor->parent)
    for (const Breed* breed : breeds())
      if (breed->kind == ancestor) return *breed;
  return plain;
}

// Finds only kinds that have a row themselves. Unlike `breed_of`, it leaves out descendants that
// merely inherit one.
std::vector<Kind*> breeds_with(bool Breed::*flag) {
  std::vector<Kind*> kinds;
  for (const Breed* breed : breeds())
    if (breed->*flag) kinds.push_back(breed->kind);
  return kinds;
}

static void check_cue(const Cue& cue) {
  // A strike on frame 7 needs 9 frames, 0 to 8, so that it comes before the last.
  const int needed = cue.frame + 2;  // frames count from 0, and attacks end on their last one
  if (cue.look && cue.look->frames < needed)
    throw std::logic_error(concat(cue.look->name, " needs ", needed, " frames for its attack on frame ", cue.frame,
                                  ", and has ", cue.look->frames));
}

void check_that_attacks_strike() {
  for (const Breed* breed : breeds()) {
    check_cue({breed->throws.look, breed->throws.frame});
    for (const Cue& cue : breed->cues) check_cue(cue);
  }
}

Kind& usual_enemy() { return obj_cheeseslime::kind; }
Kind& usual_bomb() { return obj_pizzagoblinbomb::kind; }
