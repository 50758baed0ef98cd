#include "story/films/credits.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "sprites.h"
#include "story/films/film.h"

DEFINE_KIND(obj_credits)

constexpr std::size_t longest = 400;  // bytes of a line: more than any screen shows

// The headings of credits.txt, which are written across both columns.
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
  sort_into_columns();
  len = std::max(credits_arr[left].size(), credits_arr[right].size());
  if (len == 0) remove(*this);
}

// The lines go to the right and to the left in turn. A heading takes a row of both columns. When it is the right one's
// turn, that column first gets an empty row, so that its names stand a row lower than those on the left.
void obj_credits::sort_into_columns() {
  const std::string blank = "ñ";  // no font has this letter
  for (std::size_t i = 0; i < global.credits_arr.size(); ++i) {
    const std::string line = global.credits_arr[i].substr(0, longest);
    const Column next = i % 2 == 0 ? right : left;
    if (is_heading(line)) {
      if (next == right) credits_arr[right].push_back(blank);
      for (auto& column : credits_arr) column.push_back(line);
    } else {
      credits_arr[next].push_back(line);
    }
  }
}

void obj_credits::step() {
  scroll_y -= 2;
  scr_menu_getinput(*this);
  if (key_jump && !finish) {
    finish = true;
    if (skipped) skipped();
  }
  if (finish) alpha = Approach(alpha, 0, 0.1);
  const double row = row_height();
  if (scroll_y <= -row) {  // the first row has left the screen
    ++init_pos;
    scroll_y += row;
  }
  if (sunk_to(alpha, 0) || init_pos == len) remove(*this);
}

void obj_credits::draw_screen() {
  draw::pen = {.alpha = alpha, .font = global.creditsfont.get()};
  for (Column column : {left, right}) draw_column(column);
  hide_margins();
}

// Writes a line where its column is. A heading is written once, across both columns.
static void write_line(const std::string& line, obj_credits::Column column, double picture_x, double y) {
  constexpr int margin = 16;
  if (is_heading(line)) {
    if (column == obj_credits::right) return;
    draw::pen.align_x = draw::Align::centre;
    draw::text(picture_x + screen_width / 2, y, line);
  } else if (column == obj_credits::left) {
    draw::pen.align_x = draw::Align::left;
    draw::text(picture_x + margin, y, line);
  } else {
    draw::pen.align_x = draw::Align::right;
    draw::text(picture_x + screen_width - margin, y, line);
  }
}

void obj_credits::draw_column(Column column) const {
  const double picture_x = (draw::width() - screen_width) / 2.0, picture_y = (draw::height() - screen_height) / 2.0;
  const double row = row_height();
  double y = scroll_y;
  for (std::size_t i = init_pos; i < credits_arr[column].size() && y <= screen_height + 100; ++i) {
    write_line(credits_arr[column][i], column, picture_x, picture_y + std::floor(y));
    y += row;
  }
}
