#include "engine/draw/art.h"

#include <deque>
#include <unordered_map>

#include "engine/draw/standin.h"
#include "engine/log.h"

namespace draw {
namespace {

// Most tests have no pictures at all. They show stand-ins, and report nothing.
void report(const std::string& picture, const char* fault) {
  if (has_pictures()) log_fault(picture + ": " + fault);
}

// The pictures of sprites: those that the build has drawn, if no frame is missing, or stand-ins
struct Arts {
  Art (*stand_in)(Sprite);
  std::vector<const Art*> known;  // by the sprite's number
  std::deque<Art> stand_ins;

  const Art& of(Sprite sprite) {
    const std::size_t number = sprite->number;
    const bool is_known = number < known.size() && known[number];
    return is_known ? *known[number] : find_or_stand_in(sprite);
  }
  const Art& find_or_stand_in(Sprite sprite) {
    known.resize(all_sprites().size() + 1);
    const Art* drawn = drawn_art(sprite->name);
    const bool is_complete = drawn && drawn->frames() >= sprite->frames;
    if (!is_complete) report(sprite->name, drawn ? "some of its frames are not drawn" : "there is no such picture");
    const Art& art = is_complete ? *drawn : stand_ins.emplace_back(stand_in(sprite));
    known[sprite->number] = &art;
    return art;
  }
};
Arts pictures{.stand_in = stand_in};
Arts palettes{.stand_in = stand_in_palette};  // of colours that replace each other, see `draw::palette`
Arts patterns{.stand_in = stand_in_pattern};  // for the cloth of a figure
std::unordered_map<std::string, const Art*> tilesets;

const Art& stand_in_tileset() {
  static const Art tiles = stand_in_tiles();
  return tiles;
}

}  // namespace

void forget_arts() {
  for (Arts* arts : {&pictures, &palettes, &patterns}) arts->known.clear();
  tilesets.clear();
}

const Art& art_of(Sprite sprite) { return pictures.of(sprite); }
const Piece& palette_of(Sprite sprite) { return palettes.of(sprite).pieces[0]; }
const Piece& pattern_of(Sprite sprite, double frame) {
  return patterns.of(sprite).frame(frame_number(sprite, frame))[0];
}

const Art& tiles_of(const std::string& tileset) {
  if (const auto known = tilesets.find(tileset); known != tilesets.end()) return *known->second;
  const Art* drawn = drawn_art("tiles " + tileset);
  if (!drawn && !tileset.empty()) report("tiles " + tileset, "there is no such picture");
  const Art& art = drawn ? *drawn : stand_in_tileset();
  tilesets[tileset] = &art;
  return art;
}

int frame_number(Sprite sprite, double frame) {
  const int count = std::max(sprite->frames, 1);
  if (frame >= 0 && frame < count) return static_cast<int>(frame);
  const int number = static_cast<int>(std::floor(frame)) % count;
  return number < 0 ? number + count : number;
}

}  // namespace draw
