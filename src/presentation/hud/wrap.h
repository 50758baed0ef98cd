#pragma once
// Breaking a text into lines that fit.

#include <string>
#include <string_view>

#include "engine/draw.h"

// Each line takes as many words as leave room for one more letter. A word that is longer than a line breaks
// before the letter that no longer fits. The text's own line breaks stay, and the codes of icon_text.h count
// as wide as what they show. The font stays in the pen, so that the caller can measure the lines.
std::string scr_separate_text(std::string_view text, const draw::Font* font, double width);
