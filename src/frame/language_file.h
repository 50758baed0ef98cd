#pragma once
// Reads a language file, in two steps: first its words (tokens), then its table of texts.
//
//   Languages::Table texts = lang_exec(lang_lexer("yes = \"YES\"     # a comment"));

#include <string>
#include <string_view>
#include <vector>

#include "frame/globals.h"

struct LangToken {
  enum Kind { assignment, name, text, constant, end } kind;
  std::string value;
  std::size_t start;  // where it begins in the file
};
// Splits a file into its words. Sets `first_fault` to the first mistake and its line, "line 3: ...", or to nothing.
std::vector<LangToken> lang_lexer(std::string_view file, std::string* first_fault = nullptr);
Languages::Table lang_exec(const std::vector<LangToken>& tokens);
