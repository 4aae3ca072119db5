; The smith's cauldron, to which the pointer leads next, is lit once the reward is taken. The door hangs at the mine, and whoever asked what to knock at now (task_1001007_3) tries it.
bg bg_mine_door
left miner_happy
right 1001040
老矿工: 铁匠捎话，【市场】的炼金锅这就生火。
老矿工: 门也装好了。以后敲它，别敲我。
sound effect_knock
wait 900
right 1001040_happy
石爪> ……它比头盔好听。
