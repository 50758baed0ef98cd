#include "engine/audio/mixer.h"

#include <algorithm>
#include <cmath>

namespace audio {

void Mixer::mix(float* chunk, int frames) {
  std::array<std::uint32_t, most_voices> live;
  parts_.clear();
  {
    Locked locked(voices_lock);
    advance_voices(frames, parts_);
    live = live_turns();
  }
  std::fill_n(chunk, 2 * frames, 0.f);
  for (const Part& part : parts_) add(part, chunk, frames);
  limit(chunk, frames);
  close_files(live);
}

// A ring that begins amid the chunk is silent until then. Returns for how many frames of its file.
static std::int64_t silent_frames_before(const Part& part) {
  if (part.loop) return 0;
  return std::max<std::int64_t>((part.from - part.place) / one_frame, 0);
}

void Mixer::fill_samples(const Part& part, int count) {
  const int channels = part.file->shape.channels;
  const std::int64_t begin = part.from / one_frame, end = part.to / one_frame;
  samples_.assign(count * channels, 0.f);  // silence, wherever nothing is read
  int filled = static_cast<int>(std::min<std::int64_t>(silent_frames_before(part), count));
  std::int64_t next = part.place / one_frame + filled;  // the frame of the file that is read next
  while (filled < count) {
    if (part.loop && next >= end) next -= end - begin;
    if (next >= end) return;  // the sound is over
    const int run = static_cast<int>(std::min<std::int64_t>(count - filled, end - next));
    read(part, next, run, samples_.data() + filled * channels);
    filled += run;
    next += run;
  }
}

// How many frames of its file a part needs for so many frames of the mix
static int frames_needed(const Part& part, int frames) {
  const std::int64_t advance = (part.place % one_frame + frames * part.step) / one_frame;
  constexpr int neighbours = 2;  // the last frame of the mix may lie between two frames of the file
  return static_cast<int>(advance) + neighbours;
}

// Adds a part to the chunk. Between two frames of the file, the sound runs in a straight line.
void Mixer::add(const Part& part, float* chunk, int frames) {
  const int channels = part.file->shape.channels;
  fill_samples(part, frames_needed(part, frames));

  float gain_left = part.before.left, gain_right = part.before.right;
  const float more_left = (part.after.left - gain_left) / frames;  // in each frame
  const float more_right = (part.after.right - gain_right) / frames;
  Place at = part.place % one_frame;  // counted from the first of `samples_`
  for (int frame = 0; frame < frames; ++frame) {
    const float* here = samples_.data() + at / one_frame * channels;
    const float* next = here + channels;
    const float between = static_cast<float>(at % one_frame) / static_cast<float>(one_frame);
    const auto heard = [&](int channel) { return here[channel] + (next[channel] - here[channel]) * between; };
    float left = heard(0), right = channels == 2 ? heard(1) : left;
    if (part.one_channel) left = right = (left + right) / 2;
    gain_left += more_left;
    gain_right += more_right;
    chunk[2 * frame] += left * gain_left;
    chunk[2 * frame + 1] += right * gain_right;
    at += part.step;
  }
}

void Mixer::read(const Part& part, std::int64_t from, int count, float* out) {
  const int channels = part.file->shape.channels;
  if (part.samples) {
    const std::int16_t* in = part.samples + from * channels;
    std::transform(in, in + count * channels, out, [](std::int16_t sample) { return sample / 32768.f; });
    return;
  }
  Stream& stream = streams_[part.stream];
  const bool served_another_voice = stream.turn != part.turn;
  if (served_another_voice) stream = {part.turn, std::make_unique<SoundReader>(path(*part.file))};
  const bool file_is_gone = stream.reader->shape().channels != channels;
  if (!file_is_gone) stream.reader->read(from, count, out);
}

// Lowers the whole mix as soon as it gets too loud, and raises it again slowly. Cut-off peaks would crackle.
void Mixer::limit(float* chunk, int frames) {
  constexpr float ceiling = 0.97f, seconds_to_return = 0.15f;
  const float kept_each_frame = 1 - 1 / (seconds_to_return * mix_rate);
  for (float* both = chunk; both < chunk + 2 * frames; both += 2) {
    squeeze_ = std::max({1.f, squeeze_ * kept_each_frame, std::abs(both[0]) / ceiling, std::abs(both[1]) / ceiling});
    both[0] /= squeeze_;
    both[1] /= squeeze_;
  }
}

// Closes the files of voices that have ended: `live` has the `turn` of the voice that each slot holds now.
void Mixer::close_files(const std::array<std::uint32_t, most_voices>& live) {
  for (std::size_t slot = 0; slot < live.size(); ++slot)
    for (Stream* stream : {&streams_[slot], &streams_[slot + most_voices]})  // the voice's, and its ring's
      if (stream->turn != live[slot]) *stream = {};
}

}  // namespace audio
