; Plays until there are five 火星晶.
@ transparent
left 1006010
{gn.monName}: 五颗【火星晶】，老榆树那儿有。
{gn.monName}: 我刚才表决了。[l]一票。很快。
