#include "start_rooms.h"

#include <cmath>
#include <span>

#include "engine/app.h"
#include "engine/draw.h"
#include "frame/holidays.h"
#include "frame/languages.h"
#include "frame/loadingscreen.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/lap_switches.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/run.h"
#include "menus/title.h"
#include "player/core/player.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "story/cutscene.h"

// ---- The first room ----------------------------------------------------------------------------

void start_Loadiingroom() {
  global.roommessage = "VANTRELL";
  global.longintro = true;
  read_lap_rules();
  global.holiday = holiday_on(frame_clock.today());
}

// Texture groups that are loaded behind the loading bar: the first pictures of the game, and those of the opening film
static constexpr const char* first_groups[] = {"hubgroup", "playergroup", "introgroup", "smallgroup", "hudgroup"};
static constexpr const char* film_groups[] = {"filmgroup", "baddiegroup", "vavevargroup"};
// Texture groups that the title menu loads in place of the film's
static constexpr const char* title_groups[] = {"baddiegroup", "levelstructuregroup", "menugroup"};

static void add_pages(std::vector<int>& pages, std::span<const char* const> groups) {
  for (const char* group : groups)
    for (int page : draw::pages_of(group)) pages.push_back(page);
}

DEFINE_KIND(obj_textureloading)

void obj_textureloading::create() {
  flush_textures(draw::groups());  // after a restart, those of the last game are still loaded
  scr_get_languages();
  add_pages(tex_list, first_groups);
  add_pages(tex_list, film_groups);
  tex_max = pages_left();
  constexpr int empty_bar_shows = 70;  // frames
  alarms[page_is_due] = empty_bar_shows;
}

// How many texture pages to reserve: those of the title menu, and one more for the last boss, who needs the most.
static int pages_of_play() {
  std::vector<int> pages;
  add_pages(pages, first_groups);
  add_pages(pages, title_groups);
  return static_cast<int>(pages.size()) + 1;
}

void obj_textureloading::alarm(int) {
  const bool is_first_page = pages_left() == tex_max;
  if (is_first_page) draw::reserve_pages(pages_of_play());
  if (tex_list.empty()) go_to_room(room_named("Realtitlescreen"));
  else load_last_page(tex_list);
  alarms[page_is_due] = 1;
}

void obj_textureloading::draw() {
  const double done = tex_max ? static_cast<double>(tex_max - pages_left()) / tex_max : 1;
  const Sprite bar = spr_loadingscreen;
  constexpr int empty = 0, full = 1;  // its pictures
  const double left = std::floor((draw::width() - bar->width) / 2.0);
  const double top = std::floor((draw::height() - bar->height) / 2.0);
  draw::sprite(bar, empty, left, top);
  draw::sprite_part(bar, full, 0, 0, bar->width * done, bar->height, left, top);
}

// Stands in the first room, too. When the game starts, it tells both players where the first one was placed: fights of
// earlier plans begin there.
struct obj_controller : Instance {
  KIND(obj_controller, Instance)
  void game_start() override {
    const auto* first_player = first<obj_player>();
    if (!first_player) return;
    for (auto& player : all<obj_player>()) {
      player.player_x = first_player->start_x;
      player.player_y = first_player->start_y;
    }
  }
};
DEFINE_KIND(obj_controller)

// ---- The way to the title menu: forgets the last game, and looks into the three saves ----------

// Clears what belongs to a save: its story, its money, its last level, and the way back from there. The run itself ends
// in the title menu.
static void forget_game() {
  static_cast<StoryGlobals&>(global) = {};
  static_cast<SlotGlobals&>(global) = {};
  global.currentsavefile = 1;
  for (auto& player : all<obj_player>()) player.backtohubroom = {};
}

void start_Realtitlescreen() {
  forget_game();
  for (int slot = 1; slot <= 3; ++slot) set_preview(slot, savesystem().text_of_slot(slot));

  cast_chefs(/*chef_leads=*/true);
  if (auto* player = first<obj_player1>()) player->state = states::normal;
  destroy_all<obj_cutscene_handler>();
  const bool shows_film = std::exchange(global.longintro, false);
  go_to_room(room_named(shows_film ? "Longintro" : "Mainmenu"));
}

// ---- The title menu ----------------------------------------------------------------------------

void start_Mainmenu() {
  for (auto& money : all<obj_pigtotal>()) remove(money);
  app::set_caption(lang_get_value("caption_mainmenu"));
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
  forget_run();
  global.exitrank = false;
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = {"hudgroup"};
  for (const char* group : title_groups) screen.group_arr.emplace_back(group);
  screen.offload_arr = {"introgroup", "filmgroup", "vavevargroup", "noisegroup", "noisemenugroup", "endinggroup"};
}
