/*
 * Finds story flags in `global` by their text keys, and reads or sets them. story_flag answers
 * null for an unknown key, while the functions that read or mark a story go through known_flag,
 * which throws instead.
 */
#include "attic/tower/flags.h"

#include <stdexcept>
#include <string>

#include "global.h"
#include "level/cycle/story_flags.h"

// These are pointers to members, so the list holds no keys: each flag tells its own. A story that
// is not listed here cannot be found by key.
static constexpr StoryFlag StoryGlobals::*story_flags[] = {
    &Global::entrancecutscene, &Global::medievalcutscene, &Global::ruincutscene, &Global::ruincutscene2,
    &Global::ruincutscene3, &Global::dungeoncutscene, &Global::dizirozadcutscene1, &Global::dizirozadcutscene2,
    &Global::chieftaincutscene, &Global::chieftaincutscene2, &Global::desertcutscene, &Global::graveyardcutscene,
    &Global::spacecutscene, &Global::vigilantecutscene1, &Global::vigilantecutscene2, &Global::vigilantecutscene3,
    &Global::farmcutscene, &Global::superpinballcutscene, &Global::pubcutscene, &Global::pinballcutscene,
    &Global::beercutscene, &Global::exitfeecutscene, &Global::forestcutscene, &Global::bottlecutscene,
    &Global::papercutscene, &Global::beachboatcutscene, &Global::beachcutscene, &Global::sewercutscene,
    &Global::burgercutscene, &Global::golfcutscene, &Global::anarchistcutscene1, &Global::anarchistcutscene2,
    &Global::streetcutscene, &Global::factorycutscene, &Global::hatcutscene1, &Global::hatcutscene2,
    &Global::hatcutscene3, &Global::noisecutscene1, &Global::noisecutscene2, &Global::freezercutscene,
    &Global::kidspartycutscene, &Global::gasolinecutscene, &Global::mansioncutscene, &Global::chateaucutscene,
    &Global::mrstickcutscene1, &Global::ghostsoldiercutscene, &Global::mrstickcutscene2, &Global::mrstickcutscene3,
    &Global::chateauswap, &Global::warcutscene,
};

StoryFlag* story_flag(std::string_view key) {
  for (const auto& flag : story_flags)
    if ((global.*flag).key() == key) return &(global.*flag);
  return nullptr;
}

// Keys are written in the code, so an unknown one counts as a programming error and not as a story
// that is still untold.
static StoryFlag& known_flag(const char* key) {
  if (StoryFlag* flag = story_flag(key)) return *flag;
  throw std::logic_error(std::string("there is no story \"") + key + "\"");
}

bool was_told(const char* key) { return story_knows(known_flag(key)); }
void mark_as_told(const char* key) { tell_story(known_flag(key)); }

std::function<void(Instance&)> tells(const char* key) {
  // The callback keeps the pointer and not the text, so the key must outlive it, as a string
  // literal does. An unknown key throws only when the callback runs, not when the dialog is made.
  return [key](Instance&) { mark_as_told(key); };
}
