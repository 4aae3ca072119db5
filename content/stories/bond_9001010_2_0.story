; 糖糯, bond 2: 炉熊's belly is heated, and has a queue (m9001010_1_2).
event true
bg bg_farm
right keeper_calm
left 9001010
{gn.monName}: 炉熊那边，轮到我了。
{gn.myName}> 轮到你什么？
{gn.monName}: 进肚子。[l]四十天前取的号，不好退。
? 让后面的先进？ -> ask
? 我送你去 -> yes
[ask]
{gn.monName}: 让过了。[l]后面没有人了。
? 我送你去 -> yes
[yes]
{gn.monName}: 要带三颗【火星晶】。上门不能空着手。[l]我没有手，更不能空着。
