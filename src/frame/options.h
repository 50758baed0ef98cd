#pragma once

// Reads the saved options into `global`, and adapts the language and the window to them.
void get_options();
