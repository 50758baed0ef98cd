#pragma once
// Checks that no picture shows another character in the place of the one who is played. The sources of the pictures
// (art/) say who is in them.

#include <algorithm>
#include <map>
#include <set>
#include <string>
#include <string_view>

#include "engine/files.h"
#include "player/core/who_is_played.h"
#include "presentation/hud/television.h"
#include "tests/player/moveset/plays.h"
#include "tools/artist/script.h"

struct PlayedAs {
  const char* name;
  bool prankster = false;  // else the chef
  bool rides = false;      // his rider has taken his place
};
inline constexpr PlayedAs played_prankster{.name = "Prankster", .prankster = true};
inline constexpr PlayedAs others_than_chef[] = {
    played_prankster,
    {.name = "Rider", .rides = true},
    {.name = "PrankstersRider", .prankster = true, .rides = true}};

using Names = std::set<std::string>;
inline const Names nobody;

// Looks each picture up once, because reading the sources takes long.
inline const Names& people_in(Sprite shown) {
  static Script art(files::data("art"));
  static std::map<Sprite, Names> known;
  const auto [entry, is_new] = known.try_emplace(shown);
  if (!is_new) return entry->second;
  const auto row = std::ranges::find(art.rows(), shown->name, &Row::name);
  if (row != art.rows().end()) entry->second = art.people_in(*row);
  return entry->second;
}

// Collects every picture that is drawn during its life.
class Witness {
 public:
  explicit Witness(const PlayedAs& played) : played_(played) { draw::witness = &seen_; }
  ~Witness() { draw::witness = nullptr; }
  bool has_seen(Sprite picture) const { return seen_.contains(picture); }
  // The names of the pictures that show another character in the played one's place: the chef's face on the television
  // while the rider is played, for example.
  Names strangers() const {
    Names names;
    for (const Sprite one : seen_) {
      const Names& people = people_in(one);
      // The chef is always the player. The prankster is also a boss, and may be himself in pictures of other things.
      const bool shows_chef = people.contains("chef");
      const bool shows_prankster_as_player = people.contains("prankster") && is_of_player(one);
      const bool shows_played_one = people.contains(expected_in(one));
      if ((shows_chef || shows_prankster_as_player) && !shows_played_one) names.insert(one->name);
    }
    return names;
  }

 private:
  // The player on the stage, and his face on the television
  static bool is_of_player(Sprite picture) {
    const std::string_view name = picture->name;
    return name.starts_with("spr_player") || name.starts_with("spr_tv");
  }
  const char* expected_in(Sprite picture) const {
    if (played_.rides && is_of_player(picture)) return "rider";
    return played_.prankster ? "prankster" : "chef";
  }

  const PlayedAs& played_;
  std::set<Sprite> seen_;
};

inline void play_as(const PlayedAs& who, Stage& s) {
  cast_chefs(!who.prankster);
  if (who.rides) scr_switchvavevar();
  if (!exists<obj_tv>()) make<obj_tv>();
  s.run(30);
}

// For tests that are played as each of `others_than_chef`
struct PlayedCharacter : testing::TestWithParam<PlayedAs> {
  Names strangers_seen(Stage& s, const std::string& keys) const {
    const Witness witness(GetParam());
    s.play(keys);
    return witness.strangers();
  }
};

struct ThePrankster : testing::Test {
  Stage s{room_named("tower_1")};
  ThePrankster() { play_as(played_prankster, s.run(30)); }
};
