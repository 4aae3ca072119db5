; The wheel speaks once a round. It has seen half a sunset.
bg bg_stage_0310
right keeper_calm
摩天轮: 你——
sound effect_wheel
bg bg_stage_0310_1
wait 225
bg bg_stage_0310_2
wait 225
bg bg_stage_0310_3
wait 225
bg bg_stage_0310
wait 225
摩天轮: ——好。[l]失礼，刚才转到背面去了。
{gn.myName}> 听说你停过一次？
摩天轮: 向日葵天天往西边看。我问它们看什——
sound effect_wheel
bg bg_stage_0310_1
wait 225
bg bg_stage_0310_2
wait 225
bg bg_stage_0310_3
wait 225
bg bg_stage_0310
wait 225
摩天轮: ——么。它们说，停下来就知道。
摩天轮: 我停了。太阳下去一半，[l]有人把我推走了。
? 好看吗？ -> nice
? 另一半呢？ -> half
[nice]
摩天轮: 一半很好看。
-> ask
[half]
摩天轮: 我猜了四十年。[l]有几年，我猜是方的。
[ask]
left usher_surprised
检票员: 它从没说过这么多话。
out left
摩天轮: 我想请假。不用一天，一分——
sound effect_wheel
bg bg_stage_0310_1
wait 300
bg bg_stage_0310_2
wait 300
bg bg_stage_0310_3
wait 300
bg bg_stage_0310
wait 300
right keeper_surprised
{gn.myName}> 一分什么？
wait 600
摩天轮: ——钟。
