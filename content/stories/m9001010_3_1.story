; 糖糯: 理想
bg bg_farm
left 9001010
{gn.myName}> 被吃掉以后，你想做什么？
{gn.monName}: 做力气。
{gn.myName}> 谁的力气都行？
wait 600
{gn.monName}: 最好是，给人开门的那种。
