; A star falls onto the ranch, and everybody wishes before anybody asks whether it hurts. The wish that the keeper keeps comes back in task_1005009_2.
@ stopBgm
bg bg_farm_night
right keeper_calm
left maimai_surprised
阿麦: 流星！快许愿！
sound whoosh
wait 500
flash bg ffffff 300
sound effect_drop
shake bg 22 0 0.85
wait 900
out left
left unlit_sad
星星: 你们先许。[l]我先疼一会儿。
? 疼不疼？ -> hurt
? 许好了 -> done
[hurt]
left unlit_surprised
星星: ……从来没人问过。[l]还行。就五个角。
-> home
[done]
星星: 别说出来。[l]说出来，我也不会。
[home]
music bgm_memory 0.6
{gn.myName}> 你不会实现愿望？
left unlit_calm
星星: 我只会掉。[l]这也是头一回。
星星: 地上最高的那扇窗，一直亮着。我探头看了一眼。[l]脚下就没了。
out right
right 1001010
叶耳> 树也许了一个。[l]……不告诉你们。
out left
left maimai_calm
阿麦: 最高的那扇窗？在【星落原】。都说从那儿能上月亮。
out right
right keeper_happy
{gn.myName}> 走，送你回家。
out left
left unlit_surprised
星星: 等等，坑还没填。[l]……对不起啊，萝卜。
