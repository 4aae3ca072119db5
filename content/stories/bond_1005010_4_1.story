; Plays until there are two bolts of 云絮布.
@ transparent
left 1005010
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有。叮。
{gn.monName}: 我跟大家说了，往后挪一个。[l]蜗牛还在挪。
