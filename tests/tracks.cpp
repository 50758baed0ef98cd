/*
 * Turns functions of time into Ogg Vorbis files in a temporary folder, and points the engine's
 * audio to that folder. Tracks::add samples a wave frame by frame, and OggWriter passes the
 * samples through the encoder, which yields blocks, then packets, then pages for the disk. A file
 * is complete only when its writer is destroyed, so the writer's life ends before the engine hears
 * of the folder.
 */
#include "tests/tracks.h"

#include <unistd.h>
#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <sstream>

#include "engine/audio.h"

// Writes one sound file: the constructor its head, `add` its samples, and the destructor its end.
class OggWriter {
 public:
  OggWriter(const std::filesystem::path& path, int channels, int rate, const std::vector<std::string>& notes)
      : file_(path, std::ios::binary) {
    vorbis_info_init(&info_);
    // The highest quality, so that the encoder alters the waves as little as possible. The info
    // must be filled here, before the state below is built on it.
    vorbis_encode_init_vbr(&info_, channels, rate, 1.0f);
    vorbis_comment_init(&comment_);
    for (const std::string& note : notes) vorbis_comment_add(&comment_, note.c_str());
    vorbis_analysis_init(&state_, &info_);
    vorbis_block_init(&state_, &block_);
    // The number tells streams in one file apart; with a single stream any would do.
    ogg_stream_init(&stream_, 1);

    ogg_packet heads[3];
    vorbis_analysis_headerout(&state_, &comment_, &heads[0], &heads[1], &heads[2]);
    for (ogg_packet& head : heads) ogg_stream_packetin(&stream_, &head);
    // Flushing ends the page although it is not full, since the format wants the sound to begin on
    // a page of its own.
    write(ogg_stream_flush);
  }
  // A copy would share the encoder's memory, and both destructors would free it.
  OggWriter(const OggWriter&) = delete;
  ~OggWriter() {
    encode(0);  // tells the encoder that this is the end
    write(ogg_stream_flush);
    // Cleared in the reverse order of their making, as the state still refers to the info.
    ogg_stream_clear(&stream_);
    vorbis_block_clear(&block_);
    vorbis_dsp_clear(&state_);
    vorbis_comment_clear(&comment_);
    vorbis_info_clear(&info_);
  }

  // `sample` gives the value of a channel in a frame.
  void add(int frames, const std::function<double(int channel, int frame)>& sample) {
    constexpr int most_at_once = 4096;
    // Splits long sounds to keep the encoder's buffer small: 10000 frames go in as 4096, 4096 and
    // 1808. The frame number runs on over the parts, so the wave has no break.
    for (int done = 0; done < frames; done += most_at_once) {
      const int part = std::min(frames - done, most_at_once);
      float** samples = vorbis_analysis_buffer(&state_, part);
      for (int channel = 0; channel < info_.channels; ++channel)
        for (int i = 0; i < part; ++i) samples[channel][i] = static_cast<float>(sample(channel, done + i));
      encode(part);
    }
  }

 private:
  void encode(int frames) {
    vorbis_analysis_wrote(&state_, frames);
    // The encoder hands out a block only when it has enough samples; the remainder waits for the
    // next call.
    while (vorbis_analysis_blockout(&state_, &block_) == 1) {
      vorbis_analysis(&block_, nullptr);
      vorbis_bitrate_addblock(&block_);
      ogg_packet packet;
      while (vorbis_bitrate_flushpacket(&state_, &packet)) ogg_stream_packetin(&stream_, &packet);
      // Writes full pages only; the destructor flushes the last one.
      write(ogg_stream_pageout);
    }
  }

  void write(int (*next_page)(ogg_stream_state*, ogg_page*)) {
    ogg_page page;
    while (next_page(&stream_, &page)) {
      file_.write(reinterpret_cast<char*>(page.header), page.header_len);
      file_.write(reinterpret_cast<char*>(page.body), page.body_len);
    }
  }

  std::ofstream file_;
  vorbis_info info_;
  vorbis_comment comment_;
  vorbis_dsp_state state_;
  vorbis_block block_;
  ogg_stream_state stream_;
};

// The process number keeps tests that run at the same time out of each other's folders.
Tracks::Tracks() : folder_(std::filesystem::temp_directory_path() / ("tracks" + std::to_string(getpid()))) {
  std::filesystem::create_directories(folder_);
}
Tracks::~Tracks() {
  // The engine must let go of the folder before its files are deleted.
  audio::set_folder({});
  std::filesystem::remove_all(folder_);
}

void Tracks::add(const std::string& name, double seconds, const Wave& left, const Wave& right, int rate,
                 const std::vector<std::string>& notes) {
  {  // the file is whole once its writer is gone
    OggWriter file(folder_ / (name + ".ogg"), right ? 2 : 1, rate, notes);
    // Rounds, because a product such as 0.2 * 48000 may come out just below 9600 and lose a frame
    // if it were cut off.
    file.add(static_cast<int>(std::lround(seconds * rate)), [&](int channel, int frame) {
      return (channel == 0 ? left : right)(double(frame) / rate);
    });
  }
  audio::set_folder(folder_);
}

// Encodes the sound once and copies the file for the other names. Each of those must be new to the
// folder, as copy_file throws if its target exists.
void Tracks::add(const std::string& names, double seconds, const std::vector<std::string>& notes) {
  std::istringstream list(names);
  std::string first, name;
  list >> first;
  constexpr int rate = 8000;  // a low one, as a hum needs no more
  add(first, seconds, hum, {}, rate, notes);
  while (list >> name) std::filesystem::copy_file(folder_ / (first + ".ogg"), folder_ / (name + ".ogg"));
  audio::set_folder(folder_);
}

double hum(double seconds) { return 0.5 * std::sin(seconds * 200 * 2 * M_PI); }
double clicks(double seconds) {
  // Without the tiny addition, a time such as 0.3 would leave a remainder of almost 0.1 instead of
  // 0, and its click would begin a frame late.
  constexpr double between_clicks = 0.1, click_lasts = 0.002, rounding = 1e-9;  // seconds
  const double since_click = std::fmod(seconds + rounding, between_clicks);
  // Each click starts at 0.9 at once and falls along a quarter of a cosine to 0; halfway, after
  // 0.001 seconds, it is at about 0.64.
  return since_click < click_lasts ? 0.9 * std::cos(since_click / click_lasts * M_PI / 2) : 0;
}
