; Plays until there are four bolts of 云絮布.
@ transparent
left 5024010
{gn.monName}: 嗯——四匹【云絮布】。蘑菇圈那边的树，坐着舒服。[l]请轻一点叫它们。
