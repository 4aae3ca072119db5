; Plays until there are three bolts of 云絮布.
@ transparent
left 3016010
{gn.monName}: 三匹【云絮布】，蘑菇圈的树梢上有呀。[l]它们跟我同路过。
