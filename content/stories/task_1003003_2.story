; The form is written, and its answer was printed beforehand. The wind takes it to 棉花糖林.
bg bg_stage_0302
right keeper_calm
left usher_happy
检票员: 写好了！
left usher_calm
检票员: ……全是圈。
{gn.myName}> 看得出，很想请假。
检票员: 底下是印好的。“园长意见：不同意。”
right keeper_surprised
{gn.myName}> 印好的？
检票员: 省墨水。
sound effect_windy
shake left 12 4 0.9
left usher_surprised
检票员: 啊！往【棉花糖林】飞了！
