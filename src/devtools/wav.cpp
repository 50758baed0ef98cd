#include "devtools/wav.h"

#include <algorithm>
#include <cstdint>
#include <fstream>
#include <stdexcept>

// The file's first bytes, before the samples
struct WavHead {
  char riff[4] = {'R', 'I', 'F', 'F'};
  std::uint32_t bytes_to_follow = 36;  // the rest of this head. The samples come on top
  char wave[4] = {'W', 'A', 'V', 'E'}, format[4] = {'f', 'm', 't', ' '};
  std::uint32_t bytes_of_format = 16;
  std::uint16_t coding = 1, channels = 2;  // plain samples, in stereo
  std::uint32_t rate = 48000, bytes_a_second = 4 * rate;
  std::uint16_t bytes_a_frame = 4, bits_a_sample = 16;
  char data[4] = {'d', 'a', 't', 'a'};
  std::uint32_t bytes_of_samples = 0;
};
static_assert(sizeof(WavHead) == 44);

void save_wav(const std::vector<float>& samples, const std::string& file) {
  constexpr int loudest = 32767;
  std::vector<std::int16_t> whole_numbers(samples.size());
  std::ranges::transform(samples, whole_numbers.begin(), [](float sample) {
    return static_cast<std::int16_t>(std::clamp(sample, -1.f, 1.f) * loudest);
  });
  WavHead head;
  head.bytes_of_samples = static_cast<std::uint32_t>(whole_numbers.size() * sizeof(std::int16_t));
  head.bytes_to_follow += head.bytes_of_samples;
  std::ofstream out(file, std::ios::binary);
  out.write(reinterpret_cast<const char*>(&head), sizeof head);
  out.write(reinterpret_cast<const char*>(whole_numbers.data()), head.bytes_of_samples);
  if (!out.flush()) throw std::runtime_error("\"" + file + "\" cannot be written");
}
