; The letter (task_1001003_2) has reached the scarecrow. Nothing on the map leads back to town, so this does.
bg bg_stage_0102
稻草人: 我、我回【镇上】拆信。[l]别告诉乌鸦。
