// The tutorial, played. When a change of the moves breaks a room's keys, play it anew:
//   ./play --shot room=tower_tutorial5 door=B at=100,1138 keys="..." out.txt

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/objects/blocks/targets.h"
#include "level/objects/passages/doors.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// From the gate to the pillar, by what each room's grannies say, with all five toppins
constexpr const char* way_in[] = {
    "right>1040 right+jump*20 right?ground right>1190 right+jump*22 right?ground right>1590 right+jump*22 right?ground "
    "right>1850 right+jump*22 right?ground right>2010 right+jump*22 right?ground jump*24 none?ground "
    "right@tower_tutorial2",
    "right>520 right+down>1090 right>1315 up^434 up?normal right>1795 down_650 down?normal right>1930 right+down>2130 "
    "left+down<1900 left<1820 up^434 up?normal right@tower_tutorial3",
    "right>500 right+slap?grab none*20 right>740 right+jump*10 right>900 none?ground slap none*40 right+attack>1300 "
    "right>1700 right+slap*20 right>2125 none*10 up+slap*30 none?ground none*20 jump*24 none?ground jump*24 "
    "none?ground right@tower_tutorial4",
    "right+attack>2200 none?normal right_460 none?ground jump*10 right+jump*14 right_640 none?ground left+attack_900 "
    "left+attack?ground right+attack?machslide right+attack?mach3 right+attack@tower_tutorial5",
    "right+attack>880 right+attack+down>1360 right+attack?climbwall right+attack@tower_tutorial6",
    "right+attack>900 right+attack+up*30 right+up>1300 none?Sjump none?ground right+attack>2250 right+attack+up*30 "
    "right+up>2450 none^330 right+slap right+attack@tower_tutorial7",
    "right+attack none?normal right>640 none*10 jump*15 down_1000 none?normal right>1570 taunt none*30 right>2050 "
    "right+attack@tower_tutorial8",
    "none?normal right>600 right+jump*14 right?ground right>810 right+jump*14 right?ground right>1000 right+jump*14 "
    "right?ground none*5 left<1100 left+jump*14 left?ground left<920 left+jump*14 left?ground left<730 left+jump*14 "
    "left?ground left<270 right>560 none*10 jump*14 up+slap*30 none?ground none*20 right>650 right+jump*14 "
    "right?ground right>845 right+jump*14 right?ground right>1035 right+jump*14 right?ground right>1200 none*10 "
    "jump*24 none?ground right@tower_tutorial9",
    "right>450 none*40 right+slap?grab none*20 slap none*60 right>800 right+jump*24 right>1480 right+slap?grab none*20 "
    "right>1710 none*20 up+slap up*60 right>2400 up@tower_tutorial10",
    "none?normal left<1870 left+jump*14 left?ground left<1680 left+jump*14 left?ground left<960 left+slap*20 none*30",
};

// And back through all of them, to the exit gate
constexpr const char* way_back[] = {
    "right+attack>1800 right>2090 up@tower_tutorial9",
    "none?normal left+attack@tower_tutorial8",
    "left+attack<1300 left_1300 left+attack@tower_tutorial7",
    "left+attack?Sjump none?ground left+attack@tower_tutorial6",
    "left+attack<1400 left_1300 left+attack@tower_tutorial5",
    "left+attack<1500 left+attack+down<950 left+attack@tower_tutorial4",
    "left+attack<1700 left+attack+up*30 left+up<1320 none?Sjump none?ground right+attack?climbwall right+attack^380",
    "left+attack+jump*20 left+attack@tower_tutorial3",
    "left+attack<2400 left_600 left+attack@tower_tutorial2",
    "left+attack<1500 left_700 left+down<500 left+attack@tower_tutorial1",
    "left+attack<1300 left?normal left<790 right>790",
};

struct Tutorial : testing::Test {
  Stage stage{room_named("Mainmenu")};

  void begin(const std::string& save) {
    global.currentsavefile = 1;
    if (!save.empty()) files::write(file(), save);
    gamesave_async_load();
    for (int i = 0; i < 3; ++i) files::finish(), stage.run(1);
    go_to_room(room_named("hub_loadingscreen"));
  }
  void enter() { stage.play("none@tower_entrancehall none?normal right>760 none*10 up@tower_tutorial1 none?normal"); }
  template <std::size_t n>
  void play(const char* const (&rooms)[n]) {
    for (const char* keys : rooms)
      stage.play(keys, [](const obj_player1& player) { ASSERT_NE(player.state, states::hurt); });
  }
  Ini leave() {
    stage.play("none*20 up@tower_entrancehall none?normal");
    files::finish();
    return Ini(files::read(file()).text);
  }
  static files::Path file() { return files::save_folder() / get_save_folder() / get_savefile_ini(); }
};

TEST_F(Tutorial, ANewSavePlaysFromTheOpeningToTheExit) {
  begin("");
  stage.play("none@Finalintro");
  enter();
  play(way_in);
  EXPECT_TRUE(global.panic);
  EXPECT_TRUE(global.shroomfollow && global.cheesefollow && global.tomatofollow && global.sausagefollow &&
              global.pineapplefollow);
  EXPECT_FALSE(exists<obj_door>()) << "the only way is the chute";

  stage.play("left+attack@tower_tutorial1 none?normal right>1060 right+jump*24 right>1200 right+jump*24 right*90");
  EXPECT_EQ(stage.player().box().right, 1439) << "and from its end there is no way on";
  EXPECT_FALSE(exists<obj_lapportal>());
  stage.play("left+jump*24 left<1220 left+jump*24 left<810");
  const Ini saved = leave();
  EXPECT_TRUE(saved.flag("Tutorial", "finished"));
  EXPECT_FALSE(saved.flag("Tutorial", "beans"));
}

TEST_F(Tutorial, ASecondRunLeadsBackThroughAllTenRoomsAndRoundALap) {
  begin("[Tutorial]\nfinished=1\n");
  enter();
  play(way_in);
  stage.play("left*120");
  EXPECT_EQ(stage.player().box().left, 576) << "the chute is shut";
  play(way_back);
  stage.play("left<660 left+jump*24 none@tower_tutorial10 none?normal");
  EXPECT_EQ(global.laps, 1);
  play(way_back);
  EXPECT_TRUE(leave().flag("Tutorial", "beans"));
}

TEST_F(Tutorial, InPizzaTimePlanksAndTargetsAreGone) {
  global.panic = true;
  go_to_room(room_named("tower_tutorial8"));
  change_room_now();
  EXPECT_FALSE(exists<obj_platform>());
  const TerrainText terrain = terrain_text(load_room(current_room())->terrain);
  for (int row = 0; row < std::ssize(terrain); ++row)
    for (int column = 0; column < std::ssize(terrain[row]); ++column) {
      const char letter = terrain[row][column];
      ASSERT_EQ(layer("Tiles_1").tile(column, row) == 0, letter == '.' || letter == '=') << column << ", " << row;
    }

  go_to_room(room_named("tower_tutorial9"));
  change_room_now();
  EXPECT_FALSE(exists<obj_tutorialtarget>() || exists<obj_tutorialtargetblock>());
}

TEST_F(Tutorial, UnderTheOtherLapRulesEveryRunIsAFirstOne) {
  savesystem().ini_str.set("Tutorial", "finished", true);
  global.quorvex = 1;
  global.panic = true;
  for (const char* room : {"tower_tutorial1", "tower_tutorial10"}) {
    go_to_room(room_named(room));
    change_room_now();
    EXPECT_FALSE(exists<obj_lapportal>() || exists<obj_door>()) << room;
  }
  EXPECT_EQ(stage.find<obj_doorblocked>().sprite, spr_doorblockedtutorial);
}

}  // namespace
