// How each event sounds. An event that is not listed plays one of its sounds once, equally loud everywhere.

#include <unordered_map>

#include "frame/utilities.h"
#include "global.h"
#include "sound/sound_event.h"
#include "sound/tracks.h"

namespace {

// ---- Settings -----------------------------------------------------------------------------------

const struct {
  EventSettings settings;
  const char* events;
} plain[] = {
    {{.gain = 1.3}, "sfx/pep/rollgetup"},
    {{.gain = 1.1}, "sfx/pep/gotsupertaunt"},
    {{.pitch_vary = 0.15, .seconds = 0.4}, "sfx/misc/clotheswitch"},
    {{.pitch_vary = 0.15},
     "sfx/ui/angelmove sfx/zadivadaz/thunder sfx/voice/vigiduel sfx/voice/fakepepscream sfx/fakepep/taunt"},
    {{.gain = 1.2, .pitch_vary = 0.15}, "sfx/zadivadaz/beatdown"},
    {{.pitch_vary = 0.04}, "sfx/misc/elevatorsqueak sfx/pep/screamboss"},
    {{.pitch = 0.95, .pitch_vary = 0.15}, "sfx/voice/dizirozadsnicker sfx/voice/vigiangry"},
    {{.pitch = 1.05, .pitch_vary = 0.1}, "sfx/voice/dizirozadscared"},
    {{.pitch_vary = 0.06}, "sfx/pep/taunt"},
    {{.delay = 33}, "sfx/misc/versusscreen"},

    {{.placed = true},
     "sfx/voice/mrsticklaugh sfx/voice/pig sfx/voice/transfo sfx/voice/outtransfo sfx/noise/fightball "
     "sfx/pep/slipbump sfx/pep/slipend sfx/misc/toppinhelp sfx/rat/ratdead sfx/misc/thundercloud "
     "sfx/misc/kashing sfx/enemies/kill sfx/ratmount/ball sfx/enemies/noisegoblinbow sfx/misc/mrstickhat "
     "sfx/misc/ufo sfx/misc/teleporterstart sfx/enemies/projectile sfx/misc/explosion sfx/misc/piranhabite "
     "sfx/monsters/robotstep sfx/monsters/sausagestep sfx/enemies/piranha sfx/enemies/alarm sfx/hub/gusrun "
     "sfx/enemies/johnghost sfx/pep/machslideboost sfx/enemies/comingoutground sfx/enemies/batwing "
     "sfx/enemies/ninjakicks sfx/misc/sniffbump"},
    {{.placed = true, .together = true}, "sfx/misc/mushroombounce"},
    {{.placed = true, .pitch_vary = 0.05},
     "sfx/voice/noisepositive sfx/voice/noisenegative sfx/voice/fakepeppositive sfx/voice/fakepepnegative"},
    {{.placed = true, .pitch_vary = 0.1},
     "sfx/hub/gusbrickfightball sfx/misc/collect sfx/misc/bellcollect sfx/pep/hurt sfx/enemies/coughing "
     "sfx/enemies/escapespawn sfx/pep/parry sfx/antigrav/bump sfx/pep/step sfx/pep/stepinshit "
     "sfx/zadivadaz/uzi sfx/pep/punch"},
    {{.placed = true, .pitch_vary = 0.2},
     "sfx/voice/enemyrarescream sfx/voice/myea sfx/voice/hurt sfx/voice/gushurt sfx/voice/gusok "
     "sfx/voice/mrstick sfx/voice/brickok sfx/enemies/presentfall"},
    {{.placed = true, .pitch = 1.2, .pitch_vary = 0.1}, "sfx/pep/uppercut"},
    {{.placed = true, .pitch = 1.1, .pitch_vary = 0.1}, "sfx/voice/pizzagranny"},
    {{.placed = true, .gain = 2}, "sfx/barrel/bump"},
    {{.placed = true, .gain = 2.3}, "sfx/voice/zadivadaz"},
    {{.placed = true, .gain = 2.5}, "sfx/pipe/bump"},
    {{.placed = true, .fadeout = 10}, "sfx/zadivadaz/fishing"},
    {{.placed = true, .restarts = true, .gain = 5}, "sfx/fakepep/superjumpclonerelease"},
    {{.placed = true, .looping = true},
     "sfx/pep/machroll sfx/rat/ratsniff sfx/enemies/axethrow sfx/enemies/tribaldance sfx/misc/halloweenpumpkin "
     "sfx/monsters/cheeseloop sfx/monsters/puppetfly sfx/enemies/homing sfx/misc/instanttemp "
     "sfx/zerodizaz/moving sfx/fakepep/chase sfx/kingghost/loop"},

    {{.looping = true},
     "sfx/misc/breakdancemusic sfx/pep/cross sfx/pep/freefall sfx/misc/windloop sfx/misc/pillarmusic "
     "music/pillarmusic music/tutorial music/w5/finalhallway music/w1/entrancesecret "
     "music/w1/medievalsecret music/w1/ruinsecret music/w1/dungeonsecret music/w2/desertsecret "
     "music/w2/saloonsecret music/w2/farmsecret music/w2/graveyardsecret music/w3/beachsecret "
     "music/w3/forestsecret music/w3/golfsecret music/w3/spacesecret music/w4/freezersecret "
     "music/w4/industrialsecret music/w4/sewersecret music/w4/streetsecret "
     "music/w5/kidspartysecret music/w5/warsecret music/w1/dungeon music/w2/graveyard music/w2/saloon "
     "music/w3/beach music/w3/golf music/w3/space music/w4/sewer music/w5/chateau music/w5/kidsparty music/w5/war "
     "music/finalescape"},
    {{.looping = true, .restarts = true}, "mod-music/Sound614 music/lap/Sound615 sfx/misc/Sound616"},
    {{.looping = true, .gain = 1.25}, "music/boss/fakepep music/secretworld"},
    {{.looping = true, .rings = true}, "music/boss/noise"},
    {{.looping = true, .rings = true, .gain = 1.2}, "music/w1/entrance"},
};

// ---- Phases -------------------------------------------------------------------------------------

struct Entry {
  bool once = false;
  double gain = 1;
  int part = 0;                   // of the track, see TrackPart
  int fade_out = 0, fade_in = 0;  // frames
  int then = 0, after = 0;        // a second sound, which joins after so many frames and repeats
  bool joins = false;             // the phase before it sounds on
};

// The sound for one value of "state", and how it takes over from the last one.
struct Phase {
  double state;
  int sound;  // 0: silence
  Entry entry = {};
};
using Phases = std::vector<Phase>;

// Plays the sound of its "state", and changes over when "state" changes.
struct PhasedEvent : sound_event {
  Phases phases;
  const Phase* now = nullptr;
  int frame = 0;

  const Phase* find(double value) const {
    for (const Phase& phase : phases)
      if (phase.state == value) return &phase;
    return nullptr;
  }
  void play() override {
    const Phase* next = find(std::max(0., t_state));
    if (!next) return;
    now = next;
    frame = 0;
    const Entry& entry = now->entry;
    if (!entry.joins) silence(entry.fade_out);
    begin(now->sound, {.loop = !entry.once, .gain = entry.gain, .part = entry.part, .fade_in = entry.fade_in});
  }
  void change_state(double value) override {
    const Phase* next = find(value);
    // After its sounds have ended, a return to the first state plays nothing. It only prepares the next start.
    bool goes_on = now && (!now->sound || playing() || next != &phases.front());
    bool same = now && next && next->sound == now->sound && next->entry.part == now->entry.part;
    if (!next || !goes_on || same || queued()) return;
    starts_paused = sound_event_instance_get_paused(shared_from_this());
    sound_event_instance_play(shared_from_this());
  }
  bool step() override {
    if (!now || !now->entry.then || frame > now->entry.after) return false;
    if (frame++ == now->entry.after) begin(now->entry.then, {.loop = true});
    return true;
  }
  void stopped() override { now = nullptr; }
};

const struct {
  const char* event;
  EventSettings settings;
  Phases phases;
} phased[] = {
    // A loop for each speed of the run, and silence for standing still.
    {"sfx/pep/mach", {.placed = true, .looping = true}, {{0, 0}, {1, 1}, {2, 2}, {3, 3}, {4, 4}}},
    {"sfx/pep/ghostspeed",
     {.placed = true, .looping = true, .gain = 1.3, .fadeout = 2},
     {{0, 0}, {1, 1}, {2, 2}, {3, 3}}},
    {"sfx/pep/superjump",
     {.placed = true},
     {{0, 1, {.once = true, .then = 2, .after = 25}}, {1, 3, {.once = true}}, {2, 3, {.once = true}}}},
    {"sfx/pep/tumble",
     {.placed = true, .looping = true},
     {{0, 1, {.once = true}}, {1, 2, {.joins = true}}, {2, 3, {.once = true}}}},
    {"sfx/misc/mrpinch", {.placed = true, .looping = true}, {{0, 1}, {1, 2, {.once = true}}}},
    {"sfx/misc/hamkuff", {.looping = true}, {{0, 1}, {1, 2}, {2, 3, {.once = true, .gain = 1.4}}}},
    {"sfx/zerodizaz/shower",
     {.placed = true, .looping = true},
     {{0, 1}, {1, 2, {.once = true}}, {2, 3, {.once = true}}, {3, 4, {.once = true}}, {4, 5, {.once = true}}}},
    {"sfx/ratmount/groundpound",
     {.placed = true, .looping = true},
     {{0, 1}, {1, 1, {.part = 2, .fade_out = 10, .fade_in = 10}}}},
    {"sfx/misc/golfjingle",
     {.gain = 2},
     {{0, 1, {.once = true}}, {1, 2, {.once = true}}, {2, 3, {.once = true}}, {3, 4, {.once = true}}}},
    {"sfx/zadivadaz/tvthrow",
     {},
     {{0, 1, {.once = true}},
      {1, 1, {.once = true, .part = 2}},
      {2, 1, {.once = true}},
      {3, 1, {.once = true, .part = 3}}}},

    {"music/intro", {}, {{0, 0, {.fade_out = 60}}, {1, 1, {.once = true}}}},  // silent until the film begins
    {"music/pause", {.looping = true}, {{0, 1}}},
    {"music/halloweenpause", {.looping = true, .rings = true}, {{0, 1}}},
    {"music/halloween2023", {.looping = true, .rings = true}, {{0, 1}, {1, 2}}},
    {"music/finalrank", {.looping = true}, {{0, 1}, {1, 2}}},
    {"music/w5/kidspartychase", {.looping = true, .fadeout = 10}, {{0, 1, {.once = true, .then = 2, .after = 27}}}},
    {"music/boss/fakepepambient", {.looping = true}, {{0, 1, {.fade_in = 90}}}},
    {"music/boss/zerodizaz",
     {.looping = true},
     {{0, 1},
      {1, 2, {.fade_out = 10, .fade_in = 10}},
      {1.4, 2, {.part = 2}},
      {2, 3, {.fade_out = 30, .fade_in = 10}},
      {3, 3, {.part = 2, .fade_out = 30, .fade_in = 10}},
      {4, 3, {.part = 3, .fade_out = 30, .fade_in = 20}},
      {5, 3, {.once = true, .part = 4, .fade_out = 60, .fade_in = 20}}}},
};

// ---- Effects with rules of their own ------------------------------------------------------------

// The run of the rat. At top speed it has one loop on the ground and another in the air, which change over in step.
struct RatRun : sound_event {
  RatRun() { placed = looping = true; }
  double ground = -1;  // the parameter "ground": 1 on the ground, 0 in the air

  void play() override {
    int sound = t_state < 1 ? 1 : ground == 1 ? 3 : 2;
    double offset = sound > 1 ? sound_event_instance_get_timeline_pos(shared_from_this()) : 0;
    silence();
    begin(sound, {.loop = true, .offset = offset});
  }
  void change_state(double) override { change_over(); }
  void change_other(double value) override {
    const bool changed = value != ground;
    ground = value;
    if (changed && t_state == 1) change_over();
  }
  void change_over() {
    if (playing() && !queued()) sound_event_instance_play(shared_from_this());
  }
};

struct PepperFlame : sound_event {
  PepperFlame() { placed = looping = restarts = true; gain = 1.65; }
  void change_state(double value) override {
    if (value == 1) silence(30);
  }
};

struct GhostMove : sound_event {
  GhostMove() { placed = restarts = true; emitter.near = 200; emitter.far = 400; }
};

// Sounds of the copy's clones, which are quieter the more clones there are.
struct CloneSound : sound_event {
  CloneSound() { placed = true; fadeout = 7; gain = global.clonemult; }
};
struct CloneShape : CloneSound {  // cuts off the reforming of other clones
  void play() override {
    sound_event_instance_stop("event:/sfx/fakepep/reform");
    CloneSound::play();
  }
};
struct CloneSuperJump : PhasedEvent {
  CloneSuperJump() { phases = {{0, 1, {.once = true}}, {1, 2, {.once = true}}}; }
  void play() override {
    gain = std::min(3 * global.clonemult, 1.);
    PhasedEvent::play();
  }
};

// A tick for each step of a percentage that is counted up. Its pitch rises with "state".
struct PercentageTick : sound_event {
  void play() override {
    begin(1, {.pitch = 1 + state});
    sound_instances.clear();  // it does not count as playing, so the next tick need not wait
  }
};

// The track of the final fall. Odd values of "state" interrupt it, even ones let it go on.
struct FallFromTheSky : sound_event {
  audio::Voice interruption;
  void play() override { begin(1); }
  void change_state(double value) override {
    const bool interrupts = static_cast<int>(value) % 2 == 1;
    audio::stop(interruption);
    for (audio::Voice voice : sound_instances)
      if (interrupts)
        audio::pause(voice);
      else
        audio::resume(voice);
    if (interrupts) interruption = begin(2, {.loop = true, .gain = 1.6});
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

// ---- Music with rules of its own ----------------------------------------------------------------

// A quiet hum while the title is dark. When the lights go on, it gets louder, and soon the tune begins.
struct TitleMusic : sound_event {
  TitleMusic() { looping = true; }
  static constexpr int tune_begins = 20;
  int lit = 0;  // frames since the lights went on
  void play() override {
    lit = 0;
    begin(1, {.loop = true, .gain = 0.6});
  }
  bool step() override {
    if (t_state != 1 || lit == tune_begins) return false;
    if (lit == 0 && !sound_instances.empty()) audio::fade(sound_instances.back(), 1, 0);
    if (++lit == tune_begins) {
      silence();
      begin(1, {.loop = true, .part = 2});
    }
    return true;
  }
};

// The music of an escape: the theme with a siren over its start, the last minute, and the further laps.
// The escape never goes back to an earlier phase.
struct EscapeMusic : PhasedEvent {
  EscapeMusic() {
    looping = true;
    phases = {{0, 1, {.gain = 1.3}},
              {1, 1, {.once = true, .part = 2, .fade_out = 60, .fade_in = 60}},
              {2, 3, {.fade_out = 30, .fade_in = 30}}};
  }
  void play() override {
    PhasedEvent::play();
    if (t_state < 1) begin(2, {.gain = 1.3});
  }
  void change_state(double value) override {
    if (value > t_state) PhasedEvent::change_state(value);
  }
};

// The tower has one tune, which another band plays on each floor.
struct HubMusic : sound_event {
  HubMusic() { looping = rings = true; fadeout = 120; }
  int floor = 0;
  void play() override {
    floor = global.d_hub;
    begin(floor + 1, {.loop = true});
  }
  void change_other(double value) override {
    global.d_hub = static_cast<int>(value);
    if (!playing() || floor == global.d_hub) return;
    audio::AtOnce at_once;
    floor = global.d_hub;
    double position = sound_event_instance_get_timeline_pos(shared_from_this());
    starts_paused = sound_event_instance_get_paused(shared_from_this());
    silence(60);
    begin(floor + 1, {.loop = true, .offset = position, .fade_in = 60});
    starts_paused = false;
  }
};

// Gets quieter while somebody talks, which is "state" 1.
struct DizirozadMusic : sound_event {
  DizirozadMusic() { looping = true; fadeout = 6; }
  void change_state(double value) override {
    for (audio::Voice voice : sound_instances) audio::fade(voice, value == 1 ? 0.3 : 1, 400);
  }
};

// Two tracks in step; "state" moves from the first, at 0, to the second, at 1.
struct VigilanteMusic : sound_event {
  VigilanteMusic() { looping = true; }
  void play() override {
    begin(1, {.loop = true});
    begin(2, {.loop = true, .gain = 0});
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
};

// "rank" is 0.5 for S, then A, B, C, D and 5.5 for P. The sounds stand in the order D to P.
struct RankJingle : sound_event {
  RankJingle() { delay = 5; }
  double rank = -1;
  void change_other(double value) override { rank = value; }
  void play() override {
    if (rank >= 0) begin(rank < 5 ? static_cast<int>(5.5 - rank) : 6);
  }
};

// ---- Which event has which behaviour ------------------------------------------------------------

using Made = std::shared_ptr<sound_event>;
template <class T>
Made made() { return std::make_shared<T>(); }

const struct {
  const char* events;
  Made (*make)();
} special[] = {
    {"sfx/ratmount/mach", made<RatRun>},
    {"sfx/pep/pizzapepper", made<PepperFlame>},
    {"sfx/kingghost/move", made<GhostMove>},
    {"sfx/fakepep/bodyslam sfx/fakepep/flailing sfx/fakepep/headoff sfx/fakepep/headthrow sfx/fakepep/mach "
     "sfx/fakepep/grab",
     made<CloneSound>},
    {"sfx/fakepep/deform sfx/fakepep/reform", made<CloneShape>},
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

std::unordered_map<std::string, std::function<Made()>> read_tables() {
  std::unordered_map<std::string, std::function<Made()>> table;
  auto add = [&](const char* events, const std::function<Made()>& make) {
    for (const std::string& event : string_split(events, ' ')) table[event] = make;
  };
  for (const auto& row : plain)
    add(row.events, [&row] {
      Made event = made<sound_event>();
      static_cast<EventSettings&>(*event) = row.settings;
      return event;
    });
  for (const auto& row : phased)
    add(row.event, [&row] {
      auto event = std::make_shared<PhasedEvent>();
      static_cast<EventSettings&>(*event) = row.settings;
      event->phases = row.phases;
      return event;
    });
  for (const auto& row : special) add(row.events, row.make);
  return table;
}

}  // namespace

std::shared_ptr<sound_event> make_behaviour(std::string_view name) {
  static const auto table = read_tables();
  auto found = table.find(std::string(name));
  if (found != table.end()) return found->second();
  if (Made layers = make_layers(name)) return layers;
  return made<sound_event>();
}
