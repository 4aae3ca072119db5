; 烛尾, bond 4: its notebook is full.
event true
bg bg_farm
right keeper_calm
left 3014010
{gn.monName}: 让一让……算了，不急。[l]本子写满了，没地方去了。
{gn.myName}> 什么本子？
{gn.monName}: 几点，哪家，几岁。[l]没有它，我就是一根乱跑的蜡烛。
? 记在心里？ -> ask
? 我给你订本新的 -> yes
[ask]
{gn.monName}: 心里记着呢。[l]可是心里没有页码。
? 我给你订本新的 -> yes
[yes]
{gn.monName}: 三匹【云絮布】，裁成小张。[l]旧的给你，帮我抄。字别太漂亮，我认不出来。
