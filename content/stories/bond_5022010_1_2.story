; How a treasury works.
bg bg_pond
right keeper_calm
left 5022010
{gn.myName}> 五条，请过目。
{gn.monName}: 一条，归王。两条，归后面那位。它在长身体。
{gn.myName}> 还有两条呢？
{gn.monName}: 赏你。进贡辛苦。
right keeper_surprised
{gn.myName}> 那我不就是……
{gn.monName}: 此乃国库。[l]就是这么转的。
sound skill_water
wait 600
{gn.monName}: 它说谢谢。[l]站远点。它谢得比较大。
