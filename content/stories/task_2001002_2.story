; The five berries are there. A note prompts him, and he reads it out.
@ transparent
left baker_surprised
面包师: 五、五颗！
left note_calm
字条: 说“谢谢”。
left baker_happy
面包师: 说“谢谢”！
left note_calm
字条: ……差一点。
