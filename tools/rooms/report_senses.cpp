// Prints how well the player is seen in a run, and the music heard.

#include <cstdio>
#include <ranges>

#include "engine/files.h"
#include "tools/rooms/film.h"
#include "tools/rooms/hearing.h"
#include "tools/rooms/loudness.h"
#include "tools/rooms/report.h"
#include "tools/rooms/sight.h"

void print_sight(const PlayedRun& run, const std::string& picture) {
  constexpr int one_in = 3;  // one in three fast frames is enough
  constexpr int columns = 8, rows = 20;
  std::vector<draw::Pixels> moments;  // only collected if a picture is asked for
  draw::add_pictures(files::data("pictures"));
  const std::vector<FastFrames> rooms = sight_in(run, one_in, [&](const draw::Pixels& moment) {
    if (!picture.empty() && moments.size() < columns * rows) moments.push_back(moment);
  });
  for (const FastFrames& room : rooms)
    std::printf("  %-22s hidden in %4d of %5d fast frames\n", room.room.c_str(), room.hidden, room.fast);
  const FastFrames all = sum_of(rooms);
  std::printf("%s/%s: hidden in %d of %d, %.1f %%\n", run.level.c_str(), run.name.c_str(), all.hidden, all.fast,
              100.0 * all.hidden / std::max(all.fast, 1));
  if (!moments.empty()) draw::save_png(side_by_side(moments, columns), picture);
}

// How loud an effect is while it sounds, in LUFS
static double loudness_of(const HeardSound& sound) { return decibels(sound.strength / sound.frames); }

// Prints the ten effects with the largest share.
static void print_effects(const HeardRun& heard) {
  constexpr int listed = 10;
  double all = 0;
  for (const HeardSound& sound : heard.sounds) all += sound.strength;
  for (const HeardSound& sound : heard.sounds | std::views::take(listed)) {
    const double percent = 100 * sound.strength / all;
    std::printf("  %-30s %3d times %5.1f s,", sound.name.c_str(), sound.starts, seconds_of(sound.frames));
    std::printf(" while it sounds %5.1f LUFS, %4.1f %% of all effects\n", loudness_of(sound), percent);
  }
}

static void print_louder_than_music(const HeardRun& heard) {
  std::printf("  louder than the music:");
  for (const HeardSound& sound : heard.sounds)
    if (const double above = loudness_of(sound) - heard.music; above > 0)
      std::printf(" %s %+.1f", sound.name.c_str(), above);
  std::printf("\n");
}

void print_sound(const PlayedRun& run) {
  const HeardRun heard = listen_to(run);
  std::printf("%s/%s: %.0f s, music %.1f LUFS, effects %.1f, music on top in %.0f %% of the time\n", run.level.c_str(),
              run.name.c_str(), heard.seconds, heard.music, heard.effects, 100 * heard.music_on_top);
  print_effects(heard);
  print_louder_than_music(heard);
}
