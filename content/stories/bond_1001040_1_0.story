; 石爪, bond 1: it has looked at the keeper's hands.
event true
bg bg_farm
right keeper_calm
left 1001040
{gn.monName}: 手。
{gn.myName}> 给。怎么了？
wait 900
{gn.monName}: 没爪子。[l]要两把【矿镐】。
{gn.myName}> 两把？你又不用。
{gn.monName}: 你有两只手。
? 我不会挖洞 -> no
? 那一起挖 -> yes
[yes]
{gn.monName}: 嗯。[l]别挖我的。挖你的。
end
[no]
event false
{gn.monName}: 会。你种过萝卜。[l]就是填早了。
