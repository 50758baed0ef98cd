#pragma once
// What this folder adds to `global`: the options, the languages, and what menus and saves tell the rest of the game.

#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/room.h"

namespace draw {
class Font;
}

// How the game lies on the monitor
namespace windowmodes {
inline constexpr int WINDOW = 0, FULLSCREEN = 1, BORDERLESS = 2;
}
// How large the game's picture is. `screenmode_w` x `screenmode_h` is the wanted size.
namespace screenmodes {
inline constexpr int FIXED = 0;  // exactly the wanted size
inline constexpr int FIT = 1;    // at least the wanted size, in the window's shape
inline constexpr int FILL = 2;   // at most the wanted size, in the window's shape
inline constexpr int SCALE = 3;  // the window's size, divided by `screenmode_scale`
}  // namespace screenmodes
// How the picture is enlarged to fill the window
namespace scalemodes {
inline constexpr int NORMAL = 0;   // as far as it fits
inline constexpr int INTEGER = 1;  // whole multiples only
inline constexpr int STRETCH = 2;  // up to all edges, which distorts it
inline constexpr int NONE = 3;     // not at all, except by `screenmode_scale`
}  // namespace scalemodes

// A value of `option_scale_mode`: the window is never as small as the first of the `screen_resolutions`
inline constexpr int no_smallest_window = 1;
inline constexpr int room_size = -1;  // in place of a width or height: as wide or high as the room

// What the player chose: the options file holds all of it. Lives on through a new game.
struct Options {
  int option_fullscreen = windowmodes::FULLSCREEN;  // one of `windowmodes`, although its name promises a yes or no
  int option_resolution = 1;                        // its place among the `screen_resolutions`
  int option_scale_mode = 0;                        // `no_smallest_window`, or 0. `scalemode` scales the picture
  double option_master_volume = 1, option_music_volume = 0.85, option_sfx_volume = 1;
  bool option_vibration = true;
  bool option_hud = true;
  std::string option_lang = "en";
  bool option_speedrun_timer = false;  // the clocks run on through a pause
  bool option_timer = false;           // shows a clock
  int option_timer_type = 0;           // its time: 0 that of the level, 1 that of the save file
  bool option_unfocus_mute = false;
  bool option_texfilter = true;  // smooths the picture where it is not enlarged by whole multiples
  bool option_vsync = false;
  bool option_screenshake = true;

  // Set in the options file only, but for `screenmode`, which "mods.ini" sets, too
  int screenmode = screenmodes::FIT;
  int scalemode = scalemodes::NORMAL;
  int screenmode_w = screen_width, screenmode_h = screen_height;  // or `room_size`
  double screenmode_scale = 1;
  bool screenmode_autores = false;  // the window takes the wanted size, not the one of `option_resolution`
};

// The settings of "mods.ini". A new game does not reset them.
struct Mods {
  bool oldhud_combometer = false;  // the older score display has a combo meter
  bool toppingals = false;         // the older score display replaces today's
  bool characterselect = false;    // a save opens with the choice of a character
  bool cindermoor = false;         // ghosts follow from room to room
  bool kestrune = false;           // elevators between the floors
  bool forcehalloween = false;     // autumn's street is open all year
  bool optimizedbg = true;         // some levels have simpler backgrounds
};

// What was read at start: texts and fonts. Lives on through a new game.
struct Languages {
  using Table = std::map<std::string, std::string, std::less<>>;
  std::map<std::string, Table, std::less<>> lang_map;  // by the language's code
  std::string lang = "en";                             // the code of the language in use
  std::vector<std::string> credits_arr;

  using Font = std::shared_ptr<const draw::Font>;
  std::map<std::string, Font, std::less<>> font_map;  // "bigfont_en"
  Font bigfont, smallfont, tutorialfont, creditsfont;
  Font moneyfont, collectfont, combofont, combofont2, wartimerfont1, wartimerfont2, smallnumber_fnt;
};

// The three save files, as the title menu shows them
struct SavePreviews {
  double percentage_1 = 0, percentage_2 = 0, percentage_3 = 0;  // how much of each game is done
  std::array<bool, 3> game_started{};
  std::array<bool, 3> game_dara{};    // the stamp of the pillar is shown: it has come back to life
  std::array<bool, 3> game_zurazi{};  // the stamp of the slime is shown: it was alive at the end
  std::array<std::string, 3> game_judgement{"none", "none", "none"};
  std::array<int, 3> game_palette{1, 1, 1};   // the column of the player's colours
  std::array<Sprite, 3> game_palettetexture;  // the pattern on his clothes, if any
};

// Play time. Speedrun tools find the four numbers by the two marks around them, whose values never change.
struct PlayClocks {
  double timer_marker1 = 1234;
  double file_minutes = 0, file_seconds = 0;
  double level_minutes = 0, level_seconds = 0;
  double timer_marker2 = 5678;
};

struct FrameGlobals : SavePreviews, PlayClocks {
  int currentsavefile = 1;  // the save slot that was chosen last, 1 to 3
  bool longintro = false;   // the opening film is still to be shown
  int holiday = 0;          // one of `holidays`, by the time of the year: see `is_holiday`
  std::vector<std::string> offload_tex;  // texture groups that the last loading screen brought in

  // What the menus and the console are doing, for code that may not include them
  bool pause = false;           // the pause menu is open, and the world stands still
  bool options_open = false;
  bool console_active = false;  // a line is being typed: the player's keys do nothing
  bool padmenu_active = false;  // the pad's debug menu is open: the player's keys do nothing
  bool softlocked = false;      // the player is stuck for good, and the game is about to restart: his keys do nothing
  bool showhud = true;          // the console can hide the HUD
  bool roomcheck = false;       // the console's room checker visits all rooms: nothing that happens there counts
  bool jukebox_plays = false;
  int title_slot = 0;           // the save slot that the title menu has selected, 1 to 3; 0: none
};
