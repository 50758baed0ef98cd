// Draws the game's pictures from the sources in art/:
//
//   artist ART FOLDER                  what has changed, packed into the pages of FOLDER
//   artist ART --sheet OUT.png WORD... the sprites whose names contain a word, to look at
//
// The sources are Lua. art/shapes.lua says how to draw, art/colours.lua with what.

#include <cstdio>
#include <fstream>
#include <mutex>
#include <set>
#include <sstream>
#include <stdexcept>

#include "pages.h"
#include "script.h"
#include "sheet.h"


// ---- Drawing what has changed ------------------------------------------------------------------

static std::string text_of(const std::string& file) {
  std::ostringstream text;
  text << std::ifstream(file, std::ios::binary).rdbuf();
  return text.str();
}

// Each thread has sources of its own, since what they draw may leave something behind.
static Script& script_of_thread(const std::string& art) {
  thread_local Script script(art);
  return script;
}

static std::string key_of(const Row& row, const std::vector<Drawing>& drawings) {
  static const std::string program = text_of("/proc/self/exe");  // another way to draw draws all anew
  std::string all = std::to_string(std::hash<std::string>{}(program)) + row.name + row.group;
  for (int number : {row.width, row.height, row.margin, int(row.whole)}) all += ' ' + std::to_string(number);
  for (const Drawing& drawing : drawings)
    all += '|', all.append(reinterpret_cast<const char*>(drawing.data()), drawing.size() * sizeof(Step));
  char key[17];
  std::snprintf(key, sizeof key, "%016zx", std::hash<std::string>{}(all));
  return key;
}

static std::vector<Picture> draw_pictures(const Row& row, const std::vector<Drawing>& drawings) {
  std::vector<Picture> pictures;
  for (const Drawing& drawing : drawings) pictures.push_back(draw_picture(drawing, row));
  return pictures;
}

static int draw_changes(const std::string& art, const std::string& folder) {
  const Script script(art);
  const std::vector<Row>& rows = script.rows();
  Pages pages(folder);

  std::mutex mutex;
  std::set<std::string> drawn;
  in_parallel(static_cast<int>(rows.size()), [&](int i) {
    const Row& row = rows[static_cast<std::size_t>(i)];
    const std::vector<Drawing> drawings = script_of_thread(art).draw(row);
    const std::string key = key_of(row, drawings);
    {
      std::lock_guard lock(mutex);
      auto last = pages.sprites.find(row.name);
      if (last != pages.sprites.end() && last->second.key == key) return;
    }
    Built sprite{row.group, key, {}, draw_pictures(row, drawings)};
    std::lock_guard lock(mutex);
    pages.sprites[row.name] = std::move(sprite);
    drawn.insert(row.name);
  });
  std::set<std::string> wanted;
  for (const Row& row : rows) wanted.insert(row.name);
  std::erase_if(pages.sprites, [&](const auto& sprite) { return !wanted.contains(sprite.first); });

  const int written = pages.pack();
  pages.write_index();
  for (const std::string& name : drawn)
    if (drawn.size() <= 20) std::printf("drawn: %s\n", name.c_str());
  std::printf("%zu sprites drawn, %d pages packed; %d sprites still without a picture\n", drawn.size(), written,
              script.missing());
  return 0;
}

// ---- A sheet to look at ------------------------------------------------------------------------

static int draw_sheet(const std::string& art, const std::string& file, const std::vector<std::string>& words) {
  Script script(art);
  Sheet sheet;
  for (const Row& row : script.rows())
    if (std::any_of(words.begin(), words.end(), [&](auto& word) { return row.name.find(word) != row.name.npos; }))
      sheet.add(row, draw_pictures(row, script.draw(row)));
  sheet.save(file);
  return 0;
}

int main(int count, char** words) {
  const std::vector<std::string> arguments(words + 1, words + count);
  try {
    if (arguments.size() > 3 && arguments[1] == "--sheet")
      return draw_sheet(arguments[0], arguments[2], {arguments.begin() + 3, arguments.end()});
    if (arguments.size() == 2) return draw_changes(arguments[0], arguments[1]);
    std::fprintf(stderr, "artist ART FOLDER, or artist ART --sheet OUT.png WORD...\n");
  } catch (const std::exception& fault) {
    std::fprintf(stderr, "%s\n", fault.what());
  }
  return 1;
}
