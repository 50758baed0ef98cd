// Left and right are alike: mirrored keys lead to the mirrored place.

#include "level/objects/toys/stringycheese.h"
#include "tests/transformations/givers.h"

namespace {

char mirror_of(char letter) {
  if (letter == '/') return '\\';
  return letter == '\\' ? '/' : letter;
}

// A symmetric hall with a wall, a hill and a step on each side of the player
TerrainText hall() {
  const std::string air = "#...................";
  const TerrainText halves = {"####################",
                              air, air, air, air, air, air, air, air,
                              R"(#....../\...........)",
                              R"(#...../##\..........)",
                              R"(#..../####\....#....)",
                              "####################"};
  TerrainText rows;
  for (const std::string& half : halves) {
    std::string other(half.rbegin(), half.rend());
    std::ranges::transform(other, other.begin(), mirror_of);
    const bool is_players_row = rows.size() == halves.size() - 2;  // the last one above the floor
    const char middle = is_players_row ? 'P' : half[1];
    rows.push_back(half + middle + other);
  }
  return rows;
}

void replace(std::string& text, std::string_view old, std::string_view by) {
  for (std::size_t at = text.find(old); at != std::string::npos; at = text.find(old)) text.replace(at, old.size(), by);
}

// The keys of a player who begins to the right (1) or to the left (-1)
std::string keys_towards(int direction, std::string keys) {
  replace(keys, "ahead", direction > 0 ? "right" : "left");
  replace(keys, "back", direction > 0 ? "left" : "right");
  return keys;
}

struct Moment {
  double x;  // pixels from the middle of the hall, in the first direction
  int state;
};

std::vector<Moment> path_of(std::string_view form, const std::string& keys, int direction) {
  Stage s(hall());
  obj_player& player = s.run(3).player();
  const double middle = player.x;
  player.xscale = player.dir = direction;
  if (form == "string") make<obj_stringycheese>(player.x, player.y - 260);
  else give(s, form);
  std::vector<Moment> moments;
  s.play(keys_towards(direction, keys),
         [&](const obj_player& now) { moments.push_back({(now.x - middle) * direction, now.state}); });
  return moments;
}

// Small differences are allowed: one pixel more at a slope makes the player faster a few frames later.
std::size_t first_difference(const std::vector<Moment>& one, const std::vector<Moment>& other) {
  constexpr std::size_t frames_off = 8;
  constexpr double pixels_off = 30;
  for (std::size_t i = frames_off; i + frames_off < one.size(); ++i) {
    const auto near = std::span(other).subspan(i - frames_off, 2 * frames_off + 1);
    const bool same_place = std::abs(one[i].x - other[i].x) <= pixels_off;
    if (!same_place || !std::ranges::count(near, one[i].state, &Moment::state)) return i;
  }
  return one.size();
}

TEST(Mirror, EveryMoveWorksTheSameToTheLeftAndToTheRight) {
  std::vector<std::string_view> forms = {"nothing", "string"};
  for (const Giver& giver : givers) forms.push_back(giver.form);
  for (const WornForm& worn : worn_forms) forms.push_back(worn.form);
  const char* const plays[] = {
      "ahead*40 back*40 none*30",
      "ahead+attack*120 back+attack*60 none*30",
      "ahead+jump*20 back*30 jump*20 ahead*20 none*40",
      "ahead+attack*50 slap*2 none*60 back+slap*3 none*40",
      "ahead+attack*60 down*20 jump*10 none*40",
      "up+slap*3 ahead*30 none*40",
  };
  for (std::string_view form : forms)
    for (const char* keys : plays) {
      const auto right = path_of(form, keys, 1);
      const auto left = path_of(form, keys, -1);
      ASSERT_EQ(right.size(), left.size());
      const std::size_t frame = first_difference(right, left);
      if (frame == right.size()) continue;
      ADD_FAILURE() << form << " with " << keys << ", frame " << frame << ": " << states::name(right[frame].state)
                    << " at " << right[frame].x << ", in the mirror " << states::name(left[frame].state) << " at "
                    << left[frame].x;
    }
}

}  // namespace
