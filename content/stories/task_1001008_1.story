; The last train leaves for the town, and so should who came to meet it. The one on the bench has waited for it longest.
bg bg_stage_0107
螺灯: 车往【镇上】开了！[l]……我正在上车。
