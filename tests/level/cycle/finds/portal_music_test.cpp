// The music on the way through portals, checked frame by frame.

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/secret_portals.h"
#include "presentation/music.h"
#include "tests/level/cycle/little_level.h"
#include "tests/sound/heard.h"
#include "tests/tracks.h"

namespace {

// Holds the tracks as a base of its own, so that they exist before the level is built and outlast
// it. The audio is closed after the level's destructor has run, but before `tracks` itself goes.
struct WithTracks {
  Tracks tracks;
  WithTracks() {
    tracks.add("music_w1_dungeon music_w1_dungeonsecret music_pizzatime_1 music_pizzatime_3", 20);
    tracks.add("music_lap3 music_lap4 music_lap5", 20);
  }
  ~WithTracks() { audio::close(); }
};

struct PortalMusic : WithTracks, LittleLevel {
  static constexpr double into_secret = 500, out_of_secret = 900, next_lap = 1000;  // where the portals stand
  const Room secret = furnish("dungeon_hideout", {a<obj_secretportalstart>(300),
                                                  a<obj_secretportal>(out_of_secret, {{"secret", "true"}})});
  const Room room = furnish("dungeon_hall", {a<obj_secretportal>(into_secret, {{"targetRoom", "dungeon_hideout"}}),
                                             a<obj_lapportal>(next_lap), a<obj_lapportalentrance>(200)});
  obj_music& controller = stage.find<obj_music>();

  PortalMusic() {
    // This made-up room has no music in the map, so it borrows that of "dungeon_1". It must be
    // entered afterwards for the music to be chosen.
    controller.music_map["dungeon_hall"] = controller.music_map.at("dungeon_1");
    enter(room);
  }
  void begin_escape() {
    begin_pizza_time(2000, usual_points_clock);
    // Gives the music of the escape time to replace that of the level before a test listens.
    stage.run(120);
  }

  // The names of the music that is heard now: "lap3".
  std::string heard() const {
    constexpr std::string_view prefix = "music_";
    // Collects whatever could sound here, the room's own tracks and those of the long laps, and
    // then asks which are heard. Two at once give "lap3+lap4", so an audible overlap would fail a
    // test that expects one after the other.
    std::vector<SoundEvent> tracks = controller.tracks_of_room();
    for (const SoundEvent& track : controller.long_laps()) tracks.push_back(track);
    std::string names;
    for (const SoundEvent& track : tracks) {
      const std::string name = track ? Heard::heard(track) : "";
      if (!name.empty()) names += "+" + name.substr(prefix.size());
    }
    return names.empty() ? "silence" : names.substr(1);
  }

  // The names of all music that is heard on the way through a portal, in order: "lap3, lap4".
  std::string through(double portal) {
    std::string last = heard(), all = last;
    player.x = portal;
    for (int frame = 0; frame < 180; ++frame) {
      stage.run(1);
      // Notes changes only, frame by frame. A gap without music would therefore appear as
      // "silence" in the list, and an unchanged track gives a single name.
      if (heard() == last) continue;
      last = heard();
      all += ", " + last;
    }
    return all;
  }
};

TEST_F(PortalMusic, ASecretHasItsOwnMusicAndTheLevelsReturnsAfterwards) {
  EXPECT_EQ(through(into_secret), "w1_dungeon, w1_dungeonsecret");
  EXPECT_EQ(through(out_of_secret), "w1_dungeonsecret, w1_dungeon");
}

TEST_F(PortalMusic, ASecretInterruptsTheMusicOfTheEscape) {
  begin_escape();
  EXPECT_EQ(through(into_secret), "pizzatime_1, w1_dungeonsecret");
  EXPECT_EQ(through(out_of_secret), "w1_dungeonsecret, pizzatime_1");
}

TEST_F(PortalMusic, EachLapHasItsOwnMusic) {
  global.lap5_unlock = true;
  begin_escape();
  // The same portal is taken three times in one run, and each passage starts with the music on
  // which the last one ended.
  EXPECT_EQ(through(next_lap), "pizzatime_1, pizzatime_3");
  EXPECT_EQ(through(next_lap), "pizzatime_3, lap3");
  EXPECT_EQ(through(next_lap), "lap3, lap4");
  EXPECT_EQ(through(into_secret), "lap4") << "a secret should not interrupt the music of a long lap";
}

}  // namespace
