; The inn's sign lay in the brook. Next, its owner waits for it in town.
bg bg_stage_0104
left 1005010
铃卷: 我们拿它搓脚呢。[l][r]……有字？那送回【镇上】吧。
