#pragma once

#include <functional>
#include <string>

// Asks a question in the level editor, where the mouse can answer it, too. Does nothing while another question shows.
//
//   ask(lang_get_value_newline("editor_unsaved"), leave, stay);
void ask(std::string text, std::function<void()> agreed, std::function<void()> declined = {});
