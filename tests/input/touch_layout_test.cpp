// The places of the touch controls, and what "touch.ini" keeps of them. `zx` and `zy` are the place of the jump button.
#include "engine/draw.h"
#include "engine/files.h"
#include "input/touch.h"
#include "menus/options/touch_editor.h"
#include "tests/stage.h"

// Each test writes a touch.ini, makes obj_touch from it and compares its places or the file. The
// size of the picture is shared by the whole program, so the destructor restores it and runs a
// frame with it.
struct TouchFile : testing::Test {
  static constexpr int wide = 1280, high = 720;  // a larger picture than the usual one
  Stage s{{"P..", "###"}};
  ~TouchFile() override {
    draw::resize(screen_width, screen_height);
    s.run(1);
  }

  // Gives the places that untouched controls have in a picture of this size, to compare with.
  static TouchPlaces places_for(double width, double height) {
    TouchPlaces places;
    places.fit(width, height);
    return places;
  }
  // The file has to be there before obj_touch is made, which is when its values are read.
  static obj_touch& loaded_from(const std::string& file) {
    files::write(files::save_folder() / "touch.ini", file);
    return make<obj_touch>();
  }
  static Ini written() {
    // Writes may still be under way, so they are finished before the file is read back.
    files::finish();
    return Ini(files::read(files::save_folder() / "touch.ini").text);
  }
};

TEST_F(TouchFile, ImpossibleValuesFallBackToTheirDefault) {
  constexpr double usual_scale = 3.3;
  constexpr int usual_skin = 4;
  // Each value is judged by itself: 500 and 0.7 are taken over, while abc, the scales 0 and 1e9
  // and the skin 3 are replaced.
  const obj_touch& layer = loaded_from(
      "[CONFIG]\nzx=\"500\"\nzy=\"abc\"\nbutton_scale=\"0\"\njoy_scale=\"1e9\"\nblending=\"0.7\"\nskin=\"3\"\n");
  EXPECT_EQ(layer.zx, 500);
  EXPECT_EQ(layer.zy, places_for(screen_width, screen_height).zy);
  EXPECT_EQ(layer.button_scale, usual_scale);
  EXPECT_EQ(layer.joy_scale, usual_scale);
  EXPECT_EQ(layer.blending, 0.7);
  EXPECT_EQ(layer.skinselect, usual_skin) << "an odd number is no skin";
}

TEST_F(TouchFile, ControlsThatNobodyHasMovedFollowThePicturesSize) {
  const obj_touch& layer = loaded_from("");
  s.run(1);
  draw::resize(wide, high);
  s.run(2);
  EXPECT_EQ(layer.zx, places_for(wide, high).zx);
}

// The jump button, which a finger has dragged to another place
struct DraggedButton : TouchFile {
  static constexpr int until_editor_closes = 161;  // frames
  static constexpr float dropped_at_x = 500, dropped_at_y = 300;
  obj_touch& layer = loaded_from("");
  DraggedButton() {
    s.run(1);
    make<obj_toucheditor>();
    const float on_button_x = static_cast<float>(layer.zx) + 10, on_button_y = static_cast<float>(layer.zy) + 10;
    // The finger needs a frame on the button to take hold of it before it moves, because at the
    // place of the drop there is no button to grab.
    s.person.touches[0] = {.down = true, .x = on_button_x, .y = on_button_y};
    s.run(1);
    s.person.touches[0] = {.down = true, .x = dropped_at_x, .y = dropped_at_y};
    s.run(1);
    // No frame runs after this, so the release takes effect in the test's first frame, and
    // until_editor_closes counts from there.
    s.person.touches[0].down = false;
  }
  void expect_it_where_it_was_dropped() const {
    constexpr double beside_finger = 16;  // pixels from the finger to the button's middle
    const TouchPiece& jump_button = touch_pieces[0];
    // zx is not the middle of the button, so the scaled grip is added. Dropped at 500, the middle
    // must lie at 516.
    const double middle = layer.zx + jump_button.grip.x * layer.button_scale;
    EXPECT_NEAR(middle, dropped_at_x + beside_finger, 1e-9);
  }
};

TEST_F(DraggedButton, ClosesTheEditorWhenTheCountdownEnds) {
  // After 160 frames the editor is still there, and the next one closes it.
  s.run(until_editor_closes - 1);
  EXPECT_TRUE(exists<obj_toucheditor>());
  s.run(1);
  EXPECT_FALSE(exists<obj_toucheditor>());
  EXPECT_FALSE(layer.vuskeditv2) << "the controls should work again";
}

TEST_F(DraggedButton, IsSavedAndKeepsItsPlaceInAPictureOfAnotherSize) {
  s.run(until_editor_closes);
  expect_it_where_it_was_dropped();
  EXPECT_EQ(written().number("CONFIG", "zx"), layer.zx);
  draw::resize(wide, high);
  s.run(2);
  // Still 516: a control that was moved by hand does not follow the size of the picture.
  expect_it_where_it_was_dropped();
}

TEST_F(TouchFile, AResetIsSavedWhenItsPageIsLeft) {
  constexpr double lower = 10;  // pixels between the places at first and those after a reset
  // A reset puts the controls where a picture 10 pixels higher would have them.
  const TouchPlaces a_little_lower = places_for(screen_width, screen_height + lower);
  obj_touch& layer = loaded_from("[CONFIG]\nzx=\"100\"\nshiftlock=\"1\"\n");
  layer.reset = true;  // the page's entry "reset" was chosen
  s.run(1);
  // The reset alone writes shiftlock but not the places, so zx is still 100 in the file until the
  // page is left.
  EXPECT_EQ(written().number("CONFIG", "zx"), 100);
  EXPECT_FALSE(written().flag("CONFIG", "shiftlock", true));
  layer.goback = true;  // the page is left
  s.run(1);
  EXPECT_EQ(written().number("CONFIG", "zx"), a_little_lower.zx);
  EXPECT_EQ(written().number("CONFIG", "zy"), a_little_lower.zy);
  EXPECT_EQ(written().number("CONFIG", "blending"), 0.5);

  remove(layer);
  // A new layer reads the file again. The 10 pixels must survive, which shows that the places
  // after a reset count as saved ones and are not fitted to the picture anew.
  const obj_touch& at_the_next_start = make<obj_touch>();
  s.run(2);
  EXPECT_EQ(at_the_next_start.zy, a_little_lower.zy);
}
