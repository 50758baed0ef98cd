// Shows one line of a run closely: a picture of the player's way, or his numbers frame by frame.

#include <cmath>
#include <cstdio>

#include "devtools/shot.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "states.h"
#include "tools/rooms/report.h"

// Blue for standing, green for a walk, yellow for mach 3, red for the highest speed
static Colour colour_of_speed(double speed) {
  constexpr Colour colours[] = {{60, 120, 255}, {60, 230, 120}, {255, 240, 60}, {255, 40, 40}};
  constexpr int last = std::size(colours) - 1;
  constexpr double apart = 6;  // pixels a frame from one colour to the next
  const double place = std::min(speed / apart, 1.0 * last);
  const int below = std::min(static_cast<int>(place), last - 1);
  const Colour from = colours[below], to = colours[below + 1];
  const double share = place - below;  // of `to`
  auto mix = [&](auto Colour::*part) { return static_cast<std::uint8_t>(std::lerp(from.*part, to.*part, share)); };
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

// The player's way as coloured dots, so close that they make a line
static std::vector<std::pair<Point, Colour>> way_of(const Leg& leg) {
  constexpr int dots_a_frame = 12;
  constexpr double teleported = 100;  // pixels in a frame, over which no line is drawn
  std::vector<std::pair<Point, Colour>> way;
  for (std::size_t i = 1; i < leg.moments.size(); ++i) {
    const Point from = leg.moments[i - 1].at, to = leg.moments[i].at;
    if (std::hypot(to.x - from.x, to.y - from.y) > teleported) continue;
    const Colour colour = colour_of_speed(speed_at(leg, i));
    for (double share = 0; share < 1; share += 1.0 / dots_a_frame)
      way.emplace_back(Point{std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share)}, colour);
  }
  return way;
}

// Draws the player's way and his presses, all with a black outline. `scale` is the picture's.
static void draw_way(const Leg& leg, draw::Pixels& picture, double scale) {
  constexpr int way_radius = 4, way_outline = 6, press_radius = 10, press_outline = 13;
  auto dot = [&](Point at, int radius, Colour colour) {
    draw_dot(picture, {at.x * scale, at.y * scale}, radius, colour);
  };
  const auto way = way_of(leg);
  for (const auto& [at, colour] : way) dot(at, way_outline, black);  // first, as it would cover the colours
  for (const auto& [at, colour] : way) dot(at, way_radius, colour);
  for (const Leg::Moment& moment : leg.moments)
    if (moment.pressed) {
      dot(moment.at, press_outline, black);
      dot(moment.at, press_radius, white);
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

static std::vector<Leg> play_first_lines(PlayedRun run, std::size_t count) {
  run.lines.resize(count);
  return play_run(run);
}

// Draws the way of the last leg into a picture of its room.
static void save_way(const PlayedRun& run, const std::vector<Leg>& legs, const std::string& file) {
  play_first_lines(run, legs.size() - 1);  // once more, to show the room as the player finds it
  destroy_all<obj_fadeout>();
  draw::add_pictures(files::data("pictures"));
  draw::open_offscreen();
  draw::Pixels picture = picture_of_whole_room();
  draw_way(legs.back(), picture, 1.0 * picture.width / room_width());
  draw::save_png(picture, file);
}

bool show_line(const PlayedRun& run, std::size_t number, const std::string& file) {
  const std::vector<Leg> legs = play_first_lines(run, number);
  const bool works = print_misses(run, legs);
  if (file.ends_with(".txt")) write_moments(legs.back(), file);
  else save_way(run, legs, file);
  return works;
}
