#pragma once
// Sound files made on the spot, in a folder of their own.

#include <filesystem>
#include <functional>
#include <string>

class Tracks {
 public:
  Tracks();   // and tells the engine where they lie
  ~Tracks();
  const std::filesystem::path& folder() const { return folder_; }

  using Wave = std::function<double(double seconds)>;
  void add(const std::string& name, double seconds, const Wave& left, const Wave& right = {}, int rate = 48000);

 private:
  std::filesystem::path folder_;
};

double hum(double seconds);   // 200 Hz
double clicks(double seconds);  // ten a second
