; The wish was to sleep. So the queue moves on, for the first time in forty years.
bg bg_city_5
sound effect_sea
wait 900
right keeper_calm
left watchman_calm
守夜人: 知道了。他想许的是……
wait 900
守夜人: ……呼。
right keeper_surprised
{gn.myName}> 是睡个好觉。
wait 700
out left
left stairs_happy
楼梯管理员: 三号办好了！下一位，四号！
wait 500
: 所有的坑里，一齐“嘘”了一声。[l]四号太激动，也忘了。
