#include "engine/audio/sound_file.h"

#include <vorbis/vorbisfile.h>

#include <algorithm>

struct SoundReader::Decoder {
  OggVorbis_File file{};
  bool open = false;
  ~Decoder() {
    if (open) ov_clear(&file);
  }
};

static thread_local std::int64_t reads = 0;  // for the benchmark that checks that the game never waits for a file
std::int64_t SoundReader::reads_here() { return reads; }

SoundReader::SoundReader(const std::filesystem::path& file) : decoder_(std::make_unique<Decoder>()) {
  ++reads;
  decoder_->open = ov_fopen(file.string().c_str(), &decoder_->file) == 0;
  if (!decoder_->open) return;
  const vorbis_info* info = ov_info(&decoder_->file, -1);
  const std::int64_t frames = ov_pcm_total(&decoder_->file, -1);
  constexpr std::int64_t too_long = 1 << 30;  // frames, six hours: the mix cannot count many more
  constexpr int highest_rate = 192000;
  const bool right_length = frames > 0 && frames < too_long;
  const bool right_rate = info->rate > 0 && info->rate <= highest_rate;
  const bool right_channels = info->channels == 1 || info->channels == 2;
  const bool usable = ov_streams(&decoder_->file) == 1 && right_length && right_rate && right_channels;
  if (usable) shape_ = {static_cast<int>(info->rate), info->channels, frames};
}
SoundReader::~SoundReader() = default;

std::vector<std::string> SoundReader::notes() const {
  std::vector<std::string> notes;
  const vorbis_comment* comment = decoder_->open ? ov_comment(&decoder_->file, -1) : nullptr;
  for (int i = 0; comment && i < comment->comments; ++i)
    notes.emplace_back(comment->user_comments[i], comment->comment_lengths[i]);
  return notes;
}

void SoundReader::read(std::int64_t from, int count, float* out) {
  const std::int64_t end = from + count, channels = shape_.channels;
  if (!channels) return;
  std::int64_t frame = from;
  auto be_silent_until = [&](std::int64_t silent_to) {
    out = std::fill_n(out, (silent_to - frame) * channels, 0.f);
    frame = silent_to;
  };
  auto copy_until = [&](std::int64_t part_end) {
    const float* at = window_.data() + (frame - window_from_) * channels;
    out = std::copy_n(at, (part_end - frame) * channels, out);
    frame = part_end;
  };
  // Each round fills a part of `out`, or brings the window of decoded frames nearer to it.
  while (frame < end) {
    if (frame < 0) be_silent_until(std::min<std::int64_t>(0, end));
    else if (frame >= shape_.frames) be_silent_until(end);
    else if (frame < window_from_ || frame > window_to()) seek(frame);
    else if (frame == window_to()) decode_more();
    else copy_until(std::min(end, window_to()));
  }
}

void SoundReader::seek(std::int64_t frame) {
  ++reads;
  window_.clear();
  window_from_ = frame;
  if (ov_pcm_seek(&decoder_->file, frame) != 0) shape_.frames = 0;  // damaged: it is silent from now on
}

void SoundReader::decode_more() {
  constexpr int block = 2048;           // frames that are decoded at once
  constexpr int most_kept = 2 * block;  // frames of the window, so that a short step back needs no seek
  const std::int64_t excess = window_to() - window_from_ - most_kept;
  if (excess > 0) {
    window_.erase(window_.begin(), window_.begin() + excess * shape_.channels);
    window_from_ += excess;
  }
  ++reads;
  float** samples = nullptr;  // a row for each channel
  int unused_section = 0;
  const long got = ov_read_float(&decoder_->file, &samples, block, &unused_section);
  if (got == OV_HOLE) return;  // a damaged stretch is left out: `read` calls again
  if (got <= 0) {              // the file ends before its stated length
    shape_.frames = window_to();
    return;
  }
  for (long frame = 0; frame < got; ++frame)
    for (int channel = 0; channel < shape_.channels; ++channel) window_.push_back(samples[channel][frame]);
}
