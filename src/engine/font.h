#pragma once
// Fonts, for code that makes or measures one.
//
//   const draw::Font digits(spr_smallnumber, "1234567890-+", {.blank = 8});
//   draw::pen.font = &digits;

#include "engine/draw.h"

namespace draw {

struct Art;

// A font whose letters are the frames of a sprite or of an image strip. A character that has no picture is drawn as a
// blank.
class Font {
 public:
  struct Shape {
    bool proportional = true;  // each letter as wide as its drawn pixels
    double spacing = 0;        // pixels between two letters
    double blank = 0;          // width of a blank; 0: the average of the letters
    bool outline = true;       // outlines the stand-ins for letters that the build has not drawn
  };
  Font(Sprite strip, std::string_view letters, const Shape& shape);
  Font(const std::string& image_file, std::string_view letters, const Shape& shape);

  double letter_width(char32_t letter) const;  // with the spacing that follows it
  double line_height() const { return height_; }
  bool has(char32_t letter) const { return find(letter); }
  bool empty() const { return letters_.empty(); }  // no letters, as after a picture that cannot be read
  void draw_line(std::string_view line, double x, double y, const Look& look) const;  // for `draw::text`

 private:
  struct Letter {
    char32_t code;
    int frame;
    double left, width;  // the columns of its frame that it takes up
  };
  struct Pictures;  // of the letters
  const Letter* find(char32_t letter) const;
  void use_drawn_letters(const std::vector<char32_t>& codes, const Art& drawn);
  void use_own_letters(const std::vector<char32_t>& codes, Sprite strip);
  void finish();

  Shape shape_;
  double height_ = 0;
  std::vector<Letter> letters_;  // sorted by code
  std::shared_ptr<Pictures> pictures_;
};

}  // namespace draw
