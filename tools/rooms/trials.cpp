#include "tools/rooms/trials.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"

// The result of a line, as the copy of the process sends it back
struct Outcome {
  std::size_t exit = 0;  // a hash of the exit's name
  int frames = 0, wounds = 0, toppins = 0;
  bool whole = false;  // the line was played to its end
};

// True if the other way leads to the same exit, with as many toppins and no more wounds.
static bool works_like(const Outcome& played, const Outcome& other) {
  return other.whole && other.exit == played.exit && other.wounds <= played.wounds && other.toppins >= played.toppins;
}

// Plays a line from the present moment in a copy of the process, so that the run itself stays there.
static Outcome what_if(const RunLine& line, int within = 0) {
  Outcome outcome;
  int ends[2];
  files::finish();
  std::fflush(stdout);
  if (pipe(ends) != 0) throw std::runtime_error("cannot start a trial of a line");
  const pid_t copy = fork();
  if (copy == 0) {
    constexpr unsigned longest = 20;  // seconds, after which the system ends the copy
    alarm(longest);
    const Leg leg = play_line(line, within);
    const std::string exit = concat(leg.exit, global.panic ? " in pizza time" : "");
    outcome = {std::hash<std::string>()(exit), leg.frames, leg.wounds, leg.toppins, leg.fault.empty()};
    _exit(write(ends[1], &outcome, sizeof outcome) < 0);
  }
  close(ends[1]);
  if (read(ends[0], &outcome, sizeof outcome) != sizeof outcome) outcome = {};
  close(ends[0]);
  waitpid(copy, nullptr, 0);
  return outcome;
}

// The direction that leads to the same exit if it is held together with run, or null.
static const char* held_direction(const RunLine& line, const Outcome& played) {
  const int patience = played.frames + 5 * 60;
  for (const char* way : {"right", "left"})
    if (what_if({line.place, line.room, concat(way, "+attack*", patience)}, patience).exit == played.exit) return way;
  return nullptr;
}

// The steps that fail if they come three frames late, because the step before is held for longer.
static std::string tight_steps(const RunLine& line, const Outcome& played) {
  constexpr int leeway = 60;  // frames
  std::string tight, done, before;  // `before`: the keys of the last step
  std::istringstream steps(line.keys);
  for (std::string step; steps >> step; done += " " + step) {
    const std::string keys = step.substr(0, step.find_first_of("*><_^@?")), held = before;
    before = keys;
    if (held.empty() || held == keys) continue;
    const std::string rest = steps.eof() ? "" : line.keys.substr(steps.tellg());
    const Outcome late = what_if({line.place, line.room, concat(done, " ", held, "*3 ", step, rest)});
    if (!works_like(played, late) || late.frames > played.frames + leeway) tight += " " + step;
  }
  return tight;
}

OtherWays other_ways(const RunLine& line) {
  const Outcome played = what_if(line);
  if (!played.whole) return {};
  return {held_direction(line, played), tight_steps(line, played)};
}
