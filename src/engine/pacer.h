#pragma once
// Decides how many steps run before each picture, so that there are 60 steps a second on every display.

#include <optional>

class Pacer {
 public:
  int take_steps(double seconds);  // returns how many run before the picture that is made at this time
  double due() const { return due_ / 60; }              // when the next step is due, in seconds
  double usual_gap() const { return usual_gap_ / 60; }  // seconds between two pictures

 private:
  void note_picture(double now);

  // Times, in units of 1/60 s
  std::optional<double> last_picture_;  // unset before the first one
  double usual_gap_ = 1, due_ = 0;
};
