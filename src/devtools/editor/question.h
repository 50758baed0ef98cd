#pragma once

#include <functional>
#include <string>

// Asks the user of the level editor a question, which the keys or the mouse answer. Does nothing while another question
// is open.
//
//   ask_in_editor(lang_get_value_newline("editor_unsaved"), leave, stay);
void ask_in_editor(std::string text, std::function<void()> agreed, std::function<void()> declined = {});
