; Plays until there are five 微风晶.
@ transparent
left 1006010
{gn.monName}: 五颗【微风晶】，蘑菇圈有。
{gn.monName}: 行李收好了。[l]收行李的那个，也收进去了。
