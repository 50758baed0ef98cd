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
  // What has happened in the stories of this save: in the levels, with those who live in the tower, and in its other
  // rooms. Read and set with level/cycle/story_flags.h.
  StoryFlag entrancecutscene, medievalcutscene, ruincutscene, ruincutscene2, ruincutscene3, dungeoncutscene;
  StoryFlag desertcutscene, graveyardcutscene, farmcutscene;
  StoryFlag beachcutscene, beachboatcutscene, forestcutscene, spacecutscene, golfcutscene;
  StoryFlag streetcutscene, sewercutscene, factorycutscene, freezercutscene;
  StoryFlag chateaucutscene, chateauswap, kidspartycutscene, warcutscene;

  StoryFlag dizirozadcutscene1, dizirozadcutscene2;
  StoryFlag vigilantecutscene1, vigilantecutscene2, vigilantecutscene3;
  StoryFlag noisecutscene1, noisecutscene2;
  StoryFlag mrstickcutscene1, mrstickcutscene2, mrstickcutscene3;
  StoryFlag chieftaincutscene, chieftaincutscene2, anarchistcutscene1, anarchistcutscene2, ghostsoldiercutscene;

  StoryFlag hatcutscene1, hatcutscene2, hatcutscene3, bottlecutscene, papercutscene, gasolinecutscene;
  StoryFlag pubcutscene, beercutscene, burgercutscene, exitfeecutscene, mansioncutscene;
  StoryFlag pinballcutscene, superpinballcutscene, graffiticutscene, factorygraffiti, factoryblock;

  bool johnresurrection = false;  // the last ending revived the pillar: the save had all treasures
  bool showgnomelist = true;      // shows the list of pizzas to deliver
};
