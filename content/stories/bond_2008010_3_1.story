; Plays until there are three handfuls of dream sand.
@ transparent
left 2008010
{gn.monName}: 亲爱的{gn.myName}：要三把【碎梦砂】，萤火小径就有。
{gn.monName}: 又及：是谁，[l]把公鸡叫醒了？
