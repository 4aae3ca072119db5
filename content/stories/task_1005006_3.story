; A star has hit the pot: so there is a pit, and whoever sits in a pit came to wish.
bg bg_stage_0505
right keeper_calm
left meteor_calm
{gn.myName}> 锅还在。就是砸了个坑。
wait 500
left meteor_surprised
星星: 坑里有人。
out left
wait 500
？: 请问，这儿叫到几号了？
