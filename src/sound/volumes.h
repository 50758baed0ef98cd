#pragma once

// Saves the volumes in `global` with the other options, or does nothing if `save` is false. A new volume is heard
// without this call.
void set_audio_config(bool save = true);
