#pragma once

// Whether this run has done what rank P asks for, besides the points of an S.
bool scr_is_p_rank();
