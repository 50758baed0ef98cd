#pragma once
// Decides how many steps run before each picture, so that there are 60 steps a second on every display.

#include <optional>

class Pacer {
 public:
  int take_steps(double now);  // returns how many run before the picture that is made at `now` (seconds)
  double due() const { return due_ / 60; }  // the time of the next step, in seconds
  double usual_gap() const { return usual_gap_ / 60; }  // seconds between two pictures

 private:
  // Times, in units of 1/60 s
  std::optional<double> last_;  // when the last picture was made; unset before the first one
  double usual_gap_ = 1, due_ = 0;
};
