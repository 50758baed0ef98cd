#pragma once
// How many steps each picture gets, so that there are 60 a second on every display.

class Pacer {
 public:
  int steps(double now);  // for the picture that is made at `now` (seconds)
  double due() const { return due_ / 60; }  // when the next step is due
  double usual_gap() const { return usual_gap_ / 60; }  // between two pictures

 private:
  // In steps of 1/60 s
  double last_ = 0, usual_gap_ = 1, due_ = 0;
};
