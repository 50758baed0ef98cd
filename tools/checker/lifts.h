#pragma once
// Forms that carry the player further than he gets on foot, by the figures of rooms/practice/forms.md.

#include <vector>

#include "tools/checker/survey.h"

// Marks as holds the cells of air through which such a form carries the player: from a hold he goes on as from a floor.
// Looks at the room where he gets the form and, if the form flies without end, at the rooms to which the hallways lead.
void survey_lifts(std::vector<Survey>& rooms);
