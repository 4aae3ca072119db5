; 墨点, bond 3: it is the last full stop of a book, and has run away (m2011010_4_1).
event true
bg bg_farm
right keeper_calm
left 2011010_sad
{gn.myName}> 镇上贴了张告示。[l]“寻句号一个。黑的，圆的，脾气不好。”
wait 1200
{gn.monName}: “他找来了。”它说。
{gn.myName}> 谁？
{gn.monName}: “写书的。就差这一点，书就完了。”
wait 900
{gn.monName}: “可是里面的人，[l]汤还没喝完。”
? 给他找个别的 -> yes
? 我说没见过你 -> hide
[hide]
{gn.monName}: “他认得我。”它说，[l]“他袖子上，有我的脚印。”
[yes]
{gn.myName}> 【河心卵石】也圆。[l]我捡六块，让他挑！
wait 900
{gn.monName}: “脾气呢？”它不太放心。
