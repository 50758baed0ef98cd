// The hunt of all monsters together, from the alarm to the catch

#include "enemies/monsters/alert.h"
#include "enemies/monsters/jumpscare.h"
#include "enemies/monsters/monsters.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/music.h"
#include "tests/level/objects/visit.h"
#include "tests/recording.h"
#include "tests/tracks.h"

namespace {

// Has to exist before the room starts, so that the chase music and the alarm can be found when the
// hunt asks for them.
struct MusicOfHunt : Tracks {
  MusicOfHunt() { add("music_w5_kidspartychase_1 sfx_enemies_alarm", 20); }
};

// The order of the members matters: the tracks come first, then the visit, then the gate that is
// looked up in it. The destructor closes the audio before any of them is destroyed, so the tracks
// still exist at that moment.
struct Hunt : testing::Test {
  MusicOfHunt music;
  Visit s{"monsters"};
  obj_monstergate& gate = s.find<obj_monstergate>();

  ~Hunt() override { audio::close(); }
  bool music_plays() { return sound_event_instance_is_playing(s.find<obj_music>().kidspartychaseID); }
  void be_caught() { s.play("none?actor"); }
  // Lets the patroller see the player and raise the alarm, and waits until the monsters are awake.
  void begin() {
    s.play("right>260");
    run_until(s, [&] { return gate.active; });
    s.run(40);
  }
};

// The music is part of the check because the same alarm has to start it, wake the monsters and
// open the gate.
TEST_F(Hunt, WakesAllMonstersAndOpensTheGate) {
  begin();
  for (auto& monster : all<obj_monster>()) EXPECT_EQ(monster.state, states::monsterchase) << monster.own_kind().name;
  EXPECT_EQ(gate.y, gate.start_y - gate.sprite->height) << "the gate should have risen by its height";
  EXPECT_FALSE(gate.solidID);
  EXPECT_TRUE(music_plays());
}

// One catch has to undo everything that the alarm did: all monsters sleep at their starting
// places, the gate is down and solid again, and the alarm is silent.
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
  // Must be read before `begin`, which makes the player run to the right, past x 260.
  const double door = s.player().x;
  begin();
  global.combotime = 60;
  be_caught();
  constexpr int portrait = 100, television_static = 25;  // frames for which they fill the screen
  // The portrait is checked on both sides of its last frame: after 99 frames the player is still
  // held, and the hundredth puts him at the door in the suit. The static takes 25 more, so music
  // and jumpscare are gone 125 frames after the catch.
  s.run(portrait - 1);
  EXPECT_TRUE(music_plays());
  EXPECT_EQ(s.player().state, states::actor);
  s.run(1);
  EXPECT_EQ(s.player().state, states::animatronic);
  EXPECT_EQ(s.player().x, door);
  s.run(television_static);
  EXPECT_FALSE(music_plays());
  EXPECT_FALSE(exists<obj_jumpscare>());
  EXPECT_EQ(global.combotime, 0);
  EXPECT_NO_THROW(s.play("none?normal"));
}

// Starts the hunt and the alarm sound by hand, without a sentry, so that leaving the room is what
// has to stop the sound.
TEST_F(Hunt, EndsWithTheRoom) {
  scr_monster_activate(s.player());
  scr_event_soundeffect(global.snd_alarm, 0, 0);
  s.run(3);
  ASSERT_TRUE(sound_event_instance_is_playing(global.snd_alarm));
  s.come_again();
  EXPECT_FALSE(sound_event_instance_is_playing(global.snd_alarm));
}

// Of the four states only the normal one may change. In the others the player keeps his state and
// the gate stays inactive, so the trap must not raise the alarm either.
TEST(Monsters, ATrapFrightensThePlayerButInterruptsNoScene) {
  for (const int state : {states::normal, states::actor, states::taxi, states::timesup}) {
    SCOPED_TRACE(states::name(state));
    Visit s("monsters");
    s.player().state = state;
    s.find<obj_soundtrap>().touch(s.player());
    EXPECT_EQ(s.player().state, state == states::normal ? states::fireass : state);
    EXPECT_EQ(s.find<obj_monstergate>().active, state == states::normal);
  }
}

TEST(Monsters, ARecordedHuntReplaysTheSame) {
  // The keys depend on the frame number alone, so both runs get the same input. Right is held in
  // frames 0 to 149, 400 to 549 and 800 to 949, and Z goes down for single frames: 0, 170, 340 and
  // so on.
  auto keys_in = [](int frame) {
    input::Snapshot keys;
    keys.down[key::right] = frame % 400 < 150;
    keys.went_down['Z'] = keys.down['Z'] = frame % 170 == 0;
    return keys;
  };
  // The last check makes sure that a catch took place, since a replay in which nothing happened
  // would prove little.
  expect_same_replay("monsters", 1200, keys_in, [] { EXPECT_FALSE(global.scarerooms.empty()); });
}

}  // namespace
