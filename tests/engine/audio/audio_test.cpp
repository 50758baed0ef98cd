/*
 * Makes its own sounds, plays them and measures what comes out. Tests that judge the sound itself
 * call `open_memory` and draw the mix with `render`; those that need only positions, gains and
 * ends can move time on with `update` and no device. The mix is a row of floats, left and right in
 * turn, with 48 pairs a millisecond, and the helpers reduce it to loudness, steepness or the
 * places of clicks. Handles outlive their voices, so tests may ask about one that has ended.
 */
#include "engine/audio.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <fstream>

#include "engine/files.h"
#include "tests/log_book.h"
#include "tests/tracks.h"

using namespace audio;

namespace {

struct Audio : testing::Test {
  Tracks tracks;
  // The body runs before `tracks` is destroyed, so the audio is closed first.
  ~Audio() override { close(); }

  Sound add(const char* name, double seconds, const Tracks::Wave& left, const Tracks::Wave& right = {}) {
    tracks.add(name, seconds, left, right);
    return sound_named(name);
  }
  Sound add_hum(double seconds) { return add("hum", seconds, hum); }
};

// Loudness of one channel, as the root of the mean square
double level(const std::vector<float>& heard, int channel) {
  // Only every second float belongs to the channel, so the mean is the sum over half the size,
  // hence the 2 below. `heard` must not be empty, or the division is 0 by 0.
  double sum = 0;
  for (std::size_t at = channel; at < heard.size(); at += 2) sum += heard[at] * heard[at];
  return std::sqrt(2 * sum / heard.size());
}
// The louder of the two channels, so a result near 0 means silence in both.
double level(const std::vector<float>& heard) { return std::max(level(heard, 0), level(heard, 1)); }
// The mean level of a sine is its peak divided by the root of 2, here about 0.354.
const double level_of_hum = 0.5 / std::sqrt(2);  // it swings by 0.5

std::vector<float> part(const std::vector<float>& heard, int from_ms, int to_ms) {
  // Two channels of 48 samples each. From 1100 to 1300 ms are the floats 105,600 to 124,800, so
  // the caller must have rendered at least up to `to_ms`.
  constexpr int samples_a_ms = 2 * 48;
  return {heard.begin() + samples_a_ms * from_ms, heard.begin() + samples_a_ms * to_ms};
}

// The largest step between two frames of the left channel. A click is a large one. Those of the hum are up to 0.013.
double steepest(const std::vector<float>& heard) {
  // Starts from silence, so a sound that sets in abruptly counts as a step too.
  float last = 0;
  double most = 0;
  for (std::size_t at = 0; at < heard.size(); at += 2) {
    most = std::max<double>(most, std::abs(heard[at] - last));
    last = heard[at];
  }
  return most;
}

std::vector<int> click_frames(const std::vector<float>& heard) {
  constexpr int longest_click = 1000;  // frames
  std::vector<int> found;
  for (int frame = 0; frame < std::ssize(heard) / 2; ++frame) {
    // A click stays loud for several samples but counts once: after one at frame 4800, nothing up
    // to 5800 is taken, and the next at 9600 is.
    const bool is_next_click = found.empty() || frame > found.back() + longest_click;
    if (heard[2 * frame] > 0.6 && is_next_click) found.push_back(frame);
  }
  return found;
}

// Lets time pass without a device, frame by frame.
void pass(int ms) {
  // Whole frames of a 60th of a second: 400 ms are 24 of them. A time that is no multiple of 50 ms
  // is cut short, and 10 ms would be none at all.
  for (int frame = 0; frame < ms * 60 / 1000; ++frame) update(1000 / 60.);
}

}  // namespace

TEST_F(Audio, ALoopRepeatsToTheSample) {
  constexpr int frames_between_clicks = 48000 / 10, clicks_heard = 25;  // ten a second, for two and a half seconds
  tracks.add("even", 1.0, clicks);
  tracks.add("other rate", 1.0, clicks, clicks, 44100);
  for (const char* name : {"even", "other rate"}) {
    open_memory();
    // Plays from 0 to 0.75 s, then goes back to 0.25 again and again. The jump spans five clicks,
    // so the beat goes on evenly over the seam. There are four seams in 2.5 s: an error of one
    // frame at each would add up to 4, more than the 2 allowed.
    start(sound_named(name), {.loop = true, .from = 0.25, .to = 0.75});
    const auto found = click_frames(render(2500));
    ASSERT_EQ(found.size(), clicks_heard) << name;
    for (std::size_t i = 0; i < found.size(); ++i) EXPECT_NEAR(found[i], frames_between_clicks * i, 2) << name;
  }
}

TEST_F(Audio, TheMixIsTurnedDownWhileItIsTooLoud) {
  const Sound hum = add_hum(2);
  open_memory();
  start(hum, {.loop = true});
  const double alone = level(render(200));
  // With a gain of 5 its peaks alone would reach 2.5, far above 1.
  const Voice crowd = start(hum, {.gain = 5});
  // Thrown away, to give the mix time to be turned down.
  render(200);
  const auto loud = render(200);
  EXPECT_LT(std::ranges::max(loud), 1) << "its peaks would be cut off";
  constexpr double ceiling = 0.97;  // the loudest sample of a mix that is turned down
  // A wave with its tops cut off would be louder than a sine of the same peak, about 0.686, so the
  // level also shows the shape.
  EXPECT_NEAR(level(loud), ceiling / std::sqrt(2), 0.02) << "the hum should still be a sine";
  stop(crowd);
  render(500);
  EXPECT_NEAR(level(render(200)), alone, 0.01) << "the rest should be as loud as before";
}

TEST_F(Audio, ANoteIsFoundWhetherItsKeyIsInCapitalsOrNot) {
  // The first line begins with the same letters as the key, so the key must be compared up to the
  // equals sign.
  tracks.add("tune", 0.1, std::vector<std::string>{"titles=2", "title=Dry Rub"});
  EXPECT_EQ(note(sound_named("tune"), "TITLE"), "Dry Rub");
}

TEST_F(Audio, TheSoundBehindALoopsEndMayRingOverItsBeginning) {
  // The note swells and fades between 0.9 and 1.5 s, and the loop ends at 1 s.
  const auto last_note = [](double t) { return t < 0.9 || t > 1.5 ? 0 : hum(t) * std::sin((t - 0.9) / 0.6 * M_PI); };
  const Sound note = add("note", 2, last_note);
  open_memory();
  // With `rings`, what lies between 1 and 1.5 s sounds on over the first half second of the next
  // round.
  start(note, {.loop = true, .to = 1, .rings = true});
  // Ends at 1.9 s, just when the note would begin again in the second round.
  const auto once = render(1900);
  EXPECT_LT(steepest(once), 0.02) << "it clicks";
  // The note is at its loudest at 1.2 s, inside the first part. By 1.6 s it has faded, so the
  // second part must be silent.
  const auto in_second_round = part(once, 1100, 1300), after_the_note = part(once, 1600, 1800);
  EXPECT_GT(level(in_second_round), 0.3);
  EXPECT_LT(level(after_the_note), 0.01);
}

// One track is the other one upside down: as long as they run in step, they cancel each other out.
TEST_F(Audio, TracksStartedAtOnceStayInStep) {
  // A shift of one frame would leave a difference of about 0.3 * 2000 / 48000 = 0.0125 at its
  // peak, a level near 0.009. The limit of 0.001 therefore notices even that.
  const auto tune = [](double t) { return 0.3 * std::sin(2000 * t + 3 * std::sin(7 * t)); };
  const Sound upright = add("upright", 3, tune), inverted = add("inverted", 3, [&](double t) { return -tune(t); });
  open_memory();
  Voice up, down;
  const auto both = [&](auto act) {
    // Lives until the end of the lambda, so both calls fall within its span and take effect
    // together.
    AtOnce at_once;
    act(up, upright);
    act(down, inverted);
  };
  const auto expect_silence = [](double ms, const char* when) { EXPECT_LT(level(render(ms)), 0.001) << when; };
  // Takes the voice by reference, because the start has to store the handle. The later steps only
  // use it and take a copy.
  both([](Voice& voice, Sound sound) { voice = start(sound, {.loop = true, .from = 0.5, .to = 1.7}); });
  expect_silence(5000, "after the start");
  both([](Voice voice, Sound) { pause(voice); });
  expect_silence(123, "in a pause");
  both([](Voice voice, Sound) {
    resume(voice);
    set_pitch(voice, 1.1);
  });
  expect_silence(2000, "at another pitch");
  both([](Voice voice, Sound) {
    set_position(voice, 0.2);
    fade(voice, 0.5, 300);
  });
  expect_silence(2000, "at another place, and softer");
  stop(down);
  // Must copy all that has been done to `up`: its gain, its pitch and its place. It needs no loop:
  // `up` is at 0.2 + 2.2 - 1.2 = 1.2 s by now and gets to about 1.54 s in this test, short of its
  // loop's end at 1.7.
  const Voice late = start(inverted, {.gain = 0.5, .pitch = 1.1, .offset = position(up)});
  // Lets the new voice set in before the silence is measured.
  render(10);
  expect_silence(300, "with a track that joined later");
  EXPECT_TRUE(playing(late));
}

TEST_F(Audio, NothingThatHappensToAVoiceClicks) {
  const Sound hum = add_hum(2);
  open_memory();
  const Voice voice = start(hum, {.loop = true});
  std::vector<float> heard;
  // Does one thing, renders a 60th of a second and appends it. The steepness is taken over all
  // that was heard so far, so the joints between frames are checked as well.
  const auto after = [&](const char* what, auto act) {
    act();
    const auto frame = render(1000 / 60.);
    heard.insert(heard.end(), frame.begin(), frame.end());
    ASSERT_LT(steepest(heard), 0.025) << what;
  };
  constexpr double first_place = 0.3, step = 0.00321;  // seconds; a step is no whole number of samples
  for (int frame = 0; frame < 30; ++frame)
    after("a new position in every frame", [&] { set_position(voice, first_place + frame * step); });
  // The last position set is 0.3 + 29 * 0.00321 = 0.39309 s, and one frame was played since, which
  // gives about 0.40976.
  EXPECT_NEAR(position(voice), first_place + 29 * step + 1 / 60., 0.0001);
  after("a pause", [&] { pause(voice); });
  after("a frame of the pause", [] {});
  // Two frames after the pause began, its fade has to be over, so exact silence is asked for.
  EXPECT_EQ(level(render(10)), 0) << "a paused voice should be silent";
  after("a resume", [&] { resume(voice); });
  after("a sudden fade", [&] { fade(voice, 0.2, 0); });
  after("a louder group", [] { set_group_gain(effects, 2); });
  after("a softer group", [] { set_group_gain(effects, 1); });
  Voice second;
  // Starts partway into the wave, where a voice that set in at full strength could make a jump.
  after("a start amid the sound", [&] { second = start(hum, {.offset = 0.00125}); });
  after("the end of one voice", [&] { stop(second); });
  after("the end of all", [&] { stop(voice); });
  EXPECT_FALSE(playing(voice));
}

TEST_F(Audio, VoicesAdvanceAndEndWithoutADevice) {
  const Sound hum = add_hum(2);
  EXPECT_NEAR(length(hum), 2, 0.0001);
  const Voice once = start(hum), shortened = start(hum, {.to = 0.45});
  // The loop bounds do not move the start: it begins at 0.5 s, reaches the end at 2 s and goes
  // back to 1 s.
  const Voice loop = start(hum, {.loop = true, .from = 1, .offset = 0.5});
  const Voice held = start(hum, {.offset = 0.7, .paused = true});
  pass(400);
  EXPECT_TRUE(playing(shortened));
  EXPECT_NEAR(position(once), 0.4, 0.001);
  pass(100);
  // At 0.5 s it is past its end at 0.45, though the file is 2 s long.
  EXPECT_FALSE(playing(shortened));
  pass(1500);
  EXPECT_FALSE(playing(once));
  EXPECT_NEAR(position(loop), 1.5, 0.001) << "at its end, after 1.5 s, it should have gone back to 1 s";
  EXPECT_TRUE(playing(held));
  EXPECT_TRUE(paused(held));
  EXPECT_NEAR(position(held), 0.7, 0.0001);
}

TEST_F(Audio, AFadeTakesItsTimeAndMayEndTheVoice) {
  const Sound hum = add_hum(2);
  const Voice rising = start(hum, {.loop = true}), ending = start(hum, {.loop = true});
  fade(rising, 3, 1000);
  stop(ending, 500);
  pass(400);
  // After 400 of 1000 ms this is 1.8.
  EXPECT_NEAR(gain(rising), 1 + 0.4 * (3 - 1), 0.001) << "it should have gone 0.4 of the way from 1 to 3";
  EXPECT_TRUE(playing(ending));
  pass(100);
  EXPECT_FALSE(playing(ending));
}

TEST_F(Audio, TheHandleOfAnEndedVoiceHasNoEffectOnTheNextOne) {
  const Sound hum = add_hum(0.1);
  const Voice ended = start(hum);
  pass(200);
  const Voice next = start(hum);
  // If the places differed, the calls below would prove nothing. The number alone does not tell
  // two voices apart, so an old handle has to be recognised by something else.
  ASSERT_EQ(next.number, ended.number) << "the next voice should take the free place";
  stop(ended);
  set_position(ended, 0.05);
  pause(ended);
  EXPECT_TRUE(playing(next));
  EXPECT_EQ(position(next), 0);
  EXPECT_FALSE(paused(next));
}

TEST_F(Audio, ASoundIsStoppedWithAllItsVoices) {
  const Sound hum = add_hum(2);
  const Voice loop = start(hum, {.loop = true}), held = start(hum, {.paused = true});
  stop(hum);
  EXPECT_FALSE(playing(hum));
  // The paused voice has to end too, not just the one that is heard.
  for (Voice voice : {loop, held}) EXPECT_FALSE(playing(voice));
}

TEST_F(Audio, OnlyAVoiceWithAnEmitterIsHeardWhereItIs) {
  const Sound wide = add("wide", 3, hum, [](double t) { return 0.2 * hum(t); });
  open_memory();
  set_listener(1000, 500);
  const Voice voice = start(wide, {.emitter = Emitter{1000, 500}});
  // (1 + 0.2) / 2 * 0.354 is about 0.212. With an emitter both ears get shares of this one level,
  // although the file is much louder on the left.
  const double full = (1 + 0.2) / 2 * level_of_hum;  // both channels are mixed into one
  // About 0.29 of the full level.
  const double far_ear = 1 - std::sqrt(0.5);         // hears a sound that lies at 45 degrees to one side
  // The cases trace the fall with distance: full up to 300 from the listener, half at 500, nothing
  // from 700 on. Straight up or down both ears hear the same.
  const struct {
    const char* where;
    Emitter emitter;
    double left, right;  // shares of the full level
  } cases[] = {
      {"at the listener", {1000, 500}, 1, 1},
      {"a little to the right", {1003, 500}, 0.99, 1},
      {"at the end of the near distance", {1000, 800}, 1, 1},
      {"half way from near to far", {1000, 1000}, 0.5, 0.5},
      {"to the left", {700, 500}, 1, far_ear},
      {"to the right", {1300, 500}, far_ear, 1},
      {"as far as it is heard", {1700, 500}, 0, 0},
      {"far above", {1000, -900}, 0, 0},
  };
  for (const auto& [where, emitter, left, right] : cases) {
    move(voice, emitter);
    // Skips the change to the new place, so that only the settled level is measured.
    render(10);
    const auto heard = render(100);
    EXPECT_NEAR(level(heard, 0), left * full, 0.003) << where;
    EXPECT_NEAR(level(heard, 1), right * full, 0.003) << where;
  }
  stop(voice);
  render(10);
  // The left channel keeps its own loudness here, times 1.6. Had the two been mixed into one, it
  // would be only 0.6 of that.
  start(wide, {.gain = 1.6});  // louder than the file
  EXPECT_NEAR(level(render(100), 0), 1.6 * level_of_hum, 0.01) << "without an emitter";
}

TEST_F(Audio, WhenVoicesRunOutTheOldestOfTheLeastImportantEffectsStops) {
  const Sound hum = add_hum(1);
  const Voice track = start(hum, {.group = music}), step = start(hum, {.priority = 1});
  const Voice important = start(hum, {.priority = 10}), later_step = start(hum, {.priority = 1});
  constexpr int more_than_there_are = 1000;
  // Stops as soon as `step` has given way, so only one voice has been lost when the others are
  // checked. The upper bound keeps the loop from running for ever if none gives way.
  for (int i = 0; i < more_than_there_are && playing(step); ++i) start(hum, {.priority = 5});
  EXPECT_FALSE(playing(step));
  for (Voice spared : {track, important, later_step}) EXPECT_TRUE(playing(spared));
  // A newcomer of the same low priority is enough to push out `later_step`, now the least
  // important one left.
  start(hum, {.priority = 1});
  EXPECT_FALSE(playing(later_step));
  for (int i = 0; i < more_than_there_are; ++i) start(hum, {.group = music});
  // Even a thousand further tracks must not take the place of music that already plays.
  EXPECT_TRUE(playing(track));
}

TEST_F(Audio, ADamagedOrMissingSoundIsSilentAndReportedOnce) {
  tracks.add("clicks", 10, clicks);
  const std::string whole = files::read(tracks.folder() / "clicks.ogg").text;
  const auto put = [&](const char* name, std::string_view text) {
    std::ofstream(tracks.folder() / name, std::ios::binary) << text;
  };
  put("empty.ogg", "");
  put("head.ogg", whole.substr(0, 2000));
  put("text.ogg", "no sound at all");
  put("cut.ogg", whole.substr(0, whole.size() / 2));
  set_folder(tracks.folder());

  const LogBook log;
  // Everything is asked for twice, so a complaint that is repeated would show up in the number of
  // lines below.
  for (int times = 0; times < 2; ++times)
    for (const char* name : {"empty", "head", "text", "no file"}) {
      EXPECT_FALSE(playing(start(sound_named(name)))) << name;
      EXPECT_EQ(length(sound_named(name)), 0) << name;
    }
  open_memory();
  // The loop lies beyond the end of even the whole ten seconds, let alone of the half that is
  // left. The voice must still sound and go on playing.
  const Voice cut = start(sound_named("cut"), {.loop = true, .from = 11, .to = 12});
  EXPECT_GT(level(render(3000)), 0.05);
  EXPECT_TRUE(playing(cut));
  update(0);  // writes the complaints into the log
  ASSERT_EQ(log.lines.size(), 5) << "one line for each of the four silent sounds, and one for the cut one";
  EXPECT_NE(log.lines.back().find("cut"), std::string::npos);
}
