; 米糯: 锻炼
bg bg_farm
left 9001020
shake left 0 14 0.92
{gn.monName}: 一，二，一，二。
{gn.myName}> 你在干什么？
{gn.monName}: 先练好。[l]到了肚子里，直接上班。
