// The level editor, played with a pad
#include "devtools/editor/cursor.h"
#include "tests/devtools/editor_stage.h"

struct EditorByPad : EditorTest {
  EditorByPad() {
    // The constructor of EditorTest has already opened a level, in which the pad can place a
    // block.
    stage.play("mouse:480,270 none");  // where the pad's cursor starts
    press_at({480, 300});              // places a block
  }
  void lean(double way, const char* forwards, const char* back) {
    constexpr double speed = 6;  // pixels a frame
    // 30 pixels at 6 a frame take 5 frames. What is left over from the division stays as a small
    // error in the place.
    const int frames = pixel(std::abs(way) / speed);
    if (frames > 0) stage.play(concat("pad:lean", way > 0 ? forwards : back, "*", frames));
  }
  // Leads the cursor to a place by the left stick, and presses the button that clicks.
  void press_at(Point place) {
    const auto& cursor = stage.find<obj_editorcursor>();
    lean(place.x - cursor.x, "right", "left");
    lean(place.y - cursor.y, "down", "up");
    stage.play("pad pad:face1 pad*20");
  }
};

TEST_F(EditorByPad, ButtonsUndoRedoAndZoom) {
  // An undone block only sleeps, so this reference holds through undo and redo.
  const obj_editorobject& block = *room().instances.at(0);
  stage.play("pad:shoulderleft pad");
  EXPECT_TRUE(block.asleep()) << "the left shoulder should undo";
  stage.play("pad:shoulderright pad");
  EXPECT_FALSE(block.asleep()) << "the right shoulder should redo";
  stage.play("pad:triggerleft pad");
  EXPECT_EQ(editor.zoom, 1.5);
  // At 1.5 the view is wider by half a screen, of which a quarter of a screen goes to the left.
  EXPECT_EQ(editor.cx, -screen_width / 4) << "the view should grow to both sides";
}

TEST_F(EditorByPad, TheFirstClickOfTheMouseOnlyFetchesTheCursor) {
  const obj_editorobject& block = *room().instances.at(0);
  // The pad's cursor still lies on the block that it placed.
  stage.play("pad+" + mouse_at({700, 100}) + " pad+rightclick pad");
  EXPECT_FALSE(block.asleep()) << "the click should not delete the block under the pad's cursor";
  stage.play("pad+" + mouse_at(middle_of(block)) + " pad+rightclick pad");
  EXPECT_TRUE(block.asleep()) << "the next click should delete where the mouse is";
}

TEST_F(EditorByPad, TheCursorReachesTheMenus) {
  press_at(button("Settings"));
  press_at(row("Save Level"));
  files::finish();
  EXPECT_EQ(written("Room 0.json"), text());
}
