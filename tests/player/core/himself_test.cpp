// Whoever is played, no picture shows another character in his place: on no stage, card or screen. The sources of the
// pictures say who is in them.
#include <map>
#include <set>

#include "devtools/all_rooms.h"
#include "engine/files.h"
#include "frame/room_facts.h"
#include "global.h"
#include "level/culling.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/titlecard.h"
#include "menus/character_select.h"
#include "menus/jukebox.h"
#include "player/core/dispatch.h"
#include "player/core/looks.h"
#include "presentation/hud/television.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"
#include "tools/artist/script.h"

namespace {

struct Played {
  const char* name;
  bool prankster, rides;
};
constexpr Played who_is_played[] = {
    {"Prankster", true, false}, {"Rider", false, true}, {"PrankstersRider", true, true}};
// The forms a rider is tried in; for him the test of the forms skips the others, except "nothing".
constexpr std::string_view rider_takes[] = {"bubble", "rocket", "dustbin", "hen", "barrel"};

using Names = std::set<std::string>;

// Reads the art script once and remembers the answer for each sprite. A sprite without a row there
// stays in the map with an empty set, and so counts as showing nobody.
const Names& people_in(Sprite shown) {
  static Script art(files::data("art"));
  static std::map<Sprite, Names> known;
  auto [found, is_new] = known.try_emplace(shown);
  const auto row = std::ranges::find(art.rows(), shown->name, &Row::name);
  if (is_new && row != art.rows().end()) found->second = art.people_in(*row);
  return found->second;
}

// Collects every picture that is drawn during its life.
class Witness {
 public:
  // `draw::witness` holds one set at a time, so two witnesses must not overlap: the second would
  // take over the drawing, and whichever ends first would stop it for both.
  explicit Witness(const Played& played) : played_(played) { draw::witness = &seen_; }
  ~Witness() { draw::witness = nullptr; }
  bool has_seen(Sprite picture) const { return seen_.contains(picture); }
  // Names the pictures that show somebody else and not the played one. A rider is asked for only
  // in pictures of the player and the television; elsewhere his chef or prankster will do. A chef
  // counts as somebody else in any picture, the prankster only in those two groups. So for
  // "PrankstersRider" a `spr_player` picture with the prankster alone is reported, but a picture
  // of another group with him is not.
  Names others() const {
    Names names;
    for (const Sprite one : seen_) {
      const std::string_view name = one->name;
      const bool stands_for_him = name.starts_with("spr_player") || name.starts_with("spr_tv");
      const char* himself = played_.rides && stands_for_him ? "rider" : played_.prankster ? "prankster" : "chef";
      const Names& people = people_in(one);
      const bool is_another = people.contains("chef") || (stands_for_him && people.contains("prankster"));
      if (is_another && !people.contains(himself)) names.insert(one->name);
    }
    return names;
  }

 private:
  const Played& played_;
  std::set<Sprite> seen_;
};

void play_as(const Played& who, Stage& s) {
  cast_chefs(!who.prankster);
  if (who.rides) scr_switchvavevar();
  // Without a television its pictures would never be drawn, and so never checked.
  if (!exists<obj_tv>()) make<obj_tv>();
  // The change of character is over before a witness starts to look.
  s.run(30);
}

struct Always : testing::TestWithParam<Played> {
  // Counts just the pictures drawn during these keys: the witness leaves when the function
  // returns.
  Names others_seen(Stage& s, const std::string& keys) const {
    const Witness witness(GetParam());
    s.play(keys);
    return witness.others();
  }
};

TEST_P(Always, ShowsThePlayedCharacterInEveryForm) {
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
    // The hurt needs a culprit. One far outside the hall does not get in his way.
    s.player().scr_hurtplayer(make<obj_solid>(-500, 0));
    EXPECT_EQ(others_seen(s, "none*100"), Names()) << form << ", hurt";
    s.player().y = room_height() + 400;
    EXPECT_EQ(others_seen(s, "none*150"), Names()) << form << ", from a pit";
  }
}

TEST_P(Always, ShowsThePlayedCharacterAtTheExitAndOnTheRankScreen) {
  Stage s(room_named("entrance_1"));
  play_as(GetParam(), s);
  s.play("right*60 left*90");
  // The gate is used as at the end of an escape, with a level to save and time left.
  global.leveltosave = "entrance";
  global.panic = true;
  global.fill = 4000;
  s.player().x = s.find<obj_exitgate>().x;
  EXPECT_EQ(others_seen(s, "none*10 up none@rank_room"), Names());
  // The first witness is gone by now, so this one may take its place for the rank screen.
  const Witness on_the_screen(GetParam());
  s.run(400);
  EXPECT_EQ(on_the_screen.others(), Names());
  // Both riders have the picture ending in R, whoever sits there; only the prankster on foot has
  // N.
  const char* whose = GetParam().rides ? "R" : "N";
  EXPECT_TRUE(on_the_screen.has_seen(sprite_named(concat(spr_rank_pose_waiting->name, whose))));
}

TEST_P(Always, ShowsThePlayedCharacterInEveryState) {
  for (int state = 0; state <= states::lapghostwait; ++state) {
    const bool beyond_him = GetParam().rides && traits_of(state) & traits::a_form;  // see rider_takes
    if (!has_script(state) || beyond_him) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    s.player().state = state;
    EXPECT_EQ(others_seen(s, "none*5 right*30 up*3 none*60"), Names()) << state;
  }
}

// Doors, rides, weapons, enemies, and everything else that can take hold of the player
TEST_P(Always, ShowsThePlayedCharacterWithEverythingThatTouchesHim) {
  // Asks the touch table of each kind whether the player is a partner in it, so a new kind is
  // tried without being listed here.
  const auto touches_him = [](const TouchRow& row) { return obj_player1::kind.is(*row.partner); };
  for (Kind* kind : all_kinds()) {
    const std::string_view name = kind->name;  // "OLD": from earlier plans
    const bool is_there = name.starts_with("obj_") && !name.ends_with("OLD") && !kind->is(obj_player::kind) &&
                          name != "obj_vavazuzclone";  // a copy of the chef, whoever is played
    if (!is_there || std::ranges::none_of(kind->touches, touches_him)) continue;
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    make(*kind, s.player().x + 60, s.player().y);
    EXPECT_EQ(others_seen(s, "none*5 right*30 up*3 none*60"), Names()) << kind->name;
  }
}

INSTANTIATE_TEST_SUITE_P(Played, Always, testing::ValuesIn(who_is_played),
                         [](const auto& info) { return info.param.name; });

// ---- The whole game ----------------------------------------------------------------------------

constexpr const Played& prankster = who_is_played[0];

struct ThePrankster : testing::Test {
  Stage s{room_named("tower_1")};
  ThePrankster() { play_as(prankster, s.run(30)); }
};

// Everything that sleeps in the room is woken. Bosses get time for their fight.
TEST_F(ThePrankster, FindsNoChefInAnyRoom) {
  for (Room room : scr_getallrooms()) {
    if (!room_loads(room)) continue;
    // The last room may have left him in some other state.
    s.player().state = states::normal;
    go_to_room(room);
    s.run(2);
    // The culling goes first, so that it can't put the woken ones back to sleep.
    destroy_all<obj_cullingsystem>();
    // Walks over a copy of the list, since waking may change the list itself.
    for (Instance* one : std::vector(Instance::kind.members)) wake(*one);
    const Witness witness(prankster);
    s.run(facts_of(room).boss ? 900 : 20);
    EXPECT_EQ(witness.others(), Names()) << room.name();
  }
}

TEST_F(ThePrankster, DancesToTheJukebox) {
  go_to_room(room_named("tower_soundtest"));
  s.run(5);
  s.player().x = s.find<obj_soundtest_pause>().x;
  const Witness witness(prankster);
  s.play("none*10 up none*60");
  EXPECT_EQ(witness.others(), Names());
  // Proves that he danced at all; without the dance, an empty list of others would say nothing
  // about it.
  EXPECT_TRUE(witness.has_seen(spr_playerN_breakdance));
}

TEST_F(ThePrankster, FindsNoChefOnAnyScreen) {
  const Witness witness(prankster);
  // Goes down `entry` times and confirms, so `open(0)` takes the entry that is already chosen.
  const auto open = [this](int entry) {
    while (entry--) s.play("down none*3");
    s.play("jump none*20");
  };
  s.play("start none*30");
  open(1);
  for (int page = 0; page < 4; ++page) open(page), s.play("slap none*20");
  open(4), open(3), s.play("none*150");  // the extras, and the credits
  EXPECT_EQ(witness.others(), Names());
  // These two show that the keys really led to the pause menu and to the credits.
  EXPECT_TRUE(witness.has_seen(spr_pause_cursorN));
  EXPECT_TRUE(witness.has_seen(spr_creditsN));
}

TEST_F(ThePrankster, IsOnTheCardsForLevelsAndOutfits) {
  const Witness witness(prankster);
  // Both cards are up during the same 60 frames, so one witness sees them both.
  show_new_clothes(3);
  make<obj_titlecard>().titlecard_sprite = spr_titlecard;
  s.run(60);
  EXPECT_EQ(witness.others(), Names());
  EXPECT_TRUE(witness.has_seen(spr_titlecardN) && witness.has_seen(spr_newclothesN));
}

}  // namespace
