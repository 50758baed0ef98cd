#pragma once

bool has_script(int state);  // a player does something in it
