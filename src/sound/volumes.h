#pragma once

// Saves the volumes in `global` with the other options. A new volume is heard without this call, so a slider that still
// moves passes false, and nothing is saved yet.
void set_audio_config(bool save = true);
