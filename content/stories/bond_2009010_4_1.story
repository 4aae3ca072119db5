; Plays until there are two bolts of 云絮布.
@ transparent
left 2009010
{gn.monName}: 两匹【云絮布】，蘑菇圈的树梢上有。
{gn.monName}: 我在看场地。[l]三里外有只羊，请它让一让。
