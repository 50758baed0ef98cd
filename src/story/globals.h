#pragma once

// A flag of the save: set, not set, or not looked up yet.
class StoryFlag {
 public:
  bool known() const { return value_ >= 0; }
  explicit operator bool() const { return value_ > 0; }
  StoryFlag& operator=(bool happened) {
    value_ = happened;
    return *this;
  }

 private:
  signed char value_ = -1;
};

struct StoryGlobals {
  // What has happened in the stories of this save. Read and set with level/cycle/story_flags.h.
  StoryFlag entrancecutscene, medievalcutscene, ruincutscene, ruincutscene2, ruincutscene3, dungeoncutscene,
      dizirozadcutscene1, dizirozadcutscene2, chieftaincutscene, chieftaincutscene2, desertcutscene,
      graveyardcutscene, spacecutscene, vigilantecutscene1, vigilantecutscene2, vigilantecutscene3,
      farmcutscene, superpinballcutscene, pubcutscene, pinballcutscene, beercutscene, exitfeecutscene,
      forestcutscene, bottlecutscene, papercutscene, beachboatcutscene, beachcutscene, sewercutscene,
      burgercutscene, golfcutscene, anarchistcutscene1, anarchistcutscene2, factoryblock, streetcutscene,
      graffiticutscene, factorygraffiti, factorycutscene, hatcutscene1, hatcutscene2, hatcutscene3,
      noisecutscene1, noisecutscene2, freezercutscene, kidspartycutscene, gasolinecutscene, mansioncutscene,
      chateaucutscene, ghostsoldiercutscene, mrstickcutscene1, mrstickcutscene2, mrstickcutscene3,
      chateauswap, warcutscene;

  bool johnresurrection = false;  // the last ending revived the pillar: the save had all treasures
  bool showgnomelist = true;      // shows the list of pizzas to deliver
};
