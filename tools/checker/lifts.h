#pragma once
// Forms that carry the player further than he gets on foot, by the figures of rooms/practice/forms.md.

#include <vector>

#include "tools/checker/survey.h"

// Marks the air through which such a form carries the player as holds (survey.h): in the room where he gets the form,
// and, for a form that flies without end, also in the rooms to which its hallways lead.
void survey_lifts(std::vector<Survey>& rooms);
