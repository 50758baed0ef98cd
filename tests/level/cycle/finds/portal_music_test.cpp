// The music on the way through portals, checked frame by frame.

#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/secrets.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "tests/level/cycle/little_level.h"
#include "tests/tracks.h"

namespace {

struct WithTracks {
  Tracks tracks;
  WithTracks() {
    tracks.add("music_w1_dungeon music_w1_dungeonsecret music_pizzatime_1 music_pizzatime_3", 20);
    tracks.add("music_lap3 music_lap4 music_lap5", 20);
  }
  ~WithTracks() { audio::close(); }
};

struct PortalMusic : WithTracks, LittleLevel {
  const Room secret = furnish("dungeon_hideout", {a<obj_secretportalstart>(300),
                                                  a<obj_secretportal>(900, {{"secret", "true"}})});
  const Room room = furnish("dungeon_hall", {a<obj_secretportal>(500, {{"targetRoom", "dungeon_hideout"}}),
                                             a<obj_lapportal>(1000), a<obj_lapportalentrance>(200)});
  obj_music& controller = stage.find<obj_music>();

  PortalMusic() {
    controller.music_map["dungeon_hall"] = controller.music_map.at("dungeon_1");
    enter(room);
  }

  std::string heard() const {
    std::string names;
    for (const SoundEvent& event : {controller.music->event, controller.music->event_secret, controller.panicmusicID,
                                    controller.beans, controller.beans2, controller.consequences})
      for (audio::Voice voice : event ? event->sound_instances : std::vector<audio::Voice>{})
        if (audio::playing(voice) && !audio::paused(voice) && audio::gain(voice) > 0)
          names += (names.empty() ? "" : "+") + audio::name(audio::sound(voice)).substr(6);
    return names.empty() ? "silence" : names;
  }

  // The names of all music that is heard on the way through the portal at x, in order: "lap3, lap4".
  std::string through(double x) {
    std::string all = heard(), last = all;
    player.x = x;
    for (int frame = 0; frame < 180; ++frame) {
      stage.run(1);
      if (heard() != last) all += ", " + (last = heard());
    }
    return all;
  }
};

TEST_F(PortalMusic, ASecretHasItsOwnMusicAndTheLevelsReturnsAfterwards) {
  EXPECT_EQ(through(500), "w1_dungeon, w1_dungeonsecret");
  EXPECT_EQ(through(900), "w1_dungeonsecret, w1_dungeon");
}

TEST_F(PortalMusic, ASecretInterruptsTheMusicOfTheEscape) {
  begin_pizza_time(2000, 330);
  stage.run(120);
  EXPECT_EQ(through(500), "pizzatime_1, w1_dungeonsecret");
  EXPECT_EQ(through(900), "w1_dungeonsecret, pizzatime_1");
}

TEST_F(PortalMusic, EachLapHasItsOwnMusic) {
  global.lap5_unlock = true;
  begin_pizza_time(2000, 330);
  stage.run(120);
  EXPECT_EQ(through(1000), "pizzatime_1, pizzatime_3");
  EXPECT_EQ(through(1000), "pizzatime_3, lap3");
  EXPECT_EQ(through(1000), "lap3, lap4");
  EXPECT_EQ(through(500), "lap4") << "a secret should not interrupt the music of a long lap";
}

}  // namespace
