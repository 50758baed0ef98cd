#include "tests/tracks.h"

#include <unistd.h>
#include <vorbis/vorbisenc.h>

#include <cmath>
#include <fstream>
#include <sstream>

#include "engine/audio.h"

Tracks::Tracks() : folder_(std::filesystem::temp_directory_path() / ("tracks" + std::to_string(getpid()))) {
  std::filesystem::create_directories(folder_);
}
Tracks::~Tracks() {
  audio::set_folder({});
  std::filesystem::remove_all(folder_);
}

void Tracks::add(const std::string& name, double seconds, const Wave& left, const Wave& right, int rate,
                 const std::vector<std::string>& notes) {
  std::ofstream file(folder_ / (name + ".ogg"), std::ios::binary);
  vorbis_info info;
  vorbis_info_init(&info);
  vorbis_encode_init_vbr(&info, right ? 2 : 1, rate, 1.0f);
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  for (const std::string& note : notes) vorbis_comment_add(&comment, note.c_str());
  vorbis_dsp_state state;
  vorbis_analysis_init(&state, &info);
  vorbis_block block;
  vorbis_block_init(&state, &block);
  ogg_stream_state stream;
  ogg_stream_init(&stream, 1);

  ogg_packet packets[3];
  vorbis_analysis_headerout(&state, &comment, &packets[0], &packets[1], &packets[2]);
  for (ogg_packet& packet : packets) ogg_stream_packetin(&stream, &packet);
  ogg_page page;
  auto write = [&](auto next_page) {
    while (next_page(&stream, &page)) {
      file.write(reinterpret_cast<char*>(page.header), page.header_len);
      file.write(reinterpret_cast<char*>(page.body), page.body_len);
    }
  };
  write(ogg_stream_flush);

  const int frames = static_cast<int>(std::lround(seconds * rate));
  for (int frame = 0; frame <= frames;) {
    const int part = std::min(frames - frame, 4096);  // 0 tells the encoder that this is the end
    float** samples = vorbis_analysis_buffer(&state, part);
    for (int i = 0; i < part; ++i) {
      samples[0][i] = static_cast<float>(left(double(frame + i) / rate));
      if (right) samples[1][i] = static_cast<float>(right(double(frame + i) / rate));
    }
    vorbis_analysis_wrote(&state, part);
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      while (vorbis_bitrate_flushpacket(&state, &packets[0])) ogg_stream_packetin(&stream, &packets[0]);
      write(ogg_stream_pageout);
    }
    frame += std::max(part, 1);
  }
  write(ogg_stream_flush);

  ogg_stream_clear(&stream);
  vorbis_block_clear(&block);
  vorbis_dsp_clear(&state);
  vorbis_comment_clear(&comment);
  vorbis_info_clear(&info);
  file.close();
  audio::set_folder(folder_);
}

void Tracks::add(const std::string& names, double seconds, const std::vector<std::string>& notes) {
  std::istringstream list(names);
  std::string first, name;
  list >> first;
  add(first, seconds, hum, {}, 8000, notes);
  while (list >> name) std::filesystem::copy_file(folder_ / (first + ".ogg"), folder_ / (name + ".ogg"));
  audio::set_folder(folder_);
}

double hum(double seconds) { return 0.5 * std::sin(seconds * 200 * 2 * M_PI); }
double clicks(double seconds) {
  double since = std::fmod(seconds + 1e-9, 0.1);
  return since < 0.002 ? 0.9 * std::cos(since / 0.002 * M_PI / 2) : 0;
}
