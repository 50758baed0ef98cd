#pragma once
// The pages that the game reads, as src/engine/draw/pages.cpp describes them. What did not change is taken
// from the last build's pages.

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "drawing.h"
#include "packing.h"
#include "runs.h"

struct Frame {
  Patch patch;
  int x = 0, y = 0;  // where the patch lies in the frame
};
// A frame that this build has drawn, with its pixels
struct DrawnFrame {
  explicit DrawnFrame(const Picture& picture);
  Frame frame;
  Runs pixels;
};

class Pages {
 public:
  explicit Pages(std::string folder);  // reads what the last build has left there

  // A sprite's key describes how it is drawn: the same key, the same pictures. Takes the sprite from the last build if
  // it had this key there, and returns whether it did.
  bool take_unchanged(const std::string& name, const std::string& key);
  void add(const std::string& name, const std::string& group, const std::string& key, std::vector<DrawnFrame> frames);
  std::vector<std::string> write();  // writes the index and the changed pages, and returns their files

 private:
  struct Sprite {
    std::string group, key;
    std::vector<Frame> frames;
  };
  struct Page {
    std::string file, group;
    Layout layout;
    bool operator==(const Page&) const = default;
  };

  bool read_last_build();
  bool read_frame(const std::string& index_line, std::istream& keys, Sprite& sprite);
  std::vector<Page> pack() const;
  void take_from_last_build(const std::vector<const Page*>& changed);
  void write_page(const Page& page) const;
  void write_index(const std::vector<Page>& pages) const;
  void write_keys() const;

  std::string folder_;
  std::map<std::string, Sprite> sprites_, last_sprites_;  // of this build and of the last one, by their names
  std::vector<Page> last_pages_;
  std::map<std::uint64_t, Runs> pixels_;  // of the patches that are to be written, by their numbers
};
