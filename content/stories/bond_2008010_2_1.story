; Plays until there are two bolts of rain silk.
@ transparent
left 2008010
{gn.monName}: 亲爱的{gn.myName}：两匹【雨丝绸】，老榆树那儿有，探险队也会带。
{gn.monName}: 又及：我先在白菜上练字。[l]别告诉阿麦。
