; The old miner won't blow: it would be dark in the mine.
bg bg_stage_m103
left miner_surprised
right 3014010
老矿工: 我过生日？谁说的？
{gn.monName}> 白柚的本子。低头，吹。
left miner_sad
老矿工: 不吹。[l]吹了，洞里就黑了。
wait 700
{gn.monName}> 我这根吹不灭。
left miner_surprised
老矿工: 真的？
sound whoosh
shake right 10 0 0.85
wait 700
left miner_happy
老矿工: 真没灭！[l]再来一口行吗？
{gn.monName}> 行。[l]……五点那家，让他们等一下。
wait 600
: 五点那家等到了六点。[l]蛋糕上多了三颗脆莓，是他让带去的。
