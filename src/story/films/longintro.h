#pragma once
// The film at the start of the program: an alarm clock orders a pizza. Its scenes stand in longintro_scenes.cpp.
//
//   ./play --shot room=Longintro frame=2000 out.png

#include <vector>

#include "input/keys.h"
#include "presentation/hud/icon_text.h"
#include "story/films/introprop.h"

struct obj_longintro : Instance, Keys {
  KIND(obj_longintro, Instance)
  enum Alarms { hides_text };
  static constexpr int first_scene = -2, last_scene = 27;  // two logos come before scene 0
  int scene = first_scene;
  bool showtext = false;  // says that another press skips the film

  void create() override;
  void step() override;
  void alarm(int) override { showtext = false; }
  void draw_screen() override;

 private:
  struct Scene {
    int lasts = 0;  // frames until it may end
    void (*shows)(obj_longintro& film) = [](obj_longintro&) {};  // called once, as the scene begins
    void (*moves)(obj_longintro& film) = [](obj_longintro&) {};  // called every frame
    // Asked once the time is up. The scene goes on until this is true.
    bool (*may_end)(const obj_longintro& film) = [](const obj_longintro&) { return true; };
  };
  static const Scene scenes[last_scene - first_scene + 1];

  IconText text;        // how to skip the film
  int scenebuffer = 0;  // frames left of the scene

  // The pictures that the current scene moves or changes
  Ref<obj_introprop> vavazuz, vavazuzpizza;  // the chef, and the chef with his pizza
  Ref<obj_introprop> zerodizaz;              // the clock
  Ref<obj_introprop> vavevar, radav;         // the rider and the thin man
  Ref<obj_introprop> slime1, slime2, boss;
  Ref<obj_introprop> tower, clouds, moon, title;
  Ref<obj_introprop> plot, plot_detail;  // what the clock demands, and threatens with
  Ref<obj_introprop> bg, bg1, bg2;       // what lies behind all else: in one piece, or in two halves
  std::vector<Sprite> bossarr;  // portraits to come, the next one last
  int bossdir = 1;              // the next one slides in from below (1) or above (-1)

  const Scene& current_scene() const { return scenes[scene - first_scene]; }
  void begin_scene(int number);
  void offer_to_skip();
  void play_scene();

  struct Chase {
    double chef, clock;  // pixels a frame
  };
  void chase(const Chase& pace);
  void show_next_boss();
};
void start_Longintro();
