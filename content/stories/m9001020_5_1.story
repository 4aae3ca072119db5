; 米糯: 碗边
bg bg_farm
left 9001020
{gn.monName}: 今天大家都不饿。
{gn.myName}> 那你歇一天。
left 9001020_happy
{gn.monName}: 我坐在你碗边上。[l]看你吃，也长肉。
