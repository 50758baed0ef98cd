#include "attic/tower/flags.h"

#include <stdexcept>
#include <string>

#include "global.h"
#include "level/cycle/story_flags.h"

static constexpr struct {
  const char* key;
  StoryFlag StoryGlobals::*flag;
} story_flags[] = {
    {"entrance", &StoryGlobals::entrancecutscene},     {"medieval", &StoryGlobals::medievalcutscene},
    {"ruin", &StoryGlobals::ruincutscene},             {"ruin2", &StoryGlobals::ruincutscene2},
    {"ruin3", &StoryGlobals::ruincutscene3},           {"dungeon", &StoryGlobals::dungeoncutscene},
    {"dizirozad1", &StoryGlobals::dizirozadcutscene1}, {"dizirozad2", &StoryGlobals::dizirozadcutscene2},
    {"chieftain", &StoryGlobals::chieftaincutscene},   {"chieftain2", &StoryGlobals::chieftaincutscene2},
    {"desert", &StoryGlobals::desertcutscene},         {"graveyard", &StoryGlobals::graveyardcutscene},
    {"space", &StoryGlobals::spacecutscene},           {"vigilante1", &StoryGlobals::vigilantecutscene1},
    {"vigilante2", &StoryGlobals::vigilantecutscene2}, {"vigilante3", &StoryGlobals::vigilantecutscene3},
    {"farm", &StoryGlobals::farmcutscene},             {"superpinball", &StoryGlobals::superpinballcutscene},
    {"pub", &StoryGlobals::pubcutscene},               {"pinball", &StoryGlobals::pinballcutscene},
    {"beer", &StoryGlobals::beercutscene},             {"exitfee", &StoryGlobals::exitfeecutscene},
    {"forest", &StoryGlobals::forestcutscene},         {"bottle", &StoryGlobals::bottlecutscene},
    {"paper", &StoryGlobals::papercutscene},           {"beachboat", &StoryGlobals::beachboatcutscene},
    {"beach", &StoryGlobals::beachcutscene},           {"sewer", &StoryGlobals::sewercutscene},
    {"burger", &StoryGlobals::burgercutscene},         {"golf", &StoryGlobals::golfcutscene},
    {"anarchist1", &StoryGlobals::anarchistcutscene1}, {"anarchist2", &StoryGlobals::anarchistcutscene2},
    {"street", &StoryGlobals::streetcutscene},         {"factory", &StoryGlobals::factorycutscene},
    {"hat1", &StoryGlobals::hatcutscene1},             {"hat2", &StoryGlobals::hatcutscene2},
    {"hat3", &StoryGlobals::hatcutscene3},             {"noise1", &StoryGlobals::noisecutscene1},
    {"noise2", &StoryGlobals::noisecutscene2},         {"freezer", &StoryGlobals::freezercutscene},
    {"kidsparty", &StoryGlobals::kidspartycutscene},   {"gasoline", &StoryGlobals::gasolinecutscene},
    {"mansion", &StoryGlobals::mansioncutscene},       {"chateau", &StoryGlobals::chateaucutscene},
    {"mrstick1", &StoryGlobals::mrstickcutscene1},     {"ghostsoldier", &StoryGlobals::ghostsoldiercutscene},
    {"mrstick2", &StoryGlobals::mrstickcutscene2},     {"mrstick3", &StoryGlobals::mrstickcutscene3},
    {"chateauswap", &StoryGlobals::chateauswap},       {"war", &StoryGlobals::warcutscene},
};

StoryFlag* story_flag(std::string_view key) {
  for (const auto& row : story_flags)
    if (row.key == key) return &(global.*row.flag);
  return nullptr;
}

static StoryFlag& known_flag(const char* key) {
  if (StoryFlag* flag = story_flag(key)) return *flag;
  throw std::logic_error(std::string("there is no story \"") + key + "\"");
}

bool was_told(const char* key) { return story_knows(known_flag(key), key); }
void mark_as_told(const char* key) { tell_story(known_flag(key), key); }

std::function<void(Instance&)> tells(const char* key) {
  return [key](Instance&) { mark_as_told(key); };
}
