; Plays until there are five 微风晶.
@ transparent
left 3016010_sad
{gn.monName}: 五颗【微风晶】呀。蘑菇圈有。[l]慢慢来，纸不会饿。
