// Whoever is played, nobody else's picture stands for him: neither on the stage nor on the television.
#include <map>
#include <set>

#include "engine/files.h"
#include "level/cycle/hub/gates.h"
#include "menus/character_select.h"
#include "player/core/looks.h"
#include "presentation/hud/television.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"
#include "tools/artist/script.h"

namespace {

struct Played {
  const char* name;
  bool second, rides;
};
constexpr Played who_is_played[] = {{"Prankster", true, false}, {"Rider", false, true}};
constexpr std::string_view rider_takes[] = {"bubble", "rocket", "dustbin", "hen", "barrel"};

// By what the sources say that is drawn
std::set<std::string> people_in(Sprite shown) {
  static Script art(files::data("art"));
  static std::map<Sprite, std::set<std::string>> known;
  auto [found, is_new] = known.try_emplace(shown);
  const auto row = std::ranges::find(art.rows(), shown->name, &Row::name);
  if (is_new && row != art.rows().end()) found->second = art.people_in(*row);
  return found->second;
}
bool is_somebody_else(Sprite shown, const obj_player& player) {
  const auto people = people_in(shown);
  return people.contains("chef") && !people.contains(player.isvavevar ? "rider" : "prankster");
}

using Names = std::set<std::string>;
struct Witness {
  std::set<Sprite> seen;
  Witness() { draw::witness = &seen; }
  ~Witness() { draw::witness = nullptr; }
};
Names others_seen(Stage& s, const std::string& keys) {
  const Witness witness;
  s.play(keys);
  Names names;
  for (const Sprite one : witness.seen)
    if (is_somebody_else(one, s.player())) names.insert(one->name);
  return names;
}

void play_as(const Played& who, Stage& s) {
  cast_chefs(!who.second);
  if (who.rides) scr_switchvavevar();
  make<obj_tv>();
  s.run(30);
}

struct Always : testing::TestWithParam<Played> {};
TEST_P(Always, HimselfInEveryForm) {
  std::vector<std::string_view> forms = {"nothing"};
  for (const Giver& giver : givers) forms.push_back(giver.form);
  for (const Outfit& outfit : outfits)
    if (outfit.form != "rider") forms.push_back(outfit.form);
  for (const std::string_view form : forms) {
    if (GetParam().rides && form != "nothing" && !std::ranges::count(rider_takes, form)) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    give(s, form);
    const char* moves =
        "right*30 right+jump*12 right slap right*30 down*20 taunt none*40 right+attack*90 up+slap none*20";
    EXPECT_EQ(others_seen(s, moves), Names()) << form;
    s.player().scr_hurtplayer(make<obj_solid>(-500, 0));
    EXPECT_EQ(others_seen(s, "none*100"), Names()) << form << ", hurt";
    s.player().y = room_height() + 400;
    EXPECT_EQ(others_seen(s, "none*150"), Names()) << form << ", from a pit";
  }
}

TEST_P(Always, HimselfThroughTheExitAndOnTheRankScreen) {
  Stage s(room_named("entrance_1"));
  play_as(GetParam(), s);
  s.play("right*60 left*90");
  global.leveltosave = "entrance";
  global.panic = true;
  global.fill = 4000;
  s.player().x = s.find<obj_exitgate>().x;
  EXPECT_EQ(others_seen(s, "none*10 up none@rank_room"), Names());
  const Witness on_the_screen;
  s.run(400);
  const std::string pose = spr_rank_pose_waiting->name;
  EXPECT_TRUE(on_the_screen.seen.contains(sprite_named(pose + (GetParam().rides ? "R" : "N"))));
  EXPECT_FALSE(on_the_screen.seen.contains(spr_rank_pose_waiting));
}

INSTANTIATE_TEST_SUITE_P(Played, Always, testing::ValuesIn(who_is_played),
                         [](const auto& info) { return info.param.name; });

}  // namespace
