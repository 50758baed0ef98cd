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

// OpenAL plays one source: a queue of the chunks that we have mixed, each in a buffer of its own. The device takes them
// in bursts of some chunks.
struct SoundOutput::Inside {
  ALCdevice* device = nullptr;
  ALCcontext* context = nullptr;
  ALuint source = 0;
  std::vector<ALuint> free, all;  // buffers
  int rate = 0;                   // frames a second
  bool to_memory = false;         // no sound card plays: `render` takes the sound
  int burst = 1;                  // chunks that the device takes at a time

  // Chunks in the queue
  int enough_to_start() const { return burst + 2; }           // with fewer, it would run dry at once
  int most_waiting() const { return enough_to_start() + 1; }  // more would only delay the sound
  int buffers_needed() const { return 2 * burst + 8; }        // for two bursts, and a few more to have some free

  bool begin(const ALCint* attributes);
  void take_back_played();
  static std::unique_ptr<SoundOutput> output(std::unique_ptr<Inside> inside, const ALCint* attributes);
  ~Inside();
};

bool SoundOutput::Inside::begin(const ALCint* attributes) {
  if (!device) return false;
  context = alcCreateContext(device, attributes);
  if (!context || !alcMakeContextCurrent(context)) return false;
  ALCint bursts_a_second = 0;
  if (!to_memory) alcGetIntegerv(device, ALC_REFRESH, 1, &bursts_a_second);
  if (bursts_a_second > 0) {
    const int frames_a_burst = rate / bursts_a_second;
    burst = std::max(1, (frames_a_burst + sound_chunk / 2) / sound_chunk);  // rounded
  }
  alGenSources(1, &source);
  alSourcei(source, AL_DIRECT_CHANNELS_SOFT, AL_TRUE);
  all.resize(buffers_needed());
  alGenBuffers(static_cast<ALsizei>(all.size()), all.data());
  free = all;
  return alGetError() == AL_NO_ERROR;
}

SoundOutput::Inside::~Inside() {
  if (source) alDeleteSources(1, &source);
  if (!all.empty()) alDeleteBuffers(static_cast<ALsizei>(all.size()), all.data());
  alcMakeContextCurrent(nullptr);
  if (context) alcDestroyContext(context);
  if (device) alcCloseDevice(device);
}

// The output that plays through `inside`, or nullptr if that cannot begin.
std::unique_ptr<SoundOutput> SoundOutput::Inside::output(std::unique_ptr<Inside> inside, const ALCint* attributes) {
  if (!inside->begin(attributes)) return nullptr;
  return std::unique_ptr<SoundOutput>(new SoundOutput(std::move(inside)));
}

SoundOutput::SoundOutput(std::unique_ptr<Inside> inside) : inside_(std::move(inside)) {}
SoundOutput::~SoundOutput() = default;

static void keep_quiet(const char*, int, const char*, int, const char*, ...) {}

// Without a sound card OpenAL and ALSA would fill the terminal at each try.
static void quieten_libraries() {
  setenv("ALSOFT_LOGLEVEL", "0", 0);
  static void* const alsa = dlopen("libasound.so.2", RTLD_LAZY);
  if (!alsa) return;
  using SetHandler = int (*)(decltype(&keep_quiet));
  const auto set_handler = reinterpret_cast<SetHandler>(dlsym(alsa, "snd_lib_error_set_handler"));
  if (set_handler) set_handler(keep_quiet);
}

std::unique_ptr<SoundOutput> SoundOutput::to_device(int rate) {
  quieten_libraries();
  setenv("ALSOFT_CONF", files::data("openal.conf").c_str(), 0);  // OpenAL reads it once; a player's own setting wins
  std::unique_ptr<Inside> inside(new Inside{.device = alcOpenDevice(nullptr), .rate = rate});
  const ALCint attributes[] = {ALC_FREQUENCY, rate, 0};
  return Inside::output(std::move(inside), attributes);
}

std::unique_ptr<SoundOutput> SoundOutput::to_memory(int rate) {
  ALCdevice* device = alcLoopbackOpenDeviceSOFT(nullptr);
  std::unique_ptr<Inside> inside(new Inside{.device = device, .rate = rate, .to_memory = true});
  const ALCint attributes[] = {ALC_FREQUENCY, rate, ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT,
                               ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_HRTF_SOFT, ALC_FALSE, 0};
  return Inside::output(std::move(inside), attributes);
}

int SoundOutput::waiting() const {
  ALint queued = 0, played = 0;
  alGetSourcei(inside_->source, AL_BUFFERS_QUEUED, &queued);
  alGetSourcei(inside_->source, AL_BUFFERS_PROCESSED, &played);
  return queued - played;
}

int SoundOutput::most_waiting() const { return inside_->most_waiting(); }

bool SoundOutput::lost() const {
  ALCint connected = ALC_TRUE;
  alcGetIntegerv(inside_->device, ALC_CONNECTED, 1, &connected);
  return !connected;
}

void SoundOutput::Inside::take_back_played() {
  ALint played = 0;
  alGetSourcei(source, AL_BUFFERS_PROCESSED, &played);
  for (; played > 0; --played) {
    ALuint buffer = 0;
    alSourceUnqueueBuffers(source, 1, &buffer);
    free.push_back(buffer);
  }
}

void SoundOutput::add(const float* chunk, int frames) {
  ALint state = 0;
  alGetSourcei(inside_->source, AL_SOURCE_STATE, &state);
  inside_->take_back_played();
  // A source that has run dry counts new chunks as played until it is rewound.
  if (state == AL_STOPPED) alSourceRewind(inside_->source);
  if (inside_->free.empty()) return;  // two bursts wait already: one more chunk would only delay the sound
  ALuint buffer = inside_->free.back();
  inside_->free.pop_back();
  alBufferData(buffer, AL_FORMAT_STEREO_FLOAT32, chunk, frames * 2 * sizeof(float), inside_->rate);
  alSourceQueueBuffers(inside_->source, 1, &buffer);
  const bool enough = inside_->to_memory || waiting() >= inside_->enough_to_start();
  if (state != AL_PLAYING && enough) alSourcePlay(inside_->source);
}

void SoundOutput::render(float* out, int frames) { alcRenderSamplesSOFT(inside_->device, out, frames); }
