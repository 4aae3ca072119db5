; Plays until there is one 山骨晶.
@ transparent
left 5023010
{gn.monName}: 一颗【山骨晶】。【矿石铺】有，劳驾您拿二十颗尘土晶换。
{gn.monName}: 请慢走。
