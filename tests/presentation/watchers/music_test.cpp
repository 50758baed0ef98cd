/*
 * Checks which track the music controller lets sound, and from which position, as rooms, secrets,
 * pizza time, laps and hunts change. The fixture registers tracks of 20 seconds, enters empty
 * rooms that carry the names of real ones, and sets globals and flags by hand. Tests then compare
 * what sounds with the expected name, so a track that should have stopped fails them as well. The
 * frames run between a change and its check decide whether a fade may still be under way.
 */
#include "enemies/monsters/monsters.h"
#include "enemies/roster/set_pieces/totem.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/escape/pillar.h"
#include "menus/jukebox.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "tests/sound/heard.h"

struct Music : Heard {
  obj_music& controller = make<obj_music>();
  static constexpr int a_second = 60;      // in frames
  static constexpr int changes_over = 65;  // frames after which the music before has faded out
  static constexpr int entering = 2;       // frames

  Music() {
    constexpr double seconds = 20;  // of each track
    tracks.add("music_w1_medieval_1 music_w1_medieval_2 music_w1_medievalsecret music_hub_1 music_hub_2 "
               "music_title music_pillarmusic music_pizzatime_1 music_pizzatime_3 music_finalescape "
               "music_oncemore music_lap3 music_lap4 music_lap5 music_w5_kidspartychase_1 music_w5_war "
               "music_w1_dungeon",
               seconds);
    stage.run(1);
  }

  void enter(const char* name) {  // an empty room with the name of one of the game's
    RoomData room;
    room.room = room_named(name);
    add_room(room);
    go_to_room(room.room);
    stage.run(entering);
  }

  void start_pizza_time() {
    global.panic = true;
    // 250 seconds are well above the last minute, so the escape does not hurry yet.
    global.fill = 250 * fill_a_second;
    stage.run(a_second);
  }

  // From the second on, a portal starts the tracks of all long laps, and the music chooses one of them.
  void take_portals(int portals) {
    global.lap = true;
    global.laps = portals;
    if (portals > 1)
      for (const SoundEvent& event : controller.long_laps()) sound_event_instance_play(event);
    // Long enough for the music of the lap before to fade out, so that heard_now gives a single
    // name.
    stage.run(changes_over);
  }
  bool escape_hurries() const {
    constexpr int time_is_running_out = 1;  // of the parameter "state"
    return controller.panicmusicID->t_state == time_is_running_out;
  }

  void enter_secret(const char* name) {
    controller.secret = true;
    enter(name);
  }
  void leave_secret_to(const char* name) {
    controller.secret = false;
    controller.secretend = true;
    enter(name);
  }

  std::string heard_now() {
    std::vector<SoundEvent> events = {controller.pillarmusicID, controller.panicmusicID, controller.kidspartychaseID};
    // The events of all rooms in the map are gathered, not just those of the current room, so that
    // a track left over from another room is noticed.
    for (auto& [room, entry] : controller.music_map) events.insert(events.end(), {entry.event, entry.event_secret});
    for (const SoundEvent& event : controller.long_laps()) events.push_back(event);
    std::string names;
    for (const SoundEvent& event : events) {
      const std::string name = event ? heard(event) : "";
      // Several tracks are joined by spaces, and silence gives an empty string. A comparison with
      // one name thus also proves that none of the other events gathered here is heard.
      if (!name.empty()) names += (names.empty() ? "" : " ") + name;
    }
    return names;
  }
};

TEST_F(Music, PlaysOnThroughTheRoomsOfALevel) {
  enter("medieval_1");
  EXPECT_EQ(heard_now(), "music_w1_medieval_1");
  enter("medieval_4");
  enter("medieval_6");
  stage.run(a_second);
  EXPECT_EQ(heard_now(), "music_w1_medieval_2");
  // One second of running and three entries of two frames: 1 + 6 / 60 = 1.1 seconds. The second
  // track has to take over the position of the first and not begin at 0.
  constexpr double since_first_room = 1 + 3 * entering / 60.0;  // seconds
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(controller.music->event), since_first_room, 0.05);
}

TEST_F(Music, TheTowersMusicIsAnotherOneOnEachFloor) {
  enter("tower_entrancehall");
  EXPECT_EQ(heard_now(), "music_hub_1");
  enter("tower_2");
  stage.run(a_second);
  EXPECT_EQ(heard_now(), "music_hub_2");
  enter("tower_2up");
  EXPECT_EQ(heard_now(), "music_pillarmusic");
  enter("Mainmenu");
  EXPECT_EQ(heard_now(), "music_title");
}

TEST_F(Music, TheWarBeginsInSilence) {
  enter("medieval_1");
  enter("war_1");
  // music_w5_war is among the tracks of the fixture, so the silence is not due to a missing sound.
  EXPECT_EQ(heard_now(), "");
}

TEST_F(Music, ASecretHasItsOwnVariationAndTheLevelsMusicGoesOnWhereItStopped) {
  enter("medieval_1");
  stage.run(300);  // so that the music is somewhere in its middle
  const double left_at = sound_event_instance_get_timeline_pos(controller.music->event);
  enter_secret("medieval_secret1");
  EXPECT_EQ(heard_now(), "music_w1_medievalsecret");
  // The variation starts where the level's music was, about 5 seconds in. The tolerance of 0.05
  // seconds is three frames, enough for the two that enter runs.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(controller.music->event_secret), left_at, 0.05);
  enter("medieval_secret2");
  EXPECT_EQ(heard_now(), "music_w1_medievalsecret");
  leave_secret_to("medieval_2");
  EXPECT_EQ(heard_now(), "music_w1_medieval_1");
  // Had the level's music run on unheard through the two secret rooms, it would be six frames
  // ahead by now. That is 0.1 seconds and beyond the tolerance.
  EXPECT_NEAR(sound_event_instance_get_timeline_pos(controller.music->event), left_at, 0.05);
}

// `global.pillarmult` is the share of the pillar's music in all that is heard.
TEST_F(Music, ThePillarIsHeardWhileItIsSeenAndNotInPizzaTime) {
  constexpr int fades_over = 40;  // frames, from the level's music to the pillar's
  enter("dungeon_1");
  auto& pillar = make<obj_hungrypillar>(5000, 0);
  pillar.mask = sprite_named("spr_player_mask");
  sound_event_instance_play(controller.pillarmusicID);
  stage.run(fades_over);
  // The pillar's music was started above, but at 5000 pixels the pillar is out of view and its
  // music has no share.
  EXPECT_EQ(global.pillarmult, 0);
  pillar.x = pillar.y = 100;
  stage.run(fades_over);
  EXPECT_EQ(global.pillarmult, 1);
  destroy(pillar);
  start_pizza_time();
  EXPECT_LT(global.pillarmult, 0.1);
}

TEST_F(Music, TheEscapesMusicRestsInASecretAndHurriesInTheLastMinute) {
  enter("dungeon_1");
  start_pizza_time();
  EXPECT_EQ(heard_now(), "music_pizzatime_1");
  enter_secret("dungeon_secret1");
  // 50 seconds are less than the last minute. The time changes while the escape's music rests, and
  // the hurry has to show after the secret.
  global.fill = 50 * fill_a_second;
  stage.run(10);
  EXPECT_EQ(heard_now(), "");  // this level's variation has no sound file in this test
  leave_secret_to("dungeon_2");
  stage.run(changes_over);
  EXPECT_EQ(heard_now(), "music_pizzatime_1");
  EXPECT_TRUE(escape_hurries());
}

TEST_F(Music, EachLapHasItsMusic) {
  enter("dungeon_1");
  start_pizza_time();
  static constexpr struct {
    int portals;
    const char* track;
  } cases[] = {{1, "music_pizzatime_3"}, {2, "music_lap3"}, {3, "music_lap4"}, {4, "music_lap5"}, {5, "music_lap5"}};
  for (const auto& row : cases) {
    // One escape goes through all rows, so each step also has to silence the lap before it. The
    // last two rows expect the same track: a fifth portal changes nothing.
    take_portals(row.portals);
    EXPECT_EQ(heard_now(), row.track) << "after " << row.portals << " portals";
  }
}

TEST_F(Music, ALapsMusicEndsWithTheEscape) {
  enter("dungeon_1");
  start_pizza_time();
  take_portals(5);
  ASSERT_EQ(heard_now(), "music_lap5");
  // This ends pizza time and the laps at once, and the single frame after it leaves no time for a
  // long fade.
  global = {};
  stage.run(1);
  EXPECT_EQ(heard_now(), "");
}

TEST_F(Music, TheFinalEscapeHasATuneForEachOfItsFirstTwoLaps) {
  enter("tower_finalhallway");
  EXPECT_EQ(heard_now(), "");
  start_pizza_time();
  EXPECT_EQ(heard_now(), "music_finalescape");
  enter("tower_5");
  EXPECT_EQ(heard_now(), "music_finalescape");
  take_portals(1);
  EXPECT_EQ(heard_now(), "music_finalescape");
  for (const auto& [extended, tune] : {std::pair{0, "music_oncemore"}, {1, "music_lap5"}}) {
    global.quorvex = extended;
    controller.choose_tune_of_last_escape();  // as when the hallway begins again
    stage.run(changes_over);
    EXPECT_EQ(heard_now(), tune);
  }
  // The test leaves global.quorvex at 1, yet two portals have to bring the third lap's music.
  take_portals(2);
  EXPECT_EQ(heard_now(), "music_lap3");
}

TEST_F(Music, ALongLapOfTheFinalEscapeHasItsMusicAgainAfterACheckpoint) {
  enter("tower_finalhallway");
  start_pizza_time();
  take_portals(2);
  controller.panicstart = false;  // as when the player continues from there
  stage.run(2);
  // The escape's music starts anew, but global.laps is still 2, so the third lap's track has to
  // come back and not the first tune.
  EXPECT_EQ(heard_now(), "music_lap3");
}

TEST_F(Music, AHuntInterruptsTheMusicUntilNoMonsterIsLeft) {
  enter("medieval_1");
  auto& monster = make<obj_monster>(0, 0);
  controller.start_chase();
  controller.start_chase();  // as when a second monster sees the player
  stage.run(10);
  EXPECT_EQ(heard_now(), "music_w5_kidspartychase_1");
  destroy(monster);
  stage.run(11);  // while the music of the hunt fades out
  EXPECT_EQ(heard_now(), "music_w1_medieval_1");
}

TEST_F(Music, AHuntsMusicEndsWithTheRun) {
  tracks.add("music_w5_kidspartychase_2", 20);
  enter("medieval_1");
  make<obj_monster>(0, 0);
  controller.start_chase();
  stage.run(10);
  scr_playerreset();  // as when the player leaves the level
  constexpr int second_track_joins = 27;  // frames
  // The test does not destroy the monster, so the reset has to end the music. The wait reaches the
  // frame in which the second track would join, and that track would be heard if the event went
  // on.
  stage.run(second_track_joins);
  EXPECT_EQ(heard_now(), "");
}

TEST_F(Music, AHuntsMusicGoesOnBehindTheNoticeOfALostPad) {
  auto& devices = make<obj_inputAssigner>();
  enter("medieval_1");
  make<obj_monster>(0, 0);
  controller.start_chase();
  constexpr int unplugged = 0;  // the slot of a pad that is not there
  devices.player_input_device[0] = unplugged;
  stage.run(changes_over);
  // Shows that the notice did come up; otherwise the next check would pass without it.
  EXPECT_TRUE(devices.deactivated);
  EXPECT_EQ(heard_now(), "music_w5_kidspartychase_1");
}

// `global.totemmult` is the share of the music that a totem takes away.
TEST_F(Music, GetsQuieterNearADancingTotem) {
  auto& player = make<obj_player1>(0, 0);
  tracks.add("sfx_enemies_tribaldance");
  constexpr int near = 300, far = 800;  // pixels
  auto& totem = make<obj_totem>(near, 0);
  player.mask = totem.mask = sprite_named("spr_player_mask");
  constexpr int fades_in = 20, gets_quieter = 12;  // frames
  stage.run(fades_in);
  // The totem is near already, but one that does not dance takes nothing away.
  EXPECT_EQ(global.totemmult, 0);
  totem.machslidecount = totem.machslidebuffer = 100;  // as when a player slides around it, which makes it dance
  stage.run(gets_quieter);
  EXPECT_EQ(global.totemmult, 0.5);
  totem.x = far;
  stage.run(gets_quieter);
  EXPECT_EQ(global.totemmult, 0);
}

TEST_F(Music, TheStreetsMusicBeginsAtItsGate) {
  tracks.add("music_w4_street_1", 20);
  enter("street_intro");
  EXPECT_EQ(heard_now(), "music_w4_street_1");
}

TEST_F(Music, TheDroneStopsForTheJukebox) {
  tracks.add("sfx_misc_pillarmusic", 20);
  enter("tower_soundtestlevel");
  const std::string drone = heard_now();
  // Two silences would be equal, so the last check needs a drone that was really heard.
  ASSERT_NE(drone, "");
  enter("tower_soundtest");
  make<obj_soundtest>();
  global.jukebox_plays = true;
  stage.run(2);
  EXPECT_EQ(heard_now(), "");
  // The test does not clear global.jukebox_plays before this; going back to the level has to be
  // enough to bring the drone back.
  enter("tower_soundtestlevel");
  EXPECT_EQ(heard_now(), drone);
}
