#include "sound/phased.h"

#include <algorithm>

// ---- From phase to phase ------------------------------------------------------------------------

const Phase* PhasedEvent::find(double value) const {
  for (const Phase& phase : phases)
    if (phase.state == value) return &phase;
  return nullptr;
}

void PhasedEvent::play() {
  const double wanted = std::max(0., t_state);  // an event whose "state" is not set begins in state 0
  const Phase* next = find(wanted);
  if (!next) return;
  now_ = next;
  frame_ = 0;
  if (!next->overlaps) silence(next->fade_out);
  begin(next->sound, {.loop = !next->once, .gain = next->gain, .part = next->part, .fade_in = next->fade_in});
}

// Whether the sound of the next phase has to begin now.
bool PhasedEvent::must_begin(const Phase& next) const {
  if (!now_ || queued()) return false;  // an event that is about to start begins in its new state anyway
  const bool sounds_already = next.sound == now_->sound && next.part == now_->part;
  if (sounds_already || next.waits) return false;
  const bool has_ended = now_->sound != 0 && !playing();
  const bool is_set_back = has_ended && &next == &phases.front();  // only so that it begins there when it plays again
  return !is_set_back;
}

void PhasedEvent::change_state(double value) {
  const Phase* next = find(value);
  if (!next || !must_begin(*next)) return;
  next_start.paused = paused();
  queue();  // `play` will find the new state
}

// Lets the second sound join. Returns true while it is still to come.
bool PhasedEvent::step() {
  if (!now_ || !now_->second_sound || frame_ > now_->second_after) return false;
  if (frame_ == now_->second_after) begin(now_->second_sound, {.loop = true});
  ++frame_;
  return true;
}

// ---- The phases of each event -------------------------------------------------------------------

static const struct {
  const char* event;
  EventSettings settings;
  std::vector<Phase> phases;
} phased[] = {
    // A loop for each speed of the run, and silence for standing still.
    {"sfx/pep/mach", {.placed = true, .looping = true},
     {{.state = 0, .sound = 0},
      {.state = 1, .sound = 1},
      {.state = 2, .sound = 2},
      {.state = 3, .sound = 3},
      {.state = 4, .sound = 4}}},
    {"sfx/pep/ghostspeed", {.placed = true, .looping = true, .gain = 1.3, .fadeout = 2},
     {{.state = 0, .sound = 0}, {.state = 1, .sound = 1}, {.state = 2, .sound = 2}, {.state = 3, .sound = 3}}},
    // The charge, which turns into a loop, and the leap.
    {"sfx/pep/superjump", {.placed = true},
     {{.state = 0, .sound = 1, .once = true, .second_sound = 2, .second_after = 25},
      {.state = 1, .sound = 3, .once = true},
      {.state = 2, .sound = 3, .once = true}}},
    // The start, the rolling and the end
    {"sfx/pep/tumble", {.placed = true, .looping = true},
     {{.state = 0, .sound = 1, .once = true},
      {.state = 1, .sound = 2, .overlaps = true},
      {.state = 2, .sound = 3, .once = true}}},
    // A loop, and its end
    {"sfx/misc/mrpinch", {.placed = true, .looping = true},
     {{.state = 0, .sound = 1, .waits = true}, {.state = 1, .sound = 2, .once = true}}},
    // Two loops, and the end
    {"sfx/misc/hamkuff", {.looping = true},
     {{.state = 0, .sound = 1}, {.state = 1, .sound = 2}, {.state = 2, .sound = 3, .once = true, .gain = 1.4}}},
    // The shower, and what the figure in it does next
    {"sfx/zerodizaz/shower", {.placed = true, .looping = true},
     {{.state = 0, .sound = 1},
      {.state = 1, .sound = 2, .once = true},
      {.state = 2, .sound = 3, .once = true},
      {.state = 3, .sound = 4, .once = true},
      {.state = 4, .sound = 5, .once = true}}},
    {"sfx/ratmount/groundpound", {.placed = true, .looping = true},
     {{.state = 0, .sound = 1}, {.state = 1, .sound = 1, .part = 2, .fade_out = 10, .fade_in = 10}}},
    // A jingle for each degree of joy
    {"sfx/misc/golfjingle", {.gain = 2},
     {{.state = 0, .sound = 1, .once = true},
      {.state = 1, .sound = 2, .once = true},
      {.state = 2, .sound = 3, .once = true},
      {.state = 3, .sound = 4, .once = true}}},
    // The parts of a throw. In the third one the sound begins again.
    {"sfx/zadivadaz/tvthrow", {},
     {{.state = 0, .sound = 1, .once = true},
      {.state = 1, .sound = 1, .once = true, .part = 2},
      {.state = 2, .sound = 1, .once = true},
      {.state = 3, .sound = 1, .once = true, .part = 3}}},

    // Silent until the film begins
    {"music/intro", {}, {{.state = 0, .sound = 0, .fade_out = 60}, {.state = 1, .sound = 1, .once = true}}},
    // The first lap, and the second under either rules
    {"music/finalescape", {.looping = true},
     {{.state = 0, .sound = 1}, {.state = 1, .sound = 2}, {.state = 2, .sound = 3}}},
    {"music/pause", {.looping = true}, {{.state = 0, .sound = 1}}},
    {"music/halloweenpause", {.looping = true, .rings = true}, {{.state = 0, .sound = 1}}},
    {"music/halloween2023", {.looping = true, .rings = true}, {{.state = 0, .sound = 1}, {.state = 1, .sound = 2}}},
    {"music/finalrank", {.looping = true}, {{.state = 0, .sound = 1}, {.state = 1, .sound = 2}}},
    {"music/w5/kidspartychase", {.looping = true, .fadeout = 10},
     {{.state = 0, .sound = 1, .once = true, .second_sound = 2, .second_after = 27}}},
    {"music/boss/fakepepambient", {.looping = true}, {{.state = 0, .sound = 1, .fade_in = 90}}},
    {"music/boss/zerodizaz", {.looping = true},
     {{.state = 0, .sound = 1},
      {.state = 1, .sound = 2, .fade_out = 10, .fade_in = 10},
      {.state = 1.4, .sound = 2, .part = 2},  // the player has found the pistol
      {.state = 2, .sound = 3, .fade_out = 30, .fade_in = 10},
      {.state = 3, .sound = 3, .part = 2, .fade_out = 30, .fade_in = 10},
      {.state = 4, .sound = 3, .part = 3, .fade_out = 30, .fade_in = 20},
      {.state = 5, .sound = 3, .once = true, .part = 4, .fade_out = 60, .fade_in = 20}}},
};

std::shared_ptr<sound_event> make_phased(std::string_view name) {
  for (const auto& row : phased) {
    if (name != row.event) continue;
    auto event = std::make_shared<PhasedEvent>();
    static_cast<EventSettings&>(*event) = row.settings;
    event->phases = row.phases;
    return event;
  }
  return nullptr;
}
