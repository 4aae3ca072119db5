#pragma once
// The tutorial's steps on the monster card: from the first egg to the monster's room, and how to send a monster away.
class MonsterVo;
class MonsterViewPanel;

struct MonsterTutorial {
  // Carries out the current step if it belongs to the card. Called when the card opens or closes, and after each action
  // that may finish a step. `closed`: the card has closed or is closing. Returns false as long as the first hatchling's
  // story has to wait, because the player hasn't seen the hatchling grown up yet.
  static bool guide(MonsterViewPanel& card, bool closed);
  // Carries out only the steps about sending a monster away. Also called when the card's menu closes.
  static void guideSelling(MonsterViewPanel& card, bool closed);

  // True if the first hatchling's story is still to come. No button may be tapped before it.
  static bool hatchlingStoryPending();
  static void skipPotionStep();                  // skips the step that uses potions
  static void cardClosed(const MonsterVo& mon);  // the player has closed the card of this monster
};
