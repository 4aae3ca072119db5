; 月鹿, bond 2: a friend of its would like to learn something.
event true
bg bg_pond
right keeper_calm
left 4021010
{gn.monName}: 别人夸我的时候，话是怎么想出来的？
{gn.myName}> 你想学夸人？
{gn.monName}: 我有一个朋友想学。
? 哪个朋友？ -> ask
? 那我教你的朋友 -> yes
[ask]
{gn.monName}: 你不认识。[l]角很好看的那个。
? 那我教你的朋友 -> yes
[yes]
{gn.monName}: 它说，要五颗【脆莓】。夸对一句，吃一颗。[l]它有点馋。
