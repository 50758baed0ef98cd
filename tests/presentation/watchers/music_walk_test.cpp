// The music on walks through the real rooms, checked in every frame

#include <optional>

#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "tests/stage.h"
#include "tests/tracks.h"

namespace {

struct Walk : testing::Test {
  Tracks tracks;
  std::optional<Stage> stage;
  std::string heard;                            // all tracks that were heard, in order
  std::map<std::string, double> last_position;  // seconds into its track at which each event was last heard

  static constexpr int track_seconds = 40;

  void begin_in(const char* room, const std::string& names) {
    tracks.add(names, track_seconds);
    stage.emplace(room_named(room));
    stage->run(2);
  }
  ~Walk() override { audio::close(); }

  void walk(const std::string& keys) {
    stage->play(keys, [&](const obj_player1&) { listen(); });
  }

  // An event goes on where it was last heard.
  void check_position(const std::string& event, double now) {
    const double before = last_position.contains(event) ? last_position[event] : now;
    last_position[event] = now;
    // A track begins again at its end, so the way from 39.9 to 0.1 seconds is 0.2 seconds long, too.
    const double seconds_since = std::remainder(now - before, track_seconds);
    constexpr double frame = 1 / 60.0, tolerated = 0.1;  // seconds
    EXPECT_NEAR(seconds_since, frame, tolerated) << event << " jumps in " << current_room().name();
  }

  // The voice with which an event can be heard now. Older voices of the event fade out.
  static std::optional<audio::Voice> audible_voice(const SoundEvent& event) {
    if (!event || event->sound_instances.empty()) return {};
    const audio::Voice newest = event->sound_instances.back();
    if (!audio::playing(newest) || audio::paused(newest)) return {};
    return newest;
  }

  // Returns the track that is heard of the rooms' music, and checks that there is only one.
  std::string track_now() {
    std::string track = "silence";
    for (auto& [room, entry] : stage->find<obj_music>().music_map)
      for (const SoundEvent& event : {entry.event, entry.event_secret}) {
        const auto voice = audible_voice(event);
        if (!voice) continue;
        EXPECT_EQ(track, "silence") << "sounds together with " << event->name << " in " << current_room().name();
        track = audio::name(audio::sound(*voice));
        check_position(event->name, audio::position(*voice));
      }
    return track;
  }

  void listen() {
    const std::string track = track_now();
    if (heard.ends_with(track)) return;
    if (!heard.empty()) heard += ' ';
    heard += track;
  }
  void listen_for(int frames) {
    for (; frames > 0; --frames) {
      stage->run(1);
      listen();
    }
  }

  void enter_last_portal() {
    const auto& portal = *nth<obj_secretportal>(count<obj_secretportal>() - 1);
    stage->player().x = portal.x;
    stage->player().y = portal.y;
  }
};

TEST_F(Walk, UpTheTowerTheMusicGoesOnInANewArrangementOnEachFloor) {
  begin_in("tower_entrancehall", "music_hub_1 music_hub_2 music_hub_3 music_hub_4 music_hub_5");
  walk("right+attack@tower_johngutterhall right+attack@tower_1 none?normal");
  for (const auto& [floor, door] : {std::pair{"tower_2", "E"}, {"tower_3", "C"}, {"tower_4", "B"}, {"tower_5", "E"}}) {
    stage->player().targetDoor = door;
    go_to_room(room_named(floor));
    walk("none*90");
  }
  EXPECT_EQ(heard, "music_hub_1 music_hub_2 music_hub_3 music_hub_4 music_hub_5");
}

TEST_F(Walk, ASecretOnlyInterruptsALevelsMusic) {
  begin_in("entrance_1", "music_w1_entrance music_w1_entrancesecret");
  walk("none?normal right+attack@entrance_2 right+attack@entrance_3");
  // Up the wall there, and from its top into the secret's portal. `>600` holds the keys until the player is right of
  // 600, `^1042` until he is above 1042.
  walk("right+attack>600 right+attack+jump?climbwall right+attack^1042 right+attack>1152");
  walk("right+attack+jump@entrance_secret3 none?normal none*60");
  enter_last_portal();  // the way back
  walk("none@entrance_3 none?normal");
  EXPECT_EQ(heard, "music_w1_entrance music_w1_entrancesecret music_w1_entrance");
}

TEST_F(Walk, APauseOnlyInterruptsALevelsMusic) {
  begin_in("entrance_1", "music_w1_entrance");
  walk("none?normal none*60");
  stage->tap(Key::start);
  listen_for(60);
  EXPECT_TRUE(global.pause);
  stage->tap(Key::start);
  listen_for(60);
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(heard, "music_w1_entrance silence music_w1_entrance");
}

}  // namespace
