; One sentence doesn't come true at once. What the gears are for: bond 4.
bg bg_farm
right keeper_calm
left 2011010
{gn.myName}> 给。两个齿轮。
{gn.monName}: 你递来两个齿轮。[l]它一点也不意外。
wait 700
{gn.monName}: 然后，你在它旁边坐了下来。
wait 2200
{gn.monName}: 然后，你，在它旁边，坐了下来。
? 坐下 -> sit
? 站着 -> stand
[stand]
wait 1200
{gn.monName}: 你站累了。
wait 900
[sit]
out right
wait 500
middle keeper_calm
top left
wait 1200
left 2011010_happy
{gn.monName}: 它松了口气。[l]这一句，它改了一早上。
wait 1200
{gn.myName}> 那齿轮有什么用？
left 2011010
{gn.monName}: “后面才知道。”它说。
wait 1500
{gn.monName}: “你明天来。”
