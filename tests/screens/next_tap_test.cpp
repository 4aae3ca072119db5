/*
 * Checks that lifting a finger that was already down doesn't count as the tap that NextTap awaits,
 * while the next full tap does.
 */
#include "screens/shared/next_tap.h"

#include "support/headless.h"

TEST_F(Headless, ANoteStaysOpenWhenItsFirstTouchEnds) {
  struct Note : Object {
    bool closed = false;
    void close() { closed = true; }
  };
  auto note = make<Note>();
  auto next = make<NextTap>();
  Input::pointerDown({100, 100});
  Loop::stepFor(400);
  next->await(on<&Note::close>(note.get()));
  Loop::step();
  Input::pointerUp({100, 100});
  EXPECT_FALSE(note->closed);
  Tour::tapAt({100, 100});
  EXPECT_TRUE(note->closed);
}
