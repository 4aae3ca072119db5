; 磐角, bond 2: it has never been up a mountain.
event true
bg bg_farm
right keeper_calm
left 5023010
{gn.monName}: 请问，山顶上是什么样的？
{gn.myName}> 你就是山啊。
{gn.monName}: 是。[l]所以没上去过。
? 踮踮脚？ -> ask
? 给你搭个台阶 -> yes
[ask]
{gn.monName}: 踮过。[l]湖里的水洒了一半，很对不起。
? 给你搭个台阶 -> yes
[yes]
{gn.monName}: 三块【老榆木芯】就够高了。[l]我不贪心。
