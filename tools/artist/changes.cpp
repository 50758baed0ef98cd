#include "changes.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <mutex>

#include "pages.h"
#include "parallel.h"

static std::string text_of(const char* file) {
  std::ifstream in(file, std::ios::binary);
  return {std::istreambuf_iterator<char>(in), {}};
}

// The key has the bytes of the steps. Without gaps between the fields, equal steps have equal bytes.
static_assert(sizeof(Step) == sizeof(Step::what) + sizeof(Step::numbers) + sizeof(Step::colour) + sizeof(Step::shade) +
                                  sizeof(Step::outline) + sizeof(Step::where));

// A key that changes with everything that can change the sprite's pictures: its row, its drawings, and this program.
static std::string key_of(const Row& row, const std::vector<Drawing>& drawings) {
  static const std::size_t program = std::hash<std::string>{}(text_of("/proc/self/exe"));
  std::string all = std::to_string(program) + row.name + ' ' + row.group;
  for (int number : {row.width, row.height, row.margin, int(row.whole)}) all += ' ' + std::to_string(number);
  for (const Drawing& drawing : drawings) {
    all += '|';
    all.append(reinterpret_cast<const char*>(drawing.data()), drawing.size() * sizeof(Step));
  }
  char key[17];
  std::snprintf(key, sizeof key, "%016zx", std::hash<std::string>{}(all));
  return key;
}

Changes draw_changes(const std::string& art, const std::string& pictures) {
  const Script script(art);
  const std::vector<Row>& rows = script.rows();
  Pages pages(pictures);
  Changes changes;
  std::mutex mutex;  // of `pages` and `changes`
  in_parallel(static_cast<int>(rows.size()), [&](int i) {
    thread_local Script own(art);  // one for each thread, as drawing may change its state
    const Row& row = rows[static_cast<std::size_t>(i)];
    const std::vector<Drawing> drawings = own.draw(row);
    const std::string key = key_of(row, drawings);
    std::unique_lock lock(mutex);
    const bool is_unchanged = pages.take_unchanged(row.name, key);
    if (is_unchanged) return;
    lock.unlock();  // all threads draw at the same time
    std::vector<DrawnFrame> frames;
    for (const Drawing& drawing : drawings) frames.emplace_back(draw_picture(drawing, row));
    lock.lock();
    pages.add(row.name, row.group, key, std::move(frames));
    changes.drawn.push_back(row.name);
  });
  std::ranges::sort(changes.drawn);
  changes.packed = pages.write();
  return changes;
}
