; Plays until there are five 火星晶.
@ transparent
left 4019010_sad
{gn.monName}: 五颗【火星晶】，老榆树那儿有。[l]外头冷，别去太久。
