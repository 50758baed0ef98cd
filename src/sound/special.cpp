// Behaviours that no table can state, a class each. sound_event.h explains what they are made of.

#include "sound/special.h"

#include <algorithm>
#include <utility>

#include "global.h"
#include "sound/phased.h"

namespace {

// ---- Effects ------------------------------------------------------------------------------------

// The run of the rat. At top speed it has one loop on the ground and another in the air, which change over in step.
struct RatRun : sound_event {
  RatRun() { placed = looping = true; }
  enum Sound { below_top_speed = 1, in_the_air, on_the_ground };
  bool grounded = false;  // the parameter "ground"

  Sound sound_of_run() const {
    if (t_state < 1) return below_top_speed;
    return grounded ? on_the_ground : in_the_air;
  }
  void play() override {
    const Sound sound = sound_of_run();
    const double offset = sound == below_top_speed ? 0 : position();
    silence();
    begin(sound, {.loop = true, .offset = offset});
  }
  void change_state(double) override { change_over(); }
  void change_other(double ground) override {
    const bool was_grounded = std::exchange(grounded, ground == 1);
    if (grounded != was_grounded && t_state == 1) change_over();
  }
  void change_over() {
    if (playing() && !queued()) queue();
  }
};

// The flames of a pepper's jump. They die down when "state" becomes 1, and do not begin if it is 1 already.
struct PepperFlame : sound_event {
  PepperFlame() {
    placed = looping = restarts = true;
    gain = 1.65;
  }
  void play() override {
    if (t_state != 1) sound_event::play();
  }
  void change_state(double value) override {
    if (value == 1) silence(30);
  }
};

// The king ghost on its way to the next trap. It is heard only close by.
struct GhostMove : sound_event {
  GhostMove() {
    placed = restarts = true;
    emitter.near = 200;
    emitter.far = 400;
  }
};

// Sounds of the copy's clones, which are quieter the more clones there are.
struct CloneSound : sound_event {
  CloneSound() {
    placed = true;
    fadeout = 7;
    gain = global.clonemult;
  }
};
struct CloneShape : CloneSound {  // cuts off the reforming of other clones
  void play() override {
    sound_event_instance_stop("event:/sfx/fakepep/reform");
    CloneSound::play();
  }
};
struct CloneSuperJump : PhasedEvent {  // charges, and then leaps
  CloneSuperJump() {
    enum { charge = 1, leap };
    phases = {{.state = 0, .sound = charge, .once = true}, {.state = 1, .sound = leap, .once = true}};
  }
  void play() override {
    gain = std::min(3 * global.clonemult, 1.);
    PhasedEvent::play();
  }
};

// A tick for each step of a percentage that is counted up. Its pitch rises with "state".
struct PercentageTick : sound_event {
  void play() override {
    begin(1, {.pitch = 1 + state});
    sound_instances.clear();  // so the event never counts as playing, and the next tick need not wait
  }
};

// The track of the final fall. Odd values of "state" interrupt it, even ones let it go on.
struct FallFromTheSky : sound_event {
  enum Sound { track = 1, interrupting };
  audio::Voice interruption;
  void play() override { begin(track); }
  void change_state(double value) override {
    const bool interrupts = static_cast<int>(value) % 2 == 1;
    audio::stop(interruption);
    for (audio::Voice voice : sound_instances) {
      if (interrupts) audio::pause(voice);
      else audio::resume(voice);
    }
    if (interrupts) interruption = begin(interrupting, {.loop = true, .gain = 1.6});
  }
};

// Begins with silence. Two more sounds join the track, before it fades out.
struct TowerCollapse : sound_event {
  static constexpr int begins = 150, second = begins + 415, third = begins + 515, ends = begins + 810;  // frames
  int frame = 0;
  void play() override { frame = 0; }
  bool step() override {
    ++frame;
    if (frame == begins) begin(1, {.part = 2, .fade_in = 120});
    if (frame == second) begin(2);
    if (frame == third) begin(3);
    if (frame == ends) silence(180);
    return frame < ends;
  }
};

// ---- Music --------------------------------------------------------------------------------------

// A quiet hum while the title is dark. When the lights go on, it gets louder, and soon the tune begins.
struct TitleMusic : sound_event {
  TitleMusic() { looping = true; }
  static constexpr int tune_begins = 20;
  int lit_frames = 0;  // since the lights went on, which is "state" 1
  void play() override {
    lit_frames = 0;
    begin(1, {.loop = true, .gain = 0.6});
  }
  bool step() override {
    const bool is_lit = t_state == 1, tune_plays = lit_frames == tune_begins;
    if (!is_lit || tune_plays) return false;
    if (lit_frames == 0 && !sound_instances.empty()) audio::fade(sound_instances.back(), 1, 0);
    ++lit_frames;
    if (lit_frames == tune_begins) {
      silence();
      begin(1, {.loop = true, .part = 2});
    }
    return true;
  }
};

// The music of an escape: the theme with a siren over its start, the last minute, and the further laps.
// The escape never goes back to an earlier phase.
struct EscapeMusic : PhasedEvent {
  enum Sound { theme = 1, siren, further_laps };
  EscapeMusic() {
    looping = true;
    phases = {{.state = 0, .sound = theme, .gain = 1.3},
              {.state = 1, .sound = theme, .once = true, .part = 2, .fade_out = 60, .fade_in = 60},
              {.state = 2, .sound = further_laps, .fade_out = 30, .fade_in = 30}};
  }
  void play() override {
    PhasedEvent::play();
    if (t_state < 1) begin(siren, {.gain = 1.3});
  }
  void change_state(double value) override {
    if (value > t_state) PhasedEvent::change_state(value);
  }
};

// The tower has one tune, which another band plays on each floor. The parameter "hub" is the floor. `global.d_hub`
// keeps it, so that the tune also begins with the right band.
struct HubMusic : sound_event {
  HubMusic() {
    looping = rings = true;
    fadeout = 120;
  }
  int floor = 0;  // the one whose band plays
  static int band_of(int floor) { return floor + 1; }  // floors count from 0, sounds from 1
  void play() override {
    floor = global.d_hub;
    begin(band_of(floor), {.loop = true});
  }
  void change_other(double new_floor) override {
    global.d_hub = static_cast<int>(new_floor);
    if (!playing() || floor == global.d_hub) return;
    floor = global.d_hub;
    audio::AtOnce at_once;  // the two bands change over in the same instant, and stay in step
    const HowToStart next{.loop = true, .offset = position(), .fade_in = 60, .paused = paused()};
    silence(60);
    begin(band_of(floor), next);
  }
};

// Gets quieter while somebody talks, which is "state" 1.
struct DizirozadMusic : sound_event {
  DizirozadMusic() {
    looping = true;
    fadeout = 6;
  }
  void change_state(double value) override {
    for (audio::Voice voice : sound_instances) audio::fade(voice, value == 1 ? 0.3 : 1, 400);  // milliseconds
  }
};

// Two tracks in step; "state" moves from the first, at 0, to the second, at 1.
struct VigilanteMusic : sound_event {
  VigilanteMusic() { looping = true; }
  void play() override {
    begin(1, {.loop = true});
    begin(2, {.loop = true, .gain = 0});  // silent at first
  }
  void change_state(double value) override {
    if (sound_instances.size() < 2) return;
    audio::fade(sound_instances[0], 1 - value, 0);
    audio::fade(sound_instances[1], 1.2 * value, 0);
  }
};

// Three tracks in a row. The last one repeats.
struct CreditsMusic : sound_event {
  static constexpr int last = 3;
  int track = 0;
  void play() override {
    track = 1;
    begin(track);
  }
  bool step() override {
    if (!playing() && track < last) {
      ++track;
      begin(track, {.loop = track == last});
    }
    return track < last;
  }
  void stopped() override { track = last; }  // so that no further track begins
};

// The parameter "rank" is 0.5 for S, 1.5 for A, and so on to 4.5 for D; 5.5 is P.
struct RankJingle : sound_event {
  RankJingle() { delay = 5; }
  double rank = -1;
  void change_other(double value) override { rank = value; }
  void play() override {
    constexpr int sounds[] = {5, 4, 3, 2, 1, 6};  // for S, A, B, C, D and P
    if (rank >= 0) begin(sounds[std::min(static_cast<int>(rank), 5)]);
  }
};

// ---- Which event has which behaviour ------------------------------------------------------------

template <class T>
std::shared_ptr<sound_event> made() { return std::make_shared<T>(); }

const struct {
  const char* event;
  std::shared_ptr<sound_event> (*make)();
} special[] = {
    {"sfx/ratmount/mach", made<RatRun>},
    {"sfx/pep/pizzapepper", made<PepperFlame>},
    {"sfx/kingghost/move", made<GhostMove>},
    {"sfx/fakepep/bodyslam", made<CloneSound>},
    {"sfx/fakepep/flailing", made<CloneSound>},
    {"sfx/fakepep/headoff", made<CloneSound>},
    {"sfx/fakepep/headthrow", made<CloneSound>},
    {"sfx/fakepep/mach", made<CloneSound>},
    {"sfx/fakepep/grab", made<CloneSound>},
    {"sfx/fakepep/deform", made<CloneShape>},
    {"sfx/fakepep/reform", made<CloneShape>},
    {"sfx/fakepep/superjump", made<CloneSuperJump>},
    {"sfx/ui/percentagemove", made<PercentageTick>},
    {"sfx/zadivadaz/finale", made<FallFromTheSky>},
    {"sfx/ending/towercollapsetrack", made<TowerCollapse>},
    {"music/title", made<TitleMusic>},
    {"music/pizzatime", made<EscapeMusic>},
    {"music/hub", made<HubMusic>},
    {"music/boss/dizirozad", made<DizirozadMusic>},
    {"music/boss/vigilante", made<VigilanteMusic>},
    {"music/credits", made<CreditsMusic>},
    {"music/rank", made<RankJingle>},
};

}  // namespace

std::shared_ptr<sound_event> make_special(std::string_view name) {
  for (const auto& row : special)
    if (name == row.event) return row.make();
  return nullptr;
}
