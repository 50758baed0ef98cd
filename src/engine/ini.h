#pragma once
// Ini documents.
//
//   Ini ini(text);
//   ini.set("Game", "percent", 12);
//   text = ini.text();

#include <string>
#include <string_view>
#include <vector>

// An ini document: sections in square brackets, `key="value"` lines. Numbers and texts read back
// equal, whatever characters they hold. Lines that it does not understand are kept. The text ends
// at a zero byte: what follows is left from an older, longer file.
class Ini {
 public:
  Ini() = default;
  explicit Ini(std::string_view text);

  bool has(std::string_view section, std::string_view key) const;
  double number(std::string_view section, std::string_view key, double otherwise = 0) const;
  int whole(std::string_view section, std::string_view key, int otherwise = 0) const;  // without its fraction
  std::string text(std::string_view section, std::string_view key, std::string_view otherwise = "") const;
  bool flag(std::string_view section, std::string_view key, bool otherwise = false) const {
    return number(section, key, otherwise) != 0;
  }

  void set(std::string_view section, std::string_view key, double value);
  void set(std::string_view section, std::string_view key, int value) { set(section, key, double(value)); }
  void set(std::string_view section, std::string_view key, bool value) { set(section, key, double(value)); }
  void set(std::string_view section, std::string_view key, std::string_view value);
  void set(std::string_view section, std::string_view key, const char* value) {
    set(section, key, std::string_view(value));
  }
  void erase(std::string_view section, std::string_view key);
  void erase(std::string_view section);
  void add_changes(const Ini& before, const Ini& after);  // sets and erases what differs between these two

  std::string text() const;
  bool empty() const;  // no section holds a key
  const std::string& fault() const { return fault_; }  // "line 12: ..." for the first line not understood; or empty

 private:
  struct Line {
    std::string key;    // empty for a comment or a line that is not understood
    std::string value;  // without a key: the whole line
  };
  struct Section {
    std::string name;
    std::vector<Line> lines;
  };
  void read_line(std::string_view line, int number);
  const std::string* find(std::string_view section, std::string_view key) const;  // the value, or nullptr

  std::vector<Section> sections_;  // lines before any section stand in one without a name
  std::string fault_;
};
