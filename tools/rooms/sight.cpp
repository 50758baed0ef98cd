#include "tools/rooms/sight.h"

#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"
#include "tools/rooms/runs.h"

// A square around the player in which his whole picture has room
static constexpr int surroundings = 240;  // pixels

// While this exists, only the player's surroundings are drawn, which is much faster. At its end it puts everything
// back, so that play is not affected.
class CloseUp {
 public:
  explicit CloseUp(const obj_player1& player) {
    view = {std::floor(player.x) - wide / 2, std::floor(player.y) - high / 2, wide, high};
    draw::resize(wide, high);
  }
  ~CloseUp() {
    view = view_;
    draw::resize(width_, height_);
    draw::unseen_frame();  // applies the size
    chance = luck_;
    chance_of_looks = looks_;
  }
  CloseUp(const CloseUp&) = delete;
  // The world without the score and the television, which hang over it
  draw::Pixels picture() const {
    chance = luck_;  // the same picture each time
    chance_of_looks = looks_;
    draw::frame();
    return draw::pixels(draw::take_still().world);
  }

 private:
  static constexpr int wide = surroundings, high = 200;
  // What it puts back: these take their values before the constructor changes anything.
  const View view_ = view;
  const int width_ = draw::width(), height_ = draw::height();
  const Chance luck_ = chance, looks_ = chance_of_looks;
};

// The number of pixels in the player's whole figure
static int pixels_of(const obj_player1& player) {
  constexpr int middle = surroundings / 2;
  draw::Picture alone(surroundings, surroundings);
  {
    draw::Into into(alone);
    draw::clear({0, 0, 0, 0});
    draw::sprite(player.likeness(player.sprite), player.frame, middle, middle,
                 {.scale_x = player.xscale * player.scale_xs, .scale_y = player.scale_ys, .angle = player.angle});
  }
  return static_cast<int>(std::ranges::count_if(draw::pixels(alone).rows, [](Colour at) { return at.a > 0; }));
}

// The same moment twice: as it is, and with the player dyed black
static std::pair<draw::Pixels, draw::Pixels> plain_and_dyed(obj_player1& player) {
  const CloseUp close_up(player);
  const bool flash = player.flash;
  const Colour tint = player.tint;
  player.flash = false;  // white is well seen, but takes no dye
  const draw::Pixels plain = close_up.picture();
  player.tint = black;
  const draw::Pixels dyed = close_up.picture();
  player.tint = tint;
  player.flash = flash;
  return {plain, dyed};
}

static bool clearly_differ(Colour a, Colour b) {
  constexpr int noticed = 24;  // a tenth of full brightness
  return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b)}) >= noticed;
}

// True if most of the player is covered or lost in the dark. He is seen wherever the black dye changes the picture.
static bool is_hidden(obj_player1& player) {
  constexpr double enough = 0.5;  // share of the player that one must see to follow him
  const auto [plain, dyed] = plain_and_dyed(player);
  int seen = 0;
  for (std::size_t i = 0; i < dyed.rows.size(); ++i)
    if (clearly_differ(plain.rows[i], dyed.rows[i])) ++seen;
  return static_cast<double>(seen) / std::max(pixels_of(player), 1) < enough;
}

// True while the player runs fast through a level, and is drawn.
static bool is_fast(const obj_player1& player) {
  constexpr double fast = 8;                                 // pixels a frame
  const bool is_drawn = player.visible && player.alpha > 0;  // not while he blinks
  return std::abs(player.hsp) > fast && is_drawn && level_of(current_room());
}

std::vector<FastFrames> sight_in(const PlayedRun& run, int one_in,
                                 const std::function<void(const draw::Pixels&)>& show_hidden) {
  std::vector<FastFrames> rooms;
  int fast_frames = 0;
  const std::vector<Leg> legs = play_run(run, {}, [&](obj_player1& player) {
    if (!is_fast(player)) return;
    const bool is_sampled = fast_frames % one_in == 0;
    ++fast_frames;
    if (!is_sampled) return;
    draw::open_offscreen();
    const bool hidden = is_hidden(player);
    if (hidden && show_hidden) show_hidden(CloseUp(player).picture());
    draw::close_offscreen();  // while it is open, every frame of the run is drawn
    if (rooms.empty() || rooms.back().room != current_room().name()) rooms.push_back({current_room().name()});
    ++rooms.back().fast;
    rooms.back().hidden += hidden;
  });
  if (!legs.empty() && !legs.back().fault.empty()) throw std::runtime_error(legs.back().fault);
  return rooms;
}

FastFrames sum_of(const std::vector<FastFrames>& rooms) {
  FastFrames sum;
  for (const FastFrames& room : rooms) {
    sum.fast += room.fast;
    sum.hidden += room.hidden;
  }
  return sum;
}
