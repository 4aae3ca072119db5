; Plays until there are four bolts of 云絮布.
@ transparent
left 2010010
{gn.monName}: 四匹【云絮布】，蘑菇圈的树梢上有。
{gn.monName}: 快点。[l]脚上现在是十个。
