#pragma once

void get_options();  // reads the saved options into `global`, and adapts the window to them
