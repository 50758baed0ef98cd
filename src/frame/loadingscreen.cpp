/*
 * Swaps texture groups behind a still picture, driven by a chain of alarms. `textures_offload`
 * makes the screen, whose `create` keeps the last picture and freezes the world; the lists of
 * groups are set after that, and used when the first alarm rings. Later alarms load one page each
 * until the list is empty, then the screen destroys itself, and `clean_up` thaws what was frozen.
 */
#include "frame/loadingscreen.h"

#include "frame/freeze.h"
#include "frame/languages.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(obj_loadingscreen)

void obj_loadingscreen::create() {
  depth = -601;                // in front of all else that covers the screen
  alarms[loading_begins] = 1;  // by then its maker has said what to load
  still = scr_create_pause_image();
  instance_list = scr_pause_deactivate_objects(*this);
}

void obj_loadingscreen::begin_loading() {
  // Releasing comes first, so that a page which is both released and wanted again counts as
  // missing below.
  flush_textures(offload_arr);
  for (const std::string& group : group_arr)
    for (int page : draw::pages_of(group)) tex_arr.push_back(page);
  const auto missing = std::ranges::count_if(tex_arr, [](int page) { return !draw::page_loaded(page); });
  draw::reserve_pages(static_cast<int>(missing));  // all at once, which is faster than page by page
  global.offload_tex = group_arr;  // the next `textures_offload` releases them
}

void obj_loadingscreen::alarm(int which) {
  // With two pages, the first alarm builds the list, the second and third load a page each, and
  // the fourth destroys the screen and sets no further alarm.
  if (which == loading_begins) begin_loading();
  else if (!tex_arr.empty()) load_last_page(tex_arr);
  else return destroy(*this);  // a frame after the last page
  alarms[page_is_due] = 1;
}

void obj_loadingscreen::end_step() { draw::hide_world(); }

void obj_loadingscreen::clean_up() { thaw(instance_list); }

void obj_loadingscreen::draw_screen() {
  if (dark) draw::clear(black);
  else scr_draw_pause_image(still);
  draw::pen.font = lang_get_font("creditsfont");
  draw::pen.align_x = draw::Align::right;
  draw::pen.align_y = draw::Align::bottom;
  constexpr int margin = 16;
  draw::text(draw::width() - margin, draw::height() - margin, lang_get_value("menu_loading"));
}

obj_loadingscreen& textures_offload(std::vector<std::string> groups) {
  obj_loadingscreen& screen = make<obj_loadingscreen>();
  screen.group_arr = std::move(groups);
  screen.offload_arr = global.offload_tex;
  // Emptied at once, so that a second screen made before this one begins to load does not release
  // the same groups again.
  global.offload_tex.clear();
  return screen;
}

std::vector<std::string> groups_of_other_levels(const std::vector<std::string>& own) {
  std::vector<std::string> others = draw::groups();
  std::erase_if(others, [&](const std::string& group) {
    return std::ranges::count(shared_groups, group) || std::ranges::count(own, group);
  });
  return others;
}

void flush_textures(const std::vector<std::string>& groups) {
  for (const std::string& group : groups) {
    if (upstairs.keeps_group(group)) continue;
    trace("Flushing texture: ", group);
    for (int page : draw::pages_of(group)) draw::release_page(page);
  }
}

void load_last_page(std::vector<int>& pages) {
  const int page = pages.back();
  pages.pop_back();
  trace("Loading texture: ", page);
  // A page may be loaded already, or stand in the list twice; it still takes up its turn.
  if (!draw::page_loaded(page)) draw::load_page(page);
}
