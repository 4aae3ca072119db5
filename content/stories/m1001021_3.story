; 掌灯的焰苗: 天亮了
bg bg_farm_night
left 1001021
{gn.myName}> 天快亮了，熄灯吧。
{gn.monName}: 再照一会儿。[l]太阳刚来，还不认得路。
