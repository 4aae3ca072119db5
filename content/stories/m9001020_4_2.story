; 米糯: 再来一个
bg bg_farm
left 9001020
{gn.myName}> 再来一个。
{gn.monName}: 什么？
{gn.myName}> 刚才那个跟头，再来一个。
wait 500
sound none_joy
shake left 0 18 0.9
{gn.monName}: ……你再说一遍！
