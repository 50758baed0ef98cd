#include "devtools/wav.h"

#include <algorithm>
#include <cstdint>
#include <fstream>
#include <stdexcept>

namespace {
struct WavHead {
  char riff[4] = {'R', 'I', 'F', 'F'};
  std::uint32_t file_bytes = 36;  // without this field and the one before it
  char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
  std::uint32_t format_bytes = 16;
  std::uint16_t format = 1, channels = 2;  // 1: plain samples
  std::uint32_t rate = 48000, bytes_a_second = 48000 * 4;
  std::uint16_t bytes_a_frame = 4, bits = 16;
  char data[4] = {'d', 'a', 't', 'a'};
  std::uint32_t data_bytes = 0;
};
static_assert(sizeof(WavHead) == 44);
}  // namespace

void save_wav(const std::vector<float>& samples, const std::string& file) {
  const auto bytes = static_cast<std::uint32_t>(samples.size() * sizeof(std::int16_t));
  WavHead head;
  head.file_bytes += bytes;
  head.data_bytes = bytes;
  std::vector<std::int16_t> whole(samples.size());
  std::transform(samples.begin(), samples.end(), whole.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::clamp(sample, -1.f, 1.f) * 32767);
  });
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(&head), sizeof head);
  out.write(reinterpret_cast<const char*>(whole.data()), bytes);
  if (!out.flush()) throw std::runtime_error("\"" + file + "\" cannot be written");
}
