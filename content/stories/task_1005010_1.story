; Supper for everybody. Plays until there are enough berries.
@ transparent
right keeper_calm
left maimai_happy
阿麦: 全镇的碗都在这儿了。几个人吃？
{gn.myName}> 谁听见，谁来。
left maimai_surprised
阿麦: ……那还差八颗【脆莓】。[l]和一张长一点的桌子。
