; 掌灯的焰苗: 整条街
bg bg_farm_night
left 1001021
{gn.monName}: 从这头到那头，都归我照。
{gn.myName}> 累了就歇会儿。
{gn.monName}: 不行。我一坐下，街就短了一截。
