// Whatever happens, no picture shows another character in the place of the played one. witness.h has the fixtures
// `PlayedCharacter` and `ThePrankster`, and what they see; givers.h has the forms.

#include "frame/solids.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/titlecard.h"
#include "menus/jukebox.h"
#include "presentation/hud/unlock_card.h"
#include "sprites.h"
#include "tests/player/core/witness.h"
#include "tests/transformations/givers.h"

namespace {

// What this character can become. "nothing" is no form.
std::vector<std::string_view> forms_of(const PlayedAs& who) {
  if (who.rides) return {"nothing", "barrel", "hen", "rocket", "dustbin", "bubble"};
  std::vector<std::string_view> forms = {"nothing"};
  for (const Giver& giver : givers) forms.push_back(giver.form);
  for (const WornForm& worn : worn_forms)
    if (worn.form != "rider") forms.push_back(worn.form);
  return forms;
}

TEST_P(PlayedCharacter, IsShownInEveryForm) {
  const char* moves =  // a walk, a jump, a grab, a low gap, a taunt, a run and an uppercut
      "right*30 right+jump*12 right slap right*30 down*20 taunt none*40 right+attack*90 up+slap none*20";
  for (const std::string_view form : forms_of(GetParam())) {
    Stage s(hall_of(200, 40));
    play_as(GetParam(), s.run(3));
    give(s, form);
    EXPECT_EQ(strangers_seen(s, moves), nobody) << form;
    s.player().scr_hurtplayer(make<obj_solid>(-500, 0));  // any thing can be the source of a hit
    EXPECT_EQ(strangers_seen(s, "none*100"), nobody) << form << ", hurt";
    s.player().y = room_height() + 400;  // below the room
    EXPECT_EQ(strangers_seen(s, "none*150"), nobody) << form << ", from a pit";
  }
}

TEST_P(PlayedCharacter, IsShownAtTheExitAndOnTheRankScreen) {
  const PlayedAs& who = GetParam();
  Stage s(room_named("entrance_1"));
  play_as(who, s);
  s.play("right*60 left*90");
  global.leveltosave = "entrance";
  global.panic = true;
  global.fill = 4000;  // time that is left: more than this test takes
  s.player().x = s.find<obj_exitgate>().x;
  EXPECT_EQ(strangers_seen(s, "none*10 up none@rank_room"), nobody);
  const Witness on_rank_screen(who);
  s.run(400);
  EXPECT_EQ(on_rank_screen.strangers(), nobody);
  const char* whose = who.rides ? "R" : "N";
  EXPECT_TRUE(on_rank_screen.has_seen(sprite_named(concat(spr_rank_pose_waiting->name, whose))));
}

INSTANTIATE_TEST_SUITE_P(Each, PlayedCharacter, testing::ValuesIn(others_than_chef),
                         [](const auto& info) { return info.param.name; });

// ---- Outside the levels ------------------------------------------------------------------------

TEST_F(ThePrankster, DancesToTheJukebox) {
  go_to_room(room_named("tower_soundtest"));
  s.run(5);
  s.player().x = s.find<obj_soundtest_pause>().x;
  const Witness witness(played_prankster);
  s.play("none*10 up none*60");
  EXPECT_EQ(witness.strangers(), nobody);
  EXPECT_TRUE(witness.has_seen(spr_playerN_breakdance));
}

TEST_F(ThePrankster, FindsNoChefOnAnyScreen) {
  const Witness witness(played_prankster);
  // Places in the menus, from 0 on. In that of the options, the extras come after the pages.
  constexpr int options = 1, pages_of_options = 4, extras = pages_of_options, credits = 3;
  const auto open = [this](int entry) {
    for (; entry > 0; --entry) s.play("down none*3");
    s.play("jump none*20");
  };
  s.play("start none*30");
  open(options);
  for (int page = 0; page < pages_of_options; ++page) {
    open(page);
    s.play("slap none*20");  // back to the options
  }
  open(extras);
  open(credits);
  s.play("none*150");
  EXPECT_EQ(witness.strangers(), nobody);
  EXPECT_TRUE(witness.has_seen(spr_pause_cursorN));
  EXPECT_TRUE(witness.has_seen(spr_creditsN));
}

TEST_F(ThePrankster, IsOnTheCardsForLevelsAndOutfits) {
  const Witness witness(played_prankster);
  show_new_clothes(3);
  make<obj_titlecard>().titlecard_sprite = spr_titlecard;
  s.run(60);
  EXPECT_EQ(witness.strangers(), nobody);
  EXPECT_TRUE(witness.has_seen(spr_titlecardN));
  EXPECT_TRUE(witness.has_seen(spr_newclothesN));
}

}  // namespace
