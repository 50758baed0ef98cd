/*
 * Follows a level's title card through its phases: it darkens, clears, plays its tune and finally
 * fades into the level. The tests count frames up to the last one before a change and then run one
 * more, so a change that comes too early fails as well as one that comes late.
 */
#include "level/objects/passages/titlecard.h"

#include "level/objects/passages/fade.h"
#include "tests/level/objects/visit.h"

namespace {

struct TitleCard : testing::Test {
  Stage stage{{"P...", "####"}};
  TitleCard() { add_room(room_of_terrain(room_named("entrance_1"), {"P...", "####"})); }

  // Shows the card of that level.
  obj_titlecard& show(const char* music) {
    stage.player().targetRoom = room_named("entrance_1");
    auto& card = make<obj_titlecard>();
    card.title_music = music;
    return card;
  }
};

TEST_F(TitleCard, AppearsInTheDarkAndPlaysItsTuneOnceItIsBright) {
  const auto& card = show("event:/music/w1/entrancetitle");
  constexpr int fade = 10;  // frames
  stage.run(fade - 1);
  EXPECT_EQ(card.phase, card.darkens);
  stage.run(1);
  EXPECT_EQ(card.phase, card.clears);
  stage.run(fade);
  EXPECT_EQ(card.phase, card.plays);
}

TEST_F(TitleCard, StaysAsLongAsItsTuneAndLeadsIntoTheLevel) {
  const struct {
    const char* music;
    int frames;
  } cases[] = {{.music = "event:/music/w1/entrancetitle", .frames = 180},
               {.music = "event:/music/secretworldtitle", .frames = 240}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.music);
    const auto& card = show(c.music);
    // The time is counted from the end of the darkening: with 180 frames, no fade may exist after
    // 179, and one must after the next.
    run_until(stage, [&] { return card.phase != card.darkens; });
    stage.run(c.frames - 1);
    EXPECT_FALSE(exists<obj_fadeout>());
    stage.run(1);
    EXPECT_TRUE(exists<obj_fadeout>());
    run_until(stage, [] { return current_room() == "entrance_1" && !exists<obj_fadeout>(); });
    stage.enter("stage");
  }
}

}  // namespace
