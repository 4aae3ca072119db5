; The evening before. The wheel is afraid. Next: its inertia, 摩天轮.
bg bg_stage_0310
right keeper_calm
left usher_calm
检票员: 它睡不着，叫你呢。
out left
摩天轮: 明天，我有点——
sound effect_wheel
bg bg_stage_0310_1
wait 225
bg bg_stage_0310_2
wait 225
bg bg_stage_0310_3
wait 225
bg bg_stage_0310
wait 225
摩天轮: ——怕。
? 怕什么？ -> what
? 我也有点 -> me
[what]
摩天轮: 怕停下来，就再也不想转——
sound effect_wheel
bg bg_stage_0310_1
wait 225
bg bg_stage_0310_2
wait 225
bg bg_stage_0310_3
wait 225
bg bg_stage_0310
wait 225
摩天轮: ——了。
-> inertia
[me]
摩天轮: 那我们一起。[l]我转过来的时候，叫你。
[inertia]
摩天轮: 还有惯性。它跟了我四十年，没听过“停”字。
{gn.myName}> 我去跟它说说。
摩天轮: 它说不过你，会推——
sound effect_wheel
bg bg_stage_0310_1
wait 225
bg bg_stage_0310_2
wait 225
bg bg_stage_0310_3
wait 225
bg bg_stage_0310
wait 225
right keeper_surprised
摩天轮: ——你。
