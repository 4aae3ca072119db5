; Plays until there are two bolts of 云絮布.
@ transparent
left 9001020
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有！
{gn.monName}: 我刚才面试了自己！[l]过了！
