#include "story/films/credits.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "sprites.h"

DEFINE_KIND(obj_credits)

constexpr std::size_t longest = 400;  // bytes of a line: more than any screen shows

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
    if (i % 2 == 0) credits_arr[right].push_back("ñ");  // no font has it: an empty line
    for (auto& column : credits_arr) column.push_back(line);
  }
  len = std::max(credits_arr[left].size(), credits_arr[right].size());
  if (len == 0) remove(*this);
}

void obj_credits::step() {
  scroll_y -= 2;
  scr_menu_getinput(*this);
  if (key_jump && !finish) {
    finish = true;
    if (skipped) skipped();
  }
  if (finish) alpha = Approach(alpha, 0, 0.1);
  if (const double row = row_height(); scroll_y <= -row) {
    ++init_pos;
    scroll_y += row;
  }
  if (sunk_to(alpha, 0) || init_pos == len) remove(*this);
}

void obj_credits::draw_screen() {
  const double area_x = (draw::width() - screen_width) / 2.0, area_y = (draw::height() - screen_height) / 2.0;
  const double row = row_height();
  for (Column column : {left, right}) {
    draw::pen = {.alpha = alpha, .font = global.creditsfont.get()};
    double at = scroll_y;
    for (std::size_t i = init_pos; i < credits_arr[column].size() && at <= screen_height + 100; ++i, at += row) {
      const std::string& line = credits_arr[column][i];
      const bool heading = is_heading(line);
      if (heading && column == right) continue;  // a heading is written once, across both columns
      draw::pen.align_x = heading ? draw::Align::centre : column == left ? draw::Align::left : draw::Align::right;
      const int from_left = heading ? screen_width / 2 : column == left ? 16 : screen_width - 16;
      draw::text(area_x + from_left, area_y + std::floor(at), line);
    }
  }

  draw::pen = {.colour = black};
  if (area_x > 0)
    for (double band : {0.0, area_x + screen_width}) draw::rectangle(band, 0, area_x, draw::height());
  if (area_y > 0)
    for (double band : {0.0, area_y + screen_height}) draw::rectangle(0, band, draw::width(), area_y);
}
