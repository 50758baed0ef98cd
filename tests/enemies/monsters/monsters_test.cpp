// The hunt of the monsters, in the practice room "monsters" and in a hall.

#include "enemies/monsters/monsters.h"

#include "enemies/monsters/alert.h"
#include "enemies/monsters/jumpscare.h"
#include "enemies/monsters/pineapple_monster.h"
#include "enemies/monsters/sentries.h"
#include "level/cycle/escape/escape.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/blocks/space_blocks.h"
#include "presentation/music.h"
#include "sprites.h"
#include "startup.h"
#include "tests/enemies/hall.h"
#include "tests/level/objects/visit.h"
#include "tests/recording.h"
#include "tests/tracks.h"

namespace {

// Places in the practice room "monsters"
namespace at_x {
constexpr int left_of_blob = 1040, wall = 1600, before_slope = 1900, behind_slope = 2050, right_end = 2240;
}
namespace at_y {
constexpr int ceiling = 96, hill = 370;  // behind the slope
}

void keep_only(const Kind& kind) {
  for (auto& monster : all<obj_monster>())
    if (&monster.own_kind() != &kind) remove(monster);
  for (auto& sentry : all<Sentry>()) remove(sentry);
}

struct MusicOfHunt : Tracks {
  MusicOfHunt() { add("music_w5_kidspartychase_1 sfx_enemies_alarm", 20); }
};

struct Hunt : testing::Test {
  MusicOfHunt music;
  Visit s{"monsters"};
  obj_monstergate& gate = s.find<obj_monstergate>();

  ~Hunt() override { audio::close(); }
  bool is_heard() { return sound_event_instance_is_playing(s.find<obj_music>().kidspartychaseID); }
  void be_caught() { s.play("none?actor"); }
  // The player stands before the patroller until that has raised the alarm, and the monsters are awake.
  void begin() {
    s.play("right>260");
    for (int i = 0; i < 500 && !gate.active; ++i) s.run(1);
    s.run(40);
  }
};

TEST_F(Hunt, WakesAllMonstersAndOpensTheGate) {
  begin();
  for (auto& monster : all<obj_monster>()) EXPECT_EQ(monster.state, states::monsterchase) << monster.own_kind().name;
  EXPECT_EQ(gate.y, gate.start_y - 128) << "the gate should have risen by its height";
  EXPECT_FALSE(gate.solidID);
  EXPECT_TRUE(is_heard());
}

TEST_F(Hunt, EndsForAllMonstersWhenOneCatchesThePlayer) {
  begin();
  be_caught();
  EXPECT_EQ(s.find<obj_jumpscare>().monsterid, obj_monster::robot);
  EXPECT_FALSE(exists<obj_destructibles>()) << "the robot should break through the block";
  for (auto& monster : all<obj_monster>()) {
    EXPECT_EQ(monster.state, states::monsteridle) << monster.own_kind().name;
    EXPECT_EQ(monster.x, monster.start_x) << monster.own_kind().name;
  }
  EXPECT_TRUE(gate.solidID);
  EXPECT_EQ(gate.y, gate.start_y);
  EXPECT_FALSE(sound_event_instance_is_playing(global.snd_alarm));
}

TEST_F(Hunt, BeginsAnewAtTheDoorAfterTheCatchersPortrait) {
  const double door = s.player().x;
  begin();
  global.combotime = 60;
  be_caught();
  s.run(99);  // the portrait fills the screen
  EXPECT_TRUE(is_heard());
  EXPECT_EQ(s.player().state, states::actor);
  s.run(1);
  EXPECT_EQ(s.player().state, states::animatronic);
  EXPECT_EQ(s.player().x, door);
  s.run(25);
  EXPECT_FALSE(is_heard());
  EXPECT_FALSE(exists<obj_jumpscare>());
  EXPECT_EQ(global.combotime, 0);
  EXPECT_NO_THROW(s.play("none?normal"));
}

TEST_F(Hunt, EndsWithTheRoom) {
  scr_monster_activate(s.player());
  scr_event_soundeffect(global.snd_alarm, 0, 0);
  s.run(2).play("none");
  ASSERT_TRUE(sound_event_instance_is_playing(global.snd_alarm));
  s.come_again();
  EXPECT_FALSE(sound_event_instance_is_playing(global.snd_alarm));
}

TEST(Monsters, TheBlobCrawlsAlongTheCeilingAndDropsOnThePlayer) {
  Visit s("monsters");
  keep_only(obj_blobmonster::kind);
  auto& blob = s.find<obj_blobmonster>();
  auto is_upright = [&] { return blob.ys > 0; };
  s.player().x = at_x::left_of_blob;
  scr_monster_activate(s.player());
  for (int i = 0; i < 200 && is_upright(); ++i) s.run(1);
  EXPECT_EQ(blob.box().top, at_y::ceiling);
  for (int i = 0; i < 200 && blob.grav < 0; ++i) s.run(1);
  EXPECT_NEAR(blob.x - s.player().x, 196, 4) << "the blob should drop 200 pixels beside the player";
  s.play("none?actor");
  EXPECT_EQ(s.find<obj_jumpscare>().monsterid, obj_monster::blob);
  EXPECT_GT(blob.grav, 0);
  EXPECT_TRUE(is_upright());
}

TEST(Monsters, AWallStopsTheRobotButASlopeDoesNot) {
  Visit s("monsters");
  keep_only(obj_robotmonster::kind);
  auto& robot = s.find<obj_robotmonster>();
  s.player().x = at_x::right_end;
  s.player().y = at_y::hill;
  robot.state = states::monsterchase;
  s.run(70);
  EXPECT_EQ(robot.sprite, spr_robotmonster_idle);
  EXPECT_GT(robot.x, at_x::wall - 40);
  EXPECT_LT(robot.box().right, at_x::wall);
  robot.x = at_x::before_slope;
  s.run(25);
  EXPECT_GT(robot.x, at_x::behind_slope);
  EXPECT_EQ(robot.y, at_y::hill);
}

TEST(Monsters, TheSausageSkidsWhenItTurns) {
  Visit s("monsters");
  keep_only(obj_hillbillymonster::kind);
  auto& sausage = s.find<obj_hillbillymonster>();
  sausage.scale_x = -1;
  s.player().x = sausage.x + 480;
  sausage.state = states::monsterchase;
  s.run(40);
  EXPECT_NEAR(sausage.movespeed, 0, 1e-9);
  EXPECT_LT(sausage.x, sausage.start_x - 60);
}

TEST(Monsters, CatchOnlyWhileAwakeAndOnlyAPlayerWhoCanRun) {
  const struct {
    int monster, player;
    bool caught;
  } cases[] = {{states::monsteridle, states::normal, false}, {states::monsteralert, states::normal, true},
               {states::monsterchase, states::door, false},  {states::monsterchase, states::taxi, false},
               {states::monsterchase, states::hit, false},   {states::monsterchase, states::mach3, true}};
  for (const auto& one : cases) {
    Visit s("monsters");
    auto& robot = s.find<obj_robotmonster>();
    robot.state = one.monster;
    s.player().state = one.player;
    robot.touch(s.player());
    EXPECT_EQ(exists<obj_jumpscare>(), one.caught) << states::name(one.monster) << " " << states::name(one.player);
  }
}

TEST(Monsters, ATrapDoesNotInterruptASceneOrTheEndOfTime) {
  for (const int state : {states::normal, states::actor, states::taxi, states::timesup}) {
    Visit s("monsters");
    s.player().state = state;
    s.find<obj_soundtrap>().touch(s.player());
    EXPECT_EQ(s.player().state, state == states::normal ? states::fireass : state);
    EXPECT_EQ(s.find<obj_monstergate>().active, state == states::normal);
  }
}

TEST(Monsters, EveryCatchPutsThePlayerInTheSuitAndTheRiderRidesOn) {
  for (const bool rides : {false, true}) {
    Visit s("monsters");
    keep_only(obj_puppetmonster::kind);
    if (rides) {
      s.player().isvavevar = true;
      s.player().state = states::ratmount;
    }
    for (int catches = 0; catches < 2; ++catches) {
      scr_monster_activate(s.player());
      s.play("none?actor none?animatronic none*170");
      EXPECT_EQ(s.player().state, states::animatronic);
      s.run(40);
      EXPECT_EQ(s.player().state, rides ? states::ratmount : states::normal);
    }
  }
}

Room small_room(const char* name) {
  add_room(room_of_terrain(room_named(name), hall));
  return room_named(name);
}

// A monster catches the player after he has thrown a lever and stunned a patroller.
struct CatchInSecret {
  Stage s;
  obj_spaceblockswitch& lever = make<obj_spaceblockswitch>(400, 32);
  obj_patroller& patroller = make<obj_patroller>(500, 100);
  static constexpr double strayed_to = 300;  // x of the patroller

  explicit CatchInSecret(const char* room) : s(small_room(room)) {
    auto& puppet = make<obj_puppetmonster>(600, 100);
    s.run(2).player().state = states::normal;
    global.spaceblockswitch = false;
    lever.sprite = spr_spaceblockswitch_sad;
    patroller.x = strayed_to;
    patroller.state = states::stun;
    puppet.state = states::monsterchase;
    puppet.touch(s.player());
  }
};

TEST(Monsters, ACatchInTheSecondSecretResetsItsPuzzle) {
  CatchInSecret secret("kidsparty_secret2");
  ASSERT_TRUE(exists<obj_jumpscare>());
  EXPECT_TRUE(global.spaceblockswitch);
  EXPECT_EQ(secret.lever.sprite, spr_switchblock_happy);
  EXPECT_EQ(secret.patroller.x, secret.patroller.start_x);
  EXPECT_EQ(secret.patroller.state, states::walk);
}

TEST(Monsters, ACatchInAnotherSecretLeavesLeversAndPatrollersAlone) {
  CatchInSecret secret("kidsparty_secret1");
  ASSERT_TRUE(exists<obj_jumpscare>());
  EXPECT_FALSE(global.spaceblockswitch);
  EXPECT_EQ(secret.lever.sprite, spr_spaceblockswitch_sad);
  EXPECT_EQ(secret.patroller.x, secret.strayed_to);
  EXPECT_EQ(secret.patroller.state, states::stun);
}

TEST(Monsters, TheFirstCatchInARoomNeverYodels) {
  Visit s("monsters");
  auto& robot = s.find<obj_robotmonster>();
  auto yodels = [&] {
    s.player().state = states::normal;
    robot.state = states::monsterchase;
    robot.touch(s.player());
    auto& scare = s.find<obj_jumpscare>();
    const bool yodeled = scare.oktoberfest;
    remove(scare);
    return yodeled;
  };
  constexpr int rooms = 200;
  int first_ones = 0, later_ones = 0;
  for (int i = 0; i < rooms; ++i) {
    global.scarerooms.clear();
    first_ones += yodels();
    later_ones += yodels();
  }
  EXPECT_EQ(first_ones, 0);
  EXPECT_NEAR(later_ones, rooms / 10, 12) << "one in ten should yodel";
}

TEST(Monsters, AShotOrAFallKillsAMonsterAndCountsInTheCombo) {
  Visit s("monsters");
  keep_only(obj_robotmonster::kind);
  s.play("left<130 slap none*60");  // takes the shotgun
  ASSERT_TRUE(s.player().shotgunAnim);
  constexpr double within_range = 100;  // pixels
  s.player().x = s.find<obj_robotmonster>().x - within_range;
  s.play("right*2 slap none*20");
  EXPECT_FALSE(exists<obj_monster>());
  EXPECT_EQ(global.combo, 1);

  for (auto& ground : all<obj_monstersolid>()) remove(ground);  // the next one falls out of the room
  make<obj_robotmonster>(s.player().x, s.player().y);
  s.run(60);
  EXPECT_FALSE(exists<obj_monster>());
  EXPECT_EQ(global.combo, 2);
  EXPECT_EQ(global.enemykilled, 2);
}

TEST(Monsters, AMonsterOfPizzaTimeHidesAgainAfterACatch) {
  Visit s("monsters");
  keep_only(obj_robotmonster::kind);
  auto& robot = s.find<obj_robotmonster>();
  robot.escape = true;
  robot.room_start();
  global.panic = true;
  global.fill = 4000;
  const double zone = s.find<obj_pineapplemonsterzone>().x;
  s.player().x = zone;
  s.run(2);
  ASSERT_TRUE(robot.awake());
  ASSERT_TRUE(exists<obj_pineapplemonster>());
  s.play("none?actor none?animatronic none*30");
  EXPECT_TRUE(robot.asleep());
  EXPECT_EQ(robot.x, robot.start_x);
  EXPECT_EQ(count<obj_escapespawn>(), 1);

  s.player().x = zone;
  s.run(2);
  EXPECT_TRUE(exists<obj_pineapplemonster>()) << "the catch should arm the pineapple's zone again";
}

TEST(Monsters, SleepOnWhenThePlayerRunsThroughThem) {
  Visit s("monsters");
  keep_only(obj_robotmonster::kind);
  auto& robot = s.find<obj_robotmonster>();
  s.player().state = states::mach3;
  s.player().movespeed = 12;
  s.player().x = robot.x;
  s.player().y = robot.y;
  s.play("right+attack*3");
  EXPECT_TRUE(s.player().instakillmove);
  EXPECT_TRUE(robot.alive());
  EXPECT_EQ(robot.state, states::monsteridle);
}

TEST(Monsters, ARecordedHuntReplaysTheSame) {
  auto keys_in = [](int frame) {
    input::Snapshot keys;
    keys.down[key::right] = frame % 400 < 150;
    keys.went_down['Z'] = keys.down['Z'] = frame % 170 == 0;
    return keys;
  };
  expect_same_replay("monsters", 1200, keys_in, [] { EXPECT_FALSE(global.scarerooms.empty()); });
}

}  // namespace
