#include "engine/audio/sound_output.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

#include <algorithm>
#include <cstdlib>
#include <vector>

#include "engine/files.h"

namespace {

enum class Goal { device, memory };

// OpenAL plays one source: a queue of the chunks that were added, each in a buffer of its own. A device takes them in
// bursts of some chunks.
class OpenAlOutput : public SoundOutput {
 public:
  OpenAlOutput(Goal goal, ALCdevice* device, int rate) : goal_(goal), device_(device), rate_(rate) {}
  OpenAlOutput(const OpenAlOutput&) = delete;
  ~OpenAlOutput() override {
    if (source_) alDeleteSources(1, &source_);
    if (!buffers_.empty()) alDeleteBuffers(static_cast<ALsizei>(buffers_.size()), buffers_.data());
    alcMakeContextCurrent(nullptr);
    if (context_) alcDestroyContext(context_);
    if (device_) alcCloseDevice(device_);
  }

  // Returns false if there is no device, or if it refuses.
  bool begin(const ALCint* attributes) {
    if (!device_) return false;
    context_ = alcCreateContext(device_, attributes);
    if (!context_ || !alcMakeContextCurrent(context_)) return false;
    if (goal_ == Goal::device) burst_ = measured_burst();
    alGenSources(1, &source_);
    alSourcei(source_, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);
    buffers_.resize(2 * burst_ + 8);  // for two bursts, and a few more to have some free
    alGenBuffers(static_cast<ALsizei>(buffers_.size()), buffers_.data());
    free_buffers_ = buffers_;
    return alGetError() == AL_NO_ERROR;
  }

  void add(const float* chunk, int frames) override {
    ALint state = 0;
    alGetSourcei(source_, AL_SOURCE_STATE, &state);
    take_back_played();
    // A source that has run dry counts new chunks as played until it is rewound.
    if (state == AL_STOPPED) alSourceRewind(source_);
    if (free_buffers_.empty()) return;  // two bursts wait already: one more chunk would only delay the sound
    const ALuint buffer = free_buffers_.back();
    free_buffers_.pop_back();
    alBufferData(buffer, AL_FORMAT_STEREO_FLOAT32, chunk, frames * 2 * sizeof(float), rate_);
    alSourceQueueBuffers(source_, 1, &buffer);
    if (state != AL_PLAYING && waiting() >= enough_to_start()) alSourcePlay(source_);
  }

  int waiting() const override { return count(AL_BUFFERS_QUEUED) - count(AL_BUFFERS_PROCESSED); }
  // With fewer chunks than these, a device would run dry at once.
  int enough_to_start() const override { return goal_ == Goal::memory ? 1 : burst_ + 2; }

  bool lost() const override {
    ALCint connected = ALC_TRUE;
    alcGetIntegerv(device_, ALC_CONNECTED, 1, &connected);
    return !connected;
  }

  void render(float* out, int frames) override { alcRenderSamplesSOFT(device_, out, frames); }

 private:
  int measured_burst() const {
    ALCint bursts_a_second = 0;
    alcGetIntegerv(device_, ALC_REFRESH, 1, &bursts_a_second);
    if (bursts_a_second <= 0) return 1;
    const int frames_a_burst = rate_ / bursts_a_second;
    return std::max(1, (frames_a_burst + sound_chunk / 2) / sound_chunk);  // rounded
  }

  int count(ALenum buffers) const {
    ALint number = 0;
    alGetSourcei(source_, buffers, &number);
    return number;
  }

  void take_back_played() {
    std::vector<ALuint> played(count(AL_BUFFERS_PROCESSED));
    alSourceUnqueueBuffers(source_, static_cast<ALsizei>(played.size()), played.data());
    free_buffers_.insert(free_buffers_.end(), played.begin(), played.end());
  }

  const Goal goal_;
  ALCdevice* const device_;
  const int rate_;  // frames a second
  ALCcontext* context_ = nullptr;
  ALuint source_ = 0;
  std::vector<ALuint> buffers_, free_buffers_;
  int burst_ = 1;  // chunks that the device takes at a time
};

void keep_quiet(const char*, int, const char*, int, const char*, ...) {}

// Runs before `main`, because the environment may be changed only while the program has one thread. OpenAL reads these
// settings once. If the player has set one of them, his own counts.
[[gnu::constructor]] void set_up_openal() {
  setenv("ALSOFT_CONF", files::data("openal.conf").c_str(), 0);
  setenv("ALSOFT_LOGLEVEL", "0", 0);  // without a sound card, it would fill the terminal at each try
}

// Without a sound card, ALSA would fill the terminal at each try.
void quieten_alsa() {
  static void* const alsa = dlopen("libasound.so.2", RTLD_LAZY);
  if (!alsa) return;
  using SetHandler = int (*)(decltype(&keep_quiet));
  const auto set_handler = reinterpret_cast<SetHandler>(dlsym(alsa, "snd_lib_error_set_handler"));
  if (set_handler) set_handler(keep_quiet);
}

}  // namespace

std::unique_ptr<SoundOutput> SoundOutput::to_device(int frames_a_second) {
  quieten_alsa();
  auto output = std::make_unique<OpenAlOutput>(Goal::device, alcOpenDevice(nullptr), frames_a_second);
  const ALCint attributes[] = {ALC_FREQUENCY, frames_a_second, 0};
  if (!output->begin(attributes)) return nullptr;
  return output;
}

std::unique_ptr<SoundOutput> SoundOutput::to_memory(int frames_a_second) {
  auto output = std::make_unique<OpenAlOutput>(Goal::memory, alcLoopbackOpenDeviceSOFT(nullptr), frames_a_second);
  const ALCint attributes[] = {ALC_FREQUENCY, frames_a_second, ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT,
                               ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_HRTF_SOFT, ALC_FALSE, 0};
  if (!output->begin(attributes)) return nullptr;
  return output;
}
