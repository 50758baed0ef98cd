#pragma once
// The film at the start of the program: an alarm clock orders a pizza. Its scenes stand in longintro_scenes.cpp.
//
//   ./play --shot room=Longintro frame=2000 out.png

#include <span>
#include <vector>

#include "input/keys.h"
#include "presentation/hud/icon_text.h"
#include "story/films/introprop.h"

struct obj_longintro : Instance, Keys {
  KIND(obj_longintro, Instance)
  struct Scene {
    int lasts = 0;  // frames until its time is up
    void (*shows)(obj_longintro& film) = [](obj_longintro&) {};  // called once, as the scene begins
    void (*moves)(obj_longintro& film) = [](obj_longintro&) {};  // called every frame
    bool (*over)(const obj_longintro& film) = [](const obj_longintro& film) { return film.time_is_up; };
  };
  enum Alarms { hides_text };
  static constexpr int first_scene = -2;  // two logos come before scene 0
  int scene = first_scene;
  int scenebuffer = 0;      // frames left of the scene
  bool time_is_up = false;  // none is left
  bool showtext = false;    // says that another press skips the film

  // The pictures of the current scene that move, by what they show
  Ref<obj_introprop> vavazuz, vavazuzpizza;  // the chef, and the chef with his pizza
  Ref<obj_introprop> zerodizaz;              // the clock
  Ref<obj_introprop> vavevar, radav;         // the rider and the thin man
  Ref<obj_introprop> slime1, slime2, boss;
  Ref<obj_introprop> tower, clouds, moon, title;
  Ref<obj_introprop> plot, plot_detail;  // what the clock demands, and threatens with
  Ref<obj_introprop> bg, bg1, bg2;       // what lies behind all else: in one piece, or in two halves
  std::vector<Sprite> bossarr;  // portraits to come, the next one last
  int bossdir = 1;              // the next one slides in from below (1) or above (-1)

  void create() override;
  void step() override;
  void alarm(int) override { showtext = false; }
  void draw_screen() override;

 private:
  IconText text_;

  static std::span<const Scene> scenes();  // in their order, from `first_scene` on
  const Scene& current_scene() const { return scenes()[scene - first_scene]; }
  void begin_scene(int number);
  void offer_to_skip();
};
void start_Longintro();
