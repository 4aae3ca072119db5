; Plays until there are two bolts of 云絮布.
@ transparent
left 1001010
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有。
{gn.monName}: 跟那棵树说，是借的。[l]等树自己掉了叶子，就还。
