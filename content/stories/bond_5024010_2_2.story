; Giddy, for yesterday's sake.
bg bg_stage_0101
right keeper_calm
left 5024010
{gn.monName}: 嗯——翻过来了。
wait 1400
{gn.monName}: 那是什么？[l]那么高。
{gn.myName}> 那就是天。你平时在的地方。
wait 1800
left 5024010_surprised
{gn.monName}: 我在那么高？！
shake left 16 6 0.92
right keeper_surprised
{gn.myName}> 别怕，你现在躺在地上！
{gn.monName}: 嗯——我知道。[l]我在替昨天的我晕。
wait 1400
right keeper_happy
left 5024010_happy
{gn.monName}: 以后，我飞低一点。
