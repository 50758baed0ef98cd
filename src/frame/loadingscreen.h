#pragma once
// Loads texture groups while the game stands still behind its last picture. A group consists of pages, the images that
// hold the sprites, of which one is loaded in each frame.
//
//   textures_offload({"hubgroup"});     loads the hub's pictures in place of those that were loaded last

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"

struct obj_loadingscreen : Instance {
  KIND(obj_loadingscreen, Instance)
  // To be set right after a screen is made, as it begins to load in the next frame. Set `persistent`, too, if the
  // screen must outlast a change of room.
  std::vector<std::string> group_arr;    // the texture groups to load
  std::vector<std::string> offload_arr;  // the texture groups to release first
  bool dark = false;                     // black instead of the last picture

  Frozen instance_list;  // what it thaws in the end: all that it has frozen, and what others add

  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  enum Alarms { loading_begins, page_is_due };
  std::vector<int> tex_arr;  // pages still to load, from the list's end on
  draw::Still still;         // the last picture

  void begin_loading();
};

// Makes a screen that loads these groups, and releases those that the last one has loaded.
obj_loadingscreen& textures_offload(std::vector<std::string> groups);

// The groups that all levels use
inline constexpr std::string_view shared_groups[] = {"hudgroup", "playergroup", "smallgroup", "baddiegroup",
                                                     "levelstructuregroup"};
// All groups except `own` and the shared ones. A level releases them when it begins, so the way out of it has to load
// the tower's groups again.
std::vector<std::string> groups_of_other_levels(const std::vector<std::string>& own);

void flush_textures(const std::vector<std::string>& groups);  // releases all pages of these groups
void load_last_page(std::vector<int>& pages);                 // loads the list's last page, and takes it off
