#pragma once

#include <string>
#include <vector>

#include "engine/world.h"
#include "states.h"

// The television in the corner: faces, the combo's bubble, the escape's bar.
struct obj_tv : Instance {
  KIND(obj_tv, Instance)
  int state = states::normal;  // transitioncutscene: a prompt; tvnoise, tvexpression: a face
  Sprite expressionsprite;
  int expressionbuffer = 0;  // frames that the face stays
  Sprite bubblespr;
  Sprite tvsprite;
  double tv_bg_index = 0;
  double chunkmax = 0;  // what the escape's bar is full at

  std::vector<std::string> tvprompts_list;
  std::string prompt;
  double promptx = 0, promptxstart = 0;
  std::string message;  // a line of text, until alarm 0
  bool showtext = false;
  bool shownranka = false, shownrankb = false, shownrankc = false;

  obj_tv() { persistent = true; }
};
