#pragma once
// The pages that the game reads, as src/engine/draw_pages.cpp describes them. What did not change is taken
// from the last build's pages.

#include <map>
#include <string>
#include <vector>

#include "drawing.h"

struct Place {
  int page, left, top, width, height, x, y;
};

struct Built {  // a sprite
  std::string group, key;  // the key changes with what its sources ask for
  std::vector<Place> frames;
  std::vector<Picture> pictures;  // newly drawn ones, not yet on a page
};

class Pages {
 public:
  explicit Pages(std::string folder);  // with what the last build left there

  std::map<std::string, Built> sprites;
  int pack();  // the groups in which something changed; gives the number of pages written
  void write_index() const;

 private:
  struct Page {
    std::string file, group;
    int width, height;
  };
  struct Group {
    std::string name;
    std::vector<Built*> sprites;
    std::vector<Page> pages;
  };
  void take_pictures(Group& group) const;
  void pack(Group& group) const;

  std::string folder_;
  std::vector<Page> pages_;
  std::map<std::string, int> built_;  // how many sprites each group had
};

// Runs work(0) to work(count - 1) on all cores. The first exception is thrown on.
void in_parallel(int count, const std::function<void(int)>& work);
