#include "tools/rooms/trials.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <iterator>
#include <sstream>

#include "devtools/key_script.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"
#include "tools/rooms/runs.h"

// ---- A copy of this process --------------------------------------------------------------------

// The result of a line, as the copy of the process sends it back
struct Outcome {
  std::size_t exit = 0;  // a hash of the exit's name
  int frames = 0, wounds = 0, toppins = 0;
  bool whole = false;  // the line was played to its end
  bool left = false;   // the player has left the line's room
};

// The life of the copy: plays, and writes the outcome.
[[noreturn]] static void play_and_report(const std::function<Leg()>& play, int pipe_end) {
  constexpr unsigned longest = 20;  // seconds, after which the system ends the copy
  alarm(longest);
  const Leg leg = play();
  const std::string exit = concat(leg.exit, global.panic ? " in pizza time" : "");
  const Outcome outcome{.exit = std::hash<std::string>()(exit),
                        .frames = leg.frames,
                        .wounds = leg.wounds,
                        .toppins = leg.toppins,
                        .whole = leg.fault.empty(),
                        .left = current_room() != leg.room};
  _exit(write(pipe_end, &outcome, sizeof outcome) < 0);
}

// Returns the outcome that `play` would have at the present moment of the run.
static Outcome what_if(const std::function<Leg()>& play) {
  files::finish();      // the copy has no thread that could write files
  std::fflush(stdout);  // otherwise the copy could print the same text again
  int ends[2];
  const bool has_pipe = pipe(ends) == 0;
  const pid_t copy = has_pipe ? fork() : -1;
  if (copy < 0) throw std::runtime_error("cannot start a trial of a line");  // ends the program
  if (copy == 0) play_and_report(play, ends[1]);
  close(ends[1]);
  Outcome outcome;
  const bool has_reported = read(ends[0], &outcome, sizeof outcome) == sizeof outcome;
  close(ends[0]);
  waitpid(copy, nullptr, 0);
  return has_reported ? outcome : Outcome{};
}

// ---- One direction held throughout -------------------------------------------------------------

// The direction that leads to the same exit if it is held together with the run key. Empty if neither does.
static std::string held_direction(const RunLine& line, const Outcome& played) {
  const int patience = played.frames + 5 * 60;  // five seconds more
  for (const char* way : {"right", "left"}) {
    const RunLine held{.place = line.place, .room = line.room, .keys = concat(way, "+attack*", patience)};
    if (what_if([&] { return play_start_of(held, patience); }).exit == played.exit) return way;
  }
  return "";
}

// ---- Steps that come late ----------------------------------------------------------------------

static std::string keys_of(const std::string& step) { return step.substr(0, step.find_first_of(step_signs)); }

// The keys of all steps, with one that comes three frames late, because the step before is held for longer
static std::string keys_with_late_step(const std::vector<std::string>& steps, std::size_t late) {
  constexpr int frames_late = 3;
  std::string keys;
  for (std::size_t i = 0; i < steps.size(); ++i) {
    if (i == late) keys += concat(keys_of(steps[i - 1]), "*", frames_late, " ");
    keys += steps[i] + " ";
  }
  return keys;
}

// True if the line still leads to the same exit, with as many toppins, no more wounds, and hardly later.
static bool works_like(const Outcome& played, const Outcome& late) {
  constexpr int leeway = 60;  // frames that the whole line may take longer
  const bool same_way = late.whole && late.exit == played.exit && late.frames <= played.frames + leeway;
  return same_way && late.wounds <= played.wounds && late.toppins >= played.toppins;
}

// The steps that fail if they come late
static std::string tight_steps(const RunLine& line, const Outcome& played) {
  std::istringstream words(line.keys);
  const std::vector<std::string> steps(std::istream_iterator<std::string>(words), {});
  std::string tight;
  for (std::size_t late = 1; late < steps.size(); ++late) {
    const std::string held = keys_of(steps[late - 1]);
    if (held.empty() || held == keys_of(steps[late])) continue;  // nothing would come later
    const RunLine changed{.place = line.place, .room = line.room, .keys = keys_with_late_step(steps, late)};
    if (!works_like(played, what_if([&] { return play_line(changed); }))) tight += " " + steps[late];
  }
  return tight;
}

LineTrials try_line(const RunLine& line) {
  const Outcome played = what_if([&] { return play_line(line); });
  if (!played.whole) return {};
  return {.held = played.left ? held_direction(line, played) : "", .tight = tight_steps(line, played)};
}
