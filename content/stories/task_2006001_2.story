; What a door is for, when one lives behind it. Next: another one.
bg bg_mine_door
left miner_calm
right 1001040
石爪> 对不起。开门的太多，[l]把你开出去了。
老矿工: 订门的人来了，想拿走。
wait 900
right 1001040_sad
石爪> ……
wait 600
石爪> 那我们擦擦干净。
老矿工: 它们每晚都玩这个。出去一个，敲一下。
石爪> 里面就问，“谁呀”。
wait 700
石爪> 外面就说，“我”。
wait 1200
石爪> 从前，[l]没有人问过。
