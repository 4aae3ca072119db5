; Plays until there are five pinches of 萤光粉.
@ transparent
left 2008010
{gn.monName}: 亲爱的{gn.myName}：要五撮【萤光粉】，萤火小径就有。
{gn.monName}: 又及：我不急。[l]又及：天黑了吗？
