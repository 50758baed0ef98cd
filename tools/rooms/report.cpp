#include "tools/rooms/report.h"

#include <cstdio>
#include <map>
#include <ranges>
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
#include "tools/rooms/film.h"
#include "tools/rooms/hearing.h"
#include "tools/rooms/loudness.h"
#include "tools/rooms/sight.h"
#include "tools/rooms/trials.h"

// ---- Figures -----------------------------------------------------------------------------------

// The mean speed over the fifth of a second around this moment. It hides the short stop of a hit.
static double speed_at(const Leg& leg, std::size_t moment) {
  constexpr std::size_t frames = 12;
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

// Returns true if the run has missed nothing. Of a run that was cut short, only a broken line counts.
static bool print_misses(const PlayedRun& run, const std::vector<Leg>& legs) {
  const bool cut_short = legs.size() < run.lines.size() && legs.back().fault.empty();
  const auto missed = cut_short ? std::vector<std::string>{} : misses(run, legs);
  for (const std::string& miss : missed) std::puts(miss.c_str());
  return missed.empty();
}

// The time that a long lap would leave a player who runs back as in this run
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
  std::printf("  a fourth lap would leave %.0f s, a fifth %.0f\n", clock_of_lap(3) + left, clock_of_lap(4) + left);
}

static void print_leg(const Leg& leg, const LineTrials& trials) {
  constexpr double whole_combo_time = 60;
  const double combo_percent = 100 * leg.least_combo_time / whole_combo_time;
  const std::string clock = leg.clock > 0 ? std::to_string(pixel(leg.clock)) : "";
  const std::string late = trials.tight.empty() ? "works" : "fails at" + trials.tight;
  std::printf("  %-22s %7.1f %7d %6.1f %5.0f%% %6s  %-7s  %s\n", leg.room.c_str(), leg.frames / 60.0, leg.presses,
              least_speed(leg), combo_percent, clock.c_str(), trials.held ? trials.held : "no", late.c_str());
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
  std::printf("  in %.1f s, back %.1f s with %.0f left on the clock, %d presses; holding gets through %d of %zu rooms\n"
              "  %d toppins, %d points, rank %s\n",
              frames_in / 60.0, frames_back / 60.0, clock_left(legs), presses, rooms_held_through, legs.size(),
              toppins, points, savesystem().ini_str.text("Ranks", run.level, "none").c_str());
}

bool print_figures(const PlayedRun& run, std::size_t lines) {
  std::printf("%s/%s\n  %-22s seconds presses  speed  combo  clock  holding  three frames late\n", run.level.c_str(),
              run.name.c_str(), "room");
  begin_run(run);
  std::vector<Leg> legs;
  int rooms_held_through = 0;
  for (const RunLine& line : std::span(run.lines).first(lines)) {
    LineTrials trials = try_line(line);
    const Leg& leg = legs.emplace_back(play_line(line));
    if (!leg.fault.empty()) break;
    if (current_room() == line.room) trials.held = nullptr;  // the line has no exit
    print_leg(leg, trials);
    rooms_held_through += trials.held != nullptr;
  }
  print_sums(run, legs, rooms_held_through);
  print_long_laps(run, legs);
  return print_misses(run, legs);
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
  constexpr Colour steps[] = {{60, 120, 255}, {60, 230, 120}, {255, 240, 60}, {255, 40, 40}};
  const double place = std::clamp(speed / 6, 0.0, 2.999);
  const Colour from = steps[static_cast<int>(place)], to = steps[static_cast<int>(place) + 1];
  auto mix = [&](auto Colour::*part) {
    return static_cast<std::uint8_t>(std::lerp(from.*part, to.*part, place - std::floor(place)));
  };
  return {mix(&Colour::r), mix(&Colour::g), mix(&Colour::b)};
}

static void draw_way(const Leg& leg, draw::Pixels& picture, double scale) {
  auto dot = [&](Point at, int size, Colour colour) {
    const int middle_x = pixel(at.x * scale), middle_y = pixel(at.y * scale);
    for (int y = std::max(middle_y - size, 0); y <= std::min(middle_y + size, picture.height - 1); ++y)
      for (int x = std::max(middle_x - size, 0); x <= std::min(middle_x + size, picture.width - 1); ++x) {
        const int dx = x - middle_x, dy = y - middle_y;
        if (dx * dx + dy * dy <= size * size) picture.at(x, y) = colour;
      }
  };
  constexpr int dots_a_frame = 12;
  constexpr double teleported = 100;  // pixels in a frame, over which no line is drawn
  constexpr int way_size = 4, press_size = 10;  // radius of the dots
  constexpr int way_outline = 6, press_outline = 13;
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
  const bool works = print_misses(run, legs);
  if (file.ends_with(".txt")) {
    write_moments(legs.back(), file);
    return works;
  }

  play_first_lines(run, legs.size() - 1);  // once more, to show the room as the player finds it
  destroy_all<obj_fadeout>();
  draw::add_pictures(files::data("pictures"));
  draw::open_offscreen();
  draw::Pixels picture = picture_of_whole_room();
  draw_way(legs.back(), picture, 1.0 * picture.width / room_width());
  draw::save_png(picture, file);
  return works;
}

// ---- How well the player is seen, and the music heard -------------------------------------------

void print_sight(const PlayedRun& run, const std::string& picture) {
  constexpr int one_in = 3;  // of the fast frames is enough
  constexpr std::size_t most_moments = 160;
  constexpr int columns = 8;
  std::vector<draw::Pixels> moments;
  draw::add_pictures(files::data("pictures"));
  const std::vector<FastFrames> rooms = sight_in(run, one_in, [&](const draw::Pixels& moment) {
    if (!picture.empty() && moments.size() < most_moments) moments.push_back(moment);
  });
  for (const FastFrames& room : rooms)
    std::printf("  %-22s hidden in %4d of %5d fast frames\n", room.room.c_str(), room.hidden, room.fast);
  const FastFrames all = sum_of(rooms);
  std::printf("%s/%s: hidden in %d of %d, %.1f %%\n", run.level.c_str(), run.name.c_str(), all.hidden, all.fast,
              100.0 * all.hidden / std::max(all.fast, 1));
  if (!moments.empty()) draw::save_png(side_by_side(moments, columns), picture);
}

void print_sound(const PlayedRun& run) {
  constexpr int listed = 10;  // of the effects
  const HeardRun heard = sound_of(run);
  std::printf("%s/%s: %.0f s, music %.1f LUFS, effects %.1f, music on top in %.0f %% of the time\n", run.level.c_str(),
              run.name.c_str(), heard.seconds, heard.music, heard.effects, 100 * heard.music_on_top);
  double all = 0;
  for (const HeardSound& sound : heard.sounds) all += sound.strength;
  for (const HeardSound& sound : heard.sounds | std::views::take(listed))
    std::printf("  %-30s %3d times %5.1f s, while it sounds %5.1f LUFS, %4.1f %% of all effects\n", sound.name.c_str(),
                sound.starts, sound.frames / 60, decibels(sound.strength / sound.frames), 100 * sound.strength / all);
  std::printf("  louder than the band:");
  for (const HeardSound& sound : heard.sounds)
    if (const double above = decibels(sound.strength / sound.frames) - heard.music; above > 0)
      std::printf(" %s %+.1f", sound.name.c_str(), above);
  std::printf("\n");
}
