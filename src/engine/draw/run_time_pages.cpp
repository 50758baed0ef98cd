// Pages for images that are made at run time, such as stand-ins and letters.

#include <deque>
#include <map>

#include "engine/draw/art.h"

namespace draw {
namespace {

// Images of about the same height share a row of the page, and all of a page share its table of colours. A new page
// begins when the last one has no room for another row, or for another colour.
class RunTimePages {
 public:
  Piece add(const Pixels& image) {
    Indexed part = indexed(image, colours_);
    // In a full table, a similar colour may stand in for one of them.
    const bool has_all_colours = part.colours.size() < most_colours;
    Row* row = has_all_colours ? row_for(image) : nullptr;
    if (!row) {
      begin_page();
      part = indexed(image);
      row = row_for(image);
    }
    colours_ = part.colours;
    device::write(pages_.back(), row->x, row->y, part);
    auto small = [](int value) { return static_cast<std::int16_t>(value); };
    const Piece piece{&pages_.back(), small(row->x), small(row->y), small(image.width), small(image.height)};
    row->x += image.width;
    return piece;
  }

 private:
  struct Row {
    int x = 0, y = 0;  // where its next image begins
  };

  void begin_page() {
    pages_.emplace_back();
    rows_.clear();
    next_row_ = 0;
  }

  // The row of the last page in which the image fits, or nullptr if there is no room for it
  Row* row_for(const Pixels& image) {
    const int height = (image.height + 15) / 16 * 16;  // of the row: a multiple of 16
    const auto last = rows_.find(height);
    if (last != rows_.end() && last->second.x + image.width <= device::page_side) return &last->second;
    if (next_row_ + height > device::page_side) return nullptr;
    Row& row = rows_[height];
    row = {0, std::exchange(next_row_, next_row_ + height)};
    return &row;
  }

  std::deque<device::Page> pages_;
  std::map<int, Row> rows_;           // of the last page: the last one of each height
  int next_row_ = device::page_side;  // where the free part of the last page begins
  std::vector<Colour> colours_;       // of the last page
};

}  // namespace

Piece put_in_page(const Pixels& image) {
  static RunTimePages pages;
  return pages.add(image);
}

}  // namespace draw
