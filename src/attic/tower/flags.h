#pragma once
// The flags of the hub's stories, by their keys in the save's section "cutscene", like "beer".

#include <functional>
#include <string_view>

#include "story/globals.h"

struct Instance;

StoryFlag* story_flag(std::string_view key);  // null: there is no such story
bool was_told(const char* key);               // in this save
void mark_as_told(const char* key);
std::function<void(Instance&)> tells(const char* key);  // marks it as told: for the callback of a dialog's line
