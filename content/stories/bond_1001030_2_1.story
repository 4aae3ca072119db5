; Plays until there are three 微风晶.
@ transparent
left 1001030
{gn.monName}: 三颗【微风晶】，蘑菇圈有。[l]挑轻的。海只有这么大。
