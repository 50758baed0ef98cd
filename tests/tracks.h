#pragma once
// Sound files made on the spot, in a folder of their own.

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

class Tracks {
 public:
  Tracks();   // and tells the engine where they lie
  ~Tracks();
  const std::filesystem::path& folder() const { return folder_; }

  // Without `right` it has one channel. A note in the file: "LOOP=0.5 2".
  using Wave = std::function<double(double seconds)>;
  void add(const std::string& name, double seconds, const Wave& left, const Wave& right = {}, int rate = 48000,
           const std::vector<std::string>& notes = {});
  void add(const std::string& names, double seconds = 1, const std::vector<std::string>& notes = {});  // hums

 private:
  std::filesystem::path folder_;
};

double hum(double seconds);   // 200 Hz
double clicks(double seconds);  // ten a second
