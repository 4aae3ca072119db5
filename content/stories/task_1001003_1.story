; The wind is awake. Nothing on the map leads back to town, so this does.
bg bg_stage_0101
left 1001010_happy
sound effect_windy
叶耳: 风醒了！[l]回镇上，告诉【面包师】。
