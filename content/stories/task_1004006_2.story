; Eleven stones, and one that boils. The turn: why it wants to be a stone. Next: applause can't be sent after.
@ stopBgm
bg bg_stage_0405
right keeper_mitten_calm
left soaker_calm
sound place_water
老泡: 先冲一下，再进来。
{gn.myName}> 有新来的客人吗？
老泡: 没有。我们十一块，泡了三百年。[l]一，二，三……
wait 700
left soaker_surprised
老泡: ……十二。
老泡: 我说水怎么越泡越烫。
out left
bg bg_spring
left twelfth_surprised
第十二块: 我是石头。
? 你在冒泡 -> bubble
? 你有五个角 -> five
[bubble]
sound place_water
第十二块: 我是……很激动的石头。
-> fell
[five]
第十二块: 摔的。
[fell]
music bgm_memory 0.5
{gn.myName}> 九天前，半夜三点，落下来的是你吧？
wait 900
left twelfth_calm
第十二块: 我落了很久。一路上都在想，到了要说什么。
left twelfth_sad
第十二块: 到了。[l]很黑，没有人。
wait 900
第十二块: 后来听说，这儿落下来的，都有掌声。
wait 700
第十二块: 那就是我落得不好。
wait 1400
第十二块: 石头不用鼓掌。[l]我就当石头。
