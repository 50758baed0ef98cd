#pragma once
// Sound files that a test makes, in a folder of their own

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

class Tracks {
 public:
  Tracks();
  ~Tracks();
  const std::filesystem::path& folder() const { return folder_; }

  // Writes a sound file for the engine. Without `right` it has one channel. `notes` are texts in it: "LOOP=0.5 2".
  using Wave = std::function<double(double seconds)>;
  void add(const std::string& name, double seconds, const Wave& left, const Wave& right = {}, int rate = 48000,
           const std::vector<std::string>& notes = {});
  // Writes a hum under each of these names, between which blanks stand: "music_hub_1 music_hub_2".
  void add(const std::string& names, double seconds = 1, const std::vector<std::string>& notes = {});

 private:
  std::filesystem::path folder_;
};

double hum(double seconds);     // a tone of 200 Hz
double clicks(double seconds);  // ten clicks a second
