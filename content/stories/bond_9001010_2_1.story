; Plays until there are three 火星晶.
@ transparent
left 9001010
{gn.monName}: 三颗【火星晶】，老榆树那儿有。
{gn.monName}: 不用跑。[l]我放了颗豆子，替我排着。
