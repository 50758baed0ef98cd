#include "story/films/credits.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "sprites.h"
#include "story/films/film.h"

DEFINE_KIND(obj_credits)

// The headings of credits.txt. They are written across both columns, and all other lines in one of them.
static constexpr std::string_view headings[] = {"CHIVALROUS CUSTOMERS", "COOL CUSTOMERS", "WEENIE CUSTOMERS",
                                                "CHEESY CUSTOMERS"};
static bool is_heading(std::string_view line) { return std::ranges::count(headings, line); }

static double row_height() {
  const draw::With style({.font = global.creditsfont.get()});
  return draw::text_height("A");
}

void obj_credits::create() {
  depth = -600;
  sort_into_columns();
  len = std::max(credits_arr[left].size(), credits_arr[right].size());
  if (len == 0) remove(*this);
}

// The lines go to the right and to the left in turn, and a heading to both. Below a heading, the names on the right
// stand a row lower than those on the left:
//
//             COOL CUSTOMERS
//   SDL
//   libepoxy              OpenAL Soft
//   libspng                 libvorbis
void obj_credits::sort_into_columns() {
  constexpr std::size_t longest = 400;  // bytes of a line: more than any screen shows
  const std::string empty_row = "ñ";    // shows nothing: no font has this letter
  Column next = right;
  for (const std::string& entry : global.credits_arr) {
    const std::string line = entry.substr(0, longest);
    if (is_heading(line)) {
      if (next == right) credits_arr[right].push_back(empty_row);
      for (auto& column : credits_arr) column.push_back(line);
    } else {
      credits_arr[next].push_back(line);
    }
    next = next == right ? left : right;  // also after a heading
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
  if (scroll_y <= -row_height()) {  // the first row has left the screen
    ++init_pos;
    scroll_y += row_height();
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
  const auto write = [&](draw::Align align, int x) {
    draw::pen.align_x = align;
    draw::text(picture_x + x, y, line);
  };
  if (is_heading(line) && column == obj_credits::right) return;
  if (is_heading(line)) write(draw::Align::centre, screen_width / 2);
  else if (column == obj_credits::left) write(draw::Align::left, margin);
  else write(draw::Align::right, screen_width - margin);
}

void obj_credits::draw_column(Column column) const {
  const double picture_x = (draw::width() - screen_width) / 2.0, picture_y = (draw::height() - screen_height) / 2.0;
  const double row = row_height();
  double y = scroll_y;
  for (std::size_t i = init_pos; i < credits_arr[column].size(); ++i) {
    if (picture_y + y > draw::height()) return;  // this row and all further ones are still below the screen
    write_line(credits_arr[column][i], column, picture_x, picture_y + std::floor(y));
    y += row;
  }
}
