#include "story/films/credits.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "sprites.h"

DEFINE_KIND(obj_credits)
DEFINE_KIND(obj_creditimages)

constexpr double wide = 960, high = 540;  // what it is laid out for, in the middle of the screen
constexpr std::size_t longest = 400;      // bytes of a line: more than any screen shows

static bool is_heading(std::string_view line) {
  return line == "CHIVALROUS CUSTOMERS" || line == "COOL CUSTOMERS" || line == "WEENIE CUSTOMERS" ||
         line == "CHEESY CUSTOMERS";
}

static double row_height() {
  draw::pen.font = global.creditsfont.get();
  return draw::text_height("A");
}

void obj_credits::create() {
  depth = -600;
  for (std::size_t i = 0; i < global.credits_arr.size(); ++i) {
    const std::string line = global.credits_arr[i].substr(0, longest);
    if (!is_heading(line)) {
      credits_arr[i % 2 ? left : right].push_back(line);
      continue;
    }
    const std::size_t rows = std::max(credits_arr[left].size(), credits_arr[right].size());
    for (auto& column : credits_arr) column.resize(rows), column.push_back(line);
  }
  len = std::max(credits_arr[left].size(), credits_arr[right].size());
  if (len == 0) remove(*this);
}

void obj_credits::last_for(int frames) {
  scroll_y = high;  // so slow a scroll would leave the bands empty for seconds
  speed = (scroll_y + len * row_height()) / frames;
}

void obj_credits::step() {
  scroll_y -= speed;
  scr_menu_getinput(*this);
  if (key_jump && !std::exchange(finish, true) && skipped) skipped();
  if (finish) alpha = Approach(alpha, 0, 0.1);
  if (const double row = row_height(); scroll_y <= -row) ++init_pos, scroll_y += row;
  if (sunk_to(alpha, 0) || init_pos == len) remove(*this);
}

// A heading reads across both bands.
static std::string part_of(const std::string& heading, obj_credits::Column column) {
  const std::size_t gap = heading.find(' ');
  return column == obj_credits::left ? heading.substr(0, gap) : heading.substr(gap + 1);
}

void obj_credits::draw_screen() {
  constexpr double band = 288, margin = 14;
  const double area_x = (draw::width() - wide) / 2, area_y = (draw::height() - high) / 2, row = row_height();
  for (Column column : {left, right}) {
    draw::pen = {.colour = {20, 14, 34}, .alpha = 0.4 * alpha};
    draw::rectangle(area_x + (column == left ? 0 : wide - band), area_y, band, high);
    draw::pen = {.alpha = alpha, .font = global.creditsfont.get(),
                 .align_x = column == left ? draw::Align::left : draw::Align::right};
    double at = scroll_y;
    for (std::size_t i = init_pos; i < credits_arr[column].size() && at <= high + 100; ++i, at += row) {
      const std::string& line = credits_arr[column][i];
      const bool heading = is_heading(line);
      draw::pen.colour = heading ? Colour{255, 212, 84} : white;
      draw::text(area_x + (column == left ? margin : wide - margin), area_y + std::floor(at),
                 heading ? part_of(line, column) : line);
    }
  }

  draw::pen = {.colour = black};
  if (area_x > 0)
    for (double band : {0.0, area_x + wide}) draw::rectangle(band, 0, area_x, draw::height());
  if (area_y > 0)
    for (double band : {0.0, area_y + high}) draw::rectangle(0, band, draw::width(), area_y);
}

obj_creditimages::obj_creditimages() {
  sprite = spr_creditimages;
  frame_speed = 0;
}
