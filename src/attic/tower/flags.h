#pragma once
// The flags of the hub's stories, by their keys in the save's section "cutscene", like "beer".

#include <string_view>

#include "story/globals.h"

StoryFlag* story_flag(std::string_view key);  // null: there is no such story
bool knows(const char* key);
