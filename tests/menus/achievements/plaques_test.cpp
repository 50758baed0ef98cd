// The plaques on the walls of the tower's galleries: their medals and captions.
#include <set>

#include "frame/languages.h"
#include "level/objects/passages/doors.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/captioned.h"
#include "sprites.h"
#include "tests/menus/sitting.h"

namespace {

struct Plaques : Sitting {
  // Gives null if no plaque of that name hangs in the current room. One test relies on this for a
  // plaque that should be absent; the others use the result unchecked, so their names must hang in
  // the room they entered.
  static obj_achievementviewer* plaque(const char* name) {
    for (auto& one : all<obj_achievementviewer>())
      if (one.achievement == name) return &one;
    return nullptr;
  }
  // The achievements whose captions are on the screen
  static std::vector<std::string> captions() {
    std::vector<std::string> shown;
    // A plaque shows its caption while its `collision` is set, so this flag stands for what the
    // player can read.
    for (const auto& one : all<obj_achievementviewer>())
      if (one.collision) shown.push_back(one.achievement);
    return shown;
  }
  static void enter(const char* room, const char* door) {
    // The door has to be set before the room changes, because it decides where the player arrives.
    // The 30 frames after that let the room start and its plaques settle.
    player().targetDoor = door;
    go_to_room(room_named(room));
    play("none*30");
  }
};

// Frames of the sheets of medals. After its medals a sheet has dark copies of them, for those that are still to be won.
constexpr int farm1 = 2, dark_farm3 = 3, dark_farm1 = 5;  // of three medals
// A dark copy comes as many frames after its medal as the sheet has medals: 1 + 5 = 6 here, and 2
// + 3 = 5 for farm1 above.
constexpr int vigilante = 1, dark_vigilante = 6;          // of five
// The five pictures have the frames 0 to 4, so the shared dark one is frame 5.
constexpr int dark_rank = 5;                              // of five, with a single dark picture for all

TEST_F(Plaques, ShowTheAchievementsOfTheSlotInPlay) {
  put(1, "[achievements]\nfarm1=1\n");
  begin_in("tower_1");
  enter("tower_cheftask2", "D");
  EXPECT_EQ(plaque("farm1")->frame, farm1);
  EXPECT_EQ(plaque("farm3")->frame, dark_farm3);
  EXPECT_EQ(plaque("sranks2")->frame, dark_rank);
  EXPECT_EQ(plaque("pranks2"), nullptr) << "the highest rank should have a plaque only once it is earned";

  // The save was written for slot 1 alone. The room is entered again so that its plaques start
  // anew with slot 2, where farm1 is not won.
  load_slot(2);
  enter("tower_cheftask2", "D");
  EXPECT_EQ(plaque("farm1")->frame, dark_farm1);
}

TEST_F(Plaques, HideTheirBossUntilHeIsBeaten) {
  put(1, "[w1radav]\nbosskey=1\n");  // the boss of floor 1 has left his key
  begin_in("tower_1");
  enter("tower_cheftask1", "D");
  EXPECT_EQ(plaque("dizirozad")->texttitle, lang_get_value("achievement_dizirozadtitle"));
  enter("tower_cheftask2", "D");
  EXPECT_EQ(plaque("vigilante")->frame, dark_vigilante);
  EXPECT_EQ(plaque("vigilante")->texttitle, lang_get_value("achievement_hiddentitle"));
  // The room is not entered again here: a plaque that already hangs has to change both its picture
  // and its title at the moment of the unlock.
  achievement_unlock("vigilante");
  EXPECT_EQ(plaque("vigilante")->frame, vigilante);
  EXPECT_EQ(plaque("vigilante")->texttitle, lang_get_value("achievement_vigilantetitle"));
}

TEST_F(Plaques, ShowADarkMedalIfThereIsNone) {
  begin_in("tower_1");
  enter("tower_cheftask1", "D");
  // Borrows a plaque and gives it the name of an outfit, which has no medal. `room_start` is
  // called by hand because the plaque has to look up its picture again under the new name.
  auto& misspelt = *plaque("ruin1");
  misspelt.achievement = "pal_garish";
  misspelt.room_start();
  EXPECT_EQ(misspelt.sprite, spr_achievement_srank);
  EXPECT_EQ(misspelt.frame, dark_rank);
}

TEST_F(Plaques, ShowTheirTextsOneAtATimeOnAWalkThroughTheGalleries) {
  begin_in("tower_1");
  std::set<std::string> hung_up;
  // The names come from the tracker's own list, so an achievement added there without a plaque
  // makes this test fail. Those that start with "halloween" are left out.
  for (const auto& [name, name_in_store] : the<obj_achievementtracker>().store_achievements)
    if (!name.starts_with("halloween")) hung_up.insert(name);
  // Everything is earned before the first gallery is entered, since some plaques do not hang there
  // until they are earned, and the doors turn gold.
  for (const std::string& name : hung_up) savesystem().ini_str.set("achievements", name, 1);

  std::set<std::string> read;
  const struct {
    const char *room, *door;
  } galleries[] = {{.room = "tower_cheftask1", .door = "D"},
                   {.room = "tower_cheftask2", .door = "D"},
                   {.room = "tower_cheftask3", .door = "E"},
                   {.room = "tower_cheftask4", .door = "G"},
                   {.room = "tower_cheftask5", .door = "G"}};
  for (const auto& [room, door] : galleries) {
    enter(room, door);
    EXPECT_EQ(the<obj_door>().sprite, spr_cheftaskdoor_gold);
    constexpr int to_the_end = 500;  // frames
    // Walks one frame at a time and looks after each, so that two captions which overlap for a
    // single frame are noticed.
    for (int frame = 0; frame < to_the_end; ++frame) {
      play("right");
      const std::vector<std::string> shown = captions();
      ASSERT_LE(shown.size(), 1u) << "at " << player().x << " in " << room;
      read.insert(shown.begin(), shown.end());
    }
  }
  // `read` is gathered over all five galleries, so it does not matter in which of them a plaque
  // hangs.
  for (const std::string& name : hung_up) EXPECT_TRUE(read.contains(name)) << "never read: " << name;
}

}  // namespace
