#include "level/objects/passages/titlecard.h"

#include "level/objects/passages/fade.h"
#include "tests/stage.h"

static int frames_of_a_card(const char* music) {
  Stage stage({"P...", "####"});
  add_room(room_of_terrain(room_named("entrance_1"), {"P...", "####"}));
  stage.player().targetRoom = room_named("entrance_1");
  auto& card = make<obj_titlecard>();
  card.title_music = music;
  stage.run(9);
  EXPECT_FALSE(card.start);
  stage.run(1);
  EXPECT_TRUE(card.start);
  stage.run(10);
  EXPECT_TRUE(card.music);
  for (int frames = 10; frames < 1000; ++frames, stage.run(1))
    if (exists<obj_fadeout>() || current_room() == "entrance_1") return frames;
  return -1;
}

TEST(TitleCard, StaysForThreeSecondsOrFourAndLeadsIntoTheLevel) {
  EXPECT_EQ(frames_of_a_card("event:/music/w1/entrancetitle"), 180);
  EXPECT_EQ(frames_of_a_card("event:/music/secretworldtitle"), 240);
}
