; Plays until there are six berries.
@ transparent
left 2010010
{gn.monName}: 六颗【脆莓】，麦浪坡就有。
{gn.monName}: 我不急。[l]锅洗了三遍。
