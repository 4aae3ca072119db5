; 开饭的叶耳: 露水. It was there when she came home (task_1005010_2).
bg bg_farm_night
left 1001012
{gn.myName}> 餐巾怎么湿了？
{gn.monName}: 露水。[l]树不哭。
{gn.myName}> 外婆进门那晚，露水真大。
wait 900
{gn.monName}: ……嗯。[l]特别大。
