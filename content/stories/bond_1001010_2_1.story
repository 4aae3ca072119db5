; Plays until there are two bolts of 云絮布.
@ transparent
left 1001010
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有。
{gn.monName}: 拿之前，先问问那棵树。[l]它不说话，就是答应了。
