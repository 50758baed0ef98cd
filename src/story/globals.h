#pragma once

#include <optional>

// Whether something has happened in a story of this save. `known` is false until the save was asked.
class StoryFlag {
 public:
  explicit StoryFlag(const char* key) : key_(key) {}
  const char* key() const { return key_; }  // in the save's section "cutscene"
  bool known() const { return happened_.has_value(); }
  explicit operator bool() const { return happened_.value_or(false); }
  StoryFlag& operator=(bool happened) {
    happened_ = happened;
    return *this;
  }

 private:
  const char* key_;
  std::optional<bool> happened_;
};

struct StoryGlobals {
  // What has happened in the levels, and then in the tower. Read and set with level/cycle/story_flags.h.
  StoryFlag entrancecutscene{"entrance"}, medievalcutscene{"medieval"}, dungeoncutscene{"dungeon"};
  StoryFlag ruincutscene{"ruin"}, ruincutscene2{"ruin2"}, ruincutscene3{"ruin3"};
  StoryFlag desertcutscene{"desert"}, graveyardcutscene{"graveyard"}, farmcutscene{"farm"}, spacecutscene{"space"};
  StoryFlag beachcutscene{"beach"}, beachboatcutscene{"beachboat"}, forestcutscene{"forest"}, golfcutscene{"golf"};
  StoryFlag streetcutscene{"street"}, sewercutscene{"sewer"}, factorycutscene{"factory"}, freezercutscene{"freezer"};
  StoryFlag chateaucutscene{"chateau"}, chateauswap{"chateauswap"}, kidspartycutscene{"kidsparty"}, warcutscene{"war"};

  StoryFlag dizirozadcutscene1{"dizirozad1"}, dizirozadcutscene2{"dizirozad2"};
  StoryFlag vigilantecutscene1{"vigilante1"}, vigilantecutscene2{"vigilante2"}, vigilantecutscene3{"vigilante3"};
  StoryFlag noisecutscene1{"noise1"}, noisecutscene2{"noise2"};
  StoryFlag mrstickcutscene1{"mrstick1"}, mrstickcutscene2{"mrstick2"}, mrstickcutscene3{"mrstick3"};
  StoryFlag chieftaincutscene{"chieftain"}, chieftaincutscene2{"chieftain2"}, ghostsoldiercutscene{"ghostsoldier"};
  StoryFlag anarchistcutscene1{"anarchist1"}, anarchistcutscene2{"anarchist2"};

  StoryFlag hatcutscene1{"hat1"}, hatcutscene2{"hat2"}, hatcutscene3{"hat3"}, gasolinecutscene{"gasoline"};
  StoryFlag bottlecutscene{"bottle"}, papercutscene{"paper"}, burgercutscene{"burger"}, beercutscene{"beer"};
  StoryFlag pubcutscene{"pub"}, exitfeecutscene{"exitfee"}, mansioncutscene{"mansion"}, graffiticutscene{"graffiti"};
  StoryFlag pinballcutscene{"pinball"}, superpinballcutscene{"superpinball"};
  StoryFlag factorygraffiti{"factorygraffiti"}, factoryblock{"factoryblock"};

  bool johnresurrection = false;  // the last ending revived the pillar: the save had all treasures
  bool showgnomelist = true;      // the screen shows the list of pizzas to deliver
};
