; 石爪, bond 3: the ranch is full of its holes, and the keeper looks at clouds.
event true
bg bg_farm
right keeper_happy
left 1001040_sad
{gn.myName}> 你看，那朵云像不像——
sound effect_fall
shake right 0 16 0.85
right keeper_surprised
wait 700
{gn.monName}: 差半步。
{gn.monName}: 不挖了。[l]你走路，看天。
? 我以后看路 -> road
? 把洞填上？ -> fill
[road]
{gn.monName}: 昨天也说了。[l]在洞里说的。
-> yes
[fill]
{gn.monName}: 行。[l]等我先出来。
[yes]
right keeper_calm
{gn.myName}> 洞边放个【生锈的齿轮】，踩到就响！
{gn.myName}> 一共几个洞？
{gn.monName}: 四个。
