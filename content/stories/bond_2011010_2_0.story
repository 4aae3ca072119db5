; 墨点, bond 2: the character 朋 is made of two 月, moons, which are months as well.
event true
bg bg_farm
right keeper_calm
left 2011010
{gn.myName}> 墙上写着“月友”。[l]月友是谁？
{gn.monName}: “没写完。”它望向远方。
? 是月亮的朋友？ -> ask
? 哦，是“朋”字！ -> yes
[ask]
{gn.monName}: “哼。”它说。
wait 900
{gn.monName}: 第二天，墙上多了个月亮。[l]画得很生气。
? 哦，是“朋”字！ -> yes
[yes]
{gn.monName}: “这个字，要两个月。”它说。
wait 900
{gn.monName}: “第一个月，写好了。”
{gn.myName}> 我去找三只【催熟怀表】。[l]赶一赶！
