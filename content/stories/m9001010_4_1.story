; 糖糯: 笔记本
bg bg_farm
left 9001010
{gn.myName}> 三十一个肚子，都打了叉？
{gn.monName}: 第三个太吵。第八个太高。第二十个，离这儿太远。
{gn.myName}> 离哪儿？
wait 900
{gn.monName}: 离这儿。
