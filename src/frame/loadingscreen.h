#pragma once
// Brings other texture groups in, a page a frame, while the game stands still behind its last picture.
//
//   textures_offload({"hubgroup"});   and lets go of what the last one brought

#include <string>
#include <vector>

#include "engine/draw.h"

struct obj_loadingscreen : Instance {
  KIND(obj_loadingscreen, Instance)
  // For whoever makes it; read in the next frame. Set `persistent` to keep it across a room change.
  std::vector<std::string> group_arr, offload_arr;  // to load, and to release before
  bool dark = false;  // black instead of the last picture

  std::vector<int> tex_arr;  // pages still to load, from the end
  Frozen instance_list;      // whom it has stopped
  draw::Still still;

  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  enum { begins, next_page };
};

obj_loadingscreen& textures_offload(std::vector<std::string> groups);

// All groups but these and those of every run: what a level lets go of when it begins. Whoever leads out of it brings
// the tower's again.
std::vector<std::string> groups_of_other_levels(const std::vector<std::string>& own);

void flush_textures(const std::vector<std::string>& groups);
void load_texture(std::vector<int>& pages);  // takes the last page off the list
