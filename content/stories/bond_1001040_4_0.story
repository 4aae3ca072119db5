; 石爪, bond 4: it measures something, and doesn't say what.
event true
bg bg_farm
right keeper_calm
left 1001040
{gn.monName}: 帽子。戴上。
{gn.myName}> 戴着呢。
{gn.monName}: 站直。
wait 1200
{gn.monName}: 好了。[l]要三块【蓝纹铁锭】。撑洞。
{gn.myName}> 你的洞从来不撑。
{gn.monName}: 这条。不一样。
? 哪儿不一样？ -> ask
? 我去搬 -> yes
[ask]
{gn.monName}: 还没挖。[l]挖了就不一样了。
? 我去搬 -> yes
[yes]
{gn.monName}: 嗯。[l]帽子别换。
