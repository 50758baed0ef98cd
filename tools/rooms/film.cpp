/*
 * Plays one run and takes a small captioned picture of it at a fixed number of frames. save_film
 * passes play_run a function that counts frames and collects the pictures, and when a sheet is
 * full, side_by_side lays them out and the sheet is saved under its own number. Taking a picture
 * must not change the run, so picture_of_play puts back the random generators and closes the
 * offscreen drawing before the next frame.
 */
#include "tools/rooms/film.h"

#include <cstdio>

#include "engine/chance.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"
#include "tools/rooms/report.h"

static void paste(const draw::Pixels& picture, draw::Pixels& sheet, int left, int top) {
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x) sheet.at(left + x, top + y) = picture.at(x, y);
}

draw::Pixels side_by_side(const std::vector<draw::Pixels>& pictures, int columns) {
  // The gap is part of each place in the grid, so black also shows at the right and lower edge of
  // the sheet.
  constexpr int gap = 4;
  // The first picture sets the size of all places: the list must not be empty.
  const int wide = pictures[0].width + gap, high = pictures[0].height + gap;
  // 7 pictures in 5 columns give (7 + 4) / 5 = 2 rows.
  const int count = static_cast<int>(pictures.size()), rows = (count + columns - 1) / columns;  // rounded up
  draw::Pixels sheet(columns * wide, rows * high, black);
  for (int i = 0; i < count; ++i) {
    const int column = i % columns, row = i / columns;
    paste(pictures[i], sheet, column * wide, row * high);
  }
  return sheet;
}

// Each pixel is the mean of the pixels that it replaces.
static draw::Pixels shrunk(const draw::Pixels& picture, int by) {
  // Rounded down: of a width of 100, shrunk by 3, the last column is left out.
  draw::Pixels small(picture.width / by, picture.height / by);
  for (int y = 0; y < small.height; ++y)
    for (int x = 0; x < small.width; ++x) {
      int r = 0, g = 0, b = 0;
      // One index walks the whole square. With by = 3, i = 5 is column 2 of row 1.
      for (int i = 0; i < by * by; ++i) {
        const Colour one = picture.at(x * by + i % by, y * by + i / by);
        r += one.r;
        g += one.g;
        b += one.b;
      }
      auto mean = [&](int sum) { return static_cast<std::uint8_t>(sum / (by * by)); };
      small.at(x, y) = {mean(r), mean(g), mean(b)};
    }
  return small;
}

static draw::Pixels with_words_below(const draw::Pixels& picture, const std::string& words) {
  constexpr int strip_height = 12;
  draw::Picture strip(picture.width, strip_height);
  {
    // This block ends before the strip is read below, and the life of "into" ends with it.
    draw::Into into(strip);
    draw::clear(black);
    draw::text(2, 2, words);
  }
  draw::Pixels both(picture.width, picture.height + strip_height);
  paste(picture, both, 0, 0);
  paste(draw::pixels(strip), both, 0, picture.height);
  return both;
}

// The present moment, shrunk, with words below. The run goes on as if no picture had been taken.
static draw::Pixels picture_of_play(const std::string& words) {
  constexpr int shrink = 3;
  // Drawing may take numbers from these generators. Without the copies, a filmed run could then go
  // differently from the same run unfilmed.
  const Chance luck = chance, looks = chance_of_looks;
  draw::open_offscreen();
  draw::frame();
  const draw::Pixels picture = with_words_below(shrunk(draw::pixels(), shrink), words);
  draw::close_offscreen();  // while it is open, every frame of the run is drawn
  chance = luck;
  chance_of_looks = looks;
  return picture;
}

static std::string words_for(int frames) {
  char words[100];
  std::snprintf(words, sizeof words, "%s  %.1f s%s", current_room().name().c_str(), seconds_of(frames),
                global.panic ? "  escape" : "");
  return words;
}

// "film.png", then "film-2.png"
static std::string file_of_sheet(const std::string& film, int number) {
  // For a second sheet, "film.png" is cut to "film" and becomes "film-2.png".
  return number == 1 ? film : concat(film.substr(0, film.rfind('.')), "-", number, ".png");
}

bool save_film(const PlayedRun& run, const std::string& file) {
  constexpr int columns = 5, rows = 6, frames_apart = 30;
  std::vector<draw::Pixels> pictures;  // of the present sheet
  int frames = 0, sheets = 0;
  auto save_sheet = [&] {
    ++sheets;
    draw::save_png(side_by_side(pictures, columns), file_of_sheet(file, sheets));
    pictures.clear();
  };
  draw::add_pictures(files::data("pictures"));
  const std::vector<Leg> legs = play_run(run, {}, [&](obj_player1&) {
    ++frames;
    // Frames 1, 31, 61 and so on. A sheet of 30 pictures thus begins with frame 1 and ends with
    // frame 871.
    const bool is_shown = frames % frames_apart == 1;  // beginning with the first frame
    if (!is_shown) return;
    pictures.push_back(picture_of_play(words_for(frames)));
    if (pictures.size() == columns * rows) save_sheet();
  });
  // Saves the last, partly filled sheet. If the run ended just as a sheet was full, the list is
  // empty, and side_by_side could not take it.
  if (!pictures.empty()) save_sheet();
  return print_misses(run, legs);
}
