; The shells are back (task_1002003_6). The name of the tavern stays.
bg bg_4
right keeper_calm
left octopus_happy
八爪老板: 三只贝壳都回来了！加上第四只，一共四只。
{gn.myName}> 那店名改不改？
left octopus_sad
八爪老板: 想改。第三只不肯。
wait 500
left octopus_calm
八爪老板: 它说它出名了，[l]要坐招牌底下。
