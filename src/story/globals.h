#pragma once

#include <optional>

// Whether something has happened in a story of this save. `known` is false until the save was asked.
class StoryFlag {
 public:
  bool known() const { return happened_.has_value(); }
  explicit operator bool() const { return happened_.value_or(false); }
  StoryFlag& operator=(bool happened) {
    happened_ = happened;
    return *this;
  }

 private:
  std::optional<bool> happened_;
};

struct StoryGlobals {
  // What has happened in the levels, and then in the tower. Read and set with level/cycle/story_flags.h.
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
  bool showgnomelist = true;      // the screen shows the list of pizzas to deliver
};
