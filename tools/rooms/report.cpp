#include "tools/rooms/report.h"

#include <cstdio>
#include <map>
#include <set>

#include "devtools/shot.h"
#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/fade.h"
#include "tools/rooms/trials.h"

// ---- Figures -----------------------------------------------------------------------------------

// The mean speed over the fifth of a second around this moment. It hides the short stop of a hit.
static double speed_at(const Leg& leg, std::size_t moment) {
  constexpr std::size_t frames = 12;  // as many at the start and the end of the leg
  const std::size_t to = std::min(std::max(moment + frames / 2, frames), leg.moments.size() - 1);
  const std::size_t from = to - std::min(to, frames);
  double way = 0;
  for (std::size_t i = from; i < to; ++i)
    way += std::hypot(leg.moments[i + 1].at.x - leg.moments[i].at.x, leg.moments[i + 1].at.y - leg.moments[i].at.y);
  return way / std::max<double>(to - from, 1);
}

static double least_speed(const Leg& leg) {
  double least = leg.moments.empty() ? 0 : INFINITY;
  for (std::size_t i = 0; i < leg.moments.size(); ++i) least = std::min(least, speed_at(leg, i));
  return least;
}

// The time that a long lap would leave a player who runs back as in this run: its clock, and some seconds for each room
static void print_long_laps(const PlayedRun& run, const std::vector<Leg>& legs) {
  const Level& level = *level_named(run.level);
  if (level.pillars.empty() || legs.back().laps > 0) return;
  std::set<std::string> rooms{level.pillars[0].room};
  double left = 0;
  for (const Leg& leg : legs)
    if (leg.escape) {
      rooms.insert(leg.room);
      left -= leg.moments.size() / 60.0;  // not while the player changes rooms
    }
  left += level.room_seconds * std::ssize(rooms);
  const double fourth = clock_of_lap(3) + left, fifth = clock_of_lap(4) + left;  // after three and four portals
  std::printf("  a fourth lap would leave %.0f s, a fifth %.0f\n", fourth, fifth);
}

static void print_leg(const Leg& leg, const LineTrials& trials) {
  constexpr double whole_combo_time = 60;
  const double combo_percent = 100 * leg.least_combo_time / whole_combo_time;
  const std::string clock = leg.clock > 0 ? std::to_string(pixel(leg.clock)) : "";
  const std::string late = trials.tight.empty() ? "works" : "fails at" + trials.tight;
  std::printf("  %-22s %7.1f %7d %6.1f", leg.room.c_str(), leg.frames / 60.0, leg.presses, least_speed(leg));
  std::printf(" %5.0f%% %6s", combo_percent, clock.c_str());
  std::printf("  %-7s  %s\n", trials.held.empty() ? "no" : trials.held.c_str(), late.c_str());
}

static void print_sums(const PlayedRun& run, const std::vector<Leg>& legs, int rooms_held_through) {
  int frames_in = 0, frames_back = 0, presses = 0, toppins = 0, points = 0;
  for (const Leg& leg : legs) {
    if (!leg.fault.empty()) break;
    if (leg.escape) frames_back += leg.frames;
    else frames_in += leg.frames;
    presses += leg.presses;
    toppins = std::max(toppins, leg.toppins);
    points = std::max(points, leg.points);
  }
  const std::string rank = savesystem().ini_str.text("Ranks", run.level, "none");
  std::printf("  in %.1f s, back %.1f s with %.0f left on the clock,", frames_in / 60.0, frames_back / 60.0,
              clock_left(legs));
  std::printf(" %d presses; holding gets through %d of %zu rooms\n", presses, rooms_held_through, legs.size());
  std::printf("  %d toppins, %d points, rank %s\n", toppins, points, rank.c_str());
}

static void print_lines(const std::vector<std::string>& lines) {
  for (const std::string& line : lines) std::puts(line.c_str());
}

bool print_figures(const PlayedRun& run, std::size_t lines) {
  std::printf("%s/%s\n", run.level.c_str(), run.name.c_str());
  std::printf("  %-22s seconds presses  speed  combo  clock  holding  three frames late\n", "room");
  begin_run(run);
  std::vector<Leg> legs;
  int rooms_held_through = 0;
  for (const RunLine& line : std::span(run.lines).first(lines)) {
    const LineTrials trials = try_line(line);
    const Leg& leg = legs.emplace_back(play_line(line));
    if (!leg.fault.empty()) break;
    print_leg(leg, trials);
    if (!trials.held.empty()) ++rooms_held_through;
  }
  print_sums(run, legs, rooms_held_through);
  print_long_laps(run, legs);
  const std::vector<std::string> missed = misses(run, legs);
  print_lines(missed);
  return missed.empty();
}

void print_enemies(const std::string& level) {
  std::map<std::string, int> kinds;
  int all = 0;
  for (Room room : rooms_with_files())
    if (level_of(room) == level_named(level))
      for (const Placed& thing : load_room(room)->placed)
        if (thing.kind && thing.kind->is(obj_baddie::kind)) {
          ++kinds[thing.kind_name];
          ++all;
        }
  std::printf("%d enemies:", all);
  for (const auto& [name, count] : kinds) std::printf(" %s %d%%", name.c_str(), pixel(100.0 * count / all));
  std::puts("");
}

// ---- One line, closely -------------------------------------------------------------------------

// Blue for standing, green for a walk, yellow for mach 3, red for the highest speed
static Colour colour_of_speed(double speed) {
  constexpr Colour colours[] = {{60, 120, 255}, {60, 230, 120}, {255, 240, 60}, {255, 40, 40}};
  constexpr int last = std::size(colours) - 1;
  constexpr double apart = 6;  // pixels a frame from one colour to the next
  const double place = std::min(speed / apart, 1.0 * last);
  const int below = std::min(static_cast<int>(place), last - 1);
  const Colour from = colours[below], to = colours[below + 1];
  auto mix = [&](auto Colour::*part) {
    return static_cast<std::uint8_t>(std::lerp(from.*part, to.*part, place - below));
  };
  return {mix(&Colour::r), mix(&Colour::g), mix(&Colour::b)};
}

static void draw_dot(draw::Pixels& picture, Point at, int radius, Colour colour) {
  const int middle_x = pixel(at.x), middle_y = pixel(at.y);
  for (int y = std::max(middle_y - radius, 0); y <= std::min(middle_y + radius, picture.height - 1); ++y)
    for (int x = std::max(middle_x - radius, 0); x <= std::min(middle_x + radius, picture.width - 1); ++x) {
      const int dx = x - middle_x, dy = y - middle_y;
      if (dx * dx + dy * dy <= radius * radius) picture.at(x, y) = colour;
    }
}

// Draws the player's way and his presses, all with a black outline. `scale` is the picture's.
static void draw_way(const Leg& leg, draw::Pixels& picture, double scale) {
  constexpr int dots_a_frame = 12;
  constexpr double teleported = 100;            // pixels in a frame, over which no line is drawn
  constexpr int way_size = 4, press_size = 10;  // radius of the dots
  constexpr int way_outline = 6, press_outline = 13;
  auto dot = [&](Point at, int radius, Colour colour) {
    draw_dot(picture, {at.x * scale, at.y * scale}, radius, colour);
  };
  for (const bool outline : {true, false})
    for (std::size_t i = 1; i < leg.moments.size(); ++i) {
      const Point from = leg.moments[i - 1].at, to = leg.moments[i].at;
      if (std::hypot(to.x - from.x, to.y - from.y) > teleported) continue;
      const Colour colour = outline ? black : colour_of_speed(speed_at(leg, i));
      for (double way = 0; way < 1; way += 1.0 / dots_a_frame)
        dot({std::lerp(from.x, to.x, way), std::lerp(from.y, to.y, way)}, outline ? way_outline : way_size, colour);
    }
  for (const Leg::Moment& moment : leg.moments)
    if (moment.pressed) {
      dot(moment.at, press_outline, black);
      dot(moment.at, press_size, white);
    }
}

static void write_moments(const Leg& leg, const std::string& file) {
  std::FILE* out = std::fopen(file.c_str(), "w");
  if (!out) throw std::runtime_error("\"" + file + "\" cannot be written");
  for (const Leg::Moment& one : leg.moments)
    std::fprintf(out, "%-13s x %8.1f y %7.1f  hsp %6.2f vsp %6.2f  combo %2.0f%s\n", states::name(one.state).c_str(),
                 one.at.x, one.at.y, one.hsp, one.vsp, one.combo, one.pressed ? "  press" : "");
  std::fclose(out);
}

static std::vector<Leg> play_first_lines(const PlayedRun& run, std::size_t count) {
  return play_run(run, [&](const RunLine& line) { return &line < &run.lines[0] + count; });
}

bool show_line(const PlayedRun& run, std::size_t lines, const std::string& file) {
  const std::vector<Leg> legs = play_first_lines(run, lines);
  const std::vector<std::string> missed = misses(run, legs);
  print_lines(missed);
  if (file.ends_with(".txt")) {
    write_moments(legs.back(), file);
    return missed.empty();
  }

  play_first_lines(run, legs.size() - 1);  // once more, to show the room as the player finds it
  destroy_all<obj_fadeout>();
  draw::add_pictures(files::data("pictures"));
  draw::open_offscreen();
  draw::Pixels picture = picture_of_whole_room();
  draw_way(legs.back(), picture, 1.0 * picture.width / room_width());
  draw::save_png(picture, file);
  return missed.empty();
}
