#pragma once
// Forms that carry the player further than he gets on foot, by the figures of rooms/practice/forms.md.

#include <vector>

#include "tools/checker/survey.h"

// A hold is a cell from which the player can go on as from a floor. Marks as holds the cells of air through which such
// a form carries him: in the room where he gets the form and, if it flies without end, in the rooms to which the
// hallways lead.
void survey_lifts(std::vector<Survey>& rooms);
