; 铃卷, bond 4: it counts all who have come home, falls asleep at the keeper, and that is far down the list.
event true
bg bg_farm
right keeper_calm
left 1005010
{gn.monName}: 数了四百六十八下，才到你。叮。[l]太远了。
{gn.myName}> 把我排在最前面不就行了？
{gn.monName}: 数到你，我就睡着了。[l]后面的谁数？
? 那我站近一点？ -> ask
? 后面的我来数 -> yes
[ask]
{gn.monName}: 近也是四百六十九。[l]……就是看得清。叮。
? 后面的我来数 -> yes
[yes]
{gn.monName}: 那给你铺个位子。两匹【云絮布】。叮。[l]第一个，要坐得久。
