/*
 * Copies the three volumes from `global` into the section "Option" of the ini object that
 * `savesystem()` holds.
 */
#include "sound/volumes.h"

#include "frame/savesystem.h"
#include "global.h"

void set_audio_config(bool save) {
  if (!save) return;
  Ini& options = savesystem().ini_str_options;
  options.set("Option", "sfx_volume", global.option_sfx_volume);
  options.set("Option", "master_volume", global.option_master_volume);
  options.set("Option", "music_volume", global.option_music_volume);
}
