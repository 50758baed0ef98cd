/*
 * Checks how values become text, how they fill the gaps of a text, and how a text is split.
 */
#include "frame/texts.h"

#include <gtest/gtest.h>

TEST(Texts, NumbersAreWholeOrHaveTwoDecimals) {
  EXPECT_EQ(concat("saveData", 2, ".ini"), "saveData2.ini");
  EXPECT_EQ(concat(0.5), "0.50");
}

TEST(Texts, ValuesFillTheGapsOfATextInTheirOrder) {
  EXPECT_EQ(embed_value_string("% of % and %", {3, 5}), "3 of 5 and %");
  // An inserted value is not searched for gaps: the % of "100%" stays, 7 takes the second gap, and
  // 8 is left over.
  EXPECT_EQ(embed_value_string("%: %", {"100%", 7, 8}), "100%: 7");
}

TEST(Texts, ATextIsSplitAtEveryMark) {
  EXPECT_EQ(string_split("a  b", ' '), (std::vector<std::string>{"a", "", "b"}));
  EXPECT_EQ(string_split("", ' '), std::vector<std::string>{""});
  EXPECT_EQ(string_split("12,7,", ','), (std::vector<std::string>{"12", "7"})) << "nothing follows the last mark";
}
