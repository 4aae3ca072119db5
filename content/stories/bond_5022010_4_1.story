; Plays until there are ten game coins.
@ transparent
left 5022010
{gn.monName}: 十枚【游戏币】，游乐之星有，做委托也给。[l]快一点。退位很无聊。
