; 风瞳, bond 4: it sees the wind three miles away, and nothing near (m2009010_4_1).
event true
bg bg_farm
right keeper_calm
left 2009010
{gn.monName}: 宣布一下，今天决赛。远距离组。
{gn.myName}> 怎么比？
{gn.monName}: 你往后退。[l]退到我看清你为止。
{gn.myName}> 我就在你面前。
{gn.monName}: 问题就在这儿。[l]决赛不许戴镜片。
? 近距离不能比吗？ -> ask
? 那我带面旗子 -> yes
[ask]
{gn.monName}: 能。[l]你是左边这团，还是右边这团？
? 那我带面旗子 -> yes
[yes]
{gn.monName}: 两匹【云絮布】。旗子要大。[l]三里外，人就这么点。
