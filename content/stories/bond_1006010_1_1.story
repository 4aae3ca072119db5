; Plays until there is one bolt of 云絮布.
@ transparent
left 1006010
{gn.monName}: 一匹【云絮布】，蘑菇圈的树梢上有。
{gn.monName}: 慢慢来。[l]候选人都躲起来了。
