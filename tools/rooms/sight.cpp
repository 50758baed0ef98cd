#include "tools/rooms/sight.h"

#include "frame/utilities.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"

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
  draw::Pixels taken() const {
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

static int pixels_of(const obj_player1& player) {
  constexpr int side = surroundings;
  draw::Picture alone(side, side);
  {
    draw::Into into(alone);
    draw::clear({0, 0, 0, 0});
    draw::sprite(player.likeness(player.sprite), player.frame, side / 2, side / 2,
                 {.scale_x = player.xscale * player.scale_xs, .scale_y = player.scale_ys, .angle = player.angle});
  }
  return static_cast<int>(std::ranges::count_if(draw::pixels(alone).rows, [](Colour at) { return at.a > 0; }));
}

// Two pictures of the same moment
struct Comparison {
  draw::Pixels as_he_is, dyed;
};
static Comparison dye_black(obj_player1& player) {
  const CloseUp picture(player);
  const bool flash = player.flash;
  const Colour tint = player.tint;
  player.flash = false;  // white is well seen, but takes no dye
  const draw::Pixels as_he_is = picture.taken();
  player.tint = black;
  const draw::Pixels dyed = picture.taken();
  player.tint = tint;
  player.flash = flash;
  return {as_he_is, dyed};
}

static bool clearly_differ(Colour a, Colour b) {
  constexpr int noticed = 24;  // a tenth of full brightness
  return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b)}) >= noticed;
}

// The player can be seen wherever a black dye changes the picture.
double share_seen(obj_player1& player) {
  const auto [as_he_is, dyed] = dye_black(player);
  int seen = 0;
  for (std::size_t i = 0; i < dyed.rows.size(); ++i)
    if (clearly_differ(as_he_is.rows[i], dyed.rows[i])) ++seen;
  return static_cast<double>(seen) / std::max(pixels_of(player), 1);
}

std::vector<FastFrames> sight_in(const PlayedRun& run, int one_in,
                                 const std::function<void(const draw::Pixels&)>& show_hidden) {
  constexpr double fast = 8;            // pixels a frame
  constexpr double enough_of_him = 0.5;  // share of the player that one must see to follow him
  std::vector<FastFrames> rooms;
  int frames = 0;
  play_run(run, {}, [&](obj_player1& player) {
    const bool there = player.visible && player.alpha > 0;  // not while he blinks
    if (std::abs(player.hsp) <= fast || !there || !level_of(current_room())) return;
    const bool is_sampled = frames % one_in == 0;
    ++frames;
    if (!is_sampled) return;
    if (rooms.empty() || rooms.back().room != current_room().name()) rooms.push_back({current_room().name()});
    draw::open_offscreen();
    const bool lost = share_seen(player) < enough_of_him;
    if (lost && show_hidden) show_hidden(CloseUp(player).taken());
    draw::close_offscreen();  // while it is open, every frame of the run is drawn
    ++rooms.back().fast;
    if (lost) ++rooms.back().hidden;
  });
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
