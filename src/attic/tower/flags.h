#pragma once
// The hub's stories by their keys in the save's section "cutscene": "beer".

#include <string_view>

#include "story/globals.h"

StoryFlag* story_flag(std::string_view key);  // none: the hub knows no such story
bool knows(const char* key);
