; The mine's echo has begun to answer for itself. Next: 回声长廊, to reason with it.
bg bg_mine_door
right keeper_calm
left miner_sad
老矿工: 你听。[l]有人吗——
wait 900
out left
回声: 没有——
right keeper_surprised
{gn.myName}> 它顶嘴？
left miner_angry
老矿工: 我喊了四十年“有人吗”，它都说“有人吗”。
老矿工: 上礼拜起，它说“没有”。
? 也许真没有 -> true
? 喊点别的呢？ -> else
[true]
left miner_surprised
老矿工: ……那是谁说的？
-> go
[else]
left miner_sad
老矿工: 喊过“吃了吗”。[l]它说，没人叫它。
[go]
right keeper_calm
left miner_calm
老矿工: 它住【回声长廊】。去跟它讲讲道理。[l]小声点，它会记住的。
