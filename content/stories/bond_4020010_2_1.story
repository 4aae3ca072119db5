; Plays until there are two bolts of 云絮布.
@ transparent
left 4020010
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有。[l]它听说了，高兴得叮了一声。
