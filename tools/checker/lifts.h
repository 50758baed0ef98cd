#pragma once
// Givers whose forms get further than the chef does, by the figures of rooms/practice/forms.md.

#include <vector>

#include "tools/checker/survey.h"

// Makes a hold of all the air through which they carry him: in their own room, and those that fly as long as he
// likes also in the rooms to which its hallways lead.
void survey_lifts(std::vector<Survey>& rooms);
