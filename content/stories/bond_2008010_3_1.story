; Plays until there are three handfuls of dream sand.
@ transparent
left 2008010
{gn.monName}: 亲爱的{gn.myName}：三把【碎梦砂】，萤火小径有。
{gn.monName}: 又及：都半夜了。[l]街上的灯，怎么一盏一盏亮了？
