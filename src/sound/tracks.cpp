// Level music in layers: versions of one tune that play at once. One of them is heard, and they fade over into each
// other as the player moves through the rooms.

#include "sound/tracks.h"

#include "sound/sound_event.h"

namespace {

struct Track {
  const char* event;
  double state_of_second = 1;     // with two versions: the "state" in which the second one is heard
  bool pause_until_play = false;  // a version goes on where it fell silent; otherwise all run in step
};
constexpr Track tracks[] = {
    {.event = "music/w1/medieval", .state_of_second = 2},
    {.event = "music/w1/ruin"},
    {.event = "music/w2/desert"},
    {.event = "music/w3/forest"},
    {.event = "music/w2/farm", .pause_until_play = true},
    {.event = "music/w4/industrial", .pause_until_play = true},
    {.event = "music/w4/freezer", .pause_until_play = true},
    {.event = "music/w4/street", .pause_until_play = true},
};

// Each version repeats the window that its file states, after an intro if it has one. Versions that run in step all
// repeat the window of the first.
struct LayeredMusic : sound_event {
  explicit LayeredMusic(const Track& row) : track(row) { looping = true; }
  const Track& track;
  int heard = 0;                    // the version that is heard, from 0 on
  std::vector<double> save_points;  // seconds: where each version goes on

  void play() override {
    heard = 0;
    save_points.assign(soundlist.size(), 0);
    const TrackPart window = track_part(soundlist[0], 0);
    for (int number = 1; number <= std::ssize(soundlist); ++number) {
      audio::Voice voice = begin(number, {.loop = true, .gain = number == 1 ? 1. : 0.});  // the first one is heard
      if (!track.pause_until_play) audio::set_loop(voice, window.from, window.to);
    }
  }

  // Two versions change in the track's `state_of_second`. Of three, the first is for state 0, the second for 1, and the
  // third for all further ones.
  int version_for(double value) const {
    if (soundlist.size() == 2) return value == track.state_of_second ? 1 : 0;
    if (value == 0) return 0;
    return value == 1 ? 1 : 2;
  }

  void change_state(double value) override {
    constexpr double fade_ms = 1000;
    const int next = version_for(value);
    if (next == heard || sound_instances.size() < soundlist.size()) return;
    audio::Voice from = sound_instances[heard], to = sound_instances[next];
    if (track.pause_until_play) {
      save_points[heard] = audio::position(from) + fade_ms / 1000;  // it plays on while it fades out
      audio::set_position(to, save_points[next]);
    }
    audio::fade(from, 0, fade_ms);
    audio::fade(to, 1, fade_ms);
    heard = next;
  }
};

}  // namespace

std::shared_ptr<sound_event> make_layers(std::string_view name) {
  for (const Track& track : tracks)
    if (name == track.event) return std::make_shared<LayeredMusic>(track);
  return nullptr;
}
